/*
 * Draws the ground from above into a bitmap, in the units of the town instead of pixels. Paint
 * sets up the scale, turns the streets into one smooth path and lays beds, cobbles and ski tracks
 * over each other in that order. The three steps share one paint: PaintBeds leaves it filling and
 * without blur, which PaintCobbles needs. IsOnStreet stands apart and tests places against the
 * same kind of points.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Modelling;

/// <summary>The ground of a town: snow with cobbled streets, a round square and a few ski tracks.</summary>
sealed class StreetPainter(float width, float depth, float middle)
{
    /// <summary>Ways through the town as points (x, z).</summary>
    public required Vector2[][] Streets { get; init; }
    /// <summary>
    /// Centre as (x, z); with null there is no square.
    /// </summary>
    public Vector2? Square { get; init; }
    /// <summary>
    /// X is where a track starts, Bend how far to the side it ends.
    /// </summary>
    public (float X, float Bend)[] SkiTracks { get; init; } = [];
    /// <summary>
    /// Changes only the sharpness, since everything is drawn in town units.
    /// </summary>
    public int PixelsAcross { get; init; } = 1536;

    public SKBitmap Paint()
    {
        var scale = PixelsAcross / width;
        return Pictures.Draw(PixelsAcross, (int)(depth * scale), canvas =>
        {
            canvas.Clear(Snow);
            canvas.Scale(scale);
            // Puts x = 0 in the centre and z = 0 at the share middle from the top: depth 60 and
            // middle 0.4 show z from -24 to 36.
            canvas.Translate(width / 2, depth * middle);
            using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
            using var streets = Lines();
            PaintBeds(canvas, streets, paint);
            PaintCobbles(canvas, streets, paint);
            PaintTracks(canvas, paint);
        });
    }

    /// <summary>
    /// Measures to the nearest point of each straight leg, not to the rounded curve of Lines, and
    /// leaves out the square. For the leg (0, 0) to (10, 0), the place (12, 2) has t = 1.2, held at
    /// 1, and a distance of 2.83: on the street with margin 3.
    /// </summary>
    public static bool IsOnStreet(Vector2[][] streets, float x, float z, float margin = 3) =>
        streets.Any(street => street.Zip(street.Skip(1)).Any(leg =>
        {
            var way = leg.Second - leg.First;
            var t = Math.Clamp(Vector2.Dot(new Vector2(x, z) - leg.First, way) / way.LengthSquared(), 0, 1);
            return Vector2.Distance(new(x, z), leg.First + way * t) < margin;
        }));

    /// <summary>
    /// The caller owns the path. Inner points only pull the curve, which passes through the
    /// midpoints between them and so has no kinks; it touches just the first and last point. Each
    /// street needs at least one point.
    /// </summary>
    SKPath Lines()
    {
        using var builder = new SKPathBuilder();
        foreach (var points in Streets)
        {
            builder.MoveTo(points[0].X, points[0].Y);
            for (var i = 1; i < points.Length - 1; i++)
            {
                var end = i == points.Length - 2 ? points[i + 1] : (points[i] + points[i + 1]) / 2;
                builder.QuadTo(points[i].X, points[i].Y, end.X, end.Y);
            }
            // With two points the loop above does not run.
            if (points.Length == 2)
                builder.LineTo(points[1].X, points[1].Y);
        }
        return builder.Detach();
    }

    void PaintBeds(SKCanvas canvas, SKPath streets, SKPaint paint)
    {
        // From broad to narrow, so that each stroke leaves a rim of the one before.
        paint.Style = SKPaintStyle.Stroke;
        foreach (var (breadth, color, blur) in new[]
        {
            (4.4f, SnowShade.Mix(Lilac, 0.12f), 0.3f), (3.3f, Mist.Mix(Lilac, 0.35f), 0.05f),
            (2.9f, Mist.Mix(Cream, 0.35f), 0.05f),
        })
        {
            (paint.StrokeWidth, paint.Color) = (breadth, color);
            paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
            canvas.DrawPath(streets, paint);
        }
        (paint.MaskFilter, paint.Style, paint.Color) = (null, SKPaintStyle.Fill, Mist.Mix(Cream, 0.45f));
        if (Square is { } square)
            canvas.DrawCircle(square.X, square.Y, 8.6f, paint);
    }

    /// <summary>Only where the street is.</summary>
    void PaintCobbles(SKCanvas canvas, SKPath streets, SKPaint paint)
    {
        const float stoneWidth = 0.82f, stoneDepth = 0.62f;
        using var paved = Paved(streets);
        canvas.Save();
        canvas.ClipPath(paved, antialias: true);
        // A fixed seed gives the same stones in each run. Numbers are drawn only for stones that
        // are kept, so a changed street also changes the colours after it.
        var chance = new Random(2);
        for (var row = 0; row < depth / stoneDepth; row++)
            for (var column = 0; column < width / stoneWidth; column++)
            {
                // Odd rows are shifted by half a stone, 0.41.
                var x = -width / 2 + column * stoneWidth + row % 2 * stoneWidth / 2;
                var z = -depth * middle + row * stoneDepth;
                // Tests the middle of the stone; the clip cuts what sticks out over the edge.
                if (!paved.Contains(x, z))
                    continue;
                paint.Color = Mist.Mix(chance.Next(3) switch { 0 => Pink, 1 => Lilac, _ => Cream },
                    0.08f + 0.14f * chance.NextSingle()).Tint(0.25f);
                // 0.1 smaller than its cell both ways, which leaves the joints.
                canvas.DrawRoundRect(x - 0.36f, z - 0.26f, 0.72f, 0.52f, 0.2f, 0.2f, paint);
            }
        canvas.Restore();
    }

    /// <summary>
    /// One area for both the clip and the test of stones, owned by the caller. It is slightly
    /// narrower than the beds, 2.8 against 2.9 and 8.4 against 8.6, so a plain rim remains.
    /// </summary>
    SKPath Paved(SKPath streets)
    {
        using var wide = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 2.8f, StrokeCap = SKStrokeCap.Round };
        var area = wide.GetFillPath(streets)!;
        if (Square is not { } square)
            return area;
        using var round = new SKPathBuilder();
        round.AddCircle(square.X, square.Y, 8.4f, SKPathDirection.Clockwise);
        // The union is a new path, so the street area is released here.
        using (area)
            return area.Op(round.Detach(), SKPathOp.Union)!;
    }

    void PaintTracks(SKCanvas canvas, SKPaint paint)
    {
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, 0.13f, SnowShade);
        foreach (var (x, bend) in SkiTracks)
            foreach (var at in new[] { x, x + 0.4f })
            {
                using var track = new SKPathBuilder();
                track.MoveTo(at, -16);
                track.CubicTo(at + bend, -4, at - bend, 12, at + bend, 34);
                canvas.DrawPath(track.Detach(), paint);
            }
    }
}
