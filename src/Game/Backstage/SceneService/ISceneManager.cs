using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Services;

namespace SnowTown.Backstage.SceneService;

/// <summary>Opens scenes by name and tells the stages of a switch.</summary>
public interface ISceneManager : IService
{
    void SwitchScene(string newScene, IEnumerable<IEnumerableAction> preloadActions);
    void SwitchScene(string newScene);
    event Action<string>? SceneRequested;
    event Action<string>? SceneLoadStarted;
    event Action<string>? SceneLoaded;
    event Action<string>? TransitionOutStarted;
    event Action<string>? TransitionOutEnded;
    event Action<string>? TransitionInStarted;
    event Action<string>? TransitionInEnded;

    /// <summary>A task, not started yet, that shows the scene. The removals go once it is there.</summary>
    ITask GetAdditiveLoader(string sceneName, ObjectTemplate? sceneTransition, IEnumerable<SceneObject>? removals);
    ICollection<ITask> LoadActions { get; }

    /// <summary>The scene that is being loaded.</summary>
    string? PendingLoad { get; }
}

/// <summary>Hands the switch straight to the engine.</summary>
public sealed class KilnSceneManager : NullService, ISceneManager
{
    public event Action<string>? SceneRequested;
    public event Action<string>? SceneLoadStarted;

    // What is loaded, the engine tells itself; nothing is added to that here.
    public event Action<string>? SceneLoaded { add { } remove { } }
    public event Action<string>? TransitionOutStarted { add { } remove { } }
    public event Action<string>? TransitionOutEnded { add { } remove { } }
    public event Action<string>? TransitionInStarted { add { } remove { } }
    public event Action<string>? TransitionInEnded { add { } remove { } }

    public ICollection<ITask> LoadActions { get; } = [];
    public string? PendingLoad => null;

    public void SwitchScene(string newScene) => SwitchScene(newScene, []);

    public void SwitchScene(string newScene, IEnumerable<IEnumerableAction> preloadActions) =>
        IApplication.Instance!.CoroutineFactory.StartCoroutine(() => Switching(newScene, preloadActions));

    /// <summary>The scene is shown when the task is started, not before.</summary>
    public ITask GetAdditiveLoader(string sceneName, ObjectTemplate? sceneTransition, IEnumerable<SceneObject>? removals)
    {
        var task = IApplication.Instance!.TaskFactory.FromAsyncOperation(() => Scenes.Load(sceneName, additive: true)
            ?? throw new InvalidOperationException($"no scene '{sceneName}'"));
        task.Name = $"load scene {sceneName}";
        return task;
    }

    IEnumerator Switching(string newScene, IEnumerable<IEnumerableAction> preloadActions)
    {
        SceneRequested?.Invoke(newScene);
        foreach (var action in preloadActions)
            yield return action.Run();
        CoreLogger.LogNotice(nameof(KilnSceneManager), $"switching to scene {newScene}");
        SceneLoadStarted?.Invoke(newScene);
        Scenes.Load(newScene);
    }
}
