/*
 * Models the spa's tools and category icons as small solid shapes. All and Icons pair a name and a
 * lean with a method that builds the shape; SpaFamily hands each method to SolidMesh.Of and has
 * the result photographed. With chooses the colour and finish for the parts that follow, until the
 * next With, so the order of calls within a method matters. Here y points up and z toward the
 * viewer.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Props;
using SnowTown.Look;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.SpaRoom;

/// <summary>Round things to take into a small hand. Their working end is at the top.</summary>
static class SpaTools
{
    const int Sides = 24;

    static readonly Finish Lacquer = new(0.7f, 0.15f), Metal = new(0.9f, 0.2f), Soft = new(0.1f, 0.3f),
        Jelly = new(1, 0.25f, 0.5f);
    static readonly SKColor Cream = Mint.Tint(0.35f), Cucumber = SKColor.Parse("#9CDB8C");

    /// <param name="Name">As the game asks for it.</param>
    /// <param name="Lean">Degrees; -45 points up and to the left.</param>
    public readonly record struct Tool(string Name, float Lean, Action<SolidMesh> Shape);

    /// <summary>
    /// Several shapes also serve in Icons, so changing MaskBrush, StarWand, Strip, Whale, Moon,
    /// Puff or Bottle changes a tool and an icon at once.
    /// </summary>
    public static readonly Tool[] All =
    [
        new("cleanser", -40, Sponge), new("mask", -45, MaskBrush), new("cucumber", 0, Slice), new("needle", -45, StarWand), new("swab", -45, Swab),
        new("strip", 0, Strip), new("strip_used", 8, UsedStrip), new("steam", 0, Whale), new("pouch", 0, Moon),
        new("concealer", -35, Puff), new("perfume", 0, Bottle), new("nozzle", 25, Shower),
    ];

    public static readonly (string Category, float Lean, Action<SolidMesh> Shape)[] Icons =
    [
        ("cleanser", 0, Pump), ("mask", -45, MaskBrush), ("pimple", -45, StarWand), ("nosestrip", 12, Strip), ("steam", 0, Whale),
        ("pouch", 0, Moon), ("concealer", -35, Puff), ("perfume", 0, Bottle),
    ];

    /// <summary>
    /// A turned grip below y = 0 with a metal collar on top. Profile points are radius and height,
    /// and start and end at radius 0 to close the solid. With length 0.85 and thickness 0.13 it is
    /// widest at -0.72 and narrows to 0.091 at -0.34. It leaves the yellow metal chosen, so callers
    /// pick their own finish next.
    /// </summary>
    static void Handle(SolidMesh mesh, SKColor color, float length, float thick)
    {
        mesh.With(color, Lacquer).Lathe(Sides, (0, -length), (thick * 0.7f, -length), (thick, -length * 0.85f),
            (thick * 0.7f, -length * 0.4f), (thick * 0.8f, -0.12f), (0, -0.12f));
        // The collar starts 0.02 below the grip's end, which hides the joint.
        mesh.With(Yellow, Metal).Lathe(Sides, (0, -0.14f), (thick, -0.14f), (thick, 0.06f), (0, 0.06f));
    }

    static void Sponge(SolidMesh mesh)
    {
        Handle(mesh, Sky, 0.85f, 0.13f);
        mesh.With(Sky.Tint(0.45f), Soft).Ball(0, 0.30f, 0, 0.34f, 0.85f, 28);
        mesh.With(SKColors.White, new(0.5f, 0.35f));
        foreach (var (x, y, radius) in new[] { (-0.20f, 0.50f, 0.15f), (0.02f, 0.60f, 0.19f), (0.22f, 0.50f, 0.14f),
            (-0.30f, 0.36f, 0.09f), (0.32f, 0.36f, 0.09f), (0.12f, 0.74f, 0.08f) })
            mesh.Ball(x, y, 0.10f, radius, 1, 18);
    }

    static void MaskBrush(SolidMesh mesh)
    {
        Handle(mesh, Violet, 1.1f, 0.13f);
        // The bristles start at 0.02, inside the collar that reaches 0.06, so no gap opens between
        // them.
        mesh.With(Cream, Soft).Lathe(Sides, (0, 0.02f), (0.16f, 0.04f), (0.27f, 0.22f), (0.29f, 0.40f), (0.20f, 0.56f),
            (0.08f, 0.62f), (0, 0.63f));
    }

    static void Slice(SolidMesh mesh)
    {
        // Each smaller disc is thicker than the one before, so its face stands out in front. With
        // equal thickness the faces would lie in one plane and the colours would fight.
        Disc(mesh, Leaf, 0.50f, 0.10f);
        Disc(mesh, Cucumber.Tint(0.35f), 0.44f, 0.125f);
        Disc(mesh, Cucumber.Tint(0.62f), 0.27f, 0.135f);
        mesh.With(SKColor.Parse("#FFFBE8"), Lacquer);
        // Nine seeds, 40 degrees apart. They reach 0.215 from the middle and so stay on the inner
        // disc of 0.27.
        for (var i = 0; i < 9; i++)
            mesh.Ball(0.185f * MathF.Cos(i * MathF.Tau / 9), 0.185f * MathF.Sin(i * MathF.Tau / 9), 0.135f, 0.030f, 1, 10);
    }

    /// <summary>It faces the viewer.</summary>
    static void Disc(SolidMesh mesh, SKColor color, float radius, float thick)
    {
        mesh.With(color, new(0.5f, 0.2f));
        // Forty corners, one every 9 degrees, are enough to look round at this size.
        mesh.Extrude([.. Enumerable.Range(0, 40)
            .Select(i => new Vector2(MathF.Cos(i * MathF.Tau / 40), MathF.Sin(i * MathF.Tau / 40)) * radius)], thick, 0.03f);
    }

    static void StarWand(SolidMesh mesh)
    {
        mesh.With(Pink, Lacquer).Rod(new(0, -1, 0), new(0, 0.1f, 0), 0.05f, Sides);
        mesh.With(Yellow, Metal);
        // The shift holds only inside the using block, so the star can be described around its own
        // centre. Its ten corners alternate between radius 0.34 and 0.17, which makes five points.
        using (mesh.At(0, 0.30f, 0))
            mesh.Extrude([.. Enumerable.Range(0, 10)
                .Select(i => SolidMesh.Around(i * MathF.Tau / 10 + MathF.PI / 2, i % 2 == 0 ? 0.34f : 0.17f, 0))
                .Select(v => new Vector2(v.X, v.Z))], 0.12f, 0.04f);
    }

    static void Swab(SolidMesh mesh)
    {
        // Both ends of the stick lie inside the cotton balls, so its flat ends stay hidden.
        mesh.With(Sky.Tint(0.4f), Lacquer).Rod(new(0, -0.85f, 0), new(0, 0.2f, 0), 0.045f, Sides);
        mesh.With(SKColors.White, Soft).Ball(0, 0.28f, 0, 0.15f, 1.45f, 24);
        mesh.Ball(0, -0.9f, 0, 0.12f, 1.4f, 24);
    }

    static void Strip(SolidMesh mesh)
    {
        mesh.With(Lilac, Soft).Box(0, 0, 0, 1.1f, 0.36f, 0.06f, 0.03f);
        mesh.With(Violet.Tint(0.35f), Soft);
        // Two rows of six dots: i % 6 is the column, and the first six go in the upper row. Dot 7
        // is at x = -0.264, y = 0.11.
        for (var i = 0; i < 12; i++)
            mesh.Ball(-0.44f + 0.176f * (i % 6), i < 6 ? 0.25f : 0.11f, 0.02f, 0.028f, 1, 8);
    }

    /// <summary>With all the pepper of her nose.</summary>
    static void UsedStrip(SolidMesh mesh)
    {
        Strip(mesh);
        mesh.With(Chocolate, Soft);
        // Three rows of three, as many as Flaws.Pepper draws on the nose. They lie further forward
        // than the strip's own dots, 0.045 against 0.02, so that they show on top.
        for (var i = 0; i < 9; i++)
            mesh.Ball(-0.13f + 0.13f * (i % 3), 0.29f - 0.11f * (i / 3), 0.045f, 0.030f, 1, 8);
    }

    /// <summary>A little whale that breathes steam.</summary>
    static void Whale(SolidMesh mesh)
    {
        mesh.With(Sky, Lacquer).Ball(0, 0, 0, 0.45f, 0.78f, 32);
        // The tail's two flukes are placed in a tilted frame that ends with the block; the belly
        // after it is back in the whale's own coordinates.
        using (mesh.Tilted(0.48f, 0.12f, 0, -35))
        {
            mesh.Ball(-0.02f, 0.12f, 0, 0.13f, 0.6f, 18);
            mesh.Ball(0.16f, 0.10f, 0, 0.13f, 0.6f, 18);
        }
        // A smaller ball moved forward: it reaches z = 0.50 where the body ends at 0.45, so the
        // pale belly shows only in front.
        mesh.With(Sky.Tint(0.7f), Soft).Ball(-0.05f, -0.12f, 0.14f, 0.36f, 0.6f, 24);
        mesh.With(Plum, Lacquer).Ball(-0.22f, 0.06f, 0.39f, 0.045f, 1.2f, 14);
        mesh.Ball(0.06f, 0.06f, 0.42f, 0.045f, 1.2f, 14);
        mesh.With(SKColors.White, Soft);
        foreach (var (x, y, radius) in new[] { (-0.08f, 0.47f, 0.09f), (0.05f, 0.57f, 0.11f), (-0.05f, 0.70f, 0.08f) })
            mesh.Ball(x, y, 0, radius, 1, 16);
    }

    /// <summary>Its ends stay wider than its rounded edge: a sharp one has no inside left.</summary>
    static void Moon(SolidMesh mesh)
    {
        mesh.With(Mint, Jelly);
        var along = Enumerable.Range(0, 21).Select(i => MathF.SinCos(i / 20f * MathF.PI)).ToList();
        // A point beside the lower half of an ellipse, moved along its normal; side 1 gives the
        // outer edge and -1 the inner. Halfway the two lie at y = -0.42 and -0.12. At the tips the
        // half width is 0.065, still more than the rounding of 0.05.
        Vector2 Edge((float Sin, float Cos) at, int side) => new Vector2(-0.45f * at.Cos, -0.27f * at.Sin)
            + side * (0.065f + 0.085f * at.Sin) * Vector2.Normalize(new(-0.27f * at.Cos, -0.45f * at.Sin));
        // The outline follows the outer edge from left to right, rounds the tip with one extra
        // point and returns along the inner edge. AsEnumerable is needed because the list's own
        // Reverse turns it in place and returns nothing.
        mesh.Extrude([.. along.Select(at => Edge(at, 1)), new(0.45f, 0.05f),
            .. along.AsEnumerable().Reverse().Select(at => Edge(at, -1)), new(-0.45f, 0.05f)], 0.14f, 0.05f);
    }

    static void Puff(SolidMesh mesh)
    {
        mesh.With(Pink.Tint(0.25f), Soft).Ball(0, 0.2f, 0, 0.42f, 0.72f, 32);
        mesh.With(Rose, Lacquer).Ball(0, -0.12f, 0.10f, 0.08f, 1, 16);
        foreach (var side in new[] { -1, 1 })
            mesh.Ball(side * 0.15f, -0.14f, 0.08f, 0.11f, 0.7f, 16);
    }

    static void Bottle(SolidMesh mesh)
    {
        mesh.With(Rose.Tint(0.25f), Jelly).Ball(0, -0.1f, 0, 0.42f, 0.92f, 32);
        mesh.With(Yellow, Metal).Lathe(Sides, (0, 0.24f), (0.14f, 0.24f), (0.14f, 0.44f), (0.09f, 0.50f), (0, 0.50f));
        // The tube starts inside the neck and ends inside the bulb, so neither end shows.
        mesh.Rod(new(0.10f, 0.40f, 0), new(0.36f, 0.44f, 0), 0.025f);
        mesh.With(Violet, Lacquer).Ball(0.42f, 0.45f, 0, 0.11f, 1, 18);
        ToyFace.Add(mesh, 0, -0.10f, 0.41f, 0.34f);
    }

    static void Pump(SolidMesh mesh)
    {
        mesh.With(Sky, Lacquer).Lathe(Sides, (0, -0.6f), (0.28f, -0.6f), (0.32f, -0.5f), (0.32f, 0.12f), (0.16f, 0.28f),
            (0.10f, 0.34f), (0, 0.34f));
        // The stem starts below the top of the body and ends within the thick spout, which joins
        // all three.
        mesh.With(Yellow, Metal).Rod(new(0, 0.3f, 0), new(0, 0.54f, 0), 0.07f);
        mesh.Rod(new(0.14f, 0.56f, 0), new(-0.28f, 0.53f, 0), 0.085f);
        ToyFace.Add(mesh, 0, -0.16f, 0.31f, 0.34f);
    }

    /// <summary>Its holes look down.</summary>
    static void Shower(SolidMesh mesh)
    {
        mesh.With(Pink, Lacquer).Lathe(Sides, (0, -0.02f), (0.40f, -0.02f), (0.43f, 0.05f), (0.26f, 0.20f), (0.12f, 0.28f),
            (0, 0.28f));
        // The white plate reaches 0.03 below the pink head and is narrower, so a pink rim stays
        // visible around it.
        mesh.With(SKColors.White, Soft).Lathe(Sides, (0, -0.05f), (0.34f, -0.05f), (0.34f, 0), (0, 0));
        mesh.With(Pink.Tint(0.3f), Lacquer)
            .Tube([new(0, 0.22f, 0), new(0.03f, 0.5f, 0), new(0.22f, 0.74f, 0), new(0.55f, 0.84f, 0)], 0.075f, 14);
    }
}
