using SnowTown.HairSalon.Water;
using SnowTown.Kit.Sounds;

namespace SnowTown.HairSalon.Tools;

/// <summary>A tool that is held over each spot of her hair for a while: foam, water, warm air.</summary>
public abstract class HairSalonDwellItem : HairSalonBaseItem
{
    int _done;

    public HairsalonWaterControl m_WaterControl { get; set; } = null!;

    /// <summary>What comes out of it.</summary>
    public SceneObject? moveTarget { get; set; }

    protected abstract HairsalonCategory Step { get; }
    protected abstract (string Clip, bool Loops) Sound { get; }

    /// <summary>Every frame in which it is in the hand.</summary>
    protected abstract void Work(Vector3 trigger);

    protected override void OnQWDragStart(PointerEvent e)
    {
        base.OnQWDragStart(e);
        if (m_InDrag)
            Run(on: true);
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        Run(on: false);
        base.OnQWDragEnd(e);
    }

    protected virtual void Run(bool on)
    {
        Salon.Hair.Feel(good: on, shutsEyes: on && Step != HairsalonCategory.Shampoo);
        if (moveTarget != null)
            moveTarget.ActiveSelf = on;
        if (on && Sound.Loops)
            LumoAudio.PlayOnTarget(Object, Sound.Clip, loop: true);
    }

    protected override void OnFrame()
    {
        if (m_InDrag && !m_Finished)
            Work(Trigger.Position);
    }

    /// <summary>One spot is done.</summary>
    protected void Count()
    {
        if (!m_Finished && ++_done >= m_WaterControl.Count)
            AllDone();
    }

    protected virtual void AllDone() => Finish(Step);
}

public sealed class HairSalonShampooView : HairSalonDwellItem
{
    protected override HairsalonCategory Step => HairsalonCategory.Shampoo;
    protected override (string, bool) Sound => ("sound_effect/hair_01_shampoo", false);

    protected override void Work(Vector3 trigger)
    {
        if (!m_WaterControl.ShowPao(trigger, Count))
            return;
        Data.shampooWorked = true;
        Data.shampooCount++;
        LumoAudio.PlayOnTarget(Object, Sound.Item1);
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        base.OnQWDragEnd(e);
        if (!Data.shampooWorked)
            Ask(Data.CA_Salon_Standby01_Noloop, true);
    }
}

public sealed class HairSalonShowerView : HairSalonDwellItem
{
    protected override HairsalonCategory Step => HairsalonCategory.Shower;
    protected override (string, bool) Sound => ("sound_effect/salon_water", true);

    protected override void Work(Vector3 trigger) => m_WaterControl.RemovePao(trigger, Count);

    protected override void AllDone()
    {
        m_WaterControl.AddDropWater();
        base.AllDone();
    }
}

public sealed class HairSalonDirerView : HairSalonDwellItem
{
    const float JoyAfter = 0.5f;

    protected override HairsalonCategory Step => HairsalonCategory.Direr;
    protected override (string, bool) Sound => ("sound_effect/hair_03_dryer", true);

    protected override void Work(Vector3 trigger) => m_WaterControl.RemoveDropWater(trigger, Count);

    protected override void Run(bool on)
    {
        base.Run(on);
        Salon.Hair.Blow(on);
        if (!on)
            m_WaterControl.StopWaterShake();
    }

    protected override void AllDone() => Run(delayPlayZhaojingziAnmation());

    IEnumerator delayPlayZhaojingziAnmation()
    {
        yield return Wait.Seconds(JoyAfter);
        (Salon.Role.Animation.SceneAnimData as HairSalonAnimationData)?.SetPoseEnable(true);
        Finish(Step);
    }
}
