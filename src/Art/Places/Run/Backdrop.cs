using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>Mountains that always stay as far away as they are: the scene moves them with the camera.</summary>
static class Backdrop
{
    public static Place Make(Album album)
    {
        var place = new Place("Run/Backdrop", album) { Middle = new(0, 0, -200), Reach = 330 };
        var mesh = place.Add("Mountains").Mesh;
        for (var i = 0; i < 9; i++)
            Mountains.Add(mesh, -236 + i * 59, -46, -270 - i % 2 * 44, 66 + i % 3 * 14, 58 + i * 31 % 44, i + 40);
        Mountains.AddWoodedHill(mesh, -120, -30, -190, 210, 26, 3);
        Mountains.AddWoodedHill(mesh, 125, -30, -200, 220, 28, 6);
        return place;
    }

    /// <summary>A clear, high sky; the sun stands ahead on the right.</summary>
    public static SKBitmap PaintSky() =>
        new SkyPainter(Blue.Mix(Sky, 0.3f), Sky.Tint(0.3f), Ice.Tint(0.45f))
        {
            Zoom = 2,
            Clouds = 15,
            Seed = 11,
            ToSun = new(-0.3f, 0.2f, 1),
        }.Paint();
}
