/*
 * Keeps blend shape weights in percent and writes a mesh's figure vertices, with the weighted
 * shapes added, into a span the caller provides. Set stores weights and raises Changed; Mix starts
 * from the resting mesh on each call, so nothing adds up between calls.
 */
namespace Kiln;

/// <summary>The blend shapes of one renderer: what they weigh, and the mesh with them mixed in.</summary>
sealed class ShapeMixer
{
    /// <summary>
    /// Scratch space shared by all mixers; it only grows, and Mix refills the part it uses.
    /// </summary>
    static readonly PerRun<Vector3[]> _normals = new(() => []);

    float[] _weights = [];

    /// <summary>Mixed anew since somebody last cleared it.</summary>
    public bool Changed { get; set; }

    public float Get(int index) => (uint)index < (uint)_weights.Length ? _weights[index] : 0;

    public void Set(int index, float weight)
    {
        // Get gives 0 past the end, so setting 0 there neither grows the array nor raises Changed.
        if (index < 0 || Get(index) == weight)
            return;
        if (index >= _weights.Length)
            Array.Resize(ref _weights, index + 1);
        _weights[index] = weight;
        Changed = true;
    }

    public void Mix(Mesh mesh, Span<FigureVertex> to)
    {
        mesh.Figure.CopyTo(to);
        if (!_weights.AsSpan().ContainsAnyExcept(0f) || mesh.Shapes.Length == 0)
            return;
        ref var normals = ref _normals.Value;
        if (normals.Length < to.Length)
            normals = new Vector3[to.Length];
        // Sums are kept unpacked, so rounding to the packed form happens once, after all shapes.
        for (var i = 0; i < to.Length; i++)
            normals[i] = PackedNormal.Unpack(to[i].Normal);
        // A plain shape at 50 has share 0.5; a pair at 100 and 50 has 5000 / 10000 = 0.5.
        for (var i = 0; i < mesh.Shapes.Length; i++)
            if (Share(mesh, i) is not 0 and var share)
                Add(mesh.Shapes[i], share, to, normals);
        for (var i = 0; i < to.Length; i++)
            to[i].Normal = PackedNormal.Pack(Vector3.Normalize(normals[i]));
    }

    /// <summary>What mends two others together weighs as much as both.</summary>
    float Share(Mesh mesh, int shape) =>
        mesh.PairOf(shape) is var (a, b) ? Get(a) * Get(b) / 10000 : Get(shape) / 100;

    static void Add(BlendShape shape, float share, Span<FigureVertex> to, Vector3[] normals)
    {
        for (var i = 0; i < shape.Vertices.Length; i++)
        {
            to[shape.Vertices[i]].Place += shape.Places[i] * share;
            normals[shape.Vertices[i]] += shape.Normals[i] * share;
        }
    }
}
