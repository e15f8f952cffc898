namespace Kiln;

/// <summary>Turns the local points of one widget into corners on the screen, cut off where a scroll view ends.</summary>
ref struct WidgetPainter
{
    readonly QuadBatch _batch;
    readonly Rect _area;
    readonly Vector4 _right, _up, _origin;
    Vector4 _tint;
    readonly ReadOnlySpan<Cut> _cuts;

    /// <summary>Points with a negative distance are cut away; up to the soft distance they are see-through.</summary>
    public readonly record struct Cut(Vector2 Normal, float Distance, float Soft = 0)
    {
        public float At(Vector2 point) => Vector2.Dot(Normal, point) + Distance;
        public float Strength(Vector2 point) => Soft > 0 ? Math.Clamp(At(point) / Soft, 0, 1) : 1;

        /// <summary>Keep only what is whole, and only what isn't.</summary>
        public Cut Whole => new(Normal, Distance - Soft);
        public Cut Fading => new(-Normal, Soft - Distance);
    }

    public WidgetPainter(QuadBatch batch, Rect area, in Matrix4x4 toScreen, Color tint, ReadOnlySpan<Cut> cuts)
    {
        (_batch, _area) = (batch, area);
        _cuts = cuts;
        _right = new(toScreen.M11, toScreen.M12, toScreen.M13, toScreen.M14);
        _up = new(toScreen.M21, toScreen.M22, toScreen.M23, toScreen.M24);
        _origin = new(toScreen.M41, toScreen.M42, toScreen.M43, toScreen.M44);
        _tint = new Vector4(tint.R * tint.A, tint.G * tint.A, tint.B * tint.A, tint.A);
    }

    /// <summary>For drawings that hold the widget's colour already: only its alpha counts.</summary>
    public readonly WidgetPainter Untinted => this with { _tint = new(_tint.W) };

    /// <summary>A rectangle that shows a part of a texture; uv names its lower left and upper right corner.</summary>
    public readonly void Quad(Rect rect, Vector2 uvFrom, Vector2 uvTo, float unit)
    {
        ReadOnlySpan<Vector2> points = [rect.Min, new(rect.X, rect.Max.Y), rect.Max, new(rect.Max.X, rect.Y)];
        Polygon(points, rect, uvFrom, uvTo, unit);
    }

    /// <summary>A convex part of such a rectangle.</summary>
    public readonly void Polygon(scoped ReadOnlySpan<Vector2> points, Rect rect, Vector2 uvFrom, Vector2 uvTo, float unit) =>
        CutOff(points, 0, new(rect, uvFrom, uvTo, unit));

    /// <summary>What is seen of a texture, and where.</summary>
    readonly record struct Look(Rect Rect, Vector2 UvFrom, Vector2 UvTo, float Unit);

    readonly void CutOff(scoped ReadOnlySpan<Vector2> points, int next, in Look look)
    {
        if (next == _cuts.Length)
        {
            Fan(points, look);
            return;
        }
        var cut = _cuts[next];
        Span<Vector2> left = stackalloc Vector2[points.Length + 1];
        points = left[..Keep(cut, points, left)];
        if (cut.Soft <= 0)
        {
            CutOff(points, next + 1, look);
            return;
        }
        Span<Vector2> part = stackalloc Vector2[points.Length + 1];
        CutOff(part[..Keep(cut.Whole, points, part)], next + 1, look);
        CutOff(part[..Keep(cut.Fading, points, part)], next + 1, look);
    }

    readonly void Fan(scoped ReadOnlySpan<Vector2> points, in Look look)
    {
        for (var i = 1; i + 1 < points.Length; i += 2)
        {
            var corners = _batch.Add();
            Set(ref corners[0], points[0], look);
            Set(ref corners[1], points[i], look);
            Set(ref corners[2], points[i + 1], look);
            Set(ref corners[3], points[Math.Min(i + 2, points.Length - 1)], look);
        }
    }

    readonly void Set(ref QuadCorner corner, Vector2 point, in Look look)
    {
        var share = (point - look.Rect.Min) / Vector2.Max(look.Rect.Size, new(1e-6f));
        corner.Place = _right * point.X + _up * point.Y + _origin;
        corner.Uv = look.UvFrom + (look.UvTo - look.UvFrom) * share;
        corner.At = (point - _area.Min) / Vector2.Max(_area.Size, new(1e-6f));
        corner.Tint = _tint;
        foreach (var cut in _cuts)
            corner.Tint *= cut.Strength(point);
        corner.Unit = look.Unit;
    }

    /// <summary>The part of a convex polygon on the right side of the line.</summary>
    static int Keep(in Cut cut, scoped ReadOnlySpan<Vector2> points, scoped Span<Vector2> left)
    {
        var count = 0;
        for (var i = 0; i < points.Length; i++)
        {
            var (a, b) = (points[i], points[(i + 1) % points.Length]);
            var (inA, inB) = (cut.At(a), cut.At(b));
            if (inA >= 0)
                left[count++] = a;
            if (inA >= 0 != inB >= 0)
                left[count++] = a + (b - a) * (inA / (inA - inB));
        }
        return count;
    }
}
