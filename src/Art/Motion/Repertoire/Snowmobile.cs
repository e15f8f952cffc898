/*
 * Makes the clips for riding a snowmobile: the bumpy idle loop, curves, ducking, a jump and
 * getting off. Ride fixes hands and feet to the vehicle, and the keys move hips, chest and head
 * around them, so the grip holds through every clip until free_car_end lets go. Curve scales a
 * lean by side and strength, and Steer strings such leans into a clip. The riding clips name
 * free_car_standby as Next, while free_car_end leads to freeski_slip. Bar and Rail must stand
 * above Ride, and Ride above Riding, since static fields are set in the order of the text.
 */
using static SnowTown.Art.Motion.Repertoire.SkiPoses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>On the snowmobile: seat 0.36 m, handlebar 0.68 m high and 0.36 m ahead.</summary>
static class Snowmobile
{
    /// <summary>
    /// Ducking holds from 0.20 to 0.62 with slightly different numbers, so she is not frozen, and
    /// the eyes look up while the head is down. In free_car_end she changes from Ride to Glide in
    /// the air at 0.54, which frees hands and feet from the vehicle; the key at 0.72 names
    /// Parts.Lower, so the skis touch down first and the arms follow by 0.88.
    /// </summary>
    public static Clip[] Clips =>
    [
        Riding,
        Steer("free_car_L", 1),
        Steer("free_car_R", -1),
        Clip.Once(
            "free_car_down",
            new(0, Ride),
            new(0.20f, Ride with
            {
                Hips = new(Up: -0.285f, Forward: -0.13f, Pitch: 34), Chest = new(Pitch: 62), Head = new(Pitch: 32),
                Face = new(Smile: 0.3f, Up: 0.6f),
            }),
            new(0.62f, Ride with
            {
                Hips = new(Up: -0.280f, Forward: -0.13f, Pitch: 33), Chest = new(Pitch: 60), Head = new(Pitch: 28),
                Face = new(Smile: 0.4f, Up: 0.6f),
            }),
            new(0.90f, Ride with { Face = new(Smile: 1) }, Beyond: 0.08f)
        ) with { Glides = true, Next = "free_car_standby" },
        Clip.Once(
            "free_car_jump",
            new(0, Ride),
            new(0.12f, Ride with
            {
                Hips = new(Up: -0.275f, Forward: -0.07f, Pitch: 14), Chest = new(Pitch: 22), Head = new(Pitch: 8),
            }),
            new(0.34f, Ride with
            {
                Hips = new(Up: -0.055f, Forward: -0.05f, Pitch: 22), Chest = new(Pitch: 22), Head = new(Pitch: -4),
                Face = new(Smile: 1),
            }),
            new(0.58f, Ride with
            {
                Hips = new(Up: -0.075f, Forward: -0.06f, Pitch: 24), Chest = new(Pitch: 26), Head = new(Pitch: 6),
                Face = new(Smile: 1),
            }),
            new(0.74f, Ride with
            {
                Hips = new(Up: -0.285f, Forward: -0.075f, Pitch: 18), Chest = new(Pitch: 32), Head = new(Pitch: 20),
                Face = new(Smile: 0.8f, Blink: 0.9f),
            }),
            new(0.92f, Ride with
            {
                Hips = new(Up: -0.235f, Forward: -0.06f, Pitch: 8), Chest = new(Pitch: 10), Head = new(Pitch: -2),
            }),
            new(1.10f, Ride with { Face = new(Smile: 1) })
        ) with { Glides = true, Next = "free_car_standby", Life = 0.2f },
        Clip.Once(
            "free_car_end",
            new(0, Ride),
            new(0.20f, Ride with { Hips = new(Up: -0.275f, Forward: -0.07f, Pitch: 14), Chest = new(Pitch: 22) }),
            new(0.54f, Glide with
            {
                Hips = new(Up: 0.10f, Forward: -0.03f, Pitch: 8), Chest = new(Pitch: 6), Head = new(Pitch: 4),
                Hands = Hand.Reach(0.80f, 0.35f, 0.45f, 0.94f),
                LeftFoot = new(Out: 0.05f, Forward: 0.02f, Lift: 0.24f, Heel: 10),
                RightFoot = new(Out: 0.05f, Forward: -0.04f, Lift: 0.28f, Heel: 24), Face = new(Smile: 1),
            }),
            new(0.72f, Glide with { Hips = new(Up: -0.03f, Pitch: 12), Feet = Foot.Ski with { Lift = 0.005f } }, Parts.Lower),
            new(0.88f, Glide with
            {
                Hips = new(Up: -0.25f, Forward: -0.08f, Pitch: 34), Chest = new(Pitch: 42), Head = new(Pitch: 20),
                Hands = Pole(0.75f, -0.5f, 0.45f, 0.88f),
            }),
            new(1.25f, Glide with { Face = new(Smile: 0.8f) }, Beyond: 0.06f)
        ) with { Glides = true, Next = "freeski_slip" },
    ];

    /// <summary>
    /// Measured from the floor, as the handlebar is, so the hands stay on it however deep the body
    /// bends.
    /// </summary>
    static readonly Hand Bar = new(Anchor.Floor, 0.205f, 0.690f, 0.350f)
    {
        Palm = new(-0.3f, -1, 0),
        Elbow = 26,
        Fingers = Fingers.Grip,
    };

    /// <summary>
    /// Both feet stand 0.13 above the floor and 0.12 forward. Turn and Knee count outwards, so one
    /// value serves both sides.
    /// </summary>
    static readonly Foot Rail = new(Out: 0.065f, Forward: 0.12f, Lift: 0.13f, Turn: 4, Knee: 8);

    /// <summary>
    /// Starts from an empty Pose and not from Glide, so nothing of the skiing stance gets in.
    /// </summary>
    static readonly Pose Ride = new()
    {
        Hips = new(Up: -0.265f, Forward: -0.060f, Pitch: 8),
        Chest = new(Pitch: 14),
        Head = new(Pitch: 2),
        Hands = Bar,
        Feet = Rail,
        Face = new(Smile: 0.7f),
    };

    /// <summary>
    /// The sign of side chooses the direction and its size the strength. Pitch and height do not
    /// scale, so Curve(0) is not Ride: its chest pitch is 17, not 14.
    /// </summary>
    static Pose Curve(float side) =>
        Ride with
        {
            Hips = new(Side: 0.075f * side, Up: -0.262f, Forward: -0.050f, Pitch: 10, Turn: 5 * side, Lean: 9 * side),
            Chest = new(Pitch: 17, Turn: 10 * side, Lean: 22 * side),
            Head = new(Pitch: 4, Turn: 12 * side, Lean: 8 * side),
            Face = new(Smile: 0.9f, Side: 0.5f * side),
        };

    /// <summary>
    /// A small lean the wrong way, the full curve, a small swing past the middle, then Ride. For
    /// side 1 the chest leans -3.3, 22, -4.84 and 0; with -1 all of it is mirrored.
    /// </summary>
    static Clip Steer(string name, float side) =>
        Clip.Once(
            name,
            new(0, Ride),
            new(0.07f, Curve(-0.15f * side)),
            new(0.28f, Curve(side)),
            new(0.50f, Curve(-0.22f * side)),
            new(0.66f, Ride)
        ) with
        {
            Glides = true,
            Next = "free_car_standby",
            Life = 0.3f,
        };

    /// <summary>
    /// Uneven gaps and heights, hips between -0.245 and -0.275, make the ground seem rough and not
    /// like a steady beat. Ride.Hips with { Up = ... } keeps Forward and Pitch; a new(...) there
    /// would drop them to their defaults.
    /// </summary>
    static readonly Clip Riding = Clip.Loop(
        "free_car_standby",
        1.5f,
        new(0, Ride),
        new(0.16f, Ride with { Hips = Ride.Hips with { Up = -0.245f }, Chest = new(Pitch: 12), Head = new(Pitch: 0) }),
        new(0.30f, Ride with { Hips = Ride.Hips with { Up = -0.275f }, Chest = new(Pitch: 17), Head = new(Pitch: 5) }),
        new(0.62f, Ride with { Hips = Ride.Hips with { Up = -0.262f, Side = 0.008f }, Chest = new(Pitch: 14, Lean: 2) }),
        new(0.86f, Ride with
        {
            Hips = Ride.Hips with { Up = -0.250f, Side = 0.004f },
            Chest = new(Pitch: 13),
            Head = new(Pitch: 1, Lean: -2),
        }),
        new(1.02f, Ride with { Hips = Ride.Hips with { Up = -0.272f }, Chest = new(Pitch: 16, Lean: -2), Head = new(Pitch: 4) })
    ) with
    {
        Glides = true,
        Life = 0.3f,
    };
}
