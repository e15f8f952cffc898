/*
 * Tells JumpRoleSled how to fasten each ski to a foot and which snow effects to load. BindToRole
 * goes through the parts in list order, and the effect infos give the asset path and the placing
 * on a board.
 */
using SnowTown.Characters.Roles;
using SnowTown.Kit.Tools;
using SnowTown.SkiJump.Cameras;

namespace SnowTown.SkiJump.Jumper;

/// <summary>How one ski sits under its foot.</summary>
public sealed class SledPartConfigData
{
    public string PartBoneName { get; init; } = "";
    public LumoRoleBoneID BindRoleBoneId { get; init; }
    public LumoTransformInfo TransInfo { get; init; } = new();
    public Box ColliderBounds { get; init; }
}

/// <summary>Both skis and the snow that they throw up.</summary>
public sealed class SledConfigData
{
    /// <summary>
    /// Both skis are there from the start, and AddPartData adds to them rather than replacing them.
    /// The names must match the bones in the ski models, and bone_r_board is also the board that
    /// ShowStopEffect looks for.
    /// </summary>
    public List<SledPartConfigData> PartDatas { get; } =
        [Ski("bone_l_board", LumoRoleBoneID.FootLeft), Ski("bone_r_board", LumoRoleBoneID.FootRight)];
    // On a ski, which points along z.
    public EffectInfo RunningEffectInfo { get; set; } = new("particle/Particle_trailing", new(0, -0.05f, -0.45f),
        new(-14, 180, 0));
    public EffectInfo LandingEffectInfo { get; set; } = new("jump/particle_landing_fail");
    public EffectInfo StopEffectInfo { get; set; } = new("jump/particle_stop", new(0, -0.05f, 0.1f), new(-18, 75, 0));

    public void AddPartData(SledPartConfigData part) => PartDatas.Add(part);

    static SledPartConfigData Ski(string name, LumoRoleBoneID foot) => new()
    {
        PartBoneName = name,
        BindRoleBoneId = foot,
        ColliderBounds = new(new(-0.037f, -0.026f, -0.52f), new(0.037f, 0.026f, 0.76f)),
    };
}
