/*
 * Builds the standing, feeling, greeting and walking clips as lists of timed keys, each holding a
 * pose and sometimes a mask that limits it to some body parts. Simple clips are written out in
 * place; the others come from a method that first makes a few base poses, then varies them with
 * "with" and sets them in time. Walking and running share one path: a gait formula gives the feet,
 * and hand-set half cycles are mirrored for the rest of the body. Static fields are filled from
 * top to bottom, so a pose held in a field must stand above the clips whose initialisers use it.
 * Clips hands out the finished set.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion;

/// <summary>Standing about, feelings, greetings, walking and running.</summary>
static class Standing
{
    /// <summary>Hands folded in front of the skirt.</summary>
    static readonly Hand Clasped = new(Anchor.Hips, 0.004f, -0.015f, 0.150f)
    {
        Palm = Hand.Back,
        Elbow = 16,
        Tip = 0.8f,
        Fingers = Fingers.Soft,
    };

    // ---------------------------------------------------------------- waiting

    /// <summary>Weight on the right leg, the feet where <see cref="Stand"/> has them.</summary>
    static readonly Pose OnRight = Stand with
    {
        Hips = new(Side: -0.036f, Up: -0.010f, Forward: 0.016f, Turn: 6, Lean: 7),
        Chest = new(Pitch: -1, Turn: -3, Lean: -3),
        Head = new(Pitch: 1, Turn: -5, Lean: -5),
        LeftHand = Hand.Reach(0.30f, -1, 0.14f, 0.95f),
        RightHand = Hand.Reach(0.22f, -1, 0.04f, 0.965f),
        LeftFoot = Stand.LeftFoot with { Heel = 10, Knee = -10 },
        RightFoot = Stand.RightFoot with { Heel = 0, Knee = 0 },
    };

    /// <summary>
    /// Weight goes from the left leg to the right and back. The keys at 2.62 and 6.3 dip the hips
    /// to about -0.02 while they cross the middle, so the shift reads as a step of weight and not a
    /// slide. Their masks leave out hands, feet and face, which pass straight on to the next full
    /// key. No key stands at 7.2: the loop closes on the key at 0.
    /// </summary>
    public static readonly Clip Idle = Clip.Loop(
        "du_standby",
        7.2f,
        new(0.0f, Stand),
        new(2.3f, Stand with
        {
            Hips = Stand.Hips with { Side = 0.027f },
            Head = new(Pitch: 2, Turn: 9, Lean: 5),
            Face = new(Smile: 0.2f, Side: 0.5f),
        }),
        new(2.62f, Stand with
        {
            Hips = new(Side: 0.006f, Up: -0.020f, Forward: 0.004f),
            Head = new(Pitch: 5, Turn: 2),
            Chest = new(Pitch: 1),
        }, Parts.Hips | Parts.Chest | Parts.Head),
        new(3.1f, OnRight, Beyond: 0.10f),
        new(4.6f, OnRight with { Head = new(Pitch: -2, Turn: -7, Lean: -8), Face = new(Smile: 0.45f) }),
        new(5.9f, OnRight),
        new(6.3f, OnRight with
        {
            Hips = new(Side: -0.004f, Up: -0.019f),
            Head = new(Pitch: 4, Turn: -2),
        }, Parts.Hips | Parts.Head)
    );

    /// <summary>Cheerful: hands behind the back, rocking from heels to toes.</summary>
    public static readonly Clip Cheerful = Rocking();

    /// <summary>
    /// Swings between two extreme poses, then sways the chest to each side before closing the loop.
    /// The last key is at 4.2, which leaves 0.6 s to come back to the first pose at 4.8.
    /// </summary>
    static Clip Rocking()
    {
        // Weight back: hips slightly low and behind the middle (Forward -0.012), soles flat.
        var heels = new Pose
        {
            Hips = new(Up: -0.012f, Forward: -0.012f),
            Chest = new(Pitch: -2, Turn: 5, Lean: 2),
            Head = new(Pitch: 3, Turn: 4, Lean: 7),
            Hands = Hand.BehindBack,
            Feet = new(Out: -0.015f, Turn: 12),
            Face = new(Smile: 0.6f),
        };
        // Only the hands carry over from heels; the other parts are set anew. Out and Turn of the
        // feet repeat the same numbers on purpose: if they differed, the feet would slide or twist
        // on the floor while the heels rise.
        var toes = heels with
        {
            Hips = new(Up: 0.030f, Forward: 0.020f),
            Chest = new(Pitch: -5, Turn: -4, Lean: -2),
            Head = new(Pitch: -4, Turn: -3, Lean: -6),
            Feet = new(Out: -0.015f, Turn: 12, Heel: 26),
            Face = new(Smile: 0.9f),
        };
        // The key at 0.75 sinks the hips from -0.012 to -0.026 before they rise to 0.030 at 1.15,
        // a small wind-up. It is masked to hips and head, so chest and feet move in one go from
        // the first key to the tiptoe key.
        return Clip.Loop(
            "du_standby1",
            4.8f,
            new(0, heels),
            new(0.75f, heels with
            {
                Hips = new(Up: -0.026f, Forward: -0.006f),
                Head = new(Pitch: 7, Turn: 2, Lean: 3),
            }, Parts.Hips | Parts.Head),
            new(1.15f, toes),
            new(1.65f, toes with { Head = new(Pitch: -5, Turn: -6, Lean: -8) }),
            new(2.05f, heels, Beyond: 0.15f),
            new(3.1f, heels with
            {
                Chest = new(Turn: -9, Lean: -2),
                Head = new(Turn: -4, Lean: -9),
                Hips = new(Up: -0.010f, Turn: -5),
            }),
            new(4.2f, heels with
            {
                Chest = new(Turn: 9, Lean: 3),
                Head = new(Turn: 6, Lean: 9),
                Hips = new(Up: -0.010f, Turn: 5),
            })
        );
    }

    /// <summary>Cool: one hand on the hip, a look over the shoulder, a toss of the hair.</summary>
    public static readonly Clip Cool = Clip.Loop(
        "du_standby2",
        6.0f,
        new(0, Cute),
        new(1.5f, Cute with { Head = new(Pitch: -2, Turn: 22, Lean: -4), Face = new(Smile: 0.1f, Side: 0.7f) }),
        new(2.5f, Cute with { Head = new(Pitch: -1, Turn: 20, Lean: -2), Chest = new(Turn: 9, Lean: 4) }),
        new(2.85f, Cute with
        {
            Head = new(Pitch: 9, Turn: 8, Lean: -10),
            RightHand = Hand.Reach(0.40f, -0.7f, 0.5f, 0.85f),
        }, Parts.Head | Parts.RightHand),
        new(3.15f, Cute with
        {
            Head = new(Pitch: -7, Turn: -10, Lean: 5),
            Chest = new(Pitch: -3, Turn: 0, Lean: 3),
            RightHand = Hand.AtHair with { Up = 0.02f, Forward = 0.05f },
            Face = new(Smile: 0.4f, Blink: 0.6f),
        }, Beyond: 0.08f),
        new(3.5f, Cute with
        {
            Head = new(Pitch: -4, Turn: -6, Lean: 4),
            RightHand = Hand.Reach(0.95f, 0.15f, -0.05f, 0.93f) with { Bend = -12, Fingers = Fingers.Soft },
            Face = new(Smile: 0.6f),
        }),
        new(4.1f, Cute with { Face = new(Smile: 0.6f) }, Beyond: 0.06f)
    );

    /// <summary>Dreamy: hands folded in front, swaying, eyes somewhere in the sky.</summary>
    public static readonly Clip Dreamy = Clip.Loop(
        "du_standby3",
        6.4f,
        new(0, Folded(1, 10)),
        new(1.6f, Folded(1, 20) with { Face = new(Smile: 0.3f, Side: 0.6f, Up: 1) }),
        new(3.2f, Folded(-1, 8)),
        new(4.6f, Folded(-1, 18) with { Face = new(Smile: 0.45f, Side: -0.5f, Up: 1) }),
        new(5.5f, Folded(0, 0) with { Head = new(Pitch: 6, Lean: 2), Face = new(Smile: 0.5f) }, Parts.Head | Parts.Face)
    );

    /// <summary>
    /// Makes one swaying pose: to gives the side (1 left, -1 right, 0 middle) and up how far the
    /// head tips back and turns. The leg that carries no weight bends its knee, and at 0 neither
    /// does. Folded(-1, 18) gives hips Side -0.026, head Pitch -10.8, Turn -18, Lean -7 and a left
    /// knee of -9. With to at 0 the turn is 0 too, whatever up is.
    /// </summary>
    static Pose Folded(float to, float up) =>
        new()
        {
            Hips = new(Side: 0.026f * to, Up: -0.007f, Lean: -4 * to),
            Chest = new(Pitch: -2, Turn: 6 * to, Lean: 3 * to),
            Head = new(Pitch: -up * 0.6f, Turn: up * to, Lean: 7 * to),
            Face = new(Smile: 0.3f),
            Hands = Clasped,
            LeftFoot = new(Out: -0.02f, Turn: 10, Knee: to < 0 ? -9 : 0),
            RightFoot = new(Out: -0.02f, Turn: 10, Knee: to > 0 ? -9 : 0),
        };

    // ---------------------------------------------------------------- feelings

    /// <summary>Sees herself in the mirror: a look down the front, over each shoulder, and she likes it.</summary>
    public static readonly Clip SeeHerself = Clip.Once(
        "see_herself",
        new(0, Stand),
        new(0.45f, Stand with
        {
            Chest = new(Pitch: 7, Turn: 3),
            Head = new(Pitch: 30, Turn: 6),
            Hands = new Hand(Anchor.Hips, 0.135f, -0.03f, 0.06f) { Palm = Hand.In, Elbow = 15 },
            Face = new(Smile: 0.1f, Up: -0.8f),
        }),
        new(0.95f, Stand with
        {
            Chest = new(Pitch: 6, Turn: 5),
            Head = new(Pitch: 27, Turn: 12),
            Hands = new Hand(Anchor.Hips, 0.160f, -0.05f, 0.05f) { Palm = Hand.In, Elbow = 15 },
            Face = new(Smile: 0.25f, Up: -0.8f),
        }),
        new(1.45f, Stand with
        {
            Hips = new(Side: 0.030f, Up: -0.010f, Turn: 20, Lean: -4),
            Chest = new(Turn: 38, Lean: 2),
            Head = new(Pitch: 4, Turn: 2, Lean: -8),
            LeftHand = Hand.OnHip,
            RightHand = Hand.Reach(0.35f, -1, 0.25f, 0.94f),
            Face = new(Smile: 0.4f),
        }, Beyond: 0.08f),
        new(2.15f, Stand with
        {
            Hips = new(Side: 0.032f, Up: -0.010f, Turn: 21, Lean: -5),
            Chest = new(Pitch: -2, Turn: 41, Lean: 3),
            Head = new(Pitch: 2, Turn: 0, Lean: -11),
            LeftHand = Hand.OnHip,
            RightHand = Hand.Reach(0.38f, -1, 0.25f, 0.94f),
            Face = new(Smile: 0.5f),
        }),
        new(2.40f, Stand with
        {
            Hips = new(Up: -0.026f, Turn: 0),
            Chest = new(Pitch: 3),
            Head = new(Pitch: 8),
        }, Parts.Hips | Parts.Chest | Parts.Head),
        new(2.80f, Stand with
        {
            Hips = new(Side: -0.028f, Up: -0.010f, Turn: -20, Lean: 5),
            Chest = new(Pitch: -2, Turn: -36, Lean: -3),
            Head = new(Pitch: 2, Turn: 0, Lean: 10),
            Hands = Hand.OnHip,
            Face = new(Smile: 0.7f),
        }, Beyond: 0.10f),
        new(3.45f, Stand with
        {
            Hips = new(Side: -0.030f, Up: -0.009f, Turn: -21, Lean: 5),
            Chest = new(Pitch: -3, Turn: -38, Lean: -3),
            Head = new(Pitch: 0, Turn: 1, Lean: 13),
            Hands = Hand.OnHip,
            Face = new(Smile: 0.8f),
        }),
        new(3.95f, HandsOnHips with
        {
            Chest = new(Pitch: -6),
            Head = new(Pitch: -4, Lean: 5),
            Face = new(Smile: 1),
        }, Beyond: 0.10f),
        new(4.60f, HandsOnHips with { Face = new(Smile: 0.7f) })
    );

    /// <summary>A gulp of joy: shoulders up, fists to the chin, two bounces.</summary>
    public static readonly Clip Happy = Joy();

    /// <summary>
    /// Alternates a crouched and a stretched pose, with each bounce smaller than the one before,
    /// and ends in Stand with a smile.
    /// </summary>
    static Clip Joy()
    {
        // One hand pose serves both sides, so the fists stay level and symmetrical under the chin.
        var fists = Hand.Clap with
        {
            Out = 0.040f,
            Up = 0.060f,
            Forward = 0.130f,
            Palm = Hand.In,
            Fingers = Fingers.Fist,
            Tip = 0.3f,
        };
        // The squeeze before each bounce: hips down, knees bent, eyes nearly shut. The fists sit
        // at 0.02 here and at 0.060 in the stretched pose, so they travel up with the shoulders.
        var low = Straight with
        {
            Hips = new(Up: -0.060f, Pitch: 6),
            Chest = new(Pitch: 9, Shrug: 4),
            Head = new(Pitch: 8, Lean: 3),
            Hands = fists with { Up = 0.02f },
            Feet = new(Out: -0.012f, Turn: 6, Knee: -10),
            Face = new(Smile: 0.9f, Blink: 0.9f),
        };
        // Sets again each part that low sets, so a change to low does not carry over to this pose.
        var high = low with
        {
            Hips = new(Up: 0.030f, Lean: -3),
            Chest = new(Pitch: -6, Turn: 4, Shrug: 16),
            Head = new(Pitch: -7, Turn: 3, Lean: 8),
            Hands = fists,
            Feet = new(Out: -0.012f, Turn: 6, Heel: 30, Knee: -6),
            Face = new(Smile: 1, Blink: 0.5f),
        };
        // The dips get shallower (-0.060, -0.032, -0.028) and the second peak is a little lower
        // than the first (0.026 against 0.030) with head, chest and hips tilted the other way, so
        // the bounces die out and do not look copied. "Hips = new(Up: ...)" replaces the whole
        // value, so the Pitch of 6 from low is dropped in the later dips. At 1.25 the feet are
        // given without Heel, which puts her back on flat soles.
        return Clip.Once(
            "happy",
            new(0, Stand),
            new(0.26f, low),
            new(0.46f, high, Beyond: 0.05f),
            new(0.62f, low with { Hips = new(Up: -0.032f) }),
            new(0.78f, high with
            {
                Head = new(Pitch: -7, Turn: -4, Lean: -8),
                Chest = new(Pitch: -6, Turn: -5, Shrug: 16),
                Hips = new(Up: 0.026f, Lean: 3),
            }),
            new(0.96f, low with { Hips = new(Up: -0.028f) }),
            new(1.25f, high with { Hips = new(Up: 0.004f), Feet = new(Out: -0.012f, Turn: 6), Chest = new(Pitch: -3, Shrug: 9) }),
            new(1.95f, Stand with { Face = new(Smile: 0.7f) }, Beyond: 0.10f)
        );
    }

    /// <summary>
    /// Ducks first (hips -0.028, head down 14), so that the rise at 0.66 with the chest thrown back
    /// has something to push from. The eyes are shut at 0.66 and 1.05 and open again by 1.75,
    /// because the new Face there sets no Blink. Out 0.025 and Turn 14 are repeated in the last
    /// four keys to keep the feet planted. The clip ends with hands on hips, not in Stand.
    /// </summary>
    public static readonly Clip Proud = Clip.Once(
        "proud",
        new(0, Stand),
        new(0.28f, Stand with
        {
            Hips = new(Side: 0.01f, Up: -0.028f),
            Chest = new(Pitch: 8),
            Head = new(Pitch: 14),
            Hands = Hand.Reach(0.30f, -1, 0.30f, 0.93f),
        }),
        new(0.66f, HandsOnHips with
        {
            Hips = new(Side: 0.012f, Up: 0.012f, Forward: 0.012f),
            Chest = new(Pitch: -12, Shrug: -2),
            Head = new(Pitch: -13, Lean: 3),
            Feet = new(Out: 0.025f, Turn: 14, Heel: 10),
            Face = new(Smile: 0.5f, Blink: 1),
        }, Beyond: 0.08f),
        new(1.05f, HandsOnHips with
        {
            Hips = new(Side: 0.015f, Up: -0.004f, Forward: 0.008f),
            Chest = new(Pitch: -10),
            Head = new(Pitch: -9, Lean: 4),
            Feet = new(Out: 0.025f, Turn: 14),
            Face = new(Smile: 0.5f, Blink: 1),
        }),
        new(1.75f, HandsOnHips with
        {
            Chest = new(Pitch: -10, Turn: -4),
            Head = new(Pitch: -7, Turn: -6, Lean: 8),
            Feet = new(Out: 0.025f, Turn: 14),
            Face = new(Smile: 0.7f),
        }),
        new(2.6f, HandsOnHips with
        {
            Chest = new(Pitch: -8, Turn: 2),
            Head = new(Pitch: -5, Turn: 3, Lean: 5),
            Feet = new(Out: 0.025f, Turn: 14),
            Face = new(Smile: 0.8f),
        })
    );

    /// <summary>Shy: twists on the spot, one toe draws on the floor, a quick glance up.</summary>
    public static readonly Clip Shy = Timid();

    /// <summary>
    /// Twists between two poses while the weight stays on the left leg, so that the right toe is
    /// free to draw on the floor.
    /// </summary>
    static Clip Timid()
    {
        // Hips to the left (Side 0.030) over a flat left foot; the right foot stands ahead on its
        // toes with the heel up 34.
        var p = new Pose
        {
            Hips = new(Side: 0.030f, Up: -0.012f, Turn: -8, Lean: -5),
            Chest = new(Pitch: 5, Turn: -14, Lean: 3, Shrug: 8),
            Head = new(Pitch: 16, Turn: -20, Lean: -6),
            Face = new(Smile: 0.15f, Side: -0.6f, Up: -0.8f),
            Hands = Clasped with { Up = -0.02f },
            LeftFoot = new(Out: -0.015f, Turn: 4),
            RightFoot = new(Out: -0.02f, Forward: 0.075f, Turn: -12, Heel: 34, Knee: -8),
        };
        // Changes only Turn of the right foot, from -12 to 22. Forward and Heel stay as they were,
        // so the foot pivots on its toe and does not travel. The hands and the left foot come from
        // p unchanged.
        var q = p with
        {
            Hips = new(Side: 0.034f, Up: -0.014f, Turn: 9, Lean: -5),
            Chest = new(Pitch: 4, Turn: 13, Lean: 2, Shrug: 9),
            Head = new(Pitch: 15, Turn: 6, Lean: 8),
            RightFoot = p.RightFoot with { Turn = 22 },
        };
        // The glance lasts from 1.35 to 1.85, where the head lifts from 15 to about 9 and the eyes
        // rise above level. The key at 2.15 moves only head and face: she blinks and looks down at
        // once, while the body is already on its slower way from the pose at 1.85 to the one at
        // 2.9.
        return Clip.Loop(
            "shy",
            4.4f,
            new(0, p),
            new(0.95f, q),
            new(1.35f, q with { Head = new(Pitch: 9, Turn: 3, Lean: 10), Face = new(Smile: 0.5f, Up: 0.2f) }),
            new(1.85f, q with { Head = new(Pitch: 10, Turn: 4, Lean: 11), Face = new(Smile: 0.6f, Up: 0.1f) }),
            new(2.15f, q with
            {
                Head = new(Pitch: 19, Turn: 0, Lean: 6),
                Face = new(Smile: 0.3f, Blink: 0.7f, Up: -0.8f),
            }, Parts.Head | Parts.Face),
            new(2.9f, p),
            new(3.6f, p with { Chest = new(Pitch: 6, Turn: -17, Lean: 3, Shrug: 10), Head = new(Pitch: 18, Turn: -23, Lean: -8) })
        );
    }

    // ---------------------------------------------------------------- greetings and gestures

    public static readonly Clip Hello = Waving();

    /// <summary>
    /// Runs two tracks side by side: the right hand has its own keys for the swings, and the rest
    /// of the body sways slowly through fewer keys. Both start from the shared keys at 0 and 0.17
    /// and meet again in Stand at 2.25.
    /// </summary>
    static Clip Waving()
    {
        // Base pose of both tracks; the masks decide which part of it a key applies.
        var up = Wave;
        // Height, forward reach and arm stretch are fixed, so the hand sweeps sideways on one
        // level. Only the sideways amount and the tilt of the palm differ between beats.
        Hand Swing(float outwards, float tilt) =>
            Hand.Reach(outwards, 0.72f, 0.40f, 0.88f) with { Palm = Hand.Front, Fingers = Fingers.Open, Tilt = tilt };
        // Keys for the body mask out the right hand; without that they would pull the hand back to
        // the Wave pose in the middle of a swing. The hand gets up at 0.44, a moment before the
        // body arrives at 0.46, and starts to sink at 1.92 while the body still has time to
        // settle.
        var keys = new List<Key>
        {
            new(0, Stand),
            new(0.17f, Stand with
            {
                Hips = new(Side: 0.012f, Up: -0.020f), Chest = new(Pitch: 3, Turn: -4, Lean: -2),
                Head = new(Pitch: 5, Lean: -2), RightHand = Hand.Reach(0.16f, -1, 0.20f, 0.90f),
            }),
            new(0.46f, up with { Hips = new(Side: 0.034f, Up: 0.002f, Turn: -4, Lean: -5) }, Parts.All & ~Parts.RightHand, 0.10f),
            new(0.44f, up with { RightHand = Swing(1.25f, -10) }, Parts.RightHand),
            new(1.10f, up with
            {
                Hips = new(Side: 0.036f, Up: -0.006f, Turn: -4, Lean: -6), Chest = new(Pitch: -2, Turn: 3, Lean: 6),
                Head = new(Pitch: -2, Turn: -2, Lean: -11), Face = new(Smile: 1),
            }, Parts.All & ~Parts.RightHand),
            new(1.72f, up with { Face = new(Smile: 0.9f) }, Parts.All & ~Parts.RightHand),
            new(1.92f, up with
            {
                RightHand = Hand.Reach(0.95f, -0.05f, 0.35f, 0.90f) with { Bend = -8, Fingers = Fingers.Soft },
            }, Parts.RightHand),
            new(2.25f, Stand with { Face = new(Smile: 0.5f) }, Beyond: 0.07f),
        };
        // These times must stay between the hand's arrival at 0.44 and its lowering at 1.92. The
        // gaps grow from 0.17 to 0.22 s.
        float[] beats = [0.60f, 0.77f, 0.95f, 1.14f, 1.34f, 1.56f]; // gets slower towards the end
        // Even beats bring the hand in to 0.66 with tilt 14; odd beats send it out with tilt -12,
        // a little less far each time: 1.19, 1.13, then 1.07. So the wave narrows as it slows.
        for (int i = 0; i < beats.Length; i++)
            keys.Add(new(beats[i], up with
            {
                RightHand = Swing(i % 2 == 0 ? 0.66f : 1.22f - i * 0.03f, i % 2 == 0 ? 14 : -12),
            }, Parts.RightHand)
        );
        // The list is not in time order: 0.44 follows 0.46, and the beats come after the key at
        // 2.25. The method counts on Clip.Once accepting keys like that.
        return Clip.Once("wave", [.. keys]);
    }

    /// <summary>
    /// Eight claps in a loop, four leaning to one side and four to the other.
    /// </summary>
    public static readonly Clip Applause = Clapping();

    /// <summary>
    /// Makes a closed and an open pose and lays them down in turn, eight times over, shifting the
    /// body to the other side for the second four.
    /// </summary>
    static Clip Clapping()
    {
        // Moment of contact. The hips are lowest here (-0.012, against 0.004 when open), so the
        // body gives a small nod with each clap.
        var shut = Stand with
        {
            Hips = new(Side: 0.014f, Up: -0.012f, Lean: -2),
            Chest = new(Pitch: 2, Turn: 4, Lean: 2),
            Head = new(Pitch: 2, Turn: 2, Lean: 7),
            Hands = Hand.Clap with { Up = 0.01f },
            Face = new(Smile: 0.9f),
        };
        // Hands apart, higher and further forward. The face is kept from the closed pose.
        var open = shut with
        {
            Hips = new(Side: 0.014f, Up: 0.004f, Lean: -2),
            Chest = new(Pitch: -2, Turn: 2, Lean: 2),
            Head = new(Pitch: -3, Turn: 2, Lean: 8),
            Hands = Hand.Clap with { Out = 0.115f, Up = 0.035f, Forward = 0.185f },
        };
        var keys = new List<Key>();
        // The count and the 0.30 s step must multiply to the loop length of 2.4 s below, or the
        // rhythm would stumble at the seam.
        for (int i = 0; i < 8; i++)
        {
            // The sign alone matters: claps 0 to 3 keep the poses as written, and claps 4 to 7,
            // from 1.2 s on, use the other side.
            float t = i * 0.30f,
                tilt = i < 4 ? 1 : -1; // leans over to the other side half way
            // Changes only the sideways values and leaves Up and Pitch alone, so the nod of each
            // clap is the same on both sides. For example, the closed hips go from Side 0.014,
            // Lean -2 to Side -0.016, Lean 2.
            Pose Side(Pose p) =>
                tilt > 0
                    ? p
                    : p with
                    {
                        Hips = p.Hips with { Side = -0.016f, Lean = 2 },
                        Chest = p.Chest with { Turn = -4, Lean = -2 },
                        Head = p.Head with { Turn = -3, Lean = -8 },
                    };
            keys.Add(new(t, Side(shut)));
            // Opening takes 0.17 s and closing the remaining 0.13 s, which makes the contact the
            // quicker move.
            keys.Add(new(t + 0.17f, Side(open)));
        }
        // The last open key is at 2.27, and the closing move that follows runs over the seam into
        // the closed key at 0, which also brings her back to the first side.
        return Clip.Loop("clap", 2.4f, [.. keys]) with { Overlap = 0.4f };
    }

    /// <summary>Crouch, leap with the knees tucked, a soft landing, and a little cheer.</summary>
    public static readonly Clip JumpForJoy = Leaping();

    /// <summary>
    /// Sets up crouch, push, flight and landing poses, then times them from a take-off moment, a
    /// flight time and a height, so the jump can be tuned by three numbers.
    /// </summary>
    static Clip Leaping()
    {
        // Arms swung back (-0.48) and the body folded forward, ready to throw everything upwards.
        var low = Straight with
        {
            Hips = new(Up: -0.130f, Forward: -0.035f, Pitch: 20),
            Chest = new(Pitch: 27),
            Head = new(Pitch: 4),
            Hands = Hand.Reach(0.35f, -0.80f, -0.48f, 0.96f),
            Face = new(Smile: 0.6f),
            Feet = new(Turn: 6),
        };
        // Legs stretched and heels up 48, the last contact with the floor. Turn 6 is the same as
        // in the crouch, so the feet do not twist while she stands on them.
        var push = Straight with
        {
            Hips = new(Up: 0.045f, Pitch: 2),
            Chest = new(Pitch: -6),
            Head = new(Pitch: -14),
            Hands = Hand.Reach(0.55f, 0.45f, 0.70f, 0.95f),
            Face = new(Smile: 1),
            Feet = new(Turn: 6, Heel: 48),
        };
        // The shape at the top, before the height is added: left foot tucked under, right foot
        // kicked back with the heel up 88. The two sides differ so that she does not look like a
        // folded doll.
        var air = Straight with
        {
            Hips = new(Up: 0.02f, Pitch: 6, Turn: -6),
            Chest = new(Pitch: -9, Turn: 5, Lean: -4),
            Head = new(Pitch: -14, Lean: -7),
            Face = new(Smile: 1, Blink: 0.3f),
            LeftHand = Hand.Reach(0.42f, 1, 0.16f, 0.98f) with { Fingers = Fingers.Open },
            RightHand = Hand.Reach(0.62f, 0.85f, 0.10f, 0.95f) with { Fingers = Fingers.Fist },
            LeftFoot = new(Forward: 0.04f, Lift: 0.17f, Heel: 40, Turn: 6, Knee: 4),
            RightFoot = new(Out: 0.01f, Forward: -0.22f, Lift: 0.27f, Heel: 88, Turn: 4),
        };
        // Takes its feet from the crouch, flat with Turn 6, and sinks less deep than that one
        // (-0.105 against -0.130).
        var land = low with
        {
            Hips = new(Side: 0.008f, Up: -0.105f, Forward: -0.025f, Pitch: 15),
            Chest = new(Pitch: 17, Lean: 2),
            Head = new(Pitch: 12),
            Hands = Hand.Reach(0.85f, -0.45f, 0.30f, 0.90f),
            Face = new(Smile: 0.9f, Blink: 0.8f),
        };
        // Take-off time, time in the air and rise. Touchdown falls at 0.45 + 0.46 = 0.91 and the
        // landing crouch at 1.04; the cheer has a fixed time of 1.40, so a longer flight must
        // still end before that.
        const float up = 0.45f,
            air0 = 0.46f,
            height = 0.20f;
        // The heights follow the curve of a thrown body: three quarters of the rise at one and at
        // three quarters of the flight, the full rise half way. That gives 0.13 (0.15 less 0.02)
        // at 0.565 s, 0.20 at 0.68 s and 0.15 at 0.795 s. The feet in the quarter keys are set
        // after Raise, so their Lift is final. The take-off key leaves the hands out, so the arms
        // swing through it without a stop.
        return Clip.Once(
            "jump_for_joy",
            new(0, Stand),
            new(0.27f, low),
            new(0.33f, low with { Hips = new(Up: -0.134f, Forward: -0.035f, Pitch: 21) }),
            new(up, push, Parts.All & ~Parts.Hands),
            new(up + air0 * 0.25f, air.Raise(height * 0.75f - 0.02f) with
            {
                LeftFoot = new(Forward: 0.00f, Lift: 0.185f, Heel: 46, Turn: 6),
                RightFoot = new(Forward: -0.10f, Lift: 0.215f, Heel: 64, Turn: 5),
            }, Parts.Lower),
            new(up + air0 * 0.5f, air.Raise(height)),
            new(up + air0 * 0.75f, air.Raise(height * 0.75f) with
            {
                LeftFoot = new(Lift: 0.16f, Heel: 30),
                RightFoot = new(Forward: -0.05f, Lift: 0.19f, Heel: 40),
            }, Parts.Lower),
            new(up + air0, Straight with { Hips = new(Up: 0.0f), Feet = new(Heel: 24, Turn: 6) }, Parts.Lower),
            new(up + air0 + 0.13f, land),
            new(1.40f, Cheer with
            {
                LeftFoot = new(Turn: 10),
                RightFoot = new(Out: 0.01f, Turn: 10),
                Hips = new(Side: 0.012f, Up: 0.004f),
                Hands = Hand.Reach(0.55f, 0.9f, 0.25f, 0.86f) with { Fingers = Fingers.Fist, Palm = Hand.In },
            }, Beyond: 0.10f),
            new(1.85f, Cheer with
            {
                LeftFoot = new(Turn: 10),
                RightFoot = new(Out: 0.01f, Turn: 10),
                Hips = new(Side: 0.018f, Up: -0.010f, Lean: -3),
                Hands = Hand.Reach(0.55f, 0.8f, 0.30f, 0.80f) with { Fingers = Fingers.Fist, Palm = Hand.In },
            }),
            new(2.45f, Stand with { Face = new(Smile: 0.8f) }, Beyond: 0.08f)
        );
    }

    /// <summary>A finger taps the chin, eyes wander - then the idea.</summary>
    public static readonly Clip Think = Thinking();

    /// <summary>
    /// Two thinking poses, one to each side, with taps of the right hand laid over them, then a dip
    /// and a sudden stretch when the idea comes.
    /// </summary>
    static Clip Thinking()
    {
        // The negative Out takes the left hand across the middle of the chest, where it supports
        // the other arm.
        var elbow = new Hand(Anchor.Chest, -0.055f, -0.085f, 0.125f)
        {
            Palm = Hand.Back,
            Elbow = 8,
            Fingers = Fingers.Soft,
        };
        // Head one way, eyes further the same way and up; the weight rests on the left leg.
        var p = Stand with
        {
            Hips = new(Side: 0.030f, Up: -0.010f, Turn: -6, Lean: -5),
            Chest = new(Pitch: 2, Turn: -6, Lean: 2),
            Head = new(Pitch: -5, Turn: 12, Lean: -8),
            LeftHand = elbow,
            RightHand = Hand.AtChin,
            Face = new(Smile: 0, Side: 0.8f, Up: 1),
        };
        // Looks to the other side. Both hands come from p, so the finger stays on the chin during
        // the turn.
        var q = p with
        {
            Hips = new(Side: 0.026f, Up: -0.010f, Turn: 3, Lean: -4),
            Chest = new(Pitch: 3, Turn: 4, Lean: 2),
            Head = new(Pitch: -3, Turn: -14, Lean: 7),
            Face = new(Smile: 0, Side: -0.8f, Up: 0.9f),
        };
        // The finger away from the chin; going back to the unchanged hand pose is what makes the
        // tap.
        var tap = Hand.AtChin with { Forward = 0.150f, Up = -0.150f };
        // Opposite of the thinking poses in each respect: hips high, heels up 16, chest open,
        // finger pointing up.
        var idea = Stand with
        {
            Hips = new(Side: 0.012f, Up: 0.022f),
            Chest = new(Pitch: -6, Turn: 3),
            Head = new(Pitch: -7, Lean: -5),
            LeftHand = Hand.OnHip,
            RightHand = Hand.Reach(0.42f, 0.72f, 0.50f, 0.84f) with { Palm = Hand.In, Fingers = Fingers.Point },
            Feet = new(Turn: 10, Heel: 16),
            Face = new(Smile: 1),
        };
        // Three taps leave the chin at 1.00, 1.32 and 2.30, each masked to the right hand so that
        // the body does not react. At 2.80 she sinks to -0.038 with eyes shut, which gives the
        // stretch at 3.02 its force. The face goes first: at 2.92 only it changes, to surprise,
        // 0.1 s before the body arrives. By 3.35 the heels are down again.
        return Clip.Once(
            "think",
            new(0, Stand),
            new(0.55f, p, Beyond: 0.05f),
            new(1.00f, p with { RightHand = tap }, Parts.RightHand),
            new(1.15f, p, Parts.RightHand),
            new(1.32f, p with { RightHand = tap }, Parts.RightHand),
            new(1.47f, p),
            new(1.85f, q),
            new(2.30f, q with { RightHand = tap }, Parts.RightHand),
            new(2.46f, q, Parts.RightHand),
            new(2.60f, q with { Head = new(Pitch: 0, Turn: -16, Lean: 9) }),
            new(2.80f, q with
            {
                Hips = new(Side: 0.02f, Up: -0.038f),
                Chest = new(Pitch: 8),
                Head = new(Pitch: 12, Turn: -4),
                Face = new(Blink: 1),
            }),
            new(2.92f, idea with { Face = new(Smile: 0.2f) { Surprised = 0.8f } }, Parts.Face),
            new(3.02f, idea, Beyond: 0.12f),
            new(3.35f, idea with { Hips = new(Side: 0.02f, Up: -0.008f), Feet = new(Turn: 10) }),
            new(3.95f, idea with { Hips = new(Side: 0.02f, Up: -0.008f), Feet = new(Turn: 10), Head = new(Pitch: -4, Lean: -9) }),
            new(4.5f, Stand with { Face = new(Smile: 0.6f) })
        );
    }

    /// <summary>Hugs herself, knees together, and trembles in short fits.</summary>
    public static readonly Clip Cold = Shivering();

    /// <summary>
    /// Computes 48 close keys for body and hands, since a shiver is too fast and uneven to set by
    /// hand; feet and face get their own few keys.
    /// </summary>
    static Clip Shivering()
    {
        // The negative Out puts each hand on the opposite side of the chest. Only the height
        // differs between the two arms and over time.
        Hand Hug(float up) =>
            new(Anchor.Chest, -0.095f, up, 0.075f)
            {
                Palm = Hand.Back,
                Elbow = 4,
                Tip = 0.6f,
                Fingers = Fingers.Soft,
            };
        // Resting shape of the shiver. The loop below recomputes hips, chest, head and hands
        // around nearly the same numbers, so a change here to one of those parts has to be made
        // there too.
        var p = new Pose
        {
            Hips = new(Up: -0.045f, Forward: -0.012f, Pitch: 7),
            Chest = new(Pitch: 13, Shrug: 14),
            Head = new(Pitch: 9),
            LeftHand = Hug(-0.045f),
            RightHand = Hug(-0.005f),
            Face = new(Smile: 0) { Sad = 0.55f },
            LeftFoot = new(Out: -0.030f, Turn: -8, Knee: -9),
            RightFoot = new(Out: -0.030f, Turn: -10, Knee: -9),
        };
        // The feet have this one key only, so they stay still through the whole loop. The face
        // winces at 1.3 and is back at 1.6.
        var keys = new List<Key>
    {
        new(0, p, Parts.Feet | Parts.Face),
        new(1.3f, p with { Face = new(Smile: 0) { Ouch = 0.6f } }, Parts.Face),
        new(1.6f, p, Parts.Face),
    };
        // 48 steps of 0.06 s fill the 2.88 s of the loop. The count must stay even: s changes sign
        // at each step, and an odd count would put two equal signs next to each other at the seam.
        // fit peaks twice a loop, near 0.45 and 1.89 s, and never drops below 0.12; slow swings
        // once. At i = 8, t is 0.48, fit about 0.99, s about -0.99 and slow about 0.87.
        for (int i = 0; i < 48; i++)
        {
            // Trembling comes in fits: strong, fading, a breath, again.
            float t = i * 0.06f,
                fit = MathF.Max(0.12f, MathF.Sin(t / 2.88f * MathF.Tau * 2 - 0.4f)),
                s = (i % 2 * 2 - 1) * fit,
                slow = MathF.Sin(t / 2.88f * MathF.Tau);
            // s shakes, fit squeezes (hips sink, shoulders rise) and slow sways. Head and chest
            // shake against each other, which keeps the face steadier. The hands slide in opposite
            // directions by up to 0.020, as if rubbing the arms.
            keys.Add(
                new(t, p with
                {
                    Hips = new(Side: 0.010f * slow, Up: -0.045f - 0.010f * fit, Forward: -0.012f, Pitch: 7, Turn: 1.2f * s),
                    Chest = new(Pitch: 13 + 3 * fit, Turn: 2.0f * s + 4 * slow, Lean: 2 * slow, Shrug: 12 + 5 * fit),
                    Head = new(Pitch: 8 + 5 * fit, Turn: -1.6f * s - 5 * slow, Lean: 5 * slow),
                    LeftHand = Hug(-0.045f + 0.020f * slow),
                    RightHand = Hug(-0.005f - 0.020f * slow),
                }, Parts.Hips | Parts.Chest | Parts.Head | Parts.Hands)
            );
        }
        // The length has to equal count times step. fit and slow both complete whole waves in it,
        // so the ends meet.
        return Clip.Loop("cold", 2.88f, [.. keys]) with { Overlap = 0.2f };
    }

    // ---------------------------------------------------------------- getting about

    /// <summary>The way of one foot through a step; phase 0 = the heel touches down.</summary>
    sealed record Gait(float Stride, float Contact, float Lift, float HeelUp, float ToeUp)
    {
        /// <summary>
        /// Gives the foot for a moment of the cycle: first a stretch on the ground, moving straight
        /// back, then a swing forward through the air. The two halves agree in position, speed and
        /// heel angle where they meet. Contact must lie strictly between 0 and 1, because the code
        /// divides by it and by what it leaves of the cycle.
        /// </summary>
        public Foot At(float phase)
        {
            // Brings any phase into 0 to 1, so a caller may simply add 0.5 for the other foot: 1.3
            // becomes 0.3, and -0.25 becomes 0.75.
            phase -= MathF.Floor(phase);
            float speed = Stride / Contact; // way per cycle while the foot stands
            // On the ground the foot goes evenly from half a stride ahead to half a stride behind,
            // since the figure stays in place and the floor passes under it.
            if (phase < Contact)
            {
                float x = phase / Contact;
                // Lands on the heel with the toe up, is flat by 16 % of the contact and lifts the
                // heel after 52 %, up to 0.65 of HeelUp. For Walk that is -22, 0, then 39. The
                // flat stretch in between needs Bend.Smooth to give 0 for negative input.
                float heel =
                    x < 0.16f ? -ToeUp * (1 - Bend.Smooth(x / 0.16f)) : HeelUp * 0.65f * Bend.Smooth((x - 0.52f) / 0.48f);
                return new(-0.020f, Stride * (0.5f - x), 0, 5, heel);
            }
            // y runs from 0 to 1 over the swing. The slope is the ground speed converted to that
            // scale: for Walk -0.53 / 0.60 * 0.40, about -0.353.
            float y = (phase - Contact) / (1 - Contact),
                y2 = y * y,
                y3 = y2 * y,
                slope = -speed * (1 - Contact);
            // A cubic Hermite curve from half a stride behind to half a stride ahead, with the
            // ground speed as slope at both ends. The foot therefore drifts back a little after
            // lift-off and reaches slightly too far before it lands, and touches down without a
            // jerk. Half way through, the slope terms cancel and it is at 0.
            float way =
                -Stride / 2 * (2 * y3 - 3 * y2 + 1) + Stride / 2 * (3 * y2 - 2 * y3) + slope * (y3 - 2 * y2 + y + y3 - y2);
            // Zero at both ends and highest before the middle, at a little under 0.4 of the swing,
            // because of the power 0.75 and the fading factor. That factor also keeps the peak
            // below Lift: for Walk about 0.056 of 0.065.
            float up = Lift * MathF.Sin(MathF.PI * MathF.Pow(y, 0.75f)) * (1 - 0.35f * y);
            // Starts at 0.65 of HeelUp, where the ground part ended, reaches the full value at a
            // quarter, then rolls over to toe up by y = 0.95 and holds it until landing. For Walk:
            // 39, 60, -22.
            float turn =
                y < 0.25f
                    ? HeelUp * (0.65f + 0.35f * Bend.Smooth(y / 0.25f))
                    : HeelUp + (-ToeUp - HeelUp) * Bend.Smooth((y - 0.25f) / 0.70f);
            // Out and Turn are the same as on the ground, so the foot does not jump sideways or
            // twist when it lifts or lands.
            return new(-0.020f, way, up, 5, turn);
        }
    }

    /// <summary>
    /// Turns a gait and the body poses of one step into a full looping cycle. The phases in half
    /// count in cycles and belong in 0 to below 0.5, since each is used again half a cycle later.
    /// </summary>
    static Clip Going(string name, float length, Gait gait, params (float Phase, Pose Pose)[] half)
    {
        var keys = new List<Key>();
        // Dense sampling, every 0.0235 s for Walk, keeps the feet close to the formula, so that a
        // standing foot does not skid between keys.
        const int feet = 40;
        // The right foot runs half a cycle behind the left. The cast to float matters:
        // whole-number division would give phase 0 for each key.
        for (int i = 0; i < feet; i++)
            keys.Add(
                new(
                    length * i / feet,
                    new() { LeftFoot = gait.At(i / (float)feet), RightFoot = gait.At(i / (float)feet + 0.5f) },
                    Parts.Feet
                )
            );
        foreach (var (phase, pose) in half) // the second step is the mirrored first one
        {
            // Feet are masked out, so foot values in these poses have no effect; the sampled keys
            // own them.
            keys.Add(new(phase * length, pose, Parts.All & ~Parts.Feet));
            // For Walk, phase 0.11 gives keys at about 0.103 s and, mirrored, 0.573 s. Keys are
            // added out of time order here as well.
            keys.Add(new((phase + 0.5f) * length, pose.Mirror(), Parts.All & ~Parts.Feet));
        }
        // Travel is the speed of the standing foot per second, scaled by Rig.Room: 0.53 / (0.60 *
        // 0.94), about 0.94, for Walk and about 2.45 for Run. It is derived from the gait so that
        // the figure moves exactly as fast as its feet push back; setting it by hand would make
        // them slide.
        return Clip.Loop(name, length, [.. keys]) with
        {
            Glides = true,
            Travel = gait.Stride * Rig.Room / (gait.Contact * length),
            Life = 0.3f,
        };
    }

    /// <summary>
    /// left and right say how far each hand swings, ahead when positive and behind when negative. A
    /// hand at or behind the body gets 0.03 more reach, so the arm straightens on the way back. At
    /// phase 0 of Walk the left hand gets 0.95 and the right 0.92, with the right arm ahead because
    /// the left foot is. Hands already in p are replaced.
    /// </summary>
    static Pose Arms(Pose p, float left, float right, float bent) =>
        p with
        {
            LeftHand = Hand.Reach(0.20f, -1, left, left > 0 ? bent : bent + 0.03f),
            RightHand = Hand.Reach(0.20f, -1, right, right > 0 ? bent : bent + 0.03f),
        };

    /// <summary>A brisk, bouncy walk. First half: the left foot steps ahead.</summary>
    public static readonly Clip Walk = Going(
        "walk",
        0.94f,
        new(0.53f, 0.60f, 0.065f, 60, 22),
        (
            0.00f,
            Arms(
                new()
                {
                    Hips = new(Side: -0.004f, Up: -0.030f, Pitch: 3, Turn: -12, Lean: 1),
                    Chest = new(Pitch: 3, Turn: 11),
                    Head = new(Pitch: 2, Turn: 2),
                    Face = new(Smile: 0.3f),
                }, -0.55f, 0.68f, 0.92f)
            ),
            (
                0.11f,
                Arms(
                    new()
                    {
                        Hips = new(Side: 0.015f, Up: -0.046f, Pitch: 4, Turn: -8, Lean: -5),
                        Chest = new(Pitch: 5, Turn: 9, Lean: 3),
                        Head = new(Pitch: 5, Turn: 1, Lean: 2),
                        Face = new(Smile: 0.3f),
                    },
                    -0.50f,
                    0.62f,
                    0.92f
                )
            ),
            (
                0.27f,
                Arms(
                    new()
                    {
                        Hips = new(Side: 0.024f, Up: -0.004f, Pitch: 3, Turn: 0, Lean: -7),
                        Chest = new(Pitch: 3, Turn: 0, Lean: 3),
                        Head = new(Pitch: 0, Lean: 3),
                        Face = new(Smile: 0.4f),
                    },
                    0.05f,
                    0.08f,
                    0.945f
                )
            ),
            (
                0.40f,
                Arms(
                    new()
                    {
                        Hips = new(Side: 0.012f, Up: 0.006f, Pitch: 3, Turn: 8, Lean: -3),
                        Chest = new(Pitch: 1, Turn: -7, Lean: 1),
                        Head = new(Pitch: -1, Lean: 1),
                        Face = new(Smile: 0.4f),
                    },
                    0.48f,
                    -0.36f,
                    0.93f
                )
            )
        );

    /// <summary>A light run: both feet off the ground twice a cycle, elbows bent.</summary>
    public static readonly Clip Run = Going(
        "run",
        0.60f,
        new(0.50f, 0.34f, 0.19f, 92, 6),
        (
            0.00f,
            Pumping(
                new()
                {
                    Hips = new(Side: 0.002f, Up: -0.026f, Pitch: 9, Turn: -11, Lean: 0),
                    Chest = new(Pitch: 11, Turn: 12),
                    Head = new(Pitch: 5, Turn: 2),
                    Face = new(Smile: 0.5f),
                },
                0
            )
        ),
        (
            0.13f,
            Pumping(
                new()
                {
                    Hips = new(Side: 0.012f, Up: -0.054f, Pitch: 11, Turn: -3, Lean: -5),
                    Chest = new(Pitch: 14, Turn: 5, Lean: 2),
                    Head = new(Pitch: 9, Turn: 1),
                    Face = new(Smile: 0.5f),
                },
                0.35f
            )
        ),
        (
            0.32f,
            Pumping(
                new()
                {
                    Hips = new(Side: 0.008f, Up: -0.004f, Pitch: 8, Turn: 9, Lean: -2),
                    Chest = new(Pitch: 9, Turn: -9, Lean: 1),
                    Head = new(Pitch: 2, Turn: -1),
                    Face = new(Smile: 0.6f),
                },
                0.86f
            )
        ),
        (
            0.42f,
            Pumping(
                new()
                {
                    Hips = new(Side: 0.002f, Up: 0.012f, Pitch: 8, Turn: 11),
                    Chest = new(Pitch: 9, Turn: -12),
                    Head = new(Pitch: 2, Turn: -2),
                    Face = new(Smile: 0.6f),
                },
                1
            )
        )
    );

    /// <summary>0: right hand in front, 1: left hand in front.</summary>
    static Pose Pumping(Pose p, float left)
    {
        // x goes from 0, hand behind at Forward -0.075, to 1, hand ahead at 0.180. On the way it
        // closes in from 0.175 to 0.090 sideways. The height uses x squared, so the hand rises
        // late in the swing: -0.165 at 0, about -0.134 at one half, -0.040 at 1.
        Hand At(float x) =>
            new Hand(Anchor.Chest, 0.175f - 0.085f * x, -0.165f + 0.125f * x * x, -0.075f + 0.255f * x)
            {
                Fingers = Fingers.Cup,
                Elbow = 6,
                Palm = Hand.In * 0.7f,
            };
        // The hands are exact opposites: 0.35 for the left gives 0.65 for the right.
        return p with { LeftHand = At(left), RightHand = At(1 - left) };
    }

    /// <summary>
    /// Runs anew on each read, building a new array and a new "walk_wave" layer, so keep the result
    /// when it is needed often. Reading WavingLoop, declared further down, works because this is a
    /// property. As a field with an initialiser in this place, it would run before WavingLoop is
    /// filled.
    /// </summary>
    public static Clip[] Clips =>
        [
            Idle,
            Cheerful,
            Cool,
            Dreamy,
            SeeHerself,
            Happy,
            Proud,
            Shy,
            Hello,
            Applause,
            JumpForJoy,
            Think,
            Cold,
            Walk,
            Run,
            Walk.Layer("walk_wave", WavingLoop, Parts.RightHand),
        ];

    /// <summary>
    /// Right-hand wave to lay over Walk; Clips takes only the right hand from it. Its 0.94 s match
    /// the length of Walk, so two sweeps out and in, at about a quarter cycle per move, fit one
    /// walking cycle. Change both lengths together.
    /// </summary>
    static readonly Clip WavingLoop = Clip.Loop(
        "wave_loop",
        0.94f,
        new(0, Wave with
        {
            RightHand = Hand.Reach(1.20f, 0.72f, 0.40f, 0.88f) with { Palm = Hand.Front, Fingers = Fingers.Open, Tilt = -12 },
        }),
        new(0.24f, Wave with
        {
            RightHand = Hand.Reach(0.66f, 0.72f, 0.40f, 0.88f) with { Palm = Hand.Front, Fingers = Fingers.Open, Tilt = 14 },
        }),
        new(0.48f, Wave with
        {
            RightHand = Hand.Reach(1.20f, 0.72f, 0.40f, 0.88f) with { Palm = Hand.Front, Fingers = Fingers.Open, Tilt = -12 },
        }),
        new(0.72f, Wave with
        {
            RightHand = Hand.Reach(0.66f, 0.72f, 0.40f, 0.88f) with { Palm = Hand.Front, Fingers = Fingers.Open, Tilt = 14 },
        })
    );
}
