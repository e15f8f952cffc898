/*
 * Wraps a closed skin round a gable: the first half of u runs over the top from one eave to the
 * other, the second half returns underneath. Body gives the thickness of the upper side and Hang
 * the uneven lower edge, and the seed shifts their waves so roofs can differ.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>Thick soft snow on a gable roof whose ridge runs along z; its lower edge hangs over unevenly.</summary>
static class RoofSnow
{
    const int Around = 18, Along = 12;

    public static void Add(SolidMesh mesh, float halfWidth, float rise, float length, float thickness, int seed)
    {
        mesh.With(Snow, Finish.Snow).Surface(Around, Along, (u, v) =>
        {
            // Crowds the rows towards both ends, where the snow rounds off: the first step of 1/12
            // becomes about 0.017.
            v = 0.5f - 0.5f * MathF.Cos(v * MathF.PI);
            var isTop = u <= 0.5f;
            // Goes -1, 0, 1 for u = 0, 0.25, 0.5 and back to -1 at u = 1, so the halves meet at
            // the eaves.
            var side = isTop ? u * 4 - 1 : 3 - u * 4;
            var end = 1 - MathF.Pow(MathF.Abs(2 * v - 1), 14);
            var reach = halfWidth * (1 + 0.035f * MathF.Sin(v * 19 + seed * 2 + MathF.Sign(side)));
            // The small 0.004 rounds the ridge, and dividing by 1.002 brings the height back to 0
            // at the eaves.
            var y = rise * (1 - MathF.Sqrt(side * side + 0.004f) / 1.002f) + (isTop ? Body(v, side) : -Hang(v, side)) * end;
            return new Vector3(side * reach, y - (isTop ? 0 : 0.03f),
                (v - 0.5f) * length * (1 + 0.02f * MathF.Sin(side * 7 + seed)));
        }, wrap: true);

        float Body(float v, float side) =>
            thickness * (1 - 0.55f * MathF.Pow(MathF.Abs(side), 12)) * (0.9f + 0.25f * Noise.At(v * 4 + seed, side * 2 + 5))
                * (1.5f - 0.5f * MathF.Abs(side));

        float Hang(float v, float side) => 0.18f * MathF.Pow(MathF.Abs(side), 9) * (0.5f + 0.5f * MathF.Sin(v * 25 + seed));
    }
}
