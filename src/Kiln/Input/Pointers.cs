namespace Kiln;

public enum PointerPhase
{
    Down,
    Moved,
    Still,
    Up,
}

/// <summary>A finger or the mouse while its button is down; the mouse is number 0.</summary>
public readonly record struct Pointer(int Id, PointerPhase Phase, Vector2 Position, Vector2 Delta, Vector2 PressPosition);

public static class Pointers
{
    public static IReadOnlyList<Pointer> All => throw new NotImplementedException();
    public static bool MultiTouch { get; set; } = true;
}
