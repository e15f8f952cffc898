using SnowTown.Art.Figures;

namespace SnowTown.Art.Wardrobe;

/// <summary>A hair style in its natural colour, from the roots to lighter tips.</summary>
sealed record Hairdo(string Model, HairStyle Style, string Roots, string Tips, string Ties = "#F2607E")
{
    public string Id => Model + "_001";

    public IEnumerable<Part> Cut(Workshop workshop, bool underHat) => workshop.Hair(
        Style,
        new FigureLook(Surface.Hair, Fabrics.Hex(Roots)) { Second = Fabrics.Hex(Tips) },
        new FigureLook(Surface.Cloth, Fabrics.Hex(Ties)),
        underHat);
}

static class Hairdos
{
    public static readonly Hairdo[] All =
    [
        new("hair_001", HairStyle.Ponytail, "#7E4C2C", "#B47C4C"),
        new("hair_002", HairStyle.LongWaves, "#DDA24A", "#F9DC96"),
        new("hair_003", HairStyle.CurlyPuffs, "#45291F", "#7A4A34", "#FFC94D"),
        new("hair_004", HairStyle.SpaceBuns, "#2E2740", "#62528C", "#FF9CC0"),
        new("hair_005", HairStyle.Braids, "#B9502C", "#E58A4E", "#4FA88A"),
        new("hair_006", HairStyle.Tousled, "#A8642E", "#E0A05C"),
        new("hair_010", HairStyle.Bob, "#2E2740", "#62528C", "#B48CF0"),
    ];
}
