using System.Threading.Tasks;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

/// <summary>
/// Turns finished parts into one mesh of the game. This is the border: before it everything is right-handed and in
/// workshop units, behind it left-handed and in metres.
/// </summary>
sealed class FigurePacker(Skeleton skeleton, float scale)
{
    /// <summary>Edges further away count as this far: longer than any triangle, or seams would break off.</summary>
    const float FarFromEdge = 0.0612f;

    static readonly Vector3 Mirror = new(-1, 1, 1);

    public Mesh Pack(IReadOnlyList<Part> parts)
    {
        var vertices = new List<FigureVertex>();
        var indices = new List<uint>();
        var runs = new List<MeshPart>();
        for (var number = 0; number < parts.Count; number++)
        {
            var mesh = parts[number].Mesh;
            var first = vertices.Count;
            runs.Add(new(parts[number].Name, indices.Count, mesh.Indices.Count));
            foreach (ref var vertex in mesh.Span)
                vertices.Add(Packed(vertex, number));
            for (var i = 0; i < mesh.Indices.Count; i += 3)
                indices.AddRange([At(i), At(i + 2), At(i + 1)]); // mirrored, so the corners go round the other way

            uint At(int i) => (uint)(mesh.Indices[i] + first);
        }
        return new Mesh
        {
            Figure = [.. vertices],
            Indices = [.. indices],
            Parts = [.. runs],
            Skin = Bones(),
            Shapes = Shapes([.. parts.Select(part => part.Mesh)]),
            Looks = [.. parts.Select(LookOf)],
            Bounds = BoundsOf(vertices),
        };
    }

    /// <summary>
    /// The same things with at most so many triangles; every part loses about the same amount of form, fine ones much less.
    /// </summary>
    public static Part[] Reduce(IReadOnlyList<Part> parts, int triangles)
    {
        const float start = 0.0006f, step = 1.18f, most = 0.08f, fineShare = 0.35f, nothingSacred = 0.010f;
        Part[] reduced = [.. parts];
        for (var error = start; reduced.Sum(p => p.Mesh.Triangles) > triangles && error < most; error *= step)
        {
            var now = error;
            Parallel.For(0, reduced.Length, i =>
            {
                if (parts[i].Detail == Detail.Exact && now < nothingSacred)
                    return;
                var share = parts[i].Detail == Detail.Form ? now : now * fineShare;
                reduced[i] = parts[i] with
                {
                    Mesh = parts[i].Mesh.Simplify(share, MathF.Max(0.045f, now * 25), parts[i].Look.Surface == Surface.Cloth),
                };
            });
        }
        return reduced;
    }

    public Model Bones(string name)
    {
        ModelNode[] nodes = [.. skeleton.Names.Select((bone, i) => new ModelNode(bone) { Position = PlaceOf(i) })];
        for (var i = 1; i < nodes.Length; i++)
            nodes[skeleton.Parents[i]].Children.Add(nodes[i]);
        return new Model { Root = new(name) { Children = { nodes[0] } } };

        Vector3 PlaceOf(int i) =>
            (skeleton.Rest[i] - (skeleton.Parents[i] < 0 ? default : skeleton.Rest[skeleton.Parents[i]])) * Mirror * scale;
    }

    SkinBone[] Bones() =>
        [.. skeleton.Names.Select((bone, i) =>
            new SkinBone(bone, Matrix4x4.CreateTranslation(-skeleton.Rest[i] * Mirror * scale)))];

    FigureVertex Packed(in WorkVertex v, int part)
    {
        if (!float.IsFinite(v.Position.LengthSquared() + v.Normal.LengthSquared() + v.Strand.LengthSquared()))
            throw new InvalidOperationException($"A vertex has no place or direction: {v.Position}, {v.Normal}, {v.Strand}");
        var (bones, weights) = (v.Bones, Whole(v.Weights));
        return new()
        {
            Place = v.Position * Mirror * scale,
            Normal = PackedNormal.Pack(Vector3.Normalize(v.Normal) * Mirror),
            Strand = PackedNormal.Pack(v.Strand * Mirror),
            Uv = v.Uv,
            Uv2X = (Half)v.Uv2.X,
            Uv2Y = (Half)v.Uv2.Y,
            Bone0 = (byte)bones.X,
            Bone1 = (byte)bones.Y,
            Bone2 = (byte)bones.Z,
            Bone3 = (byte)bones.W,
            Weight0 = weights[0],
            Weight1 = weights[1],
            Weight2 = weights[2],
            Weight3 = weights[3],
            Light = Byte(v.Light),
            Bend = Byte(v.Bend),
            Edge = v.Edge < 1 ? Math.Min(Byte(v.Edge / FarFromEdge), (byte)254) : (byte)255,   // 255: there is none
            Part = (byte)part,
        };
    }

    static byte Byte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);

    /// <summary>Bytes that add up to 255, the heaviest first served.</summary>
    static byte[] Whole(Vector4 weights)
    {
        byte[] whole = [Byte(weights.X), Byte(weights.Y), Byte(weights.Z), Byte(weights.W)];
        var heaviest = Array.IndexOf(whole, whole.Max());
        whole[heaviest] += (byte)(255 - whole.Sum(w => w));
        return whole;
    }

    /// <summary>Parts may share a shape, and some have none.</summary>
    BlendShape[] Shapes(WorkMesh[] parts) =>
        [.. parts.SelectMany(part => part.Shapes).Select(shape => shape.Name).Distinct().Select(name =>
    {
        Vector3[] Whole(Func<WorkShape, Vector3[]> values) =>
            [.. parts.SelectMany(part => part.Shapes.Find(shape => shape.Name == name) is { } shape
                ? values(shape)
                : new Vector3[part.Vertices.Count])];
        var (places, normals) = (Whole(shape => shape.Positions), Whole(shape => shape.Normals));
        int[] moved = [.. Enumerable.Range(0, places.Length)
            .Where(i => places[i].LengthSquared() > 1e-10f || normals[i].LengthSquared() > 1e-5f)];
        return new BlendShape(name, moved, [.. moved.Select(i => places[i] * Mirror * scale)],
            [.. moved.Select(i => normals[i] * Mirror)]);
    })];

    static FigureLook LookOf(Part part) => part.Look with
    {
        HasOutline = part.Look.HasOutline && part.HasOutline,
        CastsShadow = part.Look.CastsShadow && part.CastsShadow,
    };

    static Box BoundsOf(List<FigureVertex> vertices) =>
        new(vertices.Select(v => v.Place).Aggregate(Vector3.Min), vertices.Select(v => v.Place).Aggregate(Vector3.Max));
}
