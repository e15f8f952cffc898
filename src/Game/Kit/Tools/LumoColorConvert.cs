/*
 * Converts colours between RGB and HSL; the way to RGB goes through HSV, because ColorFromHSV does
 * the last step.
 */
using SnowTown.Foundation.Extensions;

namespace SnowTown.Kit.Tools;

/// <summary>Between red, green, blue and hue, saturation, lightness; all from 0 to 1.</summary>
public static class LumoColorConvert
{
    public static Color Hsl2Rgb(Vector3 hsl) => Hsl2Rgb(hsl.X, hsl.Y, hsl.Z);

    public static Color Hsl2Rgb(float hue, float saturation, float lightness)
    {
        // The HSV value: saturation 1 and lightness 0.5 give 1, and then HSV saturation 2 * (1 -
        // 0.5 / 1) = 1.
        var value = lightness + saturation * MathF.Min(lightness, 1 - lightness);
        return ColorExtensions.ColorFromHSV(hue * 360, value > 0 ? 2 * (1 - lightness / value) : 0, value);
    }

    /// <summary>Grey has hue 0.</summary>
    public static Vector3 Rgb2Hsl(Color rgb)
    {
        var (max, min) = (MathF.Max(rgb.R, MathF.Max(rgb.G, rgb.B)), MathF.Min(rgb.R, MathF.Min(rgb.G, rgb.B)));
        var sum = max + min;
        // Equal channels are caught first, since black and white would divide 0 by 0.
        return new(rgb.GetHue() / 360, max == min ? 0 : (max - min) / MathF.Min(sum, 2 - sum), sum / 2);
    }
}
