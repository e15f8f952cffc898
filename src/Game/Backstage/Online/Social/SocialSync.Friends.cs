/*
 * Asks the server for the friends' scores in a level and keeps what it answers.
 * RefreshRelationsScores first checks when that level was last answered, then sends the request in
 * a coroutine; the handler notes the time, reads the rows, stores them as shared state and tells
 * the listeners. The times are kept in the preferences, one for each level. Refreshing the
 * friendships themselves is a request whose answer is ignored.
 */
using System.Globalization;
using System.Text.Json;
using SnowTown.Backstage.Online.Friends;
using SnowTown.Backstage.Online.Transport;
using SnowTown.Data;
using SnowTown.Foundation.Extensions;
using SnowTown.Kernel.Configuration;
using RequestType = SnowTown.Backstage.Online.Transport.RequestType;

namespace SnowTown.Backstage.Online.Social;

/// <summary>Asks the server about the player's friends.</summary>
public interface ISocialSync
{
    /// <summary>What they have reached in a level; not more often than the settings allow.</summary>
    void RefreshRelationsScores(string levelConfigId);

    /// <summary>The friends themselves come with the next download.</summary>
    void RefreshRelationships();
}

public sealed partial class SocialSync
{
    const string RELATIONS_SCORES_KEY_PREFIX = "rslt_";   // when the server last answered, by level
    const string RELATIONS_SCORES_REQUEST_INTERVAL = "RelationsScoreRequestInterval";
    const int LongestInLog = 200;

    /// <summary>
    /// The empty callback drops failures as well, so a caller doesn't learn whether the request
    /// worked.
    /// </summary>
    public void RefreshRelationships() =>
        _coroutineFactory.StartCoroutine(() => Ask(RequestType.RefreshRelationships, (_, _) => { }));

    public void RefreshRelationsScores(string levelConfigId)
    {
        if (!int.TryParse(levelConfigId, CultureInfo.InvariantCulture, out _))
            Log.Error($"SocialSync.RefreshRelationsScores - cannot get score for a non-numeric level config id. levelConfigId={levelConfigId}");
        // Worked out even when the cooldown is switched off, in which case only its log lines
        // matter.
        var isDue = IsRefreshDue(levelConfigId);
        if (!VireoSettingsData.Instance.SocialScoreRefreshCoolDownEnabled)
        {
            Log.Info("SocialSync.RefreshRelationsScores - Cooldown is disabled");
        }
        else if (!isDue)
        {
            Log.Info("SocialSync.RefreshRelationsScores - Skipping scores refresh...");
            return;
        }
        Log.Info("SocialSync.RefreshRelationsScores - Attempting to refresh friends scores");
        _coroutineFactory.StartCoroutine(() => Ask(RequestType.GetRelationshipsScores,
            (result, response) => HandleGetRelationshipsScoresResponse(levelConfigId, result, response), levelConfigId));
    }

    /// <summary>Also after an answer that came in the future: the clock was wrong then.</summary>
    bool IsRefreshDue(string levelConfigId)
    {
        // A missing or unreadable time counts as 0, which is the year 1601 in file time, so the
        // level is due.
        var last = long.TryParse(Preferences.Get(RELATIONS_SCORES_KEY_PREFIX + levelConfigId, "0"), CultureInfo.InvariantCulture,
            out var time) ? time : 0;
        // The setting is in hours, while file times and ticks both count 100 nanoseconds, so they
        // can be compared directly. A setting of 0.5 gives 18,000,000,000 ticks, or 30 minutes.
        var interval = generalParameterConfigModel.GetFloat(RELATIONS_SCORES_REQUEST_INTERVAL, 1) * TimeSpan.TicksPerHour;
        var hasNoScores = relationshipScoreStateModel.GetScores(levelConfigId) == null;
        var isOver = Math.Abs((double)Clock.Date.ToFileTimeUtc() - last) > interval;
        if (hasNoScores)
            Log.Info("SocialSync.RefreshRelationsScores - No scores found for level");
        if (isOver)
            Log.Info("SocialSync.RefreshRelationsScores - Relations score request interval time passed");
        // A level without kept scores is due however recent its last answer; the interval holds
        // back only levels that have some.
        return hasNoScores || isOver;
    }

    /// <summary>A failure counts too, so that a server in trouble isn't asked again and again.</summary>
    void HandleGetRelationshipsScoresResponse(string levelConfigId, RequestResult result, string response)
    {
        Preferences.Set(RELATIONS_SCORES_KEY_PREFIX + levelConfigId,
            Clock.Date.ToFileTimeUtc().ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
        if (result != RequestResult.Ok)
        {
            Log.Info("error getting relationships scores");
            return;
        }
        Note($"HandleGetRelationshipsScoresResponse (result={result})\nresponse={response.SSubstring(LongestInLog)}");
        // Null means an answer that can't be used and is worth a warning. An empty list is a good
        // answer without scores: nothing is stored and no signal goes out.
        if (ReadScores(response) is not { } rows)
            Log.Warning("relationships scores response bad format A");
        else if (rows.Count > 0)
            Keep(rows);
    }

    void Keep(List<RelationshipScoreStateData> rows)
    {
        const string table = RelationshipScoreStateData.TABLE_NAME;
        foreach (var row in rows)
        {
            var data = SavedJson.Write(row);
            Log.Info($"Saving sharedItem: table={table} id={row.id} data={data.SSubstring(LongestInLog)}");
            gameDB.SaveSharedState(table, row.id, data);
        }
        // The signals follow when all rows are stored, so that listeners who look them up can find
        // them. The table is announced first, then the ids of its new rows.
        syncSharedStateSignal.Dispatch([table]);
        relationshipsScoresUpdateSignal.Dispatch([.. rows.Select(row => row.id)]);
    }

    /// <summary>None when one of them can't be read or belongs to no level.</summary>
    static List<RelationshipScoreStateData>? ReadScores(string response)
    {
        try
        {
            var rows = (List<RelationshipScoreStateData?>)SavedJson.ReadForeign(response,
                typeof(List<RelationshipScoreStateData?>));
            // One null row or one empty id spoils the whole answer, so that half of it is never
            // stored. An empty list passes the test and comes back empty, not null.
            return rows.TrueForAll(row => row is { id: not "" }) ? rows.ConvertAll(row => row!) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
