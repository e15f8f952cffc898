/*
 * Models a dress and a coat hanging from a hook at the origin, so the garments extend into
 * negative y. Both methods first add the hanger at full depth, then open a scope that squashes z,
 * and build the cloth as round shapes that come out flat. That order matters: a hanger added
 * inside the scope would be flattened too.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Indoors;

/// <summary>Clothes on hangers, soft and flat as cloth hangs. The hanger's hook is the origin; they look towards +z.</summary>
static class HungClothes
{
    /// <summary>How thick hanging cloth is, compared with its width.</summary>
    const float Flat = 0.42f;

    public static void AddDress(SolidMesh mesh, SKColor color, SKColor trim)
    {
        AddHanger(mesh);
        // Held until the method ends, so the skirt, bodice and belt are squashed alike. Depths
        // written below shrink to 0.42 of their value.
        using var place = mesh.At(Matrix4x4.CreateScale(1, 1, Flat));
        // The sine makes seven folds, with the radius swinging between 0.9 and 1.1 of the profile.
        // The profile starts inside the hem and turns up round it, which gives the lower edge some
        // thickness.
        mesh.With(color, Finish.Satin).Lathe(20, a =>
            1 + 0.10f * MathF.Sin(a * 7), (0.25f, -0.90f), (0.30f, -0.92f), (0.29f, -0.88f), (0.20f, -0.58f), (0.125f, -0.36f));
        mesh.Lathe(12, (0.12f, -0.38f), (0.14f, -0.22f), (0.155f, -0.13f), (0.12f, -0.075f), (0.05f, -0.05f));
        mesh.With(trim, Finish.Satin).Lathe(12, (0.124f, -0.39f), (0.136f, -0.37f), (0.136f, -0.34f), (0.124f, -0.32f));
    }

    public static void AddCoat(SolidMesh mesh, SKColor color, SKColor trim)
    {
        AddHanger(mesh);
        using var place = mesh.At(Matrix4x4.CreateScale(1, 1, Flat));
        mesh.With(color, Finish.Satin).Lathe(14, a =>
            1 + 0.03f * MathF.Sin(a * 5), (0.17f, -0.78f), (0.215f, -0.80f), (0.21f, -0.76f), (0.17f, -0.42f), (0.165f, -0.16f),
                (0.11f, -0.07f), (0.05f, -0.05f));
        foreach (var side in new[] { -1f, 1f })
        {
            // A sleeve runs from shoulder to cuff and drifts forward as it falls; the 0.05 at the
            // end becomes 0.021 after the squash.
            mesh.With(color, Finish.Satin).Tube([new(side * 0.13f, -0.11f, 0), new(side * 0.22f, -0.27f, 0.02f),
                new(side * 0.255f, -0.55f, 0.05f)], 0.062f, 8, 0.055f);
            mesh.With(trim).Tube([new(side * 0.253f, -0.53f, 0.05f), new(side * 0.258f, -0.58f, 0.05f)], 0.068f, 8);
        }
        mesh.With(trim).Lathe(14, (0.205f, -0.81f), (0.228f, -0.80f), (0.226f, -0.75f), (0.205f, -0.74f));
        // Four buttons from y = -0.22 to -0.61. Each sits 0.006 further out than the one above,
        // since the coat widens downwards and would otherwise swallow the lower ones.
        for (var i = 0; i < 4; i++)
            mesh.With(Yellow, Finish.Shiny).Ball(0, -0.22f - i * 0.13f, 0.175f + i * 0.006f, 0.018f, 1, 6);
    }

    /// <summary>
    /// The wire starts at y = -0.06, inside the collar, rises through the origin and curls into the
    /// hook above it.
    /// </summary>
    static void AddHanger(SolidMesh mesh) =>
        mesh.With(Yellow, Finish.Shiny)
            .Tube([new(0, -0.06f, 0), new(0, 0.0f, 0), new(0.025f, 0.03f, 0), new(0.005f, 0.05f, 0), new(-0.02f, 0.035f, 0)],
                0.007f, 5);
}
