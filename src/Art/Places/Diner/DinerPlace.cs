using SkiaSharp;
using SnowTown.Art.Places.Indoors;
using SnowTown.Art.Places.Modelling;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Diner;

/// <summary>The restaurant: a corner by the window on a winter evening, with a table for one very hungry girl.</summary>
static class DinerPlace
{
    const string Heart = "M0 8 C-9 1 -9 -8 -4 -8 C-1 -8 0 -5 0 -4 C0 -5 1 -8 4 -8 C9 -8 9 1 0 8 Z";

    static readonly RoomShell Shell = new(7.6f, 3.0f, -1.7f, 4)
    {
        Panels = Coral.Mix(WoodLight, 0.55f),
        Paper = canvas => WallPaper.Paint(canvas, Cream.Mix(Yellow, 0.16f), Cream.Mix(Yellow, 0.26f), Coral.Tint(0.45f),
        Heart, 1),
        Floor = canvas => FloorPainter.Planks(canvas, WoodLight),
    };

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/Restaurant") { Middle = new(0, 1.2f, 0.4f), Reach = 5 };
        Shell.Build(place);
        RoomWindow.Build(place, -1.25f, 1.62f, Shell.Back, Red.Tint(0.08f),
            place.Album.Atlas.Draw("evening", 400, 440, EveningView.Paint));
        AddShelf(place.Add("Shelf", 1.15f, 1.245f, Shell.Back + 0.13f).Mesh);
        CakeBuffet.Build(place, 1.50f, -1.12f);
        AddChair(place.Add("Chair").Mesh);
        DinerTable.Build(place);
        place.Mark("Girl", 0, 0, 0);
        place.Write(pack);
        place.Album.Write(pack);
    }

    static void AddChair(SolidMesh chair)
    {
        chair.With(Wood, Finish.Satin).Box(0, 0.30f, -0.02f, 0.42f, 0.06f, 0.38f, 0.028f);
        foreach (var side in new[] { -0.17f, 0.17f })
        {
            chair.Rod(new(side, 0.34f, -0.19f), new(side * 1.05f, 0.64f, -0.245f), 0.022f);   // up to the back, not through it
            chair.Rod(new(side, 0, -0.16f), new(side, 0.32f, -0.16f), 0.022f);
        }
        chair.With(Coral, Finish.Satin).Box(0, 0.62f, -0.245f, 0.44f, 0.26f, 0.05f, 0.024f);
    }

    /// <summary>Cups and plates that wait for other guests.</summary>
    static void AddShelf(SolidMesh shelf)
    {
        shelf.With(Wood, Finish.Satin).Box(0, 0, 0, 1.9f, 0.05f, 0.26f, 0.02f);
        SKColor[] cups = [Red, Mint, Coral, Sky];
        for (var i = 0; i < cups.Length; i++)
        {
            var x = -0.72f + i * 0.48f;
            using (shelf.At(x, 0.025f, 0))
                shelf.With(cups[i], Finish.Shiny)
                    .Lathe(24, (0, 0), (0.072f, 0), (0.078f, 0.01f), (0.088f, 0.15f), (0.084f, 0.155f), (0.078f, 0.14f),
                    (0, 0.02f));
            using var plate = shelf.Tilted(x + 0.24f, 0.147f, -0.04f, 78);
            shelf.With(cups[^(i + 1)].Tint(0.55f), Finish.Shiny)
                .Lathe(36, (0, 0), (0.07f, 0), (0.125f, 0.016f), (0.123f, 0.022f), (0.07f, 0.008f), (0, 0.008f));
        }
    }
}
