/*
 * Base poses for the ski clips, each built once and shared. Clips start from one and copy it with
 * `with`, which leaves the shared pose untouched. Glide is the pose where many clips begin or end,
 * so changing it shifts their joints together. It must stay above Tuck and Limbo, which copy it
 * while the static fields are being set in textual order.
 */
namespace SnowTown.Art.Motion.Repertoire;

/// <summary>How she stands, ducks, sits and lies on skis.</summary>
static class SkiPoses
{
    /// <summary>
    /// Arguments run outwards, up, forward; a negative `up` points the arm down, as in Glide's
    /// -0.70. Grip, elbow and palm are set last, so a caller who wants others must add a further
    /// `with`.
    /// </summary>
    public static Hand Pole(float outwards, float up, float forward, float length = 0.82f) =>
        Hand.Reach(outwards, up, forward, length) with { Fingers = Fingers.Grip, Elbow = 16, Palm = Hand.In * 0.8f };

    /// <summary>Straight running: knees and ankles soft, weight over the middle of the skis.</summary>
    public static readonly Pose Glide = new()
    {
        Hips = new(Up: -0.132f, Forward: -0.048f, Pitch: 27),
        Chest = new(Pitch: 37),
        Head = new(Pitch: 5),
        Feet = Foot.Ski,
        Face = new(Smile: 0.4f),
        Hands = Pole(0.42f, -0.70f, 0.62f),
    };

    /// <summary>
    /// Only the feet remain from Glide. The hands hang on Anchor.Chest, so they stay tucked in as
    /// the chest folds to a pitch of 84.
    /// </summary>
    public static readonly Pose Tuck = Glide with
    {
        Hips = new(Up: -0.400f, Forward: -0.150f, Pitch: 58),
        Chest = new(Pitch: 84),
        Head = new(Pitch: 40),
        Hands = new Hand(Anchor.Chest, 0.070f, 0.060f, 0.190f) { Palm = Hand.In, Elbow = 4, Fingers = Fingers.Grip },
        Face = new(Smile: 0.2f, Up: 0.6f),
    };

    /// <summary>
    /// Bends backwards under an obstacle: the negative pitches tip hips, chest and head back, and
    /// the hips go 0.298 lower than in Glide.
    /// </summary>
    public static readonly Pose Limbo = Glide with
    {
        Hips = new(Up: -0.430f, Forward: -0.230f, Pitch: -22),
        Chest = new(Pitch: -46),
        Head = new(Pitch: -20),
        Hands = Pole(0.75f, 0.10f, 0.70f, 0.92f),
        Feet = Foot.Ski with { Knee = 6 },
        Face = new(Smile: 0.9f, Up: 0.3f),
    };

    /// <summary>Sitting in the snow with stretched legs.</summary>
    public static readonly Pose SatDown = new()
    {
        Hips = new(Up: -0.632f, Forward: -0.22f, Pitch: -12),
        Chest = new(Pitch: -8),
        Head = new(Pitch: 4),
        Hands = new Hand(Anchor.Hips, 0.200f, -0.050f, -0.110f) { Palm = Hand.Down, Elbow = 10, Fingers = Fingers.Soft },
        LeftFoot = new(Out: 0.05f, Forward: 0.50f, Turn: 16, Heel: -36, Knee: 8),
        RightFoot = new(Out: 0.03f, Forward: 0.46f, Turn: 10, Heel: -30, Knee: 10),
        Face = new(Smile: 0, Up: 0.3f) { Sad = 0.4f },
    };

    /// <summary>Flat on the belly.</summary>
    public static readonly Pose Flat = new()
    {
        Hips = new(Up: -0.640f, Forward: 0.02f, Pitch: 86),
        Chest = new(Pitch: 84),
        Head = new(Pitch: 62),
        Hands = Hand.Reach(0.55f, 0.85f, 0.30f, 0.93f) with { Palm = Hand.Front, Fingers = Fingers.Open },
        LeftFoot = new(Out: 0.07f, Forward: -0.74f, Lift: 0.03f, Turn: 12, Heel: 118),
        RightFoot = new(Out: 0.05f, Forward: -0.68f, Lift: 0.14f, Turn: 8, Heel: 140),
        Face = new(Smile: 0) { Ouch = 1 },
    };

    /// <summary>
    /// The right knee is down, with its foot behind at -0.32 and heel at 72, and the left foot
    /// stands in front. GetUpFromBelly swaps hips, chest and feet, but takes its face from here.
    /// </summary>
    public static readonly Pose Kneeling = new()
    {
        Hips = new(Up: -0.340f, Forward: -0.06f, Pitch: 16),
        Chest = new(Pitch: 30),
        Head = new(Pitch: 16),
        Hands = Hand.Reach(0.45f, -0.85f, 0.45f, 0.92f),
        LeftFoot = new(Out: 0.02f, Forward: 0.14f, Turn: 4),
        RightFoot = new(Out: 0.01f, Forward: -0.32f, Turn: 4, Heel: 72),
        Face = new(Smile: 0.1f),
    };

    /// <summary>
    /// Feet level and heels slightly raised. GetUpFromSitting replaces hips and feet, so edits to
    /// those two don't show there, while chest, head and hands do.
    /// </summary>
    public static readonly Pose Squatting = new()
    {
        Hips = new(Up: -0.450f, Forward: -0.130f, Pitch: 30),
        Chest = new(Pitch: 46),
        Head = new(Pitch: 20),
        Hands = Hand.Reach(0.42f, -0.95f, 0.35f, 0.95f) with { Palm = Hand.Down },
        Feet = new(Out: 0.02f, Turn: 6, Heel: 10, Knee: 8),
        Face = new(Smile: 0.2f),
    };
}
