using SnowTown.Kit.Tweens;
using SnowTown.Look;

namespace SnowTown.Stories.Guides;

/// <summary>The side of the circle on which the arrow stands.</summary>
public enum GuideArrowType
{
    Left = 0,
    Right = 1,
    Up = 2,
    Down = 3,
}

/// <summary>Touch here: a circle that blinks, and an arrow that bobs beside it.</summary>
public sealed class QWGuideCircle : SceneComponent
{
    const float Near = 80, Far = 140, BobSeconds = 0.5f;
    const float FirstBlink = 0.25f, BlinkSeconds = 0.5f;
    const int Blinks = 8;

    /// <summary>Where the arrow stands, and how it is turned: it is drawn upright and points to the circle.</summary>
    static readonly Dictionary<GuideArrowType, (Vector3 Side, float Turn)> Sides = new()
    {
        [GuideArrowType.Left] = (-Vector3.UnitX, -90),
        [GuideArrowType.Right] = (Vector3.UnitX, 90),
        [GuideArrowType.Up] = (Vector3.UnitY, 180),
        [GuideArrowType.Down] = (-Vector3.UnitY, 0),
    };

    Routine? m_CircleCoroutine;

    public TweenPosition targetArrow { get; set; } = null!;
    public SceneObject targetCircle { get; set; } = null!;
    public bool ArrowEnable { get; set; } = true;

    public static QWGuideCircle Add(SceneObject parent)
    {
        var tip = parent.Child("Tip").Sized(10, 10);
        var circle = Ui.Picture(tip, "Circle", Sprites.Ring, 120, 120).Object;
        var arrow = Ui.Picture(tip, "Arrow", Sprites.Icon("up"), 70, 70).Object;
        circle.ActiveSelf = arrow.ActiveSelf = false;
        return tip.Add<QWGuideCircle>(t => (t.targetCircle, t.targetArrow) = (circle, arrow.Add<TweenPosition>()));
    }

    /// <param name="tipPos">In the interface's world.</param>
    /// <param name="type">The arrow's side.</param>
    /// <param name="count">How often it appears or disappears; 0: until it is hidden.</param>
    public void ShowTip(Vector3 tipPos, GuideArrowType type, int count = Blinks)
    {
        HideTip();
        targetCircle.Transform.Position = tipPos;
        var (side, turn) = Sides[type];
        var middle = targetCircle.Transform.LocalPosition;
        targetArrow.Init(middle + side * Far, middle + side * Near, BobSeconds);
        targetArrow.Transform.LocalAngles = new(0, 0, turn);
        targetArrow.Object.ActiveSelf = ArrowEnable;
        m_CircleCoroutine = Run(ShowCircle(count));
    }

    public void HideTip()
    {
        m_CircleCoroutine?.Stop();
        targetArrow.Object.ActiveSelf = targetCircle.ActiveSelf = false;
    }

    IEnumerator ShowCircle(int count)
    {
        yield return Wait.Seconds(FirstBlink);
        targetCircle.ActiveSelf = true;
        for (var i = 0; i < count || count < 1; i++)
        {
            yield return Wait.Seconds(BlinkSeconds);
            targetCircle.ActiveSelf = !targetCircle.ActiveSelf;
        }
        HideTip();
    }
}
