using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Art.Makeup;

/// <summary>
/// The make-up salon as it is seen behind a face: so soft that it never asks for attention. It lies on the sky round the place,
/// and only the few degrees behind her are ever seen.
/// </summary>
static class SalonPicture
{
    const int PixelsPerDegree = 6, Width = 360 * PixelsPerDegree, Height = 72 * PixelsPerDegree;
    const int Horizon = 64 * PixelsPerDegree;   // from the top
    const float Soft = 0.32f;                   // degrees

    static readonly SKColor Wall = Palette.Pink.Tint(0.66f), Wood = Palette.Cream.Mix(Palette.Pink, 0.12f);

    public static Texture Paint()
    {
        using var sharp = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(sharp))
        {
            canvas.Clear(Wall);
            canvas.Translate(Width / 2f, Horizon);
            canvas.Scale(PixelsPerDegree, -PixelsPerDegree);
            Draw(canvas);
        }
        using var blurred = new SKBitmap(sharp.Info);
        using (var canvas = new SKCanvas(blurred))
        using (var paint = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(Soft * PixelsPerDegree, Soft * PixelsPerDegree, SKShaderTileMode.Clamp) })
            canvas.DrawBitmap(sharp, 0, 0, SKSamplingOptions.Default, paint);
        return Texture.From(blurred, repeat: true);
    }

    /// <summary>In degrees from the middle of the picture.</summary>
    static void Draw(SKCanvas canvas)
    {
        Box(canvas, Wall.Shade(0.10f), -20, -8.2f, 40, 5.6f);            // panelling
        Box(canvas, SKColors.White.WithAlpha(150), -20, -2.7f, 40, 0.25f);
        for (var i = -5; i < 6; i++)
            Box(canvas, Wall.Shade(0.17f), i * 3.4f, -8.2f, 0.22f, 5.4f);
        foreach (var x in new[] { -13.2f, -4.4f, 3.4f, 11.6f })
            Bottles(canvas, x, -2.45f, "#62D9B6 #FF8C6E #B99DF4 #FFCF45 #FF7FB0");
        Window(canvas, 8.2f);
        Shelf(canvas, -9.4f, 3.4f, "#B99DF4 #FF7FB0 #62D9B6 #FFCF45 #58BDF3 #FF8C6E");
        Shelf(canvas, -9.4f, -0.6f, "#FF8C6E #58BDF3 #FF7FB0 #B99DF4 #FFCF45 #62D9B6");
        Shelf(canvas, 1.6f, 5.4f, "#FFCF45 #FF7FB0 #B99DF4 #62D9B6");
        foreach (var (x, y) in new[] { (-16.5f, 3.5f), (15.5f, 1.0f), (-3.2f, 6.6f) })
            Lamp(canvas, x, y);
    }

    static void Shelf(SKCanvas canvas, float x, float y, string colors)
    {
        Box(canvas, Wood.Shade(0.16f), x - 3.6f, y - 0.45f, 7.2f, 0.45f);
        Bottles(canvas, x - 3.2f, y, colors);
    }

    static void Bottles(SKCanvas canvas, float x, float y, string colors)
    {
        foreach (var (i, color) in colors.Split(' ').Index())
            Box(canvas, SKColor.Parse(color).Tint(0.22f), x + 1.12f * i, y, 0.72f, 1.0f + 0.35f * (i * 7 % 4));
    }

    static void Window(SKCanvas canvas, float x)
    {
        Box(canvas, SKColors.White, x - 2.6f, -1.8f, 5.2f, 7.4f);
        Box(canvas, Palette.Sky.Tint(0.55f), x - 2.2f, -1.4f, 4.4f, 6.6f);
        Box(canvas, SKColors.White, x - 2.2f, -1.4f, 4.4f, 1.8f);       // snow
        Box(canvas, Palette.Lilac.Tint(0.2f), x - 3.7f, -2.0f, 1.5f, 8);
        Box(canvas, Palette.Lilac.Tint(0.2f), x + 2.2f, -2.0f, 1.5f, 8);
    }

    static void Lamp(SKCanvas canvas, float x, float y)
    {
        using var light = SKShader.CreateRadialGradient(new(x, y), 2.6f, [Palette.Lamplight, Palette.Lamplight.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawCircle(x, y, 2.6f, paint);
    }

    static void Box(SKCanvas canvas, SKColor color, float x, float y, float width, float height)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawRect(x, y, width, height, paint);
    }
}
