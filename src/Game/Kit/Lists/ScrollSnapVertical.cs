namespace SnowTown.Kit.Lists;

/// <summary>Makes a vertical list come to rest on whole cells: a flick or a short pull goes one on, less springs back.</summary>
[Needs(typeof(ScrollView))]
[Needs(typeof(Group))]
public class ScrollSnapVertical : SceneComponent, IDrag, IDragEnd
{
    const float Arrived = 0.001f;

    static readonly Color Grey = new(0.8f, 0.8f, 0.8f);

    public int startingIndex;

    /// <summary>After the last cell comes the first.</summary>
    public bool wrapAround;
    public float lerpTimeMilliSeconds = 200;

    /// <summary>Of a cell: a longer pull changes it.</summary>
    public float triggerPercent = 5;

    /// <summary>Units a millisecond: a quicker flick changes it, however short.</summary>
    public float triggerAcceleration = 1;

    /// <summary>Grey when there is nothing more that way.</summary>
    public Picture? up, down;

    ScrollView scrollRect = null!;
    Group canvasGroup = null!;
    GridLayout _grid = null!;
    bool indexChangeTriggered, isLerping;
    float lerpStartedAt, releasedPosition, targetPosition;

    /// <summary>A snap has arrived.</summary>
    public event Action? onLerpComplete;

    /// <summary>With the cell to which it goes.</summary>
    public event Action<int>? onRelease;

    /// <summary>The cell that is shown; and the same without the corrections of a list that wraps around.</summary>
    public int cellIndex { get; private set; }
    public int actualIndex { get; private set; }

    float Position
    {
        get => content.Area.Position.Y;
        set => content.Area.Position = content.Area.Position with { Y = value };
    }

    SceneObject content => scrollRect.Content!.Object;
    Vector2 cellSize => _grid.CellSize;
    IEnumerable<Transform> Cells =>
        content.Transform.Children.Where(static cell => cell.Object is { Active: true, IsDestroyed: false });

    public void OnDrag(PointerEvent e)
    {
        var speed = MathF.Abs(e.Delta.Y / (Clock.RealDelta * 1000));
        if (float.IsFinite(speed) && speed > triggerAcceleration)
            indexChangeTriggered = true;
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (!IndexShouldChangeFromDrag())
            StartLerping();
        else if (e.PressPosition.Y > e.Position.Y)
            SnapToPrev();
        else
            SnapToNext();
    }

    public void SnapToNext() => SnapToIndex(cellIndex + 1);
    public void SnapToPrev() => SnapToIndex(cellIndex - 1);

    public void SnapToIndex(int newCellIndex)
    {
        var last = CalculateMaxIndex();
        if (last > 0 && wrapAround || newCellIndex >= 0 && newCellIndex <= last)
            Take(newCellIndex);
        onRelease?.Invoke(cellIndex);
        StartLerping();
    }

    /// <summary>At once.</summary>
    public void MoveToIndex(int newCellIndex)
    {
        if (newCellIndex >= 0 && newCellIndex <= CalculateMaxIndex())
            Take(newCellIndex);
        onRelease?.Invoke(cellIndex);
        Position = CalculateTargetPoisition(cellIndex).Y;
    }

    public int LayoutElementCount() => Cells.Count();
    public int CalculateMaxIndex() => LayoutElementCount() - (int)(Object.Area.Size.Y / cellSize.Y);
    public Vector2 CalculateTargetPoisition(int index) => new(content.Area.Position.X, cellSize.Y * index);

    protected override void OnWake()
    {
        (scrollRect, canvasGroup) = (Object.Get<ScrollView>()!, Object.Get<Group>()!);
        scrollRect.Inertia = false;
        _grid = content.Get<GridLayout>()!;
        actualIndex = cellIndex = startingIndex;
    }

    protected override void OnStart()
    {
        Position = CalculateTargetPoisition(cellIndex).Y;
        content.Area.SetSize(content.Area.Size.X, cellSize.Y * LayoutElementCount());
        Run(LumoWait.WaitForFrame(1, () =>
        {
            if (startingIndex < LayoutElementCount())
                MoveToIndex(startingIndex);
        }));
    }

    protected override void OnLateFrame()
    {
        if (isLerping)
            LerpToElement();
        Tint(up, cellIndex == 0);
        Tint(down, cellIndex == CalculateMaxIndex());
    }

    /// <summary>Hidden on its way, it is simply there.</summary>
    protected override void OnDisabled()
    {
        if (isLerping)
            Arrive();
    }

    void Take(int index) => (actualIndex, cellIndex) = (actualIndex + index - cellIndex, index);

    bool IndexShouldChangeFromDrag()
    {
        var wasQuick = indexChangeTriggered;
        indexChangeTriggered = false;
        return wasQuick || MathF.Abs(Position / cellSize.Y - cellIndex) * 100 > triggerPercent;
    }

    void StartLerping()
    {
        (releasedPosition, targetPosition, lerpStartedAt) = (Position, CalculateTargetPoisition(cellIndex).Y, Clock.RealNow);
        canvasGroup.TakesTouches = false;
        isLerping = true;
    }

    void LerpToElement()
    {
        scrollRect.Stop();   // it has a spring of its own beyond the ends
        var share = Math.Clamp((Clock.RealNow - lerpStartedAt) * 1000 / lerpTimeMilliSeconds, 0, 1);
        Position = float.Lerp(releasedPosition, targetPosition, share);
        if (MathF.Abs(Position - targetPosition) < Arrived)
            Arrive();
    }

    void Arrive()
    {
        Position = targetPosition;
        isLerping = false;
        canvasGroup.TakesTouches = true;
        onLerpComplete?.Invoke();
        if (wrapAround && CalculateMaxIndex() > 0)
            WrapElementAround();
    }

    /// <summary>At an end the cell from the other end moves over, so that there is always one more.</summary>
    void WrapElementAround()
    {
        if (cellIndex <= 0)
            Wrap(Cells.Last(), 0, 1);
        else if (cellIndex >= CalculateMaxIndex())
            Wrap(Cells.First(), int.MaxValue, -1);
    }

    void Wrap(Transform cell, int to, int by)
    {
        cell.SiblingIndex = to;
        cellIndex += by;
        Position += by * cellSize.Y;
    }

    static void Tint(Picture? arrow, bool isAtEnd)
    {
        if (arrow.Exists())
            arrow.Color = isAtEnd ? Grey : Color.White;
    }
}
