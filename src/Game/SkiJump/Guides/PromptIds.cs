namespace SnowTown.SkiJump.Guides;

/// <summary>A word that pops up.</summary>
public enum BubblePromptId
{
    None = 0,
    SpeedUp = 1,
    TakeOff = 2,
    Excellent = 3,
    Good = 4,
    TooLate = 5,
    TooEarly = 6,
}

/// <summary>A line that tells what to do.</summary>
public enum ScreenTextPromptId
{
    None = 0,
    SpeedUp = 1,
    TakeOff = 2,
    KeepBalance = 3,
}

/// <summary>The three lessons. Those that she knows are saved as one number.</summary>
[Flags]
public enum IntroId
{
    None = 0,
    SpeedUp = 1,
    TakeOff = 2,
    Balance = 4,
    AllInPlay = SpeedUp | TakeOff | Balance,
}
