/*
 * Fetches one row's JSON from the game's database and follows a dotted path into it. Member builds
 * on Read, which opens the file anew on each call; a missing row or member ends in a PlayFailure.
 */
using System.IO;
using System.Text.Json;
using SnowTown.Data;

namespace SnowTown.Playing;

/// <summary>Reads what the game has saved, as another program would: straight from the file.</summary>
static class SavedRows
{
    public static JsonElement Read(string table, string id)
    {
        // SQL can't take a table's name as a parameter, so it is pasted into the text and limited
        // to these letters; the id is bound.
        if (!table.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '_'))
            throw new PlayFailure($"'{table}' is no table's name");
        try
        {
            using var file = new SqliteFile(Path.Combine(Files.Saved, "DB", "game.db"), readOnly: true);
            var found = file.Read($"SELECT {table}_data FROM {table} WHERE {table}_id = ?", row => row.Text(0), id);
            return found is [{ } text, ..]
                ? JsonDocument.Parse(text).RootElement
                : throw new PlayFailure($"table '{table}' has no row '{id}'");
        }
        catch (SqliteFailure failure)
        {
            throw new PlayFailure($"row '{id}' of '{table}': {failure.Message}");
        }
    }

    /// <summary>A member's value as text; points lead into it.</summary>
    public static string Member(string table, string id, string member)
    {
        var at = Read(table, id);
        // With "cards.0.name" this takes a property, an index, then a property. A failed
        // TryGetProperty overwrites the element, so the message reads the row again.
        foreach (var part in member.Split('.'))
            if (at.ValueKind == JsonValueKind.Array && int.TryParse(part, out var index) && index < at.GetArrayLength())
                at = at[index];
            else if (at.ValueKind != JsonValueKind.Object || !at.TryGetProperty(part, out at))
                throw new PlayFailure($"'{id}' has no member '{part}': {Read(table, id)}");
        // Strings come without quotes, null as empty text, true as "True", objects and arrays as
        // JSON.
        return at.ToString();
    }
}
