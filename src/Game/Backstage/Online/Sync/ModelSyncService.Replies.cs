/*
 * Handles the server's answers to login, download, upload and time requests, and moves the sync
 * flow on or puts it on hold. A login stores number and token and leads to the download; a
 * finished download makes the state Connected and resolves the promise. Failures of any of these
 * meet in HandleErrorResponse, which sets the reason and signals the disconnection. Login,
 * download and upload answers are dropped once the flow has timed out. CollectUpdates prepares the
 * rows for an upload, whose receipt then marks them as updated.
 */
using System.Globalization;
using System.Text.Json;
using SnowTown.Backstage.Online.Transport;
using SnowTown.Data;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Online.Sync;

// What the answers do to the flow.
public sealed partial class ModelSyncService
{
    const int LongestInLog = 200;
    const int LongestToken = 2000;
    const int UpdateStarted = 17, Expired = 401, ServerFault = 500;
    const string UnknownPlayer = "User not foundPlayer not found";

    /// <summary>
    /// Limits the new beginning to one: if the server reports an unknown player again, it is
    /// treated as an ordinary error instead of leading to login after login.
    /// </summary>
    bool _hasBegunAnew;   // as a new player, since the server didn't know the old one

    void HandleLoginResponse(RequestResult result, string response)
    {
        if (IsTooLate())
            return;
        Note($"HandleLoginResponse (result={result})");   // the answer holds the token
        if (result != RequestResult.Ok)
        {
            HandleErrorResponse(result, response);
            // The reason is fresh, since HandleErrorResponse has just set it. A refusal in the
            // middle of a change of players means that the new number can't be used, so the old
            // one is put back.
            if (_flowDisconnectReason == FlowDisconnectReason.ExpiredToken && ChangesPlayer)
                StayWhoSheWas();
            return;
        }
        if (ReadLogin(response) is not var (id, token))
        {
            HandleErrorResponse(RequestResult.InternalServerError, "The login's answer can't be read");
            return;
        }
        Note($"Got playerId:{id}");
        NVPlayerPrefs.SetValue("playerId", id.ToString(CultureInfo.InvariantCulture));
        NVPlayerPrefs.Save();
        _gameDB.SaveSyncInfo("token", token);
        // Comes last, so that the number and the token are stored before the flow goes on to the
        // download.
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
            // The number must be above 0, since "0" means no player yet. The token may have up to
            // 1999 characters, all visible ASCII: a blank or a line break makes the whole answer
            // unusable.
            return id > 0 && token.Length < LongestToken && token.All(letter => letter is > ' ' and <= '~') ? (id, token) : null;
        }
        catch (Exception error) when (
            error is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            // A missing field, text in place of the number and a number such as 1.5 all end here,
            // so the caller has one kind of failure to handle.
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
        // The mark of a change of players is cleared only now that the new player's states have
        // been taken. If the game is closed earlier, the mark survives and the change is still
        // known at the next start.
        if (ChangesPlayer)
            _gameDB.SaveSyncInfo("lastStateUpdate", "");
        _syncState = SyncLoopState.Connected;
        if (reply.RunFullSync)
        {
            Note("ModelSync - Running full sync");
            // All rows must be marked before the upload starts, because CollectUpdates gathers
            // only those that are outdated.
            _gameDB.SetStateDataAsOutdated();
            _coroutineFactory.StartCoroutine(TrySyncData);
        }
        Note("Sending event OnModelSyncCompleted");
        _timedOut = false;
        modelSyncCompletedSignal.Dispatch();
        promise.Resolve();
    }

    void HandleSyncStateResponse(RequestResult result, string response)
    {
        if (IsTooLate())
            return;
        Note($"HandleSyncStateResponse (result={result})\nresponse={response.SSubstring(LongestInLog)}");
        // Rows become Updated only after the receipt was read and stored. Otherwise they stay
        // InProgress, and the next CollectUpdates makes them outdated again, so they are sent once
        // more.
        if (result != RequestResult.Ok)
            HandleErrorResponse(result, response);
        else if (Read(response, isReceipt: true) is not { } reply)
            HandleErrorResponse(RequestResult.InternalServerError, "The answer can't be read");
        else if (Store(reply))
            _gameDB.SetSyncStatus(SyncStatus.InProgress, SyncStatus.Updated);
    }

    void HandleServerTimeResponse(RequestResult result, string response)
    {
        // An answer without a time, or one that can't be read, leaves the clock as it was and
        // doesn't disconnect.
        if (result != RequestResult.Ok)
            HandleErrorResponse(result, response);
        else if (Read(response, isReceipt: true)?.ServerTime is { } time)
            _serverTime?.Set(time);
    }

    /// <summary>Whoever else asks the server passes on failures, so that one answer stops all.</summary>
    public void HandleErrorResponse(RequestResult result, string response)
    {
        Note($"ModelSync.HandleErrorResponse (result={result})\nresponse: {response.SSubstring(LongestInLog)}");
        // Set before the reason is worked out, because HandleServerError may log in anew;
        // afterwards it would overrule the state that this leaves.
        _syncState = SyncLoopState.DisconnectedOnHold;
        // A result that isn't listed, or an error inside that can't be found in the response,
        // keeps the reason from before.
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
        if (error.code == ServerFault && error.message == UnknownPlayer && !_hasBegunAnew)
        {
            _hasBegunAnew = true;
            Note("ModelSync.HandleErrorResponse() - PlayerId not found on server => staring new game");
            NVPlayerPrefs.SetValue("playerId", "0");
            // While the game is changing players the mark in this entry must stay, as
            // ChangesPlayer depends on it; otherwise the time is cleared for the new player.
            if (!ChangesPlayer)
                _gameDB.SaveSyncInfo("lastStateUpdate", "");
            LogInAnew();
        }
        // Once set, the flag isn't cleared by a later error with another code.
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

    /// <summary>Something was saved here since the last upload began.</summary>
    bool HasPlayed =>
        _gameDB.LoadState<SyncStateData>()?.saves.GetValueOrDefault(
            _gameDB.LoadSyncInfo(SyncStateData.Copy)) != _gameDB.SavesHere;

    /// <summary>All rows that the server lacks, as they are stored. From now on they count as under way.</summary>
    SyncUpdates CollectUpdates()
    {
        _gameDB.SetSyncStatus(SyncStatus.InProgress, SyncStatus.Outdated);   // left by an upload that failed
        // The history keeps a count of saves for each copy of the game. If it says 4 for this copy
        // and SavesHere is 6, the entry becomes 6. This happens before the rows are gathered, so
        // that the same upload can carry the new count.
        if (HasPlayed)
        {
            var history = _gameDB.LoadState<SyncStateData>() ?? new();
            history.saves[_gameDB.LoadSyncInfo(SyncStateData.Copy)] = _gameDB.SavesHere;
            _gameDB.UpdateState(SyncStateData.Name, SavedJson.Write(history));
        }
        return _gameDB.GetOutdatedData();
    }
}
