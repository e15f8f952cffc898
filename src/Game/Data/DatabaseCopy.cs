using System.IO;

namespace SnowTown.Data;

/// <summary>Reads files without touching them: SQLite tidies up whatever it opens.</summary>
static class DatabaseCopy
{
    /// <summary>Reads from a passing copy. None when the file can't be read.</summary>
    public static T? Borrow<T>(string path, Func<SqliteFile, T> read) where T : class
    {
        try
        {
            var folder = Directory.CreateTempSubdirectory("snow-town-").FullName;
            try
            {
                var copy = Path.Combine(folder, "game.db");
                Take(path, copy);
                using var file = new SqliteFile(copy);
                file.FindDamage();
                return read(file);
            }
            finally
            {
                Directory.Delete(folder, recursive: true);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"GameDB can't read {path}: {e.Message}");
            return null;
        }
    }

    /// <summary>Everything in it, without a file. None when it can't be read.</summary>
    public static SqliteFile? InMemory(string path) => Borrow(path, file =>
    {
        var memory = new SqliteFile(":memory:");
        memory.Run("ATTACH DATABASE ? AS other", file.Path);
        memory.AddMissingTables();
        memory.Run("DETACH DATABASE other");
        memory.FindDamage();   // a table that didn't come along would read as a new player's
        return memory;
    });

    /// <summary>With the log of what was written last. Nothing that a power cut left beside an older copy gets into this one.</summary>
    public static void Take(string from, string to)
    {
        File.Delete(to + "-journal");
        File.Delete(to + "-wal");
        File.Copy(from, to, overwrite: true);
        File.SetAttributes(to, FileAttributes.Normal);   // a read-only mark comes along
        if (!File.Exists(from + "-wal"))
            return;
        File.Copy(from + "-wal", to + "-wal", overwrite: true);
        File.SetAttributes(to + "-wal", FileAttributes.Normal);
    }

    /// <summary>Takes the other file's place in one step. The disk has it before, so a power cut leaves either the one or the other.</summary>
    public static void Replace(string fresh, string old)
    {
        using (var file = new FileStream(fresh, FileMode.Open))
            file.Flush(flushToDisk: true);
        File.Move(fresh, old, overwrite: true);
    }
}
