using SkiaSharp;
using SnowTown.Art.Places.Evening;
using SnowTown.Art.Places.Modelling;
using SnowTown.Look.Painting;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Jump;

/// <summary>The small hill is jumped at noon, the middle one before sunset, the large one when the stars come out.</summary>
static class JumpSkies
{
    static readonly Vector3 OverTheValley = new(-0.3f, 0.2f, 1);

    public static SKBitmap Noon() =>
        new SkyPainter(Blue.Mix(Sky, 0.3f), Sky.Tint(0.3f), Ice.Tint(0.45f))
        {
            Zoom = 2, Clouds = 15, Seed = 11,
            ToSun = OverTheValley
        }.Paint();

    public static SKBitmap Golden() =>
        new SkyPainter(Lilac.Mix(Blue, 0.35f), Pink.Mix(Lilac, 0.35f).Tint(0.3f), Amber.Mix(Pink, 0.25f).Tint(0.45f))
        {
            Zoom = 2, Clouds = 13, Seed = 5, ToSun = OverTheValley with { Y = 0.08f },
        }.Paint(canvas => AddHaze(canvas, new(0xFF, 0xD2, 0xC8)));

    public static SKBitmap Evening() =>
        new SkyPainter(Violet.Mix(Blue, 0.4f).Shade(0.66f), Violet.Mix(Blue, 0.35f).Shade(0.36f),
            Pink.Mix(Violet, 0.45f).Tint(0.15f))
        {
            Clouds = 0, Seed = 7, ToSun = new(0.2f, -0.3f, 1),
        }.Paint(AddNorthernLights);

    /// <summary>
    /// Below the horizon the sky goes on in the colour of the haze, so that no pale edge shines behind the mountains.
    /// </summary>
    static void AddHaze(SKCanvas canvas, SKColor haze)
    {
        using var paint = Brush.Fade(haze.Fade(0), haze, 425, 458);
        canvas.DrawRect(0, 425, 2048, 87, paint);
    }

    /// <summary>Soft enough for the longest lens. Stars and moon are no part of the picture: they would blur.</summary>
    static void AddNorthernLights(SKCanvas canvas)
    {
        AddHaze(canvas, new(0x7C, 0x74, 0xC0));
        NorthernLights.PaintCurtain(canvas, 318, 30, 1.5f, 1.2f, Mint);
        NorthernLights.PaintCurtain(canvas, 236, 38, 1.1f, 4.7f, Sky.Mix(Mint, 0.5f));
        NorthernLights.PaintCurtain(canvas, 160, 26, 1.8f, 4.2f, Pink);
    }
}
