using SnowTown.Kit.Effects;

namespace SnowTown.Characters.Roles;

/// <summary>What <see cref="LumoRoleShadow"/> lays below somebody whom no light reaches.</summary>
static class ShadowSpot
{
    const float Side = 0.048f;  // metres, for a shadow of size 1

    [Template("role/role_shadow")]
    static void Look(SceneObject root)
    {
        ContactShadow.AddSpot(root, Side);
        root.Add<LumoRoleShadow>();
    }
}
