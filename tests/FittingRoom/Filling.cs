/*
 * Walks the box around a projected triangle, clipped to the picture, and stops at the pixels whose
 * centres lie inside. FlatPicture loops over it with foreach, which works on a copy, and gets each
 * pixel's index with a depth blended from the corners. A triangle without area yields nothing.
 */
namespace SnowTown.FittingRoom;

/// <summary>The pixels of a triangle in a <see cref="FlatPicture"/>, and how far away each one is.</summary>
ref struct Filling
{
    readonly Vector3 _a, _b, _c;
    readonly float _area;
    readonly int _left, _right, _bottom;
    int _x, _y;

    public Filling(Vector3 a, Vector3 b, Vector3 c)
    {
        (_a, _b, _c, _area) = (a, b, c, Area(a, b, c));
        (_left, _right) = (Math.Max((int)MathF.Min(a.X, MathF.Min(b.X, c.X)), 0),
            Math.Min((int)MathF.Max(a.X, MathF.Max(b.X, c.X)), FlatPicture.Width - 1));
        (_y, _bottom) = (Math.Max((int)MathF.Min(a.Y, MathF.Min(b.Y, c.Y)), 0),
            Math.Min((int)MathF.Max(a.Y, MathF.Max(b.Y, c.Y)), FlatPicture.Height - 1));
        // One short of the box, since Advance steps before it tests.
        _x = _left - 1;
    }

    public (int Pixel, float Depth) Current { get; private set; }

    public readonly Filling GetEnumerator() => this;

    public static bool IsFront(Vector3 a, Vector3 b, Vector3 c) => Area(a, b, c) > 0;

    static float Area(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    public bool MoveNext()
    {
        while (_area != 0 && Advance())
        {
            var point = new Vector3(_x + 0.5f, _y + 0.5f, 0);
            // Dividing by the signed area makes either winding work. For (0,0), (4,0), (0,4) the
            // area is 16, and pixel 0 gives b = c = 2/16.
            var (b, c) = (Area(_a, point, _c) / _area, Area(_a, _b, point) / _area);
            if (b < 0 || c < 0 || b + c > 1)
                continue;
            Current = (_y * FlatPicture.Width + _x, _a.Z + (_b.Z - _a.Z) * b + (_c.Z - _a.Z) * c);
            return true;
        }
        return false;
    }

    bool Advance()
    {
        if (++_x > _right)
            (_x, _y) = (_left, _y + 1);
        return _x <= _right && _y <= _bottom;
    }
}
