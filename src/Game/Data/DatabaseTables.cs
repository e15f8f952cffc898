namespace SnowTown.Data;

/// <summary>What every file of the game holds, the player's as well as the shipped one.</summary>
static class DatabaseTables
{
    /// <summary>Throws when the file is no use as it is.</summary>
    public static void FindDamage(this SqliteFile file)
    {
        var found = file.Read("PRAGMA integrity_check(1)", row => row.Text(0))[0];
        if (found != "ok")
            throw SqliteFailure.Damaged(found);
        if (file.IsReadOnly)
            throw SqliteFailure.Damaged("its head says that nobody may write");
        string[] columns = ["state_id", "state_data", "state_sync"];
        if (columns.Except(file.Read("SELECT name FROM pragma_table_info('state')", row => row.Text(0))).Any())
            throw SqliteFailure.Damaged("the states are gone");
    }

    /// <summary>The text of each state by its id.</summary>
    public static Dictionary<string, string> States(this SqliteFile file) =>
        file.Read("SELECT state_id, state_data FROM state", row => (row.Text(0), row.Text(1))).ToDictionary();

    /// <summary>Tables of the attached file "other" that the main one lacks, with all their rows.</summary>
    public static void AddMissingTables(this SqliteFile file)
    {
        var tables = file.Read("SELECT name, sql FROM other.sqlite_master WHERE type='table' "
            + "AND name NOT IN (SELECT name FROM main.sqlite_master)", row => (Name: row.Text(0), Sql: row.Text(1)));
        foreach (var (name, sql) in tables)
        {
            file.Run(sql);
            file.Run($"INSERT INTO main.{name} SELECT * FROM other.{name}");
        }
    }
}
