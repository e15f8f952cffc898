using System.Collections;
using System.IO;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Kiln;

/// <summary>
/// One question to a server: HTTPS only, except to this computer. A routine waits for it with
/// <c>yield return request.Send()</c>; give the wait a limit where the answer may stay away.
/// </summary>
public class WebRequest(string method, string address, byte[]? body = null) : IWait
{
    static readonly HttpClient _client = new(
        new SocketsHttpHandler { UseCookies = false, ConnectTimeout = TimeSpan.FromSeconds(15) });

    /// <summary>
    /// For questions with headers of their own, which may be secret: no answer leads them on to another server.
    /// </summary>
    static readonly HttpClient _faithfulClient = new(new SocketsHttpHandler
    {
        UseCookies = false,
        AllowAutoRedirect = false,
        ConnectTimeout = TimeSpan.FromSeconds(15),
    });

    /// <summary>Plain HTTP must not lead on to another computer.</summary>
    static readonly HttpClient _localClient = new(
        new SocketsHttpHandler { UseCookies = false, AllowAutoRedirect = false, UseProxy = false });

    sealed record Answer(int Status, Dictionary<string, string> Headers, byte[] Bytes);

    readonly List<(string Name, string Value)> _headers = [];
    readonly CancellationTokenSource _aborted = new();
    Answer? _answer;
    float _progress;
    int _received;

    /// <summary>A question whose answer is here already.</summary>
    public static WebRequest Known(string address, byte[] answer) =>
        new("GET", address) { _answer = new(200, [], answer), Done = true };

    public string Address => address;
    public bool Done { get; private set; }

    /// <summary>Bytes. A longer answer is an error, so that no server can fill the memory.</summary>
    public int Largest { get; init; } = 256 << 20;

    /// <summary>Bytes of the answer that have come, also of one that broke off.</summary>
    public int Received => Volatile.Read(ref _received);

    /// <summary>0 to 1, as far as the server tells the length of its answer.</summary>
    public float Progress => Done ? 1 : Volatile.Read(ref _progress);

    /// <summary>Null: an answer came, whatever its status.</summary>
    public string? Error { get; private set; }
    public int Status => _answer?.Status ?? 0;
    public IReadOnlyDictionary<string, string> Headers => _answer?.Headers ?? [];
    public byte[] Bytes => _answer?.Bytes ?? [];

    public WebRequest Header(string name, string value)
    {
        _headers.Add((name, value));
        return this;
    }

    public WebRequest Send()
    {
        if (Done)
            return this;
        if (FindPlace() is { } uri)
            Outside.Run(() => Ask(uri), answer => End(answer, null), fault => End(null, fault.Message));
        return this;
    }

    /// <summary>
    /// For the end of a run, when no frame follows any more: stands still until the answer is here, but not long.
    /// </summary>
    public void SendAtOnce(int milliseconds)
    {
        if (FindPlace() is not { } uri)
            return;
        var asking = Task.Run(() => Ask(uri));
        if (Task.WaitAny([asking], milliseconds) < 0)
            Abort();
        else if (asking.IsCompletedSuccessfully)
            End(asking.Result, null);
        else
            End(null, asking.Exception?.InnerException?.Message ?? "Aborted");
    }

    /// <summary>For a routine: sends and waits, but breaks off after so many real seconds.</summary>
    public IEnumerator Within(float seconds)
    {
        Send();
        for (var end = Clock.RealNow + seconds; !Done && Clock.RealNow < end;)
            yield return null;
        if (!Done)
            Abort();
    }

    public void Abort()
    {
        _aborted.Cancel();
        End(null, "Aborted");
    }

    /// <summary>Null ends the request: this is no address to ask.</summary>
    Uri? FindPlace()
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || IsLocal(uri)))
            return uri;
        End(null, $"'{address}' is not a safe web address");
        return null;
    }

    static bool IsLocal(Uri uri) => uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback;

    void End(Answer? answer, string? error)
    {
        if (!Done)
            (_answer, Error, Done) = (answer, error, true);
    }

    Answer Ask(Uri uri)
    {
        using var request = new HttpRequestMessage(new(method),
            uri)
        { Content = body is null ? null : new ByteArrayContent(body) };
        foreach (var (name, value) in _headers)
            if (!request.Headers.TryAddWithoutValidation(name, value))
                request.Content?.Headers.TryAddWithoutValidation(name, value);
        var client = IsLocal(uri) ? _localClient : _headers.Count > 0 ? _faithfulClient : _client;
        using var response = client.Send(request, HttpCompletionOption.ResponseHeadersRead, _aborted.Token);
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, values) in response.Headers.Concat(response.Content.Headers))
            headers[name] = string.Join(", ", values);
        return new((int)response.StatusCode, headers, Read(response.Content));
    }

    byte[] Read(HttpContent content)
    {
        using var stream = content.ReadAsStream(_aborted.Token);
        using var bytes = new MemoryStream();
        var block = new byte[65536];
        for (var count = stream.Read(block); count > 0; count = stream.Read(block))
        {
            _aborted.Token.ThrowIfCancellationRequested();
            bytes.Write(block, 0, count);
            Volatile.Write(ref _received, (int)bytes.Length);
            if (bytes.Length > Largest)
                throw new IOException($"The answer is longer than {Largest} bytes");
            if (content.Headers.ContentLength is > 0 and var length)
                Volatile.Write(ref _progress, bytes.Length / (float)length);
        }
        return bytes.ToArray();
    }
}
