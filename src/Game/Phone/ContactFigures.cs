/*
 * Creates friends as temporary roles in their own clothes and places a role before a camera, for
 * the call as well as for the popup.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kit;
using SnowTown.Phone.Model;

namespace SnowTown.Phone;

public static class ContactFigures
{
    /// <summary>The ski teacher's hat and boots.</summary>
    public static void WearGuidesOwn(this LumoRoleEntity guide)
    {
        // Each piece is made under the guide and then bound to his bones, so it moves with him.
        foreach (var own in new[] { "guide_hat", "guide_shoes" })
            guide.Dress.RebindModelBone(LumoLoad.InstantiateOrCreate(own, guide.Transform));
    }

    /// <summary>A friend for a while, in his own clothes; he goes with the parent.</summary>
    public static LumoRoleEntity CreateBoy(this LumoRoleControl roles, ContactRoleName name, string roleName,
        Transform? parent = null)
    {
        var boy = roles.CreateTempRole($"{name}", roleName, parent)!;
        if (name == ContactRoleName.Guide)
            boy.WearGuidesOwn();
        return boy;
    }

    public static void StandBefore(this LumoRoleEntity role, Camera eye, Vector3 place, Vector3 angles)
    {
        // The parent comes first, because place and angles are meant relative to the camera.
        LumoLoad.SetParent(role, eye.Transform);
        (role.Transform.LocalPosition, role.Transform.LocalAngles) = (place, angles);
    }
}
