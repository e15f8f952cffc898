namespace Kiln;

public enum Align
{
    Left,
    Center,
    Right,
}

/// <summary>How a text is set and dressed. Lengths are canvas units.</summary>
public sealed record TextStyle
{
    public Font? Font { get; init; }
    public float Size { get; init; } = 32;
    public bool Bold { get; init; }

    /// <summary>Width of the outline; 0 for none.</summary>
    public float Outline { get; init; }
    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>How far the shadow lies to the right and up.</summary>
    public Vector2 Shadow { get; init; }
    public Color ShadowColor { get; init; } = Color.Clear;

    /// <summary>The letters' colour fades into this one towards their feet.</summary>
    public Color? Feet { get; init; }
    public Align Align { get; init; } = Align.Center;

    /// <summary>1 at the top, 0.5 in the middle, 0 at the bottom.</summary>
    public float Upright { get; init; } = 0.5f;
    public bool Wrap { get; init; } = true;

    /// <summary>Makes the letters smaller until the text fits its rectangle.</summary>
    public bool Shrink { get; init; } = true;
    public float LineHeight { get; init; } = 1.15f;
}
