namespace SnowTown.FreeSki.View;

/// <summary>
/// What makes speed felt: the view opens when she is fast, leans into her turns, dips when she lands and shakes when she hits
/// something. It reads all of it from how she moves.
/// </summary>
public sealed class CameraBreath : SceneComponent
{
    const float OpeningAtRest = 46, OpeningPerSpeed = 0.35f, WidestOpening = 58;   // degrees
    const float OpeningRate = 2.5f;
    const float OpeningPerGasp = 16, GaspFades = 2.4f;
    const float Down = 6.8f;                                                      // degrees: she is seen with her skis
    const float RollPerSpeed = 0.22f, RollRate = 7;                               // degrees for each metre a second sideways
    const float DipPerSpeed = 0.055f, DipSpring = 160, DipDamping = 15;
    const float HardStop = 5;                                                     // metres a second lost in one step
    const float ShakeFades = 5, ShakeReach = 0.1f;
    const float RigAbove = 3.05f, RisesAlong = 0.5f, RiseRate = 9;   // metres; of her jumps, or her head leaves the picture
    const float SwayReach = 0.03f, SwayPerSecond = 2.1f;

    Vector3 _place, _speed;
    float _roll, _dip, _dipSpeed, _shake, _gasp, _way, _rise;

    public Camera Camera { get; set; } = null!;
    public SceneObject? Runner { get; set; }

    /// <summary>That was close!</summary>
    public void Gasp() => _gasp = 1;

    protected override void OnWake() => Transform.LocalAngles = new(Down, 0, 0);

    protected override void OnFrame()
    {
        if (Clock.Delta <= 0 || !Runner.Exists())
            return;
        Feel();
        Open();
        Move();
    }

    void Feel()
    {
        var place = Runner!.Transform.Position;
        var speed = (place - _place) / Clock.Delta;
        _place = place;
        if (speed.Length() > 100)   // she was put somewhere else
            return;
        if (_speed.Y < -4 && speed.Y > -1)
            _dipSpeed += _speed.Y * DipPerSpeed * 10;
        if (_speed.Z - speed.Z > HardStop)
            _shake = 1;
        _speed = speed;
    }

    void Open()
    {
        _gasp = MathF.Max(0, _gasp - GaspFades * Clock.Delta);
        var opening = MathF.Min(OpeningAtRest + MathF.Max(_speed.Z, 0) * OpeningPerSpeed, WidestOpening) + _gasp * OpeningPerGasp;
        Camera.FieldOfView += (opening - Camera.FieldOfView) * MathF.Min(1, OpeningRate * Clock.Delta);
    }

    void Move()
    {
        _roll += (-_speed.X * RollPerSpeed - _roll) * MathF.Min(1, RollRate * Clock.Delta);
        _dipSpeed += (-_dip * DipSpring - _dipSpeed * DipDamping) * Clock.Delta;
        _dip += _dipSpeed * Clock.Delta;
        _shake = MathF.Max(0, _shake - ShakeFades * Clock.Delta * MathF.Max(_shake, 0.2f));
        _way += Clock.Delta;
        var jump = MathF.Max(0, _place.Y + RigAbove - Transform.Parent!.Position.Y);
        _rise += (jump * RisesAlong - _rise) * MathF.Min(1, RiseRate * Clock.Delta);
        var sway = SwayReach * MathF.Min(_speed.Z / 15, 1);
        Transform.LocalPosition = new(
            MathF.Sin(_way * SwayPerSecond) * sway + MathF.Sin(_way * 71) * _shake * ShakeReach,
            _rise + _dip + MathF.Sin(_way * SwayPerSecond * 2) * sway * 0.5f + MathF.Sin(_way * 83) * _shake * ShakeReach,
            0);
        Transform.LocalAngles = new(Down, 0, _roll + MathF.Sin(_way * 59) * _shake * 0.8f);
    }
}
