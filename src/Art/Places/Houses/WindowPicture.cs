/*
 * Paints a lit window in layers: a warm gradient, a soft white glow, two curtains and a white
 * cross on top. Only the left curtain is described as paths; the right one is the same drawing
 * mirrored. A single paint is reused, so its shader and colour carry over from step to step.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>Warm light behind drawn curtains, 150 x 180.</summary>
static class WindowPicture
{
    const string Drape = "M0 0 H78 C70 50 44 84 22 104 C26 130 24 160 26 180 H0 Z";
    const string Fold = "M30 0 H42 C38 44 22 78 12 100 C14 130 12 160 13 180 H6 C8 150 6 120 8 98 C18 70 30 40 30 0 Z";

    public static void Paint(SKCanvas canvas, SKColor curtain)
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 180), [Lamplight, Yellow.Mix(Amber, 0.45f)],
            SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, 150, 180, paint);
        paint.Shader = SKShader.CreateRadialGradient(new(75, 60), 80, [White.Fade(0.8f), White.Fade(0)], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, 150, 180, paint);
        // A shader takes precedence over the paint's colour, so without this the curtains and bars
        // would be filled with the glow.
        paint.Shader = null;
        foreach (var isRight in new[] { false, true })
        {
            canvas.Save();
            // Mirrors about x = 75. The drape reaches 78 on the left, so its copy reaches 72 and
            // the two overlap at the top; Save and Restore keep the flip from the bars.
            if (isRight)
                canvas.Scale(-1, 1, 75, 0);
            DrawPath(Drape, curtain.Tint(0.1f));
            DrawPath(Fold, curtain.Shade(0.18f));
            canvas.Restore();
        }
        // Drawn last so the upright bar, 70 to 80, covers that overlap.
        paint.Color = White;
        canvas.DrawRect(70, 0, 10, 180, paint);
        canvas.DrawRect(0, 82, 150, 10, paint);

        void DrawPath(string data, SKColor color)
        {
            using var path = SKPath.ParseSvgPathData(data);
            paint.Color = color;
            canvas.DrawPath(path, paint);
        }
    }
}
