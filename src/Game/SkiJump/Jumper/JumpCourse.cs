using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Jumper;

/// <summary>
/// One jump by its rules, from the push-off to the stop. It knows neither the girl nor sounds, so the simulator jumps by the same
/// rules as the game.
/// </summary>
public sealed class JumpCourse(JumpLesson lesson)
{
    const int Miss = 100;
    const float Leap = 100, LeapSeconds = 0.3f;   // the push upwards
    const float StopSeconds = 2, StopsAtOnceBelow = 10;
    const float LongestFlight = 15;

    // She holds her breath on the table, and for a blink when she touches down. Her time alone is slow, so she flies as far.
    const float TableTime = 0.4f, TableTimeComes = 14, TouchDownTime = 0.12f, TimeComesBack = 9;

    // Down, and back up the hill.
    static readonly Vector3 TakeOffFall = new(0, -5, -3), BalanceFall = new(0, -10, -6);

    readonly JumpMotion _motion = new();
    readonly JumpBalance _balance = new();
    GLDJumpConfigData _config = null!;
    JumpHill _hill = null!;
    float _takeOffRemainingTime;
    float _stopStartVelocity, _stopRemainingTime;

    public JumpSingleInfo Info { get; private set; } = new();

    /// <summary>Degrees a second, faster every second.</summary>
    public float WindPower { get; set; }
    public bool IsSpeedingUp { get; set; }

    /// <summary>How fast her own time goes.</summary>
    public float TimeScale { get; private set; } = 1;

    public Vector3 Position => _motion.Position;

    /// <summary>Along her way, and in the air tilted.</summary>
    public Quaternion Rotation =>
        _motion.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(_balance.Angle));

    public void Begin(JumpHill hill, GLDJumpConfigData config)
    {
        (_hill, _config, Info) = (hill, config, new());
        (_takeOffRemainingTime, TimeScale, IsSpeedingUp) = (0, 1, false);
        _motion.Begin(hill);
        _balance.Begin();
    }

    public void Start() => _motion.Velocity = _hill.StartVelocity;

    public void AdjustBalance(bool continuously)
    {
        _balance.Push(continuously);
        lesson.SetBalanceShowed();
    }

    /// <summary>She is told how to keep steady, and nothing pulls at her meanwhile.</summary>
    public void ShowBalance()
    {
        lesson.SetBalanceShowed();
        _balance.CalmWind();
    }

    /// <summary>How well a jump would be timed now.</summary>
    public int TakeOffFactor => _hill.GetTakingOffAreaOffsetFactor(_motion.Position);

    /// <summary>The tap on the table; too early or too late, she only slips off its end.</summary>
    public RoleStatus TakeOff()
    {
        _takeOffRemainingTime = LeapSeconds;
        Info.TakingOffFactor = TakeOffFactor;
        return Math.Abs(Info.TakingOffFactor) < Miss ? RoleStatus.TakingOff : RoleStatus.MissingTakeOff;
    }

    /// <summary>The landing is over: what speed is left goes into one last turn.</summary>
    public RoleStatus Stop()
    {
        if (_motion.Velocity < StopsAtOnceBelow)
            return RoleStatus.End;
        (_stopStartVelocity, _stopRemainingTime, _motion.Acceleration) = (_motion.Velocity, StopSeconds, Vector3.Zero);
        return RoleStatus.Ending;
    }

    /// <summary>The status that follows; mostly the same.</summary>
    public RoleStatus Step(RoleStatus status, float seconds)
    {
        SlowDown(status, seconds);
        seconds *= TimeScale;
        _motion.Step(seconds, Push(status));
        if (status == RoleStatus.Flying)
            Tilt(seconds);
        return Next(status, seconds);
    }

    void SlowDown(RoleStatus status, float seconds)
    {
        var (goal, rate) = status == RoleStatus.PreparingTakingOff ? (TableTime, TableTimeComes) : (1, TimeComesBack);
        TimeScale += (goal - TimeScale) * Math.Min(1, rate * seconds);
    }

    Vector3 Push(RoleStatus status) => status switch
    {
        RoleStatus.TakingOff when _takeOffRemainingTime > 0 => new(0, Leap, 0),
        RoleStatus.Running when IsSpeedingUp => _motion.Direction * _hill.SpeedUpAcceleration,
        _ => Vector3.Zero,
    };

    void Tilt(float seconds)
    {
        _balance.Step(seconds, WindPower);
        if (lesson.IsActive)
            _balance.Limit(JumpLesson.LeastTilt, JumpLesson.MostTilt);
    }

    RoleStatus Next(RoleStatus status, float seconds)
    {
        switch (status)
        {
            case RoleStatus.Running or RoleStatus.PreparingTakingOff when !_motion.IsOnSurface:
                Info.TakingOffFactor = Miss;
                return MissTakeOff();
            case RoleStatus.MissingTakeOff when !_motion.IsOnSurface:
                return MissTakeOff();
            case RoleStatus.TakingOff:
                _takeOffRemainingTime -= seconds;
                return _motion.IsOnSurface || _takeOffRemainingTime > 0 ? status : Fly();
            case RoleStatus.Flying or RoleStatus.Falling:
                Measure(seconds);
                return IsDown ? Land() : status == RoleStatus.Flying ? Fall() : status;
            case RoleStatus.Ending:
                _stopRemainingTime -= seconds;
                _motion.Velocity = _stopStartVelocity * Math.Clamp(_stopRemainingTime / StopSeconds, 0, 1);
                return _stopRemainingTime > 0 ? status : RoleStatus.End;
            default:
                return status;
        }
    }

    bool IsDown => _motion.IsOnSurface && !_motion.Part!.ShouldCloseSurface || _motion.IsLost || Info.FlyingTime > LongestFlight;

    void Measure(float seconds)
    {
        Info.FlyingPos = _motion.Position.Z;
        Info.FlyingTime += seconds;
        if (MathF.Abs(Info.BalanceAngle) <= _config.MaxStrayAngle)
            Info.BalanceTime += seconds;
        Info.BalanceAngle = AngleToSnow();
        if (lesson.IsActive)
            Info.BalanceAngle = Math.Clamp(Info.BalanceAngle, -_config.MaxSafeAngle, _config.MaxSafeAngle);
    }

    float AngleToSnow()
    {
        var up = Vector3.Transform(Vector3.UnitY, Rotation);
        var angle = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(_motion.Normal, up), -1, 1)));
        return Vector3.Cross(_motion.Normal, up).X < 0 ? -angle : angle;
    }

    RoleStatus MissTakeOff()
    {
        Info.FlyingStartPos = _motion.Position.Z;
        (Info.FailType, _motion.Acceleration) = (FailType.MissTakingOff, TakeOffFall);
        return RoleStatus.Falling;
    }

    RoleStatus Fly()
    {
        if (lesson.IsActive)
            _motion.Velocity = JumpLesson.FlyVelocity;
        Info.FlyingStartPos = Info.FlyingPos = _motion.Position.Z;
        (Info.FlyingTime, Info.BalanceTime, Info.BalanceAngle) = (0, 0, 0);
        return RoleStatus.Flying;
    }

    RoleStatus Fall()
    {
        if (MathF.Abs(Info.BalanceAngle) <= _config.MinFallAngle)
            return RoleStatus.Flying;
        Info.FailType = Info.BalanceAngle > 0 ? FailType.FallFront : FailType.FallBack;
        _motion.Acceleration = BalanceFall;
        return RoleStatus.Falling;
    }

    RoleStatus Land()
    {
        if (Info.FailType == FailType.None && (MathF.Abs(Info.BalanceAngle) > _config.MaxSafeAngle || !_motion.IsOnSurface))
            Info.FailType = FailType.LandFailure;
        _motion.Acceleration = _motion.Acceleration with { Y = 0 };
        _balance.Begin();
        TimeScale = TouchDownTime;
        return RoleStatus.Landing;
    }
}
