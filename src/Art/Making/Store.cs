using System.Collections.Concurrent;
using System.IO;

namespace SnowTown.Art.Making;

/// <summary>Finished packs, kept for this user by the hash of what they are made from. A second clone finds them too.</summary>
static class Store
{
    const long MostBytes = 2L << 30;

    static readonly string Folder =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "snow-town-content");

    /// <summary>Two families may ask for the same at the same time.</summary>
    static readonly ConcurrentDictionary<string, Lazy<string>> Asked = [];

    public static bool Has(string name) => File.Exists(FileOf(name));

    /// <summary>The file of the pack with that name, which holds its hash; only the first who asks has it made.</summary>
    public static string Find(string name, Action<PackWriter> make) => Asked.GetOrAdd(name, _ => new(() =>
    {
        var file = FileOf(name);
        if (File.Exists(file))
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
        else
            Make(file, make);
        return file;
    })).Value;

    /// <summary>Throws away what nobody has asked for the longest time.</summary>
    public static void TidyUp()
    {
        var size = 0L;
        foreach (var file in Directory.CreateDirectory(Folder).GetFiles("*", SearchOption.AllDirectories)
            .OrderByDescending(f => f.LastWriteTimeUtc))
            if ((size += file.Length) > MostBytes)
                file.Delete();
    }

    static string FileOf(string name) => Path.Combine(Folder, name + ".pack");

    static void Make(string file, Action<PackWriter> make)
    {
        var pack = new PackWriter();
        make(pack);
        var unfinished = $"{file}.{Environment.ProcessId}";
        pack.Save(unfinished);
        File.Move(unfinished, file, overwrite: true);
    }
}
