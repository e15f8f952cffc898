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
    const int MostPages = 6;
    const int Patience = 60, LongPatience = 1800;   // frames

    readonly record struct Job(Drawn Place, int Width, int Height, Action<Sheet> Draw);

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
    public Drawn Draw(int width, int height, Action<Sheet> draw, Drawn? old = null)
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
        var sheets = new Sheet[_jobs.Count];
        Cores.Share(_jobs.Count, i => sheets[i] = Draw(_jobs[i]));
        for (var i = 0; i < sheets.Length; i++)
        {
            using var sheet = sheets[i];
            if (!_jobs[i].Place.IsGone)
                sheet.Upload(_jobs[i].Place);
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
        drawn ??= new Drawn(new GpuTexture(width + 2 * Sheet.Border, height + 2 * Sheet.Border),
            new PixelBox(Sheet.Border, Sheet.Border, width, height), null);
        _all.Add(drawn);
        return drawn;
    }

    Drawn? FindOnPages(int width, int height)
    {
        for (var mayFree = _pages.Count > 0; ; mayFree = false)
        {
            foreach (var page in _pages)
                if (page.Take(width + 2 * Sheet.Border, height + 2 * Sheet.Border) is { } box)
                    return new Drawn(page.Texture, new PixelBox(box.X + Sheet.Border, box.Y + Sheet.Border, width, height), page);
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

    static PixelBox Grown(PixelBox box) =>
        new(box.X - Sheet.Border, box.Y - Sheet.Border, box.Width + 2 * Sheet.Border, box.Height + 2 * Sheet.Border);

    static Sheet Draw(Job job)
    {
        var sheet = new Sheet(job.Place.Box, job.Width, job.Height);
        job.Draw(sheet);
        return sheet;
    }
}
