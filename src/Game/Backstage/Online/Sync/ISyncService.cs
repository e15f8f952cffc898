namespace SnowTown.Backstage.Online.Sync;

public enum SyncLoopState
{
    LoggingIn,
    GettingSync,
    Connected,
    DisconnectedOnHold,
}

public enum SyncType
{
    /// <summary>Sends every few seconds what has changed.</summary>
    Continuous,

    /// <summary>Only when asked.</summary>
    OnDemand,
    Off,
}

public sealed class ModelSyncStartSignal : Signal;       // logs in anew
// all that is new was fetched, or the start doesn't wait for it any longer
public sealed class ModelSyncCompletedSignal : Signal;

public interface ISyncService
{
    int GetMaxProgress();

    /// <summary>Goes along with the next exchange.</summary>
    void ReportMaxProgress(int maxProgress);
    void SyncData();
    void GetServerTime();
}
