/*
 * Loads and saves the designers' config rows and the shared items, which lie as JSON text in
 * tables with columns named after the table: {table}_data, {table}_id and, for shared items,
 * {table}_sync. Typed calls take the table name from the data class, the others from the caller.
 * Saving goes through Put, loading through Read and SavedJson. InitDB lists the shared tables, and
 * RegisterAndInitSharedState adds further ones.
 */
using System.Text.Json;

namespace SnowTown.Data;

public sealed partial class GameDB
{
    /// <summary>
    /// Joins the texts of the rows into one JSON array and parses that once: {"id":"a"} and
    /// {"id":"b"} become [{"id":"a"},{"id":"b"}], and no rows become []. One unreadable row
    /// therefore costs the whole table, and the result is empty.
    /// </summary>
    public List<TConfigData> LoadConfig<TConfigData>() where TConfigData : class, IConfigData, new()
    {
        var table = new TConfigData().GetTableName();
        var texts = Read($"SELECT {table}_data FROM {table}", row => row.Text(0));
        try
        {
            return SavedJson.Read<List<TConfigData>>($"[{string.Join(',', texts)}]");
        }
        catch (JsonException e)
        {
            Log.Error($"{typeof(TConfigData).FullName}:GameDB Loading config item failed by model exception:\nException message: {e.Message}");
            return [];
        }
    }

    public bool SaveConfig(string configTable, string configId, string configData)
    {
        // A table name can't be passed as a value for a ?, so it becomes part of the statement;
        // only an existing table with the right ending gets that far.
        if (!configTable.EndsWith("_config") || !TableExists(configTable))
        {
            Log.Warning($"GameDB - Skipping save of non existing config table: {configTable}");
            return false;
        }
        return Put($"INSERT INTO {configTable} ({configTable}_data, {configTable}_id) VALUES (?, ?)",
            $"UPDATE {configTable} SET {configTable}_data = ? WHERE {configTable}_id = ?", configData, configId);
    }

    public List<string> GetAllConfigTableNames() => GetAllTableNamesWithPostfix("_config");

    public List<string> GetAllStateTableNames() => GetAllTableNamesWithPostfix("_state");

    public bool RegisterAndInitSharedState(string tableName)
    {
        // InitDB has already listed the tables that GetAllStateTableNames finds, so false for
        // these means known, not failed.
        if (_listStateTables.Contains(tableName))
            return false;
        _listStateTables.Add(tableName);
        // Uploads left under way go out again, as InitDB arranges for the tables it lists itself.
        SetSyncStatus(tableName, SyncStatus.InProgress, SyncStatus.Outdated);
        return true;
    }

    public List<TSharedStateData> LoadSharedState<TSharedStateData>() where TSharedStateData : class, ISharedData, new()
    {
        var table = new TSharedStateData().GetTableName();
        var items = new List<TSharedStateData>();
        foreach (var text in Read($"SELECT {table}_data FROM {table}", row => row.Text(0)))
        {
            // Parsed one by one, unlike the configs, so that an unreadable item costs only itself.
            try
            {
                items.Add(SavedJson.Read<TSharedStateData>(text));
            }
            catch (JsonException e)
            {
                Log.Error($"GameDB Loading shared item of {table} failed by  exception:\nException message: {e.Message}");
                Trace($"Skipped item: {text}");
            }
        }
        return items;
    }

    /// <summary>
    /// The mark makes the item part of the next upload, while SyncSharedState stores it as one the
    /// server already has.
    /// </summary>
    public bool UpdateSharedState<TSharedStateData>(TSharedStateData shared) where TSharedStateData : class, ISharedData =>
        SaveSharedState(shared, SyncStatus.Outdated);

    public bool SyncSharedState<TSharedStateData>(TSharedStateData shared) where TSharedStateData : class, ISharedData =>
        SaveSharedState(shared, SyncStatus.Updated);

    /// <summary>Stores an item as the server sent it.</summary>
    public bool SaveSharedState(string shared, string sharedId, string sharedData) =>
        _listStateTables.Contains(shared) && TableExists(shared)
        && Put($"INSERT INTO {shared} ({shared}_data, {shared}_id) VALUES (?, ?)",
            $"UPDATE {shared} SET {shared}_data = ? WHERE {shared}_id = ?", sharedData, sharedId);

    public bool DeleteSharedState<TSharedStateData>(TSharedStateData shared) where TSharedStateData : class, ISharedData
    {
        var table = shared.GetTableName();
        return ExecuteQueryWithLockCheck($"DELETE FROM {table} WHERE {table}_id = ?", shared.GetId()) > 0;
    }

    public bool ClearSharedStateData<TSharedStateData>() where TSharedStateData : class, ISharedData, new()
    {
        var table = new TSharedStateData().GetTableName();
        var rows = ExecuteQueryWithLockCheck($"DELETE FROM {table}");
        Log.Info($"Clear shared table \"{table}\" - {rows} rows");
        // An empty table gives 0 rows and counts as cleared; only -1, a statement given up, is a
        // failure.
        return rows >= 0;
    }

    bool SaveSharedState<TSharedStateData>(TSharedStateData shared, SyncStatus status) where TSharedStateData : class, ISharedData
    {
        var table = shared.GetTableName();
        // Text and mark change in one statement, so a row never has the new text with the old
        // mark. Both statements take the text first and the id second, the order in which Put
        // passes them.
        return Put($"INSERT INTO {table} ({table}_data, {table}_id, {table}_sync) VALUES (?, ?, {(int)status})",
            $"UPDATE {table} SET {table}_data = ?, {table}_sync = {(int)status} WHERE {table}_id = ?",
            SavedJson.Write(shared), shared.GetId());
    }

    /// <summary>Changes the row, or makes it when there is none.</summary>
    bool Put(string insert, string update, string data, string id)
    {
        var rows = ExecuteQueryWithLockCheck(update, data, id);
        // 0 changed rows mean that the id isn't there yet, so the row is inserted. After -1 the
        // update was given up, and no insert is tried.
        return rows > 0 || (rows == 0 && ExecuteQueryWithLockCheck(insert, data, id) > 0);
    }

    /// <summary>
    /// In LIKE the underscore stands for any one character, so "%_state" needs something before
    /// "state". The table "state" itself stays out, and SetSyncStatus doesn't handle it twice.
    /// </summary>
    List<string> GetAllTableNamesWithPostfix(string postfix) =>
        Read($"SELECT tbl_name FROM sqlite_master WHERE type='table' AND tbl_name LIKE '%{postfix}'", row => row.Text(0));

    bool TableExists(string tableName) =>
        Read("SELECT name FROM sqlite_master WHERE type='table' AND name = ?", row => row.Text(0), tableName).Count > 0;
}
