/*
 * Builds three looping waits, each from a base pose that its keys vary, so whatever a key does not
 * name stays as in the base. Ready carries the bouncing loop, HandsBehind the swinging one and
 * Fourth the one with the raised arm. Static fields are set in the order they are written, so each
 * base pose must stay above the clip that uses it.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>How girls wait to be chosen, each as she is: ready to go, a little shy, or like a dancer.</summary>
static class ToBeChosen
{
    public static Clip[] Clips =>
    [
        Sporty,
        Bashful,
        Dancer,
    ];

    static readonly Pose Ready = HandsOnHips with
    {
        Hips = new(Up: -0.010f),
        Chest = new(Pitch: -5),
        Head = new(Pitch: -4, Lean: 4),
        LeftFoot = new(Out: 0.055f, Turn: 16),
        RightFoot = new(Out: 0.055f, Turn: 18),
        Face = new(Smile: 0.6f),
    };

    /// <summary>Legs apart, hands on her hips; she bounces on her toes: when do we start?</summary>
    static readonly Clip Sporty = Clip.Loop(
        "wait_sporty", 6.4f, new(0, Ready),
        new(1.3f, Ready with { Hips = new(Side: 0.022f, Up: -0.014f, Lean: -3), Head = new(Pitch: -3, Turn: 5, Lean: 7) }),
        new(2.6f, Ready with { Hips = new(Side: -0.022f, Up: -0.014f, Lean: 3), Head = new(Pitch: -3, Turn: -5, Lean: -6) }),
        new(3.5f, Ready), new(3.75f, Dip), new(3.95f, OnToes), new(4.2f, Dip), new(4.4f, OnToes),
        new(4.7f, Ready with { Face = new(Smile: 0.9f) }, Beyond: 0.08f),
        new(5.6f, Ready with { Head = new(Pitch: -5, Turn: 2, Lean: -3) }));

    /// <summary>
    /// The low point of a bounce. Hips at -0.045 here and at 0.028 in OnToes make a stroke of
    /// 0.073, run twice between 3.75 s and 4.4 s.
    /// </summary>
    static Pose Dip => Ready with { Hips = new(Up: -0.045f, Pitch: 3), Chest = new(Pitch: 1), Face = new(Smile: 0.8f) };

    /// <summary>
    /// The feet take Ready's own values and change the heel alone. A new foot would lose Out 0.055
    /// and its turn, and the feet would slide during the bounce.
    /// </summary>
    static Pose OnToes => Ready with
    {
        Hips = new(Up: 0.028f),
        LeftFoot = Ready.LeftFoot with { Heel = 20 },
        RightFoot = Ready.RightFoot with { Heel = 20 },
        Face = new(Smile: 0.9f),
    };

    static readonly Pose HandsBehind = Straight with
    {
        Hips = new(Up: -0.012f),
        Chest = new(Pitch: 2),
        Head = new(Pitch: 7, Lean: 8),
        Hands = Hand.BehindBack,
        LeftFoot = new(Out: -0.012f, Turn: -6),
        RightFoot = new(Out: -0.012f, Turn: -8, Heel: 8, Knee: -6),
        Face = new(Smile: 0.4f, Up: 0.3f),
    };

    /// <summary>Her hands hide behind her back, her toes point inwards, and her skirt swings to and fro.</summary>
    static readonly Clip Bashful = Clip.Loop(
        "wait_bashful", 5.2f, new(0, Swung(1)), new(1.3f, Swung(-1)),
        new(2.6f, Swung(1) with { Face = new(Smile: 0.7f, Up: 0.2f) }),
        new(3.9f, Swung(-1) with { Face = new(Smile: 0.3f, Side: -0.5f, Up: -0.5f) }));

    /// <summary>
    /// Takes 1 or -1 and flips the sideways values, while height and pitch stay: -1 gives hips Turn
    /// -13, chest Turn -17 and Lean 2, head Lean -9. The feet stay as in HandsBehind, so the body
    /// swings above them. Bashful changes the sign every 1.3 s, and 4 * 1.3 = 5.2 s makes the swing
    /// back to the first key as long as the others.
    /// </summary>
    static Pose Swung(int side) => HandsBehind with
    {
        Hips = new(Side: 0.012f * side, Up: -0.012f, Turn: 13 * side),
        Chest = new(Pitch: 2, Turn: 17 * side, Lean: -2 * side),
        Head = new(Pitch: 7, Turn: 4 * side, Lean: 9 * side),
    };

    /// <summary>
    /// Shared by both arms in Fourth, so a change here reshapes the ring on both sides at once.
    /// </summary>
    static readonly Hand Round = new(Anchor.Hips, 0.045f, -0.030f, 0.165f)
    {
        Palm = Hand.Back, Elbow = 42, Tip = 0.8f,
        Fingers = Fingers.Soft
    };

    static readonly Pose Fourth = Straight with
    {
        Hips = new(Up: -0.004f, Turn: -10),
        Chest = new(Pitch: -5, Turn: 4),
        Head = new(Pitch: -4, Turn: 4, Lean: -7),
        Hands = Round,
        LeftFoot = new(Out: -0.010f, Forward: 0.02f, Turn: 38),
        RightFoot = new(Out: -0.060f, Forward: -0.13f, Turn: 34, Heel: 52, Knee: 8),
        Face = new(Smile: 0.45f),
    };

    /// <summary>
    /// Only the left arm is replaced; the right one keeps Round, and hips and feet stay as in
    /// Fourth. Dancer first sinks to Up -0.028 at 2.5 s, then reaches this pose at 3.4 s. She is
    /// back in Fourth at 6.4 s, which leaves 0.8 s of stillness before the loop restarts.
    /// </summary>
    static readonly Pose ArmUp = Fourth with
    {
        Chest = new(Pitch: -7, Turn: 4, Lean: -4),
        Head = new(Pitch: -7, Turn: -8, Lean: 7),
        LeftHand = Hand.Reach(0.30f, 1, 0.28f, 0.86f) with { Palm = Hand.In, Fingers = Fingers.Soft },
        Face = new(Smile: 0.7f),
    };

    /// <summary>Feet crossed, arms as round as a ring; one goes up, and comes down like a feather.</summary>
    static readonly Clip Dancer = Clip.Loop(
        "wait_dancer",
        7.2f,
        new(0, Fourth),
        new(1.6f, Fourth with { Head = new(Pitch: -3, Turn: 7, Lean: -9), Face = new(Smile: 0.6f) }),
        new(2.5f, Fourth with { Hips = new(Up: -0.028f, Turn: -10), LeftHand = Hand.Reach(0.5f, 0.1f, 1, 0.88f) with { Palm = Hand.In, Fingers = Fingers.Soft } }),
        new(3.4f, ArmUp),
        new(4.6f, ArmUp with { Head = new(Pitch: -8, Turn: -5, Lean: 9) }),
        new(5.4f, Fourth with { LeftHand = Hand.Reach(1, 0.15f, 0.45f, 0.92f) with { Palm = Hand.Down, Fingers = Fingers.Soft } }),
        new(6.4f, Fourth)
    );
}
