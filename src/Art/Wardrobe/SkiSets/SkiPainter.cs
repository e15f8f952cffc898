using SkiaSharp;
using SnowTown.Art.Places.Modelling;

namespace SnowTown.Art.Wardrobe.SkiSets;

/// <summary>
/// Draws on a board, its tip at the top. Everything comes out a little longer than it is drawn: on the slope skis are seen at a
/// slant.
/// </summary>
sealed class SkiPainter(SKCanvas canvas)
{
    public const float Width = 76, Height = 1024;
    const int PixelsAcross = 128;

    /// <summary>Where a picture can be seen: not bent up at the tip, not below her boot.</summary>
    public static readonly float[] Spots = [185, 320, 455, 760, 900];

    readonly SKPaint _paint = new() { IsAntialias = true };

    public static Texture Paint(Action<SkiPainter> board) => Pictures.DrawTexture(PixelsAcross, (int)Height, canvas =>
    {
        canvas.Scale(PixelsAcross / Width, 1);
        board(new(canvas));
    });

    /// <summary>From tip to tail.</summary>
    public void Ground(params SKColor[] colors)
    {
        _paint.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, Height), colors, null, SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, Width, Height, _paint);
        _paint.Shader = null;
    }

    public void Block(SKColor color, float x, float y, float width, float height)
    {
        _paint.Color = color;
        canvas.DrawRect(x, y, width, height, _paint);
    }

    public void Oval(SKColor color, float x, float y, float wide, float high)
    {
        _paint.Color = color;
        canvas.DrawOval(x, y, wide, high, _paint);
    }

    public void Shape(SKColor color, params SKPoint[] corners)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly(corners, true);
        using var path = outline.Detach();
        _paint.Color = color;
        canvas.DrawPath(path, _paint);
    }

    public void Star(SKColor color, float x, float y, float radius, float inner = 0.5f, int points = 5) =>
        Shape(color, [.. Enumerable.Range(0, points * 2).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            var reach = i % 2 == 0 ? radius : radius * inner;
            return new SKPoint(x + sin * reach, y - cos * reach);
        })]);

    public void Line(SKColor color, float width, params SKPoint[] points)
    {
        using var way = new SKPathBuilder();
        way.AddPoly(points, false);
        using var path = way.Detach();
        (_paint.Color, _paint.IsStroke, _paint.StrokeWidth) = (color, true, width);
        (_paint.StrokeCap, _paint.StrokeJoin) = (SKStrokeCap.Round, SKStrokeJoin.Round);
        canvas.DrawPath(path, _paint);
        _paint.IsStroke = false;
    }

    /// <summary>Six arms with barbs.</summary>
    public void Flake(SKColor color, float x, float y, float radius)
    {
        for (var arm = 0; arm < 6; arm++)
        {
            SKPoint On(float share, float turn = 0)
            {
                var (sin, cos) = MathF.SinCos(arm * MathF.PI / 3 + turn);
                return new(x + sin * radius * share, y - cos * radius * share);
            }
            Line(color, radius * 0.17f, On(0), On(1));
            Line(color, radius * 0.14f, On(0.85f, 0.36f), On(0.5f), On(0.85f, -0.36f));
        }
    }

    /// <summary>Draws something round its own middle, turned clockwise.</summary>
    public void Turned(float x, float y, float degrees, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        draw();
        canvas.Restore();
    }

    /// <summary>What is drawn by <paramref name="draw"/> has no edges.</summary>
    public void Softly(float blur, Action draw)
    {
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        _paint.MaskFilter = soft;
        draw();
        _paint.MaskFilter = null;
    }
}
