/*
 * Draws the frames of the photo screen as vector strokes: the corner marks of a viewfinder, an
 * empty place that waits for a photo, and edges round a photo. No state is kept between the calls.
 * A stroke runs centred on its path, so the insets decide how much of a line falls inside the
 * given size and how much outside.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Icons;
using SnowTown.Look.Painting;

namespace SnowTown.CoverShoot;

/// <summary>What is seen through the viewfinder.</summary>
static class FinderPainter
{
    const float Arm = 62, Line = 8;

    public static void Paint(SKCanvas canvas)
    {
        var area = canvas.LocalClipBounds.Inset(8);
        // The signs turn the arms inwards: on a clip from 0 to 400 the area runs from 8 to 392, so
        // left arms end at 70 and right ones at 330.
        foreach (var (x, along) in new[] { (area.Left, Arm), (area.Right, -Arm) })
            foreach (var (y, down) in new[] { (area.Top, Arm), (area.Bottom, -Arm) })
                canvas.Shape(FormattableString.Invariant($"M{x + along} {y} H{x} V{y + down}"),
                    Brush.Line(Palette.White.Fade(0.95f), Line));
    }

    /// <summary>Room for a photo.</summary>
    public static void PaintPlace(SKCanvas canvas, Vector2 size)
    {
        var box = Brush.Whole(size).Inset(3);
        canvas.Round(box, 18, Brush.Plain(Palette.White.Fade(0.22f)));
        // Disposed at the end of the method, thus only after the rim that uses it is drawn.
        using var dashes = SKPathEffect.CreateDash([16, 14], 0);
        var rim = Brush.Line(Palette.White.Fade(0.9f), 5);
        rim.PathEffect = dashes;
        canvas.Round(box, 18, rim);
        IconSet.Draw(canvas, "camera", size.X / 2, size.Y / 2, size.X * 0.36f, Palette.Violet.Fade(0.5f));
    }

    /// <summary>The white paper round a photo.</summary>
    public static void PaintEdge(SKCanvas canvas, Vector2 size, SKColor color) =>
        canvas.Round(Brush.Whole(size).Inset(-9), 16, Brush.Line(color, 18));

    public static void PaintRim(SKCanvas canvas, Vector2 size, SKColor color, float line) =>
        canvas.Round(Brush.Whole(size), line, Brush.Line(color, line));

    /// <summary>Here the next photo comes.</summary>
    public static void PaintMark(SKCanvas canvas, Vector2 size, SKColor color) =>
        canvas.Round(Brush.Whole(size).Inset(-2), 22, Brush.Line(color, 9));
}
