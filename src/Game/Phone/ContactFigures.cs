using SnowTown.Characters.Roles;
using SnowTown.Kit;

namespace SnowTown.Phone;

/// <summary>The ten friends of the phone, by the names of their roles.</summary>
public enum ContactRoleName
{
    None = 0,
    Boy = 1,
    Evan = 2,
    Charlie = 3,
    Guide = 4,
    Paul = 5,
    Kurt = 6,
    Brian = 7,
    Scott = 8,
    Yuri = 9,
    Victor = 10,
}

public static class ContactFigures
{
    /// <summary>The ski teacher's hat and boots.</summary>
    public static void WearGuidesOwn(this LumoRoleEntity guide)
    {
        foreach (var own in new[] { "guide_hat", "guide_shoes" })
            guide.Dress.RebindModelBone(LumoLoad.InstantiateOrCreate(own, guide.Transform));
    }
}
