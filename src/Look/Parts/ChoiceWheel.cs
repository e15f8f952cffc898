using SkiaSharp;

namespace SnowTown.Look.Parts;

/// <summary>
/// The wheel of things at the right edge that all styling scenes share. It follows the finger, is thrown on, and settles with
/// one thing on its middle line. The first and the last one never get there, so the wheel always looks full.
/// </summary>
public sealed class ChoiceWheel : SceneComponent, IDragStart, IDrag, IDragEnd, IPointerScroll
{
    public const float SlideSeconds = 0.3f;
    public const float DiscWidth = 370, Beyond = 135, Above = 50;   // the arc's middle lies beyond the screen's edge

    const float Narrow = 900, StepsAside = 36;            // screen units: in such a window it leaves her more room
    const float Radius = 392;
    const float SlideDepth = 768;
    const float Shrink = 0.2f, InFront = 0.95f;
    const float Horizon = 1.6f;                           // slots; further away things are below the disc's edge
    const float ArrowPause = 0.2f;
    const float StillFinger = 0.05f;                      // seconds after which a held wheel isn't thrown any more
    const float LeastRoll = 1.2f, MostRoll = 2, Pace = 1400;   // seconds and units a second, by itself

    /// <summary>Height of one slot.</summary>
    public float itemSizeY = 175;

    public float clickScrollSpeed = 15, dragScrollSpeed = 15;

    /// <summary>How far the wheel is thrown, for each unit of the finger's last movement.</summary>
    public float dragFactor = 10;

    readonly List<SceneObject> ageGateItemList = [];
    Roller _roller;
    Notches _notches;
    float _speed;   // share of the way that is left, a second; 0: it rests, or a finger holds it
    float _way, _gone = 1;   // what it rolls by itself, and the share of the time for it; 1: a finger moves it
    float _arrowsFrom, _fingerY, _lastMove, _movedAt;

    /// <summary>What slides away when other things are shown.</summary>
    public SceneObject scaleParent { get; set; } = null!;
    public Button UpArrow { get; set; } = null!;
    public Button DownArrow { get; set; } = null!;
    public SKColor Color { get; set; }

    public IReadOnlyList<SceneObject> Items => ageGateItemList;

    /// <summary>From top to bottom; the others are below the disc's edge.</summary>
    public IEnumerable<SceneObject> InSight => ageGateItemList.Where(item => MathF.Abs(YOf(item)) < Horizon * itemSizeY);

    /// <summary>From the screen's right edge.</summary>
    public static float Takes => DiscWidth - (Screen.Width < Narrow ? StepsAside : 0);

    /// <summary>A finger has brought another thing nearest to the middle line.</summary>
    public event Action? Ticked;

    int Middle => (int)MathF.Round(FirstY / itemSizeY);
    float FirstY => ageGateItemList.Count > 0 ? YOf(ageGateItemList[0]) : 0;
    bool isUpPresent => FirstY < itemSizeY + 10;
    bool isDownPresent => FirstY > itemSizeY * ageGateItemList.Count + 1 - (2 * itemSizeY + 10);

    protected override void OnStart()
    {
        UpArrow.Clicked += () => onClickArrawButton(false);
        DownArrow.Clicked += () => onClickArrawButton(true);
        Screen.Resized += Lie;
        Lie();
    }

    protected override void OnDestroyed() => Screen.Resized -= Lie;

    void Lie() => Object.At(Corner.Right, Takes - DiscWidth / 2, 0);

    // ---- what is on it ----

    public void Clear()
    {
        foreach (var item in ageGateItemList)
            item.Destroy();
        ageGateItemList.Clear();
    }

    /// <summary>Each one below the last; the second lies on the middle line.</summary>
    public void InitAgeItems(SceneObject item)
    {
        ageGateItemList.Add(item);
        Place(item, itemSizeY * (2 - ageGateItemList.Count));
        _roller.Remaining = 0;
        Turn(0);
        ShowEnds();
    }

    /// <summary>The things sink away and come up again; what is on the wheel may change when they are down.</summary>
    public void AppearView()
    {
        Tween.Cancel(scaleParent);
        Tween.MoveAxis(scaleParent, Axis.Y, Above - SlideDepth, SlideSeconds).With(Ease.InQuad).Unscaled().Then(() =>
            Tween.MoveAxis(scaleParent, Axis.Y, Above, SlideSeconds).With(Ease.OutBack).Unscaled());
    }

    // ---- moving ----

    /// <summary>One slot on; true moves the things up.</summary>
    public void onClickArrawButton(bool pIsUp)
    {
        if (Clock.Now < _arrowsFrom)
            return;
        _arrowsFrom = Clock.Now + ArrowPause;
        if (pIsUp ? isDownPresent : isUpPresent)
            return;
        _roller.Remaining += pIsUp ? -itemSizeY : itemSizeY;
        Turn(clickScrollSpeed);
    }

    /// <summary>By itself, softly and without ticks: those belong to a finger, which may take over at any time.</summary>
    public void RollTo(SceneObject item)
    {
        TurnTo(item);
        (_way, _gone) = (_roller.Remaining, 0);
    }

    /// <summary>The thing comes to the middle line, or as near as it gets.</summary>
    void TurnTo(SceneObject item)
    {
        _roller.Remaining = Math.Max(Math.Min(YOf(item), YOf(ageGateItemList[1])), YOf(ageGateItemList[^2]));
        Turn(dragScrollSpeed);
    }

    void Turn(float speed) => (_speed, _gone) = (speed, 1);

    public void OnDragStart(PointerEvent e)
    {
        Turn(0);
        _fingerY = FingerY(e);
    }

    public void OnDrag(PointerEvent e)
    {
        var y = FingerY(e);
        Move(y - _fingerY);
        (_fingerY, _lastMove, _movedAt) = (y, e.Delta.Y, Clock.RealNow);
    }

    /// <summary>What is nearest to where the throw would end comes to the middle line.</summary>
    public void OnDragEnd(PointerEvent e)
    {
        var dragEndSpeed = Clock.RealNow - _movedAt < StillFinger ? _lastMove * dragFactor : 0;
        if (ageGateItemList.Count < 2)
            return;
        TurnTo(ageGateItemList.MinBy(item => MathF.Abs(YOf(item) + dragEndSpeed))!);
    }

    /// <summary>A thing for each notch, however quickly they come.</summary>
    void IPointerScroll.OnPointerScroll(PointerEvent e)
    {
        var things = -_notches.Take(e.Scroll.Y);
        if (things == 0 || ageGateItemList.Count < 3)
            return;
        var rest = FirstY - _roller.Remaining + things * itemSizeY;
        _roller.Remaining = FirstY - Math.Clamp(rest, itemSizeY, itemSizeY * (ageGateItemList.Count - 2));
        Turn(clickScrollSpeed);
    }

    protected override void OnFrame()
    {
        if (_speed == 0)
            return;
        Move(_gone < 1 ? Roll() : _roller.Turn(_speed, Clock.Delta));
        if (!_roller.Turns)
            Turn(0);
    }

    float Roll()
    {
        var before = _roller.Remaining;
        _gone = Math.Min(1, _gone + Clock.Delta / Math.Clamp(MathF.Abs(_way) / Pace, LeastRoll, MostRoll));
        _roller.Remaining = _way * (1 - Ease.Smooth.At(_gone));
        return _roller.Remaining - before;
    }

    void Move(float by)
    {
        var before = Middle;
        foreach (var item in ageGateItemList)
            Place(item, YOf(item) + by);
        ShowEnds();
        if (Middle != before && _gone == 1)
            Ticked?.Invoke();
    }

    float FingerY(PointerEvent e) => Interface.PointOn(scaleParent.Transform, e.Position).Y;

    // ---- the look of its places ----

    static float YOf(SceneObject item) => item.Transform.LocalPosition.Y;

    void Place(SceneObject item, float y)
    {
        item.Transform.LocalPosition = new(-MathF.Sqrt(MathF.Max(0, Radius * Radius - y * y)), y, 0);
        var away = MathF.Abs(y) / itemSizeY;
        var scale = (1 - Shrink * Math.Min(1, away)) * Math.Clamp((Horizon - away) * 3, 0, 1);
        item.Transform.LocalScale = new(scale);
        if (scale >= InFront)
            item.Transform.SiblingIndex = ageGateItemList.Count - 1;
        item.Get<Picture>()!.Sprite = Sprites.Dish(Color, chosen: away < 0.5f);
    }

    void ShowEnds() => (UpArrow.Interactive, DownArrow.Interactive) = (!isUpPresent, !isDownPresent);
}
