/*
 * Hands drags that scroll the list on to the ScrollSnapVertical above the item, but not those that
 * pull the item out.
 */
namespace SnowTown.Kit.Lists;

/// <summary>An item of a list that comes to rest on whole cells.</summary>
public class LumoScrollDragButtonOverride : LumoScrollDragButton
{
    ScrollSnapVertical? m_ScrollSnap;

    protected override void OnQWDragStart(PointerEvent e)
    {
        base.OnQWDragStart(e);
        m_ScrollSnap ??= Object.Get<ScrollSnapVertical>(Search.Above);
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        base.OnQWDragMove(e);
        if (m_InDrag && !IsOut)
            m_ScrollSnap?.OnDrag(e);
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        // Read before the base call, which ends a scrolling drag and clears m_InDrag.
        var scrolled = m_InDrag && !IsOut;
        base.OnQWDragEnd(e);
        if (scrolled)
            m_ScrollSnap?.OnDragEnd(e);
    }
}
