namespace SnowTown.Characters.Painting;

/// <summary>How much gets through at each place; stretched over whatever is painted.</summary>
public class LumoMakeupMask
{
    public LumoMakeupMask(Texture? mask) => Mask = mask;

    public LumoMakeupMask(byte[] alphas, int width) =>
        (MaskAlphas, MaskWidth, MaskHeight) = (alphas, width, width == 0 ? 0 : alphas.Length / width);

    /// <summary>The picture's alpha counts. None: everything gets through.</summary>
    public Texture? Mask
    {
        set
        {
            (MaskWidth, MaskHeight) = (value?.Width ?? 1, value?.Height ?? 1);
            MaskAlphas = value == null ? [byte.MaxValue] : Array.ConvertAll(value.Pixels().ToArray(), pixel => pixel.A);
        }
    }

    public int MaskWidth { get; private set; }
    public int MaskHeight { get; private set; }
    public byte[] MaskAlphas { get; private set; } = [];
}

/// <summary>What a touch leaves: the mask is its shape. Sizes are pixels of the painted picture.</summary>
public sealed class LumoMakeupBrush : LumoMakeupMask
{
    /// <summary>Neither lightens nor darkens what it paints.</summary>
    static readonly Rgba Grey = new(127, 127, 127, 255);

    const float ClosestTaps = 1 / 8f, UsualTaps = 1 / 2f;   // of the size

    public LumoMakeupBrush(Texture? shape, Vector2? size = null, Rgba? color = null, Vector2? spacing = null) : base(shape) =>
        Prepare(size, color, spacing);

    public LumoMakeupBrush(byte[] alphas, int width, Vector2? size = null, Rgba? color = null, Vector2? spacing = null)
        : base(alphas, width) =>
        Prepare(size, color, spacing);

    void Prepare(Vector2? size, Rgba? color, Vector2? spacing)
    {
        Size = size ?? new(MaskWidth, MaskHeight);
        PointMaxSpacing = spacing ?? (size ?? Size) * UsualTaps;
        MixColor = color ?? Grey;
    }

    /// <summary>Lies over the pattern: darker than grey darkens, lighter lightens.</summary>
    public Rgba MixColor { get; set; }

    public Vector2 Size
    {
        get;
        set
        {
            field = Vector2.Max(value, Vector2.One);
            PointMaxSpacing = PointMaxSpacing;
        }
    }

    public Vector2 Extents => Size / 2;

    /// <summary>A quick stroke is filled with taps that are no farther apart.</summary>
    public Vector2 PointMaxSpacing
    {
        get;
        set => field = Vector2.Max(Vector2.Clamp(value, Size * ClosestTaps, Size), Vector2.One);
    }

    public void SetSize(float size) => Size = new(size);
}
