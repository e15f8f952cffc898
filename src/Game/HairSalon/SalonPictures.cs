using SkiaSharp;
using SnowTown.Characters.Looks;
using SnowTown.Look;

namespace SnowTown.HairSalon;

/// <summary>Foam, drops, wind and paint.</summary>
static class SalonPictures
{
    public static Sprite Drop => Sprites.ToFit("drop", Palette.Sky, (canvas, size, color) => Paint(canvas, size, "M50 4 Q84 52 84 68 A34 30 0 0 1 16 68 Q16 52 50 4 Z", color), 2);

    public static Sprite Drops => Sprites.ToFit("drops", Palette.Sky, (canvas, size, color) => Paint(canvas, size,
        "M24 20 Q36 38 36 46 A12 11 0 0 1 12 46 Q12 38 24 20 Z M62 6 Q77 28 77 38 A15 14 0 0 1 47 38 Q47 28 62 6 Z M72 58 Q82 72 82 78 A10 9 0 0 1 62 78 Q62 72 72 58 Z", color), 2);

    /// <summary>Lines that fly away from the dryer.</summary>
    public static Sprite Wind => Sprites.ToFit("wind", Palette.White, (canvas, size, color) => Stroke(canvas, size,
        "M4 24 Q30 10 54 24 T98 20 M10 50 Q36 36 60 50 T94 48 M2 76 Q30 62 52 76 T96 74", color.Fade(0.8f), 5), 2);

    public static Sprite Rain => Sprites.ToFit("rain", Palette.Sky, (canvas, size, color) => Stroke(canvas, size,
        "M12 4 V30 M36 10 V40 M62 2 V28 M86 12 V42 M22 46 V74 M48 52 V84 M74 48 V78 M10 84 V98 M60 90 V98 M88 86 V98", color.Tint(0.2f), 6), 2);

    /// <param name="kind">1 is white, 2 faintly pink.</param>
    public static Sprite Foam(int kind) => Sprites.ToFit($"foam {kind}", kind == 1 ? Palette.White : Palette.Pink.Tint(0.82f), (canvas, size, color) =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        (float X, float Y, float Radius)[] balls =
            [(0.20f, 0.62f, 0.17f), (0.80f, 0.62f, 0.17f), (0.36f, 0.74f, 0.19f), (0.64f, 0.74f, 0.19f), (0.32f, 0.40f, 0.20f), (0.68f, 0.40f, 0.20f), (0.50f, 0.52f, 0.25f), (0.50f, 0.25f, 0.17f)];
        foreach (var (x, y, radius) in balls)
        {
            var (middle, r) = (new SKPoint(x * size.X, y * size.Y), radius * size.Y);
            paint.Shader = SKShader.CreateRadialGradient(new(middle.X - r * 0.3f, middle.Y - r * 0.4f), r * 1.5f, [color, color, color.Mix(Palette.Lilac, 0.45f)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
            canvas.DrawCircle(middle, r, paint);
            paint.Shader = null;
            paint.Color = Palette.White;
            canvas.DrawCircle(middle.X - r * 0.35f, middle.Y - r * 0.4f, r * 0.16f, paint);
        }
    }, 2);

    /// <summary>A blob of dye, as it comes out on her own hair.</summary>
    public static Sprite Dye(HairPaintingData dye, Color natural)
    {
        var color = dye.Dye(natural);
        var shown = new SKColor((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255));
        return Sprites.ToFit($"dye {dye.index}", shown, (canvas, size, ink) =>
        {
            const string blob = "M50 6 C72 2 80 20 88 34 C98 50 96 74 78 86 C62 98 34 98 20 84 C4 70 4 48 14 32 C22 18 32 9 50 6 Z";
            Paint(canvas, size, blob, Palette.Plum.Fade(0.85f));
            canvas.Translate(size.X * 0.05f, size.Y * 0.05f);
            Paint(canvas, size * 0.9f, blob, ink);
            Stroke(canvas, size * 0.9f, "M24 42 Q30 22 48 18", Palette.White.Fade(0.75f), 8);
            Stroke(canvas, size * 0.9f, "M30 76 Q54 88 76 70", ink.Shade(0.25f), 7);
        }, 4);
    }

    static void Paint(SKCanvas canvas, Vector2 size, string shape, SKColor color)
    {
        using var path = Scaled(shape, size);
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(path, paint);
    }

    static void Stroke(SKCanvas canvas, Vector2 size, string shape, SKColor color, float width)
    {
        using var path = Scaled(shape, size);
        using var paint = new SKPaint { IsAntialias = true, Color = color, Style = SKPaintStyle.Stroke, StrokeWidth = width * size.Y / 100, StrokeCap = SKStrokeCap.Round };
        canvas.DrawPath(path, paint);
    }

    /// <summary>Drawn in a box of 100 x 100.</summary>
    static SKPath Scaled(string shape, Vector2 size)
    {
        using var path = SKPath.ParseSvgPathData(shape);
        var scaled = new SKPath();
        path.Transform(SKMatrix.CreateScale(size.X / 100, size.Y / 100), scaled);
        return scaled;
    }
}
