/*
 * Takes modules from waiting to ready or failed and answers requests for them by class. Both Init
 * methods pick the waiting modules of a range of stages, TakeUp fetches each one's initializer,
 * and Record files the module by how that ended. Start then begins the ready modules in one go,
 * and Stop ends them. Get serves a module that is ready, or else runs its initializer out of turn
 * and, once Start has run, starts it as well.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Services;

namespace SnowTown.Kernel.Modules;

/// <summary>Makes the modules ready stage by stage, starts them together and hands them out by class.</summary>
public sealed class ModuleContainer : IModuleContainer
{
    /// <summary>
    /// These maps are the steps of a module's way: it waits in _availableModules, sits in
    /// _modulesInInitState while its initializer runs, and ends here or in _failedModules. The key
    /// is the module's own class, so a request by base class or interface finds nothing.
    /// </summary>
    readonly Dictionary<Type, IModule> _modules = [];
    readonly Dictionary<Type, IModule> _availableModules = [];
    readonly Dictionary<Type, IModule> _failedModules = [];
    readonly Dictionary<Type, ITask> _modulesInInitState = [];
    bool _started;
    bool _stopped;

    public ModuleContainer(TaskFactory taskFactory, IServiceResolver serviceResolver)
    {
        TaskFactory = taskFactory;
        ServiceResolver = serviceResolver;
        // Add throws on a second module of the same class, so the task factory's object may hold
        // only one of each.
        foreach (var module in taskFactory.Object.GetAll<IModule>(Search.Below))
            _availableModules.Add(module.GetType(), module);
    }

    public IServiceResolver ServiceResolver { get; }
    public ITaskFactory TaskFactory { get; }
    public IEnumerable<IModule> Modules => _modules.Values;

    /// <summary>Modules that the program has to do without.</summary>
    public IEnumerable<IModule> FailedModules => _failedModules.Values;

    /// <summary>Makes the modules of a range of stages ready before it returns.</summary>
    public void Init(int fromStage, int toStage)
    {
        CoreLogger.LogDebug(
            LoggerModules.GameApplication, $"requested blocking initialization of modules stages {fromStage} to {toStage}");
        foreach (var module in Waiting(fromStage, toStage))
        {
            if (TakeUp(module) is { } initializer)
                Record(module, initializer.Handle());
        }
    }

    /// <summary>Makes the modules of a range of stages ready side by side.</summary>
    public void Init(int fromStage, int toStage, Action handler)
    {
        CoreLogger.LogDebug(
            LoggerModules.GameApplication,
            $"requesgted non blocking initialization of modules stages {fromStage} to {toStage}; total available: {_availableModules.Count}");
        var initializers = new List<ITask>();
        var remaining = 0;
        foreach (var module in Waiting(fromStage, toStage))
        {
            if (TakeUp(module) is not { } initializer)
                continue;
            remaining++;
            // The initializers are gathered before the parallel task starts, and the closures
            // share one counter: with three modules the log counts 2, 1, 0. A module without an
            // initializer isn't counted.
            initializer.Done += ending => Record(module, ending, --remaining);
            initializers.Add(initializer);
            CoreLogger.LogDebug(LoggerModules.GameApplication, $"located module {module.GetType().Name} - starting init");
        }
        TaskFactory.Parallelize(initializers).Start(_ => handler(), -1);
    }

    public void Start()
    {
        if (_started)
        {
            CoreLogger.LogWarning(LoggerModules.GameApplication, "Start called twice!");
            return;
        }
        // A copy, because StartModule may call Get, which can add to _modules, and a dictionary
        // that grows during its own loop throws.
        foreach (var module in _modules.Values.ToList())
            StartOne(module);
        _started = true;
    }

    public void Stop()
    {
        if (!_started || _stopped)
        {
            CoreLogger.LogWarning(LoggerModules.GameApplication, _started ? "Stop called twice!" : "Stop called before Start!");
            return;
        }
        // Each module is stopped and terminated before the next one's turn, so a module stopped
        // later can find an earlier one already terminated.
        foreach (var module in _modules.Values)
        {
            CoreLogger.LogDebug(LoggerModules.GameApplication, $"stopping and terminating module {module.GetType().Name}");
            module.StopModule();
            module.Terminate();
        }
        _stopped = true;
    }

    public T? Get<T>() where T : class, IModule
    {
        if (_modules.TryGetValue(typeof(T), out var ready))
            return (T)ready;
        // This call must answer before it returns, so it can't wait for a running initializer. A
        // module whose initializer asks for the module itself, directly or through another, ends
        // up here too.
        if (_modulesInInitState.ContainsKey(typeof(T)))
        {
            CoreLogger.LogError(
                LoggerModules.GameApplication, $"module {typeof(T).Name} is initializing and cannot be retrieved at the moment");
            return null;
        }
        // A module that failed before is no longer available, so it gives null without a second
        // try.
        if (!_availableModules.TryGetValue(typeof(T), out var module) || TakeUp(module) is not { } initializer)
            return null;
        Record(module, initializer.Handle());
        return StartLate(module) as T;
    }

    public void Get<T>(Action<TaskEnding, T?> handler) where T : class, IModule
    {
        if (_modules.TryGetValue(typeof(T), out var ready))
        {
            handler(TaskEnding.Done, (T)ready);
        }
        else if (_modulesInInitState.TryGetValue(typeof(T), out var running))
        {
            running.Done += ending => handler(ending, _modules.GetValueOrDefault(typeof(T)) as T);
        }
        else if (!_availableModules.TryGetValue(typeof(T), out var module) || TakeUp(module) is not { } initializer)
        {
            handler(TaskEnding.Cancelled, null);
        }
        else
        {
            // Record has to come first: StartLate looks in _modules, which Record fills. After a
            // failure StartLate gives null, and the handler gets that with the ending.
            initializer.Done += ending => Record(module, ending);
            initializer.Done += ending => handler(ending, StartLate(module) as T);
            initializer.Start(-1);
        }
    }

    /// <summary>
    /// A copy, as TakeUp removes from _availableModules while the callers loop. Both ends count: 2
    /// to 4 picks stages 2, 3 and 4, not sorted by stage.
    /// </summary>
    List<IModule> Waiting(int fromStage, int toStage) =>
        [.. _availableModules.Values.Where(module => module.Stage >= fromStage && module.Stage <= toStage)];

    ITask? TakeUp(IModule module)
    {
        var type = module.GetType();
        // Removed before the initializer is asked for, so a request made meanwhile can't take the
        // module up again.
        _availableModules.Remove(type);
        var initializer = module.GetInitializer(this);
        if (initializer == null)
        {
            CoreLogger.LogError(LoggerModules.GameApplication, $"failed to retrieve initializer for module {type.Name}");
            _failedModules[type] = module;
            return null;
        }
        _modulesInInitState[type] = initializer;
        return initializer;
    }

    void Record(IModule module, TaskEnding ending, int? remaining = null)
    {
        var type = module.GetType();
        _modulesInInitState.Remove(type);
        (ending.IsOk() ? _modules : _failedModules)[type] = module;
        CoreLogger.LogDebug(LoggerModules.GameApplication, (ending.IsOk(), remaining) switch
        {
            (true, null) => $"successfully initialized module {type.Name}",
            (false, null) => $"failed to initalize module {type.Name}: {ending}",
            (true, _) => $"successfully done with module {type.Name} ({ending}); {remaining} modules remaining",
            (false, _) => $"failed with module {type.Name} ({ending}); {remaining} modules remaining",
        });
    }

    // Whoever is ready only after the common start begins at once.
    IModule? StartLate(IModule module)
    {
        if (!_modules.ContainsKey(module.GetType()))
            return null;
        // With no Start yet, the module is handed out ready but not begun, and Start begins it
        // with the rest.
        if (_started)
            StartOne(module);
        return module;
    }

    void StartOne(IModule module)
    {
        CoreLogger.LogDebug(LoggerModules.GameApplication, $"starting module {module.GetType().Name}");
        // Caught for each module, so one that throws doesn't keep the others from starting.
        try
        {
            module.StartModule();
        }
        catch (Exception error)
        {
            CoreLogger.LogError(LoggerModules.GameApplication, $"failed to initialize module {module.GetType().Name}:{error}");
            _failedModules[module.GetType()] = module;
        }
    }
}
