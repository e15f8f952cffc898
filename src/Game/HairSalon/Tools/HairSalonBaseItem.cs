using SnowTown.Characters.Motion;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;

namespace SnowTown.HairSalon.Tools;

/// <summary>A tool of one step: it is pulled out of the tray onto her hair, and goes back when let go.</summary>
public abstract class HairSalonBaseItem : LumoUIDragButton
{
    const float InHand = 1.35f, GrowSeconds = 0.15f;

    [Inject] public HairSalonSwitchAnimationSignal switchAnimation { get; set; } = null!;
    [Inject] public HairSalonToNextStepSignal toNextStepSignal { get; set; } = null!;
    [Inject] public HairSalonPlayCompletePSSignal completePsSignal { get; set; } = null!;

    /// <summary>The point that acts: a bottle's mouth, blades.</summary>
    public Transform Trigger { get; set; } = null!;
    public HairSalonRoleControl Salon { get; set; } = null!;

    /// <summary>Degrees in which it is held.</summary>
    public float dragRoatationZ { get; set; }

    protected bool m_Finished;
    protected bool m_EnableDrag = true;

    protected static HairSalonData Data => HairSalonData.Instance;

    protected void Ask(QWAnimationData clip, bool autoSwitch) => switchAnimation.Dispatch(clip, autoSwitch);

    protected override void OnQWDragStart(PointerEvent e)
    {
        if (!m_EnableDrag)
            return;
        base.OnQWDragStart(e);
        Ask(Data.CA_Salon_Standby01, false);
        Hold(true);
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        Hold(false);
        LumoAudio.StopOnTarget(Object);
        base.OnQWDragEnd(e);
    }

    void Hold(bool inHand)
    {
        Tween.Scale(Object, new(inHand ? InHand : 1), GrowSeconds);
        Transform.LocalAngles = new(0, 0, inHand ? dragRoatationZ : 0);
    }

    /// <summary>Once a visit: it goes back, and the next step comes.</summary>
    protected void Finish(HairsalonCategory step)
    {
        if (m_Finished)
            return;
        (m_Finished, m_EnableDrag) = (true, false);
        if (m_InDrag)
            OnQWDragEnd(new());
        completePsSignal.Dispatch(step);
        toNextStepSignal.Dispatch(step);
    }
}
