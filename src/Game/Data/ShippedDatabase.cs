using System.IO;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace SnowTown.Data;

/// <summary>
/// Writes the file that players start with: a row for every kind of state in the code, and the designers' tables from
/// <c>Data/Tables</c>, one JSON file a table. The build runs it; a row that the game couldn't read fails the build.
/// </summary>
public static class ShippedDatabase
{
    /// <summary>Raise it with each release. Within a version, the tables' fingerprint tells when players need new ones.</summary>
    const int Version = 1;

    /// <summary>What the exchange with a server remembers, and how it begins.</summary>
    static readonly (string Key, string Value)[] SyncInfo =
    [
        ("token", ""), ("lastStateUpdate", ""), ("lastConfigUpdate", ""), ("lastSharedStateUpdate", ""), ("createdDate", ""),
        ("maxProgress", "0"), ("playerId", "0"), ("configVersion", "1.0"), (SyncStateData.Copy, ""),
        (SyncStateData.SavesHere, "0"), (GameDB.Player, ""),
    ];

    public static void Write(string path, string tables)
    {
        var work = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.Delete(work);
        using (var file = new SqliteFile(work))
            file.Together(() => Fill(file, tables));
        File.Move(work, path, overwrite: true);
    }

    static void Fill(SqliteFile file, string tables)
    {
        file.Run("CREATE TABLE db_version (db_version_version INTEGER)");
        file.Run("INSERT INTO db_version VALUES (?)", Version);

        file.Run("CREATE TABLE sync_info (sync_info_key TEXT PRIMARY KEY, sync_info_value TEXT)");
        foreach (var (key, value) in SyncInfo)
            file.Run("INSERT INTO sync_info VALUES (?, ?)", key, value);

        file.Run("CREATE TABLE state (state_id TEXT PRIMARY KEY, state_data TEXT, state_sync INTEGER DEFAULT 0)");
        foreach (var state in All<IStateData>())
            file.Run("INSERT INTO state VALUES (?, ?, 0)", state.GetStateName(), SavedJson.Write(state));

        foreach (var item in All<ISharedData>())
        {
            var table = item.GetTableName();
            file.Run($"CREATE TABLE {table} ({table}_id TEXT PRIMARY KEY, {table}_data TEXT, {table}_sync INTEGER DEFAULT 0)");
        }

        using var rows = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var config in All<IConfigData>())
            FillTable(file, config, Path.Combine(tables, config.GetTableName() + ".json"), rows);
        file.Run($"PRAGMA user_version={BitConverter.ToInt32(rows.GetHashAndReset())}");
    }

    static void FillTable(SqliteFile file, IConfigData kind, string source, IncrementalHash all)
    {
        var table = kind.GetTableName();
        file.Run($"CREATE TABLE {table} ({table}_id TEXT PRIMARY KEY, {table}_data TEXT)");
        if (!File.Exists(source))
            return;
        using var rows = JsonDocument.Parse(File.ReadAllText(source));
        foreach (var row in rows.RootElement.EnumerateArray())
        {
            var config = (IConfigData)SavedJson.ReadStrictly(row, kind.GetType());
            var text = SavedJson.Write(config);
            file.Run($"INSERT INTO {table} VALUES (?, ?)", config.GetId(), text);
            all.AppendData(Encoding.UTF8.GetBytes(text));
        }
    }

    /// <summary>A new record of every kind that the game saves or looks up.</summary>
    internal static IEnumerable<T> All<T>() =>
        from type in Assembly.GetExecutingAssembly().GetTypes()
        where type.IsAssignableTo(typeof(T)) && type is { IsAbstract: false, IsGenericType: false }
        select (T)Activator.CreateInstance(type)!;
}
