/*
 * Keeps a row of tabs in which a click turns the old one back and brings up the new. Tabs enter
 * themselves by Group when they start, but the selected one is shared by all groups. Subclasses
 * override SelectAction to show their content.
 */
namespace SnowTown.Kit.Buttons;

/// <summary>A tab. One of all tabs is selected, and it can't be clicked again.</summary>
public class CategoryButtonBase : LumoUINormalButton
{
    sealed class State
    {
        public readonly Dictionary<int, List<CategoryButtonBase>> Groups = [];
        public CategoryButtonBase? Selected;
    }

    static readonly PerRun<State> _state = new(() => new State());

    public int Group;
    public bool defaultSelect;

    /// <summary>Shown while another tab is selected, and while this one is.</summary>
    public SceneObject? normalState, selectState;

    public static Dictionary<int, List<CategoryButtonBase>> CategoryButtonsContainer => _state.Value.Groups;

    public static CategoryButtonBase? curSelectButton
    {
        get => _state.Value.Selected.OrNone();
        private set => _state.Value.Selected = value;
    }

    public override bool IsTouchEnabled => curSelectButton != this && base.IsTouchEnabled;

    /// <summary>
    /// Changes only the pictures; curSelectButton is set in Select.
    /// </summary>
    public virtual void SetSelect(bool isSelect)
    {
        if (normalState.Exists())
            normalState.ActiveSelf = !isSelect;
        if (selectState.Exists())
            selectState.ActiveSelf = isSelect;
    }

    /// <summary>What the selected tab brings.</summary>
    protected virtual void SelectAction()
    {
    }

    protected override void OnStart()
    {
        base.OnStart();
        // The first tab of a group makes its list.
        if (!CategoryButtonsContainer.TryGetValue(Group, out var group))
            CategoryButtonsContainer.Add(Group, group = []);
        group.Add(this);
        if (defaultSelect)
            Select();
    }

    protected override void OnClick()
    {
        base.OnClick();
        // Must come before Select, which overwrites curSelectButton and with it the only link to
        // the old tab.
        curSelectButton?.SetSelect(false);
        Select();
    }

    protected override void OnUnRegister()
    {
        // Sweeps the lists of all groups, not just its own; an emptied list stays under its
        // number.
        foreach (var group in CategoryButtonsContainer.Values)
            group.RemoveAll(static button => button.IsDestroyed);
        base.OnUnRegister();
    }

    void Select()
    {
        SetSelect(true);
        curSelectButton = this;
        // Last, so that an override already finds this tab in curSelectButton.
        SelectAction();
    }
}
