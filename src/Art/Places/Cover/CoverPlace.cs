using SkiaSharp;
using SnowTown.Art.Places.Houses;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Cover;

/// <summary>The town square at blue hour: lit windows around the ice rink, seen by someone who has just arrived.</summary>
static class CoverPlace
{
    const float Width = 110, Depth = 110, Middle = 0.7f;

    static readonly Vector3 RinkPlace = new(-1.6f, 0, -5);

    static readonly (string Name, float X, float Z, float Turn, Action<Thing> Build)[] Houses =
    [
        ("DressShop", -17.5f, -5, 34, DressShop.Build), ("Restaurant", -9.2f, -14.5f, 14, Restaurant.Build),
        ("PartyHall", 1.6f, -19f, 0, PartyHall.Build),
        ("Spa", 11.5f, -13.5f, -14, Spa.Build), ("SkiShop", 19.5f, -4, -34, SkiShop.Build),
    ];

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/Cover") { Middle = new(0, 3, -8), Reach = 34 };
        foreach (var (name, x, z, turn, build) in Houses)
            build(place.Add(name, x, 0, z, turn));
        AddRink(place);
        AddGround(place);
        AddTrees(place);
        AddLamps(place);
        AddFarAway(place);
        AddFootprints(place);
        place.AddCopies("Snowman", Snowman.Make(), 0.38f, Height(0.38f, 21.2f) - 0.04f, 21.2f, 10, 0.33f);
        place.Mark("Girl", 1.12f, Height(1.12f, 22.9f) - 0.02f, 22.9f, -6);
        place.Album.SkyPicture = PaintSky();
        place.Write(pack);
        place.Album.Write(pack);
    }

    /// <summary>Flat in the town, hilly around it; she stands on the knoll where the road comes in.</summary>
    static float Height(float x, float z)
    {
        var knoll = Ease.Smooth.At((z - 9 - 0.02f * x * x) / 10);
        var outside = Math.Clamp((Math.Abs(x) + Math.Max(0, -z - 20) - 22) / 16, 0, 1);
        return 3.4f * knoll + 3.4f * Noise.Layers(x * 0.07f + 4, z * 0.07f) * outside;
    }

    static void AddRink(Place place)
    {
        Rink.Build(place.Add("Rink", RinkPlace.X, 0, RinkPlace.Z).Mesh, 4.4f);
        FestiveTree.Build(place.Add("FestiveTree", RinkPlace.X, 0.1f, RinkPlace.Z, 0, 0.78f));
        var lights = place.Add("Lights");
        lights.AddLights(new(-7.5f, 3.6f, 0.5f), new(-1.6f, 5.4f, -5), 11, 0.7f);
        lights.AddLights(new(-1.6f, 5.4f, -5), new(6.4f, 3.6f, 0.5f), 13, 0.8f);
        // Turned about the middle of the rink, they circle.
        var skater = Villager.Skating();
        place.AddCopies("Skater1", skater, RinkPlace.X, 0.1f, RinkPlace.Z, 55).Put(0, 0, 2.8f, 75, 0.95f, 1, Yellow);
        place.AddCopies("Skater2", skater, RinkPlace.X, 0.1f, RinkPlace.Z, -50).Put(0, 0, 3.3f, 80, 0.85f, 1, Mint);
    }

    static void AddGround(Place place)
    {
        place.Album.GroundPicture = new StreetPainter(Width, Depth, Middle)
        {
            Streets =
            [
                [new(0.5f, 16), new(-2, 10), new(-1, 2)], [new(-13, 0), new(-1, 3), new(14, 0)],
                [new(-7, -9), new(-5, 0)], [new(2, -12), new(3, 0)], [new(10, -8), new(5, 0)], .. Houses.Select(Path),
            ],
            Square = new(RinkPlace.X, RinkPlace.Z),
        }.Paint();
        var ground = place.Add("Ground", material: Album.Ground).Mesh;
        ground.With(White, new Finish(0, 0, 1, 1)).Paint = SnowField.Drift;
        ground.Surface(64, 64, (u, v) =>
        {
            var (x, z) = ((u - 0.5f) * Width, (v - Middle) * Depth);
            return new Vector3(x, Height(x, z), z);
        }, facing: Vector3.UnitY, withUv: true);
    }

    /// <summary>From a door to the street.</summary>
    static Vector2[] Path((string Name, float X, float Z, float Turn, Action<Thing> Build) house)
    {
        var ahead = SolidMesh.Around(house.Turn * MathF.PI / 180, 1, 0);
        var (door, way) = (new Vector2(house.X, house.Z), new Vector2(ahead.X, ahead.Z));
        return [door + way * 3, door + way * 7.5f];
    }

    static void AddTrees(Place place)
    {
        var near = place.AddCopies("NearPines", Pines.Near());
        foreach (var (x, z, size) in new[]
        {
            (-23, 3, 1.2f), (-25, 9, 1.5f), (25, 4, 1.3f), (-16, -13, 1.2f), (-3.4f, -22, 1.2f), (7, -21, 1.2f),
            (17.5f, -14, 1.3f), (-10.5f, 15.5f, 0.85f), (-13, 18, 1.1f),
        })
            near.Put(x, Height(x, z) - 0.2f, z, x * 31, size);

        var far = place.AddCopies("FarPines", Pines.Far());
        var chance = new Random(5);
        for (var tries = 0; tries < 500 && far.Copies.Count < 90; tries++)
        {
            var (x, z) = ((chance.NextSingle() - 0.5f) * 95, -20 - chance.NextSingle() * 40);
            if (!Houses.Any(h => Vector2.Distance(new(h.X, h.Z), new(x, z)) < 7))
                far.Put(x, Height(x, z) - 0.2f, z, chance.Next(360), 1 + 0.8f * chance.NextSingle(),
                    1 + 0.3f * chance.NextSingle());
        }
    }

    static void AddLamps(Place place)
    {
        var lamps = place.AddCopies("Lamps", Roadside.StreetLamp());
        foreach (var (x, z) in new[] { (-7.5f, 0.5f), (6.4f, 0.5f), (-4.6f, -10f), (6.8f, -9f) })
        {
            lamps.Put(x, Height(x, z), z);
            foreach (var (size, strength) in new[] { (0.9f, 0.5f), (2.6f, 0.25f) })
                lamps.Glow(x, Height(x, z) + 3.3f, z, size, Lamplight.Mix(Amber, 0.25f), strength);
        }
    }

    /// <summary>She came out of the town to greet whoever arrives.</summary>
    static void AddFootprints(Place place)
    {
        var print = new SolidMesh().With(SnowShade.Mix(Lilac, 0.12f));
        print.Surface(10, 2, (u, v) =>
            SolidMesh.Around(u * MathF.Tau, v, v < 1 ? 0 : 0.012f) * new Vector3(0.075f, 1, 0.15f), wrap: true,
                facing: Vector3.UnitY);
        var prints = place.AddCopies("Footprints", print);
        for (var i = 0; i < 13; i++)
        {
            var way = i / 16f;
            var (x, z) = (1.25f + 1.9f * MathF.Sin(way * 2.2f) + (i % 2 - 0.5f) * 0.3f, 22.4f - 8 * way);
            prints.Put(x, Height(x, z) + 0.025f, z, -25 * MathF.Cos(way * 2.2f));
        }
    }

    static void AddFarAway(Place place)
    {
        var far = place.Add("Mountains").Mesh;
        for (var i = 0; i < 8; i++)
            Mountains.Add(far, -150 + i * 42, -4, -120 - i % 3 * 26, 40 + i % 2 * 12, 15 + i * 37 % 15, i + 3);
        Mountains.AddWoodedHill(far, -38, -1, -72, 90, 9, 2);
        Mountains.AddWoodedHill(far, 44, -1, -78, 100, 10, 5);
    }

    /// <summary>Deep blue above, the last pink behind the mountains, first stars.</summary>
    static SKBitmap PaintSky()
    {
        var dusk = new SkyPainter(Blue.Mix(Violet, 0.55f).Shade(0.45f), Violet.Mix(Blue, 0.3f).Tint(0.12f), Pink.Mix(Amber, 0.25f)
            .Tint(0.25f))
        {
            Zoom = 3,
            Clouds = 0,
            ToSun = new(-0.12f, 0, -1),
        };
        return dusk.Paint(new Stars(420, Seed: 12) { Lowest = 373 }.Paint);
    }
}
