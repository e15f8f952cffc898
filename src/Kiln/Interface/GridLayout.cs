/*
 * Lays the counted children into equal cells and reports the size such a grid needs. Across
 * settles the number of columns first; Wanted and Arrange both derive the rows from it by rounding
 * up, so measuring and placing agree. LayoutSystem calls Arrange only when Signature differs from
 * the stored one, so a property that moves cells has to be part of it.
 */
namespace Kiln;

/// <summary>Equal cells, filled line by line from the upper left.</summary>
public class GridLayout : Layout
{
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
            if (Rows > 0)
                return Math.Max(1, (Count + Rows - 1) / Rows);
            // n cells need only n - 1 gaps, so one gap is added to the room: 320 wide with cells
            // of 100 and gaps of 10 gives 330.5 / 110, thus 3.
            return Math.Max(1, (int)((Room.X + Spacing.X + 0.5f) / (CellSize.X + Spacing.X)));
        }
    }

    internal override Vector2 Wanted
    {
        get
        {
            var (across, count) = (Across, Count);
            return Borders + SizeOf(Math.Min(across, count), (count + across - 1) / across);
        }
    }

    internal override int Signature => HashCode.Combine(base.Signature, CellSize, Spacing, Columns, Rows);

    internal override void Arrange()
    {
        var (across, count, at, children) = (Across, Count, 0, Transform.Children);
        var spare = Vector2.Max(Vector2.Zero, Room - SizeOf(Math.Min(across, count), (count + across - 1) / across));
        var start = new Vector2(spare.X * Align.X, spare.Y * (1 - Align.Y));
        for (var i = 0; i < children.Count; i++)
        {
            // Skipped children don't advance at, so they leave no empty cell.
            if (!Counts(children[i].Object))
                continue;
            Put(children[i].Object, start + new Vector2(at % across, at / across) * (CellSize + Spacing), CellSize);
            at++;
        }
    }

    Vector2 SizeOf(int columns, int rows) =>
        Vector2.Max(Vector2.Zero, new Vector2(columns, rows) * (CellSize + Spacing) - Spacing);
}
