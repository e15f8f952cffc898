namespace SnowTown.Kit.Values;

/// <summary>
/// Reports when its value has moved away from the one last reported. Small steps below a kind's tolerance add up until they
/// count.
/// </summary>
public class LumoDetectableValue<T>
{
    T m_Value;
    T m_RecordedValue;

    public LumoDetectableValue(T value)
    {
        m_Value = value;
        m_RecordedValue = ValueRecord;
    }

    public Action<T>? onValueChanged;

    public T Value
    {
        get => m_Value;
        set
        {
            m_Value = value;
            DetectChange();
        }
    }

    /// <summary>What is remembered for the comparison; a copy where the value can change in place.</summary>
    protected virtual T ValueRecord => m_Value;

    /// <summary>For owners that change the value in place. True when a change was reported.</summary>
    public bool DetectChange()
    {
        if (!IsDifferent(m_Value, m_RecordedValue))
            return false;
        m_RecordedValue = ValueRecord;
        onValueChanged?.Invoke(m_Value);
        return true;
    }

    public bool IsDifferent(T value1, T value2) =>
        value1 == null || value2 == null ? value1 != null || value2 != null : IsNonNullDifferent(value1, value2);

    protected virtual bool IsNonNullDifferent(T value1, T value2) => !value1!.Equals(value2);
}

public sealed class LumoDetectableIntValue(int value) : LumoDetectableValue<int>(value);
public sealed class LumoDetectableBoolValue(bool value) : LumoDetectableValue<bool>(value);

public sealed class LumoDetectableFloatValue(float value, float errorRange) : LumoDetectableValue<float>(value)
{
    readonly float m_ErrorRange = MathF.Abs(errorRange);

    protected override bool IsNonNullDifferent(float value1, float value2) => !(MathF.Abs(value1 - value2) <= m_ErrorRange);
}

public sealed class LumoDetectableVector3Value(Vector3 value, float errorRange) : LumoDetectableValue<Vector3>(value)
{
    readonly float m_ErrorRange = MathF.Abs(errorRange);

    protected override bool IsNonNullDifferent(Vector3 value1, Vector3 value2)
    {
        var distance = Vector3.Abs(value1 - value2);
        return !(distance.X <= m_ErrorRange && distance.Y <= m_ErrorRange && distance.Z <= m_ErrorRange);
    }
}
