using SnowTown.Characters.Roles;
using SnowTown.Characters.Wardrobe;
using SnowTown.Styling;

namespace SnowTown.DressUp;

/// <summary>The kinds of clothes, and on the wheel those of the chosen kind.</summary>
public sealed class LumoDressupUIControl : StylingList<LumoDressupCategoryButton>
{
    const int InSight = 3;   // of the clothes, when they have just come

    Dictionary<string, List<LumoRoleDressItemHolder>> m_CategoryItemDic = [];

    [Inject] public LumoDressupCategoryBtnClickSignal dressupCategoryBtnClickSignal { get; set; } = null!;
    [Inject] public GameDressupCategoryBtnLoadFinishSignal dressupCategoryBtnLoadFinishSignal { get; set; } = null!;
    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    /// <summary>A piece that can be seen and isn't worn.</summary>
    public SceneObject? SomethingNew => Wheel.Items.Take(InSight).LastOrDefault(item => !item.Get<LumoDressupItemButton>()!.IsMarked);

    protected override Signal<LumoDressupCategoryButton> KindClicked => dressupCategoryBtnClickSignal;

    public static string[] GetCategoryList() => ["top", "bottom", "shoes", "hat", "accessories"];

    /// <summary>With the clothes of one list of the wardrobe.</summary>
    public void Init(string sceneID)
    {
        m_CategoryItemDic = roleControl.CurRole!.Dress.GetDressSceneHolder(sceneID)!.CategoryItemHolderDic;
        FillBar();
    }

    protected override IEnumerable<LumoDressupCategoryButton> MakeKinds(Transform bar) =>
        GetCategoryList().Select(id => LumoDressupCategoryButton.Create(id, bar));

    protected override IEnumerable<SceneObject> MakeItems(LumoDressupCategoryButton kind, Transform wheel)
    {
        var data = kind.m_DressupCategoryData;
        return (m_CategoryItemDic.GetValueOrDefault(data.CategoryID) ?? []).Select(item => LumoDressupItemButton.Create(data.m_ItemPrefabsPath, item, wheel).Object);
    }

    protected override void OnShown(LumoDressupCategoryButton kind) => dressupCategoryBtnLoadFinishSignal.Dispatch(kind.m_DressupCategoryData);
}
