namespace Kiln;

public static class Interface
{
    /// <summary>Off: no new presses; a running press or drag still ends.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>Touches reach nothing else.</summary>
    public static SceneObject? OnlyBelow { get; set; }

    /// <summary>Screen units.</summary>
    public static float DragThreshold { get; set; } = 10;

    /// <summary>Top first.</summary>
    public static IReadOnlyList<Widget> Hits(Vector2 screen, uint layers = ~4u) => throw new NotImplementedException();
    public static bool IsOver(int pointer) => throw new NotImplementedException();

    /// <summary>Layout now instead of at the end of the frame.</summary>
    public static void Arrange(Area area) => throw new NotImplementedException();
}
