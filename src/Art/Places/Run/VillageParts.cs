/*
 * Builds one numbered stretch of the run through the edge of town as a Place. Make gives the same
 * side function to the ground and to a Border, then hands place and border to helpers that put
 * copies of huts, lamps, people and snowmen. The helpers ask border.Ground for the height below
 * their copies, so the border has to exist before them. The number shifts the noise, the hut
 * colours and some positions by fixed arithmetic.
 */
using SkiaSharp;
using SnowTown.Art.Places.Houses;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>Through the edge of town: huts on both sides, lamps, lights across the track, people who watch.</summary>
static class VillageParts
{
    public const int Count = 3;

    static readonly SKColor[] Walls = [Coral, Sky, Yellow, Pink, Mint, Lilac];

    public static Place Make(int number, Album album)
    {
        var place = new Place($"Run/Village{number}", album) { Middle = new(0, 4, -50), Reach = 62, GlowStrength = 0.55f };
        Course.Sides sides = (x, z) => 0.9f * Noise.Layers(x * 0.07f + number * 5, z * 0.07f) - 0.5f;
        var border = new Border(place, sides, number * 5);
        Course.AddGround(place, sides);
        AddHuts(place, border, number);
        border.AddPines(34, Course.HalfTrack + 13, 34);
        border.AddBushes(12, 3.4f, 6.5f);
        border.AddFences((1, -6), (-1, -34), (1, -62), (-1, -86));
        AddLamps(place, border);
        AddPeople(place, border, number);
        var lights = place.Add("Lights");
        // The strings hang between the lamps of AddLamps: they end at the same x of 6.6, and these
        // z are in its list too, so move both together.
        foreach (var z in new[] { -24f, -52f, -80f })
            lights.AddLights(new(-6.6f, 5.6f, z), new(6.6f, 5.6f, z), 11, 0.75f);
        return place;
    }

    static void AddHuts(Place place, Border border, int number)
    {
        var huts = place.AddCopies("Huts", Roadside.Hut());
        for (var i = 0; i < 12; i++)
        {
            var side = i % 2 * 2 - 1;
            // Even i stand at negative x, odd i at positive x, and i / 2 counts the rows, 17
            // apart. So i = 0 gives z = -4 and i = 1 gives -10, which staggers the two sides; the
            // last pair stands at -89 and -95.
            var (x, z) = (side * (13.2f + (i + number) % 3 * 1.6f), -7f - i / 2 * 17 - side * 3);
            huts.Put(x, border.Ground(x, z) - 0.2f, z, -side * (62 + (i * 31 + number * 17) % 40),
                1.1f + 0.15f * ((i + number) % 3), 1, Walls[(i + number * 2) % 6].Tint(0.4f));
            huts.Glow(x - side * 3, border.Ground(x, z) + 1.6f, z, 1.8f, Lamplight, 0.3f);
        }
    }

    static void AddLamps(Place place, Border border)
    {
        var lamps = place.AddCopies("Lamps", Roadside.StreetLamp());
        foreach (var z in new[] { -10f, -24f, -38f, -52f, -66f, -80f, -94f })
            foreach (var side in new[] { -1f, 1f })
            {
                var x = side * 6.6f;
                lamps.Put(x, border.Ground(x, z) - 0.1f, z, 0, 1.25f);
                lamps.Glow(x, border.Ground(x, z) + 4.1f, z, 1.2f, Lamplight.Mix(Amber, 0.25f));
            }
    }

    /// <summary>They stand behind the fences and look at the track.</summary>
    static void AddPeople(Place place, Border border, int number)
    {
        var people = place.AddCopies("People", Villager.Skating());
        for (var i = 0; i < 8; i++)
        {
            // An odd number swaps the sides on which they stand.
            var side = (i + number) % 2 * 2 - 1;
            var (x, z) = (side * (7.6f + i % 3 * 0.5f), -9f - i * 11.4f);
            people.Put(x, border.Ground(x, z) - 0.05f, z, -side * (60 + i * 11 % 40), 0.95f, 1, Walls[i % 6]);
        }
        var snowmen = place.AddCopies("Snowmen", Snowman.Make(Snowman.Far));
        foreach (var (x, z) in new[] { (8.6f, -30f - number * 5), (-8.4f, -72f + number * 4) })
            snowmen.Put(x, border.Ground(x, z) - 0.1f, z, -MathF.Sign(x) * 50, 0.95f);
    }
}
