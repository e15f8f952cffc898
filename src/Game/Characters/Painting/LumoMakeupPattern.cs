namespace SnowTown.Characters.Painting;

public enum FillMode
{
    /// <summary>The picture lies still over all that is painted, and the brush uncovers it.</summary>
    CanvasArea = 0,

    /// <summary>The picture moves along with the brush.</summary>
    BrushArea = 1,
}

/// <summary>Where the colours of a stroke come from. Without a picture they are white.</summary>
public sealed class LumoMakeupPattern
{
    public LumoMakeupPattern(Texture? pattern, FillMode fillMode) => (PatternMask, PatternFillMode) = (pattern, fillMode);

    public Texture? PatternMask
    {
        set
        {
            (MaskWidth, MaskHeight) = (value?.Width ?? 1, value?.Height ?? 1);
            PatternPixels = value == null ? [new(255, 255, 255, 255)] : value.Pixels().ToArray();
        }
    }

    public int MaskWidth { get; set; }
    public int MaskHeight { get; set; }
    public Rgba[] PatternPixels { get; set; } = [];
    public FillMode PatternFillMode { get; set; }
}
