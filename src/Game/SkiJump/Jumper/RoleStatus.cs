namespace SnowTown.SkiJump.Jumper;

/// <summary>The numbers are saved with every recorded jump.</summary>
public enum RoleStatus
{
    None = 0,
    Preparing = 1,
    Running = 2,
    PreparingTakingOff = 3,
    TakingOff = 4,
    Flying = 5,
    Landing = 6,
    Ending = 7,
    End = 8,
    Falling = 9,
    RunStarting = 10,
    MissingTakeOff = 11,
}

/// <summary>Why a jump doesn't count.</summary>
public enum FailType
{
    None = 0,
    LandFailure = 1,
    MissTakingOff = 2,
    FallFront = 3,
    FallBack = 4,
}
