/*
 * Keeps a new player's progress as flags in the game record and tells the story before her first
 * run. ProcessCheckStory picks the story from FlowStep, and DoStory plays it between the caller's
 * two actions. The story and the popups meet only through the flags: OnPopupClose sets what
 * StartGuideRunningStory is waiting for. FTUEModule puts the control and the dialog manager on its
 * object and binds them for injection.
 */
using SnowTown.Kit;
using SnowTown.Kit.Popups;
using SnowTown.Kit.Texts;
using SnowTown.Presentation;
using SnowTown.Presentation.Modals;
using SnowTown.Publishing.Analytics;
using SnowTown.Shell.Choosing;
using SnowTown.Shell.Records;
using SnowTown.Shell.Stories;

namespace SnowTown.Shell.FirstTime;

/// <summary>Remembers how far a new player has been led through the game.</summary>
public sealed class FTUEControl : GameView
{
    /// <summary>
    /// These texts are the keys in the player's record. Even correcting the spelling of one would
    /// lose what is stored under it.
    /// </summary>
    const string haveSlectRoleKey = "Have_Select_Role";
    const string haveSlectCountryKey = "Have_Select_Country";
    const string haveShowRankStoryKey = "HaveShowRankStory";
    const string haveShowFinishJumpKey = "finishJumpKey";
    const string haveShowStorySixKey = "haveShowStorySixKey";
    const string haveShowStorySeveneKey = "haveShowStorySeveneKey";
    const string haveShowStoryEightKey = "haveShowStoryEightKey";

    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public LumoPopupClosedSignal popupClosedSignal { get; set; } = null!;

    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;

    [Inject] public LumoStoryDialogManager storyDialogManager { get; set; } = null!;

    /// <summary>Something is to be told or asked here now. Later("guide"): what the ski teacher tells in other places.</summary>
    public bool NeedShowDialog => !gameGlobalData.isSkipStory
        && recordStateModel.FlowStep == FirstStep.New && gameGlobalData.CurSceneID == LumoSceneID.FreeStyleSkiing;

    /// <summary>
    /// Each flag is read from and written to the record directly; no copy is kept here that could
    /// grow stale.
    /// </summary>
    public bool HaveSelectRole { get => Get(haveSlectRoleKey); set => Set(haveSlectRoleKey, value); }
    public bool HaveSelectCountry { get => Get(haveSlectCountryKey); set => Set(haveSlectCountryKey, value); }
    public bool HaveShowRankStory { get => Get(haveShowRankStoryKey); set => Set(haveShowRankStoryKey, value); }

    // What is told after the third, fourth and fifth run.
    public bool haveShowStorySix { get => Get(haveShowStorySixKey); set => Set(haveShowStorySixKey, value); }
    public bool haveShowStorySevene { get => Get(haveShowStorySeveneKey); set => Set(haveShowStorySeveneKey, value); }
    public bool haveShowStoryEight { get => Get(haveShowStoryEightKey); set => Set(haveShowStoryEightKey, value); }

    /// <summary>The first jump game has ended. With it the first steps are over.</summary>
    public bool haveShowFinishJump
    {
        get => Get(haveShowFinishJumpKey);
        set
        {
            // Only true moves the step on. From then on NeedShowDialog is false and
            // ProcessCheckStory has no story to tell. Setting false clears the flag but doesn't
            // bring the first steps back.
            if (value)
                recordStateModel.FlowStep = FirstStep.Over;
            Set(haveShowFinishJumpKey, value);
        }
    }

    public bool CanShowRankStory() => false;

    /// <summary>Tells what is due now, between two actions of the caller.</summary>
    public void ProcessCheckStory(Action? showDialog, Action? hideDialog) =>
        Run(DoStory(recordStateModel.FlowStep == FirstStep.New ? StartGuideRunningStory() : null, showDialog, hideDialog));

    /// <summary>Before her first run.</summary>
    IEnumerator StartGuideRunningStory()
    {
        yield return null;
        // The flag is in the record, so a player who chose a girl and left before the story ended
        // goes straight to the dialogue next time.
        if (!HaveSelectRole)
        {
            LumoMainController.ShowPopup(RoleSelectedPopup.Template, IModalMaskType.Masked);
            LumoFlurry.LogEvent("FirstTimeFlow_2_Character_Select_Open");
            // OnPopupClose sets the flag when the popup closes, which lets the story go on.
            // Without that listener it would wait here.
            yield return Wait.Until(() => HaveSelectRole);
            yield return null;   // she puts on warm clothes
        }
        // Logged with or without the choice before it, whereas the event numbered 2 is sent only
        // when the popup opens.
        LumoFlurry.LogEvent("FirstTimeFlow_3_Story1_start");
        yield return storyDialogManager.ShowDialog(LumoStoryDialogDB.GeneralLeft(GameRoleID.Report, GameLocalization.Get("txt_report_story_01_01")));
        // The role is asked for only now, after the choice, so the girl just chosen is the one who
        // speaks. Each dialog has to end before the next begins.
        yield return storyDialogManager.ShowDialog(LumoStoryDialogDB.GeneralRight(gameGlobalData.GetRoleId(), GameLocalization.Get("txt_player_story_01_01")));
        yield return storyDialogManager.ShowDialog(LumoStoryDialogDB.GeneralLeft(GameRoleID.Report, GameLocalization.Get("txt_report_story_01_03")));
    }

    public void ShowRankStory(Action? showDialog, Action? hideDialog, bool isRankUp) => Run(DoStory(null, showDialog, hideDialog));

    /// <summary>Whoever waits for the end of a story that was broken off isn't called any more.</summary>
    public void cleanStory() => StopRoutines();

    public IEnumerator DoStory(IEnumerator? story, Action? showDialog, Action? hideDialog)
    {
        showDialog?.Invoke();
        // Without a story this is a bare step, as in StartGuideRunningStory, and hideDialog still
        // follows. Callers can rely on both actions unless the routine is stopped in between.
        yield return story;
        hideDialog?.Invoke();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(popupClosedSignal, OnPopupClose);
        // GameGenericSceneBase sends this signal when a scene is unregistered, so a story doesn't
        // outlive the scene it was told in.
        Listen(LumoSignals.LumoCloseAllStoryDialog, cleanStory);
    }

    void OnPopupClose(string key)
    {
        // Closing the popup counts as having chosen, whatever was done in it. The second check
        // spares the record a write when the popup is opened again later.
        if (key == RoleSelectedPopup.Key && !HaveSelectRole)
            HaveSelectRole = true;
        else if (key == "SelectCountryPopup" && !HaveSelectCountry)
            HaveSelectCountry = true;
    }

    bool Get(string key) => recordStateModel.GetBool(key);
    void Set(string key, bool value) => recordStateModel.SetData(key, value);
}

/// <summary>Gives every view the one control.</summary>
public sealed class FTUEModule : LumoModuleBase
{
    protected override void InitObjects()
    {
        base.InitObjects();
        // The control has the dialog manager injected, so the manager is bound first.
        BindValue(LumoLoad.GetOrAddComponent<LumoStoryDialogManager>(Object));
        BindValue(LumoLoad.GetOrAddComponent<FTUEControl>(Object));
    }

    protected override void CleanObjects()
    {
        // In reverse order, so the manager stays bound until the control that uses it is unbound.
        Unbind<FTUEControl>();
        Unbind<LumoStoryDialogManager>();
        base.CleanObjects();
    }
}
