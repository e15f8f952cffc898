/*
 * Bends a round tube into a closed ring that lies on y 0, with its thickness and lobes in
 * proportion to the radius.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Basics;

/// <summary>What is hollow gives rings.</summary>
static class RingSlices
{
    public static void AddOliveRing(this SolidMesh ring, float radius) =>
        AddRing(ring.With(new(0xFF4A3A4E), new Finish(0.8f)), radius, 0.42f * radius, 0);

    /// <summary>With the lobes of a pepper.</summary>
    public static void AddPepperRing(this SolidMesh ring, float radius) =>
        AddRing(ring.With(Yellow, new Finish(0.75f)), radius, 0.19f * radius, 0.15f);

    static void AddRing(SolidMesh ring, float radius, float thick, float lobes) => ring.Surface(40, 10, (u, v) =>
    {
        var (sin, cos) = MathF.SinCos(v * MathF.Tau);
        // Adding 1 to the sine lifts the lowest point to y 0. Lobes of 0.15 move the tube's middle
        // between 0.85 and 1.15 of the radius, four times round.
        return SolidMesh.Around(u * MathF.Tau, radius * (1 + lobes * MathF.Cos(4 * u * MathF.Tau)) + thick * cos,
            thick * (1 + sin));
    }, wrap: true);
}
