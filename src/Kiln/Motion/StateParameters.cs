/*
 * Keeps whole numbers by name and tests a transition's conditions against them. The state machine
 * asks Meet first and calls Use only for the link it takes, so a fired trigger stays at 1 until
 * such a link names it.
 */
namespace Kiln;

/// <summary>The numbers that steer a state machine.</summary>
sealed class StateParameters
{
    readonly Dictionary<string, int> _values = [];
    readonly HashSet<string> _triggers = [];

    public int this[string name]
    {
        // A name that was never set reads as 0, so "Equal 0" holds for it.
        get => _values.GetValueOrDefault(name);
        set => _values[name] = value;
    }

    public void Fire(string trigger)
    {
        _values[trigger] = 1;
        _triggers.Add(trigger);
    }

    public bool Meet(Condition[] conditions)
    {
        foreach (var (name, compare, value) in conditions)
        {
            var holds = compare switch
            {
                Compare.Equal => this[name] == value,
                Compare.NotEqual => this[name] != value,
                Compare.Greater => this[name] > value,
                _ => this[name] < value,
            };
            if (!holds)
                return false;
        }
        // Also reached with an empty array: a link without conditions is met at once.
        return true;
    }

    /// <summary>A trigger opens one transition only.</summary>
    public void Use(Condition[] conditions)
    {
        foreach (var condition in conditions)
            if (_triggers.Remove(condition.Parameter))
                _values[condition.Parameter] = 0;
    }

    public void Clear()
    {
        _values.Clear();
        _triggers.Clear();
    }
}
