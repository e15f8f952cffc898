using System.IO;
using System.Text;
using SnowTown.Data;
using SnowTown.Foundation.Extensions;
using SnowTown.Foundation.Json;

namespace SnowTown.Kit.Values;

/// <summary>Filled lists, lists by key, and objects as JSON files.</summary>
public static class LumoData
{
    /// <summary>Of a reference, each place holds the same object.</summary>
    public static T[] CreateArray<T>(int count, T value)
    {
        var array = new T[count];
        Array.Fill(array, value);
        return array;
    }

    public static List<T> CreateList<T>(int count, T value) => [.. CreateArray(count, value)];

    /// <summary>Of several with the same key the first one counts.</summary>
    public static Dictionary<TKey, TValue>? CreateDictionary<TKey,
        TValue>(IReadOnlyCollection<TValue>? values, Func<TValue, TKey> keyFunc)
        where TKey : notnull
    {
        if (values == null)
            return null;
        var dictionary = new Dictionary<TKey, TValue>(values.Count);
        foreach (var value in values)
            dictionary.TryAdd(keyFunc(value), value);
        return dictionary;
    }

    public static T? GetRandomItem<T>(IReadOnlyList<T>? list) => list is { Count: > 0 } ? list.GetRandomItem() : default;

    /// <summary>The default when there is no such file.</summary>
    public static T? LoadFromJsonFile<T>(string fullPath) =>
        File.Exists(fullPath) ? SavedJson.Read<T>(File.ReadAllText(fullPath)) : default;

    public static T? LoadFromJsonResource<T>(string path)
    {
        if (Resources.Get<TextFile>(path) is not { } file)
            return default;
        var read = SavedJson.Read<T>(file.Text);
        Resources.Release(file);
        return read;
    }

    /// <summary>The old file stays until the new one is whole. False when the disk refuses.</summary>
    public static bool SaveToJsonFile(object obj, string fullPath, bool prettyPrint = false) =>
        Files.Write(fullPath, Encoding.UTF8.GetBytes(SavedJson.Write(obj, prettyPrint)));
}

/// <summary>Look-ups that never fail.</summary>
public static class LumoDataExtensions
{
    public static TValue? GetValue<TKey, TValue>(this Dictionary<TKey, TValue>? dict, TKey key) where TKey : notnull =>
        dict != null && dict.TryGetValue(key, out var value) ? value : default;

    /// <summary>From then on the key is there, with the default value.</summary>
    public static TValue? GetOrAddDefaultValue<TKey, TValue>(this Dictionary<TKey, TValue?>? dict, TKey key) where TKey : notnull
    {
        dict?.TryAdd(key, default);
        return dict.GetValue(key);
    }

    public static TValue? GetOrAddNewValue<TKey, TValue>(this Dictionary<TKey, TValue>? dict, TKey key)
        where TKey : notnull
        where TValue : new()
    {
        if (dict != null && !dict.ContainsKey(key))
            dict.Add(key, new());
        return dict.GetValue(key);
    }

    public static void ForEach<TKey, TValue>(this Dictionary<TKey, TValue>? dict, Action<TValue>? action) where TKey : notnull =>
        dict.ForEach((_, value) => action?.Invoke(value));

    public static void ForEach<TKey, TValue>(this Dictionary<TKey, TValue>? dict, Action<TKey, TValue>? action)
        where TKey : notnull
    {
        foreach (var (key, value) in dict ?? [])
            action?.Invoke(key, value);
    }

    /// <summary>A name in its exact case, several with commas, or a number.</summary>
    public static bool ToEnum<T>(this string? text, out T result) where T : struct, Enum => Enum.TryParse(text, out result);
}

public static class QWJsonExtensions
{
    /// <summary>False for everything that is no object.</summary>
    public static bool ContainsKey(DataElement? data, string key) => data?.ContainsKey(key) == true;
}
