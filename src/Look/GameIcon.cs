using SkiaSharp;
using SnowTown.Look.Icons;
using SnowTown.Look.Painting;

namespace SnowTown.Look;

/// <summary>The snowman that stands for the game in the window's corner, among other programs and in its folder.</summary>
public static class GameIcon
{
    const float Drawn = 128;

    public static void Paint(SKCanvas canvas, float size)
    {
        canvas.Scale(size / Drawn);
        canvas.Round(Brush.Box(2, 2, 124, 124), 34, Brush.Fade(Palette.Lilac, Palette.Violet, 0, 128));
        IconSet.Draw(canvas, "snowman", 64, 64, 100);
    }
}
