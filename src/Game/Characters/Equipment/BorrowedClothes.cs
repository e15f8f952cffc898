using SnowTown.Characters.Faces;
using SnowTown.Characters.Roles;

namespace SnowTown.Characters.Equipment;

/// <summary>
/// A winter coat for a girl who still wears what she came in. Nothing of it is saved, and what the player chose for her stays on.
/// </summary>
public sealed class BorrowedClothes
{
    const string Undressed = "_001_001";   // how the ids end of what nobody is ever without

    // With the kinds of things that stay on instead.
    static readonly (string Item, string[] Instead)[] Lent =
    [
        ("top_012_001", []),
        ("hat_001_001", ["hat", "helmet", "accessories"]),
        ("gloves_002_001", ["gloves"]),
        ("shoes_009_001", []),
    ];

    readonly LumoRoleEntity _girl;
    readonly ShapingRoleData _faces;
    readonly List<string> _own;
    readonly string[] _borrowed;

    BorrowedClothes(LumoRoleEntity girl, ShapingRoleData faces)
    {
        (_girl, _faces, _own) = (girl, faces, girl.Dress.GetAllDressIds());
        _borrowed = [.. Lent.Where(lent => !lent.Instead.Any(kind => girl.Dress.GetDressIdsByCategory(kind).Count > 0))
            .Select(lent => lent.Item)];
        girl.IsDressRecordActive = false;
        var isSeen = girl.Object.ActiveSelf;
        girl.Object.ActiveSelf = true;   // nobody can dress while hidden
        girl.Dress.AddDressItem(_borrowed);
        faces.SetHatRemoveHair(girl);
        girl.Object.ActiveSelf = isSeen;
    }

    /// <summary>Null for a girl whom the player has dressed.</summary>
    public static BorrowedClothes? For(LumoRoleEntity girl, ShapingRoleData faces) =>
        IsDressed(girl, faces) ? null : new(girl, faces);

    static bool IsDressed(LumoRoleEntity girl, ShapingRoleData faces)
    {
        var cameIn = faces.gameGlobalData.RoleDressDic.GetValueOrDefault(faces.gameGlobalData.PickedRole, []);
        return girl.Dress.GetDressIdsByCategory("top").Concat(girl.Dress.GetDressIdsByCategory("bottom"))
            .Any(worn => !cameIn.Contains(worn) && !worn.EndsWith(Undressed, StringComparison.Ordinal));
    }

    public void Return()
    {
        _girl.Dress.RemoveDressItem(_borrowed);
        _girl.Dress.AddDressItem(_own);
        _girl.IsDressRecordActive = true;
        _faces.SetHairRemoveHat(_girl);
    }
}
