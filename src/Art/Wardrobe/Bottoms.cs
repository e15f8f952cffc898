using SnowTown.Art.Figures;
using static SnowTown.Art.Figures.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>Skirts and trousers. Down to the hip they lie close, so that every top hangs over them; legs are narrow enough for every boot.</summary>
static class Bottoms
{
    const string
        BareLegs = "Bottom_Pants",
        FullLegs = "Bottom_Pants, Bottom_Skin";

    /// <summary>From the waist that no top covers to the hip: where a skirt begins.</summary>
    const float Low = -0.058f;

    public static readonly Garment[] All =
    [
        new("bottom_001", BareLegs, g =>
            g.Trousers(Cotton("#6FA5DC"), Cotton("#FFFFFF"), g.Hip - 0.170f, 0.005f, 0.010f, waist: 0.040f)),
        new("bottom_002", BareLegs, g =>
        {
            SkirtCut cut = new(0.205f, 0.166f, 7, 0.004f, Low, Loose: 0.005f, Curve: 1.0f);
            return [.. g.Skirt(Denim("#5A86BC"), cut), .. g.SkirtDetails(Denim("#6590C6"), Metal("#F4C76A"), cut), g.Shorts(Cotton("#4F79AE"))];
        }),
        new("bottom_003", BareLegs, g =>
            g.Trousers(Cotton("#63B3AB", "#FFFFFF", Pattern.Gingham, 0.022f), Cotton("#63B3AB"), g.Hip - 0.195f, 0.005f, 0.011f, waist: 0.040f)),
        new("bottom_004", BareLegs, g =>
        [
            .. g.Skirt(Satin("#F59ABB"), new(0.195f, 0.195f, 12, 0.010f, Low, Loose: 0.005f, Curve: 1.0f)),
            .. g.Skirt(Tulle("#F287AC", "#FFFFFF", Pattern.Dots, 0.034f), new(0.215f, 0.218f, 12, 0.013f, Low, Loose: 0.008f, Curve: 0.95f), name: "tulle"),
            g.Shorts(Cotton("#F287AC")),
        ]),
        new("bottom_009", FullLegs, g =>
        [
            .. g.Skirt(Tulle("#F9D5F2"), new(0.150f, 0.215f, 13, 0.012f, Low, Loose: 0.005f, Curve: 0.9f), Satin("#9A7BE0"), 0.009f),
            .. g.Skirt(Tulle("#9A7BE0"), new(0.125f, 0.195f, 11, 0.010f, Low, Loose: 0.010f, Curve: 0.9f), name: "tulle"),
            g.Tights(Satin("#FBE0EC"), g.Hip + 0.03f),
        ]),
    ];
}
