/*
 * Turns JSON text into a tree of DataElement nodes with System.Text.Json. Parse opens a document,
 * and Read goes down it recursively, with ReadObject for objects.
 */
using System.Text.Json;

namespace SnowTown.Foundation.Json;

public interface IJsonParser
{
    DataElement Parse(string json);
}

/// <summary>A null stays a member of an object and is left out of an array. Malformed text throws.</summary>
sealed class TokenJsonParser : IJsonParser
{
    static readonly JsonDocumentOptions Options = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
    };

    public DataElement Parse(string json)
    {
        if (string.IsNullOrWhiteSpace(json))
            return DataElement.Null;
        // The tree is complete before the document is disposed, because DataArray's constructor
        // runs through its lazy sequence at once.
        using var document = JsonDocument.Parse(json, Options);
        return Read(document.RootElement) ?? DataElement.Null;
    }

    /// <summary>
    /// 3 is held as a long; 3.5, or a whole number too large for long, as a double.
    /// </summary>
    static DataElement? Read(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => ReadObject(element),
        JsonValueKind.Array => new DataArray(element.EnumerateArray().Select(Read)),
        JsonValueKind.String => element.GetString(),
        JsonValueKind.Number => element.TryGetInt64(out var whole) ? (DataElement)whole : element.GetDouble(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => null,
    };

    static DataObject ReadObject(JsonElement element)
    {
        var result = new DataObject();
        // Assigning through the indexer lets the last of two equal names win, where Add would
        // throw.
        foreach (var member in element.EnumerateObject())
            result[member.Name] = Read(member.Value);
        return result;
    }
}
