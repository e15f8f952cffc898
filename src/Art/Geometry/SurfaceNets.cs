using System.Threading.Tasks;

namespace SnowTown.Art.Geometry;

/// <summary>Turns a distance field into an even mesh whose vertices lie exactly on the surface.</summary>
public sealed class SurfaceNets
{
    readonly Field _field;
    readonly Vector3 _min;
    readonly float _cell;

    /// <summary>Points of the grid each way, and how far apart neighbours lie in the lists.</summary>
    readonly int _width, _height, _depth, _up, _ahead;
    readonly float[] _distances;

    /// <summary>The vertex in the cell that begins at a point; -1 where the surface doesn't pass.</summary>
    readonly int[] _vertices;
    readonly WorkMesh _mesh = new();

    public static WorkMesh Build(Field field, Vector3 min, Vector3 max, float cell)
    {
        var nets = new SurfaceNets(field, min, max, cell);
        nets.Measure();
        nets.PlaceVertices();
        nets.JoinVertices();
        return nets.Settle();
    }

    SurfaceNets(Field field, Vector3 min, Vector3 max, float cell)
    {
        (_field, _min, _cell) = (field, min, cell);
        _width = (int)MathF.Ceiling((max.X - min.X) / cell) + 1;
        _height = (int)MathF.Ceiling((max.Y - min.Y) / cell) + 1;
        _depth = (int)MathF.Ceiling((max.Z - min.Z) / cell) + 1;
        (_up, _ahead) = (_width, _width * _height);
        _distances = new float[_ahead * _depth];
        _vertices = new int[_distances.Length];
        Array.Fill(_vertices, -1);
    }

    int Index(int x, int y, int z) => x + y * _up + z * _ahead;

    Vector3 Point(int x, int y, int z) => _min + new Vector3(x, y, z) * _cell;

    /// <summary>Blocks far from the surface are filled from one sample.</summary>
    void Measure()
    {
        const int block = 4;
        var far = block * _cell * 1.9f;
        Parallel.For(0, (_depth + block - 1) / block, row =>
        {
            for (var y = 0; y < _height; y += block)
                for (var x = 0; x < _width; x += block)
                {
                    var middle = _field(Point(x, y, row * block) + new Vector3((block - 1) * 0.5f * _cell));
                    Fill(x, y, row * block, block, MathF.Abs(middle) > far ? middle : null);
                }
        });
    }

    void Fill(int fromX, int fromY, int fromZ, int block, float? distance)
    {
        for (var z = fromZ; z < Math.Min(fromZ + block, _depth); z++)
            for (var y = fromY; y < Math.Min(fromY + block, _height); y++)
                for (var x = fromX; x < Math.Min(fromX + block, _width); x++)
                    _distances[Index(x, y, z)] = distance ?? _field(Point(x, y, z));
    }

    void PlaceVertices()
    {
        Span<float> corners = stackalloc float[8];
        for (var z = 0; z < _depth - 1; z++)
            for (var y = 0; y < _height - 1; y++)
                for (var x = 0; x < _width - 1; x++)
                {
                    for (var k = 0; k < 8; k++)
                        corners[k] = _distances[Index(x + (k & 1), y + (k >> 1 & 1), z + (k >> 2))];
                    if (Crossing(corners) is { } place)
                        _vertices[Index(x, y, z)] = _mesh.Add(new(Point(x, y, z) + place * _cell, Vector3.UnitY));
                }
    }

    /// <summary>The middle of where the surface crosses the edges of a cell, 0 to 1 each way; null when it doesn't.</summary>
    static Vector3? Crossing(ReadOnlySpan<float> corners)
    {
        static Vector3 Corner(int k) => new(k & 1, k >> 1 & 1, k >> 2);
        var sum = Vector3.Zero;
        var crossings = 0;
        for (var from = 0; from < 8; from++)
            for (var axis = 1; axis <= 4; axis <<= 1)
            {
                var to = from | axis;
                if (corners[from] < 0 == corners[to] < 0)
                    continue;
                sum += Vector3.Lerp(Corner(from), Corner(to), corners[from] / (corners[from] - corners[to]));
                crossings++;
            }
        return crossings > 0 ? sum / crossings : null;
    }

    /// <summary>
    /// Each edge of the grid that the surface crosses gives a face, from the vertices of the four cells around it.
    /// </summary>
    void JoinVertices()
    {
        for (var z = 1; z < _depth - 1; z++)
            for (var y = 1; y < _height - 1; y++)
                for (var x = 1; x < _width - 1; x++)
                {
                    JoinAround(Index(x, y, z), 1, _up, _ahead);
                    JoinAround(Index(x, y, z), _up, _ahead, 1);
                    JoinAround(Index(x, y, z), _ahead, 1, _up);
                }
    }

    void JoinAround(int point, int along, int right, int up)
    {
        var isInside = _distances[point] < 0;
        if (isInside == _distances[point + along] < 0)
            return;
        var (a, b, c, d) = (_vertices[point - right - up], _vertices[point - up], _vertices[point], _vertices[point - right]);
        if (a < 0 || b < 0 || c < 0 || d < 0)
            return;
        if (isInside)
            AddFace(a, b, c, d);
        else
            AddFace(d, c, b, a);
    }

    /// <summary>Split along the shorter diagonal.</summary>
    void AddFace(int a, int b, int c, int d)
    {
        var ac = Vector3.DistanceSquared(_mesh.Vertices[a].Position, _mesh.Vertices[c].Position);
        var bd = Vector3.DistanceSquared(_mesh.Vertices[b].Position, _mesh.Vertices[d].Position);
        if (ac <= bd)
            _mesh.Quad(a, b, c, d);
        else
            _mesh.Quad(b, c, d, a);
    }

    /// <summary>Moves the vertices onto the surface itself.</summary>
    WorkMesh Settle() => _mesh.Each(v =>
    {
        for (var k = 0; k < 3; k++)
        {
            var outwards = Sdf.Gradient(_field, v.Position, _cell * 0.1f);
            v.Position -= outwards * Math.Clamp(_field(v.Position), -_cell * 0.5f, _cell * 0.5f);
        }
        v.Normal = Sdf.Gradient(_field, v.Position, _cell * 0.2f);
        return v;
    });
}
