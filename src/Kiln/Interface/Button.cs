namespace Kiln;

/// <summary>Tells when it is clicked, and how it should look meanwhile.</summary>
public class Button : SceneComponent, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    public bool Interactive { get; set; } = true;

    /// <summary>In the order added.</summary>
    public event Action? Clicked;

    /// <summary>Also with the groups above.</summary>
    public bool IsInteractive => Interactive && Group.Allows(Transform);

    /// <summary>Held down with the pointer over it.</summary>
    public bool IsPressed => _isHeld && IsOver;
    public bool IsOver { get; private set; }

    bool _isHeld;

    /// <summary>As if the player had clicked; nothing while it isn't interactive.</summary>
    public void Click()
    {
        if (IsInteractive)
            Clicked?.Invoke();
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => _isHeld = IsInteractive;
    void IPointerUp.OnPointerUp(PointerEvent e) => _isHeld = false;
    void IPointerClick.OnPointerClick(PointerEvent e) => Click();
    void IPointerEnter.OnPointerEnter(PointerEvent e) => IsOver = true;
    void IPointerExit.OnPointerExit(PointerEvent e) => IsOver = false;

    protected override void OnDisabled() => _isHeld = IsOver = false;
}
