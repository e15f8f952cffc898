using System.Threading.Tasks;

namespace SnowTown.Art.Geometry;

/// <summary>Cuts a mesh along the zero line of a field; the part where it is negative stays.</summary>
sealed class MeshCut(WorkMesh mesh, Field side)
{
    readonly WorkMesh _result = new();
    readonly float[] _values = new float[mesh.Vertices.Count];

    /// <summary>Numbers in the result, of corners and of the places where edges are cut.</summary>
    readonly Dictionary<int, int> _corners = [];
    readonly Dictionary<(int, int), int> _cuts = [];

    public WorkMesh Run()
    {
        Parallel.For(0, _values.Length, i =>
        {
            _values[i] = side(mesh.Vertices[i].Position);
            if (MathF.Abs(_values[i]) < 1e-5f)
                _values[i] = -1e-5f;
        });
        for (var i = 0; i < mesh.Indices.Count; i += 3)
            Cut(mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]);
        return _result;
    }

    /// <summary>What is left of a triangle has three corners, four, or none.</summary>
    void Cut(int a, int b, int c)
    {
        Span<int> polygon = stackalloc int[4];
        var corners = 0;
        foreach (var (from, to) in (ReadOnlySpan<(int, int)>)[(a, b), (b, c), (c, a)])
        {
            if (_values[from] < 0)
                polygon[corners++] = Corner(from);
            if (_values[from] < 0 != _values[to] < 0)
                polygon[corners++] = Crossing(from, to);
        }
        if (corners >= 3)
            _result.Triangle(polygon[0], polygon[1], polygon[2]);
        if (corners == 4)
            _result.Triangle(polygon[0], polygon[2], polygon[3]);
    }

    int Corner(int vertex)
    {
        if (!_corners.TryGetValue(vertex, out var number))
            _corners[vertex] = number = _result.Add(mesh.Vertices[vertex]);
        return number;
    }

    /// <summary>Bisection follows curved borders exactly.</summary>
    int Crossing(int a, int b)
    {
        if (a > b)
            (a, b) = (b, a);
        if (_cuts.TryGetValue((a, b), out var number))
            return number;
        var (from, to) = (mesh.Vertices[a], mesh.Vertices[b]);
        var (low, high) = (0f, 1f);
        var share = _values[a] / (_values[a] - _values[b]);
        for (var k = 0; k < 6; k++)
        {
            if (side(Vector3.Lerp(from.Position, to.Position, share)) < 0 == _values[a] < 0)
                low = share;
            else
                high = share;
            share = (low + high) / 2;
        }
        return _cuts[(a, b)] = _result.Add(WorkVertex.Lerp(from, to, share));
    }
}
