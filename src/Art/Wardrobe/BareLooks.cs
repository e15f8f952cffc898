/*
 * Gives the body's meshes the looks they start with; those that depend on an iris or hair colour
 * are methods, the rest are fields.
 */
using SnowTown.Art.Figures.Tailoring;

namespace SnowTown.Art.Wardrobe;

/// <summary>How girls and boys look before the game gives them their own colours.</summary>
static class BareLooks
{
    /// <summary>
    /// Has to stand above Skin and Mouth, as Lash above EyeLine: static fields are set in the order
    /// in which they are written.
    /// </summary>
    static readonly Color SkinColor = new(1, 229 / 255f, 213 / 255f);

    public static readonly FigureLook Skin = new(Surface.Skin, SkinColor) { Second = SkinColor };
    public static readonly FigureLook Mouth = new(Surface.Mouth, SkinColor);
    public static readonly FigureLook Lash = new(Surface.Plain, Fabrics.Hex("#2E1C20"));
    public static readonly FigureLook EyeLine = Lash with { Color = new(0.70f, 0.45f, 0.39f) };

    public static FigureLook Eye(string iris) => new(Surface.Eye, SkinColor) { Second = Fabrics.Hex(iris) };
    public static FigureLook Brow(string hair) => Lash with { Color = Fabrics.Hex(hair) };
    /// <summary>
    /// The hair colour goes into Thread only; Color and Second stay those of the skin.
    /// </summary>
    public static FigureLook Head(string hair) => Skin with { Layered = true, Thread = Fabrics.Hex(hair) };
}
