namespace SnowTown.SkiJump.Jumper;

/// <summary>
/// Until her first good jump she learns: the three lessons come when she needs them, and the wind waits for her.
/// </summary>
public sealed class JumpLesson
{
    const int TakeOffShowFactor = -70;
    const float BalanceShowAngle = -15, WindBeforeBalance = -40, WindAfterBalance = -15;

    // Degrees that she can tilt, and the speed with which every flight begins.
    public const float LeastTilt = -5, MostTilt = 25, FlyVelocity = 17;

    bool _isTakeOffShowed, _isBalanceShowed;

    public bool IsActive { get; private set; }
    public float WindPower => _isBalanceShowed ? WindAfterBalance : WindBeforeBalance;

    public void Begin(bool isActive) => (IsActive, _isTakeOffShowed, _isBalanceShowed) = (isActive, false, false);

    /// <param name="takeOffFactor">How well a jump would be timed now.</param>
    public bool ShouldShowTakeOff(int takeOffFactor) =>
        !_isTakeOffShowed && (IsActive ? takeOffFactor >= TakeOffShowFactor : takeOffFactor is > -100 and < 100);

    public bool ShouldShowBalance(float balanceAngle) => !_isBalanceShowed && balanceAngle <= BalanceShowAngle;

    public void SetTakeOffShowed() => _isTakeOffShowed = true;
    public void SetBalanceShowed() => _isBalanceShowed = true;
}
