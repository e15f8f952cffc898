/*
 * Turns the prop builders into places named Props/..., each with a "Body" thing, and writes them
 * with one shared album. Places builds the whole list before Write stores the first of them; the
 * album follows last, when nothing can be added to it any more.
 */
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Props;

/// <summary>Small things as templates of their own: <c>Props/Cup</c>. What a hand can take has a part "Hold".</summary>
static class PropModels
{
    public static void Write(PackWriter pack)
    {
        var album = new Album("Props", atlasSide: 64);
        foreach (var place in Places(album))
            place.Write(pack);
        album.Write(pack);
    }

    static IEnumerable<Place> Places(Album album)
    {
        var cup = Single("Cup", 0.1f, thing => Tableware.AddCup(thing.Mesh, Rose));
        // Cup and bottle have their origin at the foot, so the mark tells where to grip them; the
        // models of InTheHand already have their origin at the grip.
        cup.Mark("Hold", 0, 0.045f, 0);
        var bottle = Single("Bottle", 0.2f, thing => Tableware.AddBottle(thing.Mesh, Mint, Violet));
        bottle.Mark("Hold", 0, 0.06f, 0);
        var flag = Single("Flag", 0.5f, thing => InTheHand.AddStick(thing.Mesh, WoodLight, 0.12f, 0.4f));
        // The cloth is a thing apart from the stick, so it can move alone. It hangs from 0.39 down
        // to 0.24, just under the stick's end at 0.4.
        Hanging.AddFlag(flag.Add("Cloth", 0, 0.39f).Mesh, Coral, 0.24f, 0.15f);
        return
        [
            cup, bottle, flag,
            Single("Bowl", 0.12f, thing => Tableware.AddBowl(thing.Mesh, Sky)),
            Single("Tray", 0.3f, thing => Tableware.AddTray(thing.Mesh, Lilac)),
            Single("Lamp", 0.8f, thing => Hanging.AddLamp(thing, Coral)),
            Single("Brush", 0.12f, thing => InTheHand.AddBrush(thing.Mesh, Violet, Pink)),
            Single("Spoon", 0.12f, thing => InTheHand.AddSpoon(thing.Mesh, Stone.Tint(0.5f))),
            Single("Snowman", 1.6f, thing => thing.Mesh.Append(Snowman.Make())),
            Single("Phone", 0.1f, thing => InTheHand.AddPhone(thing.Mesh, Pink)),
        ];

        // Runs build at once, so the body is complete when the place comes back and marks or
        // further things can be added.
        Place Single(string name, float reach, Action<Thing> build)
        {
            var place = new Place($"Props/{name}", album) { Reach = reach };
            build(place.Add("Body"));
            return place;
        }
    }
}
