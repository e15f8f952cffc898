/*
 * Builds street lamps, fences, huts, flag poles and flags from simple shapes, each as a new mesh
 * standing at the origin. With sets the colour and finish for the shapes that follow, so the order
 * of calls decides how a part looks. Neighbouring parts overlap a little or stand a few hundredths
 * in front of each other, so that no gap shows and no two faces share a plane.
 */
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Winter;

/// <summary>Small things along streets and slopes, made to be copied.</summary>
static class Roadside
{
    /// <summary>Its light shines at a height of 3.3.</summary>
    public static SolidMesh StreetLamp()
    {
        var metal = Violet.Shade(0.25f);
        var mesh = new SolidMesh().With(metal, Finish.Satin);
        // The pairs are radius and height, from the bottom up: the foot starts at -0.3, below the
        // ground, and radius 0 closes the top.
        mesh.Lathe(8, (0.24f, -0.3f), (0.24f, 0.2f), (0.12f, 0.34f), (0.075f, 0.5f), (0.065f, 2.9f), (0.13f, 3.0f), (0.2f, 3.06f),
            (0, 3.08f));
        // The glass starts at 3.05, just under the tip of the post at 3.08, and is widest at 3.3.
        mesh.With(Lamplight, Finish.Lit).Lathe(8, (0.13f, 3.05f), (0.24f, 3.3f), (0.2f, 3.55f), (0, 3.58f));
        mesh.With(metal, Finish.Satin).Lathe(8, (0.32f, 3.52f), (0.18f, 3.68f), (0, 3.72f));
        mesh.With(Snow, Finish.Snow).Lathe(8, (0.31f, 3.56f), (0.30f, 3.64f), (0.18f, 3.78f), (0, 3.83f));
        return mesh;
    }

    /// <summary>One fence field, 2 wide along x, with snow on the rail.</summary>
    public static SolidMesh Fence()
    {
        var mesh = new SolidMesh();
        // No post stands at the ends, x = 1 or -1, so fields set 2 apart join their rails without
        // doubling a post.
        foreach (var x in new[] { -0.72f, 0, 0.72f })
        {
            using (mesh.At(x, 0, 0))
                mesh.With(WoodLight).Lathe(5, (0.11f, -0.1f), (0.11f, 0.8f));
            // The post's profile stops at radius 0.11 without closing; this wider ball covers its
            // top. The shift by At has ended, so x is given again.
            mesh.With(Snow, Finish.Snow).Ball(x, 0.84f, 0, 0.15f, 0.6f, 5);
        }
        mesh.With(Wood).Box(0, 0.28f, 0, 2, 0.12f, 0.07f, 0);
        mesh.Box(0, 0.58f, 0, 2, 0.12f, 0.07f, 0);
        // A box counts y from its bottom: the rail reaches from 0.58 to 0.70, and the snow sinks
        // 0.01 into it.
        mesh.With(Snow, Finish.Snow).Box(0, 0.69f, 0, 1.95f, 0.08f, 0.12f, 0);
        return mesh;
    }

    /// <summary>A small house: walls that take the tint, thick snow on the roof, two warm windows.</summary>
    public static SolidMesh Hut()
    {
        var mesh = new SolidMesh().With(Cream, Finish.Painted);
        mesh.Extrude([new(-2, -1), new(2, -1), new(2, 2.2f), new(0, 4), new(-2, 2.2f)], 5, 0.05f);
        // Parts added from here on keep their colours when a copy is tinted, so the walls must
        // come before this line.
        mesh.KeepsColor = true;
        foreach (var x in new[] { -1.15f, 1.15f })
            AddLitWindow(mesh, x, 0.9f);
        mesh.With(White).Box(0, 0, 2.47f, 1.05f, 1.72f, 0.14f, 0);
        mesh.With(WoodDark).Box(0, 0, 2.52f, 0.8f, 1.58f, 0.14f, 0);
        mesh.With(Yellow, Finish.Shiny).Box(0.25f, 0.72f, 2.6f, 0.1f, 0.1f, 0.06f, 0);
        mesh.With(WoodDark).Box(0, 2.12f, 2.5f, 3.9f, 0.16f, 0.1f, 0);
        mesh.With(Coral.Shade(0.2f)).Box(1.2f, 2.8f, -0.9f, 0.6f, 1.7f, 0.6f, 0);
        mesh.With(Snow, Finish.Snow).Ball(1.2f, 4.52f, -0.9f, 0.42f, 0.45f, 6);
        // The underside peaks at 3.9, below the gable's 4, so the walls end inside the snow; a
        // depth of 6 against 5 makes the eaves.
        mesh.Extrude([new(-2.7f, 1.5f), new(0, 3.9f), new(2.7f, 1.5f), new(2.85f, 1.95f), new(1.5f, 3.6f), new(0, 4.75f),
            new(-1.5f, 3.6f), new(-2.85f, 1.95f)], 6, 0.18f);
        return mesh;
    }

    static void AddLitWindow(SolidMesh mesh, float x, float y)
    {
        mesh.With(White).Box(x, y - 0.08f, 2.47f, 0.92f, 1.06f, 0.12f, 0);
        mesh.With(Lamplight, Finish.Lit).Box(x, y, 2.5f, 0.75f, 0.9f, 0.12f, 0);
        mesh.With(White).Box(x, y, 2.54f, 0.08f, 0.9f, 0.06f, 0);
        mesh.Box(x, y + 0.42f, 2.54f, 0.75f, 0.08f, 0.06f, 0);
        mesh.With(Snow, Finish.Snow).Box(x, y - 0.14f, 2.6f, 1.02f, 0.13f, 0.26f, 0);
    }

    public static SolidMesh FlagPole()
    {
        var mesh = new SolidMesh().With(Cream, Finish.Satin);
        mesh.Lathe(6, (0.06f, -0.4f), (0.05f, 4.2f), (0.09f, 4.25f), (0.09f, 4.35f), (0, 4.42f));
        return mesh;
    }

    /// <summary>Wavy cloth for the pole; white, so that each copy can be tinted.</summary>
    public static SolidMesh Flag()
    {
        var mesh = new SolidMesh().With(White, Finish.Satin);
        // Two sheets 0.01 apart face opposite ways, so the cloth shows from both sides. The factor
        // u in the wave keeps it still at the pole, and its height shrinks from 1 there to 0.75 at
        // the free end.
        foreach (var side in new[] { 1f, -1f })
            mesh.Surface(6, 2, (u, v) =>
                new Vector3(0.05f + u * 1.7f, 4.1f - v * (1 - u * 0.25f) - u * 0.12f,
                    0.16f * MathF.Sin(u * 6) * u + side * 0.005f), facing: new(0, 0, side));
        return mesh;
    }
}
