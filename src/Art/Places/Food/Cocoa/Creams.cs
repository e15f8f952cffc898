using SkiaSharp;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;

namespace SnowTown.Art.Places.Food.Cocoa;

/// <summary>
/// Piped through a star nozzle: a ribbed rope in a spiral that ends in a curl. Its length is its texture's height.
/// </summary>
static class Creams
{
    static readonly SKColor[] Tastes = [new(0xFFFFF6E4), new(0xFFFFC4D2), new(0xFFC98F62), new(0xFFBFEBD2)];

    public static int Count => Tastes.Length;

    public static void Write(PackWriter pack)
    {
        for (var i = 0; i < Tastes.Length; i++)
        {
            var taste = Tastes[i];
            DishModel.Write(pack, $"Chocolate_{i + 1:D3}", "Cream", FoodStuff.Cream, mesh =>
                AddRope(mesh.With(taste, new Finish(0.22f))));
        }
    }

    /// <summary>Where the rope's middle is after a share of its length, and how thick it is there.</summary>
    public static (Vector3 At, float Thick) Way(float t) =>
        (SolidMesh.Around(t * MathF.Tau * 3.15f + 0.6f, 13.5f * MathF.Pow(1 - t, 0.72f),
            ChocolateDish.Level + 1.5f + 30 * MathF.Pow(t, 1.12f)), 7.8f * MathF.Pow(1 - t, 0.42f) + 0.9f);

    /// <summary>A point on its upper side; leaning outwards in radians.</summary>
    public static Vector3 On(float t, float lean)
    {
        var (at, thick) = Way(t);
        var outwards = Vector3.Normalize(new Vector3(at.X, 0, at.Z));
        return at + thick * 1.05f * (outwards * MathF.Sin(lean) + Vector3.UnitY * MathF.Cos(lean) * 0.93f);
    }

    static void AddRope(SolidMesh rope) => rope.Surface(48, 190, (u, v) =>
    {
        var (at, thick) = Way(v);
        var way = Vector3.Normalize(Way(MathF.Min(1, v + 0.004f)).At - Way(MathF.Max(0, v - 0.004f)).At);
        var up = Vector3.Normalize(Vector3.Cross(way, new Vector3(at.X + 0.001f, 0, at.Z)));
        up = up.Y < 0 ? -up : up;
        var outwards = Vector3.Normalize(Vector3.Cross(up, way));
        var (sin, cos) = MathF.SinCos(u * MathF.Tau);
        var star = 1 + 0.17f * MathF.Cos(6 * u * MathF.Tau + v * 34);
        var end = MathF.Sqrt(Math.Clamp(MathF.Min(v * 26, (1 - v) * 60), 0, 1));
        return at + thick * star * end * (outwards * cos + up * sin * 0.9f);
    }, wrap: true, withUv: true);
}
