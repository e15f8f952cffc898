using SkiaSharp;

namespace SnowTown.Art.Figures.Faces;

/// <summary>What is painted on a face. Colours with alpha; transparent = not worn.</summary>
sealed record Makeup
{
    public SKColor Lips { get; init; } = SKColors.Transparent;
    public float Gloss { get; init; } = 0.35f;
    public SKColor Blush { get; init; } = SKColors.Transparent;
    public SKColor Shadow { get; init; } = SKColors.Transparent;
    public SKColor Liner { get; init; } = SKColors.Transparent;
    public bool Freckles { get; init; }
    public Action<FacePainter>? FacePaint { get; init; }
}

/// <summary>
/// Paints the layers of the face. All drawing happens on the <see cref="FaceChart"/>, so shapes are given like on
/// a portrait (x to the character's left, y up, radians) and follow every face shape and expression.
/// </summary>
sealed partial class FacePainter : IDisposable
{
    const int SkinSize = 1024, LayerSize = 512;

    readonly SKBitmap _bitmap;
    readonly SKCanvas _canvas;
    readonly Func<Vector2, Vector2> _layout;
    static readonly FaceShape Neutral = new();

    FacePainter(Func<Vector2, Vector2> layout, int size)
    {
        _layout = layout;
        _bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Bgra8888, SKAlphaType.Premul));
        _canvas = new SKCanvas(_bitmap);
    }

    public void Dispose()
    {
        _canvas.Dispose();
        _bitmap.Dispose();
    }

    Texture Finish()
    {
        _canvas.Flush();
        return Texture.From(_bitmap, smaller: true);
    }

    /// <summary>Nearly white skin that the skin colour is multiplied with: warm spots, creases, natural lips.</summary>
    public static Texture Skin()
    {
        using var p = new FacePainter(FaceChart.ToUv, SkinSize);
        p.SkinLayer();
        return p.Finish();
    }

    /// <summary>First transparent layer: lips, cheeks, face painting.</summary>
    public static Texture Face(Makeup m)
    {
        using var p = new FacePainter(FaceChart.ToUv, LayerSize);
        foreach (var x in Sides)
            p.Spot(new(x * 0.500f, -0.430f), 0.27f, m.Blush, 0.02f);
        if (m.Lips.Alpha > 0)
            p.Lips(m.Lips);
        if (m.Gloss > 0)
            p.Gloss(m.Gloss);
        if (m.Freckles)
            p.Freckles();
        m.FacePaint?.Invoke(p);
        return p.Finish();
    }

    /// <summary>Second transparent layer with its own layout: eye shadow and eye liner.</summary>
    public static Texture Eyes(Makeup m)
    {
        using var p = new FacePainter(FaceChart.ToEyeUv, LayerSize);
        p.EyeShadow(m.Shadow);
        if (m.Liner.Alpha > 0)
            foreach (var side in Sides)
                p.Line(Samples(24, t => EyePoint(side, MathF.PI * (0.97f * t - 0.02f), 1.03f)), m.Liner, 0.030f, 0.010f);
        return p.Finish();
    }

    static readonly float[] Sides = [1, -1];

    SKPoint Pixel(Vector2 q)
    {
        var uv = _layout(q);
        return new(uv.X * _bitmap.Width, (1 - uv.Y) * _bitmap.Height);
    }

    /// <summary>Pixels per radian on the head at a point, along both axes.</summary>
    SKPoint Scale(Vector2 q)
    {
        var stretch = FaceChart.Stretch(q) * 0.02f;
        return new(
            (Pixel(q + new Vector2(0.01f, 0)).X - Pixel(q - new Vector2(0.01f, 0)).X) / stretch.X,
            (Pixel(q - new Vector2(0, 0.01f)).Y - Pixel(q + new Vector2(0, 0.01f)).Y) / stretch.Y
        );
    }

    SKPath Path(IEnumerable<Vector2> points, bool close = true)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. points.Select(Pixel)], close);
        return builder.Detach();
    }

    static IEnumerable<Vector2> Samples(int count, Func<float, Vector2> f) =>
        Enumerable.Range(0, count + 1).Select(i => f(i / (float)count));

    SKMaskFilter? Blur(Vector2 at, float soft)
    {
        var s = Scale(at);
        return soft > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft * (s.X + s.Y) * 0.25f) : null;
    }

    /// <summary>Fills a closed outline; <paramref name="soft"/> is the blur in radians.</summary>
    public void Fill(IEnumerable<Vector2> outline, SKColor color, float soft = 0)
    {
        if (color.Alpha == 0)
            return;
        Vector2[] points = [.. outline];
        using var paint = new SKPaint
        {
            Color = color,
            IsAntialias = true,
            MaskFilter = Blur(points[0], soft),
        };
        using var path = Path(points);
        _canvas.DrawPath(path, paint);
    }

    public void Line(IEnumerable<Vector2> line, SKColor color, float width, float soft = 0)
    {
        Vector2[] points = [.. line];
        var scale = Scale(points[points.Length / 2]);
        using var paint = new SKPaint
        {
            Color = color,
            IsAntialias = true,
            IsStroke = true,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeWidth = width * (scale.X + scale.Y) / 2,
            MaskFilter = Blur(points[0], soft),
        };
        using var path = Path(points, false);
        _canvas.DrawPath(path, paint);
    }

    /// <summary>Soft round spot that stays round on the face.</summary>
    public void Spot(Vector2 at, float radius, SKColor color, float inner = 0, float flat = 1)
    {
        if (color.Alpha == 0)
            return;
        SKPoint c = Pixel(at),
            scale = Scale(at);
        _canvas.Save();
        _canvas.Translate(c.X, c.Y);
        _canvas.Scale(scale.X, scale.Y * flat);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(
                default,
                radius,
                [color, color.WithAlpha((byte)(color.Alpha * 0.55f)), color.WithAlpha(0)],
                [inner, inner + (1 - inner) * 0.45f, 1],
                SKShaderTileMode.Clamp
            ),
        };
        _canvas.DrawCircle(0, 0, radius, paint);
        _canvas.Restore();
    }

    /// <summary>Round mark at a texture coordinate, as the spa's tools place them.</summary>
    public void Stamp(Vector2 uv, float pixels, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        _canvas.DrawCircle(uv.X * _bitmap.Width, (1 - uv.Y) * _bitmap.Height, pixels, paint);
    }

    static SKColor Mix(SKColor a, SKColor b, float t) =>
        new(
            (byte)(a.Red + (b.Red - a.Red) * t),
            (byte)(a.Green + (b.Green - a.Green) * t),
            (byte)(a.Blue + (b.Blue - a.Blue) * t)
        );
}
