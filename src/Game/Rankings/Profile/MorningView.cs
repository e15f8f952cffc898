/*
 * Paints a round mountain view as a sprite, in a drawing space of 100 by 100 units that is
 * stretched to the wanted size. Sky and sun come first, then the flat shapes of Layers.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;

namespace SnowTown.Rankings.Profile;

/// <summary>What lies behind her in her picture: snowy mountains in the first sun, in a round frame.</summary>
static class MorningView
{
    /// <summary>
    /// Painted from first to last, so later shapes cover earlier ones: the white caps must follow
    /// the mountains they lie on. The broad shapes run from -5 to 105, which keeps their side edges
    /// outside the round clip.
    /// </summary>
    static readonly (string Shape, SKColor Color)[] Layers =
    [
        ("M-5 72L16 44L27 56L45 30L60 50L74 36L105 70V110H-5Z", Palette.Lilac.Tint(0.35f)),
        ("M45 30L52 40L46 44L41 39L36 43ZM16 44L22 51L16 54L10 52ZM74 36L82 44L75 47L69 42Z", Palette.White),
        ("M-5 74Q20 60 48 70T105 66V110H-5Z", Palette.SnowShade),
        ("M-5 84Q30 72 60 80T105 78V110H-5Z", Palette.White),
        ("M12 78L18 60L24 78ZM84 76L91 56L98 76ZM76 79L81 66L86 79Z", Palette.Pine),
    ];

    public static Sprite Sprite => Sprites.ToFit("morning view", default, (canvas, size, _) => Paint(canvas, size), 0);

    static void Paint(SKCanvas canvas, Vector2 size)
    {
        canvas.Save();
        // For a size of 300 by 300 everything grows threefold; unequal sides would turn the circle
        // into an ellipse.
        canvas.Scale(size.X / 100, size.Y / 100);
        canvas.ClipRoundRect(new SKRoundRect(new(0, 0, 100, 100), 50), antialias: true);
        canvas.Round(Brush.Box(0, 0, 100, 100), 0, Brush.Fade(Palette.Sky.Tint(0.25f), Palette.Pink.Tint(0.6f), 0, 70));
        canvas.Disc(70, 32, 26, Brush.Glow(new(70, 32), 26, Palette.Yellow.Tint(0.6f), Palette.Yellow.Tint(0.6f).Fade(0)));
        foreach (var (shape, color) in Layers)
            canvas.Shape(shape, Brush.Plain(color));
        canvas.Restore();
    }
}
