using SnowTown.Characters.Looks;

namespace SnowTown.Shaping;

/// <summary>Where a part of her is, as if she stood still and straight, and how much of her belongs to it. In metres.</summary>
/// <param name="Turn">From how far aside it is seen best, in degrees.</param>
public readonly record struct FacePart(Vector3 Middle, float Height, float Turn = 0)
{
    public const float EyesHeight = 1.07f;

    static readonly Dictionary<ShapingCategory, FacePart> All = new()
    {
        [ShapingCategory.Eyebrow] = new(new(-0.058f, 1.091f, 0.13f), 0.062f),
        [ShapingCategory.Eyecolor] = new(new(-0.054f, 1.072f, 0.13f), 0.11f),
        [ShapingCategory.Eye] = new(new(0, 1.068f, 0.13f), 0.21f),
        [ShapingCategory.Face] = new(new(0, 1.03f, 0.10f), 0.28f),
        [ShapingCategory.Mouth] = new(new(0, 0.980f, 0.13f), 0.09f),
        [ShapingCategory.Nose] = new(new(0, 1.012f, 0.112f), 0.15f, Turn: 74),
        [ShapingCategory.Skin] = new(new(0, 1.05f, 0.10f), 0.34f),
    };

    /// <summary>She has one on each side, or one in the middle.</summary>
    public IEnumerable<Vector3> Middles => Middle.X == 0 ? [Middle] : [Middle, Middle with { X = -Middle.X }];

    public static FacePart Of(ShapingCategory feature) => All[feature];
}
