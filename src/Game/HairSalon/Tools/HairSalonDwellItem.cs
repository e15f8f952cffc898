/*
 * Runs the tools that act by being held over the spots of HairsalonWaterControl. TakeOut starts
 * the stream, the sound and her feelings, OnFrame hands the trigger's place to Work, and Work
 * passes it to the water control with Count as the callback. When enough spots have reported,
 * AllDone ends the step through Finish, which also puts the tool back if it is still held. The
 * subclasses override Run to switch their own effects together with the tool.
 */
using SnowTown.HairSalon.Water;
using SnowTown.Kit.Sounds;

namespace SnowTown.HairSalon.Tools;

/// <summary>A tool that is held over each spot of her hair for a while: foam, water, warm air.</summary>
public abstract class HairSalonDwellItem : HairSalonBaseItem
{
    const float GaspSeconds = 0.5f, TickleAfter = 1.4f;

    int _done;
    Routine? _feels;
    bool _hasLaughed;

    public HairsalonWaterControl m_WaterControl { get; set; } = null!;

    /// <summary>What comes out of it, and which way; null: nothing that flies.</summary>
    protected virtual (ParticleSettings Look, Vector3 Way)? Stream => null;

    protected abstract HairsalonCategory Step { get; }

    public override IEnumerable<Vector2> Goals =>
        m_WaterControl.Missing(Step).Select(spot => Interface.ToScreen(spot.Transform.Position));
    protected abstract (string Clip, bool Loops) Sound { get; }

    /// <summary>Every frame in which it is in the hand.</summary>
    protected abstract void Work(Vector3 trigger);

    protected override void TakeOut()
    {
        base.TakeOut();
        if (Stream is var (look, way))
        {
            var stream = itemObj!.Object.Child("Stream");
            stream.Transform.LocalAngles = way;
            stream.Add<Particles>(particles => (particles.Settings, particles.Loop, particles.PlayOnStart) = (look, true, true));
        }
        Run(on: true);
    }

    protected override void PutBack()
    {
        // Drag end comes here even if the tool is already on the tray. The test must stand before
        // base.PutBack, which sets itemObj to null.
        if (itemObj != null)
            Run(on: false);
        base.PutBack();
    }

    /// <summary>
    /// The old feeling is stopped first, or a late laugh could start with the tool already back. A
    /// sound that doesn't loop isn't started here: the shampoo plays its own for each new foam.
    /// </summary>
    protected virtual void Run(bool on)
    {
        _feels?.Stop();
        Salon.Hair.Feel();
        if (on)
            _feels = Run(Feel());
        if (!on)
            LumoAudio.StopOnTarget(Object);
        else if (Sound.Loops)
            LumoAudio.PlayOnTarget(Object, Sound.Clip, loop: true);
    }

    protected override void OnFrame()
    {
        if (itemObj != null && !m_Finished)
            Work(Trigger.Position);
    }

    /// <summary>Foam tickles. Water is cold for a moment, wind is quick; then both are fun.</summary>
    IEnumerator Feel()
    {
        var shuts = Step != HairsalonCategory.Shampoo;
        Salon.Hair.Feel(good: true, shuts, gasps: shuts);
        yield return Wait.Seconds(shuts ? GaspSeconds : TickleAfter);
        Salon.Hair.Feel(good: true, shuts, laughs: true);
        // The voice is heard once for each tool, and only if it is held long enough: 1.4 seconds
        // for shampoo, 0.5 for the others.
        if (!_hasLaughed)
            LumoAudio.PlaySound("voice/player@salon_smile");
        _hasLaughed = true;
    }

    /// <summary>One spot is done.</summary>
    protected void Count()
    {
        // Counts calls, not spots, so a spot must report only once in a step. With the eight
        // places of the water control, the eighth call ends it.
        if (!m_Finished && ++_done >= m_WaterControl.Count)
            AllDone();
    }

    protected virtual void AllDone() => Finish(Step);
}

public sealed class HairSalonShampooView : HairSalonDwellItem
{
    protected override HairsalonCategory Step => HairsalonCategory.Shampoo;
    protected override string Model => "Shampoo";
    protected override (string, bool) Sound => ("sound_effect/hair_01_shampoo", false);

    protected override void Run(bool on)
    {
        base.Run(on);
        m_WaterControl.ShowsGaps = on;
    }

    protected override void Work(Vector3 trigger)
    {
        // ShowPao stops at the first spot that answers, so one call brings up foam at one spot at
        // most. Count can finish the step, so don't rely on itemObj after this.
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
    protected override string Model => "Shower";
    protected override (string, bool) Sound => ("sound_effect/hair_02_water", true);

    protected override (ParticleSettings, Vector3)? Stream => (new()
    {
        Rate = 190, Life = new(0.14f, 0.20f), Speed = new(1.1f, 1.5f), Size = new(0.006f, 0.012f), Shape = Emitter.Cone,
        Angle = 9, Extent = new(0.030f),
        From = Color.Hex(0xE8FAFF).WithAlpha(0.95f), To = Color.Hex(0xBFEAFF)
        .WithAlpha(0.4f), Gravity = new(0, -3, 0), World = true, Most = 120,
    }, new(80, 0, 0));

    protected override void Run(bool on)
    {
        base.Run(on);
        // While this is set the runlets pour 60 drops a second. Afterwards they drip 0.8 for each
        // wet spot, so 5 wet spots give 4.
        m_WaterControl.Poured = on;
    }

    protected override void Work(Vector3 trigger) => m_WaterControl.RemovePao(trigger, Count);

    protected override void AllDone()
    {
        // The drops are hung up before Finish announces that the step is over.
        m_WaterControl.AddDropWater();
        base.AllDone();
    }
}

public sealed class HairSalonDirerView : HairSalonDwellItem
{
    const float JoyAfter = 0.5f, Beside = 0.045f;   // metres from the finger

    int _way;

    protected override HairsalonCategory Step => HairsalonCategory.Direr;
    protected override string Model => "Dryer";
    protected override (string, bool) Sound => ("sound_effect/hair_03_dryer", true);

    protected override (ParticleSettings, Vector3)? Stream => (new()
    {
        Rate = 26, Life = new(0.3f, 0.5f), Speed = new(0.7f, 1.1f), Size = new(0.035f, 0.055f), Growth = 2.2f,
        Shape = Emitter.Cone, Angle = 14, Extent = new(0.012f),
        From = Color.White.WithAlpha(0.34f), To = Color.White.WithAlpha(0), World = true, Most = 40,
    }, new(0, -90, 0));

    /// <summary>It stands beside her head and blows towards it.</summary>
    protected override void Work(Vector3 trigger)
    {
        // The nozzle is carried along the line of sight onto the plane of the hair, so its side is
        // judged as it is seen. At a greater X than her head it blows with -1, else with 1.
        var way = HairOnPlane.At(Interface.ToScreen(trigger)).X > Salon.AroundHead(default).X ? -1 : 1;
        if (way != _way)
        {
            _way = way;
            Salon.Hair.Blow(way);
        }
        itemObj!.Face(way, Beside);
        m_WaterControl.RemoveDropWater(trigger, Count);
    }

    protected override void Run(bool on)
    {
        base.Run(on);
        if (on)
            return;
        // No side is remembered, so the next TakeOut calls Blow again even on the same side.
        _way = 0;
        Salon.Hair.Blow(0);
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
