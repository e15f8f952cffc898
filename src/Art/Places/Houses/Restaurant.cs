/*
 * Builds a wide chalet with an awning, a smoking chimney, a slice of pizza on the roof and two
 * tables with parasols in front. The chalet description is held once in a static field, and Build
 * applies it to the house passed in before adding the rest. AddPizza expects its caller to have
 * placed the mesh, while AddTable opens its own placement from x and z.
 */
using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Houses;

/// <summary>A slice of pizza on the roof, tables before the door.</summary>
static class Restaurant
{
    static readonly Chalet House = new(Cream, Wood, Red, Coral, "pizza", 2)
    {
        Width = 9,
        Depth = 6.8f,
        WallHeight = 4,
        Rise = 3.3f,
    };

    public static void Build(Thing house)
    {
        House.Build(house);
        house.AddAwning(0, 3.55f, 3.45f, 8.6f, 1.7f, Red);
        house.AddChimney(-2.4f, 6.0f, 0.6f, Coral.Shade(0.2f));
        using (house.Mesh.Tilted(3.1f, 7.6f, 1.6f, 0, -14))
            AddPizza(house.Mesh);
        AddTable(house.Mesh, -3.6f, 6.4f, Red);
        AddTable(house.Mesh, 3.6f, 6.4f, Yellow);
    }

    static void AddPizza(SolidMesh mesh)
    {
        mesh.With(Yellow.Mix(Amber, 0.2f), Finish.Satin)
            .Extrude([new(0, -1.7f), new(1.35f, 1.25f), new(-1.35f, 1.25f)], 0.45f, 0.12f);
        mesh.With(Crust).Tube([new(-1.5f, 1.2f, 0), new(-0.75f, 1.5f, 0), new(0, 1.6f, 0), new(0.75f, 1.5f, 0),
            new(1.5f, 1.2f, 0)], 0.38f, 8);
        mesh.With(Red, Finish.Satin);
        // The slices are turned shapes that would lie flat; the 90 degree tilt makes them face
        // forward like the pizza, at z = 0.2 near its front side.
        foreach (var (x, y) in new[] { (-0.5f, 0.6f), (0.55f, 0.55f), (0, -0.35f) })
            using (mesh.Tilted(x, y, 0.2f, 90))
                mesh.Lathe(10, (0.34f, 0), (0.34f, 0.08f), (0, 0.1f));
    }

    static void AddTable(SolidMesh mesh, float x, float z, SKColor color)
    {
        // Open until the method ends, so the stools below are placed relative to the table.
        using var place = mesh.At(x, 0, z);
        mesh.With(White).Lathe(8, (0.3f, 0), (0.06f, 0.1f), (0.06f, 0.8f), (0.75f, 0.82f), (0.75f, 0.92f), (0, 0.93f));
        mesh.With(Wood).Lathe(6, (0.05f, 0.8f), (0.05f, 2.9f));
        // Eight wedges make the parasol. The cloth falls from 3.0 in the centre to 2.45 at radius
        // 1.5, and the test v > 0.9 picks the outer row alone, which dips another 0.1 mid-wedge to
        // 2.35. The dip is 0 at the wedge sides, so they join.
        for (var i = 0; i < 8; i++)
            mesh.With(i % 2 == 0 ? color : White).Surface(2, 2, (u, v) =>
                SolidMesh.Around((i + u) / 8 * MathF.Tau, 1.5f * v,
                    3.0f - 0.55f * v * v - (v > 0.9f ? 0.1f * MathF.Sin(u * MathF.PI) : 0)), facing: Vector3.UnitY);
        mesh.With(Snow, Finish.Snow).Ball(0, 3.0f, 0, 0.5f, 0.3f, 8);
        foreach (var side in new[] { -1f, 1f })
            using (mesh.At(side * 1.15f, 0, 0.1f))
                mesh.With(WoodLight).Lathe(8, (0.26f, 0), (0.22f, 0.45f), (0.3f, 0.5f), (0, 0.55f));
    }
}
