/*
 * Keeps one item of a list switched on, chosen by click, index or id. A click flips the item's
 * GoToggle, whose ToggleEvent reaches OnToggle; SelectItemByIndex then switches the former item
 * off and the new one on, and raises ToggleSelectedEvent. Setting IsOn raises nothing, so the list
 * can switch its items without being called back. ViewToggle works apart from this and shows one
 * view of a set.
 */
using SnowTown.Presentation.Widgets;

namespace SnowTown.Presentation.ViewLists;

/// <summary>Shows one of two objects, by turns with each click.</summary>
public sealed class GoToggle : SceneComponent
{
    public SceneObject? selected, unSelected;
    public bool isOn;

    public event Action<GoToggle>? ToggleEvent;

    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            selected?.ActiveSelf = value;
            unSelected?.ActiveSelf = !value;
        }
    }

    protected override void OnWake()
    {
        // A Button is preferred; the trigger is used only without one, so a click isn't counted
        // twice.
        if (Object.Get<Button>() is { } button)
            button.Clicked += OnClick;
        else if (Object.Get<EventTriggerListener>() is { } trigger)
            trigger.onClick += _ => OnClick();
    }

    /// <summary>
    /// Runs the setter once, so that the two objects match the initial isOn.
    /// </summary>
    protected override void OnStart() => IsOn = isOn;

    void OnClick()
    {
        IsOn = !isOn;
        ToggleEvent?.Invoke(this);
    }
}

/// <summary>Its items carry a <see cref="GoToggle"/>; the last one clicked is on.</summary>
public class GoToggleViewList<TItem, TData, TDataId> : GenericViewList<TItem, TData, TDataId> where TItem : class
{
    int _selectedIndex = -1;

    public event Action<TItem>? ToggleSelectedEvent;

    /// <summary>-1: none.</summary>
    public int SelectedIndex => _selectedIndex;
    public TItem? SelectedItem => ItemList.ElementAtOrDefault(_selectedIndex);

    public void SelectItemByIndex(int value, bool allowEventDispatch = true)
    {
        // Off comes before on, because both may be the same item: clicking the selected one turns
        // it off in OnClick, and the second Switch turns it on again. With no selection, -1 finds
        // nothing to switch off.
        Switch(gameObjectList.ElementAtOrDefault(_selectedIndex), false);
        _selectedIndex = value;
        Switch(gameObjectList[value], true);
        if (allowEventDispatch)
            ToggleSelectedEvent?.Invoke(ItemList[value]);
    }

    public void SelectItemById(TDataId id, bool allowEventDispatch = true)
    {
        if (GetItemIndexById(id) is >= 0 and var index)
            SelectItemByIndex(index, allowEventDispatch);
    }

    public void ResetSelected()
    {
        // The selection is dropped without an event.
        _selectedIndex = -1;
        foreach (var itemGo in gameObjectList)
            Switch(itemGo, false);
    }

    protected override void OnItemAdded(TItem itemView, SceneObject itemGo)
    {
        base.OnItemAdded(itemView, itemGo);
        itemGo.Get<GoToggle>()?.ToggleEvent += OnToggle;
    }

    protected override void OnItemRemoved(TItem itemView, SceneObject itemGo)
    {
        base.OnItemRemoved(itemView, itemGo);
        itemGo.Get<GoToggle>()?.ToggleEvent -= OnToggle;
    }

    void OnToggle(GoToggle toggle) => SelectItemByIndex(gameObjectList.IndexOf(toggle.Object));

    static void Switch(SceneObject? itemGo, bool isOn) => itemGo?.Get<GoToggle>()?.IsOn = isOn;
}

public class GoToggleViewList : GoToggleViewList<SceneComponent, object, string>;

/// <summary>Shows one of several objects at a time.</summary>
public sealed class ViewToggle : SceneComponent
{
    SceneObject? _activeView;

    public SceneObject[] views = [];

    public void OpenView(int viewIndex) => ToggleView(views[viewIndex]);
    public void OpenView(SceneObject view) => ToggleView(view);

    public void ToggleView(SceneObject screen)
    {
        // Hiding comes first, so opening the view already shown leaves it visible.
        _activeView?.ActiveSelf = false;
        _activeView = screen;
        screen.ActiveSelf = true;
    }

    protected override void OnWake()
    {
        foreach (var view in views)
            view.ActiveSelf = false;
    }
}
