/*
 * Paints a line of text as thick, round-edged letters and lays snow on their flat tops. Paint
 * draws the letters, then has Skyline draw the same shape into an off-screen mask and read the
 * topmost inked row of each column. It cuts that row of heights into level runs and hands the wide
 * ones to Cap. Letters and Skyline must keep the same offset and stroke width, or the snow no
 * longer sits on the ink.
 */
using SkiaSharp;
using SnowTown.Look.Letters;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Painting;

/// <summary>Letters with snow on them.</summary>
static class TitlePainter
{
    /// <summary>
    /// A share of the letter size. Strokes are centred on the path, so they are drawn twice as
    /// wide: at size 100 a stroke of 18 leaves 9 outside the letter.
    /// </summary>
    const float Outline = 0.09f;

    /// <summary>
    /// The extra half size is room for the outline: Paint starts a quarter in, which leaves another
    /// quarter at the right.
    /// </summary>
    public static float Width(string text, float size) => DrawnFont.Instance.Width(text, size, bold: true) + size * 0.5f;

    public static void Paint(SKCanvas canvas, Vector2 size, string text, float letters)
    {
        canvas.Save();
        canvas.Translate(letters * 0.25f, size.Y / 2 + letters * 0.32f);
        Letters(canvas, text, letters);
        canvas.Restore();
        var tops = Skyline(text, letters, size);
        for (var from = 0; from < tops.Length;)
        {
            // Snow lies where a letter is flat enough.
            var to = from;
            // Columns without ink hold -1 and end a run, as does a step of 1.6 pixels or more: 40,
            // 41, 45 breaks after 41.
            while (to + 1 < tops.Length && tops[to] >= 0 && tops[to + 1] >= 0 && Math.Abs(tops[to + 1] - tops[to]) < 1.6f)
                to++;
            // At size 100 a run must span more than 13 columns. This also keeps a run of one
            // column away from Bulge, which divides by its length.
            if (to - from > letters * 0.13f)
                Cap(canvas, tops, from, to, letters);
            from = to + 1;
        }
    }

    static void Letters(SKCanvas canvas, string text, float size)
    {
        using var path = DrawnFont.Instance.Outline(text, size, bold: true);
        canvas.Save();
        // Painted first and a tenth lower, so the plum shows below the letters as their thickness.
        canvas.Translate(0, size * 0.1f);
        canvas.Shape(path, Thick(Brush.Plain(Plum), size * Outline * 2));
        canvas.Restore();
        canvas.Shape(path, Thick(Brush.Fade(Rose.Tint(0.12f), Rose.Shade(0.1f), -size * 0.7f, size * 0.1f), size * Outline * 2));
        canvas.Shape(path, Brush.Fade(White, Yellow.Tint(0.35f), -size * 0.6f, size * 0.04f));
    }

    /// <summary>
    /// Changes the paint it is given and hands back the same one.
    /// </summary>
    static SKPaint Thick(SKPaint paint, float width)
    {
        (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, width, SKStrokeJoin.Round);
        return paint;
    }

    /// <summary>It swells towards the middle of its place and hangs over a little.</summary>
    static void Cap(SKCanvas canvas, float[] tops, int from, int to, float size)
    {
        // The thicker, bluish layer goes first; the white one over it leaves a strip of shade
        // along the lower edge.
        foreach (var (thick, color) in new[] { (0.13f, SnowShade.Mix(Lilac, 0.35f)), (0.098f, White) })
        {
            using var path = new SKPathBuilder();
            path.MoveTo(from, tops[from] + size * 0.02f);
            for (var i = from; i <= to; i++)
                path.LineTo(i, tops[i] - size * 0.05f * Bulge(i));
            // Back along the lower edge, so that both edges close to one shape. The sine makes it
            // wavy, about one wave for each sixth of the letter size.
            for (var i = to; i >= from; i--)
                path.LineTo(i, tops[i] + size * (thick + 0.024f * MathF.Sin(i / size * 38)) * Bulge(i));
            path.Close();
            canvas.Shape(path.Detach(), Brush.Plain(color));
        }

        // 0 at both ends and 1 in the middle; the power makes the ends steep and round. Over 20
        // columns, the second gives 0.36, raised to about 0.63.
        float Bulge(int i) => MathF.Pow(Math.Clamp(4f * (i - from) * (to - i) / ((to - from) * (float)(to - from)), 0, 1), 0.45f);
    }

    /// <summary>The highest point above every column, -1 where there is none.</summary>
    static float[] Skyline(string text, float letters, Vector2 size)
    {
        // One byte a pixel, so row times RowBytes plus column finds a pixel directly.
        using var mask = new SKBitmap(new SKImageInfo((int)size.X, (int)size.Y, SKColorType.Alpha8, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(mask))
        {
            using var path = DrawnFont.Instance.Outline(text, letters, bold: true);
            canvas.Translate(letters * 0.25f, size.Y / 2 + letters * 0.32f);
            canvas.Shape(path, Thick(Brush.Plain(White), letters * Outline * 2));
        }
        var pixels = mask.GetPixelSpan();
        var tops = new float[mask.Width];
        for (var column = 0; column < tops.Length; column++)
        {
            var row = 0;
            while (row < mask.Height && pixels[row * mask.RowBytes + column] < 128)
                row++;
            tops[column] = row == mask.Height ? -1 : row;
        }
        return tops;
    }
}
