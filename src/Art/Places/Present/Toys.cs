using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Present;

/// <summary>Who may sit in the present. All are 0.95 high without ears, and look towards +z.</summary>
static class Toys
{
    public static readonly Vector2 Shoulder = new(0.235f, 0.47f);

    static readonly SKColor Coat = Blue.Mix(Violet, 0.4f).Shade(0.35f), Fur = Wood.Tint(0.08f);

    public static readonly (string Name, Func<SolidMesh> Make, SKColor Arms)[] All =
        [("Penguin", Penguin, Coat), ("Bunny", Bunny, Snow), ("Bear", Bear, Fur)];

    /// <summary>It hangs from its origin, the shoulder.</summary>
    public static SolidMesh Arm(SKColor color, int fine = 1)
    {
        var mesh = new SolidMesh().With(color);
        mesh.Surface(12 * fine, 10 * fine, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(v * MathF.PI);
            var around = SolidMesh.Around(u * MathF.Tau, 0.085f * sin * (0.8f + 0.35f * v), 0);
            return new Vector3(around.X * 0.7f, -0.17f + 0.2f * cos, around.Z);
        }, wrap: true);
        return mesh;
    }

    static SolidMesh Penguin()
    {
        var mesh = Body(Coat, White);
        mesh.With(White);
        foreach (var side in new[] { -1, 1 })
            mesh.Ball(side * 0.095f, 0.735f, 0.125f, 0.15f, 1.1f, 18);
        Face(mesh, 0.255f, 0.76f);
        mesh.With(Amber, Finish.Satin);
        mesh.Rod(new(0, 0.70f, 0.25f), new(0, 0.685f, 0.36f), 0.055f, 12, 0.012f);
        foreach (var side in new[] { -1, 1 })
            mesh.Ball(side * 0.13f, 0.035f, 0.15f, 0.1f, 0.45f, 12);
        Scarf(mesh, Rose);
        Hat(mesh, Mint);
        return mesh;
    }

    static SolidMesh Bunny()
    {
        var mesh = Body(Snow, Pink.Tint(0.72f));
        foreach (var side in new[] { -1, 1 })
        {
            using (mesh.Tilted(side * 0.11f, 0.9f, -0.01f, -6, side * -13))
            {
                mesh.With(Snow).Ball(0, 0.2f, 0, 0.075f, 3.1f, 14);
                mesh.With(Pink.Tint(0.3f)).Ball(0, 0.2f, 0.032f, 0.05f, 3.4f, 12);
            }
            mesh.With(Snow).Ball(side * 0.13f, 0.04f, 0.16f, 0.105f, 0.55f, 12);
            mesh.Ball(side * 0.05f, 0.675f, 0.235f, 0.06f, 0.8f, 12);
        }
        Face(mesh, 0.245f, 0.765f);
        mesh.With(Rose).Ball(0, 0.715f, 0.285f, 0.028f, 0.8f, 10);
        Scarf(mesh, Sky);
        return mesh;
    }

    static SolidMesh Bear()
    {
        var mesh = new SolidMesh();
        BearBody(mesh);
        BearHead(mesh);
        return mesh;
    }

    /// <summary>With his scarf, and without his arms.</summary>
    /// <param name="fine">2: for a camera that comes near.</param>
    public static void BearBody(SolidMesh mesh, int fine = 1)
    {
        Trunk(mesh, Fur, Cream, fine);
        foreach (var side in new[] { -1, 1 })
            mesh.With(Fur).Ball(side * 0.13f, 0.04f, 0.16f, 0.105f, 0.55f, 12 * fine);
        Scarf(mesh, Yellow, fine);
    }

    public static void BearHead(SolidMesh mesh, int fine = 1)
    {
        Head(mesh, Fur, fine);
        foreach (var side in new[] { -1, 1 })
        {
            mesh.With(Fur).Ball(side * 0.2f, 0.945f, -0.01f, 0.1f, 1, 14 * fine);
            mesh.With(Cream).Ball(side * 0.2f, 0.945f, 0.05f, 0.06f, 1, 12 * fine);
        }
        mesh.With(Cream).Ball(0, 0.685f, 0.2f, 0.105f, 0.8f, 16 * fine);
        Face(mesh, 0.25f, 0.78f, fine);
        mesh.With(Plum, Finish.Shiny).Ball(0, 0.725f, 0.295f, 0.036f, 0.75f, 12 * fine);
    }

    static SolidMesh Body(SKColor coat, SKColor belly)
    {
        var mesh = new SolidMesh();
        Head(mesh, coat);
        Trunk(mesh, coat, belly);
        return mesh;
    }

    static void Head(SolidMesh mesh, SKColor coat, int fine = 1) => mesh.With(coat).Ball(0, 0.75f, 0, 0.27f, 0.93f, 24 * fine);

    static void Trunk(SolidMesh mesh, SKColor coat, SKColor belly, int fine = 1)
    {
        mesh.With(coat).Ball(0, 0.28f, 0, 0.285f, 1, 24 * fine);
        mesh.With(belly).Ball(0, 0.27f, 0.075f, 0.225f, 1.02f, 20 * fine);
    }

    static void Face(SolidMesh mesh, float z, float y, int fine = 1)
    {
        foreach (var side in new[] { -1, 1 })
        {
            mesh.With(Plum.Shade(0.3f), Finish.Shiny).Ball(side * 0.1f, y, z - 0.012f, 0.043f, 1.3f, 14 * fine);
            mesh.With(White, Finish.Lit).Ball(side * 0.1f + 0.014f, y + 0.022f, z + 0.022f, 0.014f, 1, 8 * fine);
            mesh.With(Pink).Ball(side * 0.175f, y - 0.075f, z - 0.06f, 0.04f, 0.7f, 10 * fine);
        }
    }

    static void Scarf(SolidMesh mesh, SKColor color, int fine = 1)
    {
        mesh.With(color).Lathe(20 * fine, (0.17f, 0.47f), (0.235f, 0.465f), (0.262f, 0.505f), (0.245f, 0.55f), (0.19f, 0.565f));
        using (mesh.Tilted(0.13f, 0.5f, 0.215f, -8, 10))
            mesh.Box(0, -0.24f, 0, 0.105f, 0.26f, 0.045f, 0.02f);
    }

    static void Hat(SolidMesh mesh, SKColor color)
    {
        using var tilt = mesh.Tilted(0, 0.85f, 0, -4, -5);
        mesh.With(color).Lathe(20, (0.235f, 0.02f), (0.235f, 0.08f), (0.2f, 0.17f), (0.12f, 0.235f), (0, 0.255f));
        mesh.With(White).Lathe(20, (0.21f, -0.035f), (0.26f, -0.02f), (0.265f, 0.04f), (0.22f, 0.055f));
        mesh.Ball(0, 0.285f, 0, 0.07f, 1, 12);
    }
}
