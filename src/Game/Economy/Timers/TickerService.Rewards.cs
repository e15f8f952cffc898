/*
 * Works out how long the next gift still takes and starts a timer that runs once for that time.
 * Everything rests on two numbers, the seconds since the last gift and the configured delay, which
 * are read afresh at each call.
 */
using SnowTown.Economy.Rewards;
using SnowTown.Online;

namespace SnowTown.Economy.Timers;

// The countdown to the next gift.
public sealed partial class TickerService
{
    const string Gifts = "gifts";

    public void StartRewardTimer()
    {
        if (!Kernel.StartUp.VireoSettingsData.Instance.IsRewardSystemEnabled)
            return;
        Log.Logger.Log(LogKind.Info, "<color=yellow>RewardTimer</color>", "Init");
        // At 0 the gift is waiting already, so no timer is started.
        var cooldown = RewardTimerCooldown();
        if (cooldown > 0)
            StartTimer(cooldown, RewardTimerID, looping: false);
    }

    /// <summary>Seconds until the next gift; 0 when it waits already.</summary>
    public float RewardTimerCooldown()
    {
        var (passed, delay) = (SinceLastGift, GetRewardDelayInSeconds());
        NoteReward("Last rewarded date </color> ", rewardStateModel.GetLastRewardedDate(Gifts));
        NoteReward("Reward cooldown </color> ", delay);
        NoteReward("Difference in time </color>", passed);
        // With a delay of 600 and 200 seconds passed, 400 remain; from 600 passed on, the answer
        // is 0.
        if (RewardTimerExpired())
        {
            Log.Logger.Log(LogKind.Info, "<color=yelow> RewardTimer: </color>", "Timer expired");
            return 0;
        }
        NoteReward("New time </color>", delay - passed);
        return delay - passed;
    }

    public float GetRewardDelayInSeconds()
    {
        if (rewardConfigModel.GetDelays(Gifts) is not { Count: > 0 } delays || rewardStateModel.NextReward(Gifts) is not { } next)
            return 0;
        var type = rewardConfigModel.GetDelayType(Gifts);
        // The index wraps around the list: with three delays, index 4 takes delays[1]. A negative
        // index takes the first, and DelayType.None means one second.
        return type == DelayType.None ? 1 : (float)type.Of(delays[Math.Max(0, next.index) % delays.Count]).TotalSeconds;
    }

    /// <summary>
    /// A last gift dated now or later counts as expired too, so a cooldown is never longer than the
    /// delay.
    /// </summary>
    public bool RewardTimerExpired() => SinceLastGift <= 0 || SinceLastGift >= GetRewardDelayInSeconds();

    float SinceLastGift =>
        (float)(serverTime.GetLocalTime() - ServerTime.ToLocal(rewardStateModel.GetLastRewardedDate(Gifts))).TotalSeconds;

    static void NoteReward(string what, object value) =>
        Log.Logger.Log(LogKind.Info, $"<color=yelow>RewardTimer: {what}", $"{value}");
}
