using SnowTown.Art.Figures;
using static SnowTown.Art.Figures.Fabrics;

namespace SnowTown.Art.Wardrobe;

/// <summary>Tops, coats and dresses. Tops hang over what is worn below; only dresses have a waist of their own.</summary>
static class Tops
{
    const string
        Sleeveless = "Top_Coat, Top_Skin",
        Sleeved = "Top_Coat, Top_Skin, Top_Arm",
        Dress = "Top_Coat, Top_Skin, Bottom_Pants",
        SleevedDress = "Top_Coat, Top_Skin, Top_Arm, Bottom_Pants",
        Everything = "Top_Coat, Top_Skin, Top_Arm, Bottom_Pants, Bottom_Skin";

    public static readonly Garment[] All =
    [
        // The one that is always there: it hides no skin, so it fits whatever else she wears.
        new("top_001", "Top_Coat", g =>
        [
            .. g.Top(Cotton("#FFFFFF"), Rib("#7FB8E8"), sleeve: 0.34f, hem: -0.030f, loose: 0.011f),
            g.Emblem(p => GarmentMaker.Heart(p, 0.044f), g.Chest - 0.030f, Cotton("#F2708E"), 0.011f),
        ]),
        new("top_002", Sleeveless, g =>
        [
            .. g.Top(Satin("#F59ABB"), Satin("#FFF3F6"), sleeve: 0.30f, hem: -0.028f, loose: 0.011f, size: 0.062f, straight: 0.3f),
            .. g.Collar(Satin("#FFFFFF"), 0.013f, 0.036f),
            g.Bow(Satin("#DB4F7E"), new(0, g.NeckBase - 0.050f, 0.084f), 0.036f, "Spine2"),
        ]),
        new("top_003", Sleeveless, g =>
        [
            .. g.Top(Cotton("#FFD65E"), Rib("#F0603E"), sleeve: 0.32f, hem: -0.030f, loose: 0.011f),
            g.Emblem(p => GarmentMaker.Star(p, 0.044f), g.Chest - 0.030f, Cotton("#F0603E"), 0.011f),
        ]),
        new("top_004", Sleeved, g =>
        [
            .. g.Top(Wool("#F0A22E"), Rib("#F0A22E"), hem: -0.048f, loose: 0.015f, size: 0.058f, band: 0.024f),
            .. g.Hood(Wool("#F0A22E")),
            .. g.HoodieDetails(Wool("#F0A22E"), Cotton("#FFFFFF"), 0.015f),
        ]),
        new("top_005", Sleeved, g => g.Top(
            Knit("#FFFFFF", "#3FA38C", Pattern.Stripes, 0.034f, 0.0062f), Rib("#3FA38C"), sleeve: 0.96f, hem: -0.035f, loose: 0.011f)),
        new("top_013", Sleeveless, g =>
        [
            .. g.Top(Satin("#9A7BE0"), Satin("#F9D5F2"), sleeve: 0.22f, hem: -0.025f, loose: 0.010f, size: 0.066f, drop: 0.008f, straight: 0.1f),
        ]),
    ];
}
