/*
 * Makes curved shapes by bending one lattice of cells. Lathe, Dish, Ball and Tube only describe
 * where a point (u, v) lies; Surface samples that, has Normals work out smooth normals and which
 * side is outside, adds the vertices and lets Cell join them. Rows that shrink to a point serve as
 * poles, and a wrapped row has its first and last column in the same place. Tube first turns its
 * points into rings, which then act as the rows.
 */
namespace SnowTown.Art.Places.Modelling;

sealed partial class SolidMesh
{
    /// <summary>
    /// Compared with squared distances, so points closer than about 0.00003 count as one.
    /// </summary>
    const float SamePoint = 1e-9f;

    /// <summary>
    /// A surface of columns x rows cells; <paramref name="shape"/> maps (u, v), both 0 to 1, to a point. Normals are smooth.
    /// Closed shapes turn their outside out by themselves; open ones look towards <paramref name="facing"/>.
    /// </summary>
    public void Surface(int columns, int rows, Func<float, float, Vector3> shape, bool wrap = false, Vector3? facing = null,
        bool withUv = false)
    {
        // One more column than cells even when wrapped: the seam has two vertices, so that u can
        // be 0 on one and 1 on the other. The shape gets u = 0 for both, which makes them meet
        // exactly.
        var width = columns + 1;
        var height = rows + 1;
        var points = new Vector3[width * height];
        for (var r = 0; r < height; r++)
            for (var c = 0; c < width; c++)
                points[r * width + c] = shape(wrap && c == columns ? 0 : c / (float)columns, r / (float)rows);

        var (normals, isInsideOut) = Normals(points, width, wrap, facing);
        var first = Vertices.Count;
        for (var i = 0; i < points.Length; i++)
            Add(points[i], normals[i], withUv ? new Vector2(i % width / (float)columns, i / width / (float)rows) : default);
        for (var r = 0; r < rows; r++)
            for (var c = 0; c < columns; c++)
                Cell(points, first, r * width + c, width, isInsideOut);
    }

    /// <summary>Two triangles, or one where an edge has shrunk to a point.</summary>
    void Cell(Vector3[] points, int first, int a, int width, bool isInsideOut)
    {
        var b = a + 1;
        var d = a + width;
        var e = d + 1;
        // The triangle a, b, d stands on the lower edge and b, e, d on the upper one. At a pole
        // one of these edges has no length, and only the other triangle is kept.
        if (Vector3.DistanceSquared(points[a], points[b]) >= SamePoint)
            Triangle(first + a, first + (isInsideOut ? d : b), first + (isInsideOut ? b : d));
        if (Vector3.DistanceSquared(points[d], points[e]) >= SamePoint)
            Triangle(first + b, first + (isInsideOut ? d : e), first + (isInsideOut ? e : d));
    }

    /// <summary>
    /// Sums the triangle normals at each vertex. Cross products are left at full length, so large
    /// triangles weigh more and collapsed ones add nothing.
    /// </summary>
    static (Vector3[] Normals, bool IsInsideOut) Normals(Vector3[] points, int width, bool wrap, Vector3? facing)
    {
        var normals = new Vector3[points.Length];
        var middle = points.Aggregate(Vector3.Zero, (sum, p) => sum + p) / points.Length;
        // Adds up how far the triangles look away from the middle, or towards facing. Below zero
        // the lattice is inside out: normals are negated here and Cell swaps its winding, and the
        // two must go together.
        var outward = 0f;
        for (var a = 0; a + width + 1 < points.Length; a++)
        {
            // The last column starts no cell; going on would join it to the next row.
            if (a % width == width - 1)
                continue;
            Accumulate(a, a + 1, a + width);
            Accumulate(a + 1, a + width + 1, a + width);
        }
        // Must come before normalizing, as it adds up the weighted sums.
        for (var row = 0; row < points.Length; row += width)
            JoinRow(points.AsSpan(row, width), normals.AsSpan(row, width), wrap);
        var side = outward < 0 ? -1 : 1;
        for (var i = 0; i < normals.Length; i++)
            normals[i] = normals[i].LengthSquared() < 1e-14f ? facing ?? Vector3.UnitY : Vector3.Normalize(normals[i] * side);
        return (normals, outward < 0);

        void Accumulate(int a, int b, int c)
        {
            var normal = Vector3.Cross(points[b] - points[a], points[c] - points[a]);
            normals[a] += normal;
            normals[b] += normal;
            normals[c] += normal;
            outward += Vector3.Dot(normal, facing ?? points[a] - middle);
        }
    }

    /// <summary>Makes the seam of a closed row and the points of a pole share one normal.</summary>
    static void JoinRow(Span<Vector3> points, Span<Vector3> normals, bool wrap)
    {
        // Each side of the seam has seen only the triangles on its own side, so both take the sum.
        if (wrap)
            normals[0] = normals[^1] = normals[0] + normals[^1];
        var sum = Vector3.Zero;
        for (var c = 0; c < points.Length; c++)
        {
            // One point apart from the first means that the row is no pole, and its normals stay
            // as they are.
            if (Vector3.DistanceSquared(points[c], points[0]) >= SamePoint)
                return;
            sum += normals[c];
        }
        normals.Fill(sum);
    }

    /// <summary>Turns a profile of (radius, height) pairs around the y axis.</summary>
    public void Lathe(int segments, params (float Radius, float Height)[] profile) => Lathe(segments, _ => 1, profile);

    /// <summary>Its radius swells with the angle, for scalloped tents, skirts and cushions.</summary>
    public void Lathe(int segments, Func<float, float> swell, params (float Radius, float Height)[] profile) =>
        Surface(segments, profile.Length - 1, (u, v) =>
        {
            // Surface passes v = row / rows, so this gives back the row number. Rounding matters,
            // since a product just below 2 would otherwise be cut to 1.
            var (radius, height) = profile[(int)MathF.Round(v * (profile.Length - 1))];
            return Around(u * MathF.Tau, radius * swell(u * MathF.Tau), height);
        }, wrap: true);

    /// <summary>An open lathe that is seen from above: plates, liquids, the inside of bowls.</summary>
    public void Dish(int segments, params (float Radius, float Height)[] profile) =>
        Surface(segments, profile.Length - 1, (u, v) =>
        {
            var (radius, height) = profile[(int)MathF.Round(v * (profile.Length - 1))];
            return Around(u * MathF.Tau, radius, height);
        }, wrap: true, facing: Vector3.UnitY);

    /// <summary>
    /// Goes from the lower pole to the upper one. Squash changes only the height: radius 1 with
    /// squash 0.5 reaches from -0.5 to 0.5. 12 segments give 8 rows, and there are at least 4.
    /// </summary>
    public void Ball(float x, float y, float z, float radius, float squash = 1, int segments = 12) =>
        Surface(segments, Math.Max(4, segments * 2 / 3), (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(v * MathF.PI);
            return new Vector3(x, y, z) + Around(u * MathF.Tau, radius * sin, -radius * squash * cos);
        }, wrap: true);

    /// <summary>Round bar with soft ends from a to b.</summary>
    public void Rod(Vector3 a, Vector3 b, float radius, int segments = 8, float? endRadius = null) =>
        Tube([a, b], radius, segments, endRadius);

    /// <summary>A tube through points; its ends are closed and soft.</summary>
    public void Tube(IReadOnlyList<Vector3> points, float radius, int segments = 8, float? endRadius = null)
    {
        var rings = Rings(points, radius, endRadius ?? radius);
        Surface(segments, rings.Count - 1, (u, v) =>
        {
            var ring = rings[(int)MathF.Round(v * (rings.Count - 1))];
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return ring.Center + ring.Radius * (ring.X * cos + ring.Y * sin);
        }, wrap: true);
    }

    /// <summary>
    /// X and Y are unit vectors at right angles that span the plane of the ring.
    /// </summary>
    readonly record struct Ring(Vector3 Center, Vector3 X, Vector3 Y, float Radius);

    /// <summary>
    /// Needs at least two points. Each end gives three rings and each point between gives one, so 3
    /// points make 7 rings.
    /// </summary>
    static List<Ring> Rings(IReadOnlyList<Vector3> points, float radius, float endRadius)
    {
        var last = points.Count - 1;
        List<Ring> rings = [];
        var side = Vector3.Zero;
        for (var i = 0; i <= last; i++)
        {
            // Inner points look from their predecessor to their successor, which halves the bend;
            // the ends use their only neighbour.
            var forward = Vector3.Normalize(points[Math.Min(i + 1, last)] - points[Math.Max(i - 1, 0)]);
            // The helper axis must not be parallel to forward, or the cross product would vanish;
            // steep tubes therefore take x instead of y.
            if (i == 0)
                side = Vector3.Cross(forward, Math.Abs(forward.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY);
            // Carries the side of the previous ring along and removes only its part along forward,
            // so the tube does not twist between rings.
            side = Vector3.Normalize(side - forward * Vector3.Dot(side, forward));
            // The radius changes by point number, not by length: from 1 to 0.5 over three points
            // it is 1, 0.75, 0.5.
            var ring = new Ring(points[i], side, Vector3.Cross(side, forward), radius + (endRadius - radius) * i / last);
            // The full radius is reached a quarter radius inside the end, so the soft ends do not
            // lengthen the tube.
            var soft = forward * ring.Radius * 0.25f;
            if (i == 0)
                rings.AddRange([ring with { Radius = 0 }, ring with { Radius = ring.Radius * 0.75f },
                    ring with { Center = ring.Center + soft }]);
            else if (i == last)
                rings.AddRange([ring with { Center = ring.Center - soft }, ring with { Radius = ring.Radius * 0.75f },
                    ring with { Radius = 0 }]);
            else
                rings.Add(ring);
        }
        return rings;
    }

    /// <summary>A place on a circle about the y axis; angle 0 is +z.</summary>
    public static Vector3 Around(float angle, float radius, float height) =>
        new(radius * MathF.Sin(angle), height, radius * MathF.Cos(angle));
}
