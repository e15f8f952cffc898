using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Tailoring;

namespace SnowTown.Art.Wardrobe;

/// <summary>One thing to wear.</summary>
/// <param name="Model">Kind and number, such as top_002; the outfit lists add the colour, 001.</param>
/// <param name="Covers">What it takes away from other items, in the words of the outfit lists.</param>
/// <param name="LeavesCrownOpen">A hat that only goes round the head: the band of earmuffs needn't lie flat below it.</param>
sealed record Garment(string Model, string Covers, Func<Tailor, IEnumerable<Part>> Sew, bool LeavesCrownOpen = false)
{
    public static IEnumerable<Garment> All =>
    [
        .. Tops.All, .. Bottoms.All, .. Shoes.All, .. Hats.All, .. Hats.Helmets,
        .. Accessories.All, .. Accessories.Gloves, .. Accessories.Goggles, Towels.Towel, Nightshirts.Starry,
    ];

    public string Id => Model + "_001";

    /// <summary>Triangles of the skin that it takes away; they are its own to spend.</summary>
    public int Spared => (Covers.Contains("Top_Arm") ? 550 : 0) + (Covers.Contains("Bottom_Skin") ? 600 : 0);

    public bool IsDress => Covers.Contains("Top_Coat") && Covers.Contains("Bottom_Pants");
}
