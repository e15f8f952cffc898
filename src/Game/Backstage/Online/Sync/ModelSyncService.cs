/*
 * Runs a flow of coroutines around _syncState, which decides the next request: login, download,
 * upload or a wait. Init has to come first; TryConnectToServer then starts either the endless
 * AsyncLoop or one pass of StartOnDemandMode, and beside it WaitForState, which lets the start go
 * on when time runs out. Each request gets a handler of its own through Ask, and once it is over
 * the loops look at the state again. Public calls such as RestartFlow or LogInAnew steer the flow
 * by setting that state.
 */
using System.Globalization;
using System.Security.Cryptography;
using SnowTown.Backstage.Online.Transport;
using SnowTown.Data;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Configuration;

namespace SnowTown.Backstage.Online.Sync;

/// <summary>
/// Keeps the player's progress and the designers' tables in step with the game's server: logs in, fetches what is new, then
/// sends what changes here. This file holds the flow, the others what the answers do.
/// </summary>
public sealed partial class ModelSyncService : ISyncService
{
    const string SYNC_TYPE_KEY = "syncType";
    const string SYNC_LOOP_KEY = "syncLoopLength";
    const string SYNC_ENABLED_KEY = "syncEnabled";

    const float SecondsBetweenUploads = 5;
    const int SecondsUntilNextTry = 30;

    static readonly string Tag = "ModelSync".Bold().Colored(Colors.teal);

    /// <summary>
    /// Take reads whether it is settled to tell the start from later play: until then it compares
    /// the saves at opening, afterwards the saves here.
    /// </summary>
    readonly Promise promise = new();
    ICoroutineFactory _coroutineFactory = null!;
    SyncLoopState _syncState = SyncLoopState.LoggingIn;
    FlowDisconnectReason _flowDisconnectReason;
    SyncType syncType = SyncType.Continuous;
    /// <summary>
    /// It sets no pace for uploads; it is the longest time, in seconds, that WaitForState waits.
    /// Uploads follow SecondsBetweenUploads.
    /// </summary>
    float syncLoopLength = 5;
    bool _dataSyncEnabled = true;
    bool _loggedIn;
    bool _isSending;
    bool initialized;

    /// <summary>The start doesn't wait any longer; answers that are still on their way are ignored.</summary>
    bool _timedOut;

    [Inject] public ModelSyncStartSignal modelSyncStartSignal { get; set; } = null!;
    [Inject] public SyncStatesSignal syncStatesSignal { get; set; } = null!;
    [Inject] public SyncConfigsSignal syncConfigsSignal { get; set; } = null!;
    [Inject] public SyncSharedStateSignal syncSharedStateSignal { get; set; } = null!;
    [Inject] public ModelSyncCompletedSignal modelSyncCompletedSignal { get; set; } = null!;
    [Inject] public ConnectionDisconnectedSignal connectionDisconnectedSignal { get; set; } = null!;
    [Inject] public IGameDB _gameDB { get; set; } = null!;
    [Inject] public ServerTime? _serverTime { get; set; }
    [Inject] public ILogger logger { get; set; } = null!;

    public SyncLoopState State => _syncState;

    [AfterInjection] public void Init() => Init(IApplication.Instance!.CoroutineFactory);

    /// <summary>
    /// To be called once and before TryConnectToServer: without it the start goes on unconnected,
    /// and a second call would subscribe SendTheRest twice.
    /// </summary>
    public void Init(ICoroutineFactory coroutineFactory)
    {
        _coroutineFactory = coroutineFactory;
        ReadSettings();
        App.Quitting += SendTheRest;
        initialized = true;
    }

    /// <summary>
    /// A missing key keeps its default: 5 seconds, sync enabled, Continuous.
    /// </summary>
    void ReadSettings()
    {
        var settings = FrameworkFiles.GetConfiguration("connection");
        if (settings.ContainsKey(SYNC_LOOP_KEY))
            syncLoopLength = settings[SYNC_LOOP_KEY];
        _dataSyncEnabled = !settings.ContainsKey(SYNC_ENABLED_KEY) || settings[SYNC_ENABLED_KEY];
        string wanted = settings.ContainsKey(SYNC_TYPE_KEY) ? settings[SYNC_TYPE_KEY] : nameof(SyncType.Continuous);
        // TryParse overwrites syncType even when it fails, so the fallback has to be assigned
        // after it. A missing key means Continuous, but an unknown word means OnDemand.
        if (Enum.TryParse(wanted, ignoreCase: true, out syncType))
            return;
        syncType = SyncType.OnDemand;
        Log.Error($"Wrong configuraton in connection config file, the {SYNC_TYPE_KEY} key is not of the type SyncType \n "
            + $"Message received:{wanted}");
    }

    /// <summary>
    /// The start waits for this promise: until everything new was fetched, but never longer than the settings allow.
    /// </summary>
    public Promise TryConnectToServer()
    {
        if (!initialized || syncType == SyncType.Off || IsSwitchedOff())
        {
            // Without a connection nothing else would resolve the promise, and the start would
            // wait for it in vain.
            promise.Resolve();
            return promise;
        }
        // The wait runs beside the flow, so it can release the start even while a request hangs.
        // On demand, the pass only logs in and fetches; sending is left to SyncData.
        _coroutineFactory.StartCoroutine(() => WaitForState(SyncLoopState.Connected));
        _coroutineFactory.StartCoroutine(syncType == SyncType.Continuous ? AsyncLoop : () => StartOnDemandMode(sync: false));
        return promise;
    }

    /// <summary>
    /// The upload scene counts for everybody, the setting only for developers.
    /// </summary>
    bool IsSwitchedOff()
    {
        // The server's tables would cover those that are to be sent.
        if (IApplication.Instance?.OpeningScene.Contains("Upload") == true)
            Note("Running in upload mode - skipping connection with the server...");
        else if (App.IsDeveloper && !VireoSettingsData.Instance.IsConnectionEnabled)
            Note("Editor Connection is disabled in vireo settings - will not fetch GLD from the server");
        else
            return false;
        return true;
    }

    /// <summary>
    /// Zero when nothing is stored or the text is no integer. The culture has to match the one used
    /// for writing.
    /// </summary>
    public int GetMaxProgress() =>
        int.TryParse(_gameDB.LoadSyncInfo("maxProgress"), CultureInfo.InvariantCulture, out var progress) ? progress : 0;

    /// <summary>
    /// Takes the number as it is, even a lower one. Store compares later downloads with it and
    /// ignores those that aren't higher.
    /// </summary>
    public void ReportMaxProgress(int maxProgress) =>
        _gameDB.SaveSyncInfo("maxProgress", maxProgress.ToString(CultureInfo.InvariantCulture));

    public void GetServerTime()
    {
        if (syncType != SyncType.Off)
            _coroutineFactory.StartCoroutine(TryGetServerTime);
    }

    /// <summary>
    /// When connected, it sends at once. When logged in but not yet connected, it only warns, since
    /// the flow under way has still to finish. Otherwise it runs the whole flow and sends at its
    /// end.
    /// </summary>
    public void SyncData()
    {
        if (syncType != SyncType.OnDemand)
        {
            Log.Warning($"SyncData will only work when syncType is OnDemand, sync type is now {syncType}");
            return;
        }
        if (!_dataSyncEnabled)
        {
            Log.Warning("DataSync is disabled, will not attempt to sync player state");
            return;
        }
        _timedOut = false;
        if (_syncState == SyncLoopState.Connected)
        {
            _coroutineFactory.StartCoroutine(TrySyncData);
        }
        else if (_loggedIn)
        {
            Log.Warning("Sync Data was called before sync state is ready, listen to the ModelSyncCompletedSignal to know when it is "
                + $"safe to sync data. Current Sync State:{_syncState}");
        }
        else
        {
            _syncState = SyncLoopState.LoggingIn;
            _coroutineFactory.StartCoroutine(() => StartOnDemandMode(sync: true));
        }
    }

    /// <summary>
    /// Begins with the download, without a new login.
    /// </summary>
    public void RestartFlow(bool sync)
    {
        _syncState = SyncLoopState.GettingSync;
        modelSyncStartSignal.Dispatch();
        _coroutineFactory.StartCoroutine(() => StartOnDemandMode(sync));
    }

    public void RestartFlowAfterUserSwitch() => LogInAnew();
    public void RestartFlowAfterBackground() => LogInAnew();
    public void ResumeConnectionAfterHold() => LogInAnew();
    public bool IsTimeOut() => _timedOut;

    /// <summary>
    /// Starts no routine itself. In continuous mode AsyncLoop finds the new state: its waits check
    /// once a second, so even the 30 seconds of a hold end about a second after this.
    /// </summary>
    void LogInAnew()
    {
        _timedOut = false;
        _syncState = SyncLoopState.LoggingIn;
        modelSyncStartSignal.Dispatch();
    }

    /// <summary>For a routine: ends when the state is reached, or when the longest wait is over.</summary>
    public IEnumerator WaitForState(SyncLoopState state)
    {
        Note($"Waiting for state={state} (current={_syncState})");
        var seconds = 0;
        // The state is checked before each wait, so one already reached costs no time. A limit of
        // 4.5 still gives five waits, for the seconds 0 to 4.
        for (; _syncState != state && seconds < syncLoopLength; seconds++)
            yield return Wait.RealSeconds(1);
        Note($"ModelSyncService state: {_syncState} Waited for state={state} {seconds} seconds.");
        // Success leaves the promise and the signal alone; from here on only a timeout is handled.
        if (_syncState == state)
            yield break;
        // Set before the promise and the signal, so that whoever goes on from them already finds
        // IsTimeOut true.
        _timedOut = true;
        Note("ModelSync - Timing out...");
        promise.Resolve();
        modelSyncCompletedSignal.Dispatch();
    }

    /// <summary>
    /// Waits in steps of at most a second, so that a state set elsewhere ends it early. 2.5 seconds
    /// become waits of 1, 1 and 0.5.
    /// </summary>
    IEnumerator WaitWhileInState(float secs, SyncLoopState state)
    {
        // Once the flow has come to a wait, the start's timeout is over and later answers count
        // again.
        _timedOut = false;
        for (; secs > 0 && _syncState == state; secs--)
            yield return Wait.Seconds(MathF.Min(secs, 1));
    }

    /// <summary>
    /// Each turn runs the routine for the present state to its end before the state is read again,
    /// so two steps of this loop never overlap.
    /// </summary>
    IEnumerator AsyncLoop()
    {
        while (true)
        {
            if (_timedOut && _syncState != SyncLoopState.Connected)
                _syncState = SyncLoopState.DisconnectedOnHold;   // nobody would hear the answer
            yield return _syncState switch
            {
                SyncLoopState.LoggingIn => TryLogin(),
                SyncLoopState.GettingSync => TryGetPlayerData(),
                SyncLoopState.Connected => SendAfterAWhile(),
                _ => TryAgainLater(),
            };
        }
    }

    IEnumerator SendAfterAWhile()
    {
        yield return WaitWhileInState(SecondsBetweenUploads, SyncLoopState.Connected);
        if (_syncState == SyncLoopState.Connected)   // else the game may belong to another player by now
            yield return TrySyncData();
    }

    /// <summary>A cable pulled for a moment must not keep an evening's progress on one computer.</summary>
    IEnumerator TryAgainLater()
    {
        yield return WaitWhileInState(SecondsUntilNextTry, SyncLoopState.DisconnectedOnHold);
        // The state is checked again because a user switch may have begun a login during the wait.
        // With _waitsForNextStart the hold stays, and the loop merely comes back here every 30
        // seconds.
        if (_syncState == SyncLoopState.DisconnectedOnHold && !_waitsForNextStart)
            ResumeConnectionAfterHold();
    }

    IEnumerator StartOnDemandMode(bool sync)
    {
        _timedOut = false;
        // The "or" belongs to the pattern, so a timeout ends the loop in both states. A hold ends
        // it too, and then nothing is sent.
        while (!_timedOut && _syncState is SyncLoopState.LoggingIn or SyncLoopState.GettingSync)
            yield return _syncState == SyncLoopState.LoggingIn ? TryLogin() : TryGetPlayerData();
        if (sync && _syncState == SyncLoopState.Connected)
            yield return TrySyncData();
    }

    IEnumerator TryLogin()
    {
        Note(nameof(TryLogin));
        _gameDB.SaveSyncInfo("token", "");
        // Made once and then kept: Parting finds this copy's own saves in the server's history by
        // it, and under a new name they would stand among those of the others.
        if (_gameDB.LoadSyncInfo(SyncStateData.Copy) == "")   // a name that tells nothing about the computer or its owner
            _gameDB.SaveSyncInfo(SyncStateData.Copy, RandomNumberGenerator.GetHexString(12, lowercase: true));
        // Remembered before asking, to be compared with the player at the time of the answer.
        var player = PlayerId;
        yield return Ask(RequestType.Login, (result, response) =>
        {
            if (player == PlayerId)   // else the game has gone over to another one meanwhile
                HandleLoginResponse(result, response);
        });
    }

    IEnumerator TryGetPlayerData()
    {
        Note(nameof(TryGetPlayerData));
        // Take needs this when both sides went on apart: if only changes were asked for, it
        // empties the date, and the next request comes through here with true.
        _asksForAll = _gameDB.LoadSyncInfo("lastStateUpdate") is "" or SyncStateData.LongAgo;
        yield return Ask(RequestType.GetData, HandleGetdataResponse);
    }

    /// <summary>One upload after the other: its answer counts for all that is under way.</summary>
    IEnumerator TrySyncData()
    {
        while (_isSending)
            yield return null;
        _isSending = true;
        // Collected only after the wait, so that changes made during the previous upload go along.
        var updates = UploadBody.Write(CollectUpdates());
        Note($"TrySyncData updates:\n{updates}");
        yield return Ask(RequestType.SyncData, HandleSyncStateResponse, updates);
        // Until this is cleared, every other upload waits in the loop above.
        _isSending = false;
    }

    /// <summary>Her last star shall be there when she sits down at another computer.</summary>
    void SendTheRest()
    {
        const int longest = 1000;   // milliseconds
        if (_syncState != SyncLoopState.Connected)
            return;
        // Evaluated from left to right: HasPlayed is read before CollectUpdates can change
        // anything.
        var (hasPlayed, updates) = (HasPlayed, CollectUpdates());
        // Changed states alone are no reason to send; it takes play or a waiting list row. An
        // upload under way isn't waited for, as the game is closing.
        if (hasPlayed || updates.listStateData.Count > 0)
            NewHandler().SendLastState(UploadBody.Write(updates), longest);
    }

    IEnumerator TryGetServerTime() => Ask(RequestType.GetServerTime, HandleServerTimeResponse);

    /// <summary>Each with a handler of its own, since several may be under way.</summary>
    IEnumerator Ask(RequestType type, Action<RequestResult, string> callback, string data = "", string table = "") =>
        NewHandler().SendRequest(type, callback, data, uploadTableName: table);

    ConnectionHandler NewHandler()
    {
        var handler = new ConnectionHandler();
        handler.Init(_gameDB, _coroutineFactory);
        return handler;
    }

    void Note(string text) => logger.Log(LogKind.Info, Tag, text);
}
