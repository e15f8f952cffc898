using SnowTown.Characters.Roles;
using SnowTown.Characters.Wardrobe;
using SnowTown.Styling;

namespace SnowTown.SkiShop;

/// <summary>The kinds of equipment, and on the wheel what there is of the chosen kind.</summary>
public sealed class GameSkiEquipUIControl : StylingList<GameSkiEquipCategoryButton>
{
    Dictionary<string, List<LumoRoleDressItemHolder>> m_CategoryItemDic = [];

    [Inject] public LumoSkiEquipCategoryBtnClickSignal skiequipCategoryBtnClickSignal { get; set; } = null!;
    [Inject] public GameSkiEquipCategoryBtnLoadFinishSignal skiEquipCategoryBtnLoadFinishSignal { get; set; } = null!;
    [Inject] public LumoSkiEquipData skiEquipData { get; set; } = null!;
    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    protected override Signal<GameSkiEquipCategoryButton> KindClicked => skiequipCategoryBtnClickSignal;

    /// <summary>With the things of one list of the wardrobe.</summary>
    public void InitCategories(string sceneID)
    {
        m_CategoryItemDic = roleControl.CurRole!.Dress.GetDressSceneHolder(sceneID)!.CategoryItemHolderDic;
        FillBar();
    }

    protected override IEnumerable<GameSkiEquipCategoryButton> MakeKinds(Transform bar) =>
        skiEquipData.m_CategoryList.Select(data => GameSkiEquipCategoryButton.Create(data, bar));

    protected override IEnumerable<SceneObject> MakeItems(GameSkiEquipCategoryButton kind, Transform wheel) =>
        (m_CategoryItemDic.GetValueOrDefault(kind.m_CategoryData.CategoryID) ?? []).Select(item => GameSkiEquipItemButton.Create(kind.m_CategoryData.m_ItemPrefabsPath, item, wheel).Object);

    protected override void OnShown(GameSkiEquipCategoryButton kind) => skiEquipCategoryBtnLoadFinishSignal.Dispatch(kind.m_CategoryData);
}
