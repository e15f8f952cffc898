using SnowTown.Characters.Motion;
using SnowTown.Kit.Buttons;
using SnowTown.Kit.Sounds;

namespace SnowTown.HairSalon.Tools;

/// <summary>A tool of one step: it is pulled out of the tray onto her hair, and goes back when let go.</summary>
public abstract class HairSalonBaseItem : LumoUIDragButton
{
    protected bool m_Finished;
    protected bool m_EnableDrag = true;
    Vector2? _last;   // where the finger was on her hair

    [Inject] public HairSalonSwitchAnimationSignal switchAnimation { get; set; } = null!;
    [Inject] public HairSalonToNextStepSignal toNextStepSignal { get; set; } = null!;
    [Inject] public HairSalonPlayCompletePSSignal completePsSignal { get; set; } = null!;

    /// <summary>The point that acts: a bottle's mouth, blades.</summary>
    public Transform Trigger { get; set; } = null!;
    public HairSalonRoleControl Salon { get; set; } = null!;

    /// <summary>Above it a thing in the hand is itself; on it, it is its picture.</summary>
    public SceneObject Tray { get; set; } = null!;
    public HairsalonGuideControl m_GuideControl { get; set; } = null!;

    /// <summary>Degrees in which it is held.</summary>
    public float dragRoatationZ { get; set; }

    /// <summary>Null on the tray.</summary>
    protected ToolInHand? itemObj { get; private set; }

    protected abstract string Model { get; }

    /// <summary>Where on the screen a hand shows it next; none: it isn't needed.</summary>
    public abstract IEnumerable<Vector2> Goals { get; }

    protected static HairSalonData Data => HairSalonData.Instance;

    /// <summary>The ring that is seen.</summary>
    protected static IEnumerable<Vector2> FirstOf(SceneObject[] tips) =>
        tips.Where(tip => tip.ActiveSelf).Select(tip => Interface.ToScreen(tip.Transform.Position));

    /// <summary>One ring at a time: on the first place that isn't done yet.</summary>
    public static void ShowNext(SceneObject[] tips, Func<int, bool> isDone)
    {
        var next = Enumerable.Range(0, tips.Length).FirstOrDefault(i => !isDone(i), -1);
        for (var i = 0; i < tips.Length; i++)
            tips[i].ActiveSelf = i == next;
    }

    protected void Ask(QWAnimationData clip, bool autoSwitch) => switchAnimation.Dispatch(clip, autoSwitch);

    /// <summary>Who only taps it is shown what it is for.</summary>
    protected override void OnClick()
    {
        base.OnClick();
        if (m_EnableDrag)
            m_GuideControl.PlayGuide(this, wait: false);
    }

    protected override void OnQWDragStart(PointerEvent e)
    {
        if (!m_EnableDrag)
            return;
        base.OnQWDragStart(e);
        _last = null;
        m_GuideControl.StopGuide();
        Ask(Data.CA_Salon_Standby01, false);
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        if (!m_InDrag || !m_EnableDrag)
            return;
        if (IsOutFrame(e.Position) && itemObj == null)
            TakeOut();
        else if (!IsOutFrame(e.Position) && itemObj != null)
            PutBack();
        itemObj?.MoveTo(e.Position);
    }

    /// <summary>The places on her hair that a quick finger has come over since its last movement.</summary>
    protected IEnumerable<Vector2> Passed(PointerEvent e)
    {
        var place = HairOnPlane.At(e.Position);
        var way = HairOnPlane.Way(_last ?? place, place);
        _last = place;
        return way;
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        PutBack();
        LumoAudio.StopOnTarget(Object);
        base.OnQWDragEnd(e);
        if (m_EnableDrag)
            m_GuideControl.PlayGuide(this, wait: true);
    }

    bool IsOutFrame(Vector2 screen) => Interface.PointOn(Tray.Transform, screen).Y > Tray.Area.Size.Y / 2;

    protected virtual void TakeOut()
    {
        itemObj = ToolInHand.Take(Model);
        itemObj.Tilt = dragRoatationZ;
        Show(icon: false);
    }

    /// <summary>It stays where it is, and is nobody's tool any more.</summary>
    protected ToolInHand LeaveThere()
    {
        var left = itemObj ?? ToolInHand.Take(Model);
        itemObj = null;
        left.Enabled = false;
        return left;
    }

    protected virtual void PutBack()
    {
        itemObj.OrNone()?.Object.Destroy();
        itemObj = null;
        Show(icon: true);
    }

    void Show(bool icon)
    {
        var picture = Object.Get<Picture>()!;
        picture.Color = picture.Color.WithAlpha(icon ? 1 : 0);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        itemObj.OrNone()?.Object.Destroy();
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
