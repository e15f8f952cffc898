/*
 * Arranges child objects in grids or lines and fits objects to their content. Layouts and
 * FitContent components register with LayoutSystem while enabled, and it runs them in rounds until
 * nothing changes or its limit is reached. In a round the fits come first, so a layout already
 * sees its object's new size; then each layout whose Signature differs from LastSignature is
 * arranged. Arrange works out an offset for each counted child and hands it to Put, which alone
 * writes the child's area. LayoutItem feeds into this through Counts and SizeOf.
 */
namespace Kiln;

/// <summary>Places the objects below it. Switched off, it leaves them where they are.</summary>
public abstract class Layout : SceneComponent
{
    /// <summary>Left, top, right, bottom.</summary>
    public Vector4 Margins { get; set; }

    /// <summary>Where the items stand in spare room, from the left and from below, 0 to 1.</summary>
    public Vector2 Align { get; set; } = new(0.5f);

    /// <summary>What all items take, with the margins.</summary>
    internal abstract Vector2 Wanted { get; }
    internal abstract void Arrange();

    /// <summary>Changes with whatever the layout depends on.</summary>
    internal virtual int Signature
    {
        get
        {
            var all = new HashCode();
            all.Add(Object.Area.Rect);
            all.Add(Margins);
            all.Add(Align);
            var children = Transform.Children;
            for (var i = 0; i < children.Count; i++)
            {
                if (!Counts(children[i].Object))
                    continue;
                // Identity and order both enter the hash, so swapping two children of equal size
                // still causes a new arrangement. Child positions stay out: a child moved by other
                // code remains there until something counted here changes.
                all.Add(System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(children[i]));
                all.Add(SizeOf(children[i].Object));
            }
            return all.ToHashCode();
        }
    }

    internal int LastSignature { get; set; }

    protected override void OnEnabled()
    {
        // Forgets the last arrangement, since children may have been moved or resized while the
        // layout was off.
        LastSignature = 0;
        LayoutSystem.Layouts.Add(this);
    }

    protected override void OnDisabled() => LayoutSystem.Layouts.Remove(this);

    /// <summary>
    /// Only the child's own switch is asked, not whether its parents are active. A child without an
    /// enabled LayoutItem takes part.
    /// </summary>
    private protected static bool Counts(SceneObject o) =>
        o.ActiveSelf && !o.IsDestroyed && !(LayoutItem.Of(o)?.Ignored ?? false);

    private protected int Count
    {
        get
        {
            var (count, children) = (0, Transform.Children);
            for (var i = 0; i < children.Count; i++)
                count += Counts(children[i].Object) ? 1 : 0;
            return count;
        }
    }

    /// <summary>
    /// A size given by LayoutItem wins over the area's own; Put then writes it into the area.
    /// </summary>
    private protected static Vector2 SizeOf(SceneObject o) => LayoutItem.Of(o)?.Size ?? o.Area.Size;

    /// <summary>The rectangle of an item, from the upper left corner inside the margins.</summary>
    private protected void Put(SceneObject item, Vector2 from, Vector2 size)
    {
        var area = item.Area;
        // With both anchors on the parent's upper left corner, the position is counted from there
        // with y upwards, which is why the downward offsets are subtracted below.
        area.AnchorMin = area.AnchorMax = new(0, 1);
        if (area.Size != size)
            area.SetSize(size.X, size.Y);
        // This finds the item's lower left corner, then moves to its pivot. With margins of 10, no
        // offset, a size of 100 by 40 and a pivot in the middle: x = 10 + 50 = 60, y = -10 - 40 +
        // 20 = -30.
        var place = new Vector2(Margins.X + from.X, -Margins.Y - from.Y - size.Y) + area.Pivot * size;
        area.Position = new Vector3(place, area.Position.Z);
    }

    private protected Vector2 Borders => new(Margins.X + Margins.Z, Margins.Y + Margins.W);
    /// <summary>
    /// Goes below zero when the margins exceed the object's size, so users of it have to cope with
    /// negative room.
    /// </summary>
    private protected Vector2 Room => Object.Area.Size - Borders;
}

/// <summary>Equal cells, filled line by line from the upper left.</summary>
public class GridLayout : Layout
{
    /// <summary>
    /// Replaces the centred default of the base class, so spare room ends up at the right and
    /// below.
    /// </summary>
    public GridLayout() => Align = new(0, 1);

    public Vector2 CellSize { get; set; } = new(100);
    public Vector2 Spacing { get; set; }

    /// <summary>Fixed number; 0: as many as there is room for, or as <see cref="Rows"/> asks.</summary>
    public int Columns { get; set; }
    public int Rows { get; set; }

    int Across
    {
        get
        {
            if (Columns > 0)
                return Columns;
            // Rounds up: 7 items in 3 rows give (7 + 2) / 3 = 3 columns. The result is at least 1
            // even without items, because callers divide by it.
            if (Rows > 0)
                return Math.Max(1, (Count + Rows - 1) / Rows);
            // The added gap makes up for the one that the last column doesn't need, and 0.5 keeps
            // a row that just fits from losing a column to rounding.
            return Math.Max(1, (int)((Room.X + Spacing.X + 0.5f) / (CellSize.X + Spacing.X)));
        }
    }

    internal override Vector2 Wanted
    {
        get
        {
            // Fewer items than columns ask only for the columns they fill. Without items only the
            // margins remain.
            var (across, count) = (Across, Count);
            return Borders + SizeOf(Math.Min(across, count), (count + across - 1) / across);
        }
    }

    /// <summary>
    /// Whatever Arrange reads beyond the base values has to be listed here, or changing it would
    /// not trigger a new arrangement.
    /// </summary>
    internal override int Signature => HashCode.Combine(base.Signature, CellSize, Spacing, Columns, Rows);

    internal override void Arrange()
    {
        var (across, count, at, children) = (Across, Count, 0, Transform.Children);
        // Held at zero, so a grid too large for its room starts at the upper left and runs over to
        // the right and below.
        var spare = Vector2.Max(Vector2.Zero, Room - SizeOf(Math.Min(across, count), (count + across - 1) / across));
        var start = new Vector2(spare.X * Align.X, spare.Y * (1 - Align.Y));
        for (var i = 0; i < children.Count; i++)
        {
            if (!Counts(children[i].Object))
                continue;
            // The remainder is the column and the quotient the row: with 3 across, at = 4 lands in
            // column 1 of row 1, both counted from 0.
            Put(children[i].Object, start + new Vector2(at % across, at / across) * (CellSize + Spacing), CellSize);
            at++;
        }
    }

    /// <summary>
    /// Takes off the gap after the last column and row; zero columns would otherwise give a
    /// negative size.
    /// </summary>
    Vector2 SizeOf(int columns, int rows) => Vector2.Max(Vector2.Zero, new Vector2(columns, rows) * (CellSize + Spacing) - Spacing);
}

/// <summary>One after the other, each with its own size: from the left, or from above.</summary>
public class LineLayout : Layout
{
    public bool Vertical { get; set; }
    public float Spacing { get; set; }

    internal override Vector2 Wanted => Borders + Items;

    internal override int Signature => HashCode.Combine(base.Signature, Vertical, Spacing);

    Vector2 Items
    {
        get
        {
            var (all, children) = (Vector2.Zero, Transform.Children);
            for (var i = 0; i < children.Count; i++)
            {
                if (!Counts(children[i].Object))
                    continue;
                var size = SizeOf(children[i].Object);
                // Lengths add up along the line, while across it the largest item decides.
                all = Vertical ? new(Math.Max(all.X, size.X), all.Y + size.Y + Spacing) : new(all.X + size.X + Spacing, Math.Max(all.Y, size.Y));
            }
            // Each item brought a gap, so one is taken off again: 50 and 30 with a spacing of 10
            // sum to 100 and give 90. An empty line has none to take off.
            var last = all == default ? 0 : Spacing;
            return Vertical ? all - new Vector2(0, last) : all - new Vector2(last, 0);
        }
    }

    internal override void Arrange()
    {
        var (spare, children) = (Room - Items, Transform.Children);
        // Align.Y counts from below but offsets run downwards, hence 1 - Align.Y. Spare room may
        // be negative here: -40 with a centred line starts it at -20, so it runs over equally at
        // both ends.
        var along = Vertical ? spare.Y * (1 - Align.Y) : spare.X * Align.X;
        for (var i = 0; i < children.Count; i++)
        {
            if (!Counts(children[i].Object))
                continue;
            var size = SizeOf(children[i].Object);
            // Across the line each item is aligned by its own size, so items of different heights
            // or widths can start at different offsets.
            Put(children[i].Object, Vertical ? new((Room.X - size.X) * Align.X, along) : new(along, (Room.Y - size.Y) * (1 - Align.Y)), size);
            along += Spacing + (Vertical ? size.Y : size.X);
        }
    }
}

/// <summary>What one object asks of the layout above it.</summary>
public class LayoutItem : SceneComponent
{
    public Vector2? Size { get; set; }
    public bool Ignored { get; set; }

    internal static LayoutItem? Of(SceneObject o)
    {
        var components = o.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is LayoutItem { Enabled: true } item)
                return item;
        return null;
    }
}

/// <summary>Makes its object as large as its layout or label wants.</summary>
public class FitContent : SceneComponent
{
    public bool Horizontal { get; set; } = true;
    public bool Vertical { get; set; } = true;

    protected override void OnEnabled() => LayoutSystem.Fits.Add(this);
    protected override void OnDisabled() => LayoutSystem.Fits.Remove(this);

    /// <summary>Whether the size changed.</summary>
    internal bool Fit()
    {
        var (now, wanted) = (Object.Area.Size, Wanted);
        // An axis that is switched off keeps its present size.
        var next = new Vector2(Horizontal ? wanted.X : now.X, Vertical ? wanted.Y : now.Y);
        if (Vector2.Distance(next, now) < 0.01f)
            return false;
        // Returning true after this makes LayoutSystem go another round, in which enclosing
        // layouts and fits can take up the new size.
        Object.Area.SetSize(next.X, next.Y);
        return true;
    }

    Vector2 Wanted
    {
        get
        {
            var components = Object.Components;
            for (var i = 0; i < components.Count; i++)
            {
                // The first match in component order decides, so a layout placed before a label on
                // the same object wins.
                if (components[i] is Layout { Enabled: true } layout)
                    return layout.Wanted;
                if (components[i] is Label label)
                    return label.PreferredSize;
            }
            return Object.Area.Size;
        }
    }
}
