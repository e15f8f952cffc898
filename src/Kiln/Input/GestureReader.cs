/*
 * Turns the pointers of each frame into taps, swipes, drags, pinches and twists, and tells the
 * listeners in Gestures. GestureReader.Step first collects the fingers that are down, then
 * compares them with those of the last frame: the same fingers carry their gestures on, a change
 * ends them and begins anew. The right button and the wheel come after and feed the same
 * two-finger courses. Each GestureCourse holds one running gesture and tells its start, updates
 * and end; what must last between frames lies in State.
 */
namespace Kiln;

/// <summary>One continuous gesture from its start to its end.</summary>
sealed class GestureCourse<T>(Func<Gestures.Listeners, Action<T>?> listeners) where T : ContinuousGesture, new()
{
    /// <summary>
    /// One object serves from start to end, so a listener that keeps it sees it change.
    /// </summary>
    T? _gesture;

    public bool IsRunning => _gesture != null;

    public T Start(Vector2 from)
    {
        _gesture = new T { StartPosition = from, Position = from };
        Tell(GesturePhase.Started, from, default);
        return _gesture;
    }

    /// <summary>The gesture with the movement set; the caller adds what is special and calls <see cref="Tell()"/>.</summary>
    public T Move(Vector2 to, Vector2 delta)
    {
        // Only valid between Start and End; without a running gesture this fails.
        var gesture = _gesture!;
        (gesture.Phase, gesture.Position, gesture.Delta) = (GesturePhase.Updated, to, delta);
        return gesture;
    }

    /// <summary>
    /// The listeners are looked up at each call, so one that joins midway hears the rest.
    /// </summary>
    public void Tell() => listeners(Gestures.All)?.Invoke(_gesture!);

    public void End()
    {
        if (_gesture == null)
            return;
        // Told before the field is cleared, so IsRunning is still true while listeners hear of the
        // end. The last position stays; the delta is zero.
        Tell(GesturePhase.Ended, _gesture.Position, default);
        _gesture = null;
    }

    void Tell(GesturePhase phase, Vector2 position, Vector2 delta)
    {
        (_gesture!.Phase, _gesture.Position, _gesture.Delta) = (phase, position, delta);
        Tell();
    }
}

/// <summary>Recognises gestures from the pointers of each frame.</summary>
static class GestureReader
{
    /// <summary>
    /// Times in seconds, reaches in screen units. A movement between the two reaches is neither tap
    /// nor swipe.
    /// </summary>
    const float TapSeconds = 0.3f, TapReach = 10, SwipeSeconds = 0.4f, SwipeReach = 70;
    const float TwistFrom = 4;   // degrees
    /// <summary>
    /// Screen units of pinch per notch, seconds without a notch that end a wheel pinch, and degrees
    /// of twist per screen unit.
    /// </summary>
    const float PinchPerNotch = 40, WheelPause = 0.2f, TwistPerUnit = 0.4f;

    sealed class State
    {
        public readonly GestureCourse<DragGesture> Drag = new(static all => all.Dragged),
            TwoDrag = new(static all => all.TwoFingerDragged);
        public readonly GestureCourse<PinchGesture> Pinch = new(static all => all.Pinched);
        public readonly GestureCourse<TwistGesture> Twist = new(static all => all.Twisted);
        public readonly List<PointerTrack> Fingers = [];
        /// <summary>
        /// Count and First are from the last frame; ReadFingers compares them with the new ones to
        /// notice a change.
        /// </summary>
        public int Count;
        public PointerTrack? First;
        public bool MayTap, MaySwipe;
        public float PressTime, WheelTime;
        /// <summary>
        /// Start is measured against for the thresholds, Last for the change in each frame.
        /// </summary>
        public Pair Start, Last;
    }

    /// <summary>Two fingers: their middle, distance and direction.</summary>
    readonly record struct Pair(Vector2 Middle, float Distance, float Degrees)
    {
        public static Pair Of(PointerTrack a, PointerTrack b)
        {
            var between = b.Position - a.Position;
            return new((a.Position + b.Position) / 2, between.Length(), MathF.Atan2(between.Y, between.X) * 180 / MathF.PI);
        }
    }

    static readonly PerRun<State> _state = new(() => new State());

    public static void Step()
    {
        // TellFingers must come first: it refills the list that ReadFingers reads.
        var state = _state.Value;
        TellFingers(state);
        ReadFingers(state);
        ReadRightButton(state);
        ReadWheel(state);
    }

    static void TellFingers(State state)
    {
        // Ids from 0 up are the left button and real fingers; the right and middle buttons are
        // negative and stay out.
        state.Fingers.Clear();
        foreach (var track in Pointers.Tracks)
            if (track is { Id: >= 0, IsDown: true })
                state.Fingers.Add(track);
        foreach (var pointer in Pointers.All)
        {
            if (pointer.Phase == PointerPhase.Down)
                Gestures.All.FingerDown?.Invoke(pointer);
            else if (pointer.Phase == PointerPhase.Up)
                Gestures.All.FingerUp?.Invoke(pointer);
        }
    }

    static void ReadFingers(State state)
    {
        var count = state.Fingers.Count;
        var first = count > 0 ? state.Fingers[0] : null;
        // Three or more fingers that stay the same tell nothing.
        if (count == state.Count && first == state.First)
        {
            if (count == 1)
                MoveOne(state, first!);
            else if (count == 2)
                MoveTwo(state, Pair.Of(first!, state.Fingers[1]));
            return;
        }
        // The next finger may come down while the last one goes up.
        var inTurn = state.Count == 0 || (state.Count == 1 && !state.First!.IsDown);
        // A second finger coming down ends the drag of the first without a tap or swipe.
        if (state.Count == 1)
            EndOne(state, state.First!, released: inTurn);
        // The right button and the wheel use these courses too, so a change of fingers also ends
        // what they began.
        state.TwoDrag.End();
        state.Pinch.End();
        state.Twist.End();
        // A finger left over from two gets false here: it can still drag, but lifting it is no tap
        // or swipe.
        if (count == 1)
            (state.MayTap, state.MaySwipe, state.PressTime) = (inTurn, inTurn, Clock.RealNow);
        if (count == 2)
            state.Start = state.Last = Pair.Of(first!, state.Fingers[1]);
        (state.Count, state.First) = (count, first);
    }

    static void MoveOne(State state, PointerTrack finger)
    {
        if (!state.Drag.IsRunning)
        {
            // The threshold only holds back the start; a running drag may come back close to the
            // press.
            if (Vector2.Distance(finger.Position, finger.PressPosition) <= Interface.DragThreshold)
                return;
            state.Drag.Start(finger.PressPosition);
        }
        // A resting finger sends no updates.
        if (finger.Delta == default)
            return;
        state.Drag.Move(finger.Position, finger.Delta);
        state.Drag.Tell();
        if (Gestures.AreSwipesToldEarly)
            Swipe(state, finger);
    }

    static void Swipe(State state, PointerTrack finger)
    {
        var move = finger.Position - finger.PressPosition;
        // At most one swipe per press: the flag falls with the first one, so a swipe told early
        // isn't repeated at the release.
        if (!state.MaySwipe || move.Length() <= SwipeReach)
            return;
        state.MaySwipe = false;
        Gestures.All.Swiped?.Invoke(new SwipeGesture
        {
            StartPosition = finger.PressPosition, Position = finger.Position,
            Move = move
        });
    }

    static void EndOne(State state, PointerTrack finger, bool released)
    {
        // The movement of the last frame still belongs to the drag and is told before its end.
        if (released && !finger.IsLost)
            MoveOne(state, finger);
        state.Drag.End();
        if (!released || finger.IsLost || !state.MayTap)
            return;
        // Let go after 0.25 s and 80 units away, it is too far for a tap but a swipe; after 0.35 s
        // and 5 units it is neither.
        var (seconds, move) = (Clock.RealNow - state.PressTime, finger.Position - finger.PressPosition);
        if (seconds < TapSeconds && move.Length() < TapReach)
            Gestures.All.Tapped?.Invoke(new TapGesture { Position = finger.Position });
        else if (seconds < SwipeSeconds)
            Swipe(state, finger);
    }

    static void MoveTwo(State state, Pair now)
    {
        // Last moves on even while nothing is told, so a gesture's first update holds one frame's
        // change and not the way to the threshold. Drag, pinch and twist start independently and
        // may run together.
        var last = state.Last;
        state.Last = now;
        if (state.TwoDrag.IsRunning || Vector2.Distance(now.Middle, state.Start.Middle) > Interface.DragThreshold)
            Drag(state.TwoDrag, state.Start.Middle, now.Middle, now.Middle - last.Middle);
        if (state.Pinch.IsRunning || MathF.Abs(now.Distance - state.Start.Distance) > Interface.DragThreshold)
            Pinch(state.Pinch, now.Middle, now.Distance - last.Distance);
        if (state.Twist.IsRunning || MathF.Abs(Turn(state.Start.Degrees, now.Degrees)) > TwistFrom)
            Twist(state.Twist, now.Middle, Turn(last.Degrees, now.Degrees));
    }

    /// <summary>
    /// The short way round, from -180 to 180: from 179 to -179 degrees is a turn of 2, not -358.
    /// </summary>
    static float Turn(float from, float to) => MathF.IEEERemainder(to - from, 360);

    static void ReadRightButton(State state)
    {
        if (Pointers.Find(-1) is not { } button)
            return;
        if (button.Phase == PointerPhase.Up)
        {
            state.TwoDrag.End();
            state.Twist.End();
        }
        if (!button.IsDown || button.Delta == default)
            return;
        // Shift twists at once, without a threshold, but can't take over a drag that already runs.
        // Moving 10 units to the right gives -4 degrees.
        if (Keys.ShiftHeld && !state.TwoDrag.IsRunning)
            Twist(state.Twist, button.PressPosition, -button.Delta.X * TwistPerUnit);
        else if (state.TwoDrag.IsRunning || Vector2.Distance(button.Position, button.PressPosition) > Interface.DragThreshold)
            Drag(state.TwoDrag, button.PressPosition, button.Position, button.Delta);
    }

    static void ReadWheel(State state)
    {
        if (Pointers.Find(0) is { } mouse && mouse.Scroll.Y != 0)
        {
            // A wheel has no release, so the pinch ends when no notch came for longer than
            // WheelPause. With two fingers down, ReadFingers ends it instead.
            state.WheelTime = Clock.RealNow;
            Pinch(state.Pinch, mouse.Position, mouse.Scroll.Y * PinchPerNotch);
        }
        else if (state.Count < 2 && state.Pinch.IsRunning && Clock.RealNow - state.WheelTime > WheelPause)
        {
            state.Pinch.End();
        }
    }

    static void Drag(GestureCourse<DragGesture> course, Vector2 from, Vector2 to, Vector2 delta)
    {
        if (!course.IsRunning)
            course.Start(from);
        course.Move(to, delta);
        course.Tell();
    }

    /// <summary>
    /// In its first frame a pinch is told twice: as started, with Change still 0, then as updated
    /// with the change. Drag and Twist go the same way.
    /// </summary>
    static void Pinch(GestureCourse<PinchGesture> course, Vector2 at, float change)
    {
        if (!course.IsRunning)
            course.Start(at);
        course.Move(at, default).Change = change;
        course.Tell();
    }

    static void Twist(GestureCourse<TwistGesture> course, Vector2 at, float turn)
    {
        if (!course.IsRunning)
            course.Start(at);
        // The turn has to be set before Tell, which hands the gesture straight to the listeners.
        course.Move(at, default).Turn = turn;
        course.Tell();
    }
}
