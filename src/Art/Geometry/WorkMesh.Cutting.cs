namespace SnowTown.Art.Geometry;

// What a tailor does: cutting along a line, folding hems, measuring how far it is to the next edge.
public sealed partial class WorkMesh
{
    /// <summary>
    /// Cuts the mesh along the zero line of <paramref name="side"/> and returns the part where it is negative.
    /// The edge is exact, which is what makes hems, cuffs and colour borders look clean.
    /// </summary>
    public WorkMesh Keep(Field side) => new MeshCut(this, side).Run();

    /// <summary>Cuts along the middle plane, so that mirrored pattern coordinates meet exactly there.</summary>
    public WorkMesh Halves() => Keep(p => p.X).Append(Keep(p => -p.X)).Weld();

    /// <summary>Merges vertices that lie at the same place and face the same way.</summary>
    WorkMesh Weld()
    {
        static (int, int, int) Key(Vector3 v, float grid) =>
            ((int)MathF.Round(v.X * grid), (int)MathF.Round(v.Y * grid), (int)MathF.Round(v.Z * grid));
        var first = new Dictionary<((int, int, int), (int, int, int)), int>();
        int[] same =
        [
            .. Vertices.Select(
                (v, i) =>
                    first.TryGetValue((Key(v.Position, 2e4f), Key(v.Normal, 8)), out var at)
                        ? at
                        : first[(Key(v.Position, 2e4f), Key(v.Normal, 8))] = i),
        ];
        var result = new WorkMesh();
        var place = new int[same.Length];
        for (var i = 0; i < same.Length; i++)
            place[i] = same[i] == i ? result.Add(Vertices[i]) : place[same[i]];
        result.Indices.AddRange(Indices.Select(i => place[i]));
        return result;
    }

    /// <summary>Folds every open edge inwards so that cloth shows its thickness.</summary>
    public WorkMesh FoldEdges(float thickness, float depth = 1.5f)
    {
        var edges = new Dictionary<(int, int), int>();
        for (var i = 0; i < Indices.Count; i += 3)
            for (var k = 0; k < 3; k++)
            {
                var a = Indices[i + k];
                var b = Indices[i + (k + 1) % 3];
                if (!edges.Remove((b, a)))
                    edges[(a, b)] = i;
            }
        var outward = new Dictionary<int, Vector3>();
        foreach (var ((a, b), triangle) in edges)
        {
            var third = Indices[triangle] + Indices[triangle + 1] + Indices[triangle + 2] - a - b;
            var along = Vertices[b].Position - Vertices[a].Position;
            var away = (Vertices[a].Position + Vertices[b].Position) / 2 - Vertices[third].Position;
            away -= along * (Vector3.Dot(away, along) / MathF.Max(along.LengthSquared(), 1e-12f));
            if (away.LengthSquared() > 1e-14f)
                away = Vector3.Normalize(away) * along.Length();
            outward[a] = outward.GetValueOrDefault(a) + away;
            outward[b] = outward.GetValueOrDefault(b) + away;
        }
        // A rounded lip, then the inside of the cloth.
        var rings = new Dictionary<int, (int Lip, int Inner)>();
        foreach (var (i, away) in outward)
        {
            var v = Vertices[i];
            var o = away.LengthSquared() > 1e-14f ? Vector3.Normalize(away) : Vector3.Zero;
            var lip = v;
            lip.Position += o * thickness * 0.35f - v.Normal * thickness * 0.5f;
            lip.Normal = Vector3.Normalize(o + v.Normal * 0.2f);
            lip.Edge = 0;
            var inner = v;
            inner.Position -= v.Normal * thickness + o * thickness * depth;
            inner.Normal = -v.Normal;
            inner.Light *= 0.45f;
            inner.Edge = 1;
            rings[i] = (Add(lip), Add(inner));
        }
        foreach (var ((a, b), _) in edges)
        {
            var (ra, rb) = (rings[a], rings[b]);
            Quad(b, a, ra.Lip, rb.Lip);
            Quad(rb.Lip, ra.Lip, ra.Inner, rb.Inner);
        }
        return this;
    }

    /// <summary>Stores for every vertex how far away the nearest open edge is.</summary>
    public WorkMesh MeasureEdges()
    {
        var open = new HashSet<(int, int)>();
        for (var i = 0; i < Indices.Count; i += 3)
            for (var k = 0; k < 3; k++)
                if (!open.Remove((Indices[i + (k + 1) % 3], Indices[i + k])))
                    open.Add((Indices[i + k], Indices[i + (k + 1) % 3]));
        (Vector3 A, Vector3 B)[] lines = [.. open.Select(e => (Vertices[e.Item1].Position, Vertices[e.Item2].Position))];
        return Each(v =>
        {
            foreach (var (a, b) in lines)
                v.Edge = MathF.Min(v.Edge, Sdf.Limb(v.Position, a, b, 0, 0));
            return v;
        });
    }
}
