namespace Kiln;

public enum Key
{
    None, Escape, Enter, Space, Tab, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Number0, Number1, Number2, Number3, Number4, Number5, Number6, Number7, Number8, Number9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12, Shift, Control, Alt,
}

public static class Keys
{
    public static bool IsDown(Key key) => throw new NotImplementedException();

    /// <summary>In this frame.</summary>
    public static bool Pressed(Key key) => throw new NotImplementedException();
    public static bool Released(Key key) => throw new NotImplementedException();
}
