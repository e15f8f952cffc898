/*
 * Leads a scene from registration to its end through virtual steps that subclasses fill.
 * OnRegister makes this object the manager of its scene module, AddListeners connects the signals,
 * and OnStart runs initScene, initCharacter and initUI in that order. PlayStart comes later, from
 * OnLoadingFinished, which is set off by the loading signal or, for a scene opened without a
 * switch, by a wait of one frame. Clear runs the closing steps in reverse order.
 */
using SnowTown.Kit.Buttons;
using SnowTown.Presentation;
using SnowTown.Presentation.BackButton;

namespace SnowTown.Kit;

/// <summary>
/// The manager of one scene: sets it up, lets it begin when the player can see it, and tidies up. Clicks of all buttons of
/// the kit arrive here.
/// </summary>
public abstract class LumoGenericSceneBase : GameView, IBackButtonListener
{
    const float CentimetresPerInch = 2.54f, DragCentimetres = 0.5f;

    protected LumoSceneID m_SceneID;
    protected LumoMainController m_MainController = null!;

    /// <summary>Where the back key leads. None: out of the game.</summary>
    public LumoSceneID BackSceneID;

    [Inject] public LumoGlobalData GlobalData { get; set; } = null!;
    [Inject] public LumoSceneLoadingFinishSignal loadFinishedSignal { get; set; } = null!;
    [Inject] public LumoSceneLoadingStartSignal loadStartSignal { get; set; } = null!;
    [Inject] public IBackButtonService backButtonService { get; set; } = null!;
    [Inject] public LumoUIButtonClickSignal uiButtonClickSignal { get; set; } = null!;
    [Inject] public LumoSceneModuleBase sceneModule { get; set; } = null!;

    public void SubscribeToBackButtonEvent() => backButtonService.AddListener(this);
    public void UnSubscribeFromBackButtonEvent() => backButtonService.RemoveListener(this);
    public bool HandleBackButtonPress() => OnBackButtonPress();

    /// <summary>A step that fails doesn't keep the others from tidying up.</summary>
    public virtual void Clear()
    {
        Try(PlayEnd);
        Try(cleanUI);
        Try(cleanCharacter);
        Try(cleanScene);
    }

    protected virtual void initCharacter() { }
    protected virtual void cleanCharacter() { }
    /// <summary>
    /// An override must call this base method, because OnBackButtonPress reads m_MainController.
    /// </summary>
    protected virtual void initScene() => m_MainController = LumoMainController.Instance!;
    protected virtual void cleanScene() { }
    protected virtual void initUI() { }
    protected virtual void cleanUI() { }

    /// <summary>The loading panel is gone and touches count: the scene begins.</summary>
    protected virtual void PlayStart() { }
    protected virtual void PlayEnd() { }
    protected virtual void OnLoadingStart(LumoSceneID nextSceneID) { }

    protected virtual void OnLoadingFinished()
    {
        // Half a centimetre in pixels, cut to a whole number: at 320 dpi, 320 * 0.5 / 2.54 is
        // 62.99 and gives 62.
        Interface.DragThreshold = (int)(Screen.Dpi * DragCentimetres / CentimetresPerInch);
        PlayStart();
    }

    protected virtual bool OnBackButtonPress()
    {
        Log.Info("Scene OnBackButtonPress");
        // While touches are off or a popup is open, the key does nothing, yet the method still
        // returns true.
        if (!m_MainController.TouchEnable)
            return true;
        Log.Info("Scene OnBackButtonPress11111");
        if (LumoMainController.isPopupShowing)
            return true;
        Log.Info("Scene OnBackButtonPress22222");
        if (BackSceneID != LumoSceneID.None)
            OnBackButtonClick();
        else
            backButtonService.DefaultBackButtonAction();
        return true;
    }

    /// <summary>
    /// Shared by the back key and the Common_Back button, so an override changes both. The key gets
    /// here only when BackSceneID is set.
    /// </summary>
    protected virtual void OnBackButtonClick() => LumoMainController.EnterScene(BackSceneID);

    protected virtual void OnButtonClickWithButtonId(LumoUINormalButton button, LumoUIButtonID buttonID)
    {
        if (buttonID == LumoUIButtonID.Common_Back)
            OnBackButtonClick();
    }

    protected virtual void OnButtonClickWithButtonName(LumoUINormalButton button, string? pButtonName) { }

    protected override void OnRegister()
    {
        base.OnRegister();
        sceneModule.SceneManager = this;
        // Without module data the id is None.
        m_SceneID = sceneModule.Data?.sceneId ?? LumoSceneID.None;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        SubscribeToBackButtonEvent();
        Listen(uiButtonClickSignal, OnButtonClick);
        Listen(loadFinishedSignal, OnLoadingFinished);
        Listen(loadStartSignal, OnLoadingStart);
    }

    protected override void RemoveListeners()
    {
        // The back button service isn't connected through Listen, so this object has to be taken
        // off its list by hand.
        UnSubscribeFromBackButtonEvent();
        base.RemoveListeners();
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Each step is guarded by itself, so initUI runs even if initScene has failed and must not
        // count on its results.
        Try(initScene);
        Try(initCharacter);
        Try(initUI);
        // A scene reached by a switch stops here and waits for loadFinishedSignal to begin.
        if (GlobalData.CurSceneID != LumoSceneID.None)
            return;
        // Opened without a switch, as the first scene of a run is.
        GlobalData.CurSceneID = m_SceneID;
        Run(LumoWait.WaitForFrame(1, OnLoadingFinished));
    }

    void OnButtonClick(LumoUINormalButton button)
    {
        // UseButtonID decides which handler gets the click; the other one isn't called.
        if (button.UseButtonID)
            OnButtonClickWithButtonId(button, button.ButtonID);
        else
            OnButtonClickWithButtonName(button, button.ButtonKey);
    }

    /// <summary>
    /// Pass named methods: the method's name goes into the text for App.Guard.
    /// </summary>
    void Try(Action step) => App.Guard(step, $"{step.Method.Name} of {GetType().Name}");
}
