using SnowTown.Kernel.Application;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation.Sounds;

namespace SnowTown.Kit;

/// <summary>Owns the scene table, and loads and unloads scenes together with their modules. The game fills the table.</summary>
public abstract class LumoStartModule : LumoModuleBase
{
    public const string EMPTY_SCENE_NAME = "Empty";

    protected LumoSceneModuleBase? m_CurrSceneModule;

    /// <summary>In the order added; the first is where the game begins.</summary>
    public OrderedDictionary<LumoSceneID, LumoSceneModuleData> SceneConfigDataDic { get; } = [];

    public LumoSceneModuleBase? CurrSceneModule => m_CurrSceneModule.OrNone();

    protected abstract void InitSceneModuleDatas();

    protected void AddSceneModuleData(LumoSceneModuleData moduleData) => SceneConfigDataDic.Add(moduleData.sceneId, moduleData);

    public LumoSceneModuleData? GetSceneModuleData(LumoSceneID sceneId) => SceneConfigDataDic.GetValueOrDefault(sceneId);
    public bool GetSceneWaitInit(LumoSceneID sceneId) => GetSceneModuleData(sceneId)?.waitInit == true;

    /// <summary>The opening scene itself is loaded by whoever starts the application; here it gets its module.</summary>
    public virtual void StartGame()
    {
        // A developer may begin in any scene.
        var first = SceneConfigDataDic.Values.FirstOrDefault(scene => scene.sceneName == IApplication.Instance?.OpeningScene)
            ?? SceneConfigDataDic.GetAt(0).Value;
        LoadSceneModule(first.sceneId);
        Log.Info($"---- START FIRST SCENE: [{first.sceneId}<{first.sceneName}>] --------------------------");
    }

    /// <summary>Null when there is no such scene; else done when its objects are awake.</summary>
    public SceneLoad? LoadScene(LumoSceneID sceneId) =>
        LoadSceneModule(sceneId) ? Scenes.Load(GetSceneModuleData(sceneId)!.sceneName) : null;

    public SceneLoad? UnloadCurrScene()
    {
        var empty = Scenes.Load(EMPTY_SCENE_NAME);
        UnloadCurrSceneModule();
        return empty;
    }

    public IEnumerator LoadSceneAsync(LumoSceneID sceneId)
    {
        yield return LoadScene(sceneId);
    }

    public IEnumerator UnloadCurrSceneAsync()
    {
        yield return Scenes.Load(EMPTY_SCENE_NAME);
        UnloadCurrSceneModule();
    }

    /// <summary>The scene tidies up, then its objects go.</summary>
    public IEnumerator ClearCurrSceneAsync()
    {
        if (CurrSceneModule is not { } module)
            yield break;
        if (module.SceneManager.OrNone() is { } manager)
            App.Guard(manager.Clear, $"Clearing {manager}");
        if (module.Data != null)
            yield return Scenes.Unload(module.Data.sceneName);
    }

    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<LumoPopupShowSignal>();
        Bind<LumoPopupClosedSignal>();
        Bind<LumoRemovePopupSignal>();
        Bind<LumoSceneLoadingFinishSignal>();
        Bind<LumoSceneInitFinishSignal>();
        Bind<LumoSceneLoadingStartSignal>();
        BindCommand<PauseGameMusicSignal, LumoAudioMuteCommand>();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        InitSceneModuleDatas();
    }

    protected override void InitSubModules()
    {
        base.InitSubModules();
        BindSubModule<LumoLocalizationModule>();
    }

    protected bool LoadSceneModule(LumoSceneID sceneId)
    {
        if (GetSceneModuleData(sceneId) is not { } data)
        {
            Log.Error($"{GetType().Name}->AddSceneModule: can NOT found scene module for scene [{sceneId}]!");
            return false;
        }
        m_CurrSceneModule = LumoMainController.Instance!.AddModule<LumoSceneModuleBase>(data.moduleType, data.moduleAssetPath);
        if (m_CurrSceneModule == null)
            return false;
        m_CurrSceneModule.Data = data;
        return true;
    }

    protected bool UnloadCurrSceneModule()
    {
        if (m_CurrSceneModule == null)
            return false;
        m_CurrSceneModule = null;
        LumoMainController.Instance!.RemoveModule<LumoSceneModuleBase>();
        return true;
    }

    /// <summary>Between two scenes, below the loading panel.</summary>
    [Scene(EMPTY_SCENE_NAME)]
    static void Empty() => new SceneObject("Camera").Add<Camera>(camera => camera.Background = Color.White);
}
