/*
 * Hangs an endless particle emitter on each listed house that the town contains, and paints the
 * cloud picture that the particles use. A house that isn't found is passed over.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;

namespace SnowTown.Shell.Map;

/// <summary>Little clouds over the houses where it is warm.</summary>
static class ChimneySmoke
{
    const string Cloud = "map/cloud";

    static readonly (string House, Vector3 Place)[] Chimneys =
        [("DressUp", new(-2.2f, 7.4f, 0.2f)), ("Restaurant", new(2.4f, 8, 0.6f))];

    /// <summary>
    /// At 1.3 clouds a second, each living about 3 seconds, some four hang over a chimney at a
    /// time, growing and fading out as they rise.
    /// </summary>
    static readonly ParticleSettings Clouds = new()
    {
        Rate = 1.3f,
        Life = new(2.8f, 3.4f),
        Speed = new(0, 0.1f),
        Gravity = new(-0.25f, 0.7f, 0),
        Size = new(0.9f, 1.2f),
        Growth = 2.2f,
        Turn = new(-20, 20),
        To = Color.White.WithAlpha(0),
        Shape = Emitter.Ball,
        Extent = new(0.1f),
        Picture = Cloud,
    };

    public static void AddTo(Transform town)
    {
        foreach (var (house, chimney) in Chimneys)
            if (town.Find(house) is { } home)
                Add(home, chimney);
    }

    static void Add(Transform house, Vector3 chimney)
    {
        var smoke = new SceneObject("Smoke", house);
        smoke.Transform.LocalPosition = chimney;
        smoke.Add<Particles>(smoke => (smoke.Settings, smoke.PlayOnStart, smoke.Loop) = (Clouds, true, true));
    }

    [Sprite(Cloud, 64, 64)]
    static void DrawCloud(SKCanvas canvas)
    {
        // All the shaded discs come before the white ones, which are 3 smaller in radius and sit a
        // little higher and further left. So a rim stays only around the whole cloud, thickest at
        // the lower right, and none crosses its inside.
        foreach (var (x, y, size) in new[] { (22, 36, 17), (42, 37, 16), (32, 25, 18) })
            canvas.Disc(x, y, size, Brush.Plain(Palette.Lilac.Mix(Palette.SnowShade, 0.55f)));
        foreach (var (x, y, size) in new[] { (21, 34, 14), (41, 34, 13), (31, 23, 15) })
            canvas.Disc(x, y, size, Brush.Plain(Palette.White));
    }
}
