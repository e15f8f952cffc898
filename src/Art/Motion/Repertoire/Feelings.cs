/*
 * Defines clips of a standing figure's feelings as timed poses, each built once when the class is
 * initialised and then shared through Clips. Two are written out as plain keys, and the others
 * come from a method that first sets up one or two base poses and then varies them. Happy, Proud
 * and the mirror scene play once, while Shy and Cold are loops whose end has to lead back into
 * their start. Keys limited by Parts let the head, face or feet follow a different timing from the
 * rest of the body.
 */
using static SnowTown.Art.Motion.Poses;
using static SnowTown.Art.Motion.Repertoire.Idling;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>What she feels, from joy to cold feet.</summary>
static class Feelings
{
    /// <summary>
    /// The array is new on each read, but the clips in it are the same objects every time.
    /// </summary>
    public static Clip[] Clips =>
    [
        SeeHerself,
        Happy,
        Proud,
        Shy,
        Cold,
    ];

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
        new(4.60f, HandsOnHips with { Face = new(Smile: 0.7f) }));

    /// <summary>A gulp of joy: shoulders up, fists to the chin, two bounces.</summary>
    public static readonly Clip Happy = Joy();

    /// <summary>
    /// Alternates between a crouched and a stretched pose, with the height of the hips shrinking
    /// each time so that the bouncing dies away.
    /// </summary>
    static Clip Joy()
    {
        var fists = Hand.Clap with
        {
            Out = 0.040f,
            Up = 0.060f,
            Forward = 0.130f,
            Palm = Hand.In,
            Fingers = Fingers.Fist,
            Tip = 0.3f,
        };
        // The crouch before the first jump: at -0.060 it is the deepest point of the clip. The
        // later landings replace Hips as a whole, so they also lose its pitch of 6.
        var low = Straight with
        {
            Hips = new(Up: -0.060f, Pitch: 6),
            Chest = new(Pitch: 9, Shrug: 4),
            Head = new(Pitch: 8, Lean: 3),
            Hands = fists with { Up = 0.02f },
            Feet = new(Out: -0.012f, Turn: 6, Knee: -10),
            Face = new(Smile: 0.9f, Blink: 0.9f),
        };
        // Feet keep the Out and Turn of low and change the heel and knee, so she rises on her toes
        // without the feet sliding. Change those two values in both poses together.
        var high = low with
        {
            Hips = new(Up: 0.030f, Lean: -3),
            Chest = new(Pitch: -6, Turn: 4, Shrug: 16),
            Head = new(Pitch: -7, Turn: 3, Lean: 8),
            Hands = fists,
            Feet = new(Out: -0.012f, Turn: 6, Heel: 30, Knee: -6),
            Face = new(Smile: 1, Blink: 0.5f),
        };
        // Hips go -0.060, 0.030, -0.032, 0.026, -0.028 and 0.004. The second rise turns and leans
        // the head to the other side, so the two bounces differ. At 1.25 s Feet is replaced
        // without a heel, which puts her flat on the floor before she returns to Stand.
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
            new(1.95f, Stand with { Face = new(Smile: 0.7f) }, Beyond: 0.10f));
    }

    /// <summary>
    /// Dips first, with hips at -0.028 and chest bent forward by 8, so that the swing up to 0.012
    /// and -12 has something to rise from. She settles from her toes by 1.05 s, and the feet keep
    /// the same place from 0.66 s on. It ends with hands on hips and not in Stand, so whatever
    /// plays next starts from there.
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
        }));

    /// <summary>Shy: twists on the spot, one toe draws on the floor, a quick glance up.</summary>
    public static readonly Clip Shy = Timid();

    /// <summary>
    /// Swings between p and q, two poses that share the left foot, the hands and the lean of the
    /// hips, so she twists over a leg that stays put.
    /// </summary>
    static Clip Timid()
    {
        // The right foot is set forward with its heel raised by 34, which leaves the toe as the
        // point that draws on the floor.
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
        // The foot changes only its turn, from -12 to 22, so the toe sweeps through 34 degrees on
        // the spot while the hips go from -8 to 9.
        var q = p with
        {
            Hips = new(Side: 0.034f, Up: -0.014f, Turn: 9, Lean: -5),
            Chest = new(Pitch: 4, Turn: 13, Lean: 2, Shrug: 9),
            Head = new(Pitch: 15, Turn: 6, Lean: 8),
            RightFoot = p.RightFoot with { Turn = 22 },
        };
        // The glance up lasts from 1.35 to 1.85 s. The key at 2.15 drops only head and face, so
        // the body is free to turn from q at 1.85 straight to p at 2.9 without a stop. The last
        // key is at 3.6 s, which leaves 0.8 s to ease back into p when the loop starts over.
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

    /// <summary>Hugs herself, knees together, and trembles in short fits.</summary>
    public static readonly Clip Cold = Shivering();

    /// <summary>
    /// Lays three rhythms over each other: a fast tremble, fits that swell and fade twice in a
    /// loop, and one slow sway. Face and feet are keyed apart from these.
    /// </summary>
    static Clip Shivering()
    {
        // Both arms share everything but the height, so one lies above the other. A change here
        // moves both hands.
        Hand Hug(float up) =>
            new(Anchor.Chest, -0.095f, up, 0.075f) { Palm = Hand.Back, Elbow = 40, Tip = 0.6f, Fingers = Fingers.Soft };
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
        // Feet get a single key and so stand still through the whole loop. The face has its own
        // slow course, with a wince at 1.3 s that is gone by 1.6. These keys come before the
        // body's in the list, which is therefore not in order of time.
        var keys = new List<Key>
    {
        new(0, p, Parts.Feet | Parts.Face),
        new(1.3f, p with { Face = new(Smile: 0) { Ouch = 0.6f } }, Parts.Face),
        new(1.6f, p, Parts.Face),
    };
        // 48 steps of 0.06 s make up the 2.88 s that also appear in both sines and in the loop
        // length, so change them together. The count must stay even, or the tremble would go twice
        // to the same side where the loop closes.
        for (var i = 0; i < 48; i++)
        {
            // Trembling comes in fits: strong, fading, a breath, again.
            var t = i * 0.06f;
            // Two waves per loop give a fit every 1.44 s, strongest near 0.45 and 1.89 s. At 0.48
            // s the value is about 0.99; at 1.2 s the sine is about -0.99 and is raised to 0.12.
            // That floor keeps a faint shiver in the pauses and stops a negative value from
            // reversing the movement.
            var fit = MathF.Max(0.12f, MathF.Sin(t / 2.88f * MathF.Tau * 2 - 0.4f));
            // Even steps give -1 and odd ones 1, scaled by the fit, so one shake to and fro takes
            // 0.12 s.
            var s = (i % 2 * 2 - 1) * fit;
            // One full wave per loop, zero at both ends, so the sway joins up without a jump.
            var slow = MathF.Sin(t / 2.88f * MathF.Tau);
            // The head turns against the chest in both rhythms, which keeps her looking roughly
            // ahead. At 0.48 s, with s about -0.99 and slow about 0.87, the chest turns by 1.5 and
            // the head by -2.7. The hands slide in opposite directions, meeting at -0.025 when
            // slow is 1 and 0.08 apart when it is -1.
            keys.Add(
                new(t, p with
                {
                    Hips = new(Side: 0.010f * slow, Up: -0.045f - 0.010f * fit, Forward: -0.012f, Pitch: 7, Turn: 1.2f * s),
                    Chest = new(Pitch: 13 + 3 * fit, Turn: 2.0f * s + 4 * slow, Lean: 2 * slow, Shrug: 12 + 5 * fit),
                    Head = new(Pitch: 8 + 5 * fit, Turn: -1.6f * s - 5 * slow, Lean: 5 * slow),
                    LeftHand = Hug(-0.045f + 0.020f * slow),
                    RightHand = Hug(-0.005f - 0.020f * slow),
                }, Parts.Hips | Parts.Chest | Parts.Head | Parts.Hands));
        }
        // The last body key is at 2.82 s, so the loop closes after one more step of the usual 0.06
        // s and the tremble keeps its beat.
        return Clip.Loop("cold", 2.88f, [.. keys]) with { Overlap = 0.2f };
    }
}
