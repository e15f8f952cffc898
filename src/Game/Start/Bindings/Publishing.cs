/*
 * Binds the advertising and analytics part of the main context. Four of the Request signals lead
 * to commands that show the app shelf, a rewarded ad, banners or an interstitial, and what becomes
 * of them is told by further signals. Of those, RewardedAdResultSignal alone gets a command here;
 * the rest are registered for whoever listens.
 */
using SnowTown.Backstage.Economy.Rewards;
using SnowTown.Backstage.Online.Transport;
using SnowTown.Presentation.Sounds;
using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Privacy;
using SnowTown.Publishing.Rewards;
using SnowTown.Publishing.Services;

namespace SnowTown.Start.Bindings;

public sealed partial class MainContext
{
    void BindPublishingInterface()
    {
        Share(typeof(OrkaRestartAppSignal), typeof(RewardedAdReadySignal), typeof(RewardedAdWillShowSignal),
            typeof(RewardedAdClosedSignal),
            typeof(RewardedAdResultSignal), typeof(BannerAdsShownSignal), typeof(BannerAdsHiddenSignal),
            typeof(BannerAdsClosedSignal),
            typeof(BannerAdsWillDisplaySignal), typeof(InterstitialShownSignal), typeof(InterstitialDoneSignal),
            typeof(LocationLoadedSignal), typeof(LocationShownSignal), typeof(LocationClosedSignal));
        Share(typeof(OrkaSessionStartSignal), typeof(RequestAppShelfSignal), typeof(RequestRewardedAdsSignal),
            typeof(RequestBannersSignal), typeof(PauseGameMusicSignal), typeof(RequestInterstitialSignal),
            typeof(RequestPrivacyPolicySignal));
        Commands.Bind<RequestAppShelfSignal>().To<ShowAppShelfCommand>();
        Commands.Bind<RequestRewardedAdsSignal>().To<ShowRewardedAdsCommand>();
        // A rewarded ad takes two steps: the request shows it, and the result arrives later as a
        // signal of its own. So the outcome is dealt with in this handler, not in
        // ShowRewardedAdsCommand.
        Commands.Bind<RewardedAdResultSignal>().To<RewardedAdResultHandlerCommand>();
        Commands.Bind<RequestBannersSignal>().To<ShowBannersCommand>();
        Commands.Bind<RequestInterstitialSignal>().To<ShowInterstitialCommand>();
        Injector.Bind<IAudience>().To<OrkaAudienceProvider>().AcrossContexts();
    }

    void BindAnalytics()
    {
        Share<IVireoAnalyticsProvider, VireoAnalyticsProvider>();
        Share(typeof(AnalyticsService));
    }
}
