/*
 * Draws single pictures outside an atlas.
 */
using SkiaSharp;

namespace SnowTown.Art.Places.Modelling;

static class Pictures
{
    /// <summary>
    /// The caller owns the bitmap and must dispose of it.
    /// </summary>
    public static SKBitmap Draw(int width, int height, Action<SKCanvas> draw)
    {
        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        draw(canvas);
        return picture;
    }

    /// <summary>A small picture, ready for a pack.</summary>
    public static Texture DrawTexture(int width, int height, Action<SKCanvas> draw)
    {
        // Disposed of as soon as the texture is made, so only the texture leaves here.
        using var picture = Draw(width, height, draw);
        return Texture.From(picture, smaller: true);
    }
}
