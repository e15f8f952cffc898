/*
 * Starts the publisher's kit and hands out its services. Setup runs once, connects the event
 * system, consent and life cycle, and then starts NVPCore. Services are made on first request by
 * GetService and kept by type name; before Setup it gives null. Readiness is not reported by Setup
 * itself but later, through the life-cycle manager and OrkaEventSystem.
 */
using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Privacy;
using SnowTown.Publishing.Rating;
using SnowTown.Publishing.Rewards;

namespace SnowTown.Publishing.Sdk;

/// <summary>One of the services that the publisher's kit offers.</summary>
public interface IOrkaService
{
    /// <summary>The kit has started.</summary>
    void orkaStartedEvent() { }
}

/// <summary>Hands a text, a picture and the way to the store over to other programs.</summary>
public interface IOrkaShare : IOrkaService
{
    void ShareWithImage(string shareSubject, string shareBodyText, string appStoreUrl, string shareHeadLine);
}

/// <summary>Starts the publisher's kit and hands out its services by name.</summary>
public sealed partial class ORKAMgr
{
    static readonly PerRun<ORKAMgr> _instance = new(() => new ORKAMgr());

    /// <summary>
    /// Keyed by the type's name without its namespace, so two service classes must not share a
    /// name: the second would find the first one's object, and the cast would fail.
    /// </summary>
    readonly Dictionary<string, IOrkaService> _services = [];
    readonly OrkaAppLifeCycleMgrStub _appLifeCycleMgr = new();
    bool _orkaSetup;

    public event Action? ConsentProcessDoneEvent;

    public static ORKAMgr Instance => _instance.Value;
    public bool NativeOrkaStarted { get; private set; }

    public IOrkaAppLifeCycleManager GetAppLifecycleManager() => _appLifeCycleMgr;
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

    /// <summary>There at any time: it needs no set-up.</summary>
    public IOrkaSocial GetSocial() => GetService<OrkaSocialService>() ?? new();

    public bool Setup()
    {
        if (_orkaSetup)
            return true;
        // Set first, because GetService tests it: otherwise the services requested below would be
        // null.
        _orkaSetup = true;
        var eventSystem = OrkaEventSystem.Instance!;
        // Adds listeners on each call, so it relies on the guard above to keep log lines from
        // doubling.
        eventSystem.Init();
        OrkaUtils.NativeLog($"{OrkaSerializedData.Instance}");
        NativeOrkaStarted = true;
        GetLocationManagerService()!.Setup();
        GetRewardedAdsService()!.Setup();
        // The result is not needed; the request alone creates the service at the start.
        GetAnalyticsService();
        // Subscribes to ConsentProcessDoneEvent, so it has to come before the registration below,
        // which may raise that event.
        _appLifeCycleMgr.Init();
        NVPPrivacySettings.Register(() => ConsentProcessDoneEvent?.Invoke());
        // Connected before NVPCore.Setup, which triggers the consent mode report.
        NVPPrivacySettings.OnRemoteConsentModeReadyEvent += eventSystem.OnRemoteConsentModeReady;
        NVPCore.Setup();
        // Starts the short wait after which the kit is reported ready; if consent is still open by
        // then, the report waits for it.
        _appLifeCycleMgr.OnResume();
        return true;
    }

    public bool OnBackPressed() => NVPCore.OnBackPressed();

    public bool IsOrkaValid()
    {
        if (!_orkaSetup)
            Log.Warning("orka setup was not finished yet, orka services are not registered !");
        return _orkaSetup;
    }

    /// <summary>Null before the set-up.</summary>
    T? GetService<T>() where T : class, IOrkaService, new()
    {
        // GetSocial catches this null with a new object that is not stored, so objects it gives
        // out before the set-up are not shared.
        if (!IsOrkaValid())
            return null;
        var name = typeof(T).Name;
        // The first GetAudience, for example, stores an object under "OrkaAudience", and later
        // calls return that same one.
        if (!_services.TryGetValue(name, out var service))
            _services[name] = service = new T();
        return (T)service;
    }
}
