using SkiaSharp;

namespace Kiln;

public enum Align
{
    Left,
    Center,
    Right,
}

/// <summary>Letters that can be drawn: the art's own, or a typeface of the system.</summary>
public abstract class Font
{
    /// <summary>Outlines of a text whose baseline starts at 0,0, y downwards, for a letter height of <paramref name="size"/>.</summary>
    public abstract SKPath Outline(string text, float size, bool bold);
    public abstract float Width(string text, float size, bool bold);

    /// <summary>Whether it has a form for this character.</summary>
    public abstract bool Has(int character);

    /// <summary>What labels use unless their style names another; the game sets it at start.</summary>
    public static Font Default
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }
}

public sealed record TextStyle
{
    public Font? Font { get; init; }
    public float Size { get; init; } = 32;
    public bool Bold { get; init; }

    /// <summary>Width of the outline in canvas units; 0 for none.</summary>
    public float Outline { get; init; }
    public Color OutlineColor { get; init; } = Color.Black;
    public Vector2 Shadow { get; init; }
    public Color ShadowColor { get; init; } = Color.Clear;
    public Align Align { get; init; } = Align.Center;

    /// <summary>1 at the top, 0.5 in the middle, 0 at the bottom.</summary>
    public float Upright { get; init; } = 0.5f;
    public bool Wrap { get; init; } = true;

    /// <summary>Makes the letters smaller until the text fits its rectangle.</summary>
    public bool Shrink { get; init; } = true;
    public float LineHeight { get; init; } = 1.15f;
}
