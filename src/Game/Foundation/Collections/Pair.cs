/*
 * Small holders for two values or for one weakly held object; StringPair adds a hash made from its
 * contents.
 */
namespace SnowTown.Foundation.Collections;

public class Pair<TFirst, TSecond>
{
    public TFirst First = default!;
    public TSecond Second = default!;

    public Pair()
    {
    }

    public Pair(TFirst first, TSecond second)
    {
        First = first;
        Second = second;
    }
}

public sealed class StringPair : Pair<string, string>
{
    public StringPair()
    {
    }

    public StringPair(string first, string second) : base(first, second)
    {
    }

    /// <summary>
    /// Null hashes like an empty string. XOR ignores order, so (a, b) and (b, a) share a hash.
    /// </summary>
    public override int GetHashCode() => (First ?? "").GetHashCode() ^ (Second ?? "").GetHashCode();
}

/// <summary>Doesn't keep its target alive.</summary>
public sealed class WeakReference<T>(T? target, bool trackResurrection = false) where T : class
{
    readonly WeakReference _reference = new(target, trackResurrection);

    public bool IsAlive => _reference.IsAlive;

    public T? Target
    {
        // Null once the target was collected. Read it once and test the result, because IsAlive
        // can turn false right after it was asked.
        get => (T?)_reference.Target;
        set => _reference.Target = value;
    }
}
