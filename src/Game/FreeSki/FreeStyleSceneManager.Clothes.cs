using SnowTown.Shell.Cover;

namespace SnowTown.FreeSki;

// Until the player has dressed her, she skis in the clothes in which she has greeted; nothing of it is saved.
public sealed partial class FreeStyleSceneManager
{
    static readonly string[] WarmClothes = [.. GameCoverSceneManage.WinterClothes, "shoes_009_001"];

    List<string>? _ownClothes;

    void BorrowClothes()
    {
        if (!IsFirstRun)
            return;
        _ownClothes = CurRole.Dress.GetAllDressIds();
        CurRole.IsDressRecordActive = false;
        CurRole.Object.ActiveSelf = true;   // nobody can dress while hidden
        CurRole.Dress.AddDressItem(WarmClothes);
        shapingRoleData.SetHatRemoveHair(CurRole);
    }

    /// <summary>She is another girl now: what that one came in is hers, and warm clothes are lent to her.</summary>
    void WelcomeNewGirl()
    {
        CurRole.IsDressRecordActive = true;
        CurRole.Dress.RecordDressItems();
        BorrowClothes();
    }

    void ReturnClothes()
    {
        CurRole.Dress.IsInCrowd = false;
        if (_ownClothes == null)
            return;
        CurRole.Dress.RemoveDressItem(WarmClothes);
        CurRole.IsDressRecordActive = true;
        CurRole.Dress.AddDressItem(_ownClothes);
        shapingRoleData.SetHairRemoveHat(CurRole);
        _ownClothes = null;
    }
}
