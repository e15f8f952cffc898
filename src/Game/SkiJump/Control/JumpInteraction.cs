using SnowTown.Kit;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Touch;
using SnowTown.Presentation;
using SnowTown.Publishing.Analytics;

namespace SnowTown.SkiJump;

/// <summary>What a finger means depends on what she is doing: push off, crouch, jump, or lean into the wind.</summary>
public sealed partial class JumpInteraction : GameView
{
    const float CrouchesByHerselfAfter = 1;

    GamePlayMode _currGamePlayMode;
    RoleStatus _currRoleStatus;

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

    JumpControl Control => SceneModule.Control!;

    public void ShowPauseButton(bool isShown) => _pauseButton.Object.ActiveSelf = isShown;

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(GamePlayModeChangeSignal, mode => _currGamePlayMode = mode);
        Listen(RoleStatusChangeSignal, OnRoleStatusChanged);
        Listen(ButtonClickSignal, OnButtonClick);
        Listen(ShowHillTitleSignal, ShowHillTitle);
        TouchPriorityControl.EnableGesture<TapGesture>(LumoGestureType.Tap, OnSceneTap);
        TouchPriorityControl.EnabledFingerEvent<Pointer>(LumoGestureType.FingerDown, OnSceneFingerDown);
        TouchPriorityControl.EnabledFingerEvent<Pointer>(LumoGestureType.FingerUp, OnSceneFingerUp);
    }

    protected override void RemoveListeners()
    {
        TouchPriorityControl.DisableGesture<TapGesture>(LumoGestureType.Tap, OnSceneTap);
        TouchPriorityControl.DisableFingerEvent<Pointer>(LumoGestureType.FingerDown, OnSceneFingerDown);
        TouchPriorityControl.DisableFingerEvent<Pointer>(LumoGestureType.FingerUp, OnSceneFingerUp);
        base.RemoveListeners();
    }

    void OnSceneFingerDown(Pointer finger)
    {
        if (!AllowUIInteraction)
            return;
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
                Control.PlayAdjustBalance(continuously: true);
                EnableIntro(_currUI!._introId, false);
                break;
        }
    }

    void OnSceneFingerUp(Pointer finger)
    {
        if (!AllowUIInteraction)
            return;
        if (_currRoleStatus == RoleStatus.Running)
            Control.PlaySpeedUp(false);
        else if (_currRoleStatus == RoleStatus.Flying)
            Control.PlayAdjustBalance(continuously: false);
    }

    void OnSceneTap(TapGesture tap)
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
        Run(LumoWait.WaitForTime(CrouchesByHerselfAfter, () => Control.PlaySpeedUp(true)));
    }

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
        _currRoleStatus = status;
        SwitchInteractionUI(ConfigData.GetRoleStatusUIAssetPath(status));
        var hasFailed = Control.CurrRole.JumpSingleInfo.FailType != FailType.None;
        if (status == RoleStatus.End && !hasFailed)
            ShowResultPopup(TakeFirstValidResult());
        else if (status == RoleStatus.Landing && hasFailed)
            Run(LumoWait.WaitForTime(_resultPopupShowTime, () => ShowResultPopup(isFirstValid: false)));
    }
}
