/*
 * Offers manual tests of the publishing services and turns their outcomes into TestCaseResults.
 * Init registers each test with its action, a readiness condition and the text for when that isn't
 * met. Session start, clips and banners are called on their services directly, while the
 * interstitial and the shelf go through the same request signals as the game.
 */
using SnowTown.Presentation.TestSuites;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing;

/// <summary>Clips, pages, banners and the shelf, each tried by a button.</summary>
public sealed class PublishingTestSuite : TestSuite
{
    const string Shown = "Successfully shown", Failed = "Failed to show";

    [Inject] public IRewardedAds rewardedAds { get; set; } = null!;
    [Inject] public ILocationManager locationManager { get; set; } = null!;
    [Inject] public IBannerAds bannerAds { get; set; } = null!;
    [Inject] public RequestAppShelfSignal requestAppShelfSignal { get; set; } = null!;
    [Inject] public RequestInterstitialSignal requestInterstitialSignal { get; set; } = null!;
    [Inject] public InterstitialDoneSignal interstitialDoneSignal { get; set; } = null!;

    /// <summary>
    /// Runs after injection because the conditions already query the services. They are passed as
    /// plain values, so they describe the moment of registration and don't follow later changes.
    /// </summary>
    [AfterInjection]
    public void Init()
    {
        AddTest(ShowSessionStart, "Show Session Start", "",
            locationManager.IsReady(ApplicationLocation.AppLoaded), "Session Start location is not ready");
        AddTest(ShowRewardedAds, "Show Rewarded Ads", "", rewardedAds.IsAdReady(), "Rewarded ads are not ready");
        AddTest(ShowInterstitial, "Show Interstitial", "",
            locationManager.IsReady(ApplicationLocation.SceneTransitions), "Scene Transitions location is not ready");
        // Reports once Show completes; its completion brings no success flag, so reaching this
        // point counts as success.
        AddTest(report => bannerAds.Show().Then(() => report(new(TestCaseResultCode.Success, Shown))), "Show Banners", "",
            bannerAds.IsActive(), "Banner ads are not active");
        AddTest(report => bannerAds.Hide().Then(() => report(new(TestCaseResultCode.Success, ""))), "Hide Banners", "",
            bannerAds.IsActive(), "Banner ads are not active");
        AddTest(ShowMoreApps, "MoreApps", "", locationManager.IsReady(ApplicationLocation.MoreApps),
            "More apps location is not ready");
    }

    /// <summary>
    /// Goes past ShowSessionStartCommand, so neither its first session rule nor its timeout applies
    /// here.
    /// </summary>
    void ShowSessionStart(Action<TestCaseResult> report) =>
        locationManager.Show(ApplicationLocation.AppLoaded)
            .Then(result => report(TestCaseResult.CreateFromCondition(result.success, Shown, Failed)));

    void ShowRewardedAds(Action<TestCaseResult> report) =>
        rewardedAds.ShowAd().Then(watched => report(TestCaseResult.CreateFromCondition(watched, Shown, Failed)));

    void ShowInterstitial(Action<TestCaseResult> report)
    {
        // Listens before dispatching, since a page that can't be shown may be done before Dispatch
        // returns. AddOnce keeps one press from answering for later interstitials.
        interstitialDoneSignal.AddOnce(result => report(TestCaseResult.CreateFromCondition(result.success, Shown, Failed)));
        requestInterstitialSignal.Dispatch(null);
    }

    void ShowMoreApps(Action<TestCaseResult> report)
    {
        // Judges only whether the location is ready, and does so before the request; the signal
        // brings back no result of the showing.
        report(TestCaseResult.CreateFromCondition(
            locationManager.IsReady(ApplicationLocation.MoreApps), "More Apps Available", "More Apps Unavailable"));
        requestAppShelfSignal.Dispatch();
    }
}
