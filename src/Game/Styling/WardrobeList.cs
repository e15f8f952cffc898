using SnowTown.Characters.Roles;
using SnowTown.Characters.Wardrobe;

namespace SnowTown.Styling;

/// <summary>The kinds of things to wear, and on the wheel what her wardrobe has of the chosen kind.</summary>
public abstract class WardrobeList<TCategoryButton, TCategory> : StylingList<TCategoryButton>
    where TCategoryButton : WardrobeCategoryButton<TCategory>
    where TCategory : StylingCategory
{
    Dictionary<string, List<LumoRoleDressItemHolder>> m_CategoryItemDic = [];

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    /// <summary>A piece that can be seen and hasn't been tried on; when she knows them all, another kind.</summary>
    public SceneObject? SomethingNew => Wheel.InSight.LastOrDefault(item => !item.Get<StylingItemButton>()!.WasTried) ?? NextKind;

    /// <summary>The things of a kind are on the wheel.</summary>
    protected abstract Signal<TCategory> Shown { get; }

    /// <param name="sceneID">A list of the wardrobe.</param>
    public void InitCategories(string sceneID)
    {
        m_CategoryItemDic = roleControl.CurRole!.Dress.GetDressSceneHolder(sceneID)!.CategoryItemHolderDic;
        FillBar();
    }

    protected abstract StylingItemButton MakeItem(TCategory kind, LumoRoleDressItemHolder item, Transform wheel);

    protected override IEnumerable<SceneObject> MakeItems(TCategoryButton kind, Transform wheel) =>
        (m_CategoryItemDic.GetValueOrDefault(kind.m_DressupCategoryData.CategoryID) ?? [])
            .Select(item => MakeItem(kind.m_DressupCategoryData, item, wheel).Object);

    protected override void OnShown(TCategoryButton kind) => Shown.Dispatch(kind.m_DressupCategoryData);
}
