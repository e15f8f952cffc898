using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Figures.Tailoring;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Hair;

/// <summary>A smooth stream of hair: <c>s</c> runs across it (0 to 1), <c>t</c> from root to tip. Head units.</summary>
delegate Vector3 Flow(float s, float t);

/// <summary>
/// Hair is a few smooth flows, each divided into locks of different width. Neighbours follow the same flow, so they
/// never cross; towards the ends they part into soft tips. A thin cap in the same colour closes the gaps.
/// </summary>
/// <param name="underHat">The form worn under a hat: flat on top, and knots move down to the neck.</param>
sealed partial class HairMaker(HeadMaker head, Skeleton skeleton, bool underHat = false)
{
    readonly WorkMesh _mesh = new();
    readonly Random _random = new(7);

    /// <summary>Ribbons and bands that hold the hair; coloured on their own.</summary>
    public WorkMesh Ties { get; } = new();

    /// <summary>Cuts the given style.</summary>
    public WorkMesh Make(Action<HairMaker> style)
    {
        Cap(0.030f);
        style(this);
        return _mesh;
    }

    /// <summary>
    /// What is seen below a towel: hair drawn up from her neck, strands before her ears, and thicker ones behind them.
    /// </summary>
    public WorkMesh MakeWisps()
    {
        Cap(0.030f);
        Wisps();
        foreach (var side in Skeleton.Sides)
            Strand(
                0.34f, 0.10f, 12, head.OnSkull(Direction(side * 108, 0), 0.04f), head.OnSkull(Direction(side * 106, -22), 0.08f),
                new(side * 0.74f, -0.72f, -0.16f), new(side * 0.66f, -1.00f, -0.06f), new(side * 0.70f, -1.24f, 0.04f));
        return _mesh;
    }

    /// <summary>Direction from the middle of the head: 0 = front, 90 = its left, 180 = back; height 90 = straight up.</summary>
    static Vector3 Direction(float around, float height)
    {
        var a = around * MathF.PI / 180;
        var h = height * MathF.PI / 180;
        return new(MathF.Sin(a) * MathF.Cos(h), MathF.Sin(h), MathF.Cos(a) * MathF.Cos(h));
    }

    static readonly SmoothCurve HairlineCurve = new(
        (0, 33), (18, 34), (40, 29), (57, 15), (70, 0), (82, -6), (92, -2), (108, -24), (132, -42), (158, -55), (180, -52));

    /// <summary>How far (degrees) a direction lies above the hairline.</summary>
    public static float OnScalp(Vector3 d) =>
        MathF.Asin(Math.Clamp(Vector3.Normalize(d).Y, -1, 1)) * 180 / MathF.PI - Hairline(MathF.Atan2(d.X, d.Z) * 180 / MathF.PI);

    /// <summary>Height of the hairline (degrees) for an angle around the head.</summary>
    static float Hairline(float around) => HairlineCurve[MathF.Abs(MathF.IEEERemainder(around, 360))];

    float Jitter(float amount) => (_random.NextSingle() * 2 - 1) * amount;

    int Add(Vector3 at, Vector2 uv, float light, Vector3 strand = default, float loose = 1) =>
        _mesh.Add(Bound(at, uv, light, strand, loose));

    /// <summary>A vertex that moves with the head, and its loose ends with two chains of bones.</summary>
    /// <param name="loose">0: it stays on her head however low it lies, or she would have a bare nape when she lies down.</param>
    WorkVertex Bound(Vector3 at, Vector2 uv, float light, Vector3 strand = default, float loose = 1)
    {
        if (underHat) // pressed flat where a hat sits
        {
            var above = Math.Clamp((0.16f - Tailor.HatEdge(at)) / 0.3f, 0, 1);
            var height = head.Skull(at);
            if (above > 0 && height > 0.10f)
                at -= Vector3.Normalize(at) * (height - 0.10f) * above;
        }
        var v = new WorkVertex(head.Centre + at * head.Size, Vector3.UnitY, uv) { Light = light, Strand = strand };
        var bone = skeleton["Bip001 Head"];
        v.BindTo(bone);
        var down = loose * Math.Clamp((-0.35f - at.Y) / 0.8f, 0, 2);
        if (down > 0 && MathF.Abs(at.X) + MathF.Abs(at.Z) > 0.3f)
        {
            var chain = at.X > 0 ? "Hair L" : "Hair R";
            var side = Ease.Smooth.At((MathF.Atan2(MathF.Abs(at.X), -at.Z) - 0.35f) / 0.8f);
            var upper = down <= 1 ? down : 2 - down;
            var lower = MathF.Max(0, down - 1);
            v.Bones = new(
                down <= 1 ? bone : skeleton["Hair Back1"], skeleton[chain], skeleton["Hair Back"], skeleton[chain + "1"]);
            v.Weights = new(down <= 1 ? 1 - down : lower * (1 - side), upper * side, upper * (1 - side), lower * side);
        }
        return v;
    }

    /// <summary>
    /// Thin cover of the scalp from the crown to the hairline. The fine hairs below its edge are painted by the skin's shader.
    /// </summary>
    void Cap(float lift)
    {
        const int columns = 40;
        float[] rows = [0, 0.22f, 0.44f, 0.65f, 0.83f, 1, 1];
        for (var r = 0; r < rows.Length; r++)
            for (var c = 0; c < columns; c++)
            {
                var around = c * 360f / columns;
                var t = rows[r];
                var height = 90 + (Hairline(around) - 90) * t;
                Add(
                    head.OnSkull(
                        Direction(around, height),
                        r == rows.Length - 1 ? -0.03f : 0.016f + (lift - 0.016f) * MathF.Sqrt(1 - t * t)),
                    new(c * 9f / columns, 0.05f),
                    0.45f,
                    Direction(around, height - 90),
                    loose: 0);
                if (r == rows.Length - 1)
                    continue; // the last row closes the edge
                var a = r * columns + c;
                var b = r * columns + (c + 1) % columns;
                _mesh.Quad(a, a + columns, b + columns, b);
            }
        SmoothNormals(0);
    }

    void SmoothNormals(int from)
    {
        var part = new WorkMesh();
        part.Vertices.AddRange(_mesh.Vertices.Skip(from));
        foreach (var i in _mesh.Indices)
            if (i >= from)
                part.Indices.Add(i - from);
        part.ComputeNormals();
        for (var i = from; i < _mesh.Vertices.Count; i++)
            _mesh.Span[i].Normal = part.Vertices[i - from].Normal;
    }
}
