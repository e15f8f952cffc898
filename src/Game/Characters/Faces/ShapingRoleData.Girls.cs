using SnowTown.Characters.Roles;
using SnowTown.Data;
using SnowTown.Records;

namespace SnowTown.Characters.Faces;

/// <summary>A girl as the player has left her.</summary>
/// <param name="Hair">What is painted on it, as it is saved.</param>
/// <param name="Hat">It takes turns with the earmuffs.</param>
/// <param name="Skis">By number, as the poles; null in older games.</param>
public sealed record GirlsLook(GameRoleDB Face, List<string> Clothes, string? Hair, string? Hat, string? Earmuffs,
    int? Skis = null, int? Poles = null);

// Whoever has been played comes back as she was left.
public sealed partial class ShapingRoleData
{
    static string KeyOf(GameRoleID girl) => $"Girl_{girl}";

    /// <summary>Null for a girl who has never been played.</summary>
    public GirlsLook? LeftAs(GameRoleID girl) =>
        Read<GirlsLook>(roleStateModel.roleDataDic.GetValueOrDefault(KeyOf(girl)), $"How {girl} was left");

    /// <summary>The player's girl as she is now.</summary>
    public GirlsLook Today(LumoRoleEntity role)
    {
        var record = gameGlobalData.recordStateModel;
        return new(
            gameGlobalData.SetRoleDB(new(), gameGlobalData.curRoleInfos), role.Dress.GetAllDressIds(), SavedHair,
            record.Cur_HatID, record.Cur_EarmuffsID, record.SkiDressIndex, record.SkiPolesDressIndex);
    }

    /// <summary>Before the player becomes somebody else.</summary>
    public void Remember(LumoRoleEntity role) =>
        roleStateModel.UpdateRoleData(KeyOf(gameGlobalData.PickedRole), SavedJson.Write(Today(role)));

    /// <summary>On anybody; nothing is saved.</summary>
    public void Show(LumoRoleEntity role, GameRoleID girl, GirlsLook look)
    {
        Wear(role, look.Clothes);
        role.Appearance.NaturalHair = HairOf(role, girl);
        Show(role, look.Face, girl, ReadHair(look.Hair));
    }

    /// <summary>The player is that girl again.</summary>
    public void Return(LumoRoleEntity role, GameRoleID girl, GirlsLook look)
    {
        Wear(role, look.Clothes);
        var record = gameGlobalData.recordStateModel;
        (record.Cur_HatID, record.Cur_EarmuffsID) = (look.Hat, look.Earmuffs);
        (record.SkiDressIndex, record.SkiPolesDressIndex) =
            (look.Skis ?? record.SkiDressIndex, look.Poles ?? record.SkiPolesDressIndex);
        gameGlobalData.SetRoleDB(gameGlobalData.curRoleInfos, look.Face);
        SaveHair(look.Hair);
        Note(look.Face);
        roleStateModel.curGameRoleId = girl;
        SetRoleData(role, GameRoleID.Lumo, isBasicInfo: false);
    }

    void Wear(LumoRoleEntity role, List<string> clothes)
    {
        role.Dress.RemoveDressItem([.. role.Dress.GetAllDressIds().Except(clothes)]);
        role.Dress.AddDressItem(clothes);
        FitHair(role);
    }
}
