using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>
/// The world mirrored at a glass, seen by the same eye: every point of the glass finds its picture at its own spot of the screen.
/// </summary>
sealed class MirrorPainter(ScenePainter scene, FigureList figures, LightBlock block)
{
    readonly View _view = new();
    readonly StillList _things = new();
    readonly RestPicture _rest = new();
    GpuTarget? _target;
    Matrix4x4 _seenFrom;
    bool _isNew;

    public void Draw(Mirror mirror, Lighting light, View from, int width, int height, int samples)
    {
        var plane = mirror.Plane;
        var glass = mirror.Glass.OrNone();
        if (Plane.DotCoordinate(plane, from.Eye) <= 0 || (glass != null && !from.Sees(glass.WorldBall)))
            return;
        Fit(width, height, samples);
        if (ShowsItAgain(from))
            return;
        _view.LookInto(plane, from);
        block.Describe(light, _view);
        block.ClipAt(plane);
        block.Send();
        light.Shadows.Bind();
        _things.Collect(_view);
        figures.Collect(_view);
        _target!.Bind();
        if (glass != null)
            Cut(from, glass.WorldBall);
        Gpu.Gl.ClearColor(light.Haze.R, light.Haze.G, light.Haze.B, 1);
        Gpu.Gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        Gpu.Gl.Enable(EnableCap.ClipDistance0);
        Gpu.Gl.FrontFace(FrontFaceDirection.Ccw);
        scene.DrawScene(_view, _things, light, hasSky: false, _target, _rest, casters: null);
        GpuState.Reset();
        _target.Finish();
        _target.Renew();
        _target.Ready.Bind(TextureUnits.Mirror);
        figures.Collect(from);
        block.Describe(light, from);
    }

    /// <summary>In windows without a graphics card every other picture is enough, as long as the eye rests.</summary>
    bool ShowsItAgain(View from)
    {
        _isNew = !_isNew || _seenFrom != from.ToScreen || !GraphicsQuality.IsSimple || !Window.IsOpen;
        _seenFrom = from.ToScreen;
        if (!_isNew)
            _target!.Ready.Bind(TextureUnits.Mirror);
        return !_isNew;
    }

    void Fit(int width, int height, int samples)
    {
        if (_target != null && (_target.Width, _target.Height, _target.SampleCount) == (width, height, samples))
            return;
        _target?.Free();
        _target = new GpuTarget(width, height, samples);
        _isNew = false;
    }

    /// <summary>Draws no more than the part of the screen in which the glass is.</summary>
    void Cut(View from, in Ball glass)
    {
        var middle = Vector4.Transform(new Vector4(glass.Center, 1), from.ToScreen);
        var near = from.Flat ? 1 : middle.W - glass.Radius;
        if (near <= 0)
            return;
        var reach = glass.Radius / (near * from.Pixel);
        var (x, y) = ((middle.X / middle.W + 1) / 2 * _target!.Width, (middle.Y / middle.W + 1) / 2 * _target.Height);
        Gpu.Gl.Enable(EnableCap.ScissorTest);
        Gpu.Gl.Scissor((int)(x - reach), (int)(y - reach), (uint)(2 * reach) + 1, (uint)(2 * reach) + 1);
    }
}
