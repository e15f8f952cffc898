using SnowTown.Presentation;

namespace SnowTown.Kit.Buttons;

/// <summary>The rim of a thing that can be pulled larger or turned: tells its owner where the pull began.</summary>
public class BoaderDragControl : GameView, IDragStart, IDrag, IDragEnd
{
    Vector2 startPos;   // on the screen

    public event Action<PointerEvent, Vector2>? OnDragMoveUpdate;
    public event Action? OnDrageEndCallBack;

    public virtual void OnDragStart(PointerEvent e) => startPos = e.Position;
    public virtual void OnDrag(PointerEvent e) => OnQWDragMove(e);
    public virtual void OnDragEnd(PointerEvent e) => OnDrageEndCallBack?.Invoke();

    protected virtual void OnQWDragMove(PointerEvent e) => OnDragMoveUpdate?.Invoke(e, startPos);
}
