/*
 * Moves an opponent down the hill by the numbers in Info, which must be set before InitOnHill.
 * RunStart gives her the speed, and OnFrame moves her as her status asks; CheckStatus then decides
 * whether the next one is due. The way goes from PreparingTakingOff over Flying and Landing to
 * Ending, which begins when the landing motion is over, and to End, where the scene's control is
 * told. Touch ties her to the surface and sets _isOnSurface, by which a flight ends.
 */
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Videos;

/// <summary>An opponent, who always jumps as she is told: so far, at such a speed.</summary>
public sealed class JumpVideoAIRole : JumpRoleBase
{
    const float TurningRate = 4;   // share of the way to the new direction in a second
    const float StopSeconds = 2;

    HillPoint _current, _land;
    Vector3 _speed;
    Quaternion _target, _flightStart;
    float _flightTotalTime, _flightTime, _flightAcceleration, _braking;
    bool _isOnSurface;

    public JumpVideoAIRole() => IsDummy = true;

    public GLDRankAIVideoInfo Info { get; set; } = null!;

    [Inject] public JumpVideoSceneModule SceneModule { get; set; } = null!;

    public override void InitOnHill(JumpHill hill)
    {
        base.InitOnHill(hill);
        (Transform.Position, Transform.Rotation) = (hill.StartPoint.Position, hill.StartPoint.Rotation);
        // Her position must be the start point by now: SurfaceAt keeps its x and height and only
        // changes z.
        _land = SurfaceAt(Info.LandPosZ);
        Touch(SurfaceAt(Info.StartPosZ));
        Transform.Rotation = _target;
        SwitchStatus(RoleStatus.None);
    }

    HillPoint SurfaceAt(float z) => CurrHill!.Below(Transform.Position with { Z = z }) ?? default;

    void Touch(HillPoint point)
    {
        (_current, _isOnSurface) = (point, true);
        (Transform.Position, _target) = (point.Position, TurnOn(point));
    }

    static Quaternion TurnOn(HillPoint point) => Turns.Between(Vector3.UnitY, point.Normal);

    public override void RunStart()
    {
        _speed = Vector3.UnitZ * Info.StartVelocity;
        SwitchStatus(RoleStatus.PreparingTakingOff);
    }

    protected override void OnFrame()
    {
        switch (RoleStatus)
        {
            case RoleStatus.PreparingTakingOff:
                Slide();
                break;
            case RoleStatus.Flying:
                Fly();
                break;
            case RoleStatus.Landing or RoleStatus.Ending:
                // The stronger of the two brakes counts, and the speed stops at 0 instead of
                // turning her back.
                _speed.Z = Math.Max(0, _speed.Z - Math.Max(_braking, _current.Part?.FrictionAcceleration ?? 0) * Clock.Delta);
                Slide();
                break;
            default:
                return;
        }
        Transform.Rotation = Quaternion.Lerp(Transform.Rotation, _target, Math.Min(1, TurningRate * Clock.Delta));
        CheckStatus();
    }

    void CheckStatus()
    {
        // If friction stops her during Landing, she goes to End without Ending.
        if (RoleStatus is RoleStatus.Landing or RoleStatus.Ending && _speed.Z <= 0)
            End();
        else if (RoleStatus == RoleStatus.Flying && _isOnSurface)
            Land();
        else if (RoleStatus == RoleStatus.PreparingTakingOff && Transform.Position.Z >= Info.TakeOffPosZ)
            TakeOff();
    }

    void Slide()
    {
        Transform.Position += _speed * Clock.Delta;
        if (CurrHill!.Below(Transform.Position) is { } below)
            Touch(below);
    }

    /// <summary>The arc comes down exactly where she has to land.</summary>
    void TakeOff()
    {
        _flightStart = _target *= Quaternion.CreateFromAxisAngle(-Vector3.UnitX, float.DegreesToRadians(Info.TakeOffAngle));
        var up = Vector3.Transform(Vector3.UnitZ, _flightStart);
        _speed.Y = MathF.Abs(up.Y / up.Z * _speed.Z);
        var way = _land.Position - Transform.Position;
        (_flightTotalTime, _flightTime) = (way.Z / _speed.Z, 0);
        // Solved from y = v * t + a * t * t / 2. With 60 metres ahead, 30 down, 20 a second
        // forwards and 2 upwards, the time is 3 and the acceleration (-30 - 6) * 2 / 9 = -8. The
        // time must be above 0, so the landing has to lie beyond the take-off.
        _flightAcceleration = (way.Y - _speed.Y * _flightTotalTime) * 2 / (_flightTotalTime * _flightTotalTime);
        // Left true, it would end the flight in its first frame.
        _isOnSurface = false;
        SwitchStatus(RoleStatus.Flying);
    }

    void Fly()
    {
        _flightTime += Clock.Delta;
        _speed.Y += _flightAcceleration * Clock.Delta;
        Transform.Position += _speed * Clock.Delta;
        _target = Quaternion.Lerp(_flightStart, TurnOn(_land), Math.Min(1, _flightTime / _flightTotalTime));
        // A part with ShouldCloseSurface set can't end the flight.
        if (CurrHill!.Below(Transform.Position) is { Part.ShouldCloseSurface: false } below
            && Transform.Position.Y <= below.Position.Y)
            Touch(below);
    }

    void Land()
    {
        (_speed.Y, _braking) = (0, 0);
        RoleAnimator.Set(JumpMoves.Fail, (int)FailType.None);
        RoleAnimator.Set(JumpMoves.Style, Info.LandStyle);
        SwitchStatus(RoleStatus.Landing);
    }

    /// <summary>One last turn, in which she comes to a stand.</summary>
    void Stop()
    {
        // From 12 metres a second this takes off 6 each second, unless the ground brakes harder.
        _braking = _speed.Z / StopSeconds;
        Sled.ShowStopEffect();
        SwitchStatus(RoleStatus.Ending);
    }

    void End()
    {
        SwitchStatus(RoleStatus.End);
        SceneModule.Control?.PlayEnd();
    }

    protected override void OnMoveEnded(StateMachine who, int state)
    {
        // After an early End the motion may still finish; without the check on the status it would
        // bring her back to Ending.
        if (state == StateMachine.Hash(JumpMoves.Landing) && RoleStatus == RoleStatus.Landing)
            Stop();
    }
}
