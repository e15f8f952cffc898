using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Diner;

/// <summary>The town after sunset, 400 x 440: snowy hills in violet, and a light in every house.</summary>
static class EveningView
{
    const int Wide = 400, High = 440, Rows = 4, Houses = 7;

    public static void Paint(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, High * 0.6f),
            [Violet.Shade(0.35f), Violet.Shade(0.05f), Coral.Mix(Violet, 0.35f)], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, Wide, High, paint);
        paint.Shader = null;
        for (var row = 0; row < Rows; row++)
        {
            paint.Color = Violet.Mix(Blue, 0.4f).Shade(0.25f).Mix(Lilac, 0.1f + 0.17f * row);
            using var hill = new SKPathBuilder();
            hill.MoveTo(0, High);
            for (var x = 0; x <= Wide + 8; x += 8)
                hill.LineTo(x, Crest(row, x));
            hill.LineTo(Wide, High);
            hill.Close();
            canvas.DrawPath(hill.Detach(), paint);
            for (var i = 0; i < Houses; i++)
                PaintLight(canvas, paint, Wide * (i + 0.5f + 0.3f * MathF.Sin(i * 5 + row * 3)) / Houses, row);
        }
    }

    static float Crest(int row, float x) =>
        High * (0.44f + 0.13f * row + 0.05f * MathF.Sin(x / Wide * (5 + row * 2) + row * 2.3f));

    static void PaintLight(SKCanvas canvas, SKPaint paint, float x, int row)
    {
        var (y, size) = (Crest(row, x) + 16, 3f + row);
        foreach (var (radius, strength) in new[] { (3.4f, 0.25f), (2f, 0.4f), (1f, 1f) })
        {
            paint.Color = Lamplight.Fade(strength);
            canvas.DrawCircle(x, y, size * radius, paint);
        }
    }
}
