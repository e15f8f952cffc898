/*
 * Paints a make-up salon as a wide picture for the sky, with windows, shelves, bottles, a counter
 * and a string of lights. Paint draws it sharply on one bitmap, blurs it onto a second and makes
 * the texture from that. Draw places everything in degrees, from back to front, and the helpers
 * end in Glow, Round and Box, which do the actual drawing. Everything stays near the middle, so
 * both ends of the picture are plain wall and join without a seam.
 */
using SkiaSharp;
using SnowTown.Look;

namespace SnowTown.Art.Makeup;

/// <summary>
/// The make-up salon as it is seen behind a face: so soft that it never asks for attention. It lies on the sky round the place,
/// and only the few degrees behind her are ever seen.
/// </summary>
static class SalonPicture
{
    /// <summary>
    /// 3600 by 720 pixels: the full circle, and 72 degrees in height.
    /// </summary>
    const int PixelsPerDegree = 10, Width = 360 * PixelsPerDegree, Height = 72 * PixelsPerDegree;
    /// <summary>
    /// Leaves 64 degrees above the horizon and 8 below it.
    /// </summary>
    const int Horizon = 64 * PixelsPerDegree;   // from the top
    const float Soft = 0.22f;                   // degrees
    /// <summary>
    /// Height of the counter's top, below the horizon; its bottles stand on it.
    /// </summary>
    const float Counter = -2.45f;

    static readonly SKColor Wall = Palette.Pink.Tint(0.66f), Wood = Palette.Cream.Mix(Palette.Pink, 0.12f),
        Panels = SKColors.White.Mix(Palette.Pink, 0.17f);

    public static Texture Paint()
    {
        using var sharp = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(sharp))
        {
            canvas.Clear(Wall);
            // Moves the origin to the middle of the horizon, then scales to degrees with y
            // upwards. The move has to come first, as it is measured in pixels.
            canvas.Translate(Width / 2f, Horizon);
            canvas.Scale(PixelsPerDegree, -PixelsPerDegree);
            Draw(canvas);
        }
        // The blur works while one bitmap is drawn onto another, so it needs a second one. Clamp
        // repeats the border pixels, or the edges would fade.
        using var blurred = new SKBitmap(sharp.Info);
        using (var canvas = new SKCanvas(blurred))
        using (var paint = new SKPaint
        {
            ImageFilter =
            SKImageFilter.CreateBlur(Soft * PixelsPerDegree, Soft * PixelsPerDegree, SKShaderTileMode.Clamp)
        })
            canvas.DrawBitmap(sharp, 0, 0, SKSamplingOptions.Default, paint);
        return Texture.From(blurred, repeat: true);
    }

    /// <summary>
    /// In degrees from the middle of the picture. She hides what lies between 0 and 9; there she has the light of a lamp.
    /// </summary>
    static void Draw(SKCanvas canvas)
    {
        Glow(canvas, 4.5f, 2, 13, SKColors.White.WithAlpha(120));
        Window(canvas, -4.9f);
        Window(canvas, 20.5f);
        // The upper row starts with bottle 0, the lower with bottle 3: the same shapes in the same
        // order, but in other colours.
        foreach (var x in new[] { 12.1f, -13.5f })
            foreach (var (row, y) in new[] { 4.2f, 0.9f }.Index())
                Shelf(canvas, x, y, first: row * 3);
        Panelling(canvas);
        // The mask keeps the first number between 0 and 3 even for negative x: 9.4 gives 1, -3.4
        // gives 1, -12 gives 0. A negative number would lead to a negative index into Glass. After
        // the panelling, so that the bottles stand in front of it.
        foreach (var x in new[] { 9.4f, -3.4f, -12, 18 })
            Bottles(canvas, x, Counter, count: 5, first: (int)x & 3);
        // Twenty bulbs, whose height swings between 5.7 and 6.7 so that they hang loosely.
        for (var i = -9; i < 11; i++)
            Bulb(canvas, i * 2.1f + 0.5f, 6.2f + 0.5f * MathF.Cos(i * 1.3f));
    }

    static void Panelling(SKCanvas canvas)
    {
        Box(canvas, Panels, -24, -8.2f, 48, 5.6f);
        for (var i = -7; i < 8; i++)
            Box(canvas, Panels.Shade(0.035f), i * 3.4f + 0.5f, -7.4f, 2.5f, 4.0f, round: 0.3f);
        // Covers the upper edge of the panelling; the darker strip below is its shadow.
        Box(canvas, SKColors.White, -24, Counter - 0.4f, 48, 0.4f);
        Box(canvas, Panels.Shade(0.09f), -24, Counter - 0.7f, 48, 0.3f);
    }

    /// <summary>
    /// Here x is the middle of the board and y its top, where the bottles stand. The strip under
    /// the board is its shadow on the wall.
    /// </summary>
    static void Shelf(SKCanvas canvas, float x, float y, int first)
    {
        Box(canvas, Wall.Shade(0.10f), x - 3.1f, y - 0.7f, 6.2f, 0.3f);
        Box(canvas, Wood, x - 3.1f, y - 0.4f, 6.2f, 0.4f, round: 0.15f);
        Bottles(canvas, x - 2.7f, y, count: 5, first);
    }

    static readonly SKColor[] Glass =
        [Palette.Lilac, Palette.Pink, Palette.Mint, Palette.Yellow.Tint(0.2f), Palette.Sky, Palette.Violet.Tint(0.3f)];

    /// <summary>Flasks, jars and tubes in turn, each with a cap and a light on its left.</summary>
    static void Bottles(SKCanvas canvas, float x, float y, int count, int first)
    {
        // The step of 1.15 is wider than the widest bottle, 0.95, so they never touch.
        for (var i = first; i < first + count; i++, x += 1.15f)
        {
            var (width, height, neck) = (i % 3) switch
            {
                0 => (0.9f, 1.2f, 0.35f),
                1 => (0.95f, 0.75f, 0.85f),
                _ => (0.6f, 1.7f, 0.5f)
            };
            // Steps of five through six colours give 0, 5, 4, 3, 2, 1, so neighbours differ and
            // all are used before one returns.
            var color = Glass[i * 5 % Glass.Length].Tint(0.15f);
            Box(canvas, color, x, y, width, height, round: 0.25f);
            Box(canvas, SKColors.White.WithAlpha(130), x + 0.12f, y + 0.15f, 0.18f, height * 0.7f, round: 0.09f);
            // Centred on the bottle: a flask 0.9 wide with a neck of 0.35 has its cap 0.275 in
            // from the side.
            Box(canvas, i % 2 == 0 ? Palette.Amber.Tint(0.35f) : SKColors.White, x + (width - neck) / 2, y + height, neck, 0.35f,
                round: 0.1f);
        }
    }

    static void Window(SKCanvas canvas, float x)
    {
        Box(canvas, SKColors.White, x - 2.6f, -1.8f, 5.2f, 7.4f, round: 0.3f);
        Box(canvas, Palette.Sky.Tint(0.55f), x - 2.2f, -1.4f, 4.4f, 6.6f);
        foreach (var (aside, size) in new[] { (-1.2f, 1.0f), (0.4f, 1.4f), (1.6f, 0.9f) })   // snowy hills
            Round(canvas, SKColors.White, x + aside, -1.2f, size);
        // The bar comes after the hills, as it stands in front of them.
        Box(canvas, SKColors.White, x - 0.12f, -1.4f, 0.24f, 6.6f);
        // Curtains last, over the sides of the frame. Folds are 0.47 wide at steps of 0.45, so no
        // slit opens between them, and every second one is paler.
        foreach (var side in new[] { -3.5f, 2.2f })
            for (var fold = 0; fold < 3; fold++)
                Box(canvas, Palette.Lilac.Tint(0.10f + 0.14f * (fold % 2)), x + side + fold * 0.45f, -2.0f, 0.47f, 8);
    }

    static void Bulb(SKCanvas canvas, float x, float y)
    {
        Glow(canvas, x, y, 1.1f, Palette.Lamplight.WithAlpha(170));
        Round(canvas, SKColors.White, x, y, 0.26f);
    }

    static void Glow(SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        // Fades to the same colour without opacity, exactly at the circle's edge, so neither a rim
        // nor another hue appears.
        using var light = SKShader.CreateRadialGradient(new(x, y), radius, [color, color.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawCircle(x, y, radius, paint);
    }

    static void Round(SKCanvas canvas, SKColor color, float x, float y, float radius)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>
    /// As y points upwards here, x and y are the lower left corner and the height goes up from it.
    /// </summary>
    static void Box(SKCanvas canvas, SKColor color, float x, float y, float width, float height, float round = 0)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawRoundRect(x, y, width, height, round, round, paint);
    }
}
