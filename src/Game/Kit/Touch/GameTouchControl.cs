/*
 * Passes taps, drags and pinches from the injected signals to one listener for each kind. Enabling
 * a kind subscribes to its signal and enters the listener in the ranks; from then on a gesture
 * goes from the signal through the ranks, which may refuse it in favour of a rival, to the
 * listener. Priorities between two kinds take effect if both were enabled before. Registering the
 * view begins the use of several fingers, and unregistering ends it and drops the subscriptions,
 * so the two must stay paired.
 */
using SnowTown.Presentation;

namespace SnowTown.Kit.Touch;

/// <summary>
/// Tap, drag and pinch for one view, also where a button lies. It lives on the view's object and lets several fingers in for
/// as long as it is there.
/// </summary>
public sealed class GameTouchControl : GameView
{
    /// <summary>
    /// Ignores no position, which is why gestures over buttons get through here.
    /// </summary>
    readonly GestureRanks _ranks = new(static (_, _) => false);

    [Inject] public TapGestureSignal tapGestureSignal { get; set; } = null!;
    [Inject] public DragGestureSignal dragGestureSignal { get; set; } = null!;
    [Inject] public PinchGestureSignal pinchGestureSignal { get; set; } = null!;

    /// <summary>The one on an object, added when it is missing.</summary>
    public static GameTouchControl On(SceneObject o) => o.Get<GameTouchControl>() ?? o.Add<GameTouchControl>();

    /// <summary>One listener for each kind: the first one stays.</summary>
    public void EnabledGesture<T>(LumoGestureType gestureType, Action<T?> onGesture) where T : Gesture, new()
    {
        // Returning before Listen also keeps the handler from being added to the signal twice.
        if (_ranks.Wanted.ContainsKey(gestureType))
            return;
        Listen(gestureType);
        _ranks.Wanted.Add(gestureType, new GameTouchGestureConfigData<T>(gestureType, onGesture));
    }

    public void AddGesturePrioritySettings(LumoGestureType gestureType, LumoGestureType[] lowPriorityGestureTypes) =>
        _ranks.SetPriorities(gestureType, lowPriorityGestureTypes);

    public bool IsGestureEnabled(LumoGestureType gestureType) => _ranks.Wanted.ContainsKey(gestureType);
    public bool IsGestureProcessing(LumoGestureType gestureType) => _ranks.IsProcessing(gestureType);
    public void EndGestureProcess(LumoGestureType gestureType) => _ranks.EndProcess(gestureType);
    public void StartGestureActiving(LumoGestureType gestureType) => _ranks.StartActive(gestureType);
    public void EndGestureActiving(LumoGestureType gestureType) => _ranks.EndActive(gestureType);
    public void CancelGestureProcess(LumoGestureType gestureType) => _ranks.Cancel(gestureType);

    protected override void OnRegister()
    {
        base.OnRegister();
        ManyFingers.Begin();
    }

    protected override void OnUnRegister()
    {
        ManyFingers.End();
        tapGestureSignal.Remove(OnTap);
        dragGestureSignal.Remove(OnDrag);
        pinchGestureSignal.Remove(OnPinch);
        base.OnUnRegister();
    }

    void Listen(LumoGestureType type)
    {
        // Compares the whole value, so the caller has to name a single kind; a combination of
        // flags subscribes to nothing.
        if (type == LumoGestureType.Tap)
            tapGestureSignal.Add(OnTap);
        else if (type == LumoGestureType.Drag)
            dragGestureSignal.Add(OnDrag);
        else if (type == LumoGestureType.Pinch)
            pinchGestureSignal.Add(OnPinch);
    }

    void OnTap(TapGesture gesture) => _ranks.Take(LumoGestureType.Tap, gesture.Position, gesture);
    void OnDrag(DragGesture gesture) => _ranks.Take(LumoGestureType.Drag, gesture);
    void OnPinch(PinchGesture gesture) => _ranks.Take(LumoGestureType.Pinch, gesture);
}

public sealed class GameTouchGestureConfigData<T>(LumoGestureType type, Action<T?> onGesture) : LumoTouchPriorityConfigData(type)
    where T : Gesture, new()
{
    /// <summary>Null for a gesture of another class than the listener expects.</summary>
    public override void ProcessGesture(object gesture) => onGesture(gesture as T);

    /// <summary>
    /// Goes straight to the listener, because the ranks have already taken the kind off the
    /// processing ones. A tap isn't continuous and has nothing to end. The made-up gesture gets its
    /// phase set and no position, so a listener shouldn't read a place from it.
    /// </summary>
    public override void CancelGestureProcess()
    {
        if (new T() is not ContinuousGesture end)
            return;
        end.Phase = GesturePhase.Ended;
        ProcessGesture(end);
    }
}
