namespace Kiln;

/// <summary>How a figure's surface answers light; the numbers are the shader's.</summary>
public enum Surface { Skin = 0, Cloth = 1, Hair = 2, Eye = 3, Plain = 4, Shiny = 5, Mouth = 6, Fur = 7, Tulle = 8 }

/// <summary>Colour patterns, computed from the cloth's own coordinates in metres.</summary>
public enum Pattern { None = 0, Stripes = 1, Dots = 2, Gingham = 3, Tartan = 4, Hearts = 5, Flowers = 6, Stars = 7, Snow = 8 }

/// <summary>What the cloth is made of: fine relief.</summary>
public enum Weave { Smooth = 0, Knit = 1, Rib = 2, Denim = 3, Satin = 4, Quilt = 5, Wool = 6, Sequins = 7 }

/// <summary>Colour and stuff of one part of a figure. Changing it rebuilds no buffer.</summary>
public readonly record struct FigureLook(Surface Surface, Color Color)
{
    /// <summary>Eye: iris. Hair: tips. Cloth: pattern. Skin: outline.</summary>
    public Color Second { get; init; }
    public float Gloss { get; init; }

    /// <summary>Visible thread along all edges; on a face the colour of the hair at the hairline. Alpha 0: none.</summary>
    public Color Thread { get; init; }
    public Pattern Pattern { get; init; }
    public float PatternSize { get; init; } = 0.03f;
    public Weave Weave { get; init; }
    public float WeaveSize { get; init; } = 0.006f;
    public float Folds { get; init; } = 1;
    public bool HasOutline { get; init; } = true;
    public bool CastsShadow { get; init; } = true;

    /// <summary>
    /// Drawn with the renderer's own textures (face picture and make-up layers), so it keeps a call of its own.
    /// </summary>
    public bool Layered { get; init; }
    public bool Hidden { get; init; }
}
