using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Bytes on the graphics card: vertices, triangles or a uniform block.</summary>
sealed unsafe class GpuBuffer(BufferTargetARB target) : GpuThing(GpuKind.Buffer, Gpu.Gl.GenBuffer())
{
    public int Size { get; private set; }

    public void Bind() => Gpu.Gl.BindBuffer(target, Id);

    /// <summary>As one of the shaders' blocks: 0 light, 1 bones, 2 looks.</summary>
    public void BindBlock(uint slot) => Gpu.Gl.BindBufferBase(BufferTargetARB.UniformBuffer, slot, Id);

    /// <summary>New contents. With <paramref name="often"/> it is expected to change with every picture.</summary>
    public void Fill<T>(ReadOnlySpan<T> data, bool often = false) where T : unmanaged
    {
        Bind();
        Size = data.Length * sizeof(T);
        fixed (T* from = data)
            Gpu.Gl.BufferData(target, (nuint)Size, from, often ? BufferUsageARB.StreamDraw : BufferUsageARB.StaticDraw);
    }

    /// <summary>Replaces a part of the contents, from a byte on.</summary>
    public void Change<T>(int at, ReadOnlySpan<T> data) where T : unmanaged
    {
        Bind();
        fixed (T* from = data)
            Gpu.Gl.BufferSubData(target, at, (nuint)(data.Length * sizeof(T)), from);
    }
}

/// <summary>How the bytes of buffers become the attributes of vertices.</summary>
sealed unsafe class GpuVertices() : GpuThing(GpuKind.Vertices, Gpu.Gl.GenVertexArray())
{
    public void Bind() => Gpu.Gl.BindVertexArray(Id);

    /// <summary>An attribute from the bound buffer; whole numbers arrive as 0..1 (or -1..1) when normalised.</summary>
    public static void Attribute(uint slot, int parts, VertexAttribPointerType type, int stride, int offset,
        bool normalised = false, bool perCopy = false)
    {
        Gpu.Gl.EnableVertexAttribArray(slot);
        Gpu.Gl.VertexAttribPointer(slot, parts, type, normalised, (uint)stride, (void*)offset);
        Gpu.Gl.VertexAttribDivisor(slot, perCopy ? 1u : 0u);
    }
}
