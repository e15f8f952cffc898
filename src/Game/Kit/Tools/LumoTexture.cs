using SnowTown.Foundation.Extensions;

namespace SnowTown.Kit.Tools;

/// <summary>Which channels a picture has. Here all have the same four; the others are filled up.</summary>
public enum TextureFormat
{
    Alpha8 = 1,
    RGB24 = 3,
    RGBA32 = 4,
    ARGB32 = 5,
}

/// <summary>Pictures made and changed in memory.</summary>
public static class LumoTexture
{
    /// <summary>None, and an error line, for a format that it can't make.</summary>
    public static Texture? CreateColor32Texture(int width, int height, TextureFormat format, Rgba color32) =>
        format == TextureFormat.ARGB32
            ? CreateColorTexture(width, height, new Color(color32.R, color32.G, color32.B, color32.A).Scaled(1f / byte.MaxValue))
            : Refuse(nameof(CreateColor32Texture), format);

    public static Texture? CreateColorTexture(int width, int height, TextureFormat format, Color color) => format switch
    {
        TextureFormat.Alpha8 => CreateColorTexture(width, height, Color.White.WithAlpha(color.A)),
        TextureFormat.RGB24 => CreateColorTexture(width, height, color.WithAlpha(1)),
        TextureFormat.ARGB32 => CreateColorTexture(width, height, color),
        _ => Refuse(nameof(CreateColorTexture), format),
    };

    public static Texture CreateColorTexture(int width, int height, Color color)
    {
        var texture = new Texture(width, height);
        texture.SetTextureColor(color);
        return texture;
    }

    /// <summary>Each pixel together with the colour, and then darker or lighter by the factor. The caller uploads it.</summary>
    public static void BlendTextureColor(Texture texture, Color color, Func<Color, Color, Color> blendFunc,
        float mixingFactor = 1)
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
    public static void BlendTextureColorHSL(Texture texture, Vector3 hsl, Func<Color, Color, Color> blendFunc,
        float mixingFactor = 1) =>
        BlendTextureColor(texture, LumoColorConvert.Hsl2Rgb(hsl), blendFunc, mixingFactor);

    static Texture? Refuse(string deed, TextureFormat format)
    {
        Log.Error($"LumoTexture->{deed}: texture format [{format}] NOT supported.");
        return null;
    }

    static Color Scaled(this Color c, float factor) => new(c.R * factor, c.G * factor, c.B * factor, c.A * factor);
}
