/*
 * Clears the canvas, paints eight stripes 64 wide with gaps of the same width, and then sets the
 * figure, an SVG path drawn about its own origin, 16 times in each of seven rows.
 */
using SkiaSharp;

namespace SnowTown.Art.Places.Indoors;

/// <summary>Stripes with a small figure scattered in rows, 1024 x 420.</summary>
static class WallPaper
{
    public const string Star = "M0 -10 L2.8 -3.6 L9.6 -3 L4.4 1.6 L6 8.4 L0 4.8 L-6 8.4 L-4.4 1.6 L-9.6 -3 L-2.8 -3.6 Z";

    const int Stripe = 64;

    public static void Paint(SKCanvas canvas, SKColor ground, SKColor stripe, SKColor figure, string shape, float size)
    {
        canvas.Clear(ground);
        using var paint = new SKPaint { IsAntialias = true, Color = stripe };
        for (var i = 0; i < 16; i += 2)
            canvas.DrawRect(i * Stripe, 0, Stripe, 420, paint);
        using var path = SKPath.ParseSvgPathData(shape);
        paint.Color = figure;
        for (var row = 0; row < 7; row++)
            for (var column = 0; column < 16; column++)
            {
                canvas.Save();
                // Odd columns hang half a step lower: the first figure is centred at (32, 30), its
                // neighbour at (96, 62).
                canvas.Translate((column + 0.5f) * Stripe, row * Stripe + 30 + column % 2 * Stripe / 2);
                canvas.Scale(size);
                canvas.DrawPath(path, paint);
                canvas.Restore();
            }
    }
}
