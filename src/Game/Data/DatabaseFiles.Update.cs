using System.IO;

namespace SnowTown.Data;

// A newer game brings newer tables. What the player has comes along.
sealed partial class DatabaseFiles
{
    bool IsUpdateDue(SqliteFile file)
    {
        if (!File.Exists(dbStreamingAsset))
            return false;
        using var source = new SqliteFile(dbStreamingAsset, readOnly: true);
        var (version, newest) = (CheckDBVersion(file), CheckDBVersion(source));
        Log.Info($"GameDB Found db: {dbPath} vesion ={version}, shipped version={newest}");
        return version == 0 || (version >= 1 && version < newest)
            || (version == newest && Fingerprint(file) != Fingerprint(source));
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
            DatabaseCopy.Take(source, _work);
            int version;
            using (var work = new SqliteFile(_work, PatienceAtStart))
            {
                work.FindDamage();
                version = CheckDBVersion(work);
                work.Run("ATTACH DATABASE ? AS test", target);
                work.Together(() =>
                {
                    work.Run("DELETE FROM main.state WHERE state_id IN ( SELECT state_id FROM test.state )");
                    work.Run($"INSERT INTO main.state ({StateColumns}) SELECT {StateColumns} FROM test.state");
                    KeepWhatTheServerLacks(work);
                    KeepOwnNotes(work);
                });
            }
            Replace();
            Log.Info($"GameDB - DB UPDATE DONE to Version {version}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"GameDB - init failed:{e.Message}. The old file stays; the next start tries again");
            Files.Discard(_work);
        }
    }

    /// <summary>
    /// How this copy of the game stands to the server's states, without which those would take the place of newer ones here.
    /// </summary>
    static void KeepOwnNotes(SqliteFile work)
    {
        if (work.Read("SELECT name FROM test.sqlite_master WHERE name = 'sync_info'", row => row.Text(0)).Count > 0)
        {
            work.Run("INSERT OR REPLACE INTO main.sync_info SELECT * FROM test.sync_info WHERE sync_info_key IN (?, ?, ?) OR sync_info_value = ?",
                SyncStateData.Copy, SyncStateData.SavesHere, GameDB.Player, SyncStateData.LongAgo);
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
}
