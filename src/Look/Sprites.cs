/*
 * Hands out the game's painted sprites and keeps them, so that asking again costs one look into a
 * dictionary. Requests end in Of, which looks for the name and colour and paints only if nothing
 * is there yet. Some sprites are drawn once at a fixed size and serve for all sizes; those that go
 * through ToFit leave the size to Sprite.DrawToFit, which calls the painter with it. Whatever else
 * changes the picture has to be part of the name, or two different pictures would share one entry.
 */
using SkiaSharp;
using SnowTown.Look.Icons;
using SnowTown.Look.Painting;

namespace SnowTown.Look;

/// <summary>The painted parts as sprites, each made once for each colour.</summary>
public static class Sprites
{
    /// <summary>
    /// The key knows nothing of the painter: a second request with the same name and colour gets
    /// the first sprite, whatever paint it brings along. A new name given to ToFit must therefore
    /// differ from those used here.
    /// </summary>
    static readonly PerRun<Dictionary<(string, SKColor), Sprite>> _made = new(() => []);

    /// <summary>Any icon of the set at any size. <paramref name="outline"/>: plum unless it sits on a coloured button.</summary>
    public static Sprite Icon(string name, SKColor? outline = null, bool shadow = false) =>
        Of($"{name} {shadow}", outline ?? default, _ =>
            Sprite.Draw(100, 100, canvas => IconSet.Draw(canvas, name, 50, 50, 100, outline, shadow), bleed: 14));

    /// <summary>An icon that isn't earned yet: only its shape in mist.</summary>
    public static Sprite Ghost(string name) =>
        Of(name, Palette.Mist, _ => Sprite.Draw(100, 100, canvas => DrawGhost(canvas, name), bleed: 14));

    /// <summary>Plum, lighter in the middle where the subject stands.</summary>
    public static Sprite Veil => ToFit("veil", Palette.Plum, (canvas, size, color) =>
        canvas.Round(Brush.Whole(size), 0, Brush.Glow(
        new(size.X / 2, size.Y / 2), size.X * 0.6f, color.Mix(Palette.Violet, 0.45f)
            .Fade(0.7f), color.Fade(0.95f), color.Shade(0.2f))), 0, isSoft: true);

    /// <summary>Hills, lit houses and trees in a winter night.</summary>
    public static Sprite WinterNight => ToFit("night", default, (canvas, size, _) => NightPainter.Paint(canvas, size), 0);

    /// <summary>The evening sky over snow that the game opens with, small enough to be there at once.</summary>
    public static Sprite Dusk => Of("dusk", default, _ =>
        Sprite.From(Sprite.Draw(4, 192, canvas => NightPainter.Dusk(canvas, new(4, 192))).ToTexture()));

    /// <summary>
    /// The glow is as wide as the canvas and ends in white without opacity, so the flake has no
    /// hard rim.
    /// </summary>
    public static Sprite Flake =>
        Of("flake", default, _ => Sprite.Draw(20, 20, canvas =>
        canvas.Disc(10, 10, 10, Brush.Glow(new(10, 10), 10, Palette.White, Palette.White, Palette.White.Fade(0)))));

    /// <summary>
    /// The radius is half the width and ignores the height, so the disc fills its area when that is
    /// square.
    /// </summary>
    public static Sprite Disc => ToFit("disc", Palette.White, (canvas, size, color) =>
        canvas.Disc(size.X / 2, size.Y / 2, size.X / 2, Brush.Plain(color)), 0);

    /// <summary>
    /// The last argument is the bleed. Where it comes from a constant of the painter, it follows
    /// when the painter changes; the plain numbers have to be adapted by hand.
    /// </summary>
    public static Sprite Panel(SKColor color) => ToFit("panel", color, PanelPainter.Panel, PanelPainter.Bleed);
    public static Sprite Box(SKColor color) => ToFit("box", color, PanelPainter.Box, 32);
    public static Sprite Card(SKColor color) => ToFit("card", color, PanelPainter.Card, 16);
    public static Sprite Tray(SKColor color) => ToFit("tray", color, PanelPainter.Tray, 30);
    public static Sprite Ribbon(SKColor color) => ToFit("ribbon", color, PanelPainter.Ribbon, PanelPainter.RibbonBleed);
    public static Sprite Track(SKColor color) => ToFit("track", color, BarPainter.Track, BarPainter.Bleed);
    public static Sprite Filling(SKColor color) => ToFit("filling", color, BarPainter.Filling, 0);
    public static Sprite Pill(SKColor color) => ToFit("pill", color, BarPainter.Pill, 18);
    public static Sprite Dot(SKColor color) => ToFit("dot", color, BarPainter.Dot, 8);
    /// <summary>
    /// The choice is part of the name because it changes the painting; with one name, the form
    /// asked for first would appear for both.
    /// </summary>
    public static Sprite Dish(SKColor color, bool chosen) =>
        ToFit(chosen ? "chosen dish" : "dish", color, (canvas, size, c) => BarPainter.Dish(canvas, size, c, chosen), 26);

    /// <summary>
    /// Two sprites for one colour, as Pressable lays the face on a layer of its own above the base.
    /// </summary>
    internal static Sprite Candy(SKColor color, bool isFace) =>
        isFace ? ToFit("face", color, CandyPainter.Face, 0) : ToFit("base", color, CandyPainter.Base, CandyPainter.Bleed);

    /// <summary>
    /// Tail and direction go into the name, as in "bubble 0.2 False". Each new value of tailAt
    /// paints and keeps one more sprite, so a few fixed values are cheaper than a sliding one.
    /// </summary>
    public static Sprite Bubble(SKColor color, float tailAt = 0.2f, bool up = false) =>
        ToFit($"bubble {tailAt} {up}", color, (canvas, size, c) => PanelPainter.Bubble(canvas, size, c, tailAt, up), 48);

    public static Sprite Tab(SKColor color, bool isChosen) =>
        ToFit($"tab {isChosen}", color, (canvas, size, c) => BarPainter.Tab(canvas, size, c, isChosen), 6);
    public static Sprite Shelf(SKColor color) => ToFit("shelf", color, BarPainter.Shelf, 14);
    public static Sprite Paper => ToFit("paper", Palette.Lilac, BarPainter.Paper, 12);
    public static Sprite Knob => ToFit("knob", Palette.White, BarPainter.Knob, 12);
    public static Sprite WheelDisc(SKColor color) => ToFit("wheel", color, GuidePainter.WheelDisc, 0);
    /// <summary>
    /// Painted once at 512 by 512 for each colour, and not again for the size in which it is shown.
    /// </summary>
    public static Sprite Rays(SKColor color) =>
        Of("rays", color, c => Sprite.Draw(512, 512, canvas => GuidePainter.Rays(canvas, new(512), c)));
    public static Sprite Halo => ToFit("halo", Palette.White, GuidePainter.Halo, 2);
    public static Sprite Frame(SKColor color) => ToFit("frame", color, BarPainter.Frame, 10);
    public static Sprite Glint => Of("glint", default, _ => Sprite.Draw(40, 40, GuidePainter.Glint));
    public static Sprite Confetto =>
        Of("confetto", default, _ => Sprite.Draw(12, 18, canvas =>
        canvas.Round(Brush.Box(0, 0, 12, 18), 3, Brush.Plain(Palette.White))));
    public static Sprite Glove => Of("glove", default, _ => Sprite.Draw(100, 100, GuidePainter.Glove, bleed: 16));
    public static Sprite Stroke => Of("stroke", default, _ => Sprite.Draw(120, 300, GuidePainter.Stroke));

    /// <summary>What a key sinks into, and the key itself.</summary>
    public static Sprite KeyBed => Of("key_bed", default, _ => Sprite.Draw(100, 100, GuidePainter.KeyBed, bleed: 6));
    public static Sprite KeyCap => Of("key_cap", default, _ => Sprite.Draw(100, 100, GuidePainter.KeyCap, bleed: 6));
    public static Sprite Ring => Of("ring", default, _ =>
        Sprite.Draw(100, 100, canvas => canvas.Disc(50, 50, 44, Brush.Line(Palette.White, 9)), bleed: 4));

    /// <summary>A white tick on green.</summary>
    public static Sprite Tick => Of("tick on green", default, _ => Sprite.Draw(100, 100, BarPainter.Tick, bleed: 16));

    /// <summary>The game's name under snow, with the width that it needs.</summary>
    public static Sprite SnowyTitle(string text, float size, out float width)
    {
        // Measured on each call, even if the sprite exists already, because the caller needs the
        // width either way. The text and the size are both in the name, so equal letters of a
        // title share one sprite.
        width = TitlePainter.Width(text, size);
        var all = new Vector2(width, size * 1.5f);
        return Of($"snowy {text} {size}", default, _ =>
            Sprite.Draw(all.X, all.Y, canvas => TitlePainter.Paint(canvas, all, text, size)));
    }

    /// <summary>One of your own, painted for the very size in which it is shown; made once for each name and colour.</summary>
    public static Sprite ToFit(string name, SKColor color, Action<SKCanvas, Vector2, SKColor> paint, float bleed,
        bool isSoft = false) =>
        Of(name, color, c => Sprite.DrawToFit((canvas, size) => paint(canvas, size, c), bleed, isSoft));

    static Sprite Of(string name, SKColor color, Func<SKColor, Sprite> make)
    {
        var made = _made.Value;
        // The assignment also yields the new sprite. It is stored only after make has returned, so
        // a painter that throws leaves no entry behind and the next request tries again.
        return made.TryGetValue((name, color), out var sprite) ? sprite : made[(name, color)] = make(color);
    }

    static void DrawGhost(SKCanvas canvas, string name)
    {
        // Each row mixes red, green and blue into one channel and adds a fixed part, which
        // squeezes all colours into a narrow pale range: black becomes (0.46, 0.42, 0.55) and
        // white (0.86, 0.82, 0.95). The last row keeps the opacity, and with it the icon's shape.
        using var grey = SKColorFilter.CreateColorMatrix(
            [0.14f, 0.18f, 0.08f, 0, 0.46f, 0.14f, 0.18f, 0.08f, 0, 0.42f, 0.14f, 0.18f, 0.08f, 0, 0.55f, 0, 0, 0, 1, 0]);
        using var layer = new SKPaint { ColorFilter = grey };
        // The filter works on the finished layer when Restore puts it onto the canvas, so the
        // icon's own brushes need not know of it.
        canvas.SaveLayer(layer);
        IconSet.Draw(canvas, name, 50, 50, 100);
        canvas.Restore();
    }
}
