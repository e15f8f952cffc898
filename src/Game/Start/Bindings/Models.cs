/*
 * Binds the data side of the program in four groups: the signals that report changes, the
 * synchronising services, the configuration models and the state models. Nearly all are bound by
 * type, one shared instance for all contexts; only the game database is passed in as a finished
 * object.
 */
using SnowTown.Backstage.Economy.Catalogue;
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Backstage.Online;
using SnowTown.Backstage.Online.Events;
using SnowTown.Backstage.Online.Friends;
using SnowTown.Backstage.Online.Matches;
using SnowTown.Backstage.Online.Social;
using SnowTown.Backstage.Online.Sync;
using SnowTown.Data;
using SnowTown.Data.Parameters;
using SnowTown.Data.Progress;
using SnowTown.Kernel.Application;
using SnowTown.Publishing.Services;
using SnowTown.Start.Chain;

namespace SnowTown.Start.Bindings;

public sealed partial class MainContext
{
    void BindModels()
    {
        BindModelEvents();
        BindModelSync();
        BindConfigsModels();
        BindStateModels();
    }

    /// <summary>
    /// Most of these signals are only shared, for whoever wants to listen. The two about currency
    /// going up or down also run a command each time they are sent.
    /// </summary>
    void BindModelEvents()
    {
        Share(typeof(ConnectionDisconnectedSignal), typeof(ConnectionAllowUserToSwitchUserSignal),
            typeof(ConnectionAllowUserToStartNewGameSignal));
        Share(typeof(ModelSyncStartSignal), typeof(ModelSyncCompletedSignal), typeof(SyncStatesSignal),
            typeof(SyncConfigsSignal), typeof(SyncSharedStateSignal));
        Share(typeof(UpdateItemsSignal), typeof(UpdateCurrencySignal), typeof(InsufficientCurrencySignal),
            typeof(CurrencyIncreasingSignal), typeof(CurrencyDecreasingSignal), typeof(RestrictionsNotMetSignal));
        Commands.Bind<CurrencyIncreasingSignal>().To<CurrencyIncreasingCommand>();
        Commands.Bind<CurrencyDecreasingSignal>().To<CurrencyDecreasingCommand>();
        Share(typeof(MatchScoreUpdatedSignal), typeof(RankUpSignal), typeof(TopScoreSignal), typeof(FirstWinInLevelSignal));
    }

    void BindModelSync()
    {
        // Read while binding, so the module must have its database by then; the modules'
        // initialisation comes before the start that builds this context. Without the module, null
        // is bound.
        ShareValue<IGameDB>(_container.ModuleContainer.Get<GameDbInitializer>()?.GameDB);
        Share(typeof(ServerTime), typeof(ServerResponseSignal));
        // Two keys for one binding: asking for the interface or for the class gives the same
        // instance, so both see the same state.
        Injector.Bind<ISyncService>().And<ModelSyncService>().To<ModelSyncService>().Shared().AcrossContexts();
        Injector.Bind<ISocialSync>().And<SocialSync>().To<SocialSync>().Shared().AcrossContexts();
    }

    /// <summary>
    /// A new configuration model has to be listed here to be one shared instance in all contexts.
    /// </summary>
    void BindConfigsModels()
    {
        Share(typeof(GeneralParameterConfigModel), typeof(VIREOConfigModel), typeof(TextConfigModel), typeof(RankConfigModel),
            typeof(LeaderboardConfigModel), typeof(AchievementsConfigModel), typeof(ItemConfigModel), typeof(CategoryConfigModel),
            typeof(ItemGroupConfigModel), typeof(CollectibleConfigModel), typeof(EventConfigModel));
    }

    /// <summary>
    /// Shared for the sake of their contents: with an instance for each user, a change made in one
    /// place would not be seen in another.
    /// </summary>
    void BindStateModels()
    {
        Share(typeof(GameStateModel), typeof(SettingsStateModel), typeof(ProgressStateModel), typeof(CurrencyStateModel),
            typeof(InventoryStateModel), typeof(SocialStateModel), typeof(EventStateModel), typeof(LevelStateModel),
            typeof(RelationshipStateModel), typeof(RelationshipScoreStateModel), typeof(RequestStateModel));
    }

    /// <summary>
    /// Not part of BindModels; StartContext calls it as a step of its own after the models.
    /// </summary>
    void BindRestrictions() => Share(typeof(RestrictionVerifier));
}
