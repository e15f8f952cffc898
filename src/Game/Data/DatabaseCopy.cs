using System.IO;

namespace SnowTown.Data;

/// <summary>Reads files without touching them: SQLite tidies up whatever it opens.</summary>
static class DatabaseCopy
{
    /// <summary>Everything in it, for which no disk needs room. None when the file is a ruin.</summary>
    /// <exception cref="IOException">It can't be read now. That tells nothing of what it holds.</exception>
    public static SqliteFile? InMemory(string path)
    {
        var content = Read(path);
        if (File.Exists(path + "-wal"))
            content = WriteAheadLog.Apply(content, Read(path + "-wal"));
        SqliteFile? copy = null;
        try
        {
            copy = SqliteFile.InMemory(content);
            copy.FindDamage();
            return copy;
        }
        catch (SqliteFailure e) when (e.IsDamaged)
        {
            copy?.Dispose();
            Log.Warning($"GameDB finds a ruin: {path}: {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// With the log of what was written last. Nothing that a power cut left beside an older copy gets into this one.
    /// </summary>
    public static void Take(string from, string to)
    {
        File.Delete(to + "-journal");
        File.Delete(to + "-wal");
        try
        {
            Copy(from, to);
            if (File.Exists(from + "-wal"))
                Copy(from + "-wal", to + "-wal");
        }
        catch
        {
            Files.Discard(to);   // half a file would take up the disk's last room
            Files.Discard(to + "-wal");
            throw;
        }
    }

    static void Copy(string from, string to)
    {
        Files.Insist(() => File.Copy(from, to, overwrite: true));
        File.SetAttributes(to, FileAttributes.Normal);   // a read-only mark comes along
    }

    /// <summary>Also while another program has it open.</summary>
    static byte[] Read(string path) => Files.Insist(() =>
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        var content = new byte[file.Length];
        file.ReadExactly(content);
        return content;
    });
}
