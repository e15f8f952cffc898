/*
 * Holds the poses that the ski jump clips share, and builds the two loops for leaning to a side in
 * flight. JumpRun and JumpLandings start, end and vary their clips on these poses, so two clips
 * meet without a jump where both use the same one; a change here shows in each of them. Balance
 * turns a signed strength into a leaning pose, and Leaning makes a loop of four such strengths.
 * Fields are set in the order they are written, so OnBar has to stand above OnTheBar and Out above
 * Stopped.
 */
using static SnowTown.Art.Motion.Poses;

namespace SnowTown.Art.Motion.Repertoire;

/// <summary>On the bar, in the track and in the air.</summary>
static class JumpPoses
{
    /// <summary>
    /// The sign picks the side and the size is the strength of the lean, so the two loops are
    /// mirror images made by the same code.
    /// </summary>
    public static Clip[] Clips =>
    [
        Leaning("jump_fly_left", 1),
        Leaning("jump_fly_right", -1),
    ];

    /// <summary>
    /// Placed from the hips, not from the chest, so the grip doesn't wander when clips bend or turn
    /// the chest above the bar.
    /// </summary>
    static readonly Hand OnBar = new(Anchor.Hips, 0.195f, -0.070f, -0.020f)
    {
        Palm = Hand.Down,
        Elbow = 14,
        Fingers = Fingers.Grip,
    };

    /// <summary>Sitting on the start bar, 0.50 m above the track.</summary>
    public static readonly Pose OnTheBar = new()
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
    /// The run before she crouches. jump_running_start ends on this pose and jump_running starts on
    /// it, so both have to go on using it unchanged. Feet and face are those of SkiCrouch.
    /// </summary>
    public static readonly Pose Upright = SkiCrouch with
    {
        Hips = new(Up: -0.185f, Forward: -0.065f, Pitch: 40),
        Chest = new(Pitch: 56),
        Head = new(Pitch: 16),
        Hands = Hand.Reach(0.42f, -0.95f, -0.10f, 0.95f) with { Palm = Hand.In },
    };

    /// <summary>
    /// Most values are multiplied by s: 1 leans the hips by 11 and the chest by 13, 1.12 makes that
    /// 12.32 and 14.56, and -1 mirrors it. The head leans a little the other way. The hands can't
    /// be scaled like this, so the sign chooses which arm is spread and which stays low. One ski's
    /// Out shrinks by as much as the other's grows, so the pair shifts sideways and keeps its
    /// spread.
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
            LeftFoot = SkiFlight.LeftFoot with { Out = SkiFlight.LeftFoot.Out - 0.03f * s, Roll = 9 * s },
            RightFoot = SkiFlight.RightFoot with { Out = SkiFlight.RightFoot.Out + 0.03f * s, Roll = -9 * s },
            Face = new(Smile: 0, Side: 0.4f * s) { Effort = 0.6f },
        };

    /// <summary>
    /// The strength moves between 0.85 and 1.12 and never crosses zero. That matters because at
    /// zero the hands would change roles at once.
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
        {
            Glides = true,
            Life = 0.2f,
        };

    /// <summary>One ski ahead, arms wide, knee low: how the judges like it.</summary>
    public static readonly Pose Telemark = new()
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
    /// Ready for the snow, with both skis still lifted by 0.02. jump_reach ends here, and the good
    /// landings start here at the moment of touchdown.
    /// </summary>
    public static readonly Pose Reaching = new()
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
    /// The calm end of a jump. Landings finish on it, jump_glide holds it and jump_stop starts from
    /// it. Stopped is made from it too, with a turn of 76 in Place, so new hands or feet here also
    /// reach the pose in which she waves.
    /// </summary>
    public static readonly Pose Out = SkiPoses.Glide with
    {
        Hips = new(Up: -0.050f, Forward: -0.02f, Pitch: 10),
        Chest = new(Pitch: 12),
        Head = new(Pitch: 0),
        Hands = Hand.Reach(0.75f, -0.65f, 0.35f, 0.92f),
        Face = new(Smile: 0.9f),
    };

    /// <summary>Across her way, when she has braked: she looks round at the player.</summary>
    public static readonly Pose Stopped = (Out with
    {
        Hips = new(Up: -0.02f, Pitch: 4),
        Chest = new(Pitch: 0, Turn: -34),
        Head = new(Pitch: -3, Turn: -66),
        Face = new(Smile: 1),
    }) with
    { Place = (0, 0, 76) };

    /// <param name="aside">It goes to and fro.</param>
    public static Hand Waving(float aside) =>
        Hand.Reach(aside, 0.85f, 0.3f, 0.93f) with { Palm = Hand.Front, Fingers = Fingers.Open };
}
