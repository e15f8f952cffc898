using System.Collections.Frozen;
using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace SnowTown.Data;

/// <summary>
/// A state's text as it lies in the file: the record with a check sum as its last member, so that a flipped bit isn't taken for
/// progress. Texts without one count as they stand: older games, servers and tools write them.
/// </summary>
static class SavedText
{
    const string Mark = ",\"seal\":\"";
    const int SealLength = 19;   // ,"seal":"0123abcd"}

    static readonly Lazy<FrozenDictionary<string, Type>> _kinds =
        new(() => ShippedDatabase.All<IStateData>().ToFrozenDictionary(state => state.GetStateName(), state => state.GetType()));

    static readonly Lazy<FrozenDictionary<string, Type>> _rows = new(() =>
        ShippedDatabase.All<IConfigData>().Select(row => (Table: row.GetTableName(), Type: row.GetType()))
            .Concat(ShippedDatabase.All<ISharedData>().Select(row => (Table: row.GetTableName(), Type: row.GetType())))
            .ToFrozenDictionary(row => row.Table, row => row.Type));

    static readonly Lazy<FrozenDictionary<string, Regex>> _passing = new(() =>
        ShippedDatabase.All<IStateData>().Where(state => state.GetPassingMembers().Count > 0)
            .ToFrozenDictionary(state => state.GetStateName(), state =>
                new Regex($"\"({string.Join('|', state.GetPassingMembers())})\":[^,}}]*")));

    /// <summary>Looks through all kinds of states, which the first save would have to do.</summary>
    public static void Prepare() => _ = _passing.Value;

    public static string Seal(string record) =>
        record.Length > 2 && record.EndsWith('}') ? $"{record[..^1]}{Mark}{Sum(record):x8}\"}}" : record;

    /// <summary>False when the text was changed since it was sealed; the record is what is left then.</summary>
    public static bool Open(string text, out string record)
    {
        record = text;
        if (text.Length <= SealLength || string.CompareOrdinal(text, text.Length - SealLength, Mark, 0, Mark.Length) != 0)
            return true;
        record = text[..^SealLength] + "}";
        return uint.TryParse(text.AsSpan(text.Length - 10, 8), NumberStyles.HexNumber, null, out var sum) && sum == Sum(record);
    }

    /// <summary>The record without its seal, whole or not.</summary>
    public static string Strip(string text) => Open(text, out var record) ? record : record;

    /// <summary>
    /// Whether the game could go on with this text. A seal vouches for it; only texts without one are tried out.
    /// </summary>
    public static bool IsWhole(string stateId, string text)
    {
        if (string.IsNullOrWhiteSpace(text) || !Open(text, out var record))
            return false;
        if (record.Length != text.Length)
            return true;
        try
        {
            if (_kinds.Value.TryGetValue(stateId, out var kind))
                SavedJson.Read(record, kind);
            else
                JsonDocument.Parse(record).Dispose();
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    /// <summary>What a server sent, written as the game itself would write it.</summary>
    /// <exception cref="JsonException">It is no such record.</exception>
    public static string Adopt(string stateId, string text) => _kinds.Value.TryGetValue(stateId, out var kind)
        ? SavedJson.Write(SavedJson.ReadForeign(text, kind))
        : throw new JsonException("the game knows no such state");

    /// <summary>The same for a row of a table that the server shares or the designers fill.</summary>
    /// <exception cref="JsonException">It is no such row.</exception>
    public static string AdoptRow(string table, string text) => _rows.Value.TryGetValue(table, out var kind)
        ? SavedJson.Write(SavedJson.ReadForeign(text, kind))
        : throw new JsonException("the game knows no such table");

    public static bool Knows(string stateOrTable) =>
        _kinds.Value.ContainsKey(stateOrTable) || _rows.Value.ContainsKey(stateOrTable);

    /// <summary>How far a whole game is, to compare it with another one.</summary>
    public static long GetReached(IReadOnlyDictionary<string, string> states) => states.Sum(state =>
        _kinds.Value.TryGetValue(state.Key, out var kind) && IsWhole(state.Key, state.Value)
            ? ((IStateData)SavedJson.Read(state.Value, kind)).GetReached()
            : 0);

    /// <summary>Whether both records tell the same progress.</summary>
    public static bool IsSameGame(string stateId, string one, string other) =>
        _passing.Value.TryGetValue(stateId, out var members)
            ? members.Replace(one, "") == members.Replace(other, "")
            : one == other;

    /// <summary>Each step keeps different sums apart, so a single changed letter always shows.</summary>
    static uint Sum(string record)
    {
        var sum = 2166136261;
        foreach (var letter in record)
            sum = (sum ^ letter) * 16777619;
        return sum;
    }
}
