/*
 * Adds a row of simple figures to a mesh, spread along x. Add draws place, size and colours from a
 * seeded generator and leaves the body to AddFar, with very few sides, or AddNear, with arms and
 * eyes.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>A row of small round spectators, cheap enough to be everywhere.</summary>
static class Crowd
{
    static readonly SKColor[] Coats = [Rose, Sky, Yellow, Mint, Lilac, Coral, Pink, Blue];

    /// <param name="isNear">With faces, and some throw up their arms.</param>
    public static void Add(SolidMesh mesh, float y, float z, float width, int people, int seed, bool isNear = false)
    {
        // The same seed gives the same row. The order of the draws matters: one more or less
        // changes whatever follows, and near figures take an extra one for their arms.
        var chance = new Random(seed);
        for (var i = 0; i < people; i++)
        {
            // The middle of an equal slot, shifted by up to 0.1: four people on a width of 8 stand
            // around -3, -1, 1 and 3.
            var x = width * ((i + 0.5f) / people - 0.5f) + (chance.NextSingle() - 0.5f) * 0.2f;
            using var place = mesh.At(x, y, z, 0, 0.9f + 0.2f * chance.NextSingle());
            // The 8 must match the number of Coats.
            var coat = Coats[chance.Next(8)];
            var cap = Coats[chance.Next(8)];
            if (isNear)
                AddNear(mesh, coat, cap, isCheering: chance.Next(3) > 0);
            else
                AddFar(mesh, coat, cap);
        }
    }

    static void AddFar(SolidMesh mesh, SKColor coat, SKColor cap)
    {
        mesh.With(coat).Lathe(4, (0.3f, 0), (0.3f, 0.5f), (0.12f, 0.8f));
        mesh.With(Skin).Ball(0, 0.95f, 0, 0.21f, 1, 4);
        mesh.With(cap).Lathe(4, (0.24f, 1.0f), (0, 1.28f));
    }

    static void AddNear(SolidMesh mesh, SKColor coat, SKColor cap, bool isCheering)
    {
        mesh.With(coat).Lathe(7, (0.28f, 0), (0.3f, 0.45f), (0.13f, 0.78f));
        foreach (var side in new[] { -1f, 1f })
        {
            mesh.With(coat).Rod(new(side * 0.2f, 0.62f, 0.04f),
                isCheering ? new(side * 0.42f, 1.16f, 0.1f) : new(side * 0.3f, 0.36f, 0.2f), 0.075f, 4);
            mesh.With(Plum).Box(side * 0.085f, 0.93f, 0.207f, 0.03f, 0.05f, 0.02f, 0);
        }
        mesh.With(Skin).Ball(0, 0.96f, 0, 0.23f, 0.95f, 7);
        mesh.With(cap).Lathe(7, (0.25f, 1.03f), (0.22f, 1.16f), (0.1f, 1.25f), (0, 1.26f));
        mesh.With(White).Ball(0, 1.29f, 0, 0.07f, 1, 4);
    }
}
