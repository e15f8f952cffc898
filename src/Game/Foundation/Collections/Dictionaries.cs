namespace SnowTown.Foundation.Collections;

/// <summary>Answers a missing key with a fixed value.</summary>
public class DefaultingDictionary<TKey, TValue>(TValue defaultValue) : Dictionary<TKey, TValue> where TKey : notnull
{
    public TValue Default { get; set; } = defaultValue;

    public new TValue this[TKey key]
    {
        get => TryGetValue(key, out var value) ? value : Default;
        set => base[key] = value;
    }

    /// <summary>False when the key was there; its value stays.</summary>
    public bool AddIfMissing(TKey key, TValue value) => TryAdd(key, value);
    public bool AddIfMissing(KeyValuePair<TKey, TValue> pair) => TryAdd(pair.Key, pair.Value);
}

/// <summary>Makes and keeps the value of a missing key.</summary>
public class AutoDictionary<TKey, TValue>(Func<TKey, TValue> factory) : Dictionary<TKey, TValue> where TKey : notnull
{
    public AutoDictionary() : this(_ => Activator.CreateInstance<TValue>())
    {
    }

    public new TValue this[TKey key]
    {
        get => TryGetValue(key, out var value) ? value : base[key] = factory(key);
        set => base[key] = value;
    }
}

/// <summary>A list for every key.</summary>
public sealed class Index<TKey, TValue>() : AutoDictionary<TKey, List<TValue>>(_ => []) where TKey : notnull;

/// <summary>Works out the value of a missing key once.</summary>
public sealed class CachedMapper<TKey, TValue>(Func<TKey, TValue>? mapper)
    : AutoDictionary<TKey, TValue>(mapper ?? (_ => default!)) where TKey : notnull;

/// <summary>Works out the value of a missing key each time, and keeps nothing.</summary>
public class DictionaryMapper<TKey, TValue>(Func<TKey, TValue>? mapper) : Dictionary<TKey, TValue> where TKey : notnull
{
    public new TValue this[TKey key]
    {
        get => TryGetValue(key, out var value) ? value : mapper == null ? default! : mapper(key);
        set => base[key] = value;
    }
}
