using static SnowTown.Art.Figures.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>Shoes bring their own socks, so no pair leaves the ankles bare under long trousers.</summary>
static class Shoes
{
    public static readonly Garment[] All =
    [
        new("shoes_001", "Bottom_Shoes", g =>
            [.. g.Sneakers(Cotton("#FFFFFF"), Patent("#7FB8E8"), Patent("#FFFFFF")), g.Socks(Rib("#FFFFFF"), 0.125f)]),
        new("shoes_002", "Bottom_Shoes", g =>
            [.. g.Sneakers(Cotton("#3FA38C"), Patent("#FFFFFF"), Patent("#FFFFFF")), g.Socks(Rib("#FFFFFF"), 0.145f)]),
        new("shoes_003", "Bottom_Shoes", g =>
            [.. g.MaryJanes(Patent("#DB4F7E"), Leather("#8E3A56"), Patent("#DB4F7E")), g.Socks(Rib("#FFFFFF"), 0.125f)]),
        new("shoes_004", "Bottom_Shoes", g =>
            [.. g.Boots(Leather("#A9714B"), Leather("#6B4632"), Fur("#FFF6EA", 0.009f)), g.Socks(Rib("#FFFFFF"), 0.12f)]),
        new("shoes_005", "Bottom_Shoes", g =>
            [.. g.MaryJanes(Satin("#9A7BE0"), Leather("#6A4FB0"), ribbon: Satin("#F9D5F2")), g.Socks(Satin("#FBE0EC"), 0.16f)]),
        new("shoes_008", "Bottom_Shoes", g =>
            [.. g.Sneakers(Cotton("#F0603E"), Patent("#FFFFFF"), Patent("#FFFFFF"), high: true), g.Socks(Rib("#FFFFFF"), 0.130f)]),
    ];
}
