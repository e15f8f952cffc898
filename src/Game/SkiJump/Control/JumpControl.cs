/*
 * Leads one game from hill to hill. Init binds hills, girl and recorder; then PlayInitOnHill
 * places her, PlayStart prepares her after a moment, and GamePlayRun lets her go. What the player
 * does is passed on to _currRole, and its signals come back here to enter areas and to store the
 * result of a landing. They count only while _gamePlayMode is GamePlay. PlayStartNext goes on to
 * the next hill or, once there is a final result, to the end.
 */
using SnowTown.Kit.Sounds;
using SnowTown.Records;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Guides;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;
using SnowTown.SkiJump.Results;
using SnowTown.SkiJump.Sounds;
using SnowTown.SkiJump.Videos;
using SnowTown.Stories.FirstTime;

namespace SnowTown.SkiJump.Control;

/// <summary>
/// The course of the game: places her on a hill, hands on what the player does, keeps the results, and leads on.
/// </summary>
public sealed partial class JumpControl : JumpControlBase
{
    const float PrepareAfter = 0.5f;

    /// <summary>
    /// The furthest area of this run. It only rises until PlayInitOnHill sets it back.
    /// </summary>
    HillTriggerAreaType _currEnteredHillAreaType;

    // Given by the scene.
    public JumpRole _currRole = null!;
    public JumpReplayRole _replayRole = null!;
    public JumpRoleRecorder _roleRecorder = null!;
    public JumpWind _wind = null!;
    public JumpInteraction _interaction = null!;
    public JumpPreloadAudio _preloadAudio = null!;
    public Transform _npcGroupTrans = null!;

    [Inject] public JumpSceneModule SceneModule { get; set; } = null!;
    [Inject] public GameRecordStateModel RecordStateModel { get; set; } = null!;
    [Inject] public FTUEControl FTUEControl { get; set; } = null!;
    [Inject] public RoleStatusChangeSignal RoleStatusChangeSignal { get; set; } = null!;
    [Inject] public RoleEnterTriggerSignal RoleEnterTriggerSignal { get; set; } = null!;
    [Inject] public GamePlayModeChangeSignal GamePlayModeChangeSignal { get; set; } = null!;
    [Inject] public PauseGamePlaySignal PauseGamePlaySignal { get; set; } = null!;

    public JumpRole CurrRole => _currRole;
    public JumpWind Wind => _wind;
    public JumpPreloadAudio PreloadAudio => _preloadAudio;
    /// <summary>
    /// Stays true from the first restart on.
    /// </summary>
    public bool IsAleradyRestarted { get; private set; }

    JumpSceneManager SceneManager => (JumpSceneManager)SceneModule.SceneManager!;
    GLDJumpUnit JumpUnit => GLDControl.JumpUnit;

    protected override void AddListeners()
    {
        base.AddListeners();
        // These pauses are counted, so each one sent needs its own release.
        Listen(PauseGamePlaySignal, pause => GamePlayPause(pause, force: false));
        Listen(RoleStatusChangeSignal, OnRoleStatusChanged);
        Listen(RoleEnterTriggerSignal, OnRoleEnteredTrigger);
        // A finished game is kept even if the player quits before the total has been shown.
        App.Quitting += KeepGame;
    }

    protected override void RemoveListeners()
    {
        App.Quitting -= KeepGame;
        base.RemoveListeners();
    }

    public override void Init()
    {
        InitHills();
        InitRole();
        _roleRecorder.TargetRole = _currRole;
        _roleRecorder.CleanRecord();
        JumpUnit.ResetAllResultDatas();
    }

    void InitRole()
    {
        // Has to come before the equipment, which takes the entity from the role to put the skis
        // on it.
        _currRole.RoleEntity = SceneManager.CurRole;
        InitRoleEquipments(_currRole, RecordStateModel.SkiDressIndex);
    }

    // ---- from hill to hill ----

    public void PlayInitOnHill(HillType hillType)
    {
        LumoAudio.PlaySound(JumpConfigData.SFX_CROWD_CHEERING, true);
        // Also false if she is on this hill already: then nothing below is set up again, and she
        // isn't put back to the start. Whoever wants the same hill once more has to leave it
        // first.
        if (!SwitchCurrHill(hillType))
            return;
        var hill = CurrHill!;
        // Cleans the replay role, then gives shadow and skis to _currRole, so that she has them
        // when she is placed.
        GamePlaySwitchMode(GamePlayMode.GamePlay);
        // Otherwise the areas of the last run would still count as entered, and she would pass
        // them here without effect.
        _currEnteredHillAreaType = HillTriggerAreaType.None;
        _wind.Reset();
        // One group serves the hills in turn: it moves along to the start of each.
        Kit.LumoLoad.SetParent(_npcGroupTrans.Object, hill.StartPoint);
        _roleRecorder.TargetHillType = hill.HillType;
        _currRole.InitOnHill(hill);
        // The flag is set when her first valid result is shown; until then each hill starts in
        // intro mode.
        _currRole.EnableIntroMode(!JumpUnit.IsIntroFinished(IntroId.AllInPlay));
    }

    public void PlayStart()
    {
        _interaction.ShowPauseButton(true);
        Run(Kit.LumoWait.WaitForTime(PrepareAfter, _currRole.Prepare));
    }

    public void PlayStartNext()
    {
        // None leaves both roles as they are, but from here on areas and landings are ignored.
        GamePlaySwitchMode(GamePlayMode.None);
        if (JumpUnit.HasFinalResult)
            GamePlayEnd();
        else
            SceneManager.GamePlayStartNext();
    }

    public void PlayRestart()
    {
        // Before the reset, which would wipe a finished game that hasn't been kept yet.
        KeepGame();
        IsAleradyRestarted = true;
        JumpUnit.ResetAllResultDatas();
        LeaveHill();
        SceneManager.GamePlayInitOnHill(SceneManager.startHillType);
    }

    /// <summary>Only then she can come back to it.</summary>
    void LeaveHill()
    {
        GamePlaySwitchMode(GamePlayMode.None);
        SwitchCurrHill(HillType.None);
    }

    /// <summary>What she reached here before is forgotten.</summary>
    public void ResetResult(HillType hill)
    {
        JumpUnit.RemoveResultData(hill);
        LeaveHill();
    }

    public void GamePlayEnd()
    {
        // Does nothing without a final result, so a game left halfway from the pause popup isn't
        // committed.
        KeepGame();
        if (!FTUEControl.haveShowFinishJump)
            FTUEControl.haveShowFinishJump = true;
        LumoAudio.StopSound();
        SceneManager.GamePlayEnd(JumpUnit.IsFinalResultFinish);
    }

    public void GamePlaySkipCutscene() => SceneManager.SkipCutscene();
    public void ShowPausePopup() => _interaction.ShowPausePopup();

    // ---- what the player does ----

    public void GamePlayRun()
    {
        LumoAudio.StopSound(JumpConfigData.SFX_CROWD_CHEERING);
        _currRole.RunStart();
    }

    public void PlaySpeedUp(bool active) => _currRole.SpeedUp(active);
    public void PlayTakeOff() => _currRole.TakeOff();
    public void PlayAdjustBalance(bool continuously) => _currRole.AdjustBalance(continuously);

    /// <summary>Each area acts once a run.</summary>
    void OnRoleEnteredTrigger(Collider collider, bool isDummy)
    {
        if (isDummy || _gamePlayMode != GamePlayMode.GamePlay)
            return;
        var area = CurrHill?.GetHillAreaType(collider) ?? HillTriggerAreaType.None;
        // Compared by the order of the enum: after a later area an earlier one does nothing, even
        // if it was skipped. A collider without an area counts as None, which is never above the
        // current one.
        if (area <= _currEnteredHillAreaType)
            return;
        _currEnteredHillAreaType = area;
        _currRole.EnterHillArea(area);
    }

    // ---- results ----

    void OnRoleStatusChanged(RoleStatus status, bool isDummy)
    {
        // Dummies and landings during a replay leave the results alone.
        if (status == RoleStatus.Landing && !isDummy && _gamePlayMode == GamePlayMode.GamePlay)
            CommitCurrentResult();
    }

    public void CommitCurrentResult() => JumpUnit.AddResultData(ResultOf(CurrHill!.HillType, _currRole.JumpSingleInfo));
    public void PlayLand() => CommitCurrentResult();
    public void ResetCurrentResult() => JumpUnit.RemoveResultData(CurrHill!.HillType);
    public void GamePlayExit() => GamePlayEnd();

    /// <summary>
    /// Both signs count alike, and the nearer to zero, the higher the number: a TakingOffFactor of
    /// -30 or 30 gives 70, a BalanceAngle of -20 or 20 gives 70, and upright gives 90. A failure
    /// other than MissTakingOff is stored as PoorBalance.
    /// </summary>
    public static GLDJumpResultData ResultOf(HillType hill, JumpSingleInfo jump) => new()
    {
        HillType = hill,
        ReleaseTimingFactor = 100 - Math.Abs(jump.TakingOffFactor),
        BalanceTimeFactor = jump.BalanceFactor,
        BalanceAngle = 90 - MathF.Abs(jump.BalanceAngle),
        ResultType = jump.FailType switch
        {
            FailType.None => JumpResultType.Valid,
            FailType.MissTakingOff => JumpResultType.TakeOffFail,
            _ => JumpResultType.PoorBalance,
        },
    };
}
