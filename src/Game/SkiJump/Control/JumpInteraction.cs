/*
 * Turns fingers and the space bar into calls on the scene's JumpControl, chosen by the play mode
 * and role status that signals last brought. Touch events and the key polled in OnFrame meet in
 * OnSceneFingerDown, OnSceneFingerUp and OnSceneTap, so a rule put there holds for both. Status
 * changes also switch the interaction UI and decide when the result popup comes. The mode has to
 * arrive before the statuses of a jump, because OnRoleStatusChanged drops what comes outside
 * GamePlay.
 */
using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Touch;
using SnowTown.Presentation;
using SnowTown.Publishing.Analytics;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Control;

/// <summary>What a finger means depends on what she is doing: push off, crouch, jump, or lean into the wind.</summary>
public sealed partial class JumpInteraction : GameView
{
    /// <summary>
    /// Seconds from the push-off until StartRun calls PlaySpeedUp(true) without any finger.
    /// </summary>
    const float CrouchesByHerselfAfter = 1;

    GamePlayMode _currGamePlayMode;
    RoleStatus _currRoleStatus;
    /// <summary>
    /// Set by a press in flight and cleared by StopLeaning; OnFrame watches it to end a lean whose
    /// finger-up never got through.
    /// </summary>
    bool _isLeaning;

    // Given by the scene.
    public Transform _uiParent = null!;
    public Transform _popupParent = null!;
    public Picture _popupMaskTrans = null!;
    public ObjectTemplate? _hillTitlePrefab;
    public LumoUINormalButton _pauseButton = null!;
    public JumpIntro[] _intros = [];

    [Inject] public JumpSceneModule SceneModule { get; set; } = null!;
    [Inject] public JumpConfigData ConfigData { get; set; } = null!;
    [Inject] public GLDControl GLDControl { get; set; } = null!;
    [Inject] public LumoTouchPriorityControl TouchPriorityControl { get; set; } = null!;
    [Inject] public GamePlayModeChangeSignal GamePlayModeChangeSignal { get; set; } = null!;
    [Inject] public RoleStatusChangeSignal RoleStatusChangeSignal { get; set; } = null!;
    [Inject] public LumoUIButtonClickSignal ButtonClickSignal { get; set; } = null!;
    [Inject] public ShowHillTitleSignal ShowHillTitleSignal { get; set; } = null!;

    /// <summary>
    /// Read anew from the module at each use, so it has to be set there before input or a status
    /// arrives.
    /// </summary>
    JumpControl Control => SceneModule.Control!;

    public void ShowPauseButton(bool isShown) => _pauseButton.Object.ActiveSelf = isShown;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(GamePlayModeChangeSignal, mode => _currGamePlayMode = mode);
        Listen(RoleStatusChangeSignal, OnRoleStatusChanged);
        Listen(ButtonClickSignal, OnButtonClick);
        Listen(ShowHillTitleSignal, ShowHillTitle);
        TouchPriorityControl.EnableGesture<TapGesture>(LumoGestureType.Tap, OnTap);
        TouchPriorityControl.EnabledFingerEvent<Pointer>(LumoGestureType.FingerDown, OnFingerDown);
        TouchPriorityControl.EnabledFingerEvent<Pointer>(LumoGestureType.FingerUp, OnFingerUp);
    }

    protected override void RemoveListeners()
    {
        // Takes back the same methods for the same gesture types as AddListeners gave; a touch
        // handler added there needs its counterpart here.
        TouchPriorityControl.DisableGesture<TapGesture>(LumoGestureType.Tap, OnTap);
        TouchPriorityControl.DisableFingerEvent<Pointer>(LumoGestureType.FingerDown, OnFingerDown);
        TouchPriorityControl.DisableFingerEvent<Pointer>(LumoGestureType.FingerUp, OnFingerUp);
        base.RemoveListeners();
    }

    /// <summary>The space bar is a finger, too.</summary>
    protected override void OnFrame()
    {
        // Comes before the lean check, so a lean begun in this frame already finds the space bar
        // down and is kept.
        if (Keys.Pressed(Key.Space))
            OnSceneFingerDown();
        if (_isLeaning && !IsHeld)   // nobody tells of a finger that was lifted over a button or during a pause
            StopLeaning();
        if (!Keys.Released(Key.Space))
            return;
        // Up goes before tap, so a running or leaning push is ended before the tap can end a
        // replay or skip a cutscene.
        OnSceneFingerUp();
        OnSceneTap();
    }

    /// <summary>
    /// One finger of several is enough to count as held here, while OnSceneFingerUp ends the lean
    /// at the first finger lifted.
    /// </summary>
    static bool IsHeld => Keys.IsDown(Key.Space) || Pointers.All.Any(static finger => finger.Phase != PointerPhase.Up);

    void OnFingerDown(Pointer finger) => OnSceneFingerDown();
    void OnFingerUp(Pointer finger) => OnSceneFingerUp();
    void OnTap(TapGesture tap) => OnSceneTap();

    void OnSceneFingerDown()
    {
        if (!AllowUIInteraction)
            return;
        // The same press means something else in each status; one without a case, such as Landing,
        // leaves it without effect.
        switch (_currRoleStatus)
        {
            case RoleStatus.Preparing:
                StartRun();
                HideInteractionUI();
                break;
            case RoleStatus.Running:
                Control.PlaySpeedUp(true);
                break;
            case RoleStatus.PreparingTakingOff:
                Control.PlayTakeOff();
                HideInteractionUI();
                break;
            case RoleStatus.Flying:
                _isLeaning = true;
                Control.PlayAdjustBalance(continuously: true);
                EnableIntro(_currUI!._introId, false);
                break;
        }
    }

    void OnSceneFingerUp()
    {
        // A lift that is turned away here leaves _isLeaning set, and OnFrame ends the lean once
        // nothing is held.
        if (!AllowUIInteraction)
            return;
        if (_currRoleStatus == RoleStatus.Running)
            Control.PlaySpeedUp(false);
        else
            StopLeaning();
    }

    void StopLeaning()
    {
        // Cleared in any status, or OnFrame would call this again every frame; Control hears of it
        // only while she is still flying.
        _isLeaning = false;
        if (_currRoleStatus == RoleStatus.Flying)
            Control.PlayAdjustBalance(continuously: false);
    }

    /// <summary>
    /// During a jump a tap does nothing. It ends a replay if interaction is allowed, and skips the
    /// cutscene when there is no play mode or no status yet, without asking AllowUIInteraction.
    /// </summary>
    void OnSceneTap()
    {
        if (_currGamePlayMode == GamePlayMode.Replay)
        {
            if (AllowUIInteraction)
                Control.ReplayEnd();
        }
        else if (_currGamePlayMode == GamePlayMode.None || _currRoleStatus == RoleStatus.None)
            Control.GamePlaySkipCutscene();
    }

    void StartRun()
    {
        LumoFlurry.LogEvent($"Jump_{RampName}_ramp_started");
        HideHillTitle();
        Control.GamePlayRun();
        // If she pushes off at 0 s, the crouch comes at 1 s; a press while Running brings it
        // sooner.
        Run(LumoWait.WaitForTime(CrouchesByHerselfAfter, () => Control.PlaySpeedUp(true)));
    }

    /// <summary>
    /// Goes into the name of the logged event: Middle gives "Jump_medium_ramp_started". No hill, or
    /// any other type, counts as "small".
    /// </summary>
    string RampName => Control.CurrHill?.HillType switch
    {
        HillType.Middle => "medium",
        HillType.Large => "large",
        _ => "small",
    };

    void OnRoleStatusChanged(RoleStatus status, bool isDummy)
    {
        if (isDummy || _currGamePlayMode != GamePlayMode.GamePlay)
            return;
        // Stored only for real statuses during GamePlay, so in a replay the input methods still
        // see the last one from the jump.
        _currRoleStatus = status;
        SwitchInteractionUI(ConfigData.GetRoleStatusUIAssetPath(status));
        var hasFailed = Control.CurrRole.JumpSingleInfo.FailType != FailType.None;
        // A clean jump shows its result at End. A failed one shows it from Landing, after a delay,
        // and is left out at End, so the two branches do not both open a popup for it.
        if (status == RoleStatus.End && !hasFailed)
            ShowResultPopup(TakeFirstValidResult());
        else if (status == RoleStatus.Landing && hasFailed)
            Run(LumoWait.WaitForTime(_resultPopupShowTime, () => ShowResultPopup(isFirstValid: false)));
    }
}
