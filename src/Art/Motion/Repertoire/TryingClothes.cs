/*
 * Builds three clips that play once, each going from Stand through looks down at the clothes to a
 * smiling pose. Keys marked with Parts move only the parts named, so lids, body and a tapping foot
 * can keep their own times. Looking supplies the lowered face. Top takes its turn from
 * TryingHats.Twirl and ends in Proud, which holds a full turn, while Bottom and Shoes end in Cute.
 * Static fields are set in the order they are written, so Skirt and Proud must stay above the
 * clips that use them.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>She looks at what she has put on: top, bottom, shoes.</summary>
static class TryingClothes
{
    /// <summary>
    /// Top and Bottom lower the lids at 0.14 s, ahead of the head, which gets there at about 0.4 s.
    /// In Top the twirl starts at 1.08 s, but the keys from 2.14 s on are fixed and do not move
    /// with it, so it has 1.06 s. Those keys must build on Proud: plain HandsOnHips lacks the 360
    /// degrees and would ask for the turn to be undone. Bottom looks back over her shoulder from
    /// 1.42 s with open eyes, Up -0.7, instead of Looking.
    /// </summary>
    public static Clip[] Clips =>
    [
        Top,
        Bottom,
        Shoes,
    ];

    /// <summary>
    /// Shoes puts both hands here at 1.62 s and 2.20 s, so they hold still while the right foot
    /// taps. The taps between are marked Parts.Feet and change only the heel: -30, -4, -32, -4.
    /// They repeat Out, Forward and Turn, because a new foot without them would slide back. The key
    /// at 2.20 s leaves the feet out; otherwise the foot of Stand would pull the leg in 0.08 s
    /// after the last tap.
    /// </summary>
    public static readonly Hand Skirt = new(Anchor.Hips, 0.165f, -0.085f, 0.045f)
    {
        Palm = Hand.In,
        Elbow = 26,
        Tip = 0.8f,
        Fingers = Fingers.Pinch,
    };

    /// <summary>Down at her clothes: from the front only her lids are seen. Open eyes below a lowered brow would glare.</summary>
    static Face Looking(float smile) => new(Smile: smile, Blink: 1, Up: -1);

    /// <summary>After one turn on the toe.</summary>
    static readonly Pose Proud = (HandsOnHips with
    {
        LeftFoot = new(Out: -0.02f, Turn: 6),
        RightFoot = new(Out: 0.03f, Forward: 0.02f, Turn: 20),
        Face = new(Smile: 1)
    }).SpinOnLeft(360);

    /// <summary>Smooths the new top from the shoulders down, shows it from all sides, and beams: chosen well.</summary>
    public static readonly Clip Top = Clip.Once(
        "du_jacket",
        [
        new(0, Stand),
        new(0.14f, Stand with { Face = Looking(0.4f) }, Parts.Face),
        new(0.40f, Stand with
        {
            Chest = new(Pitch: 3, Turn: 3, Shrug: 8),
            Head = new(Pitch: 17, Turn: 4, Lean: 4),
            Hands = new Hand(Anchor.Chest, 0.060f, 0.020f, 0.090f)
            {
                Palm = Hand.Back,
                Elbow = 18,
                Tip = 0.6f,
                Fingers = Fingers.Soft,
            },
            Face = Looking(0.5f),
        }),
        new(0.78f, Stand with
        {
            Hips = new(Side: 0.026f, Up: -0.014f, Lean: -5),
            Chest = new(Pitch: 5, Turn: -4),
            Head = new(Pitch: 20, Turn: -3, Lean: -3),
            Hands = new Hand(Anchor.Hips, 0.080f, 0.050f, 0.095f)
            {
                Palm = Hand.Back,
                Elbow = 18,
                Tip = 0.6f,
                Fingers = Fingers.Soft,
            },
            Face = Looking(0.6f),
        }),
        .. TryingHats.Twirl(1.08f),
        new(2.14f, Proud with
        {
            Hips = new(Side: 0.012f, Up: -0.034f, Turn: 6, Lean: -4),
            Chest = new(Pitch: 2, Turn: 10),
            Head = new(Pitch: 3, Lean: 4),
        }),
        new(2.44f, Proud with
        {
            Hips = new(Side: 0.020f, Up: 0.004f, Turn: -9, Lean: -5),
            Chest = new(Pitch: -6, Turn: -10, Lean: 4),
            Head = new(Pitch: -5, Turn: -2, Lean: 10),
        }, Beyond: 0.08f),
        new(2.75f, Proud with { Face = new(Smile: 0.8f) }),
        ]);

    /// <summary>Trousers: looks down, one leg forwards on its heel, the other way round from behind.</summary>
    public static readonly Clip Bottom = Clip.Once(
        "du_pants",
        new(0, Stand),
        new(0.14f, Stand with { Face = Looking(0.4f) }, Parts.Face),
        new(0.42f, Stand with
        {
            Hips = new(Side: 0.034f, Up: -0.030f, Forward: -0.02f, Pitch: 10, Lean: -5),
            Chest = new(Pitch: 17, Turn: -6),
            Head = new(Pitch: 23, Turn: -9),
            Hands = new Hand(Anchor.Thigh, 0.050f, -0.09f, 0.035f) { Palm = Hand.In, Elbow = 12, Fingers = Fingers.Soft },
            RightFoot = new(Out: 0.02f, Forward: 0.15f, Turn: 10, Heel: -26),
            Face = Looking(0.5f),
        }),
        new(0.95f, Stand with
        {
            Hips = new(Side: 0.036f, Up: -0.030f, Forward: -0.02f, Pitch: 10, Lean: -6),
            Chest = new(Pitch: 16, Turn: -8),
            Head = new(Pitch: 22, Turn: -12, Lean: -5),
            Hands = new Hand(Anchor.Thigh, 0.055f, -0.12f, 0.030f) { Palm = Hand.In, Elbow = 12, Fingers = Fingers.Soft },
            RightFoot = new(Out: 0.02f, Forward: 0.15f, Turn: 10, Heel: -38),
            Face = Looking(0.6f),
        }),
        new(1.42f, Stand with
        {
            Hips = new(Side: -0.024f, Up: -0.012f, Turn: 30, Lean: 5),
            Chest = new(Pitch: 4, Turn: 44, Lean: -5),
            Head = new(Pitch: 24, Turn: 72, Lean: -6),
            LeftHand = Hand.OnHip,
            RightHand = Hand.Reach(0.35f, -1, 0.30f, 0.93f),
            LeftFoot = new(Out: 0.01f, Forward: -0.03f, Turn: 26, Heel: 24, Knee: -6),
            RightFoot = new(Out: 0.02f, Forward: 0.035f, Turn: 4),
            Face = new(Smile: 0.5f, Up: -0.7f),
        }),
        new(1.95f, Stand with
        {
            Hips = new(Side: -0.026f, Up: -0.012f, Turn: 32, Lean: 6),
            Chest = new(Pitch: 3, Turn: 46, Lean: -5),
            Head = new(Pitch: 23, Turn: 74, Lean: -8),
            LeftHand = Hand.OnHip,
            RightHand = Hand.Reach(0.38f, -1, 0.32f, 0.93f),
            LeftFoot = new(Out: 0.01f, Forward: -0.03f, Turn: 26, Heel: 24, Knee: -6),
            RightFoot = new(Out: 0.02f, Forward: 0.035f, Turn: 4),
            Face = new(Smile: 0.6f, Up: -0.7f),
        }),
        new(2.45f, Cute with
        {
            Chest = new(Pitch: -4, Turn: 4, Lean: 5),
            Head = new(Pitch: -3, Lean: -10),
            Face = new(Smile: 1),
        }, Beyond: 0.10f),
        new(3.0f, Cute with { Face = new(Smile: 0.8f) }));

    /// <summary>Shoes: lifts one foot behind to look at it, then taps the other on its toe.</summary>
    public static readonly Clip Shoes = Clip.Once(
        "du_shoes",
        new(0, Stand),
        new(0.22f, Stand with
        {
            Hips = new(Side: 0.030f, Up: -0.024f, Lean: -4),
            Chest = new(Pitch: 4),
            Head = new(Pitch: 10),
        }, Parts.Hips | Parts.Chest | Parts.Head),
        new(0.62f, Stand with
        {
            Hips = new(Side: 0.070f, Up: -0.004f, Turn: 12, Lean: 6),
            Chest = new(Pitch: 4, Turn: -16, Lean: 10),
            Head = new(Pitch: 26, Turn: -40, Lean: -2),
            LeftHand = Hand.Reach(1, -0.12f, 0.30f, 0.92f) with { Palm = Hand.Down, Bend = -10, Fingers = Fingers.Soft },
            RightHand = Hand.Reach(0.55f, -0.85f, -0.05f, 0.93f) with { Fingers = Fingers.Soft },
            LeftFoot = new(Out: -0.005f, Turn: 6),
            RightFoot = new(Out: 0.02f, Forward: -0.20f, Lift: 0.27f, Heel: 82, Turn: 12, Knee: 8),
            Face = Looking(0.5f) with { Side = -0.5f },
        }, Beyond: 0.06f),
        new(1.15f, Stand with
        {
            Hips = new(Side: 0.072f, Up: -0.006f, Turn: 13, Lean: 7),
            Chest = new(Pitch: 5, Turn: -18, Lean: 11),
            Head = new(Pitch: 25, Turn: -44, Lean: 1),
            LeftHand = Hand.Reach(1, -0.02f, 0.28f, 0.92f) with { Palm = Hand.Down, Bend = -10, Fingers = Fingers.Soft },
            RightHand = Hand.Reach(0.60f, -0.80f, -0.05f, 0.93f) with { Fingers = Fingers.Soft },
            LeftFoot = new(Out: -0.005f, Turn: 6),
            RightFoot = new(Out: 0.03f, Forward: -0.20f, Lift: 0.29f, Heel: 70, Turn: 26, Knee: 8),
            Face = Looking(0.6f) with { Side = -0.5f },
        }),
        new(1.62f, Stand with
        {
            Hips = new(Side: 0.024f, Up: -0.020f, Lean: -5),
            Chest = new(Pitch: 10, Turn: -3),
            Head = new(Pitch: 28, Turn: -8),
            Hands = Skirt,
            RightFoot = new(Out: 0.01f, Forward: 0.13f, Turn: 16, Heel: -30),
            Face = Looking(0.6f),
        }),
        new(1.80f, Stand with { RightFoot = new(Out: 0.01f, Forward: 0.13f, Turn: 16, Heel: -4) }, Parts.Feet),
        new(1.96f, Stand with { RightFoot = new(Out: 0.01f, Forward: 0.13f, Turn: 16, Heel: -32) }, Parts.Feet),
        new(2.12f, Stand with { RightFoot = new(Out: 0.01f, Forward: 0.13f, Turn: 16, Heel: -4) }, Parts.Feet),
        new(2.20f, Stand with
        {
            Hips = new(Side: 0.028f, Up: -0.014f, Lean: -6),
            Chest = new(Pitch: 8, Turn: -4),
            Head = new(Pitch: 24, Turn: -10, Lean: -6),
            Hands = Skirt,
            Face = Looking(0.8f),
        }, Parts.All & ~Parts.Feet),
        new(2.70f, Cute with { Face = new(Smile: 1) }, Beyond: 0.10f),
        new(3.1f, Cute with { Face = new(Smile: 0.8f) }));
}
