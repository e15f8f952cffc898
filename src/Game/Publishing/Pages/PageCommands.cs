/*
 * Runs the steps around showing a page, the shelf or banners, each as a command. The three that
 * open a location follow one pattern: Retain, get a handle, subscribe to Closed, then Open, with
 * Release in the close handler. They rely on the handle reporting a close after a failed opening
 * too, as PopupHandle does; otherwise the command would stay retained. Banners are asked for again
 * through RequestBannersSignal once a start page or the shelf is over.
 */
using SnowTown.Data.Parameters;
using SnowTown.Kernel.Application;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Pages;

/// <summary>A page between two scenes. Its two signals come always and in this order: shown, done.</summary>
public sealed class ShowInterstitialCommand(ApplicationLocation? location) : GameCommand
{
    [Inject] public ILocationManager locationManager { get; set; } = null!;
    [Inject] public InterstitialShownSignal interstitialShownSignal { get; set; } = null!;
    [Inject] public InterstitialDoneSignal interstitialDoneSignal { get; set; } = null!;

    public override void Execute()
    {
        Note("Attempting to show Interstitial");
        Retain();
        var handle = locationManager.Get(location ?? ApplicationLocation.SceneTransitions);
        // Subscribed before Open, because PopupHandle can report both the failure and the close
        // before Open returns. A later subscription would miss the close, and neither the done
        // signal nor Release would follow.
        handle.Closed.AddOnce(OnInterstitialCloseResult);
        // The timeout of -1 means no waiting: a location that isn't ready fails at once.
        handle.Open(OnInterstitialShowResult, -1);
    }

    void OnInterstitialShowResult(LocationResult result)
    {
        Note($"OnLocationResult:{result.success}");
        interstitialShownSignal.Dispatch(result);
    }

    void OnInterstitialCloseResult(LocationResult result)
    {
        interstitialDoneSignal.Dispatch(result);
        Release();
    }
}

/// <summary>A page at the beginning of a visit, then banners.</summary>
public class ShowSessionStartCommand : GameCommand
{
    [Inject] public ILocationManager locationManager { get; set; } = null!;
    [Inject] public GeneralParameterConfigModel generalParameters { get; set; } = null!;
    [Inject] public RequestBannersSignal requestBannersSignal { get; set; } = null!;

    public override void Execute()
    {
        Log.Info("ShowSessionStartCommand: Attempting to show start if available");
        // A missing launch count reads as 1 and so as a first session. The page is skipped only if
        // the parameter is also false; it defaults to true. This return comes before Retain, so
        // there is nothing to release.
        if (Preferences.Get("TimesLaunched", 1) < 2 && !generalParameters.GetBool("ShowSessionStartOnFirstSession", true))
        {
            Log.Info("ShowSessionStartCommand: skipping show in first game session");
            return;
        }
        Retain();
        var handle = locationManager.Get(ApplicationLocation.AppLoaded);
        handle.Closed.AddOnce(OnLocationClosed);
        // Unlike the other pages, this one may wait for its location to load, up to the configured
        // timeout or 10 without one.
        handle.Open(OnLocationResult, generalParameters.GetFloat("SessionStartTimeOut", 10));
    }

    static void OnLocationResult(LocationResult result) => Log.Info($"ShowSessionStartCommand - result: {result.success}");

    /// <summary>
    /// Runs after a failed opening as well, so banners are requested whether or not a page was
    /// seen.
    /// </summary>
    void OnLocationClosed(LocationResult result)
    {
        Log.Info("ShowSessionStartCommand - after attempt to show session start, requesting banners to show");
        requestBannersSignal.Dispatch();
        Release();
    }
}

/// <summary>The shelf with the publisher's other games; banners make room for it.</summary>
public sealed class ShowAppShelfCommand : GameCommand
{
    [Inject] public ILocationManager locationManager { get; set; } = null!;
    [Inject] public IBannerAds bannerAds { get; set; } = null!;
    [Inject] public RequestBannersSignal requestBannersSignal { get; set; } = null!;

    bool bannersWereShown;

    public override void Execute()
    {
        if (!locationManager.IsReady(ApplicationLocation.MoreApps))
        {
            Log.Info("ShowAppShelfCommand - Will not show app shelf, location not ready");
            return;
        }
        Retain();
        var handle = locationManager.Get(ApplicationLocation.MoreApps);
        handle.Closed.AddOnce(HandleCloseResult);
        handle.Open(HandleShowResult, -1);
    }

    void HandleShowResult(LocationResult result)
    {
        // Noted before Hide, since IsShowing couldn't tell afterwards. A failed opening gives
        // false, so banners that were never hidden aren't requested again on close.
        bannersWereShown = result.success && bannerAds.IsShowing;
        if (bannersWereShown)
            bannerAds.Hide();
    }

    void HandleCloseResult(LocationResult result)
    {
        if (bannersWereShown)
            requestBannersSignal.Dispatch();
        Release();
    }
}

/// <summary>
/// Shows banners only while they are active; otherwise the request ends with the log line.
/// </summary>
public sealed class ShowBannersCommand : GameCommand
{
    [Inject] public IBannerAds bannerAds { get; set; } = null!;

    public override void Execute()
    {
        Log.Info($"ShowBannersCommand - Banners Active: {bannerAds.IsActive()}");
        if (bannerAds.IsActive())
            bannerAds.Show();
    }
}
