/*
 * Gathers the configuration of clothes, outfits, bodies and roles, and answers look-ups and random
 * picks from it. Loading goes through the four file lists; LinkParent then takes the entity out of
 * each file, builds the tables by id and links the entities to this root. The look-ups read only
 * those tables, so they find nothing before linking. Outfits, bodies and roles fall back to a
 * common entry, while categories and items don't.
 */
using SnowTown.Foundation.Extensions;
using SnowTown.Kit.Holders;
using SnowTown.Kit.Values;

namespace SnowTown.Characters.Wardrobe;

/// <summary>
/// These four only fix the type that a file is read into, so that Link can handle them all alike.
/// </summary>
public sealed class LumoDressCategoryConfigHolder : LumoAssetJsonHolder<LumoDressCategoryHolder>;
public sealed class LumoRoleDressConfigHolder : LumoAssetJsonHolder<LumoRoleDressHolder>;
public sealed class LumoRoleBodyConfigHolder : LumoAssetJsonHolder<LumoRoleBodyHolder>;
public sealed class LumoRoleConfigHolder : LumoAssetJsonHolder<LumoRoleHolder>;

/// <summary>
/// The root of everything that can be worn, and of everybody who wears it: a list of files, read and linked into one tree.
/// </summary>
public sealed class LumoAssetConfigHolder : LumoAssetHolderBase
{
    /// <summary>Answers for everybody who has no file of their own.</summary>
    const string Common = "common";
    /// <summary>
    /// Drawn separately for each category that isn't main, so of four such categories two come on
    /// average, but none or all four are possible. Main ones skip the draw, and unknown ids are
    /// dropped.
    /// </summary>
    const float ChanceOfExtras = 0.5f;

    public List<LumoDressCategoryConfigHolder> categoryConfigHolders = [];
    public List<LumoRoleDressConfigHolder> roleDressConfigHolders = [];
    public List<LumoRoleBodyConfigHolder> roleBodyConfigHolders = [];
    public List<LumoRoleConfigHolder> roleConfigHolders = [];

    /// <summary>
    /// This table and those below are replaced as a whole by LinkParent, so a reference kept from
    /// before a new linking shows the old state.
    /// </summary>
    public Dictionary<string, LumoDressCategoryHolder> CategoryHolderDic { get; private set; } = [];

    /// <summary>Of all categories.</summary>
    public Dictionary<string, LumoDressItemHolder> ItemHolderDic { get; private set; } = [];
    public Dictionary<string, LumoRoleDressHolder> RoleDressHolderDic { get; private set; } = [];
    public Dictionary<string, LumoRoleBodyHolder> RoleBodyHolderDic { get; private set; } = [];
    public Dictionary<string, LumoRoleHolder> RoleHolderDic { get; private set; } = [];

    /// <summary>Outfits look items up, and roles look outfits and bodies up: the order matters.</summary>
    public override void LinkParent(LumoHolderBase? parentHolder)
    {
        base.LinkParent(parentHolder);
        ItemHolderDic = [];
        CategoryHolderDic = Link(categoryConfigHolders);
        // If two categories hold an item with the same id, the first category's item is kept here.
        // The other one can still be reached through GetItemHolder with its category id.
        foreach (var item in CategoryHolderDic.Values.SelectMany(category => category.ItemHolderDic.Values))
            ItemHolderDic.TryAdd(item.id, item);
        RoleDressHolderDic = Link(roleDressConfigHolders);
        RoleBodyHolderDic = Link(roleBodyConfigHolders);
        RoleHolderDic = Link(roleConfigHolders);
    }

    /// <summary>Files that couldn't be read are left out; of several with the same id the first one counts.</summary>
    Dictionary<string, T> Link<T>(IEnumerable<LumoAssetJsonHolder<T>> files) where T : LumoHolderBase
    {
        // Links the file holders themselves; the entities read from them are linked below.
        LinkSubHolders(files);
        var byId = new Dictionary<string, T>();
        // OfType drops files whose entity is null. Of two entities with the same id, the second is
        // neither entered nor linked. The caller's property is set only after this method returns,
        // so an entity being linked can't find others of its own kind through it yet.
        foreach (var holder in files.Select(file => file.AssetEntity).OfType<T>())
            if (byId.TryAdd(holder.id, holder))
                holder.LinkParent(this);
        return byId;
    }

    /// <summary>
    /// Loading and unloading both go through this list, so a new kind of file has to be added here
    /// as well as in LinkParent and PrintContent.
    /// </summary>
    IEnumerable<IEnumerable<LumoAssetHolderBase>> Files =>
        [categoryConfigHolders, roleDressConfigHolders, roleBodyConfigHolders, roleConfigHolders];

    public override void LoadProcess() => Files.ForEach(LoadSubHolderAssets);
    public override void UnloadProcess() => Files.ForEach(UnloadSubHolderAssets);

    /// <summary>
    /// Yields once for each of the four groups, in the order of Files, rather than asking for all
    /// of them at once.
    /// </summary>
    public override IEnumerator LoadAsyncProcess()
    {
        foreach (var files in Files)
            yield return LoadAsyncSubHolderAssets(files);
    }

    /// <summary>
    /// Prints the file lists first and the linked tables after them, one tab deeper. ItemHolderDic
    /// has no section of its own, because each category prints its items.
    /// </summary>
    public override string PrintContent(string indentations) =>
        $"{base.PrintContent(indentations)}\n"
        + PrintSubHolders(indentations + "\t", nameof(categoryConfigHolders), categoryConfigHolders)
        + PrintSubHolders(indentations + "\t", nameof(roleDressConfigHolders), roleDressConfigHolders)
        + PrintSubHolders(indentations + "\t", nameof(roleBodyConfigHolders), roleBodyConfigHolders)
        + PrintSubHolders(indentations + "\t", nameof(roleConfigHolders), roleConfigHolders) + "\n"
        + PrintSubHolders(indentations + "\t", nameof(CategoryHolderDic), CategoryHolderDic)
        + PrintSubHolders(indentations + "\t", nameof(RoleDressHolderDic), RoleDressHolderDic)
        + PrintSubHolders(indentations + "\t", nameof(RoleBodyHolderDic), RoleBodyHolderDic)
        + PrintSubHolders(indentations + "\t", nameof(RoleHolderDic), RoleHolderDic) + indentations;

    // ---- look-ups ----

    public LumoDressCategoryHolder? GetCategoryHolder(string categoryId) => CategoryHolderDic.GetValue(categoryId);
    /// <summary>
    /// Null for an unknown id, without a fallback, so callers have to check.
    /// </summary>
    public LumoDressItemHolder? GetItemHolder(string itemId) => ItemHolderDic.GetValue(itemId);

    public LumoDressItemHolder? GetItemHolder(string categoryId, string itemId) =>
        GetCategoryHolder(categoryId)?.ItemHolderDic.GetValue(itemId);

    /// <summary>In the same order; an unknown id is an error line and left out.</summary>
    public List<LumoDressItemHolder> GetItemHolders(IEnumerable<string> itemIds)
    {
        // An id that is asked for twice is also in the result twice.
        var items = new List<LumoDressItemHolder>();
        foreach (var itemId in itemIds)
            if (GetItemHolder(itemId) is { } item)
                items.Add(item);
            else
                Log.Error($"[{GetType().Name}]->LoadItems: item id [{itemId}] NOT exists !");
        return items;
    }

    /// <summary>
    /// The holder returned may be the common one, so its id can differ from the id asked for. This
    /// holds for the next two as well.
    /// </summary>
    public LumoRoleDressHolder? GetRoleDressHolder(string dressId) => OrCommon(RoleDressHolderDic, dressId);
    public LumoRoleBodyHolder? GetRoleBodyHolder(string bodyId) => OrCommon(RoleBodyHolderDic, bodyId);
    public LumoRoleHolder? GetRoleHolder(string roleId) => OrCommon(RoleHolderDic, roleId);

    /// <summary>
    /// Null only if neither the id nor the common entry is there. LumoRoleControl therefore reports
    /// an unknown role only when the common role is missing too.
    /// </summary>
    static T? OrCommon<T>(Dictionary<string, T> holders, string id) where T : class =>
        holders.GetValue(id) ?? holders.GetValue(Common);

    // ---- by chance ----

    public LumoDressItemHolder? GetRandomItemHolder() => RandomItem(LumoData.GetRandomItem(categories));
    public LumoDressItemHolder? GetRandomItemHolder(string categoryId) => RandomItem(GetCategoryHolder(categoryId));

    /// <summary>
    /// Copied into a new array at each call, for the pick by chance.
    /// </summary>
    LumoDressCategoryHolder[] categories => [.. CategoryHolderDic.Values];

    /// <summary>
    /// The category is drawn before the item, so items aren't equally likely overall. With even
    /// draws, the only item of one category comes up in 1 of 2 cases, and each of ten in another in
    /// 1 of 20.
    /// </summary>
    static LumoDressItemHolder? RandomItem(LumoDressCategoryHolder? category) => LumoData.GetRandomItem(category?.itemHolders);

    /// <summary>
    /// Picks from what the outfit holder lists, not from all items; an unknown dress id draws from
    /// the common outfit.
    /// </summary>
    public LumoRoleDressItemHolder? GetRoleRandomItemHolder(string dressId) => GetRoleDressHolder(dressId)?.GetRandomItemHolder();

    public LumoRoleDressItemHolder? GetRoleRandomItemHolder(string dressId, string categoryId) =>
        GetRoleDressHolder(dressId)?.GetRandomItemHolder(categoryId);

    /// <summary>
    /// Leaves the choice by scene and category to the outfit holder, and gives null if there is no
    /// outfit holder at all.
    /// </summary>
    public LumoRoleDressItemHolder? GetRoleRandomItemHolder(string dressId, string sceneId, string categoryId) =>
        GetRoleDressHolder(dressId)?.GetRandomItemHolder(sceneId, categoryId);

    /// <summary>Every main category, and about half of the others.</summary>
    public List<string> GetRandomSuitCategoryIds(IEnumerable<string> categoryIds) =>
        [.. categoryIds.Where(id => GetCategoryHolder(id) is { } category
            && (category.isMain || Chance.Shared.Next(0f, 1f) <= ChanceOfExtras))];
}
