using SnowTown.Kit.Ads;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Device;
using SnowTown.Kit.Records;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation.Texts;

namespace SnowTown.Kit;

/// <summary>
/// Takes the game over from the framework once everything has started: keeps all modules, leads from scene to scene and
/// counts how long and how often the game is played. It lives as long as the program.
/// </summary>
public sealed partial class LumoMainController : LumoModuleContainer
{
    const string StartModuleTemplate = "GameStartModule";
    const float Minute = 60;

    sealed class State
    {
        public LumoMainController? Instance;
        public LumoSceneSwitchControl? SwitchControl;
    }

    static readonly PerRun<State> _state = new(() => new State());

    bool m_IsGamePaused;

    /// <summary>Null until the controller has started.</summary>
    public static LumoMainController? Instance => _state.Value.Instance.OrNone();

    /// <summary>The scene switch in progress, or none.</summary>
    public static LumoSceneSwitchControl? sceneSwitchControl
    {
        get => _state.Value.SwitchControl.OrNone();
        set => _state.Value.SwitchControl = value;
    }

    [Inject] public LumoGlobalRecordModel globalRecordModel { get; set; } = null!;

    public LumoAdsControl adsControl = null!;

    public LumoPluginManager pluginManager = null!;

    public static LumoAdsControl AdsControl => Instance!.adsControl;
    public static LumoPluginManager PluginManager => Instance!.pluginManager;

    /// <summary>The speed of the game before it was paused.</summary>
    public float CurTimeScale { get; private set; } = 1;
    public LumoStartModule? StartModule { get; private set; }

    /// <summary>
    /// Leads the player to another scene. Dropped while a switch is running, and refused when the scene doesn't exist: then
    /// she stays where she is.
    /// </summary>
    public static void EnterScene(LumoSceneID id)
    {
        Log.Info($"EnterScene is {id}");
        if (sceneSwitchControl != null)
            return;
        if (CanEnter(id))
            sceneSwitchControl = LumoSceneSwitchControl.Create(id);
        else
            Log.Warning($"There is no scene for {id}; the player stays where she is");
    }

    /// <summary>False for a place that isn't open to players yet.</summary>
    public static bool CanEnter(LumoSceneID id) =>
        Instance?.StartModule?.GetSceneModuleData(id) is { } scene && Scenes.Exists(scene.sceneName);

    /// <summary>Frees what nobody uses any more, once the present frame has been drawn.</summary>
    public static void CleanResources() => Instance!.Run(LumoWait.WaitForFrame(1, () =>
    {
        Resources.FreeUnused();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Default, blocking: false);
    }));

    public void PauseGame()
    {
        if (m_IsGamePaused)
            return;
        m_IsGamePaused = true;
        CurTimeScale = Clock.Scale;
        Clock.Scale = 0;
    }

    public void ResumeGame()
    {
        m_IsGamePaused = false;
        Clock.Scale = CurTimeScale;
    }

    /// <summary>A new scene begins at full speed, whatever the old one did.</summary>
    internal void ForgetPause()
    {
        m_IsGamePaused = false;
        CurTimeScale = Clock.Scale = 1;
    }

    protected override void OnStart()
    {
        _state.Value.Instance = this;
        base.OnStart();
        LumoLanguageSetting.LoadLanguage();
        InitGlobalModules();
        Run(CountMinutes());
        globalRecordModel.SessionNumber++;
    }

    void InitGlobalModules()
    {
        AddModule<LumoUIBasicModule>();
        if (Resources.Get<ObjectTemplate>(StartModuleTemplate) != null)
            StartModule = AddModule<LumoStartModule>(StartModuleTemplate);
        else
            Log.Info($"There is no template {StartModuleTemplate} yet");
        LumoAudio.Begin();
        StartModule?.StartGame();
    }

    IEnumerator CountMinutes()
    {
        while (true)
        {
            yield return Wait.Seconds(Minute);
            globalRecordModel.GameDuration++;
        }
    }
}
