/*
 * Forwards the engine's gesture events to the game's signals while gestures are allowed. Taps,
 * swipes and single finger events are checked once and then told or dropped. Continuous gestures
 * go through a small wrapper for each kind, which remembers whether listeners have heard a
 * beginning and owes them an end. When gestures become forbidden, the next frame or the next event
 * closes whatever is still running.
 */
using SnowTown.Presentation;
using SnowTown.Presentation.Modals;

namespace SnowTown.Kit.Touch;

/// <summary>Tells the game of gestures, as long as nothing lies over the scene and touches are on.</summary>
public sealed class LumoFingerGestureController : GameView
{
    HeardGesture<DragGesture> _drag = null!, _twoFingerDrag = null!;
    HeardGesture<PinchGesture> _pinch = null!;
    HeardGesture<TwistGesture> _twist = null!;
    bool m_EnableGestures = true;

    /// <summary>For who listens while a popup may be open: gestures are told whatever else holds.</summary>
    public bool ForceEnable { get; set; }

    [Inject] public TapGestureSignal tapGestureSignal { get; set; } = null!;
    [Inject] public DragGestureSignal dragGestureSignal { get; set; } = null!;
    [Inject] public PinchGestureSignal pinchGestureSignal { get; set; } = null!;
    [Inject] public SwipeGestureSignal swipeGestureSignal { get; set; } = null!;
    [Inject] public TwoFingerDragGestureSignal twoFingerDragGestureSignal { get; set; } = null!;
    [Inject] public TwistGestureSignal twistGestureSignal { get; set; } = null!;
    [Inject] public DownEventSignal m_DownSingal { get; set; } = null!;
    [Inject] public UpEventSignal m_UpSingal { get; set; } = null!;
    [Inject] public EnableFingerGestureSignal enableGestureController { get; set; } = null!;
    [Inject] public IModalityManager modalityManager { get; set; } = null!;

    /// <summary>
    /// ForceEnable overrules the switch, the modal check and the main controller, but not Enabled.
    /// Without a main controller the comparison with true fails, so gestures are off.
    /// </summary>
    public bool EnableGesture =>
        Enabled && (ForceEnable || m_EnableGestures && !modalityManager.IsModalPresent
            && LumoMainController.Instance?.TouchEnable == true);

    protected override void AddListeners()
    {
        // The wrappers are made before the events are hooked up, since the handlers use them at
        // once.
        base.AddListeners();
        (_drag, _twoFingerDrag) = (new(dragGestureSignal), new(twoFingerDragGestureSignal));
        (_pinch, _twist) = (new(pinchGestureSignal), new(twistGestureSignal));
        Listen(enableGestureController, SwitchGestures);
        Gestures.Tapped += OnTap;
        Gestures.Swiped += OnSwipe;
        Gestures.Dragged += OnDrag;
        Gestures.TwoFingerDragged += OnTwoFingerDrag;
        Gestures.Pinched += OnPinch;
        Gestures.Twisted += OnTwist;
        Gestures.FingerDown += OnDown;
        Gestures.FingerUp += OnUp;
    }

    protected override void RemoveListeners()
    {
        Gestures.Tapped -= OnTap;
        Gestures.Swiped -= OnSwipe;
        Gestures.Dragged -= OnDrag;
        Gestures.TwoFingerDragged -= OnTwoFingerDrag;
        Gestures.Pinched -= OnPinch;
        Gestures.Twisted -= OnTwist;
        Gestures.FingerDown -= OnDown;
        Gestures.FingerUp -= OnUp;
        base.RemoveListeners();
    }

    /// <summary>Whoever has heard a gesture begin hears it end, also when a popup comes in between.</summary>
    protected override void OnFrame()
    {
        // Checked in each frame because a finger that rests sends no event that could reveal the
        // change.
        if (!EnableGesture)
            EndGestures();
    }

    internal void EndGestures()
    {
        _drag.End();
        _twoFingerDrag.End();
        _pinch.End();
        _twist.End();
    }

    void SwitchGestures(bool on) => m_EnableGestures = on;

    void OnDrag(DragGesture gesture) => _drag.Tell(gesture, EnableGesture);
    void OnTwoFingerDrag(DragGesture gesture) => _twoFingerDrag.Tell(gesture, EnableGesture);
    void OnPinch(PinchGesture gesture) => _pinch.Tell(gesture, EnableGesture);
    void OnTwist(TwistGesture gesture) => _twist.Tell(gesture, EnableGesture);

    void OnTap(TapGesture gesture) => Tell(tapGestureSignal, gesture);
    void OnSwipe(SwipeGesture gesture) => Tell(swipeGestureSignal, gesture);
    void OnDown(Pointer finger) => Tell(m_DownSingal, finger);
    void OnUp(Pointer finger) => Tell(m_UpSingal, finger);

    /// <summary>
    /// For events without a phase: one that comes while gestures are off is lost and isn't told
    /// later.
    /// </summary>
    void Tell<T>(Signal<T> signal, T what)
    {
        if (EnableGesture)
            signal.Dispatch(what);
    }
}

/// <summary>One continuous gesture as the game hears it: with a beginning and an end, or not at all.</summary>
sealed class HeardGesture<T>(Signal<T> signal) where T : ContinuousGesture, new()
{
    /// <summary>
    /// The last gesture told, or null when listeners have no open beginning.
    /// </summary>
    T? _running;

    public void Tell(T gesture, bool isHeard)
    {
        if (!isHeard)
        {
            End();
            return;
        }
        // Joins no gesture midway. If a popup cuts a drag short and closes while the finger still
        // moves, the remaining updates and the real end are dropped here, and the next start is
        // heard again.
        if (_running == null && gesture.Phase != GesturePhase.Started)
            return;
        // Set before the dispatch: if a listener to the end causes End to be called, nothing is
        // running any more and no second end goes out.
        _running = gesture.Phase == GesturePhase.Ended ? null : gesture;
        signal.Dispatch(gesture);
    }

    public void End()
    {
        if (_running is not { } cut)
            return;
        // Cleared first for the same reason, as listeners may call back. The end that is made up
        // carries the last known place, so listeners can finish where the finger was.
        _running = null;
        signal.Dispatch(new T { Phase = GesturePhase.Ended, StartPosition = cut.StartPosition, Position = cut.Position });
    }
}
