/*
 * Samples a curve at 24 steps per piece and notes the distance covered up to each sample. At turns
 * a share of the whole length into a place by searching those distances and mixing the two samples
 * around it, which is what keeps the speed even. Bezier and Spline only check the points and
 * supply the curve; it is called in the constructor alone.
 */
namespace Kiln;

/// <summary>A way through points, walked at an even speed.</summary>
public sealed class Way
{
    const int StepsPerPiece = 24;

    readonly Vector3[] _places;
    readonly float[] _lengths;

    Way(int pieces, Func<int, float, Vector3> curve)
    {
        _places = new Vector3[pieces * StepsPerPiece + 1];
        _lengths = new float[_places.Length];
        for (var i = 0; i < _places.Length; i++)
        {
            // The very last sample would open a piece that doesn't exist, so it closes the last
            // one: with 2 pieces, i = 48 gives piece 1 and t = 1.
            var piece = Math.Min(i / StepsPerPiece, pieces - 1);
            _places[i] = curve(piece, (i - piece * StepsPerPiece) / (float)StepsPerPiece);
            _lengths[i] = i == 0 ? 0 : _lengths[i - 1] + Vector3.Distance(_places[i - 1], _places[i]);
        }
    }

    /// <summary>
    /// Start, two points that pull, and end; each further piece adds two pulling points and its end. Three points: one pulls.
    /// </summary>
    public static Way Bezier(params Vector3[] points) => points.Length switch
    {
        3 => Bezier(points[0], Vector3.Lerp(points[0], points[1], 2 / 3f), Vector3.Lerp(points[2], points[1], 2 / 3f), points[2]),
        >= 4 when points.Length % 3 == 1 => new(points.Length / 3, (piece, t) => Pulled(points.AsSpan(piece * 3, 4), t)),
        _ => throw new ArgumentException($"A way of this kind has 3, 4, 7, 10 ... points, not {points.Length}"),
    };

    /// <summary>A smooth way through all points.</summary>
    public static Way Spline(params Vector3[] points) => points.Length >= 2
        ? new(points.Length - 1, (piece, t) => Smooth(points, piece, t))
        : throw new ArgumentException("A way needs at least 2 points");

    public Vector3 At(float share)
    {
        var length = Math.Clamp(share, 0, 1) * _lengths[^1];
        var after = Array.BinarySearch(_lengths, length);
        // An exact find needs no mixing. A way whose points all coincide has length 0 and ends
        // here too, so the division below never meets equal lengths.
        if (after >= 0)
            return _places[share >= 1 ? ^1 : after];
        // A miss gives the complement of the first larger entry: lengths 0, 1, 3 and a wanted 2
        // give index 2, so places 1 and 2 are mixed half and half.
        after = ~after;
        return Vector3.Lerp(_places[after - 1], _places[after],
            (length - _lengths[after - 1]) / (_lengths[after] - _lengths[after - 1]));
    }

    static Vector3 Pulled(ReadOnlySpan<Vector3> p, float t)
    {
        var s = 1 - t;
        return p[0] * (s * s * s) + p[1] * (3 * s * s * t) + p[2] * (3 * s * t * t) + p[3] * (t * t * t);
    }

    static Vector3 Smooth(Vector3[] points, int piece, float t)
    {
        // The first and last piece lack an outer neighbour; the end point stands in for it.
        Vector3 a = points[Math.Max(piece - 1, 0)], b = points[piece], c = points[piece + 1],
            d = points[Math.Min(piece + 2, points.Length - 1)];
        // Catmull-Rom: t = 0 gives b and t = 1 gives c, so neighbouring pieces join.
        return b + (c - a) * (t / 2) + (a * 2 - b * 5 + c * 4 - d) * (t * t / 2) + (b * 3 - a - c * 3 + d) * (t * t * t / 2);
    }
}
