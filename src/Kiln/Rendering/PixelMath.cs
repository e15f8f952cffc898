namespace Kiln;

/// <summary>Conversions between our plain pixels and what others want: premultiplied colours, rows from the top.</summary>
static class PixelMath
{
    public static void Premultiply(ReadOnlySpan<Rgba> from, Span<Rgba> to)
    {
        for (var i = 0; i < from.Length; i++)
        {
            var p = from[i];
            to[i] = p.A == 255 ? p : new(Times(p.R, p.A), Times(p.G, p.A), Times(p.B, p.A), p.A);
        }
    }

    public static void Unpremultiply(Span<Rgba> pixels)
    {
        foreach (ref var p in pixels)
        {
            if (p.A is not 0 and not 255)
                p = new(Over(p.R, p.A), Over(p.G, p.A), Over(p.B, p.A), p.A);
        }
    }

    /// <summary>Turns a picture upside down.</summary>
    public static void Flip<T>(ReadOnlySpan<T> from, Span<T> to, int width)
    {
        for (int top = 0, bottom = from.Length - width; bottom >= 0; top += width, bottom -= width)
            from.Slice(top, width).CopyTo(to[bottom..]);
    }

    static byte Times(int value, int alpha)
    {
        var product = value * alpha + 128;
        return (byte)(product + (product >> 8) >> 8);
    }

    static byte Over(int value, int alpha) => (byte)Math.Min(255, (value * 255 + alpha / 2) / alpha);
}
