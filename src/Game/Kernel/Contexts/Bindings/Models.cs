using SnowTown.Data;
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
            "CurrencyIncreasingSignal", "CurrencyDecreasingSignal", "RankUpSignal", "TopScoreSignal",
            "RestrictionsNotMetSignal", "FirstWinInLevelSignal", "MatchScoreUpdatedSignal",
            "ConnectionAllowUserToStartNewGameSignal");
    }

    void BindModelSync()
    {
        ShareValue<IGameDB>(_container.ModuleContainer.Get<GameDbInitializer>()?.GameDB);
        Later("ServerTime", "ISyncService", "ISocialSync", "ServerResponseSignal");
    }

    void BindConfigsModels()
    {
        Later("GeneralParameterConfigModel");
        Share(typeof(VIREOConfigModel));
        Later("ItemConfigModel", "AchievementsConfigModel", "LeaderboardConfigModel", "CategoryConfigModel",
            "ItemGroupConfigModel", "TextConfigModel", "RankConfigModel", "CollectibleConfigModel", "EventConfigModel");
    }

    void BindStateModels()
    {
        Share(typeof(GameStateModel));
        Later("CurrencyStateModel", "SettingsStateModel", "InventoryStateModel", "SocialStateModel", "ProgressStateModel",
            "LevelStateModel", "RelationshipStateModel", "RelationshipScoreStateModel", "RequestStateModel", "EventStateModel");
    }

    void BindRestrictions() => Later("RestrictionVerifier");
}
