/*
 * Adds far scenery to a mesh that the caller provides: ridged mountains with snow caps, and long
 * hills with a jagged crest of trees. Both get their shape from functions over a grid and vary by
 * seed, so the same seed gives the same form.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Winter;

/// <summary>Friendly mountains: ridged cones of blue rock with a zigzag cap of snow, and wooded hills before them.</summary>
static class Mountains
{
    const int Around = 30;

    public static void Add(SolidMesh mesh, float x, float y, float z, float radius, float height, int seed)
    {
        var chance = new Random(seed);
        var phase = chance.NextSingle() * 6;
        float ridges = 4 + chance.Next(3);
        var snowLine = 0.36f + 0.2f * chance.NextSingle();

        mesh.With(Snow.Mix(Lilac, 0.03f));
        mesh.Surface(Around, 5, (u, v) => At(u, Line(u) * v * 1.02f), wrap: true, facing: Vector3.UnitY);
        mesh.With(Stone).Paint = p => Blue.Mix(Lilac, 0.55f)
            .Mix(SnowShade, Math.Clamp(0.95f - (p.Y - y) / height * 1.5f, 0.12f, 0.95f));
        // The rock starts at 0.72 of the snow line, under the cap, and lies lower by a hundredth
        // of the height. The overlap hides the seam and keeps the two surfaces from flickering.
        mesh.Surface(Around, 6, (u, v) => At(u, Line(u) * 0.72f + (1 - Line(u) * 0.72f) * v) - new Vector3(0, height * 0.01f, 0),
            wrap: true, facing: Vector3.UnitY);

        // A share of 0 is the peak and 1 the foot, where the height comes to 0. Ridges fade out
        // towards the peak, so all columns meet in one point.
        Vector3 At(float u, float share)
        {
            var angle = u * MathF.Tau;
            var ridge = MathF.Sin(angle * ridges + phase) * 0.5f + MathF.Sin(angle * (ridges * 2 + 1) + phase * 2) * 0.28f;
            var spread = share * (1 + 0.24f * ridge * MathF.Min(1, share * 2.4f));
            return new Vector3(x, y, z) + SolidMesh.Around(angle, radius * spread,
                height * (1 - MathF.Pow(share, 1.1f)) * (1 - 0.32f * share));
        }

        // The zigzag falls on the grid: its term is 1 at even columns and 0 at odd ones. Another
        // column count than Around would blur it.
        float Line(float u) => snowLine
            * (1 + 0.34f * MathF.Abs(u * Around / 2 % 1 * 2 - 1) * (0.6f + 0.8f * Noise.At(u * 21 + seed, 3)));
    }

    /// <summary>
    /// A long hill whose crest is a saw of far trees: depth for the cost of a few triangles. It is built for eyes in the middle
    /// of the place.
    /// </summary>
    public static void AddWoodedHill(SolidMesh mesh, float x, float y, float z, float width, float height, int seed)
    {
        const int trees = 36;
        // Points from the hill to the middle: z = -20 gives 1. At z = 0 it would be 0 and leave
        // the hill without depth, so z must not be 0.
        var near = -MathF.Sign(z);
        var blue = Pine.Mix(Blue, 0.45f).Mix(SnowShade, 0.35f);
        mesh.With(blue).Paint = p => p.Y - y > height * 0.72f ? blue.Mix(Snow, 0.55f)
            : blue.Mix(SnowShade, Math.Clamp(0.8f - (p.Y - y) / height, 0, 1));
        mesh.Surface(trees * 2, 2, (u, v) =>
        {
            // Rounding can make the sine slightly negative at u = 1, and a negative base with a
            // broken power gives NaN; Max prevents that.
            var hill = height * MathF.Pow(Math.Max(0, MathF.Sin(u * MathF.PI)), 0.6f)
                * (0.6f + 0.5f * Noise.At(u * 5 + seed, seed));
            var tree = (int)MathF.Round(u * trees * 2) % 2 == 1 ? height * (0.16f + 0.12f * Noise.At(u * 31, seed)) : 0;
            // The three rows are the crest with its trees, the slope at 0.8 of the hill, and a
            // foot 2 below y.
            return new Vector3(x + (u - 0.5f) * width, y + (v == 0 ? hill + tree : v < 1 ? hill * 0.8f : -2),
                z + near * v * height * 0.5f);
        }, facing: Vector3.UnitZ * near);
    }
}
