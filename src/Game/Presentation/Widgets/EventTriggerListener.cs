namespace SnowTown.Presentation.Widgets;

/// <summary>Tells others what a pointer does with its object.</summary>
public sealed class EventTriggerListener : SceneComponent, IPointerClick, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    public Action<SceneObject>? onClick, onDown, onUp, onEnter, onExit;

    /// <summary>For a text field: it gets the keyboard, and every frame in which it has it.</summary>
    public Action<SceneObject>? onSelect, onUpdateSelect;

    bool _isSelected;

    public static EventTriggerListener Get(SceneObject o) => o.Get<EventTriggerListener>() ?? o.Add<EventTriggerListener>();

    public void OnPointerClick(PointerEvent e) => onClick?.Invoke(Object);
    public void OnPointerDown(PointerEvent e) => onDown?.Invoke(Object);
    public void OnPointerUp(PointerEvent e) => onUp?.Invoke(Object);
    public void OnPointerEnter(PointerEvent e) => onEnter?.Invoke(Object);
    public void OnPointerExit(PointerEvent e) => onExit?.Invoke(Object);

    protected override void OnFrame()
    {
        var wasSelected = _isSelected;
        _isSelected = Object.Get<InputField>() is { Focused: true };
        if (_isSelected && !wasSelected)
            onSelect?.Invoke(Object);
        if (_isSelected)
            onUpdateSelect?.Invoke(Object);
    }
}
