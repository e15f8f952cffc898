using System.IO;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Kiln;

/// <summary>Writes one family of finished content: a file <c>content/*.pack</c>. Plain data lies in it as in memory.</summary>
public sealed class PackWriter
{
    readonly Dictionary<(string Path, PackKind Kind), EngineObject> _assets = [];

    /// <summary>A mesh, texture, clip, sound, text file or model; may be called from any thread.</summary>
    public void Add(string path, EngineObject asset)
    {
        var kind = PackKind.Of(asset.GetType());
        lock (_assets)
        {
            if (!_assets.TryAdd((path.ToLowerInvariant(), kind), asset))
                throw new ArgumentException($"Two assets of the kind {kind.Name} lie under '{path}'");
        }
        asset.Name = path;
    }

    /// <summary>What was added, named by its path.</summary>
    public IEnumerable<EngineObject> Assets => _assets.Values;

    /// <summary>The same assets give the same bytes, in whatever order they were added.</summary>
    public void Save(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        var beside = file + ".new";
        using (var stream = File.Create(beside))
            Write(stream);
        File.Move(beside, file, overwrite: true);
    }

    void Write(Stream stream)
    {
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(Pack.Mark);
        writer.Write(0L);
        var table = new List<PackEntry>();
        foreach (var ((_, kind), asset) in _assets.OrderBy(a => a.Key.Path, StringComparer.Ordinal).ThenBy(a => a.Key.Kind.Name))
        {
            var blob = new BlobWriter(stream);
            kind.Write(blob, asset);
            table.Add(new PackEntry(asset.Name, kind, blob.Start, blob.Finish()));
        }
        var tablePlace = stream.Position;
        writer.Write(table.Count);
        foreach (var entry in table)
            entry.Write(writer);
        stream.Position = sizeof(long);
        writer.Write(tablePlace);
    }
}

/// <summary>Reads what <see cref="PackWriter"/> wrote; may be used from any thread.</summary>
public sealed class Pack
{
    internal const long Mark = 0x31304B4341504E4B; // "KNPACK01"

    readonly SafeFileHandle _file;
    readonly Dictionary<(string, PackKind), PackEntry> _entries = [];

    Pack(SafeFileHandle file) => _file = file;

    public static Pack Open(string file)
    {
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        using var reader = new BinaryReader(stream, Encoding.UTF8);
        if (stream.Length < 2 * sizeof(long) || reader.ReadInt64() != Mark)
            throw new InvalidDataException($"'{file}' is no content pack, or one of another version");
        stream.Position = reader.ReadInt64();
        var count = reader.ReadInt32();
        if (count == 0)
            throw new InvalidDataException($"'{file}' was never written to its end");
        var pack = new Pack(File.OpenHandle(file, share: FileShare.Read | FileShare.Delete));
        for (var left = count; left > 0; left--)
        {
            var entry = PackEntry.Read(reader);
            pack._entries.Add((entry.Path.ToLowerInvariant(), entry.Kind), entry);
        }
        return pack;
    }

    /// <summary>All paths with the type that lies under them.</summary>
    public IEnumerable<(string Path, Type Type)> Entries => _entries.Values.Select(e => (e.Path, e.Kind.Type));

    /// <summary>
    /// Null when there is no such thing. A <see cref="Model"/> may also be asked for as an <see cref="ObjectTemplate"/>, a
    /// <see cref="MaterialRecipe"/> as a <see cref="Material"/>; that one only on the main thread, since it fetches its picture.
    /// Who asks for any <see cref="EngineObject"/> gets whatever lies there.
    /// </summary>
    public EngineObject? Read(string path, Type type)
    {
        if (type == typeof(EngineObject))
            return PackKind.AskedFor.Select(kind => Read(path, kind)).FirstOrDefault(static asset => asset != null);
        if (type == typeof(ObjectTemplate))
            return Read(path, typeof(Model)) is Model model ? new ObjectTemplate(model.Build) { Name = model.Name } : null;
        if (type == typeof(Material))
            return (Read(path, typeof(MaterialRecipe)) as MaterialRecipe)?.Make();
        if (PackKind.Find(type) is not { } kind || !_entries.TryGetValue((path.ToLowerInvariant(), kind), out var entry))
            return null;
        var asset = kind.Read(new BlobReader(_file, entry));
        asset.Name = entry.Path;
        return asset;
    }
}

/// <summary>Where an asset lies: its bulk data first, then the facts that say how to cut it.</summary>
readonly record struct PackEntry(string Path, PackKind Kind, long Start, long Facts)
{
    public void Write(BinaryWriter writer)
    {
        writer.Write(Path);
        writer.Write(Kind.Name);
        writer.Write(Start);
        writer.Write(Facts);
    }

    public static PackEntry Read(BinaryReader reader) =>
        new(reader.ReadString(), PackKind.Named(reader.ReadString()), reader.ReadInt64(), reader.ReadInt64());
}
