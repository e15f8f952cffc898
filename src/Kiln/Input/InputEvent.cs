namespace Kiln;

public enum InputKind
{
    PointerDown,
    PointerMoved,
    PointerUp,

    /// <summary>Taken away by the system; no click comes of it.</summary>
    PointerLost,
    Scrolled,
    KeyDown,
    KeyUp,
    Typed,
}

/// <summary>
/// What the window or a script reports. The mouse's buttons are pointers 0 (left), -1 (right) and -2 (middle); fingers count from
/// 1.
/// </summary>
/// <param name="Kind">What happened.</param>
/// <param name="Position">Screen units.</param>
/// <param name="Pointer">Which finger or button.</param>
/// <param name="Scroll">Notches of the wheel.</param>
/// <param name="Key">Which key.</param>
/// <param name="Text">What was typed.</param>
public readonly record struct InputEvent(
    InputKind Kind, Vector2 Position = default, int Pointer = 0, Vector2 Scroll = default, Key Key = Key.None,
        string? Text = null)
{
    public static InputEvent Press(Vector2 position, int pointer = 0) => new(InputKind.PointerDown, position, pointer);
    public static InputEvent Move(Vector2 position, int pointer = 0) => new(InputKind.PointerMoved, position, pointer);
    public static InputEvent Release(Vector2 position, int pointer = 0) => new(InputKind.PointerUp, position, pointer);
    public static InputEvent Wheel(Vector2 position, Vector2 scroll) => new(InputKind.Scrolled, position, Scroll: scroll);
    public static InputEvent Press(Key key) => new(InputKind.KeyDown, Key: key);
    public static InputEvent Release(Key key) => new(InputKind.KeyUp, Key: key);
    public static InputEvent Type(string text) => new(InputKind.Typed, Text: text);

    internal bool IsOfPointer => Kind <= InputKind.PointerLost;
}
