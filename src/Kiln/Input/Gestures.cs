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
    /// <summary>Degrees in this frame.</summary>
    public float Turn { get; set; }
}

/// <summary>What fingers do, whatever lies below them. Left button = finger, wheel = pinch, right drag = two fingers.</summary>
public static class Gestures
{
    public static event Action<TapGesture>? Tapped { add { } remove { } }
    public static event Action<SwipeGesture>? Swiped { add { } remove { } }
    public static event Action<DragGesture>? Dragged { add { } remove { } }
    public static event Action<DragGesture>? TwoFingerDragged { add { } remove { } }
    public static event Action<PinchGesture>? Pinched { add { } remove { } }
    public static event Action<TwistGesture>? Twisted { add { } remove { } }
    public static event Action<Pointer>? FingerDown { add { } remove { } }
    public static event Action<Pointer>? FingerUp { add { } remove { } }
}
