/*
 * Fills the screen with the sky picture, giving the shader the inverted view matrix, with culling
 * off just for that draw.
 */
namespace Kiln;

/// <summary>The sky picture behind everything.</summary>
static class Sky
{
    public static void Draw(Lighting light, View view)
    {
        var program = GpuProgram.Read("sky", common: "light");
        program.Use();
        Matrix4x4.Invert(view.ToScreen, out var fromScreen);
        program.Set("fromScreen", fromScreen);
        program.Set("zoom", (float)Math.Max(light.SkyZoom, 1));
        program.Set("tint", light.SkyTint.ToVector().AsVector3());
        // The caller must have set a picture; null fails here.
        light.SkyPicture!.Gpu.Bind(TextureUnits.Picture);
        Gpu.Gl.Disable(Silk.NET.OpenGL.EnableCap.CullFace);
        FullScreen.Draw();
        Gpu.Gl.Enable(Silk.NET.OpenGL.EnableCap.CullFace);
    }
}
