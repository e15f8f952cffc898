/*
 * Connects the kit's rewarded clips to the game: kit events become signals, and ShowAd gives its
 * caller a promise of the result. ShowAd and OnClosed share adClosedPromise, which stands for the
 * clip that is shown next or is running. The kit's closing event leads to OnClosed, which puts a
 * fresh promise in place, dispatches the signal and then settles the old promise.
 */
using SnowTown.Publishing.Sdk;
using SnowTown.Publishing.Services;

namespace SnowTown.Publishing.Rewards;

public sealed class OrkaRewardedAdsProvider : IRewardedAds
{
    Promise<bool> adClosedPromise = new();

    [Inject] public RewardedAdReadySignal rewardedAdReadySignal { get; set; } = null!;
    [Inject] public RewardedAdWillShowSignal rewardedAdWillShowSignal { get; set; } = null!;
    [Inject] public RewardedAdClosedSignal rewardedAdClosedSignal { get; set; } = null!;

    static OrkaRewardedAds? Service => ORKAMgr.Instance.GetRewardedAdsService();

    [AfterInjection]
    public void Init()
    {
        var events = OrkaEventSystem.Instance!;
        events.onRewardedAdIsReadyEvent += () => rewardedAdReadySignal.Dispatch(true);
        events.onRewardedAdIsNotReadyEvent += () => rewardedAdReadySignal.Dispatch(false);
        // Binds to the signal object held at this moment, so injection must be over by now.
        events.onRewardedAdWillShowEvent += rewardedAdWillShowSignal.Dispatch;
        events.onRewardedAdDidClosedWithResultEvent += OnClosed;
    }

    /// <summary>
    /// Without a service, as before the kit's set-up, the answer is false and not an error.
    /// </summary>
    public bool IsAdReady() => Service?.IsAdReady() == true;
    public bool IsAdPlaying() => Service?.IsAdPlaying() == true;

    public Promise<bool> ShowAd()
    {
        Log.Info("OrkaRewardedAdsProvider.ShowAd");
        // Both cases give back a promise of their own, already rejected, so the shared one stays
        // untouched for the clip that may be running.
        if (IsAdPlaying() || Service == null)
        {
            var refused = new Promise<bool>();
            refused.Reject(new InvalidOperationException("Attempted to show a rewarded video while a video is playing"));
            return refused;
        }
        // A clip that fails to start ends inside the next call; then this promise is already settled.
        var promise = adClosedPromise;
        Service.ShowAd();
        return promise;
    }

    void OnClosed(bool watched)
    {
        Log.Info($"OrkaRewardedAdsProvider.onRewardedAdDidClosedWithResultEvent - Ad watched:{watched}");
        var closed = adClosedPromise;
        // Replaced before anybody is told, so a listener that shows another clip at once gets a
        // new promise, not the one settled below.
        adClosedPromise = new Promise<bool>();
        rewardedAdClosedSignal.Dispatch(watched);
        closed.Resolve(watched);
    }
}
