using System.Text.Json;
using SnowTown.Data;

namespace SnowTown.Backstage.Online.Transport;

/// <summary>The questions that the game's server answers.</summary>
public enum RequestType
{
    Login = 1,
    GetData = 2,
    SyncData = 3,
    ConnectToSocialNetwork = 5,
    GetVersion = 6,
    GetAvatar = 7,
    UploadConfig = 8,
    GetRelationshipsScores = 9,
    PushNotificationData = 10,
    GetServerTime = 11,
    RefreshRelationships = 12,
    EventSystemRegistration = 13,
    GetTopLeaderboardRequest = 14,
    GetRankAndNeighboursRequest = 15,
    GetCountry = 16,
}

/// <summary>How a request ended. From 100 on they are the numbers of HTTP; a server may send others of its own.</summary>
public enum RequestResult
{
    NoInternet = 0,
    OkWithErrorInside = 1,
    CantReachServer = 2,
    ClientUpdateRequired = 17,
    Continue = 100,
    Ok = 200,
    MovedPermanently = 301,
    BadRequest = 400,
    UnAuthorized = 401,
    NotFound = 404,
    InternalServerError = 500,
}

/// <summary>What a server says went wrong: the member "error" of its answer.</summary>
public sealed class ServerErrorData
{
    public string message = "";
    public string type = "";
    public int code;
    public string title = "";
    public string when = "";

    /// <summary>Null when the answer holds no error. One that can't be read counts, too, but says nothing.</summary>
    public static ServerErrorData? Find(string response) =>
        response.Contains("\"error\"") && Read<Envelope>(response)?.error is { ValueKind: JsonValueKind.Object } error
            ? Read<ServerErrorData>(error.GetRawText()) ?? new()
            : null;

    static T? Read<T>(string text) where T : class
    {
        try
        {
            return (T)SavedJson.ReadForeign(text, typeof(T));
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public override string ToString() => $"ServerErrorData: message={message} type={type} code={code} title={title} when={when}";

    sealed class Envelope
    {
        public JsonElement? error = null;
    }
}
