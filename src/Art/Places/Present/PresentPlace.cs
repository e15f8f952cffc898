using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using SnowTown.Look.Icons;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Present;

/// <summary>
/// A clearing in the evening wood, with a present on the snow. Box, lid and toys are things of their own, to be moved.
/// </summary>
static class PresentPlace
{
    const float Side = 44;

    public static void Write(PackWriter pack)
    {
        var place = new Place("Places/Present", atlasSide: 64) { Middle = new(0, 1, 0), Reach = 14 };
        AddGround(place);
        AddWood(place);
        place.AddCopies("Box", Gift.Box()).Put(0, 0, 0);
        place.AddCopies("Lid", Gift.Lid()).Put(0, 0, 0);
        foreach (var (name, make, arms) in Toys.All)
        {
            place.AddCopies(name, make()).Put(0, 0, 0);
            var arm = Toys.Arm(arms);
            place.AddCopies(name + "LeftArm", arm, -Toys.Shoulder.X, Toys.Shoulder.Y).Put(0, 0, 0);
            place.AddCopies(name + "RightArm", arm, Toys.Shoulder.X, Toys.Shoulder.Y).Put(0, 0, 0);
        }
        place.Album.SkyPicture = PaintSky();
        place.Write(pack);
        place.Album.Write(pack);
        pack.Add("Places/Present/Confetti", Pictures.DrawTexture(
            32, 32, canvas => canvas.DrawRoundRect(4, 9, 24, 14, 4, 4, new SKPaint { IsAntialias = true, Color = White })));
        pack.Add("Places/Present/Star", Pictures.DrawTexture(96, 96, canvas => IconSet.Draw(canvas, "star", 48, 48, 80)));
    }

    /// <summary>A shallow bowl, so that the present stands in the middle of everything.</summary>
    static float Height(float x, float z)
    {
        var away = MathF.Sqrt(x * x + z * z);
        var rim = Ease.Smooth.At((away - 2.6f) / 9);
        return 1.1f * rim * (0.6f + 0.8f * Noise.Layers(x * 0.16f + 7, z * 0.16f)) - 0.04f;
    }

    static void AddGround(Place place)
    {
        var ground = place.Add("Ground").Mesh;
        ground.With(Snow, Finish.Snow).Paint = SnowField.Drift;
        ground.Surface(72, 72, (u, v) =>
        {
            var (x, z) = ((u - 0.5f) * Side, (v - 0.68f) * Side);
            return new Vector3(x, Height(x, z), z);
        }, facing: Vector3.UnitY);
        var heaps = place.Add("Heaps").Mesh;
        SnowField.AddHeap(heaps, -1.75f, 0, -0.2f, 0.8f, 0.42f, 2, 16);
        SnowField.AddHeap(heaps, 1.95f, 0, -0.75f, 1.0f, 0.55f, 5, 16);
        SnowField.AddHeap(heaps, -2.6f, 0.05f, 1.3f, 0.55f, 0.28f, 9, 14);
    }

    static void AddWood(Place place)
    {
        var near = place.AddCopies("Pines", Pines.Near());
        foreach (var (x, z, size) in new[]
        {
            (-4.6f, -3.0f, 0.72f), (-6.6f, -0.9f, 0.95f), (-5.9f, -5.6f, 0.86f), (-3.3f, -7.2f, 0.62f), (4.7f, -3.3f, 0.76f),
            (6.8f, -1.1f, 1.0f),
            (5.9f, -6.2f, 0.9f), (2.9f, -7.9f, 0.6f), (-1.5f, -9.6f, 0.55f), (-8.8f, -4.4f, 1.1f), (9.0f, -4.8f, 1.15f),
            (1.0f, -10.4f, 0.66f),
        })
            near.Put(x, Height(x, z) - 0.15f, z, x * 47, size);
        var far = place.AddCopies("FarPines", Pines.Far());
        var chance = new Random(3);
        for (var i = 0; i < 70; i++)
        {
            var (angle, away) = ((chance.NextSingle() - 0.5f) * 2.4f, 11 + 14 * chance.NextSingle());
            var (x, z) = (away * MathF.Sin(angle), -away * MathF.Cos(angle) + 1);
            far.Put(x, Height(x, z) - 0.2f, z, chance.Next(360), 0.7f + 0.45f * chance.NextSingle(),
                1 + 0.25f * chance.NextSingle());
        }
        AddLights(place);
        var moon = place.Add("Moon");
        moon.Mesh.With(Lamplight.Tint(0.45f), Finish.Lit).Ball(-5.2f, 7.4f, -38, 1.7f, 1, 28);
        moon.Glow(-5.2f, 7.4f, -36, 2.2f, Lamplight.Tint(0.6f), 0.85f);
        moon.Glow(-5.2f, 7.4f, -36, 6.5f, Lamplight, 0.35f);
    }

    /// <summary>Two strings of coloured lights hang in the nearest trees.</summary>
    static void AddLights(Place place)
    {
        SKColor[] colors = [Yellow, Pink, Mint, Sky, Amber];
        var lights = place.Add("Lights");
        foreach (var side in new[] { -1, 1 })
        {
            var points = Enumerable.Range(0, 13).Select(i => i / 12f)
                .Select(t => new Vector3(side * (6.3f - 2.4f * t), 2.7f - 0.7f * MathF.Sin(t * MathF.PI) - 0.35f * t,
                    -0.6f - 2.6f * t)).ToArray();
            lights.Mesh.With(Plum).Tube(points, 0.018f, 4);
            for (var i = 0; i < points.Length; i++)
            {
                var color = colors[i % colors.Length];
                var at = points[i] - new Vector3(0, 0.09f, 0);
                lights.Mesh.With(color, Finish.Lit).Ball(at.X, at.Y, at.Z, 0.075f, 1.3f, 7);
                lights.Glow(at.X, at.Y, at.Z, 0.42f, color, 0.4f);
            }
        }
    }

    static SKBitmap PaintSky()
    {
        var night = new SkyPainter(Violet.Mix(Blue, 0.35f).Shade(0.5f), Violet.Mix(Blue, 0.2f).Shade(0.08f),
            Pink.Mix(Violet, 0.35f).Tint(0.1f))
        {
            Zoom = 3,
            Clouds = 0,
            ToSun = new(0, 0, -1),
        };
        return night.Paint(new Stars(380, Seed: 8)
        {
            Lowest = 380, Crowded = 1.3f, Gone = 420, Faintest = 0.3f, Smallest = 0.6f,
            Larger = 1.1f
        }.Paint);
    }
}
