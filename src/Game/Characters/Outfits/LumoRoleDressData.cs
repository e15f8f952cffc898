using SnowTown.Characters.Wardrobe;
using SnowTown.Kit.Holders;
using SnowTown.Kit.Values;

namespace SnowTown.Characters.Outfits;

/// <summary>A worn item with its meshes on the girl.</summary>
public sealed class LumoDressItemModelSet(LumoDressItemHolder itemHolder)
{
    bool _isActive = true;

    public LumoDressItemHolder ItemHolder => itemHolder;
    public List<SkinnedRenderer> ItemRenderers { get; } = [];

    /// <summary>Off: still worn, but not seen.</summary>
    public bool IsActive
    {
        get => _isActive;
        set
        {
            if (value == _isActive)
                return;
            _isActive = value;
            foreach (var renderer in ItemRenderers)
                renderer.Object.ActiveSelf = value;
        }
    }
}

/// <summary>An item that has to come off.</summary>
public sealed record LumoDressItemConflictData(LumoDressItemHolder itemHolder);

/// <summary>
/// What somebody wears, and the rules of dressing: two items that cover the same part of the body never go together, and a
/// part that becomes free is covered again, by what was last worn there or by the basic clothes.
/// </summary>
public sealed class LumoRoleDressData(Dictionary<string, LumoDressItemHolder> itemHolderDic)
{
    const string BareSkin = "body";   // category

    // The order in which things were put on counts, so a plain dictionary won't do.
    readonly OrderedDictionary<string, LumoDressItemModelSet> _worn = [];
    readonly Dictionary<string, SkinnedRenderer> _renderers = [];

    /// <summary>The main item taken off last, for each exact set of parts that it covered; the latest at the end.</summary>
    readonly OrderedDictionary<LumoDressCoverLayer, LumoDressItemHolder> _lastCovers = [];

    public string BoneItemId { get; private set; } = "";
    public List<string> BasicItemIds { get; private set; } = [];

    public void InitBasicCoverItemDic(string boneItemId, List<string> basicItemIds)
    {
        (BoneItemId, BasicItemIds) = (boneItemId, basicItemIds);
        _lastCovers.Clear();
    }

    // ---- what a change means ----

    /// <summary>
    /// Which items to load so that the requested ones can be worn; of two that don't go together the later one is.
    /// </summary>
    public List<string> PrepareAddDressItems(IReadOnlyList<string> itemIds, out List<LumoDressItemConflictData> conflictDatas)
    {
        // Clothes win over bare skin, whichever was there first: outfits are kept for longer than cuts.
        var requested = itemIds.Select(itemHolderDic.GetValue).OrderBy(item => item?.Category?.id != BareSkin).ToList();
        conflictDatas = [.. requested.SelectMany(GetDressConflictDatas).DistinctBy(conflict => conflict.itemHolder.id)];
        var (chosen, kept) = (new List<string>(), KeptWithout(conflictDatas));
        foreach (var item in Enumerable.Reverse(requested))
            TryFillUpDressItem(item, chosen, kept, onlyInMainCategory: false);
        FillFreeParts(chosen, kept, takenOff: []);
        return chosen;
    }

    /// <summary>
    /// Which items to load when these come off. One that nothing else can replace stays on. Bare skin, which is an item too,
    /// makes room for what comes back.
    /// </summary>
    public List<string> PrepareRemoveDressItems(IReadOnlyList<string> itemIds, out List<LumoDressItemConflictData> conflictDatas)
    {
        conflictDatas = [.. itemIds.Distinct().Select(itemHolderDic.GetValue).OfType<LumoDressItemHolder>()
            .Select(item => new LumoDressItemConflictData(item))];
        conflictDatas.AddRange(GetDressItemsByCategory(BareSkin).Select(worn => new LumoDressItemConflictData(worn.ItemHolder))
            .Except(conflictDatas));
        var chosen = new List<string>();
        FillFreeParts(chosen, KeptWithout(conflictDatas), itemIds);
        var staying = conflictDatas.FindAll(conflict => chosen.Remove(conflict.itemHolder.id));
        conflictDatas.RemoveAll(staying.Contains);
        return chosen;
    }

    List<string> KeptWithout(List<LumoDressItemConflictData> conflicts) =>
        [.. _worn.Keys.Where(id => !conflicts.Exists(conflict => conflict.itemHolder.id == id))];

    /// <param name="takenOff">That she wore them before is no reason to keep them on.</param>
    void FillFreeParts(List<string> chosen, List<string> kept, IReadOnlyList<string> takenOff)
    {
        // Bare arms leave no room for a jumper that was worn before them.
        foreach (var item in _lastCovers.Values.Reverse().Where(item => !takenOff.Contains(item.id))
            .OrderBy(item => item.Category?.id == BareSkin))
            TryFillUpDressItem(item, chosen, kept, onlyInMainCategory: false);
        foreach (var itemId in Enumerable.Reverse(BasicItemIds))
            TryFillUpDressItem(itemHolderDic.GetValue(itemId), chosen, kept, onlyInMainCategory: true);
    }

    /// <summary>Chooses the item too, if it goes with everything chosen and kept so far.</summary>
    public void TryFillUpDressItem(
        LumoDressItemHolder? itemHolder, List<string> shouldAddedItemIds, List<string> currItemIds, bool onlyInMainCategory)
    {
        if (itemHolder != null
            && (!onlyInMainCategory || itemHolder.Category is { isMain: true })
            && GetDressConflictDatas(itemHolder, shouldAddedItemIds).Count == 0
            && GetDressConflictDatas(itemHolder, currItemIds).Count == 0)
            shouldAddedItemIds.Add(itemHolder.id);
    }

    public static LumoDressItemConflictData? GetDressConflictData(LumoDressItemHolder newItemHolder,
        LumoDressItemHolder? oldItemHolder) =>
        oldItemHolder != null && (newItemHolder == oldItemHolder || newItemHolder.IsCoverLayerConflicted(oldItemHolder))
            ? new(oldItemHolder)
            : null;

    /// <summary>With what is worn.</summary>
    public List<LumoDressItemConflictData> GetDressConflictDatas(LumoDressItemHolder? itemHolder) =>
        Conflicts(itemHolder, _worn.Values.Select(worn => worn.ItemHolder));

    public List<LumoDressItemConflictData> GetDressConflictDatas(LumoDressItemHolder? itemHolder,
        IEnumerable<string>? checkedItemIds) =>
        Conflicts(itemHolder, checkedItemIds?.Select(itemHolderDic.GetValue) ?? []);

    static List<LumoDressItemConflictData> Conflicts(LumoDressItemHolder? item, IEnumerable<LumoDressItemHolder?> others) =>
        item == null ? [] : [.. others.Select(other => GetDressConflictData(item, other)).OfType<LumoDressItemConflictData>()];

    // ---- what is worn ----

    public void AddDress(LumoDressItemModelSet modelSet)
    {
        _worn[modelSet.ItemHolder.id] = modelSet;
        foreach (var renderer in modelSet.ItemRenderers)
            _renderers[renderer.Object.Name] = renderer;
    }

    public void RemoveDress(string itemId)
    {
        if (!_worn.Remove(itemId, out var worn))
            return;
        foreach (var renderer in worn.ItemRenderers)
            _renderers.Remove(renderer.Object.Name);
        if (worn.ItemHolder.Category is not { isMain: true })
            return;
        _lastCovers.Remove(worn.ItemHolder.CoverLayer);
        _lastCovers.Add(worn.ItemHolder.CoverLayer, worn.ItemHolder);
    }

    public LumoDressItemModelSet? GetDress(string itemId) => _worn.GetValueOrDefault(itemId);
    public bool ItemIsDressed(string itemId) => _worn.ContainsKey(itemId);

    /// <summary>In the order in which they were put on, as all lists here.</summary>
    public List<string> GetAllDressIds() => [.. _worn.Keys];
    public List<LumoDressItemModelSet> GetAllDressItems() => [.. _worn.Values];

    public List<LumoDressItemModelSet> GetDressItemsByCategory(string categoryId) =>
        [.. _worn.Values.Where(worn => worn.ItemHolder.Category?.id == categoryId)];

    public List<string> GetDressIdsByCategory(string categoryId) =>
        GetDressItemsByCategory(categoryId).ConvertAll(worn => worn.ItemHolder.id);

    public List<string> GetAllNonMainItemIds() =>
        [.. _worn.Values.Where(worn => worn.ItemHolder.Category is { isMain: false }).Select(worn => worn.ItemHolder.id)];

    /// <summary>Of two meshes with one name the first counts.</summary>
    public void InitRendererDic(IEnumerable<LumoDressItemModelSet> modelSets)
    {
        _renderers.Clear();
        foreach (var renderer in modelSets.SelectMany(worn => worn.ItemRenderers))
            _renderers.TryAdd(renderer.Object.Name, renderer);
    }

    public SkinnedRenderer? GetRenderer(string rendererName) => _renderers.GetValue(rendererName);
}
