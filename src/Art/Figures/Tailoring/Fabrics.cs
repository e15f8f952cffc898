/*
 * Turns a colour string and a few options into a FigureLook, the value that garment parts are
 * drawn with. Public recipes start from one of the private bases for cloth, printed cloth or shiny
 * material, then override single properties in a with expression, so the recipe's value wins over
 * the base's. Fur alone builds its look directly. Nothing is shared or cached, so calls may come
 * in any order.
 */
namespace SnowTown.Art.Figures.Tailoring;

/// <summary>Everything clothes are made of. Colours are written as #RRGGBB.</summary>
static class Fabrics
{
    public static FigureLook Cotton(string color, string? print = null, Pattern pattern = Pattern.None, float size = 0.03f) =>
        Printed(color, print, pattern, size) with { Gloss = 0.01f, Thread = Shade(color, 0.80f) };

    /// <summary>
    /// The thread keeps its own fixed colour, whatever the colour of the cloth.
    /// </summary>
    public static FigureLook Denim(string color) =>
        Cloth(color) with { Weave = Weave.Denim, WeaveSize = 0.0042f, Thread = Hex("#F0B45C") };

    /// <param name="stitch">Width of one stitch.</param>
    public static FigureLook Knit(
        string color, string? print = null, Pattern pattern = Pattern.None, float size = 0.03f, float stitch = 0.0085f) =>
        Printed(color, print, pattern, size) with { Weave = Weave.Knit, WeaveSize = stitch };

    public static FigureLook Rib(string color) => Cloth(color) with { Weave = Weave.Rib, WeaveSize = 0.0058f, Folds = 0 };

    public static FigureLook Wool(string color, string? print = null, Pattern pattern = Pattern.None, float size = 0.03f) =>
        Printed(color, print, pattern, size) with { Weave = Weave.Wool, Thread = Shade(color, 0.80f) };

    public static FigureLook Satin(string color, string? print = null, Pattern pattern = Pattern.None, float size = 0.03f) =>
        Printed(color, print, pattern, size) with { Gloss = 0.05f, Weave = Weave.Satin, Folds = 1.5f };

    public static FigureLook Sequins(string color) =>
        Cloth(color) with { Gloss = 0.10f, Weave = Weave.Sequins, WeaveSize = 0.0070f, Folds = 0.4f };

    /// <param name="baffle">Height of one padded roll.</param>
    public static FigureLook Padded(string color, float baffle = 0.048f) =>
        Cloth(color) with { Gloss = 0.10f, Weave = Weave.Quilt, WeaveSize = baffle, Folds = 0.5f };

    public static FigureLook Sport(string color) =>
        Cloth(color) with { Gloss = 0.14f, Folds = 0.8f, Thread = Shade(color, 0.75f) };

    /// <summary>
    /// Swaps the surface after printing, so colour, print and pattern size carry over from the
    /// cloth base.
    /// </summary>
    public static FigureLook Tulle(string color, string? print = null, Pattern pattern = Pattern.None, float size = 0.03f) =>
        Printed(color, print, pattern, size) with { Surface = Surface.Tulle, Folds = 0 };

    /// <param name="length">Length of the hair; short = fleece and terry cloth.</param>
    public static FigureLook Fur(string color, float length = 0.011f) =>
        new(Surface.Fur, Hex(color)) { PatternSize = length, HasOutline = false };

    /// <summary>
    /// Brings back slight folds, which the shiny base sets to 0.
    /// </summary>
    public static FigureLook Leather(string color) =>
        Shiny(color, 0.16f) with { Folds = 0.3f, Thread = Shade(color, 0.7f) };

    public static FigureLook Patent(string color) => Shiny(color, 0.38f);

    public static FigureLook Metal(string color) => Shiny(color, 0.6f);

    static FigureLook Cloth(string color) => new(Surface.Cloth, Hex(color));

    static FigureLook Shiny(string color, float gloss) => new(Surface.Shiny, Hex(color)) { Gloss = gloss, Folds = 0 };

    /// <summary>
    /// Without a print, Second stays default, but pattern and size are still stored as given.
    /// </summary>
    static FigureLook Printed(string color, string? print, Pattern pattern, float size) =>
        Cloth(color) with { Second = print is null ? default : Hex(print), Pattern = pattern, PatternSize = size };

    /// <summary>
    /// Drops the first character unchecked and reads the rest as base 16: "#F0B45C" gives 0xF0B45C.
    /// An empty string or a non-hex digit throws.
    /// </summary>
    public static Color Hex(string color) => Color.Hex(Convert.ToUInt32(color[1..], 16));

    /// <summary>
    /// Light is the mixing weight between black and the colour, so thread stays in the cloth's hue.
    /// </summary>
    static Color Shade(string color, float light) => Color.Mix(Color.Black, Hex(color), light);
}
