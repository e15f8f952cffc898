namespace Kiln;

/// <summary>Memory for pixels on their way to the graphics card. Whoever takes it uses it up before the next one does.</summary>
static class GpuScratch
{
    [ThreadStatic]
    static Rgba[]? _pixels;

    public static Span<Rgba> Take(int count)
    {
        if (_pixels == null || _pixels.Length < count)
            _pixels = new Rgba[Math.Max(count, 64 * 64)];
        return _pixels.AsSpan(0, count);
    }
}
