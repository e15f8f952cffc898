using System.Collections.Concurrent;
using System.Text;
using SkiaSharp;

namespace Kiln;

/// <summary>How strongly a letter covers each pixel, row by row; any colour is painted through it.</summary>
/// <param name="Box">Its place, seen from the letter's origin.</param>
/// <param name="Top">Of the letter itself, seen from its baseline; without outline and rounding.</param>
sealed record LetterPicture(byte[] Cover, SKRectI Box, float Top, float Bottom);

/// <summary>
/// Filled letters, kept because filling outlines takes most of the time that a new text costs: who counts points up shows the
/// same ten digits again and again. Several threads draw at once.
/// </summary>
sealed class LetterPictures
{
    const int MostPixels = 8 << 20;

    /// <summary>Letters may begin at each quarter of a pixel.</summary>
    const int Steps = 4;

    readonly record struct Look(Font Font, Rune Letter, float Size, bool Bold, float Growth, int X, int Y);

    static readonly PerRun<LetterPictures> _main = new(() => new());

    readonly ConcurrentDictionary<Look, LetterPicture> _pictures = [];
    int _pixels;

    public static LetterPictures Main => _main.Value;

    /// <summary>The picture, and the whole pixel that its origin lies at.</summary>
    /// <param name="growth">How much thicker it is to all sides, for outlines.</param>
    public (LetterPicture Picture, int X, int Y) Find(Font font, Rune letter, float size, bool bold, float growth, Vector2 place)
    {
        var (x, y) = ((int)MathF.Round(place.X * Steps), (int)MathF.Round(place.Y * Steps));
        var look = new Look(font, letter, size, bold, growth, x & (Steps - 1), y & (Steps - 1));
        if (!_pictures.TryGetValue(look, out var picture))
            picture = Keep(look);
        return (picture, (x - look.X) / Steps, (y - look.Y) / Steps);
    }

    LetterPicture Keep(Look look)
    {
        var picture = Fill(look);
        if (System.Threading.Interlocked.Add(ref _pixels, picture.Cover.Length) > MostPixels)
        {
            _pixels = 0;
            _pictures.Clear();
        }
        return _pictures[look] = picture;
    }

    static LetterPicture Fill(Look look)
    {
        using var path = look.Font.Outline(look.Letter.ToString(), look.Size, look.Bold);
        path.Transform(SKMatrix.CreateTranslation((float)look.X / Steps, (float)look.Y / Steps));
        var reach = path.TightBounds;
        var box = SKRectI.Ceiling(SKRect.Inflate(reach, look.Growth + 1, look.Growth + 1), outwards: true);
        using var bitmap = new SKBitmap(new SKImageInfo(box.Width, box.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = look.Growth * 2 };
        paint.Style = look.Growth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(-box.Left, -box.Top);
        canvas.DrawPath(path, paint);
        canvas.Flush();
        var cover = new byte[box.Width * box.Height];
        for (var y = 0; y < box.Height; y++)
            bitmap.GetPixelSpan().Slice(y * bitmap.RowBytes, box.Width).CopyTo(cover.AsSpan(y * box.Width));
        return new(cover, box, reach.Top, reach.Bottom);
    }
}
