/*
 * Draws separate pictures that do not depend on each other. Glove, Stroke, KeyBed, KeyCap and
 * Glint use fixed coordinates, so the canvas has to be scaled beforehand for another size, while
 * Rays, WheelDisc and Halo work from the size they are given. Each is built from back to front,
 * and later layers deliberately hide parts of earlier ones.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Painting;

/// <summary>What shows the way and celebrates: a hand, beams of light, the wheel's disc.</summary>
static class GuidePainter
{
    const string Fingers = "M36 10 Q45 7 48 17 L52 43 Q55 37 61 39 Q67 41 67 47 Q71 42 77 45 Q82 48 81 53 Q86 50 90 55 Q93 59 91 66 L86 82 " +
        "Q81 97 66 97 H52 Q41 97 35 88 L17 64 Q12 57 19 52 Q25 49 31 55 L36 60 L30 19 Q29 12 36 10 Z";

    /// <summary>A white glove, its fingertip at (37, 8) of 100.</summary>
    public static void Glove(SKCanvas canvas)
    {
        // One path serves shadow, outline and filling; Shape leaves it alive, so it is disposed at
        // the end.
        using var hand = SKPath.ParseSvgPathData(Fingers);
        canvas.Save();
        canvas.Translate(3, 8);
        canvas.Shape(hand, Brush.Plain(Plum.Fade(0.28f)));
        canvas.Restore();
        // The filling that follows covers the inner half of this line, so about 4.5 units remain
        // visible around the hand.
        canvas.Shape(hand, Brush.Line(Plum, 9));
        canvas.Shape(hand, Brush.Fade(White, SnowShade, 10, 100));
        foreach (var fold in new[] { "M52 45 L54 60", "M67 49 L68 61", "M80 55 L80 64" })
            canvas.Shape(fold, Brush.Line(Plum.Tint(0.2f), 4));
        // The dark cuff is 3 units larger on each side than the coloured one drawn over it, which
        // leaves an even outline.
        canvas.Round(Brush.Box(38, 88, 46, 19), 9, Brush.Plain(Plum));
        canvas.Round(Brush.Box(41, 91, 40, 13), 6, Brush.Fade(Rose.Tint(0.25f), Rose, 90, 104));
    }

    /// <summary>The way a finger takes, upwards: it begins as nothing and ends in an arrow.</summary>
    public static void Stroke(SKCanvas canvas)
    {
        const string arrow = "M60 12 L106 78 L80 74 Q76 200 68 290 H52 Q44 200 40 74 L14 78 Z";
        // White down to 150 and gone at 290, the arrow's lower end. Stroke and fill together make
        // it 8 units wider than the coloured arrow on top, which is already gone at 270.
        var rim = Brush.Fade(White, White.Fade(0), 150, 290);
        (rim.Style, rim.StrokeWidth, rim.StrokeJoin) = (SKPaintStyle.StrokeAndFill, 16, SKStrokeJoin.Round);
        canvas.Shape(arrow, rim);
        canvas.Shape(arrow, Brush.Fade(Yellow, Amber.Fade(0), 60, 270));
    }

    /// <summary>The dark place of a key on a keyboard.</summary>
    public static void KeyBed(SKCanvas canvas)
    {
        // The same outer size as KeyCap's but 14 units lower, so a cap drawn over it at the same
        // place leaves a strip of 14 visible below.
        canvas.Round(Brush.Box(0, 13, 100, 91), 24, Brush.Plain(Plum));
        canvas.Round(Brush.Box(5, 19, 90, 80), 19, Brush.Plain(SnowShade.Shade(0.3f)));
    }

    public static void KeyCap(SKCanvas canvas)
    {
        canvas.Round(Brush.Box(0, -1, 100, 91), 24, Brush.Plain(Plum));
        canvas.Round(Brush.Box(5, 4, 90, 81), 19, Brush.Fade(White, SnowShade, 5, 85));
    }

    public static void Rays(SKCanvas canvas, Vector2 size, SKColor color)
    {
        const int beams = 14;
        // Only the width counts: the rays fill a circle that touches the top and left edges.
        var r = size.X / 2;
        var light = Brush.Glow(new(r, r), r, color.Tint(0.75f).Fade(0.9f), color.Tint(0.3f).Fade(0.4f), color.Fade(0.1f),
            color.Fade(0));
        canvas.Disc(r, r, r, light);
        using var path = new SKPathBuilder();
        for (var i = 0; i < beams; i++)
        {
            // Fourteen beams stand about 25.7 degrees apart. Each reaches 6.7 degrees to either
            // side of its middle, so beams and gaps are almost equally wide. Sine for x and minus
            // cosine for y put the first beam straight up and the others clockwise after it.
            var (angle, half) = (i * MathF.Tau / beams, MathF.PI / beams * 0.52f);
            path.MoveTo(r, r);
            path.LineTo(r + r * MathF.Sin(angle - half), r - r * MathF.Cos(angle - half));
            path.LineTo(r + r * MathF.Sin(angle + half), r - r * MathF.Cos(angle + half));
            path.Close();
        }
        canvas.Shape(path.Detach(), Brush.Glow(new(r, r), r, White.Fade(0.75f), color.Tint(0.5f).Fade(0.42f), color.Fade(0)));
    }

    /// <summary>A four-pointed sparkle in a warm glow.</summary>
    public static void Glint(SKCanvas canvas)
    {
        canvas.Disc(20, 20, 20, Brush.Glow(new(20, 20), 20, Lamplight.Fade(0.6f), Yellow.Fade(0)));
        // The star reaches 10 units from its middle, 19 after scaling, and so stays within the
        // glow's radius of 20. The move and the scale remain on the canvas afterwards.
        canvas.Translate(20, 20);
        canvas.Scale(1.9f);
        canvas.Shape("M0 -10 Q1.4 -1.4 10 0 Q1.4 1.4 0 10 Q-1.4 1.4 -10 0 Q-1.4 -1.4 0 -10 Z", Brush.Plain(White));
    }

    /// <summary>The visible part of a disc whose middle lies beyond the right edge.</summary>
    public static void WheelDisc(SKCanvas canvas, Vector2 size, SKColor color)
    {
        const float radius = 500, beyond = 135, above = 50;
        // The left edge of the disc lies 500 - 135 = 365 units inside the right border, at its
        // widest 50 above half the height.
        var (x, y) = (size.X + beyond, size.Y / 2 - above);
        // Built by hand because Glow spreads its colours evenly. Here the first colour holds up to
        // 225 units from the middle and white begins at 485.
        var fill = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(x, y), radius,
            [color.Tint(0.3f).Fade(0.9f), color.Tint(0.62f).Fade(0.88f), White.Fade(0.82f)], [0.45f, 0.93f, 0.97f],
            SKShaderTileMode.Clamp),
        };
        canvas.Disc(x, y, radius, fill);
        // Half the line's width is taken off the radius, so its outer edge falls exactly on the
        // disc's.
        canvas.Disc(x, y, radius - 3, Brush.Line(White, 6));
        canvas.Disc(x, y, 286, Brush.Line(color.Fade(0.35f), 3));
        canvas.Disc(x, y, radius - 11, Brush.Line(color.Fade(0.2f), 2));
    }

    /// <summary>A soft ring that follows the shape of buttons.</summary>
    public static void Halo(SKCanvas canvas, Vector2 size, SKColor color) =>
        canvas.Round(Brush.Whole(size).Inset(3), CandyPainter.Radius(size), Brush.Line(color, 6));
}
