namespace Kiln;

public enum GesturePhase
{
    Started,
    Updated,
    Ended,
}

public class Gesture
{
    public Vector2 Position { get; set; }
}

public class ContinuousGesture : Gesture
{
    public GesturePhase Phase { get; set; }
    public Vector2 StartPosition { get; set; }

    /// <summary>Since the last frame.</summary>
    public Vector2 Delta { get; set; }
}

public class TapGesture : Gesture;

public class SwipeGesture : Gesture
{
    public Vector2 StartPosition { get; set; }
    public Vector2 Move { get; set; }
}

public class DragGesture : ContinuousGesture;

public class PinchGesture : ContinuousGesture
{
    /// <summary>Change of the distance between the fingers in this frame, in screen units.</summary>
    public float Change { get; set; }
}

public class TwistGesture : ContinuousGesture
{
    /// <summary>Degrees in this frame, to the left as seen on the screen.</summary>
    public float Turn { get; set; }
}

/// <summary>What fingers do, whatever lies below them. Left button = finger, wheel = pinch, right drag = two fingers.</summary>
public static class Gestures
{
    internal sealed class Listeners
    {
        public Action<TapGesture>? Tapped;
        public Action<SwipeGesture>? Swiped;
        public Action<DragGesture>? Dragged, TwoFingerDragged;
        public Action<PinchGesture>? Pinched;
        public Action<TwistGesture>? Twisted;
        public Action<Pointer>? FingerDown, FingerUp;
    }

    static readonly PerRun<Listeners> _listeners = new(() => new Listeners());
    static readonly PerRun<bool> _areSwipesToldEarly = new(() => false);

    /// <summary>
    /// On its way instead of at its end, and at any speed: where something is cut, it has to give way below the finger, and small
    /// hands are slow.
    /// </summary>
    public static bool AreSwipesToldEarly { get => _areSwipesToldEarly.Value; set => _areSwipesToldEarly.Value = value; }

    internal static Listeners All => _listeners.Value;

    public static event Action<TapGesture>? Tapped { add => All.Tapped += value; remove => All.Tapped -= value; }
    public static event Action<SwipeGesture>? Swiped { add => All.Swiped += value; remove => All.Swiped -= value; }
    public static event Action<DragGesture>? Dragged { add => All.Dragged += value; remove => All.Dragged -= value; }
    public static event Action<DragGesture>? TwoFingerDragged
    {
        add =>
        All.TwoFingerDragged += value; remove => All.TwoFingerDragged -= value;
    }
    public static event Action<PinchGesture>? Pinched { add => All.Pinched += value; remove => All.Pinched -= value; }
    public static event Action<TwistGesture>? Twisted { add => All.Twisted += value; remove => All.Twisted -= value; }
    public static event Action<Pointer>? FingerDown { add => All.FingerDown += value; remove => All.FingerDown -= value; }
    public static event Action<Pointer>? FingerUp { add => All.FingerUp += value; remove => All.FingerUp -= value; }
}
