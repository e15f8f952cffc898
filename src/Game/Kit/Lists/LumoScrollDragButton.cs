using SnowTown.Kit.Buttons;
using SnowTown.Kit.Touch;

namespace SnowTown.Kit.Lists;

/// <summary>
/// An item of a <see cref="LumoScrollControl"/>. A finger that moves along the list scrolls it; one that moves across pulls the
/// item out.
/// </summary>
public class LumoScrollDragButton : LumoUIDragButton
{
    /// <summary>Squared distance from which a movement has a direction.</summary>
    public const float MinOffset = 2;

    /// <summary>It may be pulled out; else every movement scrolls.</summary>
    public bool m_EnableMove = true;

    /// <summary>Which way it is pulled out.</summary>
    public DragMoveType m_DefaultDragType = DragMoveType.Both;

    /// <summary>What the present movement turned out to be; none until it has a direction.</summary>
    public DragMoveType CurMoveType = DragMoveType.Both;

    /// <summary>Pulled out, it follows the finger.</summary>
    public bool m_EnableSetPos = true;

    /// <summary>Wherever it is dropped, it goes back into the list.</summary>
    public bool AutoBack;

    /// <summary>Movements steeper than this are vertical; degrees.</summary>
    public float MaxAngel = 45;

    /// <summary>Without one the nearest above.</summary>
    public LumoScrollControl m_ScrollView = null!;

    protected bool m_EnableDrag = true;
    protected Vector2 DragStartPos;
    protected Transform? m_StartParent;
    protected int startSiblingIndex;

    /// <summary>In the player's hand, not in the list.</summary>
    public bool IsOut =>
        m_InDrag && m_EnableMove && CurMoveType != DragMoveType.None && CurMoveType == m_DefaultDragType
            && CurMoveType != m_ScrollView.DragType;

    public void SetDragEnable(bool enable) => m_EnableDrag = enable;

    public void InitStatus()
    {
        m_InDrag = false;
        CurMoveType = DragMoveType.Both;
    }

    /// <summary>The finger is over the list.</summary>
    public bool IsOutFrame() => QWCollider.IsTouchCollider(LumoMainController.UICamera, m_ScrollView.Collider);

    public bool EnableBack() => !m_ScrollView.Enable_Stay_Outside || IsOutFrame();

    /// <summary>It has just been pulled out.</summary>
    protected virtual void OnStartDarg()
    {
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_ScrollView ??= Object.Get<LumoScrollControl>(Search.Above)!;
        m_StartParent = m_DragTrans.Parent;
    }

    protected override void OnClick()
    {
        base.OnClick();
        m_ScrollView?.StopMove();
    }

    protected override void OnQWDragStart(PointerEvent e)
    {
        if (!m_EnableDrag || m_InDrag)
            return;
        base.OnQWDragStart(e);
        m_ScrollView.InDrag = true;
        m_ScrollView.SetGridEnable(false);
        m_ScrollView.StopMove();
        (CurMoveType, DragStartPos, startSiblingIndex) = (DragMoveType.None, e.PressPosition, m_DragTrans.SiblingIndex);
        if (!m_EnableMove)
            m_ScrollView.OnDragStart(e);
    }

    protected override void OnQWDragMove(PointerEvent e)
    {
        if (!m_InDrag)
            return;
        if (m_EnableMove && CurMoveType == DragMoveType.None)
            Decide(e);
        else if (!IsOut)
            m_ScrollView.OnDrag(e);
        else if (m_EnableSetPos)
            Follow(e);
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        if (!m_InDrag)
            return;
        if (IsOut)
        {
            Drop();
            return;
        }
        m_ScrollView.OnDragEnd(e);
        EndDrag();
        m_ScrollView.SetGridEnable(true);
    }

    /// <summary>The list would wait for ever for the finger to let go.</summary>
    protected override void OnDisabled()
    {
        if (m_InDrag && !IsOut)
            m_ScrollView.OnDragEnd(new PointerEvent());
        if (m_InDrag && IsDestroyed)
        {
            m_DragTrans.Object.Destroy();   // it may be anywhere on the screen
            EndDrag();
            m_ScrollView.SetGridEnable(true);
        }
        base.OnDisabled();
    }

    protected override void OnMoveBackFinish()
    {
        EndDrag();
        base.OnMoveBackFinish();
        m_ScrollView.SetGridEnable(true);
    }

    void Decide(PointerEvent e)
    {
        CurMoveType = GetMoveType(DragStartPos, e.Position);
        if (CurMoveType == DragMoveType.None)
            return;
        if (!IsOut)
        {
            m_ScrollView.OnDragStart(e);
            return;
        }
        m_DragTrans.SetParent(m_ScrollView.DragRootObj.Transform, Keep.World);
        Follow(e);
        OnStartDarg();
    }

    DragMoveType GetMoveType(Vector2 start, Vector2 end)
    {
        if (m_DefaultDragType == DragMoveType.Both)
            return DragMoveType.Both;
        var way = Vector2.Abs(end - start);
        if (way.LengthSquared() <= MinOffset)
            return DragMoveType.None;
        return float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) > MaxAngel ? DragMoveType.Vertical : DragMoveType.Horizontal;
    }

    void Drop()
    {
        if (!AutoBack && m_EnableSetPos && !EnableBack())
        {
            EndDrag();
            m_ScrollView.UpdateGrid(true);
        }
        else if (m_ScrollView.Enable_Insert_Action && m_DragTrans == Transform)
        {
            EndDrag();
            m_ScrollView.Insert(Object, startSiblingIndex);
        }
        else
        {
            GoBack(MoveBack());
        }
    }

    void EndDrag()
    {
        InitStatus();
        m_ScrollView.InDrag = false;
    }

    protected override IEnumerator MoveBack()
    {
        GoHome();
        return base.MoveBack();
    }

    protected override void Arrive()
    {
        GoHome();
        base.Arrive();
    }

    /// <summary>Back among its neighbours, still where the finger left it.</summary>
    void GoHome()
    {
        if (m_StartParent is not { Object.IsDestroyed: false } || m_DragTrans.Parent == m_StartParent)
            return;
        m_DragTrans.SetParent(m_StartParent, Keep.World);
        m_DragTrans.SiblingIndex = startSiblingIndex;
    }
}
