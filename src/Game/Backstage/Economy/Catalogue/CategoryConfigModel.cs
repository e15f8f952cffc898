/*
 * Describes shop categories and collectibles, each as a row of data and a model that answers
 * questions about the rows. Single values are read through the inherited Row by id, while whole
 * lists are built from _configs and sorted on each call.
 */
using SnowTown.Backstage.Assets;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Economy.Catalogue;

public sealed class CategoryConfigData : IConfigData
{
    public string? id;
    public string? name;
    public List<GameElementData> restrictions = [];
    public List<AssetData> assets = [];
    public List<GenericPropertyData> properties = [];
    public int index;

    public string GetTableName() => "category_config";
    /// <summary>
    /// A row without an id answers with "", so callers needn't handle null.
    /// </summary>
    public string GetId() => id ?? "";

    public string ToLogString() => $"CategoryConfigData: Id: {id}, Name: {name}, \n\tIndex: {index}\n\t"
        + $"Restrictions: {restrictions.ArrayString()},\n\tAssets: {assets.ArrayString()},\n\tProperties: {properties.ArrayString()}";
}

/// <summary>The shelves of a shop.</summary>
public sealed class CategoryConfigModel : ConfigModel<CategoryConfigData>
{
    public string? GetName(string id) => Row(id).name;
    public int GetIndex(string id) => Row(id).index;
    public List<GameElementData> GetRestrictions(string id) => Row(id).restrictions;
    public List<AssetData> GetAssets(string id) => Row(id).assets;
    /// <summary>
    /// Sorting goes into a new list and leaves _configs in its order, but the rows in it are the
    /// stored objects. Categories with an equal index keep their stored order, as OrderBy is
    /// stable.
    /// </summary>
    public List<CategoryConfigData> GetAllCategories() => [.. _configs.OrderBy(category => category.index)];
}

public sealed class CollectibleConfigData : IConfigData
{
    public string? id;
    public string? name;
    public List<AssetData> assets = [];
    public List<GenericPropertyData> properties = [];

    public string GetTableName() => "collectible_config";
    public string GetId() => id ?? "";

    public string ToLogString() =>
        $"CollectibleConfigData: Id:{id}, Name: {name}, Assets: {assets.ArrayString()}, Properties:{properties.ArrayString()}";
}

public sealed class CollectibleConfigModel : ConfigModel<CollectibleConfigData>
{
    public string? GetName(string id) => Row(id).name;
    public List<AssetData> GetAssets(string id) => Row(id).assets;
    public List<GenericPropertyData> GetProperies(string id) => Row(id).properties;
    /// <summary>
    /// Ordinal order compares character codes whatever the computer's language, so "c10" comes
    /// before "c2". A null id comes first.
    /// </summary>
    public List<CollectibleConfigData> GetAllCollectible() =>
        [.. _configs.OrderBy(collectible => collectible.id, StringComparer.Ordinal)];
}
