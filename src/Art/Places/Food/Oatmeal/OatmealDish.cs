/*
 * Builds the bowl of porridge as one model of four parts, then lets Toppings write the things to
 * put on it as models of their own. Top gives the porridge's height at any x and z; the porridge,
 * the flakes, the honey and the menu photo's berries ask it, so they fit each other without
 * sharing a mesh. Change the shape there and not in one of the builders, or things will float or
 * sink.
 */
using SkiaSharp;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Oatmeal;

/// <summary>A creamy bowl with flakes and a thread of honey; and all that can be put on it.</summary>
static class OatmealDish
{
    /// <summary>The porridge, on which things stick.</summary>
    const string Surface = "kitchen_oatmeal_002";

    /// <summary>
    /// A little wider than the bowl's inside, which is about 46.3 at height 31, so the porridge
    /// ends within the wall and leaves no gap.
    /// </summary>
    const float Radius = 47.2f;

    static readonly SKColor Oats = new(0xFFF6E2BC), Light = new(0xFFFFF6E2), Flake = new(0xFFE6C48C), Honey = new(0xFFF2A21C);

    /// <summary>For the menu it is full of berries.</summary>
    public static FoodPhoto[] Photos =>
    [
        new("kitchen_icon_oatmeal", FoodPhoto.AtTheTable,
            [new("Oatmeal"), .. Served.Select(s =>
            new Serving($"Oatmeal_{s.Topping:D3}", new(s.X, Top(s.X, s.Z), s.Z), s.X * 9))]),
        .. Toppings.Photos,
    ];

    /// <summary>
    /// Only the menu photo uses these. The number is a place in Toppings.All, counted from 1, and
    /// the height comes from Top.
    /// </summary>
    static readonly (int Topping, float X, float Z)[] Served =
    [
        (1, -14, 8), (1, -24, -2), (2, -7, 17), (2, -19, 20), (2, -30, 10), (2, 2, 25), (3, 16, 6), (3, 27, -6), (3, 13, -13),
        (4, 20, 22), (4, -4, -22), (1, 5, 9), (2, -13, -12), (2, 30, 10), (1, 12, -29), (2, -26, -18), (2, 24, -21),
    ];

    public static void Write(PackWriter pack)
    {
        var dish = new DishModel("Oatmeal");
        AddBowl(dish.Add("Bowl", FoodStuff.Porcelain));
        AddPorridge(dish.Add(Surface, FoodStuff.Porridge));
        AddFlakes(dish.Add("Flakes", FoodStuff.Porridge));
        AddHoney(dish.Add("Honey", FoodStuff.Honey));
        dish.Write(pack);
        Toppings.Write(pack);
    }

    static float Top(float x, float z)
    {
        var far = MathF.Sqrt(x * x + z * z);
        // A dome, 34.2 in the middle and about 31.1 at Radius, with noise and a ripple on it. The
        // angle is added just once, so the ripple winds as a spiral and still meets itself after a
        // full turn.
        return 31 + 3.2f * (1 - far * far / 2300) + 1.9f * Noise.Layers(x * 0.13f + 30, z * 0.13f + 30) + 0.8f
            * MathF.Sin(far * 0.42f + MathF.Atan2(x, z));
    }

    /// <summary>Blue outside, white from the rim inwards.</summary>
    static void AddBowl(SolidMesh bowl)
    {
        (float, float)[] outside = [(0, 0), (19, 0), (21.5f, 1), (23, 3), (33, 9), (43, 19), (49, 30), (51, 37), (51.3f, 39.5f)];
        (float, float)[] inside = [(51.3f, 39.5f), (50.4f, 41), (49, 40.6f), (47.8f, 37), (46, 30), (40, 19), (31, 11), (0, 5)];
        bowl.With(Sky, new Finish(0.8f)).Paint = p => Sky.Mix(Blue, 0.35f * Smooth(34, 6, p.Y));
        bowl.Lathe(96, outside);
        bowl.With(new(0xFFFFFAF2), new Finish(0.8f)).Dish(96, inside);
    }

    static void AddPorridge(SolidMesh oats)
    {
        oats.With(Oats, new Finish(0.4f)).Paint = p => Oats
            .Mix(Flake, 0.65f * Smooth(0.56f, 0.74f, Noise.At(p.X * 0.42f + 70, p.Z * 0.42f + 70)))
            .Mix(Light, 0.6f * Smooth(0.62f, 0.8f, Noise.At(p.X * 0.10f + 9, p.Z * 0.10f + 90)));
        oats.Surface(110, 44, (u, v) =>
        {
            var p = SolidMesh.Around(u * MathF.Tau, Radius * v, 0);
            // The point is laid out flat first, because Top needs its x and z. The outermost
            // twentieth dips by up to 1.2 towards the wall.
            return p with { Y = Top(p.X, p.Z) - 1.2f * Smooth(0.95f, 1, v) };
        }, wrap: true, facing: Vector3.UnitY);
    }

    static void AddFlakes(SolidMesh flakes)
    {
        for (var i = 0; i < 60; i++)
        {
            // A golden turn with the root of i spreads the flakes evenly. The radius is 43.8 at i
            // = 55 and 44.2 at i = 56, so the test below lets 56 of the 60 through and keeps them
            // off the wall.
            var p = SolidMesh.Around(i * Turns.Golden, 5.9f * MathF.Sqrt(i), 0);
            if (p.Length() >= 44)
                continue;
            using var lying = flakes.Tilted(p.X, Top(p.X, p.Z) + 0.2f, p.Z, 14 * MathF.Sin(i), 12 * MathF.Cos(i * 2), i * 40);
            flakes.With(Flake.Mix(Oats, 0.25f * (i % 3)), new Finish(0.2f)).Ball(0, 0, 0, 2.5f, 0.32f);
        }
    }

    /// <summary>A spiral from the middle outwards, where it runs into the porridge.</summary>
    static void AddHoney(SolidMesh honey)
    {
        var thread = Enumerable.Range(0, 151).Select(i =>
        {
            // The last point is at 18.75 radians, nearly three turns, and at radius 40.25, well
            // inside the bowl. From point 138 on the thread sinks by up to 2.2, so its end
            // vanishes in the porridge.
            var p = SolidMesh.Around(i * 0.125f, 5 + 0.235f * i, 0);
            return p with { Y = Top(p.X, p.Z) + 0.15f + 0.35f * MathF.Sin(i * 0.31f) - 2.2f * Smooth(138, 150, i) };
        });
        honey.With(Honey, new Finish(1)).Tube([.. thread], 1.5f, 14, 2.1f);
    }
}
