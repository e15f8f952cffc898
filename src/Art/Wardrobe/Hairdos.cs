/*
 * Describes each hair style by its colours and the function that shapes it, and turns it into
 * parts for a workshop. Hairdos.All is shared by the outfit lists, the icons and the pictures of
 * faces, which also use Roots as the colour of brows.
 */
using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Hair;
using SnowTown.Art.Figures.Tailoring;

namespace SnowTown.Art.Wardrobe;

/// <summary>A hair style in its natural colour, from the roots to lighter tips.</summary>
sealed record Hairdo(string Model, Action<HairMaker> Style, string Roots, string Tips, string Ribbon = "#F2607E",
    bool HasBand = false)
{
    public string Id => Model + "_001";

    /// <summary>
    /// Style is only handed on here, for the workshop to apply; underHat asks it for the form that
    /// fits below a hat.
    /// </summary>
    public IEnumerable<Part> Cut(Workshop workshop, bool underHat) => workshop.Hair(
        Style,
        new FigureLook(Surface.Hair, Fabrics.Hex(Roots)) { Second = Fabrics.Hex(Tips) },
        Fabrics.Satin(Ribbon),
        HasBand,
        underHat);
}

static class Hairdos
{
    /// <summary>
    /// The first must stay hair_001, which FacePictures.Cast takes by its place. FaceFamily walks
    /// in steps of 3, which reaches all ten; with a length divisible by 3 it would miss some.
    /// </summary>
    public static readonly Hairdo[] All =
    [
        new("hair_001", h => h.LongCurls(), "#7E4C2C", "#B47C4C"),
        new("hair_002", h => h.LongWaves(), "#DDA24A", "#F9DC96", "#DB4F7E", HasBand: true),
        new("hair_003", h => h.CurlyPuffs(), "#45291F", "#7A4A34", "#FFC94D"),
        new("hair_004", h => h.SpaceBuns(), "#8A5AA8", "#D9A0D8", "#FF9CC0"),
        new("hair_005", h => h.Braids(), "#B9502C", "#E58A4E", "#4FA88A"),
        new("hair_006", h => h.Pixie(), "#A8642E", "#E0A05C"),
        new("hair_007", h => h.LongWithFringe(), "#4A2C22", "#8A5436"),
        new("hair_008", h => h.Pigtails(), "#E0A850", "#FBE3A4", "#6CB8F0"),
        new("hair_009", h => h.Ponytail(), "#6A3A28", "#A8643C", "#FFC94D"),
        new("hair_010", h => h.Bob(), "#2E2740", "#62528C", "#B48CF0"),
    ];
}
