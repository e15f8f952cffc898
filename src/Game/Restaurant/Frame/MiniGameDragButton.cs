using SnowTown.Kit.Buttons;

namespace SnowTown.Restaurant.Frame;

/// <summary>An ingredient in its dish: it follows the finger, says where it was let go, and another one lies in its place.</summary>
public sealed class MiniGameDragButton : LumoUIDragButton
{
    [Inject] public MiniGameDragSignal minigameDragSignal { get; set; } = null!;
    [Inject] public MiniGameDragStartSignal MiniGameDragStartSignal { get; set; } = null!;
    [Inject] public ControlTipsControl TipsControl { get; set; } = null!;

    public FoodType type { get; set; }
    public int index { get; set; }

    protected override void OnQWDragStart(PointerEvent e)
    {
        var isNew = !m_InDrag;
        base.OnQWDragStart(e);
        if (!isNew)
            return;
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
}
