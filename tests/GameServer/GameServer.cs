/*
 * Runs a small web server on the loopback address and remembers what it was asked. The constructor
 * puts Hear in front of the routes that the Map methods add; Start then opens the port and fills
 * in Address. Each request passes through Hear, which reads its body, lets the Troublemaker answer
 * or spoil the answer, and afterwards records the request and raises Heard. Handlers and the list
 * of requests share _lock, while the Troublemaker has a lock of its own.
 */
using System.IO;
using System.Net;
using System.Text.Json.Nodes;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace SnowTown.Serving;

/// <summary>A request that came in. Tokens and secrets travel in headers, which aren't kept.</summary>
public sealed record Request(string Method, string Path, string Query, string Body, int Status)
{
    /// <summary>
    /// Bodies over 100 characters are cut, which keeps a big upload from flooding the console.
    /// </summary>
    public override string ToString() => $"{Method} {Path}{Query} -> {Status} {(Body.Length > 100 ? Body[..100] + "..." : Body)}";
}

/// <summary>The game's server in small, for one computer: keeps everything in memory and listens to nobody outside.</summary>
public sealed partial class GameServer : IAsyncDisposable
{
    readonly WebApplication _app;
    readonly Lock _lock = new();
    readonly List<Request> _requests = [];
    readonly Troublemaker _troublemaker = new();

    GameServer(int port)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(options => options.Listen(IPAddress.Loopback, port));
        _app = builder.Build();
        // Stands before routing and so wraps every endpoint; a path that no route knows is
        // recorded too.
        _app.Use((HttpContext context, RequestDelegate next) => Hear(context, () => next(context)));
        _app.UseRouting();
        MapTrouble();
        MapPlayers();
        MapContent();
        MapTeams();
        MapEvents();
        MapFriends();
    }

    /// <summary>
    /// Empty until Start has opened the port. It ends with a slash, so paths are added without one.
    /// </summary>
    public string Address { get; private set; } = "";

    /// <summary>After each answer.</summary>
    public event Action<Request>? Heard;

    internal static string Now => DateTime.UtcNow.ToString("yyyy-MM-ddTHH:mm:ssZ");

    /// <summary>With port 0 the system chooses a free one.</summary>
    public static async Task<GameServer> Start(int port = 0)
    {
        var server = new GameServer(port);
        await server._app.StartAsync();
        // Asked only after StartAsync, since with port 0 the real number isn't known before.
        server.Address = server._app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First() + "/";
        return server;
    }

    public Request[] Requests
    {
        get
        {
            // A copy, so that callers can go through it while further requests come in.
            lock (_lock)
                return [.. _requests];
        }
    }

    public void Make(Trouble trouble, int times = 1) => _troublemaker.Make(trouble, times);
    /// <summary>
    /// Holds for good: trouble of the kind Held that is made later no longer waits.
    /// </summary>
    public void Release() => _troublemaker.Release();
    public Task WaitForEnd() => _app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        // Held requests have to get their answers first, or closing the app would wait for them.
        Release();
        await _app.DisposeAsync();
    }

    async Task Hear(HttpContext context, Func<Task> answer)
    {
        // Buffering lets the body be read twice: here for the record, then, once the position is
        // back at 0, by the handler. The reader must leave the stream open for that.
        context.Request.EnableBuffering();
        using var reader = new StreamReader(context.Request.Body, leaveOpen: true);
        var body = await reader.ReadToEndAsync();
        context.Request.Body.Position = 0;
        // Orders for trouble go round the Troublemaker, so they neither suffer from trouble nor
        // use up one of its times.
        if (context.Request.Path.StartsWithSegments("/trouble"))
            await answer();
        else
            await _troublemaker.Meet(context, answer);
        var asked = context.Request;
        // Made after the answer, to have its status. For a connection that was cut this is the
        // status set so far, which the game never saw. If the answer throws, nothing is recorded.
        var request = new Request(asked.Method, asked.Path, asked.QueryString.Value ?? "", body, context.Response.StatusCode);
        lock (_lock)
            _requests.Add(request);
        // Outside the lock, so a slow listener doesn't keep other requests waiting for it.
        Heard?.Invoke(request);
    }

    void MapTrouble() => _app.MapPost("/trouble/{kind}/{times:int}", (string kind, int times) =>
    {
        // Takes the names of Trouble in any case: cutoff means CutOff.
        if (!Enum.TryParse<Trouble>(kind, ignoreCase: true, out var trouble))
            return Results.NotFound();
        Make(trouble, times);
        return Results.Ok();
    });

    static IResult Json(JsonNode answer) => Results.Text(answer.ToJsonString(), "application/json");

    /// <summary>
    /// The HTTP status stays 200; the code is only in the JSON, so a game has to look for "error"
    /// there.
    /// </summary>
    static IResult Error(int code, string message, string title = "") => Json(new JsonObject
    {
        ["error"] = new JsonObject { ["message"] = message, ["type"] = "", ["code"] = code, ["title"] = title, ["when"] = Now },
    });
}
