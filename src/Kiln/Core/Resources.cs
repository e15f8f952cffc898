namespace Kiln;

/// <summary>
/// Assets by path, without extension and regardless of case. Code comes first, then files under content/, then the packs there.
/// </summary>
public static class Resources
{
    sealed record Source(Type Type, Func<EngineObject> Make);

    sealed record Family(string Folder, Type Type, Func<string, EngineObject?> Make);

    sealed class State
    {
        public readonly Dictionary<string, List<Source>> Code = [];
        public readonly List<Family> Families = [];
        public readonly AssetCache Cache = new();
        public readonly ContentFolder Content = new(Files.Shipped);
    }

    static readonly PerRun<State> _state = new(() => new State());

    /// <summary>What of the content folder isn't there or can't be read: the game was unpacked only in part.</summary>
    public static IReadOnlyList<string> Missing => _state.Value.Content.Missing;

    /// <summary>Null when absent, never an error.</summary>
    public static T? Get<T>(string path) where T : EngineObject
    {
        var state = _state.Value;
        path = Normal(path);
        return state.Cache.Find<T>(path) ?? Keep(path, MakeByCode<T>(path) ?? (T?)state.Content.Read(path, typeof(T)));
    }

    /// <summary>
    /// Files are read on a worker thread; code runs in the next frame, and materials fetch their pictures then.
    /// </summary>
    public static LoadOperation<T> Load<T>(string path) where T : EngineObject
    {
        var state = _state.Value;
        path = Normal(path);
        if (state.Cache.Find<T>(path) is { } known)
            return new LoadOperation<T>(known);
        if (HasCode<T>(path) || typeof(T).IsAssignableFrom(typeof(Material)))
            return new LoadOperation<T>(null, () => Get<T>(path));
        return new LoadOperation<T>(() =>
            (T?)state.Content.Read(path, typeof(T)), asset => state.Cache.Find<T>(path) ?? Keep(path, asset));
    }

    /// <summary>
    /// Other threads read what the packs hold at a path and below it: a whole place, with its meshes and pictures. It stays until
    /// somebody has asked for it.
    /// </summary>
    public static void ReadAhead(string path)
    {
        var state = _state.Value;
        path = Normal(path);
        Outside.Run(() => state.Content.ReadBelow(path), read =>
        {
            foreach (var (own, type, asset) in read ?? [])
                state.Cache.AddAhead(own, type, asset);
        }, error => Log.Error($"Reading {path} ahead failed: {error.Message}"));
    }

    /// <summary>
    /// An asset made by code on first use. Methods marked with <see cref="TemplateAttribute"/> or <see cref="SpriteAttribute"/>
    /// are known by themselves.
    /// </summary>
    public static void Add<T>(string path, Func<T> make) where T : EngineObject
    {
        var sources = _state.Value.Code.TryGetValue(Normal(path), out var known) ? known : _state.Value.Code[Normal(path)] = [];
        if (sources.Exists(source => source.Type == typeof(T)))
            throw new InvalidOperationException($"Two assets of type {typeof(T).Name} are registered under '{path}'");
        sources.Add(new Source(typeof(T), make));
    }

    /// <summary>Makes every asset below a folder from the rest of its path; null for what doesn't exist.</summary>
    public static void AddFamily<T>(string folder, Func<string, T?> make) where T : EngineObject =>
        _state.Value.Families.Add(new Family(Normal(folder) + "/", typeof(T), make));

    /// <summary>The next one who asks gets a fresh one; who holds it may go on using it.</summary>
    public static void Release(EngineObject asset) => _state.Value.Cache.Release(asset);

    /// <summary>From now on only those stay that somebody else still holds.</summary>
    public static void FreeUnused() => _state.Value.Cache.FreeUnused();

    /// <summary>All paths under which code registered an asset of this type.</summary>
    internal static IEnumerable<string> Registered<T>() where T : EngineObject =>
        _state.Value.Code.Where(entry => entry.Value.Exists(source => source.Type == typeof(T))).Select(entry => entry.Key);

    internal static string Normal(string path) => path.Replace('\\', '/').Trim('/').ToLowerInvariant();

    static bool HasCode<T>(string path) =>
        _state.Value.Code.TryGetValue(path, out var sources) && sources.Exists(source => source.Type.IsAssignableTo(typeof(T)))
        || _state.Value.Families.Exists(family => Fits<T>(family, path));

    static bool Fits<T>(Family family, string path) =>
        family.Type.IsAssignableTo(typeof(T)) && path.StartsWith(family.Folder, StringComparison.Ordinal);

    static T? MakeByCode<T>(string path) where T : EngineObject
    {
        if (_state.Value.Code.TryGetValue(path, out var sources))
            foreach (var source in sources)
                if (source.Type.IsAssignableTo(typeof(T)))
                    return (T)source.Make();
        foreach (var family in _state.Value.Families)
            if (Fits<T>(family, path) && family.Make(path[family.Folder.Length..]) is T made)
                return made;
        return null;
    }

    static T? Keep<T>(string path, T? asset) where T : EngineObject
    {
        if (asset == null)
            return null;
        if (asset.Name == "")
            asset.Name = path[(path.LastIndexOf('/') + 1)..];
        _state.Value.Cache.Add(path, typeof(T), asset);
        return asset;
    }
}
