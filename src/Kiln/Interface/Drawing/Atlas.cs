using System.Runtime.InteropServices;
using System.Threading.Tasks;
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

    /// <summary>The last frame in which it was seen.</summary>
    public int LastUsed { get; set; } = Clock.Frame;

    /// <summary>Its place was needed for something else.</summary>
    public bool IsGone { get; set; }
}

/// <summary>
/// Keeps what sprites and labels drew. Places are given at once, the drawing itself is done right before it is needed, by all
/// cores together. When it is full, what nobody sees any more makes room.
/// </summary>
sealed class Atlas
{
    const int Border = 1;   // see-through, so that neighbours don't shine in
    const int MostPages = 6;
    const int Patience = 60, LongPatience = 1800;   // frames

    readonly record struct Job(Drawn Place, int Width, int Height, Action<SKCanvas> Draw);

    static readonly PerRun<Atlas> _main = new(() => new Atlas());

    readonly List<AtlasPage> _pages = [];
    readonly List<Drawn> _all = [];
    readonly List<Job> _jobs = [];
    int _lastSweep;

    public static Atlas Main => _main.Value;

    static bool IsFine => Screen.PixelHeight > 1200;
    static int PageSize => IsFine ? 4096 : 2048;
    static int Largest => IsFine ? 2048 : 1024;

    /// <summary>
    /// A place for a picture of so many pixels, drawn from the upper left by any thread. An old one is replaced where it lies if
    /// it has room.
    /// </summary>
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
        _jobs.Add(new Job(place, width, height, draw));
        return place;
    }

    /// <summary>Does all drawing that waits. Call it before the textures are used.</summary>
    public void Finish()
    {
        if (_jobs.Count == 0)
            return;
        var sheets = new SKBitmap[_jobs.Count];
        if (_jobs.Count == 1)
            sheets[0] = Draw(_jobs[0]);
        else
            Parallel.For(0, _jobs.Count, i => sheets[i] = Draw(_jobs[i]));
        for (var i = 0; i < sheets.Length; i++)
        {
            using var sheet = sheets[i];
            var (place, _, _, _) = _jobs[i];
            if (!place.IsGone)
                place.Texture.Change(place.Box.X - Border, place.Box.Y - Border, sheet.Width, sheet.Height,
                    MemoryMarshal.Cast<byte, Rgba>(sheet.GetPixelSpan()), sheet.Width);
        }
        _jobs.Clear();
    }

    /// <summary>What nobody has seen for long is given back now and then.</summary>
    public void Sweep()
    {
        if (Clock.Frame - _lastSweep < LongPatience / 4)
            return;
        _lastSweep = Clock.Frame;
        FreeUnseen(LongPatience);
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
        for (var mayFree = _pages.Count > 0; ; mayFree = false)
        {
            foreach (var page in _pages)
                if (page.Take(width + 2 * Border, height + 2 * Border) is { } box)
                    return new Drawn(page.Texture, new PixelBox(box.X + Border, box.Y + Border, width, height), page);
            if (mayFree && FreeUnseen(Patience))
                continue;
            if (_pages.Count == MostPages)
                return null;
            _pages.Add(new AtlasPage(PageSize));
        }
    }

    bool FreeUnseen(int patience)
    {
        var before = _all.Count;
        for (var i = _all.Count - 1; i >= 0; i--)
            if (Clock.Frame - _all[i].LastUsed > patience)
                Free(_all[i]);
        return _all.Count < before;
    }

    static PixelBox Grown(PixelBox box) => new(box.X - Border, box.Y - Border, box.Width + 2 * Border, box.Height + 2 * Border);

    /// <summary>As large as the whole place, so that nothing of an older drawing stays.</summary>
    static SKBitmap Draw(Job job)
    {
        var (box, width, height) = (Grown(job.Place.Box), job.Width, job.Height);
        var sheet = new SKBitmap(new SKImageInfo(box.Width, box.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColors.Transparent);
        canvas.ClipRect(new SKRect(Border, Border, Border + width, Border + height));
        canvas.Translate(Border, Border);
        job.Draw(canvas);
        return sheet;
    }
}
