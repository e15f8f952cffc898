using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Lays the shadows of what moves over a picture of still things, only where they can fall.</summary>
static class MovingShade
{
    public static void Draw(View view, Lighting light, List<Ball> casters, GpuTarget target, GpuTexture depths)
    {
        if (casters.Count == 0)
            return;
        var gl = Gpu.Gl;
        target.BindFlat();
        var program = GpuProgram.Read("shade", common: "light");
        program.Use();
        program.Set("shadowMap", TextureUnits.Shadows);
        program.Set("fromScreen", FromPixels(view, target));
        var (sunless, below) = Left(light, light.LampsAt(casters[0].Center));
        program.Set("sunless", sunless);
        program.Set("below", below);
        depths.Bind(TextureUnits.Picture);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.Zero, BlendingFactor.SrcColor, BlendingFactor.Zero, BlendingFactor.One);
        Span<Rect> parts = stackalloc Rect[casters.Count];
        foreach (var part in parts[..Collect(parts, casters, view, light.ToSun)])
        {
            var (x, y, width, height) = target.Pixels(part);
            gl.Scissor(x, y, (uint)width, (uint)height);
            FullScreen.Draw();
        }
        gl.Scissor(0, 0, (uint)target.Width, (uint)target.Height);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        GpuState.Blend(Blend.None);
        target.BindAgain();
    }

    /// <summary>Where shadows can fall. Parts that overlap become one, for a shadow laid twice is black.</summary>
    static int Collect(Span<Rect> parts, List<Ball> casters, View view, Vector3 toSun)
    {
        var count = 0;
        foreach (var ball in casters)
        {
            var part = view.PartOf(ball, toSun);
            for (var i = 0; i < count;)
                if (parts[i].Overlaps(part))
                    (part, parts[i], count, i) = (part.Around(parts[i]), parts[count - 1], count - 1, 0);
                else
                    i++;
            parts[count++] = part;
        }
        return count;
    }

    /// <summary>Of white ground, after the last step of every lit surface.</summary>
    static (Vector3 Sunless, Vector3 Below) Left(Lighting light, Vector3 lamps)
    {
        const float white = 0.8f, closed = 0.62f;
        var around = white * (light.Sky.ToVector().AsVector3() + lamps + new Vector3(0.05f));
        var sun = white * light.Sun.ToVector().AsVector3() * (light.ToSun.Y * 0.85f + 0.15f);
        var open = Shown(around + sun);
        return (Shown(around) / open, Shown(around * Vector3.Lerp(Vector3.One, new(0.34f, 0.26f, 0.33f), closed) + sun) / open);
    }

    /// <summary>As <c>grade</c> in light.glsl.</summary>
    static Vector3 Shown(Vector3 lit)
    {
        var bright = Vector3.Max(lit - new Vector3(0.75f), Vector3.Zero);
        var shown = Vector3.SquareRoot(Vector3.Min(lit, new(0.75f)) + bright / (Vector3.One + 2.4f * bright));
        return Vector3.Lerp(new(Vector3.Dot(shown, new(0.3f, 0.55f, 0.15f))), shown, 1.12f);
    }

    /// <summary>
    /// From a pixel and its depth to a place around the eye: far from the world's middle numbers are too coarse.
    /// </summary>
    static Matrix4x4 FromPixels(View view, GpuTarget target)
    {
        Matrix4x4.Invert(Matrix4x4.CreateTranslation(view.Eye) * view.ToScreen, out var fromScreen);
        return Matrix4x4.CreateScale(2f / target.Width, 2f / target.Height, 2) * Matrix4x4.CreateTranslation(-1, -1, -1)
            * fromScreen;
    }
}
