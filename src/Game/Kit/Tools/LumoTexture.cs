using SnowTown.Foundation.Extensions;

namespace SnowTown.Kit.Tools;

/// <summary>Pictures made and changed in memory.</summary>
public static class LumoTexture
{
    public static Texture CreateColorTexture(int width, int height, Color color)
    {
        var texture = new Texture(width, height);
        texture.SetTextureColor(color);
        return texture;
    }

    /// <summary>Each pixel together with the colour, and then darker or lighter by the factor. The caller uploads it.</summary>
    public static void BlendTextureColor(Texture texture, Color color, Func<Color, Color, Color> blendFunc, float mixingFactor = 1)
    {
        foreach (ref var pixel in texture.Pixels())
        {
            var mixed = blendFunc(new Color(pixel.R, pixel.G, pixel.B, pixel.A).Scaled(1f / byte.MaxValue), color);
            pixel = mixed.Scaled(mixingFactor).WithAlpha(mixed.A).ToRgba();
        }
    }

    /// <param name="texture">Changed as by <see cref="BlendTextureColor"/>.</param>
    /// <param name="hsl">Hue, saturation, lightness.</param>
    /// <param name="blendFunc">Mixes a pixel with that colour.</param>
    /// <param name="mixingFactor">Below 1: darker.</param>
    public static void BlendTextureColorHSL(Texture texture, Vector3 hsl, Func<Color, Color, Color> blendFunc, float mixingFactor = 1) =>
        BlendTextureColor(texture, LumoColorConvert.Hsl2Rgb(hsl), blendFunc, mixingFactor);

    static Color Scaled(this Color c, float factor) => new(c.R * factor, c.G * factor, c.B * factor, c.A * factor);
}
