/*
 * Gives access to the members of the main save that deal with visits, messages and gifts, and puts
 * the record in order. The properties read _data directly and write through Set, which the other
 * half of this class defines and which saves each time. ValidateInit fills in a missing start date
 * and lets FlowStepFromDeeds catch up on a step, both straight in _data, before the base class
 * does its own check.
 */
namespace SnowTown.Records;

// Of her visits: how many, how long, and what she has been shown.
public sealed partial class GameRecordStateModel
{
    public int totalTime { get => _data.totalTime; set => Set(ref _data.totalTime, value); }
    public int totalSessionNum { get => _data.totalSessionNum; set => Set(ref _data.totalSessionNum, value); }
    public int DurationTime { get => _data.durationTime; set => Set(ref _data.durationTime, value); }
    public int SceneEntryCount { get => _data.scene_entry_count; set => Set(ref _data.scene_entry_count, value); }
    public int showTimes { get => _data.showTimes; set => Set(ref _data.showTimes, value); }

    /// <summary>At first the moment when her game began.</summary>
    public DateTime nextDailyTime { get => _data.dailyTime; set => Set(ref _data.dailyTime, value); }

    public bool firstChooseCharater { get => _data.firstChooseCharater; set => Set(ref _data.firstChooseCharater, value); }
    public bool firstMsgShowed { get => _data.firstMsgShowed; set => Set(ref _data.firstMsgShowed, value); }
    public bool firstNextTowMsgShowed { get => _data.firstMsgTwoNextShowed; set => Set(ref _data.firstMsgTwoNextShowed, value); }

    public bool firstMainEndRateUsUsed
    {
        get => _data.firstMainEndRateUsUsed;
        set => Set(ref _data.firstMainEndRateUsUsed, value);
    }

    public int PermissionRequestFlag { get => _data.permissionRequestFlag; set => Set(ref _data.permissionRequestFlag, value); }

    public int HomeGiftOpened { get => _data.homeGiftOpened; set => Set(ref _data.homeGiftOpened, value); }
    public int HomeGiftUsed { get => _data.homeGiftUsed; set => Set(ref _data.homeGiftUsed, value); }
    public int HomeGiftRemoved { get => _data.homeGiftRemoved; set => Set(ref _data.homeGiftRemoved, value); }

    /// <summary>
    /// The getter gives the live list; adding to it saves nothing until the list is assigned back.
    /// </summary>
    public List<string> dressupAchievementsList
    {
        get => _data.dressupAchievementsList;
        set => Set(ref _data.dressupAchievementsList, value);
    }

    public List<string> leagueAchievementsList
    {
        get => _data.leagueAchievementsList;
        set => Set(ref _data.leagueAchievementsList, value);
    }

    /// <summary>Each after a semicolon.</summary>
    public string GetFinishedPhotoGestureTips() => _data.finishedPhotoGestureTips;
    /// <summary>
    /// Adds to the end and replaces nothing: from the empty text, a and then b give ;a;b. The same
    /// tip given twice stands there twice.
    /// </summary>
    public void SetFinishedPhotoGestureTips(string tip) =>
        Set(ref _data.finishedPhotoGestureTips, $"{_data.finishedPhotoGestureTips};{tip}");

    /// <summary>
    /// A step counts when she leaves the place. If the game was cut off before, what she has done there counts.
    /// </summary>
    void FlowStepFromDeeds()
    {
        // One ended run is enough: step 0 with showCompleteTimes 1 becomes step 1. It is written
        // to _data directly, so no Save is called here.
        if (FlowStep == FirstStep.New && ShowCompleteTimes > 0)
            _data.flowStep = (int)FirstStep.HasSkied;
        // A call moves her at most one step, because the case above ends at HasSkied and this one
        // asks for ChoosesClothes: step 2 with the clothes done becomes 3.
        if (FlowStep == FirstStep.ChoosesClothes && DressupComplete)
            _data.flowStep = (int)FirstStep.Dressed;
    }

    protected override bool ValidateInit()
    {
        // The default value means that no date has been set; a date that is there is kept.
        if (_data.dailyTime == default)
            _data.dailyTime = Clock.Date;
        FlowStepFromDeeds();
        return base.ValidateInit();
    }
}
