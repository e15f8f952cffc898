using SnowTown.Presentation;

namespace SnowTown.SkiJump;

/// <summary>Something that interrupts the jumps.</summary>
public class JumpPopup : GameView
{
    public bool _useMask = true, _showOnStart = true;

    /// <summary>The template it was made from.</summary>
    public string PopupId { get; set; } = "";

    public virtual void Show(Action? endAction) => endAction?.Invoke();
    public virtual void Close(Action? endAction) => endAction?.Invoke();
}

public sealed class JumpPopupPause : JumpPopup;

public sealed class JumpPopupResult : JumpPopup
{
    /// <summary>False: this jump wins the star.</summary>
    public bool FullStarOnStart { get; set; }
}

public sealed class JumpPopupTotalScore : JumpPopup;
