using SnowTown.Kit;
using SnowTown.Kit.Sounds;

namespace SnowTown.HairSalon.Tools;

/// <summary>One of three curlers: each rolls up a strand of its own. After the last one comes the oil.</summary>
public sealed class HairSalonCurlerView : HairSalonBaseItem
{
    const float RollSeconds = 0.8f, Bump = 0.15f;

    /// <summary>From the right to the left, at the ends of her hair.</summary>
    public static readonly HairOnPlane.Field[] Strands =
        [new(-0.075f, -0.02f, 1.215f, 1.27f), new(-0.02f, 0.035f, 1.215f, 1.27f), new(0.035f, 0.085f, 1.215f, 1.27f)];

    Vector2? _last;

    public SalonFinale Finale { get; set; } = null!;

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
        var place = HairOnPlane.At(Interface.ToScreen(Trigger.Position));
        foreach (var passed in HairOnPlane.Way(_last ?? place, place))
            for (var i = 0; i < Strands.Length && m_EnableDrag; i++)
                if (Strands[i].Contains(passed) && !Salon.curlyAnimList.Contains(NameOf(i)))
                    Curl(i);
        _last = place;
    }

    static string NameOf(int strand) => $"hair_{strand + 1:D2}";

    /// <summary>It stays in her hair.</summary>
    void Curl(int strand)
    {
        Salon.curlyAnimList.Add(NameOf(strand));
        m_EnableDrag = false;
        m_InDrag = false;
        var spot = Camera.Main!.ToScreen(Strands[strand].Middle);
        Object.Get<Picture>()!.TakesTouches = false;
        Tween.Move(Object, new(Interface.PointOn(Transform.Parent!, new(spot.X, spot.Y)), 0), Bump);
        Tween.Scale(Object, new(0.62f), RollSeconds);
        Tween.TurnBy(Object, new(0, 0, -720), RollSeconds).With(Ease.OutQuad);
        LumoAudio.PlaySound("sound_effect/hair_curler");
        Finale.Curled(this);
    }

    /// <summary>Out of her hair again.</summary>
    public void PopOff(float after) => Run(LumoWait.WaitForTime(after, () =>
    {
        LumoAudio.PlaySound("sound_effect/crest_pop");
        Tween.MoveAxis(Object, Axis.Y, Transform.LocalPosition.Y - 700, 0.7f).With(Ease.InBack);
    }));

    public void Done() => Finish(HairsalonCategory.Curler);
}
