/*
 * Adds small helpers to sequences, collections, dictionaries and lists. The sequence methods read
 * their source from front to back, and SelectDistinct alone puts that off until its result is
 * enumerated. Picking and shuffling draw from Chance.Shared; the Shuffle extension copies its
 * source and leaves the swapping to ListUtils.Shuffle, which works in place.
 */
using SnowTown.Foundation.Collections;

namespace SnowTown.Foundation.Extensions;

public static class EnumerableExtensions
{
    public static void ForEach<T>(this IEnumerable<T> sequence, Action<T> action)
    {
        foreach (var element in sequence)
            action(element);
    }

    /// <summary>-1 when there is none.</summary>
    public static int FirstIndex<T>(this IEnumerable<T> sequence, Func<T, bool> predicate)
    {
        var index = 0;
        foreach (var element in sequence)
        {
            // The first match ends the walk, so the rest is not read; for 5, 8, 9 and a test for
            // above 6 the result is 1.
            if (predicate(element))
                return index;
            index++;
        }
        return -1;
    }

    /// <summary>The first of each kind.</summary>
    public static IEnumerable<T> SelectDistinct<T, TKey>(this IEnumerable<T> sequence, Func<T, TKey> groupSelector) =>
        sequence.DistinctBy(groupSelector);

    /// <summary>Depends on the elements and their order; null counts as 0.</summary>
    public static int CalculateHash<T>(this IEnumerable<T> sequence) =>
        sequence.Aggregate(0, (hash, element) => unchecked(hash * 31 + (element?.GetHashCode() ?? 0)));

    /// <summary>The last element of a key wins.</summary>
    public static DefaultingDictionary<TKey, TValue?> ToDefaultingDictionary<T, TKey, TValue>(
        this IEnumerable<T> sequence, Func<T, TKey> keySelector, Func<T, TValue?> valueSelector, TValue? defaultValue = default)
        where TKey : notnull
    {
        var dictionary = new DefaultingDictionary<TKey, TValue?>(defaultValue);
        foreach (var element in sequence)
            dictionary[keySelector(element)] = valueSelector(element);
        return dictionary;
    }

    public static DefaultingDictionary<TKey, T?> ToDefaultingDictionary<T, TKey>(
        this IEnumerable<T> sequence, Func<T, TKey> keySelector) where TKey : notnull =>
        sequence.ToDefaultingDictionary(keySelector, element => element);
}

/// <summary>
/// A null element leaves an empty place in ArrayString, so 1, null, 3 gives [1,,3], and a string is
/// taken letter by letter.
/// </summary>
public static class ICollectionExtensions
{
    /// <summary>A new list with a clone of every element.</summary>
    public static List<T> Clone<T>(this ICollection<T> collection) where T : ICloneable =>
        [.. collection.Select(element => (T)element.Clone())];

    /// <summary>As in [a,b,c], for log lines.</summary>
    public static string ArrayString(this IEnumerable? collection) =>
        collection == null ? "null" : $"[{string.Join(',', collection.Cast<object?>())}]";
}

/// <summary>
/// Minus looks only at keys: {a:1, b:2} without {a:9} gives {b:2}. The result is a new dictionary
/// with the default key comparer.
/// </summary>
public static class DictionaryExtensions
{
    /// <summary>What remains without the other's keys.</summary>
    public static Dictionary<TKey, TValue> Minus<TKey, TValue>(
        this IReadOnlyDictionary<TKey, TValue> dictionary, IReadOnlyDictionary<TKey, TValue> subtrahend) where TKey : notnull =>
        dictionary.Where(pair => !subtrahend.ContainsKey(pair.Key)).ToDictionary(pair => pair.Key, pair => pair.Value);
}

public static class IListExtensions
{
    /// <summary>
    /// The list must hold something, as an empty one has no index to read.
    /// </summary>
    public static T GetRandomItem<T>(this IReadOnlyList<T> list) => list[Chance.Shared.Next(0, list.Count)];

    /// <summary>A new list in random order.</summary>
    public static List<T> Shuffle<T>(this IReadOnlyCollection<T> list)
    {
        var shuffled = list.ToList();
        ListUtils.Shuffle(shuffled);
        return shuffled;
    }
}

public static class ListUtils
{
    public static void Shuffle<T>(IList<T> list)
    {
        // The first n places are still open. Each round swaps a picked one into place n - 1 and
        // closes it, so three elements take two rounds; k may be n - 1 itself, which leaves that
        // element where it is.
        for (var n = list.Count; n > 1; n--)
        {
            var k = Chance.Shared.Next(0, n);
            (list[k], list[n - 1]) = (list[n - 1], list[k]);
        }
    }
}
