using SkiaSharp;

namespace SnowTown.Art.Figures.Faces;

// What is painted: skin with its natural colours, and make-up.
sealed partial class FacePainter
{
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
        foreach (var x in Skeleton.Sides)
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

    /// <summary>
    /// The face grows warmer and darker towards hairline, temples and jaw, which gives it roundness in flat light.
    /// </summary>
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
                default, 1.3f, [warm.WithAlpha(0), warm.WithAlpha(0), warm.WithAlpha(64), warm.WithAlpha(110)],
                [0, 0.42f, 0.72f, 1], SKShaderTileMode.Clamp),
        };
        _canvas.DrawRect(-9, -9, 18, 18, paint);
        _canvas.Restore();
    }

    void Freckles()
    {
        var random = new Random(5);
        foreach (var x in Skeleton.Sides)
            for (var i = 0; i < 12; i++)
            {
                var at = new Vector2(x * (0.13f + 0.44f * (i + random.NextSingle()) / 12), -0.385f - 0.11f * random.NextSingle());
                Spot(at, 0.012f + 0.008f * random.NextSingle(), Deep.WithAlpha((byte)(110 + 80 * random.NextSingle())), 0.3f);
            }
    }

    /// <summary>On the edge of the lids, or so much farther out; 0 = outer corner, half pi = top.</summary>
    public static Vector2 EyePoint(float side, float angle, float grow, float up = 0)
    {
        var e = FaceOutlines.EyeEdge(Neutral, angle) * grow + FaceChart.Eye + new Vector2(0, up);
        return e with { X = e.X * side };
    }

    /// <summary>Outline of the lips: upper bow and full lower lip around the lip line.</summary>
    public static IEnumerable<Vector2> LipEdge(bool upper) => Samples(32, t =>
        {
            var k = t * 2 - 1;
            var line = 0.046f * (k * k - 0.45f);
            var window = MathF.Pow(MathF.Max(0, 1 - k * k), upper ? 0.75f : 0.5f);
            var bow = 0.050f * window * (1 - 0.32f * MathF.Exp(-k * k * 30));
            return FaceChart.Mouth + new Vector2(k * 0.156f, line + (upper ? bow : -0.066f * window));
        });

    /// <summary>Where the lips meet.</summary>
    public static IEnumerable<Vector2> LipLine() => Samples(24, t =>
        {
            var k = t * 2 - 1;
            return FaceChart.Mouth + new Vector2(k * 0.159f, 0.046f * (k * k - 0.45f));
        });

    /// <summary>A child's mouth: a lively line and a breath of colour. Lipstick is painted over it.</summary>
    void Mouth()
    {
        Fill(LipEdge(true).Concat(LipLine().Reverse()), Lip.WithAlpha(135), 0.016f);
        Fill(LipEdge(false).Concat(LipLine().Reverse()), Lip.WithAlpha(165), 0.020f);
        Line(LipLine().Skip(3).SkipLast(3), LipDark.WithAlpha(90), 0.018f, 0.012f);
        Line(LipLine().Skip(2).SkipLast(2), LipDark.WithAlpha(235), 0.013f, 0.003f);
        foreach (var x in Skeleton.Sides)
            Spot(FaceChart.Mouth + new Vector2(x * 0.156f, 0.026f), 0.014f, LipDark.WithAlpha(95), 0.1f);
    }

    void Gloss(float amount)
    {
        Fill(
            Samples(24, t =>
                FaceChart.Mouth
                + new Vector2(0.012f + 0.046f * MathF.Cos(t * MathF.Tau), -0.047f + 0.010f * MathF.Sin(t * MathF.Tau))
            ),
            SKColors.White.WithAlpha((byte)(200 * amount)),
            0.014f);
        foreach (var x in Skeleton.Sides)
            Spot(
                FaceChart.Mouth + new Vector2(x * 0.030f, 0.012f), 0.018f, SKColors.White.WithAlpha((byte)(110 * amount)),
                    0, 0.6f);
    }
}
