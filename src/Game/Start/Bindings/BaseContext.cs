/*
 * Gives the contexts their shorthand for bindings that reach across contexts, and the two signals
 * that mark a context's start and end.
 */
using SnowTown.Kernel.Application;

namespace SnowTown.Start.Bindings;

public abstract class BaseContext : Context
{
    protected BaseContext(SceneComponent view) : base(view) => Injector.Warned = Log.Warning;

    /// <summary>
    /// Does nothing if the injector has no such signal to give.
    /// </summary>
    public void SendStartSignal() => Injector.Get<StartSignal>()?.Dispatch();
    public void SendOnDestroySignal() => Injector.Get<OnDestroySignal>()?.Dispatch();

    /// <summary>One instance each, seen by all contexts.</summary>
    protected void Share(params Type[] keys)
    {
        foreach (var key in keys)
            Injector.Bind(key).Shared().AcrossContexts();
    }

    protected void Share<TKey, TClass>() where TClass : TKey => Injector.Bind<TKey>().To<TClass>().Shared().AcrossContexts();
    /// <summary>
    /// Binds an existing object, or null, instead of a class to be built.
    /// </summary>
    protected void ShareValue<TKey>(TKey? value) => Injector.Bind<TKey>().ToValue(value).AcrossContexts();
}
