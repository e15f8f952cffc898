/*
 * Turns the kit's reports into events, and keeps the state this needs: who wants silence, which
 * half of a clip's result has come, and what could be touched before the publisher's screen took
 * over. Page and clip reports set touches and music first and raise their event afterwards, so
 * listeners find the new state in place. A rewarded clip runs from OnRewardedAdWillShow through
 * its close and its verdict, in either order, to onRewardedAdDidClosedWithResultEvent.
 */
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Privacy;

namespace SnowTown.Publishing.Sdk;

public enum AppLifeCycleResumeState
{
    /// <summary>
    /// The one state for which onResumed raises no event.
    /// </summary>
    ALCRS_NONE,
    ALCRS_RESUME,
    ALCRS_NEW_SESSION,
    ALCRS_RESTART_APP,
}

/// <summary>What is known about the content of a location.</summary>
[Flags]
public enum LocationMgrAttributes : long
{
    /// <summary>
    /// Zero sets no bit, so HasFlag is true for it on any value; compare with == instead. A source
    /// with music is 1 | 2 = 3.
    /// </summary>
    LOCATION_MGR_ATTR_NO_SOURCE = 0,
    LOCATION_MGR_ATTR_SOURCE_EXIST = 1,
    LOCATION_MGR_ATTR_PLAYING_MUSIC = 2,
}

/// <summary>Everything that the publisher's kit reports arrives here and becomes an event for the game's services.</summary>
public sealed partial class OrkaEventSystem : OrkaSingleton<OrkaEventSystem>
{
    readonly MusicPauses _music = new();
    readonly RewardPairing _reward = new();
    /// <summary>
    /// What Interface.OnlyBelow held before the block; null also when there was no limit.
    /// </summary>
    SceneObject? _touchableBefore;

    public event Action<AppLifeCycleResumeState>? onResumeEvent;
    public event Action? onOrkaReady;
    public event Action? onConfigurationLoaded;
    public event Action<bool>? pauseGameMusicEvent;

    public event Action<string, LocationMgrAttributes>? onLocationLoadedEvent;
    public event Action<string, LocationMgrAttributes>? onShownEvent;
    public event Action<string, LocationMgrAttributes>? onShownFailedEvent;
    public event Action<string, LocationMgrAttributes>? onClosedEvent;
    public event Action<string, string>? onLocationFailedEvent;   // location, error

    public event Action? onRewardedAdIsReadyEvent;
    public event Action? onRewardedAdIsNotReadyEvent;
    public event Action? onRewardedAdWillShowEvent;
    public event Action<bool>? onRewardedAdDidClosedWithResultEvent;

    public event Action? onBannerShownEvent;
    public event Action? onBannerHiddenEvent;

    public event Action<bool>? onSocialAuthenticate;
    public event Action? onSocialSignOut;

    // decision point, what to do there
    public event Action<string, Dictionary<string, object?>>? OnRequestEngagementCompleteEvent;
    public event Action<List<string>, List<bool>>? OnRequestPermissionsResultEvent;   // names, granted or not
    public event Action<ConsentFormType>? OnRemoteConsentModeReadyEvent;
    public event Action<bool>? OnBlockTouchesEvent, onBlockTouches;

    public void OnORKAReady() => onOrkaReady?.Invoke();
    public void OnConfigurationLoaded() => onConfigurationLoaded?.Invoke();
    public void NotifyOnSocialAuthenticate(bool success) => onSocialAuthenticate?.Invoke(success);
    public void CallSocialSignOutEvent() => onSocialSignOut?.Invoke();

    public void OnLocationLoaded(string location, LocationMgrAttributes attributes) =>
        onLocationLoadedEvent?.Invoke(location, attributes);

    public void OnLocationFailed(string location, string error) => onLocationFailedEvent?.Invoke(location, error);

    public void OnShown(string location, LocationMgrAttributes attributes)
    {
        BlockTouches();
        onShownEvent?.Invoke(location, attributes);
    }

    public void OnShownFailed(string location, LocationMgrAttributes attributes)
    {
        // Only the music pause is lifted here; the touch block belongs to the pair OnShown and
        // OnClosed.
        PauseGameMusicEventNotification(attributes, false, MusicPauses.LocationManager);
        onShownFailedEvent?.Invoke(location, attributes);
    }

    public void OnClosed(string location, LocationMgrAttributes attributes)
    {
        UnblockTouches();
        PauseGameMusicEventNotification(attributes, false, MusicPauses.LocationManager);
        onClosedEvent?.Invoke(location, attributes);
    }

    public void OnRewardedAdIsReady() => onRewardedAdIsReadyEvent?.Invoke();
    public void OnRewardedAdIsNotReady() => onRewardedAdIsNotReadyEvent?.Invoke();

    public void OnRewardedAdWillShow()
    {
        Log.Info("OrkaEventSystem::OnRewardedAdWillShow.");
        // Clears what an earlier clip left behind. If that one had closed without a verdict, this
        // clip's verdict would otherwise be delivered before its own close.
        _reward.Begin();
        BlockTouches();
        onRewardedAdWillShowEvent?.Invoke();
    }

    public void OnRewardedAdDidClose()
    {
        Log.Info("OrkaEventSystem::OnRewardedAdDidClose.");
        UnblockTouches();
        PauseGameMusicEventNotification(LocationMgrAttributes.LOCATION_MGR_ATTR_PLAYING_MUSIC, false, MusicPauses.RewardedAds);
        // Comes after touches and music are given back, because the delivery below may reach a
        // listener that shows the next clip. If the verdict is still missing, nothing is delivered
        // now and Decide does it later.
        _reward.Close();
        DeliverReward();
    }

    public void OnRewardedAdShouldReward() => Decide(true);
    public void OnRewardedAdShouldNotReward() => Decide(false);

    public void onBannerShown() => onBannerShownEvent?.Invoke();
    public void onBannerHidden() => onBannerHiddenEvent?.Invoke();

    public void OnRequestEngagementComplete(string decisionPoint, Dictionary<string, object?> parameters) =>
        OnRequestEngagementCompleteEvent?.Invoke(decisionPoint, parameters);

    /// <summary>Whoever asked the phone hears it first.</summary>
    public void OnPermissionsRequestResult(string text)
    {
        var (names, grants) = AndroidPermissionsWrapper.Read(text);
        // Both lists belong together by position: the grant at index 0 is for the name at index 0.
        AndroidPermissionsWrapper.Instance.PassOnRequestPermissionsResult(names, grants);
        OnRequestPermissionsResultEvent?.Invoke(names, grants);
    }

    public void OnRemoteConsentModeReady(ConsentFormType formType)
    {
        Log.Info($"OrkaEventSystem::OnRemoteConsentModeReady {formType}");
        OnRemoteConsentModeReadyEvent?.Invoke(formType);
    }

    /// <summary>The game came back to the front.</summary>
    public void onResumed()
    {
        // Has an effect besides the state: the life-cycle manager also starts a new ready report,
        // so onOrkaReady can come again after each return.
        var state = ORKAMgr.Instance.GetAppLifecycleManager().OnResume();
        Log.Info($"orkaService resume with state:{state}");
        if (state != AppLifeCycleResumeState.ALCRS_NONE)
            onResumeEvent?.Invoke(state);
    }

    /// <summary>
    /// Several may want silence. Each pause is passed on, but the music returns only when the last one needs no silence
    /// any more. While a page is visible, nobody else has a say.
    /// </summary>
    public void PauseGameMusicEventNotification(LocationMgrAttributes attributes, bool pause, string caller)
    {
        // The call is dropped before the caller's wish is recorded, so it has no later effect
        // either. A missing service, as before the set-up, counts as no visible page.
        if (ORKAMgr.Instance.GetLocationManagerService()?.IsViewVisible() == true)
            return;
        _music.Set(caller, pause);
        if (ORKAMgr.Instance.DebugMode)
            _music.Note("Current");
        // Say splash and rewardedAds both pause: true is raised twice. When rewardedAds ends,
        // splash still holds and nothing is raised; when splash ends too, false is raised. Without
        // the music attribute the wish is recorded, but no event follows.
        if (attributes.HasFlag(LocationMgrAttributes.LOCATION_MGR_ATTR_PLAYING_MUSIC) && (pause || !_music.IsAnyPausing))
            pauseGameMusicEvent?.Invoke(pause);
    }

    /// <summary>Touches reach only what the publisher shows, also in scenes that load meanwhile.</summary>
    public void BlockTouches()
    {
        var screen = NVPCore.Publisher.Screen;
        // A second block in a row finds the publisher's screen already set and must not save it as
        // the earlier value, or unblocking would restore the block. Blocks are not counted: one
        // UnblockTouches ends them all.
        if (Interface.OnlyBelow != screen)
            _touchableBefore = Interface.OnlyBelow;
        Interface.OnlyBelow = screen;
        OnBlockTouchesEvent?.Invoke(true);
        onBlockTouches?.Invoke(true);
    }

    public void UnblockTouches()
    {
        // If someone else has set another limit meanwhile, that one stays.
        if (Interface.OnlyBelow == NVPCore.Publisher.Screen)
            Interface.OnlyBelow = _touchableBefore;
        _touchableBefore = null;
        OnBlockTouchesEvent?.Invoke(false);
        onBlockTouches?.Invoke(false);
    }

    /// <summary>
    /// Stores the verdict and tries to deliver. A verdict that comes before the close waits in
    /// _reward until OnRewardedAdDidClose.
    /// </summary>
    void Decide(bool reward)
    {
        Log.Info($"OrkaEventSystem::OnRewardedAdShould{(reward ? "" : "Not")}Reward.");
        _reward.Decide(reward);
        DeliverReward();
    }

    void DeliverReward()
    {
        // Null means that a half is still missing. False is a real verdict and passes this test,
        // so listeners also hear of a clip that earned nothing.
        if (_reward.Take() is not { } reward)
            return;
        Log.Info("OrkaEventSystem::OnRewardedAdDidCloseWithResult got result and close.");
        onRewardedAdDidClosedWithResultEvent?.Invoke(reward);
    }
}

/// <summary>Who wants the game's music to pause.</summary>
public sealed class MusicPauses
{
    public const string LocationManager = "locMgr";
    public const string Splash = "splash";
    public const string RewardedAds = "rewardedAds";

    /// <summary>
    /// One entry for each caller, so pausing twice does not add up and a single false ends it.
    /// Ended entries stay with the value false, which is why IsAnyPausing looks at values and not
    /// at the count.
    /// </summary>
    readonly Dictionary<string, bool> _pausing = [];

    public bool IsAnyPausing => _pausing.ContainsValue(true);

    public void Set(string caller, bool pause) => _pausing[caller] = pause;

    public void Note(string which)
    {
        foreach (var (caller, pause) in _pausing)
            Log.Info($"{which} music pause dictionary entry :: {caller}, {pause}");
    }
}

/// <summary>A clip's end and its verdict come in any order; only both together count.</summary>
public sealed class RewardPairing
{
    bool _isClosed;
    /// <summary>
    /// Null until a verdict has come, which keeps "not yet" apart from "no reward".
    /// </summary>
    bool? _reward;

    public void Begin() => (_isClosed, _reward) = (false, null);
    public void Close() => _isClosed = true;
    /// <summary>
    /// The last verdict before Take counts: true, then false, then Close gives false.
    /// </summary>
    public void Decide(bool reward) => _reward = reward;

    /// <summary>The verdict, once.</summary>
    public bool? Take()
    {
        if (!_isClosed || _reward is not { } reward)
            return null;
        // Resets both halves, so a repeated close or verdict alone yields null. The result
        // survives because the pattern above has copied it into a local.
        Begin();
        return reward;
    }
}
