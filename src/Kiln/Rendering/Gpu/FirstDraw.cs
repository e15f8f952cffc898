using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>
/// Drivers make machine code when something is first drawn with a program, and without a graphics card that takes a tenth of a
/// second. The compiling thread draws a triangle without size in its own context, in the state that the game will draw in; the
/// driver keeps the code and finds it again for the other context.
/// </summary>
sealed unsafe class FirstDraw
{
    /// <summary>For good, as the contexts are: vertex arrays and targets belong to one of them.</summary>
    sealed class Holder
    {
        public FirstDraw? Drawing, Compiling;
    }

    static readonly Holder _holder = new();

    readonly GpuTarget _picture = new(8, 8), _shadows = GpuTarget.Depths(8, 8);
    readonly GpuTexture _plain = new(1, 1);
    readonly GpuVertices _still = new(), _figure = new();
    readonly GpuBuffer _corners = new(BufferTargetARB.ArrayBuffer), _triangle = new(BufferTargetARB.ElementArrayBuffer);
    readonly GpuBuffer[] _blocks =
        [new(BufferTargetARB.UniformBuffer), new(BufferTargetARB.UniformBuffer), new(BufferTargetARB.UniformBuffer)];

    FirstDraw()
    {
        foreach (var vertices in (GpuVertices[])[_still, _figure])
        {
            vertices.Bind();
            _corners.Fill<byte>(new byte[1024]);
            _triangle.Fill<uint>([0, 0, 0]);
            if (vertices == _still)
            {
                StillBuffers.Describe();
                StillBuffers.DescribeCopies(0);
            }
            else
                FigureBody.Describe();
        }
        foreach (var block in _blocks)
            block.Fill<byte>(new byte[16 * 1024]);
    }

    /// <summary>With the program in use.</summary>
    public static void Of(Shader shader, ShaderPass pass)
    {
        if (shader.Kind <= ShaderKind.Figure)
            ((Gpu.IsCompiling ? ref _holder.Compiling : ref _holder.Drawing) ??= new()).Draw(shader, pass);
    }

    void Draw(Shader shader, ShaderPass pass)
    {
        for (uint i = 0; i < _blocks.Length; i++)
            _blocks[i].BindBlock(i);
        for (var unit = 0; unit < TextureUnits.FirstLayer + 4; unit++)
            (unit == TextureUnits.Shadows ? _shadows.Texture : _plain).Bind(unit);
        (pass == ShaderPass.Depth ? _shadows : _picture).Bind();
        GpuState.Reset();
        if (pass == ShaderPass.Color)
            GpuState.Blend(shader.Blend);
        (shader.Kind == ShaderKind.Still ? _still : _figure).Bind();
        Gpu.Gl.DrawElementsInstanced(PrimitiveType.Triangles, 3, DrawElementsType.UnsignedInt, null, 1);
    }
}
