using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>
/// Something to draw into: colour and depth, smoothed by samples if wanted, and the finished picture as a texture.
/// </summary>
sealed unsafe class GpuTarget
{
    readonly Frame _drawn;
    readonly Frame? _finished, _flat;

    /// <summary>How far everything is; only without samples.</summary>
    public GpuTexture? Depth { get; }

    sealed class Frame() : GpuThing(GpuKind.Target, Gpu.Gl.GenFramebuffer());

    sealed class Samples() : GpuThing(GpuKind.Samples, Gpu.Gl.GenRenderbuffer());

    readonly List<GpuThing> _parts = [];

    public GpuTexture Texture { get; }
    public int Width { get; }
    public int Height { get; }
    public int SampleCount { get; }

    GpuTarget? _kept;
    bool _isRead;
    int _drawnAt = -2, _keptAt = -2, _changesFrom;

    /// <summary>
    /// To read from while a picture is made: what was drawn last as soon as it is finished, until then what was drawn for the
    /// picture before.
    /// </summary>
    public GpuTexture Ready
    {
        get
        {
            _isRead = true;
            return IsKept ? _kept!.Texture : Texture;
        }
    }

    /// <summary>Whether <see cref="Ready"/> is from the picture before.</summary>
    public bool IsLate => IsKept && _keptAt != _drawnAt;

    bool IsKept => Late.IsOn && _kept != null && (_keptAt == _drawnAt || (_keptAt == _drawnAt - 1 && _drawnAt == Late.Picture));

    /// <summary>Something new was drawn.</summary>
    /// <param name="changesFrom">Pixels left of it are as before.</param>
    public void Renew(int changesFrom = 0)
    {
        (_drawnAt, _changesFrom) = (Late.Picture, changesFrom);
        Late.Add(this);
    }

    /// <summary>Copies what was drawn last, if pictures are made from it at all.</summary>
    public void Keep()
    {
        if (!_isRead)
            return;
        var isMap = Texture.IsDepth;
        _kept ??= isMap ? Depths(Width, Height) : new GpuTarget(Width, Height);
        CopyTo(_kept, isMap ? ClearBufferMask.DepthBufferBit : ClearBufferMask.ColorBufferBit,
            _keptAt == _drawnAt - 1 ? _changesFrom : 0);
        _keptAt = _drawnAt;
    }

    public GpuTarget(int width, int height, int samples = 1)
    {
        (Width, Height, SampleCount) = (width, height, samples);
        Texture = new GpuTexture(width, height);
        var gl = Gpu.Gl;
        _drawn = new Frame();
        if (samples > 1)
        {
            _finished = new Frame();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _finished.Id);
            AttachTexture(FramebufferAttachment.ColorAttachment0, Texture);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _drawn.Id);
            AttachSamples(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        }
        else
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _drawn.Id);
            AttachTexture(FramebufferAttachment.ColorAttachment0, Texture);
            AttachTexture(FramebufferAttachment.DepthAttachment,
                Depth = new GpuTexture(width, height, depth: true, compares: false));
            _flat = new Frame();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _flat.Id);
            AttachTexture(FramebufferAttachment.ColorAttachment0, Texture);
            return;
        }
        AttachSamples(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
    }

    /// <summary>A shadow map.</summary>
    GpuTarget(int width, int height, GpuTexture depths)
    {
        (Width, Height, SampleCount, Texture) = (width, height, 1, depths);
        _drawn = new Frame();
        Gpu.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, _drawn.Id);
        AttachTexture(FramebufferAttachment.DepthAttachment, depths);
        Gpu.Gl.DrawBuffer(DrawBufferMode.None);
        Gpu.Gl.ReadBuffer(ReadBufferMode.None);
    }

    public static GpuTarget Depths(int width, int height) => new(width, height, new GpuTexture(width, height, depth: true));

    static void AttachTexture(FramebufferAttachment place, GpuTexture texture) =>
        Gpu.Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, place, TextureTarget.Texture2D, texture.Id, 0);

    void AttachSamples(InternalFormat format, FramebufferAttachment place)
    {
        var gl = Gpu.Gl;
        var samples = new Samples();
        _parts.Add(samples);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, samples.Id);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, SampleCount > 1 ? (uint)SampleCount : 0, format,
            (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, samples.Id);
    }

    /// <summary>The same picture without its depths, which may then be read.</summary>
    public void BindFlat() => Gpu.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, _flat!.Id);

    public void BindAgain() => Gpu.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, _drawn.Id);

    /// <summary>Colours and depths, as far as the scissors allow.</summary>
    /// <param name="other">Of the same size.</param>
    /// <param name="what">Only one of them.</param>
    /// <param name="from">Pixels left of it stay as they are.</param>
    public void CopyTo(GpuTarget other, ClearBufferMask what = ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit,
        int from = 0)
    {
        var gl = Gpu.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _drawn.Id);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, other._drawn.Id);
        gl.BlitFramebuffer(from, 0, Width, Height, from, 0, Width, Height, what, BlitFramebufferFilter.Nearest);
    }

    public void Bind() => Bind(new(0, 0, 1, 1));

    /// <summary>Draws into a part; 0..1.</summary>
    public void Bind(Rect part)
    {
        var (x, y, width, height) = Pixels(part);
        Gpu.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, _drawn.Id);
        Gpu.Gl.Viewport(x, y, (uint)width, (uint)height);
        Gpu.Gl.Scissor(x, y, (uint)width, (uint)height);
    }

    public (int X, int Y, int Width, int Height) Pixels(Rect part) =>
        ((int)(part.X * Width), (int)(part.Y * Height), Math.Max(1, (int)(part.Width * Width)),
            Math.Max(1, (int)(part.Height * Height)));

    /// <summary>Brings what was drawn into <see cref="Texture"/>.</summary>
    public void Finish()
    {
        if (_finished != null)
            CopyTo(_finished.Id, 0, 0, Width, Height);
    }

    /// <summary>Into a rectangle of the window, smoothly when the sizes differ.</summary>
    public void ToWindow(int x, int y, int width, int height)
    {
        Finish();
        var gl = Gpu.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, (_finished ?? _drawn).Id);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.BlitFramebuffer(0, 0, Width, Height, x, y, x + width, y + height, ClearBufferMask.ColorBufferBit,
            width == Width && height == Height ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear);
    }

    void CopyTo(uint target, int x, int y, int width, int height)
    {
        var gl = Gpu.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _drawn.Id);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, target);
        gl.BlitFramebuffer(0, 0, Width, Height, x, y, x + width, y + height, ClearBufferMask.ColorBufferBit,
            BlitFramebufferFilter.Nearest);
    }

    /// <summary>The finished picture, rows from the bottom.</summary>
    public void Read(Span<Rgba> pixels)
    {
        Finish();
        Gpu.Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, (_finished ?? _drawn).Id);
        fixed (Rgba* to = pixels)
            Gpu.Gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, to);
    }

    public void Free()
    {
        Late.Remove(this);
        _kept?.Free();
        _drawn.Free();
        _finished?.Free();
        _flat?.Free();
        Depth?.Free();
        Texture.Free();
        foreach (var part in _parts)
            part.Free();
    }
}
