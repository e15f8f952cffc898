/*
 * Decides whether a page or a rewarded clip may be shown, asks for it by signal and hands the
 * outcome back. A page runs as a coroutine that listens for results of its own location until one
 * says done. For a clip, RequesetRV stores the requester, and the result signal clears it and
 * tells it of success. That stored requester is what keeps a second clip from being asked for
 * meanwhile. Badges are told to refresh after a result, after a change of readiness and after a
 * long absence.
 */
using SnowTown.Data.Elements;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit.Records;
using SnowTown.Presentation;
using SnowTown.Publishing.Pages;
using SnowTown.Publishing.Rewards;
using SnowTown.Publishing.Services;

namespace SnowTown.Kit.Ads;

public sealed class UpdateRvStatusSignal : Signal;   // clips may have become ready or not: show your badges anew

/// <summary>Whoever asks for a clip and gets something for watching it.</summary>
public interface ILumoLockableStateControl
{
    string GetRVKey();
    void OnRvReleased();
}

/// <summary>
/// The one gate between the game and what the publisher shows: clips that open things, and pages between scenes.
/// </summary>
public sealed class LumoAdsControl : GameView
{
    const int MinutesBeforeFirstPage = 3;
    const double MinutesAwayUntilLocked = 5;

    ILumoLockableStateControl? m_RequestingStateControl;
    /// <summary>
    /// Null until first needed: RVReady then asks the service once, and from there on only
    /// RewardAdReady changes the value.
    /// </summary>
    bool? m_IsRVReady;
    /// <summary>
    /// Holds the frame of the last result. After one in frame 100, IsRVRequesting stays true
    /// through frame 100 and turns false in 101, unless a new request is open.
    /// </summary>
    int m_RVResultFrameCount = -1;
    DateTime m_LoseFocusTime;

    [Inject] public ILocationManager m_locationManager { get; set; } = null!;
    [Inject] public RequestInterstitialSignal RequestInterstitialSignal { get; set; } = null!;
    [Inject] public InterstitialDoneSignal InterstitialDoneSignal { get; set; } = null!;
    [Inject] public InterstitialShownSignal InterstitialShownSignal { get; set; } = null!;
    [Inject] public UpdateRvStatusSignal updateRvStatusSignal { get; set; } = null!;
    [Inject] public RewardedAdReadySignal rewardAdReadySignal { get; set; } = null!;
    [Inject] public RequestRewardedAdsSignal requestRewardAdsSignal { get; set; } = null!;
    [Inject] public RewardedAdResultSignal rewardAdResultSignal { get; set; } = null!;
    [Inject] public IRewardedAds rewardedAds { get; set; } = null!;
    [Inject] public RequestAppShelfSignal requestAppShelfSignal { get; set; } = null!;
    [Inject] public LumoGlobalRecordModel globalRecordModel { get; set; } = null!;

    /// <summary>A clip can be watched now.</summary>
    public bool RVReady => m_IsRVReady ??= rewardedAds.IsAdReady();

    /// <summary>
    /// Also for the rest of the frame in which the result came, so that the tap that ends a clip doesn't start the next.
    /// </summary>
    public bool IsRVRequesting => m_RequestingStateControl != null || m_RVResultFrameCount >= Clock.Frame;

    public bool CanShowInterstitial(ApplicationLocation location)
    {
        if (LumoDebugSettingsData.Instance.IsSkipInterstitialEnabled)
            return false;
        // The wait counts only while the first-time flow is unfinished: a GameDuration of 2
        // refuses, 3 goes on to the location's own check.
        if (!globalRecordModel.FirstTimeFlowOver && globalRecordModel.GameDuration < MinutesBeforeFirstPage)
            return false;
        return m_locationManager.IsReady(location);
    }

    public bool GetInsterstitialEnable(ApplicationLocation location) => CanShowInterstitial(location);

    public IEnumerator ShowInterstitial(Action? onShown, Action? onDone) => ShowInterstitial(null, onShown, onDone);

    /// <summary>Without a location: the one between scenes. A page that may not be shown now is done at once.</summary>
    public IEnumerator ShowInterstitial(ApplicationLocation? location, Action? onShown, Action? onDone)
    {
        // OnShown and OnDone capture this same parameter, so they compare with the location filled
        // in here and not with null.
        location ??= ApplicationLocation.SceneTransitions;
        if (!CanShowInterstitial(location))
        {
            onDone?.Invoke();
            yield break;
        }
        var (shown, done) = (false, false);
        InterstitialShownSignal.Add(OnShown);
        InterstitialDoneSignal.Add(OnDone);
        try
        {
            Log.Info("Test : Interstitial Start !!!");
            RequestInterstitialSignal.Dispatch(location);
            while (true)
            {
                // Read before the wait, so the loop runs one more frame after done arrives. A
                // shown that came in the same frame as done is thus still passed on, and onShown
                // comes before onDone.
                var wasDone = done;
                yield return Wait.EndOfFrame;
                if (wasDone)
                    break;
                if (shown)
                    onShown?.Invoke();
                shown = false;
            }
        }
        finally
        {
            // Runs also when onShown throws, so neither listener stays behind. Both are gone
            // before onDone is called, so this run doesn't hear a page that onDone starts.
            InterstitialShownSignal.Remove(OnShown);
            InterstitialDoneSignal.Remove(OnDone);
        }
        onDone?.Invoke();

        void OnShown(LocationResult result) => shown |= result.location == location && result.success;
        void OnDone(LocationResult result) => done |= result.location == location;
    }

    public IEnumerator showInterstitial(Action<bool, bool>? onfinished) => showInterstitial(null, onfinished);

    /// <summary>Tells at the end: done, shown.</summary>
    public IEnumerator showInterstitial(ApplicationLocation? location, Action<bool, bool>? onfinished)
    {
        var (isDone, isShown) = (false, false);
        // A refused page calls onDone as well, so the outcome is (true, false) there and (true,
        // true) after a page that was shown.
        yield return ShowInterstitial(location, () => isShown = true, () => isDone = true);
        onfinished?.Invoke(isDone, isShown);
    }

    /// <summary>One request at a time. False when nothing was asked for.</summary>
    public bool RequesetRV(ILumoLockableStateControl stateControl)
    {
        if (!RVReady || m_RequestingStateControl != null)
            return false;
        // Set before the dispatch, so that a result arriving during it finds its requester.
        // RewardResultEvent asks for the key again, so GetRVKey must give the same one until then.
        m_RequestingStateControl = stateControl;
        requestRewardAdsSignal.Dispatch(GameElementData.CreateState(stateControl.GetRVKey(), 0));
        return true;
    }

    public bool IsMoreAppsReady() => m_locationManager.IsReady(ApplicationLocation.MoreApps);
    public void showMoreApps() => requestAppShelfSignal.Dispatch();

    protected override void OnRegister()
    {
        base.OnRegister();
        // Without this, gaining focus with no loss before it would be measured from the year 1 and
        // count as a long absence.
        m_LoseFocusTime = Clock.Date;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(rewardAdReadySignal, RewardAdReady);
        Listen(rewardAdResultSignal, RewardResultEvent);
        // Subscribed without Listen, so RemoveListeners has to take it off by name.
        App.Focused += OnFocus;
    }

    protected override void RemoveListeners()
    {
        App.Focused -= OnFocus;
        base.RemoveListeners();
    }

    void RewardAdReady(bool isReady)
    {
        m_IsRVReady = isReady;
        // While a clip is requested only the stored value changes; the badges hear of it from
        // RewardResultEvent.
        if (m_RequestingStateControl == null)
            updateRvStatusSignal.Dispatch();
    }

    void RewardResultEvent(bool success, GameElementData element)
    {
        m_RVResultFrameCount = Clock.Frame;
        var requester = m_RequestingStateControl;
        // Cleared before OnRvReleased, so this request no longer blocks a new one from that
        // callback. A failed result ends the request too, but without the callback.
        m_RequestingStateControl = null;
        if (success && requester?.GetRVKey() == element.key)
            requester?.OnRvReleased();
        updateRvStatusSignal.Dispatch();
    }

    /// <summary>
    /// An absence of exactly 5 minutes changes nothing, a longer one clears the released clips. The
    /// badges are refreshed even when there is no LumoGlobalData.
    /// </summary>
    void OnFocus(bool focused)
    {
        if (!focused)
        {
            m_LoseFocusTime = Clock.Date;
        }
        else if ((Clock.Date - m_LoseFocusTime).TotalMinutes > MinutesAwayUntilLocked)
        {
            LumoRoot.GetInstance<LumoGlobalData>()?.ClearRvRelease();
            updateRvStatusSignal.Dispatch();
        }
    }
}
