using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Privacy;
using SnowTown.Publishing.Rating;
using SnowTown.Publishing.Rewards;

namespace SnowTown.Publishing.Sdk;

/// <summary>One of the services that the publisher's kit offers.</summary>
public interface IOrkaService;

/// <summary>Hands a text, a picture and the way to the store over to other programs.</summary>
public interface IOrkaShare : IOrkaService
{
    void ShareWithImage(string shareSubject, string shareBodyText, string appStoreUrl, string shareHeadLine);
}

/// <summary>Starts the publisher's kit and hands out its services by name.</summary>
public sealed class ORKAMgr
{
    static readonly PerRun<ORKAMgr> _instance = new(() => new ORKAMgr());

    readonly Dictionary<string, IOrkaService> _services = [];
    bool _orkaSetup;

    public event Action? ConsentProcessDoneEvent;

    public static ORKAMgr Instance => _instance.Value;
    public bool NativeOrkaStarted { get; private set; }
    public OrkaAppLifeCycleMgrStub AppLifeCycle { get; } = new();

    public OrkaLocationManagerService? GetLocationManagerService() => GetService<OrkaLocationManagerService>();
    public OrkaRewardedAds? GetRewardedAdsService() => GetService<OrkaRewardedAds>();
    public OrkaAnalyticsService? GetAnalyticsService() => GetService<OrkaAnalyticsService>();
    public OrkaCrashToolService? GetCrashMonitoringToolService() => GetService<OrkaCrashToolService>();
    public OrkaAppsFlyerService? GetAppsFlyerService() => GetService<OrkaAppsFlyerService>();
    public OrkaRateUsService? GetRateUs() => GetService<OrkaRateUsService>();
    public OrkaAudience? GetAudience() => GetService<OrkaAudience>();
    public OrkaConsent? GetConsentService() => GetService<OrkaConsent>();
    public OrkaNativeCampaign? GetNativeCampaign() => GetService<OrkaNativeCampaign>();
    public OrkaExternalConfiguration? GetExternalConfiguration() => GetService<OrkaExternalConfiguration>();

    /// <summary>Only where a developer has put one up.</summary>
    public static OrkaBannersDebug? GetBannersService() => SceneObject.FindFirst<OrkaBannersDebug>();

    /// <summary>This kit has no way to share.</summary>
    public IOrkaShare? GetShare() => null;

    /// <summary>There at any time: it needs no set-up.</summary>
    public IOrkaSocial GetSocial() => GetService<OrkaSocialService>() ?? new();

    public bool Setup()
    {
        if (_orkaSetup)
            return true;
        _orkaSetup = true;
        var eventSystem = OrkaEventSystem.Instance!;
        OrkaUtils.NativeLog($"{OrkaSerializedData.Instance}");
        NativeOrkaStarted = true;
        GetLocationManagerService()!.Setup();
        GetRewardedAdsService()!.Setup();
        GetAnalyticsService();
        AppLifeCycle.Init();
        NVPPrivacySettings.Register(() => ConsentProcessDoneEvent?.Invoke());
        NVPPrivacySettings.OnRemoteConsentModeReadyEvent += eventSystem.OnRemoteConsentModeReady;
        SetupNativeOrka();
        return true;
    }

    public bool OnBackPressed() => NVPCore.OnBackPressed();

    void SetupNativeOrka()
    {
        Log.Info("NVPCore::Setup");
        NVPPrivacySettings.TriggerOnConsentModeReady();
        NVPCore.Publisher.RewardedAds.ReportReady();
        NVPCore.Publisher.Pages.ReportReady();
        AppLifeCycle.OnResume();
    }

    /// <summary>Null before the set-up.</summary>
    T? GetService<T>() where T : class, IOrkaService, new()
    {
        if (!_orkaSetup)
        {
            Log.Warning("orka setup was not finished yet, orka services are not registered !");
            return null;
        }
        var name = typeof(T).Name;
        if (!_services.TryGetValue(name, out var service))
            _services[name] = service = new T();
        return (T)service;
    }
}

/// <summary>
/// Says that the kit is ready: a moment after the start and after every return, and never before the question of consent
/// is settled.
/// </summary>
public sealed class OrkaAppLifeCycleMgrStub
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
