/*
 * Runs the life of one scene, from waking to leaving. OnWake makes the controller current, and
 * Init polls the entries until all are done, then opens the resource libraries and raises
 * SceneStarted. When a switch calls PrepareToUnload, Terminate runs the exits side by side and
 * sets ReadyToUnload, which the switch polls before it calls OnSceneClosing. The list of active
 * controllers and the current one are shared by the controllers; entries and exits belong to each.
 */
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Presentation.Assets;
using SnowTown.Presentation.BackButton;

namespace SnowTown.Backstage.SceneService;

/// <summary>
/// What a switch needs to know of the scene that it leaves. The application answers where a scene has no controller.
/// </summary>
public interface ISceneController
{
    Transform Transform { get; }
    string SceneName { get; }
    IDispatcher Dispatcher { get; }

    /// <summary>False when the exits run already.</summary>
    bool AddExit(ISceneExit sceneExit);
    void PrepareToUnload();
    bool ReadyToUnload { get; }
    void OnSceneClosing();
    ITaskFactory TaskFactory { get; }
    ICoroutineFactory CoroutineFactory { get; }
}

public enum SceneType
{
    Technical = 0,
    Menu = 1,
    Gameplay = 2,
    Advertising = 3,
    Testing = 4,
}

/// <summary>One for a scene: waits until all its entries are done, and runs its exits before it goes.</summary>
public sealed class SceneController : TaskFactory, IResourceLibrary, ISceneController, IBackButtonListener
{
    sealed class Shared
    {
        public readonly List<SceneController> ActiveControllers = [];
        /// <summary>
        /// OnDestroyed doesn't reset it, so it may still point to a controller that is gone;
        /// readers go through OrNone.
        /// </summary>
        public SceneController? Current;
    }

    static readonly PerRun<Shared> s_shared = new(() => new Shared());

    /// <summary>
    /// Entries handed in by code, beside those that Init finds below the object. The list of exits
    /// works the same way for Terminate.
    /// </summary>
    readonly List<ISceneEntry> _pendingEntries = [];
    readonly List<ISceneExit> _pendingExits = [];
    IReadOnlyList<IResourceLibrary> _resourceLibraries = [];
    /// <summary>
    /// Set while Init or Terminate works on its own copy of the list. A late addition would never
    /// be looked at, so it is refused.
    /// </summary>
    bool _inEntry, _inExit;

    public bool handleBackButton = true;
    public string sceneName = "";
    public SceneType sceneType = SceneType.Gameplay;

    public event Action? SceneStarted;

    /// <summary>The one that woke last; without one the application.</summary>
    public static ISceneController? Current =>
        s_shared.Value.Current.OrNone() ?? (ISceneController?)IApplication.Instance;

    public bool ReadyToRun { get; private set; }
    public bool ReadyToUnload { get; private set; }
    /// <summary>
    /// Without a name of its own, it asks for the latest scene at each read, so the answer can
    /// change as scenes are loaded.
    /// </summary>
    public string SceneName => sceneName == "" ? Scenes.Latest : sceneName;
    public IDispatcher Dispatcher => this;
    public ITaskFactory TaskFactory => this;
    public ICoroutineFactory CoroutineFactory => this;

    /// <summary>False when the scene looks at its entries already.</summary>
    public bool AddEntry(ISceneEntry entry) => Add(_pendingEntries, entry, !_inEntry);
    public bool AddExit(ISceneExit sceneExit) => Add(_pendingExits, sceneExit, !_inExit);

    /// <summary>
    /// Returns before the exits are done; the caller has to watch ReadyToUnload.
    /// </summary>
    public void PrepareToUnload()
    {
        Note($"scene {SceneName} received PrepareToUnload - calling Terminate");
        Run(Terminate());
    }

    public void OnSceneClosing()
    {
        if (ReadyToUnload)
            Note($"scene {SceneName} received SceneClosing");
        else
            CoreLogger.LogWarning(LoggerModules.SceneManager, $"scene {SceneName} received SceneClosing without being ready!");
    }

    public T? GetResource<T>(string name) where T : EngineObject => GetResource<T>(name, false);

    /// <summary>
    /// The controller is a library itself and may be among those found below its object; without
    /// the check it would ask itself forever. The first library that has the name as a T wins, and
    /// before Init is through the answer is null.
    /// </summary>
    public T? GetResource<T>(string name, bool isCascading) where T : EngineObject =>
        _resourceLibraries.Where(library => library != this).Select(library => library.GetResource<T>(name))
            .FirstOrDefault(found => found != null);

    public void SubscribeToBackButtonEvent() => IApplication.Instance?.GetService<IBackButtonService>().AddListener(this);

    public void UnSubscribeFromBackButtonEvent()
    {
        // ReadyToRun is set in the same step as the subscription, so before it there is nothing to
        // remove. Both Terminate and OnDestroyed come here, so the removal can be asked for twice.
        if (ReadyToRun)
            IApplication.Instance?.GetService<IBackButtonService>().RemoveListener(this);
    }

    public bool HandleBackButtonPress()
    {
        IApplication.Instance?.GetService<IBackButtonService>().DefaultBackButtonAction();
        return true;
    }

    protected override void OnWake()
    {
        StartDispatching();
        var shared = s_shared.Value;
        // Checked before this controller joins the list, or it would find its own name there.
        if (shared.ActiveControllers.Exists(other => other.SceneName == SceneName))
            CoreLogger.LogWarning(LoggerModules.SceneManager, $"scene controller with name {SceneName} already active!");
        else if (shared.ActiveControllers.Count > 0)
            CoreLogger.LogWarning(LoggerModules.SceneManager,
                $"scene controller {SceneName} awakening while there are other active controllers!");
        shared.ActiveControllers.Add(this);
        Note($"scene controller for scene {SceneName} awakening and setting itself current instead of {shared.Current.OrNone()?.SceneName ?? "null"}");
        shared.Current = this;
    }

    protected override void OnStart() => Run(Init());

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Note($"scene controller {SceneName} going down!");
        // Its exits never ran when the scene was left by another way.
        UnSubscribeFromBackButtonEvent();
        s_shared.Value.ActiveControllers.Remove(this);
    }

    IEnumerator Init()
    {
        var lap = Lap.Begin();
        // Taken once: entries that appear below the object later don't hold up the start.
        List<ISceneEntry> entries = [.. Object.GetAll<ISceneEntry>(Search.Below), .. _pendingEntries];
        Note($"scene {SceneName} Starting Init with {entries.Count} scene entries");
        _inEntry = true;
        bool isDone;
        do
        {
            // Looked at before the wait, so the scene starts a frame after all were seen done, and
            // even a scene without entries waits one frame. An entry that never gets done holds
            // the start forever.
            isDone = entries.TrueForAll(entry => entry.Done);
            yield return null;
        }
        while (!isDone);
        ReadyToRun = true;
        // Filled before SceneStarted is raised, so its listeners can already fetch resources.
        _resourceLibraries = Object.GetAll<IResourceLibrary>(Search.Below);
        _inEntry = false;
        _pendingEntries.Clear();
        if (handleBackButton)
            SubscribeToBackButtonEvent();
        SceneStarted?.Invoke();
        Note($"Init Done - took {lap.RealSeconds} seconds, {lap.Frames} frames");
    }

    IEnumerator Terminate()
    {
        var lap = Lap.Begin();
        // Closed before the exits are gathered, so AddExit says false from here on and its caller
        // knows that the exit won't run.
        _inExit = true;
        List<ISceneExit> exits = [.. Object.GetAll<ISceneExit>(Search.Below), .. _pendingExits];
        Note($"scene {SceneName} Starting Terminate with {exits.Count} exits");
        UnSubscribeFromBackButtonEvent();
        // The exits run together, so the wait is as long as the slowest of them and not their sum.
        yield return IApplication.Instance!.CoroutineFactory.StartCoroutine(
            EnumerableAction.Parallelize(exits.Select(exit => exit.ExitSequence)));
        ReadyToUnload = true;
        _inExit = false;
        _pendingExits.Clear();
        Note($"Terminate Done in {lap.RealSeconds} seconds, {lap.Frames} frames");
    }

    /// <summary>
    /// The result tells the caller whether the item was taken; a refused one is not kept for later.
    /// </summary>
    static bool Add<T>(List<T> list, T item, bool isOpen)
    {
        if (isOpen)
            list.Add(item);
        return isOpen;
    }

    static void Note(string text) => CoreLogger.LogDebug(LoggerModules.SceneManager, text);
}
