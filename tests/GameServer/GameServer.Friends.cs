/*
 * Links players through the identities they bring from social networks. Connect records who owns
 * an identity, and refreshing relationships makes the owners of all the others friends of the
 * player who asks. Those friends are stored as her relationship_state, which Scores reads later,
 * so it finds nobody before the first refresh. Deliver copies requests between the two people they
 * name.
 */
using System.Text.Json.Nodes;

namespace SnowTown.Serving;

// Whom a social network knows, who is whose friend, and what friends send each other.
public sealed partial class GameServer
{
    sealed record Identity(long Player, string Token, string Name, string Image);

    /// <summary>
    /// The order matters: Friend sends the position as the type, so PlayServices becomes 3 and an
    /// unknown name -1.
    /// </summary>
    static readonly string[] Networks = ["NoNetwork", "Facebook", "GameCenter", "PlayServices"];

    readonly Dictionary<(string Network, string Id), Identity> _identities = [];

    void MapFriends()
    {
        _app.MapMethods("/players/{id:long}/socialstate", ["GET", "POST"], (HttpRequest request, long id) =>
            ForPlayer(request, id, member => Connect(member, request.Query)));
        _app.MapPost("/players/{id:long}/refreshRelationships", (HttpRequest request, long id) => ForPlayer(request, id, member =>
        {
            // A player's own identities are left out, so that she doesn't become her own friend.
            foreach (var friend in _identities.Where(known => known.Value.Player != id))
                Put(member, "relationship_state", Friend(friend.Key.Network, friend.Key.Id, friend.Value));
            return Results.Ok();
        }));
        _app.MapGet("/players/{id:long}/realtionshipsScore/{level}", (HttpRequest request, long id, string level) =>
            ForPlayer(request, id, member => Scores(member, level)));
    }

    /// <summary>
    /// The first who comes with an identity owns it. Later it takes the same token to play as her from another computer.
    /// </summary>
    IResult Connect(Member member, IQueryCollection query)
    {
        var (key, token) = ((query["type"].ToString(), query["id"].ToString()), query["socialToken"].ToString());
        if (!_identities.TryGetValue(key, out var known))
            _identities[key] = known = new(member.Id, token, query["playerName"].ToString(), query["playerImage"].ToString());
        // Say player 5 brought the identity first, with token x. Player 8 gets in with x, but not
        // with y. An empty token never lets another player in, even if the identity was recorded
        // without one. Player 5 herself passes with any token.
        if (known.Player != member.Id && (token == "" || known.Token != token))
            return Results.Unauthorized();
        // From here on the answer is about the owner, who may be someone other than the member who
        // asked. The owner also takes on the secrets of that member; if they are the same, nothing
        // changes.
        var owner = _members[known.Player];
        owner.Secrets.UnionWith(member.Secrets);
        return Json(new JsonObject
        {
            ["playerId"] = $"{owner.Id}",
            ["socialState"] = JsonNode.Parse(owner.State("socialState") ?? "{}")
        });
    }

    JsonObject Friend(string network, string networkId, Identity friend) => new()
    {
        ["id"] = $"{friend.Player}",
        ["name"] = friend.Name,
        ["socialNetworks"] = new JsonArray(new JsonObject { ["type"] = Array.IndexOf(Networks, network), ["id"] = networkId }),
        ["image"] = new JsonObject { ["assetType"] = 0, ["value"] = friend.Image },
        ["progress"] = JsonNode.Parse(_members[friend.Player].State("progressState") ?? "{}"),
    };

    IResult Scores(Member member, string level)
    {
        var friends = (member.ItemsSince(0)["relationship_state"] as JsonArray ?? [])
            .Select(friend => long.Parse($"{friend!["id"]}"));
        // Friends who have no row for this level are left out rather than listed with 0.
        var scores = friends.Select(friend => (friend, Result: Item(_members[friend], "level_state", level)))
            .Where(found => found.Result != null)
            .Select(found => (JsonNode)new JsonObject
            {
                ["playerId"] = $"{found.friend}",
                ["score"] = (int)found.Result!["score"]!
            });
        return Json(new JsonArray(new JsonObject { ["id"] = level, ["scores"] = new JsonArray([.. scores]) }));
    }

    /// <summary>
    /// What she sends friends, or does with what they sent her, reaches them too. Nobody writes into requests of others.
    /// </summary>
    void Deliver(Member member, JsonObject update)
    {
        // An update without requests gives an empty list, and nothing happens.
        foreach (var request in update["listStateData"]?["request_state"] as JsonArray ?? [])
        {
            // If player 7 sends an update, a request from 7 to 9 is copied to 9, and one from 9 to
            // 7 as well. One between 3 and 4 is skipped.
            var people = new[] { $"{request!["sender"]}", $"{request["receiver"]}" };
            if (!people.Contains($"{member.Id}"))
                continue;
            foreach (var other in people.Where(person => person != $"{member.Id}"))
            {
                // An id that is no number or belongs to no member is passed over, and the other
                // requests still arrive.
                if (long.TryParse(other, out var id) && _members.TryGetValue(id, out var friend))
                    Put(friend, "request_state", request.AsObject());
            }
        }
    }
}
