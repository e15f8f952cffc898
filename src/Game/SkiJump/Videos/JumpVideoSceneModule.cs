/*
 * Holds the control of the running video scene, and binds the jump settings and itself, so that
 * JumpVideoSceneManager can have the module injected and reach the control through it.
 */
using SnowTown.SkiJump.Control;
using SnowTown.SkiJump.Data;

namespace SnowTown.SkiJump.Videos;

/// <summary>What the scene binds that shows a single jump.</summary>
public sealed class JumpVideoSceneModule : JumpSceneModuleBase
{
    /// <summary>None before the scene has been built.</summary>
    public JumpVideoControl? Control { get; private set; }

    public override void RegisterControl(JumpControlBase control)
    {
        base.RegisterControl(control);
        if (control is JumpVideoControl video)
            Control = video;
    }

    public override void UnRegisterControl(JumpControlBase control)
    {
        // Only the control that is held clears the property; another one that signs off leaves it
        // as it is.
        if (Control == control)
            Control = null;
        base.UnRegisterControl(control);
    }

    protected override void InitDatas()
    {
        base.InitDatas();
        BindValue<JumpConfigBaseData>(new JumpConfigData());
    }

    protected override void InitObjects()
    {
        base.InitObjects();
        BindValue(this);
    }
}
