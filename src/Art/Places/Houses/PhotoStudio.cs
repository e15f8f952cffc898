/*
 * Builds a house shaped like a camera out of overlapping boxes, with a lens, a shutter button, a
 * lamp and a lit viewfinder on it. The colour and finish set by With stay in force for the shapes
 * that follow, so the order of the calls matters. AddLens draws along its own upward axis, and
 * Build tilts the mesh so that this axis points out of the front.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>A house that is a camera.</summary>
static class PhotoStudio
{
    public static void Build(Thing house)
    {
        var mesh = house.Mesh;
        mesh.With(Stone.Mix(Lilac, 0.35f)).Box(0, -1.2f, 0, 9.3f, 1.65f, 6.6f, 0.12f);
        mesh.With(Lilac, Finish.Satin).Box(0, 0.3f, 0, 8.8f, 5.6f, 6, 0.75f, 1);
        mesh.With(Violet, Finish.Satin).Box(0, 2.1f, 0, 8.95f, 2.0f, 6.12f, 0.4f);
        mesh.With(Lilac, Finish.Satin).Box(0, 5.6f, 0, 3.6f, 1.3f, 3.4f, 0.4f);
        mesh.With(Snow, Finish.Snow).Box(0, 6.75f, 0, 3.8f, 0.5f, 3.6f, 0.25f);
        // No With here: the two shoulders take the snow set for the top box just before.
        foreach (var side in new[] { -1f, 1f })
            mesh.Box(side * 3.05f, 5.75f, 0, 2.5f, 0.5f, 5.7f, 0.25f);
        // Turned shapes grow along y; 90 degrees lays that axis along z, so heights inside AddLens
        // become distances out from the wall.
        using (mesh.Tilted(0, 3.4f, 3.0f, 90))
            AddLens(mesh);
        mesh.With(White, Finish.Lit).Ball(-0.65f, 4.15f, 4.15f, 0.26f, 1, 8);
        mesh.With(Lamplight, Finish.Lit).Box(3.15f, 4.4f, 3.02f, 1.3f, 0.85f, 0.15f, 0.07f);
        using (mesh.At(-3.1f, 6.15f, 0.6f))
            mesh.With(Rose, Finish.Shiny).Lathe(14, (0.7f, 0), (0.7f, 0.45f), (0.55f, 0.6f), (0, 0.62f));
        house.AddDoor(3.15f, 3.02f, 1.25f, 2.3f, Rose, White);
        house.AddSign("camera", -3.3f, 4.6f, 3.25f, 1.7f, Rose);
    }

    static void AddLens(SolidMesh mesh)
    {
        mesh.With(White, Finish.Satin).Lathe(24, (2.25f, -0.2f), (2.25f, 0.5f), (2.05f, 0.7f), (1.8f, 0.7f));
        mesh.With(Plum, Finish.Shiny).Lathe(24, (1.85f, 0.4f), (1.85f, 1.2f), (1.7f, 1.32f), (1.5f, 1.3f), (1.45f, 0.9f));
        // The distance from the axis over the glass radius 1.5 blends from Sky in the centre to
        // Violet at the rim. It must be set before the glass is drawn.
        mesh.With(Sky, Finish.Shiny).Paint = p => Sky.Mix(Violet, Math.Clamp(new Vector2(p.X, p.Z).Length() / 1.5f, 0, 1));
        mesh.Lathe(24, (1.5f, 0.85f), (1.1f, 1.08f), (0.6f, 1.2f), (0, 1.24f));
    }
}
