using SnowTown.Characters.Looks;
using SnowTown.Characters.Painting;
using SnowTown.Characters.Roles;

namespace SnowTown.Styling;

/// <summary>Makes up the player's girl, and tells the scene of it.</summary>
public sealed class MakeupNewControl : LumoMakeupControl
{
    const int RandomEyes = 10;

    MakeupItemButton? m_SelectedButton, m_CurDragButton;

    [Inject] public MakeupItemClickSignal makeupItemClickSignal { get; set; } = null!;
    [Inject] public MakeupItemDragStartSignal itemDragStartSignal { get; set; } = null!;

    /// <summary>The tip touches her face at that point of the screen; whether colour appeared that wasn't there.</summary>
    public event Action<Vector2, bool>? Painted;

    /// <summary>A piece was put on, or a stroke has ended that met her face.</summary>
    public event Action<LumoMakeupItemData>? Finished;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(makeupItemClickSignal, OnMakeupItemClick);
        Listen(itemDragStartSignal, SetCurDragButton);
    }

    public void SetCurDragButton(MakeupItemButton button)
    {
        m_CurDragButton = button;
        SetItemData(button.MakeupItemData);
    }

    public void SetSelectButton(MakeupItemButton button)
    {
        if (m_SelectedButton.Exists() && m_SelectedButton != button)
            m_SelectedButton.SetSelected(false);
        button.SetSelected(true);
        m_SelectedButton = button;
    }

    void OnMakeupItemClick(MakeupItemButton button)
    {
        SetItemData(button.MakeupItemData);
        if (MakeupRoleData.Instance.ContainsData(button.MakeupItemData))
            return;
        PaintDirectly();
        PlayPaintEndEffect();
        OnItemButtonWork(button);
    }

    void OnItemButtonWork(MakeupItemButton button)
    {
        if (MakeupRoleData.Instance.ContainsData(button.MakeupItemData))
            return;
        MakeupRoleData.Instance.SetData(button.MakeupItemData);
        SetSelectButton(button);
    }

    protected override void PlayPaintEffect(Vector2 screen)
    {
        Painted?.Invoke(screen, PaintedAnew);
        if (m_CurrCategoryData?.PaintData.paintType == LumoMakeupPaintType.ChangeTexture)
            OnItemButtonWork(m_CurDragButton!);
    }

    protected override void PlayPaintEndEffect()
    {
        m_CurDragButton?.WasTried = true;
        Finished?.Invoke(m_CurrItemData!);
    }

    protected override void OnClear(LumoMakeupCategory category)
    {
        base.OnClear(category);
        MakeupRoleData.Instance.SetData(category, 0);
    }

    // ---- for anybody's face; nothing is saved ----

    /// <param name="role">Whose they are.</param>
    /// <param name="category">Brows, or else eyes.</param>
    /// <param name="index">From 0.</param>
    public static void ChangeMakeupTexture(LumoRoleEntity role, LumoMakeupCategory category, int index) =>
        role.Appearance[category == LumoMakeupCategory.Eyebrow ? ShapingCategory.Eyebrow : ShapingCategory.Eyecolor] = index;

    public static void SetRandomEye(LumoRoleEntity role) =>
        ChangeMakeupTexture(role, LumoMakeupCategory.Eyecolor, Chance.Shared.Next(0, RandomEyes));
}
