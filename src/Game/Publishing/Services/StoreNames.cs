/*
 * Translates the game's own names for leaderboards and achievements into the ids of the store at
 * hand. Both models search their rows for one whose name fits and whose store StoreNames accepts,
 * and return its id. The platforms are told apart in StoreNames alone, so a further store begins
 * there.
 */
using SnowTown.Data;

namespace SnowTown.Publishing.Services;

/// <summary>What the stores call our leaderboards and achievements. Rows for "all" serve every store.</summary>
static class StoreNames
{
    public const string Everywhere = "all";

    /// <summary>
    /// Whatever isn't Android counts as "ios", a desktop computer included.
    /// </summary>
    public static string Here => OperatingSystem.IsAndroid() ? "google" : "ios";

    /// <summary>
    /// On Android, rows for "google" and "all" pass and those for "ios" don't; the comparison is
    /// exact, capitals included.
    /// </summary>
    public static bool Serves(string store) => store == Here || store == Everywhere;
}

public sealed class LeaderboardConfigData : IConfigData
{
    public string id = "";
    public string name = "";
    public string leaderboardId = "";
    public string store = "";

    public string GetTableName() => "leaderboard_config";
    public string GetId() => id;
    public string ToLogString() => $"{{ LeaderboardConfigData: id:{id} name:{name} leaderboardId:{leaderboardId} store:{store}}}";
}

/// <summary>
/// Find takes the first row that fits, so if a name has a row for this store and one for "all",
/// their order in the table decides.
/// </summary>
public sealed class LeaderboardConfigModel : ConfigModel<LeaderboardConfigData>
{
    public string GetStoreType() => StoreNames.Here;

    /// <summary>Null for a name that nobody has entered.</summary>
    public string? GetLeaderboardId(string leaderboardName) =>
        _configs.Find(row => row.name == leaderboardName && StoreNames.Serves(row.store))?.leaderboardId;
}

public sealed class AchievementsConfigData : IConfigData
{
    public string id = "";
    public string name = "";
    public string achievementId = "";
    public int progress;
    public string store = "";

    public string GetTableName() => "achievement_config";
    public string GetId() => id;
    public string ToLogString() =>
        $"{{ Achievement: id:{id} name:{name} achievementId:{achievementId}progress:{progress} store:{store}}}";
}

public sealed class AchievementsConfigModel : ConfigModel<AchievementsConfigData>
{
    public string GetStoreType() => StoreNames.Here;

    /// <summary>Null for a name that nobody has entered.</summary>
    public string? GetAchievementId(string achievementName) =>
        _configs.Find(row => row.name == achievementName && StoreNames.Serves(row.store))?.achievementId;
}
