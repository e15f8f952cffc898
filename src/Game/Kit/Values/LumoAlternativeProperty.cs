/*
 * Holds a value of one of two types, with FirstUsed saying which side counts. Switching it clears
 * nothing, so a value kept on the other side comes back into view. Comparison looks at the side in
 * use alone: nulls are settled in ValueIsEquals, the rest in two virtual methods that a subclass
 * can replace.
 */
namespace SnowTown.Kit.Values;

/// <summary>
/// One of two values of different kinds. The side that isn't in use keeps its value, but nobody can read or change it.
/// </summary>
public class LumoAlternativeProperty<TFirst, TSecond>
{
    TFirst? m_First;
    TSecond? m_Second;

    public LumoAlternativeProperty()
    {
    }

    public LumoAlternativeProperty(TFirst first) => m_First = first;
    /// <summary>
    /// FirstUsed starts out true, so this side has to switch it off.
    /// </summary>
    public LumoAlternativeProperty(TSecond second) => (FirstUsed, m_Second) = (false, second);

    public bool FirstUsed { get; set; } = true;

    public TFirst? First
    {
        get => FirstUsed ? m_First : default;
        // On the unused side the old value is written back, so the new one is dropped without an
        // error; ThrowExceptionIfUnused is there for callers who want one.
        set => m_First = FirstUsed ? value : m_First;
    }

    public TSecond? Second
    {
        get => FirstUsed ? default : m_Second;
        set => m_Second = FirstUsed ? m_Second : value;
    }

    public void ThrowExceptionIfUnused(bool first)
    {
        if (first != FirstUsed)
            throw new FieldAccessException($"{GetType().FullName}: {(first ? "first" : "second")} is NOT used!");
    }

    public bool ValueIsEquals(LumoAlternativeProperty<TFirst, TSecond>? other)
    {
        if (other == null || FirstUsed != other.FirstUsed)
            return false;
        if (FirstUsed)
            return First == null || other.First == null
                ? First == null && other.First == null
                : FirstNonNullIsEquals(other.First);
        return Second == null || other.Second == null
            ? Second == null && other.Second == null
            : SecondNonNullIsEquals(other.Second);
    }

    /// <summary>
    /// Two nulls are equal; a null and an object are not.
    /// </summary>
    public static bool ValueIsEquals(LumoAlternativeProperty<TFirst, TSecond>? a, LumoAlternativeProperty<TFirst, TSecond>? b) =>
        a?.ValueIsEquals(b) ?? b == null;

    public override string ToString() =>
        $"[LumoAlternativeProperty: FirstUsed={FirstUsed}, {(FirstUsed ? $"First={First}" : $"Second={Second}")}]";

    /// <summary>
    /// Reached from ValueIsEquals only after both values were found not to be null, which an
    /// override may rely on.
    /// </summary>
    protected virtual bool FirstNonNullIsEquals(TFirst first) => m_First!.Equals(first);
    protected virtual bool SecondNonNullIsEquals(TSecond second) => m_Second!.Equals(second);
}
