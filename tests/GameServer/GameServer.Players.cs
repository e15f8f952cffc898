/*
 * Logs players in, hands them their saved game and takes in their uploads. LogIn trades a secret
 * for a token; ForPlayer then lets a request through to Download or Upload only with a token of
 * that very player. Both speak in editions: the game sends back the last number it was told, and
 * gets what is newer. Handlers that touch _members run under _lock, through Locked, while version,
 * time and country need neither lock nor token.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace SnowTown.Serving;

// Who plays, and what she has.
public sealed partial class GameServer
{
    const int UnknownPlayer = 500, Conflict = 409;

    /// <summary>
    /// Entries are reached under _lock. New ids come from the count, so taking a member out would
    /// let an id be given twice.
    /// </summary>
    readonly Dictionary<long, Member> _members = [];

    void MapPlayers()
    {
        _app.MapGet("/version", () => "1.0");
        _app.MapGet("/serverTime", () => Json(new JsonObject { ["serverTime"] = Now }));
        _app.MapGet("/country", () => Json(new JsonObject { ["country"] = "DE" }));
        _app.MapPost("/players/login", (HttpRequest request, long playerId) =>
            Locked(() => LogIn(playerId, request.Headers["secret"].ToString())));
        _app.MapGet("/players/{id:long}", (HttpRequest request, long id) =>
            ForPlayer(request, id, member => Download(member, request.Query)));
        _app.MapPost("/players/{id:long}", async (HttpRequest request, long id) =>
        {
            // The body is read before ForPlayer takes the lock, as a lock can't be held across an
            // await. JSON that isn't an object counts as an empty update.
            var update = await JsonNode.ParseAsync(request.Body);
            return ForPlayer(request, id, member => Upload(member, update as JsonObject ?? [], request.Query));
        });
    }

    /// <summary>Another copy of a game may go on as this player, as after a login with the same social network.</summary>
    public void Admit(long player, string secret)
    {
        // An unknown player throws KeyNotFoundException here; Admit makes nobody new.
        lock (_lock)
            _members[player].Secrets.Add(secret);
    }

    public Member? Find(long player)
    {
        lock (_lock)
            return _members.GetValueOrDefault(player);
    }

    IResult Locked(Func<IResult> answer)
    {
        // The lock may be taken again by the thread that holds it, so answers may call Locked
        // themselves. They have to finish synchronously.
        lock (_lock)
            return answer();
    }

    /// <summary>Only with a token that this player was given.</summary>
    IResult ForPlayer(HttpRequest request, long id, Func<Member, IResult> answer) => Locked(() =>
        _members.TryGetValue(id, out var member) && member.Tokens.Contains(request.Headers["token"].ToString())
            ? answer(member)
            : Results.Unauthorized());

    IResult LogIn(long id, string secret)
    {
        // A missing header reads as an empty text and is turned away here too, before a player is
        // made.
        if (secret.Length < 32)
            return Results.Unauthorized();
        // Id 0 asks for a new player: with two members known she becomes 3. The index is worked
        // out first, so new(id) already sees 3, and the lookup below finds her.
        if (id == 0)
            _members[id = _members.Count + 1] = new(id) { Secrets = { secret } };
        if (!_members.TryGetValue(id, out var member))
            return Error(UnknownPlayer, "User not foundPlayer not found");
        if (!member.Secrets.Contains(secret))
            return Results.Unauthorized();
        var token = RandomNumberGenerator.GetHexString(32);
        // Earlier tokens stay valid, so several copies of a game can be logged in at once.
        member.Tokens.Add(token);
        return Json(new JsonObject { ["playerId"] = id, ["token"] = token });
    }

    IResult Download(Member member, IQueryCollection query)
    {
        var answer = Dates(member);
        answer["gameData"] = TablesSince(query["lastConfigUpdate"]);
        // A game that sends 3 gets the states of edition 4 and later; one that sends nothing
        // readable counts as 0 and gets them all.
        answer["playerData"] = member.StatesSince(Edition(query["lastStateUpdate"]));
        answer["listStateData"] = member.ItemsSince(Edition(query["lastSharedUpdate"]));
        answer["runFullSync"] = !member.HasStates;
        return Json(answer);
    }

    IResult Upload(Member member, JsonObject update, IQueryCollection query)
    {
        // Keep changes nothing when it refuses, and Deliver runs only for an upload that was kept.
        if (!member.Keep(update))
            return Error(Conflict, "Another copy of the game has gone on with this player");
        Deliver(member, update);
        // Progress only grows; a missing or unreadable number leaves it alone.
        if (int.TryParse(query["maxProgress"], out var progress))
            member.MaxProgress = Math.Max(member.MaxProgress, progress);
        // Read after Keep, so that the game learns the edition it has just made. With
        // member.Edition at 5 and lastSharedUpdate=3, items of edition 4 come back, but not those
        // of 5, which this upload brought.
        var answer = Dates(member);
        answer["serverTime"] = Now;
        // what others have sent her
        answer["listStateData"] = member.ItemsSince(Edition(query["lastSharedUpdate"]), before: member.Edition);
        return Json(answer);
    }

    /// <summary>
    /// The first two dates are edition numbers written as text, which Edition reads again at the
    /// next request; lastConfigUpdate is a real time.
    /// </summary>
    static JsonObject Dates(Member member) => new()
    {
        ["lastStateUpdate"] = member.Edition.ToString(CultureInfo.InvariantCulture),
        ["lastSharedStateUpdate"] = member.Edition.ToString(CultureInfo.InvariantCulture),
        ["lastConfigUpdate"] = Now,
        ["createdDate"] = member.Created,
        ["maxProgress"] = member.MaxProgress,
    };

    /// <summary>What the game sends back is what it was told; anything else asks for all.</summary>
    static int Edition(string? date) => int.TryParse(date, CultureInfo.InvariantCulture, out var edition) ? edition : 0;
}
