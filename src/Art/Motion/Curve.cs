namespace SnowTown.Art.Motion;

static class Curve
{
    /// <summary>
    /// A smooth curve through four keys. It never shoots over a key: where a number turns back it comes to rest, where it
    /// goes on it keeps its speed.
    /// </summary>
    public static float[] At(
        (float Time, float[] Row)? a, (float Time, float[] Row) b, (float Time, float[] Row) c, (float Time, float[] Row)? d,
        float time, bool feet)
    {
        var h = c.Time - b.Time;
        var x = h < 1e-5f ? 1 : Math.Clamp((time - b.Time) / h, 0, 1);
        var x2 = x * x;
        var x3 = x2 * x;
        var row = new float[b.Row.Length];
        for (var i = 0; i < row.Length; i++)
        {
            var slope = (c.Row[i] - b.Row[i]) / MathF.Max(h, 1e-5f);
            var start = a is { } p ? Slope((b.Row[i] - p.Row[i]) / (b.Time - p.Time), b.Time - p.Time, slope, h) : 0;
            var end = d is { } q ? Slope(slope, h, (q.Row[i] - c.Row[i]) / (q.Time - c.Time), q.Time - c.Time) : 0;
            if (feet && i % Rows.PerFoot < Rows.Lift && Stands(b.Row, i))
                start = 0; // a standing foot rests
            if (feet && i % Rows.PerFoot < Rows.Lift && Stands(c.Row, i))
                end = 0;
            row[i] =
                b.Row[i] * (2 * x3 - 3 * x2 + 1)
                + c.Row[i] * (3 * x2 - 2 * x3)
                + h * (start * (x3 - 2 * x2 + x) + end * (x3 - x2));
        }
        if (feet)
            Step(b.Row, c.Row, x, row);
        return row;
    }

    /// <summary>
    /// A foot that stands here now and there next takes a step, heel first up; two feet go one after the other.
    /// </summary>
    static void Step(float[] from, float[] to, float x, float[] row)
    {
        float Way(int i) =>
            Stands(from, i) && Stands(to, i)
                ? MathF.Sqrt((to[i] - from[i]) * (to[i] - from[i]) + (to[i + 1] - from[i + 1]) * (to[i + 1] - from[i + 1]))
                : 0;
        var left = Way(0);
        var right = Way(Rows.PerFoot);
        var both = left > 0.006f && right > 0.006f;
        foreach (var (i, way, first) in new[] { (0, left, left >= right), (Rows.PerFoot, right, left < right) })
        {
            if (way < 0.006f)
                continue;
            var own = Math.Clamp(both ? (x - (first ? 0 : 0.46f)) / 0.54f : x, 0, 1);
            var gone = Ease.Smooth.At(own);
            var lifted = 4 * gone * (1 - gone);
            for (var k = i; k < i + Rows.PerFoot; k++)
                row[k] = from[k] + (to[k] - from[k]) * gone;
            row[i + Rows.Lift] += lifted * MathF.Min(0.018f + way * 0.22f, 0.075f);
            row[i + Rows.Heel] += lifted * 24 * (1 - gone);
        }
    }

    static bool Stands(float[] row, int i) => row[i / Rows.PerFoot * Rows.PerFoot + Rows.Lift] < 0.004f;

    static float Slope(float before, float h0, float after, float h1)
    {
        if (before * after <= 0)
            return 0;
        var w0 = 2 * h1 + h0;
        var w1 = h1 + 2 * h0;
        return (w0 + w1) / (w0 / before + w1 / after);
    }
}
