/*
 * Two falls on skis, one backwards onto the seat and one forwards onto the belly, each played
 * through until she stands again. A fall is a single list of keys: hand-set ones for the tumble,
 * then those of ShakeHead, then one of the two GetUp sequences, spliced in with the spread
 * operator. These helpers take their start time from the caller and yield keys at absolute
 * seconds, so moving one part means checking that its last key still comes before the next part
 * begins. Each GetUp sequence expects her to lie or sit as its first key does, and takes the
 * standing pose to finish in as a parameter.
 */
using static SnowTown.Art.Motion.Repertoire.SkiPoses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Falling and getting up, also on the jumping hill.</summary>
static class SkiFalls
{
    /// <summary>
    /// Both clips are built once in static fields, so each read gives a new array around the same
    /// two.
    /// </summary>
    public static Clip[] Clips =>
    [
        Stumble,
        Crash,
    ];

    /// <summary>From sitting: feet in, hands push, up, and the snow is brushed off.</summary>
    public static IEnumerable<Key> GetUpFromSitting(float t, float time, Pose end)
    {
        // Copies SatDown rather than `end`, so the key before it should already be a sitting one.
        // Hips and hands stay put while the feet come in from 0.50 and 0.46 to 0.16 and 0.12.
        // Times are shares of `time`, which must be positive for the keys to rise: 1.85 and 0.93
        // give about 1.85, 2.17, 2.46 and 2.78.
        yield return new(t, SatDown with
        {
            Chest = new(Pitch: 8),
            Head = new(Pitch: 12),
            LeftFoot = new(Out: 0.04f, Forward: 0.16f, Turn: 10),
            RightFoot = new(Out: 0.03f, Forward: 0.12f, Turn: 8),
        });
        // The hands come from Squatting, reaching down beside her as the hips lift from -0.632 to
        // -0.50.
        yield return new(t + time * 0.34f, Squatting with
        {
            Hips = new(Up: -0.50f, Forward: -0.13f, Pitch: 30),
            Feet = new(Out: 0.03f, Forward: 0.08f, Turn: 7, Knee: 8),
        });
        // Already built on `end`, but with fixed hip height: -0.17 lies just under Glide's -0.132.
        // With an `end` lower than that she would rise and sink again. The hands are anchored to
        // the hips to brush them.
        yield return new(t + time * 0.66f, end with
        {
            Hips = end.Hips with { Up = -0.17f, Pitch = 22 },
            Chest = new(Pitch: 34),
            Head = new(Pitch: 22),
            Hands = new Hand(Anchor.Hips, 0.130f, -0.02f, -0.070f) { Palm = Hand.In, Elbow = 20 },
            Feet = new(Out: 0.03f, Forward: 0.08f, Turn: 5),
            Face = new(Smile: 0.3f, Blink: 0.4f),
        });
        // Not quite `end`: the feet keep Out 0.03 and Forward 0.08 from the two keys before, so
        // they don't slide over the snow as she straightens.
        yield return new(t + time, end with
        {
            Feet = new(Out: 0.03f, Forward: 0.08f, Turn: 4),
            Face = new(Smile: 0.6f),
        }, Beyond: 0.05f);
    }

    /// <summary>From the belly: head up, arms push, over one knee.</summary>
    public static IEnumerable<Key> GetUpFromBelly(float t, float time, Pose end)
    {
        // Starts from Flat with the hips raised from -0.640 to -0.56 and both feet drawn in to the
        // same place, ready for kneeling.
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
        // Kept in a variable because the next two keys share it; on all fours, with the arms
        // reaching down to the snow.
        var knees = Kneeling with
        {
            Hips = new(Up: -0.29f, Forward: -0.26f, Pitch: 46),
            Chest = new(Pitch: 52),
            Head = new(Pitch: 18),
            Hands = Hand.Reach(0.30f, -0.85f, 0.55f, 0.96f) with { Palm = Hand.Down },
            LeftFoot = new(Out: 0.01f, Forward: -0.52f, Lift: 0.014f, Turn: 4, Heel: 80),
            RightFoot = new(Out: 0.01f, Forward: -0.52f, Turn: 4, Heel: 80),
        };
        // With the call in Crash, t = 2.12 and time = 0.76, this falls at about 2.35 and the last
        // key at 2.88.
        yield return new(t + time * 0.30f, knees);
        // Weight goes to one side and the left foot swings from -0.52 to -0.20, lifted 0.08 to
        // clear the snow. Parts.Lower leaves the arms and chest moving directly between the keys
        // around it.
        yield return new(t + time * 0.45f, knees with
        {
            Hips = new(Side: -0.03f, Up: -0.20f, Forward: -0.20f, Pitch: 40, Lean: -6),
            LeftFoot = new(Out: 0.07f, Forward: -0.20f, Lift: 0.08f, Turn: 8, Heel: 40, Knee: 14),
            RightFoot = new(Out: 0.01f, Forward: -0.50f, Turn: 4, Heel: 72),
        }, Parts.Lower);
        // The left foot lands at Forward 0.02 and keeps that place to the end, while the right
        // knee is still down.
        yield return new(t + time * 0.56f, Kneeling with
        {
            Hips = new(Up: -0.25f, Forward: -0.12f, Pitch: 28),
            Chest = new(Pitch: 40),
            LeftFoot = new(Out: 0.02f, Forward: 0.02f, Turn: 4),
            RightFoot = new(Out: 0.01f, Forward: -0.44f, Turn: 4, Heel: 66),
        });
        // From here on the arms are those of `end`. The right foot catches up from -0.44 to -0.06,
        // its heel coming down from 66 to 18.
        yield return new(t + time * 0.78f, end with
        {
            Hips = end.Hips with { Up = -0.16f, Forward = -0.04f, Pitch = 22 },
            Chest = new(Pitch: 30),
            Head = new(Pitch: 20),
            LeftFoot = new(Out: 0.02f, Forward: 0.02f, Turn: 4),
            RightFoot = new(Out: 0.02f, Forward: -0.06f, Turn: 4, Heel: 18),
            Face = new(Smile: 0.2f, Blink: 0.6f),
        });
        // Keeps the feet where the steps left them, nearly side by side, instead of taking those
        // of `end`, which would make them slide.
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
        // The sign alternates with i and the swing opens small, then dies away: turns of -6, 13.5,
        // -11, 8.5 and -6. The last key lies at t + 0.48, so whatever follows must start later.
        // Only head and face are keyed; of `p` nothing but the head pitch matters, and the body
        // goes on between its own keys.
        for (var i = 0; i < 5; i++)
            yield return new(t + i * 0.12f, p with
            {
                Head = new(
                    Pitch: p.Head.Pitch + 4, Turn: (i % 2 * 2 - 1) * (i == 0 ? 6 : 16 - 2.5f * i), Lean: (i % 2 * 2 - 1) * 4),
                Face = new(Blink: 1),
            }, Parts.Head | Parts.Face);
    }

    /// <summary>On her elbows in the snow, the head up: she is all right.</summary>
    static readonly Pose Propped = Flat with
    {
        Chest = new(Pitch: 52),
        Head = new(Pitch: 6),
        Hands = Hand.Reach(0.50f, -0.55f, 0.80f, 0.80f) with { Palm = Hand.Down },
    };

    /// <summary>
    /// A catch on the snow throws her forward, she overbalances backwards and sits down at 0.68.
    /// The key at 0.84 is the bounce, with hips up from -0.632 to -0.585 and legs lifted, and
    /// SatDown at 0.98 ends it before the head shake from 1.02 to 1.50.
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
        ]);

    /// <summary>
    /// Needs Propped declared above it, as static fields are set in textual order. The legs whip up
    /// behind her at 0.50 after the chest goes down, and the hips rebound by only 0.02 at 0.70. She
    /// lies still until 1.00, then props herself up at 1.24, just before the shake that is keyed on
    /// that same pose.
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
            new(1.00f, Flat with { Face = new(Blink: 1) }),
            new(1.24f, Propped with { Face = new(Smile: 0, Blink: 1) }),
            .. ShakeHead(1.26f, Propped),
            new(1.84f, Propped with { Head = new(Pitch: -4, Lean: 6), Face = new(Smile: 0.8f) }),
            new(2.05f, Propped with { Head = new(Pitch: -2, Lean: -4), Face = new(Smile: 1) }),
            .. GetUpFromBelly(2.12f, 0.76f, Glide),
        ]);
}
