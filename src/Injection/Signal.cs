using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Injection;

/// <summary>A typed event as data and commands see it: by its class, with untyped arguments.</summary>
public interface ISignal
{
    /// <summary>For commands; comes after the listeners.</summary>
    event Action<object?[]>? Dispatched;

    /// <summary>The types of the arguments.</summary>
    Type[] Takes { get; }

    /// <summary>For senders that know the signal only from data. Wrong arguments are refused.</summary>
    void DispatchUntyped(params object?[] arguments);
}

/// <summary>
/// Listeners run in the order added. Who is removed meanwhile is skipped, who is added meanwhile waits for the next dispatch.
/// </summary>
public abstract class SignalBase<TListener, TArguments> : ISignal
    where TListener : Delegate
    where TArguments : struct, ITuple
{
    sealed class Entry(TListener listener, bool once)
    {
        public readonly TListener Listener = listener;
        public readonly bool Once = once;
        public bool Removed;
    }

    // Never changed, only replaced: a running dispatch keeps walking the list it began with.
    Entry[] _entries = [];

    public event Action<object?[]>? Dispatched;
    public Type[] Takes => typeof(TArguments).GetGenericArguments();

    public void Add(TListener listener) => _entries = [.. _entries, new Entry(listener, once: false)];

    /// <summary>The listener is removed before its first call.</summary>
    public void AddOnce(TListener listener) => _entries = [.. _entries, new Entry(listener, once: true)];

    /// <summary>Does nothing when the listener is there already.</summary>
    public void AddUnique(TListener listener)
    {
        if (Array.FindIndex(_entries, e => e.Listener == listener) < 0)
            Add(listener);
    }

    public void Remove(TListener listener)
    {
        var entry = Array.FindLast(_entries, e => e.Listener == listener);
        if (entry != null)
            Remove(entry);
    }

    public void RemoveAll()
    {
        foreach (var entry in _entries)
            entry.Removed = true;
        _entries = [];
    }

    public void DispatchUntyped(params object?[] arguments)
    {
        if (arguments.Length != Takes.Length)
            throw new ArgumentException($"{GetType().Name} takes {Takes.Length} arguments, not {arguments.Length}");
        Run(Pack(arguments));
    }

    protected abstract void Call(TListener listener, TArguments arguments);
    protected abstract TArguments Pack(object?[] arguments);

    /// <summary>One listener's error doesn't keep the others from hearing; it reaches the sender afterwards.</summary>
    protected void Run(TArguments arguments)
    {
        List<Exception>? errors = null;
        foreach (var entry in _entries)
        {
            if (entry.Removed)
                continue;
            if (entry.Once)
                Remove(entry);
            try
            {
                Call(entry.Listener, arguments);
            }
            catch (Exception error)
            {
                (errors ??= []).Add(error);
            }
        }
        try
        {
            Dispatched?.Invoke(Unpack(arguments));
        }
        catch (Exception error)
        {
            (errors ??= []).Add(error);
        }
        if (errors is [var single])
            ExceptionDispatchInfo.Throw(single);
        if (errors != null)
            throw new AggregateException($"Several listeners of {GetType().Name} failed", errors);
    }

    void Remove(Entry entry)
    {
        entry.Removed = true;
        _entries = Array.FindAll(_entries, e => e != entry);
    }

    static object?[] Unpack(TArguments arguments)
    {
        var values = new object?[arguments.Length];
        for (var i = 0; i < values.Length; i++)
            values[i] = arguments[i];
        return values;
    }
}

public class Signal : SignalBase<Action, ValueTuple>
{
    public void Dispatch() => Run(default);
    protected override void Call(Action listener, ValueTuple arguments) => listener();
    protected override ValueTuple Pack(object?[] arguments) => default;
}

public class Signal<T> : SignalBase<Action<T>, ValueTuple<T>>
{
    public void Dispatch(T argument) => Run(new(argument));
    protected override void Call(Action<T> listener, ValueTuple<T> a) => listener(a.Item1);
    protected override ValueTuple<T> Pack(object?[] a) => new((T)a[0]!);
}

public class Signal<T1, T2> : SignalBase<Action<T1, T2>, (T1, T2)>
{
    public void Dispatch(T1 first, T2 second) => Run((first, second));
    protected override void Call(Action<T1, T2> listener, (T1, T2) a) => listener(a.Item1, a.Item2);
    protected override (T1, T2) Pack(object?[] a) => ((T1)a[0]!, (T2)a[1]!);
}

public class Signal<T1, T2, T3> : SignalBase<Action<T1, T2, T3>, (T1, T2, T3)>
{
    public void Dispatch(T1 first, T2 second, T3 third) => Run((first, second, third));
    protected override void Call(Action<T1, T2, T3> listener, (T1, T2, T3) a) => listener(a.Item1, a.Item2, a.Item3);
    protected override (T1, T2, T3) Pack(object?[] a) => ((T1)a[0]!, (T2)a[1]!, (T3)a[2]!);
}

public class Signal<T1, T2, T3, T4> : SignalBase<Action<T1, T2, T3, T4>, (T1, T2, T3, T4)>
{
    public void Dispatch(T1 first, T2 second, T3 third, T4 fourth) => Run((first, second, third, fourth));

    protected override void Call(Action<T1, T2, T3, T4> listener, (T1, T2, T3, T4) a) =>
        listener(a.Item1, a.Item2, a.Item3, a.Item4);

    protected override (T1, T2, T3, T4) Pack(object?[] a) => ((T1)a[0]!, (T2)a[1]!, (T3)a[2]!, (T4)a[3]!);
}
