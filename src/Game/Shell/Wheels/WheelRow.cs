using SnowTown.Presentation;

namespace SnowTown.Shell.Wheels;

/// <summary>One row of a wheel, or the ground behind it: tells what a finger does there.</summary>
public class WheelRow : GameView, IPointerClick, IDragStart, IDrag, IDragEnd
{
    /// <summary>The finger has it, also where the row has faded away.</summary>
    protected bool haveDraged { get; private set; }

    public bool enableClick = true;
    public Label? Text { get; set; }

    public readonly Signal<WheelRow> onClickSignal = new();
    public readonly Signal<PointerEvent> onBeginDragSignal = new();
    public readonly Signal<PointerEvent> onDragSignal = new();
    public readonly Signal<PointerEvent> onEndDragSignal = new();

    /// <summary>Above the middle of the wheel.</summary>
    public float Height
    {
        get => Object.Area.Position.Y;
        set => Object.Area.Position = new(0, value, 0);
    }

    /// <summary>A row that has faded away can't be touched.</summary>
    public virtual void Show(Color color)
    {
        Text!.Color = color;
        Object.Get<Picture>()!.TakesTouches = color.A > 0;
    }

    public void OnDragStart(PointerEvent e)
    {
        haveDraged = true;
        onBeginDragSignal.Dispatch(e);
    }

    public void OnDrag(PointerEvent e) => onDragSignal.Dispatch(e);
    public void OnDragEnd(PointerEvent e)
    {
        haveDraged = false;
        onEndDragSignal.Dispatch(e);
    }

    /// <summary>The click that ends a drag isn't meant; it comes before that end.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (!haveDraged && enableClick)
            onClickSignal.Dispatch(this);
    }

    protected override void RemoveListeners()
    {
        onClickSignal.RemoveAll();
        onBeginDragSignal.RemoveAll();
        onDragSignal.RemoveAll();
        onEndDragSignal.RemoveAll();
        base.RemoveListeners();
    }
}
