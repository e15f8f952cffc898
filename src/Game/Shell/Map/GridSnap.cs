using SnowTown.Kit.Touch;
using SnowTown.Presentation;

namespace SnowTown.Shell.Map;

/// <summary>On the grid of a scrolled list: after a pull that began on its items it comes to rest on a whole cell.</summary>
public sealed class GridSnap : GameView
{
    const int Cells = 56;
    const float GlideSeconds = 0.4f, SnapSeconds = 0.2f;

    bool isFromItemArea;

    /// <summary>Lies over the items.</summary>
    public Collider? m_DragCollider { get; set; }

    float m_centerDistance => Object.Get<GridLayout>() is { } grid ? grid.Spacing.Y + grid.CellSize.Y : 0;

    /// <summary>Where it rests: the cell less than half a cell away, else the first.</summary>
    public float GetNearestPoint(float y)
    {
        var cell = MathF.Round(y / m_centerDistance);
        return cell is >= 0 and < Cells && MathF.Abs(y / m_centerDistance - cell) < 0.5f ? cell * m_centerDistance : 0;
    }

    protected override void OnStart()
    {
        base.OnStart();
        GameTouchControl.On(Object).EnabledGesture<DragGesture>(LumoGestureType.Drag, OnSceneDrag);
    }

    void OnSceneDrag(DragGesture? drag)
    {
        if (drag is { Phase: GesturePhase.Started })
            isFromItemArea = m_DragCollider != null && QWCollider.IsTouchCollider(null, m_DragCollider, drag.StartPosition);
        else if (drag is { Phase: GesturePhase.Ended } && isFromItemArea)
            Run(MoveToNear());
    }

    IEnumerator MoveToNear()
    {
        using var pause = new TouchBreak();
        yield return Wait.RealSeconds(GlideSeconds);
        var list = Object.Get<ScrollView>(Search.Above)!;
        list.Enabled = false;
        Tween.MoveArea(Object, Object.Area.Position with { Y = GetNearestPoint(Object.Area.Position.Y) }, SnapSeconds).Unscaled();
        yield return Wait.RealSeconds(SnapSeconds);
        list.Enabled = true;
    }
}
