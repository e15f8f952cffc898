/*
 * Draws a trophy cup from outlines on a field of 100 by 100, stretched to the sprite's size. Cup
 * names the sprite after what the drawing depends on and lets Sprites.ToFit call Paint. Paint
 * works from back to front: dark outlines, coloured fills, the shine, then the medal's icon.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Icons;
using SnowTown.Look.Painting;
using SnowTown.Shell.Records;

namespace SnowTown.Places;

/// <summary>Cups of wood, silver and gold with the picture of what they are for; those she hasn't won yet are heaps of snow.</summary>
static class CupPainter
{
    const string
        Handles = "M26 24H13C11 44 22 52 35 52M74 24H87C89 44 78 52 65 52",
        Foot = "M44 58H56V76H66Q72 76 72 82V92H28V82Q28 76 34 76H44Z",
        Bowl = "M22 12H78Q81 68 50 68Q19 68 22 12Z",
        Shine = "M30 18H38Q37 44 44 58Q30 50 30 18Z";

    /// <summary>
    /// Indexed by Medal.Rank, so a won medal needs a rank from 0 to 2.
    /// </summary>
    static readonly SKColor[] Materials = [new(0xC9, 0x8F, 0x5E), new(0xC3, 0xCC, 0xDE), Palette.Yellow];

    /// <summary>
    /// Icon, rank and isWon are what Paint reads of the medal; anything more it reads must enter
    /// the name too.
    /// </summary>
    public static Sprite Cup(Medal medal, bool isWon) =>
        Sprites.ToFit($"cup {medal.Icon} {medal.Rank} {isWon}", default, (canvas, size, _) => Paint(canvas, size, medal, isWon), 6);

    static void Paint(SKCanvas canvas, Vector2 size, Medal medal, bool isWon)
    {
        var color = isWon ? Materials[medal.Rank] : Palette.SnowShade.Mix(Palette.White, 0.45f);
        var ink = isWon ? Palette.Plum : Palette.Lilac;
        canvas.Save();
        canvas.Scale(size.X / 100, size.Y / 100);
        // Outlines come first and the fills cover their middle. The handles show (16 - 7) / 2 =
        // 4.5 of ink on either side, as much as the 9 wide line leaves around foot and bowl.
        canvas.Shape(Handles, Brush.Line(ink, 16));
        foreach (var part in (string[])[Foot, Bowl])
            canvas.Shape(part, Brush.Line(ink, 9));
        canvas.Shape(Handles, Brush.Line(color, 7));
        canvas.Shape(Foot, Brush.Plain(color.Shade(0.12f)));
        canvas.Shape(Bowl, Brush.Plain(color));
        canvas.Shape(Shine, Brush.Plain(Palette.White.Fade(0.5f)));
        using (var faint = new SKPaint { Color = SKColors.White.WithAlpha(isWon ? (byte)255 : (byte)70) })
        {
            // The layer fades the finished icon as a whole, to 70 of 255 for a cup not won.
            canvas.SaveLayer(faint);
            IconSet.Draw(canvas, medal.Icon, 50, 37, 40);
            canvas.Restore();
        }
        canvas.Restore();
    }
}
