using SnowTown.Kernel.StartUp;

namespace SnowTown.Kernel.Contexts;

public abstract class BaseContext : Context
{
    readonly List<string> _missing = [];

    protected BaseContext(SceneComponent view) : base(view) => Injector.Warned = Log.Warning;

    public void SendStartSignal() => Injector.Get<StartSignal>()?.Dispatch();
    public void SendOnDestroySignal() => Injector.Get<OnDestroySignal>()?.Dispatch();

    /// <summary>One instance each, seen by all contexts.</summary>
    protected void Share(params Type[] keys)
    {
        foreach (var key in keys)
            Injector.Bind(key).Shared().AcrossContexts();
    }

    protected void Share<TKey, TClass>() where TClass : TKey => Injector.Bind<TKey>().To<TClass>().Shared().AcrossContexts();
    protected void ShareValue<TKey>(TKey? value) => Injector.Bind<TKey>().ToValue(value).AcrossContexts();

    /// <summary>Marks the place of a binding whose class isn't there yet.</summary>
    protected void Later(params string[] names) => _missing.AddRange(names);

    /// <summary>So that nobody wonders why a property stays empty.</summary>
    protected void ListMissing()
    {
        if (App.IsDeveloper && _missing.Count > 0)
            Log.Info($"{GetType().Name}: not bound yet: {string.Join(", ", _missing)}");
    }
}
