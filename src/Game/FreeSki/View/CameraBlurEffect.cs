namespace SnowTown.FreeSki.View;

/// <summary>The speed blur of the main camera: all streams outwards from the point ahead, only the runner stays sharp.</summary>
public sealed class CameraBlurEffect : SceneComponent
{
    const float SecondsPerUnit = 20;
    const float MiddleOfHer = 1;   // metres above her feet

    static readonly PerRun<CameraBlurEffect?> _instance = new(() => null);

    readonly Material _material = new(Shader.Find("FX/BlurEffect")!);
    Camera _camera = null!;
    Tween _motion;
    float _way;   // seconds, while the game moves

    /// <summary>Made on the main camera when it is first needed.</summary>
    public static CameraBlurEffect Instance =>
        _instance.Value.OrNone() ?? (_instance.Value = Camera.Main!.Object.Add<CameraBlurEffect>());

    /// <summary>Shares of the picture.</summary>
    public Vector2 BlurCenter { set => _material.Set("_Center", new Vector4(value.X, value.Y, 0, 0)); }

    public SceneObject? Runner { get; set; }

    float BlurFactor
    {
        get;
        set
        {
            field = value;
            _material.Set("_Strength", value);
        }
    }

    public static void Release()
    {
        _instance.Value.OrNone()?.Destroy();
        _instance.Value = null;
    }

    public void ShowEffect(float targetfactor)
    {
        if (!_camera.Effects.Contains(_material))
            _camera.Effects.Add(_material);
        Ease(targetfactor);
    }

    /// <summary>Unseen it costs nothing.</summary>
    public void CloseEffect() => Ease(0).Then(() => _camera.Effects.Remove(_material));

    protected override void OnWake() => _camera = Object.Get<Camera>()!;
    protected override void OnLateFrame()
    {
        if (BlurFactor <= 0 || !Runner.Exists())
            return;
        _way += Clock.Delta;
        _material.Set("_Way", _way);
        var place = _camera.ToScreen(Runner!.Transform.Position + new Vector3(0, MiddleOfHer, 0));
        _material.Set("_Runner", new Vector4(place.X / Screen.Width, place.Y / Screen.Height, Screen.Width / Screen.Height, 1));
    }

    protected override void OnDestroyed() => _camera.Effects.Remove(_material);

    Tween Ease(float target)
    {
        _motion.Cancel();
        var seconds = MathF.Abs(BlurFactor - target) * SecondsPerUnit;
        return _motion = Tween.Value(Object, BlurFactor, target, seconds, value => BlurFactor = value);
    }
}
