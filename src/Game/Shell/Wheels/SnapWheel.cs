using SnowTown.Kit.Sounds;
using SnowTown.Look.Parts;

namespace SnowTown.Shell.Wheels;

/// <summary>
/// A column of rows without an end. It turns by finger, by a tap on a row or step by step, and always comes to rest with one
/// row in the middle.
/// </summary>
public sealed class SnapWheel : SceneComponent, IPointerScroll
{
    const float ClickReach = 0.2f;       // of a row's height from the middle
    const float StillFinger = 0.05f;     // seconds after which a wheel that is let go isn't thrown

    readonly List<WheelRow> _rows = [];
    WheelRow? _lastClicked;
    Roller _roller;
    Notches _notches;
    Vector2 _finger;
    float _lastMove, _movedAt;

    public float itemSizeY = 60;
    public float scrollSpeed = 15;

    /// <summary>How far a fling carries, for each unit of the finger's last step.</summary>
    public float dragFactor = 10;

    /// <summary>Of the words in the middle, and of those around it.</summary>
    public Color toColor = Color.White, fromColor = Color.White.WithAlpha(0.5f);

    /// <summary>Size of the row in the middle, and so many rows away it is that of the edge.</summary>
    public float middleScale = 1.4f, middleReach = 2, edgeScale = 1;

    /// <summary>After the last row comes the first again.</summary>
    public bool isEndless = true;

    /// <summary>For each row that comes into the middle.</summary>
    public string clickSound = "sound_effect/machinery";

    /// <summary>So many rows above and below the middle are seen.</summary>
    public int rowsInSight = 2;

    /// <summary>The row nearest to the middle, after the wheel was filled and whenever it has moved by itself.</summary>
    public event Action<WheelRow>? Picked;

    float LimitPosY => itemSizeY * (_rows.Count + 2) / 2;
    float TotalLengthY => itemSizeY * _rows.Count + 1;

    /// <summary>The first row lies so many rows above the middle.</summary>
    public void Fill(IEnumerable<WheelRow> rows, int above) => Add(rows, above * itemSizeY);

    /// <summary>More rows, below the last one.</summary>
    public void Append(IEnumerable<WheelRow> rows) => Add(rows, _rows[^1].Height - itemSizeY);

    void Add(IEnumerable<WheelRow> rows, float height)
    {
        foreach (var row in rows)
        {
            _rows.Add(row);
            row.onClickSignal.Add(Fetch);
            Listen(row);
            row.Height = height;
            height -= itemSizeY;
        }
        Turn(0);
        Pick();
    }

    /// <summary>A drag that begins there turns the wheel as well.</summary>
    public void Listen(WheelRow surface)
    {
        surface.onBeginDragSignal.Add(OnBeginDrag);
        surface.onDragSignal.Add(OnDrag);
        surface.onEndDragSignal.Add(OnEndDrag);
    }

    /// <summary>1 brings the row above into the middle. Quick steps add up.</summary>
    public void Step(int rows)
    {
        var way = _roller.Remaining + rows * itemSizeY;
        _roller.Remaining = isEndless ? way : Math.Clamp(way, _rows[^1].Height, _rows[0].Height);
    }

    void IPointerScroll.OnPointerScroll(PointerEvent e) => Step(_notches.Take(e.Scroll.Y));

    protected override void OnFrame()
    {
        if (!_roller.Turns)
            return;
        Turn(_roller.Turn(scrollSpeed, Clock.RealDelta));
        Pick();
    }

    /// <summary>To the middle.</summary>
    void Fetch(WheelRow row) => _roller.Remaining = row.Height;

    void OnBeginDrag(PointerEvent e)
    {
        _roller.Remaining = 0;
        _finger = FingerAt(e);
    }

    void OnDrag(PointerEvent e)
    {
        var finger = FingerAt(e);
        Turn(finger.Y - _finger.Y);
        (_finger, _lastMove, _movedAt) = (finger, e.Delta.Y, Clock.RealNow);
    }

    void OnEndDrag(PointerEvent e)
    {
        var aim = Clock.RealNow - _movedAt < StillFinger ? -_lastMove * dragFactor : 0;
        Fetch(Nearest(aim));
    }

    Vector2 FingerAt(PointerEvent e) => Interface.PointOn(Transform, e.Position);

    WheelRow Nearest(float height) => _rows.MinBy(row => MathF.Abs(row.Height - height))!;

    void Pick() => Picked?.Invoke(Nearest(0));

    void Turn(float by)
    {
        foreach (var row in _rows)
        {
            var height = row.Height + by;
            row.Height = !isEndless ? height : height < -LimitPosY
                ? height + TotalLengthY
                : height > LimitPosY ? height - TotalLengthY : height;
        }
        foreach (var row in _rows)
        {
            Click(row);
            Dress(row);
        }
    }

    void Click(WheelRow row)
    {
        _lastClicked ??= Nearest(0);
        if (row == _lastClicked || MathF.Abs(row.Height) > ClickReach * itemSizeY)
            return;
        _lastClicked = row;
        LumoAudio.PlayOnTarget(row.Object, clickSound, false);
    }

    void Dress(WheelRow row)
    {
        var away = MathF.Abs(row.Height) / itemSizeY;
        row.Transform.LocalScale = new(float.Lerp(middleScale, edgeScale, Math.Clamp(away / middleReach, 0, 1)));
        var sight = Math.Clamp(rowsInSight + 0.6f - away, 0, 1);
        var color = Color.Mix(toColor, fromColor, Math.Clamp(away, 0, 1));
        row.Show(color.WithAlpha(color.A * sight));
    }
}
