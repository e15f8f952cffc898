/*
 * Models the salon's hand tools and writes each as its own Place. Write walks through All, where a
 * name is paired with the method that fills the mesh, and then makes the scissors apart, because
 * they consist of two parts. The bottles have their opening at the origin, so they are tipped as a
 * whole round that point. A frame from mesh.Tilted holds until it is disposed, and the paint from
 * With until the next With, so the order of the lines matters.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Salon;

/// <summary>Toys for small hands, each with its working point in the middle and turned to the viewer.</summary>
static class SalonTools
{
    const int Sides = 22;

    static readonly Finish Lacquer = new(0.75f, 0.15f), Metal = new(0.95f, 0.15f), Soft = new(0.1f, 0.3f),
        Jelly = new(1, 0.2f, 0.4f);
    static readonly SKColor Steel = Sky.Tint(0.72f);

    /// <summary>
    /// The name ends the path: Curler1 is written as Places/SalonCurler1. The three curlers share
    /// one shape and differ in colour alone.
    /// </summary>
    static readonly (string Name, Action<SolidMesh> Shape)[] All =
    [
        ("Shampoo", Shampoo), ("Shower", Shower), ("Dryer", Whale), ("Oil", Oil), ("Comb", Comb),
        ("Curler1", mesh => Curler(mesh, Rose)), ("Curler2", mesh => Curler(mesh, Yellow)),
        ("Curler3", mesh => Curler(mesh, Sky)), ("Bead", mesh => mesh.With(White, new(0.35f, 0.45f)).Ball(0, 0, 0, 1, 1, 12)),
    ];

    public static void Write(PackWriter pack, Album album)
    {
        foreach (var (name, shape) in All)
        {
            var tool = new Place($"Places/Salon{name}", album) { Reach = 0.4f };
            shape(tool.Add("Body").Mesh);
            tool.Write(pack);
        }
        var scissors = new Place("Places/SalonScissors", album) { Reach = 0.4f };
        // Both halves have their screw at y = -0.060 and lie 0.005 before and behind the middle
        // plane, so the blades can pass each other.
        foreach (var (name, side) in new[] { ("Left", -1f), ("Right", 1f) })
            HalfOfScissors(scissors.Add(name, 0, -0.060f, 0.005f * side, scale: 1.35f).Mesh, side);
        scissors.Write(pack);
    }

    /// <summary>It turns round the screw. The blades cut above it.</summary>
    static void HalfOfScissors(SolidMesh mesh, float side)
    {
        // The origin is the screw. The blade's tip leans to its own side while grip and ring lie
        // on the other, since the halves cross here: for Right the tip is at x = 0.004 and the
        // middle of the ring at -0.025.
        mesh.With(Steel, Metal).Extrude(
            [new(-0.009f, -0.014f), new(0.009f, -0.014f), new(0.010f + 0.002f * side, 0.040f), new(0.004f * side, 0.084f),
            new(-0.010f + 0.002f * side, 0.040f)], 0.006f, 0.002f);
        mesh.With(Rose, Lacquer);
        mesh.Rod(new(0, -0.008f, 0), new(-0.016f * side, -0.038f, 0), 0.0078f, 12);
        // These are 25 points over 24 steps: the last repeats the first and closes the ring.
        Vector3[] ring = [.. Enumerable.Range(0, 25).Select(i => MathF.SinCos(i * MathF.Tau / 24))
            .Select(a => new Vector3(-0.025f * side + 0.020f * a.Cos, -0.062f + 0.025f * a.Sin, 0))];
        mesh.Tube(ring, 0.0080f, 12);
        if (side > 0)
            mesh.With(Yellow, Metal).Ball(0, 0, 0.004f, 0.0075f, 1, 14);
    }

    /// <summary>A small bear full of shampoo, head down: it comes out between his ears.</summary>
    static void Shampoo(SolidMesh mesh)
    {
        // The bear is built upright below its opening at the origin; the roll about that point
        // swings the body above it and leaves the opening in place.
        using var tipped = mesh.Tilted(0, 0, 0, 0, roll: 128);
        mesh.With(White, Lacquer).Lathe(Sides, (0, -0.002f), (0.006f, 0), (0.006f, -0.016f), (0.016f, -0.018f), (0.016f, -0.034f),
            (0, -0.034f));
        mesh.With(Mint, Jelly).Ball(0, -0.064f, 0, 0.036f, 0.94f, Sides);
        foreach (var side in new[] { -1f, 1f })
        {
            mesh.With(Mint, Jelly).Ball(side * 0.027f, -0.038f, 0, 0.014f, 1, 14);
            mesh.With(Plum, Lacquer).Ball(side * 0.013f, -0.058f, 0.0335f, 0.0045f, 1, 10);
            mesh.With(Pink, Soft).Ball(side * 0.023f, -0.070f, 0.0265f, 0.006f, 1, 10);
        }
        mesh.With(Cream, Soft).Ball(0, -0.072f, 0.030f, 0.012f, 0.8f, 14);
        mesh.With(Plum, Lacquer).Ball(0, -0.068f, 0.0415f, 0.0042f, 0.8f, 10);
        mesh.With(Mint, Jelly).Lathe(Sides, (0, -0.175f), (0.034f, -0.173f), (0.045f, -0.155f), (0.045f, -0.120f),
            (0.032f, -0.092f), (0, -0.088f));
        mesh.With(Cream, Lacquer).Ball(0, -0.135f, 0.020f, 0.029f, 1, Sides);
    }

    /// <summary>A daisy on a silver stalk. Its face looks down and a little to the viewer.</summary>
    static void Shower(SolidMesh mesh)
    {
        mesh.With(Steel, Metal).Tube(
            [new(0, 0.012f, -0.010f), new(0.020f, 0.045f, -0.014f), new(0.055f, 0.065f, -0.012f), new(0.10f, 0.050f, -0.006f),
            new(0.135f, 0.010f, 0)], 0.0095f, 14);
        // Begins after the stalk, so that it tips the face alone.
        using var face = mesh.Tilted(0, 0, 0, 52);
        for (var i = 0; i < 7; i++)
            mesh.With(i % 2 == 0 ? Pink : Pink.Tint(0.18f), Lacquer)
                .Ball(0.040f * MathF.Cos(i * MathF.Tau / 7), -0.002f, 0.040f * MathF.Sin(i * MathF.Tau / 7), 0.0215f, 0.55f, 16);
        mesh.With(Yellow, Lacquer).Ball(0, 0.002f, 0, 0.031f, 0.62f, Sides);
        mesh.With(White, Lacquer);
        // The dot for i = 0 sits in the middle, higher because the yellow dome is highest there;
        // the other six share the circle, hence the division by 6 and not 7.
        for (var i = 0; i < 7; i++)
            mesh.Ball(i == 0 ? 0 : 0.016f * MathF.Cos(i * MathF.Tau / 6), i == 0 ? 0.0205f : 0.0172f,
                i == 0 ? 0 : 0.016f * MathF.Sin(i * MathF.Tau / 6), 0.0030f, 0.6f, 8);
    }

    /// <summary>A little whale that blows warm air to the left.</summary>
    static void Whale(SolidMesh mesh)
    {
        mesh.With(Sky, Lacquer);
        // The roll lays the lathe's axis along x, with +y to the left: the mouth at y = 0.074
        // comes to x = 0.004. The last two points turn back inside and hollow it.
        using (mesh.Tilted(0.078f, 0.004f, 0, 0, roll: 90))
            mesh.Lathe(Sides, (0, -0.070f), (0.014f, -0.066f), (0.034f, -0.040f), (0.044f, -0.010f), (0.043f, 0.016f),
                (0.032f, 0.044f), (0.024f, 0.056f), (0.026f, 0.074f), (0.020f, 0.074f), (0.018f, 0.058f));
        mesh.With(Yellow, Metal);
        using (mesh.Tilted(0.010f, 0.004f, 0, 0, roll: 90))
            mesh.Lathe(Sides, (0.022f, -0.006f), (0.029f, -0.005f), (0.029f, 0.006f), (0.022f, 0.007f), (0.022f, -0.006f));
        mesh.With(Sky.Tint(0.15f), Lacquer)
            .Tube([new(0.138f, 0.010f, 0), new(0.160f, 0.026f, 0), new(0.166f, 0.046f, 0)], 0.012f, 12, 0.008f);
        foreach (var side in new[] { -1f, 1f })
        {
            mesh.Rod(new(0.166f, 0.046f, 0), new(0.166f + 0.026f * side, 0.062f, 0), 0.010f, 12, 0.004f);
            mesh.With(White, Lacquer).Ball(0.050f, 0.014f, 0.034f * side, 0.0085f, 1, 12);
            mesh.With(Plum, Lacquer).Ball(0.048f, 0.014f, 0.0395f * side, 0.0052f, 1, 12);
            mesh.With(Pink, Soft).Ball(0.062f, 0.000f, 0.0405f * side, 0.0055f, 0.8f, 10);
            // Paint for the rod of the next round, which sets none itself; the first round has it
            // from the tube above.
            mesh.With(Sky.Tint(0.15f), Lacquer);
        }
        mesh.With(White, Lacquer).Rod(new(0.088f, -0.030f, 0), new(0.100f, -0.105f, 0), 0.016f, Sides, 0.018f);
        mesh.With(Rose, Lacquer).Ball(0.080f, -0.050f, 0.006f, 0.0085f, 1, 12);
    }

    /// <summary>A golden drop with a bow, upside down.</summary>
    static void Oil(SolidMesh mesh)
    {
        using var tipped = mesh.Tilted(0, 0, 0, 0, roll: 150);
        mesh.With(White, Lacquer).Lathe(Sides, (0, 0), (0.008f, -0.002f), (0.011f, -0.024f), (0, -0.026f));
        mesh.With(Yellow, Jelly).Lathe(Sides, (0.010f, -0.024f), (0.013f, -0.040f), (0.036f, -0.075f), (0.044f, -0.105f),
            (0.034f, -0.136f), (0, -0.144f));
        mesh.With(Rose, Lacquer);
        foreach (var side in new[] { -1f, 1f })
            mesh.Ball(side * 0.018f, -0.038f, 0.012f, 0.013f, 0.72f, 14);
        mesh.Ball(0, -0.038f, 0.017f, 0.007f, 1, 12);
    }

    static void Curler(SolidMesh mesh, SKColor color)
    {
        using (mesh.Tilted(0, 0, 0, 0, roll: 90))
        {
            mesh.With(color, Lacquer).Lathe(Sides, (0, -0.034f), (0.0155f, -0.034f), (0.0155f, 0.034f), (0, 0.034f));
            mesh.With(White, Lacquer);
            foreach (var end in new[] { -0.034f, 0.034f })
                mesh.Lathe(Sides, (0.011f, end - 0.003f), (0.0185f, end - 0.002f), (0.0185f, end + 0.002f),
                    (0.011f, end + 0.003f));
        }
        mesh.With(color.Tint(0.35f), Soft);
        // Outside the tilted frame, so the curler's axis is x here. Each ring turns one radian
        // further; with bumps 45 degrees apart that shifts them by about 12 degrees, and the rows
        // do not line up.
        for (var ring = 0; ring < 5; ring++)
            for (var i = 0; i < 8; i++)
                mesh.Ball(-0.024f + 0.012f * ring, 0.0155f * MathF.Cos(i * MathF.Tau / 8 + ring),
                    0.0155f * MathF.Sin(i * MathF.Tau / 8 + ring), 0.0028f, 1, 6);
    }

    static void Comb(SolidMesh mesh)
    {
        mesh.With(Amber, Lacquer).Box(0, 0.010f, 0, 0.130f, 0.024f, 0.012f, 0.005f);
        // Thirteen teeth from x = -0.058 to 0.058; they start at y = 0.012, inside the back, whose
        // lower edge is at 0.010.
        for (var i = 0; i < 13; i++)
            mesh.Rod(new(-0.058f + i * 0.00967f, 0.012f, 0), new(-0.058f + i * 0.00967f, -0.024f, 0), 0.0026f, 8, 0.0016f);
        mesh.With(Rose, Lacquer).Ball(0, 0.024f, 0.006f, 0.008f, 1, 12);
    }
}
