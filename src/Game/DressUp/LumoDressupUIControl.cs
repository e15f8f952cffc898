using SnowTown.Characters.Wardrobe;
using SnowTown.Styling;

namespace SnowTown.DressUp;

/// <summary>The kinds of clothes, and on the wheel those of the chosen kind.</summary>
public sealed class LumoDressupUIControl : WardrobeList<LumoDressupCategoryButton, LumoDressupCategoryData>
{
    [Inject] public LumoDressupCategoryBtnClickSignal dressupCategoryBtnClickSignal { get; set; } = null!;
    [Inject] public GameDressupCategoryBtnLoadFinishSignal dressupCategoryBtnLoadFinishSignal { get; set; } = null!;

    protected override Signal<LumoDressupCategoryButton> KindClicked => dressupCategoryBtnClickSignal;
    protected override Signal<LumoDressupCategoryData> Shown => dressupCategoryBtnLoadFinishSignal;

    public static string[] GetCategoryList() => ["top", "bottom", "shoes", "hat", "accessories"];

    protected override IEnumerable<LumoDressupCategoryButton> MakeKinds(Transform bar) =>
        GetCategoryList().Select(id => LumoDressupCategoryButton.Create(id, bar));

    protected override StylingItemButton MakeItem(LumoDressupCategoryData kind, LumoRoleDressItemHolder item, Transform wheel) =>
        LumoDressupItemButton.Create(kind.m_ItemPrefabsPath, item, wheel);
}
