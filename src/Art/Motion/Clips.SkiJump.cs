/*
 * Builds the named clips for ski jumping out of poses set at times in seconds. A few base poses
 * are varied for the single keys, so a change to one shows in the clips built on it. Static fields
 * are filled in the order written, so a pose must stand above the fields that read it. Reading
 * Clips joins clips written in place, those from Leaning and Land, the ready-made Falls and a
 * cheer from Skiing. Clips meet in shared poses: landings end in Out and falls close to it, where
 * jump_stop begins.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion;

/// <summary>The jumping hill, from the start bar to the cheering. The game moves and tilts her with the hill.</summary>
static class Jumping
{
    /// <summary>
    /// Measured from the hips, so the grip goes along when a key shifts them: jump_ready moves the
    /// hips from Forward -0.130 to -0.115, and the hands follow by the same 0.015 without a value
    /// of their own. Keys that bend just the chest or head leave the hands on the bar. It has to
    /// stand above OnTheBar, which reads it while the static fields are being filled.
    /// </summary>
    static readonly Hand OnBar = new(Anchor.Hips, 0.195f, -0.070f, -0.020f)
    {
        Palm = Hand.Down,
        Elbow = 14,
        Fingers = Fingers.Grip,
    };

    /// <summary>Sitting on the start bar, 0.50 m above the track.</summary>
    static readonly Pose OnTheBar = new()
    {
        Hips = new(Up: -0.150f, Forward: -0.130f, Pitch: 2),
        Chest = new(Pitch: 6),
        Head = new(Pitch: 5),
        Hands = OnBar,
        LeftFoot = Foot.Ski with { Forward = 0.16f, Knee = 3 },
        RightFoot = Foot.Ski with { Forward = 0.13f, Knee = 3 },
        Face = new(Smile: 0.3f),
    };

    /// <summary>
    /// The run-up stance, taken from SkiCrouch with hips, chest, head and hands replaced; feet and
    /// face stay as SkiCrouch has them. jump_running_start ends on it at 0.98 s and jump_running
    /// opens with it, so a change here moves both sides of that joint together. The loop rocks the
    /// hips between Up -0.205 and -0.175 around the -0.185 set here, and those numbers have to move
    /// along with it.
    /// </summary>
    static readonly Pose Upright = SkiCrouch with
    {
        Hips = new(Up: -0.185f, Forward: -0.065f, Pitch: 40),
        Chest = new(Pitch: 56),
        Head = new(Pitch: 16),
        Hands = Hand.Reach(0.42f, -0.95f, -0.10f, 0.95f) with { Palm = Hand.In },
    };

    /// <summary>
    /// The sign of s picks the side, its size the strength; jump_fly_left passes positive values,
    /// jump_fly_right negative ones. Side, Turn, Lean and Roll scale with s while Pitch stays, so
    /// she tips over without folding up. At s = 1 the hips lean 11 and the chest 13, the left foot
    /// is at Out -0.025 and the right at 0.035; at -1 the feet swap these values. The hands don't
    /// scale but switch at zero, one reaching down and the other out wide, and zero itself takes
    /// the branch of the negative values.
    /// </summary>
    static Pose Balance(float s) =>
        SkiFlight with
        {
            Hips = SkiFlight.Hips with { Side = 0.030f * s, Turn = 4 * s, Lean = 11 * s },
            Chest = new(Pitch: 57, Turn: 3 * s, Lean: 13 * s),
            Head = new(Pitch: 10, Turn: 3 * s, Lean: -3 * s),
            LeftHand =
                s > 0
                    ? Hand.Reach(0.45f, -1, 0.10f, 0.96f) with { Palm = Hand.In, Fingers = Fingers.Open }
                    : Hand.Reach(0.95f, -0.50f, 0.05f, 0.97f) with { Palm = Hand.Down, Fingers = Fingers.Open },
            RightHand =
                s > 0
                    ? Hand.Reach(0.95f, -0.50f, 0.05f, 0.97f) with { Palm = Hand.Down, Fingers = Fingers.Open }
                    : Hand.Reach(0.45f, -1, 0.10f, 0.96f) with { Palm = Hand.In, Fingers = Fingers.Open },
            LeftFoot = SkiFlight.LeftFoot with { Out = 0.005f - 0.03f * s, Roll = 9 * s },
            RightFoot = SkiFlight.RightFoot with { Out = 0.005f + 0.03f * s, Roll = -9 * s },
            Face = new(Smile: 0, Side: 0.4f * s) { Effort = 0.6f },
        };

    /// <summary>
    /// Sways around the full lean instead of freezing in it: the factors 1, 1.12, 0.85 and 1.05
    /// make the hips lean 11, 12.32, 9.35 and 11.55 for s = 1. They are positive, so the hands stay
    /// in one branch of Balance; a factor below zero would swap the arms in the middle of the clip.
    /// The last key is at 0.95 s, which leaves 0.35 s of the 1.3 s for the way back to the first.
    /// </summary>
    static Clip Leaning(string name, float s) =>
        Clip.Loop(
            name,
            1.3f,
            new(0, Balance(s)),
            new(0.30f, Balance(1.12f * s)),
            new(0.62f, Balance(0.85f * s)),
            new(0.95f, Balance(1.05f * s))
        ) with
        { Glides = true, Life = 0.2f };

    /// <summary>One ski ahead, arms wide, knee low: how the judges like it.</summary>
    static readonly Pose Telemark = new()
    {
        Hips = new(Up: -0.175f, Forward: 0.02f, Pitch: 10),
        Chest = new(Pitch: 10),
        Head = new(Pitch: 4),
        Hands = Hand.Reach(1, -0.02f, 0.12f, 0.97f) with { Palm = Hand.Down, Fingers = Fingers.Open },
        LeftFoot = Foot.Ski with { Forward = 0.21f },
        RightFoot = Foot.Ski with { Forward = -0.17f },
        Face = new(Smile: 0.7f),
    };

    /// <summary>
    /// The moment before touching down: hips high, both skis lifted 0.02, one a little ahead, eyes
    /// down. Land and the first and fourth fall pass through it at about 0.25 s, the second fall
    /// starts from it, and jump_missed varies it in its four keys. Variants that write Hips =
    /// new(...) take nothing from the hips set here: a value they leave out, such as Forward in the
    /// first fall, becomes the constructor's default.
    /// </summary>
    static readonly Pose Reaching = new()
    {
        Hips = new(Up: -0.045f, Forward: 0.03f, Pitch: 22),
        Chest = new(Pitch: 20),
        Head = new(Pitch: 18),
        Hands = Hand.Reach(0.95f, 0.10f, 0.20f, 0.95f) with { Palm = Hand.Down, Fingers = Fingers.Open },
        LeftFoot = Foot.Ski with { Forward = 0.10f, Lift = 0.02f, Heel = -3 },
        RightFoot = Foot.Ski with { Forward = -0.05f, Lift = 0.02f, Heel = 3 },
        Face = new(Smile: 0.3f, Up: -0.5f),
    };

    /// <summary>
    /// Where the hill's landings meet: Land ends on it, style 1 holds a variant of it, the falls
    /// pass it as the end pose of getting up, and jump_stop starts from it. GetUpFromSitting and
    /// GetUpFromBelly put their own feet and face over it, so a fall ends near Out and not exactly
    /// on it. The feet come from Skiing.Glide, and reading that field makes the runtime fill
    /// Skiing's static fields first.
    /// </summary>
    static readonly Pose Out = Skiing.Glide with
    {
        Hips = new(Up: -0.050f, Forward: -0.02f, Pitch: 10),
        Chest = new(Pitch: 12),
        Head = new(Pitch: 0),
        Hands = Hand.Reach(0.75f, -0.65f, 0.35f, 0.92f),
        Face = new(Smile: 0.9f),
    };

    /// <summary>Landing by style: 0 telemark, 1 deep with both hands down and up again, 2 telemark with the fists up.</summary>
    static Clip Land(int style)
    {
        // The deepest point, reached at 0.42 s. Style 1 folds up: hips down to Up -0.36, chest at
        // 52, feet almost level at 0.05 and -0.04. Styles 0 and 2 share the other branch, which
        // keeps Telemark's wide step of 0.21 and -0.17 and sinks to -0.285, so these two differ
        // only from the hold on. What a branch leaves out, such as the smile in style 1, comes
        // from Telemark.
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
                    Hips = new(Up: -0.285f, Forward: 0.015f, Pitch: 16),
                    Chest = new(Pitch: 18, Lean: 3),
                    Head = new(Pitch: 14),
                    Hands = Hand.Reach(1, -0.30f, 0.25f, 0.94f) with { Palm = Hand.Down, Fingers = Fingers.Open },
                    Face = new(Smile: 0.1f) { Effort = 0.8f },
                };
        // What she shows from 0.76 to 1.45 s. Style 1 stands up into Out with the arms wide, style
        // 2 keeps the telemark step but lifts chest, head and fists, and whatever is left is plain
        // Telemark. So 0 has no test of its own, and a new style needs a branch here, or it would
        // be a telemark under a new name.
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
        // Flight, reach, squash, hold and run-out have the same times in the three styles, so
        // these clips all last 2.0 s. The key at 1.45 s repeats the hold with the hips 0.012
        // lower, for example -0.175 to -0.187 in style 0, a little to the side and with the chest
        // leaning; without it one pose would be held for 0.7 s. The drift is worked out from hold,
        // so it fits the height of the style in use.
        return Clip.Once(
            $"jump_landing_{style}",
            new(0, SkiFlight),
            new(0.26f, Reaching),
            new(0.42f, squash),
            new(0.76f, hold, Beyond: 0.06f),
            new(1.45f, hold with
            {
                Hips = hold.Hips with { Up = hold.Hips.Up - 0.012f, Side = 0.012f },
                Chest = hold.Chest with { Lean = -3 },
            }),
            new(2.0f, Out)
        ) with
        { Glides = true };
    }

    /// <summary>
    /// Built once, while the static fields are filled. The four share a pattern: the tumble, five
    /// keys of ShakeHead, then getting up into Out. ShakeHead covers 0.48 s, so what follows has to
    /// start later: the first fall shakes from 1.3 to 1.78 s and gets up from 2.2 to 3.3 s. Falls
    /// that end in SatDown use GetUpFromSitting, the one in Flat uses GetUpFromBelly. The third
    /// shakes around head pitch 28 instead of Flat's 62, because the key before has already lifted
    /// the head.
    /// </summary>
    static readonly Clip[] Falls =
    [
        // 1: landed tilted - one ski in the air, arms row, over it goes to the side
        Clip.Once(
            "jump_landing_fail_1",
            [
                new(0, SkiFlight),
                new(0.25f, Reaching with
                {
                    Hips = new(Side: 0.05f, Up: -0.04f, Pitch: 18, Lean: 12), Chest = new(Pitch: 16, Lean: 16),
                }),
                new(0.45f, Reaching with
                {
                    Face = new(Smile: 0) { Surprised = 1 }, Hips = new(Side: 0.10f, Up: -0.16f, Pitch: 12, Lean: 20),
                    Chest = new(Pitch: 14, Turn: 10, Lean: -12), Head = new(Pitch: 14),
                    LeftHand = Hand.Reach(0.9f, 0.7f, 0.1f, 0.96f), RightHand = Hand.Reach(1, -0.3f, 0.2f, 0.96f),
                    LeftFoot = Foot.Ski with { Forward = 0.04f, Roll = 14 },
                    RightFoot = Foot.Ski with { Out = 0.14f, Lift = 0.18f, Roll = 18 },
                }),
                new(0.68f, Reaching with
                {
                    Hips = new(Side: 0.02f, Up: -0.12f, Pitch: 8, Lean: -14), Chest = new(Pitch: 12, Turn: -10, Lean: 16),
                    Head = new(Pitch: 12), RightHand = Hand.Reach(0.9f, 0.7f, 0.1f, 0.96f),
                    LeftHand = Hand.Reach(1, -0.3f, 0.2f, 0.96f),
                    LeftFoot = Foot.Ski with { Out = 0.12f, Lift = 0.16f, Roll = 16 },
                    RightFoot = Foot.Ski with { Roll = 12 },
                }),
                new(0.98f, Skiing.SatDown with
                {
                    Hips = Skiing.SatDown.Hips with { Side = 0.06f, Lean = 12 }, Chest = new(Pitch: 8, Turn: 8, Lean: 22),
                    Head = new(Pitch: 18, Lean: 6), Face = new(Smile: 0) { Ouch = 1 },
                }),
                new(1.2f, Skiing.SatDown),
                .. Skiing.ShakeHead(1.3f, Skiing.SatDown),
                .. Skiing.GetUpFromSitting(2.2f, 1.1f, Out),
            ]
        ) with { Glides = true },
        // 2: missed the take-off - sits down on the tails at once and slides
        Clip.Once(
            "jump_landing_fail_2",
            [
                new(0, Reaching with { Chest = new(Pitch: -6) }),
                new(0.18f, Skiing.SatDown with
                {
                    Hips = new(Up: -0.40f, Forward: -0.18f, Pitch: -14), Chest = new(Pitch: -6),
                    Hands = Hand.Reach(0.85f, 0.55f, 0.3f, 0.95f), LeftFoot = Skiing.SatDown.LeftFoot with { Lift = 0.14f },
                    RightFoot = Skiing.SatDown.RightFoot with { Lift = 0.18f }, Face = new(Smile: 0.3f),
                }),
                new(0.36f, Skiing.SatDown with
                {
                    Chest = new(Pitch: 16), Head = new(Pitch: 24), Face = new(Smile: 0) { Ouch = 1 },
                }),
                new(0.52f, Skiing.SatDown with
                {
                    Hips = Skiing.SatDown.Hips with { Up = -0.595f },
                    LeftFoot = Skiing.SatDown.LeftFoot with { Lift = 0.07f },
                    RightFoot = Skiing.SatDown.RightFoot with { Lift = 0.05f },
                }, Parts.Lower),
                new(0.70f, Skiing.SatDown),
                .. Skiing.ShakeHead(0.95f, Skiing.SatDown),
                .. Skiing.GetUpFromSitting(1.9f, 1.1f, Out),
            ]
        ),
        // 3: too far forwards - flat on the belly
        Clip.Once(
            "jump_landing_fail_3",
            [
                new(0, SkiFlight),
                new(0.22f, Skiing.Flat with
                {
                    Hips = new(Up: -0.36f, Forward: 0.10f, Pitch: 68), Chest = new(Pitch: 74), Head = new(Pitch: 36),
                    LeftFoot = new(Forward: -0.36f, Lift: 0.16f, Heel: 60),
                    RightFoot = new(Out: 0.03f, Forward: -0.30f, Lift: 0.24f, Heel: 80),
                }),
                new(0.40f, Skiing.Flat with
                {
                    LeftFoot = Skiing.Flat.LeftFoot with { Lift = 0.26f, Heel = 150, Forward = -0.62f },
                    RightFoot = Skiing.Flat.RightFoot with { Lift = 0.34f, Heel = 165, Forward = -0.58f },
                }),
                new(0.62f, Skiing.Flat),
                new(1.2f, Skiing.Flat),
                new(1.5f, Skiing.Flat with
                {
                    Chest = new(Pitch: 68), Head = new(Pitch: 28),
                    Hands = Hand.Reach(0.50f, -0.20f, 0.80f, 0.85f) with { Palm = Hand.Down }, Face = new(Smile: 0, Up: 0.4f),
                }),
                .. Skiing.ShakeHead(1.52f, Skiing.Flat with { Head = new(Pitch: 28) }),
                .. Skiing.GetUpFromBelly(2.3f, 1.1f, Out),
            ]
        ),
        // 4: too far back - on the seat, legs in the air
        Clip.Once(
            "jump_landing_fail_4",
            [
                new(0, SkiFlight),
                new(0.24f, Reaching with
                {
                    Hips = new(Up: -0.14f, Forward: -0.10f, Pitch: -10), Chest = new(Pitch: -22), Head = new(Pitch: 4),
                    Hands = Hand.Reach(0.85f, 0.75f, 0.1f, 0.96f),
                    LeftFoot = Foot.Ski with { Forward = 0.18f, Lift = 0.03f, Heel = -20 },
                    RightFoot = Foot.Ski with { Forward = 0.13f, Lift = 0.01f, Heel = -16 },
                }),
                new(0.46f, Skiing.SatDown with
                {
                    Hips = Skiing.SatDown.Hips with { Pitch = -34 }, Chest = new(Pitch: -44), Head = new(Pitch: -14),
                    LeftFoot = new(Out: 0.06f, Forward: 0.22f, Lift: 0.40f, Heel: -50),
                    RightFoot = new(Out: 0.05f, Forward: 0.16f, Lift: 0.46f, Heel: -58), Face = new(Smile: 0) { Ouch = 1 },
                }),
                new(0.74f, Skiing.SatDown with { Chest = new(Pitch: 10), Head = new(Pitch: 16) }),
                new(0.95f, Skiing.SatDown),
                .. Skiing.ShakeHead(1.1f, Skiing.SatDown),
                .. Skiing.GetUpFromSitting(2.1f, 1.1f, Out),
            ]
        ),
    ];

    /// <summary>Curled up like a snowball, turned forwards by this angle.</summary>
    static Pose Rolling(float turn)
    {
        // The feet stay where they are, seen from the hips: both go around the middle of the ball.
        var (s, c) = MathF.SinCos(turn * MathF.PI / 180);
        // The hips go round a circle of radius 0.10 about the height -0.33: at 0 degrees Up is
        // -0.43 and Forward 0, at 90 they are -0.33 and -0.10, at 180 Up is -0.23. The feet add to
        // these two values, so both have to use the same sine and cosine, or the ball would come
        // apart.
        float up = -0.33f - 0.10f * c,
            forward = -0.10f * s;
        // The feet seen from the hips at turn 0: 0.27 below and 0.17 ahead. The pose turns this
        // offset by the angle, forwards as below * s + ahead * c and upwards as below * c - ahead
        // * s, so its length stays the same all the way round.
        const float below = -0.27f,
            ahead = 0.17f;
        // The pitches add the turn to a fixed curl, so the chest stays 42 ahead of the hips and
        // the head 26 ahead of the chest, and she rolls as one piece. At turn 0 the feet come to
        // Forward 0.17 - 0.072 = 0.098 and Lift 0.713 - 0.43 - 0.27 = 0.013; at 180 to Forward
        // -0.242 and Lift 0.713 - 0.23 + 0.27 = 0.753. Of the six angles in jump_tumble, 0 gives
        // the lowest feet.
        return new()
        {
            Hips = new(Up: up, Forward: forward, Pitch: turn + 10),
            Chest = new(Pitch: turn + 52),
            Head = new(Pitch: turn + 78),
            Face = new(Blink: 1),
            Hands = Hand.Reach(0.30f, -0.60f, 0.75f, 0.80f),
            Feet = new(
                Out: -0.02f,
                Forward: forward + below * s + ahead * c - 0.072f,
                Lift: 0.713f + up + below * c - ahead * s,
                Turn: 4,
                Heel: turn + 30,
                Knee: 4
            ),
        };
    }

    /// <summary>
    /// Each read makes a new array and builds the clips written here anew, while Falls gives the
    /// same four. Next refers to jump_running and jump_fly as text, so a renamed clip has to be
    /// renamed there too. Poses are matched by hand at the joints: jump_take_off starts from the
    /// hips that jump_table reaches at 0.25 s and ends in SkiFlight, where jump_fly begins. The six
    /// poses of jump_tumble, 0 to 300 degrees, are 0.15 s apart and fill the 0.9 s; the next step,
    /// 360, has the sine and cosine of 0.
    /// </summary>
    public static Clip[] Clips =>
        [
            Clip.Loop(
                "jump_standby",
                5.0f,
                new(0, OnTheBar),
                new(1.5f, OnTheBar with
                {
                    Chest = new(Pitch: 4, Turn: 9), Head = new(Pitch: 12, Turn: 18, Lean: 3),
                    Face = new(Smile: 0.2f, Side: 0.5f, Up: -0.5f),
                }),
                new(2.4f, OnTheBar with
                {
                    Chest = new(Pitch: 0, Shrug: 9), Head = new(Pitch: -3), Face = new(Smile: 0, Blink: 0.8f),
                }),
                new(3.3f, OnTheBar with { Chest = new(Pitch: 10), Head = new(Pitch: 9), Face = new(Smile: 0.2f, Up: -0.4f) }),
                new(4.2f, OnTheBar with { Head = new(Pitch: 3, Turn: -7, Lean: -5) })
            ) with { Glides = true },
            Clip.Once(
                "jump_pose",
                new(0, OnTheBar),
                new(0.18f, OnTheBar with { Chest = new(Pitch: 10), Head = new(Pitch: 12) }),
                new(0.50f, OnTheBar with
                {
                    Chest = new(Pitch: 0, Turn: 5, Lean: 6), Head = new(Pitch: -3, Lean: -9),
                    RightHand = Hand.Reach(1.05f, 0.85f, 0.3f, 0.93f) with { Palm = Hand.Front, Fingers = Fingers.Open },
                    Face = new(Smile: 1),
                }, Beyond: 0.08f),
                new(0.76f, OnTheBar with
                {
                    RightHand = Hand.Reach(0.66f, 0.85f, 0.3f, 0.93f) with { Palm = Hand.Front, Fingers = Fingers.Open },
                }, Parts.RightHand),
                new(0.98f, OnTheBar with
                {
                    RightHand = Hand.Reach(1.12f, 0.85f, 0.3f, 0.93f) with { Palm = Hand.Front, Fingers = Fingers.Open },
                }, Parts.RightHand),
                new(1.22f, OnTheBar with
                {
                    RightHand = Hand.Reach(0.70f, 0.85f, 0.3f, 0.93f) with { Palm = Hand.Front, Fingers = Fingers.Open },
                    Head = new(Pitch: -4, Lean: -12), Chest = new(Pitch: 0, Turn: 4, Lean: 7), Face = new(Smile: 1),
                }),
                new(1.9f, OnTheBar with { Face = new(Smile: 0.6f) })
            ) with { Glides = true },
            Clip.Loop(
                "jump_ready",
                2.4f,
                new(0, OnTheBar with { Chest = new(Pitch: 16), Head = new(Pitch: 4), Face = new(Smile: 0) }),
                new(0.6f, OnTheBar with
                {
                    Hips = OnTheBar.Hips with { Forward = -0.115f }, Chest = new(Pitch: 20), Head = new(Pitch: 5),
                    Face = new(Smile: 0),
                }),
                new(1.2f, OnTheBar with { Chest = new(Pitch: 13), Head = new(Pitch: 2), Face = new(Smile: 0.1f) }),
                new(1.8f, OnTheBar with
                {
                    Hips = OnTheBar.Hips with { Forward = -0.118f }, Chest = new(Pitch: 19), Head = new(Pitch: 5),
                    Face = new(Smile: 0),
                })
            ) with { Glides = true },
            Clip.Once(
                "jump_running_start",
                new(0, OnTheBar with { Chest = new(Pitch: 16) }),
                new(0.20f, OnTheBar with
                {
                    Hips = new(Up: -0.150f, Forward: -0.165f, Pitch: 0), Chest = new(Pitch: 4), Head = new(Pitch: 6),
                }),
                new(0.46f, Upright with
                {
                    Hips = new(Up: -0.130f, Forward: 0.045f, Pitch: 26), Chest = new(Pitch: 30), Head = new(Pitch: 6),
                    Hands = Hand.Reach(0.40f, -0.90f, -0.52f, 0.98f), Feet = Foot.Ski,
                }),
                new(0.72f, Upright with { Hands = Hand.Reach(0.45f, -0.60f, 0.65f, 0.90f) }),
                new(0.98f, Upright)
            ) with { Glides = true, Next = "jump_running" },
            Clip.Loop(
                "jump_running",
                1.2f,
                new(0, Upright),
                new(0.18f, Upright with
                {
                    Hips = Upright.Hips with { Up = -0.205f }, Chest = new(Pitch: 58), Head = new(Pitch: 17),
                }),
                new(0.42f, Upright with { Hips = Upright.Hips with { Up = -0.175f, Side = 0.006f } }),
                new(0.72f, Upright with { Hips = Upright.Hips with { Up = -0.200f, Side = -0.004f }, Chest = new(Pitch: 58) }),
                new(0.95f, Upright with { Hips = Upright.Hips with { Up = -0.180f } })
            ) with { Glides = true, Life = 0.2f },
            Clip.Loop(
                "jump_running_crouch",
                0.9f,
                new(0, SkiCrouch),
                new(0.14f, SkiCrouch with { Hips = SkiCrouch.Hips with { Up = -0.342f }, Head = new(Pitch: 32) }),
                new(0.34f, SkiCrouch with { Hips = SkiCrouch.Hips with { Up = -0.326f, Side = 0.004f } }),
                new(0.56f, SkiCrouch with { Hips = SkiCrouch.Hips with { Up = -0.340f }, Head = new(Pitch: 31) }),
                new(0.74f, SkiCrouch with { Hips = SkiCrouch.Hips with { Up = -0.328f, Side = -0.003f } })
            ) with { Glides = true, Life = 0.1f },
            Clip.Once(
                "jump_table",
                new(0, SkiCrouch),
                new(0.25f, SkiCrouch with
                {
                    Hips = new(Up: -0.370f, Forward: -0.120f, Pitch: 64), Head = new(Pitch: 24),
                    Face = new(Smile: 0, Up: 0.6f),
                }),
                new(0.6f, SkiCrouch with
                {
                    Hips = new(Up: -0.376f, Forward: -0.118f, Pitch: 64), Head = new(Pitch: 22),
                    Face = new(Smile: 0, Up: 0.6f),
                })
            ) with { Glides = true, Life = 0.1f },
            Clip.Once(
                "jump_take_off",
                new(0, SkiCrouch with { Hips = new(Up: -0.370f, Forward: -0.120f, Pitch: 64) }),
                new(0.15f, SkiCrouch with
                {
                    Hips = new(Up: -0.090f, Forward: 0.08f, Pitch: 26), Chest = new(Pitch: 38), Head = new(Pitch: 6),
                    Face = new(Smile: 0) { Effort = 1 },
                }),
                new(0.30f, SkiFlight with
                {
                    Hips = new(Up: -0.045f, Forward: 0.20f, Pitch: 32), Chest = new(Pitch: 42), Head = new(Pitch: 4),
                    Hands = Hand.Reach(0.42f, -1, -0.12f, 0.98f),
                    Feet = new(Out: 0.01f, Forward: -0.08f, Lift: 0.05f, Turn: 4, Heel: -4),
                }),
                new(0.58f, SkiFlight with { Hips = SkiFlight.Hips with { Pitch = 55 }, Chest = new(Pitch: 62) }),
                new(0.85f, SkiFlight)
            ) with { Glides = true, Next = "jump_fly", Life = 0.1f, Overlap = 0.4f },
            Clip.Loop(
                "jump_fly",
                2.0f,
                new(0, SkiFlight),
                new(0.45f, SkiFlight with
                {
                    Hips = SkiFlight.Hips with { Up = -0.175f, Side = 0.008f, Lean = 1.5f }, Chest = new(Pitch: 58, Lean: 2),
                    LeftFoot = SkiFlight.LeftFoot with { Heel = -10, Roll = 2 },
                }),
                new(1.0f, SkiFlight with
                {
                    Hips = SkiFlight.Hips with { Up = -0.192f, Pitch = 51 }, Chest = new(Pitch: 56), Head = new(Pitch: 8),
                    Feet = SkiFlight.LeftFoot with { Heel = -14 },
                }),
                new(1.5f, SkiFlight with
                {
                    Hips = SkiFlight.Hips with { Up = -0.178f, Side = -0.008f, Lean = -1.5f },
                    Chest = new(Pitch: 58, Lean: -2), RightFoot = SkiFlight.RightFoot with { Heel = -10, Roll = 2 },
                })
            ) with { Glides = true, Life = 0.2f },
            Leaning("jump_fly_left", 1),
            Leaning("jump_fly_right", -1),
            Land(0),
            Land(1),
            Land(2),
            .. Falls,
            Clip.Once(
                "jump_stop",
                new(0, Out),
                new(0.20f, Out with { Hips = new(Side: -0.02f, Up: -0.02f, Pitch: 8), Head = new(Pitch: 2, Turn: 12) }),
                new(
                    0.52f,
                    (Out with
                    {
                        Hips = new(Side: 0.115f, Up: -0.185f, Forward: 0, Pitch: 14, Lean: 18),
                        Chest = new(Pitch: 20, Turn: -34, Lean: 5), Head = new(Pitch: 6, Turn: -60),
                        LeftHand = Hand.Reach(0.9f, -0.35f, 0.3f, 0.95f), RightHand = Hand.Reach(0.85f, 0.05f, 0.4f, 0.95f),
                        LeftFoot = Foot.Ski with { Roll = 20, Forward = 0.03f }, RightFoot = Foot.Ski with { Roll = -20 },
                    }) with { Place = (0, 0, 70) }
                ),
                new(
                    0.92f,
                    (Out with
                    {
                        Hips = new(Side: 0.06f, Up: -0.12f, Pitch: 12, Lean: 10), Chest = new(Pitch: 14, Turn: -30),
                        Head = new(Pitch: 4, Turn: -62), LeftFoot = Foot.Ski with { Roll = 10, Forward = 0.03f },
                        RightFoot = Foot.Ski with { Roll = -10 },
                    }) with { Place = (0, 0, 76) }
                ),
                new(
                    1.35f,
                    (Out with
                    {
                        Hips = new(Up: -0.02f, Pitch: 4), Chest = new(Pitch: 0, Turn: -34), Head = new(Pitch: -3, Turn: -66),
                        Face = new(Smile: 1),
                    }) with { Place = (0, 0, 76) }
                )
            ) with { Glides = true },
            Skiing.Winning("jump_end"),
            Clip.Loop("jump_tumble", 0.9f, [.. Enumerable.Range(0, 6).Select(i => new Key(i * 0.15f, Rolling(i * 60)))]) with
            {
                Glides = true, Life = 0, Overlap = 0,
            },
            Clip.Loop(
                "jump_missed",
                0.72f,
                new(0, Reaching with
                {
                    Chest = new(Pitch: 12, Turn: 8, Lean: 10), LeftHand = Hand.Reach(0.9f, 0.8f, 0.2f, 0.96f),
                    RightHand = Hand.Reach(0.9f, -0.4f, 0.4f, 0.95f), Face = new(Smile: 0.4f),
                }),
                new(0.18f, Reaching with
                {
                    Chest = new(Pitch: 22), LeftHand = Hand.Reach(0.7f, 0.2f, 0.8f, 0.94f),
                    RightHand = Hand.Reach(1, 0.1f, -0.2f, 0.95f),
                    LeftFoot = Foot.Ski with { Forward = -0.06f, Lift = 0.06f },
                    RightFoot = Foot.Ski with { Forward = 0.10f, Lift = 0.04f },
                }),
                new(0.36f, Reaching with
                {
                    Chest = new(Pitch: 12, Turn: -8, Lean: -10), LeftHand = Hand.Reach(0.9f, -0.4f, 0.4f, 0.95f),
                    RightHand = Hand.Reach(0.9f, 0.8f, 0.2f, 0.96f), Face = new(Smile: 0.4f),
                }),
                new(0.54f, Reaching with
                {
                    Chest = new(Pitch: 22), LeftHand = Hand.Reach(1, 0.1f, -0.2f, 0.95f),
                    RightHand = Hand.Reach(0.7f, 0.2f, 0.8f, 0.94f),
                    LeftFoot = Foot.Ski with { Forward = 0.10f, Lift = 0.04f },
                    RightFoot = Foot.Ski with { Forward = -0.06f, Lift = 0.06f },
                })
            ) with { Glides = true, Life = 0 },
        ];
}
