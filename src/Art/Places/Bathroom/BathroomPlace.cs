/*
 * Builds the bathroom scene and writes it to the pack. Write sets up the place, lets the shell
 * draw its walls through Tiles, then adds window, shelf and plant before place and album are
 * written. AddShelf fills the shelf and calls AddCandle for each candle. Window, towels, bottle
 * and candles take their height from Top, so they move with the shelf.
 */
using SkiaSharp;
using SnowTown.Art.Places.Indoors;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Props;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Bathroom;

/// <summary>A warm bathroom: mint tiles, candles and towels on a wooden shelf, and snow outside.</summary>
static class BathroomPlace
{
    const int Columns = 26, Rows = 11;
    /// <summary>
    /// Upper face of the board, 0.86. The 0.06 is the thickness that AddShelf gives its box, so
    /// change both together or things will float or sink in.
    /// </summary>
    const float ShelfHeight = 0.80f, Top = ShelfHeight + 0.06f;

    static readonly RoomShell Shell = new(6.4f, 3, -1.45f, 3.6f)
    {
        Panels = Mint.Tint(0.1f),
        Paper = Tiles,
        Floor = canvas => FloorPainter.Planks(canvas, WoodLight.Tint(0.3f)),
    };

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/Spa") { Middle = new(0, 1.1f, 0), Reach = 4 };
        Shell.Build(place);
        // The hem is the drop from 1.75 to the shelf top, 0.89.
        RoomWindow.Build(place, -0.98f, 1.75f, Shell.Back, Mint.Tint(0.45f), hem: 1.75f - Top);
        AddShelf(place.Add("Shelf", 0, 0, Shell.Back + 0.20f));
        Plant.Add(place.Add("Plant").Mesh, 1.28f, -1.0f, 0.95f, White, 20);
        place.Write(pack);
        place.Album.Write(pack);
    }

    /// <summary>1024 x 420, no two quite the same.</summary>
    static void Tiles(SKCanvas canvas)
    {
        canvas.Clear(White);
        // The fixed seed gives the same wall on each run. Every tile draws two numbers, so another
        // draw in the loop would recolour all that follow.
        var chance = new Random(3);
        var (wide, tall) = (1024f / Columns, 420f / Rows);
        for (var i = 0; i < Columns * Rows; i++)
        {
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Color = Mint.Mix(Ice, 0.5f * chance.NextSingle()).Tint(0.48f + 0.22f * chance.NextSingle())
            };
            // Row by row: i = 27 is column 1 of row 1. Each tile, about 39 by 38, is inset by 1.5
            // on all sides, which leaves white joints 3 wide.
            canvas.DrawRoundRect(i % Columns * wide + 1.5f, i / Columns * tall + 1.5f, wide - 3, tall - 3, 5, 5, paint);
        }
    }

    static void AddShelf(Thing shelf)
    {
        shelf.Mesh.With(WoodLight.Tint(0.1f), Finish.Satin).Box(0, ShelfHeight, 0, 4.2f, 0.06f, 0.38f, 0.02f, 4);
        foreach (var (x, z, tall) in new[] { (-0.66f, 0.04f, 0.17f), (-0.53f, 0.10f, 0.10f), (0.56f, 0.02f, 0.14f),
            (0.68f, 0.08f, 0.23f), (0.79f, 0.00f, 0.11f) })
            AddCandle(shelf, x, z, tall);
        SKColor[] towels = [Mint.Tint(0.3f), White, Sky.Tint(0.45f), White];
        // Towels 0.060 thick lie 0.062 apart, which leaves a thin gap, and every second one is
        // shifted by 0.008 so that the pile looks laid by hand.
        for (var i = 0; i < towels.Length; i++)
            shelf.Mesh.With(towels[i], Finish.Matt)
                .Box(-0.92f + 0.008f * (i % 2), Top + i * 0.062f, 0, 0.30f, 0.060f, 0.24f, 0.028f, 4);
        using (shelf.Mesh.At(0.40f, Top, 0.04f))
            Tableware.AddBottle(shelf.Mesh, Pink.Tint(0.15f), Yellow, 0.20f);
    }

    static void AddCandle(Thing shelf, float x, float z, float tall)
    {
        // Stays in force to the end of the method, so wax, flame and glow are all measured from
        // the foot of the candle.
        using var place = shelf.Mesh.At(x, Top, z);
        // Radius and height from the bottom up. The last point drops 0.008 below the rim near the
        // middle, which makes the hollow of melted wax; tall must stay well above 0.018 or the
        // profile folds over itself.
        shelf.Mesh.With(Cream, new Finish(0.3f, 0.35f))
            .Lathe(24, (0.043f, 0), (0.047f, 0.008f), (0.047f, tall - 0.01f), (0.040f, tall), (0.001f, tall - 0.008f));
        shelf.Mesh.With(Lamplight, Finish.Lit).Ball(0, tall + 0.030f, 0, 0.011f, 2.1f, 12);
        shelf.Glow(0, tall + 0.030f, 0.03f, 0.13f, Coral.Mix(Amber, 0.5f), 0.40f);
    }
}
