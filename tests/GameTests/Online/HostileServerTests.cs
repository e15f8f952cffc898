/*
 * A first game plays briefly against a test server so that honest states lie there, then three
 * more start on the same data folder, each facing a spoiled copy of those states. Spoil walks the
 * JSON tree and hands some of the single values to its overload, which picks an awkward one of the
 * same kind. Each round must take the nonsense in, reach the map and leave the error journal
 * empty.
 */
using System.IO;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using SnowTown.Playing;
using SnowTown.Serving;

namespace GameTests.Online;

/// <summary>A server that sends nonsense on purpose, well-formed enough to be read.</summary>
public sealed class HostileServerTests
{
    static readonly string[] Texts = ["", "'; DROP TABLE state; --", "../../../etc/passwd", "{", "%s%n{0}", new('x', 70000)];

    [Fact]
    public async Task NonsenseForProgressNeverKeepsTheGameFromBeginning()
    {
        const int rounds = 3;
        await using var server = await GameServer.Start();
        var data = Directory.CreateTempSubdirectory("snow-town-").FullName;
        using (var game = Play(server, data))
            game.Wait(2);
        var honest = server.Find(1)!.StatesSince(0);
        for (var round = 1; round <= rounds; round++)
        {
            // The round is the seed, so a failing round spoils the same states in the same way
            // when run again.
            var chance = new Random(round);
            var states = new JsonObject(honest.Select(state => KeyValuePair.Create(state.Key, Spoil(state.Value, chance))));
            // Of the five closing braces three end the inserted number and two end the JSON, so
            // round 2 gives {"saves":{"evil":200000}}.
            states["syncState"] = JsonNode.Parse($$$"""{"saves":{"evil":{{{round * 100000}}}}}""");
            Assert.True(server.Find(1)!.Replace(new() { ["playerData"] = states }));
            using var game = Play(server, data);
            Assert.True(game.Row("state", "syncState").GetProperty("saves").TryGetProperty("evil", out _));   // it was taken
            game.Enter("Map");
            game.Until("scene Map", seconds: 20);
            Assert.Empty(game.Journal.Errors);
        }
        Directory.Delete(data, recursive: true);
    }

    static Player Play(GameServer server, string data)
    {
        var game = Player.Start(new() { Server = server.Address, Data = data });
        game.Until("scene CoverPage", seconds: 20);
        return game;
    }

    /// <summary>
    /// One object, array or null in twelve comes back empty; otherwise array items are dropped,
    /// kept or doubled, and one value in three is spoiled. Untouched values are cloned because a
    /// JsonNode can have only one parent and the honest tree serves again next round.
    /// </summary>
    static JsonNode? Spoil(JsonNode? node, Random chance)
    {
        if (node is not JsonValue && chance.Next(12) == 0)
            return node switch { JsonObject => new JsonObject(), JsonArray => new JsonArray(), _ => null };
        return node switch
        {
            JsonObject members => new JsonObject(members.Select(member => KeyValuePair.Create(member.Key, Spoil(member.Value, chance)))),
            JsonArray items => new JsonArray([.. items.SelectMany(item => Enumerable.Range(0, chance.Next(3)).Select(_ => Spoil(item, chance)))]),
            JsonValue value when chance.Next(3) == 0 => Spoil(value, chance),
            _ => node?.DeepClone(),
        };
    }

    /// <summary>
    /// Dates are tested before other texts, so they turn into the first or last day DateTime can
    /// hold and still parse.
    /// </summary>
    static JsonNode? Spoil(JsonValue value, Random chance) => value.GetValueKind() switch
    {
        JsonValueKind.String when DateTime.TryParse((string?)value, out _) =>
            chance.Next(2) == 0 ? "9999-12-31T23:59:59" : "0001-01-01T00:00:00",
        JsonValueKind.String => Texts[chance.Next(Texts.Length)],
        JsonValueKind.Number => chance.Next(4) switch { 0 => -1, 1 => int.MaxValue, 2 => -int.MaxValue, _ => 0 },
        _ => chance.Next(2) == 0,
    };
}
