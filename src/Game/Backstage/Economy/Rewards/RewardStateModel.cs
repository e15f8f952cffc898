using SnowTown.Backstage.Online;
using SnowTown.Data;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Economy.Rewards;

/// <summary>A prize that the player has had.</summary>
public sealed class RewardItemData
{
    public string rewardItemConfigId = "";
    public string rewardConfigId = "";
    public string rewardDate = "";   // as the server writes times
}

public sealed class RewardStateData : IStateData
{
    public List<RewardItemData> rewards = [];

    public string GetStateName() => "rewardState";
    public string ToLogString() => $"[RewardStateData: rewards={rewards.ArrayString()}]";
}

/// <summary>What was collected when, and so what comes next.</summary>
public sealed class RewardStateModel : StateModel<RewardStateData>
{
    const string Never = "2015-01-01T00:00:00Z";

    [Inject] public RewardConfigModel rewardConfigModel { get; set; } = null!;
    [Inject] public RewardItemConfigModel rewardItemConfigModel { get; set; } = null!;
    [Inject] public ServerTime serverTime { get; set; } = null!;

    public RewardStateData GetData() => GetState();

    public List<RewardItemData> GetRewardHistory(string id) => [.. History(id).Select(entry => SavedJson.Copy(entry.Claimed))];
    public List<RewardItemConfigData> GetRewardItemHistory(string id) => [.. History(id).Select(entry => entry.Prize)];
    public List<int> GetRewardIndexHistory(string id) => [.. History(id).Select(entry => entry.Prize.index)];
    public int GetLastRewardIndex(string id) => GetLastReward(id)?.index ?? 0;
    public RewardItemConfigData? GetLastReward(string id) => History(id).LastOrDefault().Prize;
    public string GetLastRewardedDate(string id) => History(id).LastOrDefault().Claimed?.rewardDate ?? Never;

    public TimeSpan SinceLastReward(string id) => serverTime.GetLocalTime() - ServerTime.ToLocal(GetLastRewardedDate(id));

    /// <summary>How many hours, days or minutes the next prize lets wait for itself; 0 when none are set.</summary>
    public int NextDelay(string id) => rewardConfigModel.GetDelays(id) is { Count: > 0 } delays
        ? delays[Math.Max(0, NextReward(id)?.index ?? 0) % delays.Count]
        : 0;

    /// <summary>None when there are no prizes at all.</summary>
    public RewardItemConfigData? NextReward(string id)
    {
        var prizes = rewardItemConfigModel.GetRewards(id);
        if (prizes.Count == 0)
            return null;
        var last = GetLastReward(id)?.id;
        var position = prizes.FindIndex(prize => prize.id == last);
        if (position < 0)
            return prizes[0];
        var next = position + RewardSkip(id);
        if (rewardConfigModel.GetRewardType(id) != RewardType.Advent)
            return prizes[next % prizes.Count];
        return prizes[next < prizes.Count ? next : 0];
    }

    /// <summary>
    /// By how many prizes the next one follows the last: in an advent calendar by one for each period that has passed.
    /// </summary>
    public int RewardSkip(string id)
    {
        if (rewardConfigModel.GetRewardType(id) != RewardType.Advent)
            return 1;
        if (rewardConfigModel.GetDelays(id) is not [var delay])
        {
            Log.Error($"RewardConfigId {id} is Advent but has more than one delay or none at all, set to only have one delay value");
            return 0;
        }
        var type = rewardConfigModel.GetDelayType(id);
        var now = serverTime.GetLocalTime();
        var passed = (type == DelayType.Days ? ServerTime.GetDateStart(now) : now) - ServerTime.ToLocal(GetLastRewardedDate(id));
        var period = type.Of(delay);
        return period <= TimeSpan.Zero ? 1 : (int)Math.Clamp(passed / period, 1, int.MaxValue / 2);
    }

    /// <summary>A prize that comes up again begins the history anew.</summary>
    public bool ClaimReward(string id, string rewardItemConfigId)
    {
        if (_data.rewards.Exists(entry => entry.rewardConfigId == id && entry.rewardItemConfigId == rewardItemConfigId))
            ResetRewards(id);
        _data.rewards.Add(new RewardItemData
        {
            rewardConfigId = id,
            rewardItemConfigId = rewardItemConfigId,
            rewardDate = serverTime.GetAsServerString(),
        });
        return Save();
    }

    /// <summary>The next save keeps it.</summary>
    public void ResetRewards(string id) => _data.rewards.RemoveAll(entry => entry.rewardConfigId == id);

    /// <summary>Without prizes that the designers have taken away since.</summary>
    IEnumerable<(RewardItemData Claimed, RewardItemConfigData Prize)> History(string id)
    {
        var prizes = rewardItemConfigModel.GetRewards(id);
        return from entry in _data.rewards
               where entry.rewardConfigId == id
               let prize = prizes.Find(prize => prize.id == entry.rewardItemConfigId)
               where prize != null
               select (entry, prize);
    }
}
