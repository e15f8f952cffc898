using System.Threading.Tasks;
using SkiaSharp;
using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Making;
using SnowTown.Art.Wardrobe.Sheets;

namespace SnowTown.Art.Wardrobe;

/// <summary>Girls and everything they wear, as the game looks it up.</summary>
static class FigureFamilies
{
    static readonly string[] Sources = ["Art/Figures", "Art/Geometry", "Art/Wardrobe"];

    public static readonly Family[] All =
    [
        new("girls", Sources, Girls) { Sheets = FigureSheets.Girls },
        new("clothes", Sources, Clothes) { Sheets = FigureSheets.Outfits },
        new("hair", Sources, Hair) { Sheets = FigureSheets.Portraits },
        new("outfits", Sources, OutfitLists.Write),
        IconFamily.Family,
    ];

    static readonly SKColor Rosy = new(0xF4, 0x70, 0x7E, 0x40);

    static readonly (string Name, Func<Texture> Paint)[] Faces =
    [
        ("skin", () => FacePainter.Skin(1024)),
        ("clear", () => new Texture(4, 4)),
        ("blush", () => FacePainter.Cheeks(Rosy, freckles: false)),
        ("freckles", () => FacePainter.Cheeks(Rosy, freckles: true)),
    ];

    static void Girls(PackWriter pack)
    {
        var shelf = new Shelf(pack);
        shelf.AddSkeleton();
        Parallel.ForEach(Nature.All, item => shelf.AddNature(item));
        Parallel.For(0, Nature.BrowCount, i => shelf.AddBrow(i));
        foreach (var (name, paint) in Faces)
            pack.Add("texture/face/" + name, paint());
    }

    static void Clothes(PackWriter pack)
    {
        var shelf = new Shelf(pack);
        Parallel.ForEach(Garment.All, garment => shelf.AddGarment(garment));
        for (var i = 0; i < SkiGear.Designs.Length; i++)
            shelf.AddGear(i);
    }

    static void Hair(PackWriter pack)
    {
        var shelf = new Shelf(pack);
        Parallel.ForEach(Hairdos.All, hairdo => shelf.AddHair(hairdo));
    }
}
