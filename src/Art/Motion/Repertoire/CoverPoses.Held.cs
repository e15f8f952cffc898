/*
 * Holds the twelve poses that Clips passes to Shot, in the order of photo_pose01 to photo_pose12.
 * A pose made from Stand changes just the members it names; one made with new() begins at the
 * defaults. Shot also derives its run-up from these numbers and leans the head a quarter further
 * at the end, so a change here moves the whole clip. No initializer reads another field of the
 * class, so the fields may change places.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

// What the pictures show.
static partial class CoverPoses
{
    // ---- from head to foot

    static readonly Pose Model = Stand with
    {
        Hips = new(Side: 0.055f, Up: -0.012f, Turn: -12, Lean: -12),
        Chest = new(Pitch: -4, Turn: 6, Lean: 9),
        Head = new(Pitch: -5, Turn: -4, Lean: -10),
        LeftHand = Hand.OnHip,
        RightHand = Hand.AtHair with { Up = 0.07f, Forward = -0.02f, Elbow = 60 },
        RightFoot = new(Out: 0.075f, Forward: 0.07f, Turn: 30, Heel: 16, Knee: -10),
        Face = new(Smile: 0.75f),
    };

    /// <summary>On the way to somewhere she waves over her shoulder.</summary>
    static readonly Pose LookBack = new()
    {
        Place = (0, 0, 116),
        Hips = new(Side: -0.040f, Up: -0.006f, Turn: 8, Lean: 9),
        Chest = new(Pitch: -8, Turn: -28, Lean: -8),
        Head = new(Pitch: -4, Turn: -100, Lean: -8),
        LeftHand = Hand.Reach(0, 0.55f, 0.83f, 0.98f) with { Palm = Hand.In, Fingers = Fingers.Open },
        RightHand = Hand.OnHip,
        LeftFoot = new(Out: 0.03f, Forward: -0.12f, Lift: 0.14f, Turn: 10, Heel: 60),
        RightFoot = new(Out: -0.01f, Turn: 8),
        Face = new(Smile: 0.9f),
    };

    /// <summary>
    /// She stands on her left foot: the hips go 0.075 to that side while the right foot is 0.26 out
    /// and 0.16 up. Hips and chest lean the same way, 8 and 10; in the other poses that set both,
    /// the chest bends back against the hips.
    /// </summary>
    static readonly Pose Star = new()
    {
        Hips = new(Side: 0.075f, Up: 0.018f, Lean: 8),
        Chest = new(Pitch: -6, Lean: 10),
        Head = new(Pitch: -7, Lean: 4),
        LeftHand = Hand.Reach(0.62f, 0.90f, 0.15f, 0.97f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        RightHand = Hand.Reach(1, 0.30f, 0.15f, 0.97f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        LeftFoot = new(Out: -0.01f, Turn: 12, Heel: 22),
        RightFoot = new(Out: 0.26f, Forward: -0.02f, Lift: 0.16f, Turn: 30, Heel: 40),
        Face = new(Smile: 1),
    };

    /// <summary>
    /// The left foot stays as in Stand and carries her, so the hips go 0.065 to that side, while
    /// the right heel comes up and the knee bends. Shot takes the head's lean from 8 to 10.
    /// </summary>
    static readonly Pose Disco = Stand with
    {
        Hips = new(Side: 0.065f, Up: -0.020f, Turn: 8, Lean: -13),
        Chest = new(Pitch: -6, Turn: 4, Lean: 10),
        Head = new(Pitch: -6, Turn: -6, Lean: 8),
        RightHand = Hand.Reach(0.55f, 1, 0.18f, 0.99f) with { Palm = Hand.Front, Fingers = Fingers.Point, Tip = 1 },
        LeftHand = Hand.OnHip,
        RightFoot = new(Out: 0.15f, Forward: 0.02f, Turn: 34, Heel: 26, Knee: -14),
        Face = new(Smile: 1),
    };

    // ---- to the waist

    static readonly Pose Proud = Stand with
    {
        Hips = new(Side: 0.045f, Up: -0.010f, Turn: 14, Lean: -8),
        Chest = new(Pitch: -8, Turn: 18, Lean: 6),
        Head = new(Pitch: -7, Turn: 0, Lean: 9),
        LeftHand = Folded with { Up = -0.045f, Forward = 0.100f, Fingers = Fingers.Fist },   // below the other arm
        RightHand = Folded,
        Face = new(Smile: 0.75f),
    };

    /// <summary>
    /// A property, since Proud stands above it: a static field written here would still be unset
    /// when Proud is made. The first number counts outward on each hand's own side, so -0.055 takes
    /// a hand across the middle. Proud brings the left one back from 0.155 to 0.100, so that the
    /// two arms don't lie in the same place.
    /// </summary>
    static Hand Folded => new(Anchor.Chest, -0.055f, -0.050f, 0.155f) { Palm = Hand.Back, Elbow = 48, Fingers = Fingers.Soft };

    /// <summary>The hand stays below her lips.</summary>
    static readonly Pose BlownKiss = Stand with
    {
        Hips = new(Side: 0.02f, Up: 0.004f, Forward: 0.012f, Lean: -5),
        Chest = new(Pitch: 3, Turn: 12, Lean: 5),
        Head = new(Pitch: -3, Turn: 2, Lean: 11),
        RightHand = new Hand(Anchor.Head, 0.10f, -0.20f, 0.27f)
        {
            Palm = Hand.Upwards, Elbow = 16, Tip = 0.8f,
            Fingers = Fingers.Open
        },
        LeftHand = Hand.OnHip,
        Face = new(Smile: 0.2f) { Kiss = 1 },
    };

    /// <summary>
    /// The hips go back by 0.03 as they tip forward by 10, which balances the bow, and the head's
    /// -2 keeps her face up. The raised hand is anchored to the head, so it goes along when Shot
    /// takes the lean from -14 to -17.5.
    /// </summary>
    static readonly Pose Peace = Stand with
    {
        Hips = new(Side: -0.03f, Forward: -0.03f, Pitch: 10, Turn: 8, Lean: 6),
        Chest = new(Pitch: 8, Turn: 12, Lean: -8),
        Head = new(Pitch: -2, Lean: -14),
        RightHand = new Hand(Anchor.Head, 0.185f, -0.03f, 0.13f)
        {
            Palm = Hand.Front, Elbow = 6, Tip = 0.6f,
            Fingers = Fingers.Victory
        },
        LeftHand = Hand.OnHip,
        Face = new(Smile: 1),
    };

    /// <summary>
    /// Anchored to the chest, this hand doesn't depend on how the head tilts. The fingers are given
    /// one by one: the first, at -0.6, stays out while the four at 1 are closed.
    /// </summary>
    static readonly Pose Thumb = Stand with
    {
        Hips = new(Side: 0.04f, Lean: -8, Turn: -6),
        Chest = new(Pitch: -3, Turn: 8, Lean: 7),
        Head = new(Pitch: -2, Turn: 2, Lean: -11),
        RightHand = new Hand(Anchor.Chest, 0.135f, 0.045f, 0.225f)
        {
            Palm = Hand.In, Elbow = 4, Tip = 0.5f,
            Fingers = new(-0.6f, 1, 1, 1, 1)
        },
        LeftHand = Hand.OnHip,
        Face = new(Smile: 1),
    };

    // ---- her face

    static readonly Pose Cheeks = Stand with
    {
        Chest = new(Pitch: 3, Shrug: 8),
        Head = new(Pitch: 0, Lean: 9),
        Hands = new Hand(Anchor.Head, 0.118f, -0.085f, 0.095f) { Palm = new(-1, 0.3f, 0), Tip = 0.85f, Fingers = Fingers.Open },
        Face = new(Smile: 0.85f),
    };

    /// <summary>
    /// The hand is closer to the face than in Peace, 0.135 out and not 0.185. Shot's run-up names
    /// no Wink, so the wink grows between 0.26 and 0.62 seconds.
    /// </summary>
    static readonly Pose Wink = Stand with
    {
        Chest = new(Pitch: 0, Turn: 10, Lean: -4),
        Head = new(Pitch: -2, Turn: 2, Lean: -13),
        RightHand = new Hand(Anchor.Head, 0.135f, 0.005f, 0.130f)
        {
            Palm = Hand.Front, Elbow = 22, Tip = 0.75f, Tilt = -25,
            Fingers = Fingers.Victory
        },
        LeftHand = Hand.OnHip,
        Face = new(Smile: 1) { Wink = 1 },
    };

    /// <summary>Antlers, fingers spread. Her arms stay before earmuffs, never in them.</summary>
    static readonly Pose Moose = Stand with
    {
        Chest = new(Pitch: 0, Shrug: 12),
        Head = new(Pitch: 3, Lean: 6),
        Hands = new Hand(Anchor.Head, 0.222f, 0.040f, 0.100f)
        {
            Palm = Hand.Front, Elbow = 14, Tip = 0.15f, Tilt = -12,
            Fingers = new(-0.5f, -0.1f, -0.05f, 0, 0.05f)
        },
        Face = new(Smile: 1),
    };

    /// <summary>
    /// The pointing finger has to stay at her cheek, so the hand is anchored to the head and
    /// follows when Shot takes the lean from 13 to 16.25.
    /// </summary>
    static readonly Pose Dimple = Stand with
    {
        Chest = new(Pitch: 2, Turn: -8, Lean: 5),
        Head = new(Pitch: 0, Turn: -2, Lean: 13),
        LeftHand = new Hand(Anchor.Head, 0.088f, -0.055f, 0.118f) { Palm = Hand.In, Elbow = 8, Tip = 1, Fingers = Fingers.Point },
        RightHand = Hand.BehindBack,
        Face = new(Smile: 0.8f),
    };
}
