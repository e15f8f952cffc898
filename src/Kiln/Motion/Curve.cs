namespace Kiln;

/// <summary>Keys over time.</summary>
public sealed class Curve
{
    /// <param name="Time">Seconds.</param>
    /// <param name="Value">What the curve passes through.</param>
    /// <param name="In">How steeply it arrives, per second.</param>
    /// <param name="Out">How steeply it leaves.</param>
    public readonly record struct Key(float Time, float Value, float In = 0, float Out = 0);

    readonly Key[] _keys;

    public Curve(params Key[] keys) => _keys = keys.Length > 0 ? keys : throw new ArgumentException("A curve needs a key");

    public IReadOnlyList<Key> Keys => _keys;

    /// <summary>Before the first and after the last key it stays level.</summary>
    public float At(float time)
    {
        if (time <= _keys[0].Time)
            return _keys[0].Value;
        for (var i = 1; i < _keys.Length; i++)
            if (time < _keys[i].Time)
                return Between(_keys[i - 1], _keys[i], time);
        return _keys[^1].Value;
    }

    /// <summary>Straight lines between the values, evenly spread.</summary>
    public static Curve Lines(float seconds, params float[] values)
    {
        var step = seconds / Math.Max(values.Length - 1, 1);
        float Slope(int from) => from < 0 || from + 1 >= values.Length ? 0 : (values[from + 1] - values[from]) / step;
        return new([.. values.Select((value, i) => new Key(i * step, value, Slope(i - 1), Slope(i)))]);
    }

    /// <summary>Rests at both ends.</summary>
    public static Curve Smooth(float from, float to, float seconds) => new(new Key(0, from), new Key(seconds, to));

    static float Between(Key a, Key b, float time)
    {
        var span = b.Time - a.Time;
        var x = (time - a.Time) / span;
        var y = 1 - x;
        return y * y * ((1 + 2 * x) * a.Value + x * span * a.Out) + x * x * ((1 + 2 * y) * b.Value - y * span * b.In);
    }
}
