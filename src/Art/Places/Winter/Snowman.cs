/*
 * Builds a snowman from three stacked balls, then adds clothes, face and arms to the same mesh.
 * One number of segments sets the detail of the whole figure: Make hands each helper a share of
 * it, and the helpers drop small extras when it is low. Each helper sets its own colours first, so
 * none relies on what the one before left behind.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Winter;

/// <summary>2.9 high. The finest has 2,000 triangles and is for the foreground only.</summary>
static class Snowman
{
    public const int Far = 8, Near = 12, Finest = 16;   // segments

    public static SolidMesh Make(int segments = Finest)
    {
        var mesh = new SolidMesh().With(Snow, Finish.Snow);
        // The balls overlap: this one reaches up to about 1.2, while the next begins near 0.93.
        // Its own bottom lies 0.1 below the ground.
        mesh.Ball(0, 0.55f, 0, 0.72f, 0.9f, segments);
        mesh.Ball(0, 1.42f, 0, 0.52f, 0.95f, segments - 1);
        mesh.Ball(0, 2.08f, 0, 0.40f, 0.97f, segments - 1);
        // Whole-number division gives 14, 10 or 7 segments for the three sizes, so the tests
        // against Far in Clothes still single out the coarsest.
        Clothes(mesh, segments * 7 / 8);
        Face(mesh, segments / 2, smiles: segments > Far);
        // Far gives 8 * 3 / 8 = 3, the fewest sides a rod can have; a smaller number of segments
        // would leave it flat.
        Arms(mesh, segments * 3 / 8);
        return mesh;
    }

    static void Clothes(SolidMesh mesh, int segments)
    {
        mesh.With(Rose).Lathe(segments, (0.30f, 1.62f), (0.43f, 1.68f), (0.45f, 1.78f), (0.36f, 1.86f), (0.28f, 1.84f));
        using (mesh.Tilted(0.22f, 1.42f, 0.42f, -8, 8))
            mesh.Box(0, -0.28f, 0, 0.22f, 0.58f, 0.08f, segments > Far ? 0.04f : 0);
        mesh.With(Sky).Lathe(segments, (0.41f, 2.26f), (0.44f, 2.34f), (0.40f, 2.44f), (0.30f, 2.62f), (0.12f, 2.76f),
            (0, 2.78f));
        // The white brim wraps the lower edge of the hat, which is open at 2.26.
        mesh.With(White).Lathe(segments, (0.38f, 2.18f), (0.45f, 2.21f), (0.46f, 2.32f), (0.38f, 2.36f));
        mesh.Ball(0, 2.84f, 0, 0.14f, 1, segments > Far ? 8 : 5);
    }

    static void Face(SolidMesh mesh, int segments, bool smiles)
    {
        mesh.With(Amber).Rod(new(0, 2.04f, 0.36f), new(0, 2.0f, 0.78f), 0.075f, segments, 0.015f);
        mesh.With(Plum, Finish.Shiny);
        foreach (var side in new[] { -1, 1 })
            mesh.Ball(side * 0.14f, 2.16f, 0.36f, 0.05f, 1.2f, segments);
        foreach (var y in new[] { 1.28f, 1.48f })
            mesh.Ball(0, y, 0.50f, 0.055f, 1, segments);
        if (!smiles)
            return;
        // The square lifts the ends into a smile: 1.90 in the middle, 1.956 at i = -2 and 2.
        for (var i = -2; i <= 2; i++)
            mesh.Ball(i * 0.065f, 1.90f + i * i * 0.014f, 0.365f, 0.024f, 1, 6);
        mesh.With(Pink).Ball(0.24f, 2.04f, 0.31f, 0.05f, 0.7f, 8);
        mesh.Ball(-0.24f, 2.04f, 0.31f, 0.05f, 0.7f, 8);
    }

    static void Arms(SolidMesh mesh, int segments)
    {
        mesh.With(WoodDark);
        foreach (var side in new[] { -1, 1 })
        {
            mesh.Rod(new(side * 0.42f, 1.5f, 0), new(side * 1.05f, 1.85f, 0.1f), 0.045f, segments, 0.03f);
            // The twig starts on the line of the arm, about two thirds of the way out, so it seems
            // to grow from it.
            mesh.Rod(new(side * 0.85f, 1.74f, 0.07f), new(side * 0.95f, 1.98f, 0.1f), 0.03f, segments, 0.02f);
        }
    }
}
