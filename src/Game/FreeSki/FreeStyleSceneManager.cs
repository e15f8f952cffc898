/*
 * Leads a visit from loading to the first stroke and handles pausing. initUI dresses and places
 * her, then AddSceneLock decides whether StartGame may run at once, after a story, or only when
 * the gate opens. StartGame adds the runner before the routine StartRun plays the camera flight,
 * counts down and sets _phase to Skiing. Pausing saves Clock.Scale and restores it, or stops
 * everything here if she leaves for another scene.
 */
using SnowTown.Characters.Equipment;
using SnowTown.FreeSki.Console;
using SnowTown.FreeSki.Guides;
using SnowTown.FreeSki.Popups;
using SnowTown.FreeSki.Runner;
using SnowTown.FreeSki.View;
using SnowTown.Kit;
using SnowTown.Kit.Touch;
using SnowTown.Publishing.Analytics;
using SnowTown.Records;
using SnowTown.Shell;
using SnowTown.Shell.Pausing;
using SnowTown.Stories.Choosing;
using SnowTown.Stories.FirstTime;

namespace SnowTown.FreeSki;

/// <summary>How far a visit has come.</summary>
enum RunPhase
{
    /// <summary>
    /// The order matters: LeaveRun compares phases with &lt; and &gt;=, so a new one has to stand
    /// where it belongs in time. Only a revive goes back, from Lost to Skiing.
    /// </summary>
    Waiting,
    Skiing,

    /// <summary>Her last heart is lost; she may get one more.</summary>
    Lost,

    /// <summary>The result is saved, but not shown yet.</summary>
    Counted,
    Over,
}

/// <summary>The free run from the star gate to the start: who may ski, the flight round her, three, two, one.</summary>
public sealed partial class FreeStyleSceneManager : GameGenericSceneBase
{
    const float startPosZ = -20, Height = 0.14f;
    const float SeenSize = 1.55f;      // the course is built for grown-ups
    const float EaseInSeconds = 2, CountSeconds = 3;
    /// <summary>
    /// Where a skipped flight puts the camera; the ease towards cameraStartPos begins there.
    /// </summary>
    static readonly Vector3 SkippedPos = new(0, 1.6f, -1.9f), SkippedRotate = new(18.5f, 0, 0);

    /// <summary>The main camera in its rig while she runs.</summary>
    public static readonly Vector3 cameraStartPos = new(0, 0, 1.31f), cameraStartRotate = new(9.7821f, 0, 0);

    /// <summary>
    /// Null until StartGame has run, which is how OnBackButtonClick knows that she may ski.
    /// </summary>
    CharacterMoveControl? skiRole;
    SkiGear _gear = null!;
    SkiSnow _snow = null!;
    RunPhase _phase;
    /// <summary>
    /// m_SceneLock keeps what the gate was when loading ended, so LeaveTheGate can tell a lock that
    /// has opened since from one that never was.
    /// </summary>
    bool m_SceneLock, _skipCameraAnim;

    public FollowControl cameraFlollow = null!;
    public CameraBreath Breath = null!;
    public FallView Fall = null!;
    public Lighting Light = null!;
    public RunDisplay Display = null!;
    public CountDownControl countDown = null!;
    public GuideUIControl guideControl = null!;
    public LumoTouchPriorityControl TouchPriorityControl = null!;

    /// <summary>Only developers have one.</summary>
    public ConsoleControl? console;

    [Inject] public FreeSkiingGameData skilData { get; set; } = null!;
    [Inject] public FTUEControl FtueControl { get; set; } = null!;
    [Inject] public ReviveSignal ReviveSignal { get; set; } = null!;
    [Inject] public RoleChosenSignal RoleChosenSignal { get; set; } = null!;

    /// <summary>A run is under way: who leaves the window finds it paused.</summary>
    bool isGameing => _phase == RunPhase.Skiing;

    /// <summary>Leaving spends the stars.</summary>
    bool CanClearStar => _phase != RunPhase.Waiting;
    bool GameIsOver => _phase == RunPhase.Over;
    /// <summary>
    /// Turns false as soon as OnUnRegister moves FlowStep on, so whatever depends on it there has
    /// to come earlier.
    /// </summary>
    bool IsFirstRun => recordStateModel.FlowStep == FirstStep.New;

    protected override void OnRegister()
    {
        base.OnRegister();
        countDown.Object.ActiveSelf = false;
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        (PausePopup.OnPopupOpen, PausePopup.OnPopupClose) = (OnPausePopupOpen, OnPausePopupClose);
        TouchPriorityControl.EnableGesture<TapGesture>(LumoGestureType.Tap, OnSceneTap);
        Listen(ReviveSignal, OnReviveClose);
        Listen(RoleChosenSignal, WelcomeNewGirl);
        // These events belong to the application and outlive the scene: each += here needs its -=
        // in RemoveListeners, or a scene that is gone would still be called.
        App.Focused += OnFocus;
        App.Quitting += OnWindowCloses;
    }

    protected override void RemoveListeners()
    {
        App.Focused -= OnFocus;
        App.Quitting -= OnWindowCloses;
        (PausePopup.OnPopupOpen, PausePopup.OnPopupClose) = (null, null);
        TouchPriorityControl.DisableGesture<TapGesture>(LumoGestureType.Tap, OnSceneTap);
        base.RemoveListeners();
    }

    protected override void initCharacter()
    {
        base.initCharacter();
        // Given back by ReturnClothes in cleanCharacter.
        BorrowClothes();
    }

    protected override void initUI()
    {
        base.initUI();
        // Static, so a magnet from an earlier visit would otherwise still count.
        FreeSkiingGameData.IsmagnetState = false;
        // Static as well: shut for the first run, and opened again for all other scenes in
        // OnUnRegister.
        PausePopup.CanSwitchScene = !IsFirstRun;
        Display.Object.ActiveSelf = false;
        PutOnSkis();
        CurRole.Transform.LocalPosition = new(0, Height, startPosZ);
        cameraFlollow.SetFollowTarget(CurRole.Object);
        // Needs her place and the follow target from the lines above; it sets the camera once,
        // before any runner calls for it.
        cameraFlollow.UpdatePos();
        GameCameraAniControl.GoToStart(Camera.Main!, CurRole.Transform);
        // The sun is behind her: here is her face.
        Light.Lamps.Add(new(CurRole.Transform.ToWorld(new(-0.7f, 2.6f, 2)), 4, new(1.5f, 1.15f, 1)));
        MoveShadows();
    }

    protected override void OnLoadingFinished()
    {
        base.OnLoadingFinished();
        AddSceneLock();
    }

    /// <summary>Without all stars she only sees how many are missing.</summary>
    void AddSceneLock()
    {
        m_SceneLock = gameGlobalData.IsSceneLock(LumoSceneID.FreeStyleSkiing);
        if (m_SceneLock)
            LumoMainController.ShowPopup("Popup/StarStatePopup");
        // A story gets StartGame as its callback. Without one an open gate starts at once, while a
        // shut one waits for the star popup to close and LeaveTheGate to decide.
        if (FtueControl.NeedShowDialog)
        {
            Camera.Main!.Object.Add<ListeningView>(view => view.Girl = CurRole);
            FtueControl.ProcessCheckStory(null, StartGame);
        }
        else if (!m_SceneLock)
            StartGame();
    }

    void StartGame()
    {
        // The view is there only if a story was told.
        Camera.Main!.Object.Get<ListeningView>()?.Destroy();
        // Has to come first: StartRun ends by calling skiRole.
        InitMoveComponent();
        Run(StartRun());
    }

    /// <summary>She stands there ready when the scene is uncovered.</summary>
    void PutOnSkis()
    {
        var girl = CurRole;
        girl.Object.ActiveSelf = true;
        girl.Animation.SetAnimatorController(SkiMoves.Name);
        girl.Animation.SetAnimationData(new FreeStyleAnimData());
        girl.Animation.SetAutoSwithEnable(true);
        // Only the visible figure is scaled and lowered. Her own transform stays as it is, so
        // distances and the height above the snow need no correction.
        var seen = girl.Animation.Object.Transform;
        (seen.LocalScale, seen.LocalPosition) = (new(SeenSize), new(0, -Carving.BelowSkis, 0));
        var equipmentControl = LumoLoad.GetOrAddComponent<EquipmentControl>(Object);
        equipmentControl.InitEquip(girl.Animation.Object);
        // Comes after InitEquip, and before StartGame, where the snow asks for _gear.Skis.
        _gear = new(equipmentControl, recordStateModel, SeenSize);
    }

    void InitMoveComponent()
    {
        var girl = CurRole;
        (skilData.Runner, skilData.FallView) = (girl.Object, Fall);
        Breath.Runner = girl.Object;
        skiRole = girl.Object.Add<CharacterMoveControl>();
        // The runner is given her character before it gets its controls and listeners, and all of
        // this is done before BeginRun.
        skiRole.InitCharacter(girl);
        skiRole.SetControlType(ControlType.Swip);
        CameraBlurEffect.Instance.Runner = girl.Object;
        Listen(skiRole);
        _snow = new SkiSnow(_gear.Skis);
    }

    IEnumerator StartRun()
    {
        var eye = Camera.Main!;
        cameraControl = true;
        CurRole.Animation.Play(FreeSkiingGameData.StandBy);
        // One frame passes in the standing pose before the flight is made.
        yield return null;
        GameCameraAniControl.mainCamera = eye;
        var flight = GameCameraAniControl.CreateCameraAnim("entranceAnim", CurRole.Transform);
        // A tap from before the flight, such as one on the story, must not skip it.
        _skipCameraAnim = false;
        while (flight.IsPlaying && !_skipCameraAnim)
            yield return null;

        // A flight seen to its end leaves the camera where it is; a skipped one would stop
        // anywhere on its way, so it is set to a fixed place.
        if (_skipCameraAnim)
            (eye.Transform.LocalPosition, eye.Transform.LocalAngles) = (SkippedPos, SkippedRotate);
        GameCameraAniControl.ClearCameraAnim();
        // The camera takes 2 of the 3 seconds counted below, so it has been still for one when she
        // starts.
        Tween.Move(eye.Object, cameraStartPos, EaseInSeconds).With(Ease.InOutSine);
        Tween.Turn(eye.Object, cameraStartRotate, EaseInSeconds).With(Ease.InOutSine);
        CurRole.Dress.IsInCrowd = Screen.Quality == Quality.Low;   // seen from behind now
        countDown.Object.ActiveSelf = true;
        // Off, so that the pose played next isn't exchanged for another while she waits;
        // cleanCharacter turns it on again.
        CurRole.Animation.SetAutoSwithEnable(false);
        CurRole.Animation.Play(FreeSkiingGameData.PrepareRun);
        yield return Wait.Seconds(CountSeconds);

        // Until here isGameing is false, so leaving the window during the flight or the count
        // opens no pause popup.
        _phase = RunPhase.Skiing;
        Display.Object.ActiveSelf = true;
        skiRole!.BeginRun(Height);
        // Her first life is timed from the start of the run, without flight and countdown.
        _lifeEvents.TimeLife(skilData.CurBloodNum, _haveShowRevivePopup);
        if (IsFirstRun)
            LumoFlurry.LogEvent("FirstTimeFlow_4_running_start");
    }

    void OnSceneTap(TapGesture tap) => _skipCameraAnim = true;

    // ---- pausing ----

    float recordTimescale = 1;

    /// <summary>Not before she may ski: who speaks to her then would stand before the pause, and stand still with it.</summary>
    protected override void OnBackButtonClick()
    {
        if (skiRole != null)
            PausePopup.CreatePapupPopup();
    }

    protected override void OnButtonClickWithButtonName(Kit.Buttons.LumoUINormalButton button, string? pButtonName)
    {
        if (pButtonName == "PauseButton")
            PausePopup.CreatePapupPopup();
        else
            base.OnButtonClickWithButtonName(button, pButtonName);
    }

    protected override void Pause(bool isPause)
    {
        base.Pause(isPause);
        // A paused application is treated like a lost focus, so both end in the same popup.
        OnFocus(!isPause);
    }

    /// <summary>Nobody can steer her from another window.</summary>
    void OnFocus(bool isFocused)
    {
        if (!isFocused && isGameing)
            PausePopup.CreatePapupPopup();
    }

    void OnPausePopupOpen()
    {
        // Not always 1: a lesson holds the clock at 0, and after the pause it has to stand still
        // again.
        recordTimescale = Clock.Scale;
        Kit.Sounds.LumoAudio.PauseBgMusic(true);
        Kit.Sounds.LumoAudio.PauseOnAllTargets(true);
    }

    void OnPausePopupClose(bool switchScene)
    {
        // The next scene would stay frozen with a lesson's 0, so leaving sets 1.
        Clock.Scale = switchScene ? 1 : recordTimescale;
        Kit.Sounds.LumoAudio.PauseBgMusic(false);
        Kit.Sounds.LumoAudio.PauseOnAllTargets(false);
        if (switchScene)
            StandStill();
    }

    /// <summary>Below the loading panel no run begins, no score comes, and she collects nothing any more.</summary>
    void StandStill()
    {
        // Stops StartRun and also the waits started with Run, such as the one before the score.
        StopRoutines();
        countDown.Object.ActiveSelf = false;
        // She may never have started, or be gone already.
        if (skiRole.Exists())
            skiRole.Enabled = false;
    }
}
