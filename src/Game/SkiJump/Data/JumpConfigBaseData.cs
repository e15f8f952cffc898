using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Data;

/// <summary>How the jumper moves.</summary>
public sealed class RoleConfigData
{
    public string AnimAssetPath { get; set; } = "jump/jump_role_anim";
}

/// <summary>What every scene with a jumper needs.</summary>
public class JumpConfigBaseData
{
    public RoleConfigData RoleData { get; set; } = new();
    public SledConfigData SledData { get; set; } = new();
}
