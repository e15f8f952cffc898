/*
 * Turns each pointer's track into calls on components. Step looks up the widget below the pointer
 * once, then handles hover, press or drag, release and scroll in that order; each picks its object
 * with Nearest and calls it through Send. The track carries the state between frames: Over,
 * Pressed, Dragged and IsDragging. CheckTargets clears those of hidden or destroyed objects, apart
 * from Over.
 */
namespace Kiln;

/// <summary>Brings what pointers do to the widgets below them, in one fixed order.</summary>
static class PointerRouter
{
    static readonly Func<SceneComponent, bool>
        Presses = static c => c is IPointerDown or IPointerClick,
        Drags = static c => c is IDrag or IDragStart or IDragEnd,
        Holds = static c => c is IHoldable,
        Hovers = static c => c is IPointerEnter or IPointerExit,
        Scrolls = static c => c is IPointerScroll;

    public static void Step()
    {
        // Handlers may change the list of pointers only through the next frame's input.
        var tracks = Pointers.Tracks;
        for (var i = 0; i < tracks.Count; i++)
            if (tracks[i].Id >= 0)
                Step(tracks[i]);
    }

    /// <summary>A drag whose object was hidden ends at once, not when the finger goes up.</summary>
    public static void CheckTargets()
    {
        foreach (var track in Pointers.Tracks)
        {
            // Must come before the check for destroyed objects, which forgets the drag without
            // telling anyone. A hidden pressed object is likewise dropped without OnPointerUp, so
            // no click can follow.
            if (track.IsDragging && track.Dragged is { Active: false })
                EndDrag(track);
            if (track.Pressed is { Active: false } or { IsDestroyed: true })
                track.Pressed = null;
            if (track.Dragged is { IsDestroyed: true })
                (track.Dragged, track.IsDragging) = (null, false);
        }
    }

    static void Step(PointerTrack track)
    {
        var e = track.Event;
        e.Hit = Interface.TargetAt(track.Position);
        (e.Position, e.Delta, e.PressPosition, e.Scroll) = (track.Position, track.Delta, track.PressPosition, track.Scroll);

        Hover(track, Nearest(e.Hit, Hovers));
        // Movement that arrives together with the release still counts as a drag, before Release
        // ends it.
        if (track.Phase == PointerPhase.Down)
            Press(track);
        else if (track.Delta != default && (track.IsDown || track.Phase == PointerPhase.Up))
            Drag(track);
        if (track.Phase == PointerPhase.Up)
            Release(track);
        if (track.Scroll != default && Nearest(e.Hit, Scrolls) is { } scrolled)
        {
            Send<IPointerScroll>(scrolled, e, static (handler, e) => handler.OnPointerScroll(e));
            track.Scroll = default;   // or the scene behind the list would take it for a pinch
        }
    }

    static void Hover(PointerTrack track, SceneObject? over)
    {
        if (track.Over == over)
            return;
        // A hidden object gets no exit call; it is merely replaced as the one hovered.
        if (track.Over is { Active: true })
            Send<IPointerExit>(track.Over, track.Event, static (handler, e) => handler.OnPointerExit(e));
        track.Over = over;
        if (over != null)
            Send<IPointerEnter>(over, track.Event, static (handler, e) => handler.OnPointerEnter(e));
    }

    static void Press(PointerTrack track)
    {
        // Only a candidate for now: Drag makes it a real drag once the pointer has moved far
        // enough. It may differ from Pressed, as with a button inside a list.
        track.Dragged = Nearest(track.Event.Hit, Drags);
        track.IsDragging = false;
        // Who stops a list that flies by doesn't mean the item that happens to be there.
        var stopped = Nearest(track.Event.Hit, Holds)?.Get<IHoldable>()?.Hold() ?? false;
        track.Pressed = stopped ? null : Nearest(track.Event.Hit, Presses);
        if (track.Pressed != null)
            Send<IPointerDown>(track.Pressed, track.Event, static (handler, e) => handler.OnPointerDown(e));
    }

    static void Drag(PointerTrack track)
    {
        if (track.Dragged == null)
            return;
        if (!track.IsDragging)
        {
            // Measured from where the press began, not from the last frame, so slow movement adds
            // up. With a threshold of 10, a way of (6, 8) is exactly 10 and not yet a drag.
            if (Vector2.Distance(track.Position, track.PressPosition) <= Interface.DragThreshold)
                return;
            // Dragging a list by one of its buttons releases the button, so Release finds nothing
            // pressed and sends no click. An object that is both pressed and dragged keeps its
            // press.
            if (track.Pressed != track.Dragged)
                LetGo(track);
            track.IsDragging = true;
            Send<IDragStart>(track.Dragged, track.Event, static (handler, e) => handler.OnDragStart(e));
        }
        // Asked again because the start handlers have run in between.
        if (track.IsDragging && track.Dragged != null)
            Send<IDrag>(track.Dragged, track.Event, static (handler, e) => handler.OnDrag(e));
    }

    static void Release(PointerTrack track)
    {
        // Kept aside because LetGo clears it. The order is up, click, drag end; the click needs
        // the pointer to be over the same object still and not lost.
        var pressed = track.Pressed;
        LetGo(track);
        if (pressed != null && !track.IsLost && Nearest(track.Event.Hit, Presses) == pressed)
            Send<IPointerClick>(pressed, track.Event, static (handler, e) => handler.OnPointerClick(e));
        if (track.IsDragging)
            EndDrag(track);
        // Also forgets a candidate that never moved past the threshold.
        track.Dragged = null;
        // A pointer that is gone hovers over nothing, so the last object still gets its exit.
        if (track.IsGone)
            Hover(track, null);
    }

    static void LetGo(PointerTrack track)
    {
        // Cleared before the handlers run, so that whatever they set off can't send a second up
        // for the same press. EndDrag does likewise.
        var pressed = track.Pressed;
        track.Pressed = null;
        if (pressed != null)
            Send<IPointerUp>(pressed, track.Event, static (handler, e) => handler.OnPointerUp(e));
    }

    static void EndDrag(PointerTrack track)
    {
        var dragged = track.Dragged;
        (track.Dragged, track.IsDragging) = (null, false);
        // CheckTargets ends drags of hidden objects too. Without evenHidden their components that
        // don't run would miss the end and keep state such as ScrollView's _isDragged.
        if (dragged != null)
            Send<IDragEnd>(dragged, track.Event, static (handler, e) => handler.OnDragEnd(e), evenHidden: true);
    }

    /// <summary>The first object from the hit widget upwards with a component that answers.</summary>
    static SceneObject? Nearest(Widget? hit, Func<SceneComponent, bool> answers)
    {
        // Each kind of answer is searched for separately: from a label, Presses may stop at the
        // button around it and Drags go on up to the list.
        for (var at = hit?.Transform; at != null; at = at.Parent)
        {
            var components = at.Object.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i].Runs && answers(components[i]))
                    return at.Object;
        }
        return null;
    }

    /// <summary>
    /// Calls every matching component on this one object, without going on to parents.
    /// </summary>
    static void Send<T>(SceneObject target, PointerEvent e, Action<T, PointerEvent> call, bool evenHidden = false) where T : class
    {
        if (target.IsDestroyed)
            return;
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not T handler || !(components[i].Runs || evenHidden))
                continue;
            // Caught for each handler, so one that fails keeps neither the others nor the rest of
            // the step from running.
            try
            {
                call(handler, e);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
