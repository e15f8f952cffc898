using SnowTown.Kit.Lists;
using SnowTown.Kit.Touch;
using SnowTown.Look;

namespace SnowTown.Styling;

/// <summary>
/// A tool in its dish on the wheel. Pulled out it grows into the player's hand; it hangs beside the finger, its tip up and to the
/// left, so that nothing hides what the tip does. Let go, it flies home.
/// </summary>
public abstract class MakeupToolButton : StylingItemButton
{
    const float RestSize = 0.56f, GrowSeconds = 0.12f;   // of the tool in the hand
    const float ToolSize = 190, TipAside = 28, TipAtEdge = 86;

    public Picture m_DragBrush { get; private set; } = null!;

    /// <summary>The point that paints.</summary>
    public Transform m_PaintTrans { get; private set; } = null!;

    /// <summary>Of the tool's picture, from the finger.</summary>
    protected virtual Vector3 HeldPose => new(TipAtEdge - TipAside, TipAside - TipAtEdge, 0);

    /// <summary>On the screen.</summary>
    protected Vector2 Tip => Interface.ToScreen(m_PaintTrans.Position);

    /// <summary>Dresses a template.</summary>
    protected static new void Look<T>(SceneObject root) where T : MakeupToolButton, new()
    {
        StylingItemButton.Look<T>(root);
        var tool = root.Child("Tool").Sized(10, 10);
        tool.Transform.LocalScale = new(RestSize);
        var button = root.Get<T>()!;
        button.m_DragBrush = Ui.Picture(tool, "Brush", null, ToolSize, ToolSize);
        button.m_PaintTrans = tool.Child("Tip").Sized(1, 1).At(-TipAside, TipAside).Transform;
        (button.m_DragTrans, button.m_DefaultDragType) = (tool.Transform, DragMoveType.Horizontal);
        button.m_EnableMove = button.AutoBack = button.m_EnableBackAnimation = true;
    }

    protected override void OnStartDarg()
    {
        base.OnStartDarg();
        ManyFingers.Hold(this);
        m_DragBrush.Transform.LocalPosition = HeldPose;
        Tween.Scale(m_DragTrans.Object, Vector3.One, GrowSeconds);
    }

    protected override IEnumerator MoveBack()
    {
        Tween.Scale(m_DragTrans.Object, new(RestSize), GrowSeconds).Unscaled();
        return base.MoveBack();
    }

    protected override void OnQWDragEnd(PointerEvent e)
    {
        ManyFingers.LetGo(this);
        base.OnQWDragEnd(e);
    }

    protected override void OnDisabled()
    {
        ManyFingers.LetGo(this);
        base.OnDisabled();
    }

    protected override void OnMoveBackFinish()
    {
        base.OnMoveBackFinish();
        m_DragBrush.Transform.LocalPosition = default;
        m_DragTrans.LocalScale = new(RestSize);
    }
}
