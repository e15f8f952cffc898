using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Art.Figures.Faces;

/// <summary>
/// Paints the layers of the face. All drawing happens on the <see cref="FaceChart"/>, so shapes are given like on
/// a portrait (x to the character's left, y up, radians) and follow every face shape and expression.
/// </summary>
sealed partial class FacePainter : IDisposable
{
    /// <summary>Of all layers above the skin.</summary>
    public const int LayerSize = 512;

    readonly SKBitmap _bitmap;
    readonly SKCanvas _canvas;
    readonly Func<Vector2, Vector2> _layout;
    float _side = 1;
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

    /// <param name="layout">Of the texture: <see cref="FaceChart.ToUv"/> or <see cref="FaceChart.ToEyeUv"/>.</param>
    /// <param name="size">In pixels, both ways.</param>
    /// <param name="draw">Begins with an empty picture.</param>
    public static Texture Draw(Func<Vector2, Vector2> layout, int size, Action<FacePainter> draw)
    {
        using var painter = new FacePainter(layout, size);
        draw(painter);
        painter._canvas.Flush();
        return Texture.From(painter._bitmap, smaller: true);
    }

    /// <summary>Nearly white skin that the skin colour is multiplied with: warm spots, creases, natural lips.</summary>
    public static Texture Skin(int size) => Draw(FaceChart.ToUv, size, p => p.SkinLayer());

    /// <summary>
    /// What lies over every skin: rosy cheeks, a little light on the lips, freckles. On dark skin lips need a colour of their
    /// own.
    /// </summary>
    public static Texture Cheeks(SKColor blush, SKColor lips, bool freckles) => Draw(FaceChart.ToUv, LayerSize, p =>
    {
        foreach (var x in Skeleton.Sides)
            p.Spot(new(x * 0.500f, -0.430f), 0.27f, blush, 0.02f);
        p.Fill(LipEdge(true).Concat(LipEdge(false).Reverse()), lips, 0.012f);
        if (lips.Alpha > 0)
            p.Line(LipLine().Skip(2).SkipLast(2), LipDark.Shade(0.35f), 0.013f, 0.003f);
        p.Gloss(0.18f);
        if (freckles)
            p.Freckles();
    });

    /// <summary>Draws the left half of a face, and its mirror image on the right.</summary>
    public void OnBothSides(Action draw)
    {
        foreach (var side in Skeleton.Sides)
        {
            _side = side;
            draw();
        }
        _side = 1;
    }

    SKPoint Pixel(Vector2 q)
    {
        var uv = _layout(q with { X = q.X * _side });
        return new(uv.X * _bitmap.Width, (1 - uv.Y) * _bitmap.Height);
    }

    /// <summary>Pixels per radian on the head at a point, along both axes.</summary>
    SKPoint Scale(Vector2 q)
    {
        var stretch = FaceChart.Stretch(q) * 0.02f;
        return new(
            MathF.Abs(Pixel(q + new Vector2(0.01f, 0)).X - Pixel(q - new Vector2(0.01f, 0)).X) / stretch.X,
            (Pixel(q - new Vector2(0, 0.01f)).Y - Pixel(q + new Vector2(0, 0.01f)).Y) / stretch.Y);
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
        using var paint = new SKPaint { Color = color };
        Fill([.. outline], paint, soft);
    }

    /// <summary>Colours that run into each other on the way from one point to another one, as a sponge leaves them.</summary>
    public void Blend(IEnumerable<Vector2> outline, Vector2 from, Vector2 to, float soft,
        params (SKColor Color, float At)[] colors)
    {
        using var shader = SKShader.CreateLinearGradient(
            Pixel(from), Pixel(to), [.. colors.Select(c => c.Color)], [.. colors.Select(c => c.At)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        Fill([.. outline], paint, soft);
    }

    void Fill(Vector2[] outline, SKPaint paint, float soft)
    {
        (paint.IsAntialias, paint.MaskFilter) = (true, Blur(outline[0], soft));
        using var path = Path(outline);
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
                default, radius, [color, color.WithAlpha((byte)(color.Alpha * 0.55f)), color.WithAlpha(0)],
                [inner, inner + (1 - inner) * 0.45f, 1], SKShaderTileMode.Clamp),
        };
        _canvas.DrawCircle(0, 0, radius, paint);
        _canvas.Restore();
    }
}
