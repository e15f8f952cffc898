using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Services;

namespace SnowTown.Presentation.SceneService;

/// <summary>Opens scenes by name and tells the stages of a switch.</summary>
public interface ISceneManager : IService
{
    void SwitchScene(string newScene, IEnumerable<IEnumerableAction> preloadActions);
    void SwitchScene(string newScene);
    event Action<string>? SceneRequested;
    event Action<string>? SceneLoadStarted;
    event Action<string>? SceneLoaded;
}

/// <summary>Hands the switch straight to the engine.</summary>
public sealed class KilnSceneManager : NullService, ISceneManager
{
    public event Action<string>? SceneRequested;
    public event Action<string>? SceneLoadStarted;

    // What is loaded, the engine tells itself; nothing is added to that here.
    public event Action<string>? SceneLoaded { add { } remove { } }

    public void SwitchScene(string newScene) => SwitchScene(newScene, []);

    public void SwitchScene(string newScene, IEnumerable<IEnumerableAction> preloadActions) =>
        GameApplication.Instance!.CoroutineFactory.StartCoroutine(() => Switching(newScene, preloadActions));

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
