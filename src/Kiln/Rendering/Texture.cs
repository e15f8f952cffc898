using System.Threading.Tasks;
using SkiaSharp;

namespace Kiln;

/// <summary>Plain RGBA, not premultiplied, rows from the bottom.</summary>
public class Texture(int width, int height) : EngineObject
{
    const int MostPixels = 1 << 26;

    GpuTexture? _gpu;
    Task<GpuTexture>? _coming;
    Rgba[]? _pixels;
    (int Left, int Low, int Right, int Top) _touched;

    public int Width => width;
    public int Height => height;

    /// <summary>Goes on beyond its edges, for grounds and skies.</summary>
    public bool Repeat { get; init; }

    /// <summary>Keeps smaller copies, so that it doesn't flicker from afar. Painting at speed is better without.</summary>
    public bool Smaller { get; init; }

    /// <summary>The picture in memory. After changing it call <see cref="Upload(int, int, int, int)"/>.</summary>
    public virtual Span<Rgba> Pixels() => _pixels ??= new Rgba[width * height];

    public void Upload() => Upload(0, 0, width, height);

    /// <summary>
    /// The touched rectangle. All that was touched goes to the card at once when the picture is drawn next; what lies outside of
    /// the picture is left out.
    /// </summary>
    public void Upload(int x, int y, int width, int height)
    {
        var touched = (Left: Math.Max(x, 0), Low: Math.Max(y, 0), Right: Math.Min(x + width, Width),
            Top: Math.Min(y + height, Height));
        if (touched.Right <= touched.Left || touched.Top <= touched.Low)
            return;
        _touched = _touched.Right == 0 ? touched : (
            Math.Min(_touched.Left, touched.Left), Math.Min(_touched.Low, touched.Low),
            Math.Max(_touched.Right, touched.Right), Math.Max(_touched.Top, touched.Top));
    }

    void Send(GpuTexture gpu, int x, int y, int width, int height) =>
        gpu.Change(x, y, width, height, Premultiplied(x, y, width, height), width);

    /// <summary>On the card colours are premultiplied, so that soft edges blend without a dark seam.</summary>
    ReadOnlySpan<Rgba> Premultiplied(int x, int y, int width, int height)
    {
        var from = Pixels()[(y * Width + x)..];
        if (width == Width && PixelMath.IsSolid(from[..(width * height)]))
            return from;
        var rows = Kiln.Gpu.IsCompiling ? new Rgba[width * height] : GpuScratch.Take(width * height);
        PixelMath.Premultiply(from, Width, rows, width);
        return rows;
    }

    /// <summary>It lies on the graphics card.</summary>
    internal virtual bool IsSent => _gpu != null || _coming is { IsCompleted: true };

    internal virtual GpuTexture Gpu
    {
        get
        {
            if (_gpu == null && (_gpu = Come()) == null)
            {
                _touched = default;
                _gpu = Make();
            }
            if (_touched.Right > 0)
                Send(_gpu, _touched.Left, _touched.Low, _touched.Right - _touched.Left, _touched.Top - _touched.Low);
            _touched = default;
            return _gpu;
        }
    }

    GpuTexture Make()
    {
        var gpu = new GpuTexture(width, height, Smaller, Repeat);
        gpu.Fill(Premultiplied(0, 0, width, height));
        return gpu;
    }

    /// <summary>Large ones take longer than a frame has time for: where another thread can send them, it does.</summary>
    internal void SendAhead()
    {
        if (Kiln.Gpu.Compiler is not { } compiler)
            _ = Gpu;
        else if (_gpu == null && _coming == null)
        {
            _ = Pixels();   // both threads need the same ones
            _touched = default;   // what changes from now on is sent once more
            _coming = compiler.Run(() =>
            {
                var gpu = Make();
                Kiln.Gpu.Gl.Finish();   // only then the other context may use it
                return gpu;
            });
        }
    }

    GpuTexture? Come()
    {
        try
        {
            return _coming?.GetAwaiter().GetResult();
        }
        catch (InvalidOperationException)
        {
            return null;   // the other thread has no context after all
        }
        finally
        {
            _coming = null;
        }
    }

    /// <summary>The colour at a place; 0..1, v from the bottom.</summary>
    public Color Sample(Vector2 uv, bool smooth)
    {
        var (x, y) = (uv.X * width - 0.5f, uv.Y * height - 0.5f);
        if (!smooth)
            return At((int)MathF.Round(x), (int)MathF.Round(y));
        var (left, low) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var below = Color.Mix(At(left, low), At(left + 1, low), x - left);
        return Color.Mix(below, Color.Mix(At(left, low + 1), At(left + 1, low + 1), x - left), y - low);
    }

    Color At(int x, int y)
    {
        x = Repeat ? (x % width + width) % width : Math.Clamp(x, 0, width - 1);
        y = Repeat ? (y % height + height) % height : Math.Clamp(y, 0, height - 1);
        var p = Pixels()[y * width + x];
        return new(p.R / 255f, p.G / 255f, p.B / 255f, p.A / 255f);
    }

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);

    public byte[] ToJpeg(int quality = 75) => Encode(SKEncodedImageFormat.Jpeg, quality);

    byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var bitmap = ToBitmap();
        using var data = bitmap.Encode(format, quality);
        return data.ToArray();
    }

    /// <summary>For code that draws with Skia; the caller disposes of it.</summary>
    public SKBitmap ToBitmap()
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        PixelMath.Flip<Rgba>(Pixels(), System.Runtime.InteropServices.MemoryMarshal.Cast<byte,
            Rgba>(bitmap.GetPixelSpan()), width);
        return bitmap;
    }

    /// <summary>From a PNG or JPEG file; null when it is neither, broken or so large that it would fill the memory.</summary>
    public static Texture? Read(byte[] pngOrJpeg)
    {
        using var data = SKData.CreateCopy(pngOrJpeg);
        using var codec = SKCodec.Create(data);
        if (codec == null || (long)codec.Info.Width * codec.Info.Height > MostPixels)
            return null;
        using var bitmap = new SKBitmap(
            new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var result = codec.GetPixels(bitmap.Info, bitmap.GetPixels());
        return result is SKCodecResult.Success or SKCodecResult.IncompleteInput ? From(bitmap) : null;
    }

    /// <summary>What code drew with Skia.</summary>
    public static Texture From(SKBitmap bitmap, bool repeat = false, bool smaller = false)
    {
        var texture = new Texture(bitmap.Width, bitmap.Height) { Repeat = repeat, Smaller = smaller };
        using var plain = new SKBitmap(new SKImageInfo(bitmap.Width, bitmap.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var pixmap = bitmap.PeekPixels();
        pixmap.ReadPixels(plain.Info, plain.GetPixels(), plain.RowBytes);
        PixelMath.Flip(System.Runtime.InteropServices.MemoryMarshal.Cast<byte, Rgba>(plain.GetPixelSpan()), texture.Pixels(),
            bitmap.Width);
        return texture;
    }

    public override void DestroyNow()
    {
        base.DestroyNow();
        _gpu?.Free();
        (_gpu, _coming, _pixels) = (null, null, null);
    }
}
