namespace SnowTown.FreeSki.Runner;

/// <summary>The runner uses the three in the middle.</summary>
public enum RaceTrack
{
    None = -3,
    LeftMost = -2,
    Left = -1,
    Center = 0,
    Right = 1,
    RightMost = 2,
}

public enum MoveType
{
    None = 0,
    Moveing = 1,
    Hurt = 2,
    Finish = 3,
}

public enum JumpType
{
    None = 0,
    Down = 1,
    Up = 2,
}

public enum ControlType
{
    Drag = -1,
    Swip = 1,
}

/// <summary>The lessons of the first run.</summary>
public enum GuideType
{
    None = 0,
    Left = 1,
    Right = 2,
    Jump = 3,
    Slide = 4,
}
