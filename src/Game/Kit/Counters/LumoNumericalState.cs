/*
 * Keeps named counters in a dictionary that serves as the saved state, with a model in front that
 * reads and changes them. The model reaches a counter through GetData, which makes a missing one
 * on the spot, so callers need no check for a new key. SetInfinity, Increase and Decrease save
 * after the change, while Init leaves that to a later call. The currency pair binds both generic
 * classes to LumoCurrencyData.
 */
using SnowTown.Data;

namespace SnowTown.Kit.Counters;

/// <summary>Any number of counters by name.</summary>
public abstract class LumoNumericalStateData<TData> : IStateData where TData : LumoNumericalData
{
    public Dictionary<string, TData> dataDic = [];

    public abstract string GetStateName();
    public string ToLogString() => $"{GetStateName()}: data cout [{dataDic.Count}]";

    public IStateData Clone()
    {
        // The copy gets a dictionary of its own, filled with each counter's Clone, so a key added
        // to one state doesn't appear in the other.
        var clone = Create();
        clone.dataDic = dataDic.ToDictionary(entry => entry.Key, entry => (TData)entry.Value.Clone());
        return clone;
    }

    protected abstract LumoNumericalStateData<TData> Create();
}

/// <summary>A counter that nobody has set yet stands at 0 and stays there.</summary>
public abstract class LumoNumericalStateModel<TStateData, TData> : StateModel<TStateData>
    where TStateData : LumoNumericalStateData<TData>, new()
    where TData : LumoNumericalData, new()
{
    public TData GetData(string key)
    {
        // Even a mere read stores the new counter: GetValue with an unknown key takes an empty
        // dictionary to one entry.
        if (!_data.dataDic.TryGetValue(key, out var counter))
            _data.dataDic[key] = counter = new TData();
        return counter;
    }

    public int GetValue(string key) => GetData(key).Value;
    public bool IsInfinity(string key) => GetData(key).IsInfinity;
    public bool IsSufficient(string key, int amount) => GetData(key).IsSufficient(amount);

    /// <summary>The next change saves it.</summary>
    public void Init(string key, int amount, int min = 0, int max = int.MaxValue) => GetData(key).Init(amount, min, max);

    public void SetInfinity(string key, bool infinity)
    {
        GetData(key).IsInfinity = infinity;
        Save();
    }

    public bool Increase(string key, int amount) => Saved(GetData(key).Increase(amount));
    public bool Decrease(string key, int amount) => Saved(GetData(key).Decrease(amount));

    /// <summary>
    /// The argument is worked out before the call, so the counter has already changed when Save
    /// runs. A refused change saves too.
    /// </summary>
    bool Saved(bool isAccepted)
    {
        Save();
        return isAccepted;
    }
}

public sealed class LumoCurrencyStateData : LumoNumericalStateData<LumoCurrencyData>
{
    public override string GetStateName() => "lumoCurrencyState";
    protected override LumoNumericalStateData<LumoCurrencyData> Create() => new LumoCurrencyStateData();
}

public sealed class LumoCurrencyStateModel : LumoNumericalStateModel<LumoCurrencyStateData, LumoCurrencyData>
{
    public int GetTotalIncome(string key) => GetData(key).TotalIncome;
    public int GetTotalSpending(string key) => GetData(key).TotalSpending;
}
