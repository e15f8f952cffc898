/*
 * Models rows of onlookers straight into a mesh that the caller owns. AddRow draws each person's
 * looks from the seed, moves the mesh's frame to their spot and hands over to AddNear or AddFar.
 * Both take the lift of the arms as one number: 0 to 1 when cheering, -1 for calm. The chances are
 * drawn in the same order whatever the mood, so a calm and a cheering row with one seed show the
 * same people.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Jump;

/// <summary>Small round people who wait, or throw up their arms: the same ones for the same seed.</summary>
static class Spectators
{
    static readonly SKColor[] Coats = [Rose, Sky, Yellow, Mint, Lilac, Coral, Pink, Blue];

    /// <param name="mesh">Where to.</param>
    /// <param name="y">Of their feet.</param>
    /// <param name="z">Ahead of them is more.</param>
    /// <param name="width">Of the row.</param>
    /// <param name="people">How many share it.</param>
    /// <param name="seed">Who they are.</param>
    /// <param name="cheers">With their arms up, some with flags.</param>
    /// <param name="isNear">With faces.</param>
    public static void AddRow(SolidMesh mesh, float y, float z, float width, int people, int seed, bool cheers, bool isNear)
    {
        var chance = new Random(seed);
        for (var i = 0; i < people; i++)
        {
            // Each stands in the middle of an equal share, moved by at most 0.1: of 21 people on
            // 33, the first is near -15.7.
            var x = width * ((i + 0.5f) / people - 0.5f) + (chance.NextSingle() - 0.5f) * 0.2f;
            // The 8 must match the number of Coats, and a new draw here changes everybody after
            // it.
            var (size, coat, cap, lifts) =
                (0.9f + 0.25f * chance.NextSingle(), Coats[chance.Next(8)], Coats[chance.Next(8)], chance.NextSingle());
            using var place = mesh.At(x, y + (cheers ? 0.22f * lifts : 0), z, 0, size);
            if (isNear)
                AddNear(mesh, coat, cap, cheers ? lifts : -1);
            else
                AddFar(mesh, coat, cap, cheers ? lifts : -1);
        }
    }

    static void AddNear(SolidMesh mesh, SKColor coat, SKColor cap, float lifts)
    {
        mesh.With(coat).Lathe(6, (0.28f, 0), (0.3f, 0.45f), (0.13f, 0.78f));
        foreach (var side in new[] { -1f, 1f })
        {
            // Calm hands rest low in front; raised ones are at 1.25 and spread from 0.3 to 0.5
            // with the lift.
            var hand = lifts < 0 ? new Vector3(side * 0.3f, 0.36f, 0.2f) : new(side * (0.3f + 0.2f * lifts), 1.25f, 0.1f);
            // The colour stays set on the mesh, so the second arm must ask for the coat again
            // after the eye and the flag.
            mesh.With(coat).Rod(new(side * 0.2f, 0.62f, 0.04f), hand, 0.075f, 3);
            mesh.With(Plum).Box(side * 0.085f, 0.93f, 0.207f, 0.03f, 0.05f, 0.02f, 0);
            if (lifts > 0.7f && side > 0)
                AddFlag(mesh, hand, cap);
        }
        mesh.With(Skin).Ball(0, 0.96f, 0, 0.23f, 0.95f, 7);
        mesh.With(cap).Lathe(6, (0.26f, 1.03f), (0.2f, 1.18f), (0, 1.28f));
        mesh.With(White).Ball(0, 1.3f, 0, 0.07f, 1, 4);
    }

    /// <summary>Seen only from the front: 40 triangles.</summary>
    static void AddFar(SolidMesh mesh, SKColor coat, SKColor cap, float lifts)
    {
        mesh.With(coat).Lathe(4, (0.32f, 0), (0.14f, 0.8f));
        mesh.With(Skin).Lathe(4, (0.12f, 0.74f), (0.24f, 0.95f), (0.2f, 1.1f));
        mesh.With(cap).Lathe(4, (0.27f, 1.03f), (0, 1.3f));
        if (lifts < 0)
            return;
        // An arm is one flat piece from shoulder to hand, v running upwards. At full lift the hand
        // is 0.52 from the middle, at none 0.32.
        foreach (var side in new[] { -1f, 1f })
            mesh.With(coat).Surface(1, 1, (u, v) =>
                new Vector3(side * (0.16f + v * (0.16f + 0.2f * lifts)) + (u - 0.5f) * 0.15f, 0.6f + v * 0.68f, 0.2f),
                    facing: Vector3.UnitZ);
    }

    static void AddFlag(SolidMesh mesh, Vector3 hand, SKColor color)
    {
        mesh.With(White).Rod(hand, hand + new Vector3(0.1f, 0.75f, 0), 0.018f, 3);
        // A surface shows one side only, so the cloth is made twice, facing ahead and back. Its
        // wave is 0 at the stick, 0.036 halfway and -0.058 at the end.
        foreach (var side in new[] { -1f, 1f })
            mesh.With(color).Surface(2, 1, (u, v) =>
                hand + new Vector3(0.1f + u * 0.5f, 0.75f - v * 0.34f, 0.06f * MathF.Sin(u * 5)), facing: new(0, 0, side));
    }
}
