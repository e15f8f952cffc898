namespace Kiln;

public enum Key
{
    None, Escape, Enter, Space, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Number0, Number1, Number2, Number3, Number4, Number5, Number6, Number7, Number8, Number9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12, Shift, Control, Alt,
}

/// <summary>The keyboard in this frame. While a text field has the focus it answers only for Escape.</summary>
public static class Keys
{
    sealed class State
    {
        public readonly HashSet<Key> Down = [];
        public readonly HashSet<Key> Pressed = [], Released = [];

        /// <summary>For the text field: what was typed, and keys with the repeats of held ones.</summary>
        public readonly List<Key> Struck = [];
        public string Typed = "";
    }

    static readonly PerRun<State> _state = new(() => new State());

    public static bool IsDown(Key key) => Answers(key) && _state.Value.Down.Contains(key);

    /// <summary>In this frame.</summary>
    public static bool Pressed(Key key) => Answers(key) && _state.Value.Pressed.Contains(key);

    /// <summary>In this frame.</summary>
    public static bool Released(Key key) => Answers(key) && _state.Value.Released.Contains(key);

    /// <summary>Somebody sits at the keyboard.</summary>
    public static bool AnyDown => _state.Value.Down.Count > 0;

    internal static List<Key> Struck => _state.Value.Struck;
    internal static string Typed => _state.Value.Typed;
    internal static bool ShiftHeld => _state.Value.Down.Contains(Key.Shift);

    static bool Answers(Key key) => key == Key.Escape || !InputSystem.WantsText;

    internal static void Begin()
    {
        var state = _state.Value;
        state.Pressed.Clear();
        state.Released.Clear();
        state.Struck.Clear();
        state.Typed = "";
    }

    internal static void Take(in InputEvent e)
    {
        var state = _state.Value;
        if (e.Kind == InputKind.KeyDown)
        {
            state.Struck.Add(e.Key);
            if (state.Down.Add(e.Key))
                state.Pressed.Add(e.Key);
        }
        else if (state.Down.Remove(e.Key))
        {
            state.Released.Add(e.Key);
        }
    }

    internal static void Type(string? text) => _state.Value.Typed += text;
}
