using SkiaSharp;

namespace SnowTown.Art.Places.Modelling;

/// <summary>Signs, windows and wall paper of a place, drawn into one shared texture.</summary>
sealed class PictureAtlas(int side = 1024)
{
    const int Gap = 6;

    readonly Dictionary<string, SKRect> _known = [];
    int _x = Gap, _y = Gap, _rowHeight;

    public SKBitmap Picture { get; } = new(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
    public bool IsEmpty => _known.Count == 0;

    /// <summary>Draws a picture once and returns its place in the texture, 0 to 1 from the top.</summary>
    public SKRect Draw(string name, int width, int height, Action<SKCanvas> draw)
    {
        if (_known.TryGetValue(name, out var known))
            return known;
        if (_x + width + Gap > side)
            (_x, _y, _rowHeight) = (Gap, _y + _rowHeight + Gap, 0);
        if (_y + height > side)
            throw new InvalidOperationException($"No room for '{name}' in the atlas: make pictures smaller or fewer");
        using (var canvas = new SKCanvas(Picture))
        {
            canvas.ClipRect(SKRect.Create(_x, _y, width, height));
            canvas.Translate(_x, _y);
            draw(canvas);
        }
        var rect = new SKRect((_x + 1f) / side, (_y + 1f) / side, (_x + width - 1f) / side, (_y + height - 1f) / side);
        (_x, _rowHeight) = (_x + width + Gap, Math.Max(_rowHeight, height));
        return _known[name] = rect;
    }
}
