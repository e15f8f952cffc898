namespace SnowTown.Kit.Values;

/// <summary>A setting that can be switched off. It keeps its value meanwhile, but reads as the default.</summary>
public class LumoOptionalProperty<T>
{
    T? m_Value;

    public LumoOptionalProperty()
    {
    }

    public LumoOptionalProperty(T value) => (Used, m_Value) = (true, value);

    public bool Used { get; set; }

    public T? Value
    {
        get => Used ? m_Value : default;
        set
        {
            if (Used)
                m_Value = value;
        }
    }

    public void ThrowExceptionIfDisabled()
    {
        if (!Used)
            throw new FieldAccessException($"{GetType().FullName}: is NOT enabled!");
    }

    /// <summary>Two that are switched off are equal, whatever they keep.</summary>
    public bool ValueIsEquals(LumoOptionalProperty<T>? other) =>
        other != null && Used == other.Used && (!Used || EqualityComparer<T>.Default.Equals(m_Value, other.m_Value));

    public static bool ValueIsEquals(LumoOptionalProperty<T>? a, LumoOptionalProperty<T>? b) => a?.ValueIsEquals(b) ?? b == null;

    public override string ToString() => $"[LumoOptionalProperty: Used={Used}, Value={Value}]";
}
