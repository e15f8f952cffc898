namespace SnowTown.FittingRoom;

/// <summary>
/// Which places of each thing lie well below another one while she stands straight: none of them should ever be seen.
/// </summary>
static class Cover
{
    const float Near = 0.025f, Pokes = 0.005f;   // metres above the place, and how far it may stick out already
    const int Margin = 1;                       // triangles from the edge of the cloth, where a place may come into view

    /// <summary>For each vertex of each renderer the one that covers it, or -1.</summary>
    public static int[][] Of(IReadOnlyList<SkinnedRenderer> worn, Func<SkinnedRenderer, string> item)
    {
        var stand = new SceneObject("Stand");
        List<Mesh> rest = [.. worn.Select(Solid)];
        List<Collider> colliders = [.. rest.Select(mesh =>
            (Collider)stand.Child("Part").Add<MeshCollider>(collider => collider.Mesh = mesh))];
        var hits = new List<RayHit>();
        var covers = worn.Select((renderer, number) =>
            Shrink(renderer.Mesh!, Array.ConvertAll(renderer.Mesh!.Figure, Above(number)))).ToArray();
        stand.DestroyNow();
        return covers;

        Converter<FigureVertex, int> Above(int number) => vertex =>
        {
            var up = PackedNormal.Unpack(vertex.Normal);
            hits.Clear();
            Physics.RayAll(new(vertex.Place + up * Near, -up), hits, Near + Pokes);
            return hits.Select(hit => colliders.IndexOf(hit.Collider))
                .FirstOrDefault(other => other >= 0 && !IsBody(worn[other]) && item(worn[other]) != item(worn[number]), -1);
        };
    }

    static bool IsBody(SkinnedRenderer renderer) => renderer.Looks[0].Surface is Surface.Skin or Surface.Eye or Surface.Mouth;

    /// <summary>What is drawn of it, without veils: what lies below them is meant to be seen.</summary>
    public static Mesh Solid(SkinnedRenderer renderer)
    {
        var mesh = renderer.Mesh!;
        return new()
        {
            Figure = mesh.Figure,
            Indices = [.. Enumerable.Range(0, mesh.Indices.Length)
                .Where(i => !renderer.IsTriangleCovered(i - i % 3)
                    && mesh.Looks[mesh.Figure[mesh.Indices[i]].Part].Surface != Surface.Tulle)
                .Select(i => mesh.Indices[i])],
        };
    }

    static int[] Shrink(Mesh mesh, int[] cover)
    {
        for (var step = 0; step < Margin; step++)
        {
            var before = cover.ToArray();
            foreach (var corners in mesh.Indices.Chunk(3))
                if (corners.Any(corner => before[corner] < 0))
                    foreach (var corner in corners)
                        cover[corner] = -1;
        }
        return cover;
    }
}
