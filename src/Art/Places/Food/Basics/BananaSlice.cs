/*
 * Builds a slice from a profile turned round y, coloured by Cut from the angle and the distance to
 * the middle as a share of the radius.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Basics;

/// <summary>A slice of banana with its pale star and three pairs of seeds.</summary>
static class BananaSlice
{
    public static readonly SKColor Flesh = new(0xFFFFF1CC);

    static readonly SKColor Ring = new(0xFFF7DC96), Star = new(0xFFFFF9E6), Seed = new(0xFF7A4A22);

    public static void AddBananaSlice(this SolidMesh mesh, float radius = 11, float thick = 6)
    {
        mesh.With(Flesh, new Finish(0.3f)).Paint = p => Cut(MathF.Sqrt(p.X * p.X + p.Z * p.Z) / radius, MathF.Atan2(p.X, p.Z));
        mesh.Surface(48, 24, (u, v) =>
        {
            // v runs over the underside from the middle to the rim, up the wall with a bulge of
            // 3%, and back to the middle over the top, which gets 70% of the range.
            var (r, y) = v < 0.12f ? (radius * v / 0.12f, 0f)
                : v < 0.3f ? (radius * (1 + 0.03f * MathF.Sin((v - 0.12f) / 0.18f * MathF.PI)), thick * (v - 0.12f) / 0.18f)
                : (radius * (1 - (v - 0.3f) / 0.7f), thick);
            return SolidMesh.Around(u * MathF.Tau, r * (1 + 0.02f * MathF.Cos(5 * u * MathF.Tau)), y);
        }, wrap: true);
    }

    static SKColor Cut(float far, float angle)
    {
        // The cosine is zero at 60, 180 and 300 degrees, which gives three arms.
        var star = Smooth(0.25f, 0.06f, MathF.Abs(MathF.Cos(1.5f * angle))) * Smooth(0.55f, 0.35f, far);
        // Six peaks, 60 degrees apart, at 0.27 of the radius.
        var seed = MathF.Max(0, MathF.Cos(6 * angle)) * Smooth(0.10f, 0.03f, MathF.Abs(far - 0.27f));
        return Flesh.Mix(Ring, 0.75f * Smooth(0.62f, 0.42f, far)).Mix(Star, 0.6f * star)
            .Mix(Seed, 0.85f * Smooth(0.35f, 0.75f, seed));
    }
}
