using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;
using static SnowTown.Look.Palette;

namespace SnowTown.CoverShoot.Covers;

/// <summary>A magazine's cover without its girl. It is painted in units, 1000 wide and 1252 high.</summary>
/// <param name="Title">A logo: it is the same in all languages.</param>
/// <param name="Friend">Who waves from a lower corner.</param>
/// <param name="Sticker">The colour of the sticker with her name.</param>
/// <param name="Ground">Paints everything behind the title.</param>
/// <param name="Heading">Paints the title.</param>
/// <param name="Badge">A disc with an icon: its colour, name and size.</param>
sealed record CoverDesign(
    string Title, string Friend, SKColor Sticker, Action<SKCanvas> Ground, Action<SKCanvas, string> Heading,
        (SKColor Color, string Icon, float Size) Badge)
{
    public const float Width = 1000, Height = 1252;

    /// <summary>Round her, as if she were cut out of paper.</summary>
    public SKColor Rim { get; init; } = White;
    public SKColor Shadow { get; init; } = Plum;

    public static readonly IReadOnlyList<CoverDesign> All =
    [
        new("SNOW STAR", "Snowman", Rose, Grounds.SnowStar,
            (canvas, title) => Headings.Paint(canvas, title, Yellow.Tint(0.4f), Amber, Rose, Rose.Shade(0.45f)),
                (Yellow, "star", 120)),
        new("BRRR!", "Penguin", Blue, Grounds.Brrr, (canvas, title) =>
        {
            Headings.Paint(canvas, title, White, Ice, Blue.Shade(0.25f), Blue.Shade(0.6f), high: 260);
            Grounds.Icicles(canvas);
        }, (Mint, "snowman", 140)),
        new("GLITTER", "Bunny", Violet, Grounds.Glitter,
            (canvas, title) => Headings.Paint(canvas, title, White, Yellow, Violet.Shade(0.35f), Plum.Shade(0.3f)),
                (Pink, "crown", 120))
        {
            Rim = Yellow.Tint(0.55f),
            Shadow = Plum.Shade(0.5f),
        },
        new("WHOOSH!", "Bear", Red, Grounds.Whoosh,
            (canvas, title) => Headings.Paint(canvas, title, Yellow.Tint(0.3f), Amber, Blue.Shade(0.35f), Plum.Shade(0.2f),
                slant: 0.2f), (Sky, "medal", 135)),
        new("WOW!", "Bear", Violet, Grounds.Wow,
            (canvas, title) => Headings.Paint(canvas, title, Pink, Rose, Plum, Plum.Shade(0.4f), high: 270),
                (Rose, "heart", 120)),
        new("SWEET SNOW", "Bunny", Mint.Shade(0.18f), Grounds.SweetSnow,
            (canvas, title) => Headings.Paint(canvas, title, Pink.Tint(0.1f), Rose, Mint.Tint(0.1f), Pine), (Lilac, "gift", 120)),
    ];

    /// <summary>What lies behind her.</summary>
    public void Paint(SKCanvas canvas)
    {
        Ground(canvas);
        Heading(canvas, Title);
    }

    public SKBitmap Paint(int width)
    {
        var sheet = new SKBitmap(width, (int)MathF.Round(width * Height / Width));
        using var canvas = new SKCanvas(sheet);
        canvas.Scale(width / Width, sheet.Height / Height);
        Paint(canvas);
        return sheet;
    }
}

/// <summary>Thick letters in two rims. Her head may cover their middle: the first and the last one stay free.</summary>
static class Headings
{
    const float Longest = 925, LongestShort = 870, CapHeight = 0.593f, Top = 66;

    /// <param name="high">No letter is higher.</param>
    public static void Paint(SKCanvas canvas, string title, SKColor top, SKColor bottom, SKColor rim, SKColor below,
        float slant = 0, float high = 210)
    {
        var font = SnowTown.Look.Letters.DrawnFont.Instance;
        var size = MathF.Min((title.Length > 7 ? Longest : LongestShort) / font.Width(title, 1, bold: true), high / CapHeight);
        using var letters = font.Outline(title, size, bold: true);
        var (width, cap) = (font.Width(title, size, bold: true), size * CapHeight);
        canvas.Save();
        canvas.Translate(CoverDesign.Width / 2 - width / 2 + slant * cap * 0.5f, Top + cap + (210 - cap) * 0.2f);
        canvas.Skew(-slant, 0);
        canvas.Save();
        canvas.Translate(0, cap * 0.075f);
        canvas.Shape(letters, Thick(Brush.Plain(below), cap * 0.30f));
        canvas.Restore();
        canvas.Shape(letters, Thick(Brush.Plain(rim), cap * 0.30f));
        canvas.Shape(letters, Thick(Brush.Plain(White), cap * 0.13f));
        canvas.Shape(letters, Thick(Brush.Fade(top, bottom, -cap, 0), cap * 0.06f));
        canvas.Restore();
    }

    static SKPaint Thick(SKPaint paint, float width)
    {
        (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, width, SKStrokeJoin.Round);
        return paint;
    }
}
