namespace SnowTown.Restaurant.Frame;

// The hand that shows how, until a child does it.
public partial class MiniGameUIControl
{
    const float TipSeconds = 0.8f, TipPause = 0.5f;
    const float Patience = 5;

    Routine? guideCoroutine;
    RestaurantTipType _lesson;
    float _alone;

    /// <summary>A child who stops half-way sees once more how it goes.</summary>
    protected override void OnFrame()
    {
        var isStuck = _lesson != RestaurantTipType.None && WayOn == null && tipHand is { ActiveSelf: false } && Pointers.All.Count == 0;
        _alone = isStuck ? _alone + Clock.Delta : 0;
        if (_alone >= Patience)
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
        var path = TipPath.Of(type);
        guideCoroutine = Run(GuideAnim(path.Start, path.End, TipSeconds, path.IsPingPong));
    }

    IEnumerator GuideAnim(Vector2 start, Vector2 end, float time, bool isPingPong)
    {
        var hand = tipHand!;
        hand.Transform.LocalPosition = new(start, 0);
        if (isPingPong)
        {
            Tween.Move(hand, new(end, 0), time).Repeat(-1, backAndForth: true);
            yield break;
        }
        while (true)
        {
            hand.ActiveSelf = true;
            Tween.Move(hand, new(end, 0), time);
            yield return Wait.Seconds(time);
            hand.ActiveSelf = false;
            yield return Wait.Seconds(TipPause);
            hand.Transform.LocalPosition = new(start, 0);
        }
    }
}
