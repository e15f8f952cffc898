/*
 * Defines the bare girl as items with the same kind of Covers as garments, each with the renderers
 * that show it. A garment that names an item's word takes its place: Nightshirts.Starry names
 * Top_Skin and Top_Arm, which are the words of body and arm. The functions run only when a
 * workshop builds the parts.
 */
using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Figures.Tailoring;
using static SnowTown.Art.Wardrobe.BareLooks;

namespace SnowTown.Art.Wardrobe;

/// <summary>
/// What a girl is born with. The outfit lists treat it like clothes, so that garments can take away the skin that they hide.
/// </summary>
sealed record Nature(string Id, string Covers, params (string Renderer, Func<Workshop, Part> Make)[] Renderers)
{
    /// <summary>Twelve forms of brows, from gentle to bold.</summary>
    static readonly BrowStyle[] Brows =
    [
        new(1, 1.15f, 0.004f, -0.02f), new(1.3f, 0.9f, 0, 0.04f), new(0.7f, 1.0f), new(1.5f, 0.6f, -0.004f, 0.01f),
        new(0.9f, 1.8f, 0.010f), new(1.1f, 0.3f, 0.002f), new(0.8f, 1.3f, 0.012f, 0.05f), new(1.1f, 0.60f, 0.004f, 0.005f),
        new(1.4f, 1.5f, 0.006f, 0.03f), new(0.85f, 1.55f, 0.016f, 0.01f), new(0.6f, 0.7f, 0.008f, -0.04f), new(1.7f, 1.1f, 0, 0.02f),
    ];

    /// <summary>
    /// The head is one item with six renderers, so face, eyes, lashes and brows come and go
    /// together. The names of renderers are repeated in OutfitLists.Body, and the ids in its list
    /// of what everybody has, so rename them in both places.
    /// </summary>
    public static readonly Nature[] All =
    [
        new("head", "Head_Skin, Head_Eyeball, Head_Eyebrow, Head_Eyelash",
            ("head", w => new("head", w.Head.Head(), Head("#DDA24A"), Detail: Detail.Fine)),
            ("eyeball", w => Part.Small("eyeball", w.Head.Eyes(), Eye("#3F8AD8"))),
            ("mouth", w => Part.Small("mouth", w.Head.MouthInside(), Mouth)),
            ("eyelash", w => Part.Small("eyelash", w.Head.Lashes(), Lash)),
            ("eyeline", w => Part.Small("eyeline", w.Head.EyeLines(), EyeLine)),
            ("eyebrow", w => Part.Small("eyebrow", w.Head.Brows(Brows), Brow("#B98A4C")))),
        new("body", "Top_Skin", ("body", w => new("body", w.Body.Torso(), new(Surface.Cloth, Fabrics.Hex("#F7F2F4"))))),
        new("body_neck", "Top_Neck", ("body_neck", w => new("body_neck", w.Neck(), Skin, HasOutline: false))),
        new("arm", "Top_Arm", ("arm", w => new("arm", w.Body.Arms(), Skin))),
        new("hand", "Top_Bracelet", ("hand", w => new("hand", w.Body.HandsMesh(), Skin))),
        new("leg", "Bottom_Skin", ("leg", w => new("leg", w.Body.Legs(), Skin, Detail: Detail.Exact))),
        new("foot", "Bottom_Shoes", ("foot", w => new("foot", w.Body.Feet(), Skin))),
    ];

    /// <summary>
    /// Valid brows for a Girl run from 0 to one less than this, now 11.
    /// </summary>
    public static int BrowCount => Brows.Length;
}
