using System.Diagnostics.CodeAnalysis;
using System.IO;

namespace SnowTown.Data;

/// <summary>
/// The player's progress and the designers' tables, in one SQLite file. A save is written at once into a log beside the
/// file; <see cref="WriteBack"/> moves that log into the file when nobody sees it.
/// </summary>
public sealed partial class GameDB(string saved, string shipped) : IGameDB
{
    const string _dbName = "game.db";

    /// <summary>How often a statement is tried; a locked file is mostly free again after some milliseconds.</summary>
    const int Tries = 3;

    readonly object _dbAccessLock = new();
    readonly List<string> _listStateTables = [];
    readonly string dbFolder = Path.Combine(saved, "DB");
    readonly string dbPath = Path.Combine(saved, "DB", _dbName);
    readonly string dbStreamingAsset = Path.Combine(shipped, "DB", _dbName);
    readonly DiskFlush _flush = new(Path.Combine(saved, "DB", _dbName + "-wal"));
    SqliteFile? _file;
    bool _isCopy;       // the real file can't be used, so nothing can be saved
    string? _refusal;   // and why, as the log says already

    public GameDB() : this(Files.Saved, Files.Shipped)
    {
    }

    /// <summary>Take the shipped file's tables at every start, whatever its version; the player's states stay.</summary>
    public bool forceReset { get; init; }

    /// <summary>Write every query into the log.</summary>
    public bool debugQueries { get; init; }

    public void InitDB()
    {
        lock (_dbAccessLock)
        {
            Open();
            _listStateTables.Clear();
            _listStateTables.AddRange(GetAllStateTableNames());
        }
        SetSyncStatus(SyncStatus.InProgress, SyncStatus.Outdated);   // nobody confirmed them before the game ended
        SavesAtOpening = SavesHere;
    }

    public bool CanSave => !_isCopy && _unsaved.Count == 0;

    public event Action<IReadOnlyCollection<string>>? StatesReplaced;

    public void WriteBack()
    {
        lock (_dbAccessLock)
        {
            if (_isCopy && !TakeUpPlayersFile())
                return;
            if (Opened.HasMoved)
                PutBack(Opened);
            SaveWhatIsLeft();
            ExecuteQueryWithLockCheck("PRAGMA wal_checkpoint(TRUNCATE)");
        }
    }

    public void Terminate()
    {
        Log.Info("GameDB.Terminate()");
        lock (_dbAccessLock)
        {
            if (_file == null)
                return;
            WriteBack();
            if (!_isCopy && _unread.Count == 0)
                new DatabaseBackups(dbFolder).Add(_file);
            Close();
        }
    }

    [MemberNotNull(nameof(_file))]
    void Open()
    {
        Close();
        _file = TryOpen(out _);
        _isCopy = _file == null;
        _file ??= PlayersFiles.OpenCopy();
    }

    DatabaseFiles PlayersFiles => new(dbFolder, dbPath, dbStreamingAsset);

    SqliteFile? TryOpen(out Dictionary<string, string> states)
    {
        try
        {
            var file = PlayersFiles.Open(forceReset, out states);
            _refusal = null;
            return file;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (_refusal != e.Message)
                Log.Error($"GameDB can't use {dbPath}, so nothing is saved until it can: {e.Message}");
            _refusal = e.Message;
            states = [];
            return null;
        }
    }

    /// <summary>
    /// Goes on with the real file as soon as that can be used. What was played since then is saved into it only if it was
    /// played on top of what the file holds, else put aside: older progress never covers newer.
    /// </summary>
    bool TakeUpPlayersFile()
    {
        if (TryOpen(out var states) is not { } file)
            return false;
        var holdsSame = HoldsWhatIsShown(states);
        if (!holdsSame && _unsaved.Count > 0
            && !PutStatesAside(_unsaved.ToDictionary(state => state.Key, state => state.Value.Data)))
        {
            file.Dispose();
            return false;
        }
        Close();
        (_file, _isCopy) = (file, false);
        if (holdsSame)
            return true;
        _unsaved.Clear();
        TellThatAllIsReplaced();
        return true;
    }

    /// <summary>
    /// While she played, another program has deleted the file or replaced it by an older one, as those do that keep folders alike.
    /// All that she has reached is in the open one: it takes its place again, and the other one stays beside it until the next.
    /// </summary>
    void PutBack(SqliteFile open)
    {
        var (fresh, aside) = (dbPath + ".new", Path.ChangeExtension(dbPath, "replaced.db"));
        try
        {
            File.Delete(fresh);
            open.Run("VACUUM INTO ?", fresh);
            if (File.Exists(dbPath))
            {
                File.Delete(aside);   // which may be read-only
                File.Copy(dbPath, aside);
            }
            File.Delete(dbPath + "-wal");   // of the open one, which needs it no more
            Files.Place(fresh, dbPath);
            Close();
            Log.Warning($"GameDB has put {dbPath} back, which another program had deleted or replaced");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"GameDB can't put {dbPath} back, which another program has deleted or replaced: {e.Message}");
            Files.Discard(fresh);
        }
    }

    bool HoldsWhatIsShown(Dictionary<string, string> real) =>
        GetStates().All(shown => real.TryGetValue(shown.Key, out var text) && SavedText.Strip(text) == shown.Value);

    void Close()
    {
        _file?.Dispose();
        _file = null;
    }

    /// <summary>Runs a changing statement, up to three times.</summary>
    /// <returns>How many rows it changed; -1 when it was given up.</returns>
    int ExecuteQueryWithLockCheck(string statement, params ReadOnlySpan<object> values)
    {
        var given = values.ToArray();
        return Attempt(statement, file => file.Run(statement, given));
    }

    int Attempt(string statement, Func<SqliteFile, int> change)
    {
        if (_isCopy)
            return -1;
        lock (_dbAccessLock)
        {
            for (var attempt = 1; attempt <= Tries; attempt++)
            {
                try
                {
                    var rows = change(Opened);
                    Trace($"GameDB Activated query (affected {rows} rows):\n{statement}");
                    return rows;
                }
                catch (SqliteFailure e)
                {
                    Log.Warning($"GameDB Query failed with message: {e.Message}\n{statement}");
                }
            }
        }
        Log.Error($"GameDB Failed to perform query 3 times. Canceling query.\n{statement}");
        return -1;
    }

    /// <summary>All rows of a query. None when there is something wrong with it.</summary>
    List<T> Read<T>(string query, Func<SqliteRow, T> row, params ReadOnlySpan<object> values)
    {
        lock (_dbAccessLock)
        {
            try
            {
                var rows = Opened.Read(query, row, values);
                Trace($"GameDB Activating query (got {rows.Count} rows): {query}");
                return rows;
            }
            catch (SqliteFailure e) when (!_isCopy && !e.IsMistake)
            {
                // Else models would begin anew, and save that over what they couldn't read.
                Log.Error($"GameDB can't read {dbPath} any more, so nothing is saved until it can: {e.Message}");
                Close();
                (_file, _isCopy) = (PlayersFiles.OpenCopy(), true);
                return Read(query, row, values);
            }
            catch (SqliteFailure e)
            {
                Log.Error($"GameDB Query failed with message: {e.Message}\n{query}");
                return [];
            }
        }
    }

    /// <summary>Scenes that end with the game may save after <see cref="Terminate"/>; then the file opens once more.</summary>
    SqliteFile Opened
    {
        get
        {
            if (_file == null)
                Open();
            return _file;
        }
    }

    void Trace(string text)
    {
        if (debugQueries)
            Log.Info(text);
    }
}
