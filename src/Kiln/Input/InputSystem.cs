namespace Kiln;

/// <summary>
/// The way of all input into the game, from the window and from scripts alike. A pointer moves at most once and is pressed
/// or released at most once a frame, a key changes at most once; the rest waits for the next frame. So speeds are right and
/// no quick click is lost.
/// </summary>
public static class InputSystem
{
    sealed class State
    {
        public readonly List<InputEvent> Waiting = [];
        public readonly HashSet<int> Held = [];
    }

    static readonly PerRun<State> _state = new(() => new State());

    /// <summary>A text field has the focus: the window should send text.</summary>
    public static bool WantsText => InputField.Focus.Exists();

    public static void Feed(in InputEvent e)
    {
        var waiting = _state.Value.Waiting;
        var last = waiting.Count - 1;
        while (last >= 0 && !(waiting[last].IsOfPointer && waiting[last].Pointer == e.Pointer))
            last--;
        // A newer place replaces an older one that nobody has seen.
        if (e.Kind == InputKind.PointerMoved && last >= 0 && waiting[last].Kind == InputKind.PointerMoved)
            waiting[last] = e;
        else
            waiting.Add(e);
    }

    internal static void Step()
    {
        var state = _state.Value;
        Keys.Begin();
        Pointers.Begin();
        PointerRouter.CheckTargets();
        TakeEvents(state);
        Pointers.End();
        PointerRouter.Step();
        GestureReader.Step();
        InputField.Focus?.Step();
    }

    /// <summary>Takes every event that may count in this frame; what changed already is held until the next.</summary>
    static void TakeEvents(State state)
    {
        state.Held.Clear();
        var kept = 0;
        for (var i = 0; i < state.Waiting.Count; i++)
        {
            var e = state.Waiting[i];
            if (Take(e, state.Held)) continue;
            state.Waiting[kept++] = e;
        }
        state.Waiting.RemoveRange(kept, state.Waiting.Count - kept);
    }

    static bool Take(in InputEvent e, HashSet<int> held)
    {
        const int keyNumbers = 1 << 20;
        switch (e.Kind)
        {
            case InputKind.KeyDown or InputKind.KeyUp:
                if (!held.Add(keyNumbers + (int)e.Key)) return false;
                Keys.Take(e);
                return true;
            case InputKind.Typed:
                Keys.Type(e.Text);
                return true;
            case InputKind.Scrolled:
                Pointers.Scroll(e);
                return true;
            default:
                if (held.Contains(e.Pointer)) return false;
                if (e.Kind != InputKind.PointerMoved) held.Add(e.Pointer);
                Pointers.Take(e);
                return true;
        }
    }
}
