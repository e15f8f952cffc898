/*
 * Builds two looping clips from a few key poses: a cheer with leaps, marvelling and claps, and a
 * consolation that goes from a hug to fresh resolve. The keys vary these poses through with
 * expressions, which replace the whole value of a body part and not just the numbers named. Static
 * fields are set in the order they are written, so hands must stand above the poses that use them,
 * and poses above the clips.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>What she does beside the total of her three jumps, seen from near, for as long as it is looked at.</summary>
static class JumpTotals
{
    /// <summary>
    /// Each read makes a new array, but the clips in it are built once.
    /// </summary>
    public static Clip[] Clips => [Won, Brave];

    // ---- so far did she fly!

    static readonly Hand High = Hand.Reach(0.95f, 1, 0.24f, 1) with { Palm = Hand.Front, Fingers = Fingers.Open };
    static readonly Hand Fist = new(Anchor.Chest, 0.080f, 0.075f, 0.125f)
    {
        Palm = Hand.In, Elbow = 10, Tip = 0.3f,
        Fingers = Fingers.Fist
    };

    static readonly Pose Up = Straight with
    {
        Hips = new(Up: 0.012f),
        Chest = new(Pitch: -8, Shrug: 4),
        Head = new(Pitch: -8),
        Hands = High,
        Feet = new(Heel: 22, Turn: 8),
        Face = new(Smile: 1),
    };

    /// <summary>
    /// The crouch before both leaps. The landings reuse it with a new Hips value, which makes the
    /// dip shallower (-0.03 instead of -0.065) and also drops the pitch of 6.
    /// </summary>
    static readonly Pose Gathering = Straight with
    {
        Hips = new(Up: -0.065f, Pitch: 6),
        Chest = new(Pitch: 9, Shrug: 8),
        Head = new(Pitch: 7),
        Hands = Fist,
        Face = new(Smile: 1, Blink: 0.9f),
    };

    /// <summary>Did I really? Over there it stands.</summary>
    static readonly Pose Marvelling = Straight with
    {
        Chest = new(Pitch: -2, Turn: 10, Lean: -4, Shrug: 12),
        Head = new(Pitch: -3, Turn: 24, Lean: -7),
        LeftHand = Hand.AtCheek,
        RightHand = Hand.AtCheek with { Up = -0.095f, Out = 0.092f },
        Face = new(Smile: 0.5f, Side: 0.5f) { Surprised = 0.7f },
    };

    /// <summary>
    /// Taken from Marvelling so that both hands stay at the cheeks. Face is replaced as a whole, so
    /// the surprise of 0.7 is gone without being set to 0.
    /// </summary>
    static readonly Pose Laughing = Marvelling with
    {
        Chest = new(Pitch: 4, Turn: -3, Lean: 4, Shrug: 14),
        Head = new(Pitch: 3, Turn: -4, Lean: 10),
        Face = new(Smile: 1, Blink: 1),
    };

    /// <summary>
    /// Each leap is a crouch, a raised pose and a landing keyed for the lower parts only, which
    /// leaves the lifted arms out of the dip. The nine claps run from 4.85 to 6.13 s and must end
    /// before the crouch at 6.45. The last key sways to -1 at 8.00, so the wrap to +1 at 8.4 keeps
    /// the rhythm of 0.4 s.
    /// </summary>
    static readonly Clip Won = Clip.Loop("jump_total_won", 8.4f,
    [
        new(0, Swaying(1)),
        new(0.42f, Swaying(-1)),
        new(0.84f, Swaying(1)),
        new(1.20f, Gathering),
        new(1.44f, Up.Raise(0.075f), Beyond: 0.06f),
        new(1.70f, Gathering with { Hips = new(Up: -0.03f) }, Parts.Lower),
        new(1.95f, Up),
        new(2.55f, Marvelling, Beyond: 0.06f),
        new(3.35f, Marvelling with { Head = new(Pitch: -5, Turn: 20, Lean: 5), Face = new(Smile: 0.9f, Side: 0.4f) { Surprised = 0.3f } }),
        new(3.80f, Laughing, Beyond: 0.06f),
        new(4.35f, Laughing with { Chest = new(Pitch: 2, Turn: 4, Lean: -4, Shrug: 16), Head = new(Pitch: 0, Turn: 3, Lean: -9), Face = new(Smile: 1) }),
        .. Enumerable.Range(0, 9).Select(i => new Key(4.85f + i * 0.16f, Clapping(i))),
        new(6.45f, Gathering),
        new(6.70f, Up.Raise(0.075f), Beyond: 0.06f),
        new(6.96f, Gathering with { Hips = new(Up: -0.03f) }, Parts.Lower),
        new(7.20f, Swaying(-1)),
        new(7.60f, Swaying(1)),
        new(8.00f, Swaying(-1)),
    ]) with
    { Glides = true };

    /// <summary>
    /// Side is 1 or -1 and mirrors the pose. Hips and chest lean against each other, and both arms
    /// tip the same way: at 1 the left hand has Out 1.11 and the right 0.79. The new Feet value
    /// leaves out the raised heel of Up.
    /// </summary>
    static Pose Swaying(float side) => Up with
    {
        Hips = new(Side: 0.035f * side, Up: 0.004f, Lean: -6 * side),
        Chest = new(Pitch: -7, Lean: 7 * side, Shrug: 3),
        Head = new(Pitch: -6, Turn: 3 * side, Lean: -6 * side),
        LeftHand = High with { Out = 0.95f + 0.16f * side },
        RightHand = High with { Out = 0.95f - 0.16f * side },
        Feet = new(Turn: 8),
    };

    /// <summary>
    /// Even numbers close the hands and sink the hips, odd ones open them, so 0 to 8 gives five
    /// claps and ends on a closed one. Meanwhile the head turns from 10 to -6, and its lean changes
    /// sides at the sixth key.
    /// </summary>
    static Pose Clapping(int i) => Straight with
    {
        Hips = new(Up: i % 2 == 0 ? -0.016f : 0),
        Chest = new(Pitch: i % 2 == 0 ? 2 : -3, Turn: 5, Shrug: 6),
        Head = new(Pitch: i % 2 == 0 ? 1 : -4, Turn: 10 - 2 * i, Lean: i < 5 ? -6 : 7),
        Hands = Hand.Clap with { Up = 0.06f, Out = i % 2 == 0 ? 0.012f : 0.105f },
        Face = new(Smile: 1),
    };

    // ---- all three went wrong, and she comforts herself

    static readonly Pose Hugged = Stand with
    {
        Hips = new(Side: -0.030f, Lean: 5),
        Chest = new(Pitch: 3, Turn: -5, Lean: -5, Shrug: 13),
        Head = new(Pitch: 8, Turn: 4, Lean: 13),
        LeftHand = new Hand(Anchor.Chest, -0.075f, 0.020f, 0.100f) { Palm = Hand.Back, Elbow = 14, Fingers = Fingers.Soft },
        RightHand = new Hand(Anchor.Chest, -0.060f, -0.030f, 0.115f) { Palm = Hand.Back, Elbow = 22, Fingers = Fingers.Soft },
        Face = new(Smile: 0.25f) { Sad = 0.35f },
    };

    static readonly Pose OhWell = Stand with
    {
        Chest = new(Pitch: -3, Lean: 3, Shrug: 17),
        Head = new(Pitch: -3, Turn: -3, Lean: -13),
        Hands = Hand.Reach(0.85f, -0.28f, 0.55f, 0.72f) with { Palm = Hand.Upwards, Fingers = Fingers.Open },
        Face = new(Smile: 0.75f),
    };

    static readonly Pose NextTime = Stand with
    {
        Chest = new(Pitch: -4, Turn: 9, Lean: 3, Shrug: 4),
        Head = new(Pitch: -4, Turn: -4, Lean: 6),
        LeftHand = Hand.OnHip,
        RightHand = Fist with { Up = 0.050f, Out = 0.175f, Forward = 0.150f },
        Face = new(Smile: 0.9f),
    };

    /// <summary>
    /// The hug rocks from side to side until the deep breath, then come a shrug and two pumps of
    /// the fist at 6.75 and 7.35. From the last key at 8.55 there is 1.05 s to get back into the
    /// hug at 9.6.
    /// </summary>
    static readonly Clip Brave = Clip.Loop("jump_total_brave", 9.6f,
        new(0, Hugged),
        new(0.95f, Rocked),
        new(1.90f, Hugged with { Face = new(Smile: 0.45f, Blink: 1) { Sad = 0.1f } }),
        new(2.75f, Rocked with { Face = new(Smile: 0.5f, Blink: 1) }),
        // a deep breath
        new(3.50f, Hugged with
        {
            Chest = new(Pitch: -7, Shrug: 18),
            Head = new(Pitch: -6, Lean: 3),
            Face = new(Smile: 0.2f, Blink: 1)
        }),
        new(4.30f, Hugged with { Chest = new(Pitch: 4, Shrug: 2), Head = new(Pitch: 4, Lean: 5), Face = new(Smile: 0.3f) { Kiss = 0.5f } }),
        new(4.95f, OhWell, Beyond: 0.08f),
        new(5.85f, OhWell with { Chest = new(Pitch: -2, Lean: -3, Shrug: 12), Head = new(Pitch: -2, Turn: 3, Lean: 10) }),
        new(6.45f, NextTime, Beyond: 0.06f),
        new(6.75f, NextTime with
        {
            Hips = new(Up: -0.02f),
            Chest = new(Pitch: 5, Turn: 6),
            Head = new(Pitch: 8, Lean: 4),
            RightHand = Fist with { Up = -0.050f, Out = 0.165f, Forward = 0.140f }
        }),
        new(7.05f, NextTime),
        new(7.35f, NextTime with
        {
            Hips = new(Up: -0.02f),
            Chest = new(Pitch: 5, Turn: 6),
            Head = new(Pitch: 8, Lean: 4),
            RightHand = Fist with { Up = -0.050f, Out = 0.165f, Forward = 0.140f }
        }),
        new(7.75f, NextTime with { Face = new(Smile: 0.8f) { Wink = 0.9f } }),
        new(8.55f, NextTime with { Head = new(Pitch: -2, Turn: 2, Lean: -5) }));

    /// <summary>
    /// Mirrors the sway of Hugged while arms and face stay as they are. It must remain a computed
    /// property: as a static field below Brave it would not be set yet when Brave is built.
    /// </summary>
    static Pose Rocked => Hugged with
    {
        Hips = new(Side: 0.030f, Lean: -5),
        Chest = new(Pitch: 2, Turn: 5, Lean: 5, Shrug: 14),
        Head = new(Pitch: 7, Turn: -4, Lean: -12),
    };
}
