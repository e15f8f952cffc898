using SnowTown.Data;

namespace SnowTown.Backstage.Online.Sync;

// How the game goes over from one player to another.
public sealed partial class ModelSyncService
{
    static string PlayerId => NVPlayerPrefs.GetValue("playerId", "0");

    /// <summary>The game goes over to another player. It says so until her states are here, also over a restart.</summary>
    bool ChangesPlayer => _gameDB.LoadSyncInfo("lastStateUpdate") == SyncStateData.LongAgo;

    /// <summary>
    /// The game goes on as another player, with all that she has, as soon as the server has sent that. Whoever played before
    /// finds hers again when the game goes back to her.
    /// </summary>
    public void SwitchUserAndRestartFlow(string newPlayerId)
    {
        SendTheRest();
        if (!ChangesPlayer)
            _gameDB.SaveSyncInfo(GameDB.Player, PlayerId);
        _gameDB.SaveSyncInfo("lastStateUpdate", SyncStateData.LongAgo);
        _gameDB.SaveSyncInfo("lastSharedStateUpdate", SyncStateData.LongAgo);
        _gameDB.SaveSyncInfo("maxProgress", "0");
        _gameDB.SaveSyncInfo("token", "");
        _gameDB.WriteBack();   // before the number: after a power cut her states would count as the other one's
        NVPlayerPrefs.SetValue("playerId", newPlayerId);
        NVPlayerPrefs.Save();
        _waitsForNextStart = false;
        LogInAnew();
        if (syncType == SyncType.OnDemand)
            _coroutineFactory.StartCoroutine(() => StartOnDemandMode(sync: true));
    }

    /// <summary>The server doesn't let this copy of the game play as the other player.</summary>
    void StayWhoSheWas()
    {
        NVPlayerPrefs.SetValue("playerId", _gameDB.LoadSyncInfo(GameDB.Player));
        NVPlayerPrefs.Save();
        _gameDB.SaveSyncInfo("lastStateUpdate", "");
    }
}
