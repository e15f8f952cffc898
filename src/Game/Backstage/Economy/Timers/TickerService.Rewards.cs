/*
 * Works out the wait for the next gift from the time since the last one and the configured delay,
 * and runs it as a one-shot timer under RewardTimerID.
 */
using SnowTown.Backstage.Economy.Rewards;
using SnowTown.Kernel.Configuration;

namespace SnowTown.Backstage.Economy.Timers;

// The countdown to the next gift.
public sealed partial class TickerService
{
    const string Gifts = "gifts";

    public void StartRewardTimer()
    {
        if (!VireoSettingsData.Instance.IsRewardSystemEnabled)
            return;
        Log.Logger.Log(LogKind.Info, "<color=yellow>RewardTimer</color>", "Init");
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
        var type = rewardConfigModel.GetDelayType(Gifts);
        // Without a delay type the wait is 1 second; otherwise the number from NextDelay is read
        // in the unit that type stands for.
        return type == DelayType.None ? 1 : (float)type.Of(rewardStateModel.NextDelay(Gifts)).TotalSeconds;
    }

    /// <summary>
    /// Zero or negative time since the last gift counts as expired too. With a delay of 3600, 600
    /// passed leaves 3000, while -20 ends the wait instead of stretching it to 3620.
    /// </summary>
    public bool RewardTimerExpired() => SinceLastGift <= 0 || SinceLastGift >= GetRewardDelayInSeconds();

    float SinceLastGift => (float)rewardStateModel.SinceLastReward(Gifts).TotalSeconds;

    static void NoteReward(string what, object value) =>
        Log.Logger.Log(LogKind.Info, $"<color=yelow>RewardTimer: {what}", $"{value}");
}
