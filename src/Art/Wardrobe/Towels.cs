using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>A turban and a robe of terry for the spa; no shop sells them.</summary>
static class Towels
{
    public static readonly Garment Towel = new("towel_001", "Head_Hat, Top_Coat, Top_Skin, Top_Arm", t =>
    [
        .. t.Beret(Fur("#BFE6DC", 0.007f)),
        t.Pompom(Fur("#A9DACE", 0.007f), radius: 0.15f),
        .. t.Top(Fur("#FFFDF8", 0.006f), Fur("#BFE6DC", 0.006f), new() { Sleeve = 0.96f, Loose = 0.013f }),
    ]);
}
