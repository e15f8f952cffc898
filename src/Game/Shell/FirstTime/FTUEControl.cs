using SnowTown.Kit;
using SnowTown.Kit.Popups;
using SnowTown.Presentation;
using SnowTown.Shell.Records;

namespace SnowTown.Shell.FirstTime;

/// <summary>Remembers how far a new player has been led through the game.</summary>
public sealed class FTUEControl : GameView
{
    const string haveSlectRoleKey = "Have_Select_Role";
    const string haveSlectCountryKey = "Have_Select_Country";
    const string haveShowRankStoryKey = "HaveShowRankStory";
    const string haveShowFinishJumpKey = "finishJumpKey";
    const string haveShowStorySixKey = "haveShowStorySixKey";
    const string haveShowStorySeveneKey = "haveShowStorySeveneKey";
    const string haveShowStoryEightKey = "haveShowStoryEightKey";

    [Inject] public GameRecordStateModel recordStateModel { get; set; } = null!;
    [Inject] public LumoPopupClosedSignal popupClosedSignal { get; set; } = null!;

    /// <summary>Nobody has a story to tell yet, so none is ever due.</summary>
    public bool NeedShowDialog => false;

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

    public bool CanShowRankStory() => false;

    /// <summary>Tells what is due now, between two actions of the caller.</summary>
    public void ProcessCheckStory(Action? showDialog, Action? hideDialog) => Run(DoStory(null, showDialog, hideDialog));

    public void ShowRankStory(Action? showDialog, Action? hideDialog, bool isRankUp) => Run(DoStory(null, showDialog, hideDialog));

    /// <summary>Whoever waits for the end of a story that was broken off isn't called any more.</summary>
    public void cleanStory() => StopRoutines();

    public IEnumerator DoStory(IEnumerator? story, Action? showDialog, Action? hideDialog)
    {
        showDialog?.Invoke();
        yield return story;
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
        if (key == "RoleSelectPopup" && !HaveSelectRole)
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
        BindValue(LumoLoad.GetOrAddComponent<FTUEControl>(Object));
    }

    protected override void CleanObjects()
    {
        Unbind<FTUEControl>();
        base.CleanObjects();
    }
}
