using SnowTown.Kit;
using SnowTown.Kit.Sounds;
using SnowTown.Presentation;
using SnowTown.SkiJump.Cameras;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Hills;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump.Control;

/// <summary>The hills of a scene, and what somebody needs to jump there.</summary>
public abstract class JumpControlBase : GameView
{
    readonly Dictionary<HillType, JumpHill> _hillDict = [];

    /// <summary>Empty: all hills below this object.</summary>
    public JumpHill[] _hills = [];
    public ObjectTemplate? _roleShadowPrefab;

    [Inject] public JumpSceneModuleBase SceneModuleBase { get; set; } = null!;
    [Inject] public GLDControl GLDControl { get; set; } = null!;

    public JumpHill? CurrHill { get; private set; }
    public JumpRoleSled RoleSled { get; private set; } = null!;
    public RoleProjectorShadow? RoleShadow { get; private set; }

    /// <summary>On slow computers she may jump anywhere on the table.</summary>
    public bool UseFullTakeOffArea { get; set; }

    public virtual void Init() => InitHills();
    public virtual void ReplayEnd() { }

    protected override void OnRegister()
    {
        base.OnRegister();
        SceneModuleBase.RegisterControl(this);
    }

    protected override void OnUnRegister()
    {
        LumoAudio.StopSound(JumpConfigData.SFX_CROWD_CHEERING);   // the crowd stays here, however she leaves
        SceneModuleBase.UnRegisterControl(this);
        base.OnUnRegister();
    }

    protected void InitHills()
    {
        if (_hills.Length == 0)
            _hills = [.. Object.GetAll<JumpHill>(Search.Below)];
        foreach (var hill in _hills)
        {
            _hillDict.TryAdd(hill.HillType, hill);
            hill.Init(GLDControl.JumpUnit.ConfigData.GetHillConfigData(hill.HillType)
                ?? throw new InvalidOperationException($"The jump data has no hill '{hill.HillType}'"));
        }
    }

    /// <param name="skis">Their number in the shop.</param>
    protected void InitRoleEquipments(JumpRoleBase role, int skis)
    {
        RoleSled = LumoLoad.InstantiateOrCreate<JumpRoleSled>("");
        RoleSled.Object.Name = "role_sled";
        (RoleSled.RoleEntity, RoleSled.DressItemId) = (role.RoleEntity, $"skis_{skis:D3}");
        role.Sled = RoleSled;
        RoleShadow = LumoLoad.Instantiate<RoleProjectorShadow>(_roleShadowPrefab, role.Transform);
        RoleShadow?.Object.ActiveSelf = false;
        role.Shadow = RoleShadow;
    }

    /// <summary>False when she is there already, or when there is no such hill.</summary>
    protected bool SwitchCurrHill(HillType type)
    {
        if (CurrHill?.HillType == type)
            return false;
        CurrHill = _hillDict.GetValueOrDefault(type);
        return CurrHill != null;
    }
}
