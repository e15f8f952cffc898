/*
 * Passes dragging on as one signal whose first value is the phase, so a listener must read it to
 * tell start, move and end apart; scrolling goes out on the pinch signal with the event alone.
 */
using SnowTown.Presentation;

namespace SnowTown.Restaurant.Frame;

/// <summary>Tells what a finger does on its part of the screen.</summary>
public sealed class DragPinchView : GameView, IDragStart, IDrag, IDragEnd, IPointerScroll
{
    public const int Begins = 0, Moves = 1, Ends = 2;

    [Inject] public DragUISignal dragUISignal { get; set; } = null!;
    [Inject] public PinchUISignal pinchUISignal { get; set; } = null!;

    void IDragStart.OnDragStart(PointerEvent e) => dragUISignal.Dispatch(Begins, e);
    void IDrag.OnDrag(PointerEvent e) => dragUISignal.Dispatch(Moves, e);
    void IDragEnd.OnDragEnd(PointerEvent e) => dragUISignal.Dispatch(Ends, e);
    void IPointerScroll.OnPointerScroll(PointerEvent e) => pinchUISignal.Dispatch(e);
}
