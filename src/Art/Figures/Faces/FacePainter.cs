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
sealed class FacePainter : IDisposable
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
        foreach (float x in Sides)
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
            foreach (float side in Sides)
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

    static readonly SKColor Rosy = SKColor.Parse("#FF9C8E"),
        Deep = SKColor.Parse("#B06A5C"),
        Lip = SKColor.Parse("#F08C84"),
        LipDark = SKColor.Parse("#A04048");

    void SkinLayer()
    {
        _canvas.Clear(SKColor.Parse("#FFF6F0"));
        Contour();
        Spot(new(0, -0.365f), 0.13f, Rosy.WithAlpha(70), 0, 0.8f); // tip of the nose
        Spot(new(0, -0.440f), 0.085f, Deep.WithAlpha(70), 0, 0.45f); // soft shade below it
        Spot(new(0, -0.90f), 0.20f, Rosy.WithAlpha(45)); // chin
        Spot(new(0, -0.728f), 0.095f, Deep.WithAlpha(56), 0, 0.42f); // below the lower lip
        foreach (float x in Sides)
        {
            Spot(new(x * 0.50f, -0.42f), 0.30f, Rosy.WithAlpha(74)); // warm cheeks
            Spot(new(x * 1.75f, -0.15f), 0.34f, Rosy.WithAlpha(120)); // ears
            Spot(FaceChart.Eye with { X = FaceChart.Eye.X * x }, 0.36f, Deep.WithAlpha(50));
            Spot(new(x * 0.034f, -0.408f), 0.020f, Deep.WithAlpha(150), 0.1f, 0.7f); // nostrils
            Line(
                Samples(20, t => EyePoint(x, MathF.PI * (0.04f + 0.80f * t), 1.26f, 0.004f)),
                Deep.WithAlpha(70),
                0.010f,
                0.016f
            ); // crease of the lid
            Line(Samples(24, t => EyePoint(x, MathF.PI * t, 1.0f)), Deep.WithAlpha(110), 0.024f, 0.022f);
            Line(Samples(24, t => EyePoint(x, -MathF.PI * t, 1.0f)), Rosy.WithAlpha(70), 0.020f, 0.014f);
        }
        Mouth();
    }

    /// <summary>The face grows warmer and darker towards hairline, temples and jaw, which gives it roundness in flat light.</summary>
    void Contour()
    {
        SKPoint c = Pixel(new(0, -0.22f)),
            scale = Scale(new(0, -0.8f));
        _canvas.Save();
        _canvas.Translate(c.X, c.Y);
        _canvas.Scale(scale.X, scale.Y * 0.92f);
        var warm = SKColor.Parse("#E39A84");
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                default,
                1.3f,
                [warm.WithAlpha(0), warm.WithAlpha(0), warm.WithAlpha(64), warm.WithAlpha(110)],
                [0, 0.42f, 0.72f, 1],
                SKShaderTileMode.Clamp
            ),
        };
        _canvas.DrawRect(-9, -9, 18, 18, paint);
        _canvas.Restore();
    }

    void Freckles()
    {
        var random = new Random(5);
        foreach (float x in Sides)
            for (int i = 0; i < 12; i++)
            {
                var at = new Vector2(x * (0.13f + 0.44f * (i + random.NextSingle()) / 12), -0.385f - 0.11f * random.NextSingle());
                Spot(at, 0.012f + 0.008f * random.NextSingle(), Deep.WithAlpha((byte)(110 + 80 * random.NextSingle())), 0.3f);
            }
    }

    static Vector2 EyePoint(float side, float angle, float grow, float up = 0)
    {
        var e = FaceOutlines.EyeEdge(Neutral, angle) * grow + FaceChart.Eye + new Vector2(0, up);
        return e with { X = e.X * side };
    }

    void EyeShadow(SKColor c)
    {
        if (c.Alpha == 0)
            return;
        foreach (float side in Sides)
        {
            IEnumerable<Vector2> Lid(float from, float to, float grow, float up) =>
                Samples(24, t => EyePoint(side, MathF.PI * (from + (to - from) * t), grow, up))
                    .Concat(Samples(24, t => EyePoint(side, MathF.PI * (to + (from - to) * t), 0.85f)));
            Fill(Lid(-0.02f, 0.98f, 1.40f, 0.012f), c, 0.050f);
            Fill(Lid(0, 0.75f, 1.22f, 0), c.WithAlpha((byte)(c.Alpha * 0.6f)), 0.025f);
        }
    }

    /// <summary>Outline of the lips: upper bow and full lower lip around the lip line.</summary>
    static IEnumerable<Vector2> LipEdge(bool upper) => Samples(32, t =>
        {
            float k = t * 2 - 1;
            float line = 0.046f * (k * k - 0.45f),
                window = MathF.Pow(MathF.Max(0, 1 - k * k), upper ? 0.75f : 0.5f);
            float bow = 0.050f * window * (1 - 0.32f * MathF.Exp(-k * k * 30));
            return FaceChart.Mouth + new Vector2(k * 0.156f, line + (upper ? bow : -0.066f * window));
        });

    static IEnumerable<Vector2> LipLine() => Samples(24, t =>
        {
            float k = t * 2 - 1;
            return FaceChart.Mouth + new Vector2(k * 0.159f, 0.046f * (k * k - 0.45f));
        });

    /// <summary>A child's mouth: a lively line and a breath of colour. Lipstick is painted over it.</summary>
    void Mouth()
    {
        Fill(LipEdge(true).Concat(LipLine().Reverse()), Lip.WithAlpha(135), 0.016f);
        Fill(LipEdge(false).Concat(LipLine().Reverse()), Lip.WithAlpha(165), 0.020f);
        Line(LipLine().Skip(3).SkipLast(3), LipDark.WithAlpha(90), 0.018f, 0.012f);
        Line(LipLine().Skip(2).SkipLast(2), LipDark.WithAlpha(235), 0.013f, 0.003f);
        foreach (float x in Sides)
            Spot(FaceChart.Mouth + new Vector2(x * 0.156f, 0.026f), 0.014f, LipDark.WithAlpha(95), 0.1f);
    }

    void Lips(SKColor c)
    {
        Fill(LipEdge(true).Concat(LipLine().Reverse()), Mix(c, LipDark, 0.20f).WithAlpha(c.Alpha), 0.010f);
        Fill(LipEdge(false).Concat(LipLine().Reverse()), c, 0.012f);
        Line(LipLine(), Mix(c, LipDark, 0.85f).WithAlpha(225), 0.012f, 0.004f);
        foreach (float x in Sides)
            Spot(FaceChart.Mouth + new Vector2(x * 0.166f, 0.027f), 0.024f, Mix(c, LipDark, 0.7f).WithAlpha(150), 0.1f);
    }

    void Gloss(float amount)
    {
        Fill(
            Samples(24, t =>
                FaceChart.Mouth
                + new Vector2(0.012f + 0.046f * MathF.Cos(t * MathF.Tau), -0.047f + 0.010f * MathF.Sin(t * MathF.Tau))
            ),
            SKColors.White.WithAlpha((byte)(200 * amount)),
            0.014f
        );
        foreach (float x in Sides)
            Spot(
                FaceChart.Mouth + new Vector2(x * 0.030f, 0.012f),
                0.018f,
                SKColors.White.WithAlpha((byte)(110 * amount)),
                0,
                0.6f
            );
    }
}
