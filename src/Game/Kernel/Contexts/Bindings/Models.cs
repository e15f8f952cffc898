using SnowTown.Data;
using SnowTown.Data.Parameters;
using SnowTown.Data.Progress;
using SnowTown.Kernel.StartUp;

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
        Later("ModelSyncStartSignal", "ConnectionDisconnectedSignal", "ModelSyncCompletedSignal", "UpdateItemsSignal");
        Share(typeof(SyncStatesSignal), typeof(SyncConfigsSignal), typeof(SyncSharedStateSignal));
        Later("ConnectionAllowUserToSwitchUserSignal", "UpdateCurrencySignal", "InsufficientCurrencySignal",
            "CurrencyIncreasingSignal", "CurrencyDecreasingSignal", "RestrictionsNotMetSignal", "MatchScoreUpdatedSignal",
            "ConnectionAllowUserToStartNewGameSignal");
        Share(typeof(RankUpSignal), typeof(TopScoreSignal), typeof(FirstWinInLevelSignal));
    }

    void BindModelSync()
    {
        ShareValue<IGameDB>(_container.ModuleContainer.Get<GameDbInitializer>()?.GameDB);
        Later("ServerTime", "ISyncService", "ISocialSync", "ServerResponseSignal");
    }

    void BindConfigsModels()
    {
        Share(typeof(GeneralParameterConfigModel), typeof(VIREOConfigModel), typeof(TextConfigModel), typeof(RankConfigModel));
        Later("ItemConfigModel", "AchievementsConfigModel", "LeaderboardConfigModel", "CategoryConfigModel",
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
