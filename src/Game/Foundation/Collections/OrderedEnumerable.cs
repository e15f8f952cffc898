/*
 * Sorts a sequence by a comparison, but only when it is enumerated, and anew each time. A
 * following ThenBy calls CreateOrderedEnumerable, which wraps the same source in a longer
 * comparison.
 */
namespace SnowTown.Foundation.Collections;

/// <summary>Sorts by any comparison of two elements; <c>ThenBy</c> and <c>ThenByDescending</c> settle ties.</summary>
public sealed class OrderedEnumerable<TElement>(IEnumerable<TElement> source, Comparison<TElement> comparison)
    : IOrderedEnumerable<TElement>
{
    public IOrderedEnumerable<TElement> CreateOrderedEnumerable<TKey>(
        Func<TElement, TKey> keySelector, IComparer<TKey>? keyComparer, bool descending)
    {
        var keys = keyComparer ?? Comparer<TKey>.Default;
        // Descending swaps the arguments; negating the result would fail for int.MinValue.
        int CompareKeys(TElement a, TElement b) =>
            descending ? keys.Compare(keySelector(b), keySelector(a)) : keys.Compare(keySelector(a), keySelector(b));
        return new OrderedEnumerable<TElement>(source, (a, b) =>
            comparison(a, b) is var order and not 0 ? order : CompareKeys(a, b));
    }

    /// <summary>
    /// Order is stable, so elements that tie throughout keep their source order.
    /// </summary>
    public IEnumerator<TElement> GetEnumerator() => source.Order(Comparer<TElement>.Create(comparison)).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
