/*
 * Looks up the rows of the rank table by id, by earned xp or as a sorted list, where the xp
 * thresholds alone decide the rank reached and index alone the order of the list.
 */
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Data.Progress;

/// <summary>A rank is reached with <b>more</b> xp than its threshold.</summary>
public sealed class RankConfigData : IConfigData
{
    public string id = "";
    public int index;
    public string? name;
    /// <summary>
    /// With thresholds 0 and 100, 100 xp still gives the first rank and 101 the second; 0 xp gives
    /// none.
    /// </summary>
    public int xp;
    public string? rankUpTextId;
    public List<GameElementData> restrictions = [];
    public List<GenericPropertyData> properties = [];

    /// <summary>
    /// ShippedDatabase also builds the column names and the name of the JSON source file from this,
    /// so they change together.
    /// </summary>
    public string GetTableName() => "rank_config";
    public string GetId() => id;

    public string ToLogString() => $"RankConfigData: Id:{id}, Name: {name}, Xp:{xp}, RankUpTextId:{rankUpTextId}, Index:{index},"
        + $"Restrictions:{restrictions.ArrayString()},Properties:{properties.ArrayString()}";
}

public sealed class RankConfigModel : ConfigModel<RankConfigData>
{
    public RankConfigData? GetRank(string id) => CopyOf(Find(id));

    /// <summary>The highest rank reached; among equal thresholds the last in the table.</summary>
    public RankConfigData? GetRankForXp(int xp) => _configs.Where(rank => rank.xp < xp).OrderBy(rank => rank.xp).LastOrDefault();

    public IEnumerable<RankConfigData> GetRanks() => _configs.OrderBy(rank => rank.index);

    public string? GetName(string id) => GetConfig(id).name;
    public int GetXp(string id) => GetConfig(id).xp;
    public string? GetRankUpTextId(string id) => GetConfig(id).rankUpTextId;
    public int GetIndex(string id) => GetConfig(id).index;
    public List<GameElementData> GetRestrictions(string id) => GetConfig(id).restrictions;
}
