/*
 * Sews skirts and trousers to one shared set of measures. Each entry of All joins an id and the
 * covered slots to a sewing function: trousers are written inline, while each skirt has a method
 * that puts one or more layers over shorts or tights. Every layer passes the same Low and Yoke, so
 * all skirts begin alike under the tops; the remaining measures belong to the single layer. Dyed
 * reads the same array to make second colours.
 */
using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Tailoring;
using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>
/// Skirts and trousers. Down to the hip they lie close, so that every top hangs over them; below the knee legs are narrow enough
/// for every boot.
/// </summary>
static class Bottoms
{
    /// <summary>
    /// FullLegs also covers the skin of the legs and goes with long trousers and with skirts over
    /// tights. Short trousers and skirts over shorts take BareLegs, because there the legs still
    /// show.
    /// </summary>
    const string
        BareLegs = "Bottom_Pants",
        FullLegs = "Bottom_Pants, Bottom_Skin";

    /// <summary>Where a skirt begins, seen from the waist, and how far it lies on the hips: as far as tops hang down.</summary>
    const float Low = -0.058f, Yoke = 0.084f;

    /// <summary>
    /// Order matters to Dyed: it skips the first entry and gives the others their turn of colour by
    /// position, 150, 215 and 100 degrees in rotation. So bottom_002 turns by 150, bottom_003 by
    /// 215, bottom_004 by 100 and bottom_005 by 150 again; an entry put in between changes the
    /// second colour of those after it.
    /// </summary>
    public static readonly Garment[] All =
    [
        new("bottom_001", BareLegs, t => t.Trousers(Cotton("#6FA5DC"), Cotton("#FFFFFF"), t.Hip - 0.170f, legs: 0.009f)),
        new("bottom_002", BareLegs, DenimSkirt),
        new("bottom_003", BareLegs, t => t.Trousers(Cotton("#63B3AB", "#FFFFFF", Pattern.Gingham, 0.022f), Cotton("#63B3AB"), t.Hip - 0.195f, legs: 0.009f)),
        new("bottom_004", BareLegs, DottedSkirt),
        new("bottom_005", FullLegs, t => t.Trousers(Denim("#4A6796"), Denim("#86A3CE"), 0.070f, legs: 0.007f)),
        new("bottom_006", FullLegs, TartanSkirt),
        new("bottom_007", FullLegs, t => t.Trousers(Padded("#F2588A", 0.055f), Rib("#FFFFFF"), 0.075f, legs: 0.007f, band: 0.030f)),
        new("bottom_008", FullLegs, t => t.Trousers(Knit("#5A62B8", "#FFFFFF", Pattern.Snow, 0.050f, 0.007f), Rib("#FFFFFF"), 0.070f, legs: 0.003f, band: 0.018f)),
        new("bottom_009", FullLegs, BalletSkirt),
        new("bottom_010", FullLegs, t => t.Trousers(Wool("#9AA3B8"), Rib("#F0603E"), 0.070f, legs: 0.007f, band: 0.026f)),
        new("bottom_011", BareLegs, TieredSkirt),
        new("bottom_012", FullLegs, t => t.Trousers(Cotton("#7A5AC8", "#FFD65E", Pattern.Stars, 0.046f), Rib("#FFD65E"), 0.070f, legs: 0.004f, band: 0.018f)),
    ];

    static IEnumerable<Part> DenimSkirt(Tailor t)
    {
        // Kept in a variable because skirt and details must get the same cut; with different ones
        // the details would no longer follow the cloth.
        SkirtCut cut = new(0.215f, 0.164f, 7, 0.004f, Low, Loose: 0.005f, Curve: 0.9f, Yoke: Yoke);
        return [.. t.Skirt(Denim("#5A86BC"), cut), .. t.SkirtDetails(Denim("#6590C6"), Metal("#F4C76A"), cut),
            t.Shorts(Cotton("#4F79AE"))];
    }

    /// <summary>
    /// The tulle has the greater first measure, 0.228 against 0.215, but the smaller Loose, 0.001
    /// against 0.0075, so it lies inside the cotton and still shows at the edge.
    /// </summary>
    static IEnumerable<Part> DottedSkirt(Tailor t) =>
    [
        .. t.Skirt(Cotton("#F287AC", "#FFFFFF", Pattern.Dots, 0.034f),
            new(0.215f, 0.205f, 12, 0.012f, Low, Loose: 0.0075f, Curve: 0.75f, Yoke: Yoke)),
        .. t.Skirt(Tulle("#FFFFFF"), new(0.228f, 0.196f, 12, 0.012f, Low, Loose: 0.001f, From: 0.6f, Curve: 0.75f, Yoke: Yoke),
            name: "petticoat"),
        t.Shorts(Cotton("#F287AC")),
    ];

    static IEnumerable<Part> TartanSkirt(Tailor t) =>
    [
        .. t.Skirt(Wool("#C8404E", "#33508C", Pattern.Tartan, 0.060f),
            new(0.205f, 0.172f, 14, 0.007f, Low, Pleats: true, Loose: 0.005f, Curve: 0.85f, Yoke: Yoke)),
        t.Tights(Rib("#33508C"), t.Hip - 0.060f),
    ];

    /// <summary>
    /// Three layers from the outside in: Loose falls from 0.0075 over 0.004 to 0.001 while the
    /// first measure grows from 0.150 over 0.164 to 0.178. Keep both sequences in step, or an inner
    /// layer comes through the outer one or vanishes beneath it.
    /// </summary>
    static IEnumerable<Part> BalletSkirt(Tailor t) =>
    [
        .. t.Skirt(Satin("#9A7BE0"), new(0.150f, 0.205f, 13, 0.011f, Low, Loose: 0.0075f, Curve: 0.75f, Yoke: Yoke)),
        .. t.Skirt(Tulle("#C9B2F5"), new(0.164f, 0.204f, 13, 0.011f, Low, Loose: 0.004f, From: 0.6f, Curve: 0.75f, Yoke: Yoke),
            name: "tulle"),
        .. t.Skirt(Tulle("#F9D5F2"), new(0.178f, 0.194f, 13, 0.011f, Low, Loose: 0.001f, From: 0.6f, Curve: 0.75f, Yoke: Yoke),
            name: "petticoat"),
        t.Tights(Satin("#FBE0EC"), t.Hip - 0.060f),
    ];

    /// <summary>
    /// Built like the ballet skirt, but the first measure grows in larger steps, 0.150, 0.186 and
    /// 0.220, so that a broad strip of each lower tier is seen. The lower tiers start only at From,
    /// as their upper part would be hidden anyway.
    /// </summary>
    static IEnumerable<Part> TieredSkirt(Tailor t) =>
    [
        .. t.Skirt(Cotton("#FFD27A"), new(0.150f, 0.172f, 12, 0.010f, Low, Loose: 0.0075f, Curve: 0.8f, Yoke: Yoke)),
        .. t.Skirt(Cotton("#F59ABB"), new(0.186f, 0.184f, 12, 0.011f, Low, Loose: 0.004f, From: 0.70f, Curve: 0.8f, Yoke: Yoke),
            name: "second tier"),
        .. t.Skirt(Cotton("#7AD0C0"), new(0.220f, 0.196f, 12, 0.012f, Low, Loose: 0.001f, From: 0.74f, Curve: 0.8f, Yoke: Yoke),
            name: "third tier"),
        t.Shorts(Cotton("#FFD27A")),
    ];
}
