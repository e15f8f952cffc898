using SnowTown.Kit.Touch;

namespace SnowTown.Kit.Buttons;

/// <summary>A thing to take into the hand: it follows the finger and goes back to its place when let go.</summary>
public class LumoUIDragButton : LumoUINormalButton, IDragStart, IDrag, IDragEnd
{
    const float BackSpeed = 30;   // metres a second

    /// <summary>Where the drag transform was when it was pressed.</summary>
    protected Vector3 m_StartPos, m_StartLocalPos;

    int _finger;

    /// <summary>From the first movement until it is back.</summary>
    protected bool m_InDrag;

    /// <summary>It flies back; else it is there at once.</summary>
    public bool m_EnableBackAnimation;

    /// <summary>What moves; without it the button itself.</summary>
    public Transform m_DragTrans = null!;

    public override bool IsTouchEnabled => !m_InDrag && base.IsTouchEnabled;

    // Only one finger at a time holds a thing.

    public virtual void OnDragStart(PointerEvent e)
    {
        if (!m_InDrag)
            _finger = e.Pointer;
        if (e.Pointer == _finger)
            OnQWDragStart(e);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (e.Pointer == _finger)
            OnQWDragMove(e);
    }

    public virtual void OnDragEnd(PointerEvent e)
    {
        if (e.Pointer == _finger)
            OnQWDragEnd(e);
    }

    protected virtual void OnQWDragStart(PointerEvent e)
    {
        if (m_InDrag)
            return;
        m_InDrag = true;
        OnButtonPress(false);
    }

    protected virtual void OnQWDragMove(PointerEvent e)
    {
        if (m_InDrag)
            Follow(e);
    }

    protected virtual void OnQWDragEnd(PointerEvent e) => StopDrag(e);

    protected virtual void StopDrag(PointerEvent e)
    {
        if (m_InDrag)
            GoBack(MoveBack());
    }

    protected virtual void OnMoveBackFinish()
    {
        m_InDrag = false;
        OnButtonPress(false);
    }

    protected override void OnButtonPress(bool press)
    {
        if (press && m_InDrag)
            return;
        if (press)
            (m_StartPos, m_StartLocalPos) = (m_DragTrans.Position, m_DragTrans.LocalPosition);
        base.OnButtonPress(press);
    }

    protected override void OnClick()
    {
        if (audioPlayType == AudioPlayType.Click)
            PlayTapSound();
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_DragTrans ??= Transform;
        (m_StartPos, m_StartLocalPos) = (m_DragTrans.Position, m_DragTrans.LocalPosition);
    }

    protected void Follow(PointerEvent e)
    {
        if (m_DragTrans.Parent is { } plane)
            m_DragTrans.LocalPosition = new(Interface.PointOn(plane, e.Position), 0);
    }

    /// <summary>Hidden on its way, it is simply back.</summary>
    protected void GoBack(IEnumerator steps)
    {
        if (Object.Active)
            Run(steps);
        else
            Arrive();
    }

    protected virtual IEnumerator MoveBack()
    {
        using (new TouchBreak())
            if (m_EnableBackAnimation)
            {
                var seconds = Vector3.Distance(m_DragTrans.Position, m_StartPos) / BackSpeed;
                Tween.Move(m_DragTrans.Object, m_StartLocalPos, seconds).With(Ease.Linear).Unscaled();
                yield return Wait.RealSeconds(seconds);
            }
        Arrive();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (m_InDrag && !IsDestroyed)
            Arrive();
    }

    protected virtual void Arrive()
    {
        m_DragTrans.LocalPosition = m_StartLocalPos;
        OnMoveBackFinish();
    }
}
