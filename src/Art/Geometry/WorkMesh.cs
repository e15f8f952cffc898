/*
 * Holds a growing mesh as lists of vertices and corner numbers, three to a triangle. The building
 * methods append to these lists and offset their numbers by the count of vertices already there,
 * so several shapes can share one mesh. The others rewrite vertices in place. Most return the mesh
 * itself so that calls can be chained; normals have to be right before BakeLight, which looks
 * along them.
 */
using System.Runtime.InteropServices;
using System.Threading.Tasks;

namespace SnowTown.Art.Geometry;

/// <summary>Indexed triangle mesh with the editing steps the makers need.</summary>
public sealed partial class WorkMesh
{
    public readonly List<WorkVertex> Vertices = [];
    public readonly List<int> Indices = [];
    public readonly List<WorkShape> Shapes = [];

    public int Triangles => Indices.Count / 3;
    /// <summary>
    /// Valid only until vertices are added, since the list may then move to a new array.
    /// </summary>
    public Span<WorkVertex> Span => CollectionsMarshal.AsSpan(Vertices);

    public int Add(WorkVertex v)
    {
        Vertices.Add(v);
        return Vertices.Count - 1;
    }

    public void Triangle(int a, int b, int c)
    {
        Indices.Add(a);
        Indices.Add(b);
        Indices.Add(c);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Small round ball for beads and buttons.</summary>
    public WorkMesh Ball(Vector3 centre, float radius, int rings = 6, int columns = 9)
    {
        var start = Vertices.Count;
        for (var r = 0; r <= rings; r++)
            for (var c = 0; c < columns; c++)
            {
                var a = r * MathF.PI / rings;
                var b = c * MathF.Tau / columns;
                var n = new Vector3(MathF.Sin(a) * MathF.Cos(b), MathF.Cos(a), MathF.Sin(a) * MathF.Sin(b));
                Add(new(centre + n * radius, n));
                var i = start + r * columns + c;
                var j = start + r * columns + (c + 1) % columns;
                if (r < rings)
                {
                    // The first and last ring are poles, where all columns fall on one place, so
                    // the triangle that would have no area is left out there. The default 6 rings
                    // and 9 columns give 63 vertices and 90 triangles.
                    if (r > 0)
                        Triangle(i, j, j + columns);
                    if (r < rings - 1)
                        Triangle(i, j + columns, i + columns);
                }
            }
        return this;
    }

    /// <summary>
    /// The other mesh has to be a different one, as its indices are read while these grow. Its
    /// shapes are not taken over.
    /// </summary>
    public WorkMesh Append(WorkMesh other)
    {
        var start = Vertices.Count;
        Vertices.AddRange(other.Vertices);
        foreach (var i in other.Indices)
            Indices.Add(i + start);
        return this;
    }

    /// <summary>
    /// Runs in parallel and in no fixed order, so the change may not rely on other vertices being
    /// done or add any.
    /// </summary>
    public WorkMesh Each(Func<WorkVertex, WorkVertex> change)
    {
        var span = Vertices;
        Parallel.For(0, span.Count, i => span[i] = change(span[i]));
        return this;
    }

    /// <summary>Area-weighted normals from the triangles; vertices at the same place share them.</summary>
    public WorkMesh ComputeNormals(bool weld = false)
    {
        var sums = new Vector3[Vertices.Count];
        for (var i = 0; i < Indices.Count; i += 3)
        {
            var a = Indices[i];
            var b = Indices[i + 1];
            var c = Indices[i + 2];
            // Left at full length, which is twice the area, so that larger triangles weigh more.
            var n = Vector3.Cross(Vertices[b].Position - Vertices[a].Position, Vertices[c].Position - Vertices[a].Position);
            sums[a] += n;
            sums[b] += n;
            sums[c] += n;
        }
        if (weld)
        {
            var shared = new Dictionary<(int, int, int), Vector3>();
            (int, int, int) Key(Vector3 p) =>
                ((int)MathF.Round(p.X * 2e4f), (int)MathF.Round(p.Y * 2e4f), (int)MathF.Round(p.Z * 2e4f));
            // Sums by place first and hands out afterwards; the vertices stay separate and only
            // their normals agree.
            for (var i = 0; i < sums.Length; i++)
            {
                var k = Key(Vertices[i].Position);
                shared[k] = shared.GetValueOrDefault(k) + sums[i];
            }
            for (var i = 0; i < sums.Length; i++)
                sums[i] = shared[Key(Vertices[i].Position)];
        }
        var span = Span;
        for (var i = 0; i < sums.Length; i++)
            span[i].Normal = sums[i].LengthSquared() > 1e-20f ? Vector3.Normalize(sums[i]) : Vector3.UnitY;
        return this;
    }

    /// <summary>Adds a turned shape: circles of the given radii along an axis.</summary>
    public WorkMesh Turn(Vector3 origin, Vector3 axis, int sides, params ReadOnlySpan<(float At, float Radius)> outline)
    {
        axis = Vector3.Normalize(axis);
        // The helper direction must not run along the axis, or the cross product would vanish.
        var u = Vector3.Normalize(Vector3.Cross(axis, MathF.Abs(axis.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var w = Vector3.Cross(axis, u);
        var first = Vertices.Count;
        for (var i = 0; i < outline.Length; i++)
        {
            var (before, after) = (outline[Math.Max(0, i - 1)], outline[Math.Min(outline.Length - 1, i + 1)]);
            for (var k = 0; k < sides; k++)
            {
                var a = k * MathF.Tau / sides;
                var radial = u * MathF.Cos(a) + w * MathF.Sin(a);
                // The normal is at right angles to the line between the neighbouring circles and
                // points outwards while At rises: from (0, 1) to (1, 0) it leans equally out and
                // forwards. The tiny radial share avoids normalizing zero when both neighbours
                // coincide.
                Add(
                    new(
                        origin + axis * outline[i].At + radial * outline[i].Radius,
                        Vector3.Normalize(
                            radial * (after.At - before.At) - axis * (after.Radius - before.Radius) + radial * 1e-5f),
                        new(a * outline[i].Radius, outline[i].At)));
                if (i + 1 < outline.Length)
                {
                    var p = first + i * sides + k;
                    var q = first + i * sides + (k + 1) % sides;
                    Quad(p, q, q + sides, p + sides);
                }
            }
        }
        return this;
    }

    /// <summary>Soft ambient occlusion straight from a distance field: how much room is there above the surface?</summary>
    public WorkMesh BakeLight(Field occluder, float reach = 0.06f, float strength = 1.1f) =>
        Each(v =>
        {
            var own = occluder(v.Position); // small relief does not shade itself
            var (hidden, sum, weight) = (0f, 0f, 1f);
            for (var i = 1; i <= 4; i++)
            {
                var h = reach * i / 4;
                // Over open ground the distance grows by h. What is missing, as a share of h,
                // counts as hidden: at h = 0.015 with own = 0, a distance of 0.006 gives 0.6.
                hidden += weight * Math.Clamp((h + own - occluder(v.Position + v.Normal * h)) / h, 0, 1);
                sum += weight;
                weight *= 0.75f;
            }
            // Multiplies, so light set earlier is kept and a second call darkens further; a single
            // call leaves at least 0.15 of it.
            v.Light *= Math.Clamp(1 - strength * hidden / sum, 0.15f, 1);
            return v;
        });
}
