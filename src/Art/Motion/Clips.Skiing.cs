/*
 * Turns a few base poses into named clips by setting variants of them at times in seconds. Methods
 * make the clips that come in pairs or sets, and the iterators for shaking the head and getting up
 * yield keys to be spread into a clip, here and on the jumping hill. They run while Stumble and
 * Crash are being filled, so the poses they read must stand above those two. Clips gathers the
 * result. Many movements return to Glide, Ride or Fly, where the loops freeski_slip,
 * free_car_standby and freeski_fly begin, and Next leads there by name.
 */
namespace SnowTown.Art.Motion;

/// <summary>The free run: gliding, ducking, jumping, falling, on the snowmobile and under the rocket. The game moves her; the clips stay on the spot.</summary>
static class Skiing
{
    // ---------------------------------------------------------------- poses

    static Hand Pole(float outwards, float up, float forward, float length = 0.82f) =>
        Hand.Reach(outwards, up, forward, length) with { Fingers = Fingers.Grip, Elbow = 16, Palm = Hand.In * 0.8f };

    /// <summary>Straight running: knees and ankles soft, weight over the middle of the skis.</summary>
    public static readonly Pose Glide = new()
    {
        Hips = new(Up: -0.132f, Forward: -0.048f, Pitch: 27),
        Chest = new(Pitch: 37),
        Head = new(Pitch: 5),
        Feet = Foot.Ski,
        Face = new(Smile: 0.4f),
        Hands = Pole(0.42f, -0.70f, 0.62f),
    };

    /// <summary>
    /// The low pose of freeski_down and its end. The hands are measured from the chest, so they
    /// stay in front of it while it folds down to Pitch 84. The feet come from Glide.
    /// </summary>
    static readonly Pose Tuck = Glide with
    {
        Hips = new(Up: -0.400f, Forward: -0.150f, Pitch: 58),
        Chest = new(Pitch: 84),
        Head = new(Pitch: 40),
        Hands = new Hand(Anchor.Chest, 0.070f, 0.060f, 0.190f)
        {
            Palm = Hand.In,
            Elbow = 4,
            Fingers = Fingers.Grip,
        },
        Face = new(Smile: 0.2f, Up: 0.6f),
    };

    /// <summary>
    /// The other way to get low, for freeski_down02: she bends backwards, chest at -46 and hips at
    /// -22, with the hips moved back to Forward -0.230 and the arms wide and forward.
    /// </summary>
    static readonly Pose Limbo = Glide with
    {
        Hips = new(Up: -0.430f, Forward: -0.230f, Pitch: -22),
        Chest = new(Pitch: -46),
        Head = new(Pitch: -20),
        Hands = Pole(0.75f, 0.10f, 0.70f, 0.92f),
        Feet = Foot.Ski with { Knee = 6 },
        Face = new(Smile: 0.9f, Up: 0.3f),
    };

    /// <summary>Sitting in the snow with stretched legs.</summary>
    public static readonly Pose SatDown = new()
    {
        Hips = new(Up: -0.632f, Forward: -0.22f, Pitch: -12),
        Chest = new(Pitch: -8),
        Head = new(Pitch: 4),
        Hands = new Hand(Anchor.Hips, 0.200f, -0.050f, -0.110f)
        {
            Palm = Hand.Down,
            Elbow = 10,
            Fingers = Fingers.Soft,
        },
        LeftFoot = new(Out: 0.05f, Forward: 0.30f, Turn: 16, Heel: -32, Knee: 8),
        RightFoot = new(Out: 0.03f, Forward: 0.24f, Turn: 10, Heel: -26, Knee: 10),
        Face = new(Smile: 0, Up: 0.3f) { Sad = 0.4f },
    };

    /// <summary>Flat on the belly.</summary>
    public static readonly Pose Flat = new()
    {
        Hips = new(Up: -0.640f, Forward: 0.02f, Pitch: 86),
        Chest = new(Pitch: 84),
        Head = new(Pitch: 62),
        Hands = Hand.Reach(0.55f, 0.85f, 0.30f, 0.93f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        LeftFoot = new(Out: 0.07f, Forward: -0.74f, Lift: 0.03f, Turn: 12, Heel: 118),
        RightFoot = new(Out: 0.05f, Forward: -0.68f, Lift: 0.14f, Turn: 8, Heel: 140),
        Face = new(Smile: 0) { Ouch = 1 },
    };

    /// <summary>
    /// On one knee, left foot in front and right foot behind with the heel up. GetUpFromBelly
    /// builds its middle keys on it. Crash runs that iterator while the static fields are being
    /// filled, so this pose has to stand above it; further down it would still hold its default
    /// value.
    /// </summary>
    static readonly Pose Kneeling = new()
    {
        Hips = new(Up: -0.340f, Forward: -0.06f, Pitch: 16),
        Chest = new(Pitch: 30),
        Head = new(Pitch: 16),
        Hands = Hand.Reach(0.45f, -0.85f, 0.45f, 0.92f),
        LeftFoot = new(Out: 0.02f, Forward: 0.14f, Turn: 4),
        RightFoot = new(Out: 0.01f, Forward: -0.32f, Turn: 4, Heel: 72),
        Face = new(Smile: 0.1f),
    };

    /// <summary>
    /// Gives chest, head, face and the hands pushing down to the second key of GetUpFromSitting,
    /// which sets its own hips and feet. It has to stand above Stumble, as Kneeling does above
    /// Crash.
    /// </summary>
    static readonly Pose Squatting = new()
    {
        Hips = new(Up: -0.450f, Forward: -0.130f, Pitch: 30),
        Chest = new(Pitch: 46),
        Head = new(Pitch: 20),
        Hands = Hand.Reach(0.42f, -0.95f, 0.35f, 0.95f) with { Palm = Hand.Down },
        Feet = new(Out: 0.02f, Turn: 6, Heel: 10, Knee: 8),
        Face = new(Smile: 0.2f),
    };

    // ---------------------------------------------------------------- falling and getting up, also used on the jumping hill

    /// <summary>From sitting: feet in, hands push, up, and the snow is brushed off.</summary>
    public static IEnumerable<Key> GetUpFromSitting(float t, float time, Pose end)
    {
        // The keys sit at 0, 34, 66 and 100 percent of time: Stumble passes 1.85 and 0.93 and gets
        // 1.85, 2.17, 2.46 and 2.78 s. This one leaves the hips at SatDown's height and pulls the
        // feet in, from Forward 0.30 and 0.24 to 0.16 and 0.12, so the clip should already be
        // sitting before t.
        yield return new(t, SatDown with
        {
            Chest = new(Pitch: 8),
            Head = new(Pitch: 12),
            LeftFoot = new(Out: 0.04f, Forward: 0.16f, Turn: 10),
            RightFoot = new(Out: 0.03f, Forward: 0.12f, Turn: 8),
        });
        // The hips rise from -0.632 to -0.50. From this key to the last both feet stay at Out 0.03
        // and Forward 0.08, so they don't slide while she stands up.
        yield return new(t + time * 0.34f, Squatting with
        {
            Hips = new(Up: -0.50f, Forward: -0.13f, Pitch: 30),
            Feet = new(Out: 0.03f, Forward: 0.08f, Turn: 7, Knee: 8),
        });
        // From here on, what isn't named comes from the caller's end pose. Hands at the hips do
        // the brushing. Up -0.17 is lower than both end poses in use, Glide with -0.132 and
        // Jumping's Out with -0.050, so a last bit of rising is left.
        yield return new(t + time * 0.66f, end with
        {
            Hips = end.Hips with { Up = -0.17f, Pitch = 22 },
            Chest = new(Pitch: 34),
            Head = new(Pitch: 22),
            Hands = new Hand(Anchor.Hips, 0.130f, -0.02f, -0.070f) { Palm = Hand.In, Elbow = 20 },
            Feet = new(Out: 0.03f, Forward: 0.08f, Turn: 5),
            Face = new(Smile: 0.3f, Blink: 0.4f),
        });
        // The feet keep the place where they were set down instead of taking those of end, so the
        // clip stops close to end and not exactly on it.
        yield return new(t + time, end with
        {
            Feet = new(Out: 0.03f, Forward: 0.08f, Turn: 4),
            Face = new(Smile: 0.6f),
        }, Beyond: 0.05f);
    }

    /// <summary>From the belly: head up, arms push, over one knee.</summary>
    public static IEnumerable<Key> GetUpFromBelly(float t, float time, Pose end)
    {
        // The keys sit at 0, 30, 45, 56, 78 and 100 percent of time; Crash's 1.85 and 0.95 give
        // 1.85, 2.14, 2.28, 2.38, 2.59 and 2.80 s. First the arms push the chest from 84 to 50,
        // while the hips only come from -0.640 to -0.56.
        yield return new(t, Flat with
        {
            Hips = Flat.Hips with { Up = -0.56f, Pitch = 76, Forward = -0.08f },
            Chest = new(Pitch: 50),
            Head = new(Pitch: 22),
            Hands = Hand.Reach(0.35f, -0.65f, 0.65f, 0.93f) with { Palm = Hand.Down },
            LeftFoot = new(Out: 0.03f, Forward: -0.60f, Turn: 4, Heel: 96),
            RightFoot = new(Out: 0.03f, Forward: -0.60f, Turn: 4, Heel: 96),
            Face = new(Smile: 0, Blink: 0.3f),
        });
        // On both knees, feet level behind her at Forward -0.52 and hands still down in front. Two
        // keys share it: the first in full, the second for the lower body.
        var knees = Kneeling with
        {
            Hips = new(Up: -0.29f, Forward: -0.26f, Pitch: 46),
            Chest = new(Pitch: 52),
            Head = new(Pitch: 18),
            Hands = Hand.Reach(0.30f, -0.85f, 0.55f, 0.96f) with { Palm = Hand.Down },
            LeftFoot = new(Out: 0.01f, Forward: -0.52f, Lift: 0.014f, Turn: 4, Heel: 80),
            RightFoot = new(Out: 0.01f, Forward: -0.52f, Turn: 4, Heel: 80),
        };
        yield return new(t + time * 0.30f, knees);
        // The left foot swings through from -0.52 to -0.20, lifted 0.08 to clear the snow, while
        // the hips lean aside to make room. Parts.Lower keeps the key off chest and arms, which go
        // on undisturbed from the key before to the one after.
        yield return new(t + time * 0.45f, knees with
        {
            Hips = new(Side: -0.03f, Up: -0.20f, Forward: -0.20f, Pitch: 40, Lean: -6),
            LeftFoot = new(Out: 0.07f, Forward: -0.20f, Lift: 0.08f, Turn: 8, Heel: 40, Knee: 14),
            RightFoot = new(Out: 0.01f, Forward: -0.50f, Turn: 4, Heel: 72),
        }, Parts.Lower);
        // The left foot is down at Forward 0.02 and stays there to the end, as the foot she stands
        // up on. The right one is still back at -0.44 and catches up in the next key.
        yield return new(t + time * 0.56f, Kneeling with
        {
            Hips = new(Up: -0.25f, Forward: -0.12f, Pitch: 28),
            Chest = new(Pitch: 40),
            LeftFoot = new(Out: 0.02f, Forward: 0.02f, Turn: 4),
            RightFoot = new(Out: 0.01f, Forward: -0.44f, Turn: 4, Heel: 66),
        });
        yield return new(t + time * 0.78f, end with
        {
            Hips = end.Hips with { Up = -0.16f, Forward = -0.04f, Pitch = 22 },
            Chest = new(Pitch: 30),
            Head = new(Pitch: 20),
            LeftFoot = new(Out: 0.02f, Forward: 0.02f, Turn: 4),
            RightFoot = new(Out: 0.02f, Forward: -0.06f, Turn: 4, Heel: 18),
            Face = new(Smile: 0.2f, Blink: 0.6f),
        });
        // The left foot keeps its 0.02 and the right stops at -0.02; with the feet of end the left
        // one would slide in the last moment.
        yield return new(t + time, end with
        {
            LeftFoot = new(Out: 0.02f, Forward: 0.02f, Turn: 4),
            RightFoot = new(Out: 0.02f, Forward: -0.02f, Turn: 4),
            Face = new(Smile: 0.6f),
        }, Beyond: 0.05f);
    }

    /// <summary>A dazed shake of the head: snow flies.</summary>
    public static IEnumerable<Key> ShakeHead(float t, Pose p)
    {
        // The factor i % 2 * 2 - 1 gives -1, 1, -1, 1, -1, so the head swings to and fro. The
        // turns are -6, 13.5, -11, 8.5 and -6: a small start, a big swing, then 2.5 less each
        // time. The keys run from t to t + 0.48, and the caller's next key has to be later. They
        // hold just head and face, so of p it is the head pitch that counts, raised by 4.
        for (int i = 0; i < 5; i++)
            yield return new(t + i * 0.12f, p with
            {
                Head = new(
                    Pitch: p.Head.Pitch + 4,
                    Turn: (i % 2 * 2 - 1) * (i == 0 ? 6 : 16 - 2.5f * i),
                    Lean: (i % 2 * 2 - 1) * 4
                ),
                Face = new(Blink: 1),
            }, Parts.Head | Parts.Face);
    }

    /// <summary>
    /// Trips forwards, throws herself back and sits down. At 0.84 s the hips bounce from -0.632 to
    /// -0.585 in the lower body alone, and at 0.98 s she is in SatDown, on which the shake and
    /// getting up both build. The shake ends at 1.50 s, before the key at 1.62 s.
    /// </summary>
    static readonly Clip Stumble = Clip.Once(
        "free_fall02",
        [
            new(0, Glide),
            new(0.13f, Glide with
            {
                Hips = new(Up: -0.11f, Forward: 0.04f, Pitch: 34), Chest = new(Pitch: 52), Head = new(Pitch: 26),
                Hands = Hand.Reach(0.45f, -0.15f, 0.9f, 0.95f), Face = new(Smile: 0, Up: -0.5f) { Surprised = 1 },
            }),
            new(0.36f, Glide with
            {
                Hips = new(Side: 0.03f, Up: -0.05f, Forward: -0.07f, Pitch: -6), Chest = new(Pitch: -16, Lean: 7),
                Head = new(Pitch: -6), LeftHand = Hand.Reach(0.8f, 0.65f, -0.1f, 0.96f),
                RightHand = Hand.Reach(0.8f, 0.35f, 0.6f, 0.94f),
                LeftFoot = new(Forward: 0.16f, Lift: 0.12f, Turn: 2, Heel: -20), RightFoot = Foot.Ski,
                Face = new(Smile: 0) { Surprised = 1 },
            }),
            new(0.52f, Glide with
            {
                Hips = new(Up: -0.30f, Forward: -0.16f, Pitch: -8), Chest = new(Pitch: 2), Head = new(Pitch: 8),
                Hands = Hand.Reach(0.8f, 0.30f, 0.45f, 0.94f),
                LeftFoot = new(Out: 0.04f, Forward: 0.24f, Lift: 0.10f, Heel: -26),
                RightFoot = new(Out: 0.02f, Forward: 0.15f, Lift: 0.04f, Heel: -16),
            }),
            new(0.68f, SatDown with
            {
                Chest = new(Pitch: 14), Head = new(Pitch: 26), Hands = Hand.Reach(0.75f, -0.55f, 0.30f, 0.93f),
                Face = new(Smile: 0) { Ouch = 1 },
            }),
            new(0.84f, SatDown with
            {
                Hips = SatDown.Hips with { Up = -0.585f }, LeftFoot = SatDown.LeftFoot with { Lift = 0.06f },
                RightFoot = SatDown.RightFoot with { Lift = 0.09f },
            }, Parts.Lower),
            new(0.98f, SatDown),
            .. ShakeHead(1.02f, SatDown),
            new(1.62f, SatDown with { Head = new(Pitch: 2, Lean: 7), Face = new(Smile: 0.5f) }),
            .. GetUpFromSitting(1.85f, 0.93f, Glide),
        ]
    );

    /// <summary>
    /// Goes over forwards onto the belly; the legs whip up at 0.50 s before she lies in Flat at
    /// 0.86 s. The key at 1.28 s lifts the head to 30, and ShakeHead gets Flat with that same
    /// pitch, as plain Flat would drop the head back to 66 for the shake. That ends at 1.78 s, just
    /// before getting up at 1.85 s.
    /// </summary>
    static readonly Clip Crash = Clip.Once(
        "freeski_fail02",
        [
            new(0, Glide),
            new(0.09f, Glide with
            {
                Hips = new(Up: -0.10f, Forward: -0.07f, Pitch: 4), Chest = new(Pitch: -4), Head = new(Pitch: 20),
                Hands = Hand.Reach(0.6f, -0.1f, 0.8f, 0.9f), Face = new(Smile: 0) { Surprised = 0.8f },
            }),
            new(0.30f, Flat with
            {
                Hips = new(Up: -0.14f, Forward: 0.05f, Pitch: 52), Chest = new(Pitch: 62), Head = new(Pitch: 26),
                Hands = Hand.Reach(0.5f, 0.55f, 0.70f, 0.97f) with { Fingers = Fingers.Open },
                LeftFoot = new(Forward: -0.40f, Lift: 0.22f, Heel: 78),
                RightFoot = new(Out: 0.04f, Forward: -0.32f, Lift: 0.30f, Heel: 96), Face = new(Smile: 0) { Surprised = 1 },
            }),
            new(0.50f, Flat with
            {
                LeftFoot = Flat.LeftFoot with { Lift = 0.26f, Forward = -0.62f, Heel = 150 },
                RightFoot = Flat.RightFoot with { Lift = 0.34f, Forward = -0.58f, Heel = 165 }, Head = new(Pitch: 76),
            }),
            new(0.70f, Flat with { Hips = Flat.Hips with { Up = -0.620f }, Chest = new(Pitch: 80) }),
            new(0.86f, Flat),
            new(1.05f, Flat with { Face = new(Blink: 1) }),
            new(1.28f, Flat with
            {
                Chest = new(Pitch: 70), Head = new(Pitch: 30),
                Hands = Hand.Reach(0.50f, -0.20f, 0.80f, 0.85f) with { Palm = Hand.Down }, Face = new(Smile: 0, Up: 0.5f),
            }),
            .. ShakeHead(1.30f, Flat with { Head = new(Pitch: 30) }),
            .. GetUpFromBelly(1.85f, 0.95f, Glide),
        ]
    );

    // ---------------------------------------------------------------- the start

    static readonly Pose Waiting = Glide with
    {
        Hips = new(Side: 0.020f, Up: -0.020f, Pitch: 5, Lean: -3),
        Chest = new(Pitch: 6, Lean: 2),
        Head = new(Pitch: 2, Lean: 3),
        Hands = Pole(0.48f, -0.72f, 0.55f, 0.80f),
    };
    /// <summary>
    /// The weight on the other side: hips at Side -0.024 instead of 0.020, leaning the other way.
    /// Hands and feet come through Waiting, so the standby clips can shift between the two without
    /// moving them.
    /// </summary>
    static readonly Pose WaitingRight = Waiting with
    {
        Hips = new(Side: -0.024f, Up: -0.022f, Pitch: 5, Lean: 4),
        Chest = new(Pitch: 6, Turn: -3, Lean: -3),
        Head = new(Pitch: 2, Turn: -5, Lean: -4),
    };

    /// <summary>
    /// Lasts 2.88 s and ends down in the deep stance, as no Next is set to lead on to another clip.
    /// </summary>
    static Clip Prepare()
    {
        // Three bounces for 3, 2, 1 - each one deeper, then still as a spring.
        var keys = new List<Key> { new(0, Waiting) };
        // Rounds start at 0.12, 1.04 and 1.96 s, and deep grows from 0.05 over 0.085 to 0.12. The
        // last rise is at 2.56 s; a fourth round would run past the closing key at 2.88 s.
        for (int i = 0; i < 3; i++)
        {
            float t = 0.12f + i * 0.92f,
                deep = 0.05f + 0.035f * i;
            // The bottom of the bounce, with the hips at Up -0.13, -0.165 and -0.20 and the body
            // tipped further forward each time. Only the second round half closes the eyes.
            var down = Glide with
            {
                Hips = new(Up: -0.08f - deep, Forward: -0.035f, Pitch: 20 + 5 * i),
                Chest = new(Pitch: 27 + 6 * i),
                Head = new(Pitch: 5 + 2 * i),
                Hands = Pole(0.38f, -0.55f, 0.78f, 0.84f),
                Face = new(Smile: 0.1f, Blink: i == 1 ? 0.4f : 0),
            };
            keys.Add(new(t + 0.26f, down));
            // The hips come up to -0.08, -0.0975 and -0.115, a little less each time, because half
            // of deep stays in the legs. The rise takes 0.34 s, the next way down 0.58 s, so she
            // sinks slowly and comes up fast.
            keys.Add(
                new(t + 0.60f, down with { Hips = down.Hips with { Up = -0.055f - deep * 0.5f }, Chest = new(Pitch: 20 + 4 * i) })
            );
        }
        // The closing stance has its hips at -0.185, between the second and third bounce, but tips
        // hips and chest to 36 and 46, further than the bounces do.
        keys.Add(
            new(2.88f, Glide with
            {
                Hips = new(Up: -0.185f, Forward: -0.045f, Pitch: 36),
                Chest = new(Pitch: 46),
                Head = new(Pitch: 10),
                Hands = Pole(0.36f, -0.40f, 0.90f, 0.90f),
                Face = new(Smile: 0.1f) { Effort = 0.6f },
            })
        );
        return Clip.Once("freeski_prepare", [.. keys]) with { Glides = true };
    }

    /// <summary>Both poles reach out, plant, and the whole body pushes down on them.</summary>
    static readonly Clip Push = Clip.Loop(
        "freeski_run",
        0.96f,
        new(0.00f, Glide with
        {
            Hips = new(Up: 0.002f, Forward: 0.035f, Pitch: 12),
            Chest = new(Pitch: 10),
            Head = new(Pitch: 0),
            Hands = Pole(0.30f, -0.02f, 1, 0.90f),
        }),
        new(0.16f, Glide with
        {
            Hips = new(Up: -0.055f, Forward: -0.005f, Pitch: 26),
            Chest = new(Pitch: 40),
            Head = new(Pitch: 14),
            Hands = Pole(0.30f, -0.60f, 0.75f, 0.84f),
        }),
        new(0.38f, Glide with
        {
            Hips = new(Up: -0.135f, Forward: -0.060f, Pitch: 42),
            Chest = new(Pitch: 70),
            Head = new(Pitch: 30),
            Hands = Pole(0.32f, -0.92f, -0.42f, 0.97f),
            Face = new(Smile: 0.1f) { Effort = 0.9f },
        }),
        new(0.54f, Glide with
        {
            Hips = new(Up: -0.115f, Forward: -0.040f, Pitch: 36),
            Chest = new(Pitch: 60),
            Head = new(Pitch: 24),
            Hands = Pole(0.42f, -0.75f, -0.66f, 0.98f),
        }),
        new(0.76f, Glide with
        {
            Hips = new(Up: -0.045f, Forward: 0.000f, Pitch: 20),
            Chest = new(Pitch: 26),
            Head = new(Pitch: 8),
            Hands = Pole(0.42f, -0.80f, 0.40f, 0.78f),
        })
    ) with
    { Glides = true, Life = 0.3f };

    // ---------------------------------------------------------------- on the way

    /// <summary>Snow is never flat: the legs swallow small waves, the hands hardly move.</summary>
    public static readonly Clip Slip = Clip.Loop(
        "freeski_slip",
        2.1f,
        new(0, Glide),
        new(0.32f, Glide with
        {
            Hips = new(Side: 0.012f, Up: -0.167f, Forward: -0.056f, Pitch: 31, Lean: 2),
            Chest = new(Pitch: 41, Turn: 2),
            Head = new(Pitch: 7, Turn: 2),
        }),
        new(0.62f, Glide with
        {
            Hips = new(Side: 0.010f, Up: -0.114f, Forward: -0.044f, Pitch: 25, Lean: 2),
            Chest = new(Pitch: 35),
            Head = new(Pitch: 3, Turn: 2),
        }),
        new(1.12f, Glide with
        {
            Hips = new(Side: -0.010f, Up: -0.134f, Forward: -0.048f, Pitch: 27, Lean: -2),
            Head = new(Pitch: 5, Turn: -3),
        }),
        new(1.36f, Glide with
        {
            Hips = new(Side: -0.014f, Up: -0.182f, Forward: -0.060f, Pitch: 33, Lean: -3),
            Chest = new(Pitch: 44, Turn: -2),
            Head = new(Pitch: 9, Turn: -3),
        }),
        new(1.66f, Glide with
        {
            Hips = new(Side: -0.006f, Up: -0.110f, Forward: -0.043f, Pitch: 24, Lean: -1),
            Chest = new(Pitch: 34),
            Head = new(Pitch: 2),
        })
    ) with
    { Glides = true, Life = 0.4f };

    /// <summary>Into the next lane: hips drop to the inside, skis on edge, chest stays over the outer ski, then a swing back.</summary>
    public static readonly Clip ToLeft = Clip.Once(
        "freeski_slip_L",
        new(0, Glide),
        new(0.08f, Glide with
        {
            Hips = new(Side: -0.025f, Up: -0.102f, Forward: -0.038f, Pitch: 26, Lean: -3),
            Head = new(Pitch: 5, Turn: 10),
        }),
        new(0.27f, Glide with
        {
            Hips = new(Side: 0.125f, Up: -0.197f, Forward: -0.053f, Pitch: 31, Turn: 10, Lean: 20),
            Chest = new(Pitch: 41, Turn: -2, Lean: 7),
            Head = new(Pitch: 7, Turn: 12, Lean: -2),
            Face = new(Smile: 0.7f, Side: 0.6f),
            LeftHand = Pole(0.60f, -0.70f, 0.50f, 0.84f),
            RightHand = Pole(0.62f, -0.28f, 0.62f, 0.88f),
            LeftFoot = new(Out: 0.01f, Forward: 0.04f, Turn: 15, Roll: 18),
            RightFoot = new(Out: 0.02f, Forward: -0.02f, Turn: -15, Roll: -20),
        }),
        new(0.46f, Glide with
        {
            Hips = new(Side: -0.030f, Up: -0.147f, Forward: -0.048f, Pitch: 28, Turn: -3, Lean: -6),
            Chest = new(Pitch: 38, Lean: -3),
            Head = new(Pitch: 5, Turn: 0),
            LeftFoot = Foot.Ski with { Turn = -4, Roll = -5 },
            RightFoot = Foot.Ski with { Turn = 4, Roll = 5 },
        }),
        new(0.62f, Glide)
    ) with
    { Glides = true, Next = "freeski_slip", Life = 0.3f };

    /// <summary>
    /// A small stretch comes first: at 0.06 s the hips rise from -0.132 to -0.050, then she drops
    /// into low at 0.24 s. After that the hips give by 0.012, for Tuck from -0.400 to -0.388 and
    /// back. The clip stays down and has no Next; getting up is left to Rise, which has to be given
    /// the same pose.
    /// </summary>
    static Clip Duck(string name, Pose low) =>
        Clip.Once(
            name,
            new(0, Glide),
            new(0.06f, Glide with { Hips = Glide.Hips with { Up = -0.050f }, Head = new(Pitch: 0) }, Parts.Hips | Parts.Head),
            new(0.24f, low, Beyond: 0.03f),
            new(0.55f, low with { Hips = low.Hips with { Up = low.Hips.Up + 0.012f } }),
            new(0.85f, low)
        ) with
        { Glides = true, Life = 0.3f, Overlap = 0.6f };

    /// <summary>
    /// Starts from the pose in which Duck ends. It shoots past the normal stance, hips at -0.020
    /// against Glide's -0.132, then the hips alone sink to -0.110, and at 0.55 s she is in Glide,
    /// the first pose of freeski_slip.
    /// </summary>
    static Clip Rise(string name, Pose low) =>
        Clip.Once(
            name,
            new(0, low),
            new(0.20f, Glide with
            {
                Hips = new(Up: -0.020f, Forward: -0.01f, Pitch: 9),
                Chest = new(Pitch: 10),
                Head = new(Pitch: -3),
                Hands = Pole(0.62f, -0.45f, 0.55f, 0.88f),
                Face = new(Smile: 0.9f),
            }),
            new(0.36f, Glide with { Hips = new(Up: -0.110f, Forward: -0.035f, Pitch: 21) }, Parts.Hips),
            new(0.55f, Glide)
        ) with
        { Glides = true, Next = "freeski_slip", Life = 0.3f };

    /// <summary>Jumps last as long as the game's leap (0.6 s): knees up at once, the trick at the top, legs out for the landing.</summary>
    static Clip Jump(string name, Pose top, float spin = 0)
    {
        var off = Glide with
        {
            Hips = new(Up: 0.02f, Pitch: 8),
            Chest = new(Pitch: 12),
            Head = new(Pitch: -4),
            Hands = Pole(0.70f, 0.25f, 0.70f, 0.92f),
            Feet = Foot.Ski with { Heel = -5, Lift = 0.03f },
            Face = new(Smile: 0.8f),
        };
        // Legs out for the snow, eyes down. It lies close to the first key of Landing, hips at
        // -0.020 against -0.03 and pitch 12 against 14, so a change to one should be matched in
        // the other.
        var ready = Glide with
        {
            Hips = new(Up: -0.020f, Forward: -0.02f, Pitch: 12),
            Chest = new(Pitch: 18),
            Head = new(Pitch: 14),
            Hands = Pole(0.80f, -0.20f, 0.55f, 0.92f),
            Feet = Foot.Ski with { Lift = 0.02f, Heel = -4 },
            Face = new(Smile: 0.8f, Up: -0.6f),
        };
        // Turns the whole figure by a share of spin, in degrees, through the third value of Place.
        // Helicopter's 360 gives 10.8, 151.2, 259.2 and 360, so she ends facing the way she
        // started; the default 0 gives no turn.
        Pose Turned(Pose p, float share) => p with { Place = (0, 0, spin * share) };
        // At 0.10 s the hands are left out of the key, so they travel from Glide straight to the
        // trick at 0.27 s. The trick is held to 0.38 s with the hips 0.01 higher, while the turn
        // goes on.
        return Clip.Once(
            name,
            new(0, Glide),
            new(0.10f, Turned(off, 0.03f), Parts.All & ~Parts.Hands),
            new(0.27f, Turned(top, 0.42f)),
            new(0.38f, Turned(top with { Hips = top.Hips with { Up = top.Hips.Up + 0.01f } }, 0.72f)),
            new(0.56f, Turned(ready, 1))
        ) with
        { Glides = true, Next = "freeski_slip", Life = 0.2f, Overlap = 0.6f };
    }

    /// <summary>
    /// The right hand reaches straight down and the feet come up to meet it, Lift 0.38 and 0.36,
    /// nearly twice as high as in Eagle. Hand and feet have to be changed together, or the grip
    /// misses.
    /// </summary>
    static readonly Pose Grab = Glide with
    {
        Hips = new(Up: 0.03f, Forward: -0.06f, Pitch: 26, Lean: -6),
        Chest = new(Pitch: 42, Turn: -14, Lean: -8),
        Head = new(Pitch: 12, Turn: -4, Lean: 4),
        LeftHand = Hand.Reach(0.95f, 0.55f, 0.10f, 0.96f) with { Fingers = Fingers.Grip },
        RightHand = Hand.Reach(0.34f, -1, -0.05f, 0.98f) with { Fingers = Fingers.Grip },
        LeftFoot = new(Out: 0.00f, Forward: 0.04f, Lift: 0.38f, Turn: 0, Heel: -8),
        RightFoot = new(Out: 0.01f, Forward: -0.02f, Lift: 0.36f, Turn: 0, Heel: 8),
        Face = new(Smile: 1),
    };

    static readonly Pose Eagle = Glide with
    {
        Hips = new(Up: 0.06f, Pitch: 6),
        Chest = new(Pitch: 2),
        Head = new(Pitch: -8),
        Hands = Hand.Reach(0.95f, 0.60f, 0.15f, 0.98f) with { Fingers = Fingers.Grip },
        LeftFoot = new(Out: 0.22f, Forward: 0.03f, Lift: 0.20f, Turn: 26, Heel: 6),
        RightFoot = new(Out: 0.22f, Forward: 0.03f, Lift: 0.20f, Turn: 26, Heel: 6),
        Face = new(Smile: 1),
    };

    /// <summary>
    /// The one trick that Clips combines with a spin. The hands are measured from the chest and
    /// held close to it, so they go round with the body, and the head is turned 34, further than
    /// the chest's 14.
    /// </summary>
    static readonly Pose Helicopter = Glide with
    {
        Hips = new(Up: 0.04f, Forward: -0.02f, Pitch: 14),
        Chest = new(Pitch: 14, Turn: 14),
        Head = new(Pitch: 4, Turn: 34),
        LeftHand = new Hand(Anchor.Chest, 0.02f, -0.03f, 0.16f) { Palm = Hand.Back, Fingers = Fingers.Grip },
        RightHand = new Hand(Anchor.Chest, 0.03f, 0.00f, 0.15f) { Palm = Hand.Back, Fingers = Fingers.Grip },
        LeftFoot = new(Lift: 0.27f, Turn: 0, Heel: 4),
        RightFoot = new(Lift: 0.25f, Turn: 0, Heel: 4),
        Face = new(Smile: 1),
    };

    /// <summary>
    /// The hips drop from -0.03 to -0.270 within 0.13 s, take 0.21 s to come up to -0.045, higher
    /// than Glide, and settle in Glide at 0.55 s, where freeski_slip begins.
    /// </summary>
    static readonly Clip Landing = Clip.Once(
        "freeski_buffer",
        new(0, Glide with
        {
            Hips = new(Up: -0.03f, Forward: -0.02f, Pitch: 14),
            Chest = new(Pitch: 18),
            Head = new(Pitch: 10),
            Hands = Pole(0.80f, -0.15f, 0.55f, 0.92f),
            Face = new(Smile: 0.8f),
        }),
        new(0.13f, Glide with
        {
            Hips = new(Up: -0.270f, Forward: -0.090f, Pitch: 38),
            Chest = new(Pitch: 48),
            Head = new(Pitch: 24),
            Hands = Pole(0.75f, -0.62f, 0.45f, 0.88f),
            Face = new(Smile: 0.6f, Blink: 0.8f),
        }),
        new(0.34f, Glide with
        {
            Hips = new(Up: -0.045f, Forward: -0.02f, Pitch: 13),
            Chest = new(Pitch: 17),
            Head = new(Pitch: 0),
            Hands = Pole(0.52f, -0.50f, 0.66f, 0.86f),
            Face = new(Smile: 1),
        }),
        new(0.55f, Glide with { Face = new(Smile: 0.8f) })
    ) with
    { Glides = true, Next = "freeski_slip" };

    /// <summary>
    /// Loses her balance and finds it again in swings that grow smaller and slower. Hips and chest
    /// lean against each other, so she bends in the middle.
    /// </summary>
    static Clip Wobble()
    {
        var keys = new List<Key> { new(0, Glide) };
        // The seventh swing falls at 1.224 s. An eighth would still fit at 1.436 s, but a ninth,
        // at 1.656 s, would run past the closing key at 1.55 s.
        for (int i = 0; i < 7; i++)
        {
            // The side s alternates from -1 to 1, and the strength f falls by 0.11 a round, from 1
            // to 0.34. The square in t stretches the gaps: keys at 0.12, 0.284, 0.456, 0.636,
            // 0.824, 1.02 and 1.224 s lie 0.164 s apart at first and 0.204 s at last.
            float s = i % 2 * 2 - 1,
                f = 1 - i * 0.11f,
                t = 0.12f + i * 0.16f + i * i * 0.004f;
            // Hips lean 9 * s * f and the chest -15 * s * f: -9 against 15 in the first round,
            // about -3 against 5 in the last. The arms follow s alone and keep their full swing,
            // one up at 0.55 as the other drops to -0.35. The chest pitch runs through 16, 21 and
            // 26 by i % 3, so it repeats in threes while the sides go in twos.
            keys.Add(
                new(t, Glide with
                {
                    Hips = new(Side: 0.055f * s * f, Up: -0.10f, Forward: -0.03f, Pitch: 12, Turn: 6 * s, Lean: 9 * s * f),
                    Chest = new(Pitch: 16 + 5 * (i % 3), Turn: -7 * s, Lean: -15 * s * f),
                    Head = new(Pitch: 14, Lean: 5 * s),
                    Face = new(Smile: 0, Up: -0.6f) { Surprised = 0.7f * f },
                    LeftHand = Pole(1, s > 0 ? 0.55f : -0.35f, 0.25f, 0.95f),
                    RightHand = Pole(1, s > 0 ? -0.35f : 0.55f, 0.25f, 0.95f),
                    LeftFoot = Foot.Ski with { Roll = 8 * s },
                    RightFoot = Foot.Ski with { Roll = -8 * s },
                })
            );
        }
        keys.Add(new(1.55f, Glide with { Face = new(Smile: 0.5f) }));
        return Clip.Once("free_shake", [.. keys]) with { Glides = true, Next = "freeski_slip", Life = 0.2f };
    }

    /// <summary>Arms row like a windmill, legs paddle: there is no ground.</summary>
    static Clip Flounder()
    {
        var keys = new List<Key>();
        // Four stations of one arm circle: up, forwards, down, and out with a little to the back.
        // Their order is the direction of the rowing, and the loop below counts on four entries.
        Hand[] round =
        [
            Hand.Reach(0.5f, 1, 0.15f, 0.97f),
            Hand.Reach(0.55f, 0.1f, 1, 0.93f),
            Hand.Reach(0.45f, -1, 0.25f, 0.95f),
            Hand.Reach(1, -0.05f, -0.30f, 0.96f),
        ];
        for (int i = 0; i < 4; i++)
        {
            // A quarter turn per key: s goes 0, 1, 0, -1 and c goes 1, 0, -1, 0, apart from float
            // rounding. With both in use the feet go round instead of to and fro on a line.
            float s = MathF.Sin(i * MathF.PI / 2),
                c = MathF.Cos(i * MathF.PI / 2);
            // The right arm is two stations ahead, so it is down when the left is up. The legs are
            // opposite too: the left foot is at Forward 0.13 when the right is at -0.13, and Lift
            // swings between 0.06 and 0.18. The heel is at 0 on the foot in front and at 40 on the
            // one behind.
            keys.Add(
                new(i * 0.14f, Glide with
                {
                    Hips = new(Side: 0.01f * s, Up: 0.02f, Pitch: 6, Turn: 6 * c),
                    Chest = new(Pitch: 8 + 5 * s, Turn: -12 * c, Lean: 4 * s),
                    Head = new(Pitch: 8, Turn: 5 * s),
                    LeftHand = round[i] with { Fingers = Fingers.Open },
                    RightHand = round[(i + 2) % 4] with { Fingers = Fingers.Open },
                    LeftFoot = new(Forward: 0.13f * c, Lift: 0.12f + 0.06f * s, Heel: 20 - 20 * c),
                    RightFoot = new(Forward: -0.13f * c, Lift: 0.12f - 0.06f * s, Heel: 20 + 20 * c),
                    Face = new(Smile: 0, Up: -0.7f) { Surprised = 1 },
                })
            );
        }
        // The length has to stay four times the 0.14 s step: the key after the last would be i =
        // 4, which is the first pose again, so the circle closes.
        return Clip.Loop("sking_competition_flounder_front_loop", 0.56f, [.. keys]) with { Glides = true, Life = 0 };
    }

    /// <summary>
    /// Takes the name from the caller because the free run shows it as free_win and the jumping
    /// hill as jump_end. Three cheers, at 0.48, 1.04 and 1.58 s, and back to Waiting at 2.75 s.
    /// </summary>
    public static Clip Winning(string name)
    {
        var low = Waiting with
        {
            Hips = new(Up: -0.115f, Forward: -0.03f, Pitch: 18),
            Chest = new(Pitch: 22),
            Head = new(Pitch: 12),
            Hands = Pole(0.42f, -0.55f, 0.5f, 0.72f),
            Face = new(Smile: 0.8f, Blink: 0.7f),
        };
        var high = Waiting with
        {
            Hips = new(Side: 0.012f, Up: 0.004f, Lean: -4),
            Chest = new(Pitch: -9, Turn: 6, Lean: 4),
            Head = new(Pitch: -12, Turn: 3, Lean: 6),
            LeftHand = Hand.Reach(0.45f, 1, 0.15f, 0.97f) with { Fingers = Fingers.Fist },
            RightHand = Hand.Reach(0.70f, 0.75f, 0.25f, 0.92f) with { Fingers = Fingers.Fist },
            Feet = Foot.Ski with { Heel = 0 },
            Face = new(Smile: 1),
        };
        // Swaps the two hands of high and leans the other way. Reading them from high keeps the
        // cheers alike when its arms are changed.
        var other = high with
        {
            Hips = new(Side: -0.016f, Up: 0.000f, Lean: 5),
            Chest = new(Pitch: -8, Turn: -7, Lean: -5),
            Head = new(Pitch: -11, Turn: -4, Lean: -7),
            LeftHand = high.RightHand,
            RightHand = high.LeftHand,
        };
        // The dips between the cheers build on low but set their own hips, -0.070 and -0.065
        // against -0.115, so they are shallower than the first. The key at 2.10 s stays on high
        // with head and hips moved over, which keeps the long hold from standing still.
        return Clip.Once(
            name,
            new(0, Waiting),
            new(0.24f, low),
            new(0.48f, high, Beyond: 0.10f),
            new(0.82f, low with
            {
                Hips = new(Up: -0.070f, Pitch: 10),
                Chest = new(Pitch: 6),
                Head = new(Pitch: 4),
                Hands = Hand.Reach(0.6f, 0.25f, 0.55f, 0.62f) with { Fingers = Fingers.Fist },
            }),
            new(1.04f, other, Beyond: 0.08f),
            new(1.36f, low with
            {
                Hips = new(Up: -0.065f, Pitch: 9),
                Chest = new(Pitch: 5),
                Head = new(Pitch: 3),
                Hands = Hand.Reach(0.6f, 0.25f, 0.55f, 0.62f) with { Fingers = Fingers.Fist },
            }),
            new(1.58f, high),
            new(2.10f, high with { Head = new(Pitch: -8, Turn: -12, Lean: -6), Hips = new(Side: 0.02f, Up: -0.010f, Lean: -4) }),
            new(2.75f, Waiting with { Face = new(Smile: 0.8f) })
        ) with
        { Glides = true };
    }

    // ---------------------------------------------------------------- snowmobile: seat 0.36 m, handlebar 0.68 m high and 0.36 m ahead

    static readonly Hand Bar = new(Anchor.Floor, 0.205f, 0.690f, 0.350f)
    {
        Palm = new(-0.3f, -1, 0),
        Elbow = 26,
        Fingers = Fingers.Grip,
    };
    static readonly Foot Rail = new(Out: 0.065f, Forward: 0.12f, Lift: 0.13f, Turn: 4, Knee: 8);
    /// <summary>
    /// Bar is measured from the floor, so variants may lean hips and chest and the hands still hold
    /// on. It has to stand below Bar and Rail because it reads both.
    /// </summary>
    static readonly Pose Ride = new()
    {
        Hips = new(Up: -0.265f, Forward: -0.060f, Pitch: 8),
        Chest = new(Pitch: 14),
        Head = new(Pitch: 2),
        Hands = Bar,
        Feet = Rail,
        Face = new(Smile: 0.7f),
    };

    /// <summary>
    /// The sign of side picks the direction, 1 for free_car_L, and its size the lean: at 1 the hips
    /// shift 0.075 and the chest leans 22. Side 0 isn't quite Ride, as Up, Forward and Pitch have
    /// values of their own here, so Steer starts and ends on Ride itself.
    /// </summary>
    static Pose Curve(float side) =>
        Ride with
        {
            Hips = new(Side: 0.075f * side, Up: -0.262f, Forward: -0.050f, Pitch: 10, Turn: 5 * side, Lean: 9 * side),
            Chest = new(Pitch: 17, Turn: 10 * side, Lean: 22 * side),
            Head = new(Pitch: 4, Turn: 12 * side, Lean: 8 * side),
            Face = new(Smile: 0.9f, Side: 0.5f * side),
        };

    /// <summary>
    /// Leans a little the wrong way, then fully in, then swings past the middle: the factors -0.15,
    /// 1 and -0.22 give a chest lean of -3.3, 22 and -4.84 for side 1. It ends on Ride, where
    /// free_car_standby starts.
    /// </summary>
    static Clip Steer(string name, float side) =>
        Clip.Once(
            name,
            new(0, Ride),
            new(0.07f, Curve(-0.15f * side)),
            new(0.28f, Curve(side)),
            new(0.50f, Curve(-0.22f * side)),
            new(0.66f, Ride)
        ) with
        { Glides = true, Next = "free_car_standby", Life = 0.3f };

    /// <summary>
    /// Bumps at uneven times, hips between -0.245 and -0.275 around Ride's -0.265. The last key is
    /// at 1.02 s, and the remaining 0.48 s lead back to Ride.
    /// </summary>
    static readonly Clip Riding = Clip.Loop(
        "free_car_standby",
        1.5f,
        new(0, Ride),
        new(0.16f, Ride with { Hips = Ride.Hips with { Up = -0.245f }, Chest = new(Pitch: 12), Head = new(Pitch: 0) }),
        new(0.30f, Ride with { Hips = Ride.Hips with { Up = -0.275f }, Chest = new(Pitch: 17), Head = new(Pitch: 5) }),
        new(0.62f, Ride with { Hips = Ride.Hips with { Up = -0.262f, Side = 0.008f }, Chest = new(Pitch: 14, Lean: 2) }),
        new(0.86f, Ride with
        {
            Hips = Ride.Hips with { Up = -0.250f, Side = 0.004f },
            Chest = new(Pitch: 13),
            Head = new(Pitch: 1, Lean: -2),
        }),
        new(1.02f, Ride with { Hips = Ride.Hips with { Up = -0.272f }, Chest = new(Pitch: 16, Lean: -2), Head = new(Pitch: 4) })
    ) with
    { Glides = true, Life = 0.3f };

    // ---------------------------------------------------------------- under the rocket: pulled up by the shoulders

    static readonly Pose Fly = new()
    {
        Hips = new(Up: 0.02f, Forward: -0.06f, Pitch: 34),
        Chest = new(Pitch: 24, Shrug: 6),
        Head = new(Pitch: 2),
        Hands = Hand.Reach(0.90f, -0.55f, 0.10f, 0.95f) with { Palm = Hand.Down, Fingers = Fingers.Grip, Elbow = 10 },
        LeftFoot = new(Out: 0.01f, Forward: -0.40f, Lift: 0.20f, Turn: 2, Heel: 28, Knee: 2),
        RightFoot = new(Out: 0.01f, Forward: -0.32f, Lift: 0.14f, Turn: 2, Heel: 22, Knee: 2),
        Face = new(Smile: 0.9f),
    };

    /// <summary>
    /// Both legs swing to one side: at s = 1 Out is -0.12 for the left foot and 0.14 for the right.
    /// The arm heights need a different slope on either side of zero: at 1 the left hand is at
    /// -0.75 and the right at 0.35, at -1 they change places. At 0 both slopes meet at -0.55, so
    /// the small counter-swings in Bank pass over zero without a jump.
    /// </summary>
    static Pose Banked(float s) =>
        Fly with
        {
            Hips = Fly.Hips with { Side = -0.07f * s, Turn = 8 * s, Lean = 20 * s },
            Chest = new(Pitch: 24, Turn: 8 * s, Lean: 22 * s, Shrug: 6),
            Head = new(Pitch: 3, Turn: 14 * s, Lean: 5 * s),
            LeftHand = Hand.Reach(0.95f, -0.55f - s * (s > 0 ? 0.20f : 0.90f), 0.15f, 0.96f) with
            {
                Palm = Hand.Down,
                Fingers = Fingers.Grip,
            },
            RightHand = Hand.Reach(0.95f, -0.55f + s * (s > 0 ? 0.90f : 0.20f), 0.15f, 0.96f) with
            {
                Palm = Hand.Down,
                Fingers = Fingers.Grip,
            },
            LeftFoot = Fly.LeftFoot with { Out = -0.13f * s + 0.01f },
            RightFoot = Fly.RightFoot with { Out = 0.13f * s + 0.01f },
            Face = new(Smile: 1, Side: 0.5f * s),
        };

    /// <summary>
    /// Works like Steer with its own factors, -0.12, 1 and -0.18, so the hips lean -2.4, 20 and
    /// -3.6 for s = 1. It starts and ends on Fly, the first pose of freeski_fly.
    /// </summary>
    static Clip Bank(string name, float s) =>
        Clip.Once(
            name,
            new(0, Fly),
            new(0.07f, Banked(-0.12f * s)),
            new(0.28f, Banked(s)),
            new(0.48f, Banked(-0.18f * s)),
            new(0.66f, Fly)
        ) with
        { Glides = true, Next = "freeski_fly", Life = 0.3f };

    /// <summary>
    /// Four keys 0.55 s apart divide the 2.2 s evenly. She sways once to each side while the hips
    /// bob up twice, to 0.045 and 0.040, and the feet drift against each other: the left from
    /// Forward -0.40 to -0.31 as the right goes from -0.32 to -0.40.
    /// </summary>
    static readonly Clip Flying = Clip.Loop(
        "freeski_fly",
        2.2f,
        new(0, Fly),
        new(0.55f, Fly with
        {
            Hips = Fly.Hips with { Up = 0.045f, Side = 0.015f, Lean = 3 },
            Chest = new(Pitch: 22, Lean: 2, Shrug: 6),
            Head = new(Pitch: 0, Turn: 4),
            LeftFoot = Fly.LeftFoot with { Forward = -0.34f, Lift = 0.21f },
            RightFoot = Fly.RightFoot with { Forward = -0.38f, Lift = 0.19f },
        }),
        new(1.10f, Fly with
        {
            Hips = Fly.Hips with { Up = 0.010f },
            Chest = new(Pitch: 26, Shrug: 8),
            LeftFoot = Fly.LeftFoot with { Forward = -0.31f, Lift = 0.14f },
            RightFoot = Fly.RightFoot with { Forward = -0.40f, Lift = 0.18f },
        }),
        new(1.65f, Fly with
        {
            Hips = Fly.Hips with { Up = 0.040f, Side = -0.015f, Lean = -3 },
            Chest = new(Pitch: 22, Lean: -2, Shrug: 6),
            Head = new(Pitch: 1, Turn: -5),
            LeftFoot = Fly.LeftFoot with { Forward = -0.37f, Lift = 0.20f },
            RightFoot = Fly.RightFoot with { Forward = -0.33f, Lift = 0.18f },
        })
    ) with
    { Glides = true, Life = 0.3f };

    /// <summary>
    /// Each read makes a new array and calls the methods again; clips in static fields, such as
    /// Push and Slip, are reused. Right-hand clips come about in two ways: freeski_slip_R mirrors
    /// ToLeft, while Steer and Bank take -1. Duck and Rise are listed with the same pose, since one
    /// starts where the other ends. The names given to Next are plain text and have to match those
    /// of Slip, Riding and Flying. free_car_end and freeski_fly_end lead back to Glide, with a
    /// lower-body key just before the landing dip.
    /// </summary>
    public static Clip[] Clips =>
        [
            Clip.Loop(
                "freeski_standby",
                4.6f,
                new(0, Waiting),
                new(1.4f, Waiting with { Head = new(Pitch: 10, Turn: 3, Lean: 4), Face = new(Smile: 0.3f, Up: -0.6f) }),
                new(2.0f, WaitingRight, Beyond: 0.08f),
                new(3.6f, WaitingRight with { Head = new(Pitch: -2, Turn: -8, Lean: -6) })
            ) with { Glides = true },
            Clip.Once(
                "freeski_standby01",
                new(0, Waiting),
                new(0.45f, Waiting with
                {
                    Chest = new(Pitch: 5, Turn: 16), Head = new(Pitch: -2, Turn: 44, Lean: 4),
                    Face = new(Smile: 0.2f, Side: 0.7f),
                }),
                new(1.15f, Waiting with
                {
                    Chest = new(Pitch: 5, Turn: 18), Head = new(Pitch: -4, Turn: 50, Lean: 2),
                    Face = new(Smile: 0.4f, Side: 0.8f),
                }),
                new(1.75f, WaitingRight with
                {
                    Chest = new(Pitch: 7, Turn: -15, Lean: -3), Head = new(Pitch: 0, Turn: -42, Lean: -4),
                    Face = new(Smile: 0.2f, Side: -0.7f),
                }),
                new(2.4f, WaitingRight with
                {
                    Chest = new(Pitch: 7, Turn: -17, Lean: -3), Head = new(Pitch: -2, Turn: -47, Lean: -2),
                    Face = new(Smile: 0.3f, Side: -0.8f),
                }),
                new(3.0f, Waiting with { Face = new(Smile: 0.7f) }, Beyond: 0.06f)
            ) with { Glides = true },
            Clip.Once(
                "freeski_standby03",
                new(0, Waiting),
                new(0.20f, Waiting with
                {
                    Hips = new(Side: 0.03f, Up: -0.05f, Pitch: 9), Chest = new(Pitch: 12), Head = new(Pitch: 10),
                }, Parts.Hips | Parts.Chest | Parts.Head),
                new(0.50f, Greeting(1.20f)),
                new(0.72f, Greeting(0.66f), Parts.RightHand),
                new(0.92f, Greeting(1.20f), Parts.RightHand),
                new(1.14f, Greeting(0.68f), Parts.RightHand),
                new(1.38f, Greeting(1.15f)),
                new(1.62f, Greeting(0.75f), Parts.RightHand),
                new(2.3f, Waiting with { Face = new(Smile: 0.7f) }, Beyond: 0.06f)
            ) with { Glides = true },
            Prepare(),
            Push,
            Slip,
            ToLeft,
            ToLeft.Mirror("freeski_slip_R"),
            Duck("freeski_down", Tuck),
            Rise("freeski_down_end", Tuck),
            Duck("freeski_down02", Limbo),
            Rise("freeski_down02_end", Limbo),
            Jump("free_jump01", Grab),
            Jump("free_jump02", Eagle),
            Jump("free_jump03", Helicopter, 360),
            Landing,
            Wobble(),
            Flounder(),
            Winning("free_win"),
            Stumble,
            Crash,
            Riding,
            Steer("free_car_L", 1),
            Steer("free_car_R", -1),
            Clip.Once(
                "free_car_down",
                new(0, Ride),
                new(0.20f, Ride with
                {
                    Hips = new(Up: -0.285f, Forward: -0.13f, Pitch: 34), Chest = new(Pitch: 62), Head = new(Pitch: 32),
                    Face = new(Smile: 0.3f, Up: 0.6f),
                }),
                new(0.62f, Ride with
                {
                    Hips = new(Up: -0.280f, Forward: -0.13f, Pitch: 33), Chest = new(Pitch: 60), Head = new(Pitch: 28),
                    Face = new(Smile: 0.4f, Up: 0.6f),
                }),
                new(0.90f, Ride with { Face = new(Smile: 1) }, Beyond: 0.08f)
            ) with { Glides = true, Next = "free_car_standby" },
            Clip.Once(
                "free_car_jump",
                new(0, Ride),
                new(0.12f, Ride with
                {
                    Hips = new(Up: -0.275f, Forward: -0.07f, Pitch: 14), Chest = new(Pitch: 22), Head = new(Pitch: 8),
                }),
                new(0.34f, Ride with
                {
                    Hips = new(Up: -0.055f, Forward: -0.05f, Pitch: 22), Chest = new(Pitch: 22), Head = new(Pitch: -4),
                    Face = new(Smile: 1),
                }),
                new(0.58f, Ride with
                {
                    Hips = new(Up: -0.075f, Forward: -0.06f, Pitch: 24), Chest = new(Pitch: 26), Head = new(Pitch: 6),
                    Face = new(Smile: 1),
                }),
                new(0.74f, Ride with
                {
                    Hips = new(Up: -0.285f, Forward: -0.075f, Pitch: 18), Chest = new(Pitch: 32), Head = new(Pitch: 20),
                    Face = new(Smile: 0.8f, Blink: 0.9f),
                }),
                new(0.92f, Ride with
                {
                    Hips = new(Up: -0.235f, Forward: -0.06f, Pitch: 8), Chest = new(Pitch: 10), Head = new(Pitch: -2),
                }),
                new(1.10f, Ride with { Face = new(Smile: 1) })
            ) with { Glides = true, Next = "free_car_standby", Life = 0.2f },
            Clip.Once(
                "free_car_end",
                new(0, Ride),
                new(0.20f, Ride with { Hips = new(Up: -0.275f, Forward: -0.07f, Pitch: 14), Chest = new(Pitch: 22) }),
                new(0.54f, Glide with
                {
                    Hips = new(Up: 0.10f, Forward: -0.03f, Pitch: 8), Chest = new(Pitch: 6), Head = new(Pitch: 4),
                    Hands = Hand.Reach(0.80f, 0.35f, 0.45f, 0.94f),
                    LeftFoot = new(Out: 0.05f, Forward: 0.02f, Lift: 0.24f, Heel: 10),
                    RightFoot = new(Out: 0.05f, Forward: -0.04f, Lift: 0.28f, Heel: 24), Face = new(Smile: 1),
                }),
                new(0.72f, Glide with { Hips = new(Up: -0.03f, Pitch: 12), Feet = Foot.Ski with { Lift = 0.005f } }, Parts.Lower),
                new(0.88f, Glide with
                {
                    Hips = new(Up: -0.25f, Forward: -0.08f, Pitch: 34), Chest = new(Pitch: 42), Head = new(Pitch: 20),
                    Hands = Pole(0.75f, -0.5f, 0.45f, 0.88f),
                }),
                new(1.25f, Glide with { Face = new(Smile: 0.8f) }, Beyond: 0.06f)
            ) with { Glides = true, Next = "freeski_slip" },
            Clip.Once(
                "freeski_fly_start",
                new(0, Glide),
                new(0.16f, Glide with
                {
                    Hips = new(Up: -0.20f, Forward: -0.07f, Pitch: 32), Chest = new(Pitch: 40), Head = new(Pitch: 16),
                    Hands = Pole(0.5f, -0.9f, -0.1f, 0.93f),
                }),
                new(0.36f, Fly with
                {
                    Hips = new(Up: 0.05f, Forward: 0.02f, Pitch: 4), Chest = new(Pitch: -10, Shrug: 18),
                    Head = new(Pitch: 14), Hands = Hand.Reach(0.75f, -0.85f, 0.25f, 0.95f),
                    LeftFoot = Foot.Ski with { Forward = 0.05f, Lift = 0.07f, Heel = 5 },
                    RightFoot = Foot.Ski with { Lift = 0.05f, Heel = 8 }, Face = new(Smile: 1, Up: 0.4f),
                }),
                new(0.66f, Fly with
                {
                    Hips = new(Up: 0.05f, Forward: -0.06f, Pitch: 48), Chest = new(Pitch: 36, Shrug: 8),
                    Head = new(Pitch: -4), LeftFoot = Fly.LeftFoot with { Forward = -0.48f, Lift = 0.30f },
                    RightFoot = Fly.RightFoot with { Forward = -0.42f, Lift = 0.26f }, Face = new(Smile: 1),
                }),
                new(1.05f, Fly)
            ) with { Glides = true, Next = "freeski_fly", Life = 0.3f },
            Flying,
            Bank("freeski_fly_left", 1),
            Bank("freeski_fly_right", -1),
            Clip.Once(
                "freeski_fly_end",
                new(0, Fly),
                new(0.30f, Fly with
                {
                    Hips = new(Up: 0.03f, Pitch: 6), Chest = new(Pitch: 4, Shrug: 8), Head = new(Pitch: 22),
                    Hands = Hand.Reach(0.9f, 0.25f, 0.3f, 0.95f) with { Fingers = Fingers.Grip },
                    LeftFoot = Foot.Ski with { Forward = 0.06f, Lift = 0.05f, Heel = 6 },
                    RightFoot = Foot.Ski with { Forward = 0.02f, Lift = 0.03f, Heel = 8 }, Face = new(Smile: 0.7f, Up: -0.8f),
                }),
                new(0.46f, Glide with { Hips = new(Up: -0.05f, Pitch: 12), Feet = Foot.Ski }, Parts.Lower),
                new(0.62f, Glide with
                {
                    Hips = new(Up: -0.27f, Forward: -0.09f, Pitch: 38), Chest = new(Pitch: 48), Head = new(Pitch: 22),
                    Hands = Pole(0.78f, -0.55f, 0.4f, 0.88f), Face = new(Smile: 0.7f, Blink: 0.7f),
                }),
                new(0.98f, Glide with { Face = new(Smile: 0.9f) }, Beyond: 0.06f)
            ) with { Glides = true, Next = "freeski_slip" },
        ];

    /// <summary>
    /// One moment of a wave: calls with 1.20, 0.66, 1.20 and 0.68 swing the raised right hand out
    /// and in. The full keys at 0.50 and 1.38 s carry the body, the ones limited to Parts.RightHand
    /// just the arm. The fingers stay at Grip, as in Pole.
    /// </summary>
    static Pose Greeting(float outwards) =>
        Waiting with
        {
            Hips = new(Side: 0.034f, Up: -0.016f, Pitch: 4, Lean: -5),
            Chest = new(Pitch: 1, Turn: 4, Lean: 6),
            Head = new(Pitch: -3, Lean: -8),
            RightHand = Hand.Reach(outwards, 0.85f, 0.30f, 0.92f) with { Palm = Hand.Front, Fingers = Fingers.Grip },
            Face = new(Smile: 1),
        };
}
