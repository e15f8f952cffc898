namespace SnowTown.Kit.Touch;

/// <summary>Lets more than one finger count for as long as anybody needs it.</summary>
static class ManyFingers
{
    sealed class State
    {
        public int Users;
        public bool Before;
    }

    static readonly PerRun<State> _state = new(() => new State());

    public static void Begin()
    {
        var state = _state.Value;
        if (state.Users++ == 0)
            (state.Before, Pointers.MultiTouch) = (Pointers.MultiTouch, true);
    }

    public static void End()
    {
        var state = _state.Value;
        if (--state.Users == 0)
            Pointers.MultiTouch = state.Before;
    }
}
