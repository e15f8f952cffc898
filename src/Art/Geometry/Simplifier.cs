namespace SnowTown.Art.Geometry;

/// <summary>
/// Removes triangles where the surface is nearly flat. A vertex is only ever merged into a neighbour, so normals, skin
/// weights and coordinates stay exactly as they were made; open edges are kept, so neighbouring parts still fit.
/// </summary>
public static class Simplifier
{
    struct Quadric
    {
        double _xx,
            _xy,
            _xz,
            _xw,
            _yy,
            _yz,
            _yw,
            _zz,
            _zw,
            _ww,
            _count;

        public void Add(Vector3 n, double d)
        {
            _xx += n.X * n.X;
            _xy += n.X * n.Y;
            _xz += n.X * n.Z;
            _xw += n.X * d;
            _yy += n.Y * n.Y;
            _yz += n.Y * n.Z;
            _yw += n.Y * d;
            _zz += n.Z * n.Z;
            _zw += n.Z * d;
            _ww += d * d;
            _count++;
        }

        public void Add(in Quadric q)
        {
            _xx += q._xx;
            _xy += q._xy;
            _xz += q._xz;
            _xw += q._xw;
            _yy += q._yy;
            _yz += q._yz;
            _yw += q._yw;
            _zz += q._zz;
            _zw += q._zw;
            _ww += q._ww;
            _count += q._count;
        }

        /// <summary>Mean squared distance of a point to all planes, counting the worst ones more when there are many.</summary>
        public readonly double At(Vector3 p) => Sum(p) * 4 / Math.Max(4, _count);

        readonly double Sum(Vector3 p) =>
            p.X * (_xx * p.X + 2 * (_xy * p.Y + _xz * p.Z + _xw))
            + p.Y * (_yy * p.Y + 2 * (_yz * p.Z + _yw))
            + p.Z * (_zz * p.Z + 2 * _zw)
            + _ww;
    }

    /// <param name="error">How far (metres) a removed vertex may lie from the faces around its neighbour; the visible error is about a quarter.</param>
    /// <param name="longest">No edge may grow longer than this; keeps joints bendable.</param>
    public static WorkMesh Simplify(this WorkMesh mesh, float error = 0.0024f, float longest = 0.045f)
    {
        var result = new WorkMesh();
        var moved = new int[mesh.Vertices.Count];
        var kept = new List<int>();
        foreach (int v in Triangles(mesh, error, longest))
        {
            if (moved[v] == 0)
            {
                moved[v] = result.Add(mesh.Vertices[v]) + 1;
                kept.Add(v);
            }
            result.Indices.Add(moved[v] - 1);
        }
        result.Shapes.AddRange(
            mesh.Shapes.Select(s => new WorkShape(
                s.Name,
                [.. kept.Select(v => s.Positions[v])],
                [.. kept.Select(v => s.Normals[v])]
            ))
        );
        return result;
    }

    /// <summary>The remaining triangles in terms of the original vertices, so that one reduction can serve many shapes.</summary>
    public static int[] Triangles(WorkMesh mesh, float error, float longest, Predicate<int>? keep = null)
    {
        int n = mesh.Vertices.Count;
        var p = mesh.Vertices.Select(v => v.Position).ToArray();
        var normal = mesh.Vertices.Select(v => v.Normal).ToArray();
        var faces = mesh.Indices.ToArray();
        var alive = new bool[faces.Length / 3];
        var around = new List<int>[n];
        for (int i = 0; i < n; i++)
            around[i] = new(6);
        var quadrics = new Quadric[n];
        var edges = new Dictionary<(int, int), int>();
        for (int f = 0; f < alive.Length; f++)
        {
            int a = faces[f * 3],
                b = faces[f * 3 + 1],
                c = faces[f * 3 + 2];
            var cross = Vector3.Cross(p[b] - p[a], p[c] - p[a]);
            if (a == b || b == c || a == c)
                continue;
            alive[f] = true;
            foreach (int v in (ReadOnlySpan<int>)[a, b, c])
                around[v].Add(f);
            foreach (var e in (ReadOnlySpan<(int, int)>)[(a, b), (b, c), (c, a)])
            {
                var key = e.Item1 < e.Item2 ? e : (e.Item2, e.Item1);
                edges[key] = edges.GetValueOrDefault(key) + 1;
            }
            float l = cross.Length();
            if (l < 1e-14f)
                continue;
            cross /= l;
            foreach (int v in (ReadOnlySpan<int>)[a, b, c])
                quadrics[v].Add(cross, -Vector3.Dot(cross, p[a]));
        }
        // Open edges may only be thinned out along themselves, guarded by a wall that stands on the edge.
        bool[] locked = new bool[n],
            open = new bool[n];
        if (keep is not null)
            for (int i = 0; i < n; i++)
                locked[i] = keep(i);
        foreach (var ((a, b), count) in edges)
        {
            if (count > 2)
                locked[a] = locked[b] = true;
            if (count != 1)
                continue;
            open[a] = open[b] = true;
            var wall = Vector3.Cross(p[b] - p[a], normal[a] + normal[b]);
            if (wall.LengthSquared() < 1e-16f)
                continue;
            wall = Vector3.Normalize(wall);
            foreach (int v in (ReadOnlySpan<int>)[a, b])
                for (int k = 0; k < 12; k++)
                    quadrics[v].Add(wall, -Vector3.Dot(wall, p[a]));
        }

        var queue = new PriorityQueue<(int From, int To, int Version), double>();
        var version = new int[n];
        double limit = error * error;
        void Consider(int a, int b)
        {
            if (locked[a])
                return;
            float length2 = Vector3.DistanceSquared(p[a], p[b]);
            float bend = 1 - Vector3.Dot(normal[a], normal[b]);
            double cost = quadrics[a].At(p[b]) + length2 * bend * 0.012 + length2 * 1e-5;
            if (cost < limit)
                queue.Enqueue((a, b, version[a] + version[b]), cost);
        }
        foreach (var (a, b) in edges.Keys)
        {
            Consider(a, b);
            Consider(b, a);
        }

        var ringA = new HashSet<int>();
        while (queue.TryDequeue(out var step, out _))
        {
            var (a, b, stamp) = step;
            if (version[a] < 0 || version[b] < 0 || version[a] + version[b] != stamp)
                continue;
            ringA.Clear();
            bool good = true;
            foreach (int f in around[a])
            {
                if (!alive[f])
                    continue;
                int x = faces[f * 3],
                    y = faces[f * 3 + 1],
                    z = faces[f * 3 + 2];
                ringA.Add(x);
                ringA.Add(y);
                ringA.Add(z);
                if (x == b || y == b || z == b)
                    continue;
                var before = Vector3.Cross(p[y] - p[x], p[z] - p[x]);
                Vector3 px = x == a ? p[b] : p[x],
                    py = y == a ? p[b] : p[y],
                    pz = z == a ? p[b] : p[z];
                var after = Vector3.Cross(py - px, pz - px);
                if (Vector3.Dot(before, after) <= 0.5f * before.Length() * after.Length())
                {
                    good = false;
                    break;
                }
                if (
                    MathF.Max(
                        Vector3.DistanceSquared(px, py),
                        MathF.Max(Vector3.DistanceSquared(py, pz), Vector3.DistanceSquared(pz, px))
                    )
                    > longest * longest
                )
                {
                    good = false;
                    break;
                }
            }
            if (!good)
                continue;
            int shared = 0;
            var seen = new HashSet<int>();
            foreach (int f in around[b])
                if (alive[f])
                    for (int k = 0; k < 3; k++)
                    {
                        int v = faces[f * 3 + k];
                        if (v != a && v != b && ringA.Contains(v) && seen.Add(v))
                            shared++;
                    }
            int sides = around[a].Count(f => alive[f] && (faces[f * 3] == b || faces[f * 3 + 1] == b || faces[f * 3 + 2] == b));
            if (shared != sides || open[a] && sides != 1)
                continue;

            foreach (int f in around[a])
            {
                if (!alive[f])
                    continue;
                bool gone = false;
                for (int k = 0; k < 3; k++)
                    if (faces[f * 3 + k] == b)
                        gone = true;
                if (gone)
                {
                    alive[f] = false;
                    continue;
                }
                for (int k = 0; k < 3; k++)
                    if (faces[f * 3 + k] == a)
                        faces[f * 3 + k] = b;
                around[b].Add(f);
            }
            quadrics[b].Add(quadrics[a]);
            version[a] = -1;
            version[b]++;
            around[b].RemoveAll(f => !alive[f]);
            foreach (int f in around[b])
                for (int k = 0; k < 3; k++)
                {
                    int v = faces[f * 3 + k];
                    if (v != b)
                    {
                        Consider(v, b);
                        Consider(b, v);
                    }
                }
        }

        return
        [
            .. Enumerable
                .Range(0, alive.Length)
                .Where(f => alive[f])
                .SelectMany(f => new[] { faces[f * 3], faces[f * 3 + 1], faces[f * 3 + 2] }),
        ];
    }
}
