/*
 * Describes competitions as the config table event_config holds them: when they run, which levels
 * and items belong to them and what can be won. EventConfigModel answers by event id. Its getters
 * go through Row, while EventExists uses Find and so can tell a missing event from one with empty
 * fields. The getters hand out the row's own lists, not copies, so callers should only read them.
 */
using SnowTown.Backstage.Assets;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Online.Events;

/// <summary>A competition of some days. Its times are meant as the game's clock shows them.</summary>
public sealed class EventConfigData : IConfigData
{
    public string id = "";
    public string name = "";
    public string description = "";
    public string objectiveId = "";
    public DateTime startTime;
    public DateTime endTime;
    public List<string> levels = [];
    public List<string> affinityItems = [];
    public List<EventPrizeData> rankPrizes = [];
    public List<EventPrizeData> progressionPrizes = [];
    public List<AssetData> assets = [];   // its banner and the picture of its prize
    public List<GenericPropertyData> properties = [];
    public List<GameElementData> restrictions = [];

    public string GetTableName() => "event_config";
    public string GetId() => id;

    public string ToLogString() =>
        $"EventConfigData: Id: {id}, Name: {name}, Description: {description}, ObjectiveId: {objectiveId}, "
        + $"StartTime: {startTime}, EndTime: {endTime}, \n\t\t\tLevels: {levels.ArrayString()}, AffinityItems: {affinityItems.ArrayString()}, "
        + $"Rank Prizes: {rankPrizes.ArrayString()}, Progression Prizes: {progressionPrizes.ArrayString()}, "
        + $"Assets: {assets.ArrayString()}, Properties:{properties.ArrayString()}";
}

/// <summary>
/// Both prize lists use this class but read value in opposite directions: the lowest rank is the
/// best one, and so is the highest score.
/// </summary>
public sealed class EventPrizeData
{
    public GameElementData prize = GameElementData.CreateItem("", 0);

    /// <summary>The rank or the score that wins it.</summary>
    public int value;

    public override string ToString() => $"[EventPrizeData: ItemId={prize}, Value={value}]";
}

/// <summary>Looks up what an event is like; one that isn't there has nothing.</summary>
public sealed class EventConfigModel : ConfigModel<EventConfigData>
{
    public bool EventExists(string id) => Find(id) != null;
    public string GetName(string id) => Row(id).name;
    public string GetDescription(string id) => Row(id).description;
    public DateTime GetEventEndDate(string id) => Row(id).endTime;
    public List<string> GetLevels(string id) => Row(id).levels;
    public List<string> GetAffinityItems(string id) => Row(id).affinityItems;
    public List<AssetData> GetAssets(string id) => Row(id).assets;
    public List<GenericPropertyData> GetProperties(string id) => Row(id).properties;
    public List<GameElementData> GetRestrictions(string id) => Row(id).restrictions;

    /// <summary>The highest score comes first.</summary>
    public List<EventPrizeData> GetProgressionPrizes(string eventId)
    {
        var prizes = Row(eventId).progressionPrizes;
        // Comparing other with one turns the order round: scores 10, 50 and 30 become 50, 30, 10.
        // Sort works inside the row's own list, and prizes with equal scores may change places.
        prizes.Sort((one, other) => other.value.CompareTo(one.value));
        return prizes;
    }

    /// <summary>The winner's prize comes first.</summary>
    public List<EventPrizeData> GetRankPrizes(string eventId)
    {
        var prizes = Row(eventId).rankPrizes;
        // Here the order is ascending: ranks 3, 1 and 2 become 1, 2, 3, again inside the row's own
        // list.
        prizes.Sort((one, other) => one.value.CompareTo(other.value));
        return prizes;
    }
}
