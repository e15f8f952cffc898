/*
 * Lists the dishes' packs, each made from a dish's Write and its Photos, which are read once when
 * All is set up.
 */
using SnowTown.Art.Making;
using SnowTown.Art.Places.Food.Banana;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Food.Cocoa;
using SnowTown.Art.Places.Food.Oatmeal;
using SnowTown.Art.Places.Food.Pizza;
using SnowTown.Art.Places.Food.Salad;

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
            // The models go into the pack before the photographs, since a photo names its servings
            // by the models' names.
            write(pack);
            FoodPhoto.Take(pack, photos);
        })
    {
        Sheets = folder => ContactSheet.OfPack(folder, name, columns: 5),
    };
}
