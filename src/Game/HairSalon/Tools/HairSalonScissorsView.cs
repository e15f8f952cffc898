using SnowTown.Kit.Sounds;

namespace SnowTown.HairSalon.Tools;

/// <summary>Cuts the four tufts that stick out of her hair.</summary>
public sealed class HairSalonScissorsView : HairSalonBaseItem
{
    const float SnipSeconds = 0.4f, Snips = 3, Open = 16;   // degrees

    /// <summary>Seen from behind, in the order of their numbers.</summary>
    public static readonly HairOnPlane.Field[] Locks =
    [
        new(-0.013f, 0.022f, 1.385f, 1.42f), new(-0.0381f, -0.0056f, 1.3f, 1.336f),
        new(0.087f, 0.119f, 1.34f, 1.377f), new(0.027f, 0.078f, 1.25f, 1.288f),
    ];

    Vector2? _last;
    Routine? _snip;

    [Inject] public HairSalonPutdownHairSignal putdownHair { get; set; } = null!;

    /// <summary>Shown on the locks while the scissors are in the hand.</summary>
    public SceneObject[] tips { get; set; } = [];

    protected override void OnQWDragStart(PointerEvent e)
    {
        base.OnQWDragStart(e);
        _last = null;
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        if (!m_InDrag || !m_EnableDrag)
            return;
        // The blades cut from the finger to their points, or small hands would always miss by their length.
        var (place, finger) = (HairOnPlane.At(Interface.ToScreen(Trigger.Position)), HairOnPlane.At(e.Position));
        foreach (var passed in HairOnPlane.Way(_last ?? place, place).Concat(HairOnPlane.Way(finger, place)))
            for (var i = 0; i < Locks.Length; i++)
                if (Locks[i].Contains(passed))
                    Cut(i);
        _last = place;
    }

    void Cut(int index)
    {
        var name = $"hair_{index + 1:D2}";
        if (Salon.cutHairList.Contains(name))
            return;
        Salon.cutHairList.Add(name);
        putdownHair.Dispatch(index + 1);
        tips[index].ActiveSelf = false;
        _snip?.Stop();
        _snip = Run(PlayScissorsAnim());
    }

    IEnumerator PlayScissorsAnim()
    {
        LumoAudio.PlayOnTarget(Object, "sound_effect/hair_scissors1", loop: true);
        for (var i = 0; i < Snips; i++)
        {
            Tween.Turn(Object, new(0, 0, i % 2 == 0 ? Open : -Open), SnipSeconds / Snips);
            yield return Wait.Seconds(SnipSeconds / Snips);
        }
        Tween.Turn(Object, default, SnipSeconds / Snips);
        LumoAudio.StopOnTarget(Object);
        if (Salon.cutHairList.Count == Locks.Length)
            Finish(HairsalonCategory.Scissors);
    }
}
