/*
 * Turns the transforms that an outfit hangs on into three shader rows per bone, and derives the
 * figure's ball, head, size and facing from the same pose. FigureBody calls Clear and then
 * NumberOf while it joins an outfit, which fills the list whose indices the vertices carry. For
 * each picture Follow writes the rows, and Send copies them into the uniform buffer relative to
 * the ball's centre, so it must come after Follow. Remember stores the pose of a step, and Follow
 * blends the last two when a picture lies between them.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>The bones that a whole outfit asks for, each once, as the shader reads them.</summary>
sealed class FigureBones
{
    /// <summary>
    /// Sizes the arrays: 80 bones make 240 rows, and one more for the middle in what is sent. Bone
    /// numbers are bytes, so it must not go beyond 256.
    /// </summary>
    public const int Most = 80;
    const float FootRadius = 0.15f;

    /// <summary>
    /// Rest is the bone's origin in the mesh's own space. Without a Transform the bone stands for
    /// its renderer's place.
    /// </summary>
    readonly record struct Bone(Transform? Transform, Matrix4x4 ToBone, SkinnedRenderer Renderer, int Index, Vector3 Rest);

    readonly List<Bone> _bones = [];
    readonly Vector4[] _rows = new Vector4[Most * 3], _sent = new Vector4[1 + Most * 3];
    Vector4[] _before = [], _now = [];   // after the last two steps, when pictures lie between them
    /// <summary>
    /// Smoothing.Steps at the last Remember; it tells whether the two stored poses are still
    /// current.
    /// </summary>
    int _steps;
    readonly List<int> _feet = [];
    GpuBuffer? _buffer;
    /// <summary>
    /// Stays -1 until a bone's name ends with "Head"; then the first bone stands in.
    /// </summary>
    int _head = -1;

    /// <summary>Holds the whole figure.</summary>
    public Ball Ball { get; private set; }

    /// <summary>What lies to the right for someone who looks at the face.</summary>
    public Vector3 FaceRight { get; private set; } = -Vector3.UnitX;
    public Vector3 Head { get; private set; }
    public float Size { get; private set; } = 1;

    public void Clear()
    {
        _bones.Clear();
        _feet.Clear();
        _head = -1;
    }

    /// <summary>The number under which the vertices find a bone of one renderer.</summary>
    public byte NumberOf(SkinnedRenderer renderer, int index)
    {
        // A bone is shared when transform and ToBone both agree, since the matrix is made of both.
        // Bones without a transform share one entry per renderer, because their matrix is just the
        // renderer's own. An index beyond the skin or the bone list is allowed and gets the
        // identity or no transform.
        var skin = renderer.Mesh!.Skin;
        var toBone = index < skin.Length ? skin[index].ToBone : Matrix4x4.Identity;
        var transform = index < renderer.Bones.Count ? renderer.Bones[index] : null;
        for (var i = 0; i < _bones.Count; i++)
            if (_bones[i].Transform == transform
                && (transform != null ? _bones[i].ToBone == toBone : _bones[i].Renderer == renderer))
                return (byte)i;
        // Checked after the search, so a full list still answers for bones it already has.
        if (_bones.Count == Most)
            throw new InvalidOperationException(
                $"'{renderer.Object.Name}' needs more than {Most} bones together with the rest of the figure");
        Matrix4x4.Invert(toBone, out var rest);
        _bones.Add(new(transform, toBone, renderer, index, rest.Translation));
        Remember(transform?.Object.Name ?? "", _bones.Count - 1);
        return (byte)(_bones.Count - 1);
    }

    /// <summary>
    /// Of several heads the last one added counts; feet are gathered.
    /// </summary>
    void Remember(string name, int number)
    {
        if (name.EndsWith("Head"))
            _head = number;
        else if (name.EndsWith("L Foot") || name.EndsWith("R Foot"))
            _feet.Add(number);
    }

    public void Remember()
    {
        // The arrays are made at the first step. After that they swap roles, so the older pose is
        // overwritten and nothing is allocated.
        if (_before.Length == 0)
            (_before, _now) = (new Vector4[_rows.Length], new Vector4[_rows.Length]);
        (_before, _now) = (_now, _before);
        for (var i = 0; i < _bones.Count; i++)
            Write(Matrix(i), _now.AsSpan(i * 3));
        // Blending needs two neighbouring steps. If the last pose is from step 5 and this is step
        // 8, or the figure jumped, both become the new pose and the blend stands still instead of
        // sliding across.
        if (_steps != Smoothing.Steps - 1 || IsJump())
            _now.CopyTo(_before, 0);
        _steps = Smoothing.Steps;
    }

    /// <summary>The first bone tells it.</summary>
    bool IsJump() => Smoothing.IsJump(Matrix4x4.CreateTranslation(Place(_before)), Matrix4x4.CreateTranslation(Place(_now)));

    /// <summary>
    /// The translation stands in the W of each row, because Write transposes.
    /// </summary>
    static Vector3 Place(Vector4[] rows) => new(rows[0].W, rows[1].W, rows[2].W);

    static void Write(in Matrix4x4 m, Span<Vector4> rows)
    {
        // Transposed, the fourth row is 0, 0, 0, 1 for these matrices, so three rows suffice.
        var turned = Matrix4x4.Transpose(m);
        MemoryMarshal.Cast<Matrix4x4, Vector4>(new ReadOnlySpan<Matrix4x4>(in turned))[..3].CopyTo(rows);
    }

    /// <summary>Takes over the present pose.</summary>
    public void Follow()
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        var bones = CollectionsMarshal.AsSpan(_bones);
        for (var i = 0; i < bones.Length; i++)
        {
            var m = Matrix(bones[i]);
            Write(m, _rows.AsSpan(i * 3));
            var place = Vector3.Transform(bones[i].Rest, m);
            (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));
        }
        // Without bones the ball and head keep their former values, as min and max hold no place
        // yet.
        if (_bones.Count == 0)
            return;
        var head = Matrix(Math.Max(_head, 0));
        Size = new Vector3(head.M11, head.M12, head.M13).Length();
        Head = Vector3.Transform(_bones[Math.Max(_head, 0)].Rest, head);
        FaceRight = Vector3.Normalize(Vector3.TransformNormal(-Vector3.UnitX, head));
        // Half the diagonal of the box around the bones' origins, plus a margin for the body
        // around them: a diagonal of 1.8 at size 1 gives a radius of 1.12.
        Ball = new((min + max) / 2, Vector3.Distance(min, max) / 2 + 0.22f * Size);
        // Overwrites the rows just written; ball, head and facing stay those of the present pose.
        // A share of 0.25 lies a quarter of the way from the older step to the newer.
        if (Smoothing.Share < 1 && _steps == Smoothing.Steps)
            for (var i = 0; i < _bones.Count * 3; i++)
                _rows[i] = Vector4.Lerp(_before[i], _now[i], Smoothing.Share);
    }

    Matrix4x4 Matrix(int number) => Matrix(CollectionsMarshal.AsSpan(_bones)[number]);

    static Matrix4x4 Matrix(in Bone bone) =>
        bone.Transform == null ? bone.Renderer.Transform.ToWorldMatrix : bone.ToBone * bone.Transform.ToWorldMatrix;

    /// <summary>Darkens the ground below the soles.</summary>
    public void AddContacts(LightBlock light)
    {
        // With Y = 0 the point lies at the mesh's ground level below the foot, and the foot's
        // matrix carries it along.
        foreach (var foot in _feet)
            light.AddContact(Vector3.Transform(_bones[foot].Rest with { Y = 0 }, Matrix(foot)), FootRadius * Size);
    }

    /// <summary>
    /// Counted from the figure's own middle: kilometres away from the world's, eyes would show through their lids.
    /// </summary>
    public void Send()
    {
        var middle = Ball.Center;
        _sent[0] = new(middle, 0);
        var (x, y, z) = (new Vector4(0, 0, 0, middle.X), new Vector4(0, 0, 0, middle.Y), new Vector4(0, 0, 0, middle.Z));
        // Bone n begins at element 1 + 3n of what is sent, after the middle. Only W changes, as
        // the other parts of x, y and z are 0.
        var rows = _rows.AsSpan(0, _bones.Count * 3);
        var sent = _sent.AsSpan(1);
        for (var i = 0; i + 2 < rows.Length; i += 3)
            (sent[i], sent[i + 1], sent[i + 2]) = (rows[i] - x, rows[i + 1] - y, rows[i + 2] - z);
        _buffer ??= new GpuBuffer(BufferTargetARB.UniformBuffer);
        _buffer.Fill<Vector4>(_sent, often: true);
    }

    public void Bind() => _buffer!.BindBlock(1);
}
