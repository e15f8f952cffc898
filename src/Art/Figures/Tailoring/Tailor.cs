using SnowTown.Art.Figures.Faces;
using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures.Tailoring;

/// <summary>
/// Clothes are shells of the body volume: the same blobs a little thicker, cut along hem, neckline and cuffs, with
/// folded edges. Colour borders (trims, soles, emblems) are cut the same way, so they are always razor-sharp.
/// </summary>
sealed partial class Tailor(BodyMaker body, HeadMaker head)
{
    const float Cell = 0.0125f;
    static readonly float[] Sides = [1, -1];
    readonly BodyShape _s = body.Shape;
    readonly Skeleton _bones = body.Skeleton;


    Vector3 At(string bone) => _bones.At("Bip001 " + bone);

    public float Hip => _s.HipHeight;
    public float Waist => _s.HipHeight + _s.TorsoLength * 0.34f;
    public float Chest => _s.HipHeight + _s.TorsoLength * 0.66f;
    public float NeckBase => At("Neck").Y;
    float SleeveFull => _s.UpperArm + _s.Forearm;

    WorkMesh Shell(
        Field field,
        Field keep,
        float fold = 0.006f,
        float cell = Cell,
        float low = -0.01f,
        float high = 0,
        float wide = 0.43f,
        float deep = 0.24f
    ) =>
        Finish(
            SurfaceNets
                .Build(field, new(-wide, low, -deep), new(wide, high > 0 ? high : NeckBase + 0.06f, deep), cell)
                .Keep(keep),
            field,
            fold
        );

    WorkMesh Finish(WorkMesh mesh, Field field, float fold, float error = 0.0024f)
    {
        mesh = body.Bind(mesh).BakeLight(field, 0.045f);
        if (error > 0)
            mesh = mesh.Simplify(error, 0.056f);
        mesh.MeasureEdges();
        bool sleeves = mesh.Vertices.Exists(v => body.AlongArm(v.Position) > BodyMaker.Armhole);
        if (fold > 0)
            mesh.FoldEdges(fold);
        if (!sleeves)
            return mesh.Halves()
                .Each(v =>
                {
                    v.Uv = BodyMaker.TrunkUv(v.Position);
                    return v;
                });
        // Patterns run along the sleeves, so cloth is divided at the armhole like real cloth.
        var trunk = mesh.Keep(p => body.AlongArm(p) - BodyMaker.Armhole)
            .Halves()
            .Each(v =>
            {
                v.Uv = BodyMaker.TrunkUv(v.Position);
                return v;
            });
        return trunk.Append(
            mesh.Keep(p => BodyMaker.Armhole - body.AlongArm(p))
                .Each(v =>
                {
                    v.Uv = body.SleeveUv(v.Position);
                    return v;
                })
        );
    }

    // ---------------------------------------------------------------- where cloth stays (negative) and where it is cut off

    static Field And(params Field[] all) =>
        p =>
        {
            float d = -1e3f;
            foreach (var f in all)
                d = MathF.Max(d, f(p));
            return d;
        };

    static Field Or(params Field[] all) =>
        p =>
        {
            float d = 1e3f;
            foreach (var f in all)
                d = MathF.Min(d, f(p));
            return d;
        };

    static Field Not(Field f) => p => -f(p);

    static Field Above(float y) => p => y - p.Y;

    static Field Below(float y) => p => p.Y - y;

    Field Sleeve(float length) => p => body.AlongArm(p) - length;

    /// <summary>Round neckline.</summary>
    Field Neckline(float radius, float drop = 0)
    {
        var c = new Vector3(0, NeckBase + 0.012f - drop, 0.012f + drop * 0.35f);
        return p => MathF.Max(radius - Vector3.Distance(p * new Vector3(1, 1, 0.95f), c), p.Y - c.Y - 0.018f);
    }

    /// <summary>Pointed neckline, as deep as given; <paramref name="grow"/> moves the edge into the cloth.</summary>
    Field VNeck(float depth, float grow = 0)
    {
        float angle = MathF.Atan2(0.046f, depth),
            x = MathF.Cos(angle),
            y = MathF.Sin(angle),
            low = NeckBase - depth;
        var round = Neckline(0.052f + grow);
        return p => MathF.Max(p.Z > 0 ? grow - MathF.Abs(p.X) * x + (p.Y - low) * y : -1, round(p));
    }

    /// <summary>Round armhole for things without sleeves.</summary>
    Field Armhole(float grow = 0)
    {
        var c = At("L UpperArm") + Skeleton.ArmDirection(1) * 0.034f;
        return p =>
        {
            p.X = MathF.Abs(p.X);
            return MathF.Max(0.047f + grow - Vector3.Distance(p, c), body.AlongArm(p) - 0.03f);
        };
    }

    /// <summary>Heart-shaped upper edge with thin straps over the shoulders.</summary>
    Field Straps(float width, float lower = 0) =>
        p =>
        {
            float x = MathF.Abs(p.X),
                edge = NeckBase - 0.072f - lower + (p.Z > 0 ? 0.012f * MathF.Cos((x - 0.034f) * 60) : -0.012f);
            return MathF.Min(p.Y - edge, MathF.Max(MathF.Abs(x - 0.054f) - width, edge - 0.02f - p.Y));
        };

    // ---------------------------------------------------------------- small things

    /// <summary>Rigid add-on bound to one bone, or to the cloth below it.</summary>
    Part Solid(
        string name,
        Field field,
        Vector3 middle,
        Vector3 half,
        FigureLook material,
        float cell = 0.006f,
        string? bone = null
    )
    {
        var mesh = SurfaceNets.Build(field, middle - half, middle + half, cell);
        if (bone is null)
            body.Bind(mesh);
        else
            mesh.Each(v =>
            {
                v.BindTo(_bones["Bip001 " + bone]);
                return v;
            });
        mesh.Each(v =>
        {
            v.Uv = new(v.Position.X, v.Position.Y);
            return v;
        });
        return new(name, mesh.BakeLight(field, 0.02f).Simplify(cell * 0.30f), material);
    }

    /// <summary>The point of the cloth that is seen at this place from the front.</summary>
    static Vector3 OnFront(Field cloth, float x, float y)
    {
        float z = 0.25f;
        for (int i = 0; i < 40; i++)
            z -= cloth(new(x, y, z)) * 0.9f;
        return new(x, y, z);
    }

    /// <summary>Round buttons lying on the cloth.</summary>
    Part Buttons(Field cloth, FigureLook m, float radius, params (float X, float Y)[] places)
    {
        var mesh = new WorkMesh();
        foreach (var (x, y) in places)
        {
            var at = OnFront(cloth, x, y);
            mesh.Turn(
                at,
                Sdf.Gradient(cloth, at),
                9,
                (-0.001f, radius),
                (0.0026f, radius),
                (0.0034f, radius * 0.78f),
                (0.0022f, radius * 0.55f),
                (0.0024f, 0.0001f)
            );
        }
        return new("buttons", body.Bind(mesh), m, false);
    }

    /// <summary>Flat piece lying on the cloth (emblem, pocket). <paramref name="shape"/> is drawn in metres around its middle.</summary>
    WorkMesh Patch(Field cloth, Func<Vector2, float> shape, Vector2 middle, float size, float raise, float fold)
    {
        Field raised = p => cloth(p) - raise;
        var mesh = SurfaceNets
            .Build(raised, new(middle.X - size, middle.Y - size, 0.02f), new(middle.X + size, middle.Y + size, 0.25f), 0.0085f)
            .Keep(p => MathF.Max(shape(new(p.X - middle.X, p.Y - middle.Y)), 0.03f - p.Z));
        return Finish(mesh, cloth, fold, 0)
            .Each(v => // keeps its inner points: they carry the seam
            {
                if (v.Edge > 0)
                    v.Edge = MathF.Max(0, -shape(new(v.Position.X - middle.X, v.Position.Y - middle.Y)));
                return v;
            });
    }

    static float Pocket(Vector2 p, float wide, float high)
    {
        var q = Vector2.Abs(p) - new Vector2(wide, high) + new Vector2(0.010f);
        return p.Y > 0
            ? MathF.Max(q.X, q.Y) - 0.010f
            : Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0) - 0.010f;
    }

    public static float Heart(Vector2 p, float size)
    {
        p /= size;
        p.X = MathF.Abs(p.X);
        p.Y += 0.55f;
        float d =
            p.Y + p.X > 1
                ? Vector2.Distance(p, new(0.25f, 0.75f)) - 0.3535f
                : MathF.Sqrt(
                    MathF.Min(
                        Vector2.DistanceSquared(p, new(0, 1)),
                        (p - new Vector2(0.5f * MathF.Max(p.X + p.Y, 0))).LengthSquared()
                    )
                ) * MathF.Sign(p.X - p.Y);
        return d * size;
    }

    public static float Star(Vector2 p, float size)
    {
        float a = MathF.Atan2(p.X, p.Y),
            sector = MathF.Tau / 5;
        a = MathF.Abs(MathF.IEEERemainder(a, sector));
        var q = new Vector2(MathF.Sin(a), MathF.Cos(a)) * p.Length() / size;
        Vector2 tip = new(0, 1),
            dent = new(MathF.Sin(sector / 2) * 0.50f, MathF.Cos(sector / 2) * 0.50f),
            edge = Vector2.Normalize(dent - tip);
        return Vector2.Dot(q - tip, new(-edge.Y, edge.X)) * size;
    }

    /// <summary>Ring of fur, terry or wool around something.</summary>
    Part Roll(string name, FigureLook m, Vector3 c, Vector3 axis, Vector2 radii, float thick, string bone) =>
        Solid(
            name,
            p =>
            {
                var q = p - c;
                float h = Vector3.Dot(q, axis);
                var level = q - axis * h;
                float r = new Vector2(level.X, level.Z * radii.X / radii.Y).Length();
                return new Vector2(r - radii.X, h * 0.85f).Length() - thick;
            },
            c,
            new(radii.X + thick * 1.7f),
            m,
            0.0105f,
            bone
        ) with
        {
            HasOutline = false,
        };

    public Part FurCollar(FigureLook fur) =>
        Roll(
            "collar",
            fur,
            new(0, NeckBase + 0.004f, -0.002f),
            Vector3.Normalize(new(0, 1, 0.22f)),
            new(0.064f, 0.060f),
            0.018f,
            "Spine2"
        );

    /// <summary>Fur at both wrists.</summary>
    public IEnumerable<Part> FurCuffs(FigureLook fur, float radius = 0.027f, float thick = 0.012f)
    {
        foreach (string side in new[] { "L", "R" })
        {
            var wrist = At($"{side} Hand");
            var axis = Vector3.Normalize(wrist - At($"{side} Forearm"));
            yield return Roll("cuff", fur, wrist - axis * 0.012f, axis, new(radius), thick, $"{side} Forearm");
        }
    }
}
