/*
 * Lets a scene subscribe to kinds of gestures, with several listeners for each, and filters what
 * reaches them. Enabling a kind for the first time adds a handler to its signal and an entry to
 * the ranks; the handler passes the gesture to the ranks, which ask here whether it lies over the
 * interface, weigh it against its rivals and call the entry's listeners. Priorities can be set
 * only between kinds already enabled. Removing the last listener undoes the subscription. Kinds
 * that need several fingers share one request for them, held from the first such kind to the last.
 */
using SnowTown.Presentation;

namespace SnowTown.Kit.Touch;

/// <summary>
/// Gestures for a scene: only those that it wants, none that begin on a button, and of rivals the one that it prefers.
/// <code>
/// control.EnableGesture&lt;DragGesture&gt;(LumoGestureType.Drag, Turn);
/// control.EnableGesture&lt;SwipeGesture&gt;(LumoGestureType.Swipe, Jump);
/// control.SetGesturePriorities(LumoGestureType.Swipe, [LumoGestureType.Drag]);
/// </code>
/// </summary>
public sealed class LumoTouchPriorityControl : GameView
{
    /// <summary>
    /// One bit for each layer; 4 is 1 &lt;&lt; 2, so widgets on layer 2 don't count.
    /// </summary>
    const uint AllLayersButUntouchable = ~4u;

    readonly GestureRanks _ranks;
    readonly Dictionary<LumoGestureType, uint> _ignoreTouchUILayerMasks = [];
    /// <summary>
    /// The enabled kinds that need several fingers; empty means that no request for them is open.
    /// </summary>
    LumoGestureType _registeredMultiTouchGestureTypeFlags;
    /// <summary>
    /// Bits of the layers that had a widget under the first finger when it went down.
    /// </summary>
    uint _layersBelowFinger;

    /// <summary>
    /// Made in the constructor because a field initializer can't refer to a method of the instance.
    /// </summary>
    public LumoTouchPriorityControl() => _ranks = new(ShouldIgnoreGesture);

    /// <summary>Switches more than one finger on while a gesture needs it.</summary>
    public bool IsOriginMultiTouchRecorded { get; set; } = true;

    [Inject] public TapGestureSignal TapGestureSignal { get; set; } = null!;
    [Inject] public DragGestureSignal DragGestureSignal { get; set; } = null!;
    [Inject] public SwipeGestureSignal SwipeGestureSignal { get; set; } = null!;
    [Inject] public PinchGestureSignal PinchGestureSignal { get; set; } = null!;
    [Inject] public TwoFingerDragGestureSignal TwoFingerDragGestureSignal { get; set; } = null!;
    [Inject] public TwistGestureSignal TwistGestureSignal { get; set; } = null!;
    [Inject] public DownEventSignal DownEventSignal { get; set; } = null!;
    [Inject] public UpEventSignal UpEventSignal { get; set; } = null!;

    /// <summary>
    /// Name a single kind, with the class that its signal carries: gestures of another class are
    /// passed over without a message.
    /// </summary>
    public void EnableGesture<T>(LumoGestureType gestureType, Action<T>? onGesture) where T : Gesture, new() =>
        Enable(gestureType, onGesture, static type => new LumoTouchPriorityGestureConfigData<T>(type));

    /// <summary>
    /// For events that carry no Gesture, such as a Pointer; their entry has no end to tell when it
    /// is cancelled.
    /// </summary>
    public void EnabledFingerEvent<T>(LumoGestureType gestureType, Action<T>? onGesture) =>
        Enable(gestureType, onGesture, static type => new LumoTouchPriorityFingerEventConfigData<T>(type));

    /// <summary>
    /// Needs the same T and an equal delegate as when it was enabled; a fresh lambda wouldn't
    /// match, and the listener would stay.
    /// </summary>
    public void DisableGesture<T>(LumoGestureType gestureType, Action<T>? onGesture) where T : Gesture, new() =>
        Disable<T, LumoTouchPriorityGestureConfigData<T>>(gestureType, onGesture);

    public void DisableFingerEvent<T>(LumoGestureType gestureType, Action<T>? onGesture) =>
        Disable<T, LumoTouchPriorityFingerEventConfigData<T>>(gestureType, onGesture);

    /// <summary>Enable all of them first.</summary>
    public void SetGesturePriorities(LumoGestureType gestureType, LumoGestureType[] lowPriorityGestureTypes) =>
        _ranks.SetPriorities(gestureType, lowPriorityGestureTypes);

    /// <summary>Widgets on these layers keep the gesture from the scene; without a word from here all do.</summary>
    public void SetIgnoreTouchUILayers(LumoGestureType gestureType, uint layers) =>
        _ignoreTouchUILayerMasks[gestureType] = layers;

    public bool IsGestureProcessing(LumoGestureType gestureType) => _ranks.IsProcessing(gestureType);
    public void EndGestureProcess(LumoGestureType gestureType) => _ranks.EndProcess(gestureType);
    public void StartGestureActiving(LumoGestureType gestureType) => _ranks.StartActive(gestureType);
    public void EndGestureActiving(LumoGestureType gestureType) => _ranks.EndActive(gestureType);

    public static bool PointOverGui(Vector2 position, uint layers = AllLayersButUntouchable) =>
        RaycastGui(position, layers).Count > 0;
    public static IReadOnlyList<Widget> RaycastGui(Vector2 position, uint layers = AllLayersButUntouchable) =>
        Interface.Hits(position, layers);

    protected override void AddListeners()
    {
        base.AddListeners();
        // Hooked to the engine's event and not to DownEventSignal, which is silent while gestures
        // are off; the record of what lies below stays current that way.
        Gestures.FingerDown += LookBelow;
    }

    protected override void RemoveListeners()
    {
        Gestures.FingerDown -= LookBelow;
        // Leaves the entries in the ranks, so the keys don't change during the loop. It also gives
        // back the request for several fingers through UnregisterMultiTouch.
        foreach (var type in _ranks.Wanted.Keys)
            UnListenGesture(type);
        base.RemoveListeners();
    }

    /// <summary>
    /// What one finger does belongs to what lay below it when it was put down: the button may have gone with its click, or
    /// follow the finger.
    /// </summary>
    bool ShouldIgnoreGesture(LumoGestureType type, Vector2 position)
    {
        // A kind without a mask of its own is kept back by widgets on all layers but layer 2.
        var layers = _ignoreTouchUILayerMasks.GetValueOrDefault(type, AllLayersButUntouchable);
        // Tap, drag and swipe are judged by the record from the first touch, whatever the given
        // position. Gestures of two fingers and finger events are judged by what lies at the
        // position now.
        return (type & LumoGestureType.All_SingleTouch) != 0
            ? (_layersBelowFinger & layers) != 0
            : PointOverGui(position, layers);
    }

    void LookBelow(Pointer finger)
    {
        // With more than one finger down this isn't the first, and the record of the first must
        // stay: a second finger on a button mustn't change how the running drag is judged.
        if (Pointers.All.Count(static other => other.Phase != PointerPhase.Up) > 1)
            return;
        _layersBelowFinger = 0;
        // Collects the layers of all widgets hit, not just the topmost: hits on layers 0 and 5
        // give 1 + 32 = 33.
        foreach (var widget in RaycastGui(finger.Position))
            _layersBelowFinger |= 1u << widget.Object.Layer;
    }

    void Enable<T, TConfig>(LumoGestureType type, Action<T>? onGesture, Func<LumoGestureType, TConfig> create)
        where TConfig : LumoTouchPriorityConfigData<T>
    {
        if (onGesture == null)
            return;
        if (!_ranks.Wanted.TryGetValue(type, out var wanted))
        {
            // Only the first listener subscribes to the signal; later ones join the same entry, so
            // one gesture passes the ranks once however many listen.
            ListenGesture(type);
            _ranks.Wanted.Add(type, wanted = create(type));
        }
        // The first listener fixes the type of the entry. One with another T, or a finger event
        // where a gesture was enabled, is refused with an error and the entry stays as it was.
        if (wanted is TConfig config)
            config.OnGesture += onGesture;
        else
            Log.Error($"{GetType().Name}->GetOrAddGestureConfigData: can NOT convert gesture [{type}] to type [{typeof(TConfig).Name}].");
    }

    void Disable<T, TConfig>(LumoGestureType type, Action<T>? onGesture) where TConfig : LumoTouchPriorityConfigData<T>
    {
        if (onGesture == null || _ranks.Wanted.GetValueOrDefault(type) is not TConfig config)
            return;
        config.OnGesture -= onGesture;
        // Others still listen, so the signal and the rank are kept.
        if (config.OnGesture != null)
            return;
        UnListenGesture(type);
        // Drops the entry with its list of lower kinds, and clears its running state. Whoever
        // enables the kind again has to set its priorities again.
        _ranks.Forget(type);
    }

    void ListenGesture(LumoGestureType type)
    {
        // Matches single kinds; a combination such as All_SingleTouch falls to the default and is
        // reported as an error.
        switch (type)
        {
            case LumoGestureType.Tap: TapGestureSignal.Add(OnTap); break;
            case LumoGestureType.Drag: DragGestureSignal.Add(OnDrag); break;
            case LumoGestureType.Swipe: SwipeGestureSignal.Add(OnSwipe); break;
            case LumoGestureType.Pinch: PinchGestureSignal.Add(OnPinch); break;
            case LumoGestureType.TwoFingerDrag: TwoFingerDragGestureSignal.Add(OnTwoFingerDrag); break;
            case LumoGestureType.Twist: TwistGestureSignal.Add(OnTwist); break;
            case LumoGestureType.FingerDown: DownEventSignal.Add(OnFingerDown); break;
            case LumoGestureType.FingerUp: UpEventSignal.Add(OnFingerUp); break;
            default: Log.Error($"{GetType().Name}->ListenGesture: gesture [{type}] NOT be supported now."); break;
        }
        RegisterMultiTouch(type);
    }

    /// <summary>
    /// The mirror of ListenGesture: a new kind needs its case in both, or its handler would stay on
    /// the signal.
    /// </summary>
    void UnListenGesture(LumoGestureType type)
    {
        switch (type)
        {
            case LumoGestureType.Tap: TapGestureSignal.Remove(OnTap); break;
            case LumoGestureType.Drag: DragGestureSignal.Remove(OnDrag); break;
            case LumoGestureType.Swipe: SwipeGestureSignal.Remove(OnSwipe); break;
            case LumoGestureType.Pinch: PinchGestureSignal.Remove(OnPinch); break;
            case LumoGestureType.TwoFingerDrag: TwoFingerDragGestureSignal.Remove(OnTwoFingerDrag); break;
            case LumoGestureType.Twist: TwistGestureSignal.Remove(OnTwist); break;
            case LumoGestureType.FingerDown: DownEventSignal.Remove(OnFingerDown); break;
            case LumoGestureType.FingerUp: UpEventSignal.Remove(OnFingerUp); break;
            default: Log.Error($"{GetType().Name}->UnListenGesture: gesture [{type}] NOT be supported now."); break;
        }
        UnregisterMultiTouch(type);
    }

    /// <summary>
    /// These four are over when they are told, so the ranks start and end them in one call. The
    /// four below go by phase, and their place is checked at the start alone.
    /// </summary>
    void OnTap(TapGesture gesture) => _ranks.Take(LumoGestureType.Tap, gesture.Position, gesture);
    void OnSwipe(SwipeGesture gesture) => _ranks.Take(LumoGestureType.Swipe, gesture.Position, gesture);
    void OnFingerDown(Pointer finger) => _ranks.Take(LumoGestureType.FingerDown, finger.Position, finger);
    void OnFingerUp(Pointer finger) => _ranks.Take(LumoGestureType.FingerUp, finger.Position, finger);
    void OnDrag(DragGesture gesture) => _ranks.Take(LumoGestureType.Drag, gesture);
    void OnPinch(PinchGesture gesture) => _ranks.Take(LumoGestureType.Pinch, gesture);
    void OnTwoFingerDrag(DragGesture gesture) => _ranks.Take(LumoGestureType.TwoFingerDrag, gesture);
    void OnTwist(TwistGesture gesture) => _ranks.Take(LumoGestureType.Twist, gesture);

    void RegisterMultiTouch(LumoGestureType type)
    {
        if ((type & LumoGestureType.All_MultiTouch) == 0 || (type & _registeredMultiTouchGestureTypeFlags) != 0)
            return;
        // Asks once for all kinds: Pinch makes the flags 256, and Twist then 1280 without a second
        // request. Removing Pinch leaves 1024, and the request ends when Twist goes too.
        if (_registeredMultiTouchGestureTypeFlags == 0 && IsOriginMultiTouchRecorded)
            ManyFingers.Begin();
        _registeredMultiTouchGestureTypeFlags |= type;
    }

    void UnregisterMultiTouch(LumoGestureType type)
    {
        // Kinds of one finger, and those already given back, stop here, so that the request isn't
        // ended twice.
        if ((type & _registeredMultiTouchGestureTypeFlags) == 0)
            return;
        _registeredMultiTouchGestureTypeFlags &= ~type;
        // The property must have the same value here as at the beginning, or Begin and End don't
        // pair up.
        if (_registeredMultiTouchGestureTypeFlags == 0 && IsOriginMultiTouchRecorded)
            ManyFingers.End();
    }
}

/// <summary>Who listens to one kind of gesture.</summary>
public abstract class LumoTouchPriorityConfigData<T>(LumoGestureType type) : LumoTouchPriorityConfigData(type)
{
    /// <summary>
    /// Null when the last listener has been taken away, which is how Disable knows that the kind
    /// can go.
    /// </summary>
    public Action<T>? OnGesture { get; set; }

    public override void ProcessGesture(object gesture)
    {
        if (gesture is T known)
            OnGesture?.Invoke(known);
    }
}

public sealed class LumoTouchPriorityGestureConfigData<T>(LumoGestureType type) : LumoTouchPriorityConfigData<T>(type)
    where T : Gesture, new()
{
    /// <summary>
    /// Tells the listeners of a continuous gesture that it has ended when a rival takes over. Only
    /// the phase is set, so the positions in it mean nothing.
    /// </summary>
    public override void CancelGestureProcess()
    {
        if (new T() is not ContinuousGesture end)
            return;
        end.Phase = GesturePhase.Ended;
        ProcessGesture(end);
    }
}

public sealed class LumoTouchPriorityFingerEventConfigData<T>(LumoGestureType type) : LumoTouchPriorityConfigData<T>(type);
