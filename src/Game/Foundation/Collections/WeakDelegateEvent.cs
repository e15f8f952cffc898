using SnowTown.Foundation.Logging;

namespace SnowTown.Foundation.Collections;

/// <summary>Calls back whoever still lives, and keeps nobody alive. Callers hold on to the delegate they add.</summary>
public sealed class WeakDelegateEvent<TDelegate> where TDelegate : Delegate
{
    readonly List<WeakReference<TDelegate>> _callbacks = [];

    public void Add(TDelegate callback) => _callbacks.Add(new(callback));
    public void Remove(TDelegate callback) => _callbacks.RemoveAll(known => known.Target == callback);

    public void Invoke(params object?[] arguments)
    {
        _callbacks.RemoveAll(callback => !callback.IsAlive);
        foreach (var callback in _callbacks.Select(callback => callback.Target).OfType<TDelegate>().ToList())
        {
            CoreLogger.LogInfo($"calling delegate {callback}");
            callback.DynamicInvoke(arguments);
        }
    }
}
