using SnowTown.Data;
using SnowTown.Data.Parameters;
using SnowTown.Data.Progress;
using SnowTown.Economy.Catalogue;
using SnowTown.Economy.Owned;
using SnowTown.Kernel.StartUp;
using SnowTown.Online;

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
        Later("ModelSyncStartSignal", "ModelSyncCompletedSignal");
        Share(typeof(SyncStatesSignal), typeof(SyncConfigsSignal), typeof(SyncSharedStateSignal));
        Share(typeof(UpdateItemsSignal), typeof(UpdateCurrencySignal), typeof(InsufficientCurrencySignal),
            typeof(CurrencyIncreasingSignal), typeof(CurrencyDecreasingSignal), typeof(RestrictionsNotMetSignal));
        Commands.Bind<CurrencyIncreasingSignal>().To<CurrencyIncreasingCommand>();
        Commands.Bind<CurrencyDecreasingSignal>().To<CurrencyDecreasingCommand>();
        Later("MatchScoreUpdatedSignal");
        Share(typeof(RankUpSignal), typeof(TopScoreSignal), typeof(FirstWinInLevelSignal));
    }

    void BindModelSync()
    {
        ShareValue<IGameDB>(_container.ModuleContainer.Get<GameDbInitializer>()?.GameDB);
        Share(typeof(ServerTime), typeof(ServerResponseSignal));
        Later("ISyncService", "ISocialSync");
    }

    void BindConfigsModels()
    {
        Share(typeof(GeneralParameterConfigModel), typeof(VIREOConfigModel), typeof(TextConfigModel), typeof(RankConfigModel),
            typeof(LeaderboardConfigModel), typeof(AchievementsConfigModel), typeof(ItemConfigModel), typeof(CategoryConfigModel),
            typeof(ItemGroupConfigModel), typeof(CollectibleConfigModel));
        Later("EventConfigModel");
    }

    void BindStateModels()
    {
        Share(typeof(GameStateModel), typeof(SettingsStateModel), typeof(ProgressStateModel), typeof(CurrencyStateModel),
            typeof(InventoryStateModel));
        Later("SocialStateModel",
            "LevelStateModel", "RelationshipStateModel", "RelationshipScoreStateModel", "RequestStateModel", "EventStateModel");
    }

    void BindRestrictions() => Share(typeof(RestrictionVerifier));
}
