using SnowTown.Art.Making;
using SnowTown.Art.Places.Bathroom;
using SnowTown.Art.Places.Cover;
using SnowTown.Art.Places.Diner;
using SnowTown.Art.Places.Doctor;
using SnowTown.Art.Places.Evening;
using SnowTown.Art.Places.Jump;
using SnowTown.Art.Places.Party;
using SnowTown.Art.Places.Photos;
using SnowTown.Art.Places.Present;
using SnowTown.Art.Places.Props;
using SnowTown.Art.Places.Room;
using SnowTown.Art.Places.Run;
using SnowTown.Art.Places.Salon;
using SnowTown.Art.Places.Sheets;
using SnowTown.Art.Places.Shop;
using SnowTown.Art.Places.Town;

namespace SnowTown.Art.Places;

/// <summary>One pack for each place, so that a change to one doesn't remake the others.</summary>
static class PlaceFamilies
{
    public static Family[] All =>
    [
        Make("cover", CoverPlace.Write),
        Make("town", TownPlace.Write),
        Make("present", PresentPlace.Write),
        Make("props", PropModels.Write),
        Make("run", RunPlaces.Write),
        Make("evening", EveningFamily.Write),
        Make("room", RoomPlace.Write),
        Make("diner", DinerPlace.Write),
        Make("shop", ShopPlace.Write),
        Make("jump", JumpPlace.Write),
        Make("salon", SalonPlace.Write),
        Make("bathroom", BathroomPlace.Write),
        Make("clinic", ClinicPlace.Write),
        Make("party", PartyPlace.Write),
        Make("photos", PhotosPlace.Write),
        Make("friends", Friends.Write),
    ];

    static Family Make(string name, Action<PackWriter> write) =>
        new(name, write) { Sheets = folder => PlaceSheet.Draw(folder, name) };
}
