/*
 * Keeps one entry for each catalogue item the player has had, with its quantity and whether it is
 * in use. Increases run through SetQuantity, which lets FindOrAdd create a missing entry if the
 * catalogue knows the id. Decreases and the in-use flag touch only entries that exist already. All
 * of them change the stored entries directly and then call Save.
 */
using SnowTown.Backstage.Economy.Catalogue;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Economy.Owned;

public sealed class UpdateItemsSignal : Signal;

public sealed class ItemData
{
    public string itemConfigId = "";
    public int quantity;
    public string category = "";
    public bool inUse;
    public List<GenericPropertyData> properties = [];

    public ItemData Clone() => SavedJson.Copy(this);

    public override string ToString() => $"[ItemData: ItemConfigId={itemConfigId}, Quantity={quantity}, Catergory={category}, "
        + $"InUse={inUse}, Properties={properties.ArrayString()}]";
}

public sealed class InventoryStateData : IStateData
{
    public List<ItemData> items = [];   // in the order in which they were first owned

    public string GetStateName() => "inventoryState";
    public string ToLogString() => "InventoryStateData: " + string.Concat(items.Select(item => item + "\n"));
}

/// <summary>What the player owns of the catalogue. Who has used up a thing still remembers it, with a quantity of 0.</summary>
public sealed class InventoryStateModel : StateModel<InventoryStateData>
{
    [Inject] public ItemConfigModel itemConfigModel { get; set; } = null!;

    public int ItemsCount() => _data.items.Count;
    public int GetIndex(ItemData itemData) => GetIndex(itemData.itemConfigId);
    public int GetIndex(string itemConfigId) => _data.items.FindIndex(item => item.itemConfigId == itemConfigId);
    public ItemData? GetItem(string itemConfigId) => Find(itemConfigId)?.Clone();
    /// <summary>
    /// The category is compared as text with the name of the enum value. The list is new but holds
    /// the stored entries themselves, unlike GetItem, which clones; writing to one changes the
    /// inventory without a save.
    /// </summary>
    public List<ItemData> GetItemsByCategory(Enum category) => _data.items.FindAll(item => item.category == category.ToString());
    /// <summary>
    /// Also true for an item that is used up, since its entry stays. Ask GetQuantity to learn
    /// whether any are left.
    /// </summary>
    public bool HasItem(string itemConfigId) => Find(itemConfigId) != null;
    public int GetQuantity(string? itemConfigId) => Find(itemConfigId)?.quantity ?? 0;

    public bool ItemInUse(string itemConfigId) => Find(itemConfigId)?.inUse == true;
    public List<ItemData> GetItemsInUse() => _data.items.FindAll(item => item.inUse);
    public bool SetItemInUse(string itemConfigId) => SetItemUsability(itemConfigId, true);
    public bool SetItemUnUsed(string itemConfigId) => SetItemUsability(itemConfigId, false);

    public bool SetItemUsability(string itemConfigId, bool isUsable)
    {
        // An item without an entry gives false and nothing is saved. The quantity is not looked
        // at, so an entry with 0 left can be marked as in use.
        if (Find(itemConfigId) is not { } item)
            return false;
        item.inUse = isUsable;
        return Save();
    }

    public bool SetAllItemsUnUsed()
    {
        foreach (var item in _data.items)
            item.inUse = false;
        return Save();
    }

    public bool IncreaseQuantity(GameElementData gameElement) => IncreaseQuantity(gameElement.key!, gameElement.value);

    /// <summary>
    /// An item without an entry counts as 0 here, and SetQuantity then creates the entry.
    /// </summary>
    public bool IncreaseQuantity(string itemConfigId, int amount) =>
        SetQuantity(itemConfigId, GameElementData.Total(GetQuantity(itemConfigId), amount));

    public bool SetQuantity(string itemConfigId, int amount)
    {
        // False here means that the catalogue does not know the id. For a known id the entry is
        // made even when the amount is 0.
        if (FindOrAdd(itemConfigId) is not { } item)
            return false;
        // A negative amount is stored as 0, so -2 leaves an entry with none left.
        item.quantity = Math.Max(0, amount);
        return Save();
    }

    /// <summary>Takes all of it or nothing. The result says only whether the inventory was saved.</summary>
    public bool DecreaseQuantity(string itemConfigId, int amount)
    {
        if (Find(itemConfigId) is { } item)
        {
            // With 2 owned and 3 asked, the entry stays at 2 and only a warning is logged. A
            // negative amount gets past this test but takes 0, so this method cannot raise a
            // quantity.
            if (item.quantity < amount)
                Log.Warning($"Tried to decrease {itemConfigId} by {amount} when only {item.quantity} are available");
            else
                item.quantity -= Math.Max(0, amount);
        }
        return Save();
    }

    /// <summary>Whether a condition on the inventory holds: at least so many of it.</summary>
    public bool VerifyRestriction(GameElementData restriction) =>
        restriction.type == GameElementType.Item && GetQuantity(restriction.key) >= restriction.value;

    ItemData? Find(string? itemConfigId) => _data.items.Find(item => item.itemConfigId == itemConfigId);

    ItemData? FindOrAdd(string itemConfigId)
    {
        if (Find(itemConfigId) is { } owned)
            return owned;
        if (itemConfigModel.GetItem(itemConfigId) is not { } config)
        {
            Log.Error("Attempted to access non existing item config");
            return null;
        }
        // The category is copied from the catalogue when the entry is made. Nothing in this class
        // refreshes it, so a later change in the catalogue does not reach items already owned.
        var item = new ItemData { itemConfigId = itemConfigId, category = config.category };
        _data.items.Add(item);
        return item;
    }
}
