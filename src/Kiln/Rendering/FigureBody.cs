using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>
/// All that hangs on one skeleton, in one buffer. It is joined anew when the outfit changes; a new colour or a hidden jacket only
/// changes a table, a smile only the head's vertices.
/// </summary>
sealed unsafe class FigureBody(Transform skeleton, int layer)
{
    readonly List<SkinnedRenderer> _members = [];
    readonly List<int> _firstVertices = [], _firstParts = [], _materialCounts = [];
    readonly FigureBones _bones = new();
    readonly FigureTable _table = new();
    readonly FigureLayout _layout = new();
    FigureVertex[] _vertices = [];
    GpuVertices? _array;
    GpuBuffer? _places, _triangles;
    bool _isJoined;
    int _meshVersions;
    FigureCover.Search? _search;

    public Transform Skeleton => skeleton;
    public int Layer => layer;
    public FigureBones Bones => _bones;
    public List<FigureRange> Ranges => _layout.Ranges;
    public List<SkinnedRenderer> Members => _members;

    /// <summary>Nothing on it needs a program or a texture of its own.</summary>
    public bool IsPlain => _layout.IsPlain;
    public bool CastsShadow => _layout.CastsShadow;

    /// <summary>Of what she shall wear, so it is always there; it stands for all in the order of things on canvases.</summary>
    public SkinnedRenderer First { get; private set; } = null!;
    public Vector2 Gaze { get; private set; }

    /// <summary>
    /// False while other threads find out what lies below what and compile programs: until then she keeps on what she wore.
    /// Scripted runs and who <paramref name="waits"/> get it at once.
    /// </summary>
    public bool Wear(List<SkinnedRenderer> members, bool waits)
    {
        First = members[0];
        if (CollectionsMarshal.AsSpan(members).SequenceEqual(CollectionsMarshal.AsSpan(_members))
            && MeshVersions() == _meshVersions)
            return true;
        if (!waits && !Engine.Settings.IsScripted
            && !(FigureCover.IsKnown(members, ref _search) & FigureKind.AreCompiled(members)))
            return false;
        _search = null;
        _members.Clear();
        _members.AddRange(members);
        _isJoined = false;
        return true;
    }

    /// <summary>Brings everything up to date for the next picture.</summary>
    public void Follow()
    {
        if (!_isJoined || MeshVersions() != _meshVersions)
            Join();
        var rearranged = false;
        Gaze = Vector2.Zero;
        for (var i = 0; i < _members.Count; i++)
        {
            var member = _members[i];
            rearranged |= _table.Put(_firstParts[i], member.Looks) || member.Materials.Count != _materialCounts[i];
            if (member.Gaze != Vector2.Zero)
                Gaze = member.Gaze;
            if (member.Shapes.Changed)
                Reshape(i);
        }
        if (rearranged)
            Arrange();
        _bones.Follow();
        _bones.Send();
    }

    /// <summary>Changes when any mesh was swapped, changed or bound anew.</summary>
    int MeshVersions()
    {
        var sum = 17;
        foreach (var member in _members)
            sum = sum * 31 + HashCode.Combine(member.Mesh!.Number, member.Mesh.Version, member.Looks.Length,
                System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(member.Bones));
        return sum;
    }

    void Join()
    {
        (_isJoined, _meshVersions) = (true, MeshVersions());
        _firstVertices.Clear();
        _firstParts.Clear();
        _bones.Clear();
        var (vertices, parts) = (0, 0);
        foreach (var member in _members)
        {
            _firstVertices.Add(vertices);
            _firstParts.Add(parts);
            vertices += member.Mesh!.Figure.Length;
            parts += member.Looks.Length;
        }
        if (parts > FigureTable.MostParts)
            throw new InvalidOperationException(
                $"The outfit on '{skeleton.Object.Name}' has {parts} parts; {FigureTable.MostParts} are possible");
        _vertices = new FigureVertex[vertices];
        FigureCover.Find(_members);
        for (var i = 0; i < _members.Count; i++)
        {
            _table.Put(_firstParts[i], _members[i].Looks);
            Mix(i);
        }
        MakeBuffers();
        Arrange();
    }

    /// <summary>One renderer's vertices with its shapes, and with the bone and part numbers of the whole outfit.</summary>
    Span<FigureVertex> Mix(int index)
    {
        var member = _members[index];
        var mesh = member.Mesh!;
        var own = _vertices.AsSpan(_firstVertices[index], mesh.Figure.Length);
        member.Shapes.Mix(mesh, own);
        member.Shapes.Changed = false;
        Span<byte> numbers = stackalloc byte[Math.Max(mesh.Skin.Length, 1)];
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = _bones.NumberOf(member, i);
        var part = _firstParts[index];
        foreach (ref var vertex in own)
        {
            (vertex.Bone0, vertex.Bone1, vertex.Bone2, vertex.Bone3) =
                (numbers[vertex.Bone0], numbers[vertex.Bone1], numbers[vertex.Bone2], numbers[vertex.Bone3]);
            vertex.Part = (byte)(vertex.Part + part);
        }
        return own;
    }

    void Reshape(int index) => _places!.Change<FigureVertex>(_firstVertices[index] * sizeof(FigureVertex), Mix(index));

    void Arrange()
    {
        _materialCounts.Clear();
        foreach (var member in _members)
            _materialCounts.Add(member.Materials.Count);
        _layout.Arrange(_members, _firstVertices);
        _array!.Bind();
        _triangles!.Fill(_layout.Triangles);
    }

    void MakeBuffers()
    {
        _array ??= new GpuVertices();
        _places ??= new GpuBuffer(BufferTargetARB.ArrayBuffer);
        _triangles ??= new GpuBuffer(BufferTargetARB.ElementArrayBuffer);
        _array.Bind();
        _places.Fill<FigureVertex>(_vertices);
        Describe();
    }

    /// <summary>The attributes of the bound vertices.</summary>
    public static void Describe()
    {
        var size = sizeof(FigureVertex);
        GpuVertices.Attribute(0, 3, VertexAttribPointerType.Float, size, 0);
        GpuVertices.Attribute(1, 4, VertexAttribPointerType.Int2101010Rev, size, 12, normalised: true);
        GpuVertices.Attribute(2, 4, VertexAttribPointerType.Int2101010Rev, size, 16, normalised: true);
        GpuVertices.Attribute(3, 2, VertexAttribPointerType.Float, size, 20);
        GpuVertices.Attribute(4, 2, VertexAttribPointerType.HalfFloat, size, 28);
        GpuVertices.Attribute(5, 4, VertexAttribPointerType.UnsignedByte, size, 32);
        GpuVertices.Attribute(6, 4, VertexAttribPointerType.UnsignedByte, size, 36, normalised: true);
        GpuVertices.Attribute(7, 4, VertexAttribPointerType.UnsignedByte, size, 40, normalised: true);
    }

    public void Bind()
    {
        _array!.Bind();
        _bones.Bind();
        _table.Bind();
    }

    /// <summary>The triangles from one group to another in one call. Shadows and outlines show no new ones.</summary>
    public void Draw(FigureGroup from, FigureGroup to, bool counts = false)
    {
        var (first, end) = (int.MaxValue, 0);
        foreach (var range in _layout.Ranges)
            if (range.Group >= from && range.Group <= to)
                (first, end) = (Math.Min(first, range.First), range.First + range.Count);
        if (end > 0)
            Draw(first, end - first, counts: counts);
    }

    public void Draw(int first, int count, int copies = 1, bool counts = true)
    {
        Gpu.Gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(first * 4),
            (uint)copies);
        DrawCount.Add(counts ? count / 3 : 0);
        if (counts && GraphicsQuality.IsSimple)
            DrawCount.HandOver();
    }

    public void Free()
    {
        _array?.Free();
        _places?.Free();
        _triangles?.Free();
    }
}
