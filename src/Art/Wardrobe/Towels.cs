using SnowTown.Art.Figures.Tailoring;
using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>A turban and a robe of terry for the spa; no shop sells them.</summary>
static class Towels
{
    public static readonly Garment Towel = new("towel_001", "Head_Hat, Top_Coat, Top_Skin, Top_Arm", t =>
    [
        .. t.Turban(Fur("#C6F0F2", 0.004f)),
        .. t.Top(Fur("#FFFDF8", 0.005f), Fur("#9FDCCB", 0.005f),
            new() { Sleeve = 0.96f, Loose = 0.013f, Neck = Neck.V, Opening = 0.075f, Band = 0.024f }),
    ]);
}
