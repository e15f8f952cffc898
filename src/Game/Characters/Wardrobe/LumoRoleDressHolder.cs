/*
 * Gathers the scene lists of one dress set, looks things up in them by scene, category or item,
 * and draws items or whole suits by chance. LinkParent has to run first: it links the scenes,
 * which then sort their own entries by category, and indexes them by id. A suit from several
 * scenes is drawn by merging their entries in CollectAllCategoryItemHolders and handing the result
 * to LumoRoleDressSceneHolder.RandomSuit, together with the config holder that is the parent here.
 */
using SnowTown.Kit.Holders;
using SnowTown.Kit.Values;

namespace SnowTown.Characters.Wardrobe;

/// <summary>All that somebody can wear, in the lists that the game's places offer.</summary>
public sealed class LumoRoleDressHolder : LumoHolderBase
{
    public List<LumoRoleDressSceneHolder> sceneHolders = [];

    /// <summary>
    /// Empty until LinkParent, which replaces it whole, so a second link keeps nothing of the
    /// first.
    /// </summary>
    public Dictionary<string, LumoRoleDressSceneHolder> SceneHolderDic { get; private set; } = [];

    public override void LinkParent(LumoHolderBase? parentHolder)
    {
        base.LinkParent(parentHolder);
        LinkSubHolders(sceneHolders);
        SceneHolderDic = LumoData.CreateDictionary(sceneHolders, scene => scene.id)!;
    }

    public override string PrintContent(string indentations) =>
        $"{base.PrintContent(indentations)}\n{PrintSubHolders(indentations + "\t", nameof(sceneHolders), sceneHolders)}{indentations}";

    public LumoRoleDressSceneHolder? GetSceneHolder(string sceneId) => SceneHolderDic.GetValue(sceneId);

    /// <summary>
    /// A scene makes a category's list only when it has an entry to add, so a list that isn't null
    /// has something in it.
    /// </summary>
    public List<LumoRoleDressSceneHolder> GetSceneHoldersContainCategory(string categoryId) =>
        sceneHolders.FindAll(scene => scene.GetItemHolders(categoryId) != null);

    /// <summary>
    /// Searches the category lists of each scene, so an entry whose item or category wasn't found
    /// at linking doesn't count.
    /// </summary>
    public List<LumoRoleDressSceneHolder> GetSceneHoldersContainItem(string itemId) =>
        sceneHolders.FindAll(scene => scene.GetItemHolder(itemId) != null);

    public List<LumoRoleDressSceneHolder> GetSceneHoldersContainItem(string categoryId, string itemId) =>
        sceneHolders.FindAll(scene => scene.GetItemHolder(categoryId, itemId) != null);

    // ---- one thing by chance ----

    public LumoRoleDressItemHolder? GetRandomItemHolder() => LumoData.GetRandomItem(sceneHolders)?.GetRandomItemHolder();

    /// <summary>
    /// The scene is drawn first and the entry second, so entries of short lists come up more often.
    /// With two scenes of 1 and 9 such entries, an even draw gives the lone one 1 in 2 and each of
    /// the others 1 in 18.
    /// </summary>
    public LumoRoleDressItemHolder? GetRandomItemHolder(string categoryId) =>
        LumoData.GetRandomItem(GetSceneHoldersContainCategory(categoryId))?.GetRandomItemHolder(categoryId);

    public LumoRoleDressItemHolder? GetRandomItemHolder(string sceneId, string categoryId) =>
        GetSceneHolder(sceneId)?.GetRandomItemHolder(categoryId);

    // ---- a whole suit by chance: something of every main category, and of about half of the others ----

    public List<LumoRoleDressItemHolder> GetRandomSuitItemHolders() => GetRandomSuitItemHolders([], []);

    /// <summary>No ids: all lists.</summary>
    public List<LumoRoleDressItemHolder> GetRandomSuitItemHolders(IReadOnlyCollection<string> sceneIds) =>
        GetRandomSuitItemHolders(sceneIds, []);

    /// <summary>
    /// An empty collection sets no limit. If the parent is no config holder, RandomSuit gets null
    /// and the suit is empty.
    /// </summary>
    public List<LumoRoleDressItemHolder> GetRandomSuitItemHolders(
        IReadOnlyCollection<string> sceneIds, IReadOnlyCollection<string> categoryIds) =>
        LumoRoleDressSceneHolder.RandomSuit(ParentHolder as LumoAssetConfigHolder,
            CollectAllCategoryItemHolders(sceneIds, categoryIds));

    /// <summary>
    /// Null for an unknown scene, whereas the id overload for one scene goes through the merged
    /// lists and finds no candidates there.
    /// </summary>
    public List<LumoRoleDressItemHolder>? GetRandomSuitItemHolders(string sceneId) =>
        GetSceneHolder(sceneId)?.GetRandomSuitItemHolders();

    /// <summary>Something of each of these categories, in their order.</summary>
    public List<LumoRoleDressItemHolder>? GetRandomSuitItemHolders(string sceneId, IReadOnlyCollection<string> categoryIds) =>
        GetSceneHolder(sceneId)?.GetRandomSuitItemHolders(categoryIds);

    public List<string> GetRandomSuitItemIds() => Ids(GetRandomSuitItemHolders());
    public List<string> GetRandomSuitItemIds(IReadOnlyCollection<string> sceneIds) => Ids(GetRandomSuitItemHolders(sceneIds));
    public List<string> GetRandomSuitItemIds(string sceneId) => Ids(GetRandomSuitItemHolders([sceneId]));

    public List<string> GetRandomSuitItemIds(IReadOnlyCollection<string> sceneIds, IReadOnlyCollection<string> categoryIds) =>
        Ids(GetRandomSuitItemHolders(sceneIds, categoryIds));

    /// <summary>
    /// The categories only narrow the candidates here; RandomSuit still picks among them and
    /// shuffles their order.
    /// </summary>
    public List<string> GetRandomSuitItemIds(string sceneId, IReadOnlyCollection<string> categoryIds) =>
        Ids(GetRandomSuitItemHolders([sceneId], categoryIds));

    /// <summary>What several lists offer together. No ids: all lists, all categories.</summary>
    public Dictionary<string, List<LumoRoleDressItemHolder>> CollectAllCategoryItemHolders(
        IReadOnlyCollection<string> sceneIds, IReadOnlyCollection<string> categoryIds)
    {
        // The lists in it are new ones, so AddRange leaves those of the scenes untouched. Two
        // scenes with 2 and 3 hats give one hat list of 5.
        var all = new Dictionary<string, List<LumoRoleDressItemHolder>>();
        // An unknown id yields null, which OfType drops. A scene named twice adds its entries
        // twice and so raises their chance.
        foreach (var scene in sceneIds.Count == 0 ? SceneHolderDic.Values : sceneIds.Select(GetSceneHolder)
            .OfType<LumoRoleDressSceneHolder>())
            foreach (var (category, entries) in scene.CategoryItemHolderDic)
                if (categoryIds.Count == 0 || categoryIds.Contains(category))
                    all.GetOrAddNewValue(category)!.AddRange(entries);
        return all;
    }

    static List<string> Ids(List<LumoRoleDressItemHolder> entries) => entries.ConvertAll(entry => entry.id);
}
