/*
 * Fills one thing with a complete wardrobe: frame, clothes on the rail, boxes below and on top.
 * Build calls the helpers, which share fixed heights: the base ends at 0.12, the shelf at 0.56 and
 * the top at 2.35. Whoever changes the frame must move what stands on it.
 */
using SkiaSharp;
using SnowTown.Art.Places.Indoors;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Room;

/// <summary>A white wardrobe without doors, 1.9 wide: what hangs in it is what she can wear.</summary>
static class Wardrobe
{
    const float RailHeight = 2.0f;

    /// <summary>
    /// Build wraps its indexes with a plain 8, so that number has to follow the length of this
    /// list.
    /// </summary>
    static readonly SKColor[] Colors = [Rose, Yellow, Sky, Coral, Lilac, Mint, Pink, Blue];

    public static void Build(Thing closet)
    {
        AddFrame(closet.Mesh);
        // Eight pieces from x = -0.66 to 0.67, turned by 38, 45 and 52 degrees in rotation. Pieces
        // 1, 4 and 7 are coats. The using ends each shift before the next, or they would add up.
        for (var i = 0; i < Colors.Length; i++)
            using (closet.Mesh.At(-0.66f + i * 0.19f, RailHeight - 0.04f, 0.02f, 38 + i % 3 * 7))
                if (i % 3 == 1)
                    HungClothes.AddCoat(closet.Mesh, Colors[i], White);
                else
                    HungClothes.AddDress(closet.Mesh, Colors[i], Colors[(i + 3) % 8].Tint(0.3f));
        for (var i = 0; i < 3; i++)
            AddBox(closet.Mesh, -0.54f + i * 0.54f, Colors[(i * 3 + 1) % 8].Tint(0.25f));
        AddHatBoxes(closet.Mesh);
    }

    static void AddFrame(SolidMesh mesh)
    {
        // This colour and finish hold for all boxes up to the next With.
        mesh.With(White.Mix(Cream, 0.5f), Finish.Satin);
        foreach (var side in new[] { -1f, 1f })
            mesh.Box(side * 0.86f, 0, 0, 0.09f, 2.28f, 0.62f, 0.035f, 5);
        mesh.Box(0, 2.24f, 0, 1.92f, 0.11f, 0.70f, 0.05f, 5);
        mesh.Box(0, 0, 0, 1.7f, 0.12f, 0.60f, 0.03f, 5);
        mesh.Box(0, 0.50f, 0, 1.66f, 0.06f, 0.56f, 0.02f, 5);
        mesh.With(Lilac.Tint(0.75f), new Finish(Glow: 0.35f)).Box(0, 0.1f, -0.27f, 1.7f, 2.15f, 0.05f, 0, 6);
        // The rail's ends go 5 mm into the sides, whose inner faces are at 0.815.
        mesh.With(Yellow, Finish.Shiny).Rod(new(-0.82f, RailHeight, 0), new(0.82f, RailHeight, 0), 0.022f, 8);
    }

    static void AddBox(SolidMesh mesh, float x, SKColor color)
    {
        mesh.With(color, Finish.Satin).Box(x, 0.12f, 0.02f, 0.46f, 0.26f, 0.42f, 0.05f);
        mesh.With(White, Finish.Satin).Box(x, 0.30f, 0.02f, 0.48f, 0.07f, 0.44f, 0.025f);
        // Sits below the lid, on the front of the box at z = 0.23.
        mesh.With(Yellow, Finish.Shiny).Ball(x, 0.24f, 0.24f, 0.022f, 1, 8);
    }

    static void AddHatBoxes(SolidMesh mesh)
    {
        using (mesh.At(-0.2f, 0, 0))
        {
            mesh.With(Cream).Lathe(20, (0.24f, 2.35f), (0.26f, 2.37f), (0.26f, 2.56f), (0.25f, 2.58f), (0, 2.58f));
            mesh.With(Rose, Finish.Satin).Lathe(20, (0.262f, 2.44f), (0.268f, 2.45f), (0.268f, 2.49f), (0.262f, 2.5f));
        }
        mesh.With(Pink.Tint(0.2f), Finish.Satin).Box(0.45f, 2.35f, 0, 0.44f, 0.24f, 0.36f, 0.03f);
        // The ribbon is 1 cm higher and deeper than its box, so it shows on top, front and back.
        mesh.With(White, Finish.Satin).Box(0.45f, 2.35f, 0, 0.07f, 0.25f, 0.37f, 0.02f);
    }
}
