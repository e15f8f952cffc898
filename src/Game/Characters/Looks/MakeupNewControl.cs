using SnowTown.Characters.Roles;

namespace SnowTown.Characters.Looks;

/// <summary>Gives somebody other brows or eyes. Nothing is saved.</summary>
public static class MakeupNewControl
{
    const int RandomEyes = 10;

    /// <param name="role">Whose they are.</param>
    /// <param name="category">Brows, or else eyes.</param>
    /// <param name="index">From 0.</param>
    public static void ChangeMakeupTexture(LumoRoleEntity role, LumoMakeupCategory category, int index) =>
        role.Appearance[category == LumoMakeupCategory.Eyebrow ? ShapingCategory.Eyebrow : ShapingCategory.Eyecolor] = index;

    public static void SetRandomEye(LumoRoleEntity role) =>
        ChangeMakeupTexture(role, LumoMakeupCategory.Eyecolor, Chance.Shared.Next(0, RandomEyes));
}
