/*
 * Keeps the main record of the game and the model through which it is read and changed. Each
 * property passes a field of _data to Set, which stores the value and calls Save, so setting
 * several properties saves several times. Values by key come from the base classes; GameGlobalData
 * uses them for its counts after three stars. The scenes she has entered are one text with
 * semicolons, which firstEnterScene, SetFirstEnteredScene, RememberVisit and LastVisit split and
 * rebuild by the same rules, so its format must change in all of them together.
 */
using SnowTown.Data;
using SnowTown.Kit;

namespace SnowTown.Records;

/// <summary>
/// The main save: how far the first steps have come, stars, fans and ranks, skis, and free values by key. All members stay in
/// the file, also those that nothing reads today.
/// </summary>
public sealed class GameRecordData : FreeValuesData, IStateData
{
    public string appVersion = "0.0.0";
    public int totalTime;
    public int totalSessionNum;
    public bool firstRateUsByDance;
    public int showTimes = 1;
    public string finishedPhotoGestureTips = "";
    public bool firstMainEndRateUsUsed;
    public DateTime dailyTime;
    public bool firstMsgShowed;
    public bool firstMsgTwoNextShowed;
    public bool dailyInvitationShoed = true;
    /// <summary>
    /// A new record has the empty text, which splits into one empty piece and so matches no scene.
    /// Later a semicolon stands before each name, as in ;Map;Spa.
    /// </summary>
    public string firstEnterScenes = "";
    public bool firstChooseCharater = true;
    public bool firstChooseCountry = true;
    public bool isHasHat;
    public int durationTime;
    public int scene_entry_count;
    public int homeGiftOpened;
    public int homeGiftUsed;
    public int homeGiftRemoved;
    /// <summary>
    /// Kept as a number; FlowStep casts it to FirstStep without checking that the number has a name
    /// there.
    /// </summary>
    public int flowStep;
    /// <summary>
    /// Weighs 4 in GetReached: one run and 3 stars give 7, two runs and 0 stars give 8, so the sum
    /// still rises if the stars start again from 0 after a run.
    /// </summary>
    public int showCompleteTimes;
    public List<string> dressupAchievementsList = [];
    public List<string> leagueAchievementsList = [];
    public string countryName = "USA";
    public string countryIconName = "";
    public int currentStar;
    /// <summary>
    /// With 0 stars at the start and 1 needed, GameGlobalData.IsSceneLock closes the free run once
    /// FlowStep has left New, until the first star is there.
    /// </summary>
    public int maxStar = 1;
    public int characterFans;
    public int characterLastIndex = 100;
    public int countryScore = 315;
    public int countryLastIndex = 8;
    public bool changeRankForDance;
    public int skiIndex = 1;
    public int skipolesIndex = 1;
    public bool isHasSki = true;
    public bool isHasSkipoles = true;
    public int skiUiStatusIndex = 1;
    public int skipolesUiStatusIndex = 1;
    public string curHairId = "hair_001_001";
    /// <summary>
    /// Null in a new record, as is the id of the earmuffs, while the hair has an id from the start.
    /// Readers of these two must expect null.
    /// </summary>
    public string? curHatId;
    public string? cur_EarmuffsId;
    public int playerCountry;
    public bool isHaveSelectedCountry;
    public bool isHaveSelectedCountry_2;
    public bool makeupComplete;
    public bool dressupComplete;
    public bool equipmentComplete;
    public int styleLevel = 1;
    public float styleProgress = 0.4f;
    public int fitnessLevel = 1;
    public float fitnessProgress = 0.3f;
    public int danceLevel = 1;
    public float danceProgress = 0.15f;
    public int freeSkiRecord;
    public int permissionRequestFlag;

    public string GetStateName() => "GameRecordState";

    /// <summary>In stars: three lead to the next free run, and that counts as one more.</summary>
    public long GetReached() => 4L * showCompleteTimes + currentStar;

    public string ToLogString() => ToString();
    public override string ToString() => $"GameRecordState: id={appVersion}";
}

/// <summary>Every change is saved at once.</summary>
public sealed partial class GameRecordStateModel : FreeValuesModel<GameRecordData>
{
    public string AppVersion => _data.appVersion;
    public bool AppIsNewInstalled => false;

    // ---- how far she is ----

    public FirstStep FlowStep { get => (FirstStep)_data.flowStep; set => Set(ref _data.flowStep, (int)value); }

    /// <summary>Free runs that she has ended.</summary>
    public int ShowCompleteTimes { get => _data.showCompleteTimes; set => Set(ref _data.showCompleteTimes, value); }
    public int currentStar { get => _data.currentStar; set => Set(ref _data.currentStar, value); }

    /// <summary>Stars that open the next free run.</summary>
    public int maxStar { get => _data.maxStar; set => Set(ref _data.maxStar, value); }
    /// <summary>
    /// GameGlobalData.SetContestScore adds to this with +=, which reads the total, stores the sum
    /// and saves once. No limit is applied here.
    /// </summary>
    public int CharacterFans { get => _data.characterFans; set => Set(ref _data.characterFans, value); }
    public int CharacterLastIndex { get => _data.characterLastIndex; set => Set(ref _data.characterLastIndex, value); }
    public bool ChangeRankForDance { get => _data.changeRankForDance; set => Set(ref _data.changeRankForDance, value); }
    public int FreeSkiRecord { get => _data.freeSkiRecord; set => Set(ref _data.freeSkiRecord, value); }
    public bool MakeupComplete { get => _data.makeupComplete; set => Set(ref _data.makeupComplete, value); }
    /// <summary>
    /// ValidateInit reads this too: while the step is still ChoosesClothes, true moves it on to
    /// Dressed.
    /// </summary>
    public bool DressupComplete { get => _data.dressupComplete; set => Set(ref _data.dressupComplete, value); }
    public bool EquipmentComplete { get => _data.equipmentComplete; set => Set(ref _data.equipmentComplete, value); }

    // ---- her country ----

    public string CountryName { get => _data.countryName; set => Set(ref _data.countryName, value); }
    public string CountryIconName { get => _data.countryIconName; set => Set(ref _data.countryIconName, value); }
    public int CountryScore { get => _data.countryScore; set => Set(ref _data.countryScore, value); }
    public int CountryLastIndex { get => _data.countryLastIndex; set => Set(ref _data.countryLastIndex, value); }
    public int PlayerCountry { get => _data.playerCountry; set => Set(ref _data.playerCountry, value); }
    public bool FirstChooseCountry { get => _data.firstChooseCountry; set => Set(ref _data.firstChooseCountry, value); }
    public bool IsHaveSelectedCountry { get => _data.isHaveSelectedCountry; set => Set(ref _data.isHaveSelectedCountry, value); }

    public bool IsHaveSelectedCountry_2
    {
        get => _data.isHaveSelectedCountry_2;
        set => Set(ref _data.isHaveSelectedCountry_2, value);
    }

    // ---- what she wears ----

    public int SkiDressIndex { get => _data.skiIndex; set => Set(ref _data.skiIndex, value); }
    public int SkiPolesDressIndex { get => _data.skipolesIndex; set => Set(ref _data.skipolesIndex, value); }
    public bool IsHasSki { get => _data.isHasSki; set => Set(ref _data.isHasSki, value); }
    public bool IsHasSkipoles { get => _data.isHasSkipoles; set => Set(ref _data.isHasSkipoles, value); }
    public int SkiUiStatusIndex { get => _data.skiUiStatusIndex; set => Set(ref _data.skiUiStatusIndex, value); }
    public int SkiPolesUiStatusIndex { get => _data.skipolesUiStatusIndex; set => Set(ref _data.skipolesUiStatusIndex, value); }
    public bool IsHasHat { get => _data.isHasHat; set => Set(ref _data.isHasHat, value); }
    public string CurHairID { get => _data.curHairId; set => Set(ref _data.curHairId, value); }
    public string? Cur_HatID { get => _data.curHatId; set => Set(ref _data.curHatId, value); }
    public string? Cur_EarmuffsID { get => _data.cur_EarmuffsId; set => Set(ref _data.cur_EarmuffsId, value); }

    // ---- what her profile shows ----

    public int styleLevel { get => _data.styleLevel; set => Set(ref _data.styleLevel, value); }
    /// <summary>
    /// Stored as given: no range is enforced here, and styleLevel doesn't follow from it, so a
    /// caller that changes the level sets both.
    /// </summary>
    public float styleProgress { get => _data.styleProgress; set => Set(ref _data.styleProgress, value); }
    public int fitnessLevel { get => _data.fitnessLevel; set => Set(ref _data.fitnessLevel, value); }
    public float fitnessProgress { get => _data.fitnessProgress; set => Set(ref _data.fitnessProgress, value); }
    public int danceLevel { get => _data.danceLevel; set => Set(ref _data.danceLevel, value); }
    public float danceProgress { get => _data.danceProgress; set => Set(ref _data.danceProgress, value); }

    // ---- where she has been ----

    /// <summary>Each after a semicolon; where she was last stands last.</summary>
    public string EnteredScenesString => _data.firstEnterScenes;

    /// <summary>True as long as she hasn't been there.</summary>
    public bool firstEnterScene(LumoSceneID scene) => !_data.firstEnterScenes.Split(';').Contains($"{scene}");

    /// <summary>
    /// With isFirst true the scene is taken out, with false it is put at the end. From ;Map;Spa,
    /// Map with true leaves ;Spa, and Jump with false gives ;Map;Spa;Jump.
    /// </summary>
    public void SetFirstEnteredScene(LumoSceneID scene, bool isFirst)
    {
        // Already as wanted, so nothing is saved. This also keeps a name from being added twice,
        // and a scene already entered keeps its place, whereas RememberVisit moves it to the end.
        if (firstEnterScene(scene) == isFirst)
            return;
        Set(ref _data.firstEnterScenes, isFirst ? ScenesBut(scene) : $"{_data.firstEnterScenes};{scene}");
    }

    /// <summary>She comes there, perhaps once more.</summary>
    public void RememberVisit(LumoSceneID scene) => Set(ref _data.firstEnterScenes, $"{ScenesBut(scene)};{scene}");

    /// <summary>The higher, the later she was there; less than 0: never.</summary>
    public int LastVisit(LumoSceneID scene) => Array.IndexOf(_data.firstEnterScenes.Split(';'), $"{scene}");

    /// <summary>
    /// Compares whole names and drops empty pieces, then sets a semicolon before each name that is
    /// left. RememberVisit builds on this: for Map, ;Map;Spa becomes ;Spa and then ;Spa;Map.
    /// LastVisit now finds Spa at 1 and Map at 2, since index 0 is the empty piece before the first
    /// semicolon. As each scene stands there once, the first match is also the last visit.
    /// Positions shift with later visits, so compare only those taken from the same text.
    /// </summary>
    string ScenesBut(LumoSceneID scene) =>
        string.Concat(_data.firstEnterScenes.Split(';').Where(name => name != "" && name != $"{scene}")
            .Select(name => $";{name}"));

    /// <summary>
    /// Both halves of the class write through this. The ref must point to a field of _data, because
    /// a change to a local copy would not reach the record.
    /// </summary>
    void Set<T>(ref T member, T value)
    {
        // Has to come before Save, so that the record holds the new value when Save is called. An
        // equal value is saved again too, which lets a list changed in place be stored by
        // assigning it back.
        member = value;
        Save();
    }
}
