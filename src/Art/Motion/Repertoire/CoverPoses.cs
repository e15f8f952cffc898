using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>Poses for the cover of a magazine.</summary>
static class CoverPoses
{
    public static Clip[] Clips =>
    [
        Shot("photo_pose01", Classic, Classic with { Head = new(Pitch: 1, Turn: 6, Lean: 5), Face = new(Smile: 0.8f) }),
        Shot("photo_pose02", Shoulder, Shoulder with { Head = new(Pitch: -5, Turn: -98, Lean: -12), Face = new(Smile: 1) }),
        Shot("photo_pose03", Cheeky, Cheeky with
        {
            Hips = new(Side: -0.034f, Up: -0.034f, Forward: -0.045f, Pitch: 18, Turn: 8, Lean: 7),
            Head = new(Pitch: -1, Turn: 2, Lean: 12), Chest = new(Pitch: 15, Turn: 10, Lean: 0),
        }),
        Shot("photo_pose04", Star, Star with
        {
            Head = new(Pitch: -4, Lean: -8), RightFoot = Star.RightFoot with { Lift = 0.20f },
        }),
        Shot("photo_pose05", Crossed, Crossed with { Head = new(Pitch: -4, Turn: 4, Lean: -9), Face = new(Smile: 0.7f) }),
        Shot("photo_pose06", Kiss, Blown),
        Shot("photo_pose07", Princess, Princess with
        {
            Hips = new(Side: 0.010f, Up: -0.095f, Turn: -10), Head = new(Pitch: 13, Turn: 3, Lean: 8),
            Face = new(Smile: 0.8f),
        }),
        Shot("photo_pose08", Bow, Bow with
        {
            Head = new(Pitch: -8, Turn: 0, Lean: -12), Face = new(Smile: 0.8f) { Wink = 1 },
        }, 0.6f),
    ];

    static Clip Shot(string name, Pose pose, Pose held, float wind = 1)
    {
        // The body first goes a little against the pose.
        var before = Stand with
        {
            Hips = new(Side: -0.35f * pose.Hips.Side, Up: -0.045f * wind, Turn: -0.35f * pose.Hips.Turn),
            Chest = new(Pitch: 9 * wind, Turn: -0.35f * pose.Chest.Turn),
            Head = new(Pitch: 15 * wind, Turn: -0.2f * pose.Head.Turn),
            Hands = Hand.Reach(0.28f, -0.85f, 0.50f, 0.84f),
            Face = new(Smile: 0.1f, Blink: 0.9f),
        };
        return Clip.Once(
            name,
            new(0, Stand),
            new(0.26f, before, Parts.All & ~Parts.Feet),
            new(0.62f, pose, Beyond: 0.09f),
            new(1.35f, pose with { Head = pose.Head with { Lean = pose.Head.Lean * 1.15f } }),
            new(1.75f, held, Beyond: 0.10f),
            new(2.9f, held with { Hips = held.Hips with { Side = held.Hips.Side * 1.08f } })
        );
    }

    static readonly Hand Peace = new(Anchor.Head, 0.175f, -0.005f, 0.130f)
    {
        Palm = Hand.Front,
        Elbow = 12,
        Tip = 0.6f,
        Fingers = Fingers.Victory,
    };

    static readonly Pose Classic = Stand with
    {
        Hips = new(Side: 0.050f, Up: -0.012f, Turn: -12, Lean: -11),
        Chest = new(Pitch: -4, Turn: 6, Lean: 8),
        Head = new(Pitch: -3, Turn: -4, Lean: -10),
        LeftHand = Hand.OnHip,
        RightHand = Hand.AtHair with { Up = 0.07f, Forward = -0.02f, Elbow = 60 },
        RightFoot = new(Out: 0.065f, Forward: 0.07f, Turn: 30, Heel: 16, Knee: -10),
        Face = new(Smile: 0.4f),
    };

    static readonly Pose Shoulder = new()
    {
        Place = (0, 0, 116),
        Hips = new(Side: -0.040f, Up: -0.010f, Turn: 8, Lean: 9),
        Chest = new(Pitch: -6, Turn: -24, Lean: -7),
        Head = new(Pitch: -2, Turn: -96, Lean: -6),
        LeftHand = Hand.Reach(0.35f, -1, 0.15f),
        RightHand = Hand.OnHip,
        LeftFoot = new(Out: 0.03f, Forward: 0.06f, Turn: 20, Heel: 18, Knee: -8),
        RightFoot = new(Out: 0.005f, Turn: 8),
        Face = new(Smile: 0.5f),
    };

    static readonly Pose Cheeky = Stand with
    {
        Hips = new(Side: -0.030f, Up: -0.030f, Forward: -0.045f, Pitch: 18, Turn: 8, Lean: 6),
        Chest = new(Pitch: 15, Turn: 10, Lean: -8),
        Head = new(Pitch: -3, Turn: 0, Lean: -14),
        RightHand = Peace,
        LeftHand = Hand.BehindBack,
        LeftFoot = new(Out: 0.035f, Forward: 0.06f, Turn: 22, Heel: 0, Knee: -6),
        RightFoot = new(Out: 0, Turn: 10),
        Face = new(Smile: 1),
    };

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

    static readonly Pose Crossed = Stand with
    {
        Hips = new(Side: 0.045f, Up: -0.010f, Turn: 14, Lean: -8),
        Chest = new(Pitch: -7, Turn: 18, Lean: 5),
        Head = new(Pitch: -9, Turn: 0, Lean: 6),
        LeftHand = new Hand(Anchor.Chest, -0.080f, -0.045f, 0.110f)
        {
            Palm = Hand.Back,
            Elbow = 10,
            Fingers = Fingers.Soft,
        },
        RightHand = new Hand(Anchor.Chest, -0.075f, -0.020f, 0.090f)
        {
            Palm = Hand.Back,
            Elbow = 12,
            Fingers = Fingers.Soft,
        },
        RightFoot = new(Out: -0.125f, Forward: 0.085f, Turn: 8, Heel: 42, Knee: 6),
        Face = new(Smile: 0.2f),
    };

    static readonly Pose Kiss = Stand with
    {
        Hips = new(Side: 0.028f, Up: -0.010f, Lean: -6),
        Chest = new(Pitch: 4, Turn: 4, Lean: 4),
        Head = new(Pitch: 4, Lean: 7),
        RightHand = Hand.AtMouth with { Tip = 1 },
        LeftHand = Hand.BehindBack,
        Face = new(Smile: 0, Blink: 0.8f) { Kiss = 1 },
    };

    static readonly Pose Blown = Stand with
    {
        Hips = new(Side: 0.020f, Up: 0.004f, Forward: 0.012f, Lean: -5),
        Chest = new(Pitch: 3, Turn: 14, Lean: 4),
        Head = new(Pitch: -4, Turn: 3, Lean: 10),
        LeftHand = Hand.BehindBack,
        RightHand = Hand.Reach(0.22f, 0.12f, 1, 0.93f) with { Palm = Hand.Upwards, Bend = -8, Fingers = Fingers.Open },
        RightFoot = new(Out: 0.02f, Forward: -0.14f, Lift: 0.14f, Heel: 66, Turn: 8),
        Face = new(Smile: 0.9f),
    };

    static readonly Pose Princess = new()
    {
        Hips = new(Side: 0.010f, Up: -0.060f, Turn: -10),
        Chest = new(Pitch: -2, Turn: -8, Lean: 5),
        Head = new(Pitch: 5, Turn: 5, Lean: 12),
        Hands = new Hand(Anchor.Hips, 0.260f, -0.030f, 0.050f)
        {
            Palm = Hand.Down,
            Elbow = 20,
            Tip = 0.8f,
            Fingers = Fingers.Pinch,
        },
        LeftFoot = new(Out: -0.02f, Turn: 14),
        RightFoot = new(Out: -0.13f, Forward: -0.12f, Turn: 30, Heel: 46, Knee: 16),
        Face = new(Smile: 0.6f),
    };

    /// <summary>Hands on the knees, face to the camera.</summary>
    static readonly Pose Bow = new()
    {
        Hips = new(Side: 0.020f, Up: -0.075f, Forward: -0.125f, Pitch: 44, Turn: 10, Lean: -5),
        Chest = new(Pitch: 50, Turn: 5, Lean: 5),
        Head = new(Pitch: -4, Turn: 3, Lean: 11),
        Hands = Hand.OnKnee with { Elbow = 20 },
        LeftFoot = new(Out: -0.010f, Forward: 0.02f, Turn: 8, Knee: -5),
        RightFoot = new(Out: -0.010f, Forward: -0.04f, Turn: 10, Heel: 24, Knee: -12),
        Face = new(Smile: 0.6f),
    };
}
