/*
 * Describes her motions as a table and turns it into a state graph. Register puts the builder
 * among the resources under Name; Graph goes through the table, looks up each clip and adds one
 * state for it.
 */
using SnowTown.Characters.Motion;

namespace SnowTown.FreeSki.Runner;

/// <summary>How her motions follow each other: whatever she does, she falls back into plain skiing, riding or flying.</summary>
static class SkiMoves
{
    const string Skiing = "freeski_slip", Riding = "free_car_standby", Flying = "freeski_fly";

    /// <summary>
    /// Next is the clip that follows when one is over; null names no follower. So freeski_down
    /// leads nowhere by itself, while freeski_down_end leads back to skiing.
    /// </summary>
    static readonly (string Clip, string? Next)[] States =
    [
        ("freeski_standby", null), ("freeski_standby01", null), ("freeski_standby03", null), ("freeski_prepare", null),
        ("freeski_run", Skiing), (Skiing, null), ("freeski_slip_L", Skiing), ("freeski_slip_R", Skiing),
        ("freeski_down", null), ("freeski_down_end", Skiing), ("freeski_down02", null), ("freeski_down02_end", Skiing),
        ("free_jump01", Skiing), ("free_jump02", Skiing), ("free_jump03", Skiing), ("freeski_buffer", Skiing),
        ("free_shake", Skiing), ("sking_competition_flounder_front_loop", null), ("free_fall02", null), ("freeski_fail02", null),
        ("free_win", null), (AnimatorControllers.Joy, null),
        ("freeski_fly_start", Flying), (Flying, null), ("freeski_fly_left", Flying), ("freeski_fly_right", Flying),
        ("freeski_fly_end", null),
        (Riding, null), ("free_car_L", Riding), ("free_car_R", Riding), ("free_car_down", Riding), ("free_car_jump", Riding),
        ("free_car_end", Skiing),
    ];

    public const string Name = "FreeSkiingAnim_animator";

    /// <summary>Once a game.</summary>
    public static void Register()
    {
        // Graph is handed over as a method, not called here. The test keeps a second call from
        // adding the name again.
        if (Resources.Get<StateGraph>(Name) == null)
            Resources.Add(Name, Graph);
    }

    static StateGraph Graph()
    {
        var graph = new StateGraph();
        foreach (var (clip, next) in States)
        {
            graph.Clips[clip] = Resources.Get<AnimationClip>($"clip/{clip}")!;
            // The state's name carries a prefix, but clip and follower go by their bare names:
            // "Base Layer.free_car_L" plays free_car_L and goes on with free_car_standby.
            graph.State($"Base Layer.{clip}", clip, next: next);
        }
        return graph;
    }
}
