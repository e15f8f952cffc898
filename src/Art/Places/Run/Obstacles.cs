/*
 * Models what blocks a lane, and the ramp. All pairs the name of each obstacle with the method
 * that builds it, and RunPlaces makes a place of its own from each pair. The builders add shapes
 * to the mesh they are given, centred on x = 0 with the ground at y = 0; smaller helpers for
 * posts, trunks and presents are shared or repeated between them. With sets the material for the
 * shapes that follow, so the order of the calls matters.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>
/// What stands in a lane. What to do is told by the shape: bars at head height to duck under, low and wide things to jump over,
/// tall ones to go round.
/// </summary>
static class Obstacles
{
    /// <summary>Below this height everything that is ducked under is free.</summary>
    const float Free = 0.95f;

    /// <summary>
    /// The names become the names of the places. Builders that need only a mesh are wrapped in a
    /// lambda, while AddBoard takes the whole Thing because it also draws a picture.
    /// </summary>
    public static readonly (string Name, Action<Thing> Build)[] All =
    [
        ("Slide1", AddBoard), ("Slide2", AddLogGate), ("Slide3", AddClothesLine),
        ("Jump1", t => AddTrunk(t.Mesh, 1.3f, 0.4f)), ("Jump2", t => AddHurdle(t.Mesh)), ("Jump3", t => AddSledge(t.Mesh)),
        ("Dodge1", t => t.Mesh.Append(SnowField.Rock(2), 1.05f)),
        ("Dodge2", t => t.Mesh.Append(Snowman.Make(Snowman.Near), 0.95f)),
        ("Dodge3", t => t.Mesh.Append(Pines.Middle(), 0.72f)), ("Dodge4", t => AddPresents(t.Mesh)),
    ];

    /// <summary>A striped barrier whose board points down.</summary>
    static void AddBoard(Thing thing)
    {
        var mesh = thing.Mesh;
        AddPosts(mesh, Rose, 2.0f);
        // A box is given by its underside, so the board fills the height from 0.95 to 1.9 and
        // leaves the space below open.
        mesh.With(White, Finish.Satin).Box(0, Free, 0, 2.5f, 0.95f, 0.16f, 0.07f);
        var board = thing.Pictures.Draw("duck", 250, 90, canvas =>
        {
            canvas.Clear(Yellow);
            using var arrow = new SKPaint
            {
                IsAntialias = true,
                Color = Rose,
                StrokeWidth = 15,
                Style = SKPaintStyle.Stroke,
                StrokeCap = SKStrokeCap.Round,
                StrokeJoin = SKStrokeJoin.Round,
            };
            // Three arrow heads; y grows downwards on the canvas, so the middle point at 58 is the
            // tip. Whole numbers keep the path text free of decimal signs, which would change with
            // the culture.
            foreach (var x in new[] { 50, 125, 200 })
                using (var path = SKPath.ParseSvgPathData($"M{x - 24} 30 L{x} 58 L{x + 24} 30"))
                    canvas.DrawPath(path, arrow);
        });
        // The middle of the board is at about Free + 0.48 and its front at z = 0.08, so the
        // picture lies just before it.
        mesh.Picture(board, 0, Free + 0.48f, 0.09f, 2.3f, 0.78f, 0.3f);
        mesh.With(Snow, Finish.Snow).Box(0, Free + 0.9f, 0, 2.5f, 0.16f, 0.26f, 0.08f);
    }

    /// <summary>A log on two stumps, heavy with snow and icicles.</summary>
    static void AddLogGate(Thing thing)
    {
        var mesh = thing.Mesh;
        // The stumps end at 1.12, inside the log whose axis is at 1.17, so no gap shows between
        // them.
        foreach (var side in new[] { -1f, 1f })
            using (mesh.At(side * 1.28f, 0, 0))
                mesh.With(WoodDark).Lathe(7, (0.22f, -0.3f), (0.2f, 1.1f), (0, 1.12f));
        // AddTrunk lays its log on y = 0, so this shift alone decides the height: the underside
        // comes to about 0.83.
        using (mesh.At(0, Free - 0.12f, 0))
            AddTrunk(mesh, 1.5f, 0.34f);
        mesh.With(Ice, new Finish(0.9f, 0.2f));
        // Icicles start inside the log and taper from 0.06 to 0.01; every second one is 0.08
        // longer.
        for (var i = 0; i < 5; i++)
            mesh.Rod(new(-1 + i * 0.5f, Free + 0.02f, 0.1f), new(-1 + i * 0.5f, Free - 0.16f - 0.08f * (i % 2), 0.1f), 0.06f, 4,
                0.01f);
    }

    /// <summary>Somebody's washing: mittens, a scarf and a cap between two posts.</summary>
    static void AddClothesLine(Thing thing)
    {
        var mesh = thing.Mesh;
        AddPosts(mesh, Violet, 2.1f);
        // The line from post to post for t from 0 to 1. The term t * (1 - t) is zero at both ends
        // and 0.25 in the middle, so it sags from 2.0 to 1.875.
        Vector3 At(float t) => new(-1.3f + 2.6f * t, 2.0f - 0.5f * t * (1 - t), 0);
        mesh.With(Plum).Tube([.. Enumerable.Range(0, 6).Select(i => At(i / 5f))], 0.025f, 3);
        SKColor[] colors = [Rose, Sky, Yellow, Mint, Coral];
        for (var i = 0; i < 5; i++)
        {
            // Five places evenly spread and kept off the posts: t runs from 0.115 to 0.885.
            var top = At((i + 0.6f) / 5.2f);
            // The length is measured from the sagging line down, so every piece ends at Free or
            // 0.03 above it, however low the line hangs there.
            var length = top.Y - Free - 0.03f * (i % 2);
            mesh.With(colors[i], Finish.Satin).Box(top.X, top.Y - length, 0, 0.34f, length, 0.09f, 0.04f);
            // Slightly wider and deeper than the cloth, so that the band stands out from it
            // instead of sharing its faces.
            mesh.With(White).Box(top.X, top.Y - length + 0.1f, 0, 0.36f, 0.12f, 0.1f, 0.04f);
            mesh.With(WoodLight).Box(top.X, top.Y - 0.06f, 0, 0.06f, 0.16f, 0.12f, 0);
        }
    }

    /// <summary>
    /// A pair of striped posts at the edges of a lane, with snow at their feet. The highest stripe
    /// ends at 1.75, so height has to be more than that.
    /// </summary>
    static void AddPosts(SolidMesh mesh, SKColor color, float height)
    {
        foreach (var side in new[] { -1f, 1f })
            using (mesh.At(side * 1.32f, 0, 0))
            {
                mesh.With(color, Finish.Shiny).Lathe(8, (0.13f, -0.3f), (0.13f, height), (0, height + 0.08f));
                // Stripes are sleeves 0.01 wider than the post; at the same radius both surfaces
                // would flicker.
                for (var i = 0; i < 3; i++)
                    mesh.With(White, Finish.Shiny).Lathe(8, (0.14f, 0.3f + i * 0.6f), (0.14f, 0.55f + i * 0.6f));
                mesh.With(Snow, Finish.Snow).Ball(0, 0, 0, 0.36f, 0.5f, 7);
            }
    }

    /// <summary>Lies along x on y = 0, snow on its back.</summary>
    static void AddTrunk(SolidMesh mesh, float half, float radius)
    {
        // A lathe turns around y; the quarter turn lays that axis along x, and the lift by radius
        // brings the underside to the ground.
        using (mesh.Tilted(0, radius, 0, 0, 90))
        {
            // The function varies the radius by 5 percent in five waves around the trunk, so that
            // it isn't a plain cylinder.
            mesh.With(Wood).Lathe(10, a =>
                1 + 0.05f * MathF.Sin(a * 5), (radius, -half), (radius * 1.06f, -half + 0.14f), (radius, 0),
                    (radius * 1.06f, half - 0.14f), (radius, half));
            // Both ends use the same two dishes, pale wood outside and a darker core; the left one
            // is flipped by 180 degrees to face outwards.
            foreach (var side in new[] { -1f, 1f })
                using (mesh.Tilted(0, side * half, 0, side > 0 ? 0 : 180))
                {
                    mesh.With(WoodLight).Dish(10, (radius, 0), (radius * 0.7f, 0.02f));
                    mesh.With(Wood.Tint(0.15f)).Dish(10, (radius * 0.7f, 0.02f), (0, 0.03f));
                }
        }
        mesh.With(Snow, Finish.Snow).Surface(6, 8, (u, v) =>
        {
            // Runs from -1 to 1 along the log. Its eighth power stays near 0 until close to the
            // ends, so the snow keeps its thickness and only rounds off there.
            var along = v * 2 - 1;
            // The snow covers about 66 degrees to each side of the top; the sine makes its lower
            // rim wavy.
            var angle = (u - 0.5f) * 2.3f * (1 + 0.15f * MathF.Sin(v * 13));
            // The least addition of 0.08 keeps the snow above the bulges of the bark; on top of
            // the log it comes to 0.19.
            var thick = radius + 0.08f + 0.11f * MathF.Cos(angle * 1.3f) * (1 - MathF.Pow(along, 8));
            return new Vector3(along * half * 0.94f, radius + thick * MathF.Cos(angle), thick * MathF.Sin(angle) * 0.95f);
        }, facing: Vector3.UnitY);
    }

    /// <summary>A low fence in candy colours.</summary>
    static void AddHurdle(SolidMesh mesh)
    {
        for (var i = 0; i < 5; i++)
        {
            // Five boards 0.55 apart, from -1.1 to 1.1; they start below the ground and end at
            // 0.75, just under their caps of snow.
            var x = -1.1f + i * 0.55f;
            mesh.With(i % 2 == 0 ? Sky : White, Finish.Satin).Box(x, -0.1f, 0, 0.3f, 0.85f, 0.14f, 0.06f);
            mesh.With(Snow, Finish.Snow).Ball(x, 0.76f, 0, 0.18f, 0.5f, 6);
        }
        foreach (var y in new[] { 0.18f, 0.48f })
            mesh.With(Rose, Finish.Satin).Box(0, y, 0.08f, 2.7f, 0.13f, 0.08f, 0.03f);
        SnowField.AddHeap(mesh, 0, 0, 0, 1.5f, 0.25f, 4, 9);
    }

    /// <summary>A forgotten sledge, across the lane.</summary>
    static void AddSledge(SolidMesh mesh)
    {
        // The runners lie along x, so the sledge blocks the lane with its long side; their last
        // points curl up at the right end.
        foreach (var z in new[] { -0.32f, 0.32f })
        {
            mesh.With(Rose, Finish.Shiny).Tube([new(-1.15f, 0.08f, z), new(0.8f, 0.08f, z), new(1.12f, 0.2f, z),
                new(1.2f, 0.5f, z), new(1.0f, 0.62f, z)], 0.06f, 5);
            foreach (var x in new[] { -0.8f, 0.5f })
                mesh.With(WoodDark).Box(x, 0.08f, z, 0.09f, 0.36f, 0.09f, 0);
        }
        // The slats begin at 0.42, a little below the top of the struts at 0.44, so that they
        // join.
        foreach (var z in new[] { -0.3f, 0f, 0.3f })
            mesh.With(WoodLight, Finish.Satin).Box(-0.1f, 0.42f, z, 2.1f, 0.09f, 0.22f, 0.04f);
        mesh.With(Snow, Finish.Snow).Box(-0.5f, 0.5f, 0, 0.9f, 0.16f, 0.6f, 0.08f);
    }

    static void AddPresents(SolidMesh mesh)
    {
        AddPresent(mesh, -0.55f, 0, 0.1f, 1.05f, 12, Rose, Yellow);
        AddPresent(mesh, 0.62f, 0, -0.05f, 0.9f, -18, Sky, White);
        // The upper present stands at 0.95 because the larger one below is 0.9 * 1.05 = 0.945
        // high.
        AddPresent(mesh, 0.0f, 0.95f, 0, 0.85f, 30, Mint, Rose);
        SnowField.AddHeap(mesh, 0, 0, 0, 1.5f, 0.3f, 2, 9);
    }

    /// <summary>
    /// A box with a ribbon and a bow, modelled at unit size: the scope from At moves, turns and
    /// scales all of it, and holds until the method returns.
    /// </summary>
    static void AddPresent(SolidMesh mesh, float x, float y, float z, float size, float turn, SKColor color, SKColor ribbon)
    {
        using var place = mesh.At(x, y, z, turn, size);
        mesh.With(color, Finish.Satin).Box(0, 0, 0, 1, 0.9f, 1, 0.07f);
        // The ribbon is 0.03 larger than the box in height and depth, so it lies visibly on top;
        // the next box crosses it in the same colour.
        mesh.With(ribbon, Finish.Shiny).Box(0, 0, 0, 0.2f, 0.93f, 1.03f, 0.02f);
        mesh.Box(0, 0, 0, 1.03f, 0.93f, 0.2f, 0.02f);
        foreach (var side in new[] { -1f, 1f })
            mesh.Tube([new(0, 0.92f, 0), new(side * 0.26f, 1.16f, 0), new(side * 0.3f, 0.98f, 0), new(0, 0.93f, 0)], 0.07f, 5);
    }

    /// <summary>A blue ramp with white arrows.</summary>
    public static void AddRamp(SolidMesh mesh)
    {
        // A point on the ramp for t from 0 at the foot to 1 at the lip: z goes from 2.6 to -1.6
        // and the height grows with the square, so it starts flat and gets steeper.
        static Vector3 At(float x, float t, float lift) => new(x, lift + 1.05f * t * t, 2.6f - 4.2f * t);
        mesh.With(Sky, Finish.Satin).Surface(1, 8, (u, v) => At((u - 0.5f) * 2.3f, v, 0.02f), facing: Vector3.UnitY);
        foreach (var side in new[] { -1f, 1f })
        {
            // Multiplying the height by v spans the side wall from the ground to the edge of the
            // ramp; the shift of 0.1 sinks it a little.
            mesh.With(White, Finish.Satin).Surface(8, 1, (u, v) =>
                At(side * 1.15f, u, 0) * new Vector3(1, v, 1) - new Vector3(0, 0.1f, 0), facing: new(side, 0, 0));
            mesh.With(Rose, Finish.Satin).Tube([.. Enumerable.Range(0, 8).Select(i => At(side * 1.15f, i / 7f, 0.05f))], 0.1f, 6);
            // Each arrow is made of two mirrored halves. Away from the middle t falls by 0.13, so
            // the tip points up the ramp; lift 0.05 holds it over the surface at 0.02.
            for (var i = 0; i < 3; i++)
                mesh.With(White, new Finish(0.2f, 0.4f))
                    .Surface(1, 1, (u, v) => At(side * u * 0.78f, 0.36f + i * 0.26f - 0.13f * (u + v), 0.05f),
                        facing: Vector3.UnitY);
        }
    }
}
