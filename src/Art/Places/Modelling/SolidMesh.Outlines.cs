/*
 * Turns a flat outline into a solid centred on z = 0: a bevelled rim and two caps. The path
 * overload samples points and hands them to the other Extrude, which first makes the outline
 * counter-clockwise; EdgeNormal, Inset and CutEars rely on that order. Edge builds the rim side by
 * side, and the caps fill the inset outline with the triangles of CutEars.
 */
using SkiaSharp;

namespace SnowTown.Art.Places.Modelling;

sealed partial class SolidMesh
{
    /// <summary>Gives a flat outline (x, y) a thickness along z, with softened edges.</summary>
    public void Extrude(IReadOnlyList<Vector2> outline, float thickness, float round = 0.04f)
    {
        var points = Area(outline) > 0 ? outline.ToArray() : [.. outline.Reverse()];
        var inset = Enumerable.Range(0, points.Length).Select(i => Inset(points, i, round)).ToArray();
        for (var i = 0; i < points.Length; i++)
            Edge(points, inset, i, thickness / 2, round);
        var faces = CutEars(inset);
        foreach (var side in new[] { 1, -1 })
        {
            var first = Vertices.Count;
            foreach (var p in inset)
                Add(new(p, thickness / 2 * side), new(0, 0, side));
            foreach (var (a, b, c) in faces)
                Triangle(first + a, first + (side > 0 ? b : c), first + (side > 0 ? c : b));
        }
    }

    /// <summary>
    /// Extrudes a single closed contour of path data (y down, box 100 x 100), scaled to <paramref name="size"/>, centred.
    /// </summary>
    public void Extrude(string pathData, float size, float thickness, int steps = 36, float round = 0.04f)
    {
        using var path = SKPath.ParseSvgPathData(pathData);
        using var walk = new SKPathMeasure(path, true);
        // The walk stops one step before its end, which is the start again: 36 steps over a length
        // of 360 end at 350.
        List<Vector2> points = [];
        for (var i = 0; i < steps; i++)
            if (walk.GetPosition(walk.Length * i / steps, out var p))
                points.Add(new Vector2(p.X - 50, 50 - p.Y) * size / 100);
        Extrude(points, thickness, round);
    }

    /// <summary>
    /// One side of the rim: front bevel, wall, back bevel. Neighbouring sides share normals unless they meet at a sharp corner.
    /// </summary>
    void Edge(Vector2[] points, Vector2[] inset, int i, float half, float round)
    {
        var next = (i + 1) % points.Length;
        var normal = EdgeNormal(points, i);
        var before = EdgeNormal(points, i - 1);
        var after = EdgeNormal(points, next);
        // A dot above 0.7 is a turn of less than about 45 degrees. A circle of 36 points turns by
        // 10 and looks smooth; a square has dot 0 and keeps hard edges.
        var from = Vector2.Dot(normal, before) > 0.7f ? Vector2.Normalize(normal + before) : normal;
        var to = Vector2.Dot(normal, after) > 0.7f ? Vector2.Normalize(normal + after) : normal;
        (float Z, float Tilt)[] rows = [(-half, -1), (-half + round, 0), (half - round, 0), (half, 1)];
        var first = Vertices.Count;
        foreach (var (z, tilt) in rows)
        {
            var corners = tilt != 0 ? inset : points;
            Add(new(corners[i], z), new(from, tilt));
            Add(new(corners[next], z), new(to, tilt));
        }
        Grid(first, 2, rows.Length);
    }

    /// <summary>
    /// Twice the signed area, positive when counter-clockwise: 2 for a unit square.
    /// </summary>
    static float Area(IReadOnlyList<Vector2> points)
    {
        var area = 0f;
        for (var i = 0; i < points.Count; i++)
        {
            var (a, b) = (points[i], points[(i + 1) % points.Count]);
            area += a.X * b.Y - b.X * a.Y;
        }
        return area;
    }

    /// <summary>
    /// Points outwards if the outline is counter-clockwise: edge (1, 0) gives (0, -1). Index -1 is
    /// the last edge. Neighbouring points must differ, or there is no direction to normalize.
    /// </summary>
    static Vector2 EdgeNormal(Vector2[] points, int i)
    {
        var edge = points[(i + 1) % points.Length] - points[(i + points.Length) % points.Length];
        return Vector2.Normalize(new Vector2(edge.Y, -edge.X));
    }

    static Vector2 Inset(Vector2[] points, int i, float round)
    {
        var a = EdgeNormal(points, i - 1);
        var b = EdgeNormal(points, i);
        // Keeps the point round away from both edges: at a right angle the divisor is 1 and it
        // moves by round along each normal. The floor of 0.5 limits the shift at very sharp
        // corners.
        return points[i] - (a + b) * round / Math.Max(0.5f, 1 + Vector2.Dot(a, b));
    }

    /// <summary>
    /// Cuts off convex corners that hold no other remaining point; n points give n - 2 triangles.
    /// If no such corner turns up, the limit on tries ends the search and the rest stays uncovered.
    /// </summary>
    static List<(int, int, int)> CutEars(Vector2[] points)
    {
        var left = Enumerable.Range(0, points.Length).ToList();
        List<(int, int, int)> triangles = [];
        for (var tries = 0; left.Count > 3 && tries < 10_000; tries++)
        {
            var i = tries % left.Count;
            var a = left[(i + left.Count - 1) % left.Count];
            var b = left[i];
            var c = left[(i + 1) % left.Count];
            if (Cross(points[a], points[b], points[c]) <= 0
                || left.Exists(p => p != a && p != b && p != c && IsInside(points, a, b, c, p)))
                continue;
            triangles.Add((a, b, c));
            left.RemoveAt(i);
        }
        if (left.Count == 3)
            triangles.Add((left[0], left[1], left[2]));
        return triangles;
    }

    static bool IsInside(Vector2[] points, int a, int b, int c, int p) =>
        Cross(points[a], points[b], points[p]) >= 0 && Cross(points[b], points[c], points[p]) >= 0
            && Cross(points[c], points[a], points[p]) >= 0;

    /// <summary>
    /// Above zero when c lies to the left of the way from a to b.
    /// </summary>
    static float Cross(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
