/*
 * Assembles a winter town as one Place, with its ground and sky pictures kept in the place's
 * album. Make sets the houses and the tree, calls the helpers for ground, pines and lamps, and
 * adds mountains behind. Height is the shared rule: the ground surface and the things standing on
 * it take their y from it, so a change to its shape moves them together. The caller must write
 * both the place and its album.
 */
using SnowTown.Art.Places.Houses;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Evening;

/// <summary>
/// The valley at nightfall, seen from the last hill: lit windows below, northern lights above. The picture leaves its sky to a
/// title and the snow in front to a loading bar.
/// </summary>
static class EveningPlace
{
    static readonly (float X, float Z, float Turn, Chalet House)[] Houses =
    [
        (-19, -10, 32, new(Coral.Tint(0.2f), White, Rose, Pink, "heart", 1)),
        (-9.5f, -17, 16, new(Sky.Tint(0.2f), White, Blue, Yellow, "snowflake", 4)),
        (0.5f, -20, 0, new(Yellow.Tint(0.2f), WoodDark, Coral, Coral, "star", 6)),
        (10.5f, -17, -16, new(Pink.Tint(0.3f), White, Violet, Pink, "gift", 9)),
        (20, -10, -32, new(Mint.Tint(0.3f), White, Mint.Shade(0.25f), Mint, "hot chocolate", 3)),
    ];

    public static Place Make()
    {
        var place = new Place("Places/Evening") { Middle = new(0, 3, -4), Reach = 44 };
        for (var i = 0; i < Houses.Length; i++)
        {
            var (x, z, turn, house) = Houses[i];
            var thing = place.Add($"House{i + 1}", x, Height(x, z), z, turn);
            house.Build(thing);
            thing.AddChimney(2.2f, 5.4f, 0.2f, Coral.Shade(0.2f));
            thing.Glow(0, 2, 5, 5, Amber, 0.16f);
        }
        FestiveTree.Build(place.Add("FestiveTree", -4.9f, Height(-4.9f, -7), -7, 0, 0.8f));
        AddGround(place);
        AddTrees(place);
        AddLamps(place);
        var far = place.Add("Mountains").Mesh;
        // The remainders vary the peaks without a random generator: depth cycles through -130,
        // -156 and -182, and i * 37 % 19 adds 0, 18, 17 and so on to 22.
        for (var i = 0; i < 9; i++)
            Mountains.Add(far, -170 + i * 42, -6, -130 - i % 3 * 26, 42 + i % 2 * 12, 22 + i * 37 % 19, i + 13);
        Mountains.AddWoodedHill(far, -48, -2, -62, 92, 9, 4);
        Mountains.AddWoodedHill(far, 50, -2, -66, 100, 10, 8);
        place.Album.SkyPicture = NorthernLights.Paint();
        return place;
    }

    /// <summary>A bowl with the town in it; we stand on its rim.</summary>
    static float Height(float x, float z)
    {
        // Where the sine is zero the slope starts at z 2 and ends at z 23, 7 higher; the sine
        // shifts that line by up to 2.4, so the rim is not straight.
        var rim = Ease.Smooth.At((z - 2 - 2.4f * MathF.Sin(x * 0.11f + 0.6f)) / 21);
        // Zero inside the town, then rising at the sides and far behind: at x 31, z -5 it is (31 -
        // 26) / 20 = 0.25.
        var outside = Math.Clamp((Math.Abs(x) + Math.Max(0, -z - 24) - 26) / 20, 0, 1);
        return 7 * rim + (4 + 3 * Noise.Layers(x * 0.07f + 9, z * 0.07f)) * outside + 0.5f
            * Noise.Layers(x * 0.09f, z * 0.09f + 5);
    }

    static void AddGround(Place place)
    {
        const float width = 130, depth = 110;
        // The painter gets the same width, depth and 0.66 as the surface below; change them
        // together, or the streets no longer meet the houses. Each house adds a path towards the
        // middle, as from (-19, -10) to (-13.3, -5.5).
        place.Album.GroundPicture = new StreetPainter(width, depth, 0.66f)
        {
            Streets =
            [
                [new(1, 6), new(0.5f, -2)], [new(-24, -2), new(-10, -7), new(0.5f, -9), new(11, -7), new(25, -2)],
                .. Houses.Select(h => new[] { new Vector2(h.X, h.Z), new Vector2(h.X * 0.7f, h.Z * 0.55f) }),
            ],
            Square = new(0.5f, -6),
        }.Paint();
        var ground = place.Add("Ground", material: Album.Ground).Mesh;
        ground.With(White, new Finish(0, 0, 1, 1)).Paint = SnowField.Drift;
        ground.Surface(90, 80, (u, v) =>
        {
            // z runs from -72.6 to 37.4, which takes in the farthest pines at -67 and the camera
            // at 37.
            var (x, z) = ((u - 0.5f) * width, (v - 0.66f) * depth);
            return new Vector3(x, Height(x, z), z);
        }, facing: Vector3.UnitY, withUv: true);
    }

    static void AddTrees(Place place)
    {
        var near = place.AddCopies("NearPines", Pines.Near());
        foreach (var (x, z, size) in new[]
        {
            (-17.5f, 21f, 1.5f), (-22f, 18f, 2.0f), (-25f, 12f, 1.9f), (-20f, 8f, 1.4f), (-28f, 3f, 1.8f), (18f, 21.5f, 1.4f),
            (22.5f, 18f, 2.1f),
            (26f, 12f, 1.8f), (20.5f, 8f, 1.3f), (29f, 4f, 1.8f), (-14f, 24f, 0.9f), (14.8f, 24.4f, 1.0f), (-31f, -5f, 1.7f),
            (31f, -5f, 1.6f),
        })
            near.Put(x, Height(x, z) - 0.3f, z, x * 37, size);
        var far = place.AddCopies("FarPines", Pines.Middle());
        // The fixed seed repeats the same wood. The draws come in a set order, so one more draw in
        // the loop would move the later trees.
        var chance = new Random(3);
        for (var i = 0; i < 110; i++)
        {
            var (x, z) = ((chance.NextSingle() - 0.5f) * 110, -27 - chance.NextSingle() * 40);
            far.Put(x, Height(x, z) - 0.2f, z, chance.Next(360), 1 + 0.8f * chance.NextSingle(), 1 + 0.3f * chance.NextSingle());
        }
    }

    static void AddLamps(Place place)
    {
        var lamps = place.AddCopies("Lamps", Roadside.StreetLamp());
        foreach (var (x, z) in new[] { (-7f, -1f), (8f, -1f), (-14f, -4.5f), (15f, -4.5f), (6f, -12f) })
        {
            lamps.Put(x, Height(x, z), z);
            lamps.Glow(x, Height(x, z) + 3.3f, z, 1.0f, Lamplight.Mix(Amber, 0.25f));
            lamps.Glow(x, Height(x, z) + 3.0f, z, 3.2f, Lamplight.Mix(Amber, 0.25f), 0.25f);
        }
    }
}
