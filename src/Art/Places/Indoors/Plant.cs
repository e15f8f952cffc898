/*
 * Turns a pot on the lathe and plants bent leaves in it, in a frame that sets the plant on the
 * floor at (x, z) and scales it by size. Add picks colour, direction and measures for each leaf;
 * AddLeaf sweeps them into two surfaces.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Indoors;

/// <summary>A potted plant, 1.1 high at size 1.</summary>
static class Plant
{
    public static void Add(SolidMesh mesh, float x, float z, float size, SKColor pot, int leaves)
    {
        using var place = mesh.At(x, 0, z, 0, size);
        mesh.With(pot, Finish.Satin).Lathe(20, (0.16f, 0), (0.19f, 0.03f), (0.25f, 0.36f), (0.28f, 0.38f), (0.28f, 0.44f),
            (0.24f, 0.44f), (0.23f, 0.38f), (0, 0.38f));
        for (var i = 0; i < leaves; i++)
        {
            var (share, green) = (i / (float)leaves, Leaf.Mix(Pine, 0.15f + 0.25f * (i % 3)));
            mesh.With(green, Finish.Satin).Paint = p =>
                green.Mix(Mint, Math.Clamp(new Vector2(p.X, p.Z).Length() * 0.9f - 0.15f, 0, 0.45f));
            // Each leaf turns 2.4 radians on from the last; later ones are shorter and droop less.
            // Of 8 leaves, the fifth has share 0.5: length 0.45, rise 0.73, droop 0.47.
            AddLeaf(mesh, i * 2.4f, 0.56f - 0.22f * share, 0.42f + 0.62f * share, 0.62f - 0.3f * share);
        }
    }

    /// <summary>A bent leaf with two sides.</summary>
    static void AddLeaf(SolidMesh mesh, float angle, float length, float rise, float droop)
    {
        const float width = 0.17f;
        var ahead = SolidMesh.Around(angle, 1, 0);
        var aside = new Vector3(ahead.Z, 0, -ahead.X);
        foreach (var face in new[] { 1f, -1f })
            mesh.Surface(4, 7, (u, v) =>
            {
                var across = u * 2 - 1;
                // At the tip the sine can round to just below zero, which Pow would turn into NaN.
                var wide = width * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * (v * 0.93f + 0.07f))), 0.8f);
                var height = 0.4f + rise * v - droop * v * v + 0.14f * width * across * across + face * 0.002f;
                return ahead * length * v + aside * across * wide / 2 + new Vector3(0, height, 0);
            }, facing: new Vector3(0, face, 0));
    }
}
