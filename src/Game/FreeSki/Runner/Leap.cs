namespace SnowTown.FreeSki.Runner;

/// <summary>Up and down: her jumps, ramps that throw her, and how she falls.</summary>
sealed class Leap
{
    const float JUMP_HEIGHT = 1.5f, gravity = 30;
    const float SteepSlope = 2;        // metres a second upwards that make a ramp
    const float Remembered = 0.2f;     // seconds that an early stroke waits for the ground

    /// <summary>Upwards, in metres a second: off the end of a ramp, and by her own strength.</summary>
    public const float RampSpeed = 6.5f;
    public static readonly float JumpSpeed = MathF.Sqrt(2 * JUMP_HEIGHT * gravity);

    JumpType curJumpType, lastJumpType;
    bool _isOnRamp;
    float _wantedUntil;

    /// <summary>Metres a second, upwards.</summary>
    public float verticalSpeed { get; private set; }
    public bool IsJumping => curJumpType != JumpType.None;
    public bool IsSinking => verticalSpeed < 0;

    /// <summary>She is on the ground again, and a stroke has come too early for it.</summary>
    public bool IsWanted => Clock.Now < _wantedUntil && !IsJumping;

    public void Remember() => _wantedUntil = Clock.Now + Remembered;

    /// <summary>Neither up nor down.</summary>
    public void Rest() => (verticalSpeed, curJumpType, _isOnRamp) = (0, JumpType.None, false);

    public void TakeOff(float speed) =>
        (verticalSpeed, curJumpType, lastJumpType, _wantedUntil) = (speed, JumpType.Up, curJumpType, 0);

    /// <summary>Who ducks in the air wants to come down.</summary>
    public void TurnDown()
    {
        if (IsJumping)
            verticalSpeed = MathF.Min(verticalSpeed, 0);
    }

    /// <summary>No jump any more, but down she still goes.</summary>
    public void BreakOff() => curJumpType = JumpType.None;

    public void Fall(bool isDucked) => verticalSpeed -= gravity * Clock.Delta * (IsJumping && isDucked ? 2 : 1);
    public void Tumble(bool isGrounded) => verticalSpeed = isGrounded ? 0 : verticalSpeed - gravity * Clock.Delta;

    public void Sink()
    {
        if (IsJumping)
            (lastJumpType, curJumpType) = (curJumpType, JumpType.Down);
    }

    /// <summary>True when a jump ends here: it has gone down for two steps.</summary>
    public bool Land()
    {
        verticalSpeed = 0;
        if ((curJumpType, lastJumpType) != (JumpType.Down, JumpType.Down))
            return false;
        curJumpType = JumpType.None;
        return true;
    }

    /// <summary>A ramp lifts her; true where it ends and she flies on.</summary>
    /// <param name="climbs">Metres a second in this step.</param>
    public bool LeavesRamp(bool isHeld, float climbs)
    {
        var wasOnRamp = _isOnRamp;
        _isOnRamp = isHeld && !IsJumping && climbs > SteepSlope;
        return wasOnRamp && !isHeld && !IsJumping;
    }
}
