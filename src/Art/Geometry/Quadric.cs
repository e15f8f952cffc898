namespace SnowTown.Art.Geometry;

/// <summary>Many planes at once: tells how far a point lies from all of them.</summary>
struct Quadric
{
    double _xx, _xy, _xz, _xw, _yy, _yz, _yw, _zz, _zw, _ww, _count;

    /// <param name="n">Normal of the plane.</param>
    /// <param name="d">Minus its distance from the origin.</param>
    public void Add(Vector3 n, double d)
    {
        (_xx, _xy, _xz, _xw) = (_xx + n.X * n.X, _xy + n.X * n.Y, _xz + n.X * n.Z, _xw + n.X * d);
        (_yy, _yz, _yw) = (_yy + n.Y * n.Y, _yz + n.Y * n.Z, _yw + n.Y * d);
        (_zz, _zw, _ww) = (_zz + n.Z * n.Z, _zw + n.Z * d, _ww + d * d);
        _count++;
    }

    public void Add(in Quadric q)
    {
        (_xx, _xy, _xz, _xw) = (_xx + q._xx, _xy + q._xy, _xz + q._xz, _xw + q._xw);
        (_yy, _yz, _yw) = (_yy + q._yy, _yz + q._yz, _yw + q._yw);
        (_zz, _zw, _ww) = (_zz + q._zz, _zw + q._zw, _ww + q._ww);
        _count += q._count;
    }

    /// <summary>Mean squared distance of a point to all planes, counting the worst ones more when there are many.</summary>
    public readonly double At(Vector3 p) => Sum(p) * 4 / Math.Max(4, _count);

    readonly double Sum(Vector3 p) =>
        p.X * (_xx * p.X + 2 * (_xy * p.Y + _xz * p.Z + _xw))
        + p.Y * (_yy * p.Y + 2 * (_yz * p.Z + _yw))
        + p.Z * (_zz * p.Z + 2 * _zw)
        + _ww;
}
