/*
 * Paints the surfaces that text and controls lie on, each in layers from the shadow up to the
 * highlights. Most are nested boxes whose corner radius shrinks by the same amount as the box, so
 * that borders stay equally wide around the corners. Panel is the richest: it adds Pattern inside
 * a clip and then Snow, which places two Drifts on its upper edge. Ribbon and Bubble build their
 * own outlines instead. Shadows, tails and snow reach outside the given size, so the canvas needs
 * room around it.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Painting;

/// <summary>Paper, frames and ribbons.</summary>
static class PanelPainter
{
    public const float Bleed = 56, RibbonBleed = 60;

    /// <summary>
    /// Open lines without any area: it shows only with a stroking paint.
    /// </summary>
    const string Flake = "M0 -9 V9 M-7.8 -4.5 L7.8 4.5 M7.8 -4.5 L-7.8 4.5 M-3 -8 L0 -5 L3 -8 M-3 8 L0 5 L3 8";

    /// <summary>A popup: a frame with fresh snow on it, and paper with a quiet pattern.</summary>
    public static void Panel(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var box = Brush.Whole(size);
        // Small panels get rounder corners in proportion: 100 by 400 gives 30, and from about 154
        // on the shorter side it stays at 46.
        var radius = Math.Min(46, Math.Min(size.X, size.Y) * 0.3f);
        canvas.SoftShadow(box.Lower(16), radius, 19, 0.42f);
        // Seven units lower than the frame, so only a dark strip shows below, as the frame's
        // thickness.
        canvas.Round(box.Lower(7), radius, Brush.Plain(color.Shade(0.38f)));
        canvas.Round(box, radius, Brush.Fade(color.Tint(0.34f), color, 0, size.Y));
        canvas.Round(box.Inset(2), radius - 2, Brush.Line(White.Fade(0.5f), 2.5f));
        var paper = box.Inset(13);
        // Four units larger than the paper, which leaves a white border of that width; it lies 9
        // inside the frame, hence the radius.
        canvas.Round(paper.Inset(-4), radius - 9, Brush.Plain(White));
        canvas.Round(paper, radius - 13, Brush.Fade(Cream.Tint(0.35f), Cream.Mix(color, 0.17f), paper.Top, paper.Bottom));
        // Two saves are nested: this one holds the clip for pattern, glow and shade, the inner one
        // only the scaling of the glow.
        canvas.Save();
        using (var clip = new SKRoundRect(paper, radius - 13))
            canvas.ClipRoundRect(clip, antialias: true);
        Pattern(canvas, paper, color);
        // Quiet in the middle, where the words are.
        canvas.Save();
        // A circle of radius 1 is stretched to an ellipse that touches the four edges of the
        // paper.
        canvas.Translate(paper.MidX, paper.MidY);
        canvas.Scale(paper.Width / 2, paper.Height / 2);
        canvas.Disc(0, 0, 1, Brush.Glow(default, 1, Cream.Mix(color, 0.08f).Fade(0.85f), Cream.Mix(color, 0.08f).Fade(0.75f),
            Cream.Fade(0)));
        canvas.Restore();
        // The frame's shade on the paper. The box begins 30 above it, where the clip cuts it off,
        // and ends 14 inside, where the colour has faded out.
        canvas.Round(Brush.Box(paper.Left, paper.Top - 30, paper.Width, 44), 0,
            Brush.Fade(color.Shade(0.3f).Fade(0.22f), color.Fade(0), paper.Top, paper.Top + 14));
        canvas.Restore();
        // Only after the clip is gone, since the drifts rise above the panel.
        Snow(canvas, size, radius);
    }

    static void Pattern(SKCanvas canvas, SKRect paper, SKColor color)
    {
        const float step = 52;
        // Used again for many marks, so they are drawn directly on the canvas; Shape or Disc would
        // dispose the paint after the first.
        using var dot = Brush.Plain(color.Fade(0.13f));
        using var line = Brush.Line(color.Fade(0.17f), 2.2f);
        using var flake = SKPath.ParseSvgPathData(Flake);
        // Rows are 26 apart and odd ones are shifted by 26. Both loops run past the paper so no
        // gap is left at its edges; the caller's clip cuts the rest.
        for (var row = 0; row * step / 2 < paper.Height + step; row++)
            for (var column = 0; column * step < paper.Width + step; column++)
            {
                canvas.Save();
                canvas.Translate(paper.Left + column * step + row % 2 * step / 2 + 8, paper.Top + row * step / 2 + 8);
                // Flakes and dots alternate along a row, and the order swaps after two rows: rows
                // 0 and 1 begin with a flake, rows 2 and 3 with a dot.
                if ((row / 2 + column) % 2 == 0)
                    canvas.DrawPath(flake, line);
                else
                    canvas.DrawCircle(0, 0, 4, dot);
                canvas.Restore();
            }
    }

    /// <summary>Two drifts on the upper edge, left and right of where a ribbon hangs.</summary>
    static void Snow(SKCanvas canvas, Vector2 size, float radius)
    {
        // Smaller panels stay bare.
        if (size.X < 260 || size.Y < 160)
            return;
        Drift(canvas, radius * 0.42f, size.X * 0.17f);
        // Placed by its left end, so its own width is taken off too; both drifts then keep the
        // same distance from their corners.
        Drift(canvas, size.X - radius * 0.42f - size.X * 0.13f, size.X * 0.13f);
    }

    public static void Drift(SKCanvas canvas, float x, float width)
    {
        using var path = new SKPathBuilder();
        // How far the snow rises, within limits: a width of 100 gives 12, a width of 170 would
        // give 20.4 and gets 15.
        var high = Math.Clamp(width * 0.12f, 7, 15);
        path.MoveTo(x, 5);
        path.CubicTo(x + width * 0.02f, -high * 0.9f, x + width * 0.3f, -high * 1.25f, x + width * 0.46f, -high * 0.75f);
        path.CubicTo(x + width * 0.6f, -high * 1.3f, x + width * 0.95f, -high * 0.8f, x + width, 4);
        // The upper contour is done; from here the outline returns from right to left in hanging
        // lobes and ends where it began.
        path.CubicTo(x + width * 1.01f, 12, x + width * 0.9f, 13, x + width * 0.86f, 8);
        path.CubicTo(x + width * 0.8f, 17, x + width * 0.66f, 17, x + width * 0.62f, 8);
        path.CubicTo(x + width * 0.54f, 13, x + width * 0.44f, 12, x + width * 0.4f, 8);
        path.CubicTo(x + width * 0.32f, 19, x + width * 0.18f, 17, x + width * 0.15f, 8);
        path.CubicTo(x + width * 0.1f, 13, x - width * 0.02f, 12, x, 5);
        path.Close();
        using var snow = path.Detach();
        canvas.Save();
        // The same path is drawn first as a shadow, 3 units lower.
        canvas.Translate(0, 3);
        canvas.Shape(snow, Brush.Plain(Plum.Fade(0.16f)));
        canvas.Restore();
        canvas.Shape(snow, Brush.Fade(White, SnowShade, -high * 0.5f, 18));
    }

    /// <summary>A smaller sheet without a frame: rows, cards, trays.</summary>
    public static void Card(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var box = Brush.Whole(size);
        var radius = Math.Min(28, Math.Min(size.X, size.Y) / 2);
        canvas.SoftShadow(box.Lower(4), radius, 6, 0.2f);
        // Shows only as a strip of 3 units below the card.
        canvas.Round(box.Lower(3), radius, Brush.Plain(color.Shade(0.22f).Mix(Mist, 0.35f)));
        canvas.Round(box, radius, Brush.Fade(color.Tint(0.4f), color, 0, size.Y));
        canvas.Round(box.Inset(1.5f), radius - 1.5f, Brush.Line(White.Fade(0.7f), 2));
    }

    /// <summary>A see-through tray at the edge of the picture.</summary>
    public static void Tray(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var box = Brush.Whole(size);
        var radius = Math.Min(52, Math.Min(size.X, size.Y) / 2);
        canvas.SoftShadow(box.Lower(6), radius, 11, 0.3f);
        canvas.Round(box, radius, Brush.Fade(White.Fade(0.95f), color.Tint(0.66f).Fade(0.94f), 0, size.Y));
        // Inset by half its width, so the white border ends exactly at the tray's edge.
        canvas.Round(box.Inset(2.5f), radius - 2.5f, Brush.Line(White, 5));
    }

    public static void Ribbon(SKCanvas canvas, Vector2 size, SKColor color)
    {
        // How far the tails hang below the band and stick out beside it: 20 and 50 for a height of
        // 100.
        var (drop, tail) = (size.Y * 0.2f, size.Y * 0.5f);
        canvas.SoftShadow(Brush.Box(-tail * 0.4f, drop + 6, size.X + tail * 0.8f, size.Y), 16, 8, 0.3f);
        // One drawing for both ends; side mirrors it outwards from the edge.
        foreach (var (edge, side) in new[] { (0f, -1f), (size.X, 1f) })
        {
            using var tails = new SKPathBuilder();
            // Begins 34 units inside the band, which is painted later and hides this end.
            tails.MoveTo(edge - side * 34, drop);
            tails.LineTo(edge + side * tail, drop);
            // The notch. On a ribbon of 400 by 100 the right tail reaches 450 and is cut back to
            // 426 at half its height.
            tails.LineTo(edge + side * (tail - size.Y * 0.24f), drop + size.Y / 2);
            tails.LineTo(edge + side * tail, drop + size.Y);
            tails.LineTo(edge - side * 34, drop + size.Y);
            tails.Close();
            var paint = Brush.Fade(color.Shade(0.16f), color.Shade(0.32f), drop, drop + size.Y);
            paint.PathEffect = SKPathEffect.CreateCorner(9);
            canvas.Shape(tails.Detach(), paint);
            using var fold = new SKPathBuilder();
            // The dark triangle joins the band to the lower edge of the tail, like cloth folded
            // behind. Its top 9 units lie under the band.
            fold.MoveTo(edge - side * 3, size.Y - 9);
            fold.LineTo(edge - side * 32, size.Y - 9);
            fold.LineTo(edge - side * 32, size.Y + drop);
            fold.Close();
            canvas.Shape(fold.Detach(), Brush.Plain(color.Shade(0.55f)));
        }
        var band = Brush.Whole(size);
        canvas.Round(band, size.Y * 0.24f, Brush.Fade(color.Tint(0.28f), color.Shade(0.05f), 0, size.Y));
        canvas.Round(Brush.Box(6, 4, size.X - 12, size.Y * 0.4f), size.Y * 0.2f,
            Brush.Fade(White.Fade(0.3f), White.Fade(0.04f), 4, size.Y * 0.44f));
        // Has to outlast the drawing of the seam. Round line ends add 1.4 on each side, so
        // stitches look 14.8 long with gaps of 6.2.
        using var stitches = SKPathEffect.CreateDash([12, 9], 0);
        var seam = Brush.Line(White.Fade(0.62f), 2.8f);
        seam.PathEffect = stitches;
        canvas.Round(band.Inset(size.Y * 0.095f), size.Y * 0.16f, seam);
    }

    /// <summary>A paper with a coloured edge, for stories.</summary>
    public static void Box(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var box = Brush.Whole(size);
        canvas.SoftShadow(box.Lower(8), 44, 11, 0.34f);
        canvas.Round(box.Lower(4), 44, Brush.Plain(color.Shade(0.25f)));
        canvas.Round(box, 44, Brush.Fade(color.Tint(0.2f), color, 0, size.Y));
        // Radius 38 is the outer 44 less the inset of 6.
        canvas.Round(box.Inset(6), 38, Brush.Fade(White, Cream, 0, size.Y));
    }

    /// <summary>A speech bubble; its tail hangs below at a share of the width, or above when <paramref name="up"/>.</summary>
    public static void Bubble(SKCanvas canvas, Vector2 size, SKColor color, float tailAt, bool up)
    {
        if (up)
        {
            // Turns the canvas upside down, so the code below can keep building the tail at the
            // bottom: a point at size.Y + 36 lands at -36. The flip is still in force when the
            // method returns.
            canvas.Translate(0, size.Y);
            canvas.Scale(1, -1);
        }
        // The tail leans towards the nearer side: on a width of 400 with 0.3 it starts around 120
        // and its tip is at 86. Exactly 0.5 leans right.
        var (x, low, lean) = (size.X * tailAt, size.Y, tailAt < 0.5f ? -1 : 1);
        using var body = new SKPathBuilder();
        var radius = Math.Min(40, size.Y * 0.45f);
        body.AddRoundRect(Brush.Whole(size), radius, radius, SKPathDirection.Clockwise);
        using var tail = new SKPathBuilder();
        // Starts 12 units inside the body so that the two shapes overlap.
        tail.MoveTo(x - 22, low - 12);
        tail.CubicTo(x - 14 + lean * 4, low + 16, x + lean * 14, low + 26, x + lean * 34, low + 36);
        tail.CubicTo(x + 8 + lean * 14, low + 32, x + 18, low + 14, x + 24, low - 12);
        tail.Close();
        // Joined into one outline; otherwise the coloured line would cross the root of the tail.
        using var whole = body.Detach().Op(tail.Detach(), SKPathOp.Union);
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9))
        {
            var shadow = Brush.Plain(Plum.Fade(0.3f));
            shadow.MaskFilter = blur;
            canvas.Save();
            // On the flipped canvas minus is down, so the shadow falls downwards either way.
            canvas.Translate(0, up ? -8 : 8);
            canvas.Shape(whole, shadow);
            canvas.Restore();
        }
        // The colours swap with the flip, which keeps white at the top of the screen.
        canvas.Shape(whole, Brush.Fade(up ? Cream : White, up ? White : Cream, 0, low));
        canvas.Shape(whole, Brush.Line(color, 6));
    }
}
