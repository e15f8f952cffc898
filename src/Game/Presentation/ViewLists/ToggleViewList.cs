/*
 * Keeps a list's selection in step with the toggles of a ToggleGroup. Items join the group as they
 * are added, and OnToggleValueChanged turns a toggle's change into the selected index and an
 * event, whether a click or SelectItemByIndex caused it. SelectItemByIndex can mute the toggle it
 * turns on, so it also sets the index itself.
 */
using SnowTown.Foundation.Logging;

namespace SnowTown.Presentation.ViewLists;

/// <summary>Its items are toggles of one group.</summary>
[Needs(typeof(ToggleGroup))]
public class ToggleViewList<TItem, TData, TDataId> : GenericViewList<TItem, TData, TDataId> where TItem : class
{
    int _selectedIndex = -1;

    public event Action<TItem>? ToggleSelectedEvent;
    public event Action<TItem>? ToggleUnSelectedEvent;

    /// <summary>-1: none.</summary>
    public int SelectedIndex => _selectedIndex;
    public TItem? SelectedItem => ItemList.ElementAtOrDefault(_selectedIndex);

    ToggleGroup _toggleGroup => field ??= Object.Get<ToggleGroup>()!;

    public void SelectItemByIndex(int value, bool allowEventDispatch = true)
    {
        // The one before is switched off by this, and must still be known as the selected one then.
        if (gameObjectList[value].Get<Toggle>() is { On: false } toggle)
        {
            // The listener is off for this change alone, so ToggleSelectedEvent stays silent.
            if (!allowEventDispatch)
                toggle.Changed -= OnToggleValueChanged;
            toggle.On = true;
            if (!allowEventDispatch)
                toggle.Changed += OnToggleValueChanged;
        }
        _selectedIndex = value;
    }

    public void SelectItemById(TDataId id, bool allowEventDispatch = true)
    {
        if (GetItemIndexById(id) is >= 0 and var index)
            SelectItemByIndex(index, allowEventDispatch);
    }

    public void ResetSelected()
    {
        // With -1 set first, OnToggleValueChanged skips ToggleUnSelectedEvent when the chosen
        // toggle goes off.
        _selectedIndex = -1;
        var allowsNone = _toggleGroup.AllowsNone;
        // Lets the group have nothing chosen for the moment; its own rule returns below.
        _toggleGroup.AllowsNone = true;
        _toggleGroup.Chosen?.On = false;
        _toggleGroup.AllowsNone = allowsNone;
    }

    protected override void OnItemAdded(TItem itemView, SceneObject itemGo)
    {
        base.OnItemAdded(itemView, itemGo);
        if (itemGo.Get<Toggle>() is not { } toggle)
        {
            CoreLogger.LogError("ToggleViewList", "ImplementToggle missing Toggle component");
            return;
        }
        // Switched off before it joins the group and gets the listener, so adding an item selects
        // nothing.
        toggle.On = false;
        toggle.Group = _toggleGroup;
        toggle.Changed += OnToggleValueChanged;
    }

    protected override void OnItemRemoved(TItem itemView, SceneObject itemGo)
    {
        base.OnItemRemoved(itemView, itemGo);
        itemGo.Get<Toggle>()?.Changed -= OnToggleValueChanged;
    }

    void OnToggleValueChanged(bool isSelected)
    {
        // The event brings only a bool, so the item is found through the group's chosen toggle.
        if (isSelected && _toggleGroup.Chosen is { } chosen)
        {
            _selectedIndex = gameObjectList.IndexOf(chosen.Object);
            if (SelectedItem is { } selected)
                ToggleSelectedEvent?.Invoke(selected);
        }
        else if (!isSelected && _toggleGroup.AllowsNone && _selectedIndex != -1)
        {
            // Listeners are called while the index still names the item; it becomes -1 afterwards.
            if (SelectedItem is { } unselected)
                ToggleUnSelectedEvent?.Invoke(unselected);
            _selectedIndex = -1;
        }
    }
}

public class ToggleViewList : ToggleViewList<SceneComponent, object, string>;
