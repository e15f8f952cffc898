/*
 * Lists earmuffs, neckwear, gloves and goggles as garments: an id, the slots covered and a
 * function that sews the parts with the tailor it is handed. Earmuffs and neckwear have their
 * cloth and colours here, in All. Gloves and Goggles take theirs from the ski set that
 * SkiSet.Garments hands to the function, so those colours are changed there.
 */
using SnowTown.Art.Figures.Tailoring;
using SnowTown.Art.Wardrobe.SkiSets;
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

    /// <summary>
    /// Methods that return a single part are wrapped in brackets, since a garment wants a sequence;
    /// earmuffs_006 spreads the muffs and appends the hearts. The outline given to Earmuffs is a
    /// function of a point: earmuffs_002 takes 0.02 off y before measuring, which moves the heart
    /// by +0.02.
    /// </summary>
    public static readonly Garment[] All =
    [
        new("earmuffs_001", Ears, t => t.Earmuffs(Fur("#FFFFFF", 0.014f), Metal("#E7B85A"))),
        new("earmuffs_002", Ears, t => t.Earmuffs(Wool("#F2708E"), Patent("#DB4F7E"), p => Tailor.Heart(p - new Vector2(0, 0.02f), 0.52f))),
        new("earmuffs_003", Ears, t => t.Earmuffs(Fur("#A9714B", 0.006f), Leather("#8A5C40"), p => Tailor.Bear(p, 0.33f))),
        new("earmuffs_004", Ears, t => t.Earmuffs(Sequins("#FFD65E"), Patent("#7A5AC8"), p => Tailor.Star(p, 0.50f))),
        new("earmuffs_005", Ears, t => t.Earmuffs(Fur("#B8A0F0", 0.020f), Patent("#7A5AC8"))),
        new("earmuffs_006", Ears, t => [.. t.Earmuffs(Wool("#FFFFFF"), Patent("#5FA86C"), p => Tailor.Flower(p, 0.47f)), t.EarmuffHearts(Wool("#FFC94D"))]),
        new("earmuffs_007", Ears, t => t.Earmuffs(Wool("#8FA3C8"), Patent("#F59ABB"), p => Tailor.Cat(p, 0.33f))),
        new("scarfs_001", Neck, t => [t.Scarf(Knit("#FFC94D", stitch: 0.010f))]),
        new("scarfs_002", Neck, t => [t.Scarf(Knit("#FFFFFF", "#D8434E", Pattern.Stripes, 0.040f, 0.008f))]),
        new("scarfs_003", Neck, t => [t.Snood(Knit("#4FB7AA", stitch: 0.013f))]),
        new("scarfs_004", Neck, t => [t.Scarf(Wool("#33508C", "#F2C14E", Pattern.Tartan, 0.050f))]),
        new("scarfs_005", Neck, t => t.FurScarf(Fur("#FFFFFF", 0.014f), Satin("#F2708E"))),
        new("scarfs_006", Neck, t => [t.Scarf(Knit("#5A4FB0", "#FFD65E", Pattern.Stars, 0.044f, 0.007f))]),
        new("scarfs_007", Neck, t => [t.Snood(Knit("#F59ABB", "#FFFFFF", Pattern.Snow, 0.050f, 0.010f))]),
    ];

    public static readonly Garment[] Gloves = [.. SkiSet.Garments("gloves", Hands, (t, worn) => [t.Gloves(worn.Gloves)])];

    /// <summary>
    /// The third cloth comes from the helmet, so a new helmet trim recolours the goggles of that
    /// set too.
    /// </summary>
    public static readonly Garment[] Goggles = [.. SkiSet.Garments("goggles", Eyes, (t, worn) =>
        t.Goggles(Patent(worn.Goggles.Frame), Metal(worn.Goggles.Lens), Sport(worn.Helmet.Trim)))];
}
