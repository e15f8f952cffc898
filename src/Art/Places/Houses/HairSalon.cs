/*
 * Builds a chalet, then adds two pieces to the same mesh: a pair of blades on the roof and a
 * striped pole beside the house. Build opens a using scope that moves or tilts the mesh's
 * placement, and the part method called inside it works round its own origin. Leaving the scope
 * restores the house's frame for the next part.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>Scissors on the roof, a striped pole at the corner.</summary>
static class HairSalon
{
    public static void Build(Thing house)
    {
        new Chalet(Lilac.Tint(0.4f), White, Violet, Pink, "hair brush", 5).Build(house);
        using (house.Mesh.Tilted(2.3f, 7.9f, 1.2f, 0, -10))
            foreach (var side in new[] { -1f, 1f })
                using (house.Mesh.Tilted(0, 0, side * 0.09f, 0, side * 20))
                    AddBlade(house.Mesh, side);
        using (house.Mesh.At(4.5f, 0, 3.6f))
            AddPole(house.Mesh);
    }

    static void AddBlade(SolidMesh mesh, float side)
    {
        mesh.With(Mist.Tint(0.3f), Finish.Shiny);
        mesh.Extrude([new(-0.25f, -0.2f), new(0.25f, -0.2f), new(0.2f, 1.9f), new(0, 2.3f), new(-0.25f, 1.7f)], 0.16f, 0.04f);
        mesh.With(Rose, Finish.Satin).Tube(HouseParts.Ring(side * 0.2f, -1.25f, 0, 0.55f), 0.17f, 6);
        mesh.Rod(new(0, -0.1f, 0), new(side * 0.05f, -0.75f, 0), 0.18f, 6);
    }

    static void AddPole(SolidMesh mesh)
    {
        mesh.With(Yellow, Finish.Shiny).Lathe(12, (0.5f, -0.2f), (0.5f, 0.5f), (0.36f, 0.6f));
        mesh.With(White, Finish.Shiny).Lathe(12, (0.34f, 0.55f), (0.34f, 3.0f));
        // Two helices half a turn apart. Each has 25 points 0.5 radians apart, so it winds 12
        // radians, nearly two turns, while climbing from 0.6 to 0.6 + 24 * 0.097 = 2.93, just
        // below the cap that starts at 2.95.
        foreach (var (start, color) in new[] { (0f, Rose), (MathF.PI, Sky) })
            mesh.With(color, Finish.Shiny).Tube([.. Enumerable.Range(0, 25)
                .Select(i => SolidMesh.Around(start + i * 0.5f, 0.29f, 0.6f + i * 0.097f))], 0.13f, 5);
        mesh.With(Yellow, Finish.Shiny).Lathe(12, (0.36f, 2.95f), (0.5f, 3.05f), (0.5f, 3.3f), (0.3f, 3.5f), (0, 3.56f));
    }
}
