using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Draws what a camera sees of the scene, pass by pass.</summary>
sealed class ScenePainter
{
    const int FirstOnTop = 4000;

    readonly View _view = new(), _mirrored = new();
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
        var part = camera.Viewport;
        var (x, y) = ((int)(part.X * target.Width), (int)(part.Y * target.Height));
        var (width, height) = (Math.Max(1, (int)(part.Width * target.Width)), Math.Max(1, (int)(part.Height * target.Height)));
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
        target.Bind();
        Gpu.Gl.Viewport(x, y, (uint)width, (uint)height);
        Gpu.Gl.Scissor(x, y, (uint)width, (uint)height);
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

    /// <summary>A single thing, drawn into the bound target.</summary>
    public void DrawOne(Renderer renderer, Camera? camera, Matrix4x4 toScreen)
    {
        GpuState.Reset();
        if (renderer is MeshRenderer mesh)
        {
            mesh.Follow(_pictures);
            _one.CollectOne(mesh, _view);
            _one.Draw(_view, ShaderPass.Color);
        }
    }
}
