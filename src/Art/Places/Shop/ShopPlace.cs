using SkiaSharp;
using SnowTown.Art.Places.Indoors;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Wardrobe;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Shop;

/// <summary>The ski shop: wooden walls, a rack with every pair that can be had, helmets on the shelf above.</summary>
static class ShopPlace
{
    const float Low = 0.32f, High = 1.75f;   // where the rack holds the skis

    static readonly RoomShell Shell = new(7.4f, 3.2f, -2.1f, 4.2f)
    {
        Panels = WoodLight,
        Paper = canvas => WallPaper.Paint(canvas, WoodLight.Tint(0.35f), WoodLight.Tint(0.25f), White.Fade(0.35f), WallPaper.Star, 0.7f),
        Floor = canvas =>
        {
            FloorPainter.Planks(canvas, WoodLight.Tint(0.1f));
            FloorPainter.Rug(canvas, Shell!, -0.45f, 0.95f, 1.15f, Blue.Tint(0.2f), White, Sky.Tint(0.4f), White);
        },
    };

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/SkiShop") { Middle = new(0, 1.28f, 0.45f), Reach = 5.3f };
        Shell.Build(place);
        Shell.AddFrontWall(place, WoodLight.Tint(0.4f));
        RoomWindow.Build(place, 2.05f, 1.82f, Shell.Back, Blue.Tint(0.45f));
        AddRack(place.Add("Rack", -1.1f, 0, Shell.Back + 0.22f).Mesh);
        AddHelmets(place.Add("Helmets", -1.1f, 2.14f, Shell.Back + 0.24f).Mesh);
        Plant.Add(place.Add("Plant").Mesh, 1.2f, -1.5f, 0.85f, Blue.Tint(0.2f), 18);
        place.Mark("Girl", -0.42f, 0, 1.25f, 8);
        place.Write(pack);
        place.Album.Write(pack);
    }

    static void AddRack(SolidMesh mesh)
    {
        const float gap = 0.3f;
        var first = -gap * (SkiGear.Designs.Length - 1) / 2;
        foreach (var y in new[] { Low, High })
            mesh.With(WoodDark).Box(0, y - 0.05f, 0, gap * SkiGear.Designs.Length + 0.1f, 0.1f, 0.12f, 0.02f);
        for (var i = 0; i < SkiGear.Designs.Length; i++)
            foreach (var side in new[] { -0.055f, 0.055f })
                AddSki(mesh, SkiGear.Designs[i], first + i * gap + side);
    }

    /// <summary>Upright, with a round tip.</summary>
    static void AddSki(SolidMesh mesh, SkiGear.Design design, float x)
    {
        mesh.With(SKColor.Parse(design.Board), Finish.Shiny).Box(x, 0.05f, 0.09f, 0.09f, 1.75f, 0.025f, 0.012f);
        mesh.With(SKColor.Parse(design.Line), Finish.Shiny).Box(x, 0.25f, 0.105f, 0.025f, 1.35f, 0.012f, 0.005f);
        mesh.With(SKColor.Parse(design.Ends), Finish.Shiny).Box(x, 1.65f, 0.092f, 0.092f, 0.24f, 0.03f, 0.013f);
    }

    static void AddHelmets(SolidMesh mesh)
    {
        mesh.With(WoodDark).Box(0, -0.06f, 0, 3, 0.06f, 0.36f, 0.02f);
        SKColor[] colors = [Pink, White, Yellow, Mint, Violet, Coral, Sky];
        for (var i = 0; i < colors.Length; i++)
            mesh.With(colors[i], Finish.Shiny).Ball(-1.26f + i * 0.42f, 0.08f, 0.02f, 0.14f, 0.9f, 14);
    }
}
