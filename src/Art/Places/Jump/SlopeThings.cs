/*
 * Dresses a hill's slope with landing lines, flags, lamps and pines, and the land outside the
 * hills with a wood. Add works hill by hill, while AddWoods plants for the whole place and is
 * called apart from it. The lines' mesh already stands at the hill's X, so they count x from the
 * slope's middle; copied things stand at zero and need the hill's X in each spot. Trees are drawn
 * from seeded chance, so another build plants the same ones.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Jump;

/// <summary>What lies on and beside the slope where she lands: lines, flags, lamps, trees.</summary>
static class SlopeThings
{
    static readonly SKColor[] FlagColors = [Rose, Yellow, Mint, Lilac, Coral, Sky];

    public static void Add(Place place, JumpHill hill)
    {
        AddLines(place.Add(hill.Name + "Lines", hill.X).Mesh, hill);
        AddFlags(place, hill);
        AddFloodLights(place, hill);
        AddTrees(place, hill);
    }

    /// <summary>Two red ones where she lands. No numbers: the score isn't the place where she lands.</summary>
    static void AddLines(SolidMesh mesh, JumpHill hill)
    {
        var shape = hill.Shape;
        // With the table's end at 20 and the run-out from 120, the goal is 20 + 100 * 0.56 = 76,
        // and the red lines start at 69.6 and 81.6.
        var goal = shape.TableEndZ + (shape.RunOut[0].X - shape.TableEndZ) * 0.56f;
        float[] red = [goal - 6.4f, goal + 5.6f];
        foreach (var z in red)
            AddLine(mesh, hill, z, 0.8f, Rose);
        // The red lines are 12 apart, two steps of 6, so both meet this grid alike: reds at 69.6
        // and 81.6 drop the lines at 70 and 82.
        for (var z = 52f; z < shape.RunOut[0].X; z += 6)
            if (!red.Any(line => MathF.Abs(line - z) < 1))   // on one spot they would flicker
                AddLine(mesh, hill, z, 0.3f, Sky.Tint(0.25f));
    }

    /// <summary>
    /// Both long edges take their own height from the slope, so the strip tilts with the snow; 0.05
    /// lifts it clear of flickering. Its width counts along z, not down the slope.
    /// </summary>
    static void AddLine(SolidMesh mesh, JumpHill hill, float z, float wide, SKColor color) =>
        mesh.With(color).Surface(1, 1, (u, v) =>
            new Vector3((u - 0.5f) * 20, hill.TableHeight + hill.OnSlope(z + v * wide) + 0.05f, z + v * wide),
                facing: Vector3.UnitY);

    static void AddFlags(Place place, JumpHill hill)
    {
        Thing poles = place.AddCopies(hill.Name + "Poles", Roadside.FlagPole()),
            flags = place.AddCopies(hill.Name + "Flags", Roadside.Flag());
        var i = 0;
        for (var z = 46f; z < hill.Stop - 20; z += hill.Name == "Small" ? 7 : 9)
            foreach (var side in new[] { -1f, 1f })
            {
                var (x, y) = (hill.X + side * 11, JumpGround.Height(hill.X + side * 11, z) - 0.1f);
                poles.Put(x, y, z, 0, 1.05f);
                // Two flags a row use up the six colours in three rows, then Rose comes again on
                // the left.
                flags.Put(x, y, z, side < 0 ? 170 : 10, 1.05f, 1, FlagColors[i++ % FlagColors.Length]);
            }
    }

    /// <summary>Only the large hill is jumped at night.</summary>
    static void AddFloodLights(Place place, JumpHill hill)
    {
        // Relies on the night hill being the last in All.
        if (hill != JumpHill.All[^1])
            return;
        var mast = new SolidMesh().With(Violet.Shade(0.25f), Finish.Satin);
        mast.Lathe(6, (0.2f, -1), (0.12f, 7), (0, 7.02f));
        mast.Box(0, 6.9f, 0.3f, 1.5f, 0.7f, 0.3f, 0.08f);
        mast.With(Lamplight, Finish.Lit).Box(0, 7, 0.42f, 1.3f, 0.5f, 0.2f, 0.05f);
        var lights = place.AddCopies(hill.Name + "FloodLights", mast);
        var glows = place.Add(hill.Name + "FloodGlow");
        for (var i = 2; i * 18 < hill.Stop + 30; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;
            var (x, z) = (hill.X + side * 12.4f, i * 18f);
            var y = JumpGround.Height(x, z);
            lights.Put(x, y, z, -side * 90);
            glows.Glow(x - side * 0.6f, y + 7.2f, z, 2.6f, Lamplight, 0.5f);
        }
    }

    /// <summary>Beyond the outer hills.</summary>
    public static void AddWoods(Place place)
    {
        var woods = place.AddCopies("Woods", DistantPine());
        var chance = new Random(8);
        for (var i = 0; i < 120; i++)
        {
            // The power crowds trees towards the hills: a chance of 0.5 becomes 0.41, so about 65
            // away instead of 73.
            var away = 33 + 80 * MathF.Pow(chance.NextSingle(), 1.3f);
            var (x, z) = (i % 2 == 0 ? JumpHill.All[0].X - away : JumpHill.All[^1].X + away, -50 + 340 * chance.NextSingle());
            woods.Put(x, JumpGround.Height(x, z) - 0.4f, z, chance.Next(360), 1.5f + 1.4f * chance.NextSingle(),
                1 + 0.3f * chance.NextSingle());
        }
    }

    /// <summary>Never seen from near: 40 triangles.</summary>
    static SolidMesh DistantPine()
    {
        var mesh = new SolidMesh().With(Pine);
        mesh.Lathe(5, (1.5f, 0.5f), (0.5f, 2.7f));
        // Snow lies just outside the green: at height 1.3 the cone below is 1.14 wide from its
        // middle, the snow 1.15.
        mesh.With(Snow, Finish.Snow).Lathe(5, (1.15f, 1.3f), (0.62f, 2.5f));
        mesh.With(Pine).Lathe(5, (1.05f, 2.4f), (0.3f, 3.9f));
        mesh.With(Snow, Finish.Snow).Lathe(5, (0.85f, 3.0f), (0, 5));
        return mesh;
    }

    /// <summary>The coarse ones take the place of the others while another hill is in use.</summary>
    static void AddTrees(Place place, JumpHill hill)
    {
        Thing near = place.AddCopies(hill.Name + "NearPines", Pines.Near()),
            far = place.AddCopies(hill.Name + "FarPines", Pines.Far()),
            coarse = place.AddCopies(hill.Name + "CoarsePines", DistantPine());
        // Names of equal length would get the same chances.
        var chance = new Random(hill.Name.Length);
        for (var i = 0; i < 110; i++)
        {
            var away = MathF.Pow(chance.NextSingle(), 1.3f);
            var z = -25 + (hill.Stop + 60) * chance.NextSingle();
            var x = (i % 2 * 2 - 1) * ((z < 41 ? 9 : 14.5f) + 17 * away);
            var turn = chance.Next(360);
            var size = 1.1f + 0.9f * chance.NextSingle();
            // Keeps trees out of the stands and off the people beside the table. A skipped tree
            // has drawn its turn and size but not its stretch, so moving these bounds changes the
            // trees after it too.
            if (z > hill.Stop - 24 && Math.Abs(x) < 24 || z is > 26 and < 46 && Math.Abs(x) < 12)
                continue;
            var (y, stretch) = (JumpGround.Height(hill.X + x, z) - 0.3f, 1 + 0.3f * chance.NextSingle());
            (away < 0.04f ? near : far).Put(hill.X + x, y, z, turn, size, stretch);
            // The same numbers as the finer tree, so exchanging the sets moves no tree.
            coarse.Put(hill.X + x, y, z, turn, size, stretch);
        }
    }
}
