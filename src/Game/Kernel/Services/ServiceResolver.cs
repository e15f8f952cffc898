/*
 * Answers requests for a service with one ready provider and remembers it for that type. Fetch
 * looks among the answers already given, then among the active providers; only when both fail do
 * the Candidates get their initializers run, one at a time, until Accept finds one that ended
 * well. The blocking Get finishes each initializer on the spot, while the one with a handler waits
 * for it over frames in Activate. Types and providers are registered separately and are matched
 * only on a request or in StartProviders.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;

namespace SnowTown.Kernel.Services;

/// <summary>
/// Finds one provider for each service: first among the objects it was given, by priority, then from its factories.
/// The first one that gets ready serves for good; a failed one isn't tried again.
/// </summary>
public sealed class ServiceResolver(ITaskFactory taskFactory, int loggerModule) : IServiceResolver
{
    readonly record struct ProviderWithPriority(IService Provider, int Priority);

    readonly List<IService> _activeProviders = [];
    readonly List<ProviderWithPriority> _dormantProviders = [];
    readonly List<IService> _failedProviders = [];
    readonly List<(Type Class, Func<IService> Make)> _providerFactories = [];
    readonly HashSet<Type> _unprovidedServices = [];
    readonly Dictionary<Type, IService> _serviceProviders = [];

    public ITaskFactory TaskFactory => taskFactory;
    public IEnumerable<IService> ActiveProviders => _activeProviders;
    public IEnumerable<IService> Providers => _dormantProviders.Select(dormant => dormant.Provider).Concat(_activeProviders);

    /// <summary>False for what is no service.</summary>
    public bool AddService(Type type)
    {
        if (!typeof(IService).IsAssignableFrom(type))
        {
            CoreLogger.LogWarning(loggerModule, $"cannot add incompatible type {type.Name} to loader of {nameof(IService)}");
            return false;
        }
        // Zero can only mean a known type here, as the check above has ruled out what is no
        // service.
        if (AddServices([type]) == 0)
            CoreLogger.LogDebug(loggerModule, $"service {type.Name} already handled by this container");
        return true;
    }

    /// <summary>How many of the types are new and are services.</summary>
    public int AddServices(IEnumerable<Type> types) =>
        types.Count(type => typeof(IService).IsAssignableFrom(type) && !IsKnown(type) && _unprovidedServices.Add(type));

    public void AddProvider<TProvider>(Func<TProvider> factory) where TProvider : class, IService
    {
        // A newer factory for the same class replaces the older one and goes to the end of the
        // line. Candidates compares this class with the service, not the object made, which
        // doesn't exist yet.
        _providerFactories.RemoveAll(known => known.Class == typeof(TProvider));
        _providerFactories.Add((typeof(TProvider), factory));
    }

    /// <summary>Lower priorities are tried first.</summary>
    public void AddProvider(IService provider, int priority)
    {
        // Failed ones are refused as well, so adding an object again doesn't give it a second try.
        if (Providers.Contains(provider) || _failedProviders.Contains(provider))
            CoreLogger.LogDebug(loggerModule, $"provider {provider.GetType().Name} already handled by this container");
        else
            _dormantProviders.Add(new ProviderWithPriority(provider, priority));
    }

    /// <summary>How many of them are new.</summary>
    public int AddProviders(IEnumerable<IService> providers)
    {
        var before = _dormantProviders.Count;
        foreach (var provider in providers)
            AddProvider(provider, priority: 0);
        return _dormantProviders.Count - before;
    }

    /// <summary>Finds a provider for every service at once instead of when it is first asked for.</summary>
    public void StartProviders()
    {
        CoreLogger.LogDebug(loggerModule, "resolver starting all providers...");
        // A copy, because Accept removes types from the set during the loop.
        foreach (var type in _unprovidedServices.ToList())
        {
            if (Get(type) is { } provider)
                CoreLogger.LogDebug(loggerModule,
                    $"resolver will now provide for service {type.Name} with {provider.GetType().Name}");
        }
    }

    public T? Get<T>() where T : class => Get(typeof(T)) as T;

    public IService? Get(Type type)
    {
        if (Fetch(type) is { } known)
            return known;
        foreach (var provider in Candidates(type))
        {
            // Handle runs the initializer to its end before Accept judges it; the next candidate
            // is only touched after a failure.
            if (Accept(type, provider, provider.GetInitializer(this).Handle()))
                return provider;
        }
        return null;
    }

    public void Get<T>(Action<TaskEnding, T?> handler) where T : class
    {
        if (Fetch(typeof(T)) is { } known)
            handler(TaskEnding.Done, known as T);
        else
            taskFactory.FromEnumerableAction(() => Activate(handler)).Start(-1);
    }

    IEnumerator Activate<T>(Action<TaskEnding, T?> handler) where T : class
    {
        foreach (var provider in Candidates(typeof(T)))
        {
            // Set by the callback below. Each candidate begins with none, and when an initializer
            // ends within Start, the loop goes on without losing a frame.
            TaskEnding? ending = null;
            provider.GetInitializer(this).Start(result => ending = result, -1);
            while (ending == null)
                yield return null;
            if (!Accept(typeof(T), provider, ending.Value))
                continue;
            handler(TaskEnding.Done, provider as T);
            yield break;
        }
        handler(TaskEnding.Cancelled, null);
    }

    bool IsKnown(Type type) => _serviceProviders.ContainsKey(type) || _unprovidedServices.Contains(type);

    IService? Fetch(Type type)
    {
        if (_serviceProviders.TryGetValue(type, out var provider))
            return provider;
        if (!IsKnown(type))
        {
            // Only a notice: null sends the caller on to the candidates, so an unregistered type
            // can still get a provider and is known from then on.
            CoreLogger.LogNotice(loggerModule, $"requested service {type.Name} is not known to this container!");
        }
        else if (_activeProviders.Find(type.IsInstanceOfType) is { } active)
        {
            CoreLogger.LogDebug(loggerModule, $"adding service {type.Name}, provided by {active.GetType().Name}");
            // One object can serve several types: once initialized for the first, it is entered
            // for the second here without running its initializer again.
            _serviceProviders[type] = active;
            return active;
        }
        CoreLogger.LogDebug(loggerModule, $"adding service {type.Name}, now looking for provider...");
        return null;
    }

    IEnumerable<IService> Candidates(Type type)
    {
        // Equal priorities keep the order in which they were added: 5, 0, 0 is tried as first 0,
        // second 0, then 5.
        var dormant = _dormantProviders
            .Where(candidate => type.IsInstanceOfType(candidate.Provider))
            .OrderBy(candidate => candidate.Priority)
            .Select(candidate => candidate.Provider);
        var made = _providerFactories.Where(factory => type.IsAssignableFrom(factory.Class)).Select(factory => factory.Make());
        // The list is a copy, since Accept removes dormant providers while the callers loop. The
        // factories stay lazy: each is called only when the candidates before it have failed, so
        // no unneeded object is made.
        return dormant.ToList().Concat(made);
    }

    bool Accept(Type type, IService provider, TaskEnding ending)
    {
        _dormantProviders.RemoveAll(dormant => dormant.Provider == provider);
        if (!ending.IsOk())
        {
            CoreLogger.LogDebug(loggerModule, $"failed to initalize provider {provider.GetType().Name} for service {type.Name}");
            _failedProviders.Add(provider);
            return false;
        }
        CoreLogger.LogDebug(loggerModule, $"successfully iniialized provider {provider.GetType().Name} for service {type.Name}");
        _serviceProviders[type] = provider;
        _activeProviders.Add(provider);
        _unprovidedServices.Remove(type);
        return true;
    }
}
