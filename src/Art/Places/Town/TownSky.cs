/*
 * Paints the sky behind the town: a gradient from blue to warm light, then twelve soft clouds, the
 * same in every run because the seed is fixed.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Town;

/// <summary>A strip of morning sky, 1000 x 180.</summary>
static class TownSky
{
    public static void Paint(SKCanvas canvas)
    {
        using var paint = new SKPaint();
        paint.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 180),
            [Blue.Mix(Sky, 0.5f), Sky.Tint(0.3f), Lamplight.Tint(0.5f).Mix(Pink, 0.14f)], [0, 0.45f, 0.9f],
                SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, 1000, 180, paint);
        // A shader wins over the paint's colour, so without this the clouds would take the
        // gradient and vanish.
        paint.Shader = null;
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
        var chance = new Random(4);
        for (var cloud = 0; cloud < 12; cloud++)
        {
            var (x, y) = (cloud * 86 + chance.Next(50), 18 + chance.Next(60));
            paint.Color = White.Fade(0.85f);
            // Five ovals shrink from the middle outwards, with half widths of 15, 12 and 9.
            for (var i = -2; i <= 2; i++)
                canvas.DrawOval(x + i * 13, y, 15 - Math.Abs(i) * 3, 9 - Math.Abs(i) * 2.2f, paint);
        }
    }
}
