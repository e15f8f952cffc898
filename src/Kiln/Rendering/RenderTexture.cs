namespace Kiln;

/// <summary>A texture that cameras draw into.</summary>
/// <param name="width">Pixels.</param>
/// <param name="height">Pixels.</param>
/// <param name="samples">For smooth edges; slow computers take fewer.</param>
public class RenderTexture(int width, int height, int samples = 1) : Texture(width, height)
{
    GpuTarget? _target;

    internal GpuTarget Drawn => _target ?? Fit();

    /// <summary>To draw into next: the quality may have changed since the last picture.</summary>
    internal GpuTarget Fit()
    {
        var present = Math.Min(samples, GraphicsQuality.Samples);
        if (_target?.SampleCount == present)
            return _target;
        _target?.Free();
        return _target = new GpuTarget(Width, Height, present);
    }

    internal override GpuTexture Gpu => Drawn.Ready;
    internal override bool IsSent => true;

    /// <summary>Read back from the graphics card: take <see cref="Copy(bool)"/> when it is needed more than once.</summary>
    public override Span<Rgba> Pixels() => Copy().Pixels();

    /// <summary>Reads it back.</summary>
    /// <param name="smaller">Whether the copy is to be seen from afar, too.</param>
    public Texture Copy(bool smaller = false) => Copy(Drawn, smaller);

    internal static Texture Copy(GpuTarget target, bool smaller = false)
    {
        var copy = new Texture(target.Width, target.Height) { Smaller = smaller };
        target.Read(copy.Pixels());
        PixelMath.Unpremultiply(copy.Pixels());
        return copy;
    }

    public override void DestroyNow()
    {
        base.DestroyNow();
        _target?.Free();
        _target = null;
    }
}
