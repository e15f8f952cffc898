/*
 * Holds helpers shared by the dishes: coordinates for the relief, an eased step, and two wooden
 * boards that take their colour from Grained.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Basics;

/// <summary>What several dishes are made with.</summary>
static class Kitchen
{
    /// <summary>Coordinates for the relief: as seen from above, walls included.</summary>
    public static void Grain(this SolidMesh mesh) =>
        mesh.MapUv(0, v => new(v.Place.X + 0.37f * v.Place.Y + 300, v.Place.Z + 0.61f * v.Place.Y + 300));

    /// <summary>
    /// from may be the larger, which turns the step round: Smooth(0.25f, 0.06f, x) falls as x
    /// grows. The two must differ, or this divides by zero.
    /// </summary>
    public static float Smooth(float from, float to, float x) => Ease.Smooth.At((x - from) / (to - from));

    /// <summary>
    /// Callers give x the smaller scale, so the grain is drawn out that way.
    /// </summary>
    static SKColor Grained(Vector3 p, float along, float across) =>
        WoodLight.Mix(Wood, 0.2f + 0.5f * Noise.At(p.X * along + 20, p.Z * across + 20));

    /// <summary>A round board, 5 high.</summary>
    public static void AddRoundBoard(this SolidMesh mesh, float radius)
    {
        (float R, float Y)[] rim = [(radius - 2, 0), (radius, 1.5f), (radius, 3.5f), (radius - 1.5f, 5)];
        mesh.With(WoodLight, new Finish(0.3f)).Paint = p => Grained(p, 0.05f, 0.9f);
        // Forty rings fill the flat top, and the last has radius 0 and closes it.
        mesh.Dish(96, [.. rim, .. Enumerable.Range(1, 40).Select(i => ((radius - 1.5f) * (1 - i / 40f), 5f))]);
    }

    /// <summary>A board to cut on, 5 high.</summary>
    public static void AddBoard(this SolidMesh mesh, float width, float depth)
    {
        mesh.With(WoodLight, new Finish(0.3f)).Paint = p => Grained(p, 0.04f, 0.8f);
        mesh.Box(0, 0, 0, width, 5, depth, 2.2f, 60);
    }
}
