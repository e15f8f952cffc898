/*
 * Builds the numbered mountain parts of the run. Odd numbers get whole ground and an arch, even
 * ones a crevasse, and the test IsFree made from that choice is passed on to keep pines, boulders
 * and ice out of the gap. One height function shapes the ground and tells the Border how high
 * things stand. The walls, the arch and its snow are surfaces computed from two parameters between
 * 0 and 1, roughened by noise that depends on the number.
 */
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>High in the mountains: walls of blue rock, arches over the track, towers of ice.</summary>
static class RockyParts
{
    public const int Count = 5;
    /// <summary>
    /// Height of the middle line of the stone arch, before AddArch sinks it all by 0.4.
    /// </summary>
    const float ArchHeight = 13;

    /// <summary>Those without an arch are broken in two.</summary>
    static bool HasCrevasse(int number) => number % 2 == 0;

    public static Place Make(int number, Album album)
    {
        var place = new Place($"Run/Rocky{number}", album) { Middle = new(0, 4, -50), Reach = 62, GlowStrength = 0.6f };
        // Gentle bumps that differ by number; beyond 12 from the middle the ground also rises by
        // 0.08 per metre.
        Course.Sides sides = (x, z) =>
            1.6f * Noise.Layers(x * 0.1f + number * 9, z * 0.1f) + 0.08f * Math.Max(0, Math.Abs(x) - 12);
        var border = new Border(place, sides, number * 11);
        var isBroken = HasCrevasse(number);
        if (isBroken)
            new Crevasse(sides, number).Build(place);
        else
            Course.AddGround(place, sides);
        // Takes includes a margin around the crevasse, so things near its edge are left out too.
        // In whole parts every spot is free.
        bool IsFree(float x, float z) => !isBroken || !Crevasse.Takes(x, z);
        AddWalls(place, number);
        border.AddPines(10, Course.HalfTrack + 2.4f, Course.HalfTrack + 3.2f, IsFree);
        border.AddFlags(24);
        AddBoulders(place, border, number, IsFree);
        // The arch moves on with the number: -40, -52 and -64 for 1, 3 and 5.
        if (number % 2 == 1)
            AddArch(place.Add("Arch", z: -34 - number * 6).Mesh, number);
        // Both broken parts have ice, and of those with an arch only the last.
        if (number is 2 or 4 or 5)
            AddIce(place, border, number, IsFree);
        return place;
    }

    /// <summary>
    /// Walls of rock on both sides with snow on their shoulders; they sink into the ground towards the ends of the part.
    /// </summary>
    static void AddWalls(Place place, int number)
    {
        const int columns = 34;
        foreach (var side in new[] { -1f, 1f })
        {
            var mesh = place.Add(side < 0 ? "LeftWall" : "RightWall").Mesh;
            // Stone is shaded most at the ground, up to a height of 4.4, and takes on the colour
            // of snow towards 10.
            mesh.With(Stone).Paint = p => Stone.Mix(Blue, 0.25f).Mix(Lilac, 0.3f).Mix(SnowShade, Math.Clamp(p.Y * 0.03f, 0, 0.3f))
                .Shade(Math.Clamp(0.22f - p.Y * 0.05f, 0, 0.22f));
            mesh.Surface(columns, 5, Face, facing: new(-side, 0.2f, 0));
            mesh.With(Snow, Finish.Snow).Surface(columns, 4, Shoulder, facing: new(-side * 0.3f, 1, 0));

            // A point of the rock face: u runs along the track, up from the foot to the top.
            // Shoulder calls it as well, so the snow follows each change of the rock.
            Vector3 Face(float u, float up)
            {
                // Is 0 at both ends of the part and 1 in the middle; height and crags are
                // multiplied by it. Max is needed because the sine of pi comes out slightly below
                // 0 as a float, and its power would be NaN.
                var end = MathF.Pow(Math.Max(0, MathF.Sin(u * MathF.PI)), 0.4f);
                var crag = 2.6f * Noise.At(u * 27 + side * 9, up * 2.2f + number) * end;
                var high = (6 + 7.5f * Noise.Layers(u * 9 + number * 5, side * 3 + 4)) * end;
                // Towards the ends the wall also moves outwards by up to 4, and its top sinks to
                // -0.6.
                return new Vector3(side * (10.6f + 2.2f * up - crag + 4 * (1 - end)), -0.6f + high * up,
                    -3 - (Course.Length - 6) * u);
            }

            // Snow on the wall in five rows: the lower lip, an overhang towards the track, the
            // rounded top, the slope behind it and a far edge at x = 26.
            Vector3 Shoulder(float u, float over)
            {
                // The first two rows follow an uneven line between 0.7 and 0.9 of the height; the
                // sine moves on by 2.4 for each column, so neighbours differ. The rest start near
                // the top.
                var edge = Face(u, over < 0.3f ? 0.80f + 0.1f * MathF.Sin(u * columns * 2.4f) : 0.98f);
                // Picks the row by number. This relies on the 4 steps given to Surface above; with
                // another count the rows no longer match the cases.
                return (int)MathF.Round(over * 4) switch
                {
                    0 => edge - new Vector3(side * 0.12f, 0.1f, 0),
                    1 => edge + new Vector3(-side * 0.4f, 0, 0),
                    2 => edge + new Vector3(side * 0.2f, 0.7f, 0),
                    3 => edge + new Vector3(side * 3, 0.9f, 0),
                    _ => new Vector3(side * 26, edge.Y * 0.7f, edge.Z),
                };
            }
        }
    }

    static void AddBoulders(Place place, Border border, int number, Func<float, float, bool> isFree)
    {
        var boulders = place.AddCopies("Boulders", SnowField.Rock(number, 9));
        for (var i = 0; i < 9; i++)
        {
            // Sides alternate, and the distance from the middle goes through 6.9, 7.5, 8.1, 7.2
            // and 7.8. In a broken part the spots at -57.5 and -67.8 fall to the crevasse, so 7 of
            // 9 remain.
            var (x, z) = ((i % 2 * 2 - 1) * (6.9f + i * 37 % 5 * 0.3f), -6f - i * 10.3f);
            if (isFree(x, z))
                boulders.Put(x, border.Ground(x, z) - 0.15f, z, i * 77, 1.1f + 0.3f * (i % 3));
        }
    }

    /// <summary>
    /// A natural bridge of stone over all lanes, with snow on top and icicles below; high enough for somebody who flies.
    /// </summary>
    static void AddArch(SolidMesh mesh, int seed)
    {
        mesh.With(Stone).Paint = p => Stone.Mix(Blue, 0.22f).Mix(Lilac, 0.3f).Shade(Math.Clamp(0.3f - p.Y * 0.035f, 0, 0.3f));
        mesh.Surface(14, 9, (u, v) => Ring(u * MathF.PI, v * MathF.Tau, 1), wrap: false, facing: null);
        // Snow covers 0.22 of a turn to each side of the top. It stands out by 1.24 in the middle
        // and falls to 0.97 at the rims, which sinks them into the stone.
        mesh.With(Snow, Finish.Snow).Surface(14, 6, (u, v) =>
            Ring(u * MathF.PI, (0.25f + (v - 0.5f) * 0.44f) * MathF.Tau, 1.24f - 0.27f * MathF.Pow(MathF.Abs(v - 0.5f) * 2, 3)),
                facing: Vector3.UnitY);
        mesh.With(Ice, new Finish(0.9f, 0.2f));
        for (var i = 0; i < 7; i++)
        {
            var angle = MathF.PI * (0.25f + i * 0.083f);
            var top = new Vector3(7.2f * MathF.Cos(angle), (ArchHeight - 0.8f) * MathF.Sin(angle) + 0.2f, (i % 3 - 1) * 0.5f);
            mesh.Rod(top, top - new Vector3(0, 0.7f + 0.35f * (i % 3), 0), 0.13f, 4, 0.01f);
        }

        // Around the arch by angle, around its body by turn; a quarter turn is the top.
        Vector3 Ring(float angle, float turn, float grow)
        {
            // Noise takes the sine of the turn, so the values after a full turn equal the first
            // ones and the surface closes. The last factor makes the feet half as thick again as
            // the crown.
            var thick = (1.25f + 0.5f * Noise.At(angle * 3 + seed, MathF.Sin(turn) + 2)) * grow
                * (1 + 0.5f * MathF.Abs(MathF.Cos(angle)));
            var (sin, cos) = MathF.SinCos(angle);
            var swell = thick * MathF.Sin(turn);
            // The middle line is half an ellipse, 8.2 to each side and 13 high; the shift by 0.4
            // sets its feet into the ground.
            return new Vector3((8.2f + swell) * cos, (ArchHeight + swell) * sin - 0.4f, thick * 1.3f * MathF.Cos(turn));
        }
    }

    /// <summary>
    /// Clusters of crystals beside the track, each with a glow; they are modelled once and turned
    /// and scaled per copy.
    /// </summary>
    static void AddIce(Place place, Border border, int number, Func<float, float, bool> isFree)
    {
        var ice = new SolidMesh();
        // Five crystals side by side lean from 22 degrees left to 22 degrees right, so the cluster
        // opens like a fan.
        for (var i = 0; i < 5; i++)
            using (ice.Tilted((i - 2) * 0.55f, 0, i % 2 * 0.5f, i * 5 - 8, (2 - i) * 11, i * 40))
                ice.With(Ice.Mix(Sky, 0.15f * (i % 3)), new Finish(0.9f, 0.3f))
                    .Lathe(5, (0.42f, -0.3f), (0.5f, 0.4f), (0.36f, 1.6f + i % 3 * 0.7f), (0, 2.3f + i % 3 * 0.8f));
        var crystals = place.AddCopies("Crystals", ice);
        for (var i = 0; i < 6; i++)
        {
            // Only the fourth spot, at -57.5, lies in the crevasse, so broken parts have five
            // clusters.
            var (x, z) = ((i % 2 * 2 - 1) * 7.9f, -14f - i * 14.5f);
            if (!isFree(x, z))
                continue;
            crystals.Put(x, border.Ground(x, z), z, i * 50 + number * 20, 0.9f + 0.3f * (i % 3));
            crystals.Glow(x, border.Ground(x, z) + 1.3f, z, 1.6f, Sky, 0.28f);
        }
    }
}
