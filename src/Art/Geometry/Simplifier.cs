namespace SnowTown.Art.Geometry;

/// <summary>
/// Removes triangles where the surface is nearly flat. A vertex is only ever merged into a neighbour, so normals, skin
/// weights and coordinates stay exactly as they were made; open edges are kept, so neighbouring parts still fit.
/// </summary>
public static class Simplifier
{
    /// <param name="error">How far (metres) a removed vertex may lie from the faces around its neighbour; the visible error is
    /// about a quarter.</param>
    /// <param name="longest">No edge may grow longer than this; keeps joints bendable.</param>
    /// <param name="middleStays">Points between left and right only move along that line, where mirrored patterns meet.</param>
    public static WorkMesh Simplify(this WorkMesh mesh, float error = 0.0024f, float longest = 0.045f, bool middleStays = false)
    {
        var result = new WorkMesh();
        var moved = new int[mesh.Vertices.Count];
        var kept = new List<int>();
        foreach (var v in Triangles(mesh, error, longest, middleStays: middleStays))
        {
            if (moved[v] == 0)
            {
                moved[v] = result.Add(mesh.Vertices[v]) + 1;
                kept.Add(v);
            }
            result.Indices.Add(moved[v] - 1);
        }
        result.Shapes.AddRange(mesh.Shapes.Select(s =>
            new WorkShape(s.Name, [.. kept.Select(v => s.Positions[v])], [.. kept.Select(v => s.Normals[v])])));
        return result;
    }

    /// <summary>The remaining triangles in terms of the original vertices, so that one reduction can serve many shapes.</summary>
    public static int[] Triangles(WorkMesh mesh, float error, float longest, Predicate<int>? keep = null,
        bool middleStays = false) => new EdgeCollapse(mesh, error, longest, keep, middleStays).Run();
}
