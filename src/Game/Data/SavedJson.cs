using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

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
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepUnknownMembers } },
    };

    /// <summary>
    /// Servers may write 43.0 or "43" where a whole number belongs, 43 where a text does, and null for what is empty.
    /// </summary>
    static readonly JsonSerializerOptions ForeignOptions = new(Options)
    {
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals | JsonNumberHandling.AllowReadingFromString,
        Converters = { new WholeNumbers(), new Texts() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepDefaultsForNull, KeepUnknownMembers } },
    };

    static readonly JsonSerializerOptions ReadableOptions = new(Options) { WriteIndented = true };

    static readonly JsonSerializerOptions StrictOptions = new(Options)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver(),
    };

    public static string Write(object record, bool prettyPrint = false) =>
        JsonSerializer.Serialize(record, record.GetType(), prettyPrint ? ReadableOptions : Options);

    /// <summary>An empty text reads as a record with its default values.</summary>
    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string? text) => (T)Read(text, typeof(T));

    public static object Read(string? text, Type type) => Read(string.IsNullOrWhiteSpace(text) ? "{}" : text, type, Options);

    /// <summary>
    /// Another version of the game may have changed the kind of a member; all others still count. None when the text is no
    /// object at all.
    /// </summary>
    public static T? ReadWhatFits<T>(string text) where T : class
    {
        if (TryRead<JsonObject>(text) is not { } record)
            return null;
        foreach (var (name, value) in record.ToList())
            if (TryRead<T>(new JsonObject { [name] = value?.DeepClone() }.ToJsonString()) == null)
                record.Remove(name);
        return TryRead<T>(record.ToJsonString());
    }

    static T? TryRead<T>(string text) where T : class
    {
        try
        {
            return Read<T>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>What a server sent may be written a little differently. An empty text is no record then.</summary>
    public static object ReadForeign(string text, Type type) => WithoutGaps(Read(text, type, ForeignOptions));

    static object Read(string text, Type type, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize(text, type, options)
        ?? throw new JsonException($"Nothing but null where a {type.Name} belongs");

    /// <summary>For what people write by hand: a member that the record lacks is a mistake.</summary>
    public static object ReadStrictly(JsonElement element, Type type) => element.Deserialize(type, StrictOptions)!;

    /// <summary>The first use of each kind of record costs some milliseconds; another thread may spend them ahead.</summary>
    public static void Prepare(IEnumerable<object> others)
    {
        foreach (var record in ShippedDatabase.All<IStateData>())
            Copy(record);
        foreach (var record in ShippedDatabase.All<IConfigData>())
            Copy(record);
        foreach (var record in others)
            Copy(record);
        SavedText.Prepare();
    }

    /// <summary>A copy that shares nothing with the record.</summary>
    public static T Copy<T>(T record) where T : notnull
    {
        var type = record.GetType();
        return (T)JsonSerializer.Deserialize(JsonSerializer.SerializeToUtf8Bytes(record, type, Options), type, Options)!;
    }

    /// <summary>A newer game may have saved more than this one knows. It stays with its record and is written back.</summary>
    static void KeepUnknownMembers(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object || type.Type.IsValueType || type.Properties.Any(p => p.IsExtensionData))
            return;
        var rest = type.CreateJsonPropertyInfo(typeof(Dictionary<string, JsonElement>), "members of a newer game");
        rest.IsExtensionData = true;
        rest.Get = record => Unknown.TryGetValue(record, out var members) ? members : null;
        rest.Set = (record, members) => Unknown.AddOrUpdate(record, (Dictionary<string, JsonElement>)members!);
        type.Properties.Add(rest);
    }

    static readonly ConditionalWeakTable<object, Dictionary<string, JsonElement>> Unknown = [];

    static void KeepDefaultsForNull(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (member.Set is { } set)
                member.Set = (record, value) => { if (value != null) set(record, WithoutGaps(value)); };
        }
    }

    static object WithoutGaps(object record)
    {
        if (record is IList { IsFixedSize: false } list)
        {
            for (var i = list.Count - 1; i >= 0; i--)
                if (list[i] == null)
                    list.RemoveAt(i);
        }
        return record;
    }

    sealed class WholeNumbers : JsonConverter<int>
    {
        public override int Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var number = reader.TokenType == JsonTokenType.String
                ? double.TryParse(reader.GetString(), CultureInfo.InvariantCulture, out var read) ? read : double.NaN
                : reader.GetDouble();
            return number == Math.Floor(number) && Math.Abs(number) <= int.MaxValue
                ? (int)number
                : throw new JsonException("no whole number");
        }

        public override void Write(Utf8JsonWriter writer, int value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(value);
    }

    sealed class Texts : JsonConverter<string>
    {
        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.Number ? Encoding.UTF8.GetString(reader.ValueSpan) : reader.GetString();

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value);

        public override string ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.GetString()!;

        public override void WriteAsPropertyName(Utf8JsonWriter writer, string value, JsonSerializerOptions options) =>
            writer.WritePropertyName(value);
    }
}
