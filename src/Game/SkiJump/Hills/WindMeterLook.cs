/*
 * Puts the wind meter together on the sheet and paints its two sprites. Dial and needle share one
 * square size and one middle, so turning the needle's picture about its centre keeps it on the
 * hub. Add hands the parts to JumpWindMeter, which moves them.
 */
using SkiaSharp;
using SnowTown.Look;
using SnowTown.Look.Painting;

namespace SnowTown.SkiJump.Hills;

/// <summary>A dial in the lower right corner: calm wind points up into the green, a storm against her to the left.</summary>
static class WindMeterLook
{
    const int Side = 160;
    const float Middle = Side / 2f, Arc = 56;

    /// <summary>Degrees clockwise from the right.</summary>
    static readonly (float From, float To, SKColor Color)[] Zones =
        [(182, 206, Palette.Rose), (210, 236, Palette.Yellow), (240, 300, Palette.Leaf), (304, 330, Palette.Yellow),
            (334, 358, Palette.Rose)];

    public static void Add(SceneObject sheet)
    {
        var meter = sheet.Child("WindMeter").Sized(Side, Side).At(Corner.BottomRight, 100, 95);
        meter.Add<Picture>(dial => (dial.Sprite, dial.TakesTouches) = (Resources.Get<Sprite>("jump/wind_dial"), false));
        var needle = Ui.Picture(meter, "Needle", Resources.Get<Sprite>("jump/wind_needle"), Side, Side);
        var power = Ui.Text(meter, "Power", "", Ui.OnColor(Palette.Violet, 30)).Sized(100, 40).At(0, -38);
        // This range replaces the meter's own: no wind turns the needle a quarter from its rest on
        // the left, straight up, and full strength leaves it at rest. A third of full strength
        // ends at 240 degrees, where the green begins.
        meter.Add<JumpWindMeter>(m =>
            (m._powerText, m._pointerTrans, m._pointerOffsetRange) = (power, needle.Transform, new(0, -90)));
    }

    [Sprite("jump/wind_dial", Side, Side)]
    static void Dial(SKCanvas canvas)
    {
        canvas.Disc(Middle, Middle, 79, Brush.Plain(Palette.White));
        canvas.Disc(Middle, Middle, 72, Brush.Fade(Palette.Violet.Tint(0.12f), Palette.Violet.Shade(0.2f), 8, 152));
        foreach (var (from, to, color) in Zones)
        {
            using var paint = Brush.Line(color, 13);
            // Round ends would reach beyond each arc and fill the gaps of 4 degrees between the
            // zones.
            paint.StrokeCap = SKStrokeCap.Butt;
            // DrawArc wants a start and a sweep, not two ends: 182 to 206 becomes 182 and 24.
            canvas.DrawArc(new(Middle - Arc, Middle - Arc, Middle + Arc, Middle + Arc), from, to - from, false, paint);
        }
    }

    /// <summary>At rest it points to the left.</summary>
    [Sprite("jump/wind_needle", Side, Side)]
    static void Needle(SKCanvas canvas)
    {
        // The tip lies at x 30, left of the middle at 80; the angles in JumpWindMeter count on
        // that.
        canvas.Shape("M30 80 L84 73 V87 Z", Brush.Plain(Palette.White));
        canvas.Disc(Middle, Middle, 11, Brush.Plain(Palette.White));
    }
}
