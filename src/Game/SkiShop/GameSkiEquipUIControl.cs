/*
 * Supplies the shop's wheel with its buttons: one for each category in the equipment data, and one
 * for each item of the category that is shown. The base class decides when they are made and
 * listens to the two signals given here.
 */
using SnowTown.Characters.Wardrobe;
using SnowTown.Styling;

namespace SnowTown.SkiShop;

/// <summary>The kinds of equipment, and on the wheel what there is of the chosen kind.</summary>
public sealed class GameSkiEquipUIControl : WardrobeList<GameSkiEquipCategoryButton, LumoSkiEquipCategoryData>
{
    [Inject] public LumoSkiEquipCategoryBtnClickSignal skiequipCategoryBtnClickSignal { get; set; } = null!;
    [Inject] public GameSkiEquipCategoryBtnLoadFinishSignal skiEquipCategoryBtnLoadFinishSignal { get; set; } = null!;
    [Inject] public LumoSkiEquipData skiEquipData { get; set; } = null!;

    protected override Signal<GameSkiEquipCategoryButton> KindClicked => skiequipCategoryBtnClickSignal;
    protected override Signal<LumoSkiEquipCategoryData> Shown => skiEquipCategoryBtnLoadFinishSignal;

    /// <summary>
    /// Select works lazily: the buttons come into being as the result is walked through, and
    /// walking through it twice would make them twice.
    /// </summary>
    protected override IEnumerable<GameSkiEquipCategoryButton> MakeKinds(Transform bar) =>
        skiEquipData.m_CategoryList.Select(data => GameSkiEquipCategoryButton.Create(data, bar));

    protected override StylingItemButton MakeItem(LumoSkiEquipCategoryData kind, LumoRoleDressItemHolder item, Transform wheel) =>
        GameSkiEquipItemButton.Create(kind.m_ItemPrefabsPath, item, wheel);
}
