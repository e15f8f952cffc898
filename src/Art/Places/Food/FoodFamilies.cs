using System.IO;
using SnowTown.Art.Making;
using SnowTown.Art.Places.Food.Banana;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Food.Cocoa;
using SnowTown.Art.Places.Food.Oatmeal;
using SnowTown.Art.Places.Food.Pizza;
using SnowTown.Art.Places.Food.Salad;
using SnowTown.Art.Wardrobe.Sheets;

namespace SnowTown.Art.Places.Food;

/// <summary>One pack for each dish: its models, and photographs of them for the menu.</summary>
static class FoodFamilies
{
    public static readonly Family[] All =
    [
        Make("oatmeal", OatmealDish.Write, OatmealDish.Photos),
        Make("banana", BananaDish.Write, BananaDish.Photos),
        Make("chocolate", ChocolateDish.Write, ChocolateDish.Photos),
        Make("pizza", PizzaDish.Write, PizzaDish.Photos),
        Make("salad", SaladDish.Write, SaladDish.Photos),
    ];

    static Family Make(string name, Action<PackWriter> write, FoodPhoto[] photos) => new(name,
        pack =>
        {
            write(pack);
            FoodPhoto.Take(pack, photos);
        })
    {
        Sheets = folder => DrawSheet(folder, name),
    };

    static void DrawSheet(string folder, string name)
    {
        var pack = Pack.Open(Path.Combine(AppContext.BaseDirectory, "content", name + ".pack"));
        ContactSheet.Save(Path.Combine(folder, name + ".png"), 5, [.. pack.Entries.Where(e => e.Type == typeof(Texture)).Select(e => e.Path)
            .Order(StringComparer.Ordinal).Select(path => (Path.GetFileName(path), (Texture)pack.Read(path, typeof(Texture))!))]);
    }
}
