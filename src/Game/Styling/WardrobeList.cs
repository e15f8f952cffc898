using SnowTown.Characters.Roles;
using SnowTown.Characters.Wardrobe;
using SnowTown.Records;

namespace SnowTown.Styling;

/// <summary>The kinds of things to wear, and on the wheel what her wardrobe has of the chosen kind.</summary>
public abstract class WardrobeList<TCategoryButton, TCategory> : StylingList<TCategoryButton>
    where TCategoryButton : WardrobeCategoryButton<TCategory>
    where TCategory : StylingCategory
{
    Dictionary<string, List<LumoRoleDressItemHolder>> m_CategoryItemDic = [];

    [Inject] public LumoRoleControl roleControl { get; set; } = null!;

    /// <summary>
    /// A piece that can be seen and that she has never worn, else a kind further down that has one. When she knows them all: what
    /// she hasn't tried on in this visit, and then another kind.
    /// </summary>
    public SceneObject? SomethingNew => Untried.FirstOrDefault(item => !HasWorn(item.Name))
        ?? Kinds.SkipWhile(kind => !kind.m_IsSelect).Skip(1)
            .FirstOrDefault(kind => ItemsOf(kind).Exists(item => !HasWorn(item.id)))?.Object
        ?? Untried.FirstOrDefault() ?? NextKind;

    /// <summary>Those in sight, what she has never worn first.</summary>
    protected IEnumerable<SceneObject> Untried => Wheel.InSight.Reverse().Where(IsUntried).OrderBy(item => HasWorn(item.Name));

    /// <summary>The things of a kind are on the wheel.</summary>
    protected abstract Signal<TCategory> Shown { get; }

    /// <param name="sceneID">A list of the wardrobe.</param>
    public void InitCategories(string sceneID)
    {
        m_CategoryItemDic = roleControl.CurRole!.Dress.GetDressSceneHolder(sceneID)!.CategoryItemHolderDic;
        FillBar();
    }

    /// <summary>Hands may lead her to it.</summary>
    protected virtual bool IsOffered(SceneObject item) => true;

    protected abstract StylingItemButton MakeItem(TCategory kind, LumoRoleDressItemHolder item, Transform wheel);

    protected override IEnumerable<SceneObject> MakeItems(TCategoryButton kind, Transform wheel) =>
        ItemsOf(kind).Select(item => MakeItem(kind.m_DressupCategoryData, item, wheel).Object);

    List<LumoRoleDressItemHolder> ItemsOf(TCategoryButton kind) =>
        m_CategoryItemDic.GetValueOrDefault(kind.m_DressupCategoryData.CategoryID) ?? [];

    protected override void OnShown(TCategoryButton kind)
    {
        Shown.Dispatch(kind.m_DressupCategoryData);
        base.OnShown(kind);
    }

    protected override bool IsUnknown(SceneObject item) => IsUntried(item) && !HasWorn(item.Name) && IsOffered(item);

    static bool IsUntried(SceneObject item) => !item.Get<StylingItemButton>()!.WasTried;
    static bool HasWorn(string id) => GameCenterData.Instance.HasWorn(id);
}
