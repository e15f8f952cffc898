/*
 * Decides whether a reward is due, chooses the prize and grants it. CollectReward takes the prize
 * whose turn it is, while the CollectRandomReward overloads draw one by weight; both end in Claim.
 * Claim grants through ClaimItemConfigId, which adjusts the amounts and sends them with
 * CollectGameElementsSignal, and then enters the prize in RewardStateModel. The Activate methods
 * set flags that Adjust reads, so they must be called before the claim they are meant for. The
 * button view at the end refreshes the server time when the game resumes.
 */
using SnowTown.Backstage.Economy.Owned;
using SnowTown.Backstage.Online;
using SnowTown.Data;
using SnowTown.Data.Elements;
using SnowTown.Presentation;

namespace SnowTown.Backstage.Economy.Rewards;

/// <summary>What a draw has brought; empty when nothing was won.</summary>
public sealed class RewardData
{
    public List<GameElementData> rewards = [];
    public string rewardItemId = "";
}

/// <summary>
/// Hands out gifts and prizes. A prize and the note that it was collected are saved together, so none comes twice.
/// </summary>
public sealed class RewardService
{
    /// <summary>
    /// An id that is missing counts as not watched. ClaimItemConfigId sets the entry back to false
    /// after a grant.
    /// </summary>
    readonly Dictionary<string, bool> rvFactors = [];   // by reward: a clip was watched for the next prize
    bool socialFactor;

    [Inject] public IGameDB gameDB { get; set; } = null!;
    [Inject] public ServerTime serverTime { get; set; } = null!;
    [Inject] public RewardConfigModel rewardConfigModel { get; set; } = null!;
    [Inject] public RewardItemConfigModel rewardItemConfigModel { get; set; } = null!;
    [Inject] public RewardStateModel rewardStateModel { get; set; } = null!;
    [Inject] public RestrictionVerifier restrictionVerifier { get; set; } = null!;
    [Inject] public CollectGameElementsSignal collectGameElementsSignal { get; set; } = null!;

    public List<RewardItemConfigData> RewardsList(string id) => rewardItemConfigModel.GetRewards(id);
    public void ResetState(string id) => rewardStateModel.ResetRewards(id);
    public void ActivateSocialFactor(string id) => socialFactor = true;
    public void ActivateRVFactor(string id) => rvFactors[id] = true;

    /// <summary>
    /// The delay is tested first, so a reward that is too early does not send
    /// RestrictionsNotMetSignal.
    /// </summary>
    public bool EligbleForReward(string id) => VerifyDelayPassed(id) && VerifyRestrictions(id);
    public bool VerifyRestrictions(string id) => restrictionVerifier.VerifyRestrictions(rewardConfigModel.GetRestrictions(id));

    public bool VerifyDelayPassed(string id)
    {
        var type = rewardConfigModel.GetDelayType(id);
        if (rewardConfigModel.GetDelays(id).Count == 0 || type == DelayType.None)
            return true;
        // A delay type outside the enum is never due. Otherwise the full time must have gone by:
        // with a delay of 24 hours, 23:59 is too early and exactly 24:00 is enough. A reward
        // without history counts from a date long past.
        return Enum.IsDefined(type) && rewardStateModel.SinceLastReward(id) >= type.Of(rewardStateModel.NextDelay(id));
    }

    /// <summary>Whether a row of days was broken.</summary>
    public bool TimeForConsecutiveRewardPassed(string id)
    {
        if (rewardConfigModel.GetRewardType(id) != RewardType.Consecutive || rewardConfigModel.GetDelays(id).Count == 0)
            return false;
        var then = ServerTime.ToLocal(rewardStateModel.GetLastRewardedDate(id));
        // Both times are cut to the start of their day, so calendar days count and not hours. With
        // a delay of 1 and a claim on Monday at 23:00, all of Tuesday gives 1 and keeps the row;
        // Wednesday gives 2 and breaks it.
        var between = ServerTime.GetDateStart(serverTime.GetLocalTime()) - ServerTime.GetDateStart(then);
        return between > TimeSpan.FromDays(rewardStateModel.NextDelay(id));
    }

    public void UpdateConsecutiveStatus(string id)
    {
        if (TimeForConsecutiveRewardPassed(id))
            rewardStateModel.ResetRewards(id);
    }

    /// <summary>The prize whose turn it is. Nothing when it is too early.</summary>
    public List<GameElementData> CollectReward(string id)
    {
        if (!EligbleForReward(id))
            return [];
        // Must run before NextReward, so that a broken row starts again with the first prize. The
        // reset does not save by itself; the claim that follows does.
        UpdateConsecutiveStatus(id);
        return rewardStateModel.NextReward(id) is { } prize ? Claim(id, prize).rewards : [];
    }

    public List<GameElementData> CollectRandomReward(string id) => CollectRandomReward(id, Ids(id), true).rewards;
    /// <summary>
    /// Draws without asking for delay or restrictions, but the claim is still entered in the
    /// history.
    /// </summary>
    public List<GameElementData> CollectImmediateRandomReward(string id) => CollectRandomReward(id, Ids(id), false).rewards;

    /// <summary>First so many of the prizes are picked by chance, then one of these by weight.</summary>
    public RewardData CollectRandomReward(string id, int subsetSize)
    {
        var left = Ids(id);
        var subset = new List<string>();
        // A picked id leaves the list, so none is picked twice. If subsetSize is larger than the
        // number of prizes, all of them are taken.
        while (subset.Count < subsetSize && left.Count > 0)
        {
            var pick = Chance.Shared.Next(0, left.Count);
            subset.Add(left[pick]);
            left.RemoveAt(pick);
        }
        return CollectRandomReward(id, subset, true);
    }

    public RewardData CollectRandomReward(string id, List<string> subset, bool checkIfEligible)
    {
        if (checkIfEligible && !EligbleForReward(id))
            return new RewardData();
        // Ids that do not belong to this reward drop out. An id that stands twice in the subset
        // makes its prize a candidate twice, which doubles its weight.
        var candidates = RewardsList(id).SelectMany(prize => subset.Where(wanted => wanted == prize.id).Select(_ => prize))
            .ToList();
        return Draw(candidates) is { } winner ? Claim(id, winner) : new RewardData();
    }

    /// <summary>Grants a prize, whether it is due or not.</summary>
    public List<GameElementData> ClaimItemConfigId(string rewardItemConfigId)
    {
        // An unknown id grants nothing. This method makes no entry in the history; Claim adds
        // that, so a direct call leaves the turn and the delay unchanged.
        if (rewardItemConfigModel.GetItemById(rewardItemConfigId) is not { } prize)
            return [];
        var config = rewardConfigModel.GetById(prize.rewardConfigId) ?? new();
        // The amounts are changed in the prize itself, so the returned list shows what was
        // granted, not what the table says. The signal gets clones of them.
        foreach (var amount in prize.rewards)
            amount.value = Adjust(amount.value, prize, config);
        collectGameElementsSignal.Dispatch([.. prize.rewards.Select(amount => amount.Clone())]);
        // Has to come after the loop above, since Adjust still reads the flag for each amount.
        rvFactors[config.id] = false;
        return prize.rewards;
    }

    /// <summary>
    /// Makes the weights add up to 1: for weights 1 and 3 it is 0.25.
    /// </summary>
    public static float WeightNormalizingFactor(IEnumerable<RewardItemConfigData> prizes) =>
        1 / prizes.Sum(prize => prize.weight);

    RewardData Claim(string id, RewardItemConfigData prize)
    {
        var won = new RewardData { rewardItemId = prize.id };
        gameDB.Together(() =>
        {
            won.rewards = ClaimItemConfigId(prize.id);
            rewardStateModel.ClaimReward(id, prize.id);
        });
        return won;
    }

    static RewardItemConfigData? Draw(List<RewardItemConfigData> candidates)
    {
        // Walks along the summed shares until they reach the chance. Weights 1 and 3 give sums of
        // 0.25 and 1, so a chance of 0.6 takes the second. If all weights are 0 the factor is
        // infinite and the sum is not a number, so no comparison holds and the last line finds
        // nothing either. An empty list also gives null.
        var (chance, factor, sum) = (Chance.Shared.Next(0f, 1f), WeightNormalizingFactor(candidates), 0f);
        foreach (var candidate in candidates)
        {
            sum += factor * candidate.weight;
            if (chance <= sum)
                return candidate;
        }
        return candidates.FindLast(candidate => candidate.weight > 0);   // what rounding has left over
    }

    int Adjust(int value, RewardItemConfigData prize, RewardConfigData config)
    {
        var forClip = prize.allowRVFactor && rvFactors.GetValueOrDefault(config.id);
        if (forClip)
            value = Times(value, config.rvFactor);
        // After a watched clip the social factor is added only with doubleFactor. For a value of
        // 10, an rvFactor of 2 and a socialFactor of 3, that makes 60 with it and 20 without; with
        // no clip it makes 30.
        if (prize.allowSocialFactor && socialFactor && (!forClip || config.doubleFactor))
            value = Times(value, config.socialFactor);
        if (prize.rangeMultiplayer > 1)
        {
            // Drawn anew for each amount, so two amounts of one prize can grow differently.
            var multiplier = Chance.Shared.Next(1f, prize.rangeMultiplayer);
            Log.Info($"RewardService - Applying random range multiplier : {multiplier}");
            value = Times(value, multiplier);
        }
        return value;
    }

    /// <summary>
    /// Computed as double and clamped, so a large product stops at the limits of int instead of
    /// wrapping round. Halves go to the even number: 3 times 1.5 is 4.5 and gives 4. Each factor
    /// works on the rounded result of the one before.
    /// </summary>
    static int Times(int value, float factor) => (int)Math.Clamp(Math.Round((double)factor * value), int.MinValue, int.MaxValue);

    List<string> Ids(string id) => RewardsList(id).ConvertAll(prize => prize.id);
}

/// <summary>A button for gifts: who comes back to the game sees at once what is due by now.</summary>
public class RewardButtonView : GameView
{
    [Inject] public ServerTime serverTime { get; set; } = null!;

    protected override void AddListeners() => App.Paused += OnPaused;
    /// <summary>
    /// Has to undo AddListeners with the same method, or the handler would go on being called for a
    /// view that no longer listens.
    /// </summary>
    protected override void RemoveListeners() => App.Paused -= OnPaused;

    void OnPaused(bool paused)
    {
        if (paused)
            return;
        Log.Info("RewardButtonView - Requesting refresh of server time");
        serverTime.Refresh();
    }
}
