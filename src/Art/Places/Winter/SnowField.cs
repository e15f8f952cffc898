/*
 * Gives winter ground its shape and colour: a tint for wide snow, heaps added to a mesh that the
 * caller owns, and snow-capped rocks as meshes of their own. All of it bends plain forms with
 * noise. The noise depends on place or seed, so the same input gives the same form again.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Winter;

static class SnowField
{
    /// <summary>Quiet blue drifts, so that large snow fields aren't blank.</summary>
    public static SKColor Drift(Vector3 place) =>
        White.Mix(SnowShade, 0.55f * Math.Clamp(Noise.Layers(place.X * 0.07f + place.Z * 0.03f + 50, place.Z * 0.11f + 50) * 2
            - 0.65f, 0, 1));

    /// <summary>
    /// Leaves the mesh set to snow, so the caller must choose a colour again before adding anything
    /// else.
    /// </summary>
    public static void AddHeap(SolidMesh mesh, float x, float y, float z, float radius, float height, int seed = 1,
        int segments = 12)
    {
        mesh.With(Snow, Finish.Snow);
        mesh.Surface(segments, 4, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            // Noise is read along a circle, not along u, so the outline meets itself where the
            // surface wraps.
            var r = radius * v * (0.86f + 0.28f * Noise.At(sin * 1.3f + seed * 3.1f, cos * 1.3f + seed));
            // The cosine falls from 1 in the middle to 0 at the rim, which ends 0.1 below y and so
            // lies buried.
            return new Vector3(x + r * sin, y + height * (MathF.Cos(v * MathF.PI) * 0.5f + 0.5f) - 0.1f, z + r * cos);
        }, wrap: true, facing: Vector3.UnitY);
    }

    public static SolidMesh Rock(int seed = 1, int segments = 12)
    {
        var mesh = new SolidMesh().With(Stone);
        // The shade runs from 0.22 at the ground to 0.02 at a height of 0.8 and above.
        mesh.Paint = p => Stone.Mix(Lilac, 0.3f).Shade(0.22f - 0.25f * Math.Clamp(p.Y, 0, 0.8f));
        mesh.Surface(segments, segments * 2 / 3, (u, v) => At(u, v, 1), wrap: true);
        mesh.With(Snow, Finish.Snow);
        // The cap uses the rock's own lumps, 1.09 times as large; its last ring shrinks to 0.97
        // and so dips under the stone. Four whole waves let the lower edge close.
        mesh.Surface(segments, 5, (u, v) =>
            At(u, v * (0.36f + 0.07f * MathF.Cos(u * MathF.Tau * 4)), v > 0.95f ? 0.97f : 1.09f), wrap: true,
                facing: Vector3.UnitY);
        return mesh;

        Vector3 At(float u, float v, float grow)
        {
            var (sin, cos) = MathF.SinCos(v * MathF.PI);
            var d = SolidMesh.Around(u * MathF.Tau, sin, cos);
            var lump = 0.72f + 0.55f * Noise.At(d.X * 1.7f + seed * 5, d.Y * 1.7f + d.Z * 2.3f + seed);
            return new Vector3(d.X * 1.05f, d.Y * 0.85f, d.Z * 0.85f) * lump * grow + new Vector3(0, 0.35f, 0);
        }
    }
}
