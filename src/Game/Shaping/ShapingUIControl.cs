/*
 * Fills the bar with categories and the wheel with the items of the chosen one, and carries out
 * taps on them. MakeKinds makes the bar's buttons; for a chosen category OnWanted orders the
 * photographs and MakeItems the dishes. Photographs come one by one through Taken, and ShowPhoto
 * puts them on the dish if its category is still on the wheel. A tap on a shape is recorded,
 * marked, applied and then told through Changed, while a tap on make-up is just recorded here, and
 * ShapingSceneManager hears of it from the make-up control.
 */
using SnowTown.Characters.Faces;
using SnowTown.Characters.Looks;
using SnowTown.Characters.Roles;
using SnowTown.Records;
using SnowTown.Styling;

namespace SnowTown.Shaping;

/// <summary>
/// The parts of her that can be changed, and on the wheel what there is of the chosen one. A tap changes her and is saved at
/// once.
/// </summary>
public sealed class ShapingUIControl : StylingList<ShapingCategoryButton>
{
    /// <summary>
    /// The buttons on the wheel in their order, with the index of what they set. Look them up by
    /// index and not by position: the eyes lie the other way round.
    /// </summary>
    List<(int Index, StylingItemButton Button)> m_ButtonList = [];
    ShapingItemButton? m_SelectedButton;
    /// <summary>
    /// The category m_ButtonList belongs to. GetItemButton compares it, so that a late photograph
    /// of a nose doesn't land on a mouth with the same index.
    /// </summary>
    ShapingCategory _shown;

    [Inject] public ShapingCategoryClickSignal categoryClickSignal { get; set; } = null!;
    [Inject] public ShapingItemClickSignal shapingItemClickSignal { get; set; } = null!;
    [Inject] public MakeupItemClickSignal makeupItemClickSignal { get; set; } = null!;
    [Inject] public ShapingRoleData shapingRoleData { get; set; } = null!;
    [Inject] public ShapingData shapingData { get; set; } = null!;
    [Inject] public ILumoMakeupData makeupData { get; set; } = null!;
    [Inject] public LumoRoleControl roleControl { get; set; } = null!;
    [Inject] public GameGlobalData globalData { get; set; } = null!;

    public MakeupNewControl m_MakeupControl { get; set; } = null!;

    /// <summary>She has another shape or skin now. Brows and eye colours are told by the make-up control.</summary>
    public event Action<ShapingCategory>? Changed;

    /// <summary>A dish that can be seen and wasn't chosen yet; when she knows them all, another part of her face.</summary>
    public SceneObject? SomethingNew =>
        Wheel.InSight.Skip(1).FirstOrDefault(item => !item.Get<StylingItemButton>()!.WasTried) ?? NextKind;

    protected override Signal<ShapingCategoryButton> KindClicked => categoryClickSignal;

    ShapePhotos Photos => Object.Get<ShapePhotos>()!;
    LumoRoleEntity Role => roleControl.CurRole!;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(shapingItemClickSignal, OnShapingItemClick);
        Listen(makeupItemClickSignal, OnMakeupItemClick);
        Photos.Taken += ShowPhoto;
    }

    protected override void RemoveListeners()
    {
        // Taken back before the base class clears its own, so that a later photograph doesn't
        // reach a list that no longer listens.
        Photos.Taken -= ShowPhoto;
        base.RemoveListeners();
    }

    public void InitCategories() => FillBar();

    public void CleanCategory()
    {
        // Goes through a copy, because destroying a button can change the children while they are
        // being walked.
        foreach (var kind in m_CategoryScroll.GridGroup.Transform.Children.ToArray())
            kind.Object.Destroy();
    }

    /// <summary>
    /// Select is lazy: the buttons come into being as the result is walked, and walking it twice
    /// would make them twice.
    /// </summary>
    protected override IEnumerable<ShapingCategoryButton> MakeKinds(Transform bar) =>
        shapingData.GetCategoryList().Select(data => ShapingCategoryButton.Create(data, bar));

    // ---- the wheel ----

    protected override void OnWanted(ShapingCategoryButton kind) => Photos.Take(Role, kind.m_CategoryData.Category);

    protected override IEnumerable<SceneObject> MakeItems(ShapingCategoryButton kind, Transform wheel)
    {
        var data = kind.m_CategoryData;
        // Set before the photographs are shown below, since GetItemButton gives null for a
        // category other than this one.
        _shown = data.Category;
        // Null from GetItemList means make-up. Both ways use ConvertAll, which makes the buttons
        // at once, so the list is whole when ShowPhoto searches it.
        m_ButtonList = shapingData.GetItemList(data.Category) is { } shapes
            ? shapes.ConvertAll(item => (item.m_Index, MakeItem(data, item, wheel)))
            : MakeMakeupItems(data, wheel);
        // Puts on the photographs taken earlier; those still missing come later through Taken.
        foreach (var (index, _) in m_ButtonList)
            ShowPhoto(_shown, index);
        return m_ButtonList.Select(item => item.Button.Object);
    }

    StylingItemButton MakeItem(ShapingCategoryData data, ShapingItemData item, Transform wheel)
    {
        var button = ShapingItemButton.Create(data.m_ItemPrefabsPath, item, wheel);
        if (!shapingRoleData.GetItemSelect(item))
            return button;
        // What she already has is marked and recorded without being applied, and Changed stays
        // silent: filling the wheel is no change.
        SetSelectButton(button);
        shapingRoleData.SetData(item);
        return button;
    }

    List<(int, StylingItemButton)> MakeMakeupItems(ShapingCategoryData data, Transform wheel)
    {
        var isBrow = data.Category == ShapingCategory.Eyebrow;
        // The make-up control gets the category first, then the button that is chosen in it.
        m_MakeupControl.SetCategoryData(
            makeupData.GetCategoryData(isBrow ? LumoMakeupCategory.Eyebrow : LumoMakeupCategory.Eyecolor));
        // Her record keeps the index of brow and eye colour. If no item has that index, none is
        // marked.
        var chosen = isBrow ? globalData.curRoleInfos.eyebrow : globalData.curRoleInfos.eyeball;
        return shapingData.GetMakeupItemList(data.Category).ConvertAll(item =>
        {
            var button = MakeupItemButton.Create(data.m_ItemPrefabsPath, item, wheel);
            if (item.m_Index == chosen)
            {
                m_MakeupControl.SetSelectButton(button);
                MakeupRoleData.Instance.SetData(item);
            }
            return (item.m_Index, (StylingItemButton)button);
        });
    }

    /// <summary>The picture that was made of a plain girl gives way to one of herself.</summary>
    void ShowPhoto(ShapingCategory feature, int index)
    {
        // Both can be missing: the photograph isn't taken yet, or its dish isn't on the wheel.
        // Then the icon stays.
        if (Photos[feature, index] is { } photo && GetItemButton(feature, index) is { } button)
            button.ShowPhoto(photo, Wheel.Color);
    }

    /// <summary>Null when it isn't on the wheel.</summary>
    public StylingItemButton? GetItemButton(ShapingCategory category, int index) =>
        category == _shown ? m_ButtonList.Find(item => item.Index == index).Button.OrNone() : null;

    // ---- a tap ----

    public void SetSelectButton(ShapingItemButton button)
    {
        // The last one may have gone with an earlier wheel, so it is asked whether it still exists
        // before its mark is taken off.
        if (m_SelectedButton.Exists())
            m_SelectedButton.SetSelected(false);
        button.SetSelected(true);
        m_SelectedButton = button;
    }

    void OnShapingItemClick(ShapingItemButton button)
    {
        var item = button.ShapingItemData;
        // A tap on what she already has does nothing: no saving, no sound, no glints.
        if (shapingRoleData.ContainsData(item))
            return;
        shapingRoleData.SetData(item);
        SetSelectButton(button);
        // She is changed before Changed is raised, because the scene manager answers it with the
        // spring and a new portrait.
        Apply(item);
        Changed?.Invoke(item.Category);
    }

    void Apply(ShapingItemData item)
    {
        // The last case is meant for skins. Brows and eye colours don't come here, as their
        // buttons are of another type with a signal of its own.
        Action<LumoRoleEntity, int, bool> set = item.Category switch
        {
            ShapingCategory.Eye => shapingRoleData.SetEyeSize,
            ShapingCategory.Face => shapingRoleData.SetFaceSize,
            ShapingCategory.Mouth => shapingRoleData.SetMouthSize,
            ShapingCategory.Nose => shapingRoleData.SetNoseSize,
            _ => shapingRoleData.SetSkinColor,
        };
        set(Role, item.m_Index, true);
    }

    /// <summary>
    /// Raises no Changed: the scene manager is told by Finished of the make-up control, and a
    /// second call would run its answer twice.
    /// </summary>
    void OnMakeupItemClick(MakeupItemButton button)
    {
        var item = button.MakeupItemData;
        if (item.Category == LumoMakeupCategory.Eyebrow)
            shapingRoleData.SetEyeBrow(Role, item.m_Index);
        else
            shapingRoleData.SetEyeBall(Role, item.m_Index);
    }
}
