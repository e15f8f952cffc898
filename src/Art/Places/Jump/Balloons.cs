/*
 * Hangs a fixed set of balloons in the place, each a thing of its own with a glow in its mouth.
 * Add places, turns and scales them; Build models one in local units, with the basket at the
 * origin, an envelope of gores that follow Outline up to the tip, and four ropes between the two.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Jump;

/// <summary>Striped balloons that watch from above: colour in every view, whichever way the camera turns.</summary>
static class Balloons
{
    /// <summary>
    /// The number of stripes has to divide this, or the pattern breaks where the last gore meets
    /// the first: 4 stripes go round 3 times.
    /// </summary>
    const int Gores = 12;

    static readonly (Vector3 Place, float Size, SKColor[] Stripes)[] All =
    [
        (new(-34, 92, -46), 1.5f, [Rose, White, Yellow, White]),
        (new(26, 78, 262), 1.9f, [Amber, Cream, Rose, Cream]),
        // Where jumpers look in the second half of their flight.
        (new(-140, 30, 125), 1.5f, [Sky, White, Mint, White]),
        (new(-72, 66, 138), 1.5f, [Coral, Cream, Violet, Cream]),
        (new(-10, 84, 155), 1.5f, [Yellow, Rose, Yellow, Sky]),
        (new(20, 146, -30), 1.5f, [Violet, Pink, Lilac, Pink]),
        (new(104, 150, 90), 1.8f, [Leaf, Yellow, Coral, Yellow]),
    ];

    /// <summary>How wide it is, from below to the top.</summary>
    static readonly (float Radius, float Height)[] Outline =
        [(0.9f, 2.2f), (1.9f, 3.6f), (3.3f, 5.6f), (4.1f, 7.8f), (4.2f, 9.4f), (3.7f, 11.2f), (2.5f, 12.7f), (0, 13.6f)];

    public static void Add(Place place)
    {
        for (var i = 0; i < All.Length; i++)
        {
            var (at, size, stripes) = All[i];
            var balloon = place.Add($"Balloon{i}", at.X, at.Y, at.Z, i * 40, size, Album.Shell);
            Build(balloon.Mesh, stripes);
            balloon.Glow(0, 3.2f, 0, 1.2f, Lamplight, 0.5f);
        }
    }

    static void Build(SolidMesh mesh, SKColor[] stripes)
    {
        for (var gore = 0; gore < Gores; gore++)
        {
            var first = gore;
            mesh.With(stripes[gore % stripes.Length], new Finish(0.3f, 0.12f)).Surface(2, Outline.Length - 1, (u, v) =>
            {
                // Surface gets one row for each entry of Outline; rounding finds the entry even if
                // v * 7 falls just short of a whole number.
                var (radius, height) = Outline[(int)MathF.Round(v * (Outline.Length - 1))];
                // Widens the middle of a gore by 5 percent but not its edges, where neighbours
                // must meet.
                var bulge = 1 + 0.05f * MathF.Sin(u * MathF.PI);
                return SolidMesh.Around((first + u) / Gores * MathF.Tau, radius * bulge, height);
            }, facing: SolidMesh.Around((first + 0.5f) / Gores * MathF.Tau, 1, 0));
        }
        mesh.With(Wood).Box(0, 0, 0, 1.3f, 0.9f, 1.3f, 0.12f);
        mesh.With(WoodLight).Box(0, 0.8f, 0, 1.45f, 0.16f, 1.45f, 0.06f);
        // The ropes spread by 1.2 on their way up and end about 0.93 from the axis, close to the
        // mouth's radius of 0.9.
        foreach (var (x, z) in new[] { (-0.55f, -0.55f), (0.55f, -0.55f), (-0.55f, 0.55f), (0.55f, 0.55f) })
            mesh.With(Cream).Rod(new(x, 0.9f, z), new(x * 1.2f, 2.3f, z * 1.2f), 0.04f, 3);
    }
}
