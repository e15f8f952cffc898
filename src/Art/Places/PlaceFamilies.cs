using SnowTown.Art.Making;
using SnowTown.Art.Places.Cover;
using SnowTown.Art.Places.Evening;
using SnowTown.Art.Places.Jump;
using SnowTown.Art.Places.Present;
using SnowTown.Art.Places.Props;
using SnowTown.Art.Places.Room;
using SnowTown.Art.Places.Run;
using SnowTown.Art.Places.Shop;
using SnowTown.Art.Places.Sheets;
using SnowTown.Art.Places.Town;

namespace SnowTown.Art.Places;

/// <summary>One pack for each place, so that a change to one doesn't remake the others.</summary>
static class PlaceFamilies
{
    static readonly string[] Shared = ["Art/Places/Modelling", "Art/Places/Winter", "Art/Places/Houses", "Look/Palette.cs",
        "Look/Icons"];

    public static readonly Family[] All =
    [
        Make("cover", CoverPlace.Write),
        Make("town", TownPlace.Write),
        Make("present", PresentPlace.Write),
        Make("props", PropModels.Write),
        Make("run", RunPlaces.Write),
        Make("evening", EveningFamily.Write),
        Make("room", RoomPlace.Write, "Art/Places/Indoors"),
        Make("shop", ShopPlace.Write, "Art/Places/Indoors", "Art/Figures", "Art/Geometry", "Art/Wardrobe"),
        Make("jump", JumpPlace.Write, "Art/Places/Run", "Look/Hills"),
    ];

    static Family Make(string name, Action<PackWriter> write, params string[] more) =>
        new(name, [$"Art/Places/{char.ToUpperInvariant(name[0])}{name[1..]}", .. Shared, .. more], write)
        {
            Sheets = folder => PlaceSheet.Draw(folder, name),
        };
}
