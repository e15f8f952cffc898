/*
 * Paints a sign face in layers, where the order matters: background colour, white disc, a smaller
 * shaded disc that leaves an 11 pixel white rim, then the icon. The positions assume a canvas of
 * 200 x 200.
 */
using SkiaSharp;
using SnowTown.Look.Icons;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>An icon on a light disc with a white rim, 200 x 200.</summary>
static class SignPicture
{
    public static void Paint(SKCanvas canvas, string icon, SKColor color)
    {
        canvas.Clear(color);
        using var paint = new SKPaint { IsAntialias = true, Color = White };
        canvas.DrawCircle(100, 100, 95, paint);
        paint.Shader = SKShader.CreateRadialGradient(new(100, 70), 117, [color.Tint(0.78f), color.Tint(0.35f)],
            SKShaderTileMode.Clamp);
        canvas.DrawCircle(100, 100, 84, paint);
        IconSet.Draw(canvas, icon, 100, 100, 124, shadow: true);
    }
}
