namespace SnowTown.Art.Figures;

// The soft volumes that the body is made of.
sealed partial class BodyMaker
{
    /// <param name="loose">Extra thickness for clothes.</param>
    /// <param name="limbs">Extra thickness on arms and legs only.</param>
    public List<Blob> Blobs(float loose = 0, float limbs = 0, bool feet = true, bool arms = true)
    {
        var s = Shape;
        var hip = s.HipHeight;
        var t = s.TorsoLength;
        var k = s.Limbs;
        Vector3 o = new(loose);
        Vector3 l = new(loose + limbs);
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
            var shoulder = At($"{side} UpperArm");
            var elbow = At($"{side} Forearm");
            var wrist = At($"{side} Hand");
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
                        new Vector3(0.0243f * k) + l,
                        0.030f
                    )
                );
            }
            var hipJoint = At($"{side} Thigh");
            var knee = At($"{side} Calf");
            var ankle = At($"{side} Foot");
            var toe = At($"{side} Toe0");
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
            for (var i = 0; i < 5; i++)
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
            var wrist = At($"{side} Hand");
            var elbow = At($"{side} Forearm");
            var size = Shape.Hand;
            var hand = Bone($"{side} Hand");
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
                var r =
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
}
