/*
 * Builds the pizza toppings as single-part models, driven by one table. Write goes through All and
 * has DishModel.Write make and store a model from the entry's number, material and builder. Some
 * builders are the Add methods below, others are shared mesh helpers called with a size for pizza.
 * A new topping therefore needs an entry in All, and Count follows from the table's length.
 */
using SkiaSharp;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Pizza;

/// <summary>What a child puts on a pizza; basil grows in two shapes.</summary>
static class PizzaToppings
{
    static readonly SKColor Meat = new(0xFFD9452B), Fat = new(0xFFF08A55), Skin = new(0xFF8E1F14), Fresh = new(0xFF4FAE45),
        Deep = new(0xFF1F7A3A), Cap = new(0xFFF3E3CC);

    static readonly (string Number, string Stuff, Action<SolidMesh> Build)[] All =
    [
        ("001", FoodStuff.Salami, AddSalami),
        ("002_1", FoodStuff.Lettuce, mesh => AddLeaf(mesh, 16, 10.5f)),
        ("002_2", FoodStuff.Lettuce, mesh => AddLeaf(mesh, 13, 7.5f)),
        ("003", FoodStuff.Fruit, mesh => mesh.AddOliveRing(3.6f)),
        ("004", FoodStuff.Fruit, mesh => mesh.AddTomatoSlice(8.6f)),
        ("005", FoodStuff.Cream, AddMushroom),
        ("006", FoodStuff.Fruit, mesh => mesh.AddPepperRing(7)),
    ];

    /// <summary>
    /// The two entries 002_1 and 002_2 are one topping, so seven entries count as six. Another
    /// topping with a second shape would need one more subtracted.
    /// </summary>
    public static int Count => All.Length - 1;

    public static void Write(PackWriter pack)
    {
        foreach (var (number, stuff, build) in All)
            DishModel.Write(pack, $"Pizza_{number}", "Body", stuff, build, reach: 14);
    }

    /// <summary>Its rim has curled up in the heat.</summary>
    static void AddSalami(SolidMesh slice)
    {
        (float R, float Y)[] profile =
            [(0, 0.7f), (2, 0.7f), (4, 0.75f), (5.6f, 0.9f), (6.8f, 1.3f), (7.7f, 1.9f), (8.4f, 2.5f), (8.9f, 2.7f), (9.2f, 2.4f),
            (9.2f, 1.6f), (8.8f, 0.7f), (8, 0), (8, -1)];
        slice.With(Meat, new Finish(0.5f)).Paint = p => Meat
            .Mix(Fat, 0.8f * Smooth(0.62f, 0.75f, Noise.At(p.X * 0.8f + 30, p.Z * 0.8f + 40)))
            .Mix(Skin, 0.85f * Smooth(0.74f, 1, MathF.Sqrt(p.X * p.X + p.Z * p.Z) / 9));
        // Thirteen profile points need twelve steps, so that each step of v lands on one point.
        slice.Surface(36, profile.Length - 1, (u, v) =>
        {
            // Rounding, not truncating, picks the point: v times 12 may come out a hair below a
            // whole number.
            var (r, h) = profile[(int)MathF.Round(v * (profile.Length - 1))];
            // Only what lies above 1 waves, twice around the slice, so the middle stays flat. The
            // top of the rim, 2.7, swings between 1.85 and 3.55.
            return SolidMesh.Around(u * MathF.Tau, r, h > 1 ? 1 + (h - 1) * (1 + 0.5f * MathF.Sin(u * MathF.Tau * 2)) : h);
        }, wrap: true, facing: Vector3.UnitY);
    }

    static void AddLeaf(SolidMesh leaf, float length, float width)
    {
        leaf.With(Fresh, new Finish(0.5f)).Paint = p =>
            Fresh.Tint(0.25f).Mix(Fresh, Smooth(0, 0.5f, MathF.Abs(p.X) * 1.4f))
            .Mix(Deep, 0.55f * Smooth(0.3f, 1.2f, MathF.Abs(p.X) / width * 2));
        // Two sheets, 0.12 apart and facing opposite ways, make the leaf visible from above and
        // below.
        foreach (var side in new[] { 1, -1 })
            leaf.Surface(12, 18, (u, v) =>
            {
                var across = 2 * u - 1;
                // The sides curl up by as much as 2.6 at mid-length, while stem and tip sink by
                // 1.8; the middle of the leaf stays at 2.4.
                var rise = 2.6f * MathF.Pow(MathF.Abs(across), 1.6f) * MathF.Sin(MathF.PI * v) - 1.8f * (2 * v - 1) * (2 * v - 1);
                // Max guards the power: at v = 1 the sine of the rounded pi is a tiny negative
                // number, and a fractional power of that is NaN.
                return new(width / 2 * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(v, 0.8f))), 0.8f) * across,
                    2.4f + rise + side * 0.06f, (v - 0.5f) * length);
            }, facing: Vector3.UnitY * side);
    }

    /// <summary>Cut lengthwise, lying.</summary>
    static void AddMushroom(SolidMesh slice)
    {
        // Lays the upright outline flat; it holds until the method ends and so covers the Extrude
        // below.
        using var lying = slice.Tilted(0, 1.4f, 0, -90);
        slice.With(Cap, new Finish(0.2f))
            .Extrude("M50 8 C80 8 96 30 92 50 C90 58 76 58 62 54 L64 86 C60 94 40 94 36 86 L38 54 C24 58 10 58 8 50 C4 30 20 8 50 8 Z", 17, 2.6f, 44, 0.8f);
    }
}
