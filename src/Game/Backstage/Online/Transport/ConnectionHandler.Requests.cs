/*
 * Builds the address of each question to the game's server and starts one attempt at it. Attempt
 * picks a Send method by type; that takes its address from a Build method and hands it to Get,
 * Post or Ask, which leave the outcome in the fields of the class. Ids, tokens and dates pass
 * through Safe, names and pictures through Escaped, so that they can't add a segment or parameter
 * of their own. SendLastState and the analytics reports don't pass through Repeat, so they are
 * tried once.
 */
using System.Globalization;
using System.Net;
using System.Text;
using System.Text.RegularExpressions;
using SnowTown.Backstage.Online.Social;
using SnowTown.Data;

namespace SnowTown.Backstage.Online.Transport;

// Every question: its address and one attempt at it.
public partial class ConnectionHandler
{
    /// <summary>
    /// Stands for a player without a stored id. Repeat takes a change away from it for a login, not
    /// for another player.
    /// </summary>
    const string NoPlayer = "0";

    /// <summary>
    /// Read from the preferences at each use, so a login shows in the next address, and Repeat can
    /// notice another player by comparing.
    /// </summary>
    static string PlayerId => Safe(NVPlayerPrefs.GetValue("playerId", NoPlayer));

    /// <summary>
    /// What data means depends on the type: the body for SyncData, a player's id for GetAvatar, an
    /// event's id for the leaderboards. ConnectToSocialNetwork needs socialConnectData, which is
    /// null by default.
    /// </summary>
    IEnumerator Attempt(RequestType type, string data, SocialConnectData? socialConnectData, string uploadTableName) =>
        type switch
        {
            RequestType.Login => SendLoginRequest(),
            RequestType.GetData => SendGetDataRequest(),
            RequestType.SyncData => SendSyncStateRequest(data),
            RequestType.ConnectToSocialNetwork => SendConnectToNetworkRequest(socialConnectData!),
            RequestType.GetVersion => SendGetVersionRequest(),
            RequestType.GetAvatar => SendGetAvatarRequest(data),
            RequestType.UploadConfig => UploadConfigData(uploadTableName, data),
            RequestType.GetRelationshipsScores => SendGetRelationshipsScoresRequest(data),
            RequestType.PushNotificationData => SendGetPushTokenRequest(data),
            RequestType.GetServerTime => SendGetServerTimeRequest(),
            RequestType.RefreshRelationships => SendRefreshRelationshipsRequest(),
            RequestType.EventSystemRegistration => SendRegisterEventRequest(data),
            RequestType.GetTopLeaderboardRequest => SendTopLeaderboardRequest(data),
            RequestType.GetRankAndNeighboursRequest => SendRankAndNeighboursRequest(data),
            RequestType.GetCountry => SendGetCountryRequest(),
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "There is no such question"),
        };

    /// <summary>The secret proves that this copy of the game may play as this player.</summary>
    public IEnumerator SendLoginRequest() =>
        Ask("LoginRequest", BuildLoginRequest(), _emptyBody, "", ("secret", PlayerInfoService.Secret));

    string BuildLoginRequest() => $"{_url}players/login?playerId={PlayerId}&platform=Android";

    public IEnumerator SendGetDataRequest() => Get("GetDataRequest", BuildGetDataRequest());

    string BuildGetDataRequest() => $"{_url}players/{PlayerId}?lastStateUpdate={Info("lastStateUpdate")}"
        + $"&lastConfigUpdate={Info("lastConfigUpdate")}&lastSharedUpdate={Info("lastSharedStateUpdate")}"
        + $"&maxProgress={Info("maxProgress")}";

    public IEnumerator SendSyncStateRequest(string data) => Post("SaveRequest", BuildSyncStateRequest(), data);

    /// <summary>
    /// Shared by the routine and SendLastState, so both save to the same address.
    /// </summary>
    string BuildSyncStateRequest() => $"{_url}players/{PlayerId}?lastStateUpdate={Info("lastStateUpdate")}"
        + $"&lastSharedUpdate={Info("lastSharedStateUpdate")}&maxProgress={Info("maxProgress")}";

    /// <summary>When the game ends. Whether it arrived shows at the next start.</summary>
    public void SendLastState(string data, int milliseconds) =>
        Prepare("SaveRequest", BuildSyncStateRequest(), Encoding.UTF8.GetBytes(data), data).SendAtOnce(milliseconds);

    /// <summary>
    /// The first connection is a POST, later ones are a GET to the same address. The body is a
    /// fixed word; the account's data stands in the address.
    /// </summary>
    public IEnumerator SendConnectToNetworkRequest(SocialConnectData socialConnectData) => socialConnectData.firstTimeConnect
        ? Post("ConnectToNetworkRequest", BuildConnectToNetworkRequest(socialConnectData), "FirstTimeConnect")
        : Get("ConnectToNetworkRequest", BuildConnectToNetworkRequest(socialConnectData));

    /// <summary>
    /// The log blanks the token by its parameter name, up to the next &amp;. Safe turns an &amp;
    /// within the token into %26, so the blanking covers it whole; another name here needs another
    /// pattern in SocialToken.
    /// </summary>
    string BuildConnectToNetworkRequest(SocialConnectData social) => $"{_url}players/{PlayerId}/socialstate?type={social.network}"
        + $"&id={Safe(social.userId)}&socialToken={Safe(social.userToken ?? "")}&playerName={Escaped(social.userName)}"
        + $"&playerEmail={Escaped(social.email)}&playerImage={Escaped(social.photoUrl)}";

    public IEnumerator SendGetVersionRequest() => Get("GetVersionRequest", BuildGetVersionRequest());
    string BuildGetVersionRequest() => $"{_url}version";

    public IEnumerator SendGetAvatarRequest(string avatarPlayerId) =>
        Get("GetAvatarRequest", BuildGetAvatarRequest(avatarPlayerId));
    string BuildGetAvatarRequest(string avatarPlayerId) => $"{_url}players/{Safe(avatarPlayerId)}/avatar";

    /// <summary>For developers. Without a table nothing is sent.</summary>
    public IEnumerator UploadConfigData(string tableName, string data)
    {
        // Limits the log only: of 5000 characters 100 are logged and all are sent. Math.Min keeps
        // the range within a shorter text, so 40 give 40.
        const int longest = 100;
        if (!string.IsNullOrEmpty(tableName))
            yield return Post("UploadConfigDataRequest", BuildUploadConfigDataRequest(tableName), data,
                data[..Math.Min(longest, data.Length)]);
    }

    string BuildUploadConfigDataRequest(string tableName) => $"{_url}admin/gamedata/{Safe(tableName)}";

    public IEnumerator SendGetRelationshipsScoresRequest(string levelConfigId) =>
        Get("GetRelationshipsScoresRequest", BuildGetRelationshipsScoresRequest(levelConfigId));

    string BuildGetRelationshipsScoresRequest(string levelConfigId) =>
        $"{_url}players/{PlayerId}/realtionshipsScore/{Safe(levelConfigId)}";

    public IEnumerator SendGetPushTokenRequest(string token) => Get("GetTokenRequest", BuildGetPushNotifURLRequest(token));
    string BuildGetPushNotifURLRequest(string token) => $"{_url}players/{PlayerId}/pushToken?registerToken={Safe(token)}";

    public IEnumerator SendGetServerTimeRequest() => Get("GetServerTime", BuildGetServerTimeRequest());
    string BuildGetServerTimeRequest() => $"{_url}serverTime";

    public IEnumerator SendRefreshRelationshipsRequest() =>
        Post("RefreshRelationshipsRequest", BuildRefreshRelationshipsRequest());
    string BuildRefreshRelationshipsRequest() => $"{_url}players/{PlayerId}/refreshRelationships";

    public IEnumerator SendRegisterEventRequest(string eventId) =>
        Post("RegisterEventRequest", BuildEventRegistrationRequest(eventId));

    string BuildEventRegistrationRequest(string eventId) =>
        $"{_url}events/{Safe(eventId)}/players/{PlayerId}?playerName={Escaped(socialStateModel?.GetPlayerName())}";

    public IEnumerator SendTopLeaderboardRequest(string eventId) =>
        Get("TopEventLeaderboardRequest", BuildTopLeaderboardRequest(eventId));
    string BuildTopLeaderboardRequest(string eventId) => $"{BuildLeaderboardRequest(eventId)}/top";

    public IEnumerator SendRankAndNeighboursRequest(string eventId) =>
        Get("RankAndNeighboursRequest", BuildRankAndNeighboursRequestRequest(eventId));

    /// <summary>
    /// For event e1, bucket 3 and 250 points this gives
    /// events/e1/bucket/3/leaderboard/neighbors?score=250.
    /// </summary>
    string BuildRankAndNeighboursRequestRequest(string eventId) =>
        $"{BuildLeaderboardRequest(eventId)}/neighbors?score={Number(eventStateModel?.GetEventScore(eventId))}";

    /// <summary>
    /// Both leaderboard questions build on this address, so a change here moves both. Without an
    /// event model the bucket is 0.
    /// </summary>
    string BuildLeaderboardRequest(string eventId) =>
        $"{_url}events/{Safe(eventId)}/bucket/{Number(eventStateModel?.GetPlayerBucket(eventId))}/leaderboard";

    public IEnumerator SendGetCountryRequest() => Get("GetCountryRequest", BuildGetCountryRequest());
    string BuildGetCountryRequest() => $"{_url}country";

    /// <summary>Asks once, and nobody waits for the answer.</summary>
    public IEnumerator SendAnalyticsReport(VireoAnalyticsEventType type, string data, string customEndPoint) => type switch
    {
        VireoAnalyticsEventType.LevelReport => Post("AnalyticsLevelReport", $"{_url}analytics/levelReport", data),
        VireoAnalyticsEventType.ReviveReport => Post("AnalyticsReviveReport", $"{_url}analytics/reviveReport", data),
        VireoAnalyticsEventType.CinemaReport => Post("AnalyticsCinemaReport", $"{_url}analytics/cinemaReport", data),
        _ when !string.IsNullOrEmpty(customEndPoint) =>
            Post($"AnalyticsCustomReport(endPoint:{customEndPoint})", _url + customEndPoint, data),
        _ => RefuseReport(),
    };

    /// <summary>
    /// An iterator that yields nothing, so the caller can run it like any other report. The error
    /// is logged when the routine runs, not when it is created.
    /// </summary>
    static IEnumerator RefuseReport()
    {
        Log.Error("Custom end point missing for a custom analytics report");
        yield break;
    }

    /// <summary>
    /// A missing database or entry gives an empty value, and the parameter still stands in the
    /// address.
    /// </summary>
    string Info(string key) => Safe(_gameDB?.LoadSyncInfo(key) ?? "");

    static string Number(int? number) => (number ?? 0).ToString(CultureInfo.InvariantCulture);

    /// <summary>Names and dates stay as they are; only what would leave its place in the address is escaped.</summary>
    protected static string Safe(string text) => text is "." or ".."
        ? text.Replace(".", "%252E")   // an address takes %2E for a dot, too, and one or two of them for a way up
        : string.Concat(text.EnumerateRunes()
        .Select(letter => IsSafe(letter.Value) ? letter.ToString() : Uri.EscapeDataString(letter.ToString())));

    /// <summary>
    /// Lets through visible ASCII except what divides an address or starts an escape: 12:30 stays,
    /// while a b/ü becomes a%20b%2F%C3%BC. The plus is barred because forms read it as a blank. The
    /// range is tested first, so the cast to char can't cut off a letter beyond 16 bits.
    /// </summary>
    static bool IsSafe(int letter) => letter is > ' ' and <= '~' && !"/?&#%+\\".Contains((char)letter);

    /// <summary>As forms send it, with + for a blank.</summary>
    protected static string Escaped(string? text) => WebUtility.UrlEncode(text ?? "");

    /// <summary>
    /// Takes the value up to the next &amp; or the end, and the group keeps the name:
    /// socialToken=abc&amp;playerName=Eva is logged as socialToken=&amp;playerName=Eva.
    /// </summary>
    [GeneratedRegex("(socialToken=)[^&]*")]
    private static partial Regex SocialToken();
}
