using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Draws what a camera sees of the scene, pass by pass.</summary>
sealed class ScenePainter
{
    const int FirstOnTop = 4000;

    readonly View _view = new(), _mirrored = new(), _canvas = new();
    readonly StillList _things = new(), _mirroredThings = new(), _one = new();
    readonly FigureList _figures = new();
    readonly FigurePainter _figurePainter;
    readonly ParticleList _particles = new();
    readonly LightBlock _light = new();
    GpuTarget? _mirror;
    int _pictures;

    public ScenePainter() => _figurePainter = new(_figures);

    /// <summary>Looks where everything is now; once before the cameras of a picture.</summary>
    public void Follow()
    {
        _pictures++;
        foreach (var renderer in Live.Meshes)
            if (renderer.Follow(_pictures))
                ShadowMap.StillThingsChanged();
        _figures.Follow();
    }

    /// <summary>After each step, when pictures show moments between steps.</summary>
    public void Remember() => _figures.Remember();

    /// <summary>Cameras that only carry canvases have none.</summary>
    public bool HasWork(Camera camera)
    {
        if (camera.Clear == Clear.Color)
            return true;
        foreach (var renderer in Live.Meshes)
            if (Shows(camera, renderer))
                return true;
        foreach (var renderer in Live.Skins)
            if (Shows(camera, renderer))
                return true;
        foreach (var renderer in Live.Particles)
            if (Shows(camera, renderer))
                return true;
        return false;
    }

    static bool Shows(Camera camera, Renderer renderer) => !renderer.IsOnCanvas && (camera.Layers >> renderer.Object.Layer & 1) != 0;

    public void Draw(Camera camera, GpuTarget target)
    {
        var (_, _, width, height) = target.Pixels(camera.Viewport);
        var light = camera.Light.OrNone() ?? Live.Light;
        _view.Look(camera, width, height);
        _figures.Collect(_view);
        _light.Describe(light, _view);
        _light.Send();
        light.Shadows.Draw(light, _view, _figures, _figurePainter);
        _light.Shadows(light.Shadows.ToStill, light.Shadows.ToMoving);
        _figures.AddContacts(_light);
        _light.Describe(light, _view);
        if (Live.Mirrors.Count > 0)
            DrawMirror(Live.Mirrors[^1], light, width, height, target.SampleCount);

        _light.Send();
        light.Shadows.Bind();
        _things.Collect(_view);
        target.Bind(camera.Viewport);
        Gpu.Gl.Enable(EnableCap.ScissorTest);
        Empty(camera);
        DrawScene(_view, _things, light, hasSky: camera.Clear == Clear.Color && !camera.Flat);
        _things.Draw(_view, ShaderPass.Color, StillList.SeeThrough, FirstOnTop);
        _particles.Draw(_view);
        _things.Draw(_view, ShaderPass.Color, FirstOnTop);
        GpuState.Reset();
    }

    static void Empty(Camera camera)
    {
        if (camera.Clear == Clear.Nothing)
            return;
        var color = camera.Background;
        Gpu.Gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        Gpu.Gl.Clear(camera.Clear == Clear.Color ? ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit : ClearBufferMask.DepthBufferBit);
    }

    /// <summary>Figures first, so that hidden walls cost nothing.</summary>
    void DrawScene(View view, StillList things, Lighting light, bool hasSky)
    {
        _figurePainter.DrawSolid(view);
        things.Draw(view, ShaderPass.Color, below: StillList.SeeThrough);
        _figurePainter.DrawOutlines(view, light.Outline);
        if (hasSky && light.SkyPicture.Exists())
            Sky.Draw(light, view);
        _figurePainter.DrawLate(view);
    }

    /// <summary>The world mirrored at the glass, seen by the same eye: every point of the glass finds its picture at its own spot of the screen.</summary>
    void DrawMirror(Mirror mirror, Lighting light, int width, int height, int samples)
    {
        var plane = mirror.Plane;
        if (Plane.DotCoordinate(plane, _view.Eye) <= 0)
            return;
        if (_mirror == null || (_mirror.Width, _mirror.Height, _mirror.SampleCount) != (width, height, samples))
        {
            _mirror?.Free();
            _mirror = new GpuTarget(width, height, samples);
        }
        _mirrored.LookInto(plane, _view);
        _light.Describe(light, _mirrored);
        _light.ClipAt(plane);
        _light.Send();
        light.Shadows.Bind();
        _mirroredThings.Collect(_mirrored);
        _figures.Collect(_mirrored);
        _mirror.Bind();
        Gpu.Gl.ClearColor(light.Haze.R, light.Haze.G, light.Haze.B, 1);
        Gpu.Gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        Gpu.Gl.Enable(EnableCap.ClipDistance0);
        Gpu.Gl.FrontFace(FrontFaceDirection.Ccw);
        DrawScene(_mirrored, _mirroredThings, light, hasSky: false);
        GpuState.Reset();
        _mirror.Finish();
        _mirror.Texture.Bind(TextureUnits.Mirror);
        _figures.Collect(_view);
        _light.Describe(light, _view);
    }

    /// <summary>Looks as a canvas does: with its camera, or straight ahead at a sheet ten metres high.</summary>
    public void BeginCanvases(Camera? camera)
    {
        var light = camera?.Light.OrNone() ?? Live.Light;
        light.Shadows.Prepare();
        if (camera == null)
            _canvas.LookAhead(Screen.Width / Screen.Height, Screen.PixelHeight);
        else
            _canvas.Look(camera, (int)(1000 * Aspect(camera)), 1000);
    }

    static float Aspect(Camera camera)
    {
        var whole = camera.Target is { } target ? target.Width / (float)target.Height : Screen.Width / Screen.Height;
        return whole * camera.Viewport.Width / camera.Viewport.Height;
    }

    /// <summary>A single thing over what the bound target shows already.</summary>
    public void DrawOnCanvas(Renderer renderer, Camera? camera)
    {
        GpuState.Reset();
        Gpu.Gl.Clear(ClearBufferMask.DepthBufferBit);
        var light = camera?.Light.OrNone() ?? Live.Light;
        _light.Shadows(default, default);
        _light.ClearContacts();
        _light.Describe(light, _canvas);
        _light.ClearHaze();
        _light.Send();
        light.Shadows.Bind();
        switch (renderer)
        {
            case MeshRenderer mesh:
                _one.CollectOne(mesh, _canvas);
                _one.Draw(_canvas, ShaderPass.Color);
                break;
            case SkinnedRenderer skin:
                if (_figures.CollectOne(skin))
                    _figurePainter.DrawSolid(_canvas);
                break;
            case Particles particles:
                _particles.Draw(particles, _canvas);
                break;
        }
    }
}
