/*
 * Sends a question to the game's server, tries again after certain failures and reports one
 * outcome. SendRequest gives Repeat an attempt; this goes through Ask, which has Prepare build the
 * request, waits for it and lets EvaluateRequestStatus fill _requestResult and _requestData, where
 * Repeat reads them for the callback. These fields, the headers and the address serve all
 * questions of a handler, so two at once would mix up their answers. Init must run first, for it
 * supplies the routines, the server's address and the versions.
 */
using System.Globalization;
using System.Text;
using SnowTown.Backstage.Online.Events;
using SnowTown.Backstage.Online.Social;
using SnowTown.Data;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Configuration;
using SnowTown.Publishing.Device;

namespace SnowTown.Backstage.Online.Transport;

/// <summary>
/// Asks the game's server, one question at a time: who asks several things at once needs several handlers. The questions
/// themselves stand in the other file.
/// </summary>
public partial class ConnectionHandler
{
    /// <summary>
    /// Counts all attempts, the first included. One may take 20 s, 20 more for the internet check
    /// and 0.5 s of waiting, so the callback can be about two minutes away.
    /// </summary>
    protected const int MaxRequestRetries = 3;
    protected const float RequestFailWaitTime = 0.5f;

    const string _defaultUrl = "https://game.snowtown.invalid/";
    /// <summary>
    /// A status of the server's own; where it holds a number, it goes before that of HTTP.
    /// </summary>
    const string StatusHeader = "NVSTATUS";
    const string TokenHeader = "token";

    /// <summary>Real seconds; a server that needs longer counts as gone.</summary>
    const float Patience = 20;
    /// <summary>
    /// 8 &lt;&lt; 20 is 8,388,608 bytes, or 8 MiB.
    /// </summary>
    const int LargestAnswer = 8 << 20;

    static readonly byte[] _emptyBody = " "u8.ToArray();

    /// <summary>
    /// Kept from one question to the next: what is put in here goes out with later ones, too, and
    /// is logged unless it is the token.
    /// </summary>
    protected readonly OrderedDictionary<string, string> _headers = [];
    protected IGameDB? _gameDB;
    protected ICoroutineFactory _coroutineFactory = null!;
    protected string _url = _defaultUrl;
    protected string _requestUrl = "";

    /// <summary>How the last question ended, and what was answered.</summary>
    protected RequestResult _requestResult = RequestResult.Ok;
    protected string _requestData = "";
    bool _internetAvailable = true;

    [Inject] public IGameDB? gameDB { get; set; }
    [Inject] public SocialStateModel? socialStateModel { get; set; }
    [Inject] public EventStateModel? eventStateModel { get; set; }

    public static string Tag { get; } = nameof(ConnectionHandler).Bold().Colored(Colors.green);

    public static string FirstCharToUpper(string input) =>
        string.IsNullOrEmpty(input) ? throw new ArgumentException("ARGH!") : char.ToUpperInvariant(input[0]) + input[1..];

    [AfterInjection] public void Init() => Init(gameDB, IApplication.Instance!.CoroutineFactory);

    /// <summary>Without a database no token is sent.</summary>
    public void Init(IGameDB? gameDB, ICoroutineFactory coroutineFactory)
    {
        (_gameDB, _coroutineFactory) = (gameDB, coroutineFactory);
        var settings = FrameworkFiles.GetConfiguration("connection");
        string Setting(string key, string otherwise) => settings.ContainsKey(key) ? settings[key] : otherwise;
        // Must end with a slash, since paths are simply appended; without it, teams would run into
        // the host's name.
        _url = Setting("server", _defaultUrl);
        _headers[TokenHeader] = "";
        _headers["clientVersion"] = Setting("clientVersion", "1.0");
        _headers["clientConfigVersion"] = Setting("clientConfigVersion", "1.0");
        _headers["Content-Length"] = "1";
    }

    /// <summary>
    /// For a routine. Calls back once, at the latest when three attempts have failed; never when the game has gone over to
    /// another player meanwhile, who must not get what was meant for the first.
    /// </summary>
    public IEnumerator SendRequest(RequestType type, Action<RequestResult, string> callback, string data = "",
        SocialConnectData? socialConnectData = null, string uploadTableName = "") =>
        Repeat(type.ToString(), () => Attempt(type, data, socialConnectData, uploadTableName), callback);

    /// <summary>A server that can't be reached or that stumbles is asked again.</summary>
    protected IEnumerator Repeat(string name, Func<IEnumerator> attempt, Action<RequestResult, string> callback)
    {
        var player = PlayerId;
        // From 0 to 57 is a login, and the question goes on; from 57 to 58, or back to 0, is a
        // change of player.
        bool HasLeft() => player != NoPlayer && player != PlayerId;
        for (var attempts = 1; !HasLeft(); attempts++)
        {
            yield return _coroutineFactory.StartCoroutine(attempt);
            // Only these three are worth another attempt; others, such as UnAuthorized, end the
            // loop at once.
            if (_requestResult is not (RequestResult.NoInternet or RequestResult.CantReachServer
                or RequestResult.InternalServerError))
                break;
            // Comes before the count is checked, so the last failure waits, too: three failures
            // make 1.5 s.
            yield return Wait.Seconds(RequestFailWaitTime);
            if (attempts == MaxRequestRetries)
            {
                Log.Info($"Failed to perform request {MaxRequestRetries} times. Canceling request.");
                break;
            }
            Log.Info($"Request [{name}] failed with result [{_requestResult}] retrying #{attempts}");
        }
        // Asked again, because the player may have changed while the last attempt ran.
        if (!HasLeft())
            callback(_requestResult, _requestData);
    }

    /// <summary>
    /// The null body makes it a GET; even an empty array would make Prepare send a POST.
    /// </summary>
    protected IEnumerator Get(string name, string url) => Ask(name, url, body: null, logged: null);

    /// <summary>The server finds everything in the address; a blank goes along, since a body must not be empty.</summary>
    protected IEnumerator Post(string name, string url) => Ask(name, url, _emptyBody, "");

    protected IEnumerator Post(string name, string url, string data, string? logged = null) =>
        Ask(name, url, Encoding.UTF8.GetBytes(data), logged ?? data);

    IEnumerator Ask(string name, string url, byte[]? body, string? logged, params (string Name, string Value)[] secrets)
    {
        var request = Prepare(name, url, body, logged, secrets);
        yield return request.Within(Patience);
        yield return EvaluateRequestStatus(request);
    }

    WebRequest Prepare(string name, string url, byte[]? body, string? logged, params (string Name, string Value)[] secrets)
    {
        // Address and headers must be in place before LogRequest, which reads them from the
        // fields.
        _requestUrl = url;
        SetHeaders(body?.Length ?? 0);
        LogRequest(name, logged);
        var request = new WebRequest(body == null ? "GET" : "POST", _requestUrl, body ?? []) { Largest = LargestAnswer };
        foreach (var (header, value) in _headers)
            request.Header(header, value);
        // Set on this request only; in _headers they would be logged and sent with later
        // questions.
        foreach (var (header, value) in secrets)
            request.Header(header, value);
        return request;
    }

    protected void SetHeaders(int bodyLength)
    {
        // Read for each request, so a retry carries a token that was saved meanwhile.
        if (_gameDB != null)
            _headers[TokenHeader] = _gameDB.LoadSyncInfo("token");
        // Counted in bytes, not characters: ü makes two in UTF-8.
        _headers["Content-Length"] = bodyLength.ToString(CultureInfo.InvariantCulture);
        _headers["Content-Type"] = "application/json";
    }

    /// <summary>Neither the login's token nor that of a social network ever stands in the log.</summary>
    protected void LogRequest(string requestName, string? requestBody)
    {
        if (Log.Least > LogKind.Info)
            return;
        var headers = _headers.Where(header => header.Key != TokenHeader)
            .Select(header => $"\"{header.Key}\"=\"{header.Value}\" ");
        Log.Logger.Log(LogKind.Info, Tag, $"SERVER REQUEST: {requestName}{(requestBody == null ? " (GET) " : " (POST) ")}info: \n"
            + $"Url={SocialToken().Replace(_requestUrl, "$1")}\nHeaders: {string.Concat(headers)}\nBody: {requestBody ?? "none"}");
    }

    protected IEnumerator EvaluateRequestStatus(WebRequest? request)
    {
        (_requestResult, _requestData) = (RequestResult.CantReachServer, request?.Error ?? "");
        if (request == null)
        {
            Log.Info("www is null. Handling as CantReachServer.");
        }
        else if (request.Error == null)
        {
            // Must be set before ResultOf, which searches it for an error.
            _requestData = Encoding.UTF8.GetString(request.Bytes);
            _requestResult = ResultOf(request);
        }
        else if (request.Received > 0)
        {
            // Something arrived before the failure, so the internet needs no check. Repeat tries
            // again.
            _requestResult = RequestResult.InternalServerError;
        }
        else
        {
            // Nothing arrived: a second address is asked to tell a lost connection from a lost
            // server.
            yield return CheckInternetConnection();
            _requestResult = _internetAvailable ? RequestResult.CantReachServer : RequestResult.NoInternet;
            Log.Info($"Request result - {(_internetAvailable ? "can't reach server" : "no internet")}");
        }
    }

    RequestResult ResultOf(WebRequest request)
    {
        // Goes before any status, so an error object sent with 200 isn't taken for a success.
        if (ServerErrorData.Find(_requestData) != null)
            return RequestResult.OkWithErrorInside;
        // With HTTP 200 and the header at 17 the result is ClientUpdateRequired; a header that is
        // no number leaves HTTP's 200.
        var status = request.Headers.TryGetValue(StatusHeader, out var text)
            && int.TryParse(text, CultureInfo.InvariantCulture, out var own)
            ? own
            : request.Status;
        var result = (RequestResult)status;
        if (result == RequestResult.Continue)
            return RequestResult.Ok;
        // With the header, numbers outside the enum pass as they are. Without it, HTTP 503 isn't
        // defined, becomes InternalServerError and is therefore tried again.
        if (text != null || Enum.IsDefined(result))
            return result;
        Log.Info($"Got response status: \"{status}\" (handling as internal server error)");
        return RequestResult.InternalServerError;
    }

    IEnumerator CheckInternetConnection()
    {
        // Built without Prepare, so the player's token doesn't go to this address and _requestUrl
        // stays as it was.
        var ping = new WebRequest("GET", NetworkCheck.NetworkCheckUrl);
        yield return ping.Within(Patience);
        _internetAvailable = NetworkCheck.ShowsInternet(ping);
        Log.Info($"Check internet connection result = {_internetAvailable}");
    }
}
