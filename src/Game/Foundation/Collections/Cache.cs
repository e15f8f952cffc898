/*
 * Keeps made values by key up to a size limit. Get and Add both store through Store, which makes
 * room with Evict before it calls the factory. Each entry counts its holders and its requests: the
 * first count protects it from eviction, the second decides which free entry goes.
 */
namespace SnowTown.Foundation.Collections;

public interface ICache<TKey, TValue>
{
    void Add(TKey key);
    void Add(TKey key, TValue value);

    /// <summary>Makes a missing value. Whoever retains it releases it again; until then it stays.</summary>
    TValue Get(TKey key, bool retain);
    void Release(TKey key);
    void Release(TValue value);
    bool ContainsKey(TKey key);
    bool TryGetValue(TKey key, out TValue? value);
}

/// <summary>Keeps a limited number of values. For a new one, the free one that was asked for least often gives way.</summary>
public abstract class Cache<TKey, TValue> : ICache<TKey, TValue> where TKey : notnull
{
    protected sealed class CacheEntry(TValue value)
    {
        readonly float _creationTime = Clock.Now;

        public readonly TValue Value = value;
        public int RefCount;
        /// <summary>
        /// Starts at 1 because the request that made the entry counts.
        /// </summary>
        public int RequestCount = 1;
        public bool ReadyForGabage => RefCount == 0;
        /// <summary>
        /// Requests per unit of age: 6 requests at age 3 give 2. At age 0 the float division gives
        /// infinity, which Evict relies on.
        /// </summary>
        public float RequestFrequency => RequestCount / (Clock.Now - _creationTime);
    }

    public const int DefaultMaxSize = 20;

    /// <summary>
    /// The subclass chooses the dictionary, and its order settles ties in Evict, since MinBy keeps
    /// the first of equals.
    /// </summary>
    readonly IDictionary<TKey, CacheEntry> _data;
    readonly Func<TKey, TValue> _factory;
    readonly Action<TValue>? _destroyer;

    protected Cache(IDictionary<TKey, CacheEntry> data, Func<TKey, TValue> factory, Action<TValue>? destroyer, int maxSize)
    {
        _data = data;
        _factory = factory;
        _destroyer = destroyer;
        MaxSize = maxSize;
    }

    /// <summary>
    /// Lowering it removes nothing at once, and each later Store evicts one entry at most.
    /// </summary>
    public int MaxSize { get; set; }

    public void Add(TKey key)
    {
        if (!ContainsKey(key))
            Store(key, _factory);
    }

    public void Add(TKey key, TValue value)
    {
        // A key that is there keeps its value; the new one is dropped without going to the
        // destroyer.
        if (!ContainsKey(key))
            Store(key, _ => value);
    }

    public TValue Get(TKey key, bool retain)
    {
        if (_data.TryGetValue(key, out var entry))
            entry.RequestCount++;
        else
            entry = Store(key, _factory);
        // Counted per call, so each retaining Get needs its own Release.
        if (retain)
            entry.RefCount++;
        return entry.Value;
    }

    public void Release(TKey key)
    {
        if (_data.TryGetValue(key, out var entry))
            entry.RefCount--;
    }

    public void Release(TValue value)
    {
        // Compares by reference, so an equal but different object releases nothing, and an object
        // stored under several keys is released under each.
        foreach (var entry in _data.Values.Where(entry => ReferenceEquals(entry.Value, value)))
            entry.RefCount--;
    }

    public bool ContainsKey(TKey key) => _data.ContainsKey(key);

    public bool TryGetValue(TKey key, out TValue? value)
    {
        // Doesn't count as a request, so looking this way won't protect an entry.
        var found = _data.TryGetValue(key, out var entry);
        value = found ? entry!.Value : default;
        return found;
    }

    // Room first: the old value and the new one are never there together.
    CacheEntry Store(TKey key, Func<TKey, TValue> make)
    {
        // The limit is soft: if Evict finds nothing free, the new value is stored all the same.
        if (_data.Count >= MaxSize)
            Evict();
        return _data[key] = new CacheEntry(make(key));
    }

    // What was made in this very frame counts as wanted all the time.
    void Evict()
    {
        // Infinity fails the comparison with MaxValue, which spares entries of age 0.
        var free = _data.Where(pair => pair.Value.ReadyForGabage && pair.Value.RequestFrequency < float.MaxValue).ToList();
        if (free.Count == 0)
            return;
        var (key, entry) = free.MinBy(pair => pair.Value.RequestFrequency);
        // Only values dropped here reach the destroyer, and a null value is skipped.
        if (entry.Value != null)
            _destroyer?.Invoke(entry.Value);
        _data.Remove(key);
    }
}

public sealed class MapCache<TKey, TValue>(
    Func<TKey, TValue> factory, Action<TValue>? destroyer = null, int maxSize = Cache<TKey, TValue>.DefaultMaxSize)
    : Cache<TKey, TValue>(new Dictionary<TKey, CacheEntry>(), factory, destroyer, maxSize) where TKey : notnull;

/// <summary>Among equals, the smallest key gives way.</summary>
public sealed class SortedCache<TKey, TValue>(
    Func<TKey, TValue> factory, Action<TValue>? destroyer = null, int maxSize = Cache<TKey, TValue>.DefaultMaxSize)
    : Cache<TKey, TValue>(new SortedDictionary<TKey, CacheEntry>(), factory, destroyer, maxSize) where TKey : notnull;
