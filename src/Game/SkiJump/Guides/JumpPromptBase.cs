using SnowTown.Presentation;
using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Guides;

/// <summary>Something that tells the player what to do, or how well it was done. It shows itself when it is made.</summary>
public abstract class JumpPromptBase<T> : GameView where T : struct, Enum
{
    [Inject] public JumpConfigData ConfigData { get; set; } = null!;

    public virtual T ID { get; set; }

    /// <summary>Only when it ends by itself.</summary>
    public event Action<JumpPromptBase<T>>? OnEnd;

    protected override void OnStart()
    {
        base.OnStart();
        Show();
    }

    public abstract void Show();

    protected void End() => OnEnd?.Invoke(this);
}
