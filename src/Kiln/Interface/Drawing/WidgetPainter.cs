namespace Kiln;

/// <summary>Turns the local points of one widget into corners on the screen, cut off where a scroll view ends.</summary>
ref struct WidgetPainter
{
    readonly QuadBatch _batch;
    readonly Rect _area;
    readonly Vector4 _right, _up, _origin;
    Vector4 _tint;
    readonly ReadOnlySpan<Cut> _cuts;

    /// <summary>Points with a negative distance are cut away.</summary>
    public readonly record struct Cut(Vector2 Normal, float Distance)
    {
        public float At(Vector2 point) => Vector2.Dot(Normal, point) + Distance;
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
    public readonly void Polygon(scoped ReadOnlySpan<Vector2> points, Rect rect, Vector2 uvFrom, Vector2 uvTo, float unit)
    {
        Span<Vector2> left = stackalloc Vector2[points.Length + _cuts.Length];
        if (_cuts.Length > 0)
            points = left[..CutOff(points, left)];
        for (var i = 1; i + 1 < points.Length; i += 2)
        {
            var corners = _batch.Add();
            Set(ref corners[0], points[0], rect, uvFrom, uvTo, unit);
            Set(ref corners[1], points[i], rect, uvFrom, uvTo, unit);
            Set(ref corners[2], points[i + 1], rect, uvFrom, uvTo, unit);
            Set(ref corners[3], points[Math.Min(i + 2, points.Length - 1)], rect, uvFrom, uvTo, unit);
        }
    }

    readonly void Set(ref QuadCorner corner, Vector2 point, Rect rect, Vector2 uvFrom, Vector2 uvTo, float unit)
    {
        var share = (point - rect.Min) / Vector2.Max(rect.Size, new(1e-6f));
        corner.Place = _right * point.X + _up * point.Y + _origin;
        corner.Uv = uvFrom + (uvTo - uvFrom) * share;
        corner.At = (point - _area.Min) / Vector2.Max(_area.Size, new(1e-6f));
        corner.Tint = _tint;
        corner.Unit = unit;
    }

    readonly int CutOff(ReadOnlySpan<Vector2> points, Span<Vector2> left)
    {
        Span<Vector2> before = stackalloc Vector2[left.Length];
        points.CopyTo(left);
        var count = points.Length;
        foreach (var cut in _cuts)
        {
            left[..count].CopyTo(before);
            var (had, at) = (count, 0);
            for (var i = 0; i < had; i++)
            {
                var (a, b) = (before[i], before[(i + 1) % had]);
                var (inA, inB) = (cut.At(a), cut.At(b));
                if (inA >= 0)
                    left[at++] = a;
                if (inA >= 0 != inB >= 0)
                    left[at++] = a + (b - a) * (inA / (inA - inB));
            }
            count = at;
        }
        return count;
    }
}
