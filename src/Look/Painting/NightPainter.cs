/*
 * Builds a landscape from back to front, where each layer hides the lower ends of what stands
 * behind it. Paint lays down the sky, two wooded hills, the houses, a snow hill, trees at both
 * sides and the snow in front. Hill and Tree mix in haze to make things look far away, and Ridge
 * gives the height of a hill at a point. Dusk is separate and paints nothing but a gradient.
 * Positions are mostly shares of the size, so the picture follows the canvas.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Painting;

/// <summary>
/// A painted winter night: the very first picture, before any place is loaded, and the one while places change.
/// </summary>
static class NightPainter
{
    static readonly SKColor[] Walls = [Coral, Sky, Yellow, Pink, Mint];

    public static void Paint(SKCanvas canvas, Vector2 size)
    {
        var (width, height) = (size.X, size.Y);
        Heaven(canvas, width, height);
        // Shared by the hills in drawing order. A hill without trees takes no numbers from it, so
        // adding trees to one changes what the next receives.
        var chance = new Chance(4);
        Hill(canvas, size, new(0.49f, 0.085f, 0.9f, 1.7f), Lilac.Mix(White, 0.2f), 9, 0.55f, chance);
        Hill(canvas, size, new(0.59f, 0.06f, 1.4f, 0.2f), Lilac.Mix(White, 0.45f), 14, 0.8f, chance);
        for (var i = 0; i < Walls.Length; i++)
        {
            var x = 0.27f + 0.115f * i;
            // The foot follows the same wave as the snow hill painted next: 0.71, 0.034, 1.1 and
            // 2.9 appear in both. Change them together, or houses will float above the snow or
            // sink into it.
            HousePainter.InTheDark(canvas, new(width * x, height * (0.71f + 0.034f * MathF.Sin(2.9f + x * 1.1f * MathF.Tau))),
                height * (0.125f + 0.014f * (i % 2)), Walls[i]);
        }
        Hill(canvas, size, new(0.71f, 0.034f, 1.1f, 2.9f), SnowShade, 0, 1, chance);
        // Counts down so that the farthest pair comes first and nearer trees overlap it.
        for (var i = 7; i >= 0; i--)
        {
            // Even numbers stand on the left, odd ones on the right, in pairs. Row 3 stands at
            // 0.16 and 0.84 of the width, a quarter of the height tall; row 0 at 0.025 and 0.975,
            // with 0.46 of the height and the least haze.
            var (side, row) = (i % 2 == 0 ? 1 : -1, i / 2);
            Tree(canvas, width * (0.5f - side * (0.475f - 0.045f * row)), height * (0.91f - 0.03f * row),
                height * (0.46f - 0.07f * row), Lilac.Tint(0.4f), 0.06f + 0.1f * row);
        }
        Hill(canvas, size, new(0.81f, 0.03f, 1.7f, 1.1f), Snow, 0, 1, chance);
    }

    /// <summary>Only its light: sky, the last pink above the horizon, snow.</summary>
    public static void Dusk(SKCanvas canvas, Vector2 size)
    {
        using var light = new SKPaint { IsDither = true };
        // Five colours at uneven places, which Fade cannot do.
        light.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, size.Y),
            [new(0xFF7673BF), new(0xFF9590D6), new(0xFFC2A6D2), new(0xFFA59EE2), new(0xFF969DED)], [0, 0.2f, 0.34f, 0.55f, 1],
                SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, size.X, size.Y, light);
    }

    static void Heaven(SKCanvas canvas, float width, float height)
    {
        using (var sky = new SKPaint { IsDither = true })
        {
            sky.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, height),
                [Violet.Mix(Blue, 0.4f).Shade(0.15f), Lilac.Mix(Pink, 0.35f), Pink.Tint(0.5f)], [0, 0.45f, 0.75f],
                    SKShaderTileMode.Clamp);
            canvas.DrawRect(0, 0, width, height, sky);
        }
        // The stars have their own, so their number does not disturb the trees.
        var chance = new Chance(7);
        for (var i = 0; i < 70; i++)
        {
            using var star = Brush.Plain(White.Fade(chance.Next(0.25f, 0.9f)));
            canvas.DrawCircle(chance.Next(0, width), chance.Next(0, height * 0.45f), chance.Next(0.8f, 2.2f), star);
        }
        using var glow = Brush.Glow(new(width / 2, height * 0.56f), height * 0.62f, Lamplight.Tint(0.3f).Fade(0.6f),
            Pink.Fade(0));
        canvas.DrawRect(0, 0, width, height, glow);
    }

    /// <summary>Shares of the height, waves over the width, and where they begin.</summary>
    readonly record struct Ridge(float Top, float Swing, float Waves, float Phase)
    {
        /// <summary>
        /// Heights grow downwards, so a positive sine lowers the ridge. With a top of 0.81, a swing
        /// of 0.03 and a height of 1000 it moves between 780 and 840.
        /// </summary>
        public float At(float x, Vector2 size) => size.Y * (Top + Swing * MathF.Sin(Phase + x / size.X * Waves * MathF.Tau));
    }

    static void Hill(SKCanvas canvas, Vector2 size, Ridge ridge, SKColor color, int trees, float near, Chance chance)
    {
        for (var i = 0; i < trees; i++)
        {
            // Each tree has its own slice of the width and stays off its borders: with 9 trees on
            // 900, the first stands between 20 and 80, the second between 120 and 180.
            var x = size.X * (i + chance.Next(0.2f, 0.8f)) / trees;
            // Set 14 below the ridge, because the hill is filled afterwards and hides the foot.
            // The larger near is, the less haze the tree gets.
            Tree(canvas, x, ridge.At(x, size) + 14, size.Y * chance.Next(0.09f, 0.15f), color, 0.75f - 0.45f * near);
        }
        using var path = new SKPathBuilder();
        path.MoveTo(0, size.Y);
        // Goes one step past the width so the right edge is covered: at 100 the last point is 104,
        // not 96.
        for (var x = 0f; x <= size.X + 8; x += 8)
            path.LineTo(x, ridge.At(x, size));
        path.LineTo(size.X, size.Y);
        path.Close();
        // The highest the ridge can reach, so the gradient starts at the crests.
        var top = size.Y * (ridge.Top - ridge.Swing);
        canvas.Shape(path.Detach(), Brush.Fade(color.Tint(0.55f), color.Shade(0.1f), top, top + size.Y * 0.27f));
    }

    /// <summary>Three skirts, each with a scalloped cap of snow; air fades it into the distance.</summary>
    static void Tree(SKCanvas canvas, float x, float foot, float size, SKColor haze, float air)
    {
        for (var tier = 0; tier < 3; tier++)
        {
            // From the bottom up, each tier narrower and overlapping the one below. For a size of
            // 100 the tiers are 33, 25.5 and 18 to each side, and the last tip is 102 above the
            // foot.
            var wide = size * (0.33f - 0.075f * tier);
            var low = foot - size * (0.08f + 0.25f * tier);
            var high = low - size * 0.44f;
            canvas.Shape(Skirt(x, wide, low, high, size, 4, 0.07f),
                Brush.Fade(Palette.Pine.Tint(0.12f).Mix(haze, air), Palette.Pine.Shade(0.2f).Mix(haze, air), high, low));
            // The snow is narrower, ends higher and takes less of the haze than the green, so it
            // stays bright in the distance.
            canvas.Shape(Skirt(x, wide * 0.68f, low - size * 0.1f, high - size * 0.01f, size, 3, 0.085f),
                Brush.Fade(White.Mix(haze, air * 0.4f), SnowShade.Mix(haze, air * 0.5f), high, low));
        }
    }

    static SKPath Skirt(float x, float wide, float low, float high, float size, int lobes, float depth)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(x, high);
        path.QuadTo(x + wide * 0.38f, low - size * 0.13f, x + wide, low);
        for (var lobe = 0; lobe < lobes; lobe++)
        {
            // Shares of the half width, from right to left. With four lobes the first bends at
            // 0.75 and ends at 0.5, the last ends at -1.
            var (middle, end) = (1 - (2 * lobe + 1f) / lobes, 1 - (2 * lobe + 2f) / lobes);
            // The last lobe ends exactly at the lower edge, level with the right corner, which
            // keeps both sides symmetrical.
            path.QuadTo(x + wide * middle, low + size * depth, x + wide * end, low + (lobe == lobes - 1 ? 0 : size * 0.02f));
        }
        path.QuadTo(x - wide * 0.38f, low - size * 0.13f, x, high);
        return path.Detach();
    }
}
