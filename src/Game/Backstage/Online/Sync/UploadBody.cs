/*
 * Builds the JSON text of an upload by inserting stored rows raw into one object, after a trial
 * parse of each has sorted out the damaged ones.
 */
using System.IO;
using System.Text;
using System.Text.Json;
using SnowTown.Data;

namespace SnowTown.Backstage.Online.Sync;

/// <summary>Changed rows as the server reads them: each as it is stored, not as a text within a text.</summary>
static class UploadBody
{
    public static string Write(SyncUpdates updates)
    {
        using var bytes = new MemoryStream();
        // The writer has to be disposed before the bytes are read, since that flushes what it
        // still holds.
        using (var writer = new Utf8JsonWriter(bytes))
        {
            writer.WriteStartObject();
            writer.WriteStartObject("playerData");
            // Filtered before the name is written, as a name without a value would spoil the
            // object.
            foreach (var (name, data) in updates.playerData.Where(state => IsJson(state.Value)))
            {
                writer.WritePropertyName(name);
                writer.WriteRawValue(data);
            }
            writer.WriteEndObject();
            // Without list rows the member is missing altogether, while playerData is always
            // there: no changes give {"playerData":{}}.
            if (updates.listStateData.Count > 0)
                Write(writer, updates.listStateData);
            writer.WriteEndObject();
        }
        return Encoding.UTF8.GetString(bytes.ToArray());
    }

    static void Write(Utf8JsonWriter writer, Dictionary<string, List<string>> tables)
    {
        writer.WriteStartObject("listStateData");
        foreach (var (table, rows) in tables)
        {
            writer.WriteStartArray(table);
            // A table whose rows are all damaged still appears, with an empty array.
            foreach (var row in rows.Where(IsJson))
                writer.WriteRawValue(row);
            writer.WriteEndArray();
        }
        writer.WriteEndObject();
    }

    /// <summary>One damaged row must not keep all others from being sent.</summary>
    static bool IsJson(string text)
    {
        try
        {
            JsonDocument.Parse(text).Dispose();
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
