/*
 * Carries out one scene switch as a task, from the claim on the scene manager to the load of the
 * new scene. Controller waits for the switch before it, lets the old scene run its exits, does the
 * preload actions, and then loads at once or in the background as the manager's settings say.
 * SceneLoaderTask reads those settings from the manager when each step is reached, not when it is
 * made. The level event is used only for logging, and both it and the claim are given up in the
 * finally block.
 */
using SnowTown.Backstage.SceneService.Transitions;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;

namespace SnowTown.Backstage.SceneService.Loading;

public interface ISceneLoaderTask : ITask
{
    string SceneName { get; }
}

/// <summary>One switch: waits for its turn, lets the old scene end, and shows the new one.</summary>
public sealed class SceneLoaderTask : ControllerTask, ISceneLoaderTask
{
    readonly SceneManager _sceneManager;
    readonly string _sceneName;
    readonly ObjectTemplate? _sceneTransition;
    readonly IEnumerable<IEnumerableAction> _preloadActions;
    /// <summary>
    /// Restarted once the old scene has been left, so the logged time covers the preload actions as
    /// well as the load.
    /// </summary>
    Lap _levelLoad;

    public SceneLoaderTask(
        SceneManager sceneManager, string sceneName, ObjectTemplate? sceneTransition,
            IEnumerable<IEnumerableAction> preloadActions)
        : base(IApplication.Instance!.TaskFactory)
    {
        (_sceneManager, _sceneName, _sceneTransition, _preloadActions) =
            (sceneManager, sceneName, sceneTransition, preloadActions);
        _name = $"loading scene {sceneName}";
    }

    public event Action? SceneLoadStarted;
    public string SceneName => _sceneName;

    /// <summary>
    /// Only logs: a switch that was started runs on to its end.
    /// </summary>
    public override void Cancel() =>
        CoreLogger.LogError(LoggerModules.SceneManager,
            $"cancel requested on loading of scene {_sceneName}, but is not supported!");

    protected override IEnumerator Controller()
    {
        // Asked first: nobody should leave a scene for one that isn't there.
        if (Scenes.Find(_sceneName) == null)
        {
            InvokeDone(TaskEnding.Exception);
            yield break;
        }
        // Switches form a chain. If A runs and B then C are started, B waits for A and C for B;
        // A's release leaves the claim alone, as the pending one is C by then. A request for the
        // scene already pending stops here.
        if (!_sceneManager.Claim(this, out var before))
            yield break;
        var events = IApplication.Instance!.ApplicationEvents;
        events.LevelLoaded += OnLevelLoaded;
        try
        {
            if (before != null)
                yield return WaitFor(before);
            yield return LeaveOldScene();
            _levelLoad = Lap.Begin();
            // Without async preloading the actions all run within this call, and the loop below
            // gets an empty list so that they don't run twice.
            if (!_sceneManager.asyncPreloading)
                _sceneManager.HandlePreloadActions(_preloadActions);
            // Step by step here, so that an error in one of them ends the task.
            for (var steps = _sceneManager.PreloadActions(_sceneManager.asyncPreloading
                ? _preloadActions
                : []); steps.MoveNext();)
                yield return steps.Current;
            yield return _sceneManager.asyncLoading ? LoadInBackground() : LoadAtOnce();
        }
        finally
        {
            // Otherwise the application's events would keep this task alive and it would log each
            // later level as its own.
            events.LevelLoaded -= OnLevelLoaded;
            _sceneManager.Release(this);
        }
    }

    IEnumerator WaitFor(ISceneLoaderTask before)
    {
        CoreLogger.LogNotice(LoggerModules.SceneManager, $"{_name}: waiting on loader {before.Name}...");
        yield return IApplication.Instance!.CoroutineFactory.Wait(before);
        CoreLogger.LogNotice(LoggerModules.SceneManager, $"{_name}: waiting on loader {before.Name} done!");
    }

    IEnumerator LeaveOldScene()
    {
        var lap = Lap.Begin();
        // Current falls back to the application, so this is met only when there is neither. The
        // switch then goes on without exits or transition.
        if (SceneController.Current is not { } controller)
        {
            CoreLogger.LogWarning(LoggerModules.SceneManager, "Unable to find Norvale Scene Controller!");
            yield break;
        }
        // Must come before PrepareToUnload, which starts gathering the exits below the controller;
        // a transition added later would be missed.
        if (_sceneTransition != null)
            Inject(_sceneTransition, controller);
        controller.PrepareToUnload();
        CoreLogger.LogInfo(LoggerModules.SceneManager,
            $"{_name}: waiting for current scene {controller.SceneName} to be ready to unload");
        // Measured in real time, so a paused game can't stretch it. After the timeout the switch
        // goes on though the exits still run, and OnSceneClosing logs a warning.
        while (!controller.ReadyToUnload && lap.RealSeconds <= _sceneManager.sceneUnloadTimeout)
            yield return null;
        CoreLogger.LogInfo(LoggerModules.SceneManager,
            $"scene {controller.SceneName} done - wait took {lap.RealSeconds} seconds");
        controller.OnSceneClosing();
    }

    /// <summary>The old scene starts it with its exits; it outlives that scene and ends over the new one.</summary>
    void Inject(ObjectTemplate template, ISceneController controller)
    {
        CoreLogger.LogInfo(LoggerModules.SceneManager, $"injecting effect {template.Name} into the scene");
        var copy = template.Create();
        // Hooked before the exits start, so that the manager hears the first stage too. It unhooks
        // itself when the transition in has ended.
        _sceneManager.HookTransition(copy.Get<SceneTransition>());
        copy.Persistent = true;
        copy.Transform.SetParent(controller.Transform);
        foreach (var transition in copy.GetAll<SceneTransition>())
            CoreLogger.LogInfo(LoggerModules.SceneManager, $"\tinjecting effect {transition.GetType().Name}");
    }

    /// <summary>
    /// Raises SceneLoadStarted two frame ends after the load call, whereas LoadInBackground raises
    /// it just before loading.
    /// </summary>
    IEnumerator LoadAtOnce()
    {
        Scenes.Load(_sceneName);
        _progress = 1;
        CoreLogger.LogDebug(LoggerModules.SceneManager, $"Loading new scene {_sceneName} synchronously...");
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        SceneLoadStarted?.Invoke();
    }

    IEnumerator LoadInBackground()
    {
        CoreLogger.LogDebug(LoggerModules.SceneManager, $"Loading new scene {_sceneName} asynchronously...");
        SceneLoadStarted?.Invoke();
        yield return Scenes.Load(_sceneName);
    }

    void OnLevelLoaded(int index) => CoreLogger.LogDebug(
        LoggerModules.SceneManager,
        $"requested scene {_sceneName} was loaded; loading took {_levelLoad.RealSeconds} seconds and {_levelLoad.Frames} frames");
}
