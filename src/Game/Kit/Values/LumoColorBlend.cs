using SnowTown.Foundation.Extensions;

namespace SnowTown.Kit.Values;

/// <summary>Colours made from others.</summary>
public static class LumoColorBlend
{
    public static Color Multiply(Color colorA, Color colorB) =>
        new(colorA.R * colorB.R, colorA.G * colorB.G, colorA.B * colorB.B, colorA.A * colorB.A);

    public static Color Multiply_NoAlpha(Color colorA, Color colorB) => Multiply(colorA, colorB.WithAlpha(1));

    /// <summary>From 0 to 1; as strong and as light as before.</summary>
    public static Color ReplaceHue(Color color, float hue) =>
        ReplaceHue(color, hue, saturationFix: default, lightFix: Vector3.One);

    // With the hue of the other colour.
    public static Color ReplaceHue(Color colorA, Color colorB) => ReplaceHue(colorA, HueOf(colorB));

    public static Color ReplaceHue(Color colorA, Color colorB, Vector3 saturationFix, Vector3 lightFix) =>
        ReplaceHue(colorA, HueOf(colorB), saturationFix, lightFix);

    static float HueOf(Color color) => color.GetHue() / 360;

    /// <summary>
    /// Dyes a colour. All of 0 to 1. A saturation below saturationFix.X, and a brightness above lightFix.X, is multiplied by Y
    /// and raised by Z.
    /// </summary>
    public static Color ReplaceHue(Color color, float hue, Vector3 saturationFix, Vector3 lightFix)
    {
        color.ColorToHSV(out _, out var saturation, out var light);
        if (saturation < saturationFix.X)
            saturation = saturationFix.Z + saturationFix.Y * saturation;
        if (light > lightFix.X)
            light = lightFix.Z + lightFix.Y * light;
        return ColorExtensions.ColorFromHSV(hue * 360, Math.Clamp(saturation, 0, 1), Math.Clamp(light, 0, 1));
    }
}
