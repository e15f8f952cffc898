/*
 * Defines what components implement to hear from pointers, and the data they are handed.
 * PointerRouter fills a track's event and passes it to the handlers on the object it picked, which
 * may be a parent of Hit.
 */
namespace Kiln;

/// <summary>One object per pointer, filled anew for each event: copy what you keep.</summary>
public class PointerEvent
{
    public int Pointer { get; set; }
    public Vector2 Position { get; set; }
    public Vector2 PressPosition { get; set; }
    public Vector2 Delta { get; set; }
    public Vector2 Scroll { get; set; }

    /// <summary>The topmost widget under the pointer.</summary>
    public Widget? Hit { get; set; }
}

public interface IPointerDown { void OnPointerDown(PointerEvent e); }
/// <summary>
/// Comes without a click when another object's drag takes over or the pointer is released
/// elsewhere.
/// </summary>
public interface IPointerUp { void OnPointerUp(PointerEvent e); }
public interface IPointerClick { void OnPointerClick(PointerEvent e); }
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }
public interface IDragStart { void OnDragStart(PointerEvent e); }
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IDragEnd { void OnDragEnd(PointerEvent e); }
public interface IPointerScroll { void OnPointerScroll(PointerEvent e); }
