/*
 * Builds the salad models and lists the photos to be taken of them. Write makes the bowl from two
 * parts, porcelain and leaves, then sends the board, the slices, the extras and the sauce shapes
 * through a helper for single-part models, and ends with the cheese. The sauce shapes and the
 * height of the cheese come from SaladHeap, which calculates how the slices lie. Photos refers to
 * models by name, so a name changed in Write must change there too.
 */
using SkiaSharp;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Salad;

/// <summary>A bowl full of lettuce, slices for it, and what comes on top.</summary>
static class SaladDish
{
    /// <summary>
    /// Sixty-four shreds in all, split into four parts of one model.
    /// </summary>
    const int Heaps = 4, Shreds = 16;

    static readonly SKColor Pale = new(0xFFD9F0A8), Rind = new(0xFF2F8A3C), Jelly = new(0xFFB9E07E), Seed = new(0xFFFFF6C8),
        Yolk = new(0xFFFFB52E), Radish = new(0xFFE0356A);

    /// <summary>
    /// The position gives the name: the first entry becomes Salad_001, both in Write and in Photos.
    /// Reordering the entries renames the models.
    /// </summary>
    static readonly (string Stuff, Action<SolidMesh> Build)[] Extras =
    [
        (FoodStuff.Fruit, mesh => mesh.AddPepperRing(8)),
        (FoodStuff.Cream, AddEgg),
        (FoodStuff.Fruit, AddRadish),
        (FoodStuff.Fruit, mesh => mesh.AddOliveRing(4.4f)),
    ];

    /// <summary>
    /// Ten servings spiral outwards for the icon: 0, 3, 6 and 9 are Salad_001, the other even ones
    /// tomato, the rest cucumber. The list is built anew at each access.
    /// </summary>
    public static FoodPhoto[] Photos =>
    [
        new("kitchen_icon_salad", new(0, 0.75f, 1),
            [new("SaladBowl"), .. Enumerable.Range(0, 10)
            .Select(i => (i, At: SolidMesh.Around(i * Turns.Golden, 10 * MathF.Sqrt(i + 0.4f), 50)))
            .Select(t => new Serving(t.i % 3 == 0 ? "Salad_001" : t.i % 2 == 0 ? "TomatoSlice" : "CucumberSlice", t.At))]),
        .. Enumerable.Range(1, Extras.Length)
        .Select(i => new FoodPhoto($"Food/Salad_{i:D3}", new(0, 1.3f, 1), new Serving($"Salad_{i:D3}"))),
    ];

    public static void Write(PackWriter pack)
    {
        var bowl = new DishModel("SaladBowl");
        AddBowl(bowl.Add("Bowl", FoodStuff.Porcelain));
        AddLeaves(bowl.Add("Leaves", FoodStuff.Lettuce));
        bowl.Write(pack);
        Write(pack, "CuttingBoard", FoodStuff.Wood, mesh => mesh.AddBoard(176, 104));
        Write(pack, "CucumberSlice", FoodStuff.Fruit, AddCucumber);
        Write(pack, "TomatoSlice", FoodStuff.Fruit, mesh => mesh.AddTomatoSlice(14));
        for (var i = 0; i < Extras.Length; i++)
            Write(pack, $"Salad_{i + 1:D3}", Extras[i].Stuff, Extras[i].Build);
        Write(pack, "SaladSauce", FoodStuff.Fruit, SaladHeap.AddSauce);
        Write(pack, "SaladStream", FoodStuff.Fruit, SaladHeap.AddStream);
        Write(pack, "SaladTop", FoodStuff.Fruit, SaladHeap.AddTop);
        WriteCheese(pack);
    }

    static void Write(PackWriter pack, string name, string stuff, Action<SolidMesh> build) =>
        DishModel.Write(pack, name, "Body", stuff, build, reach: 70);

    static void AddBowl(SolidMesh bowl)
    {
        // The stripe depends on height alone. The profile below has points at 24 and 24.6 and at
        // 30.4 and 31, close to both limits; move them along with the stripe.
        bowl.With(White, new Finish(0.7f)).Paint = p => p.Y is > 24 and < 31 ? Sky : White;
        bowl.Lathe(96, (0, 0), (22, 0), (25, 1.5f), (36, 9), (48, 20), (51, 24), (51.4f, 24.6f), (55, 30.4f), (55.5f, 31),
            (56, 32), (58.5f, 36), (58, 38));
        // The inside passes the same heights on its way down from 38 to 5 and would get the stripe
        // as well.
        bowl.Paint = null;
        // Begins at the point where the outer profile ended, so that the rim is closed.
        bowl.Dish(96, (58, 38), (56, 37.5f), (53, 32), (45, 21), (33, 11), (0, 5));
    }

    /// <summary>A bed, and a wreath that looks over the rim.</summary>
    static void AddLeaves(SolidMesh leaves)
    {
        leaves.With(new(0xFF7CC94C), new Finish(0.3f)).Paint = p =>
            new SKColor(0xFF4FA83E).Mix(new(0xFFB6E86A), Noise.Layers(p.X * 0.09f + 30, p.Z * 0.09f + 30));
        // The bed comes before the wreath, because Lettuce.Add replaces the colour and paint of
        // this mesh. It sinks by 9 from the middle to its edge, where it nearly meets the bowl's
        // inner wall.
        leaves.Surface(80, 24, (u, v) =>
        {
            var p = SolidMesh.Around(u * MathF.Tau, 53.5f * v, 0);
            return p with { Y = 43 - 9 * v * v + 5 * Noise.At(p.X * 0.17f + 40, p.Z * 0.17f + 40) };
        }, wrap: true, facing: Vector3.UnitY);
        for (var i = 0; i < 13; i++)
        {
            var a = i * MathF.Tau / 13;
            // Around takes radians but Add wants the turn in degrees. Leaves 42 long, centred at
            // 44, reach past the rim at 58.5; the tone cycles through 0.15, 0.4 and 0.65.
            Lettuce.Add(leaves, SolidMesh.Around(a, 44, 37.5f), -22, a * 180 / MathF.PI, 42, 0.15f + 0.25f * (i % 3));
        }
    }

    /// <summary>Green rim, pale flesh, a ring of seeds in jelly.</summary>
    static void AddCucumber(SolidMesh slice)
    {
        // SaladHeap reckons with slices of this radius and a thickness of 3, so a change here must
        // be made there as well.
        const float radius = 12.5f;
        slice.With(Pale, new Finish(0.5f)).Paint = p =>
        {
            var (far, angle) = (MathF.Sqrt(p.X * p.X + p.Z * p.Z) / radius, MathF.Atan2(p.X, p.Z));
            // Nine seeds, from the nine waves of the cosine, on a ring at 0.42 of the radius; both
            // factors must be high for a seed to show.
            var pip = Smooth(0.55f, 0.9f, MathF.Cos(9 * angle + 1)) * Smooth(0.13f, 0.05f, MathF.Abs(far - 0.42f));
            return Pale.Mix(Jelly, 0.7f * Smooth(0.62f, 0.9f, far)).Mix(Seed, pip).Mix(Rind, Smooth(0.90f, 0.965f, far));
        };
        // The last ring has radius 0 and closes the top, as in the egg and the radish below.
        slice.Dish(48, [(radius, 0), (radius, 0.2f), (radius, 2.8f), (radius * 0.985f, 3),
            .. Enumerable.Range(1, 20).Select(i => (radius * 0.985f * (1 - i / 20f), 3f))]);
    }

    static void AddEgg(SolidMesh slice)
    {
        // The limits run downwards: full yolk within 4.8, none beyond 5.4. The factor 0.9
        // stretches it slightly along z.
        slice.With(White, new Finish(0.3f)).Paint = p =>
            new SKColor(0xFFFFFCF2).Mix(Yolk, Smooth(5.4f, 4.8f, MathF.Sqrt(p.X * p.X + p.Z * p.Z * 0.9f)));
        slice.Dish(40, [(8.6f, 0), (9.2f, 1), (8.8f, 2.6f),
            .. Enumerable.Range(1, 14).Select(i => (8.8f * (1 - i / 14f), 2.7f))]);
    }

    static void AddRadish(SolidMesh slice)
    {
        slice.With(White, new Finish(0.4f)).Paint = p =>
            new SKColor(0xFFFFF4F4).Mix(Radish, Smooth(6.3f, 7, MathF.Sqrt(p.X * p.X + p.Z * p.Z)));
        slice.Dish(40, [(6.8f, 0), (7.4f, 0.6f), (7.3f, 1.8f),
            .. Enumerable.Range(1, 12).Select(i => (7.2f * (1 - i / 12f), 2f))]);
    }

    static void WriteCheese(PackWriter pack)
    {
        var cheese = new DishModel("SaladCheese");
        for (var i = 0; i < Heaps * Shreds; i++)
        {
            if (i % Shreds == 0)
                cheese.Add($"Heap{i / Shreds + 1}", FoodStuff.Cheese);
            // The count runs on from heap to heap, so each heap lies around the one before: the
            // first reaches from radius 2 to about 20, the last to about 38.5.
            var at = SolidMesh.Around(i * Turns.Golden, 4.6f * MathF.Sqrt(i) + 2, 0);
            // The height is taken at the shred's middle only; both ends lie level with it, and the
            // middle is then arched by 1.6.
            at.Y = SaladHeap.Top(at.X, at.Z) + 0.7f;
            var way = SolidMesh.Around(i * 1.7f, 3.8f, 0);
            cheese.Last.With(new(0xFFFFEDB0), new Finish(0.2f))
                .Tube([at - way, at + new Vector3(0, 1.6f, 0), at + way], 0.95f, 6);
        }
        cheese.Write(pack);
    }
}
