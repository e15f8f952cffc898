using SnowTown.Kit.Tools;

namespace SnowTown.Kit.Values;

/// <summary>Colours made from others.</summary>
public static class LumoColorBlend
{
    public static Color Multiply(Color colorA, Color colorB) =>
        new(colorA.R * colorB.R, colorA.G * colorB.G, colorA.B * colorB.B, colorA.A * colorB.A);

    public static Color Multiply_NoAlpha(Color colorA, Color colorB) => Multiply(colorA, colorB.WithAlpha(1));

    /// <summary>From 0 to 1; as strong and as light as before.</summary>
    public static Color ReplaceHue(Color color, float hue) => ReplaceHue(color, hue, saturationFix: default, lightFix: Vector3.One);

    // With the hue of the other colour.
    public static Color ReplaceHue(Color colorA, Color colorB) => ReplaceHue(colorA, HueOf(colorB));

    public static Color ReplaceHue(Color colorA, Color colorB, Vector3 saturationFix, Vector3 lightFix) =>
        ReplaceHue(colorA, HueOf(colorB), saturationFix, lightFix);

    static float HueOf(Color color) => LumoColorConvert.Rgb2Hsl(color).X;

    /// <summary>
    /// Dyes a colour. All of 0 to 1. A saturation below saturationFix.X, and a brightness above lightFix.X, is multiplied by Y
    /// and raised by Z.
    /// </summary>
    public static Color ReplaceHue(Color color, float hue, Vector3 saturationFix, Vector3 lightFix)
    {
        var light = MathF.Max(color.R, MathF.Max(color.G, color.B));
        var saturation = light > 0 ? 1 - MathF.Min(color.R, MathF.Min(color.G, color.B)) / light : 0;
        if (saturation < saturationFix.X)
            saturation = saturationFix.Z + saturationFix.Y * saturation;
        if (light > lightFix.X)
            light = lightFix.Z + lightFix.Y * light;
        return FromHue(hue, Math.Clamp(saturation, 0, 1), Math.Clamp(light, 0, 1));
    }

    public static Color FromHue(float hue, float saturation, float light)
    {
        return new(Channel(5), Channel(3), Channel(1));

        float Channel(float place)
        {
            var part = (place + hue * 6) % 6;
            return light - light * saturation * Math.Clamp(MathF.Min(part, 4 - part), 0, 1);
        }
    }
}
