namespace Kiln;

/// <summary>
/// Moves its content, a child object, below a window that cuts it off. The content follows the finger, glides on when let go,
/// gives way like rubber beyond its ends and comes back.
/// </summary>
public class ScrollView : SceneComponent, ICutsOff, IHoldable, IDragStart, IDrag, IDragEnd, IPointerScroll
{
    const float SpeedKept = 0.135f;      // share left after a second of gliding
    const float SpeedMemory = 0.05f;     // seconds over which the finger's speed is averaged
    const float Softness = 0.55f;        // how willingly it gives way beyond the end
    const float ReturnRate = 20;         // of the spring that brings it back, a second
    const float WheelRate = 16, WheelStep = 96;
    const float SlowestSpeed = 6, QuickSpeed = 250;
    const float ShadowRoom = 24;

    bool _isDragged;
    Vector2 _pointerStart, _contentStart, _wheelRest, _lastCorner, _lastTold;

    public Area? Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>0 to 1 each way, from the left and from below, and beyond while pulled over the end.</summary>
    public Vector2 Place
    {
        get
        {
            var (corner, room) = (Corner, Room);
            return new(room.X < 0 ? corner.X / room.X : 0, room.Y < 0 ? corner.Y / room.Y : 1);
        }
        set
        {
            Stop();
            Corner = Vector2.Min(Room, Vector2.Zero) * value + new Vector2(0, Math.Max(0, Room.Y));
        }
    }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Glides on when let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>Units over which items fade at an edge beyond which there are more.</summary>
    public float SoftEdge { get; set; }

    /// <summary>With the new <see cref="Place"/>, once a frame while it moves.</summary>
    public event Action<Vector2>? Moved;

    public void Stop() => Velocity = _wheelRest = default;

    protected override void OnStart() => _lastTold = _lastCorner = Corner;

    protected override void OnFrame()
    {
        if (Content == null)
            return;
        var seconds = Math.Max(Clock.RealDelta, 1e-4f);
        if (_isDragged)
            Velocity = Vector2.Lerp(Velocity, (Corner - _lastCorner) / seconds, 1 - MathF.Exp(-seconds / SpeedMemory));
        else
            Corner = new(Glide(0, seconds), Glide(1, seconds));
        _lastCorner = Corner;
        if (_lastCorner == _lastTold)
            return;
        _lastTold = _lastCorner;
        Moved?.Invoke(Place);
    }

    public void OnDragStart(PointerEvent e)
    {
        _isDragged = true;
        _pointerStart = Interface.PointOn(Transform, e.Position - e.Delta);
        var corner = Corner;
        _contentStart = new(Tighten(corner.X, 0), Tighten(corner.Y, 1));
        _lastCorner = corner;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!_isDragged)
            return;
        var to = _contentStart + Interface.PointOn(Transform, e.Position) - _pointerStart;
        Corner = new(GiveWay(to.X, 0), GiveWay(to.Y, 1));
    }

    public void OnDragEnd(PointerEvent e)
    {
        _isDragged = false;
        if (!Inertia)
            Velocity = default;
    }

    public void OnPointerScroll(PointerEvent e)
    {
        var step = new Vector2(e.Scroll.X, -e.Scroll.Y);
        if (Horizontal && !Vertical)
            step = new(e.Scroll.X != 0 ? -e.Scroll.X : e.Scroll.Y, 0);
        Velocity = default;
        _wheelRest += step * WheelStep;
    }

    /// <summary>Items may throw their shadows beyond the edges that they don't scroll over.</summary>
    Rect ICutsOff.Window
    {
        get
        {
            var (area, more) = (Object.Area.Rect, new Vector2(Horizontal ? 0 : ShadowRoom, Vertical ? 0 : ShadowRoom));
            return new(area.X - more.X, area.Y - more.Y, area.Width + 2 * more.X, area.Height + 2 * more.Y);
        }
    }

    /// <summary>The more is hidden, the softer; a little always, for the shadows of the first and the last items.</summary>
    Vector4 ICutsOff.Soft
    {
        get
        {
            var (before, after) = (-Corner, Corner - Room);
            return new(Soft(Horizontal, before.X), Soft(Vertical, before.Y), Soft(Horizontal, after.X), Soft(Vertical, after.Y));

            float Soft(bool scrolls, float hidden) => scrolls ? Math.Clamp(hidden, SoftEdge / 3, SoftEdge) : 0;
        }
    }

    /// <summary>A finger laid on a gliding list holds it.</summary>
    bool IHoldable.Hold()
    {
        var wasQuick = Velocity.Length() > QuickSpeed;
        Stop();
        return wasQuick;
    }

    protected override void OnDisabled()
    {
        _isDragged = false;
        Stop();
    }

    /// <summary>The content's lower left corner, seen from the window's.</summary>
    Vector2 Corner
    {
        get
        {
            if (Content == null)
                return default;
            var place = Content.Transform.LocalPosition;
            return new Vector2(place.X, place.Y) + Content.Rect.Min * ContentScale - Object.Area.Rect.Min;
        }
        set
        {
            if (Content == null)
                return;
            var by = value - Corner;
            by = new(Horizontal ? by.X : 0, Vertical ? by.Y : 0);
            if (by != default)
                Content.Transform.LocalPosition += new Vector3(by, 0);
        }
    }

    Vector2 ContentScale => new(Content!.Transform.LocalScale.X, Content.Transform.LocalScale.Y);

    /// <summary>What the window has more than the content; below zero there is something to scroll.</summary>
    Vector2 Room => Content == null ? default : Object.Area.Size - Content.Size * ContentScale;

    /// <summary>Between which places the corner rests. Content that is too small lies at the left and at the top.</summary>
    (float From, float To) Range(int axis) => axis == 0 ? (Math.Min(0, Room.X), 0) : (Room.Y, Math.Max(0, Room.Y));

    float Glide(int axis, float seconds)
    {
        var at = Corner[axis];
        var (from, to) = Range(axis);
        var wheel = _wheelRest[axis] * (1 - MathF.Exp(-WheelRate * seconds));
        var speed = Velocity[axis];
        if (wheel != 0)
            at = Math.Clamp(at + wheel, Math.Min(at, from), Math.Max(at, to));
        var end = Math.Clamp(at, from, to);
        if (at != end)
        {
            // A spring without swing: it takes up the speed with which the content arrived.
            var (over, pull) = (at - end, speed + ReturnRate * (at - end));
            var left = MathF.Exp(-ReturnRate * seconds);
            at = end + (over + pull * seconds) * left;
            speed = (speed - ReturnRate * pull * seconds) * left;
            if (MathF.Abs(at - end) < 0.3f && MathF.Abs(speed) < SlowestSpeed)
                (at, speed) = (end, 0);
        }
        else
        {
            at += speed * seconds;
            speed = MathF.Abs(speed) < SlowestSpeed ? 0 : speed * MathF.Pow(SpeedKept, seconds);
        }
        Velocity = axis == 0 ? new(speed, Velocity.Y) : new(Velocity.X, speed);
        var rest = MathF.Abs(_wheelRest[axis] - wheel) < 0.3f ? 0 : _wheelRest[axis] - wheel;
        _wheelRest = axis == 0 ? new(rest, _wheelRest.Y) : new(_wheelRest.X, rest);
        return at;
    }

    /// <summary>Beyond the end the finger moves it less and less.</summary>
    float GiveWay(float to, int axis)
    {
        var (from, until) = Range(axis);
        var end = Math.Clamp(to, from, until);
        var (over, size) = (MathF.Abs(to - end), Math.Max(1, Object.Area.Size[axis]));
        return end + MathF.Sign(to - end) * size * (1 - 1 / (over * Softness / size + 1));
    }

    /// <summary>Where the finger would be for this place: the inverse of <see cref="GiveWay"/>.</summary>
    float Tighten(float at, int axis)
    {
        var (from, until) = Range(axis);
        var end = Math.Clamp(at, from, until);
        var (over, size) = (MathF.Abs(at - end), Math.Max(1, Object.Area.Size[axis]));
        return end + MathF.Sign(at - end) * size / Softness * (1 / (1 - Math.Min(0.95f, over / size)) - 1);
    }
}

/// <summary>Something that moves by itself and stops when a finger is laid on it or its items.</summary>
interface IHoldable
{
    /// <summary>Whether it moved too quickly for the finger to mean an item.</summary>
    bool Hold();
}
