/*
 * Remembers which items are bought and which are open for a while. The model passes questions and
 * changes on to its record in _data and saves after purchases; temporary unlocks cause no save.
 * Purchases are held twice, in the list and in a set for lookups, and Init rebuilds the set from
 * the list during validation and after a sync.
 */
using SnowTown.Data;

namespace SnowTown.Kit.Locks;

/// <summary>Which items are hers for good, and which only until she has been away for a while.</summary>
public interface ILumoLockStateModel
{
    void TempUnlockItem(string itemId);
    bool IsTempUnlocked(string itemId);
    void ClearTempUnlockFlags();
    void PurchaseItem(string itemId);
    bool IsItemPurchased(string itemId);
}

/// <summary>The saved record. Only the list is saved.</summary>
public abstract class LumoLockableStateData : IStateData
{
    public List<string> purchasedItemIds = [];

    /// <summary>
    /// Mirrors purchasedItemIds. Change both together: lookups read only this set, and Init
    /// replaces it with what the list holds.
    /// </summary>
    HashSet<string> m_PurchasedItemIdSet = [];
    HashSet<string> m_TempUnlockedItemIdSet = [];

    public abstract string GetStateName();

    public virtual string ToLogString() =>
        $"{GetStateName()}: m_TempUnlockedItemIdSet [{m_TempUnlockedItemIdSet.Count}], purchasedItemIds [{purchasedItemIds.Count}]";

    public IStateData Clone()
    {
        // Create supplies the right subclass and CloneContent fills it, so a subclass with fields
        // of its own has to extend CloneContent.
        var copy = Create();
        copy.CloneContent(this);
        return copy;
    }

    /// <summary>After loading.</summary>
    public virtual void Init() => m_PurchasedItemIdSet = [.. purchasedItemIds];

    public void AddTempUnlockItem(string itemId) => m_TempUnlockedItemIdSet.Add(itemId);
    public void RemoveTempUnlockItem(string itemId) => m_TempUnlockedItemIdSet.Remove(itemId);
    public bool IsItemTempUnlocked(string itemId) => m_TempUnlockedItemIdSet.Contains(itemId);
    public void ResetTempUnlockSet() => m_TempUnlockedItemIdSet.Clear();
    public bool IsItemPurchased(string itemId) => m_PurchasedItemIdSet.Contains(itemId);

    /// <summary>
    /// Check IsItemPurchased first, as the model does. The list takes duplicates, and
    /// RemovePurchaseItem takes out one entry, so a second one would bring the item back at the
    /// next Init.
    /// </summary>
    public void AddPurchaseItem(string itemId)
    {
        m_PurchasedItemIdSet.Add(itemId);
        purchasedItemIds.Add(itemId);
    }

    public void RemovePurchaseItem(string itemId)
    {
        m_PurchasedItemIdSet.Remove(itemId);
        purchasedItemIds.Remove(itemId);
    }

    /// <summary>An empty record of the same class.</summary>
    protected abstract LumoLockableStateData Create();

    protected virtual void CloneContent(LumoLockableStateData source)
    {
        // New collections, so later changes to the copy don't reach the source.
        purchasedItemIds = [.. source.purchasedItemIds];
        m_PurchasedItemIdSet = [.. source.m_PurchasedItemIdSet];
        m_TempUnlockedItemIdSet = [.. source.m_TempUnlockedItemIdSet];
    }
}

public class LumoLockableStateModel<TData> : StateModel<TData>, ILumoLockStateModel where TData : LumoLockableStateData, new()
{
    public void TempUnlockItem(string itemId) => _data.AddTempUnlockItem(itemId);
    public void RemoveTempUnlockedItem(string itemId) => _data.RemoveTempUnlockItem(itemId);
    public bool IsTempUnlocked(string itemId) => _data.IsItemTempUnlocked(itemId);
    public void ClearTempUnlockFlags() => _data.ResetTempUnlockSet();
    public bool IsItemPurchased(string itemId) => _data.IsItemPurchased(itemId);

    public void PurchaseItem(string itemId) => PurchaseItem(itemId, true);

    public void PurchaseItem(string pItemId, bool pIsSave)
    {
        // For an item that is already bought nothing happens, not even a save.
        if (!IsItemPurchased(pItemId))
            PurchaseItems([pItemId], pIsSave);
    }

    public void PurchaseItems(IEnumerable<string> pItemIds, bool pIsSave = true)
    {
        // The check sees ids added earlier in the same call: "a", "a", "b" adds "a" once and "b"
        // once.
        foreach (var id in pItemIds)
            if (!IsItemPurchased(id))
                _data.AddPurchaseItem(id);
        // One save for the whole batch, also when no id was new.
        if (pIsSave)
            Save();
    }

    /// <summary>Saved only with the next change.</summary>
    public void RemovePurchaseItem(string itemId)
    {
        if (IsItemPurchased(itemId))
            _data.RemovePurchaseItem(itemId);
    }

    protected override bool ValidateInit()
    {
        _data.Init();
        return base.ValidateInit();
    }

    protected override void PerformAfterSync()
    {
        _data.Init();
        base.PerformAfterSync();
    }
}
