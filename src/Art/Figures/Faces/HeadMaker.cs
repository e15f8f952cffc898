using System.Threading.Tasks;
using SnowTown.Art.Figures.Hair;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Faces;

/// <summary>
/// Builds the head and what is on the face, each with all its blend shapes. A head is a <see cref="HeadGrid"/> pushed out
/// onto a <see cref="HeadForm"/>.
/// </summary>
sealed partial class HeadMaker(BodyShape body, int bone)
{
    readonly HeadForm _neutral = new(new());

    public Vector3 Centre => body.HeadCentre;
    public float Size => body.HeadSize;

    /// <summary>Distance to the head without nose; point in head units.</summary>
    public float Skull(Vector3 p) => _neutral.Skull(p);

    /// <summary>Point of the smooth head in head units.</summary>
    public Vector3 OnSkull(Vector3 direction, float lift) => _neutral.OnSkull(direction, lift);

    public WorkMesh Head() => Shaped(FaceShapes.Head, s =>
        ThinHead(s).BakeLight(new HeadForm(s).Distance, 0.18f, 0.9f), closes: true);

    /// <summary>Makes a part once for the neutral face and once for every blend shape, and keeps the differences.</summary>
    /// <param name="shapes">In the order of the mesh.</param>
    /// <param name="make">The part for one shape.</param>
    /// <param name="closes">It moves with the lids.</param>
    WorkMesh Shaped(IEnumerable<(string Name, FaceShape Shape)> shapes, Func<FaceShape, WorkMesh> make, bool closes = false)
    {
        var neutral = make(new());
        neutral.Shapes.AddRange(shapes.AsParallel().AsOrdered().Select(s => Difference(s.Name, make(s.Shape), neutral)));
        if (closes)
            neutral.Shapes.AddRange(FaceShapes.Pairs.AsParallel().AsOrdered().Select(pair =>
                Difference(pair.Name, make(pair.Both), Sum(neutral, make(pair.First), make(pair.Second)))));
        return neutral.Each(v =>
        {
            v.Position = Centre + v.Position * Size;
            v.BindTo(bone);
            return v;
        });
    }

    WorkShape Difference(string name, WorkMesh to, WorkMesh from) => new(
        name,
        [.. to.Vertices.Zip(from.Vertices, (a, b) => (a.Position - b.Position) * Size)],
        [.. to.Vertices.Zip(from.Vertices, (a, b) => a.Normal - b.Normal)]);

    /// <summary>What the game sees when it adds two shapes to the neutral one.</summary>
    static WorkMesh Sum(WorkMesh neutral, WorkMesh a, WorkMesh b)
    {
        var sum = new WorkMesh();
        for (var i = 0; i < neutral.Vertices.Count; i++)
            sum.Add(neutral.Vertices[i] with
            {
                Position = a.Vertices[i].Position + b.Vertices[i].Position - neutral.Vertices[i].Position,
                Normal = a.Vertices[i].Normal + b.Vertices[i].Normal - neutral.Vertices[i].Normal,
            });
        return sum;
    }

    static readonly Lazy<HeadGrid> Plain = new(() => new(new()));

    /// <summary>The evenly divided head of one shape, in head units.</summary>
    static WorkMesh FullHead(FaceShape s)
    {
        var (rest, now, form) = (Plain.Value, new HeadGrid(s), new HeadForm(s));
        var aroundEyes = new HeadForm(s with { JawWidth = 0, Cheeks = 0, ChinLength = 0, ChinWidth = 0 });
        var mesh = new WorkMesh();
        foreach (var place in rest.Places)
            mesh.Add(new(default, Vector3.UnitZ, FaceChart.ToUv(place)) { Uv2 = FaceChart.ToEyeUv(place) });
        mesh.Indices.AddRange(rest.Indices);
        Parallel.For(0, now.Places.Count, i =>
        {
            var (lift, up) = Lips(s, rest.Places[i] - FaceChart.Mouth);
            var place = now.Places[i] + new Vector2(0, up) + Proportions(s, rest.Places[i]);
            var position = form.OnFace(place, now.Lifts[i] + lift);
            var away = Vector2.Distance(Vector2.Abs(rest.Places[i]) with { Y = rest.Places[i].Y }, FaceChart.Eye);
            mesh.Span[i].Position = Vector3.Lerp(aroundEyes.OnFace(place, now.Lifts[i] + lift), position,
                Ease.Smooth.At((away - 0.28f) / 0.20f));
        });
        mesh.ComputeNormals();
        for (var i = 0; i < mesh.Vertices.Count; i++)
        {
            // Outside the detailed face square the sculpted surface knows better than the coarse triangles.
            var place = Vector2.Abs(rest.Places[i]);
            var outside = Math.Clamp((MathF.Max(place.X, place.Y) - 0.70f) / 0.15f, 0, 1);
            ref var v = ref mesh.Span[i];
            if (outside > 0)
                v.Normal = Vector3.Normalize(Vector3.Lerp(v.Normal, form.Normal(v.Position), outside));
        }
        return mesh;
    }

    /// <summary>
    /// How far a place moves on the map: long faces have the mouth farther down, and all that is painted on a nose is as large as
    /// the nose.
    /// </summary>
    static Vector2 Proportions(FaceShape s, Vector2 at)
    {
        var down = Ease.Smooth.At((-0.26f - at.Y) / 0.22f) * Ease.Smooth.At((at.Y + 1.10f) / 0.30f)
            * Ease.Smooth.At((0.75f - MathF.Abs(at.X)) / 0.35f);
        var nose = at - new Vector2(0, -0.375f);
        var near = Ease.Smooth.At((0.17f - nose.Length()) / 0.12f);
        return near * nose * new Vector2(0.7f * (s.NoseSize * s.NoseWidth - 1), 0.6f * (s.NoseSize - 1))
            - new Vector2(0, HeadForm.LongFace * s.Long * down + 0.030f * near * s.NoseLength);
    }

    /// <summary>
    /// The relief around the mouth, and how far it moves up. It is fixed to the map, so it travels with the mouth.
    /// </summary>
    /// <param name="at">Place on the resting map, seen from the middle of the mouth.</param>
    static (float Lift, float Up) Lips(FaceShape s, Vector2 at)
    {
        static float Bell(float x, float w) => MathF.Exp(-x * x / (w * w));
        var across = at.X / (FaceOutlines.MouthHalf * 1.06f);
        var window = MathF.Max(0, 1 - across * across);
        var y = at.Y - 0.046f * (across * across - 0.45f);
        var lower = 0.040f * s.LowerLip * Bell(y + 0.034f, 0.030f);
        var upper = 0.026f * s.UpperLip * Bell(y - 0.024f, 0.022f);
        var line = 0.012f * Bell(y, 0.010f);
        var pursed = Bell(at.Length(), 0.11f) * s.Pucker;
        var hollow = 0.014f * window * window * Bell(y + 0.098f, 0.034f);
        var dimples = (0.008f + 0.010f * MathF.Max(0, s.Smile)) * Bell(MathF.Abs(at.X) - 0.185f, 0.045f)
            * Bell(at.Y - 0.030f, 0.055f);
        var up = 0.062f * pursed; // pursed lips come forward, not down
        if (window > 0)
            up += ((y < 0 ? s.LowerLip : s.UpperLip) - 1) * y * window * Bell(y, 0.09f);
        return (window * (lower + upper - line) + 0.05f * pursed - hollow - dimples, up);
    }

    /// <summary>Which vertices and triangles all heads use: the even grid, thinned out where the form does not need it.</summary>
    static readonly Lazy<(int[] Vertices, int[] Triangles)> Topology = new(() =>
    {
        var head = FullHead(new());
        bool Bare(int v) => HairMaker.OnScalp(head.Vertices[v].Position) < 7; // below hair nobody sees the skull
        var thinned = Simplifier.Triangles(head, 0.0045f, 0.26f, i => Plain.Value.Fixed[i]);
        int[] triangles = [.. thinned.Chunk(3).Where(t => t.Any(Bare)).SelectMany(t => t)];
        int[] used = [.. triangles.Distinct().Order()];
        var place = used.Select((v, i) => (v, i)).ToDictionary(p => p.v, p => p.i);
        return (used, [.. triangles.Select(t => place[t])]);
    });

    /// <summary>
    /// What the skin's shader takes for the hairline. Places above it count too, or large triangles would bend the line.
    /// </summary>
    const float Hairline = 0.030f;

    static WorkMesh ThinHead(FaceShape s)
    {
        var full = FullHead(s);
        var (vertices, triangles) = Topology.Value;
        var mesh = new WorkMesh();
        foreach (var i in vertices)
        {
            var belowHairline = -0.0028f * HairMaker.OnScalp(full.Vertices[i].Position); // in metres
            mesh.Add(full.Vertices[i] with { Edge = Math.Clamp(Hairline + belowHairline, 0, 2 * Hairline) });
        }
        mesh.Indices.AddRange(triangles);
        return mesh.Append(Ears.Value);
    }

    static readonly Lazy<WorkMesh> Ears = new(() =>
    {
        var turn = Quaternion.CreateFromYawPitchRoll(0.45f, 0.10f, -0.10f);
        Vector3 place = new(0.865f, -0.17f, -0.07f);
        Vector3 reach = new(0.16f, 0.24f, 0.2f);
        float Ear(Vector3 p)
        {
            p = Vector3.Transform(p - place, Quaternion.Inverse(turn));
            var shell = Sdf.Ellipsoid(p, new(0.055f, 0.18f, 0.125f));
            var bowl = Sdf.Ellipsoid(p - new Vector3(0.060f, 0.015f, 0.015f), new(0.050f, 0.120f, 0.076f));
            return Sdf.SmoothMax(shell, -bowl, 0.035f);
        }
        var left = SurfaceNets.Build(Ear, place - reach, place + reach, 0.036f).BakeLight(Ear, 0.12f, 1.0f)
            .Simplify(0.010f, 0.3f);
        var uv = FaceChart.ToUv(FaceChart.FromDirection(place));
        var mirror = new Vector3(-1, 1, 1);
        var right = new WorkMesh();
        right.Vertices.AddRange(left.Vertices.Select(v =>
            v with
            {
                Position = v.Position * mirror,
                Normal = v.Normal * mirror,
                Uv = FaceChart.ToUv(FaceChart.FromDirection(place * mirror))
            }));
        right.Indices.AddRange(left.Indices.Chunk(3).SelectMany(t => new[] { t[0], t[2], t[1] }));
        return left.Each(v => v with { Uv = uv }).Append(right);
    });
}
