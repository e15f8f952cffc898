/*
 * Registers the saved state, the timer signal and the control of the ski jump for injection; the
 * control is a component on the module's own scene object.
 */
using SnowTown.Kit;

namespace SnowTown.SkiJump.Data;

/// <summary>Gives every view what the player has reached on skis.</summary>
public sealed class GLDModule : LumoModuleBase
{
    protected override void InitSignals()
    {
        base.InitSignals();
        Bind<GLDTimerTargetReachedSignal>();
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        Bind<GLDStateModel>();
    }

    protected override void InitObjects()
    {
        base.InitObjects();
        BindValue(LumoLoad.GetOrAddComponent<GLDControl>(Object));
    }
}
