namespace Kiln;

/// <summary>
/// What the passes need of a part. In this order the triangles lie in a figure's buffer, so that every pass is one run:
/// shadows from <see cref="Shaded"/> on, outlines from <see cref="Outlined"/> to <see cref="OutlinedTulle"/>.
/// </summary>
enum FigureGroup { Inner, Shaded, Outlined, Own, OutlinedFur, OutlinedTulle, Fur, Tulle }

/// <summary>A run of triangles of one kind; those with own textures or materials name their renderer.</summary>
readonly record struct FigureRange(FigureGroup Group, SkinnedRenderer? Owner, bool Layered, string Kind, int First, int Count);

/// <summary>Without a graphics card each has a program of its own.</summary>
readonly record struct FigureKind(Surface Surface, Pattern Pattern, Weave Weave)
{
    public static FigureKind Of(in FigureLook look) => new(look.Surface, look.Pattern, look.Weave);

    /// <summary>What the shader is compiled with.</summary>
    public string Words => $"SIMPLE KIND={(int)Surface} PATTERN={(int)Pattern} WEAVE={(int)Weave}";

    /// <summary>True when an outfit can be drawn at once; else another thread compiles what is missing.</summary>
    public static bool AreCompiled(List<SkinnedRenderer> worn)
    {
        if (!GraphicsQuality.IsSimple || Gpu.Compiler == null)
            return true;
        var all = true;
        foreach (var member in worn)
            foreach (var look in member.Looks)
                all &= StandardMaterials.Figure.ProgramsWith(Of(look).Words).Has(ShaderPass.Color);
        return all;
    }
}

/// <summary>Sorts the triangles of everything that one figure wears.</summary>
sealed class FigureLayout
{
    readonly List<uint> _triangles = [];
    readonly List<FigureRange> _ranges = [];

    public List<FigureRange> Ranges => _ranges;
    public bool IsPlain { get; private set; }
    public bool CastsShadow { get; private set; }
    public ReadOnlySpan<uint> Triangles => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_triangles);

    public static FigureGroup GroupOf(in FigureLook look) => look switch
    {
        { Layered: true } => FigureGroup.Own,
        { Surface: Surface.Fur } => look.HasOutline ? FigureGroup.OutlinedFur : FigureGroup.Fur,
        { Surface: Surface.Tulle } => look.HasOutline ? FigureGroup.OutlinedTulle : FigureGroup.Tulle,
        _ => look.HasOutline ? FigureGroup.Outlined : look.CastsShadow ? FigureGroup.Shaded : FigureGroup.Inner,
    };

    public void Arrange(IReadOnlyList<SkinnedRenderer> members, IReadOnlyList<int> firstVertices)
    {
        _triangles.Clear();
        _ranges.Clear();
        var kinds = members.SelectMany(member => member.Looks).Select(look => FigureKind.Of(look)).Distinct().ToArray();
        for (var group = FigureGroup.Inner; group <= FigureGroup.Tulle; group++)
        {
            var first = _triangles.Count;
            foreach (var kind in kinds)
            {
                for (var i = 0; i < members.Count; i++)
                {
                    Add(members[i], (uint)firstVertices[i], group, kind);
                    if (group == FigureGroup.Own)
                        first = Close(group, members[i], kind, first);
                }
                first = Close(group, null, kind, first);
            }
        }
        IsPlain = _ranges.TrueForAll(range => range.Group <= FigureGroup.Outlined);
        CastsShadow = _ranges.Exists(range => range.Group >= FigureGroup.Shaded);
    }

    int Close(FigureGroup group, SkinnedRenderer? owner, FigureKind kind, int first)
    {
        if (_triangles.Count > first)
            _ranges.Add(new(group, owner, owner != null && owner.Looks.Any(look => look.Layered), kind.Words, first,
                _triangles.Count - first));
        return _triangles.Count;
    }

    void Add(SkinnedRenderer renderer, uint firstVertex, FigureGroup wanted, FigureKind kind)
    {
        var mesh = renderer.Mesh!;
        for (var i = 0; i + 2 < mesh.Indices.Length; i += 3)
        {
            if (renderer.IsTriangleCovered(i))
                continue;
            var part = mesh.Figure[mesh.Indices[i]].Part;
            if (part < renderer.Looks.Length ? FigureKind.Of(renderer.Looks[part]) != kind : kind != default)
                continue;
            var group = part < renderer.Looks.Length ? GroupOf(renderer.Looks[part]) : FigureGroup.Outlined;
            if (renderer.Materials.Count > 0 && group <= FigureGroup.Outlined)
                group = FigureGroup.Own;
            if (group != wanted)
                continue;
            for (var corner = 0; corner < 3; corner++)
                _triangles.Add(mesh.Indices[i + corner] + firstVertex);
        }
    }
}
