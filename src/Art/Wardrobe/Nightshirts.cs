/*
 * Defines the one garment of the hospital, which OutfitLists names in a category that isn't among
 * those offered in shops.
 */
using SnowTown.Art.Figures.Tailoring;
using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>What patients wear; no shop sells it.</summary>
static class Nightshirts
{
    const string Blue = "#9CCBF4", White = "#FFFFFF";

    public static readonly Garment Starry = new("hospital_dress", "Top_Coat, Top_Skin, Top_Arm, Bottom_Pants", t =>
    {
        // Top and collar share this cut, so that the collar fits the opening at the neck.
        TopCut cut = new() { Sleeve = 0.94f, Hem = 0.06f, Loose = 0.012f, Straight = 0.2f, Opening = 0.066f, Joined = true };
        var cloth = Cotton(Blue, White, Pattern.Stars, 0.050f);
        return [.. t.Top(cloth, Cotton(White), cut), .. t.Skirt(cloth, new(0.34f, 0.150f, 8, 0.009f)),
            t.Collar(Cotton(White), cut), t.Shorts(Cotton(Blue))];
    });
}
