/*
 * Draws one house in two moods from a single drawing. InTheDark and ByDay choose the wall colours,
 * and the first also lays a glow behind the house; both then call Paint, which works in units
 * where 100 equal the given size and the foot is the origin.
 */
using SkiaSharp;
using static SnowTown.Look.Palette;

namespace SnowTown.Look.Painting;

/// <summary>A small house of the town below its snow, with light in all windows.</summary>
public static class HousePainter
{
    /// <summary>Its light falls on the snow around it, and the evening on its walls.</summary>
    public static void InTheDark(SKCanvas canvas, Vector2 foot, float size, SKColor wall)
    {
        var lamp = new SKPoint(foot.X, foot.Y - size * 0.3f);
        // Drawn before the house, which covers its middle and leaves the light around the walls.
        canvas.Disc(lamp.X, lamp.Y, size * 1.1f, Brush.Glow(lamp, size * 1.1f, Lamplight.Fade(0.6f), Lamplight.Fade(0)));
        Paint(canvas, foot, size, wall.Mix(Lilac, 0.22f), wall.Mix(Lilac, 0.45f));
    }

    public static void ByDay(SKCanvas canvas, Vector2 foot, float size, SKColor wall) =>
        Paint(canvas, foot, size, wall.Tint(0.15f), wall);

    static void Paint(SKCanvas canvas, Vector2 foot, float size, SKColor above, SKColor below)
    {
        canvas.Save();
        canvas.Translate(foot.X, foot.Y);
        // Comes after the move, so the house grows from its foot. With a size of 50 its top is 52
        // above the foot and its walls reach 10 below it, which lets snow painted later bury them.
        canvas.Scale(size / 100);
        // Comes first so that the roof's snow covers its lower end.
        canvas.Round(Brush.Box(20, -104, 15, 40), 3, Brush.Plain(below.Shade(0.15f)));
        canvas.Shape("M-42 20 V-42 L0 -84 L42 -42 V20 Z", Brush.Fade(above, below, -84, 20));
        foreach (var left in new[] { -30f, 8f })
        {
            canvas.Round(Brush.Box(left, -38, 22, 26), 4, Brush.Fade(Lamplight.Tint(0.4f), Amber, -38, -12));
            canvas.Round(Brush.Box(left - 2, -13, 26, 5), 2.5f, Brush.Plain(White));
        }
        canvas.Round(Brush.Box(-9, -68, 18, 18), 9, Brush.Fade(Lamplight.Tint(0.4f), Amber, -68, -50));
        canvas.Shape("M0 -104 Q6 -104 10 -100 L60 -46 Q66 -36 56 -33 Q50 -26 44 -36 L0 -80 L-44 -36 Q-50 -26 -56 -33 Q-66 -36 -60 -46 L-10 -100 Q-6 -104 0 -104 Z", Brush.Fade(White, SnowShade, -104, -30));
        canvas.Restore();
    }
}
