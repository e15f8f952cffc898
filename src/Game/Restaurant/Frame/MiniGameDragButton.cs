/*
 * Adds to the base class's dragging what a dish needs: a fresh drag enlarges the carried part,
 * announces itself and hides the hand, and letting go sends type, index and screen point for a
 * listener to judge.
 */
using SnowTown.Kit.Buttons;

namespace SnowTown.Restaurant.Frame;

/// <summary>
/// An ingredient in its dish: it follows the finger, says where it was let go, and another one lies in its place.
/// </summary>
public sealed class MiniGameDragButton : LumoUIDragButton
{
    const float HeldSize = 1.5f, GrowSeconds = 0.12f, NextSeconds = 0.35f;

    [Inject] public MiniGameDragSignal minigameDragSignal { get; set; } = null!;
    [Inject] public MiniGameDragStartSignal MiniGameDragStartSignal { get; set; } = null!;
    [Inject] public ControlTipsControl TipsControl { get; set; } = null!;

    public FoodType type { get; set; }
    public int index { get; set; }

    protected override void OnQWDragStart(PointerEvent e)
    {
        // Read before the base call, which may change the flag; a second start during a drag must
        // not be announced again.
        var isNew = !m_InDrag;
        base.OnQWDragStart(e);
        if (!isNew)
            return;
        Tween.Scale(m_DragTrans.Object, new(HeldSize), GrowSeconds);
        MiniGameDragStartSignal.Dispatch();
        TipsControl.Dispatch(RestaurantTipType.None, false);
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        var wasHeld = m_InDrag;
        base.OnQWDragEnd(e);
        if (wasHeld)
            minigameDragSignal.Dispatch(type, index, new(e.Position, 0));
    }

    protected override void OnMoveBackFinish()
    {
        base.OnMoveBackFinish();
        // From zero size, so that the returned part looks like a new one growing in the dish.
        m_DragTrans.LocalScale = Vector3.Zero;
        Tween.Scale(m_DragTrans.Object, Vector3.One, NextSeconds).With(Ease.OutBack);
    }
}
