using SnowTown.Art.Geometry;

namespace SnowTown.Art.Figures;

/// <summary>
/// Bones in the usual biped layout. All bones rest without rotation, so a turn in a clip always means the same:
/// X pitches forwards, Y turns to the character's left, Z leans to the character's right.
/// The character looks along +Z; its left side is +X.
/// </summary>
sealed class Skeleton
{
    public const int MaxBones = 96, SkirtBones = 8;

    /// <summary>Her left and her right, along X.</summary>
    public static readonly float[] Sides = [1, -1];

    /// <summary>The same with the letter that the names of bones have.</summary>
    public static readonly (string Letter, float Side)[] NamedSides = [("L", 1), ("R", -1)];

    public readonly List<string> Names = [];
    public readonly List<int> Parents = [];
    public readonly List<Vector3> Rest = [];

    /// <summary>Helper bones that take half of a joint's turn: shoulders, elbows, hips and knees keep their volume.</summary>
    public readonly List<(int Half, int Parent, int Child)> Halves = [];

    /// <summary>
    /// Rest pose: arms hang 37 degrees below level, palms turned down. <paramref name="x"/> is 1 for the left side, -1 for the
    /// right.
    /// </summary>
    public static Vector3 ArmDirection(float x) => new(x * 0.80f, -0.60f, 0);

    public static Vector3 PalmDirection(float x) => new(-x * 0.60f, -0.80f, 0);

    readonly Dictionary<string, int> _index = [];

    public int Count => Names.Count;
    public int this[string name] => _index[name];

    public Vector3 At(string name) => Rest[_index[name]];

    void Add(string name, string? parent, Vector3 position)
    {
        _index[name] = Names.Count;
        Names.Add(name);
        Parents.Add(parent is null ? -1 : _index[parent]);
        Rest.Add(position);
    }

    public Skeleton(BodyShape s)
    {
        const string root = "Bip001", pelvis = "Bip001 Pelvis", spine2 = "Bip001 Spine2", head = "Bip001 Head";
        var hip = s.HipHeight;
        Add(root, null, new(0, hip, 0));
        Add(pelvis, root, new(0, hip, 0));
        Add("Bip001 Spine", pelvis, new(0, hip + s.TorsoLength * 0.18f, 0));
        Add("Bip001 Spine1", "Bip001 Spine", new(0, hip + s.TorsoLength * 0.42f, 0));
        Add(spine2, "Bip001 Spine1", new(0, hip + s.TorsoLength * 0.68f, -0.003f));
        Add("Bip001 Neck", spine2, new(0, hip + s.TorsoLength, -0.010f));
        Add(head, "Bip001 Neck", new(0, hip + s.TorsoLength + s.NeckLength, -0.006f));
        foreach (var (side, x) in NamedSides)
        {
            var p = $"Bip001 {side} ";
            var shoulder = new Vector3(x * s.ShoulderHalf, hip + s.TorsoLength - 0.030f, -0.006f);
            var down = ArmDirection(x);
            Add(p + "Clavicle", spine2, new(x * 0.022f, shoulder.Y + 0.004f, -0.006f));
            Add(p + "UpperArm", p + "Clavicle", shoulder);
            var elbow = shoulder + down * s.UpperArm;
            Add(p + "Forearm", p + "UpperArm", elbow);
            var wrist = elbow + down * s.Forearm;
            Add(p + "Hand", p + "Forearm", wrist);
            foreach (var (finger, f) in Fingers(s.Hand, x))
            {
                Add($"{p}Finger{finger}", p + "Hand", wrist + f.Knuckle);
                Add($"{p}Finger{finger}1", $"{p}Finger{finger}", wrist + f.Middle);
            }
            var hipJoint = new Vector3(x * s.HipHalf * 0.57f, hip - 0.020f, 0);
            Add(p + "Thigh", pelvis, hipJoint);
            Add(p + "Calf", p + "Thigh", new(x * s.HipHalf * 0.70f, 0.055f + (hip - 0.075f) * 0.47f, 0.004f));
            Add(p + "Foot", p + "Calf", new(x * s.HipHalf * 0.76f, 0.062f, -0.008f));
            Add(p + "Toe0", p + "Foot", new(x * s.HipHalf * 0.84f, 0.022f, 0.072f));
        }
        // Bones that let hair and skirts swing.
        var nape = s.HeadCentre + new Vector3(0, -0.08f, -0.15f);
        Add("Hair Back", head, nape);
        Add("Hair Back1", "Hair Back", nape + new Vector3(0, -0.13f, -0.01f));
        foreach (var (side, x) in NamedSides)
        {
            Add($"Hair {side}", head, s.HeadCentre + new Vector3(x * 0.17f, -0.04f, 0));
            Add($"Hair {side}1", $"Hair {side}", s.HeadCentre + new Vector3(x * 0.18f, -0.17f, 0.01f));
        }
        for (var i = 0; i < SkirtBones; i++)
            Add($"Skirt {i}", pelvis, new(0, hip + 0.045f, 0));
        foreach (var side in new[] { "L", "R" })
            foreach (
                var (parent, child) in new[] { ("Clavicle", "UpperArm"), ("UpperArm", "Forearm"), ("Thigh", "Calf"),
                    ("", "Thigh") })
            {
                var p = parent == "" ? this[pelvis] : this[$"Bip001 {side} {parent}"];
                var c = this[$"Bip001 {side} {child}"];
                Add($"Half {side} {child}", Names[p], Rest[c]);
                Halves.Add((Count - 1, p, c));
            }
    }

    /// <summary>Lets the helper bones carry what parent and child share.</summary>
    public void Soften(ref WorkVertex v)
    {
        foreach (var (half, parent, child) in Halves)
        {
            var p = -1;
            var c = -1;
            for (var i = 0; i < 4; i++)
                if (v.Weights[i] > 0)
                {
                    if (v.Bones[i] == parent)
                        p = i;
                    else if (v.Bones[i] == child)
                        c = i;
                }
            if (p < 0 || c < 0)
                continue;
            var sum = v.Weights[p] + v.Weights[c];
            var t = v.Weights[c] / sum;
            var rest = t < 0.5f ? p : c;
            var shared = t < 0.5f ? c : p;
            var apart = MathF.Abs(1 - 2 * t);
            if (Names[child].EndsWith("Forearm"))
                apart = MathF.Sqrt(apart);   // it grows with the square of the way from the elbow; even steps bend softly
            v.Weights[rest] = sum * apart;
            v.Weights[shared] = sum - v.Weights[rest];
            v.Bones[shared] = half;
        }
    }

    public void Scale(float factor)
    {
        for (var i = 0; i < Count; i++)
            Rest[i] *= factor;
    }

    public readonly record struct Finger(Vector3 Knuckle, Vector3 Middle, Vector3 Tip);

    /// <summary>Thumb (0), index (1) and the other fingers (2 to 4), relative to the wrist.</summary>
    public static IEnumerable<(int, Finger)> Fingers(float size, float x)
    {
        var along = ArmDirection(x);
        var forward = Vector3.UnitZ;
        var palm = PalmDirection(x);
        Vector3 P(float a, float f, float i) => (along * a + forward * f + palm * i) * size;
        yield return (0, new(P(0.24f, 0.23f, 0.07f), P(0.46f, 0.45f, 0.13f), P(0.63f, 0.56f, 0.17f)));
        yield return (1, new(P(0.55f, 0.265f, 0), P(0.78f, 0.320f, 0.03f), P(0.97f, 0.345f, 0.10f)));
        yield return (2, new(P(0.57f, 0.090f, 0), P(0.82f, 0.110f, 0.04f), P(1.03f, 0.120f, 0.13f)));
        yield return (3, new(P(0.55f, -0.085f, 0), P(0.79f, -0.105f, 0.05f), P(0.98f, -0.112f, 0.15f)));
        yield return (4, new(P(0.50f, -0.245f, 0), P(0.69f, -0.300f, 0.06f), P(0.84f, -0.328f, 0.15f)));
    }
}
