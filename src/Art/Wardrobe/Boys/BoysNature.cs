using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Faces;
using static SnowTown.Art.Wardrobe.BareLooks;

namespace SnowTown.Art.Wardrobe.Boys;

/// <summary>A mesh of the body that all boys share; face, skin and eyes are shaped and coloured by the game.</summary>
/// <param name="Kind">The item of the outfit lists that it belongs to.</param>
sealed record BoysNature(string Kind, string Renderer, int Near, int Crowd, Func<BoysWorkshop, Part> Make)
{
    /// <summary>One for each boy, in their order, and two to spare: the game counts twelve.</summary>
    static readonly BrowStyle[] Brows =
    [
        new(1.3f, 0.9f, 0), new(1.5f, 0.8f, -0.010f), new(1.7f, 0.6f, -0.010f), new(1.5f, 0.9f, -0.006f), new(1.2f, 1.0f, 0.004f),
        new(1.4f, 0.9f, 0), new(1.6f, 0.7f, -0.006f), new(1.2f, 0.6f, 0), new(1.1f, 1.2f, 0.004f), new(1.5f, 0.5f, -0.014f),
        new(1.3f, 1.1f, 0), new(1.4f, 0.4f, -0.008f),
    ];

    public static readonly BoysNature[] All =
    [
        new("boy_head", "head", 3400, 1000, w => new("head", w.Head.Head(), Head("#7E4C2C"), Detail: Detail.Fine)),
        new("boy_head", "mouth", 400, 160, w => Part.Small("mouth", w.Head.MouthInside(), Mouth)),
        new("boy_head", "eyelash", 300, 120, w => Part.Small("eyelash", w.Head.Lashes(hasHairs: false), Lash)),
        new("boy_head", "eyeline", 300, 120, w => Part.Small("eyeline", w.Head.EyeLines(), EyeLine)),
        new("boy_head", "eyebrow", 300, 120, w => Part.Small("eyebrow", w.Head.Brows(Brows), Brow("#6A4028"))),
        new("boy_eyes", "eyeball", 400, 160, w => Part.Small("eyeball", w.Head.Eyes(), Eye("#6A8A3C"))),
        new("boy_body", "body_neck", 450, 130, w => new("body_neck", w.Body.Neck(shoulders: false), Skin, HasOutline: false)),
        new("boy_hand", "hand", 1000, 280, w => new("hand", w.Body.HandsMesh(), Skin)),
    ];
}
