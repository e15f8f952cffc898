using System.Runtime.InteropServices;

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

    /// <summary>Nothing shines through: such a picture is premultiplied already.</summary>
    public static bool IsSolid(ReadOnlySpan<Rgba> pixels)
    {
        var numbers = MemoryMarshal.Cast<Rgba, uint>(pixels);
        var all = Vector<uint>.AllBitsSet;
        foreach (var some in MemoryMarshal.Cast<uint, Vector<uint>>(numbers))
            all &= some;
        var both = uint.MaxValue;
        for (var i = 0; i < Vector<uint>.Count; i++)
            both &= all[i];
        foreach (var last in numbers[^(numbers.Length % Vector<uint>.Count)..])
            both &= last;
        return both >> 24 == 255;
    }

    /// <summary>A rectangle out of a picture that is <paramref name="stride"/> pixels wide; large ones by all cores.</summary>
    public static unsafe void Premultiply(ReadOnlySpan<Rgba> from, int stride, Span<Rgba> to, int width)
    {
        const int rowsTogether = 32;
        var height = to.Length / width;
        fixed (Rgba* source = from, target = to)
        {
            var (first, second) = ((nint)source, (nint)target);   // pointers can't be handed on
            if (to.Length < 256 * 256)
                Rows(0, height);
            else
                Cores.Share((height + rowsTogether - 1) / rowsTogether, part =>
                    Rows(part * rowsTogether, Math.Min((part + 1) * rowsTogether, height)));

            void Rows(int row, int end)
            {
                for (; row < end; row++)
                    Premultiply(new ReadOnlySpan<Rgba>((Rgba*)first + row * stride, width),
                        new Span<Rgba>((Rgba*)second + row * width, width));
            }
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

    /// <summary>A picture of half the width and height, at least one pixel each; colours are premultiplied.</summary>
    public static void Halve(ReadOnlySpan<Rgba> from, int width, int height, Span<Rgba> to)
    {
        var pixels = MemoryMarshal.Cast<Rgba, uint>(from);
        var halves = MemoryMarshal.Cast<Rgba, uint>(to);
        var (half, aside, below) = (Math.Max(width / 2, 1), width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (var y = 0; y < Math.Max(height / 2, 1); y++)
        {
            var row = pixels[(2 * y * width)..];
            var made = halves.Slice(y * half, half);
            for (var x = 0; x < made.Length; x++)
            {
                var (a, b) = (row[2 * x], row[2 * x + aside]);
                var (c, d) = (row[2 * x + below], row[2 * x + below + aside]);
                made[x] = Middle(Middle(a, b, up: true), Middle(c, d, up: true), up: false);
            }
        }

        // All four channels at once. Rounded once up and once down a picture stays as bright as it was.
        static uint Middle(uint a, uint b, bool up) =>
            up ? (a | b) - ((a ^ b) >> 1 & 0x7F7F7F7F) : (a & b) + ((a ^ b) >> 1 & 0x7F7F7F7F);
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
