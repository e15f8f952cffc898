/*
 * Turns the server's answers into stored rows and into the next step of the sync flow. The login,
 * download and upload handlers first drop answers that come after the time-out, send failures to
 * HandleErrorResponse, and have the rest parsed. A download goes to Take, which weighs the saves
 * made here against those on the server and ends in Store, TakeTheirs, KeepOurs or Hold;
 * FinishDownload follows only when that succeeds. CollectUpdates builds the upload, and
 * HandleSyncStateResponse later marks its rows as received. _syncState and the three flags below
 * carry the decisions from one answer to the next.
 */
using System.Globalization;
using System.IO;
using System.Text;
using System.Text.Json;
using SnowTown.Data;
using SnowTown.Foundation.Extensions;
using SnowTown.Online.Transport;

namespace SnowTown.Online.Sync;

// What the answers do to the flow and to what is saved.
public sealed partial class ModelSyncService
{
    const int LongestInLog = 200;
    const int LongestToken = 2000;
    const int UpdateStarted = 17, Expired = 401, ServerFault = 500;
    /// <summary>
    /// HandleServerError compares the whole message with this, so the two run-together sentences
    /// must stay exactly as they are.
    /// </summary>
    const string UnknownPlayer = "User not foundPlayer not found";

    bool _asksForAll;          // the download under way brings every state, not only the changed ones
    bool _takesAll;            // the game went over to another player
    bool _waitsForNextStart;   // another copy went on meanwhile, and nobody's game is exchanged while she plays

    void HandleLoginResponse(RequestResult result, string response)
    {
        if (IsTooLate())
            return;
        Note($"HandleLoginResponse (result={result})");   // the answer holds the token
        if (result != RequestResult.Ok)
        {
            HandleErrorResponse(result, response);
            return;
        }
        // A login that can't be read counts as a server fault, and neither number nor token is
        // saved.
        if (ReadLogin(response) is not var (id, token))
        {
            HandleErrorResponse(RequestResult.InternalServerError, "The login's answer can't be read");
            return;
        }
        Note($"Got playerId:{id}");
        // Written without regard to the device's language, because PlayerInfoService parses the
        // same key that way.
        NVPlayerPrefs.SetValue("playerId", id.ToString(CultureInfo.InvariantCulture));
        NVPlayerPrefs.Save();
        _gameDB.SaveSyncInfo("token", token);
        // The flow moves on only after number and token are saved, since the next request needs
        // them.
        _syncState = SyncLoopState.GettingSync;
    }

    /// <summary>The token goes back in a header, so it must be able to stand there.</summary>
    static (long Id, string Token)? ReadLogin(string response)
    {
        try
        {
            using var document = JsonDocument.Parse(response);
            var id = document.RootElement.GetProperty("playerId").GetInt64();
            var token = document.RootElement.GetProperty("token").GetString() ?? "";
            // The number must be above 0, as "0" stands for a player without one. The token may
            // have up to 1999 characters from '!' to '~', so a space, a line break or an accented
            // letter makes the whole login unreadable.
            return id > 0 && token.Length < LongestToken && token.All(letter => letter is > ' ' and <= '~') ? (id, token) : null;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            // Broken JSON, a missing property, a playerId sent as text and one with a fraction all
            // end here.
            return null;
        }
    }

    void HandleGetdataResponse(RequestResult result, string response)
    {
        if (IsTooLate())
            return;
        Note($"HandleGetdataResponse (result={result})\nresponse={response.SSubstring(LongestInLog)}");
        if (result != RequestResult.Ok)
            HandleErrorResponse(result, response);
        else if (Read(response, isReceipt: false) is not { } reply)
            HandleErrorResponse(RequestResult.InternalServerError, "The answer can't be read");
        else if (Take(reply))
            FinishDownload(reply);
    }

    void FinishDownload(ServerReply reply)
    {
        _loggedIn = true;
        _takesAll = false;
        _syncState = SyncLoopState.Connected;
        if (reply.RunFullSync)
        {
            Note("ModelSync - Running full sync");
            // Must come before the sync starts: rows marked as outdated are the ones
            // CollectUpdates sends, so this puts every state into the upload.
            _gameDB.SetStateDataAsOutdated();
            _coroutineFactory.StartCoroutine(TrySyncData);
        }
        Note("Sending event OnModelSyncCompleted");
        _timedOut = false;
        modelSyncCompletedSignal.Dispatch();
        promise.Resolve();
    }

    /// <summary>
    /// Stores a download. What still waits to be sent stays, except when another copy of the game went on from it. Where both
    /// went on apart, the longer game holds as a whole and the other is put aside.
    /// </summary>
    /// <returns>False when the flow can't go on to its next step.</returns>
    bool Take(ServerReply reply)
    {
        var (history, own) = (_gameDB.LoadState<SyncStateData>() ?? new(), SavesHere);
        // Without a history nothing can be compared. The answer is stored like any other, unless
        // the game is going over to another player and states did come; then they replace ours,
        // with an empty history.
        if (reply.History is not { } theirs)
            return _takesAll && reply.Rows.States.Count > 0 ? TakeTheirs(reply, new(), isApart: true) : Store(reply);

        // Theirs stands for saves that only the server's side knows, Ours for those only this side
        // knows. With 0 of theirs the answer is merely stored, with 0 of ours theirs is taken
        // over, and with both above 0 the two games have gone apart.
        var parting = Parting.Between(_gameDB.LoadSyncInfo("copy"), own, history.saves, theirs.saves);
        // After a change of player the counts don't matter: the new player's game is taken,
        // however long the old one was.
        if (_takesAll)
            return TakeTheirs(reply, theirs, isApart: true);
        if (parting.Theirs == 0)
        {
            // Left in, the server's shorter history would overwrite the fuller one here.
            reply.Rows.States.Remove(SyncStateData.Name);   // ours knows as much or more
            return Store(reply);
        }
        // A settled promise means that the start is over and the game may be in play, so its
        // states are no longer exchanged.
        if (promise.IsSettled)
            return Hold("another copy of the game went on with this player; the next start takes that over", untilNextStart: true);
        if (parting.Ours == 0)
            return TakeTheirs(reply, theirs, isApart: false);
        // Choosing between two whole games needs all of the server's states. A download of only
        // the changed ones is therefore dropped without storing anything.
        if (!_asksForAll)
        {
            _gameDB.SaveSyncInfo("lastStateUpdate", "");   // the flow asks once more, now for all
            return false;
        }
        // With 5 saves of ours against 3 of theirs ours stay; with 3 against 3 the server's game
        // wins.
        return parting.Ours > parting.Theirs ? KeepOurs(reply, history, theirs) : TakeTheirs(reply, theirs, isApart: true);
    }

    bool TakeTheirs(ServerReply reply, SyncStateData theirs, bool isApart)
    {
        // Replacing everything with an incomplete set would mix two games, so one unreadable state
        // stops the exchange.
        if (!reply.IsWhole)
            return Hold("the server's states can't all be read, so the game keeps its own");
        // Has to happen before Store overwrites the states. When the server's game simply
        // continues ours, nothing would be lost and no copy is made.
        if (isApart && !_gameDB.PutStatesAside())
            return Hold("the states here can't be put aside");
        reply.Rows.ReplacesUnsent = true;
        // The counter of this copy goes back to what the taken history says of it: 12 if it lists
        // 12 saves, 0 if it doesn't know this copy. Otherwise CollectUpdates would write the old
        // count into the new history.
        reply.Rows.Info[SyncStateData.SavesHere] =
            theirs.saves.GetValueOrDefault(_gameDB.LoadSyncInfo("copy")).ToString(CultureInfo.InvariantCulture);
        return Store(reply);
    }

    bool KeepOurs(ServerReply reply, SyncStateData ours, SyncStateData theirs)
    {
        // Here the server's game is the one put aside, and it must be kept before its rows are
        // cleared below.
        if (!_gameDB.PutStatesAside(reply.Rows.States))
            return Hold("the server's states can't be put aside");
        // Only the states go; configs, shared rows and progress in the same answer are still
        // stored.
        reply.Rows.States.Clear();
        // Takes the higher count for each copy: ours A 5, B 2 and theirs A 3, B 4 give A 5, B 4.
        // The server's saves then count as known here, so the next download doesn't find the same
        // parting again.
        foreach (var (copy, saves) in theirs.saves)
            ours.saves[copy] = Math.Max(saves, ours.saves.GetValueOrDefault(copy));
        // The server still has the other game, so every state must be sent, not only those changed
        // lately.
        _gameDB.SetStateDataAsOutdated();
        return _gameDB.UpdateState(SyncStateData.Name, SavedJson.Write(ours)) && Store(reply);
    }

    /// <summary>
    /// Returns false so that Take and Store can end with it. The wish to wait for the next start is
    /// only ever switched on here, and the disconnect reason sent is the one already set.
    /// </summary>
    bool Hold(string reason, bool untilNextStart = false)
    {
        Log.Warning($"ModelSync stops: {reason}");
        _waitsForNextStart |= untilNextStart;
        _syncState = SyncLoopState.DisconnectedOnHold;
        connectionDisconnectedSignal.Dispatch(_flowDisconnectReason);
        return false;
    }

    bool Store(ServerReply reply)
    {
        var rows = reply.Rows;
        if (reply.MaxProgress is { } progress)
        {
            Note($"ModelSync - got MaxProgress:{progress}");
            // A download can only raise the progress, while a receipt is taken as it stands. With
            // 40 here, a 35 from a download is ignored, and a 35 from a receipt is stored.
            if (rows.IsReceipt || progress > GetMaxProgress())
                rows.Info["maxProgress"] = progress.ToString(CultureInfo.InvariantCulture);
        }
        // Server time and signals wait until the rows are stored, so listeners who read the tables
        // find the new contents.
        if (!_gameDB.Store(rows))
            return Hold("what the server sent can't be stored");
        if (reply.ServerTime != null)
            _serverTime?.Set(reply.ServerTime);
        // Several changed rows of one table name it once, and a kind without changes sends no
        // signal.
        Tell(syncConfigsSignal, [.. rows.Configs.Select(row => row.Table).Distinct()]);
        Tell(syncSharedStateSignal, [.. rows.Shared.Select(row => row.Table).Distinct()]);
        Tell(syncStatesSignal, [.. rows.States.Keys]);
        return true;
    }

    static void Tell(Signal<IReadOnlyCollection<string>> signal, List<string> changed)
    {
        if (changed.Count > 0)
            signal.Dispatch(changed);
    }

    /// <summary>
    /// Only rows marked as under way become Updated. After a failure they keep that mark until
    /// CollectUpdates returns them to Outdated and sends them again.
    /// </summary>
    void HandleSyncStateResponse(RequestResult result, string response)
    {
        if (IsTooLate())
            return;
        Note($"HandleSyncStateResponse (result={result})\nresponse={response.SSubstring(LongestInLog)}");
        if (result != RequestResult.Ok)
            HandleErrorResponse(result, response);
        else if (Read(response, isReceipt: true) is not { } reply)
            HandleErrorResponse(RequestResult.InternalServerError, "The answer can't be read");
        else if (Store(reply))
            _gameDB.SetSyncStatus(SyncStatus.InProgress, SyncStatus.Updated);
    }

    /// <summary>
    /// Has no check for the time-out: the time is taken whenever it arrives. An answer that can't
    /// be read changes nothing and doesn't stop the flow.
    /// </summary>
    void HandleServerTimeResponse(RequestResult result, string response)
    {
        if (result != RequestResult.Ok)
            HandleErrorResponse(result, response);
        else if (Read(response, isReceipt: true)?.ServerTime is { } time)
            _serverTime?.Set(time);
    }

    /// <summary>Whoever else asks the server passes on failures, so that one answer stops all.</summary>
    public void HandleErrorResponse(RequestResult result, string response)
    {
        Note($"ModelSync.HandleErrorResponse (result={result})\nresponse: {response.SSubstring(LongestInLog)}");
        // Set before the switch, which can reach LogInAnew through HandleServerError; afterwards
        // it would overwrite any state chosen there.
        _syncState = SyncLoopState.DisconnectedOnHold;
        _flowDisconnectReason = result switch
        {
            RequestResult.NoInternet => FlowDisconnectReason.NoInternet,
            RequestResult.CantReachServer => FlowDisconnectReason.CantReachServer,
            RequestResult.UnAuthorized => FlowDisconnectReason.ExpiredToken,
            RequestResult.InternalServerError => FlowDisconnectReason.ServerInternalError,
            RequestResult.OkWithErrorInside when ServerErrorData.Find(response) is { } error => HandleServerError(error),
            _ => _flowDisconnectReason,
        };
        connectionDisconnectedSignal.Dispatch(_flowDisconnectReason);
    }

    FlowDisconnectReason HandleServerError(ServerErrorData error)
    {
        Note($"Handling server error message: {error}");
        // Only a player who has a number is given up. With "0" already saved the same error starts
        // no further login, which keeps the two from going round in circles.
        if (error.code == ServerFault && error.message == UnknownPlayer && NVPlayerPrefs.GetValue("playerId", "0") != "0")
        {
            Note("ModelSync.HandleErrorResponse() - PlayerId not found on server => staring new game");
            NVPlayerPrefs.SetValue("playerId", "0");
            // Emptied so that the next download asks for everything; a date left from the old
            // player would hide states of the new one.
            _gameDB.SaveSyncInfo("lastStateUpdate", "");
            LogInAnew();
        }
        _waitsForNextStart |= error.code == UpdateStarted;
        return error.code switch
        {
            UpdateStarted => FlowDisconnectReason.ClientUpdateStarted,
            Expired => FlowDisconnectReason.ExpiredToken,
            _ => _flowDisconnectReason,
        };
    }

    bool IsTooLate()
    {
        if (_timedOut)
            Log.Warning("ModelSync - Stopping sync flow due to time out");
        return _timedOut;
    }

    /// <summary>
    /// Only a JsonException becomes null, so ServerReply has to report an unreadable answer in that
    /// form.
    /// </summary>
    static ServerReply? Read(string response, bool isReceipt)
    {
        try
        {
            return new ServerReply(response, isReceipt);
        }
        catch (JsonException error)
        {
            Log.Warning($"ModelSync can't read the server's answer: {error.Message}");
            return null;
        }
    }

    /// <summary>
    /// A count that is missing or can't be read is 0.
    /// </summary>
    long SavesHere => long.TryParse(_gameDB.LoadSyncInfo(SyncStateData.SavesHere), CultureInfo.InvariantCulture, out var saves) ? saves : 0;

    /// <summary>All rows that the server lacks, as they are stored. From now on they count as under way.</summary>
    string CollectUpdates()
    {
        _gameDB.SetSyncStatus(SyncStatus.InProgress, SyncStatus.Outdated);   // left by an upload that failed
        var history = _gameDB.LoadState<SyncStateData>() ?? new();
        var copy = _gameDB.LoadSyncInfo("copy");
        // Brings the history up to the counter, say from 7 to 9, before the rows are collected, so
        // that it travels with the states it describes. An equal count writes nothing.
        if (history.saves.GetValueOrDefault(copy) != SavesHere)
        {
            history.saves[copy] = SavesHere;
            _gameDB.UpdateState(SyncStateData.Name, SavedJson.Write(history));
        }
        return Write(_gameDB.GetOutdatedData());
    }

    static string Write(SyncUpdates updates)
    {
        using var bytes = new MemoryStream();
        // The writer must be closed before the bytes are read, because closing it flushes what it
        // still holds.
        using (var writer = new Utf8JsonWriter(bytes))
        {
            writer.WriteStartObject();
            writer.WriteStartObject("playerData");
            foreach (var (name, data) in updates.playerData.Where(state => IsJson(state.Value)))
            {
                writer.WritePropertyName(name);
                // Each state is stored as JSON already; written as a string it would arrive quoted
                // and escaped.
                writer.WriteRawValue(data);
            }
            writer.WriteEndObject();
            if (updates.listStateData.Count > 0)
                Write(writer, updates.listStateData);
            writer.WriteEndObject();
        }
        return Encoding.UTF8.GetString(bytes.ToArray());
    }

    static void Write(Utf8JsonWriter writer, Dictionary<string, List<string>> tables)
    {
        writer.WriteStartObject("listStateData");
        foreach (var (table, rows) in tables)
        {
            writer.WriteStartArray(table);
            foreach (var row in rows.Where(IsJson))
                writer.WriteRawValue(row);
            writer.WriteEndArray();
        }
        writer.WriteEndObject();
    }

    /// <summary>One damaged row must not keep all others from being sent.</summary>
    static bool IsJson(string text)
    {
        try
        {
            JsonDocument.Parse(text).Dispose();
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
