using SnowTown.Backstage.Online.Realtime;
using SnowTown.Backstage.SceneService;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Configuration;
using SnowTown.Kernel.Contexts;
using SnowTown.Kernel.Modules;
using SnowTown.Kernel.Services;
using SnowTown.Presentation.Assets;
using SnowTown.Presentation.BackButton;
using SnowTown.Presentation.Dialogs;
using SnowTown.Presentation.Modals;
using SnowTown.Publishing.Services;
using SnowTown.Start.Bindings;

namespace SnowTown.Start.Application;

/// <summary>
/// The one object that outlives all scenes: owns the services and modules, and starts them. Until the start has found
/// the real services, harmless ones stand in for them.
/// </summary>
public sealed partial class GameApplication : TaskFactory, IGameApplication
{
    /// <summary>
    /// Kept apart from the instance so that handlers can be added to InitDone before an application
    /// object exists.
    /// </summary>
    sealed class Shared
    {
        public bool InitInProgress;
        public Action? InitDone;
    }

    const string ApplicationResourceName = "Norvale_Application";

    static readonly PerRun<Shared> s_shared = new(() => new Shared());

    /// <summary>
    /// This field, the resolver and the module container are filled in OnWake because they need the
    /// application itself, which a field initialiser can't pass on. They must not be read earlier.
    /// </summary>
    IAssetManager _assetManager = null!;
    ISceneManager _sceneManager = new KilnSceneManager();
    IGeneralDialogService _generalDialogService = new NullGeneralDialogService();
    IBackButtonService _backButtonService = new NullBackButtonService();
    IModalityManager _modalityManager = new NullModalityManager();
    IConfigurationService _configurationService = new ConfigurationServiceAdaptor();
    ServiceResolver _serviceResolver = null!;
    ModuleContainer _gameModules = null!;

    /// <summary>Seconds after which a slow start is worth a warning.</summary>
    public float initTimeout = 20;
    /// <summary>
    /// Frames per second, applied when Init begins.
    /// </summary>
    public int targetFrameRate = 30;

    /// <summary>Everything has started; the first scene may open.</summary>
    public static event Action? InitDone
    {
        add => s_shared.Value.InitDone += value;
        remove => s_shared.Value.InitDone -= value;
    }

    /// <summary>
    /// Hides the inherited property to give the wider interface. The cast lets null through but
    /// throws if the instance is an application of another type.
    /// </summary>
    public static new IGameApplication? Instance => (IGameApplication?)IApplication.Instance;

    public IAssetManager AssetManager => _assetManager;
    public ILocalNotificationServices NotificationServices { get; } = new NullNotifications();
    public ISceneManager SceneManager => _sceneManager;
    public IGeneralDialogService GeneralDialog => _generalDialogService;
    public IBackButtonService BackButtonService => _backButtonService;
    /// <summary>
    /// The application plays this part itself, as it does for Dispatcher and CoroutineFactory, so
    /// work given to any of the three runs on the object that outlives the scenes.
    /// </summary>
    public ITaskFactory TaskFactory => this;
    public IModalityManager ModalityManager => _modalityManager;
    public IApplicationEvents ApplicationEvents { get; } = new ApplicaitonEvents();
    public IConfigurationService Configuration => _configurationService;
    public IDispatcher Dispatcher => this;
    public IServiceResolver ServiceResolver => _serviceResolver;
    public IModuleContainer ModuleContainer => _gameModules;
    public ICoroutineFactory CoroutineFactory => this;
    public IContextRoot? Contexts => ModuleContainer.Get<ContextRoot>();
    public string OpeningScene => Opening.Scene;
    /// <summary>
    /// Init waits for this after starting the modules; as long as it is false, InitDone isn't
    /// raised.
    /// </summary>
    public bool ContextServicesInitDone { get; set; }

    public T? GetComponent<T>() where T : class => Object.Get<T>();

    /// <summary>
    /// Tries three sources in turn: an object already in the scene, the template from the
    /// resources, and a bare object with default settings. The out value is true for the first
    /// alone, which lets the caller notice a second initialisation.
    /// </summary>
    public static GameApplication CreateOrGet(out bool existed)
    {
        var found = SceneObject.FindFirst<GameApplication>();
        existed = found != null;
        if (found != null)
        {
            CoreLogger.LogDebug(LoggerModules.GameApplication, "an instance of GameApplication has miraculously appeared...");
            // Only a found object is made the instance here. For a new one, Init or InitAtOnce
            // does it.
            IApplication.Instance = found;
            return found;
        }
        if (FrameworkFiles.Load<ObjectTemplate>(ApplicationResourceName) is { } template)
            return template.Create().Get<GameApplication>()!;
        Log.Error($"Unable to load {ApplicationResourceName}.prefab - creating object with defaults");
        return new SceneObject(ApplicationResourceName) { Persistent = true }.Add<GameApplication>();
    }

    /// <summary>
    /// The resolver has to be there before the module container, which takes it as an argument.
    /// Services aren't looked up yet; that is left to the start.
    /// </summary>
    protected override void OnWake()
    {
        RegisterAsShared();
        LoggerModules.Register();
        StartDispatching();
        Log.Info($"Setting VIREO logging mode : Is logging enabled - {App.IsDeveloper}");
        // Set after the line above, which is therefore still judged by the previous level.
        Log.Least = App.IsDeveloper ? LogKind.Info : LogKind.Warning;
        _assetManager = new KilnAssetManager(this);
        _serviceResolver = CreateServiceResolver();
        _gameModules = new ModuleContainer(this, _serviceResolver);
        Object.Persistent = true;
    }

    ServiceResolver CreateServiceResolver()
    {
        var resolver = new ServiceResolver(this, LoggerModules.GameApplication);
        // Names the services the resolver deals with. Not all of them get a provider below: the
        // configuration, for one, has to come from a provider added later, or
        // ConfigurationServiceAdaptor stays in its field.
        resolver.AddServices(
        [
            typeof(ISceneManager), typeof(IAssetManager), typeof(ILocalNotificationServices), typeof(IGeneralDialogService),
            typeof(IConfigurationService), typeof(IModalityManager), typeof(IRealtimeMultiplayerService),
            typeof(IBackButtonService),
        ]);
        // These are factories, so nothing is built until the resolver calls one.
        resolver.AddProvider(() => new KilnSceneManager());
        resolver.AddProvider(() => new KilnAssetManager(this));
        resolver.AddProvider(() => new NullBackButtonService());
        resolver.AddProvider(() => new NullGeneralDialogService());
        resolver.AddProvider(() => new NullModalityManager());
        return resolver;
    }
}
