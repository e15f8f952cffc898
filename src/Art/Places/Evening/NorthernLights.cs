/*
 * Paints the night sky as a bitmap: SkyPainter lays the colours, and its callback adds stars and
 * then three curtains of light. PaintCurtain draws a curtain as narrow upright strips, each with
 * its own gradient. The curtains differ in height, swing, phase and colour.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Evening;

/// <summary>A violet night sky with stars and curtains of green and rose light.</summary>
static class NorthernLights
{
    const int Width = 2048;

    public static SKBitmap Paint()
    {
        var (top, middle, horizon) =
            (Blue.Mix(Violet, 0.6f).Shade(0.5f), Violet.Mix(Blue, 0.25f).Shade(0.06f), Pink.Mix(Lilac, 0.4f).Tint(0.15f));
        var night = new SkyPainter(top, middle, horizon) { Zoom = 3, Clouds = 0, ToSun = new(0, -0.02f, -1) };
        return night.Paint(canvas =>
        {
            new Stars(700, Seed: 21) { Lowest = 380, Crowded = 1.2f, Gone = 430, Smallest = 0.4f, Larger = 0.9f, FewLarge = 3 }
                .Paint(canvas);
            PaintCurtain(canvas, 250, 44, 1.5f, 0.4f, Mint);
            PaintCurtain(canvas, 205, 36, 1.1f, 2.2f, Sky.Mix(Mint, 0.4f));
            PaintCurtain(canvas, 165, 30, 1.8f, 4.0f, Pink);
        });
    }

    /// <summary>Rays side by side, bright at their foot, along a wave that closes at the picture's ends.</summary>
    public static void PaintCurtain(SKCanvas canvas, float foot, float swing, float waves, float phase, SKColor color)
    {
        // Screen can lighten but not darken, so curtains may overlap each other and the stars.
        using var paint = new SKPaint { BlendMode = SKBlendMode.Screen };
        for (var x = 0; x < Width; x += 3)
        {
            var turn = x / (float)Width * MathF.Tau;
            var y = foot + swing * MathF.Sin(turn * 2 + phase) + swing * 0.5f * MathF.Sin(turn * 5 + phase * 2);
            // The count is rounded to a whole number so that this sine ends where it began: waves
            // 1.5 gives 4.5, which rounds to the even 4, and 1.8 gives 5.
            var bright = MathF.Pow(0.5f + 0.5f * MathF.Sin(turn * MathF.Round(waves * 3) + phase), 1.5f)
                * (0.6f + 0.4f * Noise.At(x * 0.05f, phase));
            var tall = 70 + 70 * Noise.At(x * 0.02f, phase + 3);
            paint.Shader = SKShader.CreateLinearGradient(new(0, y - tall), new(0, y + 14),
                [color.Fade(0), color.Fade(0.34f * bright), color.Tint(0.3f).Fade(0.6f * bright), color.Fade(0)],
                    [0, 0.55f, 0.86f, 1], SKShaderTileMode.Clamp);
            // Strips are 3.4 wide at steps of 3, so they overlap and leave no gaps.
            canvas.DrawRect(x, y - tall, 3.4f, tall + 14, paint);
            paint.Shader.Dispose();
        }
    }
}
