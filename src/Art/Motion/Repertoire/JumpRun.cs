/*
 * Lists the clips of a ski jump in the order they happen: waiting and waving on the bar, the run,
 * the take-off, flight, reaching for the snow, gliding out and stopping, then the winning clip,
 * the tumble and a missed jump. The keys are mostly small changes to the shared poses of
 * JumpPoses, SkiCrouch and SkiFlight, and neighbouring clips meet on the same or nearly the same
 * pose. Two clips name their follower in Next. The tumble takes its poses from
 * JumpLandings.Rolling, and the winning clip comes from SkiTricks.
 */
using static SnowTown.Art.Motion.Poses;
using static SnowTown.Art.Motion.Repertoire.JumpLandings;
using static SnowTown.Art.Motion.Repertoire.JumpPoses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>The jump from the bar to the cheers.</summary>
static class JumpRun
{
    /// <summary>
    /// Built anew at each access. Next is plain text, so renaming jump_running or jump_fly means
    /// changing it in jump_running_start and jump_take_off as well. In jump_stop the last number of
    /// Place goes to 70 and then 76, the value Stopped has, so she doesn't turn on while waving.
    /// jump_tumble has six keys 0.15 apart, each 60 degrees further, which fills its 0.9 seconds
    /// with one full turn. From 300 it goes on to 0, and this is another step of 60 only if angles
    /// are taken round the circle. Keep count, step and length in line.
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
                RightHand = Waving(1.05f),
                Face = new(Smile: 1),
            }, Beyond: 0.08f),
            new(0.76f, OnTheBar with { RightHand = Waving(0.66f) }, Parts.RightHand),
            new(0.98f, OnTheBar with { RightHand = Waving(1.12f) }, Parts.RightHand),
            new(1.22f, OnTheBar with
            {
                RightHand = Waving(0.70f),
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
                Hands = Hand.Reach(0.42f, -1, -0.12f, 0.98f), Face = new(Smile: 0.6f) { Surprised = 0.8f },
                Feet = new(Out: 0.01f, Forward: -0.08f, Lift: 0.05f, Turn: 4, Heel: -4),
            }),
            new(0.58f, SkiFlight with
            {
                Hips = SkiFlight.Hips with { Pitch = 55 }, Chest = new(Pitch: 62), Head = new(Pitch: 4, Turn: 24, Lean: 4),
            }),
            new(0.85f, SkiFlight with { Head = new(Pitch: 6, Turn: 26, Lean: 5) })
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
        Clip.Once("jump_reach", new(0, SkiFlight), new(0.30f, Reaching), new(0.9f, Reaching)) with { Glides = true, Life = 0.1f },
        Clip.Once("jump_glide", new(0, Out), new(0.2f, Out)) with { Glides = true },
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
                }) with { Place = (0, 0, 70) }),
            new(
                0.92f,
                (Out with
                {
                    Hips = new(Side: 0.06f, Up: -0.12f, Pitch: 12, Lean: 10), Chest = new(Pitch: 14, Turn: -30),
                    Head = new(Pitch: 4, Turn: -62), LeftFoot = Foot.Ski with { Roll = 10, Forward = 0.03f },
                    RightFoot = Foot.Ski with { Roll = -10 },
                }) with { Place = (0, 0, 76) }),
            new(1.35f, Stopped),
            new(1.60f, Stopped with { RightHand = Waving(1.05f) }, Beyond: 0.08f),
            new(1.80f, Stopped with { RightHand = Waving(0.66f) }, Parts.RightHand),
            new(2.02f, Stopped with { RightHand = Waving(1.1f) })
        ) with { Glides = true },
        SkiTricks.Winning("jump_end"),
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
