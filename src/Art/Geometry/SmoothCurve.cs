/*
 * Computes a slope for every point once, then blends the two points around x with a cubic; needs
 * at least two points.
 */
namespace SnowTown.Art.Geometry;

/// <summary>Smooth curve through points with rising X that never overshoots: a rising list stays rising.</summary>
public sealed class SmoothCurve
{
    readonly (float X, float Y)[] _points;
    readonly float[] _slopes;

    public SmoothCurve(params (float X, float Y)[] points)
    {
        _points = points;
        var n = points.Length;
        var secants = new float[n - 1];
        for (var i = 0; i < n - 1; i++)
            secants[i] = (points[i + 1].Y - points[i].Y) / (points[i + 1].X - points[i].X);
        _slopes = new float[n];
        (_slopes[0], _slopes[n - 1]) = (secants[0], secants[n - 2]);
        // The harmonic mean stays below twice the flatter secant, which prevents overshooting:
        // secants 1 and 3 give 1.5. At a peak, a valley or a level stretch the slope is 0.
        for (var i = 1; i < n - 1; i++)
            _slopes[i] = secants[i - 1] * secants[i] <= 0 ? 0 : 2 * secants[i - 1] * secants[i] / (secants[i - 1] + secants[i]);
    }

    public float this[float x]
    {
        get
        {
            // Outside the points the end values hold; this also keeps the search below from
            // running past the last point.
            if (x <= _points[0].X)
                return _points[0].Y;
            if (x >= _points[^1].X)
                return _points[^1].Y;
            var i = 0;
            while (x > _points[i + 1].X)
                i++;
            var w = _points[i + 1].X - _points[i].X;
            var t = (x - _points[i].X) / w;
            var t2 = t * t;
            var t3 = t2 * t;
            return (2 * t3 - 3 * t2 + 1) * _points[i].Y
                + (t3 - 2 * t2 + t) * w * _slopes[i]
                + (3 * t2 - 2 * t3) * _points[i + 1].Y
                + (t3 - t2) * w * _slopes[i + 1];
        }
    }
}
