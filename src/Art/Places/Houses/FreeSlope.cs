using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>
/// A small hill with slalom gates and the pylons of a chair lift; the chairs are things of their own, so that they can ride.
/// </summary>
static class FreeSlope
{
    /// <summary>The rope's ends, above the middle between its two lines.</summary>
    public static readonly Vector3 LiftFoot = new(7.4f, 4.6f, 9), LiftTop = new(4.2f, 14.2f, -8);

    public static void Build(Thing house)
    {
        var mesh = house.Mesh;
        mesh.With(Snow, Finish.Snow).Surface(16, 16, (u, v) =>
        {
            var across = u * 2 - 1;
            var y = Height(v) * MathF.Pow(Math.Max(0, MathF.Cos(across * 1.45f)), 0.85f) + 0.5f * Noise.At(u * 5, v * 6)
                * (1 - v);
            return new Vector3(across * (8.5f + 1.5f * v), y - 0.3f, -9 + 18 * v);
        }, facing: Vector3.UnitY);
        for (var i = 0; i < 5; i++)
            AddGate(mesh, 0.22f + i * 0.15f, MathF.Sin(i * 2.1f + 0.5f) * 2.2f, i % 2 == 0 ? Red : Blue);
        AddLift(mesh);
        using (mesh.At(-6.2f, 0, 9.4f, 8))
        {
            mesh.With(Wood).Rod(new(0, -0.5f, -0.1f), new(0, 3.4f, -0.1f), 0.16f, 6);
            house.AddSign("slope", 0, 3.6f, 0.05f, 2.5f, Sky.Shade(0.1f));
        }
    }

    /// <summary>One seat with its rod; the origin hangs on the rope.</summary>
    public static void BuildChair(SolidMesh mesh)
    {
        mesh.KeepsColor = true;
        mesh.With(Plum).Rod(Vector3.Zero, new(0, -1, 0), 0.04f, 4);
        mesh.KeepsColor = false;
        mesh.With(White, Finish.Shiny).Box(0, -1.75f, 0, 0.95f, 0.2f, 0.6f, 0.08f);
        mesh.Box(0, -1.7f, -0.3f, 0.95f, 0.75f, 0.16f, 0.07f);
    }

    /// <summary>On the snow beside the gates; 0 is the top.</summary>
    public static Vector3 Beside(float t, float side) => new(side * 5, Height(t) * 0.66f - 0.3f, -9 + 18 * t);

    static float Height(float t) => 10.5f * MathF.Pow(1 - t, 1.25f);

    static void AddGate(SolidMesh mesh, float t, float x, SKColor color)
    {
        foreach (var side in new[] { -0.8f, 0.8f })
            using (mesh.At(x + side, Height(t) - 0.2f, -9 + 18 * t))
            {
                mesh.With(color, Finish.Satin).Lathe(5, (0.08f, 0), (0.08f, 1.9f), (0, 1.95f));
                if (side < 0)
                    mesh.Box(0.8f, 1.2f, 0, 1.6f, 0.6f, 0.06f, 0.02f);
            }
    }

    static void AddLift(SolidMesh mesh)
    {
        foreach (var (share, foot) in new[] { (0f, -0.5f), (0.5f, 0f), (1f, 6f) })
        {
            var p = Vector3.Lerp(LiftFoot, LiftTop, share);
            mesh.With(Violet.Tint(0.1f), Finish.Satin).Rod(new(p.X, foot, p.Z), p, 0.24f, 8, 0.16f);
            mesh.Box(p.X, p.Y - 0.1f, p.Z, 1.9f, 0.22f, 0.3f, 0.08f);
        }
        foreach (var side in new[] { -0.8f, 0.8f })
            mesh.With(Plum).Rod(LiftFoot + new Vector3(side, 0.1f, 0), LiftTop + new Vector3(side, 0.1f, 0), 0.04f, 4);
    }
}
