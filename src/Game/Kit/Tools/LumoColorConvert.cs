using SnowTown.Kit.Values;

namespace SnowTown.Kit.Tools;

/// <summary>Between red, green, blue and hue, saturation, lightness; all from 0 to 1.</summary>
public static class LumoColorConvert
{
    public static Color Hsl2Rgb(Vector3 hsl) => Hsl2Rgb(hsl.X, hsl.Y, hsl.Z);

    public static Color Hsl2Rgb(float hue, float saturation, float lightness)
    {
        var light = lightness + saturation * MathF.Min(lightness, 1 - lightness);
        return LumoColorBlend.FromHue(hue, light > 0 ? 2 * (1 - lightness / light) : 0, light);
    }

    /// <summary>Grey has hue 0.</summary>
    public static Vector3 Rgb2Hsl(Color rgb)
    {
        var (max, min) = (MathF.Max(rgb.R, MathF.Max(rgb.G, rgb.B)), MathF.Min(rgb.R, MathF.Min(rgb.G, rgb.B)));
        var (sum, delta) = (max + min, max - min);
        if (delta == 0)
            return new(0, 0, max);
        var hue = max == rgb.R ? (rgb.G - rgb.B) / delta : max == rgb.G ? 2 + (rgb.B - rgb.R) / delta : 4 + (rgb.R - rgb.G) / delta;
        return new((hue < 0 ? hue + 6 : hue) / 6, delta / (sum < 1 ? sum : 2 - sum), sum / 2);
    }
}
