using SkiaSharp;

namespace SnowTown.Look.Parts;

/// <summary>A thing to choose: a dish with its picture, and marks for "worn" and "locked".</summary>
public sealed class WheelItem
{
    readonly SKColor _color;
    readonly Picture _dish;
    bool _isChosen;

    internal WheelItem(SceneObject parent, int number, Sprite picture, SKColor color)
    {
        _color = color;
        Object = parent.Child($"Item{number}").Sized(ChoiceWheel.Largest * 2, ChoiceWheel.Largest * 2);
        Face = Ui.Layer(Object, "Face");
        _dish = Face.Add<Picture>(p => p.Sprite = Sprites.Dish(color, chosen: false));
        Picture = Ui.Picture(Face, "Picture", picture, 134, 134);
        Tick = Ui.Tick(Face, "Tick", 25).At(-62, -60);
        Lock = Ui.Icon(Face, "Lock", "lock", 56).At(56, -56);
        Tick.Object.ActiveSelf = Lock.Object.ActiveSelf = false;
    }

    /// <summary>Placed and scaled by the wheel.</summary>
    public SceneObject Object { get; }

    /// <summary>What lies on it, free to move. A component of the game that takes clicks belongs here.</summary>
    public SceneObject Face { get; }
    public Picture Picture { get; }
    public Picture Tick { get; }
    public Picture Lock { get; }

    public bool IsWorn { get => Tick.Object.ActiveSelf; set => Tick.Object.ActiveSelf = value; }
    public bool IsLocked { get => Lock.Object.ActiveSelf; set => Lock.Object.ActiveSelf = value; }

    internal void Show(bool isChosen)
    {
        if (isChosen == _isChosen)
            return;
        _isChosen = isChosen;
        _dish.Sprite = Sprites.Dish(_color, isChosen);
    }
}

/// <summary>
/// The wheel at the right edge. It follows the finger, rolls on, and settles with one item in the middle, which has grown on
/// its way there. A click on another item brings it there.
/// </summary>
public sealed class ChoiceWheel : SceneComponent, IDragStart, IDrag, IDragEnd, IPointerClick, IPointerScroll
{
    public const float Largest = 88, Smallest = 66;
    public const float Radius = 392, Step = 26.5f;   // degrees
    public const float DiscWidth = 370, Beyond = 135;
    const float Horizon = 1.7f;   // items further away are below the disc's edge
    const float SnapRate = 13, SpeedKept = 0.05f, SpeedMemory = 0.05f;

    readonly List<WheelItem> _items = [];
    bool _isDragged;
    float _place, _shown = float.NaN, _speed, _lastPlace, _dragFrom;
    int _chosen = -1;

    static float UnitsPerItem => Radius * Step * MathF.PI / 180;

    /// <summary>The disc's middle, beyond the edge of the picture.</summary>
    public SceneObject Middle { get; set; } = null!;
    public Button Earlier { get; set; } = null!;
    public Button Later { get; set; } = null!;
    public SKColor Color { get; set; }
    public IReadOnlyList<WheelItem> Items => _items;

    /// <summary>Which item is in the middle, or on its way there.</summary>
    public int Chosen
    {
        get => _chosen;
        set
        {
            var next = _items.Count == 0 ? -1 : Math.Clamp(value, 0, _items.Count - 1);
            if (next == _chosen)
                return;
            _chosen = next;
            Changed?.Invoke(next);
        }
    }

    /// <summary>Another item came to the middle, by the player or by code.</summary>
    public event Action<int>? Changed;

    /// <summary>The player clicked the item in the middle.</summary>
    public event Action<int>? Taken;

    public void Fill(IEnumerable<Sprite> pictures, int chosen = 0)
    {
        foreach (var item in _items)
            item.Object.Destroy();
        _items.Clear();
        foreach (var picture in pictures)
            _items.Add(new WheelItem(Middle, _items.Count, picture, Color));
        _chosen = -1;
        _speed = 0;
        Chosen = chosen;
        _place = Math.Max(0, _chosen);
        _shown = float.NaN;
        Arrange();
    }

    /// <summary>Away to the right, another filling, and back.</summary>
    public void Renew(Action fill)
    {
        var home = Object.Area.Position;
        var away = home + new Vector3(Object.Area.Size.X + 60, 0, 0);
        Tween.MoveArea(Object, away, 0.2f).With(Ease.InQuad).Unscaled().Then(() =>
        {
            fill();
            Tween.MoveArea(Object, home, 0.25f).With(Ease.OutBack).Unscaled();
        });
    }

    protected override void OnStart()
    {
        Earlier.Clicked += () => Chosen--;
        Later.Clicked += () => Chosen++;
    }

    protected override void OnFrame()
    {
        var seconds = Math.Max(Clock.RealDelta, 1e-4f);
        if (_isDragged)
        {
            _speed += ((_place - _lastPlace) / seconds - _speed) * (1 - MathF.Exp(-seconds / SpeedMemory));
        }
        else if (MathF.Abs(_speed) > 1.2f && _place > 0 && _place < _items.Count - 1)
        {
            _place += _speed * seconds;
            _speed *= MathF.Pow(SpeedKept, seconds);
            Chosen = (int)MathF.Round(_place);
        }
        else
        {
            _speed = 0;
            _place += (Math.Max(0, _chosen) - _place) * Math.Min(1, SnapRate * seconds);
        }
        _lastPlace = _place;
        Arrange();
    }

    void Arrange()
    {
        if (MathF.Abs(_place - _shown) < 0.0005f)
            return;
        _shown = _place;
        for (var i = 0; i < _items.Count; i++)
        {
            var away = i - _place;
            var item = _items[i].Object;
            item.ActiveSelf = MathF.Abs(away) < Horizon;
            if (!item.ActiveSelf)
                continue;
            var (sin, cos) = MathF.SinCos(away * Step * MathF.PI / 180);
            item.At(-Radius * cos, -Radius * sin);
            var near = Math.Max(0, 1 - MathF.Abs(away));
            var size = Smallest + (Largest - Smallest) * near * near * (3 - 2 * near);
            item.Transform.LocalScale = new(size / Largest * Math.Min(1, (Horizon - MathF.Abs(away)) * 3));
            _items[i].Show(near > 0.5f);
        }
        Earlier.Interactive = _place > 0.5f;
        Later.Interactive = _place < _items.Count - 1.5f;
    }

    public void OnDragStart(PointerEvent e)
    {
        _isDragged = true;
        _dragFrom = _place - Along(e.Position - e.Delta);
        _lastPlace = _place;
        _speed = 0;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!_isDragged)
            return;
        var to = _dragFrom + Along(e.Position);
        var end = Math.Clamp(to, 0, Math.Max(0, _items.Count - 1));
        _place = end + (to - end) * 0.35f;
        Chosen = (int)MathF.Round(end);
    }

    public void OnDragEnd(PointerEvent e) => _isDragged = false;

    float Along(Vector2 screen) => Interface.PointOn(Middle.Transform, screen).Y / UnitsPerItem;

    void IPointerScroll.OnPointerScroll(PointerEvent e) => Chosen -= Math.Sign(e.Scroll.Y);

    void IPointerClick.OnPointerClick(PointerEvent e)
    {
        var clicked = _items.FindIndex(item => e.Hit?.Object == item.Face || e.Hit?.Transform.Parent == item.Face.Transform);
        if (clicked < 0 || _isDragged)
            return;
        if (clicked == Chosen)
            Taken?.Invoke(clicked);
        Chosen = clicked;
    }
}
