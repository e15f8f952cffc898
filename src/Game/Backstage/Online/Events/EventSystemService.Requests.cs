/*
 * Asks the server about events and turns its answers into promises. Each question goes through
 * Ask, which sends the request and logs the answer; the callback then decodes the JSON with Read
 * and settles the promise. A registration takes a longer way: Keep stores the row in the database,
 * has it synced into eventStateModel and resolves with the model's row. Init has to run first,
 * since Ask needs _coroutineFactory.
 */
using System.Globalization;
using System.IO;
using System.Text.Json;
using SnowTown.Backstage.Online.Transport;
using SnowTown.Data;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Online.Events;

// One question at a time: the next one waits until the last was answered.
public sealed partial class EventSystemService
{
    const int LongestInLog = 200;

    /// <summary>She takes part from now on, under the name that she has chosen.</summary>
    public Promise<EventStateData> RegisterToEvent(string eventID)
    {
        var joined = new Promise<EventStateData>();
        Ask(RequestType.EventSystemRegistration, eventID, "RegisterToEvent", (result, response) =>
        {
            // Three outcomes: a failed request goes to Fail, a row with an id is stored, and
            // anything else is rejected. An answer without an id would leave Keep with no key to
            // store the row under.
            if (result != RequestResult.Ok)
                Fail(joined, result, response);
            else if (Read<EventStateData>(response) is { id: not "" } row)
                Keep(row, response, joined);
            else
                joined.Reject(new IOException("Could not load event"));
        });
        return joined;
    }

    /// <summary>Without an event nothing is asked, and the promise never settles.</summary>
    public Promise<EventStateData> RegisterToEvent() => new();

    /// <summary>When the server doesn't answer: nobody, and no rank.</summary>
    public Promise<EventLeaderboardData> GetTopLeaderboard(string eventID)
    {
        var top = new Promise<EventLeaderboardData>();
        Ask(RequestType.GetTopLeaderboardRequest, eventID, "GetTopLeaderboard", (result, response) =>
        {
            // A failed request and an unreadable answer both end up as null here, and the promise
            // is still resolved. Callers have to check leaderboardData for null instead of waiting
            // for an error.
            var players = result == RequestResult.Ok ? Read<Ranking>(response)?.topLeaderboard : null;
            // The list holds ids as numbers but PlayerId is text, so 42 is compared as "42",
            // whatever the device's language. A player outside the top list isn't found and gets
            // rank -1.
            var own = players?.Find(player =>
                player.playerId.ToString(CultureInfo.InvariantCulture) == playerInfoService.PlayerId);
            top.Resolve(new() { leaderboardData = players, rank = own?.rank ?? EventLeaderboardData.Unranked });
        });
        return top;
    }

    public Promise<EventLeaderboardData> GetRankAndNeighbours(string eventID)
    {
        var around = new Promise<EventLeaderboardData>();
        Ask(RequestType.GetRankAndNeighboursRequest, eventID, "GetRankAndNeighbours", (result, response) =>
        {
            // Unlike GetTopLeaderboard, this one rejects on failure. The rank comes straight from
            // the server, so she needn't be searched for in the list.
            if (result != RequestResult.Ok)
                Fail(around, result, response);
            else if (Read<Ranking>(response) is { } ranking)
                around.Resolve(new() { leaderboardData = ranking.neighborsLeaderboard, rank = ranking.rank });
            else
                around.Reject(new IOException("The ranking can't be read"));
        });
        return around;
    }

    /// <summary>
    /// The parameter what only names the question in the log. The answer is logged before the
    /// callback runs, so it can be read there even when decoding fails.
    /// </summary>
    void Ask(RequestType type, string eventID, string what, Action<RequestResult, string> answer) =>
        _coroutineFactory.StartCoroutine(() => connectionHandler.SendRequest(type, (result, response) =>
        {
            Note($"Handle{what}Response (result={result})\nresponse={response}");
            answer(result, response);
        }, eventID));

    void Fail<T>(Promise<T> promise, RequestResult result, string response)
    {
        // The sync service hears of the error before the promise is rejected, so its handling
        // comes before the caller's.
        modelSyncService.HandleErrorResponse(result, response);
        promise.Reject(new IOException(response));
    }

    void Keep(EventStateData row, string response, Promise<EventStateData> joined)
    {
        var data = AsItCame(row, response);
        Log.Info($"Saving sharedItem: table={TableName} id={row.id} data={data.SSubstring(LongestInLog)}");
        gameDB.SaveSharedState(TableName, row.id, data);
        // The order matters: the row must be in the database before the signal asks for the table
        // to be synced, and the lookup below succeeds only if the model holds the row by the time
        // Dispatch returns.
        syncSharedStateSignal.Dispatch([TableName]);
        if (eventStateModel.GetEvent(row.id) is { } saved)
        {
            joined.Resolve(saved);
            return;
        }
        Log.Error("HandleRegisterToEventResponse : Could not load new registered event");
        joined.Reject(new IOException("Could not load event"));
    }

    /// <summary>Written anew only when the game would read something else in it later than it has read now.</summary>
    static string AsItCame(EventStateData row, string response)
    {
        // ReadForeign has made this row, but later the stored text goes through the ordinary
        // reader. Both results are written out and compared as text, which covers the whole row at
        // once. When they agree, the server's own text is kept.
        var written = SavedJson.Write(row);
        try
        {
            return SavedJson.Write(SavedJson.Read<EventStateData>(response)) == written ? response : written;
        }
        catch (JsonException)
        {
            return written;   // such as a number in quotes
        }
    }

    /// <summary>None when the server sent something else.</summary>
    static T? Read<T>(string response) where T : class
    {
        try
        {
            return (T)SavedJson.ReadForeign(response, typeof(T));
        }
        catch (JsonException error)
        {
            Log.Warning($"{nameof(EventSystemService)} can't read the server's answer: {error.Message}");
            return null;
        }
    }

    sealed class Ranking
    {
        /// <summary>
        /// An answer that leaves out the rank keeps -1 and so counts as unranked.
        /// </summary>
        public int rank = EventLeaderboardData.Unranked;
        public List<LeaderboardPlayerData>? topLeaderboard = null, neighborsLeaderboard = null;
    }
}
