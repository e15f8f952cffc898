/*
 * Paints from far to near, each layer over the last: a sky gradient first, then PaintRow for rows
 * 0 to 3, which sets pines through PaintPine and covers their feet with the hill. One paint serves
 * throughout, its shader exchanged for each shape. Sizes are shares of the canvas, whose y grows
 * downwards.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Indoors;

/// <summary>A painted view of snowy hills for windows: four rows, the nearer the whiter, with pines on them.</summary>
static class WinterView
{
    public static void Paint(SKCanvas canvas, float width, float height)
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, height * 0.75f),
            [Sky.Tint(0.35f), Ice.Tint(0.5f), Lamplight.Tint(0.6f)], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, width, height, paint);
        paint.Shader = null;
        // The fixed seed gives the same view each time. The rows draw from it in turn, so one more
        // pine in a row would shift those in later rows.
        var chance = new Random(9);
        for (var row = 0; row < 4; row++)
            PaintRow(canvas, paint, width, height, row, chance);
    }

    static void PaintRow(SKCanvas canvas, SKPaint paint, float width, float height, int row, Random chance)
    {
        for (var i = 0; i < 9 && row > 0; i++)
        {
            // One pine somewhere in each ninth of the width. In a picture 440 high, sizes in the
            // front row run from about 40 to 65.
            var (x, size) = (width * (i + chance.NextSingle()) / 9,
                height * (0.03f + 0.028f * row) * (0.8f + 0.5f * chance.NextSingle()));
            PaintPine(canvas, paint, x, Crest(x) + size * 0.15f, size, Pine.Mix(SnowShade, 0.68f - 0.14f * row));
        }
        using var hill = new SKPathBuilder();
        hill.MoveTo(0, height);
        // Goes on past the width, so that the crest reaches the right edge even if the width is no
        // multiple of 8.
        for (var x = 0f; x <= width + 8; x += 8)
            hill.LineTo(x, Crest(x));
        hill.LineTo(width, height);
        hill.Close();
        var white = 0.2f + row * 0.25f;
        paint.Shader = SKShader.CreateLinearGradient(new(0, height * (0.36f + 0.14f * row)),
        new(0, height * (0.66f + 0.14f * row)),
            [SnowShade.Mix(White, white), SnowShade.Mix(Sky, 0.25f).Mix(White, white * 0.4f)], SKShaderTileMode.Clamp);
        canvas.DrawPath(hill.Detach(), paint);
        paint.Shader = null;

        float Crest(float x) => height * (0.42f + 0.14f * row + 0.06f * MathF.Sin(x / width * (5 + row * 2) + row * 2.3f));
    }

    static void PaintPine(SKCanvas canvas, SKPaint paint, float x, float foot, float size, SKColor green)
    {
        for (var tier = 0; tier < 3; tier++)
        {
            // From the bottom up, each tier is narrower and overlaps the one below; the tip ends
            // 2.05 sizes above the foot.
            var (low, wide) = (foot - size * 0.55f * tier, size * (0.62f - 0.14f * tier));
            using var shape = new SKPathBuilder();
            shape.MoveTo(x, low - size * 0.95f);
            shape.LineTo(x + wide, low);
            shape.QuadTo(x, low + size * 0.16f, x - wide, low);
            shape.Close();
            paint.Shader = SKShader.CreateLinearGradient(new(0, low - size * 0.9f), new(0, low), [White, green], [0.25f, 0.7f],
                SKShaderTileMode.Clamp);
            canvas.DrawPath(shape.Detach(), paint);
            paint.Shader = null;
        }
    }
}
