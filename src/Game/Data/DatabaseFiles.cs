using System.IO;

namespace SnowTown.Data;

/// <summary>
/// Opens the player's file: takes the shipped one at the first start, carries the player's rows over into a newer one,
/// and mends a damaged one. Whatever fails on the way, the old file stays as it was.
/// </summary>
sealed class DatabaseFiles(string dbFolder, string dbPath, string dbStreamingAsset)
{
    const int PatienceAtStart = 1000;   // milliseconds

    /// <summary>The present progress is small; this many pages fit a long ski run without a pause for writing back.</summary>
    const int PagesBeforeWriteBack = 4000;

    readonly string _work = Path.Combine(dbFolder, "tempDBCopy.db");
    readonly string _backup = Path.Combine(dbFolder, "game.backup.db");

    public SqliteFile Open(bool forceReset)
    {
        Directory.CreateDirectory(dbFolder);
        if (!File.Exists(dbPath))
            TakeShippedFile();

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
            AddMissingRows(file);
            BackUp(file);
            file.Patience = SqliteFile.PatienceWhilePlaying;
            return file;
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    /// <summary>To read from when the player's file can't be used: its copy if possible, else what was shipped.</summary>
    public static SqliteFile OpenCopy(string dbPath, string dbStreamingAsset)
    {
        try
        {
            var copy = Path.Combine(Directory.CreateTempSubdirectory("snow-town-").FullName, "game.db");
            CopyWithLog(dbPath, copy);
            var file = new SqliteFile(copy);
            FindDamage(file);
            return file;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"GameDB starts with the shipped file: {e.Message}");
            return new SqliteFile(dbStreamingAsset, readOnly: true);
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

    void TakeShippedFile()
    {
        if (!File.Exists(dbStreamingAsset))
            throw new InvalidOperationException($"No database came with the game: {dbStreamingAsset}");
        File.Copy(dbStreamingAsset, _work, overwrite: true);
        File.Delete(dbPath + "-wal");   // left by a file that somebody deleted
        Replace();
        Log.Info("GameDB No local DB copy over the source db");
    }

    SqliteFile OpenWhole()
    {
        var file = new SqliteFile(dbPath, PatienceAtStart);
        try
        {
            FindDamage(file);
            return file;
        }
        catch (SqliteFailure e) when (e.IsDamaged)
        {
            file.Dispose();
            Log.Error($"GameDB found a damaged file: {e.Message}");
            new DatabaseRescue(dbPath, _work).Run(File.Exists(_backup) ? _backup : dbStreamingAsset);
            Replace();
            return new SqliteFile(dbPath, PatienceAtStart);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    static void FindDamage(SqliteFile file)
    {
        var found = file.Read("PRAGMA quick_check(1)", row => row.Text(0))[0];
        if (found != "ok")
            throw SqliteFailure.Damaged(found);
        if (file.Read("SELECT name FROM sqlite_master WHERE name = 'state'", row => row.Text(0)).Count == 0)
            throw SqliteFailure.Damaged("the states are gone");
    }

    bool IsUpdateDue(SqliteFile file)
    {
        if (!File.Exists(dbStreamingAsset))
            return false;
        using var source = new SqliteFile(dbStreamingAsset, readOnly: true);
        var (version, newest) = (CheckDBVersion(file), CheckDBVersion(source));
        Log.Info($"GameDB Found db: {dbPath} vesion ={version}, shipped version={newest}");
        return version == 0 || (version >= 1 && version < newest) || (version == newest && Fingerprint(file) != Fingerprint(source));
    }

    /// <summary>Of the tables that came with the game, whatever a server has changed in them since.</summary>
    static int Fingerprint(SqliteFile file) => file.Read("PRAGMA user_version", row => row.Int(0))[0];

    static int CheckDBVersion(SqliteFile file)
    {
        try
        {
            var versions = file.Read("SELECT db_version_version FROM db_version", row => row.IsInteger(0) ? row.Int(0) : 0);
            return versions.FirstOrDefault();
        }
        catch (SqliteFailure e) when (!e.IsLocked)
        {
            Log.Warning($"GameDB CheckDBVersion - no db, assuming version 0.\n{e.Message}");
            return 0;
        }
    }

    /// <summary>Makes a copy of the newer file, brings the player's rows into it, and lets it take the old one's place.</summary>
    void TableCopyFlow(string source, string target)
    {
        Log.Info("GameDB Found newer version of database in assest, storing current state and updating new configs");
        try
        {
            File.Copy(source, _work, overwrite: true);
            using (var work = new SqliteFile(_work, PatienceAtStart))
            {
                FindDamage(work);
                work.Run("ATTACH DATABASE ? AS test", target);
                work.Together(() =>
                {
                    work.Run("DELETE FROM main.state WHERE state_id IN ( SELECT state_id FROM test.state )");
                    work.Run("INSERT INTO main.state SELECT * FROM test.state");
                    KeepWhatTheServerLacks(work);
                });
            }
            File.Copy(target, _backup, overwrite: true);
            Replace();
            Log.Info("GameDB - DB UPDATE DONE");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"GameDB - init failed:{e.Message}. The old file stays; the next start tries again");
        }
    }

    /// <summary>Shared items come back from the server, except those it never got.</summary>
    static void KeepWhatTheServerLacks(SqliteFile work)
    {
        var tables = work.Read("SELECT name FROM test.sqlite_master WHERE type='table' AND name LIKE '%\\_state' ESCAPE '\\' "
            + "AND name IN (SELECT name FROM main.sqlite_master)", row => row.Text(0));
        foreach (var table in tables)
            work.Run($"INSERT OR REPLACE INTO main.{table} SELECT * FROM test.{table} WHERE {table}_sync IN (1, 2)");
    }

    /// <summary>Nothing creates a row while playing, so a row that a newer game expects must be there from the start.</summary>
    void AddMissingRows(SqliteFile file)
    {
        if (!File.Exists(dbStreamingAsset))
            return;
        try
        {
            file.Run("ATTACH DATABASE ? AS shipped", dbStreamingAsset);
            var tables = file.Read("SELECT name, sql FROM shipped.sqlite_master WHERE type='table' "
                + "AND name NOT IN (SELECT name FROM main.sqlite_master)", row => (Name: row.Text(0), Sql: row.Text(1)));
            foreach (var (name, sql) in tables)
            {
                file.Run(sql);
                file.Run($"INSERT INTO main.{name} SELECT * FROM shipped.{name}");
            }
            file.Run("INSERT OR IGNORE INTO main.state SELECT * FROM shipped.state");
            file.Run("INSERT OR IGNORE INTO main.sync_info SELECT * FROM shipped.sync_info");
            file.Run("DETACH DATABASE shipped");
        }
        catch (SqliteFailure e)
        {
            Log.Error($"GameDB can't add missing rows: {e.Message}");
        }
    }

    void BackUp(SqliteFile file)
    {
        try
        {
            file.Run("PRAGMA wal_checkpoint(TRUNCATE)");
            var fresh = _backup + ".new";
            File.Copy(dbPath, fresh, overwrite: true);
            File.Move(fresh, _backup, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"GameDB goes on without a new backup: {e.Message}");
        }
    }

    /// <summary>The work copy becomes the player's file in one step.</summary>
    void Replace()
    {
        if (File.Exists(dbPath + "-wal"))
            throw new IOException($"{dbPath} is in use by another program");
        using (var work = new FileStream(_work, FileMode.Open))
            work.Flush(flushToDisk: true);
        File.Move(_work, dbPath, overwrite: true);
    }

    internal static void CopyWithLog(string from, string to)
    {
        File.Copy(from, to, overwrite: true);
        if (File.Exists(from + "-wal"))
            File.Copy(from + "-wal", to + "-wal", overwrite: true);
    }
}
