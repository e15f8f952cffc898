/*
 * Paints the bathroom as a picture 360 degrees wide and 72 high and returns it as a repeating
 * texture. Paint sets up a canvas measured in degrees, lets Draw fill it from back to front, and
 * then copies the result through a slight blur. Draw places tiles, window, panelling, shelf and
 * the things on it, using Window, Candle and Box. Only about the middle 60 degrees hold anything;
 * the rest stays plain Tile, so the two outer edges match where the texture repeats.
 */
using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Art.SpaRoom;

/// <summary>The bathroom behind her, a little soft: mint tiles, snow before the window, and candles on a wooden shelf.</summary>
static class SpaPicture
{
    const int PixelsPerDegree = 8, Width = 360 * PixelsPerDegree, Height = 72 * PixelsPerDegree;
    /// <summary>
    /// The picture reaches 64 degrees above the horizon and 8 below, so whatever is drawn lower
    /// than -8 is cut off.
    /// </summary>
    const int Horizon = 64 * PixelsPerDegree;   // from the top
    const float Soft = 0.13f;                   // degrees

    static readonly SKColor Tile = Palette.Mint.Tint(0.62f), Wood = SKColor.Parse("#F2C48C");

    public static Texture Paint()
    {
        using var sharp = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(sharp))
        {
            canvas.Clear(Tile);
            canvas.Translate(Width / 2f, Horizon);
            // The negative scale turns y upward. The point (10, 5) lands on pixel (1520, 472).
            canvas.Scale(PixelsPerDegree, -PixelsPerDegree);
            Draw(canvas);
        }
        // The blur needs a second bitmap, since it reads neighbours that must still be sharp. Its
        // spread is 0.13 * 8, about one pixel.
        using var blurred = new SKBitmap(sharp.Info);
        using (var canvas = new SKCanvas(blurred))
        using (var paint = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(Soft * PixelsPerDegree, Soft * PixelsPerDegree, SKShaderTileMode.Clamp) })
            canvas.DrawBitmap(sharp, 0, 0, SKSamplingOptions.Default, paint);
        return Texture.From(blurred, repeat: true);
    }

    /// <summary>In degrees from the middle of the picture; the sky is seen from inside, so more is to the left.</summary>
    static void Draw(SKCanvas canvas)
    {
        // A fixed seed keeps the shades of the tiles the same on every run.
        var chance = new Random(3);
        // Tiles are 2.65 wide at steps of 2.9, so the cleared background shows through as joints
        // of 0.25.
        for (var x = -30f; x < 30; x += 2.9f)
            for (var y = -3.4f; y < 20; y += 2.9f)
                Box(canvas, Tile.Mix(Palette.Mint, 0.05f + 0.22f * chance.NextSingle()), x, y, 2.65f, 2.65f, 0.35f);
        Window(canvas);
        Box(canvas, Palette.Mint.Tint(0.42f), -30, -20, 60, 15.2f, 0);
        for (var x = -28f; x < 30; x += 7)
            Box(canvas, Palette.Mint.Tint(0.54f), x, -19, 6.2f, 13, 0.5f);
        // The shelf's top is at -4.05. Things on it start at -4.1, a little inside the wood, so no
        // gap can show under them.
        Box(canvas, Wood, -30, -5.2f, 60, 1.15f, 0);
        Box(canvas, Wood.Tint(0.35f), -30, -4.35f, 60, 0.3f, 0);
        foreach (var (x, high) in new[] { (-10.6f, 3.2f), (-8.4f, 4.4f), (-6.5f, 2.4f), (13.2f, 3.4f) })
            Candle(canvas, x, high);
        for (var i = 0; i < 4; i++)
            Box(canvas, i % 2 == 0 ? SKColors.White : Palette.Sky.Tint(0.45f), 15.2f, -4.1f + i * 1.15f, 5, 1.05f, 0.5f);
        Box(canvas, Palette.Leaf, -14.6f, -4.1f, 1.8f, 1.8f, 0.4f);
        using var leaf = new SKPaint { Color = Palette.Leaf.Shade(0.1f), IsAntialias = true };
        // Five leaves fan out from -52 to 52 degrees around the top of the pot. Save and Restore
        // keep the turns from adding up.
        for (var i = -2; i <= 2; i++)
        {
            canvas.Save();
            canvas.Translate(-13.7f, -2.4f);
            canvas.RotateDegrees(i * 26);
            canvas.DrawOval(0, 1.9f, 0.5f, 2.1f, leaf);
            canvas.Restore();
        }
    }

    static void Window(SKCanvas canvas)
    {
        Box(canvas, SKColors.White, 6.6f, -2.6f, 12, 20, 0.4f);
        Box(canvas, Palette.Sky.Tint(0.72f), 7.2f, -2, 10.8f, 18, 0.2f);
        using var tree = new SKPaint { Color = Palette.Mint.Mix(Palette.Sky, 0.4f), IsAntialias = true };
        // Each tree is three triangles, and each base lies below the tip of the one before. For
        // size 1 the first runs from -0.6 to 2 and the second from 0.8 to 3.5.
        foreach (var (x, size) in new[] { (8.6f, 1.0f), (11.6f, 1.4f), (14.8f, 1.1f), (17, 0.9f) })
            for (var i = 0; i < 3; i++)
            {
                using var builder = new SKPathBuilder();
                builder.AddPoly([new(x - (1.9f - 0.45f * i) * size, -0.6f + i * 1.4f * size), new(x + (1.9f - 0.45f * i) * size, -0.6f + i * 1.4f * size), new(x, (2 + i * 1.5f) * size)], true);
                using var cone = builder.Detach();
                canvas.DrawPath(cone, tree);
            }
        // Drawn after the trees, so the snow, up to -0.1, covers their feet at -0.6.
        Box(canvas, SKColors.White, 7.2f, -2, 10.8f, 1.9f, 0.4f);
        Box(canvas, SKColors.White, 12.3f, -2.6f, 0.6f, 20, 0);
        // Folds are 0.44 wide at steps of 0.42; the overlap leaves no slits between them.
        for (var i = 0; i < 6; i++)
            Box(canvas, Palette.Mint.Tint(i % 2 == 0 ? 0.45f : 0.6f), 5.2f + i * 0.42f, -4.2f, 0.44f, 22, 0.2f);
    }

    static void Candle(SKCanvas canvas, float x, float high)
    {
        // The glow fades to nothing at radius 3, where its circle ends, so it has no visible edge.
        // For a height of 3.2 the wax ends at -0.9 and the flame is centred at -0.3.
        using var light = SKShader.CreateRadialGradient(new(x, high - 3.4f), 3, [Palette.Lamplight, Palette.Lamplight.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var glow = new SKPaint { Shader = light };
        canvas.DrawCircle(x, high - 3.4f, 3, glow);
        Box(canvas, SKColor.Parse("#FFFBF2"), x - 0.8f, -4.1f, 1.6f, high, 0.3f);
        using var flame = new SKPaint { Color = SKColor.Parse("#FFE08A"), IsAntialias = true };
        canvas.DrawOval(x, high - 3.5f, 0.22f, 0.55f, flame);
    }

    /// <summary>
    /// Because the canvas is flipped, x and y give the lower left corner and height goes up.
    /// </summary>
    static void Box(SKCanvas canvas, SKColor color, float x, float y, float width, float height, float round)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawRoundRect(x, y, width, height, round, round, paint);
    }
}
