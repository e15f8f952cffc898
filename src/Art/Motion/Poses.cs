namespace SnowTown.Art.Motion;

/// <summary>
/// Poses that many clips begin with. Names in clips read like stage directions: Stand with { RightHand = Hand.OnHip }.
/// </summary>
static class Poses
{
    /// <summary>Easy standing, weight on the left leg, the right knee soft.</summary>
    public static readonly Pose Stand = new()
    {
        Hips = new(Side: 0.030f, Up: -0.003f, Forward: 0.022f, Turn: -6, Lean: -6.5f),
        Chest = new(Pitch: -1, Turn: 3, Lean: 3),
        Head = new(Pitch: 1, Turn: 2, Lean: 4),
        LeftHand = Hand.Hanging,
        RightHand = Hand.Reach(0.30f, -1, 0.14f, 0.945f),
        LeftFoot = new(Out: -0.012f, Turn: 6),
        RightFoot = new(Out: 0.030f, Forward: 0.040f, Turn: 24, Heel: 5, Knee: -7),
    };

    /// <summary>Both feet under the body: the middle of many moves.</summary>
    public static readonly Pose Straight = new() { Hips = new(Up: -0.008f) };

    /// <summary>One hand on the hip, the head to the side.</summary>
    public static readonly Pose Cute = Stand with
    {
        Hips = new(Side: 0.034f, Up: -0.003f, Forward: 0.024f, Turn: -8, Lean: -7),
        Chest = new(Turn: 6, Lean: 4),
        Head = new(Pitch: 2, Turn: 2, Lean: -9),
        LeftHand = Hand.OnHip,
        RightHand = Hand.Reach(0.42f, -1, 0.10f) with { Bend = -14, Fingers = Fingers.Soft },
        RightFoot = new(Out: 0.035f, Forward: 0.05f, Turn: 26, Heel: 12, Knee: -14),
        Face = new(Smile: 0.35f),
    };

    public static readonly Pose HandsOnHips = Stand with
    {
        Chest = new(Pitch: -4, Turn: 2, Lean: 2),
        Head = new(Pitch: -3, Turn: 3, Lean: 4),
        Hands = Hand.OnHip,
        LeftFoot = new(Out: 0.02f, Turn: 12),
        RightFoot = new(Out: 0.04f, Forward: 0.03f, Turn: 20),
        Face = new(Smile: 0.3f),
    };

    public static readonly Pose Wave = Stand with
    {
        Chest = new(Pitch: -2, Turn: 4, Lean: 4),
        Head = new(Pitch: -1, Turn: -3, Lean: -7),
        Face = new(Smile: 0.8f),
        RightHand = Hand.Reach(0.88f, 0.62f, 0.36f, 0.86f) with { Palm = Hand.Front, Fingers = Fingers.Open, Tilt = 6 },
    };

    public static readonly Pose Cheer = Straight with
    {
        Chest = new(Pitch: -8),
        Head = new(Pitch: -10, Lean: 3),
        Face = new(Smile: 1),
        LeftHand = Hand.Reach(1.15f, 1, 0.16f, 1) with { Palm = Hand.Front, Fingers = Fingers.Open },
        RightHand = Hand.Reach(0.95f, 1, 0.12f, 1) with { Palm = Hand.Front, Fingers = Fingers.Open },
        LeftFoot = new(Out: 0.05f, Forward: -0.06f, Lift: 0.15f, Heel: 58, Turn: 14, Knee: 8),
        RightFoot = new(Out: -0.04f, Turn: 10),
        Hips = new(Side: -0.052f, Up: -0.004f, Turn: 4, Lean: 7),
    };

    // ---- on skis ----

    /// <summary>The low racing crouch, arms stretched back along the body.</summary>
    public static readonly Pose SkiCrouch = new()
    {
        Hips = new(Up: -0.330f, Forward: -0.110f, Pitch: 62),
        Chest = new(Pitch: 84),
        Head = new(Pitch: 30),
        Hands = Hand.Reach(0.34f, -0.93f, -0.30f, 0.985f) with { Palm = Hand.In, Fingers = Fingers.Open },
        Feet = Foot.Ski,
        Face = new(Smile: 0, Up: 0.5f),
    };

    /// <summary>Body stretched over the skis, skis in a V.</summary>
    public static readonly Pose SkiFlight = new()
    {
        Hips = new(Up: -0.185f, Forward: 0.27f, Pitch: 50),
        Chest = new(Pitch: 57),
        Head = new(Pitch: 10),
        Face = new(Smile: 1) { Surprised = 0.15f },
        Hands = Hand.Reach(0.30f, -1, 0.02f, 0.97f) with { Palm = Hand.In, Fingers = Fingers.Open },
        Feet = new(Out: 0.07f, Forward: -0.22f, Lift: 0.07f, Turn: 10, Heel: -12),   // the tails just don't cross
    };
}
