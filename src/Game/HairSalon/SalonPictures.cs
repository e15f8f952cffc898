/*
 * Draws the salon's small pictures from path strings laid out in a box of 100 x 100. Each property
 * or method hands Sprites.ToFit a name, a colour and a drawing routine, which lays shapes over
 * each other with Paint and Stroke. Both get their path from Scaled, which stretches it to the
 * size wanted. Later shapes cover earlier ones, so the order of the calls makes the borders.
 */
using SkiaSharp;
using SnowTown.Characters.Looks;
using SnowTown.Look;

namespace SnowTown.HairSalon;

/// <summary>A drop, a blob of dye and the plate for it.</summary>
static class SalonPictures
{
    public static Sprite Drop => Sprites.ToFit("drop", Palette.Sky, (canvas, size, color) =>
        Paint(canvas, size, "M50 4 Q84 52 84 68 A34 30 0 0 1 16 68 Q16 52 50 4 Z", color), 2);

    /// <summary>A painter's, lying flat.</summary>
    public static Sprite Plate => Sprites.ToFit("colour plate", Palette.Violet, (canvas, size, color) =>
    {
        // One outline three times: a dark one, a white one and a tinted one, each smaller. The
        // shifts add up, so the last begins at 0.035 across and 0.10 down and ends at 0.86 of the
        // height, while the white ends at 0.92 and so shows as a rim.
        const string rim = "M50 4 C78 4 99 24 99 48 C99 78 76 96 48 96 C20 96 1 76 1 50 C1 24 22 4 50 4 Z";
        Paint(canvas, size, rim, color.Shade(0.35f).Fade(0.8f));
        canvas.Translate(size.X * 0.01f, size.Y * 0.02f);
        Paint(canvas, size * new Vector2(0.98f, 0.9f), rim, Palette.White);
        canvas.Translate(size.X * 0.025f, size.Y * 0.08f);
        Paint(canvas, size * new Vector2(0.93f, 0.76f), rim, color.Tint(0.55f));
    }, 2);

    /// <summary>She can be turned: an arrow with two heads.</summary>
    public static Sprite Turn => Sprites.ToFit("turn her", Palette.White, (canvas, size, color) =>
    {
        const string bow = "M12 35 Q50 118 88 35", points = "M4 17 L17 16 L7 56 Z M96 17 L83 16 L93 56 Z";
        // Dark and wide first, then the colour on top: 26 against 13 leaves a border of 6.5 on
        // both sides of the bow. The heads are stroked with 14, so 7 stick out round their
        // filling.
        Stroke(canvas, size, bow, Palette.Plum.Fade(0.6f), 26);
        Stroke(canvas, size, points, Palette.Plum.Fade(0.6f), 14);
        Stroke(canvas, size, bow, color, 13);
        Paint(canvas, size, points, color);
    }, 2);

    /// <summary>A blob of dye, as it comes out on her own hair.</summary>
    public static Sprite Dye(HairPaintingData dye, Color natural)
    {
        var color = dye.Dye(natural);
        // The channels have to lie between 0 and 1; the cast cuts off, so 0.5 becomes 127.
        var shown = new SKColor((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255));
        return Sprites.ToFit($"dye {dye.index}", shown, (canvas, size, ink) =>
        {
            const string blob = "M50 6 C72 2 80 20 88 34 C98 50 96 74 78 86 C62 98 34 98 20 84 C4 70 4 48 14 32 C22 18 32 9 50 6 Z";
            Paint(canvas, size, blob, Palette.Plum.Fade(0.85f));
            // A shift of 0.05 and a size of 0.9 leave an even dark edge of 0.05 all round. The two
            // lines below use the same size, so they stay in place on the blob.
            canvas.Translate(size.X * 0.05f, size.Y * 0.05f);
            Paint(canvas, size * 0.9f, blob, ink);
            Stroke(canvas, size * 0.9f, "M24 42 Q30 22 48 18", Palette.White.Fade(0.75f), 8);
            Stroke(canvas, size * 0.9f, "M30 76 Q54 88 76 70", ink.Shade(0.25f), 7);
        }, 4);
    }

    static void Paint(SKCanvas canvas, Vector2 size, string shape, SKColor color)
    {
        using var path = Scaled(shape, size);
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(path, paint);
    }

    static void Stroke(SKCanvas canvas, Vector2 size, string shape, SKColor color, float width)
    {
        // The path is scaled, not the canvas, so a line keeps an even width in a box that isn't
        // square. The width follows the height: 13 at a height of 200 gives 26.
        using var path = Scaled(shape, size);
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke,
            StrokeWidth = width * size.Y / 100, StrokeCap = SKStrokeCap.Round
        };
        canvas.DrawPath(path, paint);
    }

    /// <summary>Drawn in a box of 100 x 100.</summary>
    static SKPath Scaled(string shape, Vector2 size)
    {
        // Only the parsed path is disposed here; the scaled one belongs to the caller, who has to
        // dispose it.
        using var path = SKPath.ParseSvgPathData(shape);
        var scaled = new SKPath();
        path.Transform(SKMatrix.CreateScale(size.X / 100, size.Y / 100), scaled);
        return scaled;
    }
}
