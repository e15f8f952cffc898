/*
 * Builds a Chalet in the shop's colours, adds awning and chimney, and sets a large dress on a
 * stand to its left.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>A rose dress on its stand, half as tall as the house.</summary>
static class DressShop
{
    public static void Build(Thing house)
    {
        new Chalet(Yellow.Tint(0.35f), White, Coral, Coral, "dress", 9).Build(house);
        house.AddAwning(0, 3.4f, 3.25f, 6.8f, 1.2f, Coral);
        house.AddChimney(2.2f, 5.4f, 0.2f, Coral.Shade(0.15f));
        // The shift applies only inside this block, so AddDress can build around its own origin.
        using (house.Mesh.At(-5.3f, 0, 2.0f))
            AddDress(house.Mesh);
    }

    static void AddDress(SolidMesh mesh)
    {
        mesh.With(White, Finish.Satin).Lathe(16, (1.3f, -0.2f), (1.3f, 0.35f), (1.15f, 0.5f), (0, 0.52f));
        mesh.With(Yellow, Finish.Shiny).Lathe(8, (0.1f, 0.4f), (0.1f, 1.5f));
        // The function of the angle gives eight folds. At the waist they swell the radius from
        // 0.44 to 0.47, still under the belt's 0.49. The heights of neighbouring pieces overlap,
        // so no gaps appear between them.
        mesh.With(Rose, Finish.Satin).Lathe(24, a => 1 + 0.07f * MathF.Sin(a * 8),
            (0.9f, 1.15f), (1.5f, 1.0f), (1.42f, 1.3f), (1.0f, 2.1f), (0.62f, 2.75f), (0.44f, 3.05f));
        mesh.With(Yellow, Finish.Shiny).Lathe(16, (0.44f, 3.0f), (0.49f, 3.06f), (0.49f, 3.22f), (0.44f, 3.28f));
        mesh.With(Pink, Finish.Satin).Lathe(16, (0.44f, 3.2f), (0.56f, 3.7f), (0.6f, 4.0f), (0.5f, 4.25f), (0.25f, 4.35f),
            (0.17f, 4.4f));
        mesh.With(WoodLight).Lathe(10, (0.17f, 4.35f), (0.17f, 4.7f), (0.24f, 4.74f), (0.14f, 4.9f), (0, 4.95f));
    }
}
