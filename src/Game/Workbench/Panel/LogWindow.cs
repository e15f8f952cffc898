/*
 * Builds a label that hangs from the top of a window and makes it the content of a scroll view,
 * returning both for the caller to fill and scroll.
 */
using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Workbench.Panel;

/// <summary>Lines of a log, to scroll through.</summary>
static class LogWindow
{
    static readonly TextStyle Line = Ui.Small with { Size = 16, Align = Align.Left, Shrink = false };

    public static (ScrollView Window, Label Text) Build(SceneObject window, SKColor color)
    {
        var text = Ui.Text(window, "Text", "", Line, color);
        // Anchored to both upper corners with no extra size, the text is as wide as the window.
        var area = text.Object.Area;
        (area.Pivot, area.AnchorMin, area.AnchorMax, area.SizeDelta) = (new(0.5f, 1), new(0, 1), Vector2.One, Vector2.Zero);
        // The width stays tied to the window.
        text.Object.Add<FitContent>(fit => fit.Horizontal = false);
        return (window.Add<ScrollView>(scroll => scroll.Content = area), text);
    }
}
