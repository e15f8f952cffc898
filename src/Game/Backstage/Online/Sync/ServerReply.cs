using System.Text.Json;
using SnowTown.Data;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Online.Sync;

/// <summary>An answer of the server, read and checked to its end before anything of it is stored.</summary>
sealed class ServerReply
{
    const int LongestInLog = 200;

    /// <summary>
    /// Each later request has them in its address. One that no server takes would keep the game from ever sending again.
    /// </summary>
    const int LongestDate = 100;

    const string TablesDate = "lastConfigUpdate";
    static readonly string[] Dates = ["lastStateUpdate", TablesDate, "lastSharedStateUpdate", "createdDate"];

    readonly JsonElement _root;

    /// <param name="isReceipt">It answers an upload: such an answer brings neither states nor tables.</param>
    /// <exception cref="JsonException">It can't be read.</exception>
    public ServerReply(string response, bool isReceipt)
    {
        using var document = JsonDocument.Parse(response);
        _root = document.RootElement;
        if (_root.ValueKind != JsonValueKind.Object)
            throw new JsonException("The answer is no object");
        Rows = new() { IsReceipt = isReceipt };
        MaxProgress = Member("maxProgress") is { } progress ? Read(progress, value => value.GetInt32()) : null;
        RunFullSync = Member("runFullSync")?.ValueKind == JsonValueKind.True;
        ServerTime = Text(isReceipt ? "serverTime" : TablesDate);
        if (!isReceipt)
        {
            ReadTables("gameData", Rows.Configs, isBlobAllowed: true);
            ReadTables("sharedData", Rows.Shared);
            ReadStates();
        }
        ReadTables("listStateData", Rows.Shared);
        if (IsWhole)
            ReadDates();
    }

    public ServerRows Rows { get; }
    public int? MaxProgress { get; }
    public bool RunFullSync { get; }
    public string? ServerTime { get; }

    /// <summary>
    /// False when something had to be left out. Then the dates stay as they were, and the next download brings it again.
    /// </summary>
    public bool IsWhole { get; private set; } = true;

    /// <summary>None: no copy of this game has ever sent anything, or nothing since the last download.</summary>
    public SyncStateData? History =>
        Rows.States.TryGetValue(SyncStateData.Name, out var text) ? SavedJson.Read<SyncStateData>(text) : null;

    /// <summary>Without tables their date stays, too: what is new in them has yet to be fetched.</summary>
    void ReadDates()
    {
        foreach (var key in Dates.Where(key => key != TablesDate || !Rows.IsReceipt))
        {
            if (Text(key) is not { Length: <= LongestDate } date)
                continue;
            Log.Info($"Got {key}:{date}");
            Rows.Info[key] = date;
        }
    }

    void ReadTables(string member, List<(string, string, string)> rows, bool isBlobAllowed = false)
    {
        if (Member(member) is not { ValueKind: JsonValueKind.Object } tables)
            return;
        foreach (var table in tables.EnumerateObject().Where(table => SavedText.Knows(table.Name)))
        {
            if (table.Value.ValueKind != JsonValueKind.Array)
                continue;
            foreach (var row in table.Value.EnumerateArray())
            {
                Take($"{member}: table={table.Name}", () =>
                {
                    var id = row.GetProperty("id").ToString();
                    var data = isBlobAllowed ? Unpacked(row) : row;
                    rows.Add((table.Name, id, SavedText.AdoptRow(table.Name, data.GetRawText())));
                    return $"id={id}";
                });
            }
        }
    }

    void ReadStates()
    {
        if (Member("playerData") is not { ValueKind: JsonValueKind.Object } states)
            return;
        foreach (var state in states.EnumerateObject().Where(state => SavedText.Knows(state.Name)))
        {
            Take($"playerData: {state.Name}", () =>
            {
                var data = Unpacked(state.Value);
                if (data.GetPropertyCount() > 0)
                    Rows.States[state.Name] = SavedText.Adopt(state.Name, data.GetRawText());
                return data.GetRawText();
            });
        }
    }

    /// <summary>What this game can't read is left out; what it doesn't know at all belongs to a newer one.</summary>
    void Take(string what, Func<string> read)
    {
        try
        {
            Log.Info($"Got {what} {read().SSubstring(LongestInLog)}");
        }
        catch (Exception error) when (
            error is JsonException or FormatException or InvalidOperationException or KeyNotFoundException)
        {
            IsWhole = false;
            Log.Warning($"ModelSync leaves out {what}: {error.Message}");
        }
    }

    /// <summary>An object may come packed: its JSON in Base64 as the member "data".</summary>
    static JsonElement Unpacked(JsonElement item)
    {
        const int fewMembers = 4;
        return item.ValueKind == JsonValueKind.Object && item.EnumerateObject().Count() < fewMembers
            && item.TryGetProperty("data", out var data) && data.ValueKind == JsonValueKind.String
            ? JsonElement.Parse(data.GetBytesFromBase64())
            : item;
    }

    static T Read<T>(JsonElement element, Func<JsonElement, T> read)
    {
        try
        {
            return read(element);
        }
        catch (Exception error) when (error is FormatException or InvalidOperationException)
        {
            throw new JsonException(error.Message);
        }
    }

    string? Text(string key) => Member(key) is { ValueKind: not JsonValueKind.Null } value ? value.ToString() : null;

    JsonElement? Member(string key) => _root.TryGetProperty(key, out var value) ? value : null;
}
