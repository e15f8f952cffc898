/*
 * Holds the records for a boy's clothes and hair, and the cuts and combined pieces that several
 * boys share. The extension methods of BoysCuts each call the tailor several times or with fixed
 * measures and return parts, which the sewing functions in Boy spread into one outfit. A TopCut or
 * CoatCut is passed to the garment and again to whatever lies on it, so that collar, buttons and
 * hood details fit the same surface.
 */
using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Hair;
using SnowTown.Art.Figures.Tailoring;
using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe.Boys;

/// <summary>All that a boy wears, or a single thing, in one mesh.</summary>
/// <param name="Kind">Category of the outfit lists, and what it covers in their words.</param>
/// <param name="Wide">How wide waist, chest and limbs are; 1 = slim.</param>
sealed record BoysClothes(string Kind, string Id, string Covers, Func<Tailor, IEnumerable<Part>> Sew, float Wide = 1);

sealed record BoysHair(string Id, Action<HairMaker> Style, string Roots, string Tips, bool UnderHat = false)
{
    /// <summary>
    /// Roots become the main colour and tips the second one of the hair surface. UnderHat reaches
    /// the HairMaker, so hair is shaped for a hat when it is made and not when the hat is put on.
    /// </summary>
    public Part Cut(BoysWorkshop workshop) => new(
        "hair", workshop.Hair(Style, UnderHat), new(Surface.Hair, Hex(Roots)) { Second = Hex(Tips) }, HasOutline: false,
            Detail: Detail.Fine);
}

/// <summary>Pieces of clothing that several boys wear.</summary>
static class BoysCuts
{
    public static TopCut Jumper => new() { Loose = 0.013f, Opening = 0.051f, Band = 0.018f };
    public static TopCut Shirt => new() { Sleeve = 0.94f, Hem = -0.02f, Loose = 0.011f, Opening = 0.050f, Straight = 0.4f };
    public static TopCut College => new() { Loose = 0.016f, Hem = -0.040f, Opening = 0.051f, Band = 0.022f };
    public static TopCut Hooded => new() { Loose = 0.015f, Hem = -0.044f, Opening = 0.052f, Band = 0.024f };

    /// <summary>
    /// Ends at the same 0.070 and with the same leg width as Chinos; only the cloth differs, so the
    /// same shoes go with both.
    /// </summary>
    public static IEnumerable<Part> Jeans(this Tailor t, string color) =>
        t.Trousers(Denim(color), Denim(color), 0.070f, legs: 0.009f);
    public static IEnumerable<Part> Chinos(this Tailor t, string color) =>
        t.Trousers(Cotton(color), Cotton(color), 0.070f, legs: 0.009f);

    /// <summary>
    /// Socks belong to the shoes because the boys' body has no leg mesh, only head, eyes, neck and
    /// hands. They are given 0.125, above the 0.070 of the trousers' hem, which keeps the ankle
    /// closed.
    /// </summary>
    public static IEnumerable<Part> Trainers(this Tailor t, string cloth, string accent, bool high = false) =>
        [.. t.Sneakers(Cotton(cloth), Patent(accent), Patent("#FFFFFF"), high), t.Socks(Rib("#FFFFFF"), 0.125f)];

    public static IEnumerable<Part> CheckedShirt(this Tailor t, string color, string print) =>
    [
        .. t.Top(Wool(color, print, Pattern.Tartan, 0.055f), Wool(color), Shirt), t.Collar(Cotton("#FFFFFF"), Shirt),
        t.ButtonRow(Metal("#FFF4EC"), t.NeckBase - 0.06f, t.Hip, 5, Shirt, 0.0055f),
    ];

    public static IEnumerable<Part> Hoodie(this Tailor t, string color) =>
        [.. t.Top(Wool(color), Rib(color), Hooded), .. t.Hood(Wool(color)),
            .. t.HoodieDetails(Wool(color), Cotton("#FFFFFF"), Hooded)];

    /// <summary>
    /// The shirt is sewn first and handed to UnderVest together with the cut of the vest that will
    /// cover it.
    /// </summary>
    public static IEnumerable<Part> ShirtAndVest(this Tailor t, string wool, string trim)
    {
        TopCut shirt = new() { Sleeve = 0.94f, Hem = 0.02f, Loose = 0.009f, Opening = 0.050f, Straight = 0.3f, Joined = true };
        // Looser than the shirt, 0.014 against 0.009, so that it lies outside, and with an opening
        // of 0.100 against 0.050, so that shirt and bow show at the neck.
        TopCut vest = new() { Loose = 0.014f, Hem = -0.034f, Opening = 0.100f, Straight = 0.7f };
        // The collar mixes two cuts: it has to clear the looser vest but close around the neck
        // like the shirt, hence the vest's cut with the shirt's opening.
        return
        [
            .. t.UnderVest(vest, t.Top(Cotton("#FFFFFF"), Cotton("#FFFFFF"), shirt)),
            t.Collar(Cotton("#FFFFFF"), vest with { Opening = shirt.Opening }),
            .. t.Vest(Knit(wool, stitch: 0.008f), Rib(trim), vest),
            t.Bow(Satin(trim), new(0, t.NeckBase - 0.050f, 0.086f), 0.036f, "Spine2"),
        ];
    }

    /// <summary>
    /// Without a fur colour the hood gets no trim: the guide's jacket has none, Kurt's has white.
    /// </summary>
    public static IEnumerable<Part> Jacket(this Tailor t, string main, string edge, string? fur = null)
    {
        CoatCut cut = new() { Length = 0.050f, Flare = 0.126f, Loose = 0.022f, Opening = 0.082f };
        return
        [
            t.Coat(Padded(main), cut), .. t.CoatFront(Patent(edge), Metal("#F4D08A"), cut),
            .. t.Hood(Padded(main, 0.04f), fur is null ? null : Fur(fur, 0.016f), 1.12f),
        ];
    }
}
