using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Configuration;
using SnowTown.Kernel.Modules;
using SnowTown.Kernel.Services;
using SnowTown.Presentation.Assets;
using SnowTown.Presentation.BackButton;
using SnowTown.Presentation.Dialogs;
using SnowTown.Presentation.Modals;
using SnowTown.Presentation.SceneService;
using SnowTown.Publishing.Services;

namespace SnowTown.Kernel.Application;

/// <summary>The one application object as the rest of the program sees it.</summary>
public interface IGameApplication
{
    IAssetManager AssetManager { get; }
    ILocalNotificationServices NotificationServices { get; }
    ISceneManager SceneManager { get; }
    IGeneralDialogService GeneralDialog { get; }
    IBackButtonService BackButtonService { get; }
    ITaskFactory TaskFactory { get; }
    IModalityManager ModalityManager { get; }
    IApplicationEvents ApplicationEvents { get; }
    IConfigurationService Configuration { get; }
    IDispatcher Dispatcher { get; }
    IServiceResolver ServiceResolver { get; }
    IModuleContainer ModuleContainer { get; }
    ICoroutineFactory CoroutineFactory { get; }

    /// <summary>Set by the start chain when the framework's services are ready.</summary>
    bool ContextServicesInitDone { get; set; }

    Transform Transform { get; }
    T? GetComponent<T>() where T : class;
}

/// <summary>What happens to the window and the scenes.</summary>
public interface IApplicationEvents
{
    event Action? GainedFocus;
    event Action? LostFocus;
    event Action? Paused;

    /// <summary>With the seconds spent away.</summary>
    event Action<float>? Resumed;
    event Action? Quit;

    /// <summary>With the scene's index.</summary>
    event Action<int>? LevelLoaded;
}

/// <summary>Listens to the engine for as long as the program runs.</summary>
sealed class ApplicaitonEvents : IApplicationEvents
{
    float _pauseStart;

    public ApplicaitonEvents()
    {
        App.Focused += gained => (gained ? GainedFocus : LostFocus)?.Invoke();
        App.Paused += OnPaused;
        App.Quitting += () => Quit?.Invoke();
        Scenes.Loaded += (_, index) => LevelLoaded?.Invoke(index);
    }

    public event Action? GainedFocus;
    public event Action? LostFocus;
    public event Action? Paused;
    public event Action<float>? Resumed;
    public event Action? Quit;
    public event Action<int>? LevelLoaded;

    void OnPaused(bool paused)
    {
        if (paused)
        {
            _pauseStart = Clock.RealNow;
            Paused?.Invoke();
        }
        else
        {
            Resumed?.Invoke(Clock.RealNow - _pauseStart);
        }
    }
}
