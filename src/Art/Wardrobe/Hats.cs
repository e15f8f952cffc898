/*
 * Defines hats as recipes: each garment holds a function that gets a tailor and returns the parts,
 * so nothing is sewn until a piece asks for it. The hats are written out one by one, while the
 * helmets are derived from the ski sets and take their colours and crests from there. Both reach
 * the outfit lists, the icons and Garment.All as plain garments.
 */
using SnowTown.Art.Wardrobe.SkiSets;
using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>Hats. The hair below them takes its flat form. 006 and 007 leave no room for earmuffs.</summary>
static class Hats
{
    /// <summary>
    /// Hats and helmets share this word with their categories in the outfit lists. It names no
    /// skin, so Garment.Spared is 0 for them.
    /// </summary>
    const string Hat = "Head_Hat";

    public static readonly Garment[] All =
    [
        new("hat_001", Hat, t => [.. t.Beanie(Knit("#FFF6EA", stitch: 0.014f), Rib("#D23F4C")), t.Pompom(Fur("#D23F4C", 0.016f))]),
        new("hat_002", Hat, t => t.Beret(Wool("#7A5AC8"))),
        new("hat_003", Hat, t => [.. t.Beanie(Knit("#3F78C8", "#FFFFFF", Pattern.Snow, 0.062f, 0.010f), Rib("#FFC94D")), t.Pompom(Fur("#FFFFFF", 0.016f))]),
        new("hat_004", Hat, t => [.. t.Beanie(Knit("#F7A9C4", stitch: 0.012f), Rib("#F7A9C4")), .. t.CatEars(Knit("#F7A9C4", stitch: 0.012f), Wool("#FFF0F4"))]),
        new("hat_005", Hat, t => [.. t.Beanie(Knit("#FFFFFF", "#4FB7AA", Pattern.Stripes, 0.050f, 0.010f), Rib("#4FB7AA")),
            t.Pompom(Fur("#FFD65E", 0.014f), 0.62f, 0.17f)]),
        new("hat_006", Hat, t => t.FlapHat(Wool("#8E3A46", "#F2C14E", Pattern.Tartan, 0.060f), Fur("#FFF3E2", 0.014f))),
        new("hat_007", Hat, t => t.BrimHat(Wool("#B8845A"), Satin("#F2708E"))),
        new("hat_008", Hat, t => t.Tiara(Metal("#F9D267"), Metal("#7CC8F7")), LeavesCrownOpen: true),
        new("hat_009", Hat, t => t.VisorCap(Cotton("#F0603E"), Cotton("#FFFFFF"))),
        new("hat_010", Hat, t => [.. t.Beanie(Wool("#F4F0FA"), Rib("#B8A0F0")), .. t.BunnyEars(Wool("#F4F0FA"), Wool("#F7B6C8"))]),
        new("hat_011", Hat, t => t.StockingCap(Knit("#D23F4C", "#FFF6EA", Pattern.Stripes, 0.046f, 0.010f), Fur("#FFF6EA", 0.012f), Fur("#FFF6EA", 0.016f))),
        new("hat_012", Hat, t => [.. t.Beanie(Wool("#A9714B"), Rib("#F2C14E")), .. t.RoundEars(Wool("#A9714B"), Fur("#FFE3C4", 0.006f))]),
        new("hat_013", Hat, t => t.Wreath(Wool("#5FA86C"), Satin("#FFD65E"), Satin("#FFFFFF"), Satin("#F59ABB"), Satin("#B8A0F0")),
            LeavesCrownOpen: true),
        new("hat_014", Hat, t => [.. t.Beanie(Knit("#FFFFFF", stitch: 0.012f), Rib("#F59ABB")), .. t.Horn(Metal("#FFD04A"), Wool("#FFFFFF"))]),
    ];

    /// <summary>
    /// The recipe runs once per sewing with the set it belongs to: shell and trim come from that
    /// set's helmet, and each part of its crest passes through t.Growing before it joins the rest.
    /// </summary>
    public static readonly Garment[] Helmets = [.. SkiSet.Garments("helmet", Hat, (t, worn) =>
        [.. t.Helmet(Patent(worn.Helmet.Shell), Patent(worn.Helmet.Trim)), .. worn.Crest(t).Select(t.Growing)])];
}
