/*
 * Registers the signals for banner ads, music pauses and locations, and notes by name the
 * publishing bindings whose classes aren't there yet. Names passed to Later only go into a list
 * that can be logged for developers; they bind nothing.
 */
using SnowTown.Presentation.Sounds;
using SnowTown.Publishing.Services;

namespace SnowTown.Kernel.Contexts;

public sealed partial class MainContext
{
    void BindPublishingInterface()
    {
        // These are plain strings, which the compiler doesn't check. When such a class arrives,
        // its name leaves this list and its type goes into a Share call.
        Later("OrkaSessionStartSignal", "OrkaRestartAppSignal", "RequestAppShelfSignal", "RewardedAdReadySignal",
            "RewardedAdWillShowSignal", "RewardedAdClosedSignal", "RequestRewardedAdsSignal", "RewardedAdResultSignal");
        Share(typeof(BannerAdsShownSignal), typeof(BannerAdsHiddenSignal));
        Later("BannerAdsClosedSignal", "BannerAdsWillDisplaySignal", "RequestBannersSignal");
        Share(typeof(PauseGameMusicSignal));
        Later("RequestInterstitialSignal", "InterstitialShownSignal", "InterstitialDoneSignal");
        Share(typeof(LocationLoadedSignal), typeof(LocationShownSignal), typeof(LocationClosedSignal));
        Later("IAudience");
    }

    void BindAnalytics() => Later("AnalyticsService", "IVireoAnalyticsProvider");
}
