using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Services;

namespace SnowTown.Kernel.Modules;

/// <summary>A large building block of the application. Lower stages are made ready first.</summary>
public interface IModule
{
    ITask? GetInitializer(IModuleContainer moduleContainer);
    void StartModule();
    void StopModule();
    void Terminate();
    void UpdateModule(float timeDelta);
    int Stage { get; }
}

public interface IModuleContainer
{
    /// <summary>The module, made ready when it isn't yet. Null when there is none or it can't be had now.</summary>
    T? Get<T>() where T : class, IModule;
    void Get<T>(Action<TaskEnding, T?> handler) where T : class, IModule;
    IServiceResolver ServiceResolver { get; }
    ITaskFactory TaskFactory { get; }
}

/// <summary>A module on the application object.</summary>
public abstract class Module : TaskFactory, IModule
{
    protected IModuleContainer _moduleContainer = null!;
    protected IServiceResolver _serviceResolver = null!;

    public int loadingStage;

    public virtual int Stage => loadingStage;

    public virtual ITask? GetInitializer(IModuleContainer moduleContainer)
    {
        _moduleContainer = moduleContainer;
        _serviceResolver = moduleContainer.ServiceResolver;
        return FromEnumerableAction(ModuleInitializer);
    }

    public virtual void StartModule()
    {
    }

    public virtual void StopModule()
    {
    }

    public virtual void Terminate()
    {
    }

    public virtual void UpdateModule(float timeDelta)
    {
    }

    protected abstract IEnumerator ModuleInitializer();
}
