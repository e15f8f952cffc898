using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

/// <summary>
/// The body is one soft volume made of blobs that belong to bones. It is meshed once and cut into exchangeable
/// parts; cut edges share normals, so the seams cannot be seen. Clothes are made from the same volume.
/// </summary>
sealed partial class BodyMaker
{
    const float Cell = 0.0125f;

    public readonly BodyShape Shape;
    public readonly Skeleton Skeleton;
    public readonly BlobField Body;
    readonly BlobField _hands;
    readonly Lazy<WorkMesh> _all, _lower;

    public BodyMaker(BodyShape shape, Skeleton skeleton)
    {
        Shape = shape;
        Skeleton = skeleton;
        Body = new(Blobs());
        _hands = new([.. Hands()]);
        _all = new(() =>
            Bind(SurfaceNets.Build(Body.Distance, new(-0.43f, -0.02f, -0.14f), new(0.43f, Top, 0.16f), Cell), 0.030f)
                .BakeLight(Body.Distance, 0.05f)
        );
        _lower = new(() => _all.Value.Keep(p => MathF.Max(p.Y - shape.HipHeight - 0.06f, AlongArm(p))).Simplify(0.0028f));
    }

    float Top => Skeleton.At("Bip001 Head").Y + 0.06f;

    Vector3 At(string bone) => Skeleton.At("Bip001 " + bone);

    int Bone(string bone) => Skeleton["Bip001 " + bone];

    /// <summary>Distance beyond the shoulder along the arm; never positive on the torso side of the armpit.</summary>
    public float AlongArm(Vector3 p)
    {
        p.X = MathF.Abs(p.X);
        var shoulder = At("L UpperArm");
        var along = Vector3.Normalize(At("L Hand") - shoulder);
        return MathF.Min(Vector3.Dot(p - shoulder, along), BeyondArmpit(p) * 40);
    }

    /// <summary>Distance from the plane between trunk and sleeve under the armpit; negative on the trunk.</summary>
    float BeyondArmpit(Vector3 p)
    {
        // a little outside, so that loose cloth still belongs to the trunk
        var armpit = new Vector3(Shape.ChestHalf + 0.014f, At("L UpperArm").Y - 0.040f, 0);
        return Vector3.Dot(p with { X = MathF.Abs(p.X) } - armpit, new(0.894f, 0.447f, 0));
    }

    /// <summary>How far above the wrist the hands begin.</summary>
    const float Wrist = 0.034f;

    /// <summary>Where sleeves are sewn on (distance along the arm).</summary>
    public const float Armhole = 0.016f;

    /// <summary>Coordinates for cloth patterns: around and along. Mirrored at the middle, hence seamless.</summary>
    public static Vector2 TrunkUv(Vector3 p) => new(MathF.Abs(MathF.Atan2(p.X, p.Z * 1.35f)) * 0.088f, p.Y);

    public Vector2 LegUv(Vector3 p) => new(MathF.Abs(MathF.Atan2(p.Z, MathF.Abs(p.X) - At("L Thigh").X)) * 0.05f, p.Y);

    public Vector2 SleeveUv(Vector3 p)
    {
        var shoulder = At("L UpperArm");
        var axis = Vector3.Normalize(At("L Hand") - shoulder);
        p.X = MathF.Abs(p.X);
        var along = Vector3.Dot(p - shoulder, axis);
        var off = p - shoulder - axis * along;
        return new(MathF.Abs(MathF.Atan2(off.Z, off.X * 0.6f + off.Y * 0.8f)) * 0.030f, along);
    }

    /// <param name="shoulders">Shows shoulders and upper chest too, for dresses with straps.</param>
    public WorkMesh Neck(bool shoulders) =>
        _all.Value.Keep(p => shoulders ? MathF.Max(AlongArm(p) - 0.0125f, At("Neck").Y - 0.110f - p.Y) : -NeckLine(p)).Simplify();

    /// <summary>Border between neck and torso; lies below every neckline, so that clothes may be cut out.</summary>
    float NeckLine(Vector3 p)
    {
        var c = new Vector3(0, At("Neck").Y + 0.012f, 0.012f);
        return 0.112f - Sdf.Limb(p, c, c + new Vector3(0, 0.3f, 0), 0, 0);
    }

    /// <summary>
    /// Vest and shorts that she wears under other clothes, a little slimmer than she is so that they stay there.
    /// </summary>
    public WorkMesh Torso() =>
        _all.Value.Keep(p => MathF.Max(NeckLine(p), MathF.Max(AlongArm(p) - 0.012f, LegLine(p)))).Simplify().Each(v =>
        {
            v.Position -= v.Normal * 0.005f;
            return v;
        });

    float LegLine(Vector3 p) => Shape.HipHeight - 0.142f - p.Y;

    public WorkMesh Arms() =>
        _all
            .Value.Keep(p => MathF.Max(0.012f - AlongArm(p), AlongArm(p) - (Shape.UpperArm + Shape.Forearm - Wrist + 0.001f)))
            .Simplify(0.0012f, 0.028f);

    /// <summary>Where legs end and feet begin; always below a sock or a boot.</summary>
    const float Ankle = 0.070f;

    public WorkMesh Legs() => _lower.Value.Keep(p => MathF.Max(-LegLine(p), Ankle - p.Y));

    public WorkMesh Feet() => _lower.Value.Keep(p => p.Y - Ankle - 0.001f);

    /// <summary>
    /// Socks and tights. They have the very triangles of the legs, a little further out, so however she bends, no skin
    /// comes through.
    /// </summary>
    public WorkMesh Stockings(Field keep, Field thick) =>
        _lower.Value.Keep(keep).Each(v =>
        {
            v.Position += v.Normal * thick(v.Position);
            return v;
        });

    public WorkMesh HandsMesh(float loose = 0, float cuff = -Wrist)
    {
        var field = loose > 0 ? new BlobField([.. Hands(loose)]) : _hands;
        var mesh = new WorkMesh();
        var length = Shape.UpperArm + Shape.Forearm;
        foreach (var x in Skeleton.Sides)
        {
            var wrist = At(x > 0 ? "L Hand" : "R Hand");
            var middle = wrist + new Vector3(x * 0.04f, -0.035f, 0);
            mesh.Append(
                SurfaceNets.Build(
                    field.Distance, middle - new Vector3(0.085f, 0.085f, 0.06f), middle + new Vector3(0.085f, 0.10f, 0.06f),
                    loose > 0 ? 0.0070f : 0.0056f));
        }
        mesh = mesh.Keep(p => length + cuff - AlongArm(p));
        mesh.Each(v =>
        {
            _hands.Weigh(ref v, 0.010f);
            v.Bend = v.Spread;
            Skeleton.Soften(ref v);
            return v;
        });
        return mesh.BakeLight(field.Distance, 0.014f, 0.7f).Simplify(0.0015f);
    }

    /// <summary>
    /// Binds cloth to the bones of the body below it. Under the armpit sleeve and trunk lie close together but must
    /// move apart: the further from there, the less a side listens to the other's bones, so cloth between them stretches evenly
    /// when an arm goes up. Around the hips cloth hardly follows the legs, so that hems stay level.
    /// </summary>
    /// <param name="followsArms">False for things without sleeves: only on the shoulders they move with them.</param>
    public WorkMesh Bind(WorkMesh cloth, float spread = 0.032f, bool followsArms = true)
    {
        const float calmHips = 0.021f;
        var calmArmholes = followsArms ? 0 : 0.06f;
        string[] armBones = ["UpperArm", "Forearm", "Hand", "Finger"];
        bool[] arm = [.. Skeleton.Names.Select(n => armBones.Any(n.Contains))];
        bool[] thigh = [.. Skeleton.Names.Select(n => n.Contains("Thigh"))];
        var shoulder = At("L UpperArm").Y;
        return cloth.Each(v =>
        {
            var beyond = BeyondArmpit(v.Position) * Math.Clamp((shoulder - 0.045f - v.Position.Y) / 0.040f, 0, 1);
            var still = Math.Clamp((shoulder + 0.010f - v.Position.Y) / 0.050f, 0, 1) * calmArmholes;
            var calm = Math.Clamp((v.Position.Y - Shape.HipHeight + 0.085f) / 0.060f, 0, 1) * calmHips;
            Body.Weigh(ref v, spread, bone =>
                arm[bone] ? still + MathF.Max(0, -beyond) : MathF.Max(0, beyond) + (thigh[bone] ? calm : 0));
            v.Bend = v.Spread;
            Skeleton.Soften(ref v);
            return v;
        });
    }
}
