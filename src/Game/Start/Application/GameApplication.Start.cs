using SnowTown.Backstage.SceneService;
using SnowTown.Foundation.Extensions;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Configuration;
using SnowTown.Kernel.Services;
using SnowTown.Presentation.Assets;
using SnowTown.Presentation.BackButton;
using SnowTown.Presentation.Dialogs;
using SnowTown.Presentation.Modals;

namespace SnowTown.Start.Application;

// The start, from the first service to the open game.
public sealed partial class GameApplication
{
    /// <summary>After so many times the warning time the start has failed.</summary>
    const int Patience = 3;

    /// <summary>Says so and ends the program: a window that stays empty for ever would be worse.</summary>
    public static void FailToStart(string reason)
    {
        CoreLogger.LogError("Init", $"failed to start the application: {reason}");
        App.Quit(exitStatus: 1);
    }

    public IEnumerator Init()
    {
        // The flag is shared by all instances, so a second application object is turned away too
        // while a start is running.
        var shared = s_shared.Value;
        if (shared.InitInProgress)
        {
            CoreLogger.LogError(LoggerModules.GameApplication, "attempt to initialize kernel while already doing so!");
            yield break;
        }
        Screen.FrameRate = targetFrameRate;
        IApplication.Instance = this;
        shared.InitInProgress = true;

        var queue = Object.AddMissingComponent<TaskQueue>();
        // Inactive while it is being filled; it is switched on when the order of the steps is
        // complete.
        queue.Active = false;
        QueueSteps(queue);
        queue.Active = true;

        var start = Clock.Now;   // stands still while the window is minimised
        while (shared.InitInProgress)
        {
            // HasRunOutOfTime has already reported the failure and asked the program to quit, so
            // leaving is all that remains.
            if (HasRunOutOfTime(start))
                yield break;
            yield return null;
        }
        // Twice: nothing starts on a module that isn't ready.
        if (HasFailed())
            yield break;
        _gameModules.Start();
        if (HasFailed())
            yield break;
        // Starting the modules has set off ContextRoot's start chain, which goes on over later
        // frames. The clock isn't reset: both waits together must keep within the one limit.
        while (!ContextServicesInitDone)
        {
            if (HasRunOutOfTime(start))
                yield break;
            yield return null;
        }
        shared.InitDone?.Invoke();
        CoreLogger.LogDebug(LoggerModules.GameApplication, "GameApplication succesfully finished Init!");
    }

    /// <summary>
    /// The order decides what a step can rely on. The three ranges cover all stages without a gap:
    /// below 0, 0 itself, and 1 upwards. ContextRoot, with stage 1, is therefore initialised after
    /// the asset and scene managers have been looked up.
    /// </summary>
    void QueueSteps(TaskQueue queue)
    {
        queue.Enqueue(AddServiceProviders, "Add Service Providers to Service Resolver");
        QueueService<IConfigurationService>(queue, service => _configurationService = service);
        QueueService<IModalityManager>(queue, service => _modalityManager = service);
        QueueService<IBackButtonService>(queue, service => _backButtonService = service);
        QueueService<IGeneralDialogService>(queue, service => _generalDialogService = service);
        queue.Enqueue(LoadLoggerConfig, "");
        QueueStages(queue, int.MinValue, -1);
        QueueService<IAssetManager>(queue, service => _assetManager = service);
        QueueService<ISceneManager>(queue, service => _sceneManager = service);
        QueueStages(queue, 0, 0);
        QueueStages(queue, 1, int.MaxValue);
        // Again: the modules have brought names of their own.
        queue.Enqueue(LoadLoggerConfig, "");
        queue.Enqueue(EndStart, "");
    }

    static void EndStart()
    {
        IApplication.NoteStart();
        s_shared.Value.InitInProgress = false;
    }

    /// <summary>
    /// Has to come before the first lookup, or services placed below this object would not be among
    /// the providers.
    /// </summary>
    void AddServiceProviders()
    {
        foreach (var service in Object.GetAll<IService>(Search.Below))
            _serviceResolver.AddProvider(service, priority: 0);
    }

    // Without a provider the stand-in stays.
    void QueueService<T>(TaskQueue queue, Action<T> keep) where T : class
    {
        // Shared by the two closures: the callback sets it, and the predicate holds the queue
        // until then, because the answer may come in a later frame. A null service counts as an
        // answer too.
        var answered = false;
        queue.Enqueue(() => _serviceResolver.Get<T>((ending, service) =>
        {
            CoreLogger.LogDebug(
                LoggerModules.GameApplication,
                $"done preparing service {typeof(T).Name}: {ending}; provider is: {service?.GetType().Name ?? "null"}");
            if (service != null)
                keep(service);
            answered = true;
        }), "");
        queue.FromPredicate(() => answered, $"find service {typeof(T).Name}");
    }

    /// <summary>
    /// Works like QueueService: the first task begins the stages, the second holds the queue until
    /// the modules call back.
    /// </summary>
    void QueueStages(TaskQueue queue, int from, int to)
    {
        var done = false;
        queue.Enqueue(() => _gameModules.Init(from, to, () => done = true), "");
        queue.FromPredicate(() => done, "");
    }

    /// <summary>
    /// Not a mere question: if there is a failed module, the first one is named in the log and the
    /// program is told to quit.
    /// </summary>
    bool HasFailed()
    {
        if (_gameModules.FailedModules.FirstOrDefault() is not { } failed)
            return false;
        FailToStart($"{failed.GetType().Name} is not ready");
        return true;
    }

    /// <summary>
    /// With the default timeout of 20 and a patience of 3, the start fails after 60 seconds. The
    /// warning comes only in the frame that crosses 20: at 20.01 with a delta of 0.03 the frame
    /// before stood at 19.98, so it is logged; at 20.04 the frame before was already past 20, so it
    /// isn't.
    /// </summary>
    bool HasRunOutOfTime(float start)
    {
        var seconds = Clock.Now - start;
        if (seconds > initTimeout * Patience)
            FailToStart($"not ready after {seconds:0} seconds");
        else if (seconds > initTimeout && seconds - Clock.Delta <= initTimeout)
            CoreLogger.LogWarning(LoggerModules.GameApplication, "timeout in creating GameApplication object");
        return seconds > initTimeout * Patience;
    }
}
