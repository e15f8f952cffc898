/*
 * Lists the shoes as garments, each with an id, the name of what it covers and a lambda that sews
 * it. Building the list sews nothing; a Tailor comes in only when a lambda is run. Each lambda
 * then spreads the parts of the footwear and adds one pair of socks.
 */
using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>Shoes bring their own socks, so no pair leaves the ankles bare under long trousers.</summary>
static class Shoes
{
    /// <summary>
    /// The same for all entries, so every pair takes the same place on her.
    /// </summary>
    const string Pair = "Bottom_Shoes";

    /// <summary>
    /// Sock and shoe figures belong together. In shoes_007 the boots have a top of 0.225 and the
    /// socks 0.255, so 0.030 of stripes can show; raise one and the other must follow. The third
    /// sock figure is given only with boots, and is lower than the second.
    /// </summary>
    public static readonly Garment[] All =
    [
        new("shoes_001", Pair, t => [.. t.Sneakers(Cotton("#FFFFFF"), Patent("#7FB8E8"), Patent("#FFFFFF")), t.Socks(Rib("#FFFFFF"), 0.125f)]),
        new("shoes_002", Pair, t => [.. t.Sneakers(Cotton("#3FA38C"), Patent("#FFFFFF"), Patent("#FFFFFF")), t.Socks(Rib("#FFFFFF"), 0.145f)]),
        new("shoes_003", Pair, t => [.. t.MaryJanes(Patent("#DB4F7E"), Leather("#8E3A56"), Patent("#DB4F7E")), t.Socks(Rib("#FFFFFF"), 0.125f, toes: 0.09f)]),
        new("shoes_004", Pair, t => [.. t.Boots(Leather("#A9714B"), Leather("#6B4632"), Fur("#FFF6EA", 0.009f)), t.Socks(Rib("#FFFFFF"), 0.215f, 0.17f)]),
        new("shoes_005", Pair, t => [.. t.MaryJanes(Satin("#9A7BE0"), Leather("#6A4FB0"), ribbon: Satin("#B79AF0")), t.Socks(Satin("#FBE0EC"), 0.16f, toes: 0.09f)]),
        new("shoes_006", Pair, t => [.. t.BunnySlippers(Fur("#FFF4F6", 0.009f), Wool("#F7B6C8"), Patent("#8A5A60")), t.Socks(Rib("#F7B6C8"), 0.13f)]),
        new("shoes_007", Pair, t => [.. t.Boots(Patent("#FFC94D"), Patent("#F0603E"), top: 0.225f),
            t.Socks(Knit("#FFFFFF", "#F0603E", Pattern.Stripes, 0.020f, 0.006f), 0.255f, 0.19f)]),
        new("shoes_008", Pair, t => [.. t.Sneakers(Cotton("#F0603E"), Patent("#FFFFFF"), Patent("#FFFFFF"), high: true), t.Socks(Rib("#FFFFFF"), 0.130f)]),
        new("shoes_009", Pair, t => [.. t.SkiBoots(Patent("#FFFFFF"), Patent("#F2588A"), Patent("#474B66")), t.Socks(Rib("#FFFFFF"), 0.225f, 0.16f)]),
        new("shoes_010", Pair, t => [.. t.Boots(Padded("#B8A0F0", 0.030f), Patent("#FFFFFF"), Fur("#FFFFFF", 0.012f), 0.17f), t.Socks(Rib("#FFFFFF"), 0.185f, 0.13f)]),
        new("shoes_011", Pair, t => [.. t.Boots(Sequins("#F7A9D4"), Patent("#FFFFFF"), Fur("#FFFFFF", 0.010f), 0.155f), t.Socks(Rib("#FFFFFF"), 0.170f, 0.12f)]),
    ];
}
