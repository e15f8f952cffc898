using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>A place and a tint of one copy, as the shader reads them.</summary>
readonly record struct CopyRow(Vector4 X, Vector4 Y, Vector4 Z, Vector4 Tint)
{
    public const int Size = 64;

    public static CopyRow Of(in Matrix4x4 m, Color tint) =>
        new(new(m.M11, m.M21, m.M31, m.M41), new(m.M12, m.M22, m.M32, m.M42), new(m.M13, m.M23, m.M33, m.M43), tint.ToVector());
}

/// <summary>A mesh of still vertices on the graphics card, drawn in any number of copies at once.</summary>
sealed unsafe class StillBuffers
{
    const uint FirstCopyAttribute = 5;

    readonly GpuVertices _vertices = new();
    readonly GpuBuffer _places = new(BufferTargetARB.ArrayBuffer), _triangles = new(BufferTargetARB.ElementArrayBuffer);

    public StillBuffers(Mesh mesh)
    {
        _vertices.Bind();
        _places.Fill<StillVertex>(mesh.Still);
        _triangles.Fill<uint>(mesh.Indices);
        Describe();
    }

    /// <summary>The attributes of the bound vertices.</summary>
    public static void Describe()
    {
        var size = sizeof(StillVertex);
        GpuVertices.Attribute(0, 3, VertexAttribPointerType.Float, size, 0);
        GpuVertices.Attribute(1, 4, VertexAttribPointerType.Int2101010Rev, size, 12, normalised: true);
        GpuVertices.Attribute(2, 4, VertexAttribPointerType.UnsignedByte, size, 16, normalised: true);
        GpuVertices.Attribute(3, 4, VertexAttribPointerType.UnsignedByte, size, 20, normalised: true);
        GpuVertices.Attribute(4, 2, VertexAttribPointerType.Float, size, 24);
    }

    /// <summary>Draws a part once for each of some rows of the buffer with places.</summary>
    public void Draw(int firstIndex, int indexCount, GpuBuffer rows, int firstRow, int rowCount, bool counts)
    {
        _vertices.Bind();
        rows.Bind();
        DescribeCopies(firstRow);
        Gpu.Gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)indexCount, DrawElementsType.UnsignedInt,
            (void*)(firstIndex * 4), (uint)rowCount);
        DrawCount.Add(counts ? indexCount / 3 * rowCount : 0);
    }

    public static void DescribeCopies(int firstRow)
    {
        for (uint i = 0; i < 4; i++)
            GpuVertices.Attribute(FirstCopyAttribute + i, 4, VertexAttribPointerType.Float, CopyRow.Size,
                firstRow * CopyRow.Size + (int)i * 16, perCopy: true);
    }

    public void Free()
    {
        _vertices.Free();
        _places.Free();
        _triangles.Free();
    }
}

/// <summary>What the present picture has cost so far: all calls, and the triangles in view, each counted once.</summary>
static class DrawCount
{
    const int Piece = 7000;

    static readonly PerRun<(int Calls, int Triangles, int HandedOver)> _count = new(() => default);

    public static int Calls => _count.Value.Calls;
    public static int Triangles => _count.Value.Triangles;

    public static void Add(int triangles)
    {
        ref var count = ref _count.Value;
        count.Calls++;
        count.Triangles += triangles;
    }

    /// <summary>
    /// Without a graphics card the driver collects triangles, and fills pixels only when told to: then its threads work while
    /// this one prepares the next triangles. Smaller pieces cost more than they bring.
    /// </summary>
    public static void HandOver()
    {
        ref var count = ref _count.Value;
        if (count.Triangles - count.HandedOver < Piece)
            return;
        count.HandedOver = count.Triangles;
        Gpu.Gl.Flush();
    }

    public static void Clear() => _count.Value = default;
}
