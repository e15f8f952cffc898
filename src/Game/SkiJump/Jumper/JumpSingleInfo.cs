namespace SnowTown.SkiJump.Jumper;

/// <summary>What one jump was like. Every start on a hill begins a new one.</summary>
public sealed class JumpSingleInfo
{
    /// <summary>How well the jump was timed: 0 is best, below 0 is early, 100 and -100 are a miss.</summary>
    public int TakingOffFactor { get; set; }

    /// <summary>Where the flight began, and where she is now, along the hill.</summary>
    public float FlyingStartPos { get; set; }
    public float FlyingPos { get; set; }
    public float FlyingTime { get; set; }

    /// <summary>Degrees between her and the snow below; above 0 she leans forward.</summary>
    public float BalanceAngle { get; set; }

    /// <summary>Seconds of the flight in which she was steady.</summary>
    public float BalanceTime { get; set; }
    public FailType FailType { get; set; }

    public float FlyingDistance => FlyingPos - FlyingStartPos;
    public float BalanceFactor => BalanceTime * 100 / FlyingTime;
}
