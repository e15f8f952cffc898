/*
 * Cuts tufts as the finger passes over them and ends the step after the fourth. Each move leads to
 * Cut, which notes the tuft in Salon.cutHairList, signals its fall and starts the snip; the end of
 * the snip checks that list. The blades have one driver at a time: the snip while _snip is set,
 * else the distance to the tufts still uncut.
 */
using SnowTown.Kit.Sounds;

namespace SnowTown.HairSalon.Tools;

/// <summary>Cuts the four tufts that stick out of her hair.</summary>
public sealed class HairSalonScissorsView : HairSalonBaseItem
{
    const float SnipSeconds = 0.4f, Open = 15, Wide = 27, Near = 0.07f;   // degrees, and metres from a tuft
    const int Snips = 2;

    /// <summary>Seen from behind, in the order of their numbers.</summary>
    public static readonly HairOnPlane.Field[] Locks =
    [
        new(-0.013f, 0.022f, 1.385f, 1.42f), new(-0.0381f, -0.0056f, 1.3f, 1.336f),
        new(0.087f, 0.119f, 1.34f, 1.377f), new(0.027f, 0.078f, 1.25f, 1.288f),
    ];

    Routine? _snip;

    [Inject] public HairSalonPutdownHairSignal putdownHair { get; set; } = null!;

    /// <summary>One for each lock; the next is shown.</summary>
    public SceneObject[] tips { get; set; } = [];

    public override IEnumerable<Vector2> Goals => FirstOf(tips);
    protected override string Model => "Scissors";

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        if (!m_InDrag || !m_EnableDrag)
            return;
        if (_snip == null)
            Spread(IsNearTuft(HairOnPlane.At(e.Position)) ? Wide : Open);
        foreach (var place in Passed(e))
            for (var i = 0; i < Locks.Length; i++)
                if (Locks[i].IsNear(place))
                    Cut(i);
    }

    bool IsNearTuft(Vector2 place) =>
        Locks.Where((_, i) => !Salon.cutHairList.Contains(NameOf(i)))
            .Any(tuft => Vector2.Distance(tuft.Middle.AsVector2(), place) < Near);

    static string NameOf(int tuft) => $"hair_{tuft + 1:D2}";

    /// <summary>They open when they see something to cut.</summary>
    void Spread(float degrees)
    {
        foreach (var (half, side) in new[] { ("Left", 1), ("Right", -1) })
            if (itemObj?.Transform.Find(half) is { } blade)
                blade.LocalAngles = new(0, 0, side * degrees / 2);
    }

    void Cut(int index)
    {
        var name = NameOf(index);
        if (Salon.cutHairList.Contains(name))
            return;
        // Must come before ShowNext, which reads the list to find the next ring. The signal counts
        // from 1: Locks[0] goes out as 1, which is the m_SelfIndex of its tuft.
        Salon.cutHairList.Add(name);
        putdownHair.Dispatch(index + 1);
        ShowNext(tips, tuft => Salon.cutHairList.Contains(NameOf(tuft)));
        // A tuft cut less than 0.4 seconds after the last one restarts the snip. Only the newest
        // routine then reaches the laugh and the check for the end, and the list already holds
        // both tufts.
        _snip?.Stop();
        _snip = Run(PlayScissorsAnim());
    }

    IEnumerator PlayScissorsAnim()
    {
        Salon.Hair.Feel(gasps: true);
        LumoAudio.PlayOnTarget(Object, "sound_effect/hair_scissors1", loop: true);
        for (var time = 0f; time < SnipSeconds; time += Clock.Delta)
        {
            // Two snips: 27 degrees at the start, shut at 0.1 seconds, 27 again at 0.2, shut at
            // 0.3.
            Spread(Wide * MathF.Abs(MathF.Cos(time / SnipSeconds * Snips * MathF.PI)));
            yield return null;
        }
        _snip = null;
        Salon.Laugh();
        LumoAudio.StopOnTarget(Object);
        if (Salon.cutHairList.Count == Locks.Length)
            Finish(HairsalonCategory.Scissors);
    }
}
