using SnowTown.Kit;
using SnowTown.Kit.Sounds;

namespace SnowTown.HairSalon.Tools;

/// <summary>One of three curlers: each rolls up a strand of its own. After the last one comes the oil.</summary>
public sealed class HairSalonCurlerView : HairSalonBaseItem
{
    const float RollSeconds = 0.8f, Turns = 4, JumpSeconds = 0.2f, FallSeconds = 0.6f;
    const float Rolls = 0.14f;   // metres
    const float Grows = 1.25f;

    /// <summary>From the right to the left, at the ends of her hair.</summary>
    public static readonly HairOnPlane.Field[] Strands =
        [new(-0.075f, -0.02f, 1.215f, 1.27f), new(-0.02f, 0.035f, 1.215f, 1.27f), new(0.035f, 0.085f, 1.215f, 1.27f)];

    /// <summary>They jump out of her hair to the right, over her head and to the left, never across her face.</summary>
    static readonly Vector3[] Jumps = [new(-0.26f, 0.10f, 0), new(0, 0.42f, -0.15f), new(0.26f, 0.10f, 0)];

    int _strand;
    SceneObject? _roller;

    /// <summary>1 to 3: each has a colour of its own.</summary>
    public int Number { get; set; }

    /// <summary>One for each strand; the next is shown.</summary>
    public SceneObject[] tips { get; set; } = [];
    public SalonFinale Finale { get; set; } = null!;

    public override IEnumerable<Vector2> Goals => FirstOf(tips);
    protected override string Model => $"Curler{Number}";

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        if (!m_InDrag || !m_EnableDrag)
            return;
        foreach (var place in Passed(e))
            for (var i = 0; i < Strands.Length && m_EnableDrag; i++)
                if (Strands[i].IsNear(place) && !Salon.curlyAnimList.Contains(NameOf(i)))
                    Curl(i);
    }

    static string NameOf(int strand) => $"hair_{strand + 1:D2}";

    /// <summary>It stays in her hair.</summary>
    void Curl(int strand)
    {
        Salon.curlyAnimList.Add(NameOf(strand));
        ShowNext(tips, other => Salon.curlyAnimList.Contains(NameOf(other)));
        _strand = strand;
        m_EnableDrag = m_InDrag = false;
        Object.Get<Picture>()!.Enabled = false;
        _roller = LeaveThere().Object;
        _roller.Transform.SetParent(Salon.OnHead, Keep.World);
        Tween.Scale(_roller, new(Grows), RollSeconds);
        var rolls = Salon.Rolls;
        _roller.Transform.Position = rolls[strand] - Vector3.UnitY * Rolls;
        Tween.Move(_roller, rolls[strand], RollSeconds, world: true).With(Ease.InOutSine);
        Tween.Value(Object, 0, 1, RollSeconds, share => rolls.Roll(strand, share)).With(Ease.InOutSine);
        Tween.Value(_roller, 0, 360 * Turns, RollSeconds, turned =>
            _roller.Transform.LocalAngles = _roller.Transform.LocalAngles with { X = turned }).With(Ease.OutQuad);
        LumoAudio.PlaySound("sound_effect/hair_curler");
        Salon.Laugh();
        Ask(Data.Counts[Salon.curlyAnimList.Count - 1], autoSwitch: false);
        Finale.Curled(this);
        if (Salon.Panel.Wanted is { } next)
            m_GuideControl.PlayGuide(next, wait: true);
    }

    /// <summary>Out of her hair again, and away over the floor.</summary>
    public void PopOff(float after) => Run(LumoWait.WaitForTime(after, () =>
    {
        LumoAudio.PlaySound("sound_effect/crest_pop");
        var place = _roller!.Transform;
        place.SetParent(null, Keep.World);
        Tween.TurnBy(_roller, new(0, 0, 540), FallSeconds);
        var (from, jump) = (place.Position, Jumps[_strand]);
        Tween.Move(_roller, from + jump, JumpSeconds).With(Ease.OutQuad)
            .Then(() => Tween.Move(_roller, from + (jump * 1.6f) with { Y = 0.02f - from.Y }, FallSeconds).With(Ease.InQuad)
            .Then(_roller.Destroy));
    }));

    public void Done() => Finish(HairsalonCategory.Curler);
}
