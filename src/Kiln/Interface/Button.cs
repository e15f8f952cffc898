namespace Kiln;

/// <summary>Tells when it is clicked.</summary>
public class Button : SceneComponent, IPointerClick
{
    public bool Interactive { get; set; } = true;

    /// <summary>In the order added.</summary>
    public event Action? Clicked;

    /// <summary>Also with the groups above.</summary>
    public bool IsInteractive => Interactive && Group.Allows(Transform);

    /// <summary>As if the player had clicked; nothing while it isn't interactive.</summary>
    public void Click()
    {
        if (IsInteractive)
            Clicked?.Invoke();
    }

    void IPointerClick.OnPointerClick(PointerEvent e) => Click();
}
