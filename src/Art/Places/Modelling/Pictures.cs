using System.Runtime.InteropServices;
using SkiaSharp;

namespace SnowTown.Art.Places.Modelling;

static class Pictures
{
    public static SKBitmap Draw(int width, int height, Action<SKCanvas> draw)
    {
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        draw(canvas);
        return picture;
    }

    /// <summary>The engine's rows begin at the bottom, and its colours aren't premultiplied.</summary>
    public static Texture ToTexture(this SKBitmap picture, bool repeat, bool smaller)
    {
        var texture = new Texture(picture.Width, picture.Height) { Repeat = repeat, Smaller = smaller };
        using var plain = new SKBitmap(picture.Info.WithAlphaType(SKAlphaType.Unpremul));
        using var pixels = picture.PeekPixels();
        pixels.ReadPixels(plain.Info, plain.GetPixels(), plain.RowBytes);
        var rows = MemoryMarshal.Cast<byte, Rgba>(plain.GetPixelSpan());
        for (var y = 0; y < picture.Height; y++)
            rows.Slice(y * picture.Width, picture.Width).CopyTo(texture.Pixels()[((picture.Height - 1 - y) * picture.Width)..]);
        return texture;
    }
}
