/*
 * Paints the small controls of the screens straight onto a canvas, each from back to front: mostly
 * a soft shadow, then a rim, a face with a colour gradient and a gloss. The methods don't call
 * each other and share no changing state, so they may be used in any order. Coordinates start at
 * the control's upper left corner, and rims and shadows may go past the given size. Where a clip
 * is set, Save and Restore enclose it, so that it doesn't cut what is painted next.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Painting;

/// <summary>Bars that fill, pills that count, switches that flip.</summary>
static class BarPainter
{
    public const float Bleed = 14;

    public static void Track(SKCanvas canvas, Vector2 size, SKColor color)
    {
        // Half the height as radius makes the ends full half circles; each box that is grown or
        // shrunk below changes its radius by the same amount, so the rim keeps an even width.
        var (box, radius) = (Brush.Whole(size), size.Y / 2);
        canvas.SoftShadow(box.Lower(4).Inset(-3), radius + 4, 5, 0.26f);
        // The rim lies 4.5 outside the size on each side, so the groove itself keeps the full
        // size.
        canvas.Round(box.Inset(-4.5f), radius + 4.5f, Brush.Fade(White, SnowShade.Tint(0.4f), 0, size.Y));
        // The gradient is darkest at the top, as in a hollow; the filling's runs the other way and
        // seems to bulge.
        canvas.Round(box, radius, Brush.Fade(Plum.Mix(color, 0.3f), Plum.Mix(color, 0.62f), 0, size.Y));
        canvas.Round(Brush.Box(radius * 0.5f, size.Y * 0.66f, size.X - radius, size.Y * 0.2f), size.Y,
            Brush.Plain(White.Fade(0.1f)));
    }

    /// <summary>Drawn in full length; the bar shows as much of it as is reached.</summary>
    public static void Filling(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var (box, radius) = (Brush.Whole(size), size.Y / 2);
        canvas.Round(box, radius, Brush.Fade(color.Tint(0.34f), color.Shade(0.08f), 0, size.Y));
        canvas.Save();
        // The slanted stripes overshoot the bar on all sides, and this clip gives them its round
        // ends.
        using (var clip = new SKRoundRect(box, radius))
            canvas.ClipRoundRect(clip, antialias: true);
        // Steps depend on the height, which must be above zero for x to move on. At 200 by 40
        // stripes start at -40, 2, 44 and so on to 212, each leaning 28 to the right on its way
        // up.
        using (var stripe = Brush.Line(White.Fade(0.2f), size.Y * 0.36f))
            for (var x = -size.Y; x < size.X + size.Y; x += size.Y * 1.05f)
                canvas.DrawLine(x, size.Y * 1.2f, x + size.Y * 0.7f, -size.Y * 0.2f, stripe);
        canvas.Restore();
        canvas.Round(Brush.Box(radius * 0.6f, size.Y * 0.12f, size.X - radius * 1.2f, size.Y * 0.28f), size.Y,
            Brush.Fade(White.Fade(0.75f), White.Fade(0.25f), size.Y * 0.1f, size.Y * 0.4f));
    }

    public static void Pill(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var (box, radius) = (Brush.Whole(size), size.Y / 2);
        canvas.SoftShadow(box.Lower(4), radius, 6, 0.28f);
        canvas.Round(box, radius, Brush.Fade(White, SnowShade.Tint(0.4f), 0, size.Y));
        // At a height of 48 the face is 40 high with radius 20, so its ends stay round inside a
        // rim of 4.
        canvas.Round(box.Inset(4), radius - 4, Brush.Fade(Plum.Mix(color, 0.42f), Plum.Mix(color, 0.75f), 0, size.Y));
        canvas.Round(Brush.Box(radius, 7, size.X - 2 * radius, size.Y * 0.2f), size.Y, Brush.Plain(White.Fade(0.12f)));
    }

    /// <summary>A round dish for a picture; the chosen one has a golden rim.</summary>
    public static void Dish(SKCanvas canvas, Vector2 size, SKColor color, bool chosen)
    {
        var r = size.X / 2;
        canvas.SoftShadow(Brush.Whole(size).Lower(7).Inset(2), r, 8, 0.3f);
        // Being chosen replaces the given colour in the rim only; the face below still carries it.
        canvas.Disc(r, r, r, Brush.Fade(chosen ? Yellow.Tint(0.35f) : White, chosen ? Amber : color.Tint(0.42f), 0, size.Y));
        canvas.Disc(r, r, r * 0.915f, Brush.Fade(White, color.Tint(chosen ? 0.6f : 0.72f), 0, size.Y));
        canvas.Save();
        using var clip = new SKPathBuilder();
        clip.AddCircle(r, r, r * 0.88f, SKPathDirection.Clockwise);
        canvas.ClipPath(clip.Detach(), antialias: true);
        // With r = 50 this disc is centred at 112.5 with radius 55, so just its top, from 57.5
        // down, shows as a faint hill within the clip.
        canvas.Disc(r, r * 2.25f, r * 1.1f, Brush.Plain(color.Fade(0.1f)));
        canvas.Restore();
    }

    /// <summary>A glossy red dot that asks for a look.</summary>
    public static void Dot(SKCanvas canvas, Vector2 size, SKColor color)
    {
        // The corners follow the height alone, so a wider size gives a pill instead of a circle.
        var (box, radius) = (Brush.Whole(size), size.Y / 2);
        canvas.SoftShadow(box.Lower(2), radius, 3, 0.35f);
        canvas.Round(box, radius, Brush.Plain(White));
        canvas.Round(box.Inset(3), radius - 3, Brush.Fade(color.Tint(0.2f), color.Shade(0.1f), 0, size.Y));
        canvas.Round(Brush.Box(radius * 0.7f, 5, size.X - radius * 1.4f, size.Y * 0.22f), size.Y, Brush.Plain(White.Fade(0.5f)));
    }

    public static void Tab(SKCanvas canvas, Vector2 size, SKColor color, bool isChosen)
    {
        // Made 20 too tall so that the lower round corners fall almost wholly below the clip,
        // which ends at size.Y; the tab then stands flat on what is beneath it.
        var box = Brush.Box(0, 0, size.X, size.Y + 20);
        canvas.Save();
        canvas.ClipRect(Brush.Box(-6, -6, size.X + 12, size.Y + 6));
        canvas.Round(box, 28, Brush.Fade(isChosen ? White : color.Tint(0.2f), isChosen ? Cream : color.Shade(0.04f), 0, size.Y));
        canvas.Round(box.Inset(1.5f), 26, Brush.Line(White.Fade(isChosen ? 1 : 0.5f), 2.5f));
        if (!isChosen)
            canvas.Round(Brush.Box(8, 7, size.X - 16, 28), 16, Brush.Fade(White.Fade(0.42f), White.Fade(0.1f), 7, 35));
        canvas.Restore();
    }

    public static void Shelf(SKCanvas canvas, Vector2 size, SKColor color)
    {
        canvas.SoftShadow(Brush.Whole(size).Lower(6), 11, 4, 0.22f);
        // Lowered by 4, this darker copy peeks out under the board as its front edge.
        canvas.Round(Brush.Whole(size).Lower(4), 11, Brush.Plain(color.Shade(0.25f)));
        canvas.Round(Brush.Whole(size), 11, Brush.Fade(White, Cream, 0, size.Y));
    }

    /// <summary>A line to write on.</summary>
    public static void Paper(SKCanvas canvas, Vector2 size, SKColor color)
    {
        canvas.SoftShadow(Brush.Whole(size).Lower(3), 26, 4, 0.2f);
        canvas.Round(Brush.Whole(size), 26, Brush.Plain(color));
        // The shade ends at 40 % of the height and the rest stays white, as if the sheet lay a
        // little deeper than its border.
        canvas.Round(Brush.Whole(size).Inset(4), 22, Brush.Fade(SnowShade.Tint(0.45f), White, 0, size.Y * 0.4f));
    }

    /// <summary>A snowball to slide.</summary>
    public static void Knob(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var r = size.X / 2;
        canvas.SoftShadow(Brush.Box(2, 5, size.X - 4, size.X - 2), r, 4, 0.4f);
        // At a width of 60 this disc ends at 61 and the face at 58, which leaves a dark crescent
        // of 3 below. The height isn't read.
        canvas.Disc(r, r + 2, r - 1, Brush.Plain(SnowShade.Shade(0.2f)));
        canvas.Disc(r, r - 1, r - 1, Brush.Fade(color, SnowShade.Tint(0.25f), 0, size.X));
        canvas.Disc(r * 0.72f, r * 0.62f, r * 0.2f, Brush.Plain(White));
    }

    public static void Tick(SKCanvas canvas)
    {
        // Drawn on a fixed grid of 100 units; another size needs a scaled canvas.
        canvas.SoftShadow(Brush.Box(2, 8, 96, 96), 48, 5, 0.35f);
        canvas.Disc(50, 50, 50, Brush.Plain(White));
        canvas.Disc(50, 51, 42, Brush.Plain(Leaf.Shade(0.4f)));
        canvas.Disc(50, 48, 41, Brush.Fade(Leaf.Tint(0.3f), Leaf, 8, 90));
        canvas.Shape("M29 50 L44 65 L71 34", Brush.Line(Leaf.Shade(0.45f), 17));
        // Thinner by 5 and one unit higher than the dark stroke, which remains visible as an edge,
        // widest below.
        canvas.Shape("M29 49 L44 64 L71 33", Brush.Line(White, 12));
    }

    /// <summary>A ring round a portrait.</summary>
    public static void Frame(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var r = size.X / 2;
        canvas.Disc(r, r, r - 1, Brush.Line(White, 4));
        // Covers r - 6.75 to r - 1.25 and so overlaps the white ring, which reaches from r - 3 to
        // r + 1; no gap can show between them.
        canvas.Disc(r, r, r - 4, Brush.Line(color, 5.5f));
        canvas.Disc(r, r, r - 7.5f, Brush.Line(color.Shade(0.25f).Fade(0.5f), 1.5f));
    }
}
