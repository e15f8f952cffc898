namespace Kiln;

/// <summary>A part of a figure: body, hair, a piece of clothing. All that hangs on one skeleton is drawn together.</summary>
public class SkinnedRenderer : Renderer
{
    Mesh? _mesh;
    IReadOnlyList<Transform?> _bones = [];
    Transform? _skeleton;
    readonly ShapeMixer _shapes = new();

    /// <summary>May be swapped for one with the same bone names.</summary>
    public Mesh? Mesh
    {
        get => _mesh;
        set
        {
            if (value == _mesh)
                return;
            _mesh = value;
            (Looks, Covered) = ([.. value?.Looks ?? []], []);
            if (_skeleton != null)
                Bind(_skeleton);
            else
                FigureList.OutfitChanged();
        }
    }

    /// <summary>In the order in which the mesh names them.</summary>
    public IReadOnlyList<Transform?> Bones
    {
        get => _bones;
        set
        {
            _bones = value;
            FigureList.OutfitChanged();
        }
    }

    /// <summary>
    /// This renderer's own copy of the mesh's looks: skin colour, hair dye, hidden parts. Changing one rebuilds nothing.
    /// </summary>
    public FigureLook[] Looks { get; set; } = [];

    /// <summary>Where the eyes turn: x to the right for someone who faces her, y up; 0 = straight ahead.</summary>
    public Vector2 Gaze { get; set; }

    /// <summary>The vertices that aren't drawn, because they lie well below other things on the same figure.</summary>
    public bool[] Covered { get; internal set; } = [];

    /// <param name="corner">The first one, as a number in the mesh's list.</param>
    public bool IsTriangleCovered(int corner) =>
        Covered.Length > 0 && Covered[_mesh!.Indices[corner]] && Covered[_mesh.Indices[corner + 1]]
            && Covered[_mesh.Indices[corner + 2]];

    internal override Material Standard => StandardMaterials.Figure;

    /// <summary>All renderers of one figure share it.</summary>
    internal Transform Skeleton => _skeleton ?? Transform.Parent ?? Transform;

    internal ShapeMixer Shapes => _shapes;

    /// <summary>Finds the bones by name; gaps keep their rest pose.</summary>
    public void Bind(Transform skeleton)
    {
        _skeleton = skeleton;
        Bones = [.. (_mesh?.Skin ?? []).Select(bone => skeleton.Find(bone.Name))];
    }

    /// <summary>Blend shape by number, 0 to 100.</summary>
    public void SetShape(int index, float weight) => _shapes.Set(index, weight);
    public float GetShape(int index) => _shapes.Get(index);

    /// <summary>In the world, from some hundred vertices of the present pose.</summary>
    public override Box Bounds
    {
        get
        {
            if (_mesh is not { IsFigure: true })
                return new(Transform.Position, Transform.Position);
            Span<Matrix4x4> skin = stackalloc Matrix4x4[_mesh.Skin.Length];
            for (var i = 0; i < skin.Length; i++)
                skin[i] = SkinMatrix(i);
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            for (var i = 0; i < _mesh.Figure.Length; i += 1 + _mesh.Figure.Length / 600)
            {
                var place = Vector3.Transform(_mesh.Figure[i].Place, Posed(_mesh.Figure[i], skin));
                (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));
            }
            return new(min, max);
        }
    }

    /// <summary>The present pose in the renderer's own space, with both texture places.</summary>
    public void Bake(Mesh into)
    {
        if (_mesh == null)
            return;
        if (into.Figure.Length != _mesh.Figure.Length)
            into.Figure = new FigureVertex[_mesh.Figure.Length];
        _shapes.Mix(_mesh, into.Figure);
        Matrix4x4.Invert(Transform.ToWorldMatrix, out var back);
        Span<Matrix4x4> skin = stackalloc Matrix4x4[_mesh.Skin.Length];
        for (var i = 0; i < skin.Length; i++)
            skin[i] = SkinMatrix(i) * back;
        foreach (ref var vertex in into.Figure.AsSpan())
        {
            var matrix = Posed(vertex, skin);
            vertex.Place = Vector3.Transform(vertex.Place, matrix);
            vertex.Normal = PackedNormal.Pack(
                Vector3.Normalize(Vector3.TransformNormal(PackedNormal.Unpack(vertex.Normal), matrix)));
        }
        (into.Indices, into.Parts, into.Looks) = (_mesh.Indices, _mesh.Parts, _mesh.Looks);
        into.Bounds = default;
        into.Changed();
    }

    /// <summary>As <see cref="Bake"/>, whatever her face shows just now.</summary>
    public void BakeCalm(Mesh into, bool closedEyes)
    {
        var awake = Enumerable.Range(0, _mesh?.Shapes.Length ?? 0).Select(GetShape).ToArray();
        new Face([this]).Calm(closedEyes);
        Bake(into);
        for (var i = 0; i < awake.Length; i++)
            SetShape(i, awake[i]);
    }

    /// <summary>In the world: sparkles that stick to a dress.</summary>
    public Vector3 VertexAt(int index)
    {
        if (_mesh == null || (uint)index >= (uint)_mesh.Figure.Length)
            return Transform.Position;
        Span<Matrix4x4> skin = stackalloc Matrix4x4[_mesh.Skin.Length];
        var vertex = _mesh.Figure[index];
        foreach (var bone in (ReadOnlySpan<byte>)[vertex.Bone0, vertex.Bone1, vertex.Bone2, vertex.Bone3])
            if (bone < skin.Length)
                skin[bone] = SkinMatrix(bone);
        return Vector3.Transform(vertex.Place, Posed(vertex, skin));
    }

    /// <summary>Takes a point of the resting mesh into the world.</summary>
    internal Matrix4x4 SkinMatrix(int bone) =>
        bone < _bones.Count && _bones[bone] is { } transform
            ? _mesh!.Skin[bone].ToBone * transform.ToWorldMatrix
            : Transform.ToWorldMatrix;

    Matrix4x4 Posed(in FigureVertex v, ReadOnlySpan<Matrix4x4> skin)
    {
        if (skin.IsEmpty)
            return Transform.ToWorldMatrix;
        float sum = v.Weight0 + v.Weight1 + v.Weight2 + v.Weight3;
        return skin[v.Bone0] * (v.Weight0 / sum) + skin[v.Bone1] * (v.Weight1 / sum) + skin[v.Bone2] * (v.Weight2 / sum)
            + skin[v.Bone3] * (v.Weight3 / sum);
    }

    /// <summary>A figure straight from the content pack finds its skeleton among its relatives.</summary>
    internal void FindSkeleton()
    {
        if (_skeleton != null || _bones.Count > 0 || _mesh is not { Skin.Length: > 0 })
            return;
        for (var above = Transform; above != null; above = above.Parent)
            if (above.Find(_mesh.Skin[0].Name) != null)
            {
                Bind(above);
                return;
            }
    }

    protected override void OnEnabled()
    {
        Live.Skins.Add(this);
        FigureList.OutfitChanged();
    }

    protected override void OnDisabled()
    {
        Live.Skins.Remove(this);
        FigureList.OutfitChanged();
    }
}
