/*
 * Describes rewards in two tables: one says when and on what terms a reward is given, the other
 * lists the prizes. A prize points to its reward through rewardConfigId. RewardStateModel reads
 * delays and order from here to find the next prize, and RewardService reads restrictions, weights
 * and factors to grant it.
 */
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Foundation.Extensions;

namespace SnowTown.Backstage.Economy.Rewards;

public enum RewardType
{
    Advent,           // a door each day; who misses a day misses its prize
    Consecutive,      // who misses a day begins anew
    NonConsecutive,
    Random,
    MysteryBox,
}

public enum DelayType
{
    Hours,
    Days,
    Minutes,
    None,
}

public static class DelayTypes
{
    /// <summary>
    /// Hours have no line of their own and fall to the last case, as would a value outside the
    /// enum; VerifyDelayPassed rules such values out before it calls this. Days are full 24 hours,
    /// so 2 days are 48 hours.
    /// </summary>
    public static TimeSpan Of(this DelayType type, int delay) => type switch
    {
        DelayType.Days => TimeSpan.FromDays(delay),
        DelayType.Minutes => TimeSpan.FromMinutes(delay),
        DelayType.None => TimeSpan.Zero,
        _ => TimeSpan.FromHours(delay),
    };
}

public sealed class RewardConfigData : IConfigData
{
    public string id = "";
    public RewardType rewardType;
    public DelayType delayType;
    /// <summary>
    /// The index of the next prize, modulo the count, picks the delay: with delays 1, 2, 3 a prize
    /// of index 4 waits 2. An Advent reward needs exactly one entry, or RewardSkip logs an error.
    /// </summary>
    public List<int> delays = [];   // one a prize, again from the beginning when there are more prizes
    public float socialFactor;
    public float rvFactor;          // for who watched a clip
    public bool doubleFactor;       // both may apply
    public bool permanentSocialFactor;
    public List<GameElementData> restrictions = [];

    public string GetTableName() => "reward_config";
    public string GetId() => id;
    public string ToLogString() => ToString();

    public override string ToString() => $"[RewardConfigData: id={id}, rewardType={rewardType}, delayType={delayType}, "
        + $"delays={delays.ArrayString()}, socialFactor={socialFactor}, rvFactor={rvFactor}, doubleFactor={doubleFactor}, "
        + $"permanentSocialFactor={permanentSocialFactor}, restrictions={restrictions.ArrayString()}]";
}

/// <summary>When prizes are handed out.</summary>
public sealed class RewardConfigModel : ConfigModel<RewardConfigData>
{
    public RewardConfigData? GetById(string id) => CopyOf(Find(id));
    public RewardType GetRewardType(string id) => Row(id).rewardType;
    /// <summary>
    /// The list is new, but the elements in it are not cloned here.
    /// </summary>
    public List<GameElementData> GetRestrictions(string id) => [.. Row(id).restrictions];
    public List<int> GetDelays(string id) => [.. Row(id).delays];
    public DelayType GetDelayType(string id) => Row(id).delayType;
}

public sealed class RewardItemConfigData : IConfigData
{
    public string id = "";
    /// <summary>
    /// Counts only in relation to the other prizes in the same draw, so weights need not add up to
    /// 1: 1 and 3 give chances of 25 and 75 percent.
    /// </summary>
    public float weight;
    /// <summary>
    /// Has an effect only above 1.
    /// </summary>
    public float rangeMultiplayer = 1;   // the amount may be up to so many times as large
    public List<GameElementData> rewards = [];
    public List<GameElementData> restrictions = [];
    public bool allowSocialFactor;
    public bool allowRVFactor;
    public string rewardConfigId = "";
    public int index;

    public string GetTableName() => "reward_item_config";
    public string GetId() => id;
    public string ToLogString() => nameof(RewardItemConfigData);
}

/// <summary>The prizes.</summary>
public sealed class RewardItemConfigModel : ConfigModel<RewardItemConfigData>
{
    /// <summary>
    /// RewardService writes adjusted amounts into the prize it gets from here, so this must stay a
    /// copy, or the table itself would change with each claim.
    /// </summary>
    public RewardItemConfigData? GetItemById(string id) => CopyOf(Find(id));
    public List<GameElementData> GetRewardsForItem(string id) => GetItemById(id)?.rewards ?? [];

    /// <summary>
    /// Sorted by index, and prizes with the same index keep their order in the table. NextReward
    /// steps through this order by position.
    /// </summary>
    public List<RewardItemConfigData> GetRewards(string rewardConfigId) =>
        [.. _configs.Where(prize => prize.rewardConfigId == rewardConfigId).OrderBy(prize => prize.index).Select(SavedJson.Copy)];

    public int GetRewardsLength(string rewardConfigId) => _configs.Count(prize => prize.rewardConfigId == rewardConfigId);
}
