namespace Kiln;

/// <summary>Draws the canvases into the bound target; any graphics state may be changed.</summary>
static class CanvasDrawer
{
    /// <summary>Those that this camera shows; null: those over everything.</summary>
    public static void Draw(Camera? camera) { }
}
