/*
 * Paints a button in two layers of the same outline: Base gives the shadow and the darker body,
 * Face the coloured top with its light, gloss and rim. Both take their corners from Radius, so the
 * layers fit each other. Face clips the canvas to its own shape while Gloss and the light are
 * drawn, and lifts the clip before the rim.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Painting;

/// <summary>What can be pressed looks like a sweet: a face that stands out from its base and sinks into it.</summary>
static class CandyPainter
{
    public const float Bleed = 22;

    /// <summary>How far the face stands out from a button of this height.</summary>
    public static float Lip(float height) => Math.Clamp(height * 0.12f, 5, 11);

    /// <summary>
    /// Nearly square buttons become round, longer ones slightly squarer: 100 by 100 gives 50, 300
    /// by 100 gives 44.
    /// </summary>
    public static float Radius(Vector2 size) => size.X < size.Y * 1.25f ? size.Y / 2 : size.Y * 0.44f;

    /// <summary>The part that stays: shadow and lip.</summary>
    public static void Base(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var box = Brush.Whole(size);
        var radius = Radius(size);
        canvas.SoftShadow(box.Lower(6).Inset(2), radius, 7, 0.34f);
        // Only the top moves, after the shadow has used the full box. At a height of 80 the body
        // runs from 9.6 to 80; at 100 the lip would be 12 and is held at 11.
        box.Top += Lip(size.Y);
        canvas.Round(box, radius, Brush.Fade(color.Shade(0.34f), color.Shade(0.5f), box.Top, box.Bottom));
        canvas.Round(box.Inset(1.2f), radius, Brush.Line(White.Fade(0.16f), 2.4f));
    }

    /// <summary>The part that is pressed.</summary>
    public static void Face(SKCanvas canvas, Vector2 size, SKColor color)
    {
        var face = Brush.Whole(size);
        var radius = Radius(size);
        canvas.Round(face, radius, Brush.Fade(color.Tint(0.24f), color.Shade(0.06f), 0, face.Height));
        // The light's middle lies below the face, at one and a half times its height, so the clip
        // is what keeps it and the gloss inside the rounded corners.
        canvas.Save();
        using (var clip = new SKRoundRect(face, Math.Min(radius, face.Height / 2)))
            canvas.ClipRoundRect(clip, antialias: true);
        // Light from below: the snow throws it back.
        canvas.Disc(face.MidX, face.Height * 1.55f, Math.Max(face.Width * 0.6f, face.Height * 0.8f),
            Brush.Glow(new(face.MidX, face.Height * 1.5f), Math.Max(face.Width * 0.6f, face.Height * 0.8f),
                color.Tint(0.45f).Fade(0.8f), color.Tint(0.4f).Fade(0)));
        Gloss(canvas, face, radius);
        canvas.Restore();
        // Outside the clip, so that its edge is not cut. The radius shrinks with the inset, which
        // keeps the corners parallel.
        canvas.Round(face.Inset(1.8f), radius - 1.8f, Rim(face));
    }

    static void Gloss(SKCanvas canvas, SKRect face, float radius)
    {
        var inset = Math.Clamp(face.Height * 0.09f, 3, 7);
        // On a face 100 high and 300 wide this runs from 7 to 47. The corner asked for is 28.8,
        // and Round lowers it to 20, half the gloss's height.
        var gloss = new SKRect(face.Left + inset, face.Top + inset, face.Right - inset, face.Top + face.Height * 0.47f);
        canvas.Round(gloss, Math.Min(radius - inset, gloss.Height * 0.72f),
            Brush.Fade(White.Fade(0.52f), White.Fade(0.08f), gloss.Top, gloss.Bottom));
        // Half the glint's thickness and also its corner radius, so the ends are fully round.
        var glint = face.Height * 0.055f;
        canvas.Round(Brush.Box(face.Left + radius * 0.62f, face.Top + inset * 1.9f,
            Math.Min(face.Height * 0.3f, face.Width * 0.2f), glint * 2), glint, Brush.Plain(White.Fade(0.85f)));
    }

    static SKPaint Rim(SKRect face)
    {
        // Fade makes a filling paint; switched to a stroke it keeps its gradient. The caller's
        // Round disposes it.
        var rim = Brush.Fade(White.Fade(0.85f), White.Fade(0.12f), face.Top, face.Bottom);
        (rim.Style, rim.StrokeWidth) = (SKPaintStyle.Stroke, 2.6f);
        return rim;
    }
}
