/*
 * Draws the cups and the snowed-in shape from shared path strings in a box of 100 by 116 units,
 * scaled to the size of the sprite. Paint goes from back to front: outlines, handles, plinth,
 * stem, bowl, rim, shine and badge, with colours from Materials. PaintSnow takes the same handles,
 * stem and bowl but draws them with thick lines, and heaps snow on top.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;

namespace SnowTown.Rankings.Medals;

/// <summary>
/// Cups of turned wood, silver and gold, each with a badge of enamel; and what lies there while one is missing.
/// </summary>
static class CupPainter
{
    /// <summary>As wide as high.</summary>
    public const float Shape = 100f / 116;

    /// <summary>Of its height: where the badge sits, from the middle, and its size.</summary>
    public const float BadgeAt = 0.145f, BadgeSize = 0.285f;

    /// <summary>
    /// Neighbouring parts meet or overlap: the bowl ends at 69 and the stem starts at 67, and the
    /// stem ends at 91, where the plinth starts. A part moved alone would open a gap.
    /// </summary>
    const string
        Bowl = "M20 17C20 48 30 64 45 69H55C70 64 80 48 80 17Z",
        Left = "M23 25C3 20 5 49 30 53", Right = "M77 25C97 20 95 49 70 53",
        Stem = "M45 67H55C55 76 58 81 67 87V91H33V87C42 81 45 76 45 67Z",
        Plinth = "M30 91H70L73 114H27Z",
        Shine = "M27 22C27 40 32 53 41 61C30 55 23 40 23.500 22Z",
        Glow = "M77 24C76 42 70 55 60 63C67 54 72 42 73 24Z",
        Cap = "M15 24C10 13 22 8 31 11C38 4 54 3 62 9C74 5 90 12 85 24C81 30 75 23 69 27C63 33 56 24 49 26C42 32 34 24 28 28C22 31 17 30 15 24Z",
        Mound = "M2 116C4 104 16 99 27 101C37 91 59 90 69 99C82 96 95 103 98 116Z";

    /// <param name="Dark">At its sides.</param>
    readonly record struct Material(SKColor Dark, SKColor Plain, SKColor Light, bool IsMetal);

    /// <summary>
    /// The rank is the index: 0 wood, 1 silver, 2 gold. Any other rank throws when the cup is
    /// painted.
    /// </summary>
    static readonly Material[] Materials =
    [
        new(new(0x7C, 0x45, 0x2A), new(0xC0, 0x7D, 0x49), new(0xEB, 0xB5, 0x7A), IsMetal: false),
        new(new(0x74, 0x80, 0xAE), new(0xBF, 0xC9, 0xE4), new(0xF7, 0xFA, 0xFF), IsMetal: true),
        new(new(0xC2, 0x6C, 0x17), new(0xFF, 0xB9, 0x2E), new(0xFF, 0xF0, 0xA8), IsMetal: true),
    ];

    public static Sprite Cup(int rank) =>
        Sprites.ToFit($"cup {rank}", default, (canvas, size, _) => Paint(canvas, size, Materials[rank]), 6);
    public static Sprite Snow => Sprites.ToFit("cup of snow", default, (canvas, size, _) => PaintSnow(canvas, size), 6);

    static void Paint(SKCanvas canvas, Vector2 size, Material cup)
    {
        canvas.Save();
        // A sprite of 200 by 232 gives a scale of 2 both ways; one that doesn't keep to Shape gets
        // a distorted cup.
        canvas.Scale(size.X / 100, size.Y / 116);
        var ink = cup.Dark.Shade(0.55f);
        Oval(canvas, 50, 114, 38, 5, Brush.Plain(Palette.Plum.Fade(0.35f)));
        // All three are outlined before any is filled. The fills then hide the inner half of each
        // line and the lines where parts meet, which leaves an edge of 2.5.
        foreach (var part in (string[])[Plinth, Stem, Bowl])
            canvas.Shape(part, Brush.Line(ink, 5));
        // Three lines on one path, each narrower than the last: 12 of ink under 7.5 of colour
        // leaves an edge of 2.25 on both sides. The bowl comes later and covers the handles' ends.
        foreach (var handle in (string[])[Left, Right])
        {
            canvas.Shape(handle, Brush.Line(ink, 12));
            canvas.Shape(handle, Across(Brush.Line(cup.Plain, 7.5f), cup, 4, 96));
            canvas.Shape(handle, Brush.Line(cup.Light.Fade(0.8f), 2));
        }
        Wooden(canvas);
        canvas.Shape(Stem, Across(Brush.Plain(cup.Plain), cup, 33, 67));
        Oval(canvas, 50, 75, 9, 3.6f, Across(Brush.Plain(cup.Plain), cup, 40, 60));
        canvas.Shape(Bowl, Across(Brush.Plain(cup.Plain), cup, 18, 82));
        if (!cup.IsMetal)
            Grain(canvas, cup.Dark);
        // Three ovals, each inside the last, make the opening: outline, rim and the dark hollow.
        Oval(canvas, 50, 17, 31, 6.5f, Brush.Plain(ink));
        Oval(canvas, 50, 16.5f, 30, 5.4f, Across(Brush.Plain(cup.Plain), cup, 14, 90));
        Oval(canvas, 50, 17, 26.5f, 3.8f, Brush.Fade(cup.Dark.Shade(0.35f), cup.Dark, 13, 21));
        canvas.Shape(Shine, Brush.Plain(Palette.White.Fade(cup.IsMetal ? 0.9f : 0.4f)));
        canvas.Shape(Glow, Brush.Plain(cup.Light.Fade(0.55f)));
        Badge(canvas, cup, ink);
        canvas.Restore();
    }

    /// <summary>Bright and dark bands as on anything round and polished.</summary>
    static SKPaint Across(SKPaint paint, Material cup, float from, float to)
    {
        // The bands lie between two fixed x positions, not within the shape: on the bowl, from 18
        // to 82, the brightest is at 18 + 0.3 × 64, about 37. Both handles use 4 to 96 and so
        // share one run of light. The paint passed in is changed and handed back.
        paint.Shader = SKShader.CreateLinearGradient(new(from, 0), new(to, 0),
            [cup.Dark, cup.Plain, cup.Light, cup.Plain, cup.Plain.Mix(cup.Dark, 0.35f), cup.Dark, cup.Plain],
                [0, 0.14f, 0.3f, 0.5f, 0.72f, 0.92f, 1], SKShaderTileMode.Clamp);
        return paint;
    }

    static void Wooden(SKCanvas canvas)
    {
        // Takes no Material, so silver and gold cups stand on wood, too.
        canvas.Shape(Plinth, Brush.Fade(Palette.Wood.Shade(0.2f), Palette.WoodDark.Shade(0.25f), 91, 114));
        canvas.Shape("M30 91H70L70.500 95H29.500Z", Brush.Plain(Palette.WoodLight.Fade(0.65f)));
        canvas.Round(Brush.Box(40, 99, 20, 8.5f), 2, Brush.Fade(Palette.Yellow.Tint(0.5f), Palette.Amber, 99, 108));
    }

    static void Grain(SKCanvas canvas, SKColor color)
    {
        foreach (var line in (string[])["M34 24C35 44 40 56 47 66", "M42 24C42 42 45 56 49 67", "M58 24C58 44 56 58 52 67",
            "M66 24C65 42 61 56 54 66", "M72 24C71 40 66 52 58 62"])
            canvas.Shape(line, Brush.Line(color.Fade(0.4f), 1.3f));
    }

    static void Badge(SKCanvas canvas, Material cup, SKColor ink)
    {
        // BadgeAt counts upwards from the middle while y grows downwards, hence the minus: 58 -
        // 0.145 × 116 is about 41. BadgeSize comes to about 33 units, close to the pale disc, 34
        // across.
        var (x, y) = (50, 58 - BadgeAt * 116);
        canvas.Disc(x, y + 1, 20, Brush.Plain(ink.Fade(0.6f)));
        canvas.Disc(x, y, 19.5f, Brush.Fade(cup.Light, cup.Dark, y - 19, y + 19));
        canvas.Disc(x, y, 17, Brush.Fade(Palette.Cream.Shade(0.1f), Palette.White, y - 16, y + 6));
    }

    /// <summary>Snowed in, handles and all.</summary>
    static void PaintSnow(SKCanvas canvas, Vector2 size)
    {
        const float thick = 8;
        var (ink, shade) = (Palette.Blue.Mix(Palette.Lilac, 0.6f).Tint(0.35f), Palette.Lilac.Mix(Palette.SnowShade, 0.55f));
        canvas.Save();
        canvas.Scale(size.X / 100, size.Y / 116);
        // Three passes over the whole shape: ink 13 wide, shade 8, snow 6. The snow is shifted by
        // 2 up and to the left, so that shade shows at the lower right.
        foreach (var (color, width, x) in (ReadOnlySpan<(SKColor, float, float)>)[(ink, thick + 5, 0), (shade, thick, 0),
            (Palette.Snow, thick - 2, -2)])
        {
            canvas.Translate(x, x);
            foreach (var part in (string[])[Left, Right, Stem, Bowl])
            {
                // The handles are open curves and are only stroked, since a fill would close them
                // into solid lobes; stem and bowl are filled as well.
                var paint = Brush.Line(color, width);
                paint.Style = part == Left || part == Right ? SKPaintStyle.Stroke : SKPaintStyle.StrokeAndFill;
                canvas.Shape(part, paint);
            }
            // Takes back the shift, which would otherwise carry over into the drifts.
            canvas.Translate(-x, -x);
        }
        foreach (var drift in (string[])[Cap, Mound])
        {
            canvas.Shape(drift, Brush.Line(ink, 3.5f));
            canvas.Shape(drift, Brush.Fade(Palette.White, drift == Cap ? Palette.Snow : Palette.SnowShade, 0,
                drift == Cap ? 30 : 118));
        }
        canvas.Restore();
    }

    /// <summary>
    /// Width and height are measured from the middle, so 38 gives an oval 76 wide. The paint is
    /// disposed here: each call needs a new one.
    /// </summary>
    static void Oval(SKCanvas canvas, float x, float y, float width, float height, SKPaint paint)
    {
        canvas.DrawOval(x, y, width, height, paint);
        paint.Dispose();
    }
}
