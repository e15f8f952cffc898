/*
 * Makes the clips that follow a ski jump: three landings she stands and four falls, plus the
 * curled-up pose for tumbling. Land builds a landing from a style number, and Falls holds the
 * falls, built once when the type is set up. The landings start on Reaching, and so do three of
 * the falls with changes of their own; the fall on the belly starts from SkiPoses.Flat. The
 * landings close on Out, which is also the pose the falls hand to the SkiFalls helpers for getting
 * up. Rolling stands apart: it computes a pose from an angle, and JumpRun strings several of them
 * into a loop.
 */
using static SnowTown.Art.Motion.Repertoire.JumpPoses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Three good landings and four bad ones, from the moment when the skis touch the snow.</summary>
static class JumpLandings
{
    /// <summary>
    /// The landings are built anew at each access, while the falls are the same objects each time.
    /// The names are jump_landing_0 to jump_landing_2, made from the style number, and
    /// jump_landing_fail_1 to jump_landing_fail_4, written out below.
    /// </summary>
    public static Clip[] Clips =>
    [
        Land(0),
        Land(1),
        Land(2),
        .. Falls,
    ];

    /// <summary>Landing by style: 0 telemark, 1 deep with both hands down and up again, 2 telemark with the fists up.</summary>
    static Clip Land(int style)
    {
        // The deepest point after touchdown. Style 1 bends further forward and replaces the feet,
        // 0.05 and -0.04, so the skis are nearly level. The other styles keep the wide step of
        // Telemark, 0.21 and -0.17, because they rise into that same pose and the feet should not
        // slide on the way.
        var squash =
            style == 1
                ? Telemark with
                {
                    Hips = new(Up: -0.36f, Forward: -0.09f, Pitch: 42),
                    Chest = new(Pitch: 52),
                    Head = new(Pitch: 26),
                    Hands = Hand.Reach(0.85f, -0.65f, 0.35f, 0.93f),
                    LeftFoot = Foot.Ski with { Forward = 0.05f },
                    RightFoot = Foot.Ski with { Forward = -0.04f },
                }
                : Telemark with
                {
                    Hips = new(Up: -0.375f, Forward: -0.02f, Pitch: 30),
                    Chest = new(Pitch: 36, Lean: 3),
                    Head = new(Pitch: 12),
                    Hands = Hand.Reach(1, -0.30f, 0.25f, 0.94f) with { Palm = Hand.Down, Fingers = Fingers.Open },
                    Face = new(Smile: 0.1f) { Effort = 0.8f },
                };
        // The pose she shows once she has come up again. Style 1 stands up into Out with her arms
        // spread, style 2 keeps the telemark step and throws up her fists, and other numbers get
        // the plain Telemark. The number is not checked: Land(3) would move like style 0 under the
        // name jump_landing_3.
        var hold =
            style == 1 ? Out with { Hands = Hand.Reach(0.9f, 0.1f, 0.3f, 0.96f) with { Fingers = Fingers.Open } }
            : style == 2
                ? Telemark with
                {
                    Chest = new(Pitch: -4),
                    Head = new(Pitch: -8),
                    LeftHand = Hand.Reach(0.55f, 1, 0.15f, 0.97f) with { Fingers = Fingers.Fist },
                    RightHand = Hand.Reach(0.75f, 0.55f, 0.3f, 0.90f) with { Fingers = Fingers.Fist },
                    Face = new(Smile: 1),
                }
            : Telemark;
        // Having squash at both 0.10 and 0.20 holds her down for a moment before she rises. The
        // key at 1.20 is worked out from hold, so it suits each style: the hips sink by 0.012,
        // from -0.175 to -0.187 in a telemark and from -0.050 to -0.062 in style 1. Out comes
        // last, which is the pose jump_glide holds.
        return Clip.Once(
            $"jump_landing_{style}",
            new(0, Reaching),
            new(0.10f, squash),
            new(0.20f, squash),
            new(0.60f, hold, Beyond: 0.10f),
            new(1.20f, hold with
            {
                Hips = hold.Hips with { Up = hold.Hips.Up - 0.012f, Side = 0.012f },
                Chest = hold.Chest with { Lean = -3 },
            }),
            new(1.6f, Out)
        ) with
        {
            Glides = true,
        };
    }

    /// <summary>
    /// Each fall has hand-made keys for the impact, followed by keys from SkiFalls for shaking her
    /// head and getting up. The first argument of those helpers carries on the times of the list:
    /// in the first fall 0.95 is followed by 1.05 and 1.95. If an impact is made longer, move these
    /// numbers along with it. The pose given to ShakeHead is the one she lies or sits in, so it has
    /// to match the keys before it, and the helper for getting up has to suit it too: sitting after
    /// SatDown, belly after Flat. The first fall sets Glides, the others don't.
    /// </summary>
    static readonly Clip[] Falls =
    [
        // 1: landed tilted - one ski in the air, arms row, over it goes to the side
        Clip.Once(
            "jump_landing_fail_1",
            [
                new(0, Reaching with
                {
                    Hips = new(Side: 0.05f, Up: -0.04f, Pitch: 18, Lean: 12), Chest = new(Pitch: 16, Lean: 16),
                }),
                new(0.2f, Reaching with
                {
                    Face = new(Smile: 0) { Surprised = 1 }, Hips = new(Side: 0.10f, Up: -0.16f, Pitch: 12, Lean: 20),
                    Chest = new(Pitch: 14, Turn: 10, Lean: -12), Head = new(Pitch: 14),
                    LeftHand = Hand.Reach(0.9f, 0.7f, 0.1f, 0.96f), RightHand = Hand.Reach(1, -0.3f, 0.2f, 0.96f),
                    LeftFoot = Foot.Ski with { Forward = 0.04f, Roll = 14 },
                    RightFoot = Foot.Ski with { Out = 0.14f, Lift = 0.18f, Roll = 18 },
                }),
                new(0.43f, Reaching with
                {
                    Hips = new(Side: 0.02f, Up: -0.12f, Pitch: 8, Lean: -14), Chest = new(Pitch: 12, Turn: -10, Lean: 16),
                    Head = new(Pitch: 12), RightHand = Hand.Reach(0.9f, 0.7f, 0.1f, 0.96f),
                    LeftHand = Hand.Reach(1, -0.3f, 0.2f, 0.96f),
                    LeftFoot = Foot.Ski with { Out = 0.12f, Lift = 0.16f, Roll = 16 },
                    RightFoot = Foot.Ski with { Roll = 12 },
                }),
                new(0.73f, SkiPoses.SatDown with
                {
                    Hips = SkiPoses.SatDown.Hips with { Side = 0.06f, Lean = 12 }, Chest = new(Pitch: 8, Turn: 8, Lean: 22),
                    Head = new(Pitch: 18, Lean: 6), Face = new(Smile: 0) { Ouch = 1 },
                }),
                new(0.95f, SkiPoses.SatDown),
                .. SkiFalls.ShakeHead(1.05f, SkiPoses.SatDown),
                .. SkiFalls.GetUpFromSitting(1.95f, 1.1f, Out),
            ]
        ) with { Glides = true },
        // 2: missed the take-off - sits down on the tails at once and slides
        Clip.Once(
            "jump_landing_fail_2",
            [
                new(0, Reaching with { Chest = new(Pitch: -6) }),
                new(0.18f, SkiPoses.SatDown with
                {
                    Hips = new(Up: -0.40f, Forward: -0.18f, Pitch: -14), Chest = new(Pitch: -6),
                    Hands = Hand.Reach(0.85f, 0.55f, 0.3f, 0.95f), LeftFoot = SkiPoses.SatDown.LeftFoot with { Lift = 0.14f },
                    RightFoot = SkiPoses.SatDown.RightFoot with { Lift = 0.18f }, Face = new(Smile: 0.3f),
                }),
                new(0.36f, SkiPoses.SatDown with
                {
                    Chest = new(Pitch: 16), Head = new(Pitch: 24), Face = new(Smile: 0) { Ouch = 1 },
                }),
                new(0.52f, SkiPoses.SatDown with
                {
                    Hips = SkiPoses.SatDown.Hips with { Up = -0.595f },
                    LeftFoot = SkiPoses.SatDown.LeftFoot with { Lift = 0.07f },
                    RightFoot = SkiPoses.SatDown.RightFoot with { Lift = 0.05f },
                }, Parts.Lower),
                new(0.70f, SkiPoses.SatDown),
                .. SkiFalls.ShakeHead(0.95f, SkiPoses.SatDown),
                .. SkiFalls.GetUpFromSitting(1.9f, 1.1f, Out),
            ]),
        // 3: too far forwards - flat on the belly
        Clip.Once(
            "jump_landing_fail_3",
            [
                new(0, SkiPoses.Flat with
                {
                    Hips = new(Up: -0.36f, Forward: 0.10f, Pitch: 68), Chest = new(Pitch: 74), Head = new(Pitch: 36),
                    LeftFoot = new(Forward: -0.36f, Lift: 0.16f, Heel: 60),
                    RightFoot = new(Out: 0.03f, Forward: -0.30f, Lift: 0.24f, Heel: 80),
                }),
                new(0.18f, SkiPoses.Flat with
                {
                    LeftFoot = SkiPoses.Flat.LeftFoot with { Lift = 0.26f, Heel = 150, Forward = -0.62f },
                    RightFoot = SkiPoses.Flat.RightFoot with { Lift = 0.34f, Heel = 165, Forward = -0.58f },
                }),
                new(0.4f, SkiPoses.Flat),
                new(0.98f, SkiPoses.Flat),
                new(1.28f, SkiPoses.Flat with
                {
                    Chest = new(Pitch: 68), Head = new(Pitch: 28),
                    Hands = Hand.Reach(0.50f, -0.20f, 0.80f, 0.85f) with { Palm = Hand.Down }, Face = new(Smile: 0, Up: 0.4f),
                }),
                .. SkiFalls.ShakeHead(1.3f, SkiPoses.Flat with { Head = new(Pitch: 28) }),
                .. SkiFalls.GetUpFromBelly(2.08f, 1.1f, Out),
            ]),
        // 4: too far back - on the seat, legs in the air
        Clip.Once(
            "jump_landing_fail_4",
            [
                new(0, Reaching with
                {
                    Hips = new(Up: -0.14f, Forward: -0.10f, Pitch: -10), Chest = new(Pitch: -22), Head = new(Pitch: 4),
                    Hands = Hand.Reach(0.85f, 0.75f, 0.1f, 0.96f),
                    LeftFoot = Foot.Ski with { Forward = 0.18f, Lift = 0.03f, Heel = -20 },
                    RightFoot = Foot.Ski with { Forward = 0.13f, Lift = 0.01f, Heel = -16 },
                }),
                new(0.22f, SkiPoses.SatDown with
                {
                    Hips = SkiPoses.SatDown.Hips with { Pitch = -34 }, Chest = new(Pitch: -44), Head = new(Pitch: -14),
                    LeftFoot = new(Out: 0.06f, Forward: 0.22f, Lift: 0.40f, Heel: -50),
                    RightFoot = new(Out: 0.05f, Forward: 0.16f, Lift: 0.46f, Heel: -58), Face = new(Smile: 0) { Ouch = 1 },
                }),
                new(0.5f, SkiPoses.SatDown with { Chest = new(Pitch: 10), Head = new(Pitch: 16) }),
                new(0.71f, SkiPoses.SatDown),
                .. SkiFalls.ShakeHead(0.86f, SkiPoses.SatDown),
                .. SkiFalls.GetUpFromSitting(1.86f, 1.1f, Out),
            ]),
    ];

    /// <summary>Curled up like a snowball, turned forwards by this angle.</summary>
    public static Pose Rolling(float turn)
    {
        // The feet stay where they are, seen from the hips: both go around the middle of the ball.
        var (s, c) = MathF.SinCos(turn * MathF.PI / 180);
        // The hips travel on a circle of radius 0.10 around a point at height -0.33. At 0 degrees
        // they are at the bottom, -0.43, at 90 and 270 half way, and at 180 at the top, -0.23.
        var up = -0.33f - 0.10f * c;
        // The level half of the same circle: 0 at 0 degrees, -0.10 at 90, 0 again at 180 and 0.10
        // at 270. It must use the same radius as the height, or the path becomes an oval.
        var forward = -0.10f * s;
        // Where the feet are from the hips when turn is 0: 0.27 below and 0.17 ahead. The pose
        // turns this offset by the angle, so the distance between hips and feet stays the same all
        // the way round and the legs keep their bend.
        const float below = -0.27f,
            ahead = 0.17f;
        // The whole turn goes into hips, chest, head and heel alike, each with a fixed extra, so
        // chest stays 42 degrees beyond hips and head 26 beyond chest: the curl never opens. The
        // foot position is that of the hips plus the turned offset plus a constant shift. At 0
        // degrees this gives Forward 0.098 and Lift 0.013, at 90 it gives -0.442 and 0.213, and at
        // 180 it gives -0.242 and 0.753.
        return new()
        {
            Hips = new(Up: up, Forward: forward, Pitch: turn + 10),
            Chest = new(Pitch: turn + 52),
            Head = new(Pitch: turn + 78),
            Face = new(Blink: 1),
            Hands = Hand.Reach(0.30f, -0.60f, 0.75f, 0.80f),
            Feet = new(
                Out: -0.02f, Forward: forward + below * s + ahead * c - 0.072f, Lift: 0.713f + up + below * c - ahead * s,
                Turn: 4, Heel: turn + 30, Knee: 4),
        };
    }
}
