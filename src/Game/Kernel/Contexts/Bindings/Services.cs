/*
 * Registers the services of the main context. BindServices is the entry point: it calls the
 * social, reward, mystery box and social network groups, then binds the remaining services itself.
 * BindMatch isn't part of that chain and so far only lists names.
 */
using SnowTown.Data.Progress;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Configuration;
using SnowTown.Online;
using SnowTown.Online.Social;
using SnowTown.Publishing.Services;

namespace SnowTown.Kernel.Contexts;

public sealed partial class MainContext
{
    void BindMatch() => Later("MatchEndSignal", "MatchRestoreSignal", "MatchStartSignal", "MatchStateModel");

    void BindServices()
    {
        BindSocialService();
        BindRewardService();
        BindMysteryBox();
        BindSocialNetworkService();
        // The key is the interface, so a property must have the type IRoutineRunner to receive it;
        // RoutineRunner itself isn't a key.
        Share<IRoutineRunner, RoutineRunner>();
        Later("RateUsStateModel", "RemoteImageService",
            "RegionalService");
        Share(typeof(PlayerInfoService), typeof(NotificationClickedSignal), typeof(NotificationsReceivedSignal));
        // This is the class with the server connection's settings, not IConfigurationService. It
        // reads them in its Init once injection is done, so they aren't there yet in a
        // constructor.
        Share(typeof(ConfigurationService));
        Later("IAndroidPermissionWrapper");
    }

    void BindSocialService()
    {
        Share(typeof(SocialServiceAuthenticateSignal), typeof(SocialServiceEvents));
        Share(typeof(RequestShowAchievementsSignal), typeof(RequestShowLeaderboardSignal));
        // Code that wants achievements or leaderboards shown dispatches a signal and needs no
        // reference to the social service.
        Commands.Bind<RequestShowAchievementsSignal>().To<ShowAchievementsCommand>();
        Commands.Bind<RequestShowLeaderboardSignal>().To<ShowLeaderboardButtonCommand>();
        Later("SocialSyncStartedSignal", "SocialSyncCompletedSignal", "ReportSocialProgressSignal",
            "RelationshipsScoresUpdateSignal", "RelationshipsUpdateSignal", "RequestReceivedSignal", "RequestsManager");
    }

    void BindSocialNetworkService()
    {
        Later("SocialNetworkInitSignal", "SocialNetworkLoginCompletedSignal", "SocialNetworkPhotoSignal",
            "SocialNetworkAppRequestSignal", "SocialNetworkUserNameReadySignal", "SocialNetworkServerVerificationCompleteSignal",
            "SocialNetworkUserEmailReadySignal");
        Share(typeof(SocialProgressUpdatedSignal), typeof(SocialImageReadySignal));
    }
}
