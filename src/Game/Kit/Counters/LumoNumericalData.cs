/*
 * Holds a whole number between Min and Max, with int.MaxValue doubling as the mark for endless.
 * Increase and Decrease cut the amount to the room left, change Value and then pass the real
 * amount to OnIncreased or OnDecreased, where subclasses react. Clone works through Create and
 * CloneContent, which a subclass overrides as a pair.
 */
using System.Text.Json.Serialization;

namespace SnowTown.Kit.Counters;

/// <summary>A counter that stays within its bounds, or never runs out.</summary>
public class LumoNumericalData
{
    public LumoNumericalData()
    {
    }

    public LumoNumericalData(int amount) => Init(amount);

    [JsonInclude] public int Value { get; private set; }
    [JsonInclude] public int Min { get; private set; }
    [JsonInclude] public int Max { get; private set; }

    /// <summary>Once set, only <see cref="Init"/> takes it back.</summary>
    [JsonIgnore]
    public bool IsInfinity
    {
        get => Value == int.MaxValue;
        // Setting false does nothing, because the former value was overwritten by the mark.
        set
        {
            if (value)
                Value = int.MaxValue;
        }
    }

    /// <summary>
    /// Math.Clamp throws when min is above max, before any of the three is assigned.
    /// </summary>
    public virtual void Init(int amount, int min = 0, int max = int.MaxValue) =>
        (Min, Max, Value) = (min, max, Math.Clamp(amount, min, max));

    public bool IsSufficient(int amount) => Value >= amount;

    /// <summary>As far as there is room; false when there is none.</summary>
    public bool Increase(int amount)
    {
        // With Value 8 and Max 10, an amount of 5 adds 2. The room is a long because Max minus a
        // negative Value can exceed an int.
        var added = Possible(amount, (long)Max - Value);
        // Zero and negative amounts end here too, so the counter can't be lowered through
        // Increase.
        if (added < 1)
            return false;
        if (!IsInfinity)
            Value += added;
        OnIncreased(added);
        return true;
    }

    /// <summary>As far as there is something; false when there is nothing.</summary>
    public bool Decrease(int amount)
    {
        var taken = Possible(amount, (long)Value - Min);
        if (taken < 1)
            return false;
        // An endless counter keeps its value, yet the hook still hears of the full amount.
        if (!IsInfinity)
            Value -= taken;
        OnDecreased(taken);
        return true;
    }

    public LumoNumericalData Clone()
    {
        var clone = Create();
        clone.CloneContent(this);
        return clone;
    }

    /// <summary>
    /// Has to return the subclass's own type, since its CloneContent casts the source to that type.
    /// </summary>
    protected virtual LumoNumericalData Create() => new();
    protected virtual void CloneContent(LumoNumericalData source) => Value = source.Value;

    /// <param name="amount">By so much it really changed.</param>
    protected virtual void OnIncreased(int amount)
    {
    }

    /// <inheritdoc cref="OnIncreased"/>
    protected virtual void OnDecreased(int amount)
    {
    }

    int Possible(int amount, long room) => IsInfinity ? amount : (int)Math.Min(amount, room);
}

/// <summary>Money, with what was ever earned and spent.</summary>
public sealed class LumoCurrencyData : LumoNumericalData
{
    public LumoCurrencyData()
    {
    }

    public LumoCurrencyData(int amount) : base(amount)
    {
    }

    [JsonInclude] public int TotalSpending { get; private set; }
    [JsonInclude] public int TotalIncome { get; private set; }

    public override void Init(int amount, int min = 0, int max = int.MaxValue)
    {
        // Runs from the base constructor as well; the opening amount doesn't count as income.
        base.Init(amount, min, max);
        (TotalSpending, TotalIncome) = (0, 0);
    }

    protected override LumoNumericalData Create() => new LumoCurrencyData();

    protected override void CloneContent(LumoNumericalData source)
    {
        base.CloneContent(source);
        var money = (LumoCurrencyData)source;
        (TotalSpending, TotalIncome) = (money.TotalSpending, money.TotalIncome);
    }

    protected override void OnIncreased(int amount) => TotalIncome = Total(TotalIncome, amount);
    protected override void OnDecreased(int amount) => TotalSpending = Total(TotalSpending, amount);

    /// <summary>
    /// Added as long and capped, so a total stops at int.MaxValue instead of turning negative.
    /// </summary>
    static int Total(int sum, int amount) => (int)Math.Min((long)sum + amount, int.MaxValue);
}
