/*
 * Runs competitions out of two kinds of rows: the event itself lies in the designers' tables, and
 * each player's part in it among her own items. Announce writes the first through Design, Register
 * the second through Item and Put. No leaderboard is stored, because Ranking builds it from the
 * members' rows at each request.
 */
using System.Text.Json.Nodes;

namespace SnowTown.Serving;

// Competitions and their rankings. All who take part are in one bucket.
public sealed partial class GameServer
{
    const int Bucket = 1, Neighbours = 2;

    void MapEvents()
    {
        _app.MapPost("/events/{name}/players/{id:long}", (HttpRequest request, string name, long id, string playerName) =>
            ForPlayer(request, id, member => Register(member, name, playerName)));
        _app.MapGet("/events/{name}/bucket/{bucket:int}/leaderboard/top", (HttpRequest request, string name) =>
            ForSomebody(request, _ => Json(new JsonObject { ["topLeaderboard"] = new JsonArray([.. Ranking(name)]) })));
        _app.MapGet("/events/{name}/bucket/{bucket:int}/leaderboard/neighbors", (HttpRequest request, string name, int score) =>
            ForSomebody(request, member => Around(name, score)));
    }

    /// <summary>An event that began yesterday and ends tomorrow.</summary>
    public void Announce(string name)
    {
        static string Day(int from) => DateTime.Now.AddDays(from).ToString("s");
        var assets = new[] { "512x160/banner", "128x128/prize" }.Select((picture, place) =>
            (JsonNode)new JsonObject { ["id"] = $"{place}", ["assetType"] = 0, ["value"] = $"{Address}pictures/{picture}" });
        Design("event_config", new JsonObject
        {
            ["id"] = name, ["name"] = name, ["startTime"] = Day(-1), ["endTime"] = Day(1), ["levels"] = Texts(["3", "7"]),
            ["assets"] = new JsonArray([.. assets]),
        }.ToJsonString());
    }

    /// <summary>
    /// Who registers again keeps her row and score, and only her name is renewed.
    /// </summary>
    static IResult Register(Member member, string name, string playerName)
    {
        var row = Item(member, "event_state", name)
            ?? new JsonObject { ["id"] = name, ["score"] = 0, ["bucket"] = Bucket, ["isConcluded"] = false };
        row["playerName"] = playerName;
        Put(member, "event_state", row);
        return Json(row);
    }

    /// <summary>
    /// Goes by the score in the request, not by a stored one. With 9, 7, 7, 4, 2 and a score of 4,
    /// three are better, so the rank is 4 and places 2 to 5 are returned. At rank 1 the skip is
    /// negative and skips nothing, so up to five still come.
    /// </summary>
    IResult Around(string name, int score)
    {
        var ranking = Ranking(name);
        var rank = ranking.Count(player => (int)player["score"]! > score) + 1;
        var around = ranking.Skip(rank - 1 - Neighbours).Take(2 * Neighbours + 1);
        return Json(new JsonObject { ["rank"] = rank, ["neighborsLeaderboard"] = new JsonArray([.. around]) });
    }

    /// <summary>
    /// Members without a row for this event are left out. Equal scores keep the members' order and
    /// get different places, whereas Around gives them the same rank.
    /// </summary>
    List<JsonObject> Ranking(string name) => [.. _members.Values
        .Select(member => (member.Id, Row: Item(member, "event_state", name))).Where(player => player.Row != null)
        .OrderByDescending(player => (int)player.Row!["score"]!)
        .Select((player, place) => new JsonObject
        {
            ["playerId"] = player.Id, ["score"] = (int)player.Row!["score"]!, ["rank"] = place + 1,
            ["playerName"] = $"{player.Row["playerName"]}",
        })];

    /// <summary>
    /// Returns a copy, or null if the table or row is missing. Changes to it reach the member only
    /// through Put. Ids are compared as text, so 3 and "3" are the same.
    /// </summary>
    static JsonObject? Item(Member member, string table, string id) =>
        (member.ItemsSince(0)[table] as JsonArray)?.FirstOrDefault(row => $"{row!["id"]}" == id)?.DeepClone() as JsonObject;

    /// <summary>
    /// The row may already belong to another JSON tree, as in Deliver, and a node can't have two
    /// parents; hence the copy.
    /// </summary>
    static void Put(Member member, string table, JsonObject row) =>
        member.Replace(new() { ["listStateData"] = new JsonObject { [table] = new JsonArray(row.DeepClone()) } });
}
