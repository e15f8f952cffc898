/*
 * Sells catalogue items for in-game currency and reports each attempt as a result code. BuyItem
 * goes through Buy, which finds the item, and BuyWithVC, which picks the price list;
 * BuyItemByCostArray adds up the price, and Sell checks and carries out the exchange. The checks
 * come before the first change, so a refused sale leaves money and goods untouched. Goods are not
 * added here: they go out through collectGameElementsSignal.
 */
using SnowTown.Backstage.Economy.Catalogue;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Data;
using SnowTown.Data.Elements;

namespace SnowTown.Backstage.Economy.Store;

public enum CurrencyType
{
    AutoDetect,        // as the item says
    VirtualCurrency,
}

/// <summary>
/// Error covers an unknown item or group, a missing price and an upgrade chain with no further
/// step; the other two failures come from the checks in Sell.
/// </summary>
public enum BuyItemResultCode
{
    Success,
    RestrictionsNotMet,
    InsufficientCurrency,
    Error,
}

public sealed class BuyItemResult(BuyItemResultCode resultCode)
{
    public BuyItemResultCode resultCode { get; } = resultCode;
}

/// <summary>
/// Sent after payment and delivery, and only for items of type Reward.
/// </summary>
public sealed class RewardItemBoughtSignal : Signal<ItemConfigData>;

/// <summary>Sells for the game's own money. The promise is settled before the call returns.</summary>
public interface IStoreManager
{
    Promise<BuyItemResult> BuyItem(string itemId, CurrencyType currencyType);
    Promise<BuyItemResult> BuyItemGroup(string itemGroupId);
    bool AnyItemAvailableToBuy(CurrencyType currencyType);
}

/// <summary>Money and goods change hands in one step: whatever happens, the player has either the one or the other.</summary>
public sealed partial class StoreManager : IStoreManager
{
    [Inject] public IGameDB gameDB { get; set; } = null!;
    [Inject] public ItemConfigModel itemConfigModel { get; set; } = null!;
    [Inject] public ItemGroupConfigModel itemGroupConfigModel { get; set; } = null!;
    [Inject] public InventoryStateModel inventoryStateModel { get; set; } = null!;
    [Inject] public CurrencyStateModel currencyStateModel { get; set; } = null!;
    [Inject] public RestrictionVerifier restrictionVerifier { get; set; } = null!;
    [Inject] public CollectGameElementsSignal collectGameElementsSignal { get; set; } = null!;
    [Inject] public RewardItemBoughtSignal rewardItemBoughtSignal { get; set; } = null!;

    public Promise<BuyItemResult> BuyItem(string itemId, CurrencyType currencyType) => Settled(Buy(itemId, currencyType));

    public BuyItemResult BuyItemWithVC(ItemConfigData item) => new(BuyWithVC(item));
    /// <summary>
    /// Passes on just the id, so the item is looked up again: an item outside the catalogue ends in
    /// Error, whatever its costs.
    /// </summary>
    public BuyItemResult BuyItemByCosts(ItemConfigData item) => BuyItemByCostArray(item.id, item.costs);
    public BuyItemResult BuyItemByAlternativeCosts(ItemConfigData item) => BuyItemByCostArray(item.id, item.alternativeCosts);

    /// <summary>The one place where something is sold.</summary>
    public BuyItemResult BuyItemByCostArray(string itemId, List<GameElementData> costs) =>
        new(itemConfigModel.GetItem(itemId) is { } item ? Sell(item, Sum(costs)) : BuyItemResultCode.Error);

    public bool HasSufficientCurrencyForItem(ItemConfigData item) => CanPay(item.costs) || CanPay(item.alternativeCosts);

    /// <summary>
    /// Items already owned do not count. An item with no price at all passes the All test, which is
    /// true for an empty list, but CanPay then turns it down.
    /// </summary>
    public bool AnyItemAvailableToBuy(CurrencyType currencyType) => itemConfigModel.GetAllItems().Exists(item =>
        !inventoryStateModel.HasItem(item.id)
        && (currencyType == CurrencyType.AutoDetect
            || item.costs.Concat(item.alternativeCosts).All(cost => cost.key == currencyType.ToString()))
        && HasSufficientCurrencyForItem(item));

    BuyItemResultCode Buy(string itemId, CurrencyType currencyType = CurrencyType.AutoDetect)
    {
        if (itemConfigModel.GetItem(itemId) is not { } item)
            return BuyItemResultCode.Error;
        // An explicit VirtualCurrency goes on even without a price, and BuyWithVC answers Error
        // without a log entry; AutoDetect logs it below.
        if (currencyType == CurrencyType.VirtualCurrency || ItemConfigModel.HasAnyCosts(item))
            return BuyWithVC(item);
        Log.Error("Attempted to purchase an item with no defined costs");
        return BuyItemResultCode.Error;
    }

    /// <summary>The second price counts only for what has no first one.</summary>
    BuyItemResultCode BuyWithVC(ItemConfigData item)
    {
        if (!ItemConfigModel.HasAnyCosts(item))
            return BuyItemResultCode.Error;
        return (item.costs.Count > 0 ? BuyItemByCosts(item) : BuyItemByAlternativeCosts(item)).resultCode;
    }

    /// <summary>
    /// Expects one amount per currency, as Sum makes it. Restrictions are checked first, so an item
    /// that is both locked and too dear gives RestrictionsNotMet.
    /// </summary>
    BuyItemResultCode Sell(ItemConfigData item, List<GameElementData> price)
    {
        if (!restrictionVerifier.VerifyRestrictions(item.restrictions))
        {
            Log.Info($"StoreManager.BuyItemByCostArray - Restrictions not met for item - {item.id}");
            return BuyItemResultCode.RestrictionsNotMet;
        }
        if (!currencyStateModel.SufficientCurrency(price))
        {
            Log.Info($"StoreManager.BuyItemByCostArray - Insufficient currency for item - {item.id}");
            return BuyItemResultCode.InsufficientCurrency;
        }
        // Payment and delivery share one Together, so the signal has to be handled within the
        // Dispatch call for the goods to belong to the same step.
        gameDB.Together(() =>
        {
            currencyStateModel.DecreaseCurrency(price);
            collectGameElementsSignal.Dispatch([ItemConfigModel.ToGameElement(item)]);
        });
        if (item.itemType == ItemType.Reward)
            rewardItemBoughtSignal.Dispatch(item);
        return BuyItemResultCode.Success;
    }

    /// <summary>
    /// An empty list means that this way of paying does not exist, so it counts as not payable
    /// rather than as free.
    /// </summary>
    bool CanPay(List<GameElementData> costs) => costs.Count > 0 && currencyStateModel.SufficientCurrency(Sum(costs));

    /// <summary>One amount for each currency: two costs of 60 are not paid with 100.</summary>
    static List<GameElementData> Sum(List<GameElementData> costs)
    {
        // Built in a new list, so the item's own list of costs gains no entries.
        var price = new List<GameElementData>();
        foreach (var cost in costs)
            price.Increase(cost);
        return price;
    }

    static Promise<BuyItemResult> Settled(BuyItemResultCode code)
    {
        var result = new Promise<BuyItemResult>();
        result.Resolve(new BuyItemResult(code));
        return result;
    }
}
