/*
 * Runs the ski jump's countdowns on timer data kept in the saved state. Tick looks at each timer
 * and dispatches a signal for one that is running and has reached its target, then stays quiet
 * about it until StartTimer clears its flag. The other methods act on one timer and save only when
 * the caller asks, so several changes can share one save.
 */
using SnowTown.Kit.Records;

namespace SnowTown.SkiJump.Data;

/// <summary>
/// The member names are the keys in the saved dictionary, so renaming one would cut it off from its
/// saved timer.
/// </summary>
public enum GLDTimerID
{
    DailyGift = 0,
}

public sealed class GLDTimerTargetReachedSignal : Signal<GLDTimerID>;   // told once, until the timer is started again

/// <summary>Countdowns that go on while the game is closed.</summary>
public sealed class GLDTimerUnit(GLDControl owner) : GLDControlUnitBase(owner)
{
    static readonly TimeSpan GiftInterval = TimeSpan.FromHours(24);

    /// <summary>
    /// Not in the saved state: after a restart, a timer that still runs past its target is told
    /// once more.
    /// </summary>
    readonly HashSet<GLDTimerID> _sended = [];

    public override void InitConfig()
    {
    }

    public override void InitState()
    {
        // Emptied first because Add throws on a key that is already there.
        GLDStateModel.TimerDic.Clear();
        GLDStateModel.TimerDic.Add($"{GLDTimerID.DailyGift}", new(GiftInterval, "txt_notification_daily_gift"));
    }

    /// <summary>Once a second.</summary>
    public void Tick()
    {
        foreach (var id in Enum.GetValues<GLDTimerID>())
        {
            if (IsTimerSignalSended(id) || GetTimerData(id) is not { IsTiming: true, IsTargetReached: true })
                continue;
            // Marked before the dispatch, so a listener may call StartTimer at once: that clears
            // the mark, and it stays cleared. Marking afterwards would silence the next round.
            SetTimerSignalSendFlag(id, true);
            Owner.TimerTargetReachedSignal.Dispatch(id);
        }
    }

    public LumoTimerData? GetTimerData(GLDTimerID id) => GLDStateModel.TimerDic.GetValueOrDefault($"{id}");
    public bool IsTimerTargetReached(GLDTimerID id) => GetTimerData(id)?.IsTargetReached == true;
    public int GetTimerFinishCount(GLDTimerID id) => GetTimerData(id)?.FinishCount ?? 0;
    public bool IsTimerSignalSended(GLDTimerID id) => _sended.Contains(id);

    public void SetTimerSignalSendFlag(GLDTimerID id, bool isSended)
    {
        if (isSended)
            _sended.Add(id);
        else
            _sended.Remove(id);
    }

    /// <summary>False when there is no such timer.</summary>
    public bool StartTimer(GLDTimerID id, bool save)
    {
        if (GetTimerData(id) is not { } timer)
            return false;
        // When the timer declines to start, the mark and the save are left alone, yet the result
        // is still true, as it only tells that the timer exists.
        if (timer.StartTimer())
        {
            SetTimerSignalSendFlag(id, false);
            SaveIf(save);
        }
        return true;
    }

    public void FinishTimer(GLDTimerID id, bool save)
    {
        if (GetTimerData(id) is not { IsTiming: true } timer)
            return;
        timer.FinishTimer();
        SaveIf(save);
    }

    public void ReachTargetNow(GLDTimerID id, bool save)
    {
        if (GetTimerData(id) is not { IsTiming: true } timer)
            return;
        // Nothing is dispatched from here; listeners hear of it through Tick.
        timer.ReachTargetNow();
        SaveIf(save);
    }

    public void ResetTimerFinishCount(GLDTimerID id, bool save)
    {
        if (GetTimerData(id) is not { } timer)
            return;
        timer.ResetFinishCount();
        SaveIf(save);
    }

    void SaveIf(bool save)
    {
        if (save)
            Owner.SaveState();
    }
}
