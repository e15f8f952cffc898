using SnowTown.Art.Figures.Tailoring;
using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>The small things. The shop's list begins with the earmuffs.</summary>
static class Accessories
{
    const string
        Ears = "Head_Earring",
        Neck = "Top_Necklace",
        Hands = "Top_Gloves, Top_Bracelet",
        Eyes = "Head_Glasses";

    public static readonly Garment[] All =
    [
        new("earmuffs_001", Ears, t => t.Earmuffs(Fur("#FFFFFF", 0.014f), Metal("#E7B85A"))),
        new("earmuffs_002", Ears, t => t.Earmuffs(Wool("#F2708E"), Patent("#DB4F7E"), p => Tailor.Heart(p - new Vector2(0, 0.02f), 0.52f))),
        new("earmuffs_003", Ears, t => t.Earmuffs(Fur("#A9714B", 0.006f), Leather("#8A5C40"), p => Tailor.Bear(p, 0.33f))),
        new("earmuffs_004", Ears, t => t.Earmuffs(Sequins("#FFD65E"), Patent("#7A5AC8"), p => Tailor.Star(p, 0.50f))),
        new("earmuffs_005", Ears, t => t.Earmuffs(Fur("#B8A0F0", 0.020f), Patent("#7A5AC8"))),
        new("scarfs_001", Neck, t => [t.Scarf(Knit("#FFC94D", stitch: 0.010f))]),
        new("scarfs_002", Neck, t => [t.Scarf(Knit("#FFFFFF", "#D8434E", Pattern.Stripes, 0.040f, 0.008f))]),
        new("scarfs_003", Neck, t => [t.Snood(Knit("#4FB7AA", stitch: 0.013f))]),
        new("scarfs_004", Neck, t => [t.Scarf(Wool("#33508C", "#F2C14E", Pattern.Tartan, 0.050f))]),
        new("scarfs_005", Neck, t => t.FurScarf(Fur("#FFFFFF", 0.014f), Satin("#F2708E"))),
    ];

    public static readonly Garment[] Gloves =
    [
        new("gloves_001", Hands, t => [t.Gloves(Knit("#D23F4C", stitch: 0.006f))]),
        new("gloves_002", Hands, t => [t.Gloves(Sport("#FFFFFF"))]),
        new("gloves_003", Hands, t => [t.Gloves(Knit("#F2B84C", stitch: 0.006f))]),
        new("gloves_004", Hands, t => [t.Gloves(Leather("#7A5AC8"))]),
        new("gloves_005", Hands, t => [t.Gloves(Knit("#FFB0CC", stitch: 0.006f))]),
        new("gloves_006", Hands, t => [t.Gloves(Sport("#FF9F2E"))]),
        new("gloves_007", Hands, t => [t.Gloves(Sport("#4DF0C0"))]),
        new("gloves_008", Hands, t => [t.Gloves(Leather("#B0703C"))]),
    ];

    public static readonly Garment[] Goggles =
    [
        new("goggles_001", Eyes, t => t.Goggles(Patent("#474B66"), Metal("#FFB84D"), Sport("#474B66"))),
        new("goggles_002", Eyes, t => t.Goggles(Patent("#FFFFFF"), Metal("#6CCBF0"), Sport("#F2588A"))),
        new("goggles_003", Eyes, t => t.Goggles(Patent("#F2588A"), Metal("#F7A9D4"), Sport("#FFFFFF"))),
        new("goggles_004", Eyes, t => t.Goggles(Patent("#4FB7AA"), Metal("#B8F0A0"), Sport("#FFC94D"))),
        new("goggles_005", Eyes, t => t.Goggles(Patent("#FFFFFF"), Metal("#FFB8D0"), Sport("#FF86AE"))),
        new("goggles_006", Eyes, t => t.Goggles(Patent("#2E1C2A"), Metal("#FFD45C"), Sport("#FF9F2E"))),
        new("goggles_007", Eyes, t => t.Goggles(Patent("#1B1B5E"), Metal("#60F0D0"), Sport("#2E2A8C"))),
        new("goggles_008", Eyes, t => t.Goggles(Patent("#FFF0DC"), Metal("#F04A50"), Sport("#B0703C"))),
    ];
}
