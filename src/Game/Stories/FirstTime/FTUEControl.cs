using SnowTown.Kit;
using SnowTown.Kit.Popups;
using SnowTown.Presentation;
using SnowTown.Records;
using SnowTown.Stories.Choosing;

namespace SnowTown.Stories.FirstTime;

/// <summary>Leads a new player through the game: remembers how far she is, and has people tell her what comes next.</summary>
public sealed partial class FTUEControl : GameView
{
    const string haveSlectRoleKey = "Have_Select_Role";
    const string haveSlectCountryKey = "Have_Select_Country";
    const string haveShowRankStoryKey = "HaveShowRankStory";
    const string haveShowFinishJumpKey = "finishJumpKey";
    const string haveShowStorySixKey = "haveShowStorySixKey";
    const string haveShowStorySeveneKey = "haveShowStorySeveneKey";
    const string haveShowStoryEightKey = "haveShowStoryEightKey";

    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public GameGlobalData gameGlobalData { get; set; } = null!;
    [Inject] public LumoPopupClosedSignal popupClosedSignal { get; set; } = null!;
    [Inject] public LumoRemovePopupSignal RemovePopupSignal { get; set; } = null!;

    /// <summary>Something is to be told or asked here now.</summary>
    public bool NeedShowDialog => !gameGlobalData.isSkipStory && (recordStateModel.FlowStep, gameGlobalData.CurSceneID) is
        (FirstStep.New, LumoSceneID.FreeStyleSkiing)
        or (FirstStep.HasSkied or FirstStep.Over, LumoSceneID.Map)
        or (FirstStep.ChoosesClothes, LumoSceneID.DressUp)
        or (FirstStep.Invited, LumoSceneID.Restaurant);

    /// <summary>On the map, at the list of skiers, somebody has to tell her what she hasn't heard yet.</summary>
    public bool IsAwaitedAtTheList => NeedShowDialog && gameGlobalData.CurSceneID == LumoSceneID.Map
        && !(recordStateModel.FlowStep == FirstStep.HasSkied && HaveShowRankStory);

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
            if (value)
                recordStateModel.FlowStep = FirstStep.Over;
            Set(haveShowFinishJumpKey, value);
        }
    }

    /// <summary>Tells what is due at this step, between two actions of the caller.</summary>
    public void ProcessCheckStory(Action? showDialog, Action? hideDialog) => Run(DoStory(recordStateModel.FlowStep switch
    {
        FirstStep.New => StartGuideRunningStory(),
        FirstStep.HasSkied => StartRunningCompleteStory(),
        FirstStep.ChoosesClothes => StartGuideDressUpStory(),
        FirstStep.Over => StartJumpStory(),
        FirstStep.Invited => StartGuideRestaurantStory(),
        _ => null,
    }, showDialog, hideDialog));

    /// <summary>Whoever waits for the end of a story that was broken off isn't called any more.</summary>
    public void cleanStory() => StopRoutines();

    public IEnumerator DoStory(IEnumerator? story, Action? showDialog, Action? hideDialog)
    {
        showDialog?.Invoke();
        yield return story;   // a frame without one
        hideDialog?.Invoke();
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Listen(popupClosedSignal, OnPopupClose);
        Listen(LumoSignals.LumoCloseAllStoryDialog, cleanStory);
    }

    void OnPopupClose(string key)
    {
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
        SpeakerPictures.Register();
        BindValue(LumoStoryDialogManager.Instance
            ?? LumoLoad.Instantiate<LumoStoryDialogManager>(LumoStoryDialogManager.Template, Transform)!);
        BindValue(LumoLoad.GetOrAddComponent<FTUEControl>(Object));
    }
}
