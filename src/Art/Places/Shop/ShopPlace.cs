/*
 * Builds the ski shop as a model and writes it, with its album of pictures, into a pack. Write
 * sets up the room, then the rack, the helmet shelf and the barrel, and marks where the girl
 * stands. Rack and barrel get one mark for each entry of SkiSet.All, so that list decides how wide
 * the rack is and how tightly the poles stand.
 */
using SkiaSharp;
using SnowTown.Art.Places.Indoors;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Wardrobe;
using SnowTown.Art.Wardrobe.SkiSets;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Shop;

/// <summary>
/// The ski shop: a wooden room in the evening sun. Where every pair stands is only marked, by the name of its template: the game
/// puts the pairs there, and takes away the one in her hands.
/// </summary>
static class ShopPlace
{
    const float Gap = 0.232f;             // from pair to pair
    /// <summary>
    /// The base board starts 0.08 below this and is 0.08 high, so the marked skis rest on its top.
    /// </summary>
    const float Foot = 0.10f;             // what the skis stand on
    const float RackX = -1.47f, RackZ = 0.30f;   // from the back wall

    static readonly RoomShell Shell = new(7.4f, 3.2f, -2.1f, 4.2f)
    {
        Panels = WoodLight,
        Paper = PaintBoards,
        Floor = canvas =>
        {
            FloorPainter.Planks(canvas, WoodLight.Tint(0.1f));
            // Shell is still null while its own initializer runs. This works because the lambda
            // reads the field when the floor is painted, after the assignment. The rug follows the
            // planks so that it lies on them.
            FloorPainter.Rug(canvas, Shell!, -0.45f, 0.95f, 1.15f, Blue.Tint(0.2f), White, Sky.Tint(0.4f), White);
        },
    };

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/SkiShop") { Middle = new(0, 1.28f, 0.45f), Reach = 5.3f };
        Shell.Build(place);
        Shell.AddFrontWall(place, WoodLight.Tint(0.4f));
        RoomWindow.Build(place, 2.62f, 1.82f, Shell.Back, Blue.Tint(0.45f));
        AddRack(place);
        ShopShelf.Add(place, 0.80f, Shell.Back);
        AddBarrel(place, 0.62f, Shell.Back + 0.42f);
        place.Mark("Girl", -0.42f, 0, 1.25f, 8);
        place.Write(pack);
        place.Album.Write(pack);
    }

    /// <summary>Upright boards with dark joints.</summary>
    static void PaintBoards(SKCanvas canvas)
    {
        const int boards = 26;
        const float width = 1024f / boards;
        using var paint = new SKPaint { IsAntialias = true };
        // A fixed seed gives the same boards in every build.
        var chance = new Random(4);
        for (var i = 0; i < boards; i++)
        {
            paint.Color = WoodLight.Tint(0.16f + 0.12f * chance.NextSingle());
            canvas.DrawRect(i * width, 0, width, 420, paint);
            paint.Color = WoodDark.Fade(0.55f);
            // Joint and light edge lie within their own board, at its left, so the next board,
            // which starts at (i + 1) * width, doesn't paint over them.
            canvas.DrawRect(i * width, 0, 2.4f, 420, paint);
            paint.Color = White.Fade(0.25f);
            canvas.DrawRect(i * width + 2.4f, 0, 1.6f, 420, paint);
        }
    }

    static void AddRack(Place place)
    {
        var width = Gap * SkiSet.All.Length;
        var mesh = place.Add("Rack", RackX, 0, Shell.Back + RackZ).Mesh;
        mesh.With(WoodLight.Mix(WoodDark, 0.55f), Finish.Satin);
        foreach (var side in new[] { -1, 1 })
            mesh.Box(side * (width / 2 + 0.06f), 0, -0.02f, 0.11f, 1.26f, 0.16f, 0.04f);
        mesh.Box(0, Foot - 0.08f, 0.02f, width, 0.08f, 0.20f, 0.02f);
        mesh.Box(0, 0.92f, -0.09f, width, 0.10f, 0.06f, 0.025f);
        mesh.With(WoodDark, Finish.Satin).Box(0, Foot, 0.11f, width, 0.05f, 0.03f, 0.01f);
        // One rod more than pairs, as the rods stand on the borders between them: 4 sets would
        // make a rack 0.928 wide with 5 rods from -0.464 to 0.464.
        for (var i = 0; i <= SkiSet.All.Length; i++)
            mesh.Rod(new(i * Gap - width / 2, 0.97f, -0.08f), new(i * Gap - width / 2, 0.985f, 0.07f), 0.014f, 8);
        // Half a gap further than the rods, so each pair stands between two. Marks count from the
        // middle of the room, not of the rack, hence RackX and Shell.Back are added again.
        for (var i = 0; i < SkiSet.All.Length; i++)
            place.Mark($"skis_{SkiGear.PlaceOf(i):D3}", RackX + (i + 0.5f) * Gap - width / 2, Foot, Shell.Back + RackZ);
    }

    /// <summary>The poles stand in it like umbrellas.</summary>
    static void AddBarrel(Place place, float x, float z)
    {
        var mesh = place.Add("Barrel", x, 0, z).Mesh;
        // The profile runs up the outside to the rim at 0.46 and back down inside to 0.10, which
        // makes the barrel look hollow from above.
        mesh.With(WoodLight.Mix(WoodDark, 0.35f), Finish.Satin)
            .Lathe(24, (0.001f, 0.06f), (0.24f, 0.05f), (0.25f, 0), (0.29f, 0.20f), (0.285f, 0.30f), (0.25f, 0.46f),
                (0.225f, 0.46f), (0.22f, 0.10f));
        foreach (var (radius, height) in new[] { (0.281f, 0.11f), (0.276f, 0.36f) })
            mesh.With(Blue.Tint(0.15f), Finish.Shiny)
                .Lathe(24, (radius - 0.01f, height - 0.02f), (radius + 0.008f, height - 0.018f),
                (radius + 0.008f, height + 0.018f), (radius - 0.01f, height + 0.02f));
        for (var i = 0; i < SkiSet.All.Length; i++)
        {
            // Turning 2.4 radians a step while the distance grows with the square root spreads the
            // poles evenly. They stay between 0.06 and 0.16 from the middle, inside the inner wall
            // of 0.22 at its narrowest.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var from = 0.06f + 0.10f * MathF.Sqrt(i / (float)SkiSet.All.Length);
            place.Mark($"ski_poles_{SkiGear.PlaceOf(i):D3}", x + sin * from, 0.07f, z + cos * from, i * 40);
        }
    }
}
