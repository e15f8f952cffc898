/*
 * Declares the signals for a clip's request, readiness, course and result, and the command that
 * shows a clip. The command answers through RewardedAdResultSignal: false at once when no clip is
 * ready, otherwise whatever the promise from IRewardedAds brings.
 */
using SnowTown.Data.Elements;
using SnowTown.Kernel.Application;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Rewards;

public sealed class RequestRewardedAdsSignal : Signal<GameElementData>;       // what the clip is watched for
public sealed class RewardedAdResultSignal : Signal<bool, GameElementData>;   // watched to its end?
public sealed class RewardedAdReadySignal : Signal<bool>;
public sealed class RewardedAdWillShowSignal : Signal;
public sealed class RewardedAdClosedSignal : Signal<bool>;

/// <summary>Shows a clip. The result comes always, whatever happens on the way.</summary>
public sealed class ShowRewardedAdsCommand(GameElementData reward) : GameCommand
{
    [Inject] public IRewardedAds rewardedAds { get; set; } = null!;
    [Inject] public RewardedAdResultSignal rewardedAdResultSignal { get; set; } = null!;

    public override void Execute()
    {
        Note("Attempting to show Rewarded Ads");
        if (!rewardedAds.IsAdReady())
        {
            rewardedAdResultSignal.Dispatch(false, reward);
            return;
        }
        // Paired with Release in HandleAdResult, because the result can come after Execute has
        // returned. The early return above comes before it and needs no Release.
        Retain();
        rewardedAds.ShowAd().Then(HandleAdResult).OnError(error =>
        {
            Note($"failed to show ad:{error.Message}");
            // A refusal takes the same way as an unwatched clip, so the listeners get their answer
            // and Release still runs.
            HandleAdResult(false);
        });
    }

    void HandleAdResult(bool watched)
    {
        Note($"HandleAdResult - Ad Watched:{watched}, Reward:{reward}");
        rewardedAdResultSignal.Dispatch(watched, reward);
        Release();
    }
}
