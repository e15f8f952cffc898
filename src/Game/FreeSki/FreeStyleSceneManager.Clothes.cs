using SnowTown.Characters.Equipment;

namespace SnowTown.FreeSki;

// Until the player has dressed her, she skis in the clothes in which she has greeted.
public sealed partial class FreeStyleSceneManager
{
    BorrowedClothes? _clothes;

    void BorrowClothes() => _clothes = BorrowedClothes.For(CurRole, shapingRoleData);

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
        _clothes?.Return();
        _clothes = null;
    }
}
