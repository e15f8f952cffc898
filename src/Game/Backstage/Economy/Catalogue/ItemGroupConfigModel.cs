/*
 * Describes groups of items, either packs sold together or chains of upgrades, and answers what
 * only one of the two kinds can tell. For upgrades it compares the group's items with those in use
 * from the InventoryStateModel and finds the current or the next step. For packs it asks the
 * ItemConfigModel which member carries the price. A group of the wrong kind is logged as an error
 * and gives an empty string or null instead of an exception.
 */
using SnowTown.Backstage.Assets;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Economy.Catalogue;

public enum ItemGroupConfigType
{
    Pack,       // sold together
    Upgrades,   // each follows on the one before
}

public sealed class ItemGroupConfigData : IConfigData
{
    public string id = "";
    public string name = "";
    public string category = "";
    public int index = 1;
    public ItemGroupConfigType type;
    /// <summary>
    /// Item ids. For Upgrades their order is the order of the steps, and GetNextUpgradeItemId
    /// relies on it.
    /// </summary>
    public List<string> items = [];
    public List<GameElementData> restrictions = [];
    public List<AssetData> assets = [];
    public List<GenericPropertyData> properties = [];

    public string GetTableName() => "item_group_config";
    public string GetId() => id;

    public string ToLogString() =>
        $"ItemGroupConfigData: Id: {id}, Name: {name},  Category: {category}, Index: {index}\n\tType: {type},\n\t"
        + $"Restrictions: {restrictions.ArrayString()},\n\tItemIds: {items.ArrayString()}\n\tAssets: {assets.ArrayString()},\n\t"
        + $"Properties: {properties.ArrayString()}";
}

/// <summary>Things that belong together. Lists belong to the catalogue.</summary>
public sealed class ItemGroupConfigModel : ConfigModel<ItemGroupConfigData>
{
    /// <summary>
    /// Both models have to be injected before GetPackCost or GetUsedItemId is called; the other
    /// methods don't use them.
    /// </summary>
    [Inject] public ItemConfigModel itemConfigModel { get; set; } = null!;
    [Inject] public InventoryStateModel inventoryStateModel { get; set; } = null!;

    public ItemGroupConfigData? GetGroup(string id) => CopyOf(Find(id));
    public ItemGroupConfigData? GetGroupByName(string name) => CopyOf(_configs.Find(group => group.name == name));
    /// <summary>
    /// Compares with the name of the enum member and gives the stored row itself, so changes to it
    /// reach the model; the two lookups above go through CopyOf.
    /// </summary>
    public ItemGroupConfigData? GetGroupByCategory(Enum category) =>
        _configs.Find(group => group.category == category.ToString());
    public List<ItemGroupConfigData> GetAllGroups() => [.. _configs.OrderBy(group => group.index)];

    public int GetIndex(string id) => Row(id).index;
    public ItemGroupConfigType GetItemGroupType(string id) => Row(id).type;
    public List<string> GetItemIds(string id) => Row(id).items;
    public List<GameElementData> GetRestrictions(string id) => Row(id).restrictions;
    public List<AssetData> GetAssets(string id) => Row(id).assets;

    public string GetUsedItemId(string groupId) => GetUsedItemId(Row(groupId));

    /// <summary>The step that the player has reached; empty when she has none yet.</summary>
    public string GetUsedItemId(ItemGroupConfigData group)
    {
        // For a pack the answer is "" as well, but IsUpgrades has logged an error.
        if (!IsUpgrades(group))
            return "";
        // Takes the first item in use that belongs to the group, in the inventory's order and not
        // in that of the steps.
        return inventoryStateModel.GetItemsInUse().Find(item => group.items.Contains(item.itemConfigId))?.itemConfigId ?? "";
    }

    /// <summary>None after the last step.</summary>
    public string? GetNextUpgradeItemId(string itemId, string groupId)
    {
        var group = Row(groupId);
        // Skips up to the given item and then over it: in a, b, c the item a gives b, while c
        // gives null. An id that isn't in the group also gives null, since all are skipped. A
        // group of another type gives "" instead, so callers have to expect both.
        return IsUpgrades(group) ? group.items.SkipWhile(id => id != itemId).Skip(1).FirstOrDefault() : "";
    }

    /// <summary>The member that carries the price of all others.</summary>
    public ItemConfigData? GetPackCost(string groupId)
    {
        var group = Row(groupId);
        if (group.type != ItemGroupConfigType.Pack)
        {
            Log.Error($"Attempted to get cost for an item group type that is not a pack: {group.type}");
            return null;
        }
        // Asks the item model for the type of each member in turn and stops at the first PackCost;
        // any further one is ignored.
        var cost = group.items.Find(id => itemConfigModel.GetItemType(id) == ItemType.PackCost);
        if (cost == null)
            Log.Error($"Cannot find a pack cost item for item group with id {groupId}");
        // Null therefore has several causes: the group is no pack, no member carries the price, or
        // GetItem gives nothing.
        return cost == null ? null : itemConfigModel.GetItem(cost);
    }

    /// <summary>
    /// Logs the error itself, so callers only choose what to return.
    /// </summary>
    static bool IsUpgrades(ItemGroupConfigData group)
    {
        if (group.type == ItemGroupConfigType.Upgrades)
            return true;
        Log.Error($"Attempted to get next item upgrade for an item group of type: {group.type}");
        return false;
    }
}
