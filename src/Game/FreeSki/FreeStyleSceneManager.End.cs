/*
 * Takes the run from the last lost heart to the map. LoseLastLife either offers a revive, answered
 * in OnReviveClose, or goes to OnGameOver, which saves the result through CountRun and, after a
 * wait, shows the score. From then on OnPopupClose works off OpenPopupQueue and enters the map
 * once it is empty. Before a run the same method handles the closing star popup. OnUnRegister
 * settles a visit left at whatever point, and _phase tells it what has been counted already.
 */
using SnowTown.Kit;
using SnowTown.Kit.Popups;
using SnowTown.Publishing.Services;
using SnowTown.Records;
using SnowTown.Shell.Pausing;

namespace SnowTown.FreeSki;

// The last life, one more try for a clip, the score, and what stays behind.
public sealed partial class FreeStyleSceneManager
{
    const float SeeTheFall = 2.5f;          // seconds before a popup covers it
    const float ProtectedAfterRevive = 2, RevivedAt = 0.5f;

    /// <summary>
    /// Popups that wait for the one on screen to close; ShowNextPopup opens one per close.
    /// </summary>
    readonly Queue<Action> OpenPopupQueue = new();

    /// <summary>
    /// The first flag goes up with the offer and isn't lowered here, so a second last fall goes
    /// straight to the score.
    /// </summary>
    bool _haveShowRevivePopup, _windowCloses;

    [Inject] public IRateUsService rateUsService { get; set; } = null!;
    [Inject] public LumoRemovePopupSignal LumoRemovePopupSignal { get; set; } = null!;

    void LoseLastLife()
    {
        _phase = RunPhase.Lost;
        Display.ControlBackButton(false);
        if (_haveShowRevivePopup || !LumoMainController.AdsControl.RVReady || IsFirstRun)
        {
            OnGameOver(SeeTheFall);
            return;
        }
        _haveShowRevivePopup = true;
        Run(LumoWait.WaitForTime(SeeTheFall, () => LumoMainController.ShowPopup("Popup/RevivePopup")));
    }

    void OnReviveClose(bool needRevive)
    {
        // Refused, the score comes without a wait: she lay there for SeeTheFall before the popup
        // opened.
        if (!needRevive)
        {
            OnGameOver(0);
            return;
        }
        // The heart has to come before UpdateBlood, which at 0 would call LoseLastLife again and
        // end the run.
        skilData.CurBloodNum = 1;
        UpdateBlood(false);
        _phase = RunPhase.Skiing;
        Display.ControlBackButton(true);
        skiRole!.BeginRun(RevivedAt);
        skiRole.SetInvincible(ProtectedAfterRevive);
    }

    /// <summary>What she has reached is saved before the fall has been seen: the power may fail in between.</summary>
    void OnGameOver(float waittime)
    {
        CountRun();
        Run(LumoWait.WaitForTime(waittime, ShowGameOverPopup));
    }

    void CountRun()
    {
        _phase = RunPhase.Counted;
        // Must be read before KeepIfBest overwrites it: with a record of 300 and 420 points,
        // BestBefore is 300 and the record 420.
        skilData.BestBefore = recordStateModel.FreeSkiRecord;
        KeepIfBest(skilData.Points);
        recordStateModel.ShowCompleteTimes++;
        recordStateModel.Practise(LumoSceneID.FreeStyleSkiing);
        gameGlobalData.showSceneComplete = true;
    }

    void KeepIfBest(int score)
    {
        if (score > recordStateModel.FreeSkiRecord)
            recordStateModel.FreeSkiRecord = score;
    }

    void ShowGameOverPopup()
    {
        // From here each popup close leads to ShowNextPopup instead of the gate or the base class.
        _phase = RunPhase.Over;
        Display.Object.ActiveSelf = false;
        Fall.EndRun();
        skiRole!.EndRun();
        _gear.ControlSkidsandpoles(false);
        AddPopup(() => LumoMainController.ShowPopup("FreeskiScoreView"));
        // The flag still holds the answer of the last time, so she is never asked after two runs
        // in a row: true becomes false now, and only the next run may ask again.
        gameGlobalData.haveShowRateUs = !gameGlobalData.haveShowRateUs && !IsFirstRun && rateUsService.ShouldShowRateUs();
        if (gameGlobalData.haveShowRateUs)
            AddPopup(() => LumoMainController.ShowPopup("Panel_RateUSPop"));
    }

    /// <summary>One after the other.</summary>
    void AddPopup(Action open)
    {
        if (LumoMainController.isPopupShowing)
            OpenPopupQueue.Enqueue(open);
        else
            open();
    }

    protected override void OnPopupClose(string key)
    {
        // Over is tested first, so that the key no longer matters once the score is up.
        if (GameIsOver)
            ShowNextPopup();
        else if (key == "starState")
            LeaveTheGate();
        else
            base.OnPopupClose(key);
    }

    void ShowNextPopup()
    {
        if (OpenPopupQueue.Count == 0)
            LumoMainController.EnterScene(LumoSceneID.Map);
        else if (!LumoMainController.isPopupShowing)
            OpenPopupQueue.Dequeue()();
    }

    void LeaveTheGate()
    {
        // Back to the map if the gate was open all along or is still shut. Only a lock that has
        // gone while the popup was up lets her ski.
        if (!m_SceneLock || gameGlobalData.IsSceneLock(LumoSceneID.FreeStyleSkiing))
        {
            LumoMainController.EnterScene(LumoSceneID.Map);
            return;
        }
        m_SceneLock = false;
        Flurry_EndSceneDuration(locked: true);
        Flurry_StartSceneDuration(locked: false);
        Flurry_SendSceneEntryState();
        OnUnLock();
    }

    protected override void OnUnLock()
    {
        base.OnUnLock();
        StartGame();
    }

    // ---- leaving ----

    protected override void cleanCharacter()
    {
        // OnTriggerFly hides the shadow and StartRun turns the auto switch off; leaving in the
        // middle of either must undo both.
        if (CurRole.Shadow.Exists())
            CurRole.Shadow.Object.ActiveSelf = true;
        CurRole.Animation.SetAutoSwithEnable(true);
        if (skiRole.Exists())
            skiRole.CleanCharacter();
        _gear.TakeOff();
        ReturnClothes();
        base.cleanCharacter();
    }

    protected override void OnUnRegister()
    {
        PausePopup.CanSwitchScene = true;
        // Comes before the first-run step below: CountRun may set showSceneComplete, and LeaveRun
        // still needs IsFirstRun as it was.
        if (CanClearStar)
            LeaveRun();
        gameGlobalData.CompleteSceneAfter3Stars = 0;
        gameGlobalData.EnterSceneAfter3Stars = 0;
        if (gameGlobalData.showSceneComplete && IsFirstRun)
            recordStateModel.FlowStep = FirstStep.HasSkied;
        _lifeEvents.EndLifeTime();
        if (skiRole.Exists())
            skiRole.Enabled = false;   // a developer has left by a door of her own, and the girl would ski on there
        LumoRemovePopupSignal.Dispatch();
        skilData.SentLeaveSceneFlurry();
        base.OnUnRegister();
    }

    /// <summary>
    /// Without a heart left the run is over, also for who doesn't wait for her score. The very first run has to be skied to
    /// its end.
    /// </summary>
    void LeaveRun()
    {
        // Left while the fall or the revive offer is showing, the run hasn't been counted yet; the
        // phase keeps it from counting twice.
        if (skilData.CurBloodNum < 1 && _phase < RunPhase.Counted)
            CountRun();
        if (!GameIsOver && (_phase == RunPhase.Counted || !IsFirstRun))
            KeepIfBest(skilData.GetGLDScoreNum(out _));
        // Closing the window with two hearts left keeps the stars; with none left CountRun has
        // just run, and they are spent.
        if (_phase >= RunPhase.Counted || !_windowCloses)
            SpendStars();
    }

    /// <summary>It costs no stars in the middle of a run: nor does a power cut.</summary>
    void OnWindowCloses() => _windowCloses = true;

    void SpendStars()
    {
        if (recordStateModel.currentStar > 0)
        {
            recordStateModel.currentStar = 0;
            progressData.CleanSceneFinishStar();
        }
        gameGlobalData.TriggerChangeClothBouns = false;
        gameGlobalData.TriggerRvBouns = false;
        gameGlobalData.TriggerChangeEquipBouns = false;
    }
}
