using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Doctor;

/// <summary>
/// What is inside of her, and inside of a bear. Nothing to be afraid of: all ends are round, and there is a gummy bear in the
/// tummy. Parts for the game to put in; long ones are 1 high and grow with the limb.
/// </summary>
static class Bones
{
    static readonly Finish Bright = new(0.2f, 0.75f);

    public static Place Of(Album album)
    {
        var place = new Place("Clinic/Bones", album) { Reach = 1 };
        Add("Long", Long);
        Add("Skull", Skull);
        Add("Ribs", Ribs);
        Add("Pelvis", mesh => Ring(mesh, 0, 0.040f, 0.016f, 0.013f));
        Add("Hand", Hand);
        Add("Kneecap", mesh => mesh.Ball(0, 0, 0.022f, 0.021f, 1, 16));
        Add("Heart", mesh => mesh.With(Rose, Bright).Extrude(
            "M50 88 C18 64 8 48 8 32 C8 17 19 9 30 9 C40 9 47 15 50 24 C53 15 60 9 70 9 C81 9 92 17 92 32 C92 48 82 64 50 88 Z",
                0.042f, 0.016f, 40, 0.006f));
        Add("GummyBear", GummyBear);
        Add("Crack", mesh => mesh.With(Amber, new Finish(0, 1)).Tube(
            [new(-0.030f, -0.010f, 0), new(-0.015f, 0.012f, 0), new(0, -0.010f, 0), new(0.015f, 0.012f, 0),
                new(0.030f, -0.008f, 0)], 0.0042f, 8));
        Add("Wool", Wool);
        return place;

        void Add(string name, Action<SolidMesh> build) => build(place.Add(name).Mesh.With(Ice.Tint(0.75f), Bright));
    }

    /// <summary>As dogs draw them.</summary>
    static void Long(SolidMesh mesh)
    {
        mesh.Rod(new(0, 0.08f, 0), new(0, 0.92f, 0), 0.062f, 16);
        foreach (var (x, y) in new[] { (-0.062f, 0.06f), (0.062f, 0.06f), (-0.062f, 0.94f), (0.062f, 0.94f) })
            mesh.Ball(x, y, 0, 0.088f, 1, 16);
    }

    /// <summary>Round the middle of her head.</summary>
    static void Skull(SolidMesh mesh)
    {
        mesh.Ball(0, 0.014f, 0, 0.112f, 0.95f, 28);
        mesh.Box(0, -0.112f, 0.012f, 0.10f, 0.062f, 0.11f, 0.028f, 2);
        foreach (var side in new[] { -1, 1 })
        {
            mesh.With(Plum, Finish.Lit).Ball(side * 0.043f, 0.002f, 0.082f, 0.034f, 1.1f, 18);
            mesh.With(White, Finish.Lit).Ball(side * 0.043f + 0.010f, 0.014f, 0.112f, 0.008f, 1, 10);
            mesh.With(Pink, Finish.Lit).Ball(side * 0.078f, -0.040f, 0.062f, 0.014f, 0.7f, 12);
        }
        mesh.With(Plum, Finish.Lit).Tube(
            [.. Enumerable.Range(-4, 9).Select(i =>
            new Vector3(i * 0.0075f, -0.074f + 0.0011f * i * i, 0.074f - 0.0004f * i * i))], 0.0045f, 8);
    }

    static void Ribs(SolidMesh mesh)
    {
        mesh.Rod(new(0, -0.055f, -0.030f), new(0, 0.062f, -0.030f), 0.013f, 12);
        for (var i = 0; i < 4; i++)
            Ring(mesh, -0.036f + 0.029f * i, 0.050f + 0.007f * MathF.Sin(i * 1.1f), 0.034f, 0.0062f);
    }

    /// <summary>Round the spine, open before the heart.</summary>
    static void Ring(SolidMesh mesh, float y, float wide, float deep, float thick)
    {
        foreach (var side in new[] { -1, 1 })
            mesh.Tube([.. Enumerable.Range(0, 13).Select(i => MathF.PI * (1.02f - 0.85f * i / 12f))
                .Select(a => new Vector3(side * wide * MathF.Sin(a), y - 0.008f * MathF.Cos(a), deep * MathF.Cos(a)))],
                thick, 10);
    }

    /// <summary>Fingers upwards.</summary>
    static void Hand(SolidMesh mesh)
    {
        foreach (var (lean, length) in new[] { (-26f, 0.030f), (-9f, 0.038f), (8f, 0.037f), (25f, 0.030f) })
            using (mesh.Tilted(lean * 0.0006f, 0.012f, 0, 0, -lean))
            {
                mesh.Rod(Vector3.Zero, new(0, length, 0), 0.0042f, 10);
                mesh.Ball(0, length, 0, 0.0062f, 1, 10);
                mesh.Ball(0, length * 0.5f, 0, 0.0058f, 1, 10);
            }
        mesh.Ball(0, 0.006f, 0, 0.015f, 0.85f, 14);
    }

    static void GummyBear(SolidMesh mesh)
    {
        mesh.With(Leaf, new Finish(0.9f, 0.7f)).Ball(0, 0, 0, 0.019f, 1.15f, 16);
        mesh.Ball(0, 0.030f, 0, 0.015f, 1, 16);
        foreach (var side in new[] { -1, 1 })
        {
            mesh.Ball(side * 0.011f, 0.043f, 0, 0.006f, 1, 10);
            mesh.Ball(side * 0.018f, 0.008f, 0.008f, 0.0075f, 1, 10);
            mesh.Ball(side * 0.012f, -0.020f, 0.008f, 0.0085f, 1, 10);
        }
    }

    /// <summary>All that a bear has inside: wool, and a button that somebody lost. He is as high as in the shop.</summary>
    static void Wool(SolidMesh mesh)
    {
        foreach (var (y, radius) in new[] { (0.30f, 0.19f), (0.74f, 0.18f) })
            for (var turn = 0; turn < 4; turn++)
                mesh.With(White, Bright).Tube([.. Enumerable.Range(0, 33).Select(i => i / 32f * MathF.Tau).Select(a =>
                {
                    var (sin, cos) = MathF.SinCos(a);
                    return new Vector3(radius * (cos + 0.22f * MathF.Cos(3 * a + turn)),
                        y + radius * (sin + 0.22f * MathF.Sin(2 * a + turn * 1.7f)), 0.05f * MathF.Sin(a * 2 + turn));
                })], 0.014f, 8);
        using var place = mesh.Tilted(0.04f, 0.26f, 0.20f, 90, 0);
        mesh.With(Rose, Bright).Lathe(28, (0, 0), (0.055f, 0), (0.07f, 0.008f), (0.07f, 0.022f), (0.055f, 0.028f),
            (0.05f, 0.018f), (0, 0.018f));
        foreach (var (x, z) in new[] { (-0.016f, -0.016f), (0.016f, -0.016f), (-0.016f, 0.016f), (0.016f, 0.016f) })
            mesh.With(Plum, Finish.Lit).Ball(x, 0.018f, z, 0.009f, 1, 8);
    }
}
