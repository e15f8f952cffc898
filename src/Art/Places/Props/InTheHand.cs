/*
 * Builds small hand-held things straight into the mesh that the caller passes in. Each method sets
 * colour and finish with With and then adds a shape, so the parts pile up in one mesh. Parts
 * overlap a little where they meet, which keeps the joints closed.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Props;

/// <summary>What hands hold. The origin lies where they take it; y runs to the end that one works with, z to the front.</summary>
static class InTheHand
{
    const int Sides = 16;

    public static void AddBrush(SolidMesh mesh, SKColor handle, SKColor tip)
    {
        mesh.With(handle, Finish.Shiny).Lathe(Sides, Turned.Smooth(
            (0, -0.095f), (0.0035f, -0.092f), (0.0065f, -0.05f), (0.0055f, 0), (0.0055f, 0.022f)));
        // The ring starts at 0.021, just under the handle's end at 0.022, and the tip starts at
        // 0.045, under the ring's end at 0.047. Keep these overlaps when a part moves.
        mesh.With(Yellow, Finish.Shiny).Lathe(Sides, (0.0055f, 0.021f), (0.0068f, 0.022f), (0.0085f, 0.045f), (0.0075f, 0.047f));
        mesh.With(tip, Finish.Satin).Lathe(Sides,
            Turned.Smooth((0.008f, 0.045f), (0.0145f, 0.058f), (0.0135f, 0.072f), (0, 0.086f)));
    }

    /// <summary>The bowl is open to the front.</summary>
    public static void AddSpoon(SolidMesh mesh, SKColor color)
    {
        mesh.With(color, Finish.Shiny);
        mesh.Tube([new(0, -0.06f, 0.004f), new(0, -0.02f, 0), new(0, 0.03f, 0), new(0, 0.052f, 0.002f)], 0.0042f, Sides, 0.003f);
        foreach (var side in new[] { 1f, -1f })
            mesh.Surface(24, 6, (u, v) =>
            {
                var (sin, cos) = MathF.SinCos(u * MathF.Tau);
                // v runs from the middle to the rim: z goes from -0.00675 at v = 0 to 0.00225 at v
                // = 1, close to the handle's end at 0.002. The two sheets lie 1.4 mm apart, one
                // facing each way.
                return new(0.0155f * v * sin, 0.072f + 0.022f * v * cos, 0.009f * (v * v - 0.75f) + side * 0.0007f);
            }, wrap: true, facing: new(0, 0, side));
    }

    /// <summary>Pink, round as soap, with a heart on its back.</summary>
    public static void AddPhone(SolidMesh mesh, SKColor color)
    {
        mesh.With(color, Finish.Shiny).Box(0, -0.07f, 0, 0.068f, 0.14f, 0.014f, 0.0065f);
        // The screen reaches z = 0.0076 and the body only 0.007, so it stands out by 0.6 mm.
        mesh.With(Plum, new Finish(0.7f, 0.25f)).Box(0, -0.058f, 0.0066f, 0.056f, 0.116f, 0.002f, 0.0008f);
        using (mesh.Tilted(0, 0.018f, -0.0075f, 0))
            mesh.With(White, Finish.Shiny)
                .Extrude("M50 88 C18 64 8 48 8 32 C8 17 19 9 30 9 C40 9 47 15 50 24 C53 15 60 9 70 9 C81 9 92 17 92 32 C92 48 82 64 50 88 Z",
                0.026f, 0.003f, 40, 0.0008f);
    }

    public static void AddStick(SolidMesh mesh, SKColor color, float below, float above)
    {
        mesh.With(color, Finish.Satin).Rod(new(0, -below, 0), new(0, above, 0), 0.0085f, Sides);
        // The ball reaches 7 mm below the stick's end and so hides it.
        mesh.With(Yellow, Finish.Shiny).Ball(0, above + 0.008f, 0, 0.015f, 1, Sides);
    }
}
