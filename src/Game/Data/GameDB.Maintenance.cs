/*
 * Lists, changes and deletes single rows of tables that the caller names. Column names are derived
 * from the table's, so "state" has state_id, state_data and state_sync. A table name becomes part
 * of the statement, which runs only after TableExists has found it, while ids and data are passed
 * as values. The row count of a statement decides the result: above zero is success, zero means
 * that no row matched, and below zero that the statement failed.
 */
using SnowTown.Foundation.Logging;

namespace SnowTown.Data;

/// <summary>A row of table <c>state</c> as it stands in the file.</summary>
public sealed class StateRawData(string id)
{
    /// <summary>Under which the row is found, also when it is to get another id.</summary>
    public string OriginalId { get; } = id;
    /// <summary>
    /// May be changed to rename the row: saving looks for OriginalId and writes this one in its
    /// place.
    /// </summary>
    public string ID { get; set; } = id;
    public string RawData { get; set; } = "{}";
    public SyncStatus Sync { get; set; } = SyncStatus.Updated;

    public static string GetTableName() => "state";
    /// <summary>
    /// The copy takes the current ID as its OriginalId. If "a" was renamed to "b", the copy looks
    /// for row "b".
    /// </summary>
    public StateRawData Clone() => new(ID) { RawData = RawData, Sync = Sync };
}

// For tools that look after a file. What deletes works in developer builds only.
public sealed partial class GameDB
{
    public bool DeleteConfig(string configTable, string configId)
    {
        Debugger.Assert(App.IsDeveloper, "DeleteConfig can only be used in Kiln Editor");
        return DeleteRows(configTable, $"DELETE FROM {configTable} WHERE {configTable}_id = ?",
            $"GameDB Delete failed ({configId}), config already deleted or did not exist", configId);
    }

    public bool DeleteAllConfigs(string configTable)
    {
        Debugger.Assert(App.IsDeveloper, "DeleteAllConfigs can only be used in Kiln Editor");
        return DeleteRows(configTable, $"DELETE FROM {configTable}", "GameDB Delete failed, table already empty");
    }

    public bool DeleteStateRawData(string stateTable, string stateId) => DeleteConfig(stateTable, stateId);
    public bool DeleteAllStateRawDatas(string stateTable) => DeleteAllConfigs(stateTable);

    /// <summary>
    /// Shows the file alone, without newer states that still wait in _unsaved. A sync cell that
    /// holds no integer counts as Updated.
    /// </summary>
    public List<StateRawData> LoadStateRawData() => Read(
        "SELECT state_id, state_data, state_sync FROM state",
        row => new StateRawData(row.Text(0))
        {
            RawData = SavedText.Strip(row.Text(1)),
            Sync = row.IsInteger(2) ? (SyncStatus)row.Int(2) : SyncStatus.Updated,
        });

    /// <summary>Adds the row when there is none of that id.</summary>
    public bool SaveStateRawData(string stateTable, StateRawData stateRawData)
    {
        if (!TableExists(stateTable))
        {
            Log.Warning($"GameDB - Skipping save of non existing state table: {stateTable}");
            return false;
        }
        var (id, data, sync) = (stateRawData.ID, stateRawData.RawData, stateRawData.Sync);
        // Looks for the old id and sets the new one in the same statement, so a rename leaves no
        // second row behind.
        var rows = ExecuteQueryWithLockCheck(
            $"UPDATE {stateTable} SET {stateTable}_id = ?, {stateTable}_data = ?, {stateTable}_sync = ? WHERE {stateTable}_id = ?",
            id, data, sync, stateRawData.OriginalId);
        // Only a count of exactly 0 leads to the insert. After a failure, which is below zero,
        // nothing more is tried and the result is false.
        return rows > 0 || (rows == 0 && ExecuteQueryWithLockCheck(
            $"INSERT INTO {stateTable} ({stateTable}_id, {stateTable}_data, {stateTable}_sync) VALUES (?, ?, ?)", id, data,
                sync) > 0);
    }

    /// <summary>
    /// True only if at least one row went. The caller's message is logged for zero rows; a failed
    /// statement gives false without it.
    /// </summary>
    bool DeleteRows(string table, string statement, string nothingDeleted, params ReadOnlySpan<object> values)
    {
        if (!TableExists(table))
        {
            Log.Warning($"GameDB - Skipping delete from non existing config table: {table}");
            return false;
        }
        var rows = ExecuteQueryWithLockCheck(statement, values);
        if (rows == 0)
            Log.Info(nothingDeleted);
        return rows > 0;
    }
}
