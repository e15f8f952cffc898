using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Jumper;

/// <summary>
/// How she is drawn. At the end of a flight her way leads steeply down, and she would dive head first; so her lean against the
/// snow is shown against the horizon. Then "tips up" always means "hold!".
/// </summary>
sealed class JumpFigure(JumpRoleBase role)
{
    const float StretchesBeforeEdge = 0.13f;    // seconds
    const float ReachesForSnow = 2.6f;          // metres above it
    const float Tips = 1.7f, Tails = 1.2f;      // of her skis, metres from her feet, when one foot is ahead
    const float Lines = 0.04f;                  // the height of what is drawn on the landing slope
    const float InTheAir = 7, BeforeLanding = 9, OnSnow = 30;   // share of the way to the new lean in a second

    float _pitch, _lastZ, _lastHeight;
    bool _isNew, _hasStretched, _hasReached;

    public void Begin() => (_isNew, _hasStretched, _hasReached) = (true, false, false);

    public void Show()
    {
        var place = role.Transform.Position;
        var speed = Clock.Delta > 0 ? (place.Z - _lastZ) / Clock.Delta : 0;
        _lastZ = place.Z;
        if (role.CurrHill!.Below(place) is not { } below)
            return;
        var height = place.Y - below.Position.Y;
        if (role.RoleStatus == RoleStatus.TakingOff && place.Z + speed * StretchesBeforeEdge > role.CurrHill.EdgeZ)
            Tell(JumpMoves.Stretch, ref _hasStretched);
        if (role.RoleStatus == RoleStatus.Flying && height < ReachesForSnow && _lastHeight > height)
            Tell(JumpMoves.Reach, ref _hasReached);
        _lastHeight = height;
        var (slope, lift) = IsInTheAir ? (Pitch(below.Normal), 0) : UnderSkis(below, place.Y);
        role.RoleEntity.Transform.LocalPosition = JumpRoleBase._entityOffset + new Vector3(0, lift, 0);
        Lean(slope);
    }

    bool IsInTheAir => role.RoleStatus is RoleStatus.Flying or RoleStatus.Falling;

    /// <summary>
    /// Degrees, and metres above her feet: where the snow bends upwards her skis lie across the bend, or their tips would pierce
    /// it.
    /// </summary>
    (float Slope, float Lift) UnderSkis(HillPoint feet, float height)
    {
        if (At(Tips) is not { } ahead || At(-Tails) is not { } behind)
            return (Pitch(feet.Normal), 0);
        var way = ahead - behind;
        var lift = Math.Max(0, behind.Y + way.Y * Tails / (Tips + Tails) - height);
        return (float.RadiansToDegrees(MathF.Atan2(-way.Y, way.Z)),
            feet.Part is { ShouldCloseSurface: false } ? lift + Lines : lift);

        Vector3? At(float z) => role.CurrHill!.Below(feet.Position + new Vector3(0, 0, z)) is { } point
            && point.Part?.ShouldCloseSurface == feet.Part?.ShouldCloseSurface ? point.Position : null;
    }

    void Lean(float slope)
    {
        var balance = Pitch(role.Transform.Up) - slope;
        var (wanted, rate) =
            !IsInTheAir ? (slope, OnSnow)
            : _hasReached ? (slope + 0.4f * balance - 6, BeforeLanding)
            : (0.8f * balance - 2, InTheAir);
        _pitch = _isNew ? wanted : _pitch + (wanted - _pitch) * Math.Min(1, rate * Clock.Delta);
        _isNew = false;
        role.RoleEntity.Transform.LocalAngles = new(_pitch - Pitch(role.Transform.Up), 0, 0);
    }

    void Tell(string sign, ref bool isTold)
    {
        if (!isTold)
            role.RoleAnimator.Fire(sign);
        isTold = true;
    }

    /// <summary>Degrees by which something leans forward.</summary>
    static float Pitch(Vector3 up) => float.RadiansToDegrees(MathF.Atan2(up.Z, up.Y));
}
