/*
 * Thins out a mesh by pulling one vertex at a time onto a neighbour. The constructor copies the
 * mesh, sums the planes around each vertex, locks points and queues the steps it can afford. Run
 * takes them cheapest first, skips those that are outdated or would spoil the surface, and returns
 * the faces that remain. No position ever changes: a merge rewrites face corners, adds up the
 * quadrics and queues the steps around the surviving vertex anew.
 */
namespace SnowTown.Art.Geometry;

/// <summary>Merges vertices into neighbours, the least visible step first, until every further one would show.</summary>
sealed class EdgeCollapse
{
    /// <summary>
    /// Each wall is added this many times, so that it outweighs single faces: a border vertex with
    /// 3 faces and two open edges can hold 3 + 24 planes.
    /// </summary>
    const int WallWeight = 12;

    readonly Vector3[] _places, _normals;
    readonly int[] _faces;
    /// <summary>
    /// _alive goes by face, the others by vertex. A locked vertex is never merged away, but others
    /// may be merged into it.
    /// </summary>
    readonly bool[] _alive, _locked, _open;

    /// <summary>Faces that touched a vertex when it was last changed; dead ones among them are skipped.</summary>
    readonly List<int>[] _around;
    readonly Quadric[] _quadrics;

    /// <summary>Grows with every change of a vertex, so that outdated steps are known; -1 = merged away.</summary>
    readonly int[] _version;
    readonly PriorityQueue<(int From, int To, int Version), double> _steps = new();
    readonly double _limit;
    readonly float _longest;
    readonly bool _middleStays;
    readonly HashSet<int> _ring = [], _shared = [];

    public EdgeCollapse(WorkMesh mesh, float error, float longest, Predicate<int>? keep, bool middleStays)
    {
        var n = mesh.Vertices.Count;
        (_places, _normals) = ([.. mesh.Vertices.Select(v => v.Position)], [.. mesh.Vertices.Select(v => v.Normal)]);
        _faces = [.. mesh.Indices];
        (_alive, _locked, _open) = (new bool[_faces.Length / 3], new bool[n], new bool[n]);
        (_quadrics, _version) = (new Quadric[n], new int[n]);
        _around = [.. Enumerable.Range(0, n).Select(_ => new List<int>(6))];
        (_limit, _longest, _middleStays) = (error * error, longest, middleStays);
        if (keep is not null)
            for (var i = 0; i < n; i++)
                _locked[i] = keep(i);
        // The order matters: walls need the edge counts, seams need the open marks, and costs need
        // all planes and locks.
        var edges = MeasureFaces();
        GuardEdges(edges);
        KeepSeams();
        foreach (var (a, b) in edges.Keys)
        {
            Consider(a, b);
            Consider(b, a);
        }
    }

    public int[] Run()
    {
        while (_steps.TryDequeue(out var step, out _))
        {
            var (from, to, version) = step;
            // Versions only grow while a vertex lives, so an equal sum means that neither end has
            // changed: a step queued at versions 2 and 3 is dropped once the 3 becomes 4.
            var isCurrent = _version[from] >= 0 && _version[to] >= 0 && _version[from] + _version[to] == version;
            if (isCurrent && KeepsForm(from, to) && KeepsSurfaceWhole(from, to))
                Merge(from, to);
        }
        return [.. Enumerable.Range(0, _alive.Length).Where(f => _alive[f]).SelectMany(f => _faces[(f * 3)..(f * 3 + 3)])];
    }

    /// <summary>Gives every vertex the planes of its faces, and counts how many faces share each edge.</summary>
    Dictionary<(int, int), int> MeasureFaces()
    {
        var edges = new Dictionary<(int, int), int>();
        for (var f = 0; f < _alive.Length; f++)
        {
            var a = _faces[f * 3];
            var b = _faces[f * 3 + 1];
            var c = _faces[f * 3 + 2];
            if (a == b || b == c || a == c)
                continue;
            _alive[f] = true;
            var normal = Vector3.Cross(_places[b] - _places[a], _places[c] - _places[a]);
            var size = normal.Length();
            foreach (var (v, next) in (ReadOnlySpan<(int, int)>)[(a, b), (b, c), (c, a)])
            {
                _around[v].Add(f);
                var edge = v < next ? (v, next) : (next, v);
                edges[edge] = edges.GetValueOrDefault(edge) + 1;
                // The size is twice the area. Slivers near zero have no usable normal and give no
                // plane, though they still count for their edges.
                if (size >= 1e-14f)
                    _quadrics[v].Add(normal / size, -Vector3.Dot(normal / size, _places[a]));
            }
        }
        return edges;
    }

    /// <summary>Open edges may only be thinned out along themselves, guarded by a wall that stands on the edge.</summary>
    void GuardEdges(Dictionary<(int, int), int> edges)
    {
        foreach (var ((a, b), faces) in edges)
        {
            if (faces > 2)
                _locked[a] = _locked[b] = true;
            if (faces != 1)
                continue;
            _open[a] = _open[b] = true;
            // The wall holds the edge and stands along the mean normal, so sliding along a
            // straight border is free and leaving it is dear. Both ends lie in it, so one point
            // fixes it for both.
            var wall = Vector3.Cross(_places[b] - _places[a], _normals[a] + _normals[b]);
            if (wall.LengthSquared() < 1e-16f)
                continue;
            wall = Vector3.Normalize(wall);
            for (var k = 0; k < WallWeight; k++)
            {
                _quadrics[a].Add(wall, -Vector3.Dot(wall, _places[a]));
                _quadrics[b].Add(wall, -Vector3.Dot(wall, _places[a]));
            }
        }
    }

    /// <summary>Where two open edges are sewn together neither may lose a point, or the seam gapes when she moves.</summary>
    void KeepSeams()
    {
        const float together = 1e-5f;
        var seams = Enumerable.Range(0, _open.Length).Where(v => _open[v])
            .GroupBy(v => Vector3.Round(_places[v] / together)).Where(points => points.Count() > 1);
        foreach (var point in seams.SelectMany(points => points))
            _locked[point] = true;
    }

    bool IsInTheMiddle(int v) => MathF.Abs(_places[v].X) < 0.001f;   // cuts may lie a little beside it

    void Consider(int from, int to)
    {
        if (_locked[from] || (_middleStays && IsInTheMiddle(from) && !IsInTheMiddle(to)))
            return;
        var length2 = Vector3.DistanceSquared(_places[from], _places[to]);
        var bend = 1 - Vector3.Dot(_normals[from], _normals[to]);
        // Long steps between differing normals cost more, and the last term puts short edges first
        // on flat ground. With an error of 0.0024 the limit is 0.00000576: at right-angled normals
        // a step of 0.02 adds 0.0000048 and may pass, one of 0.03 adds 0.0000108 and can't.
        var cost = _quadrics[from].At(_places[to]) + length2 * bend * 0.012 + length2 * 1e-5;
        if (cost < _limit)
            _steps.Enqueue((from, to, _version[from] + _version[to]), cost);
    }

    /// <summary>No face may turn over or grow too long.</summary>
    bool KeepsForm(int from, int to)
    {
        foreach (var f in _around[from])
        {
            var x = _faces[f * 3];
            var y = _faces[f * 3 + 1];
            var z = _faces[f * 3 + 2];
            if (!_alive[f] || x == to || y == to || z == to)
                continue;
            var before = Vector3.Cross(_places[y] - _places[x], _places[z] - _places[x]);
            var a = _places[x == from ? to : x];
            var b = _places[y == from ? to : y];
            var c = _places[z == from ? to : z];
            var after = Vector3.Cross(b - a, c - a);
            // Refuses a turn of 60 degrees or more, and also a face left without area, where both
            // sides are 0.
            if (Vector3.Dot(before, after) <= 0.5f * before.Length() * after.Length())
                return false;
            var longest = MathF.Max(Vector3.DistanceSquared(a, b),
                MathF.Max(Vector3.DistanceSquared(b, c), Vector3.DistanceSquared(c, a)));
            if (longest > _longest * _longest)
                return false;
        }
        return true;
    }

    /// <summary>
    /// The two may have only those neighbours in common that their shared faces have, else sheets would stick together.
    /// </summary>
    bool KeepsSurfaceWhole(int from, int to)
    {
        _ring.Clear();
        _shared.Clear();
        var sides = 0;
        foreach (var f in _around[from])
        {
            if (!_alive[f])
                continue;
            var face = _faces.AsSpan(f * 3, 3);
            foreach (var v in face)
                _ring.Add(v);
            if (face.Contains(to))
                sides++;
        }
        foreach (var f in _around[to])
            if (_alive[f])
                foreach (var v in _faces.AsSpan(f * 3, 3))
                    if (v != from && v != to && _ring.Contains(v))
                        _shared.Add(v);
        // An inner edge has two faces and so two shared neighbours, an open edge one of each. An
        // open vertex may only move along an open edge, never into the sheet.
        return _shared.Count == sides && (!_open[from] || sides == 1);
    }

    void Merge(int from, int to)
    {
        foreach (var f in _around[from])
        {
            if (!_alive[f])
                continue;
            var face = _faces.AsSpan(f * 3, 3);
            if (face.Contains(to))
            {
                _alive[f] = false;
                continue;
            }
            face.Replace(from, to);
            _around[to].Add(f);
        }
        // The survivor keeps the planes of the lost vertex, so drift over many small steps still
        // counts.
        _quadrics[to].Add(_quadrics[from]);
        _version[from] = -1;
        // Has to come before the new steps are queued, as they carry this version.
        _version[to]++;
        _around[to].RemoveAll(f => !_alive[f]);
        // A neighbour in two faces is queued twice; once one copy is carried out, the other is
        // outdated. Steps that Run refused come back only through here.
        foreach (var f in _around[to])
            foreach (var v in _faces.AsSpan(f * 3, 3))
                if (v != to)
                {
                    Consider(v, to);
                    Consider(to, v);
                }
    }
}
