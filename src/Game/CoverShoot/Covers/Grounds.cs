/*
 * Paints a whole page for each cover style, from back to front: first a gradient over everything,
 * then patterns and shapes on top of it. Icicles is the exception, a strip along the upper edge
 * with no gradient below it. Nothing is kept between calls, and the random numbers start from
 * fixed seeds, so a page comes out the same when it is painted again.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;
using static SnowTown.Look.Palette;

namespace SnowTown.CoverShoot.Covers;

/// <summary>What the six covers are painted on.</summary>
static partial class Grounds
{
    const float W = CoverDesign.Width, H = CoverDesign.Height;
    /// <summary>
    /// The fraction of i * Golden gives 0, 0.618, 0.236, 0.854 and so on: neighbours in the count
    /// land far apart.
    /// </summary>
    const float Golden = 0.618f;   // places things evenly, but in no row

    public static void SnowStar(SKCanvas canvas)
    {
        Fill(canvas, Sky.Tint(0.05f), Ice.Tint(0.1f), Pink.Tint(0.3f), Rose.Mix(Pink, 0.5f));
        Rays(canvas, 18, White.Fade(0.26f));
        Snowflakes(canvas, Sky.Mix(White, 0.2f), 9);
    }

    public static void Brrr(SKCanvas canvas)
    {
        Fill(canvas, Blue.Tint(0.12f), Sky, Ice.Tint(0.25f), White);
        // Each dot takes four numbers, in the order x, y, radius, strength. One more call in
        // between would move all the dots after it.
        var chance = new Random(2);
        for (var i = 0; i < 90; i++)
            canvas.Disc(chance.NextSingle() * W, chance.NextSingle() * H, 4 + 14 * chance.NextSingle(),
                Brush.Plain(White.Fade(0.4f + 0.4f * chance.NextSingle())));
        // The mountains' three main peaks return as the first points of the white caps below, so
        // both paths have to be changed together.
        canvas.Shape("M-40 1010 L210 560 L330 760 L520 470 L760 800 L860 660 L1060 980 V1252 H-40 Z",
            Brush.Plain(Sky.Mix(Lilac, 0.5f).Tint(0.35f)));
        canvas.Shape("M520 470 L628 618 L560 600 L520 660 L470 610 L430 608 Z M210 560 L282 682 L230 660 L196 706 L140 686 Z M860 660 L930 762 L880 744 L848 780 L796 748 Z", Brush.Plain(White));
        // The snowy hill comes last, to cover the mountains' feet.
        canvas.Shape("M0 1000 Q250 900 500 985 T1000 950 V1252 H0 Z", Brush.Plain(SnowShade.Tint(0.3f)));
    }

    /// <summary>They hang from the upper edge, before the title.</summary>
    public static void Icicles(SKCanvas canvas) => canvas.Shape(
        "M0 0 H1000 V26 Q985 30 978 64 Q970 32 940 30 Q925 34 915 92 Q902 38 860 30 Q790 22 742 32 Q730 40 722 70 Q712 36 650 28 Q560 20 470 30 Q455 36 446 80 Q434 36 380 28 Q300 22 232 32 Q220 40 210 84 Q198 36 120 30 Q92 32 84 110 Q72 38 30 32 Q12 32 0 60 Z",
        Brush.Fade(White, Ice.Tint(0.3f), 0, 110));

    public static void Glitter(SKCanvas canvas)
    {
        Fill(canvas, Plum.Shade(0.1f).Mix(Blue, 0.25f), Violet.Shade(0.15f), Rose.Mix(Violet, 0.45f), Pink);
        NorthernLights(canvas);
        // Only the height is random; across the page the sparkles follow Golden.
        var chance = new Random(12);
        for (var i = 0; i < 70; i++)
        {
            canvas.Save();
            canvas.Translate(i * Golden % 1 * W, chance.NextSingle() * H);
            // The path reaches 10 units from its middle, so a large sparkle reaches 55 and a small
            // one 10 to 30. Every ninth is large and takes no random number here; as 9 is a
            // multiple of 3, the large ones are also yellowish.
            canvas.Scale(i % 9 == 0 ? 5.5f : 1 + 2 * chance.NextSingle());
            canvas.Shape("M0 -10 Q1.4 -1.4 10 0 Q1.4 1.4 0 10 Q-1.4 1.4 -10 0 Q-1.4 -1.4 0 -10 Z",
                Brush.Plain((i % 3 == 0 ? Yellow.Tint(0.5f) : White).Fade(0.9f)));
            canvas.Restore();
        }
    }

    public static void Whoosh(SKCanvas canvas)
    {
        Fill(canvas, Red.Tint(0.05f), Red, Coral);
        canvas.Save();
        // The stripes are laid out level and far beyond the page, then turned round its middle, so
        // their right ends rise.
        canvas.RotateDegrees(-24, W / 2, H / 2);
        for (var i = 0; i < 16; i++)
        {
            var (width, color) = (i % 3) switch
            {
                0 => (66, White.Fade(0.92f)),
                1 => (22, White.Fade(0.75f)),
                _ => (40, Yellow.Fade(0.75f))
            };
            // The start shifts by 37 a stripe and wraps at 300: stripe 8 is moved by 296, stripe 9
            // by 33.
            canvas.Round(Brush.Box(-500 + i * 37 % 300, -300 + i * 118, 2100, width), 33, Brush.Plain(color));
        }
        canvas.Restore();
    }

    /// <summary>A comic: dots, and a bang behind her.</summary>
    public static void Wow(SKCanvas canvas)
    {
        Fill(canvas, Yellow, Yellow.Tint(0.15f), Amber.Tint(0.1f));
        for (var row = 0; row < 26; row++)
            for (var column = 0; column < 21; column++)
                canvas.Disc(column * 50 + row % 2 * 25, row * 50, 3 + 15 * MathF.Abs(row / 13f - 1),
                    Brush.Plain(Coral.Fade(0.55f)));
        // Largest first: what stays visible of each star is its edge, 28 units of plum at the tips
        // and 18 in the notches.
        canvas.Save();
        canvas.Translate(W / 2, 690);
        canvas.Shape(Burst(640, 430, 14), Brush.Plain(Plum));
        canvas.Shape(Burst(612, 412, 14), Brush.Plain(Sky));
        canvas.Shape(Burst(470, 330, 14), Brush.Plain(Ice.Tint(0.45f)));
        canvas.Restore();
    }

    public static void SweetSnow(SKCanvas canvas)
    {
        // The order matters here: gradient, slanted stripes, then the lollipops over both.
        Fill(canvas, Cream, Pink.Tint(0.72f), Pink.Tint(0.45f));
        canvas.Save();
        canvas.RotateDegrees(30, W / 2, H / 2);
        // Stripes of 60 at steps of 120 leave gaps as wide as themselves.
        for (var i = 0; i < 16; i++)
            canvas.Round(Brush.Box(-400 + i * 120, -600, 60, 2600), 0, Brush.Plain(Pink.Tint(0.45f).Fade(0.5f)));
        canvas.Restore();
        foreach (var (x, y, radius, color) in new[] { (110f, 470f, 92f, Mint), (900f, 560f, 110f, Lilac),
            (70f, 860f, 70f, Yellow), (930f, 900f, 76f, Coral), (820f, 330f, 54f, Sky) })
            Lollipop(canvas, x, y, radius, color);
    }
}
