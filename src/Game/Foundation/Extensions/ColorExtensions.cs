namespace SnowTown.Foundation.Extensions;

public static class ColorUtils
{
    /// <summary>RRGGBB in upper case, with AA at the end when asked for.</summary>
    public static string ColorToHex(Rgba color, bool alpha) =>
        $"{color.R:X2}{color.G:X2}{color.B:X2}{(alpha ? color.A.ToString("X2") : "")}";
}

public static class ColorExtensions
{
    public static string ToHex(this Color color, bool alpha) => ColorUtils.ColorToHex(color.ToRgba(), alpha);

    /// <summary>RRGGBB or RRGGBBAA.</summary>
    public static Color HexToColor(this string hex)
    {
        int Channel(int at) => Convert.ToByte(hex.Substring(at, 2), 16);
        return FromArgb(hex.Length > 6 ? Channel(6) : 255, Channel(0), Channel(2), Channel(4));
    }

    /// <summary>From channels of 0 to 255.</summary>
    public static Color FromArgb(int alpha, int red, int green, int blue) =>
        new(red / 255f, green / 255f, blue / 255f, alpha / 255f);

    /// <summary>In degrees; 0 for a grey.</summary>
    public static float GetHue(this Color color)
    {
        var (red, green, blue, _) = color;
        var max = Math.Max(red, Math.Max(green, blue));
        var range = max - Math.Min(red, Math.Min(green, blue));
        if (range == 0)
            return 0;
        var sector = max == red ? (green - blue) / range : max == green ? 2 + (blue - red) / range : 4 + (red - green) / range;
        return (sector * 60 + 360) % 360;
    }

    /// <summary>Hue in degrees, the others from 0 to 1.</summary>
    public static void ColorToHSV(this Color color, out double hue, out double saturation, out double value)
    {
        var max = Math.Max(color.R, Math.Max(color.G, color.B));
        var min = Math.Min(color.R, Math.Min(color.G, color.B));
        hue = color.GetHue();
        saturation = max == 0 ? 0 : 1 - min / max;
        value = max;
    }

    public static Color ColorFromHSV(double hue, double saturation, double value)
    {
        // Each channel is full for a third of the circle, and rises and falls for a sixth beside it.
        float Channel(double from)
        {
            var sector = ((from + hue / 60) % 6 + 6) % 6;
            return (float)(value - value * saturation * Math.Clamp(Math.Min(sector, 4 - sector), 0, 1));
        }
        return new Color(Channel(5), Channel(3), Channel(1));
    }

    /// <summary>A pale grey with little contrast, as of things that can't be chosen.</summary>
    public static Color RGB2GRAY(this Color color) => Gray(color.Brightness() * 0.3f + 0.42f, color.A);

    /// <summary>The same, much darker.</summary>
    public static Color RGB2GRAYBlack(this Color color) => Gray((color.Brightness() * 0.3f + 0.35f) * 0.5f, color.A);

    public static Color Opposite(this Color color) => new(1 - color.R, 1 - color.G, 1 - color.B, color.A);

    public static void SetTextureColor(this Texture texture, Color color)
    {
        texture.Pixels().Fill(color.ToRgba());
        texture.Upload();
    }

    static Color Gray(float light, float alpha) => new(light, light, light, alpha);
    static float Brightness(this Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;

    /// <summary>As a picture stores it; what is too bright or too dark is cut off.</summary>
    public static Rgba ToRgba(this Color color) => new(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));
    static byte Byte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
