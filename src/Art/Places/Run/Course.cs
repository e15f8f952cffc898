using SkiaSharp;
using SnowTown.Art.Places.Modelling;
using SnowTown.Art.Places.Winter;
using static SnowTown.Look.Palette;

namespace SnowTown.Art.Places.Run;

/// <summary>
/// The ground of the endless run. It falls away from the viewer towards -z in parts of equal length; all parts share one profile
/// at their ends, so that any two of them join.
/// </summary>
static class Course
{
    public const float Length = 99.9f, Lane = 3, HalfTrack = 4.9f, HalfWidth = 46;

    /// <summary>Over this distance the sides change from the common profile to the landscape's own.</summary>
    const float Blend = 14;

    /// <summary>How high the snow lies beside the track; 0 on the track itself.</summary>
    public delegate float Sides(float x, float z);

    public static float Height(Sides sides, float x, float z)
    {
        var aside = Math.Max(0, Math.Abs(x) - HalfTrack);
        if (aside <= 0)
            return 0;
        var inside = Ease.Smooth.At(Math.Min(-z, Length + z) / Blend);
        var common = 1.1f * (1 - MathF.Exp(-aside * 0.9f)) + aside * 0.11f;
        return common + sides(x, z) * Math.Min(1, aside / 3) * inside;
    }

    public static void AddGround(Place place, Sides sides, float from = 0, float to = -Length, int rows = 34) =>
        AddGround(place.Add("Ground", material: Album.Ground).Mesh, sides, _ => from, _ => to, rows);

    /// <summary>Fine on the track and beside it, coarse far out; its ends may be ragged.</summary>
    public static void AddGround(SolidMesh ground, Sides sides, Func<float, float> from, Func<float, float> to, int rows)
    {
        ground.With(White, new Finish(0, 0, 1, 1)).Paint = SnowField.Drift;
        ground.Surface(26, rows, (u, v) =>
        {
            var side = u * 2 - 1;
            var x = HalfWidth * side * (0.22f + 0.78f * side * side);
            var z = float.Lerp(from(x), to(x), v);
            return new Vector3(x, Height(sides, x, z), z);
        }, facing: Vector3.UnitY);
        ground.MapUv(0, v => new(v.Place.X / 16 + 0.5f, 0.5f));
    }

    /// <summary>
    /// Three combed lanes between soft blue seams; the pattern runs along the track, so one row of pixels is enough.
    /// </summary>
    public static SKBitmap PaintTrack() => Pictures.Draw(1024, 4, canvas =>
    {
        canvas.Clear(White);
        using var paint = new SKPaint { IsAntialias = true };
        paint.Color = SnowShade.Tint(0.55f);
        for (var lane = -1; lane <= 1; lane++)
            for (var i = -5; i <= 5; i++)
                canvas.DrawRect(Column(lane * Lane + i * 0.24f) - 2.6f, 0, 5.2f, 4, paint);
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        paint.Color = SnowShade.Mix(Sky, 0.22f);
        foreach (var x in new[] { -1.5f, -0.5f, 0.5f, 1.5f })
            canvas.DrawRect(Column(x * Lane) - 9, -20, 18, 44, paint);
    });

    static float Column(float x) => (x / 16 + 0.5f) * 1024;
}
