using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>
/// Without a graphics card still things are drawn once and then copied, colours and depths, for as long as neither they nor the
/// camera move.
/// </summary>
/// <param name="softens">Blurs steps along the edges; the state of the passes must be the usual one.</param>
sealed class RestPicture(bool softens = false)
{
    GpuTarget? _picture;
    int _last, _kept;

    /// <summary>How far all still things are.</summary>
    public GpuTexture? Depth => _picture?.Depth;

    /// <summary>True when the target has everything now.</summary>
    public bool Show(int scene, GpuTarget target)
    {
        if (_kept != scene || !Fits(target))
            return false;
        if (Late.IsOn)
        {
            Draw();
            return true;
        }
        _picture!.CopyTo(target);
        target.BindAgain();
        return true;
    }

    /// <summary>Copying would wait until no pixels are under way.</summary>
    void Draw()
    {
        var program = GpuProgram.Read("rest", vertex: "shade");
        program.Use();
        program.Set("depths", TextureUnits.FirstLayer);
        _picture!.Texture.Bind(TextureUnits.Picture);
        _picture.Depth!.Bind(TextureUnits.FirstLayer);
        Gpu.Gl.DepthFunc(DepthFunction.Always);
        Gpu.Gl.Disable(EnableCap.CullFace);
        FullScreen.Draw();
        Gpu.Gl.Enable(EnableCap.CullFace);
        Gpu.Gl.DepthFunc(DepthFunction.Lequal);
    }

    bool Fits(GpuTarget target) => _picture != null && (_picture.Width, _picture.Height) == (target.Width, target.Height);

    /// <summary>Keeps what was drawn when the picture before showed the same.</summary>
    public void Keep(int scene, GpuTarget target)
    {
        var rests = scene == _last;
        _last = scene;
        if (!rests)
            return;
        if (!Fits(target))
        {
            _picture?.Free();
            _picture = new(target.Width, target.Height);
        }
        target.CopyTo(_picture!);
        if (softens)
        {
            var soft = new GpuTarget(target.Width, target.Height);   // what is often read mustn't have been drawn into
            soft.BindFlat();
            FullScreen.Lay(target.Texture, softens: true);
            soft.CopyTo(_picture!, ClearBufferMask.ColorBufferBit);
            soft.Free();
            Gpu.Gl.Enable(EnableCap.ScissorTest);
        }
        target.BindAgain();
        _kept = scene;
    }
}
