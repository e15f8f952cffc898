using SnowTown.Characters.Outfits;
using SnowTown.Characters.Roles;
using SnowTown.Records;

namespace SnowTown.Characters.Faces;

// The outfits that the girls to choose from come with, and hair that makes room for hats.
public sealed partial class ShapingRoleData
{
    const string UnderHat = "_t";   // how the meshes of such hair end
    const int ModelLength = 8;      // of "hair_002_001", the model is "hair_002"

    static readonly string[] Extras = ["helmet", "hat", "accessories", "scarfs", "gloves", "goggles"];
    static readonly string[] Flags = ["flag_001", "armflag_001"];

    /// <summary>What that girl wears when she is chosen, and nothing else.</summary>
    public void ForDress(LumoRoleEntity role, GameRoleID roleId)
    {
        foreach (var category in Extras)
            role.Dress.RemoveDressItemByCategory(category);
        foreach (var item in gameGlobalData.RoleDressDic[roleId])
            role.Dress.AddDressItem(item);
    }

    /// <summary>As it grows: like that of the style she comes with. Null for people who don't come with one.</summary>
    FigureLook? HairOf(LumoRoleEntity role, GameRoleID girl) =>
        gameGlobalData.RoleDressDic.GetValueOrDefault(girl)?.Find(id => id.StartsWith("hair_", StringComparison.Ordinal))
            is { } style
        && role.Dress.MeshAt($"role/hair/common/models/{style[..ModelLength]}") is { } mesh
            ? mesh.Looks.First(look => look.Surface == Surface.Hair)
            : null;

    public bool IsHasHat(LumoRoleEntity role) => Wears(role, "hat");
    public bool IsHasHelmet(LumoRoleEntity role) => Wears(role, "helmet");
    public bool IsHasEarmuffs(LumoRoleEntity role) =>
        role.Dress.GetAllDressIds().Exists(id => id.StartsWith("earmuffs", StringComparison.Ordinal));

    static bool Wears(LumoRoleEntity role, string category) => role.Dress.GetDressItemsByCategory(category).Count > 0;

    static bool Shows(LumoRoleEntity role, string category) =>
        role.Dress.GetDressItemsByCategory(category) is [{ IsActive: true }, ..];

    /// <summary>After her clothes have changed: below a hat or helmet it lies flat.</summary>
    public void FitHair(LumoRoleEntity role)
    {
        if (IsHasHat(role) || IsHasHelmet(role))
            SetHatRemoveHair(role);
        else
            SetHairRemoveHat(role);
    }

    /// <summary>After a hat or helmet was put on: its hair lies flat.</summary>
    public void SetHatRemoveHair(LumoRoleEntity role)
    {
        if (Hair(role) is { } hair && !IsFlat(hair.Mesh))
            Cut(role, hair, $"role/hair_hat/common/models/{ModelOfHair(role)}{UnderHat}");
    }

    /// <summary>After it was taken off.</summary>
    public void SetHairRemoveHat(LumoRoleEntity role)
    {
        if (Shows(role, "hat") || Shows(role, "helmet"))
            return;
        if (Hair(role) is { } hair && IsFlat(hair.Mesh))
            Cut(role, hair, $"role/hair/common/models/{ModelOfHair(role)}");
    }

    /// <summary>Without such a style the hair stays as it is.</summary>
    static void Cut(LumoRoleEntity role, SkinnedRenderer hair, string path)
    {
        if (role.Dress.MeshAt(path) is not { } mesh)
            return;
        hair.Mesh = mesh;
        role.Appearance.Refresh();
    }

    static bool IsFlat(Mesh? hair) => hair?.Name.EndsWith(UnderHat, StringComparison.Ordinal) == true;
    static LumoDressItemModelSet? HairItem(LumoRoleEntity role) => role.Dress.GetDressItemsByCategory("hair").FirstOrDefault();
    static SkinnedRenderer? Hair(LumoRoleEntity role) => HairItem(role)?.ItemRenderers.FirstOrDefault();
    static string ModelOfHair(LumoRoleEntity role) => HairItem(role)!.ItemHolder.id[..ModelLength];

    public void HideFlag(LumoRoleEntity role) => ShowFlags(role, false);
    public void ShowFlag(LumoRoleEntity role) => ShowFlags(role, true);

    static void ShowFlags(LumoRoleEntity role, bool shows)
    {
        foreach (var flag in Flags)
            if (role.Dress.GetDressItem(flag)?.ItemRenderers is [var first, ..])
                first.Object.ActiveSelf = shows;
    }
}
