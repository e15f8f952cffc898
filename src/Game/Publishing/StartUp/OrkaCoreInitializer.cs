/*
 * Brings the publisher's kit up and turns its events into signals for the game. Init hooks the
 * handlers, sets the kit up and settles its promise at once; the session signal follows
 * separately, whenever the kit reports that it is ready. The two small services below hand the
 * back key to the kit and give out the application's name and version.
 */
using SnowTown.Kernel.Application;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.StartUp;

/// <summary>Starts the publisher's kit while the game starts, and says when a visit begins.</summary>
public sealed class OrkaCoreInitializer : IOrkaCoreInitializer
{
    readonly Promise initializedPromise = new();
    bool firstSceneLoaded;

    [Inject] public OrkaSessionStartSignal orkaSessionStartSignal { get; set; } = null!;
    [Inject] public OrkaRestartAppSignal orkaRestartAppSignal { get; set; } = null!;
    [Inject] public FirstSceneLoadedSignal firstSceneLoadedSignal { get; set; } = null!;

    /// <summary>It silences the game during clips, so it must listen from the beginning.</summary>
    [Inject] public ILocationManager locationManager { get; set; } = null!;

    public bool Done => initializedPromise.IsSettled;

    public Promise Init()
    {
        firstSceneLoadedSignal.AddOnce(_ => firstSceneLoaded = true);
        // Both handlers are attached before Setup, so an event raised while Setup runs isn't
        // missed.
        OrkaEventSystem.Instance!.onOrkaReady += OnOrkaReady;
        OrkaEventSystem.Instance.onResumeEvent += OnOrkaResumed;
        Log.Info("--------- Initializing ORKA Core");
        ORKAMgr.Instance.Setup();
        // Says only that Setup has returned without throwing, not that the kit is ready;
        // orkaSessionStartSignal tells that.
        initializedPromise.Resolve();
        return initializedPromise;
    }

    void OnOrkaReady()
    {
        Log.Info("OrkaCoreInitialzer : ORKA is Ready - attempting to display session start");
        orkaSessionStartSignal.Dispatch();
    }

    void OnOrkaResumed(AppLifeCycleResumeState state)
    {
        Log.Info($"Orka.OnOrkaResumed :{state}, First scene loaded: {firstSceneLoaded}");
        // A restart reported before the first scene has loaded is logged and dropped, not kept for
        // later.
        if (state == AppLifeCycleResumeState.ALCRS_RESTART_APP && firstSceneLoaded)
            orkaRestartAppSignal.Dispatch();
    }
}

public sealed class OrkaCoreServices : IOrkaCoreServices
{
    public bool OnBackPressed() => ORKAMgr.Instance.OnBackPressed();
}

public sealed class AppInfoService : IAppInfo
{
    public string ApplicationId => App.Name;
    public string BundleIdentifier => App.Name;
    public string BundleVersion => App.Version;
}
