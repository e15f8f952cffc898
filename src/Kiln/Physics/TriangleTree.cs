/*
 * Finds the triangles of a mesh that a ray or a box meets, by way of a tree of bounding boxes kept
 * for each mesh. Of hands out the kept tree, or builds a new one when the mesh's version differs.
 * Build halves the triangles again and again and writes the nodes depth first into one flat list.
 * Ray and Near walk that list from front to back without a stack, and End tells them where to go
 * on after a branch they leave out. Corners are read from the mesh at each call, so only boxes and
 * order are stored.
 */
using System.Runtime.CompilerServices;

namespace Kiln;

/// <summary>The triangles of a mesh in boxes within boxes, so that a ray or a small thing looks at a few of them only.</summary>
sealed class TriangleTree
{
    const int MostInLeaf = 6;

    /// <summary>A leaf holds triangles, any other node is followed by its first half and knows where the second begins.</summary>
    readonly record struct Node(Box Box, int First, int Count, int Second);

    public readonly record struct Triangle(Vector3 A, Vector3 B, Vector3 C)
    {
        /// <summary>
        /// The order of the corners decides the side: (0, 0, 0), (1, 0, 0), (0, 1, 0) gives (0, 0,
        /// 1).
        /// </summary>
        public Vector3 Normal => Vector3.Normalize(Vector3.Cross(B - A, C - A));
        public Vector3 Center => (A + B + C) / 3;
    }

    /// <summary>
    /// Triangle counts in the mesh's own order, so its corners start at Indices[Triangle * 3]; -1
    /// is none. Corner A has the share 1 - ShareB - ShareC.
    /// </summary>
    public readonly record struct Hit(int Triangle, float Distance, float ShareB, float ShareC);

    /// <summary>
    /// Weak keys let a mesh be collected although its tree refers back to it.
    /// </summary>
    static readonly PerRun<ConditionalWeakTable<Mesh, TriangleTree>> _all = new(() => []);

    readonly Mesh _mesh;
    readonly int _version;
    /// <summary>
    /// Triangle numbers, sorted by Build so that each leaf's are side by side; the mesh itself
    /// isn't reordered.
    /// </summary>
    readonly int[] _order;
    readonly List<Node> _nodes = [];

    TriangleTree(Mesh mesh)
    {
        (_mesh, _version) = (mesh, mesh.Version);
        _order = [.. Enumerable.Range(0, mesh.Indices.Length / 3)];
        // Without triangles there are no nodes: Bounds is then default, and both walks end at
        // once.
        if (_order.Length > 0)
            Build(0, _order.Length);
    }

    public Box Bounds => _nodes.Count > 0 ? _nodes[0].Box : default;

    /// <summary>Made on first use, and again after the mesh changed.</summary>
    public static TriangleTree Of(Mesh mesh)
    {
        var all = _all.Value;
        if (all.TryGetValue(mesh, out var tree) && tree._version == mesh.Version)
            return tree;
        tree = new(mesh);
        all.AddOrUpdate(mesh, tree);
        return tree;
    }

    public Triangle this[int triangle] =>
        new(Place(_mesh.Indices[triangle * 3]), Place(_mesh.Indices[triangle * 3 + 1]), Place(_mesh.Indices[triangle * 3 + 2]));

    /// <summary>The nearest triangle on the way, seen from either side.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // the first figure to be dressed asks thousands of times
    public bool Ray(Ray ray, float length, out Hit hit)
    {
        // The best distance so far is also the limit for boxes, so each hit rules out more of the
        // tree.
        hit = new(-1, length, 0, 0);
        for (var i = 0; i < _nodes.Count;)
        {
            var node = _nodes[i];
            var inside = Shapes.Enters(ray, node.Box, hit.Distance, out _, out _);
            for (var k = node.First; inside && k < node.First + node.Count; k++)
                if (Meets(ray, this[_order[k]], out var distance, out var b, out var c) && distance < hit.Distance)
                    hit = new(_order[k], distance, b, c);
            // The next node is the first child of an entered box, or what follows a leaf. Only a
            // missed inner node, known by its Count of 0, needs a jump.
            i = inside || node.Count > 0 ? i + 1 : End(i);
        }
        return hit.Triangle >= 0;
    }

    /// <summary>All triangles whose boxes touch this one.</summary>
    public void Near(Box box, List<Triangle> into)
    {
        for (var i = 0; i < _nodes.Count;)
        {
            var node = _nodes[i];
            var near = Shapes.Touch(node.Box, box);
            // Adds to the list without clearing it, and without testing the single triangles of a
            // leaf.
            for (var k = node.First; near && k < node.First + node.Count; k++)
                into.Add(this[_order[k]]);
            i = near || node.Count > 0 ? i + 1 : End(i);
        }
    }

    /// <summary>Where the walk goes on when a box is left out with all within.</summary>
    int End(int node)
    {
        // Follows second halves down to the last leaf of the branch. With 13 triangles the root
        // leads to node 2, then to leaf 4, so the walk goes on at 5, the end of the list.
        while (_nodes[node].Count == 0)
            node = _nodes[node].Second;
        return node + 1;
    }

    void Build(int first, int count)
    {
        var box = BoxOf(first, count);
        var node = _nodes.Count;
        // Takes its place before the children do, so that the first half follows directly. It is
        // replaced below, once the first half is built and the start of the second is known.
        _nodes.Add(new(box, first, count, 0));
        if (count <= MostInLeaf)
            return;
        var size = box.Size;
        var axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
        var part = _order.AsSpan(first, count);
        var places = new float[count];
        for (var i = 0; i < count; i++)
            places[i] = this[part[i]].Center[axis];
        // Sorts this part of the order by triangle centers along the longest side. Halving by
        // count keeps the tree shallow even where centers coincide.
        places.AsSpan().Sort(part);
        Build(first, count / 2);
        _nodes[node] = new(box, 0, 0, _nodes.Count);
        Build(first + count / 2, count - count / 2);
    }

    Box BoxOf(int first, int count)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = first; i < first + count; i++)
        {
            var (a, b, c) = this[_order[i]];
            (min, max) = (Vector3.Min(min, Vector3.Min(a, Vector3.Min(b, c))),
                Vector3.Max(max, Vector3.Max(a, Vector3.Max(b, c))));
        }
        return new(min, max);
    }

    Vector3 Place(uint vertex) => _mesh.IsFigure ? _mesh.Figure[vertex].Place : _mesh.Still[vertex].Place;

    /// <summary>
    /// Solves for the distance and two corner shares at once. Dividing by the signed volume makes
    /// both sides count, and a volume near zero means a ray along the plane or a triangle without
    /// area. Distance is in lengths of the ray's direction.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static bool Meets(Ray ray, Triangle t, out float distance, out float b, out float c)
    {
        (distance, b, c) = (0, 0, 0);
        Vector3 toB = t.B - t.A, toC = t.C - t.A, p = Vector3.Cross(ray.Direction, toC);
        var volume = Vector3.Dot(toB, p);
        if (MathF.Abs(volume) < 1e-12f)
            return false;
        var from = ray.Origin - t.A;
        b = Vector3.Dot(from, p) / volume;
        var q = Vector3.Cross(from, toB);
        c = Vector3.Dot(ray.Direction, q) / volume;
        distance = Vector3.Dot(toC, q) / volume;
        return b >= 0 && c >= 0 && b + c <= 1 && distance >= 0;
    }
}
