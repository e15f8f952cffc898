/*
 * Loads and saves the game's states as text in the rows of table state. UpdateState and SyncState
 * lead to SaveState, which writes at once or, while Together runs, collects the states for one
 * common write. SaveStates keeps what failed in _unsaved, where NewestText looks before it asks
 * the file and from where SaveWhatIsLeft tries again. A state whose text couldn't be parsed is
 * marked in _unread, and its row must be copied to a file before a save may replace it.
 */
using System.Text.Json;

namespace SnowTown.Data;

public sealed partial class GameDB
{
    readonly Dictionary<string, (string Data, SyncStatus Status)> _unsaved = [];   // by state name, for the next write-back
    readonly HashSet<string> _unread = [];   // states whose row holds something that the game couldn't read
    /// <summary>
    /// Null except while Together runs. Of several saves of one state the last one counts.
    /// NewestText doesn't look here, so a load in the meantime gets the earlier text.
    /// </summary>
    Dictionary<string, (string Data, SyncStatus Status)>? _together;   // what is to be saved in one step

    public TStateData? LoadState<TStateData>() where TStateData : class, IStateData, new()
    {
        var name = new TStateData().GetStateName();
        var text = NewestText(name);
        Trace($"GameDB Loaded state {name}: {text}");
        if (text == null)
        {
            Log.Error($"GameDB failed loading state: {name}: there is no such row");
            return null;
        }
        try
        {
            return SavedJson.Read<TStateData>(text);
        }
        catch (JsonException e)
        {
            // Marked before the partly read state is handed out, since the model may soon save it
            // over the full text in the row.
            _unread.Add(name);
            Log.Error($"GameDB failed loading state: {name}: {e.Message}");
            return SavedJson.ReadWhatFits<TStateData>(text);
        }
    }

    /// <summary>What couldn't be saved yet is newer than the file.</summary>
    string? NewestText(string stateId)
    {
        lock (_dbAccessLock)
            return _unsaved.TryGetValue(stateId, out var left)
                ? left.Data
                : Read("SELECT state_data FROM state WHERE state_id = ?", row => SavedText.Strip(row.Text(0)), stateId)
                .FirstOrDefault();
    }

    public bool UpdateState(string stateId, string data) => SaveState(stateId, data, SyncStatus.Outdated);

    public bool SyncState(string stateId, string data)
    {
        try
        {
            // Adopt may throw on bad JSON, and then nothing has been saved yet. As Updated, the
            // state doesn't count as a save made here.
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
        // Rows with any other sync value keep it. No matching row is still a success; only a
        // failure is below zero.
        var rows = ExecuteQueryWithLockCheck("UPDATE state SET state_sync=1 WHERE state_sync = 0");
        Log.Info("GameDB - set all updated states as outdated to force sync of all states");
        return rows >= 0;
    }

    public void Together(Action change)
    {
        if (_together != null)
        {
            change();   // a part of something larger
            return;
        }
        // The local variable holds on to the batch, because the field is cleared before the batch
        // is used. Whatever is saved after that goes its normal way and not into a finished batch.
        var states = _together = [];
        try
        {
            change();
        }
        catch
        {
            _together = null;
            // Nothing of the batch was written, but the models may already hold the changes, so
            // they are told to read these states again.
            StatesReplaced?.Invoke(states.Keys);
            throw;
        }
        _together = null;
        // A failure isn't reported to the caller; the states then wait in _unsaved.
        SaveStates(states);
    }

    bool SaveState(string stateId, string data, SyncStatus status)
    {
        if (_together == null)
            return SaveStates(new() { [stateId] = (data, status) });
        // True means only that the state was collected. Whether it can be written shows after the
        // outermost change.
        _together[stateId] = (data, status);
        return true;
    }

    /// <summary>All of them or none.</summary>
    bool SaveStates(Dictionary<string, (string Data, SyncStatus Status)> states)
    {
        lock (_dbAccessLock)
        {
            // A single state that can't be put aside stops the whole batch, and -1 makes that look
            // like a failed write.
            var rows = states.Keys.All(PutAside) ? WriteStates(states) : -1;
            foreach (var (stateId, state) in states)
            {
                // Success has to remove an older failed text, or NewestText would go on preferring
                // it to the newer row.
                if (rows < 0)
                    _unsaved[stateId] = state;
                else
                    _unsaved.Remove(stateId);
            }
            if (rows > 0)
                _flush.Plan();
            // A state without a row adds nothing to the count: with 3 states and 2 rows the result
            // is false, although both rows were written and nothing is kept for later.
            return rows == states.Count;
        }
    }

    int WriteStates(Dictionary<string, (string Data, SyncStatus Status)> states) => Attempt("Saving states", file =>
    {
        var rows = 0;
        file.Together(() =>
        {
            foreach (var (stateId, (data, status)) in states)
            {
                // Must come before the update, since CountSave compares the new text with the one
                // still in the row. The sync state itself and states from the server aren't
                // counted.
                if (status == SyncStatus.Outdated && stateId != SyncStateData.Name)
                    CountSave(file, stateId, data);
                rows += file.Run("UPDATE state SET state_data = ?, state_sync = ? WHERE state_id = ?",
                    SavedText.Seal(data), status, stateId);
            }
        });
        return rows;
    });

    void SaveWhatIsLeft()
    {
        if (_unsaved.Count == 0)
            return;
        // A copy, because SaveStates takes entries out of _unsaved while it goes through the
        // batch.
        var left = _unsaved.ToDictionary();
        if (SaveStates(left))
            Log.Info($"GameDB saved {string.Join(", ", left.Keys)}, which had failed before");
        else
            // one of them may hold up the others
            left.ToList().ForEach(state => SaveStates(new() { [state.Key] = state.Value }));
    }

    /// <summary>What couldn't be read goes into a file of its own before the first save writes over it.</summary>
    bool PutAside(string stateId)
    {
        if (!_unread.Contains(stateId))
            return true;
        // Read without Strip, so the copy holds the text just as it lies in the row.
        var texts = Read("SELECT state_data FROM state WHERE state_id = ?", row => row.Text(0), stateId);
        // Without a text to copy the save is refused, and SaveStates keeps the new state in
        // _unsaved.
        if (texts.Count == 0)
            return false;
        // The mark goes only once the copy is written. Until then each save of this state is
        // refused and the row stays as it is; afterwards no second copy is made.
        return DatabaseFiles.PutAside(dbFolder, stateId, texts[0]) && _unread.Remove(stateId);
    }
}
