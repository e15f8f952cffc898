using System.Threading.Tasks;
using SnowTown.Art.Making;

namespace SnowTown.Art.Wardrobe;

/// <summary>Girls and everything they wear, as the game looks it up.</summary>
static class FigureFamilies
{
    static readonly string[] Sources = ["Art/Figures", "Art/Geometry", "Art/Wardrobe"];

    public static readonly Family[] All =
    [
        new("girls", Sources, Girls),
        new("clothes", Sources, Clothes),
        new("hair", Sources, Hair),
    ];

    static void Girls(PackWriter pack)
    {
        var shelf = new Shelf(pack);
        shelf.AddSkeleton();
        Parallel.ForEach(Nature.All, item => shelf.AddNature(item));
        Parallel.For(0, Nature.BrowCount, i => shelf.AddBrow(i));
    }

    static void Clothes(PackWriter pack)
    {
        var shelf = new Shelf(pack);
        Parallel.ForEach((Garment[])[.. Tops.All, .. Bottoms.All, .. Shoes.All], garment => shelf.AddGarment(garment));
    }

    static void Hair(PackWriter pack)
    {
        var shelf = new Shelf(pack);
        Parallel.ForEach(Hairdos.All, hairdo => shelf.AddHair(hairdo));
    }
}
