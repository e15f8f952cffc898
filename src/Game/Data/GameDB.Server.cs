using System.Globalization;
using System.IO;
using System.Text;

namespace SnowTown.Data;

/// <summary>What a server sent, written as the game itself would write it.</summary>
public sealed class ServerRows
{
    public readonly Dictionary<string, string> Info = [];     // by key of sync_info
    public readonly Dictionary<string, string> States = [];   // by name
    public readonly List<(string Table, string Id, string Data)> Configs = [], Shared = [];

    /// <summary>The states take the place of those that still wait to be sent.</summary>
    public bool ReplacesUnsent { get; set; }

    /// <summary>The server has answered an upload, so it knows what was sent.</summary>
    public bool IsReceipt { get; init; }
}

public sealed partial class GameDB
{
    public long SavesAtOpening { get; private set; }

    public long SavesHere =>
        long.TryParse(LoadSyncInfo(SyncStateData.SavesHere), CultureInfo.InvariantCulture, out var saves) ? saves : 0;

    public bool Store(ServerRows rows)
    {
        lock (_dbAccessLock)
        {
            if (!rows.States.Keys.All(PutAside))
                return false;
            var stored = Attempt("Storing what the server sent", file =>
            {
                file.Together(() => Write(file, rows));
                return 1;
            });
            if (stored < 0)
                return false;
            if (rows.ReplacesUnsent)
                _unsaved.Clear();
            _flush.Plan();
            return true;
        }
    }

    void Write(SqliteFile file, ServerRows rows)
    {
        foreach (var (key, value) in rows.Info)
            file.Run("UPDATE sync_info SET sync_info_value = ? WHERE sync_info_key = ?", value, key);
        foreach (var (table, id, data) in rows.Configs.Where(row => row.Table.EndsWith("_config") && TableExists(row.Table)))
            WriteConfig(file, table, id, data);
        foreach (var (table, id, data) in rows.Shared.Where(row => _listStateTables.Contains(row.Table)))
            WriteShared(file, table, id, data, rows.IsReceipt ? "1" : "1, 2");
        var unlessUnsent = rows.ReplacesUnsent ? "" : " AND state_sync NOT IN (1, 2)";
        foreach (var (name, data) in rows.States.Where(state => rows.ReplacesUnsent || !_unsaved.ContainsKey(state.Key)))
            file.Run($"UPDATE state SET state_data = ?, state_sync = 0 WHERE state_id = ?{unlessUnsent}",
                SavedText.Seal(data), name);
    }

    /// <summary>A changed row keeps its place: among equals the table's order counts.</summary>
    static void WriteConfig(SqliteFile file, string table, string id, string data)
    {
        if (file.Run($"UPDATE {table} SET {table}_data = ? WHERE {table}_id = ?", data, id) == 0)
            file.Run($"INSERT INTO {table} ({table}_data, {table}_id) VALUES (?, ?)", data, id);
    }

    /// <summary>An item that still waits to be sent stays as it is here.</summary>
    static void WriteShared(SqliteFile file, string table, string id, string data, string unsent)
    {
        file.Run($"UPDATE {table} SET {table}_data = ? WHERE {table}_id = ? AND {table}_sync NOT IN ({unsent})", data, id);
        file.Run($"INSERT OR IGNORE INTO {table} ({table}_id, {table}_data) VALUES (?, ?)", id, data);
    }

    public Dictionary<string, string> GetStates() =>
        Read("SELECT state_id, state_data FROM state", row => (row.Text(0), SavedText.Strip(row.Text(1)))).ToDictionary();

    public bool PutStatesAside(IReadOnlyDictionary<string, string> states)
    {
        var path = DatabaseFiles.FreeName(Path.Combine(dbFolder, "apart.json"));
        if (!Files.Write(path, Encoding.UTF8.GetBytes(SavedJson.Write(states))))
            return false;
        Log.Warning($"GameDB put {states.Count} states aside, since others take their place: {path}");
        return true;
    }

    /// <summary>Only what changes something counts: models also save what they have just read.</summary>
    static void CountSave(SqliteFile file, string stateId, string data)
    {
        var saved = file.Read("SELECT state_data FROM state WHERE state_id = ?", row => SavedText.Strip(row.Text(0)), stateId);
        if (saved.Count > 0 && !SavedText.IsSameGame(stateId, saved[0], data))
            file.Run("UPDATE sync_info SET sync_info_value = sync_info_value + 1 WHERE sync_info_key = ?",
                SyncStateData.SavesHere);
    }
}
