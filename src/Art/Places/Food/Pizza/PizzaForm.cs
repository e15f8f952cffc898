/*
 * Gives the pizza's form as plain functions of place or angle, with no state but the colours.
 * PizzaDish and PizzaPiece build their surfaces from them, so neighbouring pieces, their cut walls
 * and the toppings meet without knowing of each other. CheeseEdge is the base for the height and
 * the colour of the cheese.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Pizza;

/// <summary>How a pizza of radius 62 is shaped and coloured; angle 0 is towards who looks.</summary>
static class PizzaForm
{
    public static readonly SKColor Dough = new(0xFFF2C27A), Toast = new(0xFFC9772F), Burnt = new(0xFF8A4722),
        Sauce = new(0xFFD8361C), Milk = new(0xFFFFF0BE), Melted = new(0xFFFFD976);

    static readonly SKColor Gold = new(0xFFF5A93A);

    /// <summary>
    /// Lies between 44.5 and 53.5. The angle is multiplied by whole numbers only, so the edge meets
    /// itself after a full turn.
    /// </summary>
    public static float CheeseEdge(float a) =>
        49f + 1.9f * MathF.Sin(3 * a + 1) + 1.5f * MathF.Sin(7 * a) + 1.1f * MathF.Sin(13 * a + 2);

    /// <summary>
    /// Both Top and CheeseColor use this, which puts the golden spots on the raised bubbles.
    /// </summary>
    static float Bubbles(float x, float z) => Noise.At(x * 0.11f + 50, z * 0.11f + 50);

    /// <summary>Of the melted cheese.</summary>
    public static float Top(float x, float z)
    {
        // Held at 1, because beyond the edge the root below would be taken of a negative number.
        // The height falls from about 8.6 in the middle to 5.2 at the edge.
        var v = MathF.Min(1, MathF.Sqrt(x * x + z * z) / CheeseEdge(MathF.Atan2(x, z)));
        return 5.2f + 3.4f * MathF.Sqrt(1 - MathF.Pow(v, 9)) + 2.4f * (Bubbles(x, z) - 0.5f) * (1 - v * v * v);
    }

    public static SKColor CheeseColor(Vector3 p)
    {
        var r = MathF.Sqrt(p.X * p.X + p.Z * p.Z) / CheeseEdge(MathF.Atan2(p.X, p.Z));
        return Melted.Mix(Milk, Smooth(0.45f, 0.72f, Noise.At(p.X * 0.06f + 9, p.Z * 0.06f + 4)))
            .Mix(Gold, 0.75f * Smooth(0.55f, 0.80f, Bubbles(p.X, p.Z)))
            .Mix(Burnt.Mix(Gold, 0.35f), 0.8f * Smooth(0.80f, 0.93f, Noise.At(p.X * 0.2f + 31, p.Z * 0.2f + 77)))
            .Mix(Sauce.Mix(Gold, 0.4f), 0.75f * Smooth(0.90f, 1.0f, r));
    }

    /// <summary>The puffed edge, round its own middle.</summary>
    public static Vector3 Rim(float a, float t)
    {
        // The noise is read along a circle, so the puffs agree where the angle starts again.
        var puff = 0.72f + 0.60f * Noise.Layers(MathF.Sin(a) * 5 + 20, MathF.Cos(a) * 5 + 20);
        // Goes from -95 degrees, just under the rim, round the outside and over the top to 200 on
        // the inner side. The remaining 65 degrees underneath stay open.
        var (sin, cos) = MathF.SinCos((-95 + 295 * t) * MathF.PI / 180);
        var r = 55.4f + (cos > 0 ? 6.2f : 5.4f) * cos * (0.85f + 0.2f * puff);
        return SolidMesh.Around(a, r + 1.2f * MathF.Sin(a * 5 + 1),
            MathF.Max(0, 4.6f + (sin > 0 ? 6.6f * puff * puff : 4.6f) * sin));
    }

    /// <param name="p">On the rim.</param>
    /// <param name="baked">0: raw and pale.</param>
    public static SKColor RimColor(Vector3 p, float baked)
    {
        var (high, spot) = (Smooth(4, 11, p.Y), Noise.Layers(p.X * 0.13f + 40, p.Z * 0.13f + 40));
        // Toast and burnt spots need height as well as noise, so they come on top of the puffs,
        // while the foot of the rim turns pale.
        var crust = Dough.Mix(Toast, 0.25f + 0.55f * high * Smooth(0.25f, 0.7f, spot))
            .Mix(Burnt, 0.75f * high * Smooth(0.60f, 0.78f, spot)).Mix(Milk, 0.35f * Smooth(4, 0, p.Y));
        return Raw.Mix(crust, baked);
    }

    public static readonly SKColor Raw = new(0xFFFBE6BC);
}
