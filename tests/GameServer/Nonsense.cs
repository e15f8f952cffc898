/*
 * Spoils a JSON answer at random but keeps it well-formed. Of walks down the tree and builds a new
 * one, swapping values for extreme ones of the same kind; the same Random state gives the same
 * nonsense.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace SnowTown.Serving;

/// <summary>Answers that can be read, but make no sense.</summary>
public static class Nonsense
{
    static readonly string[] Texts = ["", "'; DROP TABLE state; --", "../../../etc/passwd", "{", "%s%n{0}", new('x', 70000)];

    public static JsonNode? Of(JsonNode? node, Random chance)
    {
        // One object, array or null in twelve is emptied with all that it holds.
        if (node is not JsonValue && chance.Next(12) == 0)
            return node switch { JsonObject => new JsonObject(), JsonArray => new JsonArray(), _ => null };
        // Each item of an array comes back zero, one or two times, so two items can become four.
        // Values kept as they are get cloned, since a node can't have two parents.
        return node switch
        {
            JsonObject members => new JsonObject(
                members.Select(member => KeyValuePair.Create(member.Key, Of(member.Value, chance)))),
            JsonArray items => new JsonArray(
                [.. items.SelectMany(item => Enumerable.Range(0, chance.Next(3)).Select(_ => Of(item, chance)))]),
            JsonValue value when chance.Next(3) == 0 => Of(value, chance),
            _ => node?.DeepClone(),
        };
    }

    static JsonNode? Of(JsonValue value, Random chance) => value.GetValueKind() switch
    {
        JsonValueKind.String when DateTime.TryParse((string?)value, out _) =>
            chance.Next(2) == 0 ? "9999-12-31T23:59:59" : "0001-01-01T00:00:00",
        JsonValueKind.String => Texts[chance.Next(Texts.Length)],
        JsonValueKind.Number => chance.Next(4) switch { 0 => -1, 1 => int.MaxValue, 2 => -int.MaxValue, _ => 0 },
        _ => chance.Next(2) == 0,
    };
}
