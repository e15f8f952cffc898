/*
 * Makes the long standing loop in which she shifts her weight, shows her shoe and tidies her hair.
 * Idle is built once from variations of Cute and OnRight, with ToesShown supplying the three keys
 * where the foot turns. Fields are set in the order they are written, so OnRight has to stand
 * above Idle, while the method ToesShown may stand below it. The loop starts on Cute and its last
 * key, at 15.2, is Cute with another smile, which leaves two quiet seconds before it begins again.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Ways to stand and wait. Weight rests on one leg, the other is free.</summary>
static class Idling
{
    /// <summary>
    /// Builds a new array at each access around the one shared clip. In that clip, the keys at 3.72
    /// and 7.4 sit in the middle of a weight shift and name only some parts. They dip the hips to
    /// about -0.02 while their sideways value is near zero, so she sinks a little as she changes
    /// legs, and the arms and feet pass through without a stop.
    /// </summary>
    public static Clip[] Clips =>
    [
        Idle,
    ];

    /// <summary>Hands folded in front of the skirt.</summary>
    public static readonly Hand Clasped = new(Anchor.Hips, 0.004f, -0.015f, 0.150f)
    {
        Palm = Hand.Back,
        Elbow = 16,
        Tip = 0.8f,
        Fingers = Fingers.Soft,
    };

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

    /// <summary>She shows herself, a hand on her hip; stands on the other leg, admires her shoe, tidies her hair.</summary>
    public static readonly Clip Idle = Clip.Loop(
        "du_standby",
        17.2f,
        new(0.0f, Cute),
        new(1.8f, Cute with { Head = new(Pitch: 1, Turn: 5, Lean: -6), Face = new(Smile: 0.6f) }),
        new(3.4f, Cute with
        {
            Hips = Cute.Hips with { Side = 0.028f },
            Head = new(Pitch: 2, Turn: 9, Lean: 5),
            Face = new(Smile: 0.3f, Side: 0.5f),
        }),
        new(3.72f, Stand with
        {
            Hips = new(Side: 0.006f, Up: -0.020f, Forward: 0.004f),
            Head = new(Pitch: 5, Turn: 2),
            Chest = new(Pitch: 1),
        }, Parts.Hips | Parts.Chest | Parts.Head),
        new(4.3f, OnRight, Beyond: 0.10f),
        new(5.8f, OnRight with { Head = new(Pitch: -2, Turn: -7, Lean: -8), Face = new(Smile: 0.45f) }),
        new(7.0f, OnRight),
        new(7.4f, OnRight with
        {
            Hips = new(Side: -0.004f, Up: -0.019f),
            Head = new(Pitch: 4, Turn: -2),
        }, Parts.Hips | Parts.Head),
        new(8.4f, Cute),
        new(9.3f, ToesShown(22)),
        new(9.9f, ToesShown(44)),
        new(10.5f, ToesShown(16)),
        new(11.3f, Cute with { Head = new(Pitch: -1, Turn: 4, Lean: -7), Face = new(Smile: 0.7f) }, Beyond: 0.06f),
        new(12.9f, Cute with { Head = new(Pitch: 0, Turn: -13, Lean: -3), Face = new(Smile: 0.3f, Side: -0.7f) }),
        new(13.6f, Cute with
        {
            Chest = new(Turn: 2, Lean: 2),
            Head = new(Pitch: 5, Turn: -6, Lean: -12),
            RightHand = Hand.AtHair with { Up = -0.01f, Forward = 0.05f },
            Face = new(Smile: 0.3f, Side: -0.5f),
        }),
        new(14.3f, Cute with
        {
            Chest = new(Turn: 3, Lean: 3),
            Head = new(Pitch: 2, Turn: 2, Lean: -8),
            RightHand = Hand.AtHair with { Up = -0.10f, Forward = 0.10f, Elbow = 10 },
            Face = new(Smile: 0.5f),
        }),
        new(15.2f, Cute with { Face = new(Smile: 0.6f) }, Beyond: 0.06f));

    /// <summary>Her right foot on its toes, turned out so far.</summary>
    static Pose ToesShown(float turn) => Cute with
    {
        Chest = new(Pitch: 4, Turn: -2, Lean: 4),
        Head = new(Pitch: 7, Turn: -9, Lean: -7),
        RightFoot = Cute.RightFoot with { Turn = turn, Heel = 24, Forward = 0.07f },
        Face = new(Smile: 0.45f, Side: -0.3f, Up: -0.8f),
    };
}
