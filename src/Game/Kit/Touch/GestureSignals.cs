namespace SnowTown.Kit.Touch;

// What fingers do anywhere on the screen, also over buttons. Continuous gestures tell every phase.

public sealed class TapGestureSignal : Signal<TapGesture>;
public sealed class SwipeGestureSignal : Signal<SwipeGesture>;
public sealed class DragGestureSignal : Signal<DragGesture>;
public sealed class TwoFingerDragGestureSignal : Signal<DragGesture>;
public sealed class PinchGestureSignal : Signal<PinchGesture>;
public sealed class TwistGestureSignal : Signal<TwistGesture>;
public sealed class DownEventSignal : Signal<Pointer>;
public sealed class UpEventSignal : Signal<Pointer>;

public sealed class EnableFingerGestureSignal : Signal<bool>;   // whether any of them is told
