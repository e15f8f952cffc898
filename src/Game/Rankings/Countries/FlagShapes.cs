/*
 * Draws the shapes that flags are put together from, onto a canvas and with paints that the caller
 * hands in. Nothing is remembered between calls, so the order of the calls alone decides what
 * covers what. Figures and shields go through Placed, which fits a field of 100 by 100 around a
 * point; polygons, stars and rings gather their corners, mostly with Around, and end in Closed.
 * Around counts degrees from above, whereas Arc and an open StarRing take them from the right.
 */
using SkiaSharp;
using SnowTown.Look.Painting;

namespace SnowTown.Rankings.Countries;

/// <summary>What flags are made of. Coats of arms are simplified to what one sees of them at the size of a stamp.</summary>
static class FlagShapes
{
    const float Width = FlagPainter.Width, Height = FlagPainter.Height;

    /// <summary>On a field of 100 by 100.</summary>
    static readonly Dictionary<string, string> Figures = new()
    {
        ["eagle"] = "M50 30 40 16 32 21 38 28 30 27 10 12 5 40 14 38 9 55 20 50 19 65 30 58 37 66 30 80 42 74 50 94 58 74 70 80 63 66 70 58 81 65 80 50 91 55 86 38 95 40 90 12 70 27 62 28 68 21 60 16Z",
        ["maple"] = "M50 2 40 21 30 16 35 43 22 29 19 36 4 33 9 48 3 52 27 71 24 79 47 75 46 99 54 99 53 75 76 79 73 71 97 52 91 48 96 33 81 36 78 29 65 43 70 16 60 21Z",
        ["cedar"] = "M50 2 64 22 58 22 76 42 66 42 90 64 60 64 54 64 54 80 64 86 36 86 46 80 46 64 10 64 34 42 24 42 42 22 36 22Z",
        ["bird"] = "M2 36Q30 18 50 40Q70 18 98 36Q76 38 62 54L56 66 62 88 50 74 38 88 44 66 38 54Q24 38 2 36Z",
        ["dragon"] = "M6 86Q18 46 42 58Q62 68 60 44Q58 18 92 10L96 22Q76 28 78 48Q80 84 44 76Q26 72 14 92Z",
        ["lion"] = "M18 86 26 58Q20 40 40 38Q44 18 60 24Q72 28 68 42L82 26 88 30 74 50 76 86 64 86 62 64 44 64 32 86Z",
    };

    /// <summary>
    /// The name must be a key of Figures, or the lookup throws.
    /// </summary>
    public static void Figure(SKCanvas canvas, string name, SKPoint middle, float radius, SKPaint paint) =>
        Placed(canvas, middle, radius, () =>
        {
            using var path = SKPath.ParseSvgPathData(Figures[name]);
            canvas.DrawPath(path, paint);
        });

    public static void Shield(SKCanvas canvas, SKPoint middle, float radius, SKPaint edge, SKPaint field) =>
        Placed(canvas, middle, radius, () =>
    {
        using var shield = SKPath.ParseSvgPathData("M10 8H90V52Q88 80 50 96Q12 80 10 52Z");
        using var inner = SKPath.ParseSvgPathData("M28 26H72V52Q70 68 50 78Q30 68 28 52Z");
        // The edge goes first and whole; the smaller field then covers its middle, so that only a
        // rim of the edge stays visible.
        canvas.DrawPath(shield, edge);
        canvas.DrawPath(inner, field);
    });

    /// <summary>A field of 100 by 100 around a point.</summary>
    static void Placed(SKCanvas canvas, SKPoint middle, float radius, Action draw)
    {
        canvas.Save();
        // With a middle of (30, 20) and a radius of 10, the origin moves to (20, 10) and the scale
        // is 0.2, so (50, 50) of the field lands on (30, 20) again. The move must come before the
        // scale, or it would be scaled too.
        canvas.Translate(middle.X - radius, middle.Y - radius);
        canvas.Scale(radius / 50);
        draw();
        // Undoes the move and the scale, so that the next shape starts from the caller's
        // coordinates.
        canvas.Restore();
    }

    // ---- lines and fields ----

    public static void Line(SKCanvas canvas, SKPaint pen, SKPoint from, SKPoint to) => canvas.DrawLine(from, to, pen);
    public static void Oval(SKCanvas canvas, SKPoint middle, float width, float height, SKPaint paint) =>
        canvas.DrawOval(middle, new(width / 2, height / 2), paint);

    /// <summary>
    /// Corners are x and y in turn, so their number must be even: a single number left over has no
    /// y and throws.
    /// </summary>
    public static void Polygon(SKCanvas canvas, SKPaint paint, float[] corners)
    {
        Closed(canvas, paint, [.. corners.Chunk(2).Select(corner => new SKPoint(corner[0], corner[1]))]);
    }

    static void Closed(SKCanvas canvas, SKPaint paint, SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, close: true);
        // Detach hands the finished path over, and it is then disposed here on its own. Whether it
        // is filled or only outlined is up to the paint.
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }

    public static void Saltire(SKCanvas canvas, SKPaint pen)
    {
        canvas.DrawLine(0, 0, Width, Height, pen);
        canvas.DrawLine(0, Height, Width, 0, pen);
    }

    public static void Cross(SKCanvas canvas, SKPaint pen, SKPoint middle)
    {
        canvas.DrawLine(middle.X, 0, middle.X, Height, pen);
        canvas.DrawLine(0, middle.Y, Width, middle.Y, pen);
    }

    public static void SmallCross(SKCanvas canvas, SKPoint middle, float size, SKPaint paint)
    {
        // Both bars are a third as thick as they are long: a size of 6 gives 6 by 2 and 2 by 6,
        // crossing at the middle.
        canvas.DrawRect(middle.X - size / 2, middle.Y - size / 6, size, size / 3, paint);
        canvas.DrawRect(middle.X - size / 6, middle.Y - size / 2, size / 3, size, paint);
    }

    public static void Checkers(SKCanvas canvas, SKRect box, int count, SKPaint first, SKPaint second)
    {
        var (width, height) = (box.Width / count, box.Height / count);
        // One counter runs through all cells: i % count is the column, i / count the row. With a
        // count of 5, cell 7 is column 2 of row 1; the sum 3 is odd, so it takes the second paint.
        // The top left cell has the first.
        for (var i = 0; i < count * count; i++)
            canvas.DrawRect(box.Left + i % count * width, box.Top + i / count * height, width, height,
                (i % count + i / count) % 2 == 0 ? first : second);
    }

    // ---- stars, suns and moons ----

    public static void Star(SKCanvas canvas, SKPoint middle, float radius, SKPaint paint, int points, float inner = 0,
        float turn = 0)
    {
        // Here inner is a share of the radius, and 0 asks for the usual one. At 0.382 the edges of
        // a five-pointed star run on in straight lines from point to point.
        inner = inner > 0 ? inner : points == 5 ? 0.382f : 0.5f;
        var corners = new SKPoint[points * 2];
        // Even corners are tips, odd ones the notches between them. Five points make ten corners,
        // 36 degrees apart, with the first tip straight above unless turned.
        for (var i = 0; i < corners.Length; i++)
            corners[i] = Around(middle, i % 2 == 0 ? radius : radius * inner, turn + i * 180f / points);
        Closed(canvas, paint, corners);
    }

    public static void StarRing(SKCanvas canvas, SKPoint middle, float radius, int count, float size, SKPaint paint, float from,
        float to)
    {
        // A full circle has no ends, so it divides by count and ignores where it was to begin. An
        // open arc has a star on both ends and divides by count - 1, so it needs at least two.
        // Three stars from 180 to 360 come to 270, 360 and 450 degrees from above: left, top and
        // right.
        var isClosed = to - from >= 360;
        for (var i = 0; i < count; i++)
        {
            // An arc is given in degrees from the right, a ring begins above.
            var degrees = isClosed ? i * 360f / count : 90 + from + (to - from) * i / (count - 1);
            Star(canvas, Around(middle, radius, degrees), size, paint, 5);
        }
    }

    /// <summary>Rows in turns of many and of one fewer.</summary>
    public static void StarField(SKCanvas canvas, SKRect box, int most, int rows, float size, SKPaint paint)
    {
        // Here rows counts only the full ones; the shorter ones lie between them, moved by half a
        // step. A most of 6 with 5 rows gives 9 rows and 5 * 6 + 4 * 5 = 50 stars. The outer stars
        // have their middles on the edge of the box, and both numbers must be at least 2 for the
        // spacing.
        for (var row = 0; row < rows * 2 - 1; row++)
            for (var i = 0; i < most - row % 2; i++)
                Star(canvas, new(box.Left + (i + row % 2 * 0.5f) * box.Width / (most - 1),
                    box.Top + row * box.Height / (rows * 2 - 2)), size, paint, 5);
    }

    /// <summary>
    /// Cuts a second disc out of the first instead of painting over it, so the ground stays visible
    /// in the gap. Here inner is a radius, not a share. With radius 10, shift 2.5 and inner 8, the
    /// moon is 4.5 thick on the left and open on the right, as the shade reaches 10.5 there.
    /// </summary>
    public static void Crescent(SKCanvas canvas, SKPoint middle, float radius, SKPaint paint, float shift, float inner)
    {
        using var moon = Disc(middle, radius);
        using var shade = Disc(new(middle.X + shift, middle.Y), inner);
        using var crescent = moon.Op(shade, SKPathOp.Difference);
        canvas.DrawPath(crescent, paint);
    }

    /// <summary>
    /// The caller has to dispose the path.
    /// </summary>
    static SKPath Disc(SKPoint middle, float radius)
    {
        using var path = new SKPathBuilder();
        path.AddCircle(middle.X, middle.Y, radius);
        return path.Detach();
    }

    /// <summary>
    /// DrawArc wants a start and a sweep, hence to - from; angles run clockwise from the right.
    /// </summary>
    public static void Arc(SKCanvas canvas, SKPoint middle, float radius, SKPaint pen, float from, float to) =>
        canvas.DrawArc(SKRect.Create(middle.X - radius, middle.Y - radius, radius * 2, radius * 2), from, to - from,
            useCenter: false, pen);

    public static void Hexagram(SKCanvas canvas, SKPoint middle, float radius, SKPaint pen)
    {
        // Two separate triangles, the first pointing up and the second down.
        Ring(canvas, middle, radius, pen, 0, 120, 240);
        Ring(canvas, middle, radius, pen, 60, 180, 300);
    }

    /// <summary>
    /// Steps of 144 degrees pass over one corner each time, so a single closed line crosses itself
    /// into the star.
    /// </summary>
    public static void Pentagram(SKCanvas canvas, SKPoint middle, float radius, SKPaint pen) =>
        Ring(canvas, middle, radius, pen, 0, 144, 288, 72, 216);

    static void Ring(SKCanvas canvas, SKPoint middle, float radius, SKPaint pen, params float[] degrees)
    {
        Closed(canvas, pen, [.. degrees.Select(turn => Around(middle, radius, turn))]);
    }

    /// <summary>Degrees from above, to the right.</summary>
    static SKPoint Around(SKPoint middle, float radius, float degrees)
    {
        // Sine and cosine swap their usual places because 0 is above, and y is subtracted because
        // it grows downwards: 0 gives the point above the middle, 90 the one to its right.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new(middle.X + sin * radius, middle.Y - cos * radius);
    }

    // ---- two that are put together from several ----

    public static void UnionJack(SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        // The clip comes before the move and the scale because the box is in the caller's
        // coordinates. It cuts off the ends of the broad diagonals that would reach out of the
        // box.
        canvas.ClipRect(box);
        canvas.Translate(box.Left, box.Top);
        canvas.Scale(box.Width / Width, box.Height / Height);
        using SKPaint blue = Brush.Plain(new(0x01, 0x21, 0x69)), red = Brush.Plain(new(0xC8, 0x10, 0x2E));
        canvas.DrawRect(0, 0, Width, Height, blue);
        Saltire(canvas, Pen(SKColors.White, 8));
        // The red strips each lie on one side of their diagonal, changing sides from arm to arm
        // like a pinwheel; the third is the first after half a turn. Their corners are written for
        // a drawing of 60 by 40 with its middle at (30, 20).
        Polygon(canvas, red, [0, 0, 30, 20, 26, 20, 0, 2.8f]);
        Polygon(canvas, red, [60, 0, 55.8f, 0, 26, 20, 30, 20]);
        Polygon(canvas, red, [60, 40, 30, 20, 34, 20, 60, 37.2f]);
        Polygon(canvas, red, [0, 40, 4.2f, 40, 34, 20, 30, 20]);
        // The upright cross must follow the diagonals, since it hides where the strips meet. Red
        // of 8 on white of 13.3 leaves 2.65 of white on either side.
        Cross(canvas, Pen(SKColors.White, 13.3f), new(30, 20));
        Cross(canvas, Pen(red.Color, 8), new(30, 20));
        canvas.Restore();
    }

    /// <summary>The upper half of a disc that is there already; the two flow into each other.</summary>
    public static void Taegeuk(SKCanvas canvas, SKPoint middle, float radius, SKPaint upper)
    {
        canvas.Save();
        canvas.Translate(middle.X, middle.Y);
        canvas.RotateDegrees(33.7f);
        // The big arc runs over the top from left to right; the two small ones then hang a lobe
        // below the right half and take a bite out of the left. The text must be invariant, as a
        // decimal comma would be read as a separator.
        using var path = SKPath.ParseSvgPathData(FormattableString.Invariant(
            $"M{-radius} 0A{radius} {radius} 0 0 1 {radius} 0A{radius / 2} {radius / 2} 0 0 1 0 0A{radius / 2} {radius / 2} 0 0 0 {-radius} 0Z"));
        canvas.DrawPath(path, upper);
        canvas.Restore();
    }

    /// <param name="bars">1: whole, 0: broken.</param>
    public static void Trigram(SKCanvas canvas, SKPoint middle, string bars, float degrees)
    {
        const float length = 8.4f, thick = 1.3f, pitch = 2.1f, gap = 0.8f;
        canvas.Save();
        canvas.Translate(middle.X, middle.Y);
        // Bars are drawn upright and side by side, so the extra 90 lays them flat: at 0 degrees
        // the first one is on top.
        canvas.RotateDegrees(degrees + 90);
        using var ink = Brush.Plain(SKColors.Black);
        for (var i = 0; i < bars.Length; i++)
        {
            // The second bar sits on the middle, so three bars are centred; another number would
            // be off to one side.
            var x = (i - 1) * pitch - thick / 2;
            if (bars[i] == '1')
                canvas.DrawRect(x, -length / 2, thick, length, ink);
            else
            {
                // Each half is (8.4 - 0.8) / 2 = 3.8 long, which leaves the gap in the middle.
                canvas.DrawRect(x, -length / 2, thick, (length - gap) / 2, ink);
                canvas.DrawRect(x, gap / 2, thick, (length - gap) / 2, ink);
            }
        }
        canvas.Restore();
    }

    static SKPaint Pen(SKColor color, float width) =>
        new() { IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = width };
}
