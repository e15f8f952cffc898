/*
 * Builds the state graph that animates the jumper. A table lists the states with their clips, and
 * Graph joins them by three kinds of transition: those that follow a new RoleStatus, those for
 * crouching and posing, and those for signs that JumpFigure fires near the edge and near the snow.
 * Register stores the graph under a resource name, while Only makes a graph of a single clip.
 */
namespace SnowTown.SkiJump.Jumper;

/// <summary>How her motions follow each other from the bar to the cheers.</summary>
static class JumpMoves
{
    // What steers them.
    public const string Status = "roleStatus", SpeedUp = "speedUp", Fail = "failType", Style = "landingStyle", Pose = "pose";

    /// <summary>Another status has begun; opens one transition.</summary>
    public const string Changed = "changed";

    // Signs that only her figure knows: the edge is near, the snow is near.
    public const string Stretch = "stretch", Reach = "reach";

    /// <summary>When she leaves these, her jump goes on.</summary>
    public const string RunStarting = "Base Layer.running.running_start", Landing = "Base Layer.landing";

    /// <summary>
    /// Next is the state that follows by itself, or null. It and the transitions use the last part
    /// of a name, so "running.stand" is called "stand". RunStarting and Landing repeat two of these
    /// names in full and must change with them.
    /// </summary>
    static readonly (string State, string Clip, string? Next)[] States =
    [
        ("standby", "jump_standby", null), ("pose", "jump_pose", "standby"), ("ready", "jump_ready", null),
        ("running.running_start", "jump_running_start", "stand"),
        ("running.stand", "jump_running", null), ("running.crouch", "jump_running_crouch", null),
        ("table", "jump_table", null), ("take_off", "jump_take_off", "fly"), ("fly", "jump_fly", null),
        ("reach", "jump_reach", null), ("missed", "jump_missed", null), ("tumble", "jump_tumble", null),
        ("good_0", "jump_landing_0", "landing"), ("good_1", "jump_landing_1", "landing"), ("good_2", "jump_landing_2", "landing"),
        ("bad_1", "jump_landing_fail_1", "landing"), ("bad_2", "jump_landing_fail_2", "landing"),
        ("bad_3", "jump_landing_fail_3", "landing"), ("bad_4", "jump_landing_fail_4", "landing"),
        ("landing", "jump_glide", "stop"), ("stop", "jump_stop", null), ("end", "jump_end", null),
    ];

    /// <summary>Once a game.</summary>
    public static void Register(string name)
    {
        // A name that is taken keeps the graph it has.
        if (Resources.Get<StateGraph>(name) == null)
            Resources.Add(name, Graph);
    }

    /// <summary>Nothing but this clip, from its first pose on.</summary>
    public static StateGraph Only(string clip)
    {
        var graph = new StateGraph();
        graph.Clips[clip] = Resources.Get<AnimationClip>($"clip/{clip}")!;
        graph.State($"Base Layer.{clip}", clip);
        return graph;
    }

    static StateGraph Graph()
    {
        var graph = new StateGraph();
        foreach (var (state, clip, next) in States)
        {
            graph.Clips[clip] = Resources.Get<AnimationClip>($"clip/{clip}")!;
            graph.State($"Base Layer.{state}", clip, next: next);
        }
        graph.Transition("standby", "pose", 0.1f, when: Is(Pose));
        FollowStatus(graph);
        // The status is checked too, so SpeedUp moves her only while she runs and not once the
        // table begins.
        graph.Transition("stand", "crouch", 0.35f, when: [Is(SpeedUp), Is(RoleStatus.Running)]);
        graph.Transition("crouch", "stand", 0.35f, when: [Is(SpeedUp, 0), Is(RoleStatus.Running)]);
        // No status leads here at the tap: during TakingOff she keeps her table pose until
        // JumpFigure sees the edge 0.13 seconds ahead.
        graph.Transition("table", "take_off", 0.02f, when: Is(Stretch));
        graph.Transition("fly", "reach", 0.15f, when: Is(Reach));
        // Low over the snow the sign can come before "fly" has begun, and JumpFigure gives it only
        // once a flight.
        graph.Transition("take_off", "reach", 0.15f, when: Is(Reach));
        return graph;
    }

    static void FollowStatus(StateGraph graph)
    {
        // The status stays the same for a whole phase, so without Changed it would keep matching:
        // on Landing, "good_0" moves on to "landing" and would be pulled back to "good_0".
        void On(RoleStatus status, string state, float fade, params Condition[] more) =>
            graph.Transition(null, state, fade, when: [Is(Changed), Is(status), .. more]);

        On(RoleStatus.Preparing, "ready", 0.25f);
        On(RoleStatus.RunStarting, "running_start", 0.15f);
        On(RoleStatus.PreparingTakingOff, "table", 0.2f);
        On(RoleStatus.Flying, "take_off", 0.05f);   // if she hasn't stretched already
        On(RoleStatus.Falling, "missed", 0.1f, Is(Fail, (int)FailType.MissTakingOff));
        On(RoleStatus.Falling, "tumble", 0.25f, Is(Fail, (int)FailType.FallFront));
        // Falling backwards shares its state with a missed take-off, only with a slower fade.
        On(RoleStatus.Falling, "missed", 0.2f, Is(Fail, (int)FailType.FallBack));
        // Style counts only when nothing failed: Fail 0 with Style 2 gives "good_2".
        for (var style = 0; style < 3; style++)
            On(RoleStatus.Landing, $"good_{style}", 0.03f, Is(Fail, 0), Is(Style, style));
        // The number of the FailType picks the state, so each value from 1 to 4 needs its "bad_"
        // row in States.
        for (var fail = 1; fail <= 4; fail++)
            On(RoleStatus.Landing, $"bad_{fail}", 0.04f, Is(Fail, fail));
        On(RoleStatus.Ending, "stop", 0.1f);
        On(RoleStatus.End, "end", 0.15f);
    }

    static Condition Is(RoleStatus status) => Is(Status, (int)status);
    /// <summary>
    /// Switches and signs count as set at 1, which is why most callers leave the value out.
    /// </summary>
    static Condition Is(string parameter, int value = 1) => new(parameter, Compare.Equal, value);
}
