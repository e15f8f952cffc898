using System.Globalization;
using SnowTown.Data;

namespace SnowTown.Backstage.Online.Sync;

// What a download does to the states that are here.
public sealed partial class ModelSyncService
{
    bool _asksForAll;          // the download under way brings every state, not only the changed ones
    bool _waitsForNextStart;   // another copy went on meanwhile, and nobody's game is exchanged while she plays

    /// <summary>
    /// Stores a download. What still waits to be sent stays, except when another copy of the game went on from it. Where both
    /// went on apart, the game that got further holds as a whole and the other is put aside.
    /// </summary>
    /// <returns>False when the flow can't go on to its next step.</returns>
    bool Take(ServerReply reply)
    {
        if (ChangesPlayer && !_gameDB.ChangePlayer(PlayerId))
            return Hold("the players' games can't change places");
        var history = _gameDB.LoadState<SyncStateData>() ?? new();
        if (reply.History is not { } theirs)
            return Store(reply);

        var saves = promise.IsSettled ? _gameDB.SavesHere : _gameDB.SavesAtOpening;
        var parting = Parting.Between(_gameDB.LoadSyncInfo(SyncStateData.Copy), saves, history.saves, theirs.saves);
        if (parting.Theirs == 0)
        {
            reply.Rows.States.Remove(SyncStateData.Name);   // ours knows as much or more
            return Store(reply);
        }
        if (promise.IsSettled && !ChangesPlayer)
            return Hold("another copy of the game went on with this player; the next start takes that over",
                untilNextStart: true);
        if (parting.Ours == 0)
            return TakeTheirs(reply, theirs, isApart: false);
        if (!_asksForAll)
        {
            _gameDB.SaveSyncInfo("lastStateUpdate", "");   // the flow asks once more, now for all
            return false;
        }
        return IsOursFurther(reply.Rows.States, parting)
            ? KeepOurs(reply, history, theirs)
            : TakeTheirs(reply, theirs, isApart: true);
    }

    /// <summary>A child looks at how far she is. Only when that is the same, more has been done where more was saved.</summary>
    bool IsOursFurther(Dictionary<string, string> theirs, Parting parting)
    {
        var lead = SavedText.GetReached(_gameDB.GetStates()).CompareTo(SavedText.GetReached(theirs));
        return lead > 0 || (lead == 0 && parting.Ours > parting.Theirs);
    }

    bool TakeTheirs(ServerReply reply, SyncStateData theirs, bool isApart)
    {
        if (!reply.IsWhole)
            return Hold("the server's states can't all be read, so the game keeps its own");
        if (isApart && !_gameDB.PutStatesAside(_gameDB.GetStates()))
            return Hold("the states here can't be put aside");
        reply.Rows.ReplacesUnsent = true;
        reply.Rows.Info[SyncStateData.SavesHere] =
            theirs.saves.GetValueOrDefault(_gameDB.LoadSyncInfo(SyncStateData.Copy)).ToString(CultureInfo.InvariantCulture);
        return Store(reply);
    }

    bool KeepOurs(ServerReply reply, SyncStateData ours, SyncStateData theirs)
    {
        if (!_gameDB.PutStatesAside(reply.Rows.States))
            return Hold("the server's states can't be put aside");
        reply.Rows.States.Clear();
        foreach (var (copy, saves) in theirs.saves)
            ours.saves[copy] = Math.Max(saves, ours.saves.GetValueOrDefault(copy));
        _gameDB.SetStateDataAsOutdated();
        return _gameDB.UpdateState(SyncStateData.Name, SavedJson.Write(ours)) && Store(reply);
    }

    bool Hold(string reason, bool untilNextStart = false)
    {
        Log.Warning($"ModelSync stops: {reason}");
        _waitsForNextStart |= untilNextStart;
        _syncState = SyncLoopState.DisconnectedOnHold;
        connectionDisconnectedSignal.Dispatch(_flowDisconnectReason);
        return false;
    }

    bool Store(ServerReply reply)
    {
        var rows = reply.Rows;
        if (reply.MaxProgress is { } progress)
        {
            Note($"ModelSync - got MaxProgress:{progress}");
            if (rows.IsReceipt || progress > GetMaxProgress())
                rows.Info["maxProgress"] = progress.ToString(CultureInfo.InvariantCulture);
            else
                Note("ModelSync - got a lower remote maxProgress, ignoring it");
        }
        if (!_gameDB.Store(rows))
            return Hold("what the server sent can't be stored");
        if (reply.ServerTime != null)
            _serverTime?.Set(reply.ServerTime);
        Tell(syncConfigsSignal, [.. rows.Configs.Select(row => row.Table).Distinct()]);
        Tell(syncSharedStateSignal, [.. rows.Shared.Select(row => row.Table).Distinct()]);
        Tell(syncStatesSignal, [.. rows.States.Keys]);
        return true;
    }

    static void Tell(Signal<IReadOnlyCollection<string>> signal, List<string> changed)
    {
        if (changed.Count > 0)
            signal.Dispatch(changed);
    }
}
