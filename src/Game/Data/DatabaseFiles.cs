using System.IO;
using System.Text;

namespace SnowTown.Data;

/// <summary>
/// Opens the player's file: takes the shipped one at the first start, carries the player's rows over into a newer one,
/// and mends a damaged one. Whatever fails on the way, the old file stays as it was. Backups give back what is lost, row by
/// row, and a new one follows only when every state can be read.
/// </summary>
sealed partial class DatabaseFiles(string dbFolder, string dbPath, string dbStreamingAsset)
{
    const string StateColumns = "state_id, state_data, state_sync";
    const int PatienceAtStart = 1000;   // milliseconds

    /// <summary>The present progress is small; this many pages fit a long ski run without a pause for writing back.</summary>
    const int PagesBeforeWriteBack = 4000;

    readonly string _work = Path.Combine(dbFolder, "tempDBCopy.db");
    readonly DatabaseBackups _backups = new(dbFolder);

    /// <param name="forceReset">Take the shipped tables, whatever their version.</param>
    /// <param name="states">The text of each state by its id: a file whose states can't be read is of no use.</param>
    public SqliteFile Open(bool forceReset, out Dictionary<string, string> states)
    {
        Directory.CreateDirectory(dbFolder);
        Files.LiftReadOnlyMarks(dbFolder);
        foreach (var unfinished in Directory.GetFiles(dbFolder, "*.new"))
            Files.Discard(unfinished);   // the power failed before it got its name
        if (!File.Exists(dbPath))
            TakeNewestFile();

        var file = OpenWhole();
        try
        {
            if (forceReset || IsUpdateDue(file))
            {
                file.Dispose();
                TableCopyFlow(dbStreamingAsset, dbPath);
                file = new SqliteFile(dbPath, PatienceAtStart);
            }
            file.Run("PRAGMA journal_mode=WAL");
            file.Run("PRAGMA synchronous=NORMAL");
            file.Run($"PRAGMA wal_autocheckpoint={PagesBeforeWriteBack}");
            file.Together(() => { });   // one refusal, and SQLite would only read in it until it is opened anew
            AddMissingRows(file);
            if (MendStates(file, dbFolder))
                _backups.Add(file);
            states = file.States();
            file.Patience = SqliteFile.PatienceWhilePlaying;
            return file;
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    /// <summary>
    /// To read from when the player's file can't be used: what it holds if possible, else the newest backup, else what was
    /// shipped. It lies in memory and leaves nothing behind.
    /// </summary>
    public SqliteFile OpenCopy()
    {
        foreach (var path in _backups.All.Prepend(dbPath).Where(File.Exists))
        {
            try
            {
                if (DatabaseCopy.InMemory(path) is not { } copy)
                    continue;
                MendCopy(copy);
                Log.Warning($"GameDB reads from a copy of {path}");
                return copy;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"GameDB can't read {path}: {e.Message}");
            }
        }
        Log.Warning("GameDB starts with the shipped file");
        return DatabaseCopy.InMemory(dbStreamingAsset)
            ?? throw new InvalidOperationException($"The database that came with the game is damaged: {dbStreamingAsset}");
    }

    void MendCopy(SqliteFile copy)
    {
        AddMissingRows(copy);
        try
        {
            MendStates(copy, putAside: null);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"GameDB goes on without what it can't mend: {e.Message}");
        }
    }

    /// <summary>The path itself, or the first of its numbered siblings that doesn't exist yet.</summary>
    public static string FreeName(string path)
    {
        var free = path;
        for (var i = 2; File.Exists(free); i++)
            free = Path.ChangeExtension(path, $"{i}{Path.GetExtension(path)}");
        return free;
    }

    void TakeNewestFile()
    {
        var newest = NewestWhole;
        if (!File.Exists(newest))
            throw new InvalidOperationException($"No database came with the game: {dbStreamingAsset}");
        DatabaseCopy.Take(newest, _work);
        File.Delete(dbPath + "-wal");   // left by a file that somebody deleted
        Replace();
        if (newest == dbStreamingAsset)
            Log.Info("GameDB No local DB copy over the source db");
        else
            Log.Warning($"GameDB misses {dbPath} and goes on with {newest}");
    }

    /// <summary>The newest backup, else the shipped file.</summary>
    string NewestWhole => _backups.NewestWhole ?? dbStreamingAsset;

    SqliteFile OpenWhole()
    {
        var file = new SqliteFile(dbPath, PatienceAtStart);
        try
        {
            file.FindDamage();
            return file;
        }
        catch (SqliteFailure e) when (e.IsDamaged)
        {
            file.Dispose();
            Log.Error($"GameDB found a damaged file: {e.Message}");
            new DatabaseRescue(dbPath, _work).Run(NewestWhole);
            Replace();
            return new SqliteFile(dbPath, PatienceAtStart);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    /// <summary>Nothing creates a row while playing, so a row that a newer game expects must be there from the start.</summary>
    void AddMissingRows(SqliteFile file)
    {
        if (!File.Exists(dbStreamingAsset))
            return;
        try
        {
            file.Run("ATTACH DATABASE ? AS other", dbStreamingAsset);
            file.AddMissingTables();
            file.Run("INSERT OR IGNORE INTO main.sync_info SELECT * FROM other.sync_info");
            file.Run("DETACH DATABASE other");
        }
        catch (SqliteFailure e)
        {
            Log.Error($"GameDB can't add missing rows: {e.Message}");
        }
    }

    /// <summary>
    /// States that are missing or can't be read come back from the newest generation that can, at last from the shipped file.
    /// </summary>
    /// <param name="putAside">The folder that keeps the texts which couldn't be read; none when the file is only a copy.</param>
    /// <returns>Whether every state can be read now.</returns>
    /// <exception cref="IOException">The file can't be read or written now, or a backup can't, so a copy has to do.</exception>
    bool MendStates(SqliteFile file, string? putAside)
    {
        var present = file.States();
        if (ShippedStates() is not { } shipped)
            return false;
        foreach (var (id, fresh) in shipped)
        {
            var isThere = present.TryGetValue(id, out var text);
            if (isThere && SavedText.IsWhole(id, text!))
                continue;
            var older = _backups.Find(id);
            if (isThere || older != null)
                Log.Error($"GameDB can't read {id}. It {(older == null ? "begins anew" : "comes from the backup")}");
            if (!string.IsNullOrEmpty(text) && putAside != null && !PutAside(putAside, id, text))
                throw new IOException($"What can't be read in {id} can't be put aside");
            file.Run($"INSERT OR REPLACE INTO state ({StateColumns}) VALUES (?, ?, ?)", id, older ?? fresh, SyncStatus.Outdated);
        }
        return true;
    }

    Dictionary<string, string>? ShippedStates()
    {
        if (!File.Exists(dbStreamingAsset))
            return [];
        try
        {
            using var source = new SqliteFile(dbStreamingAsset, readOnly: true);
            return source.States();
        }
        catch (SqliteFailure e)
        {
            Log.Error($"GameDB can't look for missing states in {dbStreamingAsset}: {e.Message}");
            return null;
        }
    }

    /// <summary>What couldn't be read goes into a file of its own before anything is written over it.</summary>
    public static bool PutAside(string folder, string stateId, string text)
    {
        var path = FreeName(Path.Combine(folder, $"{stateId}.damaged.json"));
        if (!Files.Write(path, Encoding.UTF8.GetBytes(text)))
            return false;
        Log.Warning($"GameDB put the unreadable {stateId} aside: {path}");
        return true;
    }

    /// <summary>The work copy becomes the player's file.</summary>
    void Replace()
    {
        if (File.Exists(dbPath + "-wal"))
            throw new IOException($"{dbPath} is in use by another program");
        Files.Place(_work, dbPath);
    }
}
