namespace SnowTown.Publishing.Sdk;

/// <summary>What a phone tells a program about its life. Most of it changes nothing in this game.</summary>
public interface IOrkaAppLifeCycleManager : IOrkaService
{
    bool Setup() => true;
    AppLifeCycleResumeState OnResume() => AppLifeCycleResumeState.ALCRS_NONE;
    void OnPaused() { }
    void SetConfigParams(long sessionTime, long restartTime, long orkaReadyTimeout) { }
    object? GetImplementation() => null;
    bool OnBackPressed() => false;
    void AppIsReady() { }
    void OnStop() { }
    void OnStart() { }
    void OnDestroy() { }
    void DidFinishLaunchingWithOptions() { }
    void ApplicationDidEnterBackground() { }
    void ApplicationWillEnterForeground() { }
    void ApplicationDidFinishLaunching() { }
    void WillFinishLaunchingWithOptions() { }
    void ApplicationDidBecomeActive() { }
    void ApplicationWillResignActive() { }
}

/// <summary>For games whose kit sees to all of it.</summary>
public sealed class OrkaAppLifeCycleManager : IOrkaAppLifeCycleManager;

/// <summary>
/// Says that the kit is ready: a moment after the start and after every return, and never before the question of consent
/// is settled.
/// </summary>
public sealed class OrkaAppLifeCycleMgrStub : IOrkaAppLifeCycleManager
{
    const float Moment = 0.2f;   // seconds

    bool _consentProcessDone;
    bool _onOrkaReadyPending;

    public void Init()
    {
        ORKAMgr.Instance.ConsentProcessDoneEvent += Instance_ConsentProcessDoneEvent;
        App.Paused += paused =>
        {
            if (!paused)
                OrkaEventSystem.Instance?.onResumed();
        };
    }

    public AppLifeCycleResumeState OnResume()
    {
        OrkaEventSystem.Instance?.Run(ReportReady());
        return AppLifeCycleResumeState.ALCRS_RESUME;
    }

    public bool OnBackPressed() => ORKAMgr.Instance.OnBackPressed();
    public object GetImplementation() => this;

    IEnumerator ReportReady()
    {
        yield return Wait.RealSeconds(Moment);
        if (_consentProcessDone)
            OrkaEventSystem.Instance?.OnORKAReady();
        else
            _onOrkaReadyPending = true;
    }

    void Instance_ConsentProcessDoneEvent()
    {
        _consentProcessDone = true;
        if (!_onOrkaReadyPending)
            return;
        _onOrkaReadyPending = false;
        OrkaEventSystem.Instance?.OnORKAReady();
    }
}
