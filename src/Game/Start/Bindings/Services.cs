/*
 * Binds matches, social features and general services in the main context. BindServices is the way
 * in to most of it: it calls the methods for the social service, rewards, the mystery box and the
 * social network, then registers its own. BindMatch stands apart and has to be called separately.
 */
using SnowTown.Backstage.Assets;
using SnowTown.Backstage.Online;
using SnowTown.Backstage.Online.Countries;
using SnowTown.Backstage.Online.Friends;
using SnowTown.Backstage.Online.Matches;
using SnowTown.Backstage.Online.Social;
using SnowTown.Data.Progress;
using SnowTown.Foundation.Tasks;
using SnowTown.Kernel.Configuration;
using SnowTown.Publishing.Rating;
using SnowTown.Publishing.Services;

namespace SnowTown.Start.Bindings;

public sealed partial class MainContext
{
    /// <summary>
    /// The match signals get no command here; they and the state model are just made available to
    /// whoever injects them.
    /// </summary>
    void BindMatch() =>
        Share(typeof(MatchEndSignal), typeof(MatchRestoreSignal), typeof(MatchStartSignal), typeof(MatchStateModel));

    /// <summary>
    /// Whoever calls this gets the four groups below as well, so their methods need no call of
    /// their own.
    /// </summary>
    void BindServices()
    {
        BindSocialService();
        BindRewardService();
        BindMysteryBox();
        BindSocialNetworkService();
        Share<IRoutineRunner, RoutineRunner>();
        Share(typeof(RateUsStateModel), typeof(NotificationClickedSignal), typeof(NotificationsReceivedSignal),
            typeof(RemoteImageService), typeof(RegionalService), typeof(PlayerInfoService), typeof(ConfigurationService));
        // Code that asks for the Android permission wrapper gets GrantedPermissions, and depends
        // on the interface alone.
        Share<IAndroidPermissionWrapper, GrantedPermissions>();
    }

    void BindSocialService()
    {
        Share(typeof(SocialServiceAuthenticateSignal), typeof(SocialServiceEvents), typeof(SocialSyncStartedSignal),
            typeof(SocialSyncCompletedSignal), typeof(RequestShowAchievementsSignal), typeof(RequestShowLeaderboardSignal),
            typeof(ReportSocialProgressSignal), typeof(RelationshipsScoresUpdateSignal), typeof(RelationshipsUpdateSignal),
            typeof(RequestReceivedSignal), typeof(RequestsManager));
        // Five of the signals above start a command. The others, such as SocialSyncStartedSignal,
        // are registered without one and reach just those who listen.
        Commands.Bind<SocialServiceAuthenticateSignal>().To<SocialServiceAuthenticateCommand>();
        Commands.Bind<RequestShowAchievementsSignal>().To<ShowAchievementsCommand>();
        Commands.Bind<RequestShowLeaderboardSignal>().To<ShowLeaderboardButtonCommand>();
        Commands.Bind<RelationshipsUpdateSignal>().To<HandleRelationshipsUpdateCommand>();
        Commands.Bind<RequestReceivedSignal>().To<OnRequestReceivedCommand>();
    }

    void BindSocialNetworkService()
    {
        Share(typeof(SocialNetworkInitSignal), typeof(SocialNetworkLoginCompletedSignal), typeof(SocialNetworkPhotoSignal),
            typeof(SocialNetworkAppRequestSignal), typeof(SocialNetworkUserNameReadySignal),
            typeof(SocialNetworkServerVerificationCompleteSignal), typeof(SocialImageReadySignal),
                typeof(SocialProgressUpdatedSignal));
        Commands.Bind<SocialNetworkInitSignal>().To<OnSocialNetworkInitCommand>();
        // Login and the server's verification are separate steps: the first signal starts
        // SocialNetworkAuthenticateCommand, and the end of the verification has its own signal and
        // command below.
        Commands.Bind<SocialNetworkLoginCompletedSignal>().To<SocialNetworkAuthenticateCommand>();
        Commands.Bind<SocialNetworkAppRequestSignal>().To<SocialNetworkAppRequestResultCommand>();
        Commands.Bind<SocialNetworkServerVerificationCompleteSignal>().To<HandleSocialServerVerificationCompleteCommand>();
        Commands.Bind<SocialNetworkUserEmailReadySignal>().To<SocialNetworkUserEmailReadyCommand>();
    }
}
