/*
 * Holds the saved numbers, lists and flags from which GameCenterData decides what to report.
 * GameCenterRecordData is the plain record, and GameCenterRecordModel wraps its fields in
 * properties whose setters run through Set, which writes the field and calls Save. The getters
 * give the live lists, so whoever adds to one must assign it back to have it saved.
 */
using SnowTown.Data;

namespace SnowTown.Records;

/// <summary>What counts towards the achievements.</summary>
public sealed class GameCenterRecordData : IStateData
{
    /// <summary>
    /// One flag for each band of the jump, set on its own: the third can be true while the first
    /// two are still false.
    /// </summary>
    public bool haveRecordJump1, haveRecordJump2, haveRecordJump3;
    public int completeHairSalonTime;
    /// <summary>
    /// Starts empty and not null, so Contains and Count work in a new record.
    /// </summary>
    public List<string> fashionDesignerAchievementsList = [];
    public List<string> makeUpAchievementsList = [];
    public int drinkChocolateNum;
    public List<string> dataBoysList = [];
    public bool triggerDiamods1, triggerDiamods2, triggerDiamods3;
    public int collectDiamonsNum;

    public string GetStateName() => "GameCenterRecord";
    public string ToLogString() => $"GameCenterRecord: {fashionDesignerAchievementsList.Count} clothes";
}

/// <summary>Every change is saved at once.</summary>
public sealed class GameCenterRecordModel : StateModel<GameCenterRecordData>
{
    public bool HaveRecordJump1 { get => _data.haveRecordJump1; set => Set(ref _data.haveRecordJump1, value); }
    public bool HaveRecordJump2 { get => _data.haveRecordJump2; set => Set(ref _data.haveRecordJump2, value); }
    public bool HaveRecordJump3 { get => _data.haveRecordJump3; set => Set(ref _data.haveRecordJump3, value); }
    public int CompleteHairSalonTime { get => _data.completeHairSalonTime; set => Set(ref _data.completeHairSalonTime, value); }

    public List<string> FashionDesignerAchievementsList
    {
        get => _data.fashionDesignerAchievementsList;
        set => Set(ref _data.fashionDesignerAchievementsList, value);
    }

    public List<string> MakeUpAchievementsList
    {
        get => _data.makeUpAchievementsList;
        set => Set(ref _data.makeUpAchievementsList, value);
    }

    public int DrinkChocolateNum { get => _data.drinkChocolateNum; set => Set(ref _data.drinkChocolateNum, value); }
    public List<string> DataBoysList { get => _data.dataBoysList; set => Set(ref _data.dataBoysList, value); }
    public bool TriggerDiamods1 { get => _data.triggerDiamods1; set => Set(ref _data.triggerDiamods1, value); }
    public bool TriggerDiamods2 { get => _data.triggerDiamods2; set => Set(ref _data.triggerDiamods2, value); }
    public bool TriggerDiamods3 { get => _data.triggerDiamods3; set => Set(ref _data.triggerDiamods3, value); }
    public int CollectDiamonsNum { get => _data.collectDiamonsNum; set => Set(ref _data.collectDiamonsNum, value); }

    void Set<T>(ref T member, T value)
    {
        // The ref reaches the field inside the record, so it holds the new value before Save runs.
        // Equal values aren't filtered out: assigning the same list again still saves, and Collect
        // in GameCenterData needs that.
        member = value;
        Save();
    }
}
