using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Lays the shadows of what moves over a picture of still things, only where they can fall.</summary>
static class MovingShade
{
    public static void Draw(View view, Lighting light, List<Ball> casters, GpuTarget target)
    {
        if (casters.Count == 0)
            return;
        var gl = Gpu.Gl;
        target.BindFlat();
        var program = GpuProgram.Read("shade", common: "light");
        program.Use();
        program.Set("shadowMap", TextureUnits.Shadows);
        program.Set("fromScreen", FromPixels(view, target));
        program.Set("lamplight", light.LampsAt(casters[0].Center));
        target.Depth!.Bind(TextureUnits.Picture);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.Zero, BlendingFactor.SrcColor, BlendingFactor.Zero, BlendingFactor.One);
        foreach (var ball in casters)
        {
            var (x, y, width, height) = target.Pixels(view.PartOf(ball, light.ToSun));
            gl.Scissor(x, y, (uint)width, (uint)height);
            FullScreen.Draw();
        }
        gl.Scissor(0, 0, (uint)target.Width, (uint)target.Height);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        GpuState.Blend(Blend.None);
        target.BindAgain();
    }

    /// <summary>From a pixel and its depth to a place around the eye: far from the world's middle numbers are too coarse.</summary>
    static Matrix4x4 FromPixels(View view, GpuTarget target)
    {
        Matrix4x4.Invert(Matrix4x4.CreateTranslation(view.Eye) * view.ToScreen, out var fromScreen);
        return Matrix4x4.CreateScale(2f / target.Width, 2f / target.Height, 2) * Matrix4x4.CreateTranslation(-1, -1, -1) * fromScreen;
    }
}
