using System.IO;
using System.Threading.Tasks;

namespace Kiln;

/// <summary>Loose files and packs of the content folder; may be read from any thread.</summary>
sealed class ContentFolder
{
    /// <summary>Names the files of a game that is given away, one a line.</summary>
    const string Contents = "contents.list";

    readonly Dictionary<string, List<string>> _files = [];
    readonly List<Pack> _packs = [];
    readonly List<string> _missing = [];

    public ContentFolder(string folder)
    {
        if (!Directory.Exists(folder))
        {
            _missing.Add(folder);
            return;
        }
        foreach (var file in FilesIn(folder).Order(StringComparer.Ordinal))
            if (file.EndsWith(".pack", StringComparison.OrdinalIgnoreCase))
                Open(file);
            else
                List(Path.ChangeExtension(Path.GetRelativePath(folder, file), null), file);
    }

    /// <summary>What should lie here and doesn't, or can't be read.</summary>
    public IReadOnlyList<string> Missing => _missing;

    /// <summary>A game that was unpacked over an older one lies among that one's files. Those no longer count.</summary>
    IEnumerable<string> FilesIn(string folder)
    {
        var list = Path.Combine(folder, Contents);
        if (!File.Exists(list))
            return Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories);
        var names = File.ReadAllLines(list).ToLookup(name => File.Exists(Path.Combine(folder, name)));
        _missing.AddRange(names[false]);
        return names[true].Select(name => Path.Combine(folder, name));
    }

    void List(string path, string file)
    {
        var key = Resources.Normal(path);
        if (!_files.TryGetValue(key, out var files))
            _files[key] = files = [];
        files.Add(file);
    }

    void Open(string file)
    {
        try
        {
            _packs.Add(Pack.Open(file));
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"Content is missing, {file} can't be read: {error.Message}");
            _missing.Add(Path.GetFileName(file));
        }
    }

    public EngineObject? Read(string path, Type type)
    {
        if (_files.TryGetValue(path, out var files))
            foreach (var file in files)
                if (AssetFile.Fits(file, type))
                    return ReadFile(file, type);
        foreach (var pack in _packs)
            if (ReadPacked(pack, path, type) is { } asset)
                return asset;
        return null;
    }

    /// <summary>What the packs hold at a path and below it, as it will be asked for; read by all cores.</summary>
    public List<(string Path, Type Type, EngineObject Asset)> ReadBelow(string path)
    {
        var found = new List<(string, Type, EngineObject)>();
        Parallel.ForEach(_packs.SelectMany(pack => pack.Entries), entry =>
        {
            var own = Resources.Normal(entry.Path);
            var type = entry.Type == typeof(Model) ? typeof(ObjectTemplate) : entry.Type;
            if (type == typeof(MaterialRecipe) || !(own + "/").StartsWith(path + "/", StringComparison.Ordinal)
                || Read(own, type) is not { } asset)
                return;
            lock (found)
                found.Add((own, type, asset));
        });
        return found;
    }

    /// <summary>What is damaged counts as missing. Any of its bytes may be wrong, so anything may be thrown.</summary>
    static EngineObject? ReadPacked(Pack pack, string path, Type type)
    {
        try
        {
            return pack.Read(path, type);
        }
        catch (Exception error)
        {
            Log.Error($"Content is damaged, '{path}' can't be read: {error.Message}");
            return null;
        }
    }

    static EngineObject? ReadFile(string file, Type type)
    {
        try
        {
            return AssetFile.Decode(file, File.ReadAllBytes(file), type);
        }
        catch (IOException error)
        {
            Log.Error($"{file} can't be read: {error.Message}");
            return null;
        }
    }
}

/// <summary>Which files can be which assets.</summary>
static class AssetFile
{
    static Type KindOf(string file) =>
        Path.GetExtension(file).ToLowerInvariant() is ".png" or ".jpg" or ".jpeg" ? typeof(Texture) : typeof(TextFile);

    public static bool Fits(string file, Type type) => type == typeof(TextFile) || type.IsAssignableFrom(KindOf(file));

    /// <summary>Null and an error line for a broken picture.</summary>
    public static EngineObject? Decode(string file, byte[] bytes, Type type)
    {
        EngineObject? asset = type == typeof(TextFile) || KindOf(file) == typeof(TextFile)
            ? new TextFile(bytes)
            : Texture.Read(bytes);
        if (asset == null)
            Log.Error($"{file} is no picture that can be read");
        else
            asset.Name = Path.GetFileNameWithoutExtension(file);
        return asset;
    }
}

/// <summary>A text or data file of the content folder.</summary>
public class TextFile(byte[] bytes) : EngineObject
{
    public byte[] Bytes => bytes;
    public string Text => System.Text.Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
}
