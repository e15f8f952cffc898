/*
 * Formats scene costs as lines of a text table. Head and Line both run over Columns, so one entry
 * there gives a column its title, width, number format and value. Line puts the result of Change
 * behind each number when there is an earlier cost to compare with.
 */
namespace SnowTown.Benchmarks;

/// <summary>One line a scene; a change against an earlier run stands behind each number.</summary>
static class CostTable
{
    readonly record struct Column(string Title, int Width, string Format, Func<SceneCost, double> Value);

    /// <summary>
    /// Widths are least widths: a longer number is not cut but pushes the rest of its line to the
    /// right.
    /// </summary>
    static readonly Column[] Columns =
    [
        new("load ms", 9, "0", cost => cost.LoadMs), new("first ms", 10, "0", cost => cost.FirstMs),
        new("step ms", 9, "0.00", cost => cost.StepMs), new("99 %", 7, "0.00", cost => cost.SlowStepMs),
        new("draw ms", 9, "0.00", cost => cost.DrawMs), new("99 %", 7, "0.00", cost => cost.SlowDrawMs),
        new("picture ms", 12, "0.0", cost => cost.PictureMs), new("99 %", 7, "0", cost => cost.SlowPictureMs),
        new("processor ms", 14, "0", cost => cost.ProcessorMs),
        new("bytes/step", 12, "#,0", cost => cost.BytesPerStep), new("bytes/draw", 12, "#,0", cost => cost.BytesPerDraw),
        new("calls", 7, "0", cost => cost.Calls), new("triangles", 11, "#,0", cost => cost.Triangles), new("MB", 6, "0", cost => cost.Megabytes),
    ];

    const int NameWidth = 18, ChangeWidth = 7;

    public static string Head => "scene".PadRight(NameWidth)
        + string.Concat(Columns.Select(column => column.Title.PadLeft(column.Width)));

    public static string Line(SceneCost cost, SceneCost? before) =>
        cost.Scene.PadRight(NameWidth)
            + string.Concat(Columns.Select(column =>
            column.Value(cost).ToString(column.Format).PadLeft(column.Width) + Change(column, cost, before)));

    /// <summary>
    /// Without an earlier cost nothing is added, not even blanks. With one, a change below 5 %
    /// still fills its width with blanks, which keeps compared lines aligned.
    /// </summary>
    static string Change(Column column, SceneCost cost, SceneCost? before)
    {
        if (before == null)
            return "";
        var (now, then) = (column.Value(cost), column.Value(before));
        // A share of the earlier value: 12 after 10 gives 0.2, shown as (+20%). An earlier zero
        // cannot be divided by, so zero again counts as no change and anything else as (+100%).
        var change = then == 0 ? (now == 0 ? 0 : 1) : now / then - 1;
        return (Math.Abs(change) < 0.05 ? "" : change.ToString("(+0%);(-0%)")).PadLeft(ChangeWidth);
    }
}
