namespace SnowTown.SkiJump.Cameras;

/// <summary>
/// Carries the camera while it is enabled. It changes the offset from which its object looks at the jumper, and the lens.
/// </summary>
public class JumpCameraGuide : SceneComponent
{
    /// <summary>Seconds.</summary>
    public float _duration = 1;
    public Ease _tweenType = Ease.Linear;

    /// <summary>Degrees at the start and at the end. Without them the lens stays as it is.</summary>
    public (float From, float To)? _lens;

    /// <summary>For cameras that stand still: so many metres of the picture's height, however far she is.</summary>
    public (float From, float To)? _height;

    ObjectOffsetLook? _look;
    RigLens? _rigLens;
    float _share;

    protected override void OnWake()
    {
        (_look, _rigLens) = (Object.Get<ObjectOffsetLook>(), Object.Get<RigLens>());
        if (_look != null)
            InitFollow(_look);
    }

    protected override void OnEnabled()
    {
        if (_look != null)
            StartFollow(_look);
    }

    protected override void OnDisabled()
    {
        if (_look != null && !IsDestroyed)
            StopFollow(_look);
    }

    protected override void OnFrame()
    {
        if (_look is not { Enabled: true })
            return;
        UpdateFollow(_look);
        ShowLens(_share);
    }

    protected virtual void InitFollow(ObjectOffsetLook look) { }
    protected virtual void UpdateFollow(ObjectOffsetLook look) { }

    protected virtual void StartFollow(ObjectOffsetLook look)
    {
        look.Enabled = true;
        ShowLens(0);
    }

    protected virtual void StopFollow(ObjectOffsetLook look) => look.Enabled = false;

    protected void ShowLens(float share)
    {
        _share = share;
        if (_rigLens == null)
            return;
        if (_lens is var (from, to))
            _rigLens.Degrees = float.Lerp(from, to, share);
        else if (_height is var (first, last) && _look?.Target is { } target)
            _rigLens.Degrees = 2 * float.RadiansToDegrees(
                MathF.Atan(float.Lerp(first, last, share) / 2 / Vector3.Distance(Transform.Position, target.Position)));
    }
}

/// <summary>Its offset changes over time, and begins anew whenever it is enabled.</summary>
public abstract class JumpCameraGuideAnimated : JumpCameraGuide
{
    protected Vector3 _initOffset, _offset;

    protected override void InitFollow(ObjectOffsetLook look) => _initOffset = _offset = look.Offset;

    protected override void StartFollow(ObjectOffsetLook look)
    {
        look.Offset = _offset = _initOffset;
        base.StartFollow(look);
        Tween.Cancel(Object);
        Tween.Value(Object, 0, 1, _duration, share =>
        {
            _offset = OffsetAt(share);
            ShowLens(share);
        }).With(_tweenType);
    }

    protected override void UpdateFollow(ObjectOffsetLook look) => look.Offset = _offset;

    protected abstract Vector3 OffsetAt(float share);
}

public sealed class JumpCameraGuideMove : JumpCameraGuideAnimated
{
    public Vector3 _toOffset = Vector3.UnitZ;

    protected override Vector3 OffsetAt(float share) => Vector3.Lerp(_initOffset, _toOffset, share);
}

/// <summary>Round the jumper, at the same height.</summary>
public sealed class JumpCameraGuideRotate : JumpCameraGuideAnimated
{
    /// <summary>Degrees.</summary>
    public float _rotateAngle = 90;

    float _initOffsetLength, _initAngle;

    protected override void InitFollow(ObjectOffsetLook look)
    {
        base.InitFollow(look);
        _initOffsetLength = new Vector2(_initOffset.X, _initOffset.Z).Length();
        _initAngle = MathF.Atan2(_initOffset.Z, _initOffset.X);
    }

    protected override Vector3 OffsetAt(float share)
    {
        var (sin, cos) = MathF.SinCos(_initAngle + float.DegreesToRadians(_rotateAngle) * share);
        return new(_initOffsetLength * cos, _initOffset.Y, _initOffsetLength * sin);
    }
}

/// <summary>Nearer or farther.</summary>
public sealed class JumpCameraGuideZoom : JumpCameraGuideAnimated
{
    public float _zoomFactor = 0.5f;

    protected override Vector3 OffsetAt(float share) => _initOffset * float.Lerp(1, _zoomFactor, share);
}
