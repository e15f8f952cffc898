using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>A picture on the graphics card.</summary>
sealed unsafe class GpuTexture : GpuThing
{
    readonly bool _smaller;

    public int Width { get; }
    public int Height { get; }
    public bool IsDepth { get; }

    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="smaller">Keeps smaller copies for use from afar.</param>
    /// <param name="repeat">Goes on beyond its left and right edge.</param>
    /// <param name="depth">Holds distances.</param>
    /// <param name="compares">Answers whether something is nearer: a shadow map.</param>
    public GpuTexture(int width, int height, bool smaller = false, bool repeat = false, bool depth = false, bool compares = true)
        : base(GpuKind.Texture, Gpu.Gl.GenTexture())
    {
        (Width, Height, IsDepth, _smaller) = (width, height, depth, smaller);
        var gl = Gpu.Gl;
        Bind(TextureUnits.Work);
        if (depth)
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)width, (uint)height, 0,
                PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        else
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba,
                PixelType.UnsignedByte, null);
        Set(TextureParameterName.TextureMinFilter, smaller ? GLEnum.LinearMipmapLinear : GLEnum.Linear);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, repeat ? GLEnum.Repeat : GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, repeat ? GLEnum.Repeat : GLEnum.ClampToEdge);
        if (depth && compares)
            Set(TextureParameterName.TextureCompareMode, GLEnum.CompareRefToTexture);
        else if (depth)
        {
            Set(TextureParameterName.TextureMinFilter, GLEnum.Nearest);
            Set(TextureParameterName.TextureMagFilter, GLEnum.Nearest);
        }
    }

    static void Set(TextureParameterName name, GLEnum value) => Gpu.Gl.TexParameter(TextureTarget.Texture2D, name, (int)value);

    public void Bind(int unit)
    {
        Gpu.Gl.ActiveTexture(TextureUnit.Texture0 + unit);
        Gpu.Gl.BindTexture(TextureTarget.Texture2D, Id);
    }

    /// <summary>Replaces a rectangle. The pixels are those of a picture that is <paramref name="stride"/> pixels wide.</summary>
    public void Change(int x, int y, int width, int height, ReadOnlySpan<Rgba> pixels, int stride)
    {
        Bind(TextureUnits.Work);
        Put(0, x, y, width, height, pixels, stride);
        if (_smaller)
            Gpu.Gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    /// <summary>The whole picture.</summary>
    public void Fill(ReadOnlySpan<Rgba> pixels)
    {
        if (_smaller && GraphicsQuality.IsSimple)
            FillAll(pixels);
        else
            Change(0, 0, Width, Height, pixels, Width);
    }

    /// <summary>
    /// With its smaller copies. Without a graphics card the driver would draw those, and the game's pictures would wait meanwhile.
    /// </summary>
    void FillAll(ReadOnlySpan<Rgba> pixels)
    {
        Bind(TextureUnits.Work);
        var (level, width, height) = (0, Width, Height);
        Put(level, 0, 0, width, height, pixels, width);
        while (width > 1 || height > 1)
        {
            var half = new Rgba[Math.Max(width / 2, 1) * Math.Max(height / 2, 1)];
            PixelMath.Halve(pixels, width, height, half);
            pixels = half;
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
            Gpu.Gl.TexImage2D(TextureTarget.Texture2D, ++level, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
                PixelFormat.Rgba, PixelType.UnsignedByte, null);
            Put(level, 0, 0, width, height, pixels, width);
        }
    }

    static void Put(int level, int x, int y, int width, int height, ReadOnlySpan<Rgba> pixels, int stride)
    {
        var gl = Gpu.Gl;
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, stride);
        fixed (Rgba* from = pixels)
            gl.TexSubImage2D(TextureTarget.Texture2D, level, x, y, (uint)width, (uint)height, PixelFormat.Rgba,
                PixelType.UnsignedByte, from);
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
    }
}
