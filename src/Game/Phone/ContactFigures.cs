using SnowTown.Characters.Roles;
using SnowTown.Kit;

namespace SnowTown.Phone;

public static class ContactFigures
{
    /// <summary>The ski teacher's hat and boots.</summary>
    public static void WearGuidesOwn(this LumoRoleEntity guide)
    {
        foreach (var own in new[] { "guide_hat", "guide_shoes" })
            guide.Dress.RebindModelBone(LumoLoad.InstantiateOrCreate(own, guide.Transform));
    }
}
