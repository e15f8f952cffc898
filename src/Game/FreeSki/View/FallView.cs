namespace SnowTown.FreeSki.View;

/// <summary>When she tumbles, the camera comes round to see her face, and goes back behind her for the next try.</summary>
public sealed class FallView : SceneComponent
{
    const float There = 0.55f, Back = 0.6f;   // seconds
    const float Bend = 2.7f;                  // metres that it keeps away from her on its way
    const float NearBehind = 0.2f, NearBeside = 2.2f;   // coins that hang before the lens aren't seen
    const float ClearAround = 1.1f;           // metres round the line from the eye to her
    const float CoinRadius = 0.8f;
    static readonly Vector3 Before = new(2.5f, 1.7f, 2.9f), Beside = new(3.7f, 1.6f, 0.3f), LookAt = new(0, 0.75f, 0.2f);

    Camera _camera = null!;
    SceneObject? _girl;   // also while the camera goes back
    float _share;
    bool _isOn, _isOver;
    Vector3 _from;
    (Vector3 Eye, Vector3 Target) _view;

    /// <summary>What she ran into mustn't stand before her.</summary>
    public void Show(SceneObject girl, bool isBig)
    {
        (_girl, _isOn) = (girl, true);
        var side = girl.Transform.Position.X > 0 ? -1 : 1;   // over the free side of the track
        _from = (isBig ? Beside : Before) * new Vector3(side, 1, 1);
    }

    public void End() => _isOn = false;

    /// <summary>The run is over: behind her score no coin shall hang.</summary>
    public void EndRun() => (_girl, _isOn, _isOver) = (null, false, true);

    /// <summary>Whatever hangs there would hide her, or be cut through by the edge of what is seen.</summary>
    public bool IsBeforeHer(Vector3 place)
    {
        if (!_girl.Exists())
            return _isOver;
        var eye = Transform.Position;
        if (Vector3.Dot(place - eye, Transform.Forward) < _camera.Near + CoinRadius)
            return true;
        var line = _girl!.Transform.Position + LookAt - eye;
        var share = Math.Clamp(Vector3.Dot(place - eye, line) / line.LengthSquared(), 0, 1);
        return Vector3.Distance(place, eye + line * share) < ClearAround;
    }

    protected override void OnWake() => _camera = Object.Get<Camera>()!;

    protected override void OnLateFrame()
    {
        var isOn = _isOn && _girl.Exists();
        if (!isOn && _share <= 0)
        {
            _girl = null;
            return;
        }
        _share = Math.Clamp(_share + (isOn ? Clock.Delta / There : -Clock.Delta / Back), 0, 1);
        Transform.LocalPosition = FreeStyleSceneManager.cameraStartPos;
        Transform.LocalAngles = FreeStyleSceneManager.cameraStartRotate;
        if (isOn)
            _view = (_girl!.Transform.Position + _from, _girl.Transform.Position + LookAt);
        _camera.Near = float.Lerp(NearBehind, NearBeside, _share);
        Blend(Ease.InOutSine.At(_share));
    }

    void Blend(float share)
    {
        var (place, turn) = (Transform.Position, Transform.Rotation);
        Transform.Position = _view.Eye;
        Transform.LookAt(_view.Target);
        Transform.Rotation = Quaternion.Slerp(turn, Transform.Rotation, share);
        var aside = MathF.Sign(_from.X) * Bend * MathF.Sin(share * MathF.PI);
        Transform.Position = Vector3.Lerp(place, _view.Eye, share) + Vector3.UnitX * aside;
    }
}
