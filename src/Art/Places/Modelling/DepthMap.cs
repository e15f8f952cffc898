/*
 * Answers whether a point is hidden from one direction, by way of a square grid of depths. The
 * constructor fixes the view, Draw enters triangles and Sees compares a point with what is there,
 * so everything that hides must be drawn before the first question. Project serves both, which
 * keeps their pixels and depths comparable. The direction must have length 1, else the depths are
 * stretched.
 */
namespace SnowTown.Art.Places.Modelling;

/// <summary>Sees triangles from one direction, without perspective, and keeps for each spot how far the nearest one is.</summary>
sealed class DepthMap
{
    const int Side = 1024;

    /// <summary>Steep triangles are pushed back, else they'd shade themselves; in shares of the reach.</summary>
    const float MostPush = 0.02f;

    readonly float[] _depths = new float[Side * Side];
    readonly Vector3 _middle, _right, _up, _away;
    readonly float _scale, _reach;

    public DepthMap(Vector3 towardsEye, Vector3 middle, float reach)
    {
        (_middle, _away, _scale, _reach) = (middle, -towardsEye, Side / (2 * reach), reach);
        // Straight up and down, the cross product with Y would vanish, so Z steps in.
        _right = Vector3.Normalize(Vector3.Cross(towardsEye, Math.Abs(towardsEye.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY));
        _up = Vector3.Cross(_right, towardsEye);
        Array.Fill(_depths, float.MaxValue);
    }

    /// <summary>Nothing drawn lies between the eye and this point.</summary>
    public bool Sees(Vector3 point, float tolerance)
    {
        var p = Project(point);
        // Floor, not a plain cast, which would pull -0.5 to pixel 0. Points off the map count as
        // seen.
        var (x, y) = ((int)MathF.Floor(p.X), (int)MathF.Floor(p.Y));
        return x < 0 || y < 0 || x >= Side || y >= Side || p.Z <= _depths[y * Side + x] + tolerance;
    }

    public void Draw(ReadOnlySpan<Vector3> corners)
    {
        for (var i = 0; i + 2 < corners.Length; i += 3)
            Draw(Project(corners[i]), Project(corners[i + 1]), Project(corners[i + 2]));
    }

    Vector3 Project(Vector3 point)
    {
        point -= _middle;
        return new(Vector3.Dot(point, _right) * _scale + Side / 2, Vector3.Dot(point, _up) * _scale + Side / 2,
            Vector3.Dot(point, _away));
    }

    void Draw(Vector3 a, Vector3 b, Vector3 c)
    {
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        // Seen edge-on it covers nothing and would divide by zero. Otherwise the sign of the area
        // cancels out below, so both windings are drawn.
        if (Math.Abs(area) < 1e-6f)
            return;
        // Depth changes evenly over the triangle.
        var acrossX = ((b.Z - a.Z) * (c.Y - a.Y) - (c.Z - a.Z) * (b.Y - a.Y)) / area;
        var acrossY = ((c.Z - a.Z) * (b.X - a.X) - (b.Z - a.Z) * (c.X - a.X)) / area;
        // At 0.1 of depth per pixel the push is 0.15; with a reach of 60 it stops at 1.2.
        var push = Math.Min(1.5f * Math.Max(Math.Abs(acrossX), Math.Abs(acrossY)), _reach * MostPush);
        var (fromY, toY) = Span(Math.Min(a.Y, Math.Min(b.Y, c.Y)), Math.Max(a.Y, Math.Max(b.Y, c.Y)));
        for (var y = fromY; y <= toY; y++)
        {
            // If no edge crosses the row, these make Span return an empty range.
            var (left, right) = (float.MaxValue, float.MinValue);
            Cross(a, b, y + 0.5f, ref left, ref right);
            Cross(b, c, y + 0.5f, ref left, ref right);
            Cross(c, a, y + 0.5f, ref left, ref right);
            var (fromX, toX) = Span(left, right);
            var depth = a.Z + (fromX + 0.5f - a.X) * acrossX + (y + 0.5f - a.Y) * acrossY + push;
            var row = _depths.AsSpan(y * Side, Side);
            for (var x = fromX; x <= toX; x++, depth += acrossX)
                if (depth < row[x])
                    row[x] = depth;
        }
    }

    /// <summary>The pixels whose middle lies between two places.</summary>
    static (int From, int To) Span(float from, float to) =>
        ((int)Math.Clamp(MathF.Ceiling(from - 0.5f), 0, Side), (int)Math.Clamp(MathF.Floor(to - 0.5f), -1, Side - 1));

    static void Cross(Vector3 a, Vector3 b, float y, ref float left, ref float right)
    {
        // Goes on only if the ends lie on different sides of y, so level edges drop out and b.Y -
        // a.Y is never zero.
        if (a.Y <= y == b.Y <= y)
            return;
        var x = a.X + (b.X - a.X) * (y - a.Y) / (b.Y - a.Y);
        (left, right) = (Math.Min(left, x), Math.Max(right, x));
    }
}
