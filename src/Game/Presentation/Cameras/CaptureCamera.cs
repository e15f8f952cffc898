namespace SnowTown.Presentation.Cameras;

/// <summary>Takes pictures of what a camera sees, as large as the screen, whenever it is asked to.</summary>
public sealed class CaptureCamera
{
    readonly Camera _original, _camera;
    readonly RenderTexture _texture = new(Screen.PixelWidth, Screen.PixelHeight);

    public CaptureCamera() : this(Camera.Main!)
    {
    }

    public CaptureCamera(Camera camera)
    {
        _original = camera;
        _camera = CameraUtils.CloneCamera(camera);
        (_camera.Enabled, _camera.Target) = (false, _texture);
    }

    public Texture Texture => _texture;

    public void Capture()
    {
        var canvases = SceneObject.FindAll<Canvas>().Where(canvas => canvas.Camera == _original).ToList();
        canvases.ForEach(canvas => canvas.Camera = _camera);
        _camera.Render();
        canvases.ForEach(canvas => canvas.Camera = _original);
    }
}

/// <summary>Shows its camera's finished picture, with the canvases before it, through a material.</summary>
[Needs(typeof(Camera))]
public sealed class ShaderProcessor : SceneComponent
{
    const float JustAfter = 0.001f;

    Camera? _lens;

    public Material? material;

    // A camera's own effects lie below its canvases, those of a later one that sees nothing itself above them.
    protected override void OnEnabled()
    {
        if (material == null)
            return;
        var depth = Object.Get<Camera>()!.Depth + JustAfter;
        _lens = Object.Child("Lens").Add<Camera>(lens => (lens.Layers, lens.Depth) = (0, depth));
        _lens.Effects.Add(material);
    }

    protected override void OnDisabled() => _lens?.Object.Destroy();
}
