using SDL;
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>
/// The picture being made. Scenes are drawn into a layer with smooth edges, perhaps with fewer pixels; as soon as widgets or
/// effects follow, the layer is laid on the sheet, which has the window's own pixels.
/// </summary>
sealed class PictureMaker
{
    /// <summary>Scenes look no better with more, on the finest screens either.</summary>
    const int MostLines = 1440;

    readonly List<Camera> _cameras = [];
    readonly QualityWatch _watch = new();
    GpuTarget? _sheet, _spare, _layer, _canvasTarget;
    bool _isShown = true;
    Rect _canvasPart;
    bool _layerIsOpen, _sheetIsEmpty;
    Rect _rough;   // the part of the layer that needs its edges softened
    int _drawnAt = -1;

    public int Calls { get; private set; }
    public int Triangles { get; private set; }

    static readonly Comparison<Camera> ByDepth = (a, b) => (a.Target == null, a.Depth).CompareTo((b.Target == null, b.Depth));

    public void Draw()
    {
        _watch.PictureBegins();
        Gpu.FreeLeft();
        DrawCount.Clear();
        Prepare();
        Graphics.Painter.Follow();
        _cameras.Clear();
        _cameras.AddRange(Live.Cameras);
        _cameras.Sort(ByDepth);
        foreach (var camera in _cameras)
        {
            if (camera.Target is not { } target)
                DrawOnSheet(camera);
            else if (Arrival.IsOver)
                DrawInto(target.Fit(), camera);
        }
        CloseLayer();
        DrawCanvases(null, _sheet!);
        (Calls, Triangles, _drawnAt) = (DrawCount.Calls, DrawCount.Triangles, Clock.Frame);
        _isShown = false;
        _watch.PictureEnds();
    }

    void Prepare()
    {
        var (width, height) = (Screen.PixelWidth, Screen.PixelHeight);
        if ((_sheet?.Width, _sheet?.Height) != (width, height))
            _isShown = true;   // the window has another shape now
        Fit(ref _sheet, width, height, 1);
        var share = Math.Min(GraphicsQuality.Resolution, MostLines / (float)height);
        Fit(ref _layer, (int)(width * share), (int)(height * share), GraphicsQuality.Samples);
        (_layerIsOpen, _sheetIsEmpty) = (false, true);
        GpuState.Reset();
    }

    static void Fit(ref GpuTarget? target, int width, int height, int samples)
    {
        if (target != null && (target.Width, target.Height, target.SampleCount) == (width, height, samples))
            return;
        target?.Free();
        target = new GpuTarget(width, height, samples);
    }

    void DrawOnSheet(Camera camera)
    {
        if (Graphics.Painter.HasWork(camera))
        {
            var isFirst = !_layerIsOpen;
            OpenLayer();
            var rough = Graphics.Painter.Draw(camera, _layer!);
            _rough = isFirst ? rough : new(0, 0, 1, 1);
        }
        if (camera.Effects.Count > 0)
        {
            CloseLayer();
            Apply(camera.Effects, ref _sheet!, ref _spare);
        }
        if (CanvasDrawer.Shows(camera))
        {
            CloseLayer();
            DrawCanvases(camera, _sheet!);
        }
    }

    void OpenLayer()
    {
        if (_layerIsOpen)
            return;
        (_layerIsOpen, _rough) = (true, new(0, 0, 1, 1));
        _layer!.Bind();
        Gpu.Gl.ClearColor(0, 0, 0, 0);
        Gpu.Gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    void CloseLayer()
    {
        if (_sheetIsEmpty)
            ClearSheet();
        if (!_layerIsOpen)
            return;
        _layerIsOpen = false;
        _layer!.Finish();
        _sheet!.Bind();
        var isWhole = _rough is { Width: >= 1, Height: >= 1 };
        FullScreen.Lay(_layer.Texture, softens: GraphicsQuality.IsSimple && isWhole, enlarges: true);
        if (!GraphicsQuality.IsSimple || isWhole || _rough.Width <= 0)
            return;
        var (x, y, width, height) = _sheet.Pixels(_rough);
        Gpu.Gl.Enable(EnableCap.ScissorTest);
        Gpu.Gl.Scissor(x, y, (uint)width, (uint)height);
        FullScreen.Lay(_layer.Texture, softens: true, enlarges: true);
    }

    void ClearSheet()
    {
        if (Late.IsOn)
        {
            ShowLast();   // the sheet still has the picture before
            Late.Keep();
        }
        _sheetIsEmpty = false;
        _sheet!.Bind();
        Gpu.Gl.ClearColor(0, 0, 0, 1);
        Gpu.Gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    void DrawCanvases(Camera? camera, GpuTarget target)
    {
        Graphics.Painter.OnCanvas.Look(camera);
        (_canvasTarget, _canvasPart) = (target, camera?.Viewport ?? new(0, 0, 1, 1));
        target.Bind(_canvasPart);
        Gpu.Gl.Disable(EnableCap.DepthTest);
        Gpu.Gl.Disable(EnableCap.CullFace);
        GpuState.BlendPremultiplied();
        CanvasDrawer.Draw(camera);
        GpuState.Reset();
    }

    /// <summary>
    /// A thing among widgets. The sheet has no smooth edges, so meshes and figures take the way over the layer.
    /// </summary>
    public void DrawWithin(Renderer renderer, Camera? camera)
    {
        if (renderer is Particles || _canvasTarget != _sheet)
        {
            Graphics.Painter.OnCanvas.Draw(renderer, camera);
            return;
        }
        OpenLayer();
        _layer!.Bind(_canvasPart);
        Graphics.Painter.OnCanvas.Draw(renderer, camera);
        CloseLayer();
        _sheet!.Bind(_canvasPart);
    }

    /// <summary>Everything that one camera shows, into a target of its own.</summary>
    public void DrawInto(GpuTarget target, Camera camera)
    {
        GpuState.Reset();
        Graphics.Painter.Draw(camera, target);
        if (CanvasDrawer.Shows(camera))
            DrawCanvases(camera, target);
        target.Finish();
        target.Renew();
    }

    /// <summary>Makes a picture of this camera alone, for a capture in the middle of a frame.</summary>
    public void DrawAlone(Camera camera)
    {
        ShowLast();
        Prepare();
        DrawOnSheet(camera);
        CloseLayer();
        _drawnAt = Clock.Frame;
    }

    static void Apply(List<Material> effects, ref GpuTarget sheet, ref GpuTarget? spare)
    {
        foreach (var effect in effects)
        {
            Fit(ref spare, sheet.Width, sheet.Height, 1);
            spare!.Bind();
            FullScreen.Draw(effect, sheet.Texture);
            (sheet, spare) = (spare, sheet);
        }
        GpuState.Reset();
    }

    /// <summary>Frames that nobody drew are drawn now.</summary>
    public Texture Capture()
    {
        if (_drawnAt != Clock.Frame)
            Draw();
        return RenderTexture.Copy(_sheet!);
    }

    /// <summary>A picture that waits to be shown.</summary>
    public void ShowLast()
    {
        if (!_isShown)
            Show();
    }

    /// <summary>Into the window, with bars where its shape doesn't fit.</summary>
    public unsafe void Show()
    {
        _isShown = true;
        var (x, y, width, height) = Window.Picture;
        Gpu.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        Gpu.Gl.ClearColor(0, 0, 0, 1);
        Gpu.Gl.Clear(ClearBufferMask.ColorBufferBit);
        _sheet!.ToWindow(x, y, width, height);
        SDL3.SDL_GL_SwapWindow(Gpu.Window);
        _watch.PictureShown();
    }
}
