using SnowTown.Characters.Roles;
using SnowTown.Kit.Tools;

namespace SnowTown.SkiJump;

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
    public List<SledPartConfigData> PartDatas { get; } = [Ski("bone_l_board", LumoRoleBoneID.FootLeft), Ski("bone_r_board", LumoRoleBoneID.FootRight)];
    public EffectInfo RunningEffectInfo { get; set; } = new("particle/Particle_trailing", new(0, 0.63f, 0.04f), new(-90, 0, 0));
    public EffectInfo LandingEffectInfo { get; set; } = new("jump/particle_landing_fail");
    public EffectInfo StopEffectInfo { get; set; } = new("jump/particle_stop", new(0.098f, -0.016f, 0), new(0, 75, 90));

    public void AddPartData(SledPartConfigData part) => PartDatas.Add(part);

    static SledPartConfigData Ski(string name, LumoRoleBoneID foot) => new()
    {
        PartBoneName = name,
        BindRoleBoneId = foot,
        TransInfo = new() { Position = new(-0.052f, 0.031f, -0.002f), EulerAngles = new(0, 90, -180) },
        ColliderBounds = new(new(-0.0373f, -0.70075f, -0.0258f), new(0.0373f, 0.57875f, 0.0258f)),
    };
}
