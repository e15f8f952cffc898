using System.Runtime.InteropServices;
using System.Threading.Tasks;

namespace SnowTown.Art.Places.Modelling;

/// <summary>
/// The most important step of the look: sees a place from many directions of the sky and stores in every vertex how much of the
/// sky it sees. That gives soft corners and contact shadows which cost nothing while the game runs.
/// </summary>
static class SkyLight
{
    const int Directions = 64, AtOnce = 8;

    /// <param name="receivers">Meshes with their places; their vertices get the light.</param>
    /// <param name="casters">Corners of all triangles that keep light away.</param>
    public static void Bake(IReadOnlyList<(SolidMesh Mesh, Matrix4x4 Place)> receivers, Vector3[] casters, Vector3 middle,
        float reach)
    {
        var seen = receivers.Select(r => new (float Light, float Weight)[r.Mesh.Vertices.Count]).ToArray();
        for (var first = 0; first < Directions; first += AtOnce)
        {
            var views = Enumerable.Range(first, AtOnce).Select(Direction).ToArray();
            var maps = new DepthMap[AtOnce];
            Parallel.For(0, AtOnce, i =>
            {
                maps[i] = new DepthMap(views[i], middle, reach);
                maps[i].Draw(casters);
            });
            for (var r = 0; r < receivers.Count; r++)
                Collect(receivers[r].Mesh, receivers[r].Place, seen[r], views, maps, reach);
        }
        for (var r = 0; r < receivers.Count; r++)
            Store(receivers[r].Mesh, seen[r]);
    }

    /// <summary>Spread evenly over the upper half of a ball, a little above the horizon.</summary>
    static Vector3 Direction(int i)
    {
        var height = 0.06f + 0.94f * (i + 0.5f) / Directions;
        return SolidMesh.Around(i * Turns.Golden, MathF.Sqrt(1 - height * height), height);
    }

    static void Collect(SolidMesh mesh, Matrix4x4 place, (float Light, float Weight)[] seen, Vector3[] views, DepthMap[] maps,
        float reach) =>
        Parallel.For(0, mesh.Vertices.Count, v =>
        {
            var vertex = mesh.Vertices[v];
            var normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, place));
            var point = Vector3.Transform(vertex.Place, place) + normal * reach * 0.004f;
            for (var i = 0; i < views.Length; i++)
                if (Vector3.Dot(normal, views[i]) is > 0.02f and var weight)
                    seen[v] = (seen[v].Light + (maps[i].Sees(point, reach * 0.0035f) ? weight : 0), seen[v].Weight + weight);
        });

    static void Store(SolidMesh mesh, (float Light, float Weight)[] seen)
    {
        var vertices = CollectionsMarshal.AsSpan(mesh.Vertices);
        for (var v = 0; v < vertices.Length; v++)
            vertices[v].SkyLight = Math.Clamp(MathF.Pow((seen[v].Light + 0.9f) / (seen[v].Weight + 1.4f), 0.75f) * 1.03f, 0, 1);
    }
}
