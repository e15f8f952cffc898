/*
 * Holds the commands that take the game from its first services to its main controller.
 * SetupOrkaCommand and InitCommand wait for work that ends later: they call Retain, and the
 * sequence goes on when they call Release. InitCommand dispatches initDoneSignal before it
 * releases, and InitDoneCommand sets the flag that the application's services are ready.
 * StartCommand then creates the main controller, without which the game can't start.
 */
using SnowTown.Backstage.Online.Social;
using SnowTown.Backstage.Online.Sync;
using SnowTown.Backstage.SceneService;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Application;
using SnowTown.Kernel.Configuration;
using SnowTown.Kit.Device;
using SnowTown.Presentation.BackButton;
using SnowTown.Publishing.Services;
using SnowTown.Start.Application;
using SnowTown.Start.Bindings;

namespace SnowTown.Start.Chain;

/// <summary>Waits until the publisher's services are set up, but not for ever.</summary>
public sealed class SetupOrkaCommand : GameCommand
{
    const float LongestWait = 5;

    [Inject] public IRoutineRunner routineRunner { get; set; } = null!;
    [Inject] public IOrkaCoreInitializer orkaCoreInitializer { get; set; } = null!;

    public override void Execute()
    {
        Note(nameof(Execute));
        // Retain comes before Init, because a promise that is settled at once may call Release
        // straight away.
        Retain();
        var ready = orkaCoreInitializer.Init().Then(Release);
        // The timer is needed only while the promise is open. If it settles after 2 s, Release
        // runs then, and the coroutine finds it settled at 5 s and ends without a warning.
        if (!ready.IsSettled)
            routineRunner.StartCoroutine(GoOnWithout(ready));
    }

    // Release counts once: whoever comes second changes nothing.
    IEnumerator GoOnWithout(Promise ready)
    {
        yield return Wait.RealSeconds(LongestWait);
        if (ready.IsSettled)
            yield break;
        Log.Warning($"The publisher's services are not ready after {LongestWait} s; the game goes on without them");
        Release();
    }
}

/// <summary>Starts the services that every scene needs, then waits for the server, if there is one.</summary>
public sealed class InitCommand : GameCommand
{
    const string TimesLaunched = "TimesLaunched";

    [Inject] public Injector injector { get; set; } = null!;
    [Inject] public InitDoneSignal initDoneSignal { get; set; } = null!;
    [Inject] public SceneManagerEvents sceneManagerEvents { get; set; } = null!;
    [Inject] public SocialSync socialSync { get; set; } = null!;
    [Inject] public SocialServiceEvents socialServiceEvents { get; set; } = null!;
    [Inject] public ISocialNetworkService socialNetworkService { get; set; } = null!;
    [Inject] public INotificationService notificationService { get; set; } = null!;
    [Inject] public ConfigurationService configurationService { get; set; } = null!;
    [Inject] public ModelSyncService modelSync { get; set; } = null!;

    public override void Execute()
    {
        Note(nameof(Execute));
        // A missing entry counts as 0, so the first launch stores 1.
        Preferences.Set(TimesLaunched, Preferences.Get(TimesLaunched, 0) + 1);
        ShowDebugCanvas();
        // The back button is bound before the wait for the server, so it is available however long
        // the connection takes.
        AddBackButton();
        notificationService.Initialize();
        Retain();
        // Each step starts after the one before: server, social network, end. Release is called in
        // EndInitSequence alone, so the sequence stands still until this chain gets there.
        modelSync.TryConnectToServer().Then(socialNetworkService.Init).Then(EndInitSequence);
    }

    void ShowDebugCanvas()
    {
        // && binds more tightly than ||: a developer needs the debug setting as well, while on the
        // development server the canvas is shown to everyone. Without a template nothing is shown,
        // and the start goes on.
        var wanted = App.IsDeveloper && VireoSettingsData.Instance.IsDebugEnabled || configurationService.IsOnDevelopmentServer;
        if (wanted && Resources.Get<ObjectTemplate>("Debug/DebugCanvas") is { } template)
            template.Create().Persistent = true;
    }

    void AddBackButton()
    {
        // Needs the application, its ContextRoot and the GameRoot to exist already; if one is
        // null, this throws.
        var root = GameApplication.Instance!.ModuleContainer.Get<ContextRoot>()!;
        var backButton = root.GameRoot!.Object.Add<BackButtonService>();
        // The component just added is bound as a value, so the interface and the class both lead
        // to this one object.
        injector.Bind<IBackButtonService>().And<BackButtonService>().ToValue(backButton).AcrossContexts();
    }

    void EndInitSequence()
    {
        Log.Info("InitCommand: VIREO Initialisation is done");
        // Dispatched before Release, so the signal goes out while this command still holds up the
        // sequence.
        initDoneSignal.Dispatch();
        Release();
    }
}

/// <summary>The application may report that it is ready.</summary>
public sealed class InitDoneCommand : Command
{
    public override void Execute() => GameApplication.Instance!.ContextServicesInitDone = true;
}

/// <summary>Hands the game over to its main controller.</summary>
public sealed class StartCommand(GameStateModel gameStateModel) : Command
{
    const string MainController = "LumoMainController";

    public override void Execute()
    {
        // The state changes first, so the main controller finds the game started when it is
        // created.
        gameStateModel.StartGame();
        if (Resources.Get<ObjectTemplate>(MainController) is { } template)
            template.Create(GameApplication.Instance!.Transform);
        else
            GameApplication.FailToStart($"there is no template {MainController}");
    }
}

/// <summary>Notes how long the player waited for the first scene.</summary>
public sealed class FirstSceneLoadedCommand(string sceneName) : GameCommand
{
    /// <summary>
    /// The cast cuts off the fraction: 3.9 s is noted as 3s.
    /// </summary>
    public override void Execute() => Note($"Scene name :{sceneName}, after {(int)Clock.RealNow}s");
}
