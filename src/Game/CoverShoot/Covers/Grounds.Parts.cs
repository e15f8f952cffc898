/*
 * Paints the building blocks that cover backgrounds are layered from: a colour gradient, sun rays,
 * snowflakes, northern lights and a lollipop. They work in page units, with W, H and Golden taken
 * from the same class, and paint straight onto the canvas, so the order of calls decides what lies
 * on top. Burst alone paints nothing: it returns path text that the caller moves into place and
 * colours.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Icons;
using SnowTown.Look.Painting;
using static SnowTown.Look.Palette;

namespace SnowTown.CoverShoot.Covers;

static partial class Grounds
{
    /// <summary>A star with many points round 0,0.</summary>
    public static string Burst(float outer, float inner, int points)
    {
        var path = "";
        for (var i = 0; i < points * 2; i++)
        {
            // Angle 0 points up, as x is the sine and y the negative cosine. With 14 points there
            // are 28 corners, about 12.9 degrees apart, and they take turns at the outer and the
            // inner radius.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            var radius = i % 2 == 0 ? outer : inner;
            // Path text needs a dot in its decimals, whatever the player's language, hence
            // Invariant.
            path += FormattableString.Invariant($"{(i == 0 ? 'M' : 'L')}{radius * sin:F1} {-radius * cos:F1} ");
        }
        return path + "Z";
    }

    static void Fill(SKCanvas canvas, params SKColor[] colors)
    {
        // The colours are spread evenly from top to bottom; dithering hides the steps between near
        // shades.
        using var across = SKShader.CreateLinearGradient(new(0, 0), new(0, H), colors, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsDither = true, Shader = across };
        canvas.DrawRect(0, 0, W, H, paint);
    }

    static void Rays(SKCanvas canvas, int count, SKColor color)
    {
        const float y = 620, far = 1400;
        for (var i = 0; i < count; i++)
        {
            // A ray fills the first half of its share: with 18 rays a share is 20 degrees, 10
            // painted and 10 left open.
            var (from, to) = (i * MathF.Tau / count, (i + 0.5f) * MathF.Tau / count);
            using var ray = new SKPathBuilder();
            ray.MoveTo(W / 2, y);
            ray.LineTo(W / 2 + far * MathF.Sin(from), y - far * MathF.Cos(from));
            ray.LineTo(W / 2 + far * MathF.Sin(to), y - far * MathF.Cos(to));
            ray.Close();
            using var path = ray.Detach();
            canvas.Shape(path, Brush.Plain(color));
        }
    }

    static void Snowflakes(SKCanvas canvas, SKColor color, int count)
    {
        var chance = new Random(4);
        using var faint = new SKPaint { Color = White.Fade(0.75f) };
        // The flakes are painted into a layer that is then laid down at 0.75, so strokes that
        // cross don't add up to brighter spots. The last Restore closes this layer.
        canvas.SaveLayer(faint);
        for (var i = 0; i < count; i++)
        {
            canvas.Save();
            // For 9 flakes, y runs from about 303 to 1157 in equal steps, while x jumps by the
            // golden share.
            canvas.Translate(i * Golden % 1 * W, 250 + (i + 0.5f) / count * 960);
            canvas.RotateDegrees(chance.Next(-25, 25));
            IconSet.Draw(canvas, "snowflake", 0, 0, 70 + 80 * chance.NextSingle(), color);
            canvas.Restore();
        }
        canvas.Restore();
    }

    static void NorthernLights(SKCanvas canvas)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 26);
        foreach (var (y, color, width) in new[] { (330f, Mint, 80f), (440f, Sky, 60f), (250f, Pink, 50f) })
        {
            var paint = Brush.Line(color.Fade(0.55f), width);
            paint.MaskFilter = blur;
            // S mirrors the control point before it: the curve leaves 620 towards 860, y - 200, so
            // the band has no kink there.
            canvas.Shape(FormattableString.Invariant(
                $"M-60 {y + 120} C200 {y - 160} 380 {y + 200} 620 {y} S900 {y - 60} 1080 {y + 90}"), paint);
        }
    }

    static void Lollipop(SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        const int turns = 100;
        // The stick leans to the nearer side edge and comes first, so that the discs cover its
        // upper end.
        canvas.Shape(FormattableString.Invariant($"M{x} {y} L{x + (x < W / 2 ? -40 : 40)} {y + radius * 3.2f}"),
            Brush.Line(White, 18));
        canvas.Disc(x, y, radius + 8, Brush.Plain(White));
        canvas.Disc(x, y, radius, Brush.Plain(color.Tint(0.1f)));
        using var swirl = new SKPathBuilder();
        swirl.MoveTo(x, y);
        for (var i = 1; i < turns; i++)
        {
            // The last step ends at 14.85 radians, a little over two rounds, and at 0.85 of the
            // radius. With half the line's width added that is 0.93, still inside the disc.
            var (sin, cos) = MathF.SinCos(i * 15f / turns);
            var away = radius * 0.86f * i / turns;
            swirl.LineTo(x + away * cos, y + away * sin);
        }
        using var path = swirl.Detach();
        canvas.Shape(path, Brush.Line(White.Fade(0.9f), radius * 0.16f));
    }
}
