/*
 * Defines one garment as a recipe: the callback gets the tailor `t` and returns the pieces of
 * turban, robe, belt and shorts as one list.
 */
using SnowTown.Art.Figures.Tailoring;
using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>A turban and a robe of terry for the spa; no shop sells them.</summary>
static class Towels
{
    public static readonly Garment Towel = new("towel_001", "Head_Hat, Top_Coat, Top_Skin, Top_Arm, Bottom_Pants", t =>
    {
        TopCut cut = new()
        {
            Sleeve = 0.96f, Hem = 0.06f, Loose = 0.013f, Straight = 0.2f, Neck = Neck.V, Opening = 0.075f, Band = 0.024f,
            Joined = true
        };
        var (terry, edge) = (Fur("#FFFDF8", 0.005f), Fur("#9FDCCB", 0.005f));
        // The spreads flatten what comes as several pieces. The belt's height is reckoned from
        // t.Hip, so it follows the hip of the figure.
        return [.. t.Turban(Fur("#C6F0F2", 0.004f)), t.Wisps(), .. t.Top(terry, edge, cut),
            .. t.Skirt(terry, new(0.34f, 0.150f, 8, 0.009f), edge), t.Belt(edge, t.Hip + 0.068f, 0.036f, 0.025f),
            t.Shorts(Cotton("#FFFDF8"))];
    });
}
