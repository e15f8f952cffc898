namespace SnowTown.SkiJump.Guides;

/// <summary>What the hand shows.</summary>
public enum FingerPromptMode
{
    None = 0,
    Hold = 1,
    Release = 2,
    Tap = 3,
}
