/*
 * Binds the jumper's signals and the module itself under its base type, makes her motions ready,
 * and remembers which control runs the scene.
 */
using SnowTown.Kit;
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Data;
using SnowTown.SkiJump.Jumper;

namespace SnowTown.SkiJump;

/// <summary>What every scene with a jumper binds.</summary>
public abstract class JumpSceneModuleBase : LumoSceneModuleBase
{
    /// <summary>None before the scene has been built.</summary>
    public JumpControlBase? BaseControl { get; private set; }

    public virtual void RegisterControl(JumpControlBase control) => BaseControl = control;

    public virtual void UnRegisterControl(JumpControlBase control)
    {
        // Only the control that is registered now can clear the field; one replaced earlier
        // changes nothing.
        if (BaseControl == control)
            BaseControl = null;
    }

    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<RoleStatusChangeSignal>();
        Bind<RoleEnterTriggerSignal>();
        Bind<RoleSpeedUpSignal>();
    }

    protected override void InitObjects()
    {
        base.InitObjects();
        BindValue<JumpSceneModuleBase>(this);
        // Several scenes may come through here, but Register adds the graph only when the name is
        // still free.
        JumpMoves.Register(new RoleConfigData().AnimAssetPath);
    }
}
