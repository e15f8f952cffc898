/*
 * Clips for the ski run itself: the endless glide, the change of lane to either side, and two ways
 * of ducking. Slip is the loop the others come back to: ToLeft and both Rise clips name it in
 * Next. Ducking takes two clips, since Duck ends in the low pose and names no successor, and Rise
 * starts from that pose. Carve and Light must stay above Slip, which reads them as the static
 * fields are set in order.
 */
using static SnowTown.Art.Motion.Repertoire.SkiPoses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Gliding, changing lanes, ducking. The game moves her; the clips stay on the spot.</summary>
static class SkiRun
{
    /// <summary>
    /// The right-hand change is the mirrored ToLeft, so an edit to ToLeft alters both. Each Duck
    /// needs a Rise with the same low pose, or she would jump between the two.
    /// </summary>
    public static Clip[] Clips =>
    [
        Slip,
        ToLeft,
        ToLeft.Mirror("freeski_slip_R"),
        Duck("freeski_down", Tuck),
        Rise("freeski_down_end", Tuck),
        Duck("freeski_down02", Limbo),
        Rise("freeski_down02_end", Limbo),
    ];

    /// <summary>Nobody skis straight for long: small turns from one edge to the other, light in between.</summary>
    static readonly Pose Carve = Glide with
    {
        Hips = new(Side: 0.040f, Up: -0.172f, Forward: -0.056f, Pitch: 31, Turn: 4, Lean: 11),
        Chest = new(Pitch: 40, Turn: -3, Lean: 1),
        Head = new(Pitch: 7, Turn: 3, Lean: -2),
        LeftHand = Pole(0.46f, -0.74f, 0.56f),
        RightHand = Pole(0.50f, -0.58f, 0.66f, 0.85f),
        LeftFoot = Foot.Ski with { Forward = 0.02f, Turn = 5, Roll = 8 },
        RightFoot = Foot.Ski with { Turn = -5, Roll = -8 },
    };

    /// <summary>
    /// The moment between two turns: hips 0.016 higher than in Glide, against 0.040 lower in Carve.
    /// </summary>
    static readonly Pose Light = Glide with { Hips = Glide.Hips with { Up = -0.116f, Pitch = 25 }, Head = new(Pitch: 3) };

    /// <summary>
    /// The second half repeats the first 1.10 seconds later with Carve mirrored: keys at 0, 0.50,
    /// 0.70 and again at 1.10, 1.60, 1.80. The hip keys at 0.70 and 1.80 ease her up by 0.012
    /// before she comes off the edge. The latter takes its hips from the mirrored pose too,
    /// otherwise they would lean to the wrong side.
    /// </summary>
    public static readonly Clip Slip = Clip.Loop(
        "freeski_slip",
        2.2f,
        new(0, Light),
        new(0.50f, Carve),
        new(0.70f, Carve with { Hips = Carve.Hips with { Up = -0.160f } }, Parts.Hips),
        new(1.10f, Light),
        new(1.60f, Carve.Mirror()),
        new(1.80f, Carve.Mirror() with { Hips = Carve.Mirror().Hips with { Up = -0.160f } }, Parts.Hips)
    ) with
    {
        Glides = true,
        Life = 0.4f,
    };

    /// <summary>
    /// Into the next lane: hips drop to the inside, skis on edge, chest stays over the outer ski, then a swing back.
    /// </summary>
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
    {
        Glides = true,
        Next = "freeski_slip",
        Life = 0.3f,
    };

    /// <summary>
    /// She bobs up first, from -0.132 to -0.050, which gives the drop its force. Once down, the
    /// hips give by 0.012 and return, for Tuck -0.400, -0.388, -0.400, so she doesn't freeze. The
    /// last key is `low` itself, where Rise takes over.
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
        {
            Glides = true,
            Life = 0.3f,
            Overlap = 0.6f,
        };

    /// <summary>
    /// Shoots up past the gliding height, hips at -0.020 against Glide's -0.132, and sinks back
    /// into it by 0.55. The key at 0.36 steers only the hips, so chest, arms and head settle in one
    /// sweep from 0.20 to the end.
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
        {
            Glides = true,
            Next = "freeski_slip",
            Life = 0.3f,
        };
}
