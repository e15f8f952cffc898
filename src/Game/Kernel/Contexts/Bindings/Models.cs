using SnowTown.Data;
using SnowTown.Data.Parameters;
using SnowTown.Data.Progress;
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
        Later("ModelSyncStartSignal", "ModelSyncCompletedSignal", "UpdateItemsSignal");
        Share(typeof(SyncStatesSignal), typeof(SyncConfigsSignal), typeof(SyncSharedStateSignal));
        Later("UpdateCurrencySignal", "InsufficientCurrencySignal",
            "CurrencyIncreasingSignal", "CurrencyDecreasingSignal", "RestrictionsNotMetSignal", "MatchScoreUpdatedSignal");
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
            typeof(LeaderboardConfigModel), typeof(AchievementsConfigModel));
        Later("ItemConfigModel", "CategoryConfigModel",
            "ItemGroupConfigModel", "CollectibleConfigModel", "EventConfigModel");
    }

    void BindStateModels()
    {
        Share(typeof(GameStateModel), typeof(SettingsStateModel), typeof(ProgressStateModel));
        Later("CurrencyStateModel", "InventoryStateModel", "SocialStateModel",
            "LevelStateModel", "RelationshipStateModel", "RelationshipScoreStateModel", "RequestStateModel", "EventStateModel");
    }

    void BindRestrictions() => Later("RestrictionVerifier");
}
