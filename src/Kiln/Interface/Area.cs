namespace Kiln;

/// <summary>
/// The rectangle of an object on a canvas, held by anchors (shares of the parent's rectangle).
/// The transform keeps the place, the area moves it when the parent's rectangle changes.
/// </summary>
public class Area
{
    readonly SceneObject _object;
    Vector2 _anchorMin = new(0.5f), _anchorMax = new(0.5f), _pivot = new(0.5f), _sizeDelta = new(100);
    Vector2 _size;

    /// <summary>What the children know of the rectangle.</summary>
    Rect _told;

    /// <summary>The anchored point in the parent's space, as last told to the transform.</summary>
    Vector2 _reference;

    internal Area(SceneObject owner)
    {
        _object = owner;
        Follow();
    }

    public SceneObject Object => _object;
    internal Transform Transform => _object.Transform;

    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }

    /// <summary>The point of the rectangle that <see cref="Position"/> places and about which it turns and grows.</summary>
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }

    /// <summary>What the rectangle has more than the space between its anchors.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Set(ref _sizeDelta, value); }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => Position2 - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => Position2 + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>Of the pivot, from the anchors.</summary>
    public Vector3 Position
    {
        get => _object.Transform.LocalPosition - new Vector3(_reference, 0);
        set => _object.Transform.LocalPosition = value + new Vector3(_reference, 0);
    }

    /// <summary>About the pivot; right at once after any change.</summary>
    public Rect Rect => new(-_pivot.X * _size.X, -_pivot.Y * _size.Y, _size.X, _size.Y);

    public Vector2 Size => _size;

    public void SetSize(float width, float height) => SizeDelta = new Vector2(width, height) - (_size - _sizeDelta);

    /// <summary>Held at one point of the parent: (0, 0) its lower left corner, (1, 1) its upper right one.</summary>
    public void Place(Vector2 anchor, Vector2 position, Vector2 size)
    {
        (_anchorMin, _anchorMax, _sizeDelta) = (anchor, anchor, size);
        Follow();
        Position = new Vector3(position, 0);
    }

    /// <summary>As large as the parent, less the margins.</summary>
    public void Stretch(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        (_anchorMin, _anchorMax) = (Vector2.Zero, Vector2.One);
        SetOffsets(new(left, bottom), new(-right, -top));
    }

    Vector2 Position2 => new(Position.X, Position.Y);

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Follow();
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        _sizeDelta = max - min;
        Follow();
        Position = new Vector3(min + _sizeDelta * _pivot, Position.Z);
    }

    internal void ParentChanged(Keep keep)
    {
        if (keep == Keep.Local) Follow();
        else KeepPlace();
    }

    /// <summary>Takes over the parent's rectangle: the place relative to the anchors stays, children follow in turn.</summary>
    void Follow()
    {
        var position = Position;
        Measure();
        Position = position;
    }

    void KeepPlace() => Measure();

    void Measure()
    {
        var parent = _object.Transform.Parent?.Object is { HasArea: true } above ? above.Area.Rect : default;
        _reference = parent.Min + parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);
        _size = (_anchorMax - _anchorMin) * parent.Size + _sizeDelta;
        if (Rect == _told)
            return;
        _told = Rect;
        TellChildren();
    }

    void TellChildren()
    {
        var children = _object.Transform.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Object.HasArea) children[i].Object.Area.Follow();
    }
}
