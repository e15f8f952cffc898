/*
 * Sells whole item groups on top of the single sale in Buy. BuyItemGroup looks the group up and
 * sends an upgrade chain to BuyUpgrade and any other type to BuyItemPack, inside one
 * gameDB.Together, so that payment and the steps after it belong to one change. Sell opens a
 * Together of its own within that one, so the call has to bear nesting.
 */
using SnowTown.Backstage.Economy.Catalogue;

namespace SnowTown.Backstage.Economy.Store;

// Packs and chains of upgrades.
public sealed partial class StoreManager
{
    public Promise<BuyItemResult> BuyItemGroup(string itemGroupId)
    {
        var result = BuyItemResultCode.Error;
        if (itemGroupConfigModel.GetGroup(itemGroupId) is { } group)
            gameDB.Together(() => result = group.type == ItemGroupConfigType.Upgrades ? BuyUpgrade(group) : BuyItemPack(group));
        else
            Log.Error($"Attempted to buy a non existing group with id {itemGroupId}");
        return Settled(result);
    }

    BuyItemResultCode BuyItemPack(ItemGroupConfigData group)
    {
        if (group.items.Count == 0)
        {
            Log.Error("BuyItemPack - Group contains no items");
            return BuyItemResultCode.Error;
        }
        if (group.items.Count == 1)
            return Buy(group.items[0]);
        if (itemGroupConfigModel.GetPackCost(group.id) is not { } packCost)
        {
            Log.Error("Cannot find Pack cost - item groups with more than one item require a pack cost item");
            return BuyItemResultCode.Error;
        }
        // The pack's price is itself an item: buying it pays for the rest, which is then handed
        // out without charge.
        var result = Buy(packCost.id);
        if (result != BuyItemResultCode.Success)
        {
            Log.Info($"BuyItemPack - Will not collect game elements since buy attempt failed. Result code: {result}");
            return result;
        }
        // Buy has already delivered the pack cost item, so it is left out here. Ids unknown to the
        // catalogue are dropped by OfType.
        foreach (var item in group.items.Where(id => id != packCost.id).Select(itemConfigModel.GetItem).OfType<ItemConfigData>())
            collectGameElementsSignal.Dispatch([ItemConfigModel.ToGameElement(item)]);
        return result;
    }

    /// <summary>The step after the one in use takes its place.</summary>
    BuyItemResultCode BuyUpgrade(ItemGroupConfigData group)
    {
        var current = itemGroupConfigModel.GetUsedItemId(group);
        // An empty id means no step is in use yet, so the chain starts with its first item. Null
        // stands for an empty group or for no further step.
        var next = current == "" ? group.items.FirstOrDefault() : itemGroupConfigModel.GetNextUpgradeItemId(current, group.id);
        if (next == null)
        {
            Log.Error($"Cannot upgrade item since - no upgrade available for item in group {group.id}");
            return BuyItemResultCode.Error;
        }
        var result = Buy(next);
        if (result != BuyItemResultCode.Success)
        {
            Log.Info($"BuyUpgrade - Will not collect item since buy attempt failed. Result code: {result}");
            return result;
        }
        // Reached only after a paid step, so a failed purchase leaves the old step in use.
        if (current != "")
            inventoryStateModel.SetItemUnUsed(current);
        inventoryStateModel.SetItemInUse(next);
        return result;
    }
}
