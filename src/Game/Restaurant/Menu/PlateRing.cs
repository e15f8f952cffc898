/*
 * Makes a white dashed oval into a sprite, with Draw as its painter.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;

namespace SnowTown.Restaurant.Menu;

/// <summary>Dashes round the plate: here it belongs.</summary>
static class PlateRing
{
    public static Sprite Sprite => Sprites.ToFit("plate ring", Palette.White, Draw, 6);

    static void Draw(SKCanvas canvas, Vector2 size, SKColor color)
    {
        using var paint = Brush.Line(color, 9);
        using var dashes = SKPathEffect.CreateDash([30, 20], 0);
        paint.PathEffect = dashes;
        // Half of the 9 wide stroke lies outside the path, so an inset of 5 leaves 0.5 to the
        // edge.
        canvas.DrawOval(SKRect.Create(5, 5, size.X - 10, size.Y - 10), paint);
    }
}
