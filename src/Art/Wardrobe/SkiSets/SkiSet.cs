using SnowTown.Art.Figures;
using SnowTown.Art.Figures.Tailoring;
using static SnowTown.Art.Figures.Tailoring.Fabrics;

namespace SnowTown.Art.Wardrobe.SkiSets;

/// <summary>
/// Things for the slope that belong together: one animal or one wonder, recognised from behind and at speed. The makers of faces
/// know the same collections.
/// </summary>
/// <param name="Poles">The two colours that wind round them, and the charm on the grip.</param>
/// <param name="Board">Paints a ski.</param>
sealed record SkiSet((string Main, string Second, Charm Charm) Poles, Action<SkiPainter> Board)
{
    /// <summary>Null: there are only skis and poles.</summary>
    public Headgear? Worn { get; init; }

    /// <summary>What she wears on head and hands.</summary>
    /// <param name="Helmet">Its shell, then trim and rim.</param>
    /// <param name="Crest">What grows on the helmet.</param>
    public sealed record Headgear((string Shell, string Trim) Helmet, (string Lens, string Frame) Goggles, FigureLook Gloves,
        Func<Tailor, IEnumerable<Part>> Crest);

    /// <summary>In the order of the shop: the plain pair that everybody has, then the collections.</summary>
    public static readonly SkiSet[] All =
    [
        new(("#FFC94D", "#FFFFFF", Charm.Ball), SkiPictures.Plain),
        new(("#FF8CC0", "#B46CF4", Charm.Heart), SkiPictures.Butterflies)
        {
            Worn = new(("#FF8CC0", "#7A3FD0"), ("#C58CFF", "#FFFFFF"), Knit("#B46CF4", stitch: 0.006f), t =>
            t.Feelers(Patent("#4A2C8C"), Patent("#FFD45C"))),
        },
        new(("#5A9CF0", "#FFFFFF", Charm.Flake), SkiPictures.Ice)
        {
            Worn = new(("#E6FAFF", "#5A9CF0"), ("#8CD8FF", "#FFFFFF"), Sport("#FFFFFF"), t => [t.Crystals(Metal("#A8E4FF"))]),
        },
        new(("#FFFFFF", "#FF8FC0", Charm.Star), SkiPictures.Unicorn)
        {
            Worn = new(("#FFFFFF", "#FF8FC0"), ("#B58BFF", "#FFD04A"), Knit("#FFD04A", stitch: 0.006f), t =>
            t.Horn(Metal("#FFD04A"), Patent("#FFFFFF"))),
        },
        new(("#3F2C96", "#4DF0C0", Charm.Star), SkiPictures.NorthernLights)
        {
            Worn = new(("#2E2A8C", "#4DF0C0"), ("#60F0D0", "#1B1B5E"), Sport("#4DF0C0"), t =>
            t.Comb(Metal("#4DF0C0"), Metal("#38B8F0"), Metal("#F078D8"))),
        },
        new(("#FF86AE", "#FFFFFF", Charm.Paw), SkiPictures.Paws)
        {
            Worn = new(("#FFFFFF", "#FF86AE"), ("#FFB8D0", "#FFFFFF"), Fur("#FFFFFF", 0.005f), t =>
            t.CatEars(Patent("#FFFFFF"), Patent("#FF86AE"))),
        },
        new(("#FF9F2E", "#2E1C2A", Charm.Paw), SkiPictures.Stripes)
        {
            Worn = new(("#FF9F2E", "#2E1C2A"), ("#FFD45C", "#2E1C2A"), Leather("#4A3040"), t =>
            t.RoundEars(Patent("#FF9F2E"), Patent("#FFF0D0"))),
        },
        new(("#D8142C", "#FFF0DC", Charm.Heart), SkiPictures.Knitted)
        {
            Worn = new(("#B0703C", "#FFF0DC"), ("#F04A50", "#FFF0DC"), Knit("#D8142C", stitch: 0.006f), t =>
            [t.Antlers(Patent("#8A5830"))]),
        },
        new(("#5A58D8", "#FFFFFF", Charm.Flake), SkiPictures.LargeFlakes),
        new(("#FF5C7C", "#FFD83E", Charm.Ball), SkiPictures.Rainbow)
        {
            Worn = new(("#FFFFFF", "#F2486E"), ("#FFD83E", "#4A9CF0"),
            Knit("#FFD83E", "#F2486E", Pattern.Stripes, 0.024f, 0.006f), t => [t.Cloud(Patent("#FFFFFF"))]),
        },
        new(("#35C8B8", "#FF8FC0", Charm.Heart), SkiPictures.Scales),
    ];

    /// <summary>Helmets, goggles and gloves are counted from 1, in the order of the shop.</summary>
    public static IEnumerable<Garment> Garments(string kind, string covers, Func<Tailor, Headgear, IEnumerable<Part>> sew) =>
        All.Select(set => set.Worn).OfType<Headgear>()
            .Select((worn, i) => new Garment($"{kind}_{i + 1:D3}", covers, t => sew(t, worn)));
}
