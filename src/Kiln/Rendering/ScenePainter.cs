using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Draws what a camera sees of the scene, pass by pass.</summary>
sealed class ScenePainter
{
    const int FirstOnTop = 4000;

    readonly View _view = new();
    readonly StillList _things = new();
    readonly FigureList _figures = new();
    readonly FigurePainter _figurePainter;
    readonly ParticleList _particles = new();
    readonly LightBlock _light = new();
    readonly MirrorPainter _mirror;
    int _pictures;

    public ScenePainter()
    {
        _figurePainter = new(_figures);
        _mirror = new(this, _figures, _light);
        OnCanvas = new(_figures, _figurePainter, _particles, _light);
    }

    /// <summary>Things that stand among widgets.</summary>
    public CanvasThings OnCanvas { get; }

    /// <summary>Looks where everything is now; once before the cameras of a picture.</summary>
    /// <param name="waits">For outfits that other threads still prepare: there is no later picture that would show them.</param>
    public void Follow(bool waits = false)
    {
        _pictures++;
        foreach (var renderer in Live.Meshes)
            if (renderer.Follow(_pictures))
                ShadowMap.StillThingsChanged();
        _figures.Follow(waits);
    }

    public bool IsComplete => _figures.IsComplete;

    /// <summary>After each step, when pictures show moments between steps.</summary>
    public void Remember() => _figures.Remember();

    /// <summary>Cameras that only carry canvases have none.</summary>
    public bool HasWork(Camera camera)
    {
        if (camera.Layers == 0)
            return false;   // covered for now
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

    static bool Shows(Camera camera, Renderer renderer) =>
        !renderer.IsOnCanvas && (camera.Layers >> renderer.Object.Layer & 1) != 0;

    /// <returns>The part whose edges still have steps when there are no samples.</returns>
    public Rect Draw(Camera camera, GpuTarget target)
    {
        var (x, y, width, height) = target.Pixels(camera.Viewport);
        var light = camera.Light.OrNone() ?? Live.Light;
        _view.Look(camera, width, height);
        _view.Origin = new(x, y);
        _figures.Collect(_view);
        _light.Describe(light, _view);
        _light.Send();
        light.Shadows.Draw(light, _view, _figures, _figurePainter);
        _light.Shadows(light.Shadows.ToStill, light.Shadows.ToMoving);
        _figures.AddContacts(_light);
        _light.Describe(light, _view);
        if (Live.Mirrors.Count > 0)
            _mirror.Draw(Live.Mirrors[^1], light, _view, width, height, target.SampleCount);

        _light.Send();
        light.Shadows.Bind();
        _things.Collect(_view);
        target.Bind(camera.Viewport);
        Gpu.Gl.Enable(EnableCap.ScissorTest);
        Empty(camera);
        var rests = DrawScene(_view, _things, light, camera.Clear == Clear.Color && !camera.Flat, target, camera.Rest,
            light.Shadows.Casters);
        _things.Draw(_view, ShaderPass.Color, StillList.SeeThrough, FirstOnTop);
        _particles.Draw(_view);
        _things.Draw(_view, ShaderPass.Color, FirstOnTop);
        GpuState.Reset();
        return !rests ? new(0, 0, 1, 1) : _figures.Seen.Count > 0 ? _view.PartOf(_figures.Around(_view), default) : default;
    }

    static void Empty(Camera camera)
    {
        if (camera.Clear == Clear.Nothing)
            return;
        var color = camera.Background;
        Gpu.Gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        Gpu.Gl.Clear(camera.Clear == Clear.Color
            ? ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit
            : ClearBufferMask.DepthBufferBit);
    }

    /// <summary>Figures first, so that hidden walls cost nothing. True when the still things were there already.</summary>
    /// <param name="casters">What throws moving shadows. None in a mirror: without a graphics card it shows neither them nor
    /// outlines.</param>
    public bool DrawScene(View view, StillList things, Lighting light, bool hasSky, GpuTarget target, RestPicture rest,
        List<Ball>? casters)
    {
        if (GraphicsQuality.IsSimple)
            return DrawSimple(view, things, light, hasSky, target, rest, casters);
        _figurePainter.DrawSolid(view);
        things.Draw(view, ShaderPass.Color, below: StillList.SeeThrough);
        _figurePainter.DrawOutlines(view, light.Outline * GraphicsQuality.Outline);
        if (hasSky && light.SkyPicture.Exists())
            Sky.Draw(light, view);
        return false;
    }

    /// <summary>
    /// Without a graphics card still things come first, since a copy of them is cheaper than any pixel that a figure hides.
    /// Shadows of what moves are laid over them.
    /// </summary>
    bool DrawSimple(View view, StillList things, Lighting light, bool hasSky, GpuTarget target, RestPicture rest,
        List<Ball>? casters)
    {
        var seesSky = hasSky && light.SkyPicture.Exists();
        if (!things.HasResting && !seesSky)
        {
            // a portrait: no picture to keep, nothing to throw shadows on
            things.Draw(view, ShaderPass.Color, below: StillList.SeeThrough);
            DrawFigures(view, light, casters);
            return true;
        }
        var scene = HashCode.Combine(things.Resting(), view.ToScreen, light.Mark, hasSky);
        var rests = rest.Show(scene, target);
        if (!rests)
        {
            things.Draw(view, ShaderPass.Color, below: StillList.SeeThrough, moving: false);
            if (seesSky)
                Sky.Draw(light, view);
            rest.Keep(scene, target);
        }
        var readsRest = rests && Late.IsOn;   // the target's own depths would have to be waited for
        if (!readsRest)
            things.Draw(view, ShaderPass.Color, below: StillList.SeeThrough, moving: true);
        if (casters != null)
            MovingShade.Draw(view, light, casters, target, readsRest ? rest.Depth! : target.Depth!);
        if (readsRest)
            things.Draw(view, ShaderPass.Color, below: StillList.SeeThrough, moving: true);
        else if (casters != null)
            things.DrawMirrors(view);   // or a shadow would flash there whenever the kept picture is made anew
        DrawFigures(view, light, casters);
        return rests;
    }

    void DrawFigures(View view, Lighting light, List<Ball>? casters)
    {
        _figurePainter.DrawSolid(view);
        if (casters != null)
            _figurePainter.DrawOutlines(view, light.Outline * GraphicsQuality.Outline);
        _figurePainter.DrawLate(view);
    }
}
