using SnowTown.Presentation;
using SnowTown.Presentation.Modals;

namespace SnowTown.Kit;

/// <summary>
/// The way on which players go from scene to scene, and the only one: from the last touch in the old one to the first in the new
/// one. Whatever fails, it ends: with a scene that stands, at full speed, and with touches on.
/// </summary>
public class LumoSceneSwitchControl : GameView
{
    const string DEFAULT_TRANSITION_ASSET_PATH = "UI Scene Transition";
    const float PauseBetween = 0.5f, PauseAfterPage = 0.5f;

    /// <summary>Nobody waits longer than this for a page to close, a panel to move or a scene to be ready.</summary>
    const float Patience = 30;

    static readonly PerRun<LumoSceneID> m_EnterSceneID = new(() => LumoSceneID.None);

    LumoSceneTransitionBase? m_Transition;
    bool m_SceneInitFinished = true;
    bool _isPageShown, _isPageDone = true;

    /// <summary>For scenes that need all the memory.</summary>
    public bool unloadAssetsAfterLoadEmptyScene;

    [Inject] public LumoGlobalData GlobalData { get; set; } = null!;
    [Inject] public LumoSceneInitFinishSignal SceneInitFinishSignal { get; set; } = null!;
    [Inject] public LumoSceneLoadingFinishSignal SceneLoadingFinishSignal { get; set; } = null!;
    [Inject] public LumoSceneLoadingStartSignal SceneLoadingStartSignal { get; set; } = null!;
    [Inject] public LumoStartModule StartModule { get; set; } = null!;
    [Inject] public IModalityManager popManager { get; set; } = null!;

    static LumoMainController Controller => LumoMainController.Instance!;

    public static LumoSceneSwitchControl Create(LumoSceneID id, string? transitionAssetPath = null)
    {
        m_EnterSceneID.Value = id;
        return LumoLoad.InstantiateOrCreate<LumoSceneSwitchControl>(
            string.IsNullOrEmpty(transitionAssetPath) ? DEFAULT_TRANSITION_ASSET_PATH : transitionAssetPath);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(SceneInitFinishSignal, SceneInitFinish);
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_Transition = Object.Get<LumoSceneTransitionBase>(Search.Below);
        PlayLoadScene();
    }

    protected virtual void PlayLoadScene() => Run(Switch());

    IEnumerator Switch()
    {
        var target = m_EnterSceneID.Value;
        try
        {
            yield return LeaveOldScene(target);
            yield return EnterNewScene(target);
            yield return ShowPage(target);
            yield return Uncover();
        }
        finally
        {
            LetGo();
        }
        App.Guard(SceneLoadingFinishSignal.Dispatch, "The new scene's beginning");
        LumoMainController.CleanResources();
    }

    IEnumerator LeaveOldScene(LumoSceneID target)
    {
        Object.Persistent = true;
        Controller.ForgetPause();
        Controller.TouchEnable = false;
        (LumoMainController.Canvas_UI, LumoMainController.UICamera) = (null, null);
        LumoGlobalData.EnterSceneID = target;
        App.Guard(() => SceneLoadingStartSignal.Dispatch(target), "The old scene's farewell");
        Preload(target);
        if (m_Transition != null)
            yield return ToTheEnd(m_Transition, m_Transition.TransitionInAsync());
        yield return Wait.EndOfFrame;
        App.Guard(popManager.CloseAllModals, "Closing popups");
        yield return StartModule.ClearCurrSceneAsync();
        yield return Wait.EndOfFrame;
        yield return EmptyScreen();
    }

    IEnumerator EmptyScreen()
    {
        SceneLoad? empty = null;
        App.Guard(() => empty = StartModule.UnloadCurrScene(), "The old scene's module");
        yield return empty;
        if (unloadAssetsAfterLoadEmptyScene)
            LumoMainController.CleanResources();
        // Also what the old scene changed while it tidied up.
        Controller.ForgetPause();
    }

    /// <summary>A scene that can't be built would be a dead end: then the player goes back to where she came from.</summary>
    IEnumerator EnterNewScene(LumoSceneID target)
    {
        yield return Wait.RealSeconds(PauseBetween);
        var cameFrom = GlobalData.CurSceneID;
        GlobalData.CurSceneID = target;
        foreach (var scene in new[] { target, cameFrom, LumoSceneID.CoverPage }.Where(scene => scene != LumoSceneID.None))
        {
            yield return Build(scene);
            if (StartModule.CurrSceneModule?.SceneManager.Exists() == true)
                yield break;
            Log.Error($"The scene {scene} can't be played: it has no manager");
            GlobalData.CurSceneID = cameFrom;
            yield return EmptyScreen();
        }
    }

    IEnumerator Build(LumoSceneID scene)
    {
        m_SceneInitFinished = !StartModule.GetSceneWaitInit(scene);
        SceneLoad? load = null;
        App.Guard(() => load = StartModule.LoadScene(scene), $"The module of {scene}");
        yield return load;
        m_Transition?.Cover();
        yield return Wait.EndOfFrame;
        yield return Until(() => m_SceneInitFinished, $"{scene} to be ready");
    }

    IEnumerator ShowPage(LumoSceneID target)
    {
        if (!GlobalData.CanShowInterstitialBetweenScene(GlobalData.FrontSceneID, target))
            yield break;
        _isPageDone = false;
        Run(LumoMainController.AdsControl.ShowInterstitial(() => _isPageShown = true, () => _isPageDone = true));
        yield return Until(() => _isPageShown || _isPageDone, "a page between the scenes");
    }

    IEnumerator Uncover()
    {
        if (m_Transition.Exists())
        {
            if (_isPageShown)
                yield return Wait.RealSeconds(PauseAfterPage);
            yield return ToTheEnd(m_Transition, m_Transition.TransitionOutAsync());
            if (Transform.Children.Count > 0)
                Transform.Children[0].LocalScale = Vector3.Zero;
        }
        yield return Until(() => _isPageDone, "a page between the scenes to close");
        yield return Wait.EndOfFrame;
    }

    /// <summary>However the switch ends, also when the whole game does.</summary>
    void LetGo()
    {
        if (LumoMainController.Instance is { } controller)
            controller.TouchEnable = true;
        LumoMainController.sceneSwitchControl = null;
        Object.Destroy();
    }

    void SceneInitFinish(bool value) => m_SceneInitFinished = value;

    void Preload(LumoSceneID target)
    {
        foreach (var path in StartModule.GetSceneModuleData(target)?.preload ?? [])
            Resources.ReadAhead(path);
    }

    /// <summary>In a routine of its own, whose faults end only itself.</summary>
    static IEnumerator ToTheEnd(SceneComponent owner, IEnumerator steps)
    {
        var routine = owner.Run(steps);
        yield return Until(() => !routine.Running, "the loading panel");
    }

    static IEnumerator Until(Func<bool> condition, string what)
    {
        for (var left = Patience; !condition() && left > 0; left -= Clock.RealDelta)   // stands still while the window is minimised
            yield return Wait.EndOfFrame;
        if (!condition())
            Log.Warning($"Waited {Patience} s for {what}; the game goes on without it");
    }
}
