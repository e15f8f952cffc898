using SnowTown.Data;

namespace SnowTown.Publishing.Sdk;

// What other publishers' kits report. The one behind this game shows no splash, plays no sounds and keeps no settings, so only
// developers hear of them.
public sealed partial class OrkaEventSystem
{
    readonly Dictionary<string, Action<string>?> _nativeEventsDict = [];

    public event Action? onConfigurationReady, OnGLDReady, onConfigurationLoadedEvent, onStartAnimationEndedEvent;
    public event Action? onBannerFailedEvent, onBannerConfigurationUpdateEvent, onBannerWillDisplayEvent, onBannerCloseEvent;
    public event Action? onSplashAdded, onSplashRemoved;
    public event Action<AudioClip>? onPlaySoundEvent;
    public event Action<string[]>? OnCDPUpdateEvent;   // keys that changed on another device

    /// <summary>Where the player is, if somebody wants to know.</summary>
    public Func<string>? onGetSceneName { get; set; }

    /// <summary>What becomes of pages stands in the log while <see cref="ORKAMgr.DebugMode"/> is on.</summary>
    public void Init()
    {
        onLocationLoadedEvent += (location, _) => Note("OnLocationLoaded", location);
        onLocationFailedEvent += (location, _) => Note("OnLocationFailed", location);
        onShownEvent += (location, _) => Note("OnShown", location);
        onShownFailedEvent += (location, _) => Note("OnShownFailed", location);
        onClosedEvent += (location, _) => Note("OnClosed", location);
        onConfigurationLoadedEvent += () => Note("OnConfigurationLoaded", "");

        static void Note(string report, string location)
        {
            if (ORKAMgr.Instance.DebugMode)
                Log.Info($"OrkaEventSystem : KilnLocationMgrDelegate::{report} {location}");
        }
    }

    public void OnConfigurationReady()
    {
        onConfigurationReady?.Invoke();
        OnGLDReady?.Invoke();
    }

    public void OnLocMgrConfigurationLoaded() => onConfigurationLoadedEvent?.Invoke();
    public void onStartAnimationEnded() => onStartAnimationEndedEvent?.Invoke();

    public void onBannerConfigurationUpdate() => onBannerConfigurationUpdateEvent?.Invoke();
    public void onBannerWillDisplay() => onBannerWillDisplayEvent?.Invoke();
    public void onBannerClose() => onBannerCloseEvent?.Invoke();

    public void onBannerFailed()
    {
        Log.Info("OrkaEventSystem: Banners failed !!");
        onBannerFailedEvent?.Invoke();
    }

    public void OnSplashAdded()
    {
        BlockTouches();
        onSplashAdded?.Invoke();
        PauseGameMusicEventNotification(LocationMgrAttributes.LOCATION_MGR_ATTR_PLAYING_MUSIC, true, MusicPauses.Splash);
    }

    public void OnSplashRemoved()
    {
        UnblockTouches();
        onSplashRemoved?.Invoke();
        PauseGameMusicEventNotification(LocationMgrAttributes.LOCATION_MGR_ATTR_PLAYING_MUSIC, false, MusicPauses.Splash);
    }

    /// <summary>One of the game's own sounds.</summary>
    public void onPlaySound(string path)
    {
        if (Resources.Get<AudioClip>(path) is { } clip)
            onPlaySoundEvent?.Invoke(clip);
    }

    public void OnCDPUpdate(string keysChanged) => OnCDPUpdateEvent?.Invoke(keysChanged.Split(';'));
    public string OnGetSceneName() =>
        onGetSceneName == null ? "" : SavedJson.Write(new Dictionary<string, string> { ["sceneName"] = onGetSceneName() });

    public void RegisterNativeCallback(string name, Action<string> callback) =>
        _nativeEventsDict[name] = _nativeEventsDict.GetValueOrDefault(name) + callback;

    public void UnregisterNativeCallback(string name, Action<string> callback) =>
        _nativeEventsDict[name] = _nativeEventsDict.GetValueOrDefault(name) - callback;

    /// <summary>Only who has registered for a name hears it: a text from outside never chooses what runs.</summary>
    public void OrkaEventCallbackFromNative(string name, string param)
    {
        Log.Info($"{name} {param}");
        _nativeEventsDict.GetValueOrDefault(name)?.Invoke(param);
    }
}
