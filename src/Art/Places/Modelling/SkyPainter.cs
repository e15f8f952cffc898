using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Modelling;

/// <summary>
/// The sky around the whole horizon as one picture: gradient, glow of the sun and soft round clouds, from 8 degrees below the
/// horizon to 64 above. With a zoom above 1 it repeats, for cameras that see only a low strip of sky.
/// </summary>
sealed class SkyPainter(SKColor top, SKColor middle, SKColor horizon)
{
    public const int Width = 2048;
    const int Height = 512;
    const float Lowest = -8, Highest = 64;
    const float HighestCloud = 1.65f;   // of its size, below the picture's edge

    public int Zoom { get; init; } = 1;
    public int Clouds { get; init; } = 18;
    public int Seed { get; init; } = 3;

    /// <summary>Where the sun's glow is painted; it need not be where the light comes from.</summary>
    public Vector3 ToSun { get; init; } = new(0.3f, 0.2f, -1);

    float SunX => (MathF.Atan2(ToSun.X, ToSun.Z) / MathF.Tau + 1) * Zoom % 1 * Width;

    public SKBitmap Paint(Action<SKCanvas>? more = null) => Pictures.Draw(Width, Height, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, Height),
            [top, top.Mix(middle, 0.6f), middle, horizon, SnowShade.Tint(0.45f)], [0.08f, 0.45f, 0.66f, 0.87f, 0.95f],
                SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, Width, Height, paint);
        PaintSun(canvas, paint);
        CloseAbove(canvas, 200);
        var chance = new Random(Seed);
        for (var i = 0; i < Clouds; i++)
        {
            var height = 6 + 40 * MathF.Pow(chance.NextSingle(), 1.5f);
            var size = (23 + 41 * chance.NextSingle()) * (0.45f + height / 42);
            PaintCloud(canvas, Width * (i + chance.NextSingle() * 0.8f) / Clouds, MathF.Max(RowOf(height), HighestCloud * size),
                size, chance.Next());
        }
        more?.Invoke(canvas);
        CloseAbove(canvas, 24);
    });

    /// <summary>
    /// The uppermost row goes on up to the zenith: it has one colour, or whatever begins there would be a streak in the sky.
    /// </summary>
    void CloseAbove(SKCanvas canvas, int rows)
    {
        using var fade = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, 2), new(0, rows),
                [top, top.Fade(0.84f), top.Fade(0.5f), top.Fade(0.16f), top.Fade(0)], [0, 0.25f, 0.5f, 0.75f, 1],
                    SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, Width, rows, fade);
    }

    static float RowOf(float degrees) => Height * (Highest - degrees) / (Highest - Lowest);

    void PaintSun(SKCanvas canvas, SKPaint paint)
    {
        var y = RowOf(MathF.Asin(Vector3.Normalize(ToSun).Y) * 180 / MathF.PI * Zoom);
        foreach (var shift in new[] { -Width, 0, Width })
            foreach (var (radius, strength) in new[] { (507f, 0.5f), (220f, 0.45f), (60f, 0.9f) })
            {
                paint.Shader = SKShader.CreateRadialGradient(new(SunX + shift, y), radius,
                    [Lamplight.Tint(0.5f).Fade(strength), Lamplight.Tint(0.3f).Fade(0)], SKShaderTileMode.Clamp);
                canvas.DrawCircle(SunX + shift, y, radius, paint);
            }
    }

    /// <summary>Three layers of the same puffs: cool shade, warm body, white towards the sun; its foot dissolves.</summary>
    void PaintCloud(SKCanvas canvas, float x, float y, float size, int seed)
    {
        var side = MathF.Sign(SunX - x) * (Math.Abs(SunX - x) > Width / 2 ? -1 : 1);
        foreach (var at in new[] { x - Width, x, x + Width })
        {
            if (at < -size * 5 || at > Width + size * 5)
                continue;
            var bounds = SKRect.Create(at - size * 4, y - size * 2, size * 8, size * 3);
            canvas.SaveLayer(bounds, null);
            PaintPuffs(canvas, at, y, size, 1, White.Mix(middle, 0.35f), 0.06f, seed);
            PaintPuffs(canvas, at + side * 0.07f * size, y - 0.1f * size, size, 0.93f, White.Mix(horizon, 0.35f), 0.07f, seed);
            PaintPuffs(canvas, at + side * 0.15f * size, y - 0.2f * size, size, 0.76f, White, 0.12f, seed);
            using var fade = new SKPaint
            {
                BlendMode = SKBlendMode.DstIn,
                Shader = SKShader.CreateLinearGradient(new(0, y - size), new(0, y + size * 0.62f),
                    [White.Fade(0.96f), White.Fade(0.75f), White.Fade(0)], [0.3f, 0.62f, 1], SKShaderTileMode.Clamp),
            };
            canvas.DrawRect(bounds, fade);
            canvas.Restore();
        }
    }

    static void PaintPuffs(SKCanvas canvas, float x, float y, float size, float grow, SKColor color, float blur, int seed)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color,
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size * blur),
        };
        var chance = new Random(seed);
        var puffs = 5 + chance.Next(4);
        for (var i = 0; i < puffs; i++)
        {
            var t = (i + 0.5f) / puffs * 2 - 1;
            var radius = size * (0.28f + 0.62f * (1 - t * t)) * (0.72f + 0.4f * chance.NextSingle());
            canvas.DrawCircle(x + t * size * 2.2f, y - radius * 0.5f, radius * grow, paint);
        }
    }
}
