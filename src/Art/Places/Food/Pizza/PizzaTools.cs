/*
 * Builds the models for making pizza from formulas and hands them to a PackWriter, together with
 * one painted texture. The public Write names a model, adds its parts with their materials and
 * passes them to a builder; the private overload creates the DishModel, runs that lambda and only
 * then writes, so parts must be added inside the lambda. The builders share no state and just fill
 * the meshes they are given. SteamedGlass bypasses DishModel and goes to the pack as a texture.
 */
using SkiaSharp;
using SnowTown.Art.Places.Food.Basics;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Light;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Food.Pizza;

/// <summary>Spoon, grater, wheel and oven. What hands lead has its working point in the origin.</summary>
static class PizzaTools
{
    public static void Write(PackWriter pack)
    {
        Write(pack, "KitchenSpoon", model => AddSpoon(model.Add("Spoon", FoodStuff.Wood)));
        Write(pack, "Grater", model => AddGrater(model.Add("Plate", FoodStuff.Metal), model.Add("Grip", FoodStuff.Handle)));
        Write(pack, "CheeseBlock", model =>
            model.Add("Block", FoodStuff.Cheese).With(Yellow.Tint(0.25f), new Finish(0.3f)).Box(0, 0, 0, 22, 16, 16, 3, 3));
        Write(pack, "PizzaWheel", model => AddWheel(model.Add("Wheel", FoodStuff.Metal), model.Add("Grip", FoodStuff.Handle)));
        Write(pack, "CheeseThread", model => AddThread(model.Add("Thread", FoodStuff.Cheese)));
        Write(pack, "RoundBoard", model => model.Add("Board", FoodStuff.Wood).AddRoundBoard(72));
        Write(pack, "Oven", model => AddOven(model.Add("Walls", FoodStuff.Porcelain), model.Add("Heat", FoodStuff.Handle)));
        pack.Add("texture/pizza/steamed", SteamedGlass());
    }

    static void Write(PackWriter pack, string name, Action<DishModel> build)
    {
        var model = new DishModel(name, 120);
        build(model);
        model.Write(pack);
    }

    /// <summary>One unit long and two thick, along z; thicker where it sticks.</summary>
    static void AddThread(SolidMesh thread) => thread.With(new(0xFFFFDF85), new Finish(0.5f)).Surface(10, 16, (u, v) =>
    {
        var (sin, cos) = MathF.SinCos(u * MathF.Tau);
        // The fourth power keeps the middle slim and flares only near the ends: r is 1 at v = 0.5,
        // 1.125 at v = 0.25 and 3 at v = 0 or 1.
        var r = 1 + 2 * MathF.Pow(MathF.Abs(2 * v - 1), 4);
        return new(r * sin, r * cos, v);
    }, wrap: true);

    static void AddSpoon(SolidMesh spoon)
    {
        spoon.With(WoodLight, new Finish(0.3f)).Surface(32, 12, (u, v) =>
        {
            // The sine serves as radius, so it is 0 at both ends and closes the shape: a flattened
            // ball from height 0.2 to 4.6, 9 wide to each side at height 2.4.
            var (r, cos) = MathF.SinCos(v * MathF.PI);
            return SolidMesh.Around(u * MathF.Tau, 9 * r, 2.4f - 2.2f * cos);
        }, wrap: true);
        // The handle starts inside the head, 6 behind the origin where the head still reaches 9,
        // so no gap shows at the joint.
        spoon.Tube([new(0, 3, -6), new(0, 12, -22), new(0, 30, -52)], 2.2f, 12, 2.8f);
    }

    static void AddGrater(SolidMesh plate, SolidMesh grip)
    {
        plate.With(Stone.Tint(0.5f), new Finish(1)).Box(0, 0, 0, 50, 1.6f, 26, 0.7f);
        // Eight columns by four rows, 6 apart and centred on the plate: i = 13 is column 5, row 1,
        // at x = 9, z = -3.
        for (var i = 0; i < 32; i++)
            plate.With(Stone.Shade(0.2f), new Finish(0.6f)).Ball(-21 + i % 8 * 6, 1.7f, -9 + i / 8 * 6, 1.5f, 0.5f, 8);
        grip.With(Coral, new Finish(0.8f)).Tube([new(25, 1, 0), new(38, 1, 0), new(48, 2, 0)], 3.6f, 14, 4.2f);
    }

    /// <summary>It stands on the ground and rolls along z; the handle is behind.</summary>
    static void AddWheel(SolidMesh metal, SolidMesh grip)
    {
        const float radius = 17.5f;
        foreach (var side in new[] { 1, -1 })
            metal.With(new(0xFFE9EEF8), new Finish(1)).Surface(48, 8, (u, v) =>
            {
                var (sin, cos) = MathF.SinCos(u * MathF.Tau);
                // Two shallow cones, 0.9 out at the hub and 0 at the rim, meet there in a sharp
                // edge. Adding the radius to y puts the lowest point in the origin.
                return new(side * 0.9f * (1 - v), radius * (1 + v * cos), radius * v * sin);
            }, wrap: true, facing: new(side, 0, 0));
        metal.Rod(new(-3.4f, radius, 0), new(3.4f, radius, 0), 2.6f, 14);
        // Both prongs run from the axle to one point above and behind the wheel. The grip begins
        // at that same point, so move the two together.
        foreach (var side in new[] { 1, -1 })
            metal.Tube([new(2.6f * side, radius, 0), new(3 * side, radius + 12, -6), new(0, radius + 17, -14)], 1.2f);
        grip.With(Coral, new Finish(0.8f))
            .Tube([new(0, radius + 17, -14), new(0, radius + 27, -30), new(0, radius + 36, -48)], 5, 18, 6);
    }

    /// <summary>Open above, where its glass lies; the shelf glides in from the front.</summary>
    static void AddOven(SolidMesh walls, SolidMesh heat)
    {
        foreach (var side in new[] { -1, 1 })
        {
            walls.With(Sky.Tint(0.2f), new Finish(0.7f)).Box(side * 84, 0, 0, 16, 34, 168, 5);
            // The wall towards positive z is only 8 high instead of 34, which leaves the way free
            // for the shelf.
            walls.Box(0, 0, side * 84, 184, side > 0 ? 8 : 34, 16, 4);
        }
        walls.With(Plum.Tint(0.12f)).Box(0, 0, 0, 160, 1, 160, 0.4f);
        for (var i = 0; i < 4; i++)
            heat.With(Coral, new Finish(0.3f, 0.9f))
                .Tube([new(-70, 3, -54 + i * 36), new(0, 3, -54 + i * 36), new(70, 3, -54 + i * 36)], 2.4f, 10);
    }

    /// <summary>Somebody couldn't wait, and has drawn a heart on it.</summary>
    static Texture SteamedGlass()
    {
        // The heart's path below is written in pixels for this size, centred on x = 128; another
        // side needs another path.
        const int side = 256;
        using var picture = new SKBitmap(side, side);
        for (var y = 0; y < side; y++)
            for (var x = 0; x < side; x++)
            {
                // Falls from 1 in the centre to about 0.29 at the middle of an edge and just below
                // 0 in the corners. Squaring it below keeps the share of amber from going negative
                // there.
                var warm = 1 - Vector2.Distance(new(x, y), new(side / 2f)) / (0.7f * side);
                picture.SetPixel(x, y, White.Mix(Cream, 0.5f)
                    .Mix(Amber, 0.55f * warm * warm + 0.2f * Noise.Layers(x * 0.03f, y * 0.03f)));
            }
        // Draws into the same bitmap, so the heart must come after the pixel loop, which would
        // paint over it, and before the texture is taken.
        using var canvas = new SKCanvas(picture);
        using var heart = SKPath.ParseSvgPathData(
            "M128 186 C88 158 72 136 72 112 C72 90 88 80 103 80 C117 80 125 90 128 100 C131 90 139 80 153 80 C168 80 184 90 184 112 C184 136 168 158 128 186 Z");
        using var finger = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 13,
            StrokeJoin = SKStrokeJoin.Round, Color = Coral.Mix(Amber, 0.35f)
        };
        canvas.DrawPath(heart, finger);
        return Texture.From(picture, smaller: true);
    }
}
