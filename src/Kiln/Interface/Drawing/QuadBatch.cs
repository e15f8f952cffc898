using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>A corner on its way to the screen.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
struct QuadCorner
{
    public Vector4 Place;

    /// <summary>In the texture.</summary>
    public Vector2 Uv;

    /// <summary>0 to 1 over the widget, from the lower left; for materials.</summary>
    public Vector2 At;

    /// <summary>Premultiplied.</summary>
    public Vector4 Tint;

    /// <summary>Which of the batch's textures.</summary>
    public float Unit;
}

/// <summary>
/// Collects quads and draws them in as few calls as possible: up to eight textures share a call, so only materials, and things
/// that draw themselves, part it.
/// </summary>
sealed class QuadBatch
{
    public const int Units = 8;
    const int MostQuads = 4096;

    readonly QuadCorner[] _corners = new QuadCorner[MostQuads * 4];
    readonly GpuTexture?[] _textures = new GpuTexture?[Units];
    readonly GpuVertices _vertices = new();
    readonly GpuBuffer _buffer = new(BufferTargetARB.ArrayBuffer), _triangles = new(BufferTargetARB.ElementArrayBuffer);
    int _count, _used;
    Material? _material;

    public unsafe QuadBatch()
    {
        _vertices.Bind();
        _buffer.Bind();
        int at = 0, stride = sizeof(QuadCorner);
        foreach (var (slot, parts) in new (uint, int)[] { (0, 4), (1, 2), (2, 2), (3, 4), (4, 1) })
        {
            GpuVertices.Attribute(slot, parts, VertexAttribPointerType.Float, stride, at);
            at += parts * sizeof(float);
        }
        ReadOnlySpan<byte> halves = [0, 1, 2, 0, 2, 3];
        var triangles = new ushort[MostQuads * 6];
        for (var i = 0; i < triangles.Length; i++)
            triangles[i] = (ushort)(i / 6 * 4 + halves[i % 6]);
        _triangles.Fill<ushort>(triangles);
        var program = GpuProgram.Read("interface");
        program.Use();
        for (var i = 0; i < Units; i++)
            program.Set($"pictures[{i}]", i);
    }

    /// <summary>The next quads show this texture (none: their colour alone) with this material.</summary>
    public float Use(GpuTexture? texture, Material? material)
    {
        if (material != _material)
        {
            Flush();
            _material = material;
        }
        if (texture == null)
            return Units;
        for (var i = 0; i < _used; i++)
            if (_textures[i] == texture)
                return i;
        if (_used == (_material == null && !GraphicsQuality.IsSimple ? Units : 1))
            Flush();
        _textures[_used] = texture;
        return _used++;
    }

    /// <summary>Room for four corners, round about; a triangle repeats its last one.</summary>
    public Span<QuadCorner> Add()
    {
        _count++;
        return _corners.AsSpan((_count - 1) * 4, 4);
    }

    /// <summary>Call it before <see cref="Use"/>: a flush forgets the textures.</summary>
    public void MakeRoom(int quads)
    {
        if (_count + quads > MostQuads)
            Flush();
    }

    public unsafe void Flush()
    {
        if (_count > 0)
        {
            Atlas.Main.Finish();
            _vertices.Bind();
            _buffer.Fill<QuadCorner>(_corners.AsSpan(0, _count * 4), often: true);
            UseProgram();
            for (var i = 0; i < _used; i++)
                _textures[i]!.Bind(i);
            Gpu.Gl.DrawElements(PrimitiveType.Triangles, (uint)_count * 6, DrawElementsType.UnsignedShort, null);
            DrawCount.Add(_count * 2);
        }
        Array.Clear(_textures);
        (_count, _used) = (0, 0);
    }

    void UseProgram()
    {
        if (_material == null)
        {
            GpuProgram.Read("interface", simple: GraphicsQuality.IsSimple && _used <= 1).Use();
            return;
        }
        var program = _material.Programs[ShaderPass.Color];
        program.Use();
        _material.Apply(program);
    }
}
