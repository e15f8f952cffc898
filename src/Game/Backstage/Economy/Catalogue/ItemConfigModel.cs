/*
 * Holds the rows for single items and the model that finds, filters and sorts them. Most getters
 * read one field through the inherited Row; GetItem goes through Find and CopyOf instead. Two
 * static helpers work on a given row without the model: HasAnyCosts tells whether it has a price,
 * and ToGameElement turns it into what the owner receives, decided by itemType.
 */
using SnowTown.Backstage.Assets;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Economy.Catalogue;

/// <summary>What having it means.</summary>
public enum ItemType
{
    /// <summary>
    /// Being the first member, this is the type of a row that sets none. ToGameElement gives such
    /// an item under its own id, and treats Reward in the same way.
    /// </summary>
    Item,
    Currency,   // it turns into money
    Reward,     // a box with something in it
    /// <summary>
    /// ToGameElement gives zero soft currency for it, so owning it adds nothing;
    /// ItemGroupConfigModel looks for this type to find the price of a pack.
    /// </summary>
    PackCost,   // only the price of a pack
}

public sealed class ItemConfigData : IConfigData
{
    public string id = "";
    public string name = "";
    /// <summary>
    /// How much the owner gets, of the item or of the currency; a row that sets none gives one.
    /// </summary>
    public int quantity = 1;
    public string category = "";
    public int index = 1;
    public string currencyKey = "";
    public ItemType itemType;
    /// <summary>
    /// For a Currency item, ToGameElement takes the key of the money from here and not from
    /// currencyKey: "gold" with quantity 500 gives 500 of "gold".
    /// </summary>
    public string itemTypeKey = "";
    public List<GameElementData> costs = [];
    public List<GameElementData> alternativeCosts = [];
    public List<GameElementData> restrictions = [];
    public List<AssetData> assets = [];
    public List<GenericPropertyData> properties = [];

    public string GetTableName() => "item_config";
    public string GetId() => id;

    public string ToLogString() => $"ItemConfigData: Id: {id}, Name: {name}, Quantity: {quantity}, Category: {category}, "
        + $"Index: {index}, CurrencyKey: {currencyKey}, ItemType: {itemType}, ItemTypeKey: {itemTypeKey}, "
        + $"Costs: {costs.ArrayString()}, AlternativeCosts: {alternativeCosts.ArrayString()}, "
        + $"Restrictions: {restrictions.ArrayString()}, Assets: {assets.ArrayString()}, Properties: {properties.ArrayString()}";
}

/// <summary>All single things that can be bought, won or given. Lists belong to the catalogue.</summary>
public sealed class ItemConfigModel : ConfigModel<ItemConfigData>
{
    /// <summary>
    /// Null when Find has no row for the id, which may itself be null. The lists below hold the
    /// stored rows instead, so changing one of those changes the model.
    /// </summary>
    public ItemConfigData? GetItem(string? itemId) => CopyOf(Find(itemId));

    /// <summary>
    /// The category is compared with the name of the enum member, case included, so renaming a
    /// member loses its items without any error.
    /// </summary>
    public List<ItemConfigData> GetItemsByCategory(Enum category) =>
        [.. _configs.Where(item => item.category == category.ToString()).OrderBy(item => item.index)];

    public List<ItemConfigData> GetAllItems() => [.. _configs.OrderBy(item => item.index)];

    public string GetName(string itemId) => Row(itemId).name;
    public int GetQuantity(string itemId) => Row(itemId).quantity;
    public string GetCategory(string itemId) => Row(itemId).category;
    public int GetIndex(string itemId) => Row(itemId).index;
    public string GetCurrencyKey(string itemId) => Row(itemId).currencyKey;
    public ItemType GetItemType(string itemId) => Row(itemId).itemType;
    public string GetItemTypeKey(string itemId) => Row(itemId).itemTypeKey;
    public List<GameElementData> GetCosts(string itemId) => Row(itemId).costs;
    public List<GameElementData> GetAlternativeCosts(string itemId) => Row(itemId).alternativeCosts;
    public List<GameElementData> GetRestrictions(string itemId) => Row(itemId).restrictions;
    public List<AssetData> GetAssets(string itemId) => Row(itemId).assets;
    public List<GenericPropertyData> GetProperties(string itemId) => Row(itemId).properties;

    /// <summary>
    /// Null when no asset has this id; with several, the first one wins.
    /// </summary>
    public AssetData? GetAsset(string itemId, string assetId) => GetAssets(itemId).Find(asset => asset.id == assetId);

    /// <summary>
    /// FindAll makes a new list, empty when nothing fits, so it can be changed without touching the
    /// row.
    /// </summary>
    public List<AssetData> GetAssets(string itemId, AssetType assetType) =>
        GetAssets(itemId).FindAll(asset => asset.assetType == assetType);

    /// <summary>
    /// Either list is enough: no costs and one alternative make 0 + 1 &gt; 0, which is true.
    /// </summary>
    public static bool HasAnyCosts(ItemConfigData item) => item.costs.Count + item.alternativeCosts.Count > 0;

    /// <summary>What its owner gets.</summary>
    public static GameElementData ToGameElement(ItemConfigData item) => item.itemType switch
    {
        ItemType.PackCost => GameElementData.CreateCurrency(CurrenciesType.soft, 0),
        ItemType.Currency => new GameElementData { type = GameElementType.Currency, key = item.itemTypeKey, value = item.quantity },
        _ => GameElementData.CreateItem(item.id, item.quantity),
    };
}
