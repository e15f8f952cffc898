namespace SnowTown.Publishing.Sdk;

// What other games ask of the program behind the kit, and hear from it. This one listens to OrkaEventSystem alone.
public static partial class NVPCore
{
    sealed class State
    {
        public readonly NVPSoundMgr SoundMgr = new();
        public Action<bool>? PauseGameMusic, ShouldAskForIDFA;
        public Action? NewSession;
        public bool IsSetUp;
    }

    static readonly PerRun<State> _state = new(() => new());

    public static event Action<bool>? PauseGameMusicEvent
    { add => _state.Value.PauseGameMusic += value; remove => _state.Value.PauseGameMusic -= value; }

    public static event Action? OnNewNVPSessionEvent
    { add => _state.Value.NewSession += value; remove => _state.Value.NewSession -= value; }

    /// <summary>Whether to ask for the number by which advertisers know a player. It comes once, and says no.</summary>
    public static event Action<bool>? OnShouldAskForIDFA
    { add => _state.Value.ShouldAskForIDFA += value; remove => _state.Value.ShouldAskForIDFA -= value; }

    public static NVPSoundMgr SoundMgr => _state.Value.SoundMgr;
    public static bool DevMode => false;

    public static SceneObject NVPluginsGameObject =>
        (SceneObject.FindFirst<NVPGameObject>() ?? new SceneObject(nameof(NVPluginsGameObject)).Add<NVPGameObject>()).Object;

    /// <summary>Empty when there is none.</summary>
    public static string GetConfigurationJson(string name) =>
        OrkaUtils.ReadStreamingAssetsFile($"nvp/configurations/{name}.json");

    // Only a phone's program has these.
    public static object? GetServiceJavaObject(string getter) => null;
    public static object? GetCurrentActivity() => null;
    public static string GetPackageInfo() => "";

    internal static void OnNewNVPSession()
    {
        Log.Info("CoreDelegate:: OnNewNVPSession");
        _state.Value.NewSession?.Invoke();
    }

    static IEnumerator AskForIDFA()
    {
        var listener = _state.Value.ShouldAskForIDFA;
        Log.Info($"NVPCore::Setup: OnShouldAskForIDFA {(listener == null ? "not implemented" : "implemented")}");
        yield return Wait.EndOfFrame;
        listener?.Invoke(false);
    }

    /// <summary>Tells when the game's window loses or gets the keyboard, and when it is minimised or back.</summary>
    public sealed class NVPGameObject : SceneComponent
    {
        public event Action<bool>? OnApplicationFocusEvent, OnApplicationPauseEvent;

        protected override void OnWake()
        {
            Object.Persistent = true;
            App.Focused += OnFocus;
            App.Paused += OnPause;
        }

        protected override void OnDestroyed()
        {
            App.Focused -= OnFocus;
            App.Paused -= OnPause;
            Log.Info("NVPCore::NVPGameObject:OnDestroy:");
        }

        void OnFocus(bool focus)
        {
            Log.Info($"NVPCore::NVPGameObject:OnApplicationFocus:focus={focus}");
            OnApplicationFocusEvent?.Invoke(focus);
        }

        void OnPause(bool pause)
        {
            Log.Info($"NVPCore::NVPGameObject:OnApplicationPause:pause={pause}");
            OnApplicationPauseEvent?.Invoke(pause);
        }
    }

    public enum MusicPauseCaller
    {
        INTERSTITIAL,
        REWARDED_ADS,
        BANNERS,
    }

    /// <summary>Tells of silence like <see cref="OrkaEventSystem"/>, but knows only of clips, pages and banners.</summary>
    public sealed class NVPSoundMgr
    {
        readonly MusicPauses _music = new();

        public void PauseGameMusic(bool pause, MusicPauseCaller caller)
        {
            _music.Set($"{caller}", pause);
            _music.Note("NVPSoundMgr::PauseGameMusic: current");
            if (pause || !_music.IsAnyPausing)
                _state.Value.PauseGameMusic?.Invoke(pause);
        }
    }
}
