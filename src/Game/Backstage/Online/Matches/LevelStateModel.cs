/*
 * Stores one result per level and reads it back. GetLevel and GetLevelProgress hand out copies, or
 * empty values for what isn't there, so a change counts only once SetLevel has saved it.
 */
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Online.Matches;

/// <summary>The player's best result in a level.</summary>
public sealed class LevelStateData : ISharedData
{
    public string id = "";
    public int score;
    public int xpGained;
    /// <summary>
    /// Lost unless set, as that is the enum's first value; the empty result from GetLevel therefore
    /// reads as Lost with score 0.
    /// </summary>
    public MatchStatus status;
    public List<ItemData> itemsInUse = [];
    public List<GameElementData> progress = [];
    public List<GameElementData> currenciesEarned = [];
    public List<GameElementData> properties = [];

    public string GetTableName() => "level_state";
    public string GetId() => id;
    public LevelStateData Clone() => SavedJson.Copy(this);

    public string ToLogString() => $"[LevelSharedData: LevelConfigId={id}, Score={score}, XpGained={xpGained}, Status={status}, "
        + $"ItemsInUse={itemsInUse.ArrayString()}, Progress={progress.ArrayString()}, CurrenciesEarned={currenciesEarned.ArrayString()}, "
        + $"Properties={properties.ArrayString()}]";
}

public sealed class LevelStateModel : SharedStateModel<LevelStateData>
{
    /// <summary>A copy; of a level that was never played, an empty result.</summary>
    public LevelStateData GetLevel(string levelConfigId) => Find(levelConfigId)?.Clone() ?? new() { id = levelConfigId };

    /// <summary>
    /// Scores aren't compared here: a caller that wants to keep the best result has to check before
    /// saving.
    /// </summary>
    public bool SetLevel(LevelStateData level) => Save(level);

    /// <summary>
    /// Elements are matched by the enum value's name. A missing level or element gives a new one
    /// with 0, which isn't added to the level.
    /// </summary>
    public GameElementData GetLevelProgress(string levelConfigId, Enum key) =>
        Find(levelConfigId)?.progress.Find(element => element.key == key.ToString())?.Clone()
        ?? GameElementData.CreateState(key.ToString(), 0);

    LevelStateData? Find(string levelConfigId) => _sharedStateItems.Find(level => level.id == levelConfigId);
}
