/*
 * Builds the models for a cup of hot chocolate and puts them into one pack: cup, drink, jug,
 * stream and a foam moustache, then the creams and sweets that Creams and Sweets add to the same
 * pack. Creams take the numbers from 001 and sweets go on where they end, so Photos finds them by
 * adding both counts. Creams.Way starts its rope 1.5 above Level, so moving the drink also moves
 * the cream and the sweets placed along it.
 */
using SkiaSharp;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;
using static SnowTown.Art.Places.Food.Basics.Kitchen;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Cocoa;

/// <summary>A cup 56 high, a jug, and what runs between them.</summary>
static class ChocolateDish
{
    /// <summary>Of the drink in a full cup.</summary>
    public const float Level = 49;

    public static readonly SKColor Dark = new(0xFF5A2A18), Milky = new(0xFF8A4A28), Foam = new(0xFFD9A06A);

    /// <summary>
    /// The icon's 008 is the cherry: four creams come first, then the cherry as fourth sweet.
    /// Another cream or a new order in Sweets.All puts something else on the icon.
    /// </summary>
    public static FoodPhoto[] Photos =>
    [
        new("kitchen_icon_chocolate", new(0.25f, 0.55f, 1), new("ChocolateCup"), new("ChocolateDrink"), new("Chocolate_001"),
            new("Chocolate_008")),
        .. Enumerable.Range(1, Creams.Count + Sweets.Count)
        .Select(i => new FoodPhoto($"Food/Chocolate_{i:D3}", new(0, 0.8f, 1), new Serving($"Chocolate_{i:D3}"))),
    ];

    public static void Write(PackWriter pack)
    {
        DishModel.Write(pack, "ChocolateCup", "Cup", FoodStuff.Porcelain, AddCup);
        DishModel.Write(pack, "ChocolateDrink", "Drink", FoodStuff.Chocolate, AddDrink);
        DishModel.Write(pack, "ChocolateJug", "Jug", FoodStuff.Porcelain, AddJug);
        DishModel.Write(pack, "ChocolateStream", "Stream", FoodStuff.Chocolate, AddStream);
        DishModel.Write(pack, "Moustache", "Foam", FoodStuff.Cream, AddMoustache);
        Creams.Write(pack);
        Sweets.Write(pack);
    }

    static void AddCup(SolidMesh cup)
    {
        (float, float)[] outside = [(0, 0), (17, 0), (19, 0.6f), (20, 2), (24, 6), (27.5f, 13), (29.8f, 22), (31, 32),
            (31.6f, 42), (32, 52), (31.9f, 54.6f), (31.2f, 56)];
        (float, float)[] inside = [(31.2f, 56), (30.1f, 56), (29.3f, 54.8f), (29, 52), (28.6f, 42), (28, 32), (26.8f, 22),
            (24.5f, 13), (20, 7), (0, 5)];
        cup.With(Rose, new Finish(0.8f)).Paint = p => Rose.Mix(Pink, Smooth(10, 56, p.Y) * 0.35f);
        cup.Lathe(80, outside);
        // The inside starts at the outside's last point, (31.2, 56), so the walls meet at the rim.
        // It ends at height 5, which leaves the cup a thick floor.
        cup.With(new(0xFFFFF4EE), new Finish(0.8f)).Dish(80, inside);
        cup.With(Rose.Mix(Pink, 0.2f), new Finish(0.8f))
            .Tube([.. Enumerable.Range(0, 19)
            .Select(i => new Vector3(28 + 18.5f * MathF.Sin(i * MathF.PI / 18), 15 + 30f * i / 18f, 0))], 4.3f, 18);
        // The tilt holds until the method ends, so the cup's own shapes must come before it.
        using var heart = cup.Tilted(0, 27, 30.2f, -3);
        cup.With(White, new Finish(0.6f))
            .Extrude("M50 86 C20 66 8 50 8 33 C8 18 19 10 30 10 C40 10 47 16 50 24 C53 16 60 10 70 10 C81 10 92 18 92 33 C92 50 80 66 50 86 Z", 20, 2.4f, 48, 0.9f);
    }

    /// <summary>With a ring of foam, where a full cup has it.</summary>
    static void AddDrink(SolidMesh drink)
    {
        const float wide = 28.6f;
        drink.With(Milky, new Finish(0.9f)).Paint = p =>
        {
            // r is 0 in the middle and 1 at the edge. The angle is multiplied by whole numbers
            // only, so the pattern joins where Atan2 jumps from pi to -pi.
            var (r, a) = (MathF.Sqrt(p.X * p.X + p.Z * p.Z) / wide, MathF.Atan2(p.X, p.Z));
            var swirl = 0.5f + 0.5f * MathF.Sin(a * 2 + r * 9);
            return Milky.Mix(Dark, 0.35f).Mix(Foam, 0.45f * swirl * Smooth(0.1f, 0.5f, r) * Smooth(0.95f, 0.7f, r))
                .Mix(Foam.Tint(0.15f), 0.85f * Smooth(0.88f, 0.95f, r + 0.03f * MathF.Sin(a * 17) + 0.02f * MathF.Sin(a * 31)));
        };
        // The last tenth climbs 1.3 up the wall. The radius of 28.6 stays just within the cup,
        // which is about 28.9 wide there.
        drink.Surface(80, 26, (u, v) =>
            SolidMesh.Around(u * MathF.Tau, wide * v, Level + 1.3f * Smooth(0.9f, 1, v)), wrap: true, facing: Vector3.UnitY);
    }

    /// <summary>Its lip looks to the left; the game tips it there.</summary>
    static void AddJug(SolidMesh jug)
    {
        (float R, float Y)[] profile =
            [(0, 0), (17, 0), (20, 1.5f), (24, 10), (25, 20), (23, 33), (18.5f, 44), (17.5f, 50), (20, 57), (21, 59.5f),
            (19.8f, 59.5f), (16.4f, 51), (17, 44), (21.5f, 33), (23, 20), (21, 8), (0, 4)];
        jug.With(Sky.Tint(0.35f), new Finish(0.8f)).Surface(64, profile.Length - 1, (u, v) =>
        {
            // The profile runs up the outside and down the inside. Its 17 points need exactly 16
            // steps, so that rounding meets each point once.
            var ((r, y), a) = (profile[(int)MathF.Round(v * (profile.Length - 1))], u * MathF.Tau);
            // IEEERemainder brings the angle's distance from the left side into -pi to pi, so the
            // lip is whole although a runs from 0 to a full turn. At its middle the rim goes from
            // radius 21 to about 29.8 and rises by 2.
            var lip = Smooth(48, 59, y) * MathF.Exp(-MathF.Pow(MathF.IEEERemainder(a + MathF.PI / 2, MathF.Tau) / 0.34f, 2));
            return SolidMesh.Around(a, r * (1 + 0.42f * lip), y + 2 * lip);
        }, wrap: true);
        jug.Tube([.. Enumerable.Range(0, 15)
            .Select(i => new Vector3(19 + 17 * MathF.Sin(i * MathF.PI / 14), 13 + 34f * i / 14f, 0))], 3.3f, 16);
    }

    /// <summary>One unit long, downwards: flat and twisted, so that it glitters. It comes over the jug's lip.</summary>
    static void AddStream(SolidMesh stream) => stream.With(Milky.Mix(Dark, 0.35f), new Finish(1)).Surface(20, 44, (u, v) =>
    {
        const float lip = 0.14f;
        // Falls from 1 at the top to 0 at v = 0.14; halfway it is 0.25. Without Max the square
        // would grow again further down and bend the whole stream.
        var inside = MathF.Pow(MathF.Max(0, 1 - v / lip), 2);
        // Thins from 3.9 towards 2 as it falls, is halved at the very top, and widens to about 4.6
        // where it lands.
        var r = (3.9f - 1.9f * MathF.Sqrt(v) + 2.6f * MathF.Exp(-(1 - v) * 14)) * (1 - 0.5f * inside);
        var ((sin, cos), (turnSin, turnCos)) = (MathF.SinCos(u * MathF.Tau), MathF.SinCos(v * 5.5f + MathF.PI / 2));
        var (x, z) = (r * 1.25f * cos, r * 0.72f * sin);
        return new(x * turnCos - z * turnSin + 11 * inside, -100 * v, x * turnSin + z * turnCos);
    }, wrap: true);

    /// <summary>What the cream leaves on an upper lip, in metres.</summary>
    static void AddMoustache(SolidMesh foam)
    {
        foreach (var side in new[] { -1, 1 })
        {
            // The brown curl is 1.3 times as thick and set 0.004 back, so it shows as an outline
            // round the pale one.
            AddCurl(foam.With(new(0xFF9A5A34), new Finish(0.4f)), side, 1.30f, 0.004f);
            AddCurl(foam.With(new(0xFFFFFAF0), new Finish(0.25f)), side, 1, 0);
        }
    }

    /// <summary>Thick below her nose, with bumps; its end curls up. It follows her round lip.</summary>
    static void AddCurl(SolidMesh foam, int side, float wide, float behind) => foam.Surface(22, 30, (u, v) =>
    {
        const float curls = 0.62f, reach = 0.041f, curl = 0.0105f;
        // Stays 0 up to v = 0.62, so the curl's terms in x and y are 0 there and it joins the
        // straight part without a jump.
        var turn = MathF.Max(0, v - curls) / (1 - curls) * 4.4f;
        var x = -0.004f + reach * MathF.Min(v, curls) / curls + curl * MathF.Sin(turn);
        var y = -0.0095f * MathF.Sin(MathF.Min(v, curls) / curls * 2.3f) + curl * (1 - MathF.Cos(turn));
        var (sin, cos) = MathF.SinCos(u * MathF.Tau);
        var bumps = 1 + 0.10f * MathF.Sin(v * 17 + side) + 0.07f * MathF.Sin(v * 31 + u * MathF.Tau);
        // The root keeps some thickness at v = 0, where the two halves overlap by 0.008 in the
        // middle, and closes to a point at v = 1.
        var r = 0.0118f * wide * bumps * MathF.Sqrt(Math.Clamp(MathF.Min(v * 9 + 0.35f, (1 - v) * 8), 0, 1))
            * (1 - 0.66f * Smooth(0.2f, 0.9f, v));
        return new(side * x, y + r * sin, -6 * x * x - behind + r * cos * 0.8f);
    }, wrap: true);
}
