/*
 * Moves rows through the sync marks that decide what goes to the server, and reads and writes the
 * values in sync_info. GetOutdatedData collects the marked rows for an upload and marks them as
 * under way; SetSyncStatus moves whole groups of rows from one mark to another. The "state" table
 * is handled apart from the tables in _listStateTables.
 */
namespace SnowTown.Data;

public sealed partial class GameDB
{
    public string LoadSyncInfo(string key)
    {
        var values = Read("SELECT sync_info_value FROM sync_info WHERE sync_info_key = ?", row => row.Text(0), key);
        if (values.Count > 0)
            return values[0];
        Log.Error($"Missing key in sync_info table :{key}");
        return "";
    }

    public bool SaveSyncInfo(string key, string value) =>
        ExecuteQueryWithLockCheck("UPDATE sync_info SET sync_info_value = ? WHERE sync_info_key = ?", value, key) > 0;

    public int SetSyncStatus(SyncStatus oldStatus, SyncStatus newStatus)
    {
        var rows = SetSyncStatus("state", oldStatus, newStatus);
        foreach (var table in _listStateTables)
            rows += SetSyncStatus(table, oldStatus, newStatus);
        return rows;
    }

    public SyncUpdates GetOutdatedData()
    {
        var updates = new SyncUpdates();
        // Reading and marking share one lock: a row saved by another thread in between would be
        // marked as under way though its new text wasn't read. The calls inside take the same lock
        // again, which a thread may do.
        lock (_dbAccessLock)
        {
            GetOutdatedData(updates.playerData);
            foreach (var table in _listStateTables)
            {
                var texts = Read($"SELECT {table}_data FROM {table} WHERE {table}_sync=1", row => row.Text(0));
                if (texts.Count == 0)
                    continue;
                updates.listStateData[table] = texts;
                SetSyncStatus(table, SyncStatus.Outdated, SyncStatus.InProgress);
            }
        }
        return updates;
    }

    public int GetOutdatedData(Dictionary<string, string> outdated)
    {
        lock (_dbAccessLock)
        {
            var rows = Read("SELECT state_id, state_data FROM state WHERE state_sync=1", row =>
                (row.Text(0), SavedText.Strip(row.Text(1))));
            foreach (var (id, data) in rows)
                outdated[id] = data;
            return rows.Count == 0 ? 0 : SetSyncStatus("state", SyncStatus.Outdated, SyncStatus.InProgress);
        }
    }

    /// <summary>
    /// A statement that was given up returns -1, which counts as 0 here, so that it can't lower the
    /// sum over the tables.
    /// </summary>
    int SetSyncStatus(string table, SyncStatus oldStatus, SyncStatus newStatus) => Math.Max(0,
        ExecuteQueryWithLockCheck($"UPDATE {table} SET {table}_sync={(int)newStatus} WHERE {table}_sync = {(int)oldStatus}"));
}
