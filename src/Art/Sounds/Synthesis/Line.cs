namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>
/// A value that may change over the length of a sound: a plain number, a slide from one value to another,
/// or a line through points. Position runs from 0 (start of the sound) to 1 (its end).
/// </summary>
public readonly struct Line
{
    readonly double _constant;
    readonly Func<double, double>? _shape;

    Line(double constant, Func<double, double>? shape) => (_constant, _shape) = (constant, shape);

    public double At(double position) => _shape is null ? _constant : _shape(position);

    public static implicit operator Line(double constant) => new(constant, null);

    public static Line Of(Func<double, double> shape) => new(0, shape);

    /// <summary>Slides evenly for the ear (by ratio), so it fits frequencies. Both ends must be above zero.</summary>
    public static Line Slide(double from, double to) => Of(x => from * Math.Pow(to / from, x));

    /// <summary>Straight lines through the points, which are in order of position.</summary>
    public static Line Points(params (double Position, double Value)[] points) => Of(x =>
    {
        for (var i = 1; i < points.Length; i++)
        {
            if (x <= points[i].Position)
            {
                var (x0, y0) = points[i - 1];
                var (x1, y1) = points[i];
                return x <= x0 ? y0 : y0 + (y1 - y0) * (x - x0) / (x1 - x0);
            }
        }
        return points[^1].Value;
    });
}
