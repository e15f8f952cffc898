/*
 * Paints the trophy cabinet and the glow behind a trophy as sprites. Paint works from the outside
 * in: shadow, wooden frame, then an opening divided evenly into one Shelf for each colour in
 * Inlays. Shelf lays velvet, lamplight and shadow first and the board last. Whatever is painted
 * later covers what came before, so the order of the steps matters.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;

namespace SnowTown.Rankings.Medals;

/// <summary>
/// A cabinet of real wood, lined with velvet, with a lamp over each shelf; wood, silver and gold are let into the boards.
/// </summary>
static class CabinetPainter
{
    public const float Frame = 14, Board = 30;
    const float Radius = 20, Plank = 86;

    /// <summary>
    /// From the top shelf down. The length also sets the number of shelves: a fourth colour would
    /// make four rows, each a quarter of the opening.
    /// </summary>
    static readonly SKColor[] Inlays = [Palette.WoodLight, new(0xE6, 0xEC, 0xFA), Palette.Yellow];

    public static Sprite Sprite => Sprites.ToFit("trophy cabinet", default, (canvas, size, _) => Paint(canvas, size), 12);

    /// <summary>Behind the one that she has touched.</summary>
    public static Sprite Glow => Sprites.ToFit("trophy glow", Palette.Lamplight, (canvas, size, color) =>
        canvas.Disc(size.X / 2, size.Y / 2, size.X / 2,
        Brush.Glow(new(size.X / 2, size.Y / 2), size.X / 2, color, color.Fade(0.75f), color.Fade(0.25f), color.Fade(0))), 0,
            isSoft: true);

    static void Paint(SKCanvas canvas, Vector2 size)
    {
        var box = Brush.Whole(size);
        canvas.SoftShadow(box.Lower(5), Radius, 6, 0.35f);
        canvas.Round(box, Radius, Brush.Plain(Palette.WoodDark.Shade(0.35f)));
        canvas.Round(box.Inset(2), Radius - 2, Brush.Fade(Palette.WoodLight, Palette.Wood.Shade(0.12f), 0, size.Y));
        canvas.Round(box.Inset(4), Radius - 4, Brush.Line(Palette.White.Fade(0.35f), 2));
        var inside = box.Inset(Frame);
        canvas.Save();
        // Rounds off the corners of the shelves, which are painted as plain rectangles. The clip
        // stays on the canvas after the SKRoundRect is disposed, until Restore takes it away.
        using (var clip = new SKRoundRect(inside, Radius - Frame / 2))
            canvas.ClipRoundRect(clip, antialias: true);
        var row = inside.Height / Inlays.Length;
        for (var i = 0; i < Inlays.Length; i++)
            Shelf(canvas, Brush.Box(inside.Left, inside.Top + i * row, inside.Width, row), Inlays[i]);
        canvas.Restore();
        // Painted after Restore, as the clip would cut off the outer half of this line, which runs
        // along its edge.
        canvas.Round(inside, Radius - Frame / 2, Brush.Line(Palette.WoodDark.Shade(0.4f), 3));
    }

    static void Shelf(SKCanvas canvas, SKRect room, SKColor inlay)
    {
        var velvet = Palette.Violet.Shade(0.45f);
        canvas.Round(room, 0, Brush.Fade(velvet.Shade(0.35f), velvet.Mix(Palette.Violet, 0.35f), room.Top, room.Bottom));
        canvas.Save();
        // The light of a lamp is wider and higher than its place; without this clip it would spill
        // onto the shelves above and below.
        canvas.ClipRect(room);
        foreach (var x in (ReadOnlySpan<float>)[0.19f, 0.5f, 0.81f])
            Lamp(canvas, room.Left + room.Width * x, room.Top, room.Height);
        canvas.Restore();
        canvas.Round(Brush.Box(room.Left, room.Top, room.Width, 20), 0,
            Brush.Fade(Palette.Plum.Shade(0.3f).Fade(0.55f), Palette.Plum.Fade(0), room.Top, room.Top + 20));
        var board = Brush.Box(room.Left, room.Bottom - Board, room.Width, Board);
        // The ledge starts 7 above the board and reaches 2 into it; the board, painted next,
        // covers the overlap, so no gap can show between them.
        canvas.Round(Brush.Box(board.Left, board.Top - 7, board.Width, 9), 0,
            Brush.Fade(Palette.WoodLight.Shade(0.12f), Palette.WoodLight.Tint(0.25f), board.Top - 7, board.Top + 2));
        canvas.Round(board, 0, Brush.Fade(Palette.Wood.Tint(0.08f), Palette.WoodDark, board.Top, board.Bottom));
        // Grain repeats every 86 units, the first at 43. The invariant format matters because a
        // path needs a point in its decimals, and some cultures would write a comma.
        for (var x = board.Left + Plank / 2; x < board.Right; x += Plank)
            canvas.Shape(FormattableString.Invariant(
                $"M{x - 34} {board.Top + 9} q18 -5 34 1 t38 -2 M{x - 20} {board.Top + 23} q22 4 46 -1"),
                Brush.Line(Palette.WoodDark.Fade(0.3f), 1.5f));
        // After the grain, so that no line runs across the inlay. The bright strip covers 1 to 5
        // below the board's edge, and the dark one follows directly at 5.
        canvas.Round(Brush.Box(board.Left, board.Top + 1, board.Width, 4), 0, Brush.Plain(inlay));
        canvas.Round(Brush.Box(board.Left, board.Top + 5, board.Width, 1.5f), 0, Brush.Plain(inlay.Shade(0.5f)));
    }

    /// <summary>Warm light falls from the board above.</summary>
    static void Lamp(SKCanvas canvas, float x, float top, float height)
    {
        canvas.Save();
        canvas.Translate(x, top);
        // Stretches the round glow sideways only: on a shelf 200 high it reaches 200 down but 380
        // to either side. Its middle lies on the shelf's upper edge, so the clip in Shelf leaves
        // just the lower half.
        canvas.Scale(1.9f, 1);
        canvas.Disc(0, 0, height, Brush.Glow(default, height, Palette.Lamplight.Fade(0.5f), Palette.Pink.Fade(0.2f),
            Palette.Pink.Fade(0)));
        canvas.Restore();
    }
}
