/*
 * Makes paints and spends them. Plain, Fade, Glow and Line each create a new paint, usually right
 * inside the call to Round, Disc or Shape, which draws with it and disposes it. A paint handed to
 * one of those is gone afterwards, so a second stroke needs a second paint. Code that draws
 * directly on the canvas has to dispose its paint itself.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Painting;

/// <summary>The few strokes that everything on the screen is painted with.</summary>
public static class Brush
{
    public static SKPaint Plain(SKColor color) => new() { IsAntialias = true, Color = color };

    /// <summary>
    /// The two heights are in the canvas's current coordinates; above and below them the end
    /// colours simply continue.
    /// </summary>
    public static SKPaint Fade(SKColor top, SKColor bottom, float from, float to) => new()
    {
        IsAntialias = true,
        IsDither = true,
        Shader = SKShader.CreateLinearGradient(new(0, from), new(0, to), [top, bottom], SKShaderTileMode.Clamp),
    };

    /// <summary>
    /// Colours are spread evenly from the middle to the radius, and the last one goes on beyond it,
    /// so a glow without an edge must end in a transparent colour.
    /// </summary>
    public static SKPaint Glow(SKPoint middle, float radius, params SKColor[] colors) => new()
    {
        IsAntialias = true,
        IsDither = true,
        Shader = SKShader.CreateRadialGradient(middle, radius, colors, SKShaderTileMode.Clamp),
    };

    public static SKPaint Line(SKColor color, float width) => new()
    {
        IsAntialias = true,
        Color = color,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>These four use the paint up.</summary>
    public static void Round(this SKCanvas canvas, SKRect box, float radius, SKPaint paint)
    {
        // At most half the shorter side: a box of 100 by 40 with radius 30 gets 20.
        radius = Math.Min(radius, Math.Min(box.Width, box.Height) / 2);
        canvas.DrawRoundRect(box, radius, radius, paint);
        paint.Dispose();
    }

    public static void Disc(this SKCanvas canvas, float x, float y, float radius, SKPaint paint)
    {
        canvas.DrawCircle(x, y, radius, paint);
        paint.Dispose();
    }

    public static void Shape(this SKCanvas canvas, SKPath path, SKPaint paint)
    {
        canvas.DrawPath(path, paint);
        paint.Dispose();
    }

    public static void Shape(this SKCanvas canvas, string path, SKPaint paint)
    {
        // Shape disposes the paint but not the path, so the parsed path is released here.
        using var parsed = SKPath.ParseSvgPathData(path);
        canvas.Shape(parsed, paint);
    }

    /// <summary>Plum and soft: nothing on the screen throws a grey shadow.</summary>
    public static void SoftShadow(this SKCanvas canvas, SKRect box, float radius, float blur, float strength)
    {
        // Must live until Round has drawn; it is released only when this method ends.
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        var paint = Plain(Plum.Fade(strength));
        paint.MaskFilter = filter;
        canvas.Round(box, radius, paint);
    }

    public static SKRect Box(float x, float y, float width, float height) => SKRect.Create(x, y, width, height);
    public static SKRect Whole(Vector2 size) => SKRect.Create(0, 0, size.X, size.Y);
    /// <summary>
    /// A negative value makes the box grow on all four sides.
    /// </summary>
    public static SKRect Inset(this SKRect r, float by) => new(r.Left + by, r.Top + by, r.Right - by, r.Bottom - by);
    public static SKRect Lower(this SKRect r, float by) => new(r.Left, r.Top + by, r.Right, r.Bottom + by);
}
