/*
 * Assembles the place and writes it into the pack. Write adds the ground, then the in-run,
 * stadium, board and slope things of each hill, then woods, village, balloons and far scenery.
 * Houses and huts ask JumpGround.Height for their footing, so they follow the terrain when it
 * changes. The noon sky goes with the album, while the golden and evening skies go into the pack
 * as textures with names of their own.
 */
using SkiaSharp;
using SnowTown.Art.Places.Houses;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Jump;

/// <summary>The jump arena: three hills side by side, each higher than the one before, above one valley with a village.</summary>
static class JumpPlace
{
    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/Jump") { Middle = new(0, 40, 120), Reach = 190, GlowStrength = 0.6f };
        JumpGround.Add(place);
        foreach (var hill in JumpHill.All)
            AddHill(place, hill);
        SlopeThings.AddWoods(place);
        AddVillage(place);
        Balloons.Add(place);
        AddFar(place);
        // Has to be set before the album is written below.
        place.Album.SkyPicture = JumpSkies.Noon();
        place.Write(pack);
        place.Album.Write(pack);
        pack.Add("Places/Jump/GoldenSky", Texture.From(JumpSkies.Golden(), repeat: true));
        pack.Add("Places/Jump/EveningSky", Texture.From(JumpSkies.Evening(), repeat: true));
    }

    static void AddHill(Place place, JumpHill hill)
    {
        // Standing at TableHeight puts the table's end at y = 0, from which InRun measures its
        // heights.
        InRun.Add(place.Add(hill.Name + "InRun", hill.X, hill.TableHeight), hill);
        Stadium.Add(place, hill);
        Stadium.AddBoard(place, hill, Array.IndexOf(JumpHill.All, hill) + 1);
        SlopeThings.Add(place, hill);
        place.Mark(hill.Name + "Hill", hill.X, hill.TableHeight, 0);
    }

    static void AddVillage(Place place)
    {
        (string, SKColor)[] signs = [("skis", Coral), ("hot chocolate", Lilac), ("pizza", Mint), ("dress", Sky), ("star", Amber)];
        for (var i = 0; i < signs.Length; i++)
        {
            // The remainder staggers the row: z runs 312, 324, 318, 312, 324 while x goes from -92
            // to 92.
            var (x, z) = (-92 + i * 46f, 312 + i * 5 % 3 * 6f);
            new Chalet(Cream, WoodDark, signs[i].Item2, Pink, signs[i].Item1, i)
                .Build(place.Add($"House{i}", x, JumpGround.Height(x, z), z, 180 - x * 0.3f, 1.7f));
        }
        var huts = place.AddCopies("Huts", Roadside.Hut());
        for (var i = 0; i < 12; i++)
        {
            var (x, z) = (-118 + i * 21f, 300 + i * 7 % 5 * 7f);
            // Keeps the line of each hill free. Six of the twelve huts stay, at x = -118, -97,
            // -34, 29, 92 and 113; the one at 50 goes, as it is exactly 14 from the large hill.
            if (JumpHill.All.All(hill => Math.Abs(hill.X - x) > 14))
                huts.Put(x, JumpGround.Height(x, z), z, 180 + i * 37 % 60 - 30, 1.3f, 1,
                    signs[i % signs.Length].Item2.Tint(0.35f));
        }
    }

    static void AddFar(Place place)
    {
        var far = place.Add("Mountains").Mesh;
        far.With(White, Finish.Snow)
            .Surface(30, 16, (u, v) => new(u * 3000 - 1500, -6, v * 1440 - 800), facing: Vector3.UnitY);   // the valley's floor
        for (var i = 0; i < 12; i++)
            Mountains.Add(far, -420 + i * 76, -14, 470 + i % 3 * 45, 95 + i % 3 * 22, 70 + i * 31 % 52, i + 40);
        for (var i = 0; i < 5; i++)
            Mountains.AddWoodedHill(far, -260 + i * 130, -4, 372 + i % 2 * 14, 190, 24 + i * 7 % 9, i);
        // These close the view uphill, well beyond the ground's end at z = -70.
        for (var i = 0; i < 5; i++)
            Mountains.Add(far, -260 + i * 130, 0, -230 - i % 2 * 40, 100, 110 + i * 17 % 40 + i * 8, i + 60);
    }
}
