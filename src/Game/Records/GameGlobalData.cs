using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Locks;

namespace SnowTown.Records;

/// <summary>How the player came into a scene.</summary>
public enum SceneEntryFrom
{
    From_Done_Click = 0,
    From_Map_Click = 1,
    From_Phone_Click = 2,
    From_Thought_Bubble_Click = 3,
    Fron_Invite_Click = 4,
    From_Other = 5,
    None = 6,
}

public enum SceneProgressType
{
    Progress_0 = 0,
    Progress_1 = 1,
    Progress_2 = 2,
    Progress_3 = 3,
}

/// <summary>
/// What scenes know together: the girls, the stars that open the free run, and notes from one scene to the next.
/// </summary>
public sealed class GameGlobalData : LumoGlobalData
{
    const string EntriesKey = "EnterSceneAfter3Stars", CompletionsKey = "completeSceneAfter3Stars";

    sealed class Visit
    {
        public SceneEntryFrom From = SceneEntryFrom.From_Other;
        public SceneEntryFrom SpecialFrom = SceneEntryFrom.None;
        public SceneProgressType Progress = SceneProgressType.Progress_2;
    }

    static readonly PerRun<Visit> _visit = new(() => new());

    static readonly Dictionary<GameRoleID, string> RoleConfigIds = new()
    {
        [GameRoleID.Lumo] = "lumo",
        [GameRoleID.Ava] = "Ava",
        [GameRoleID.Bella] = "Bella",
        [GameRoleID.Rose] = "Rose",
        [GameRoleID.Report] = "Yuri",
        [GameRoleID.Judge] = "Guide",
    };

    static readonly Dictionary<LumoSceneID, string> SceneNames = new()
    {
        [LumoSceneID.CoverPage] = "Cover Page",
        [LumoSceneID.Map] = "Map",
        [LumoSceneID.Restaurant] = "Cafeteria",
        [LumoSceneID.MakeUp] = "MU",
        [LumoSceneID.Jump] = "Ski Jump",
        [LumoSceneID.Spa] = "Spa",
        [LumoSceneID.HairSalon] = "Hair Salon",
        [LumoSceneID.Clinic] = "Doctor",
        [LumoSceneID.Party] = "Party",
        [LumoSceneID.CoverShoot] = "Cover Shoot",
        [LumoSceneID.DressUp] = "DU Shop",
        [LumoSceneID.FreeStyleSkiing] = "Ski Runner",
        [LumoSceneID.SkiEquipment] = "Ski Shop",
        [LumoSceneID.Shaping] = "Customization",
        [LumoSceneID.JumpVideo] = "Video",
    };

    GameRoleStateModel roleStateModel = null!;

    public GameRecordStateModel recordStateModel { get; private set; } = null!;

    /// <summary>What each girl wears when she is chosen.</summary>
    public Dictionary<GameRoleID, List<string>> RoleDressDic { get; } = new()
    {
        [GameRoleID.Lumo] = ["top_002_001", "hair_002_001", "bottom_004_001", "shoes_003_001"],
        [GameRoleID.Ava] = ["top_003_001", "hair_003_001", "bottom_003_001", "shoes_008_001"],
        [GameRoleID.Bella] = ["top_005_001", "hair_005_001", "bottom_002_001", "shoes_002_001"],
        [GameRoleID.Rose] = ["top_013_001", "hair_010_001", "bottom_009_001", "shoes_005_001"],
    };

    public List<KeyValuePair<GameRoleID, string>> MainRoleNames { get; } = [new(GameRoleID.Lumo, "Lumo")];

    // ---- notes that last until the game ends ----

    /// <summary>Whose saved face has been applied.</summary>
    public List<GameRoleID> LoadedRole { get; } = [];
    public string CurRankType { get; set; } = "";
    public Vector3 CurMapPos { get; set; }
    public Vector3 RnakCurItemPos { get; set; }
    public bool showSceneComplete { get; set; }
    public bool haveShowRateUs { get; set; }
    public bool isSkipStory { get; set; }
    public int CurTimeGetFansNum { get; set; }

    /// <summary>Off while a coin is dragged: the girl doesn't turn then.</summary>
    public bool canRotate { get; set; } = true;

    /// <summary>Clips watched for items in this visit, at most 2.</summary>
    public int ShowRVCount { get; set; }
    public int curMapPopupStatus { get; set; } = -1;
    public bool TriggerChangeClothBouns { get; set; }
    public bool TriggerChangeEquipBouns { get; set; }
    public bool TriggerRvBouns { get; set; }

    public static SceneEntryFrom m_CurSceneEntryFrom { get => _visit.Value.From; set => _visit.Value.From = value; }

    /// <summary>Set by whoever leads the player into the next scene; it counts once.</summary>
    public static SceneEntryFrom m_SpecialSceneEntryFrom
    {
        get => _visit.Value.SpecialFrom;
        set => _visit.Value.SpecialFrom = value;
    }

    public static SceneProgressType m_CurProgressType { get => _visit.Value.Progress; set => _visit.Value.Progress = value; }

    public override void Init()
    {
        base.Init();
        roleStateModel = LumoRoot.GetInstance<GameRoleStateModel>()!;
        recordStateModel = LumoRoot.GetInstance<GameRecordStateModel>()!;
        if (roleStateModel.roleBaiscDB.Count == 0)
            roleStateModel.roleBaiscDB.AddRange(BasicFaces());
    }

    static GameRoleDB[] BasicFaces() =>
    [
        Face(GameRoleID.Lumo, 1, 0, 1, 1, 0, 2, 4, 1),
        Face(GameRoleID.Ava, 10, 0, 5, 4, 0, 2, 4, 20),
        Face(GameRoleID.Bella, 7, 9, 0, 2, 5, 0, 2, 21),
        Face(GameRoleID.Rose, 6, 7, 3, 0, 2, 5, 5, 2),
    ];

    static GameRoleDB Face(GameRoleID id, int eyeball, int brow, int skin, int face, int eye, int nose, int mouth,
        int hair) => new()
        {
            roleID = id,
            name = $"{id}",
            eyeball = eyeball,
            eyebrow = brow,
            skincolor = skin,
            facesize = face,
            eyesize = eye,
            nosesie = nose,
            mouthsize = mouth,
            hairColorIndex = hair,
        };

    // ---- the girls ----

    /// <summary>Empty, with an error line, for somebody who has no configuration.</summary>
    public string GetRoleConfigID(GameRoleID id)
    {
        if (RoleConfigIds.TryGetValue(id, out var config))
            return config;
        Log.Error($"{nameof(GameGlobalData)}->GetRoleConfigID: role id [{id}] NOT configured! ");
        return "";
    }

    public GameRoleID GetRoleId() => GameRoleID.Lumo;
    public GameRoleDB curRoleInfos => roleInfos(GameRoleID.Lumo);

    /// <summary>The face as the player has made it; the first time a copy of the one she came with.</summary>
    public GameRoleDB roleInfos(GameRoleID id)
    {
        if (roleStateModel.roleDB.Find(face => face.roleID == id) is { } own)
            return own;
        var made = SetRoleDB(new(), roleBasicInfos(id));
        roleStateModel.roleDB.Add(made);
        roleStateModel.PublicSave();
        return made;
    }

    /// <summary>
    /// The face she came with. <paramref name="isCreate"/>: the player's face becomes that one again, not yet saved.
    /// </summary>
    public GameRoleDB roleBasicInfos(GameRoleID id, bool isCreate = false)
    {
        var basic = roleStateModel.roleBaiscDB.Find(face => face.roleID == id)
            ?? throw new ArgumentException($"{id} has no face to choose");
        if (!isCreate)
            return basic;
        var own = roleStateModel.roleDB.Find(face => face.roleID == id) ?? new();
        roleStateModel.roleDB.Remove(own);
        roleStateModel.roleDB.Add(SetRoleDB(own, basic));
        return basic;
    }

    public bool IsBasic(GameRoleDB face) => roleStateModel.roleBaiscDB.Contains(face);

    /// <summary>The girl whose looks the player chose.</summary>
    public GameRoleID PickedRole => roleStateModel.curGameRoleId;

    public GameRoleDB SetRoleDB(GameRoleDB target, GameRoleDB source)
    {
        (target.roleID, target.name, target.hairColorIndex, target.headsize) =
            (source.roleID, source.name, source.hairColorIndex, 0);
        (target.eyeball, target.eyebrow, target.skincolor) = (source.eyeball, source.eyebrow, source.skincolor);
        (target.facesize, target.eyesize, target.nosesie, target.mouthsize) =
            (source.facesize, source.eyesize, source.nosesie, source.mouthsize);
        return target;
    }

    public void SaveRoleInfos() => roleStateModel.PublicSave();

    // ---- stars ----

    public bool FirstTimeFlowFinished => recordStateModel.FlowStep >= FirstStep.Over;

    /// <summary>Only the free run can be closed: until the stars are there. The very first run is open.</summary>
    public bool IsSceneLock(LumoSceneID scene) =>
        scene == LumoSceneID.FreeStyleSkiing && recordStateModel.FlowStep != FirstStep.New
            && recordStateModel.currentStar < recordStateModel.maxStar;

    public int EnterSceneAfter3Stars
    {
        get => recordStateModel.GetInt(EntriesKey);
        set => recordStateModel.SetData(EntriesKey, value);
    }

    public int CompleteSceneAfter3Stars
    {
        get => recordStateModel.GetInt(CompletionsKey);
        set => recordStateModel.SetData(CompletionsKey, value);
    }

    /// <summary>The fans that the n-th run brings. Any other number brings as many as the last one.</summary>
    public void SetContestScore(int times)
    {
        int[] fans = [337, 712, 970, 125, 1500];
        if (times >= 1 && times <= fans.Length)
            CurTimeGetFansNum = fans[times - 1];
        recordStateModel.CharacterFans += CurTimeGetFansNum;
    }

    /// <summary>What clips had opened is closed again.</summary>
    public override void ClearRvRelease()
    {
        base.ClearRvRelease();
        LumoRoot.GetInstance<LumoDressStateModel>()?.ClearTempUnlockFlags();
        ButtonStateData.Instance.Clear();
    }

    // ---- names in the event log ----

    public static string GetFlurrySceneName(LumoSceneID scene) => SceneNames.GetValueOrDefault(scene, "");

    public static string GetSceneStateName(LumoSceneID scene, bool isLock) =>
        $"{GetFlurrySceneName(scene)}_{(isLock ? "locked" : "unlocked")}";

    public static string GetSceneNameLock(LumoSceneID backScene, LumoSceneID scene, bool isLock) =>
        (backScene == LumoSceneID.None || backScene == scene ? "" : $"{GetFlurrySceneName(backScene)}_")
            + GetSceneStateName(scene, isLock);

    public bool IsDebugMode => true;

    /// <summary>She has no coins of her own.</summary>
    public string GetCurCoinBallance() => "0";

    /// <summary>The fifty that an amount belongs to, such as 101_150.</summary>
    public static string GetCoinsBallance(int coins)
    {
        const int step = 50, most = 25000;
        var below = (coins - 1) / step * step;
        return coins <= step ? $"0_{step}" : coins <= most ? $"{below + 1}_{below + step}" : $"{most}+";
    }

    public string GetFromOtherValue() => GetSceneNameLock(BackToSceneID, CurSceneID, IsSceneLock(CurSceneID));
}
