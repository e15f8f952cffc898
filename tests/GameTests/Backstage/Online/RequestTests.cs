/*
 * Sends single requests through ConnectionHandler to a small HTTP listener and checks what arrives
 * there and how each answer is understood. The constructor opens a saved game, picks a free port,
 * writes it into the configuration and starts the listener on that same configured address. A test
 * first calls Answer to lay an answer ready and then Ask, which steps the engine until the result
 * is there. What the listener heard collects in _heard, and what the game logged in _journal.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using SnowTown.Backstage.Online.Social;
using SnowTown.Backstage.Online.Transport;
using SnowTown.Data;
using SnowTown.DataCrash;
using SnowTown.Foundation.Tasks;
using SnowTown.Playing;
using SnowTown.Start.Application;

namespace GameTests.Backstage.Online;

/// <summary>What goes over the wire, and what each kind of answer means.</summary>
public sealed class RequestTests : IDisposable
{
    readonly Place _place = new();
    readonly SavedGame _game;
    readonly HttpListener _server = new();
    /// <summary>
    /// Filled by the listener's callback on another thread while the test steps the engine, hence a
    /// concurrent queue.
    /// </summary>
    readonly ConcurrentQueue<HttpListenerRequest> _heard = [];
    readonly ConnectionHandler _handler = new();
    readonly Journal _journal;

    public RequestTests()
    {
        _game = _place.Open();
        _journal = new();
        // Port 0 brings a free port. The probe lets go of it at the end of this block, before the
        // listener takes it over.
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Serving.Use($"http://localhost:{((IPEndPoint)free.LocalEndpoint).Port}/");
        }
        // Read back from the configuration, so listener and handler are sure to use the same
        // address.
        _server.Prefixes.Add(GameApplication.GetConfiguration("connection")["server"]);
        _server.Start();
        _handler.Init(_game.Database, CoroutineFactory.Instance);
    }

    public void Dispose()
    {
        _server.Close();
        _game.Dispose();
        _place.Dispose();
    }

    /// <summary>
    /// Lays one answer ready for whatever request comes next, and for those that follow, since each
    /// callback arms the next one.
    /// </summary>
    void Answer(int status, string body, string? ownStatus = null) => _server.BeginGetContext(request =>
    {
        // Closing the listener also ends the pending wait and runs this callback; EndGetContext
        // would then throw.
        if (!_server.IsListening)
            return;
        var context = _server.EndGetContext(request);
        // Noted before the answer goes out, so the count is complete when the game learns its
        // result.
        _heard.Enqueue(context.Request);
        // Armed again before replying, so that a repeated attempt meets the same answer.
        Answer(status, body, ownStatus);
        context.Response.StatusCode = status;
        if (ownStatus != null)
            context.Response.Headers["NVSTATUS"] = ownStatus;
        context.Response.Close(Encoding.UTF8.GetBytes(body), willBlock: true);
    }, null);

    /// <summary>
    /// Runs a request as a coroutine and steps the engine at most 600 times. Without a result by
    /// then, reading Value throws and the test fails.
    /// </summary>
    RequestResult Ask(RequestType type, string data = "", SocialConnectData? social = null)
    {
        RequestResult? result = null;
        CoroutineFactory.Instance.StartCoroutine(() => _handler.SendRequest(type, (how, _) =>
        {
            // A request may report its result only once, however many attempts it took.
            Assert.Null(result);
            result = how;
        }, data, social));
        for (var steps = 0; result == null && steps < 600; steps++)
            Engine.Step();
        return result!.Value;
    }

    /// <summary>
    /// The body counts as an error only when it has an error member: the fourth row merely has that
    /// text inside a string and stays Ok. An NVSTATUS header outweighs the HTTP status, so 500 with
    /// "100" is Ok and 200 with "17" is not. Only the rows that end in InternalServerError take
    /// three attempts.
    /// </summary>
    [Theory]
    [InlineData(200, "{}", null, RequestResult.Ok, 1)]
    [InlineData(200, """{"error": {"code":17}}""", null, RequestResult.OkWithErrorInside, 1)]
    [InlineData(200, """{"error":{"code":"E17","message":["much"]}}""", null, RequestResult.OkWithErrorInside, 1)]
    [InlineData(200, """{"name":"\"error\":{"}""", null, RequestResult.Ok, 1)]
    [InlineData(200, "{}", "17", RequestResult.ClientUpdateRequired, 1)]
    [InlineData(500, "{}", "100", RequestResult.Ok, 1)]
    [InlineData(301, "", null, RequestResult.MovedPermanently, 1)]
    [InlineData(401, "", null, RequestResult.UnAuthorized, 1)]
    [InlineData(404, "", null, RequestResult.NotFound, 1)]
    [InlineData(500, "", null, RequestResult.InternalServerError, 3)]
    [InlineData(418, "", null, RequestResult.InternalServerError, 3)]
    public void EachAnswerHasItsMeaningAndOnlyStumblingServersAreAskedAgain(
        int status, string body, string? ownStatus, RequestResult result, int attempts)
    {
        Answer(status, body, ownStatus);
        Assert.Equal(result, Ask(RequestType.GetVersion));
        Assert.Equal(attempts, _heard.Count);
    }

    [Fact]
    public void AServerThatIsDownIsntTakenForAMissingNetwork()
    {
        _server.Stop();
        Assert.Equal(RequestResult.CantReachServer, Ask(RequestType.GetVersion));
    }

    [Fact]
    public void AddressesAndHeadersAreWhatTheServerExpects()
    {
        Answer(200, "{}");
        // These saved values must turn up in the first request: the token as a header, the date in
        // the query and the player's number in the path.
        _game.Database.SaveSyncInfo("token", "mum");
        _game.Database.SaveSyncInfo("lastStateUpdate", "2015-01-01T12:00:00Z");
        NVPlayerPrefs.SetValue("playerId", "42");
        Ask(RequestType.SyncData, """{"name":"Zoë"}""");
        // This text becomes part of the path. Its slash and question mark must be escaped, or it
        // would lead to another address.
        Ask(RequestType.GetRelationshipsScores, "../1?x=y");
        Ask(RequestType.ConnectToSocialNetwork, social: new() { userId = "a&b", userName = "Zoë S", userToken = "hush" });

        var requests = _heard.ToArray();
        Assert.Equal("/players/42?lastStateUpdate=2015-01-01T12:00:00Z&lastSharedUpdate=&maxProgress=0", requests[0].RawUrl);
        // The length counts bytes: the body has 14 characters, and "ë" takes two bytes in UTF-8,
        // which makes 15.
        Assert.Equal(("POST", "mum", 15L, "application/json", "1.0"), (requests[0].HttpMethod, requests[0].Headers["token"],
            requests[0].ContentLength64, requests[0].ContentType, requests[0].Headers["clientVersion"]));
        Assert.Equal("/players/42/realtionshipsScore/..%2F1%3Fx=y", requests[1].RawUrl);
        Assert.Equal(("GET", "0", "application/json"),
            (requests[1].HttpMethod, requests[1].Headers["Content-Length"], requests[1].ContentType));
        Assert.Equal("/players/42/socialstate?type=NoNetwork&id=a%26b&socialToken=hush&playerName=Zo%C3%AB+S&playerEmail=&playerImage=",
            requests[2].RawUrl);
        // The journal must have noted the request, so that the missing token in the next check
        // proves something.
        Assert.Contains(_journal.Lines, line => line.Contains("ConnectToNetworkRequest"));
        Assert.DoesNotContain(_journal.Lines, line => line.Contains("hush") || line.Contains("mum"));
    }
}
