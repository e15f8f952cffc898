namespace Kiln;

/// <summary>Memory for pixels on their way to the graphics card. Whoever takes it uses it up before the next one does.</summary>
static class GpuScratch
{
    static readonly PerRun<Rgba[]> _pixels = new(() => new Rgba[256 * 256]);

    public static Span<Rgba> Take(int count)
    {
        if (_pixels.Value.Length < count)
            _pixels.Value = new Rgba[count];
        return _pixels.Value.AsSpan(0, count);
    }
}
