using System.Text.Json.Nodes;

namespace SnowTown.Serving;

/// <summary>A player as the server knows her. Each upload makes a new edition of what it brings.</summary>
public sealed class Member(long id)
{
    const string History = "syncState";

    sealed record Kept(string Json, int Edition);

    readonly Dictionary<string, Kept> _states = [];
    readonly Dictionary<(string Table, string Id), Kept> _items = [];

    public long Id => id;

    /// <summary>What the copies of her game prove with that they are hers.</summary>
    public HashSet<string> Secrets { get; } = [];
    public HashSet<string> Tokens { get; } = [];
    public string Created { get; } = GameServer.Now;
    public int MaxProgress { get; set; }
    public int Edition { get; private set; }
    public bool HasStates => _states.Count > 0;

    public string? State(string name) => _states.GetValueOrDefault(name)?.Json;

    /// <summary>False, and nothing is kept, when another copy has gone on meanwhile: states are never mixed.</summary>
    public bool Keep(JsonObject update)
    {
        var states = update["playerData"] as JsonObject ?? [];
        return (states.Count == 0 || GoesOn(states)) && Replace(update);
    }

    /// <summary>Whatever was kept before.</summary>
    public bool Replace(JsonObject update)
    {
        Edition++;
        foreach (var (name, state) in update["playerData"] as JsonObject ?? [])
            _states[name] = new(state?.ToJsonString() ?? "null", Edition);
        foreach (var (table, rows) in update["listStateData"] as JsonObject ?? [])
            foreach (var row in rows!.AsArray())
                _items[(table, row!["id"]!.ToString())] = new(row.ToJsonString(), Edition);
        return true;
    }

    /// <summary>An upload goes on from the kept states when it holds all saves that they hold.</summary>
    bool GoesOn(JsonObject states)
    {
        if (State(History) is not { } kept)
            return true;
        var known = (states[History]?["saves"] ?? JsonNode.Parse(kept)!["saves"]) as JsonObject ?? [];
        return (JsonNode.Parse(kept)!["saves"] as JsonObject ?? [])
            .All(copy => (long)copy.Value! <= (long)(known[copy.Key] ?? 0));
    }

    public JsonObject StatesSince(int edition) =>
        new(_states.Where(state => state.Value.Edition > edition)
            .Select(state => KeyValuePair.Create(state.Key, JsonNode.Parse(state.Value.Json))));

    public JsonObject ItemsSince(int edition, int before = int.MaxValue) =>
        new(_items.Where(item => item.Value.Edition > edition && item.Value.Edition < before).GroupBy(item => item.Key.Table)
            .Select(table => KeyValuePair.Create(table.Key,
                (JsonNode?)new JsonArray([.. table.Select(item => JsonNode.Parse(item.Value.Json))]))));
}
