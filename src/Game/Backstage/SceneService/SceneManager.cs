using SnowTown.Backstage.SceneService.Loading;
using SnowTown.Backstage.SceneService.Transitions;
using SnowTown.Foundation.Collections;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Services;
using SnowTown.Kit;

namespace SnowTown.Backstage.SceneService;

/// <summary>
/// Lets the old scene say goodbye, covers the switch with a transition and allows one switch at a time. Players never meet it:
/// they go by <see cref="LumoSceneSwitchControl"/>.
/// </summary>
public sealed class SceneManager : MonoService, ISceneManager
{
    readonly DictionaryMapper<string, string> _sceneMapping = new(name => name);

    /// <summary>For switches that name none: a template with one or more <see cref="SceneTransition"/>.</summary>
    public ObjectTemplate? defaultSceneTransition;

    /// <summary>Who asks for the first name gets the second scene.</summary>
    public StringPair[] sceneMapping = [];

    /// <summary>Seconds that the old scene may take to say goodbye.</summary>
    public float sceneUnloadTimeout = 5;
    public bool asyncLoading;

    /// <summary>Spread over frames, or all at once.</summary>
    public bool asyncPreloading = true;

    public event Action<string>? SceneRequested;
    public event Action<string>? SceneLoadStarted { add { } remove { } }
    public event Action<string>? SceneLoaded;
    public event Action<string>? TransitionOutStarted;
    public event Action<string>? TransitionOutEnded;
    public event Action<string>? TransitionInStarted;
    public event Action<string>? TransitionInEnded;

    public ICollection<ITask> LoadActions { get; } = [];
    public string? PendingLoad => PendingLoadTask?.SceneName;

    /// <summary>The newest switch that hasn't ended.</summary>
    public ISceneLoaderTask? PendingLoadTask { get; private set; }

    public void QueueLoadAction(ITask task) => LoadActions.Add(task);
    public void SwitchScene(string newScene) => SwitchScene(newScene, []);

    public void SwitchScene(string newScene, IEnumerable<IEnumerableAction> preloadActions)
    {
        var mapped = _sceneMapping[newScene];
        CoreLogger.LogDebug(LoggerModules.SceneManager, $"requested scene {newScene} (mapped to {mapped})");
        SceneRequested?.Invoke(mapped);
        GetLoader(mapped, defaultSceneTransition, preloadActions).Start(-1);
    }

    public ISceneLoaderTask GetLoader(string sceneName, ObjectTemplate? sceneTransition,
        IEnumerable<IEnumerableAction> preloadActions)
    {
        var loader = new SceneLoaderTask(this, sceneName, sceneTransition ?? defaultSceneTransition, preloadActions);
        loader.Done += ending =>
        {
            if (!ending.IsOk())
                return;
            CoreLogger.LogDebug(LoggerModules.SceneManager, $"loaded scene {sceneName}");
            SceneLoaded?.Invoke(sceneName);
        };
        return loader;
    }

    /// <summary>A scene beside another isn't supported: it takes the other's place.</summary>
    public ITask GetAdditiveLoader(string sceneName, ObjectTemplate? sceneTransition, IEnumerable<SceneObject>? removals)
    {
        CoreLogger.LogWarning("additive scene loading is an unsupported action");
        return new SceneLoaderTask(this, sceneName, sceneTransition ?? defaultSceneTransition, []);
    }

    public IEnumerator PreloadActions(IEnumerable<IEnumerableAction> actions) => EnumerableAction.Serialize(actions).Run();
    public void HandlePreloadActions(IEnumerable<IEnumerableAction> actions) =>
        Steps.RunAtOnce(PreloadActions(actions), "preload actions");

    public void HookTransition(SceneTransition? transition)
    {
        if (transition == null)
            return;
        transition.StartTransitionOut += OnStartTransitionOut;
        transition.EndTransitionOut += OnEndTransitionOut;
        transition.StartTransitionIn += OnStartTransitionIn;
        transition.EndTransitionIn += OnEndTransitionIn;
    }

    public void UnhookTransition(SceneTransition? transition)
    {
        if (transition == null)
            return;
        transition.StartTransitionOut -= OnStartTransitionOut;
        transition.EndTransitionOut -= OnEndTransitionOut;
        transition.StartTransitionIn -= OnStartTransitionIn;
        transition.EndTransitionIn -= OnEndTransitionIn;
    }

    /// <summary>
    /// Makes this the pending switch; it then waits for the one before. False when that leads to the same scene.
    /// </summary>
    internal bool Claim(ISceneLoaderTask loader, out ISceneLoaderTask? before)
    {
        before = PendingLoadTask;
        if (before?.SceneName == loader.SceneName)
        {
            CoreLogger.LogNotice(
                LoggerModules.SceneManager, $"{loader.Name}: pending request for the same scene ({loader.SceneName}); ending operation");
            return false;
        }
        CoreLogger.LogDebug(LoggerModules.SceneManager, $"setting pending load to {loader.Name}");
        PendingLoadTask = loader;
        return true;
    }

    /// <summary>A newer switch keeps its claim.</summary>
    internal void Release(ISceneLoaderTask loader)
    {
        if (PendingLoadTask != loader)
            return;
        CoreLogger.LogDebug(LoggerModules.SceneManager, $"resetting pending load from {loader.Name} to null");
        PendingLoadTask = null;
    }

    protected override void OnWake()
    {
        foreach (var pair in sceneMapping)
            _sceneMapping[pair.First] = pair.Second;
    }

    void OnStartTransitionOut(SceneTransition transition) => Tell("start transition out", TransitionOutStarted);
    void OnEndTransitionOut(SceneTransition transition) => Tell("end transition out", TransitionOutEnded);
    void OnStartTransitionIn(SceneTransition transition) => Tell("start transition in", TransitionInStarted);

    void OnEndTransitionIn(SceneTransition transition)
    {
        Tell("end transition in", TransitionInEnded);
        UnhookTransition(transition);
    }

    static void Tell(string stage, Action<string>? listeners)
    {
        CoreLogger.LogInfo(LoggerModules.SceneManager, $"scene manager received {stage} event");
        listeners?.Invoke(SceneController.Current?.SceneName ?? "<unknown>");
    }
}
