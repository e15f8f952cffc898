using SnowTown.Foundation.Extensions;
using SnowTown.Kit.Touch;

namespace SnowTown.Kit.Lists;

/// <summary>Ways in which a list scrolls, or in which an item leaves it.</summary>
public enum DragMoveType
{
    Both = 0,
    Horizontal = 1,
    Vertical = 2,
    None = 3,
}

/// <summary>
/// A list of <see cref="LumoScrollDragButton"/>s that scrolls below the finger. Add it to what <c>Ui.List</c> makes. Items may be
/// pulled out and come back; the others close the gap.
/// </summary>
public class LumoScrollControl : SceneComponent
{
    const float MoveSeconds = 0.2f, SettleSeconds = 0.3f;
    const float SlideSeconds = 0.3f, SlideDepth = 768;

    ScrollView? m_ScrollRect;
    GridLayout? m_GridGroup;
    BoxCollider? m_collider;
    Routine? moveCoroutine;

    /// <summary>Above which pulled-out items hang; without it they lie over the whole sheet.</summary>
    public SceneObject? m_DragRootObj;

    /// <summary>An item that is dropped beside the list stays there.</summary>
    public bool Enable_Stay_Outside = true;

    /// <summary>An item that comes back takes its place among the others; else it goes its own way back.</summary>
    public bool Enable_Insert_Action = true;

    /// <summary>One of the items is being dragged.</summary>
    public bool InDrag { get; set; }

    public ScrollView ScrollRect => m_ScrollRect!;
    public GridLayout GridGroup => m_GridGroup!;

    /// <summary>Covers the list, for questions whether a finger is over it.</summary>
    public BoxCollider Collider
    {
        get
        {
            m_collider ??= Object.Get<BoxCollider>() ?? Object.Add<BoxCollider>();
            var area = Object.Area.Rect;
            (m_collider.Center, m_collider.Size) = (new(area.Center, 1), new(area.Size, 1));
            return m_collider;
        }
    }

    public SceneObject DragRootObj
    {
        get
        {
            if (m_DragRootObj.Exists())
                return m_DragRootObj;
            // Below the list itself they would be cut off at its edge.
            var sheet = Object.Get<Canvas>(Search.Above)?.Transform ?? Transform.Parent;
            m_DragRootObj = new SceneObject("Dragroot", sheet);
            m_DragRootObj.Area.SetSize(0, 0);
            return m_DragRootObj;
        }
    }

    /// <summary>A wheel turns like a vertical list; a list that scrolls neither way counts as horizontal.</summary>
    public DragMoveType DragType => m_ScrollRect switch
    {
        null or { Horizontal: false, Vertical: true } => DragMoveType.Vertical,
        { Horizontal: true, Vertical: true } => DragMoveType.Both,
        _ => DragMoveType.Horizontal,
    };

    public void StopMove() => m_ScrollRect?.Stop();

    // Items take the finger; what scrolls gets it from them.
    public void OnDragStart(PointerEvent e) => Scroller<IDragStart>()?.OnDragStart(e);
    public void OnDrag(PointerEvent e) => Scroller<IDrag>()?.OnDrag(e);
    public void OnDragEnd(PointerEvent e) => Scroller<IDragEnd>()?.OnDragEnd(e);

    /// <summary>Off: the items stay where they are.</summary>
    public void SetGridEnable(bool enable)
    {
        if (m_GridGroup != null)
            m_GridGroup.Enabled = enable;
    }

    /// <summary>Takes an item in where it hovers.</summary>
    public void Insert(SceneObject item)
    {
        var (at, along) = (Along(item), DragType == DragMoveType.Horizontal);
        Insert(item, Items().Count(other => other != item && (along ? Along(other) < at : Along(other) > at)));
    }

    public void Insert(SceneObject item, int index)
    {
        if (Object.Active)
            Run(FlyIn(item, index));
        else
            TakeIn(item, index);
    }

    /// <summary>To its cell.</summary>
    public void MoveItem(SceneObject item, bool animated) => Place(animated, only: item);

    /// <summary>Everything to its cell; then the grid holds the items again.</summary>
    public void UpdateGrid(bool animated)
    {
        moveCoroutine?.Stop();
        if (Object.Active)
            moveCoroutine = Run(Relayout(animated));
        else
            UpdateGridNoAnction();
    }

    public void UpdateGridNoAnction()
    {
        SetGridEnable(false);
        InitSize();
        SetGridEnable(true);
    }

    /// <summary>As large as its items need.</summary>
    public void InitSize()
    {
        if (m_GridGroup is not { } grid || m_ScrollRect is not { } scroll)
            return;
        var (cell, spacing, margins, area) = (grid.CellSize, grid.Spacing, grid.Margins, grid.Object.Area);
        var count = Items().Count();
        if (scroll.Horizontal)
        {
            var columns = Lines(count, Math.Max(1, grid.Rows));
            area.SetSize(cell.X * columns + spacing.X * (columns - 1) + margins.X + margins.Z, area.Size.Y);
        }
        else if (scroll.Vertical)
        {
            var rows = Lines(count, grid.Columns > 0 ? grid.Columns : Math.Max(1, (int)(area.Size.X / cell.X)));
            area.SetSize(area.Size.X, cell.Y * rows + spacing.Y * (rows - 1) + margins.Y + margins.W);
        }
    }

    /// <summary>Also the item that a finger is holding just now.</summary>
    public void Clear()
    {
        GridGroup.Transform.RemoveAllChildren();
        if (!InDrag)
            return;
        InDrag = false;
        foreach (var held in DragRootObj.GetAll<LumoScrollDragButton>(Search.Below))
            if (held.IsOut)
                held.Object.Destroy();
    }

    /// <summary>The old items sink away, and others come up.</summary>
    public IEnumerator LoadItemList(Action? loadAction)
    {
        using (new TouchBreak())
            try
            {
                ScrollRect.Enabled = false;
                yield return Slide(-SlideDepth);
                Clear();
                yield return Wait.EndOfFrame;
                SetGridEnable(true);
                loadAction?.Invoke();
                yield return Wait.EndOfFrame;
                yield return Slide(0);
            }
            finally
            {
                ScrollRect.Enabled = true;
            }
    }

    protected override void OnWake()
    {
        m_ScrollRect = Object.Get<ScrollView>();
        m_GridGroup = Object.Get<GridLayout>(Search.Below);
        Object.Layer = Physics.InterfaceLayer;
        _ = Collider;
    }

    protected override void OnDestroyed() => m_DragRootObj?.Destroy();

    T? Scroller<T>() where T : class => m_ScrollRect as T ?? Object.Get<T>();

    IEnumerable<SceneObject> Items() =>
        GridGroup.Object.GetAll<LumoScrollDragButton>(Search.Below).Select(static item => item.Object);

    float Along(SceneObject item) => DragType == DragMoveType.Horizontal ? item.Transform.Position.X : item.Transform.Position.Y;

    static int Lines(int count, int across) => (count + across - 1) / across;

    object Slide(float y)
    {
        var home = GridGroup.Object.Area.Position;
        Tween.MoveArea(GridGroup.Object, home with { Y = y }, SlideSeconds).With(Ease.Linear).Unscaled();
        return Wait.RealSeconds(SlideSeconds);
    }

    /// <summary>Over the list's edge, which would cut it off, to a gap that is kept for it.</summary>
    IEnumerator FlyIn(SceneObject item, int index)
    {
        var gap = new SceneObject("Gap", GridGroup.Transform);
        gap.Transform.SiblingIndex = index;
        try
        {
            using (new TouchBreak())
            {
                MoveItem(gap, false);
                Place(animated: true);
                Tween.Move(item, gap.Transform.Position, MoveSeconds, world: true).With(Ease.Linear).Unscaled();
                yield return Wait.RealSeconds(MoveSeconds);
            }
        }
        finally
        {
            gap.Destroy();
            if (item.Exists())
                TakeIn(item, index);
        }
        UpdateGrid(true);
    }

    void TakeIn(SceneObject item, int index)
    {
        item.Transform.SetParent(GridGroup.Transform, Keep.World);
        item.Transform.SiblingIndex = index;
    }

    IEnumerator Relayout(bool animated)
    {
        try
        {
            SetGridEnable(false);
            InitSize();
            Place(animated);
            yield return Wait.RealSeconds(SettleSeconds);
        }
        finally
        {
            SetGridEnable(!InDrag);
        }
    }

    /// <summary>The grid itself says where the cells are; then the items go there from where they were.</summary>
    void Place(bool animated, SceneObject? only = null)
    {
        var grid = GridGroup;
        var items = grid.Transform.Children.Select(static child => (child.Object, From: child.LocalPosition)).ToList();
        var wasOn = grid.Enabled;
        grid.Enabled = false;
        grid.Enabled = true;
        Interface.Arrange(grid.Object.Area);
        grid.Enabled = wasOn;
        foreach (var (item, from) in items)
        {
            var to = item.Transform.LocalPosition;
            if (only != null && item != only)
                item.Transform.LocalPosition = from;
            else if (animated && to != from)
                Fly(item, from, to);
        }
    }

    static void Fly(SceneObject item, Vector3 from, Vector3 to)
    {
        item.Transform.LocalPosition = from;
        Tween.Move(item, to, MoveSeconds).With(Ease.Linear).Unscaled();
    }
}
