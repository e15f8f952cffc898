/*
 * Reads a whole ZIP file into memory and decodes its assets only when they are asked for. Read
 * closes the file before it returns, so Get works from the kept bytes alone. Get looks in the
 * cache first, then picks a file by path and type, decodes it and remembers the result. Destroy
 * ends the bundle only; Close can take the assets along.
 */
using System.IO;
using System.IO.Compression;

namespace Kiln;

/// <summary>One ZIP file of assets.</summary>
public class Bundle : EngineObject
{
    readonly Dictionary<string, byte[]> _files;
    readonly AssetCache _cache = new();
    /// <summary>
    /// Weak, so that this list alone keeps no asset alive; Close needs it to reach those still in
    /// use.
    /// </summary>
    readonly List<WeakReference<EngineObject>> _given = [];

    Bundle(string name, Dictionary<string, byte[]> files) => (Name, _files) = (name, files);

    /// <summary>On another thread. Its value is null, with an error line, when the file is missing or broken.</summary>
    public static LoadOperation<Bundle> Open(string file) => new(() => Read(file), static bundle => bundle);

    /// <summary>The same at once.</summary>
    public static Bundle? Read(string file)
    {
        try
        {
            using var zip = ZipFile.OpenRead(file);
            // Entries with an empty name are folders and have no content.
            return new Bundle(Path.GetFileNameWithoutExtension(file),
                zip.Entries.Where(entry => entry.Name != "").ToDictionary(entry => entry.FullName, ReadEntry));
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"Bundle {file} can't be read: {error.Message}");
            return null;
        }
    }

    static byte[] ReadEntry(ZipArchiveEntry entry)
    {
        using var stream = entry.Open();
        using var bytes = new MemoryStream();
        stream.CopyTo(bytes);
        return bytes.ToArray();
    }

    /// <summary>The full path counts first, then the last name.</summary>
    public T? Get<T>(string path) where T : EngineObject
    {
        if (IsDestroyed)
            return null;
        path = Resources.Normal(path);
        if (_cache.Find<T>(path) is { } known)
            return known;
        // A file that can't be decoded isn't remembered, so the next request tries it again.
        if (Find(path, typeof(T)) is not { } file || AssetFile.Decode(file, _files[file], typeof(T)) is not T asset)
            return null;
        _cache.Add(path, typeof(T), asset);
        _given.Add(new(asset));
        return asset;
    }

    public LoadOperation<T> Load<T>(string path) where T : EngineObject => new(null, () => Get<T>(path));

    string? Find(string path, Type type)
    {
        // The type decides first: a TextFile may come from any file, a Texture only from a
        // picture.
        var fitting = _files.Keys.Where(file => AssetFile.Fits(file, type)).ToList();
        // With only a/icon.png in the bundle, b/icon finds it too, by its last name; where several
        // share that name, the first in the list wins.
        return fitting.Find(file => PathOf(file) == path)
            ?? fitting.Find(file => PathOf(file).Split('/')[^1] == path.Split('/')[^1]);
    }

    static string PathOf(string file) => Resources.Normal(Path.ChangeExtension(file, null));

    /// <summary>With its assets: whoever still shows one shows nothing.</summary>
    public void Close(bool withAssets)
    {
        if (withAssets)
            foreach (var given in _given)
                if (given.TryGetTarget(out var asset))
                    asset.Destroy();
        Destroy();
    }

    public override void Destroy()
    {
        base.Destroy();
        // Frees the dictionary's hold on the bytes. A TextFile already given out keeps its own
        // reference to its array and stays readable.
        _files.Clear();
    }
}
