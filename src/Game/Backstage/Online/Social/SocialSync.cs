/*
 * Connects the player's game with her account on a social network. ConnectToNetwork starts a
 * coroutine that finishes at once if the account is already in the social state; otherwise it
 * waits for the model sync to connect and asks the server. The reply either names another player,
 * to whom the game then switches, or leaves the present one, whose social state is updated.
 * Failures are handed to the model sync service, which goes on hold. Init must have run first,
 * since it fetches the coroutine factory that the requests need.
 */
using System.Globalization;
using System.Text.Json;
using SnowTown.Backstage.Online.Friends;
using SnowTown.Backstage.Online.Sync;
using SnowTown.Backstage.Online.Transport;
using SnowTown.Data;
using SnowTown.Data.Parameters;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Configuration;
using RequestType = SnowTown.Backstage.Online.Transport.RequestType;

namespace SnowTown.Backstage.Online.Social;

/// <summary>
/// Joins the player with whom a social network knows. Whom that one has played as before, the game goes on as. What concerns
/// her friends stands in the other file.
/// </summary>
public sealed partial class SocialSync : ISocialSync
{
    const string SocialState = "socialState";
    const string PlayerIdKey = "playerId";
    /// <summary>
    /// Stands for a new game in SwitchUser, for "nothing to do" in the server's reply and for "no
    /// override" in FakeId.
    /// </summary>
    const string NoPlayer = "0";

    static readonly Dictionary<SocialNetwork, string> FakeIds = new()
    {
        [SocialNetwork.Facebook] = "fakeSFacebookId",
        [SocialNetwork.GameCenter] = "fakeGameCenterId",
        [SocialNetwork.PlayServices] = "fakePlayServicesId",
    };

    ICoroutineFactory _coroutineFactory = null!;

    [Inject] public SocialStateModel socialStateModel { get; set; } = null!;
    [Inject] public IGameDB gameDB { get; set; } = null!;
    [Inject] public ModelSyncService modelSyncService { get; set; } = null!;
    [Inject] public SocialNetworkServerVerificationCompleteSignal handleSocialServerVerificationSignal { get; set; } = null!;
    [Inject] public SocialSyncCompletedSignal socialSyncCompletedSignal { get; set; } = null!;
    [Inject] public SocialSyncStartedSignal socialSyncStartedSignal { get; set; } = null!;
    [Inject] public SyncStatesSignal syncStatesSignal { get; set; } = null!;
    [Inject] public SyncSharedStateSignal syncSharedStateSignal { get; set; } = null!;
    [Inject] public RelationshipScoreStateModel relationshipScoreStateModel { get; set; } = null!;
    [Inject] public RelationshipsScoresUpdateSignal relationshipsScoresUpdateSignal { get; set; } = null!;
    [Inject] public GeneralParameterConfigModel generalParameterConfigModel { get; set; } = null!;
    [Inject] public ILogger logger { get; set; } = null!;

    [AfterInjection]
    public void Init()
    {
        Log.Info("SocialSync.Init");
        _coroutineFactory = IApplication.Instance!.CoroutineFactory;
        CoreLogger.RegisterModule(nameof(SocialSync));
    }

    public void ConnectToNetwork(SocialConnectData data)
    {
        var fake = FakeId(data.network);
        Note($"SocialSync.ConnectToNetwork: network={data.network} userId={data.userId}"
            + (fake == NoPlayer ? " (not overriden by config)" : $" (after config override={fake})"));
        // Written into the caller's object before the coroutine starts, so the override is the id
        // that is compared, sent and later saved.
        if (fake != NoPlayer)
            data.userId = fake;
        _coroutineFactory.StartCoroutine(() => Connect(data));
    }

    /// <summary>The game goes on as this player, or anew as "0".</summary>
    public void SwitchUser(string playerId)
    {
        Note(playerId == NoPlayer ? "SwitchUser - staring new game" : $"SwitchUser - switching to playerId {playerId}");
        // This copy goes into the database. The number that Take compares with is the one in the
        // preferences, and SwitchUserAndRestartFlow sets that.
        gameDB.SaveSyncInfo(PlayerIdKey, playerId);
        modelSyncService.SwitchUserAndRestartFlow(playerId);
    }

    /// <summary>Players have numbers.</summary>
    public static bool IsPlayer(string id) => long.TryParse(id, NumberStyles.None, CultureInfo.InvariantCulture, out _);

    /// <summary>So that developers can be somebody else.</summary>
    static string FakeId(SocialNetwork network)
    {
        var settings = FrameworkFiles.GetConfiguration("connection");
        // An override needs all three: a developer, a network that has a key, and that key in the
        // connection settings.
        return App.IsDeveloper && FakeIds.TryGetValue(network, out var key) && settings.ContainsKey(key)
            ? settings[key]
            : NoPlayer;
    }

    IEnumerator Connect(SocialConnectData data)
    {
        var known = socialStateModel.GetNetworkUserId(data.network);
        // The account is already joined to this player, so the server isn't asked. The completed
        // signal comes here without a started one, and the verification signal only if she began
        // the attempt herself.
        if (known == data.userId)
        {
            Note($"ConnectToNetwork - connected to {data.network}");
            if (data.initiatedByUser)
                handleSocialServerVerificationSignal.Dispatch(data.network);
            socialSyncCompletedSignal.Dispatch();
            yield break;
        }
        Note($"ConnectToNetworkCoro - attempting to set user id of {data.network} to {data.userId}");
        Note("ConnectToNetworkCoro - waiting for ModelSync to connect");
        // The request goes out only once the login and the first download are done.
        yield return modelSyncService.WaitForState(SyncLoopState.Connected);

        Note("ConnectToNetworkCoro - sending request");
        // Read again because the wait may have brought in a newer social state. If the id was
        // empty before and the download filled it, this is no longer a first connection.
        known = socialStateModel.GetNetworkUserId(data.network);
        data.firstTimeConnect = string.IsNullOrEmpty(known);
        Note($"firstTimeConnect= {data.firstTimeConnect} previousUserId=[{known}]");
        socialSyncStartedSignal.Dispatch();
        yield return Ask(RequestType.ConnectToSocialNetwork, (result, response) =>
            HandleConnectToNetworkResponse(data, result, response), social: data);
    }

    void HandleConnectToNetworkResponse(SocialConnectData data, RequestResult result, string response)
    {
        Note($"HandleConnectToNetworkResponse (result={result})\nresponse={response}");
        // Neither a failure nor an unreadable answer leads to the completed signal; the model sync
        // service announces the disconnection instead.
        if (result != RequestResult.Ok)
            modelSyncService.HandleErrorResponse(result, response);
        else if (Read(response) is not { } reply)
            modelSyncService.HandleErrorResponse(RequestResult.InternalServerError, "The answer can't be read");
        else
            Take(reply, data);
    }

    void Take(ConnectReply reply, SocialConnectData data)
    {
        var current = NVPlayerPrefs.GetValue(PlayerIdKey, NoPlayer);
        // With 5 as the current player, a reply of "7" switches to 7, "5" stays and saves the
        // network's id, and "0" stays without saving it. A game that is still at "0" switches to
        // any other number.
        if (reply.playerId != NoPlayer && reply.playerId != current)
        {
            Note($"HandleConnectToNetworkResponse - got new user id from server: {reply.playerId}, switching to it from {current}");
            SwitchUser(reply.playerId);   // her social state comes with her game, and isn't the present player's
            return;
        }
        // The server's state goes in before the network's id is saved below. The other way round,
        // the server's copy could overwrite the id.
        if (reply.socialState is { ValueKind: JsonValueKind.Object } state)
            TakeSocialState(state);
        if (reply.playerId == NoPlayer)
        {
            Note("HandleConnectToNetworkResponse - got \"0\", no action required");
        }
        else
        {
            Note("HandleConnectToNetworkResponse - got same user id, first time connected to this network => saving new network user id in state.");
            socialStateModel.SetNetworkUserId(data.network, data.userId);
        }
        socialSyncCompletedSignal.Dispatch();
    }

    void TakeSocialState(JsonElement state)
    {
        Note("Got social update");
        // An empty object carries no news and mustn't replace what is stored. The signal goes out
        // only if the database answers that it took the state.
        if (state.EnumerateObject().Any() && gameDB.SyncState(SocialState, state.GetRawText()))
            syncStatesSignal.Dispatch([SocialState]);
    }

    /// <summary>None without a player's number: the game would ask for her with whatever stands there.</summary>
    static ConnectReply? Read(string response)
    {
        try
        {
            var reply = (ConnectReply)SavedJson.ReadForeign(response, typeof(ConnectReply));
            // Digits alone pass, so "0" is accepted while "-5", " 7" and the "" of a reply without
            // the field are refused.
            return IsPlayer(reply.playerId) ? reply : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Each with a handler of its own, since several may be under way.</summary>
    IEnumerator Ask(RequestType type, Action<RequestResult, string> callback, string data = "", SocialConnectData? social = null)
    {
        var handler = new ConnectionHandler();
        handler.Init(gameDB, _coroutineFactory);
        // Hands back the handler's own enumerator: the caller must start it as a coroutine or
        // yield it from one, as Connect does, for the request to run.
        return handler.SendRequest(type, callback, data, social);
    }

    void Note(string text) => logger.Log(LogKind.Info, nameof(SocialSync), text);

    sealed class ConnectReply
    {
        public string playerId = "";
        /// <summary>
        /// Stays a raw element because Take stores its text as it came; null when the server sends
        /// no state.
        /// </summary>
        public JsonElement? socialState = null;
    }
}
