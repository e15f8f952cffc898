/*
 * Starts the program behind the publisher's kit and gives access to it and to the list of included
 * services. ORKAMgr.Setup calls Setup after its own listeners are in place, since the reports made
 * here may reach them at once. The flag in _state makes a second call end with a warning.
 */
using SnowTown.Publishing.Local;
using SnowTown.Publishing.Privacy;

namespace SnowTown.Publishing.Sdk;

/// <summary>The way from the publisher's kit to the program behind it.</summary>
public static partial class NVPCore
{
    static readonly PerRun<LocalPublisher> _publisher = new(() => new());

    public static LocalPublisher Publisher => _publisher.Value;

    public static NVPIncludedServicesScriptableObject IncludedServices => NVPIncludedServicesScriptableObject.Instance;

    public static void Setup()
    {
        if (_state.Value.IsSetUp)
        {
            Log.Warning("NVPCore::Setup:: was called already in this lifecycle.");
            return;
        }
        // Set before the work starts, so a listener that calls Setup again during the reports
        // below is turned away.
        _state.Value.IsSetUp = true;
        Log.Info("NVPCore::Setup");
        // Runs as a coroutine on the scene object: the listener is read at the start but called at
        // the end of the frame.
        NVPluginsGameObject.Get<NVPGameObject>()!.Run(AskForIDFA());
        NVPPrivacySettings.TriggerOnConsentModeReady();
        Publisher.RewardedAds.ReportReady();
        Publisher.Pages.ReportReady();
    }

    public static bool OnBackPressed() => Publisher.OnBackPressed();

    public static bool IsConnectedToTheInternet() => LocalPublisher.IsConnectedToTheInternet;
}

/// <summary>Which of the publisher's services this build uses.</summary>
public sealed class NVPIncludedServicesScriptableObject : EngineObject
{
    static readonly PerRun<NVPIncludedServicesScriptableObject?> _instance = new(() => null);

    public bool appsFlyer;
    public bool analytics = true;
    public bool banners;

    /// <summary>Pages between scenes. Only tests switch them on.</summary>
    public bool interstitials;
    public bool rvs = true;
    public bool crashTool = true;
    public bool privacySettings = true;
    public bool rateUs = true;

    /// <summary>
    /// Loaded on first use and then kept. Without the resource a new object serves with the
    /// defaults above, for example analytics on and banners off.
    /// </summary>
    public static NVPIncludedServicesScriptableObject Instance => _instance.Value.OrNone()
        ?? (_instance.Value = Resources.Get<NVPIncludedServicesScriptableObject>("nvpIncludedServices") ?? new());
}
