/*
 * Builds one small figure in two poses that share all their code: walking upright, or skating with
 * a lean, wider arms and parted legs. Make adds the coat and sleeves first, then locks the colours
 * for legs and head, so a copy's tint reaches the clothes alone.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Winter;

/// <summary>
/// A small person in winter clothes, 2 high, that looks towards +z; life for streets and ice. The coat takes the tint of the
/// copy.
/// </summary>
static class Villager
{
    public static SolidMesh Walking() => Make(isSkating: false);
    public static SolidMesh Skating() => Make(isSkating: true);

    static SolidMesh Make(bool isSkating)
    {
        var mesh = new SolidMesh();
        // The lean lasts until the method returns, so it carries the head too.
        using var lean = mesh.Tilted(0, 0, 0, isSkating ? 10 : 0);
        mesh.With(White).Lathe(8, (0.3f, 0.42f), (0.42f, 0.48f), (0.36f, 0.9f), (0.24f, 1.25f), (0.1f, 1.32f));
        foreach (var side in new[] { -1f, 1f })
            mesh.Rod(new(side * 0.24f, 1.15f, 0), new(side * (isSkating ? 0.72f : 0.45f), isSkating ? 1.0f : 0.7f, 0.12f), 0.1f,
                5);
        mesh.KeepsColor = true;
        mesh.With(Plum.Tint(0.15f));
        // Skating sets the feet at z = 0.28 and -0.28, one forward and one back; the tops at 0.55
        // stay hidden in the coat.
        foreach (var side in new[] { -0.14f, 0.14f })
            mesh.Rod(new(side, 0, isSkating ? side * 2 : 0), new(side, 0.55f, 0), 0.11f, 5);
        Head(mesh);
        return mesh;
    }

    static void Head(SolidMesh mesh)
    {
        mesh.With(Cream).Lathe(7, (0.2f, 1.24f), (0.28f, 1.3f), (0.2f, 1.38f));
        mesh.With(Chocolate).Ball(0, 1.60f, -0.06f, 0.325f, 1, 8);
        // The face sits 0.09 further forward than the slightly larger ball of hair, so skin shows
        // in front and hair behind.
        mesh.With(Skin).Ball(0, 1.61f, 0.03f, 0.30f, 1, 8);
        mesh.With(Cream).Lathe(8, (0.33f, 1.68f), (0.32f, 1.78f), (0.22f, 1.95f), (0, 2.02f));
        mesh.With(Rose).Ball(0, 2.06f, 0, 0.1f, 1, 5);
        mesh.With(Plum).Ball(-0.1f, 1.62f, 0.29f, 0.035f, 1.3f, 4);
        mesh.Ball(0.1f, 1.62f, 0.29f, 0.035f, 1.3f, 4);
    }
}
