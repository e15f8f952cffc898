/*
 * Remembers loaded assets by path and type, each through a strong and a weak reference. FreeUnused
 * drops the strong one, and a later Find takes it up again if the asset is still alive. An entry
 * whose asset has been collected goes at the next FreeUnused.
 */
namespace Kiln;

/// <summary>Holds assets strongly until the next clean-up, then only as long as somebody else does.</summary>
sealed class AssetCache
{
    sealed class Entry(EngineObject asset)
    {
        public EngineObject? Held = asset;
        public readonly WeakReference<EngineObject> Weak = new(asset);

        /// <summary>Read for somebody who hasn't asked for it yet.</summary>
        public bool IsAwaited;
    }

    readonly Dictionary<(string Path, Type Type), Entry> _entries = [];

    /// <summary>
    /// The type must be the very one the asset was added under: asking for a base type finds
    /// nothing. A find also ends the wait begun by AddAhead, so the next clean-up may let go.
    /// </summary>
    public T? Find<T>(string path) where T : EngineObject
    {
        if (!_entries.TryGetValue((path, typeof(T)), out var entry) || !entry.Weak.TryGetTarget(out var asset)
            || asset.IsDestroyed)
            return null;
        (entry.Held, entry.IsAwaited) = (asset, false);
        return (T)asset;
    }

    public void Add(string path, Type type, EngineObject asset) => _entries[(path, type)] = new Entry(asset);

    /// <summary>Stays until somebody has asked for it.</summary>
    public void AddAhead(string path, Type type, EngineObject asset)
    {
        // A living asset keeps its place, or its present users and later callers would hold two
        // different copies.
        if (!_entries.TryGetValue((path, type), out var known) || !known.Weak.TryGetTarget(out var old) || old.IsDestroyed)
            _entries[(path, type)] = new Entry(asset) { IsAwaited = true };
    }

    public void Release(EngineObject asset)
    {
        // Removing during the loop is allowed: Dictionary.Remove doesn't invalidate a running
        // enumeration.
        foreach (var (key, entry) in _entries)
            if (entry.Weak.TryGetTarget(out var held) && held == asset)
                _entries.Remove(key);
    }

    public void FreeUnused()
    {
        foreach (var (key, entry) in _entries)
            if (entry.Weak.TryGetTarget(out _))
                entry.Held = entry.IsAwaited ? entry.Held : null;
            else
                _entries.Remove(key);
    }
}
