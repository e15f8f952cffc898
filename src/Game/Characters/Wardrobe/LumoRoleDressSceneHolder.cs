/*
 * Holds the entries that one scene offers and, when linked, ties each to the dress item of the
 * same id and files it under that item's category. Look-ups by id and random suits work on those
 * category lists. RandomSuit is static because LumoRoleDressHolder uses it too, with the merged
 * lists of several scenes. Linking reaches the dress items through the config holder two levels
 * up, and their categories must be linked by then.
 */
using SnowTown.Foundation.Extensions;
using SnowTown.Kit.Holders;
using SnowTown.Kit.Locks;
using SnowTown.Kit.Values;

namespace SnowTown.Characters.Wardrobe;

/// <summary>A piece of clothing as one list offers it.</summary>
public sealed class LumoRoleDressItemHolder : LumoHolderBase
{
    public int price;
    public LumoLockType lockType;

    /// <summary>None when nothing of that name exists.</summary>
    public LumoDressItemHolder? LinkedDressItemHolder { get; internal set; }
}

/// <summary>What one list offers, by category.</summary>
public sealed class LumoRoleDressSceneHolder : LumoHolderBase
{
    public List<LumoRoleDressItemHolder> itemHolders = [];

    /// <summary>
    /// By category id, with entries in the order of itemHolders. LinkParent adds a key together
    /// with its first entry.
    /// </summary>
    public Dictionary<string, List<LumoRoleDressItemHolder>> CategoryItemHolderDic { get; private set; } = [];

    /// <summary>
    /// The LumoRoleDressHolder is one step up, the config holder two. Null while either link is
    /// missing.
    /// </summary>
    LumoAssetConfigHolder? Root => ParentHolder?.ParentHolder as LumoAssetConfigHolder;

    public override void LinkParent(LumoHolderBase? parentHolder)
    {
        base.LinkParent(parentHolder);
        LinkSubHolders(itemHolders);
        // Begun anew, or a second link would list every entry twice.
        CategoryItemHolderDic = [];
        foreach (var entry in itemHolders)
        {
            // Written for every entry, so an old link is replaced by null when the item is no
            // longer found.
            entry.LinkedDressItemHolder = Root?.GetItemHolder(entry.id);
            // Fails for a missing item and for an item without category; such an entry stays in
            // itemHolders but gets no place in the dictionary.
            if (entry.LinkedDressItemHolder is not { Category: { } category } item)
                continue;
            item.LinkRoleDressItemHolder(entry);
            CategoryItemHolderDic.GetOrAddNewValue(category.id)!.Add(entry);
        }
    }

    public override string PrintContent(string indentations) =>
        $"{base.PrintContent(indentations)}\n{PrintSubHolders(indentations + "\t", nameof(itemHolders), itemHolders)}{indentations}";

    public List<LumoRoleDressItemHolder>? GetItemHolders(string categoryId) => CategoryItemHolderDic.GetValue(categoryId);

    public LumoRoleDressItemHolder? GetItemHolder(string itemId) =>
        CategoryItemHolderDic.Values.SelectMany(entries => entries).FirstOrDefault(entry => entry.id == itemId);

    public LumoRoleDressItemHolder? GetItemHolder(string categoryId, string itemId) =>
        GetItemHolders(categoryId)?.Find(entry => entry.id == itemId);

    /// <summary>
    /// Draws from all entries, so the result may be one whose LinkedDressItemHolder is null.
    /// </summary>
    public LumoRoleDressItemHolder? GetRandomItemHolder() => LumoData.GetRandomItem(itemHolders);
    public LumoRoleDressItemHolder? GetRandomItemHolder(string categoryId) => LumoData.GetRandomItem(GetItemHolders(categoryId));

    /// <summary>Something of every main category, and of about half of the others.</summary>
    public List<LumoRoleDressItemHolder> GetRandomSuitItemHolders() => RandomSuit(Root, CategoryItemHolderDic);
    public List<string> GetRandomSuitItemIds() => GetRandomSuitItemHolders().ConvertAll(entry => entry.id);

    /// <summary>Something of each of these categories, in their order.</summary>
    public List<LumoRoleDressItemHolder> GetRandomSuitItemHolders(IEnumerable<string> categoryIds) =>
        [.. categoryIds.Select(GetRandomItemHolder).OfType<LumoRoleDressItemHolder>()];

    public List<string> GetRandomSuitItemIds(IEnumerable<string> categoryIds) =>
        GetRandomSuitItemHolders(categoryIds).ConvertAll(entry => entry.id);

    /// <summary>In an order by chance: of two that don't go together the later one is worn.</summary>
    internal static List<LumoRoleDressItemHolder> RandomSuit(
        LumoAssetConfigHolder? root, Dictionary<string, List<LumoRoleDressItemHolder>> candidates)
    {
        // Without a root the suit is empty. The ids that come back must be among the keys handed
        // in, since candidates[id] below throws for any other.
        var categories = root?.GetRandomSuitCategoryIds(candidates.Keys) ?? [];
        return categories.Shuffle().ConvertAll(id => candidates[id].GetRandomItem());
    }
}
