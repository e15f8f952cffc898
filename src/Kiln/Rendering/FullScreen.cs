using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>One triangle as large as the target.</summary>
static class FullScreen
{
    static readonly PerRun<GpuVertices?> _nothing = new(() => null);

    public static void Draw()
    {
        (_nothing.Value ??= new GpuVertices()).Bind();
        Gpu.Gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        DrawCount.Add(0);
    }

    /// <summary>Lays a premultiplied picture over the target.</summary>
    /// <param name="picture">As large as the target or not.</param>
    /// <param name="softens">Blurs steps along the edges.</param>
    /// <param name="enlarges">The target has more pixels.</param>
    public static void Lay(GpuTexture picture, bool softens = false, bool enlarges = false)
    {
        (softens && enlarges ? GpuProgram.Read("enlarge", vertex: "lay") : GpuProgram.Read("lay", simple: softens)).Use();
        picture.Bind(TextureUnits.Picture);
        Gpu.Gl.Disable(EnableCap.DepthTest);
        Gpu.Gl.Disable(EnableCap.CullFace);
        GpuState.BlendPremultiplied();
        Draw();
        GpuState.Reset();
    }

    /// <summary>An effect that reads the finished picture.</summary>
    public static void Draw(Material effect, GpuTexture picture)
    {
        var program = effect.Programs[ShaderPass.Color];
        program.Use();
        effect.Apply(program);
        picture.Bind(TextureUnits.Picture);
        Gpu.Gl.Disable(EnableCap.DepthTest);
        Gpu.Gl.Disable(EnableCap.CullFace);
        Gpu.Gl.Disable(EnableCap.Blend);
        Draw();
    }
}
