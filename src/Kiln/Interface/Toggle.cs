/*
 * A click flips the toggle through its setter, which hands the new state to the mark, the group
 * and the listeners, in that order. The group remembers the chosen toggle and switches the former
 * one off through the same setter.
 */
namespace Kiln;

/// <summary>On or off, changed by a click.</summary>
public class Toggle : SceneComponent, IPointerClick
{
    bool _on;

    public bool On
    {
        get => _on;
        set
        {
            if (_on == value || (!value && Group is { AllowsNone: false } group && group.Chosen == this))
                return;
            _on = value;
            Mark?.ActiveSelf = value;
            Group?.Tell(this);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Seen while it is on.</summary>
    public SceneObject? Mark { get; set; }
    public ToggleGroup? Group { get; set; }
    public event Action<bool>? Changed;

    protected override void OnWake() => Mark?.ActiveSelf = _on;

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        if (Kiln.Group.Allows(Transform))
            On = !On;
    }
}

/// <summary>Of its toggles only one is on.</summary>
public class ToggleGroup : SceneComponent
{
    public bool AllowsNone { get; set; }
    public Toggle? Chosen { get; private set; }

    internal void Tell(Toggle toggle)
    {
        if (!toggle.On)
        {
            Chosen = Chosen == toggle ? null : Chosen;
            return;
        }
        var before = Chosen;
        // Has to come before the former toggle is switched off: its setter refuses while it is
        // still the chosen one and the group allows no empty choice.
        Chosen = toggle;
        before?.On = false;
    }
}
