using System.Globalization;
using SnowTown.Kit.Tools;

namespace SnowTown.Kit.Values;

/// <summary>Two bounds, and a value of its own that stays between them when it is set.</summary>
public struct Range(float min, float max)
{
    float _current = Math.Min(min, max);

    public float min = min, max = max;

    /// <summary>Its smaller part is the lower bound.</summary>
    public Range(Vector2 range) : this(MathF.Min(range.X, range.Y), MathF.Max(range.X, range.Y))
    {
    }

    public Range(float min, float max, float current) : this(min, max) => this.current = current;

    public static Range clamp01 => new(0, 1);
    public static Range clamp100 => new(0, 100);

    public float current
    {
        readonly get => _current;
        set => _current = Clamp(value);
    }

    public readonly float length => max - min;
    public readonly bool IsEmpty => min == 0 && max == 0;
    public readonly bool IsZeroLength => min == max;
    public readonly float Avarege => (min + max) * 0.5f;

    // A bound of 0 counts as the smallest number above it.
    public readonly float MinToMaxRatio => min / NotZero(max);
    public readonly float MaxToMinRatio => max / NotZero(min);
    public readonly float CurrentToMaxRatio => current / NotZero(max);

    public readonly float CurrentOffset => current - min;
    public readonly float CurrentPercentage => IsZeroLength ? 0 : CurrentOffset / length;

    /// <summary>Another one each time.</summary>
    public readonly float Random => LumoMath.RandomInRange(min, max);
    public readonly float GetRandom() => Random;

    /// <summary>Below the upper bound.</summary>
    public readonly int IntRandom => LumoMath.RandomInRange((int)min, (int)max);

    /// <summary>0 is the lower bound, 1 the upper one, 2 the value between them.</summary>
    public float this[int index]
    {
        readonly get => index switch
        {
            0 => min,
            1 => max,
            2 => current,
            _ => throw new ArgumentOutOfRangeException(nameof(index))
        };
        set => _ = index switch
        {
            0 => min = value,
            1 => max = value,
            2 => current = value,
            _ => throw new ArgumentOutOfRangeException(nameof(index)),
        };
    }

    /// <summary>Where a value lies, from 0 to 1.</summary>
    public readonly float Percentage(float value) => IsZeroLength ? 0 : Math.Clamp((value - min) / length, 0, 1);
    public readonly float MappedPoint(float normalizedInput) => min + length * normalizedInput;
    public readonly bool Contains(float point) => min <= point && point <= max;
    public readonly float Clamp(float value) => value < min ? min : value > max ? max : value;

    /// <summary>The same bounds; its value begins anew.</summary>
    public readonly Range Clone() => new(min, max);

    // These move the bounds and leave the value where it is.
    public void Negate() => (min, max) = (-max, -min);
    public void Offset(float offset) => (min, max) = (min + offset, max + offset);
    public void Spread(float value) => (min, max) = (min - value / 2, max + value / 2);
    public void Scale(float scale) => (min, max) = (min * scale, max * scale);

    public override readonly string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"[Min - {min:##.###} , Max - {max:##.###}]");

    static float NotZero(float bound) => bound == 0 ? float.Epsilon : bound;
}
