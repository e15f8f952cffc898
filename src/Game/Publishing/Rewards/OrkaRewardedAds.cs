/*
 * Plays a rewarded clip and turns its course into notices to OrkaEventSystem. ShowAd pauses the
 * music, starts the clip through NVPRewardedAds and returns whether it began; OnResult later
 * reports the close and then whether a reward is due. Setup passes on changes of readiness.
 */
using SnowTown.Publishing.Sdk;

namespace SnowTown.Publishing.Rewards;

/// <summary>Shows a clip that earns a reward, and reports each step.</summary>
public sealed class OrkaRewardedAds : IOrkaService
{
    const LocationMgrAttributes WithMusic = LocationMgrAttributes.LOCATION_MGR_ATTR_PLAYING_MUSIC;

    bool _isAdPlaying;

    static OrkaEventSystem? Hub => OrkaEventSystem.Instance;

    public void Setup() => NVPRewardedAds.ReadyEvent += ready =>
    {
        if (ready)
            Hub?.OnRewardedAdIsReady();
        else
            Hub?.OnRewardedAdIsNotReady();
    };

    public bool IsAdReady() => NVPRewardedAds.IsReady();
    public bool IsAdPlaying() => _isAdPlaying;

    public bool ShowAd()
    {
        Hub?.PauseGameMusicEventNotification(WithMusic, true, MusicPauses.RewardedAds);
        // If the clip can't start, OnResult(false) has already run when Show returns: listeners
        // hear of a close and no reward, without a notice that a clip will show. Only then is the
        // pause of the music taken back.
        _isAdPlaying = NVPRewardedAds.Show(OnResult);
        if (_isAdPlaying)
            Hub?.OnRewardedAdWillShow();
        else
            Hub?.PauseGameMusicEventNotification(WithMusic, false, MusicPauses.RewardedAds);
        return _isAdPlaying;
    }

    void OnResult(bool shouldReward)
    {
        // Cleared before the notices, so listeners that ask IsAdPlaying get false.
        _isAdPlaying = false;
        Hub?.OnRewardedAdDidClose();
        if (shouldReward)
            Hub?.OnRewardedAdShouldReward();
        else
            Hub?.OnRewardedAdShouldNotReward();
    }
}

/// <summary>The way to the clips.</summary>
public static class NVPRewardedAds
{
    public static event Action<bool>? ReadyEvent
    {
        add => NVPCore.Publisher.RewardedAds.Ready += value;
        remove => NVPCore.Publisher.RewardedAds.Ready -= value;
    }

    /// <summary>
    /// With clips not included, the publisher isn't asked at all.
    /// </summary>
    public static bool IsReady() => NVPCore.IncludedServices.rvs && NVPCore.Publisher.RewardedAds.IsReady;

    /// <summary>A clip that doesn't start has its result at once: no reward.</summary>
    public static bool Show(Action<bool> onResultAction)
    {
        if (IsReady() && NVPCore.Publisher.RewardedAds.Show(onResultAction))
            return true;
        onResultAction(false);
        return false;
    }
}
