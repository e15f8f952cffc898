using SnowTown.SkiJump.Hills;

namespace SnowTown.SkiJump.Results;

public enum JumpResultType
{
    Valid = 0,
    PoorBalance = 1,
    TakeOffFail = 2,
}

/// <summary>What a jump was worth.</summary>
public sealed class GLDJumpResultData
{
    public HillType HillType { get; set; }

    /// <summary>100: exactly in the middle of the window.</summary>
    public float ReleaseTimingFactor { get; set; }

    /// <summary>So much of the flight was balanced, in percent.</summary>
    public float BalanceTimeFactor { get; set; }

    /// <summary>90: upright on the slope when she landed.</summary>
    public float BalanceAngle { get; set; }
    public JumpResultType ResultType { get; set; }

    /// <summary>Whole metres, also for a jump that doesn't count.</summary>
    public float TotalDistance { get; set; }

    public bool IsValid => ResultType == JumpResultType.Valid;
    public float TotalScore => IsValid ? TotalDistance : 0;

    public override string ToString() => $"HillType: {HillType}, ReleaseTimingFactor: {ReleaseTimingFactor}, " +
        $"BalanceTimeFactor: {BalanceTimeFactor}, BalanceAngle: {BalanceAngle}, ResultType: {ResultType}, TotalDistance: {TotalDistance}";
}

/// <summary>All three hills together.</summary>
public sealed record GLDJumpFinalResultData(int JumpCount, float FinalScore, HillType BestHillType)
{
    public override string ToString() => $"JumpCount: {JumpCount}, FinalScore: {FinalScore}, BestHillType: {BestHillType}";
}
