using SkiaSharp;

namespace Kiln;

/// <summary>A drawn picture on the graphics card: a place on a page, or a texture of its own when it is large.</summary>
sealed class Drawn(GpuTexture texture, PixelBox box, AtlasPage? page)
{
    public GpuTexture Texture => texture;
    public PixelBox Box => box;
    public AtlasPage? Page => page;

    /// <summary>How much of the box the drawing takes, in parts of pixels, from the upper left.</summary>
    public Vector2 Extent { get; set; } = new(box.Width, box.Height);

    /// <summary>In which picture it was seen last.</summary>
    public int LastUsed { get; set; }

    /// <summary>Its place was needed for something else.</summary>
    public bool IsGone { get; set; }
}

/// <summary>Keeps what sprites and labels drew. When it is full, what nobody sees any more makes room.</summary>
sealed class Atlas
{
    const int Border = 1;                // see-through, so that neighbours don't shine in
    const int PatienceInPictures = 30;
    const int MostPages = 6;

    static readonly PerRun<Atlas> _main = new(() => new Atlas());

    readonly List<AtlasPage> _pages = [];
    readonly List<Drawn> _all = [];
    SKBitmap _sheet = new();

    public static Atlas Main => _main.Value;

    /// <summary>Counts the pictures drawn.</summary>
    public int Now { get; set; }

    static bool IsFine => Screen.PixelHeight > 1200;
    static int PageSize => IsFine ? 4096 : 2048;
    static int Largest => IsFine ? 2048 : 1024;

    /// <summary>Draws a picture of so many pixels, from the upper left. An old one is replaced where it lies if it has room.</summary>
    public Drawn Draw(int width, int height, Action<SKCanvas> draw, Drawn? old = null)
    {
        width = Math.Clamp(width, 1, 4096);
        height = Math.Clamp(height, 1, 4096);
        var place = old is { IsGone: false, Page: not null } && old.Box.Width >= width && old.Box.Height >= height ? old : null;
        if (place == null)
        {
            Free(old);
            place = Find(width, height);
        }
        Upload(place, width, height, draw);
        place.LastUsed = Now;
        return place;
    }

    public void Free(Drawn? drawn)
    {
        if (drawn is not { IsGone: false })
            return;
        drawn.IsGone = true;
        _all.Remove(drawn);
        if (drawn.Page == null)
            drawn.Texture.Free();
        else
            drawn.Page.GiveBack(Grown(drawn.Box));
    }

    Drawn Find(int width, int height)
    {
        var drawn = width > Largest || height > Largest ? null : FindOnPages(width, height);
        drawn ??= new Drawn(new GpuTexture(width + 2 * Border, height + 2 * Border), new PixelBox(Border, Border, width, height), null);
        _all.Add(drawn);
        return drawn;
    }

    Drawn? FindOnPages(int width, int height)
    {
        for (var tries = 0; tries < 2; tries++)
        {
            foreach (var page in _pages)
                if (page.Take(width + 2 * Border, height + 2 * Border) is { } box)
                    return new Drawn(page.Texture, new PixelBox(box.X + Border, box.Y + Border, width, height), page);
            if (_pages.Count == 0 || !FreeUnseen())
                _pages.Add(new AtlasPage(PageSize));
            if (_pages.Count > MostPages)
                return null;
        }
        return null;
    }

    bool FreeUnseen()
    {
        var before = _all.Count;
        for (var i = _all.Count - 1; i >= 0; i--)
            if (Now - _all[i].LastUsed > PatienceInPictures)
                Free(_all[i]);
        return _all.Count < before;
    }

    static PixelBox Grown(PixelBox box) => new(box.X - Border, box.Y - Border, box.Width + 2 * Border, box.Height + 2 * Border);

    void Upload(Drawn to, int width, int height, Action<SKCanvas> draw)
    {
        var (wide, high) = (to.Box.Width + 2 * Border, to.Box.Height + 2 * Border);
        if (_sheet.Width < wide || _sheet.Height < high)
            _sheet = new SKBitmap(new SKImageInfo(Math.Max(wide, _sheet.Width), Math.Max(high, _sheet.Height), SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(_sheet))
        {
            canvas.ClipRect(new SKRect(0, 0, wide, high));
            canvas.Clear(SKColors.Transparent);
            canvas.ClipRect(new SKRect(Border, Border, Border + width, Border + height));
            canvas.Translate(Border, Border);
            draw(canvas);
        }
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, Rgba>(_sheet.GetPixelSpan());
        to.Texture.Change(to.Box.X - Border, to.Box.Y - Border, wide, high, pixels, _sheet.Width);
    }
}
