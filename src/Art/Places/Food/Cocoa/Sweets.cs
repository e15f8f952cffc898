/*
 * Makes the six things that can lie on the cream, numbered after the creams. Write hands the
 * builders to DishModel one by one, and each adds its shapes to the mesh it gets. Sauce,
 * sprinkles, marshmallows and stars are placed with Creams.On, and the cherry takes its height
 * from Creams.Way, so they follow a change of the spiral; the wafer has fixed coordinates and
 * doesn't.
 */
using SkiaSharp;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Cocoa;

/// <summary>What comes onto the cream.</summary>
static class Sweets
{
    static readonly SKColor[] Gay = [Rose, Yellow, Mint, Sky, Lilac, Coral],
        Soft = [Pink.Tint(0.55f), White, Pink.Tint(0.3f), White, Yellow.Tint(0.55f)];

    /// <summary>
    /// The place in this list gives the number: with four creams, the sauce is 005 and the cherry
    /// 008, which the menu icon asks for by name.
    /// </summary>
    static readonly (string Stuff, Action<SolidMesh> Build)[] All =
    [
        (FoodStuff.Chocolate, AddSauce),
        (FoodStuff.Fruit, AddSprinkles),
        (FoodStuff.Cream, AddMarshmallows),
        (FoodStuff.Berry, AddCherry),
        (FoodStuff.Fruit, AddStars),
        (FoodStuff.Nut, AddWafer),
    ];

    public static int Count => All.Length;

    public static void Write(PackWriter pack)
    {
        for (var i = 0; i < All.Length; i++)
            DishModel.Write(pack, $"Chocolate_{Creams.Count + 1 + i:D3}", "Sweet", All[i].Stuff, All[i].Build);
    }

    /// <summary>A thread in a zigzag.</summary>
    static void AddSauce(SolidMesh sauce) => sauce.With(ChocolateDish.Dark, new Finish(0.9f))
        .Tube([.. Enumerable.Range(0, 131).Select(i => Creams.On(0.06f + 0.86f * i / 130, 0.55f + 0.75f * MathF.Sin(i * 0.62f)))],
            1.15f, 10);

    static void AddSprinkles(SolidMesh crumbs)
    {
        for (var i = 0; i < 60; i++)
        {
            // The fractions of i * 0.618 spread the sprinkles along the rope without chance, so
            // each run gives the same model. For i = 1 the share is 0.04 + 0.9 * 0.618, about
            // 0.60; for i = 2 it is about 0.25.
            var (at, way) = (Creams.On(0.04f + 0.9f * (i * 0.618f % 1), 0.2f + 1.1f * (i * 0.37f % 1)),
                SolidMesh.Around(i * 2.4f, 1.7f, 0.5f));
            crumbs.With(Gay[i % Gay.Length], new Finish(0.6f)).Rod(at - way, at + way, 0.75f);
        }
    }

    static void AddMarshmallows(SolidMesh sweets)
    {
        for (var i = 0; i < 9; i++)
        {
            var at = Creams.On(0.08f + 0.1f * i, 0.7f);
            // Sunk by 1.5 so that it sticks in the cream. The tilt ends with each pass, before the
            // next sweet is placed.
            using var lying = sweets.Tilted(at.X, at.Y - 1.5f, at.Z, 24 * MathF.Sin(i * 2), 20 * MathF.Cos(i * 3), i * 37);
            sweets.With(Soft[i % Soft.Length], new Finish(0.08f)).Box(0, 0, 0, 6.4f, 5.6f, 6.4f, 2.2f, 2);
        }
    }

    static void AddCherry(SolidMesh cherry)
    {
        var top = Creams.Way(0.95f).At.Y;
        cherry.With(new(0xFFD81F3C), new Finish(1)).Ball(0, top + 6.5f, 0, 6.4f, 0.95f, 32);
        // The stalk starts 5.5 above the cherry's middle, within its radius of 6.4, so no gap
        // shows.
        cherry.With(new(0xFF6E8C3A), new Finish(0.3f))
            .Tube([new(0, top + 12, 0), new(2, top + 17, 0), new(5.5f, top + 22, -1), new(10, top + 25, -2)], 0.7f);
    }

    static void AddStars(SolidMesh stars)
    {
        for (var i = 0; i < 12; i++)
        {
            var at = Creams.On(0.05f + 0.078f * i, 0.75f);
            using var lying = stars.Tilted(at.X, at.Y, at.Z, 40 * MathF.Sin(i), 40 * MathF.Cos(i), i * 70);
            // The four rings are the middle of the underside, its edge, the upper edge and the
            // middle of the top. The exact test for 0 and 1 closes both faces; between them the
            // radius swings from 1.3 to 3.5 five times round.
            stars.With(i % 2 == 0 ? Yellow : Rose, new Finish(0.7f)).Surface(30, 3, (u, v) =>
                SolidMesh.Around(u * MathF.Tau, (v is 0 or 1 ? 0 : 1) * (2.4f + 1.1f * MathF.Cos(5 * u * MathF.Tau)),
                    v < 0.5f ? 0 : 1.3f), wrap: true);
        }
    }

    /// <summary>A rolled one, stuck in aslant.</summary>
    static void AddWafer(SolidMesh wafer)
    {
        SKColor gold = new(0xFFE0A458), brown = new(0xFF9A5F2E);
        // Height and angle together make the stripes wind. Doubling the angle keeps them joined
        // where Atan2 jumps.
        wafer.With(gold, new Finish(0.2f)).Paint = p =>
            MathF.Sin(p.Y * 0.9f + MathF.Atan2(p.X - 9, p.Z) * 2) > 0.3f ? brown : gold;
        wafer.Tube([.. Enumerable.Range(0, 17).Select(i => new Vector3(5 + i * 1.5f, 58 + i * 1.9f, -4 - i * 0.3f))], 3.1f, 18);
    }
}
