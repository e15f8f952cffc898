using SnowTown.Data;

namespace SnowTown.Phone.Model;

/// <summary>All friends and gifts, and who dances with her.</summary>
public sealed class GameContactRecordStateData : IStateData
{
    const string Name = "GameContactState";

    public List<ContactRoleData> RoleList = [];
    public List<ContactGiftData> GiftList = [];
    public ContactRoleName curRoleData = ContactRoleName.Boy;
    public bool isCallButtonClicked, isTalkPopupButtonClicked;
    public int giftSendTimes, msgSendTimes;

    /// <summary>Won in a call with the present friend, and still flying to him.</summary>
    public int heartsOnTheWay;

    public string GetStateName() => Name;
    public string ToLogString() => Name;

    /// <summary>With the same lists: friends are changed where they are.</summary>
    public IStateData Clone() => (IStateData)MemberwiseClone();
}

/// <summary>Every change is saved at once; who changes a friend saves afterwards.</summary>
public sealed class GameContactRecordStateModel : StateModel<GameContactRecordStateData>
{
    public List<ContactRoleData> RoleList { get => _data.RoleList; set => Set(ref _data.RoleList, value); }
    public List<ContactGiftData> GiftList { get => _data.GiftList; set => Set(ref _data.GiftList, value); }
    public ContactRoleName curRole { get => _data.curRoleData; set => Set(ref _data.curRoleData, value); }
    public bool callButtonClicked { get => _data.isCallButtonClicked; set => Set(ref _data.isCallButtonClicked, value); }

    public bool talkPopupButtonClicked
    {
        get => _data.isTalkPopupButtonClicked;
        set => Set(ref _data.isTalkPopupButtonClicked, value);
    }

    public int giftSendTimes { get => _data.giftSendTimes; set => Set(ref _data.giftSendTimes, value); }
    public int msgSendTimes { get => _data.msgSendTimes; set => Set(ref _data.msgSendTimes, value); }

    /// <summary>Saved with what it is changed for.</summary>
    public int heartsOnTheWay { get => _data.heartsOnTheWay; set => _data.heartsOnTheWay = value; }

    public void PublicSave() => Save();

    void Set<T>(ref T member, T value)
    {
        member = value;
        Save();
    }
}
