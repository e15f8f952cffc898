using SnowTown.Shell.Following;

namespace SnowTown.SkiJump;

/// <summary>Carries the camera while it is enabled. It changes the offset from which its object looks at the jumper, and the lens.</summary>
public class JumpCameraGuide : SceneComponent
{
    /// <summary>Seconds.</summary>
    public float _duration = 1;
    public Ease _tweenType = Ease.Linear;

    /// <summary>Degrees at the start and at the end. Without them the lens stays as it is.</summary>
    public (float From, float To)? _lens;

    ObjectOffsetLook? _look;
    RigLens? _rigLens;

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
        if (_look is { Enabled: true })
            UpdateFollow(_look);
    }

    protected virtual void InitFollow(ObjectOffsetLook look) { }
    protected virtual void UpdateFollow(ObjectOffsetLook look) { }

    protected virtual void StartFollow(ObjectOffsetLook look)
    {
        ShowLens(0);
        look.Enabled = true;
    }

    protected virtual void StopFollow(ObjectOffsetLook look) => look.Enabled = false;

    protected void ShowLens(float share)
    {
        if (_lens is var (from, to) && _rigLens != null)
            _rigLens.Degrees = float.Lerp(from, to, share);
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
