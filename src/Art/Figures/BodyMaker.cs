using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

/// <summary>
/// The body is one soft volume made of blobs that belong to bones. It is meshed once and cut into exchangeable
/// parts; cut edges share normals, so the seams cannot be seen. Clothes are made from the same volume.
/// </summary>
sealed class BodyMaker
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
        _hands = new(Hands());
        _all = new(() =>
            Bind(SurfaceNets.Build(Body.Distance, new(-0.43f, -0.02f, -0.14f), new(0.43f, Top, 0.16f), Cell), 0.030f)
                .BakeLight(Body.Distance, 0.05f)
        );
        _lower = new(() => _all.Value.Keep(p => MathF.Max(p.Y - shape.HipHeight - 0.06f, AlongArm(p))).Simplify(0.0040f));
    }

    float Top => Skeleton.At("Bip001 Head").Y + 0.06f;

    Vector3 At(string bone) => Skeleton.At("Bip001 " + bone);

    int Bone(string bone) => Skeleton["Bip001 " + bone];

    /// <param name="loose">Extra thickness for clothes.</param>
    /// <param name="limbs">Extra thickness on arms and legs only.</param>
    public List<Blob> Blobs(float loose = 0, float limbs = 0, bool feet = true, bool arms = true)
    {
        var s = Shape;
        float hip = s.HipHeight,
            t = s.TorsoLength,
            k = s.Limbs;
        Vector3 o = new(loose),
            l = new(loose + limbs);
        var list = new List<Blob>
        {
            Blob.Ellipsoid(Bone("Pelvis"), new(0, hip - 0.012f, -0.004f), new Vector3(s.HipHalf, 0.078f, 0.075f) + o),
            Blob.Ellipsoid(Bone("Spine"), new(0, hip + t * 0.28f, 0.002f), new Vector3(s.WaistHalf, 0.080f, 0.060f) + o, 0.06f),
            Blob.Ellipsoid(Bone("Spine1"), new(0, hip + t * 0.46f, 0.000f), new Vector3(s.WaistHalf, 0.080f, 0.059f) + o, 0.06f),
            Blob.Ellipsoid(Bone("Spine2"), new(0, hip + t * 0.73f, -0.002f), new Vector3(s.ChestHalf, 0.084f, 0.065f) + o, 0.06f),
            Blob.Limb(
                Bone("Neck"),
                At("Neck") - new Vector3(0, 0.03f, 0),
                At("Head") - new Vector3(0, 0.01f, 0),
                0.0325f * k + loose,
                0.0262f * k + loose,
                0.045f
            ),
            Blob.Limb(
                Bone("Head"),
                At("Head"),
                At("Head") + new Vector3(0, 0.05f, 0.004f),
                0.0260f * k + loose,
                0.0265f * k + loose,
                0.02f
            ),
        };
        foreach (var (side, x) in new[] { ("L", 1f), ("R", -1f) })
        {
            Vector3 shoulder = At($"{side} UpperArm"),
                elbow = At($"{side} Forearm"),
                wrist = At($"{side} Hand");
            if (arms)
            {
                list.Add(
                    Blob.Limb(
                        Bone($"{side} Clavicle"),
                        At($"{side} Clavicle") - new Vector3(0, 0.004f, 0),
                        shoulder - new Vector3(x * 0.006f, 0.005f, 0),
                        0.030f + loose,
                        0.031f * k + loose,
                        0.045f
                    )
                );
                list.Add(
                    Blob.Limb(
                        Bone($"{side} UpperArm"),
                        shoulder,
                        elbow,
                        0.0310f * k + loose + limbs,
                        0.0235f * k + loose + limbs,
                        0.028f
                    )
                );
                list.Add(
                    Blob.Limb(
                        Bone($"{side} Forearm"),
                        elbow,
                        wrist,
                        0.0235f * k + loose + limbs,
                        0.0172f * k + loose + limbs,
                        0.012f
                    )
                );
                list.Add(
                    Blob.Ellipsoid(
                        Bone($"{side} Forearm"),
                        Vector3.Lerp(elbow, wrist, 0.28f),
                        new Vector3(0.0262f * k) + l,
                        0.030f
                    )
                );
            }
            Vector3 hipJoint = At($"{side} Thigh"),
                knee = At($"{side} Calf"),
                ankle = At($"{side} Foot"),
                toe = At($"{side} Toe0");
            list.Add(
                Blob.Limb(Bone($"{side} Thigh"), hipJoint, knee, 0.0580f * k + loose + limbs, 0.0335f * k + loose + limbs, 0.045f)
            );
            list.Add(
                Blob.Limb(Bone($"{side} Calf"), knee, ankle, 0.0330f * k + loose + limbs, 0.0200f * k + loose + limbs, 0.020f)
            );
            list.Add(
                Blob.Ellipsoid(
                    Bone($"{side} Calf"),
                    Vector3.Lerp(knee, ankle, 0.31f) - new Vector3(-x * 0.002f, 0, 0.011f),
                    new Vector3(0.0345f * k, 0.080f, 0.0365f * k) + l,
                    0.030f
                )
            );
            if (loose == 0)
                list.Add(
                    Blob.Ellipsoid(
                        Bone($"{side} Calf"),
                        knee + new Vector3(0, 0.004f, 0.0215f * k),
                        new(0.0205f, 0.026f, 0.0185f),
                        0.022f
                    )
                ); // kneecap
            if (!feet)
                continue;
            list.Add(
                Blob.Ellipsoid(
                    Bone($"{side} Foot"),
                    ankle + new Vector3(0, 0.002f, -0.002f),
                    new(0.0265f * k, 0.012f, 0.022f),
                    0.018f
                )
            ); // ankle bones
            list.Add(
                Blob.Limb(
                    Bone($"{side} Foot"),
                    new(ankle.X, 0.026f, -0.022f),
                    toe + new Vector3(0, 0.007f, -0.012f),
                    0.0250f,
                    0.0240f,
                    0.030f
                )
            );
            list.Add(
                Blob.Ellipsoid(Bone($"{side} Toe0"), toe + new Vector3(0, -0.004f, 0.006f), new(0.033f, 0.0165f, 0.032f), 0.022f)
            );
            for (int i = 0; i < 5; i++)
                list.Add(
                    Blob.Ellipsoid(
                        Bone($"{side} Toe0"),
                        toe + new Vector3(x * (i * 0.0128f - 0.0245f), -0.007f - i * 0.0005f, 0.036f - i * i * 0.0016f),
                        i == 0 ? new(0.0098f, 0.0105f, 0.013f) : new(0.0072f, 0.0085f, 0.011f),
                        0.004f
                    )
                );
        }
        return list;
    }

    List<Blob> Hands(float loose = 0)
    {
        var list = new List<Blob>();
        foreach (var (side, x) in new[] { ("L", 1f), ("R", -1f) })
        {
            Vector3 wrist = At($"{side} Hand"),
                elbow = At($"{side} Forearm");
            float size = Shape.Hand;
            int hand = Bone($"{side} Hand");
            list.Add(
                Blob.Limb(
                    Bone($"{side} Forearm"),
                    elbow,
                    wrist,
                    0.0235f * Shape.Limbs + loose,
                    0.0172f * Shape.Limbs + loose,
                    0.012f
                )
            );
            foreach (var (i, f) in Skeleton.Fingers(size, x))
            {
                float r =
                    size
                        * (
                            i switch
                            {
                                0 => 0.092f,
                                4 => 0.070f,
                                _ => 0.080f,
                            }
                        )
                    + loose;
                if (i > 0)
                    list.Add(
                        Blob.Limb(
                            hand,
                            wrist + new Vector3(0, 0, f.Knuckle.Z * 0.42f),
                            wrist + f.Knuckle * 0.94f,
                            size * 0.135f + loose,
                            size * 0.108f + loose,
                            0.016f
                        )
                    );
                else
                    list.Add(
                        Blob.Limb(
                            hand,
                            wrist + f.Knuckle * 0.3f,
                            wrist + f.Knuckle,
                            size * 0.12f + loose,
                            size * 0.108f + loose,
                            0.016f
                        )
                    );
                list.Add(
                    Blob.Limb(
                        Bone($"{side} Finger{i}"),
                        wrist + f.Knuckle,
                        wrist + f.Middle,
                        r * 1.04f,
                        r * 0.98f,
                        i == 0 ? 0.012f : 0.0040f
                    )
                );
                list.Add(Blob.Limb(Bone($"{side} Finger{i}1"), wrist + f.Middle, wrist + f.Tip, r * 0.98f, r * 0.82f, 0.002f));
            }
        }
        return list;
    }

    /// <summary>Distance beyond the shoulder along the arm; never positive on the torso side of the armpit.</summary>
    public float AlongArm(Vector3 p)
    {
        p.X = MathF.Abs(p.X);
        var shoulder = At("L UpperArm");
        var along = Vector3.Normalize(At("L Hand") - shoulder);
        var armpit = new Vector3(Shape.ChestHalf + 0.008f, shoulder.Y - 0.040f, 0); // a little outside, so that loose cloth still belongs to the trunk
        float outside = Vector3.Dot(p - armpit, new(0.894f, 0.447f, 0));
        return MathF.Min(Vector3.Dot(p - shoulder, along), outside * 40);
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
        float along = AlongArm(p);
        var shoulder = At("L UpperArm");
        var axis = Vector3.Normalize(At("L Hand") - shoulder);
        p.X = MathF.Abs(p.X);
        var off = p - shoulder - axis * along;
        return new(MathF.Abs(MathF.Atan2(off.Z, off.X * 0.6f + off.Y * 0.8f)) * 0.030f, along);
    }

    // ---------------------------------------------------------------- parts

    /// <param name="shoulders">Shows shoulders and upper chest too, for dresses with straps.</param>
    public WorkMesh Neck(bool shoulders) =>
        _all.Value.Keep(p => shoulders ? MathF.Max(AlongArm(p) - 0.0125f, At("Neck").Y - 0.110f - p.Y) : -NeckLine(p)).Simplify();

    /// <summary>Border between neck and torso; lies below every neckline, so that clothes may be cut out.</summary>
    float NeckLine(Vector3 p)
    {
        var c = new Vector3(0, At("Neck").Y + 0.012f, 0.012f);
        return 0.112f - Sdf.Limb(p, c, c + new Vector3(0, 0.3f, 0), 0, 0);
    }

    /// <summary>Vest and shorts that she wears under other clothes, a little slimmer than she is so that they stay there.</summary>
    public WorkMesh Torso() =>
        _all.Value.Keep(p => MathF.Max(NeckLine(p), MathF.Max(AlongArm(p) - 0.012f, LegLine(p)))).Simplify().Each(v =>
        {
            v.Position -= v.Normal * 0.005f;
            return v;
        });

    float LegLine(Vector3 p) => Shape.HipHeight - 0.115f - p.Y;

    public WorkMesh Arms() =>
        _all
            .Value.Keep(p => MathF.Max(0.012f - AlongArm(p), AlongArm(p) - (Shape.UpperArm + Shape.Forearm - Wrist + 0.001f)))
            .Simplify();

    /// <summary>Where legs end and feet begin; always below a sock or a boot.</summary>
    const float Ankle = 0.070f;

    public WorkMesh Legs() => _lower.Value.Keep(p => MathF.Max(-LegLine(p), Ankle - p.Y));

    public WorkMesh Feet() => _lower.Value.Keep(p => p.Y - Ankle - 0.001f);

    /// <summary>
    /// Socks and tights. They have the very triangles of the legs, a little further out, so however she bends, no skin
    /// comes through.
    /// </summary>
    public WorkMesh Stockings(Field keep, float thick) =>
        _lower.Value.Keep(keep).Each(v =>
        {
            v.Position += v.Normal * thick;
            return v;
        });

    public WorkMesh HandsMesh(float loose = 0, float cuff = -Wrist)
    {
        var field = loose > 0 ? new BlobField(Hands(loose)) : _hands;
        var mesh = new WorkMesh();
        float length = Shape.UpperArm + Shape.Forearm;
        foreach (float x in new[] { 1f, -1f })
        {
            var wrist = At(x > 0 ? "L Hand" : "R Hand");
            var middle = wrist + new Vector3(x * 0.04f, -0.035f, 0);
            mesh.Append(
                SurfaceNets.Build(
                    field.Distance,
                    middle - new Vector3(0.085f, 0.085f, 0.06f),
                    middle + new Vector3(0.085f, 0.10f, 0.06f),
                    loose > 0 ? 0.0070f : 0.0056f
                )
            );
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
    /// move apart, so there each side only listens to its own bones. Around the hips cloth hardly follows the legs, so
    /// that hems stay level.
    /// </summary>
    public WorkMesh Bind(WorkMesh cloth, float spread = 0.032f)
    {
        const float unreachable = 0.5f, calmHips = 0.016f;
        string[] armBones = ["UpperArm", "Forearm", "Hand", "Finger"];
        bool[] arm = [.. Skeleton.Names.Select(n => armBones.Any(n.Contains))],
            thigh = [.. Skeleton.Names.Select(n => n.Contains("Thigh"))];
        float armpit = At("L UpperArm").Y - 0.045f;
        return cloth.Each(v =>
        {
            float apart = Math.Clamp((armpit - v.Position.Y) / 0.040f, 0, 1) * unreachable,
                calm = Math.Clamp((v.Position.Y - Shape.HipHeight + 0.085f) / 0.060f, 0, 1) * calmHips;
            bool onArm = AlongArm(v.Position) > 0;
            Body.Weigh(ref v, spread, bone => arm[bone] != onArm ? apart : thigh[bone] ? calm : 0);
            v.Bend = v.Spread;
            Skeleton.Soften(ref v);
            return v;
        });
    }
}
