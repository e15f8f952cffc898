namespace SnowTown.Kit.Touch;

/// <summary>Lets more than one finger count for as long as somebody needs it, and nobody holds a tool.</summary>
static class ManyFingers
{
    sealed class State
    {
        public int Users;
        public readonly HashSet<object> Tools = [];
    }

    static readonly PerRun<State> _state = new(() => new State());

    public static void Begin() => Count(+1);
    public static void End() => Count(-1);

    /// <summary>Another finger would take it away, or move what it works on.</summary>
    public static void Hold(object tool)
    {
        _state.Value.Tools.Add(tool);
        Count(0);
    }

    public static void LetGo(object tool)
    {
        _state.Value.Tools.Remove(tool);
        Count(0);
    }

    static void Count(int more)
    {
        var state = _state.Value;
        state.Users += more;
        Pointers.MultiTouch = state.Users > 0 && state.Tools.Count == 0;
    }
}
