using SnowTown.Stories.Guides;

namespace SnowTown.Restaurant.Frame;

// The hand that shows how, until a child does it.
public partial class MiniGameUIControl
{
    const float TipSeconds = 0.8f, TipPause = 0.5f;
    const float Rows = 5.5f;   // where all of a dish is rubbed; back up the hand goes between them

    Routine? guideCoroutine;
    RestaurantTipType _lesson;
    float _alone;

    /// <summary>A child who stops half-way sees once more how it goes.</summary>
    protected override void OnFrame()
    {
        var isStuck = _lesson != RestaurantTipType.None && WayOn == null && tipHand is { ActiveSelf: false }
            && Pointers.All.Count == 0;
        _alone = isStuck ? _alone + Clock.Delta : 0;
        if (_alone >= Invitation.Patience)
            CommonTipHandler(_lesson, true);
    }

    /// <summary>One way at a time: a new one takes the place of the last.</summary>
    public void CommonTipHandler(RestaurantTipType type, bool isShow)
    {
        if (!tipHand.Exists())
            return;
        guideCoroutine?.Stop();
        Tween.Cancel(tipHand);
        tipHand.ActiveSelf = isShow;
        if (!isShow)
            return;
        _lesson = type;
        DishScreen.Fit(tipHand.Transform, foodtype);
        var path = TipPath.Of(type);
        guideCoroutine = Run(GuideAnim(path.Start, path.End, TipSeconds, path.IsPingPong));
    }

    IEnumerator GuideAnim(Vector2 start, Vector2 end, float time, bool isPingPong)
    {
        var hand = tipHand!;
        if (isPingPong)
        {
            hand.Transform.LocalPosition = new(start, 0);
            Tween.MoveAxis(hand, Axis.X, end.X, time).Repeat(-1, backAndForth: true);
            Tween.MoveAxis(hand, Axis.Y, end.Y, time * Rows).With(Ease.Linear).Repeat(-1, backAndForth: true);
            yield break;
        }
        while (true)
        {
            hand.Transform.LocalPosition = OnBoard ?? new(start, 0);
            hand.ActiveSelf = true;
            Tween.Move(hand, new(end, 0), time);
            yield return Wait.Seconds(time);
            hand.ActiveSelf = false;
            yield return Wait.Seconds(TipPause);
        }
    }

    /// <summary>Where the first ingredient lies, seen from the dish; only from there it can be carried.</summary>
    Vector3? OnBoard => Object.Get<MiniGameDragButton>(Search.Below) is { } first
        ? tipHand!.Transform.Parent!.ToLocal(first.Transform.Position)
        : null;
}
