using SnowTown.Kernel.Contexts;
using SnowTown.Records;

namespace SnowTown.Phone.Model;

public sealed class ContactHeartSingal : Signal<ContactRoleData>;   // this friend's hearts have changed

public enum FavorPointsActivityType
{
    None = 0,
    DanceWin = 1,
    DanceLose = 2,
    Photo = 3,
    Gym = 4,
}

/// <summary>
/// The rules of the phone: hearts, who can be called, who dances with her. All of it lives in the saved record.
/// </summary>
public sealed partial class GameContactData
{
    const int MostHearts = 100, HoursOfDecay = 12;

    static readonly PerRun<GameContactData?> _instance = new(() => null);

    readonly GameContactRecordStateModel _record = LumoRoot.GetInstance<GameContactRecordStateModel>()!;
    readonly GameRecordStateModel _gameRecord = LumoRoot.GetInstance<GameRecordStateModel>()!;

    public static GameContactData Instance
    {
        get
        {
            var isNew = _instance.Value == null;
            var phone = _instance.Value ??= new();
            phone.Init();   // each time: when another player goes on, she may not know them yet
            if (isNew)
                phone.LandLateHearts();
            return phone;
        }
    }

    public static DateTime Now => Clock.Date.ToUniversalTime();

    public void Init()
    {
        InitRole();
        InitGift();
    }

    public void InitRole()
    {
        if (_record.RoleList.Count == 0)
            _record.RoleList = NewRoles();
    }

    public void InitGift()
    {
        if (_record.GiftList.Count == 0)
            _record.GiftList = NewGifts();
    }

    public GameContactRecordStateModel recordModel => _record;
    public List<ContactRoleData> RoleList => _record.RoleList;
    public ContactRoleData? curRoleData => GetRoleData(_record.curRole);
    public ContactRoleData? GetRoleData(ContactRoleName name) => RoleList.Find(boy => boy.name == name);
    public void Save() => _record.PublicSave();

    /// <summary>The player's place in the ranking; 1 is the top.</summary>
    public int curGirlPairRank
    {
        get
        {
            var rank = _gameRecord.CharacterLastIndex;
            Log.Info($"角色当前排名 {rank}");
            return rank;
        }
    }

    // ---- hearts ----

    public int GetHeart(ContactRoleData boy) => boy.relationship;

    /// <summary>Never below the least that he has for her.</summary>
    public void AddHeart(ContactRoleData boy, int hearts)
    {
        boy.relationship = Math.Min(Math.Max(boy.relationship + hearts, boy.minRelationship), MostHearts);
        Save();
    }

    /// <summary>From now on they are the present friend's, even if the game ends before the last has landed.</summary>
    public void WinHearts(int hearts)
    {
        _record.heartsOnTheWay = hearts;
        Save();
    }

    public void LandHearts(ContactRoleData boy, int hearts)
    {
        _record.heartsOnTheWay -= hearts;
        AddHeart(boy, hearts);
    }

    void LandLateHearts()
    {
        if (_record.heartsOnTheWay > 0 && curRoleData is { } boy)
            LandHearts(boy, _record.heartsOnTheWay);
    }

    public void HeartAutoReduce(ContactRoleData boy)
    {
        var hours = (Now.Ticks - boy.lastActivity) / (double)TimeSpan.TicksPerHour;
        if (boy.isNewUnLock == ContactNewUnlockType.Unlocked && hours >= HoursOfDecay)
            AddHeart(boy, (int)Math.Clamp(boy.timeDownRelationship * ((long)hours / HoursOfDecay), -MostHearts, MostHearts));
    }

    public void HeartAutoReduceAfterDance()
    {
        if (curRoleData is { } boy)
            AddHeart(boy, boy.showDownRelationship);
    }

    public void UpdateFavorPoints(FavorPointsActivityType type)
    {
        var hearts = type switch
        {
            FavorPointsActivityType.DanceWin => 18,
            FavorPointsActivityType.DanceLose => 4,
            FavorPointsActivityType.Photo => Chance.Shared.Next(3, 7),
            FavorPointsActivityType.Gym => Chance.Shared.Next(5, 11),
            _ => 0,
        };
        if (hearts > 0 && curRoleData is { } boy)
            AddHeart(boy, hearts);
    }

    // ---- who can be called ----

    public bool RoleLock(ContactRoleData boy) => boy.isNewUnLock != ContactNewUnlockType.Unlocked;
    public bool HadNewUnLock => NewUnLockRole != null;
    public ContactRoleData? NewUnLockRole => RoleList.Find(boy => boy.isNewUnLock == ContactNewUnlockType.CanUnlock);
    public int AllUnlockRoleCount => RoleList.Count(boy => boy.isNewUnLock == ContactNewUnlockType.Unlocked);
    public bool IsAllUnlock => RoleList.TrueForAll(boy => boy.isNewUnLock == ContactNewUnlockType.Unlocked);
    public bool IsAllAllowUnlock => RoleList.TrueForAll(boy => boy.isNewUnLock != ContactNewUnlockType.Locked);

    public void AddNewUnLockRole() =>
        Unlock(boy => boy.isNewUnLock == ContactNewUnlockType.Locked && boy.unLockRank >= curGirlPairRank,
        ContactNewUnlockType.CanUnlock);
    public void AllowUnLockAllRole() =>
        Unlock(boy => boy.isNewUnLock == ContactNewUnlockType.Locked, ContactNewUnlockType.CanUnlock);
    public void UnLockAllRole() => Unlock(_ => true, ContactNewUnlockType.Unlocked);

    void Unlock(Predicate<ContactRoleData> who, ContactNewUnlockType state)
    {
        foreach (var boy in RoleList.FindAll(who))
            boy.isNewUnLock = state;
        Save();
    }

    /// <summary>Who has too few hearts makes room for the friend next door.</summary>
    public void SetDefaultRole()
    {
        if (curRoleData is { } boy && boy.relationship < boy.minNecessaryRelationship)
            _record.curRole = ContactRoleName.Boy;
    }

    // ---- how the present friend compares ----

    public bool isLatestUnlocked => (int)_record.curRole == AllUnlockRoleCount;
    public bool isMostGift => IsMost(boy => boy.getGiftNumber);
    public bool isMostMsg => IsMost(boy => boy.getMsgNumber);

    bool IsMost(Func<ContactRoleData, int> count) =>
        curRoleData is { } own && !RoleList.Exists(boy =>
            boy.isNewUnLock == ContactNewUnlockType.Unlocked && count(boy) > count(own));

    public List<string> GetRandomBoyDress()
    {
        var (body, eyes, hair, shoes) = (Draw(10), Draw(10), Draw(10), Draw(6));
        var top = $"Boy_Top_{Draw(8):D3}_{Draw(4)}";
        return
        [
            $"Boy_Head_{body:D3}_1", $"Boy_Body_{body:D3}_1", $"Boy_Eyeball_{eyes:D3}_1", "flag_002", $"boy_hair_{hair:D3}_1",
            $"boy_shoes_{shoes:D3}_1", top, $"Boy_Bottom_{Draw(8):D3}_{Draw(4)}",
        ];

        static int Draw(int count) => Chance.Shared.Next(1, count + 1);
    }
}
