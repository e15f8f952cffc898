using System.Text.Json;

namespace SnowTown.Data;

public sealed partial class GameDB
{
    readonly Dictionary<string, (string Data, SyncStatus Status)> _unsaved = [];   // by state name, for the next write-back
    readonly HashSet<string> _unread = [];   // states whose row holds something that the game couldn't read

    public TStateData? LoadState<TStateData>() where TStateData : class, IStateData, new()
    {
        var name = new TStateData().GetStateName();
        try
        {
            List<string> rows;
            lock (_dbAccessLock)
                rows = Opened.Read("SELECT state_data FROM state WHERE state_id = ?", row => row.Text(0), name);
            Trace($"GameDB Loaded state {name}: {rows.FirstOrDefault()}");
            if (rows.Count > 0)
                return SavedJson.Read<TStateData>(SavedText.Strip(rows[0]));
            Log.Error($"GameDB failed loading state: {name}: there is no such row");
        }
        catch (Exception e) when (e is SqliteFailure or JsonException)
        {
            _unread.Add(name);
            Log.Error($"GameDB failed loading state: {name}: {e.Message}");
        }
        return null;
    }

    public bool UpdateState(string stateId, string data) => SaveState(stateId, data, SyncStatus.Outdated);

    public bool SyncState(string stateId, string data)
    {
        try
        {
            return SaveState(stateId, SavedText.Adopt(stateId, data), SyncStatus.Updated);
        }
        catch (JsonException e)
        {
            Log.Error($"GameDB refuses {stateId} from the server: {e.Message}");
            return false;
        }
    }

    public bool SetStateDataAsOutdated()
    {
        var rows = ExecuteQueryWithLockCheck("UPDATE state SET state_sync=1 WHERE state_sync = 0");
        Log.Info("GameDB - set all updated states as outdated to force sync of all states");
        return rows >= 0;
    }

    bool SaveState(string stateId, string data, SyncStatus status)
    {
        lock (_dbAccessLock)
        {
            var rows = PutAside(stateId)
                ? ExecuteQueryWithLockCheck("UPDATE state SET state_data = ?, state_sync = ? WHERE state_id = ?",
                    SavedText.Seal(data), status, stateId)
                : -1;
            if (rows < 0)
                _unsaved[stateId] = (data, status);
            else
                _unsaved.Remove(stateId);
            if (rows > 0)
                _flush.Plan();
            return rows > 0;
        }
    }

    void SaveWhatIsLeft()
    {
        foreach (var (stateId, (data, status)) in _unsaved.ToArray())
        {
            if (SaveState(stateId, data, status))
                Log.Info($"GameDB saved {stateId}, which had failed before");
        }
    }

    /// <summary>What couldn't be read goes into a file of its own before the first save writes over it.</summary>
    bool PutAside(string stateId)
    {
        if (!_unread.Contains(stateId))
            return true;
        var texts = Read("SELECT state_data FROM state WHERE state_id = ?", row => row.Text(0), stateId);
        if (texts.Count == 0)
            return false;
        return DatabaseFiles.PutAside(dbFolder, stateId, texts[0]) && _unread.Remove(stateId);
    }
}
