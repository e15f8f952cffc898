using SnowTown.Presentation;

namespace SnowTown.SkiJump;

/// <summary>The card that announces a hill.</summary>
public sealed class JumpHillTitle : GameView
{
    public HillType _hillType;

    public event Action<JumpHillTitle>? OnEnd;

    public void Hide() => OnEnd?.Invoke(this);
}
