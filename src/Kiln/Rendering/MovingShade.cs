using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Lays the shadows of what moves over a picture of still things, only where they can fall.</summary>
static class MovingShade
{
    /// <summary>Pixels that one thing's shadow can reach.</summary>
    readonly record struct Part(int X, int Y, int Right, int Top)
    {
        public bool Overlaps(in Part other) => X < other.Right && other.X < Right && Y < other.Top && other.Y < Top;

        public Part With(in Part other) =>
            new(Math.Min(X, other.X), Math.Min(Y, other.Y), Math.Max(Right, other.Right), Math.Max(Top, other.Top));
    }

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
        Span<Part> parts = stackalloc Part[casters.Count];
        for (var i = 0; i < parts.Length; i++)
        {
            var (x, y, width, height) = target.Pixels(view.PartOf(casters[i], light.ToSun));
            parts[i] = new(x, y, x + width, y + height);
        }
        foreach (var part in Apart(parts))
        {
            gl.Scissor(part.X, part.Y, (uint)(part.Right - part.X), (uint)(part.Top - part.Y));
            FullScreen.Draw();
        }
        gl.Scissor(0, 0, (uint)target.Width, (uint)target.Height);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        GpuState.Blend(Blend.None);
        target.BindAgain();
    }

    /// <summary>Parts that overlap become one: each pixel is darkened once, however many things lie close together.</summary>
    static ReadOnlySpan<Part> Apart(Span<Part> parts)
    {
        var count = 0;
        foreach (var part in parts)
        {
            var whole = part;
            for (var i = 0; i < count; i++)
                if (parts[i].Overlaps(whole))
                {
                    whole = whole.With(parts[i]);
                    parts[i] = parts[--count];
                    i = -1;   // larger now, it may reach those before
                }
            parts[count++] = whole;
        }
        return parts[..count];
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
