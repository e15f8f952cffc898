using SnowTown.Foundation.Tasks;

namespace SnowTown.Kernel.Services;

/// <summary>Something the application offers to all. Ready when its initializer has ended well.</summary>
public interface IService
{
    ITask GetInitializer(IServiceResolver resolver);
}

public interface IServiceResolver
{
    /// <summary>The provider of a service, made ready on the first request. Null when none can be had.</summary>
    T? Get<T>() where T : class;

    /// <summary>As above, but the provider may take some frames.</summary>
    void Get<T>(Action<TaskEnding, T?> handler) where T : class;
    IEnumerable<IService> ActiveProviders { get; }
    IEnumerable<IService> Providers { get; }
    ITaskFactory TaskFactory { get; }
}

/// <summary>A service that is a scene component.</summary>
public abstract class MonoService : SceneComponent, IService
{
    protected ITaskFactory _taskFactory = null!;

    public virtual ITask GetInitializer(IServiceResolver resolver)
    {
        _taskFactory = resolver.TaskFactory;
        return _taskFactory.FromEnumerableAction(() => InitService(resolver));
    }

    protected virtual IEnumerator InitService(IServiceResolver resolver) => EnumerableAction.NullAction();
}

/// <summary>The base of services that do nothing.</summary>
public abstract class NullService : IService
{
    public ITask GetInitializer(IServiceResolver resolver) =>
        resolver.TaskFactory.FromEnumerableAction(EnumerableAction.NullAction);
}
