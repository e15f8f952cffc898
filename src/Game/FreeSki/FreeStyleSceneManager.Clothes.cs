namespace SnowTown.FreeSki;

// Until the player has dressed her, she skis in warm clothes that she borrows; nothing of it is saved.
public sealed partial class FreeStyleSceneManager
{
    static readonly string[] WarmClothes = ["top_007_001", "bottom_007_001", "shoes_009_001", "hat_001_001", "gloves_002_001"];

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

    void ReturnClothes()
    {
        if (_ownClothes == null)
            return;
        CurRole.Dress.RemoveDressItem(WarmClothes);
        CurRole.IsDressRecordActive = true;
        CurRole.Dress.AddDressItem(_ownClothes);
        shapingRoleData.SetHairRemoveHat(CurRole);
        _ownClothes = null;
    }
}
