/*
 * Hands a later value or error to callbacks through two signals. Settling stores the outcome first
 * and then dispatches it; callbacks added earlier wait in a signal, later ones run inside the
 * adding call. The plain promise wraps a generic one.
 */
namespace Injection;

/// <summary>A value that comes later, or an error. It settles once; who asks afterwards is answered at once.</summary>
public sealed class Promise<T>
{
    readonly Signal<T> _resolved = new();
    readonly Signal<Exception> _rejected = new();
    bool _hasValue;
    T _value = default!;
    Exception? _error;

    public bool IsSettled => _hasValue || _error != null;

    public void Resolve(T value)
    {
        if (IsSettled)
            return;
        _value = value;
        // Set before the dispatch, so that a callback which a running listener adds is answered at
        // once; the signal's running dispatch would skip it.
        _hasValue = true;
        _resolved.Dispatch(value);
    }

    public void Reject(Exception error)
    {
        if (IsSettled)
            return;
        _error = error;
        _rejected.Dispatch(error);
    }

    public Promise<T> Then(Action<T> next)
    {
        if (_hasValue)
            next(_value);
        else
            _resolved.Add(next);
        return this;
    }

    public Promise<T> OnError(Action<Exception> handler)
    {
        if (_error != null)
            handler(_error);
        else
            _rejected.Add(handler);
        return this;
    }
}

/// <summary>Something that will be done later, or fail.</summary>
public sealed class Promise
{
    readonly Promise<bool> _done = new();

    public bool IsSettled => _done.IsSettled;

    /// <summary>
    /// The value only marks success; Then drops it before calling on.
    /// </summary>
    public void Resolve() => _done.Resolve(true);
    public void Reject(Exception error) => _done.Reject(error);

    public Promise Then(Action next)
    {
        _done.Then(_ => next());
        return this;
    }

    public Promise OnError(Action<Exception> handler)
    {
        _done.OnError(handler);
        return this;
    }
}
