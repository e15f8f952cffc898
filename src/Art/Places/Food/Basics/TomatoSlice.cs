/*
 * Builds a flat slice and colours it by the angle and the distance from the middle as a share of
 * the radius.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Basics;

/// <summary>A slice of tomato with its rooms and seeds.</summary>
static class TomatoSlice
{
    static readonly SKColor Ripe = new(0xFFE8301F), Inside = new(0xFFFF6A4A), Seed = new(0xFFFFD98A);

    public static void AddTomatoSlice(this SolidMesh slice, float radius)
    {
        slice.With(Ripe, new Finish(0.6f)).Paint = p =>
        {
            var (far, angle) = (MathF.Sqrt(p.X * p.X + p.Z * p.Z) / radius, MathF.Atan2(p.X, p.Z));
            // The sine is zero at 0, 72 and 144 degrees to either side, which leaves five walls
            // between five rooms; the other factors close the rooms towards the middle and the
            // skin.
            var room = Smooth(0.25f, 0.5f, MathF.Abs(MathF.Sin(2.5f * angle))) * Smooth(0.25f, 0.36f, far)
                * Smooth(0.82f, 0.72f, far);
            // Multiplying by room keeps the seeds out of the walls.
            return Ripe.Mix(Inside, 0.8f * Smooth(0.95f, 0.85f, far)).Mix(Ripe.Shade(0.12f), room)
                .Mix(Seed, room * Smooth(0.6f, 0.8f, Noise.At(p.X * 1.3f + 20, p.Z * 1.3f + 20)));
        };
        slice.Dish(44, [(radius * 0.98f, 0), (radius, 0.25f), (radius, 2.15f), (radius * 0.97f, 2.4f),
            .. Enumerable.Range(1, 18).Select(i => (radius * 0.97f * (1 - i / 18f), 2.4f))]);
    }
}
