using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using SnowTown.Kit.Holders;

namespace SnowTown.Data;

/// <summary>How records are written: public fields and properties by their exact names, enumerations as numbers.</summary>
public static class SavedJson
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    static readonly JsonSerializerOptions ReadableOptions = new(Options) { WriteIndented = true };

    static readonly JsonSerializerOptions StrictOptions = new(Options)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    public static string Write(object record, bool prettyPrint = false) =>
        JsonSerializer.Serialize(record, record.GetType(), prettyPrint ? ReadableOptions : Options);

    /// <summary>An empty text reads as a record with its default values.</summary>
    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string? text) =>
        JsonSerializer.Deserialize<T>(string.IsNullOrWhiteSpace(text) ? "{}" : text, Options)
        ?? throw new JsonException($"Nothing but null where a {typeof(T).Name} belongs");

    /// <summary>For what people write by hand: a member that the record lacks is a mistake.</summary>
    public static object ReadStrictly(JsonElement element, Type type) => element.Deserialize(type, StrictOptions)!;

    /// <summary>The first use of each kind of record costs some milliseconds; another thread may spend them ahead.</summary>
    public static void Prepare()
    {
        foreach (var record in ShippedDatabase.All<IStateData>())
            Copy(record);
        foreach (var record in ShippedDatabase.All<IConfigData>())
            Copy(record);
        foreach (var holder in ShippedDatabase.All<LumoHolderBase>())
            Copy(holder);
    }

    /// <summary>A copy that shares nothing with the record.</summary>
    public static T Copy<T>(T record) where T : notnull
    {
        var type = record.GetType();
        return (T)JsonSerializer.Deserialize(JsonSerializer.SerializeToUtf8Bytes(record, type, Options), type, Options)!;
    }
}
