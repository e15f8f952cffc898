/*
 * Makes twelve short clips, three each for like, love, funny and surprise. A Moment holds two
 * poses, one for the height of the feeling and one for a moment later, and Show gives them all the
 * same timing, from standing, through a dip, back to a smile. The poses grow out of Easy or its
 * mirror image Other by replacing single parts. Static fields are set from top to bottom, so a
 * pose must stand below the one it copies and above the Moment that uses it.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>
/// How she answers to what happens: three ways for each feeling, so that she needn't repeat herself. Her arms never do the same,
/// and one leg carries her.
/// </summary>
static class Reactions
{
    /// <summary>
    /// The order inside a set makes the number in the name: ThumbUp is "like_1", Twinkle "like_3".
    /// As a property it is worked out when asked for, after the fields below are set; a field up
    /// here would find them empty.
    /// </summary>
    public static Clip[] Clips =>
    [
        .. Set("like", ThumbUp, HandOnHeart, Twinkle),
        .. Set("love", Hug, Reach, Whirl),
        .. Set("funny", BehindHand, HoldingBelly, Snort),
        .. Set("surprise", Gasp, StepBack, BothCheeks),
    ];

    /// <summary>What she does first, at the height of it, and a moment later.</summary>
    sealed record Moment(Pose Height, Pose Held, float Dip = 1);

    /// <summary>
    /// Counts from i + 1, so the names begin at 1. Moving a Moment within its set gives its clip
    /// another name.
    /// </summary>
    static IEnumerable<Clip> Set(string feeling, params Moment[] moments) =>
        moments.Select((moment, i) => Show($"{feeling}_{i + 1}", moment));

    /// <summary>Down a little, up into the pose, a second beat, and back to a smile.</summary>
    static Clip Show(string name, Moment moment)
    {
        // Both poses come back, height at 0.46 and 1.20, held at 0.86 and 1.62. A difference
        // between them is therefore seen as a movement to and fro, not as a single change.
        var (height, held) = (moment.Height, moment.Held);
        // Goes a little the wrong way first: for Whirl, with hips at Turn 14 and chest at 20, this
        // gives -4.2 and -6. Side isn't reversed, since the weight already moves to the leg that
        // will carry her. The face keeps what else the height has, such as Surprised, with less
        // smile and nearly closed eyes.
        var before = Stand with
        {
            Hips = new(Side: 0.4f * height.Hips.Side, Up: -0.035f * moment.Dip, Turn: -0.3f * height.Hips.Turn),
            Chest = new(Pitch: 6 * moment.Dip, Turn: -0.3f * height.Chest.Turn),
            Head = new(Pitch: 6 * moment.Dip, Turn: -0.2f * height.Head.Turn),
            Face = height.Face with { Smile = 0.4f * height.Face.Smile, Blink = 0.8f },
        };
        // The dip leaves out hands and feet, so they go straight from Stand to the height in 0.46
        // seconds; with them, they would wait at rest until 0.18. The second height has only 0.6
        // of the lean, 7.8 instead of 13 for Hug, so the repeat looks softer.
        return Clip.Once(
            name, new(0, Stand), new(0.18f, before, Parts.Hips | Parts.Chest | Parts.Head | Parts.Face),
            new(0.46f, height, Beyond: 0.10f), new(0.86f, held),
            new(1.20f, height with { Head = height.Head with { Lean = height.Head.Lean * 0.6f } }),
            new(1.62f, held, Beyond: 0.06f),
            new(2.30f, Stand with { Head = new(Pitch: -1, Turn: 2, Lean: 6), Face = new(Smile: 0.6f) }));
    }

    /// <summary>Weight on her left leg, the right one free on its toes.</summary>
    static readonly Pose Easy = Stand with
    {
        Hips = new(Side: 0.044f, Up: -0.006f, Forward: 0.016f, Turn: -8, Lean: -9),
        RightFoot = new(Out: 0.045f, Forward: 0.06f, Turn: 28, Heel: 18, Knee: -12),
    };

    /// <summary>The same on her right leg.</summary>
    static readonly Pose Other = Easy.Mirror();

    // ---- she likes it

    static readonly Pose Thumb = Easy with
    {
        Chest = new(Pitch: -3, Turn: 8, Lean: 6),
        Head = new(Pitch: -2, Turn: -3, Lean: -9),
        LeftHand = Hand.OnHip,
        RightHand = Hand.Reach(0.42f, -0.04f, 0.90f, 0.78f) with
        {
            Palm = Hand.In,
            Tilt = 10,
            Fingers = Fingers.Fist with { Thumb = -0.3f },
        },
        Face = new(Smile: 0.8f),
    };

    /// <summary>
    /// Only head and face change, so the thumb stays still while she winks, once for each time held
    /// is shown.
    /// </summary>
    static readonly Moment ThumbUp = new(Thumb,
        Thumb with { Head = new(Pitch: 1, Turn: -3, Lean: -12), Face = new(Smile: 0.7f) { Wink = 0.9f } });

    /// <summary>
    /// Stands on Other, so the weight is on her right leg and the left foot is the free one.
    /// </summary>
    static readonly Pose Touched = Other with
    {
        Chest = new(Pitch: 1, Turn: -5, Lean: -4, Shrug: 6),
        Head = new(Pitch: 1, Turn: 3, Lean: 11),
        LeftHand = Hand.Reach(0.40f, -1, 0.12f) with { Bend = -12, Fingers = Fingers.Soft },
        RightHand = Hand.OnHeart,
        Face = new(Smile: 0.6f),
    };

    /// <summary>
    /// The head sinks from 11 to 14 and the eyes nearly close; the hand stays where it is.
    /// </summary>
    static readonly Moment HandOnHeart = new(Touched,
        Touched with { Head = new(Pitch: 3, Turn: 2, Lean: 14), Face = new(Smile: 0.7f, Blink: 0.9f) });

    /// <summary>
    /// Hips are replaced as a whole. The Forward that Easy had is gone here, and whatever should
    /// stay must be written again.
    /// </summary>
    static readonly Pose Swung = Easy with
    {
        Hips = new(Side: 0.050f, Up: 0.002f, Turn: -18, Lean: -10),
        Chest = new(Pitch: -4, Turn: -14, Lean: 7),
        Head = new(Pitch: -3, Turn: 2, Lean: -8),
        LeftHand = TryingClothes.Skirt,
        RightHand = Hand.Reach(0.85f, -0.62f, 0.10f, 0.94f) with { Palm = Hand.Down, Bend = -18, Fingers = Fingers.Soft },
        Face = new(Smile: 0.8f),
    };

    /// <summary>
    /// Hips go from -18 to 12 and back, and the head tips over to the other side, so the skirt
    /// swings twice. Hands and smile are those of Swung.
    /// </summary>
    static readonly Moment Twinkle = new(Swung, Swung with
    {
        Hips = new(Side: 0.042f, Up: -0.008f, Turn: 12, Lean: -8),
        Chest = new(Pitch: -3, Turn: 12, Lean: 5),
        Head = new(Pitch: -2, Turn: 0, Lean: 8),
    });

    // ---- she loves it

    static readonly Pose Hugging = Other with
    {
        Hips = new(Side: -0.046f, Up: 0.004f, Turn: 8, Lean: 10),
        Chest = new(Pitch: -2, Turn: -8, Lean: -6, Shrug: 14),
        Head = new(Pitch: -3, Turn: 3, Lean: 13),
        LeftHand = new Hand(Anchor.Chest, -0.075f, 0.020f, 0.100f) { Palm = Hand.Back, Elbow = 14, Fingers = Fingers.Soft },
        RightHand = new Hand(Anchor.Chest, -0.060f, -0.030f, 0.115f) { Palm = Hand.Back, Elbow = 22, Fingers = Fingers.Soft },
        Face = new(Smile: 0.7f, Blink: 1),
    };

    /// <summary>
    /// The arms stay crossed, their negative Out taking each hand over the middle, while the chest
    /// rocks from -8 to 8. The new face doesn't carry over the Blink of 1, so her eyes open.
    /// </summary>
    static readonly Moment Hug = new(Hugging, Hugging with
    {
        Chest = new(Pitch: -3, Turn: 8, Lean: 3, Shrug: 16),
        Head = new(Pitch: -5, Turn: 4, Lean: -10),
        Face = new(Smile: 1),
    });

    /// <summary>
    /// On the toes of her left foot, with the right one lifted behind her. Both feet are given,
    /// since Easy would leave the right one in front on the floor.
    /// </summary>
    static readonly Pose Reaching = Easy with
    {
        Hips = new(Side: 0.056f, Up: 0.014f, Lean: -9),
        Chest = new(Pitch: -8, Turn: 5, Lean: 8),
        Head = new(Pitch: -8, Turn: -2, Lean: -5),
        LeftHand = Hand.Reach(0.95f, 1, 0.14f, 1) with { Palm = Hand.Front, Fingers = Fingers.Open },
        RightHand = Hand.Reach(0.95f, 0.40f, 0.30f, 0.90f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        LeftFoot = new(Out: -0.012f, Turn: 8, Heel: 16),
        RightFoot = new(Out: 0.03f, Forward: -0.14f, Lift: 0.16f, Heel: 64, Turn: 12),
        Face = new(Smile: 1),
    };

    /// <summary>
    /// The left heel comes down, and the hips with it, from 0.014 to -0.012; the two belong
    /// together. The right foot stays in the air. Dip 1.6 bends her by 0.056 instead of 0.035
    /// before she goes up.
    /// </summary>
    static readonly Moment Reach = new(Reaching, Reaching with
    {
        Hips = new(Side: 0.050f, Up: -0.012f, Lean: -7),
        LeftHand = Hand.Reach(0.55f, 0.9f, 0.20f, 0.90f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        LeftFoot = new(Out: -0.012f, Turn: 8),
    }, Dip: 1.6f);

    /// <summary>
    /// The heel is up so that she can turn on the ball of her left foot.
    /// </summary>
    static readonly Pose Clasping = Easy with
    {
        Hips = new(Side: 0.046f, Up: 0.010f, Turn: 14, Lean: -9),
        Chest = new(Pitch: -5, Turn: 20, Lean: 6, Shrug: 12),
        Head = new(Pitch: -5, Turn: 2, Lean: -12),
        LeftHand = Hand.AtCheek,
        RightHand = new Hand(Anchor.Chest, 0.02f, -0.05f, 0.150f) { Palm = Hand.In, Elbow = 10, Fingers = Fingers.Fist },
        LeftFoot = new(Out: -0.012f, Turn: 8, Heel: 20),
        Face = new(Smile: 1),
    };

    /// <summary>
    /// Turns her from 14 to -12 in the hips and from 20 to -14 in the chest, with the heel down
    /// again at the end of each swing.
    /// </summary>
    static readonly Moment Whirl = new(Clasping, Clasping with
    {
        Hips = new(Side: 0.044f, Up: -0.010f, Turn: -12, Lean: -7),
        Chest = new(Pitch: -2, Turn: -14, Lean: 4, Shrug: 14),
        Head = new(Pitch: -2, Turn: 0, Lean: 9),
        LeftFoot = new(Out: -0.012f, Turn: 8),
    }, Dip: 1.4f);

    // ---- that is funny

    static readonly Pose Giggling = Other with
    {
        Chest = new(Pitch: 6, Turn: 8, Lean: -3, Shrug: 14),
        Head = new(Pitch: 5, Turn: 8, Lean: 10),
        LeftHand = Hand.Reach(0.30f, -1, 0.20f, 0.93f),
        RightHand = Hand.AtMouth with { Fingers = Fingers.Soft, Forward = 0.165f },
        Face = new(Smile: 1, Blink: 0.6f),
    };

    /// <summary>
    /// Shoulders go 14, 8, 14, 8 as the two poses take turns, and that is the giggling.
    /// </summary>
    static readonly Moment BehindHand = new(Giggling, Giggling with
    {
        Chest = new(Pitch: 9, Turn: 6, Lean: -4, Shrug: 8),
        Head = new(Pitch: 8, Turn: 4, Lean: 6),
    });

    /// <summary>
    /// The left hand is tied to the hips, not to the chest, so it stays on the belly when the chest
    /// is thrown back.
    /// </summary>
    static readonly Pose Shaking = Easy with
    {
        Hips = new(Side: 0.040f, Up: -0.030f, Forward: -0.02f, Pitch: 10, Lean: -7),
        Chest = new(Pitch: 14, Turn: -5, Lean: 5, Shrug: 8),
        Head = new(Pitch: 2, Turn: -4, Lean: -9),
        LeftHand = new Hand(Anchor.Hips, 0.010f, 0.085f, 0.110f) { Palm = Hand.Back, Elbow = 24, Fingers = Fingers.Soft },
        RightHand = Hand.Reach(0.60f, -0.70f, 0.25f, 0.88f) with { Fingers = Fingers.Soft },
        Face = new(Smile: 1, Blink: 0.9f),
    };

    /// <summary>
    /// From bent over to leaning back, 14 to -6 in the chest. The new Hips leave out the Pitch of
    /// 10, so she straightens there as well.
    /// </summary>
    static readonly Moment HoldingBelly = new(Shaking, Shaking with
    {
        Hips = new(Side: 0.034f, Up: -0.012f, Lean: -5),
        Chest = new(Pitch: -6, Turn: 3, Lean: 4, Shrug: 12),
        Head = new(Pitch: -9, Turn: 2, Lean: 5),
        Face = new(Smile: 1),
    });

    /// <summary>
    /// The arm reaches almost straight ahead, with hardly any height or side to it.
    /// </summary>
    static readonly Pose Pointing = Easy with
    {
        Chest = new(Pitch: 2, Turn: 12, Lean: 6),
        Head = new(Pitch: -2, Turn: -3, Lean: -12),
        LeftHand = Hand.OnHip,
        RightHand = Hand.Reach(0.30f, 0.02f, 1, 0.86f) with { Palm = Hand.In, Fingers = Fingers.Point },
        Face = new(Smile: 1),
    };

    /// <summary>
    /// She doubles up a little behind the finger, which goes on pointing because no hand is named.
    /// </summary>
    static readonly Moment Snort = new(Pointing, Pointing with
    {
        Chest = new(Pitch: 7, Turn: 8, Lean: 5, Shrug: 8),
        Head = new(Pitch: 4, Turn: -6, Lean: -6),
        Face = new(Smile: 0.9f, Blink: 0.9f),
    });

    // ---- she didn't expect that

    static readonly Face Wonder = new(Smile: 0) { Surprised = 0.9f };

    /// <summary>
    /// One hand at the cheek and one in the air, so this differs from BothCheeks, which has the
    /// same face.
    /// </summary>
    static readonly Pose Gasping = Other with
    {
        Chest = new(Pitch: -6, Turn: -5, Lean: -3, Shrug: 14),
        Head = new(Pitch: -6, Turn: 2, Lean: 5),
        LeftHand = Hand.Reach(0.70f, -0.55f, 0.35f, 0.80f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        RightHand = Hand.AtCheek,
        Face = Wonder,
    };

    /// <summary>
    /// The smile replaces Wonder, but the height returns at 1.20 with its own face, so she is
    /// startled a second time before she smiles for good.
    /// </summary>
    static readonly Moment Gasp = new(Gasping,
        Gasping with { Head = new(Pitch: -2, Turn: 3, Lean: 10), Face = new(Smile: 0.9f) });

    /// <summary>
    /// No foot is named, so the feet stay as in Easy; the stepping back lies in the hips, 0.03
    /// behind, and in the chest, which leans away by 10.
    /// </summary>
    static readonly Pose Backwards = Easy with
    {
        Hips = new(Side: 0.030f, Up: -0.010f, Forward: -0.03f, Lean: -5),
        Chest = new(Pitch: -10, Turn: 6, Lean: 3, Shrug: 10),
        Head = new(Pitch: -4, Turn: -2, Lean: -5),
        LeftHand = Hand.Reach(0.75f, -0.25f, 0.50f, 0.74f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        RightHand = Hand.Reach(0.85f, 0.15f, 0.45f, 0.80f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        Face = Wonder,
    };

    /// <summary>
    /// The left hand comes to the heart while the right is still held out, and the hips stay back.
    /// </summary>
    static readonly Moment StepBack = new(Backwards, Backwards with
    {
        Chest = new(Pitch: -3, Turn: 4, Lean: 4),
        LeftHand = Hand.OnHeart with { Out = -0.01f },
        Face = new(Smile: 0.9f),
    });

    /// <summary>
    /// The right hand gets its own height and distance, so that the two hands aren't an exact
    /// mirror image.
    /// </summary>
    static readonly Pose Amazed = Easy with
    {
        Hips = new(Side: 0.040f, Up: 0.008f, Lean: -7),
        Chest = new(Pitch: -4, Turn: -6, Lean: 5, Shrug: 12),
        Head = new(Pitch: -5, Turn: 3, Lean: -8),
        LeftHand = Hand.AtCheek,
        RightHand = Hand.AtCheek with { Up = -0.100f, Out = 0.090f },
        Face = Wonder,
    };

    /// <summary>
    /// Both hands keep to the cheeks; the head rolls from -8 to 7 between them.
    /// </summary>
    static readonly Moment BothCheeks = new(Amazed,
        Amazed with { Head = new(Pitch: -2, Turn: -4, Lean: 7), Face = new(Smile: 1) });
}
