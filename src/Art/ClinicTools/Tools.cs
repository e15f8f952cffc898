/*
 * Models the clinic's tools from simple solids, each method adding its shapes to the mesh it is
 * given. With sets the colour and finish for the shapes that follow, so the order of calls decides
 * what is painted how. Syringe and Thermometer are put together from the same public parts that
 * are also photographed as single layers, so moving a part changes both. Parts overlap a little on
 * purpose, which hides their joints, and a face is set close to the front surface of its tool.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Props;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.ClinicTools;

/// <summary>The doctor's tools: toys with a face, and nothing sharp or grey. They sleep while they work.</summary>
static class Tools
{
    const int Sides = 40;

    // ---- the syringe in layers, its tip below ----

    public static void Pusher(SolidMesh mesh)
    {
        mesh.With(White, Finish.Satin).Rod(new(0, 0.5f, 0), new(0, 0.92f, 0), 0.032f, 16);
        mesh.With(Yellow, Finish.Shiny).Ball(0, 0.95f, 0, 0.085f, 0.8f, 24);
    }

    public static void Barrel(SolidMesh mesh)
    {
        // Lathe points are (radius, height), from bottom to top; starting and ending at radius 0
        // closes the solid.
        mesh.With(Ice.Tint(0.55f), Finish.Shiny)
            .Lathe(Sides, (0, 0.10f), (0.075f, 0.10f), (0.10f, 0.14f), (0.10f, 0.56f), (0.085f, 0.58f), (0, 0.58f));
        mesh.With(Mint, Finish.Shiny).Lathe(Sides, (0, 0.57f), (0.15f, 0.57f), (0.165f, 0.59f), (0.15f, 0.615f), (0, 0.615f));
        // Still Mint from the call before, since With holds until the next With.
        mesh.Lathe(Sides, (0, 0.04f), (0.034f, 0.04f), (0.046f, 0.11f), (0, 0.11f));
        mesh.With(White, Finish.Shiny).Rod(new(0, 0.05f, 0), new(0, -0.035f, 0), 0.014f, 12, 0.011f);
    }

    /// <summary>
    /// Its radius of 0.102 is a hair more than the barrel's 0.10, so the colour shows on the
    /// outside instead of being hidden within.
    /// </summary>
    public static void Liquid(SolidMesh mesh) =>
        mesh.With(Rose.Tint(0.1f), new Finish(0.6f, 0.35f))
            .Lathe(Sides, (0, 0.112f), (0.07f, 0.112f), (0.102f, 0.15f), (0.102f, 0.50f), (0, 0.502f));

    public static void Syringe(SolidMesh mesh, bool isFull, bool sleeps)
    {
        // When empty, the pusher sinks by 0.26: its knob goes from 0.95 to 0.69, just above the
        // grip that ends at 0.615. The using ends the shift before the barrel is added, so only
        // the pusher moves.
        using (mesh.At(0, isFull ? 0 : -0.26f, 0))
            Pusher(mesh);
        Barrel(mesh);
        if (isFull)
            Liquid(mesh);
        ToyFace.Add(mesh, 0, 0.35f, 0.10f, 0.13f, sleeps);
    }

    // ---- the thermometer in layers, its bulb below ----

    public static void Tube(SolidMesh mesh)
    {
        mesh.With(White, Finish.Shiny)
            .Lathe(Sides, (0, 0.2f), (0.062f, 0.2f), (0.066f, 0.3f), (0.066f, 0.86f), (0.045f, 0.92f), (0, 0.935f));
        // Six marks from 0.34 up to 0.765, all below the column's top at 0.80.
        for (var i = 0; i < 6; i++)
            mesh.With(Plum.Tint(0.4f)).Box(0.032f, 0.34f + i * 0.085f, 0.062f, 0.03f, 0.010f, 0.012f, 0.003f);
    }

    /// <summary>
    /// Lies 0.055 forward with radius 0.020, so it reaches 0.075 and stands out of the tube, whose
    /// radius is 0.066. Its lower end is hidden in the bulb.
    /// </summary>
    public static void Column(SolidMesh mesh) =>
        mesh.With(Rose, new Finish(0.6f, 0.3f)).Rod(new(0, 0.22f, 0.055f), new(0, 0.80f, 0.055f), 0.020f, 12);

    public static void Bulb(SolidMesh mesh, bool sleeps)
    {
        mesh.With(Rose, Finish.Shiny).Ball(0, 0.13f, 0, 0.125f, 1, 28);
        ToyFace.Add(mesh, 0, 0.145f, 0.108f, 0.17f, sleeps);
    }

    public static void Thermometer(SolidMesh mesh, bool sleeps)
    {
        Tube(mesh);
        Column(mesh);
        Bulb(mesh, sleeps);
    }

    // ---- all others ----

    /// <summary>A round ear for hearts; its tube hangs down to the hand.</summary>
    public static void Stethoscope(SolidMesh mesh, bool sleeps)
    {
        // A wave that narrows on its way down. At t = 1 it ends near (-0.076, -0.62), inside the
        // start of the fork at (-0.07, -0.60); change the wave and the fork must move with it.
        mesh.With(Violet.Tint(0.1f), Finish.Satin).Tube([.. Enumerable.Range(0, 25).Select(i => i / 24f).Select(t =>
            new Vector3(0.14f * MathF.Sin(t * 5.4f) * (1 - 0.3f * t), -0.62f * t, -0.05f))], 0.036f, 16);
        foreach (var side in new[] { -1, 1 })
        {
            mesh.With(Violet.Tint(0.1f), Finish.Satin)
                .Tube([new(-0.07f, -0.60f, -0.05f), new(-0.07f + side * 0.10f, -0.67f, -0.05f),
                new(-0.07f + side * 0.17f, -0.82f, -0.02f)], 0.026f, 12);
            mesh.With(Yellow, Finish.Satin).Ball(-0.07f + side * 0.175f, -0.84f, -0.02f, 0.05f, 1, 16);
        }
        // Turns the lathe's axis towards the viewer, so heights become depth: the white plate's
        // 0.14 ends up at z = 0.08, just in front of where the face is put.
        using (mesh.Tilted(0, 0.14f, -0.06f, 90))
        {
            mesh.With(Mint, Finish.Shiny)
                .Lathe(Sides, Turned.Smooth((0, 0), (0.20f, 0), (0.235f, 0.03f), (0.235f, 0.09f), (0.20f, 0.12f)));
            mesh.With(White, Finish.Satin).Lathe(Sides, (0.20f, 0.10f), (0.19f, 0.135f), (0, 0.14f));
        }
        ToyFace.Add(mesh, 0, 0.16f, 0.075f, 0.30f, sleeps);
    }

    /// <summary>The screen stays free: the game draws on it.</summary>
    public static void Monitor(SolidMesh mesh)
    {
        mesh.With(Mint, Finish.Satin).Box(0, 0, 0, 1.0f, 0.78f, 0.3f, 0.12f, 4);
        // Box takes the bottom edge as its y, but the middle for x and z. The screen thus spans
        // 0.13 to 0.65 in height, and its front at 0.16 stands 0.01 out of the case.
        mesh.With(Plum.Shade(0.15f), Finish.Shiny).Box(0, 0.13f, 0.13f, 0.78f, 0.52f, 0.06f, 0.025f, 3);
        foreach (var side in new[] { -1, 1 })
        {
            mesh.With(Mint, Finish.Satin).Ball(side * 0.33f, 0.80f, 0, 0.13f, 1, 24);
            mesh.With(Pink.Tint(0.3f)).Ball(side * 0.33f, 0.80f, 0.06f, 0.08f, 1, 18);
            mesh.With(Yellow, Finish.Satin).Ball(side * 0.30f, 0, 0.03f, 0.08f, 0.7f, 18);
        }
        mesh.With(Rose, Finish.Shiny).Ball(0, 0.065f, 0.16f, 0.040f, 0.8f, 14);
    }

    public static void Pill(SolidMesh mesh, bool sleeps)
    {
        // The halves overlap between 0.39 and 0.40, and the white one is 0.004 wider, so their
        // walls never coincide. The end points on the axis stay outside Smooth to keep the lids
        // flat.
        mesh.With(Pink, Finish.Shiny)
            .Lathe(Sides, [.. Turned.Smooth((0, 0), (0.11f, 0.03f), (0.19f, 0.11f), (0.218f, 0.22f), (0.218f, 0.40f)),
            (0, 0.40f)]);
        mesh.With(White, Finish.Shiny)
            .Lathe(Sides, [(0, 0.39f), .. Turned.Smooth((0.222f, 0.39f), (0.222f, 0.58f), (0.193f, 0.69f), (0.11f, 0.77f),
            (0, 0.80f))]);
        ToyFace.Add(mesh, 0, 0.56f, 0.195f, 0.26f, sleeps);
    }

    public static void Spray(SolidMesh mesh, bool sleeps)
    {
        mesh.With(Leaf.Tint(0.2f), Finish.Shiny)
            .Lathe(Sides, [(0, 0), .. Turned.Smooth((0.19f, 0), (0.235f, 0.05f), (0.235f, 0.44f), (0.185f, 0.56f), (0.09f, 0.62f),
            (0.08f, 0.68f)), (0, 0.68f)]);
        mesh.With(White, Finish.Satin).Lathe(24, (0, 0.66f), (0.10f, 0.66f), (0.105f, 0.74f), (0.08f, 0.79f), (0, 0.80f));
        // Keeps the cap's white; the nozzle points left and slightly forward, narrowing to its
        // end.
        mesh.Rod(new(0, 0.76f, 0), new(-0.17f, 0.77f, 0.05f), 0.035f, 14, 0.026f);
        mesh.With(Yellow, Finish.Satin).Ball(0, 0.84f, 0, 0.07f, 0.6f, 16);
        ToyFace.Add(mesh, 0, 0.30f, 0.205f, 0.28f, sleeps);
    }

    /// <param name="wool">White when fresh, and a little pink when used.</param>
    public static void Cotton(SolidMesh mesh, SKColor wool, bool sleeps)
    {
        mesh.With(Sky.Tint(0.2f), Finish.Satin).Rod(new(0, 0.2f, 0), new(0, 0.86f, 0), 0.035f, 16);
        mesh.With(wool).Ball(0, 0.13f, 0, 0.15f, 1.1f, 24);
        // Tufts in the colour of the wool; the far end of the stick is set back to White below,
        // even on a used swab.
        foreach (var (x, y, z) in new[] { (-0.08f, 0.2f, 0.03f), (0.08f, 0.21f, 0.02f), (0, 0.05f, 0.03f), (-0.09f, 0.1f, 0.02f),
            (0.095f, 0.1f, 0.02f) })
            mesh.Ball(x, y, z, 0.09f, 1, 18);
        mesh.With(White).Ball(0, 0.92f, 0, 0.08f, 1.1f, 18);
        ToyFace.Add(mesh, 0, 0.14f, 0.142f, 0.19f, sleeps);
    }

    /// <summary>
    /// Has the shape of an Action&lt;SolidMesh&gt;, so it can be passed by name, with the face
    /// awake.
    /// </summary>
    public static void IceBag(SolidMesh mesh) => IceBag(mesh, sleeps: false);

    public static void IceBag(SolidMesh mesh, bool sleeps)
    {
        // The sine gives eight soft folds around the bag, each changing the radius by 1.2 percent
        // at most.
        mesh.With(Sky.Tint(0.25f), new Finish(0.9f, 0.08f)).Lathe(56, a => 1 + 0.012f * MathF.Sin(a * 8),
            [.. Turned.Smooth((0, 0), (0.2f, 0.015f), (0.33f, 0.09f), (0.37f, 0.2f), (0.30f, 0.34f), (0.17f, 0.42f),
                (0.13f, 0.46f)), (0, 0.46f)]);
        mesh.With(White, Finish.Shiny)
            .Lathe(28, (0, 0.44f), (0.155f, 0.44f), (0.165f, 0.48f), (0.165f, 0.56f), (0.145f, 0.59f), (0, 0.595f));
        mesh.With(White).Ball(0, 0.63f, 0, 0.075f, 1, 18);
        ToyFace.Add(mesh, 0, 0.21f, 0.342f, 0.34f, sleeps);
    }

    /// <summary>An empty frame to look through.</summary>
    public static void Frame(SolidMesh mesh)
    {
        const float half = 0.44f, wide = 0.13f;
        mesh.With(Violet, Finish.Satin);
        foreach (var side in new[] { -1, 1 })
        {
            // One pass makes an upright and a crossbar: side -1 the left and the bottom one, side
            // 1 the right and the top one. The opening left is 0.88 - 2 * 0.13 = 0.62 wide and
            // high.
            mesh.Box(side * (half - wide / 2), 0, 0, wide, 2 * half, 0.14f, 0.055f, 4);
            mesh.Box(0, side < 0 ? 0 : 2 * half - wide, 0, 2 * half, wide, 0.14f, 0.055f, 4);
        }
        mesh.With(Yellow, Finish.Satin).Rod(new(0, 0.02f, 0), new(0, -0.26f, 0), 0.06f, 16);
        mesh.Ball(0, -0.28f, 0, 0.085f, 1, 18);
        foreach (var side in new[] { -1, 1 })
            mesh.With(Yellow, Finish.Shiny).Ball(side * (half - wide / 2), 2 * half - wide / 2, 0.07f, 0.035f, 1, 12);
    }

    public static void XRay(SolidMesh mesh)
    {
        Frame(mesh);
        // At 0.72 it is 0.05 larger than the opening on each side, so its edges vanish in the
        // frame.
        mesh.With(Plum.Shade(0.35f), Finish.Shiny).Box(0, 0.08f, 0, 0.72f, 0.72f, 0.05f, 0.015f, 3);
        mesh.With(Ice.Tint(0.4f), Finish.Lit);
        foreach (var (x, y) in new[] { (-0.17f, 0.29f), (-0.11f, 0.23f), (0.17f, 0.59f), (0.11f, 0.65f) })
            mesh.Ball(x, y, 0.06f, 0.068f, 1, 16);
        // Both ends lie inside the pairs of balls, which makes one bone centred at the frame's
        // middle, (0, 0.44).
        mesh.Rod(new(-0.13f, 0.28f, 0.06f), new(0.13f, 0.60f, 0.06f), 0.05f, 14);
    }
}
