/*
 * Puts together all the models of the endless run and writes them to a pack. Write makes one album
 * that the landscapes, obstacles, pickups and vehicles in Places share, while the backdrop and the
 * snowmobile each get an album of their own. Single wraps a builder that only adds shapes to a
 * Thing into a place.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>Everything of the endless run: parts of three landscapes, what lies on them, what one rides.</summary>
static class RunPlaces
{
    public static void Write(PackWriter pack)
    {
        var album = new Album("Run")
        {
            Shader = "Curved",
            PuffShader = "Curved Particle",
            GroundPicture = Course.PaintTrack(),
            SkyPicture = Backdrop.PaintSky(),
        };
        // The list in Places is built completely before the loop gets its first entry, so all
        // places exist before anything is written. The shared album follows once, after the last
        // of them.
        foreach (var place in Places(album))
            place.Write(pack);
        album.Write(pack);
        WriteAlone(Backdrop.Make(new Album("Run/Far")), pack);
        // The belt needs a ground picture of its own that repeats, since its coordinates run past
        // 1; the track's picture can't serve for both.
        WriteAlone(Snowmobile.Make(new Album("Run/Rubber")
        {
            Shader = "Curved",
            GroundPicture = Snowmobile.PaintBelt(),
            GroundRepeats = true,
        }), pack);
    }

    static void WriteAlone(Place place, PackWriter pack)
    {
        place.Write(pack);
        place.Album.Write(pack);
    }

    /// <summary>
    /// The names given here are unique within the run, as each becomes a path below Run. The parts
    /// count from 1, and how many there are is told by their own classes.
    /// </summary>
    static IEnumerable<Place> Places(Album album) =>
    [
        StartPart.Make(album),
        .. Enumerable.Range(1, ForestParts.Count).Select(i => ForestParts.Make(i, album)),
        .. Enumerable.Range(1, RockyParts.Count).Select(i => RockyParts.Make(i, album)),
        .. Enumerable.Range(1, VillageParts.Count).Select(i => VillageParts.Make(i, album)),
        .. Obstacles.All.Select(o => Single(o.Name, album, 2.6f, o.Build)),
        Single("Ramp", album, 4, t => Obstacles.AddRamp(t.Mesh)),
        Single("ForestGate", album, 8, t => StartPart.AddGate(t, "skier", Mint.Shade(0.2f))),
        Single("RockyGate", album, 8, t => StartPart.AddGate(t, "jump", Blue)),
        Single("VillageGate", album, 8, t => StartPart.AddGate(t, "hot chocolate", Violet)),
        Single("Coin", album, 0.6f, t => Pickups.AddCoin(t.Mesh)),
        Single("Magnet", album, 0.8f, t => Pickups.AddMagnet(t.Mesh)),
        Single("RocketPickup", album, 0.9f, t => Pickups.AddRocket(t.Mesh)),
        Single("FallingTree", album, 7, t => Bridges.AddTree(t.Mesh)),
        Vehicles.MakeRocketPack(album), Vehicles.MakeSnowPlough(album),
        Bridges.MakePlanks(album), Bridges.MakeIce(album),
    ];

    /// <summary>
    /// One model at the origin. Reach gives its size, and the middle lies at 0.4 of that: the ramp
    /// with reach 4 has it at 1.6.
    /// </summary>
    static Place Single(string name, Album album, float reach, Action<Thing> build)
    {
        var place = new Place($"Run/{name}", album) { Middle = new(0, reach * 0.4f, 0), Reach = reach, LooksAhead = true };
        build(place.Add("Body"));
        return place;
    }
}
