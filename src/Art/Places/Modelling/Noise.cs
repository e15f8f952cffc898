/*
 * Hashes the corners of a whole-numbered grid and blends the four around a point, so the same spot
 * gives the same value.
 */
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Places.Modelling;

/// <summary>Smooth value noise for terrain and snow edges, from 0 to 1.</summary>
static class Noise
{
    public static float At(float x, float y)
    {
        var (ix, iy) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (fx, fy) = (Ease.Smooth.At(x - ix), Ease.Smooth.At(y - iy));
        var top = Sdf.Mix(Hash(ix, iy), Hash(ix + 1, iy), fx);
        var bottom = Sdf.Mix(Hash(ix, iy + 1), Hash(ix + 1, iy + 1), fx);
        return Sdf.Mix(top, bottom, fy);
    }

    /// <summary>
    /// The shares add up to 1, which keeps the sum within 0 to 1.
    /// </summary>
    public static float Layers(float x, float y) =>
        At(x, y) * 0.6f + At(x * 2.1f + 7, y * 2.1f + 3) * 0.28f + At(x * 4.3f, y * 4.3f) * 0.12f;

    static float Hash(int x, int y)
    {
        // Products may overflow and wrap round, which only mixes the bits further.
        var h = (uint)(x * 374761393 + y * 668265263);
        h = (h ^ (h >> 13)) * 1274126177;
        return ((h ^ (h >> 16)) & 0xFFFF) / 65535f;
    }
}
