using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>The few settings that passes switch.</summary>
static class GpuState
{
    /// <summary>How every pass finds things: solid, nearer things in front, seen from one side only.</summary>
    public static void Reset()
    {
        var gl = Gpu.Gl;
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(true);
        gl.ColorMask(true, true, true, true);
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.StencilTest);
        gl.Disable(EnableCap.PolygonOffsetFill);
        Samples(byAlpha: false);
        gl.Disable(EnableCap.ClipDistance0);
        gl.Enable(EnableCap.CullFace);
        gl.CullFace(TriangleFace.Back);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        Blend(Kiln.Blend.None);
    }

    /// <summary>
    /// Shaders give plain colours; what stays in the target is premultiplied. See-through things hide nothing behind them.
    /// </summary>
    public static void Blend(Blend blend)
    {
        var gl = Gpu.Gl;
        gl.DepthMask(blend == Kiln.Blend.None);
        if (blend == Kiln.Blend.None)
        {
            gl.Disable(EnableCap.Blend);
            return;
        }
        gl.Enable(EnableCap.Blend);
        if (blend == Kiln.Blend.Add)
            gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.One);
        else
            gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One,
                BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>For sources that are premultiplied already.</summary>
    public static void BlendPremultiplied()
    {
        Gpu.Gl.Enable(EnableCap.Blend);
        Gpu.Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>Alpha decides how many of a pixel's samples are covered.</summary>
    public static void Samples(bool byAlpha)
    {
        Switch(EnableCap.SampleAlphaToCoverage, byAlpha);
        Switch(EnableCap.SampleAlphaToOne, byAlpha);
    }

    static void Switch(EnableCap what, bool on)
    {
        if (on)
            Gpu.Gl.Enable(what);
        else
            Gpu.Gl.Disable(what);
    }
}
