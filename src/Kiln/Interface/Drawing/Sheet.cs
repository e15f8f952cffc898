using SkiaSharp;

namespace Kiln;

/// <summary>The pixels of a drawing that is being made, from its upper left corner. They are premultiplied.</summary>
sealed unsafe class Sheet : IDisposable
{
    public const int Border = 1;   // see-through, so that neighbours don't shine in

    readonly SKBitmap _bitmap;
    readonly Rgba* _pixels;
    readonly int _width, _height;

    /// <param name="box">As large as the whole place, so that nothing of an older drawing stays.</param>
    public Sheet(PixelBox box, int width, int height)
    {
        (Width, Height) = (width, height);
        (_width, _height) = (box.Width + 2 * Border, box.Height + 2 * Border);
        _bitmap = new SKBitmap(new SKImageInfo(_width, _height, SKColorType.Rgba8888, SKAlphaType.Premul));
        _pixels = (Rgba*)_bitmap.GetPixels();
        new Span<Rgba>(_pixels, _width * _height).Clear();
    }

    public int Width { get; }
    public int Height { get; }

    public Span<Rgba> Row(int y) => new(_pixels + (y + Border) * _width + Border, Width);

    public void Paint(Action<SKCanvas> draw)
    {
        using var canvas = new SKCanvas(_bitmap);
        canvas.ClipRect(new SKRect(Border, Border, Border + Width, Border + Height));
        canvas.Translate(Border, Border);
        draw(canvas);
    }

    public void Upload(Drawn place) =>
        place.Texture.Change(place.Box.X - Border, place.Box.Y - Border, _width, _height,
            new Span<Rgba>(_pixels, _width * _height), _width);

    public void Dispose() => _bitmap.Dispose();
}
