/*
 * Adds one curled leaf to a mesh that the caller owns, at a given place, tilt, turn and size. Add
 * lays two sheets over each other, taking their points from ShapeAt and their colours from
 * ColorAt.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Salad;

/// <summary>A frilly leaf.</summary>
static class Lettuce
{
    static readonly SKColor Light = new(0xFFDDF48E), Fresh = new(0xFF93DB55), Deep = new(0xFF4DAE45);

    public static void Add(SolidMesh mesh, Vector3 at, float tilt, float turn, float size, float tone)
    {
        using var place = mesh.Tilted(at.X, at.Y, at.Z, tilt, 0, turn);
        foreach (var side in new[] { 1, -1 })
        {
            // Undoes the scaling of ShapeAt: x becomes the distance from the middle rib, z runs
            // from 0 at the base to 1 at the tip.
            mesh.With(Fresh, new Finish(0.45f)).Paint = p => ColorAt(MathF.Abs(p.X) / size * 2, p.Z / size + 0.5f, tone);
            mesh.Surface(36, 20, (u, v) =>
                ShapeAt(2 * u - 1, v, size) + new Vector3(0, side > 0 ? 0.15f : 0, 0), facing: Vector3.UnitY * side);
        }
    }

    static SKColor ColorAt(float x, float z, float tone)
    {
        var rib = Smooth(0.10f, 0.02f, x - 0.05f * (1 - z)) + 0.6f
            * Smooth(0.08f, 0, MathF.Abs((z * 5 - x * 2.4f) % 1 - 0.5f) * 0.5f) * Smooth(0.7f, 0.2f, x);
        // The middle rib and the weaker side veins can add up to 1.6 where they cross, hence the
        // clamp.
        return Light.Mix(Fresh, Smooth(0, 0.5f, z + x * 0.4f)).Mix(Deep, tone * Smooth(0.55f, 1.15f, z * 0.7f + x * 0.6f))
            .Mix(Light.Tint(0.35f), Math.Clamp(rib, 0, 0.8f));
    }

    static Vector3 ShapeAt(float across, float v, float size)
    {
        var wide = size * 0.56f * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(v, 0.62f) * 0.97f + 0.02f)), 0.6f);
        // Towards the tip this rises to 1 even in the middle, so the frill runs round the end too.
        // Cubed below, it leaves the inner leaf calm: 0.5 gives 0.125.
        var edge = MathF.Max(MathF.Abs(across), Smooth(0.7f, 1, v));
        var frill = edge * edge * edge * size * 0.085f
            * (MathF.Sin(across * 9 + v * 13) + 0.45f * MathF.Sin(v * 21 + across * 5));
        var cup = size * (0.26f * across * across + 0.42f * (v - 0.45f) * (v - 0.45f));
        return new(across * wide * (1 + 0.04f * MathF.Sin(v * 19)), cup + frill, (v - 0.5f) * size);
    }
}
