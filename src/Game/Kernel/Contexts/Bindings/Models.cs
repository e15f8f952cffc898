/*
 * Registers the data side of the main context: signals about data, the sync services, and the
 * config and state models. Nearly all are bound as one instance for all contexts, so a change made
 * through one context is seen in the others. BindModels runs the four groups in turn;
 * BindRestrictions stands apart and needs its own call.
 */
using SnowTown.Data;
using SnowTown.Data.Parameters;
using SnowTown.Data.Progress;
using SnowTown.Economy.Catalogue;
using SnowTown.Economy.Owned;
using SnowTown.Kernel.StartUp;
using SnowTown.Online;
using SnowTown.Online.Events;
using SnowTown.Online.Friends;
using SnowTown.Online.Matches;
using SnowTown.Online.Social;
using SnowTown.Online.Sync;

namespace SnowTown.Kernel.Contexts;

public sealed partial class MainContext
{
    void BindModels()
    {
        BindModelEvents();
        BindModelSync();
        BindConfigsModels();
        BindStateModels();
    }

    void BindModelEvents()
    {
        Share(typeof(ConnectionDisconnectedSignal), typeof(ConnectionAllowUserToSwitchUserSignal),
            typeof(ConnectionAllowUserToStartNewGameSignal));
        Share(typeof(ModelSyncStartSignal), typeof(ModelSyncCompletedSignal), typeof(SyncStatesSignal),
            typeof(SyncConfigsSignal), typeof(SyncSharedStateSignal));
        Share(typeof(UpdateItemsSignal), typeof(UpdateCurrencySignal), typeof(InsufficientCurrencySignal),
            typeof(CurrencyIncreasingSignal), typeof(CurrencyDecreasingSignal), typeof(RestrictionsNotMetSignal));
        // Dispatching one of these two signals runs its command. The other signals in this method
        // get no command here, so they reach only those who listen to them.
        Commands.Bind<CurrencyIncreasingSignal>().To<CurrencyIncreasingCommand>();
        Commands.Bind<CurrencyDecreasingSignal>().To<CurrencyDecreasingCommand>();
        Share(typeof(MatchScoreUpdatedSignal), typeof(RankUpSignal), typeof(TopScoreSignal), typeof(FirstWinInLevelSignal));
    }

    void BindModelSync()
    {
        // The database belongs to a module and isn't made by the injector. The module container
        // must therefore hold the initializer, with its database ready, before this runs; without
        // the initializer, null is what gets shared.
        ShareValue<IGameDB>(_container.ModuleContainer.Get<GameDbInitializer>()?.GameDB);
        Share(typeof(ServerTime), typeof(ServerResponseSignal));
        // One binding carries both keys, so that asking for the interface or for the class leads
        // to the same instance. Two separate shared bindings would each have an instance with its
        // own state.
        Injector.Bind<ISyncService>().And<ModelSyncService>().To<ModelSyncService>().Shared().AcrossContexts();
        Injector.Bind<ISocialSync>().And<SocialSync>().To<SocialSync>().Shared().AcrossContexts();
    }

    void BindConfigsModels()
    {
        Share(typeof(GeneralParameterConfigModel), typeof(VIREOConfigModel), typeof(TextConfigModel), typeof(RankConfigModel),
            typeof(LeaderboardConfigModel), typeof(AchievementsConfigModel), typeof(ItemConfigModel), typeof(CategoryConfigModel),
            typeof(ItemGroupConfigModel), typeof(CollectibleConfigModel), typeof(EventConfigModel));
    }

    void BindStateModels()
    {
        // These are bound under their own class, not an interface, so users ask for the concrete
        // type.
        Share(typeof(GameStateModel), typeof(SettingsStateModel), typeof(ProgressStateModel), typeof(CurrencyStateModel),
            typeof(InventoryStateModel), typeof(SocialStateModel), typeof(EventStateModel), typeof(LevelStateModel),
            typeof(RelationshipStateModel), typeof(RelationshipScoreStateModel), typeof(RequestStateModel));
    }

    void BindRestrictions() => Share(typeof(RestrictionVerifier));
}
