using System.Runtime.CompilerServices;
using SnowTown.Art.Figures;

namespace SnowTown.Art.Motion;

/// <summary>Bone numbers and measures of a skeleton, looked up once.</summary>
sealed class Rig
{
    static readonly ConditionalWeakTable<Skeleton, Rig> Known = [];

    public static Rig Of(Skeleton skeleton) => Known.GetValue(skeleton, s => new(s));

    /// <param name="Fingers">From the thumb, each with two bones.</param>
    public readonly record struct Arm(int Collar, int Upper, int Fore, int Hand, (int First, int Second)[] Fingers);

    public readonly record struct Leg(int Thigh, int Calf, int Foot, int Toes);

    public readonly int Root, Hips, Spine, Spine1, Chest, Neck, Head;
    public readonly Arm LeftArm, RightArm;
    public readonly Leg LeftLeg, RightLeg;

    /// <summary>
    /// Size of the finished girl against the 1.40 m that poses are written for; used for things that do not belong to a body.
    /// </summary>
    public const float Room = 0.843f;
    public readonly float Scale, HeadScale, LegLength, Upper, Fore, Hand;
    public readonly Vector3 HeadCentre;

    /// <summary>Ellipsoids that hands do not enter, clothes included: bone, middle and half sizes in the rest pose.</summary>
    public readonly (int Bone, Vector3 Middle, Vector3 Size)[] Solids;

    Rig(Skeleton s)
    {
        int Bone(string name) => s["Bip001 " + name];
        Root = s["Bip001"];
        Hips = Bone("Pelvis");
        Spine = Bone("Spine");
        Spine1 = Bone("Spine1");
        Chest = Bone("Spine2");
        Neck = Bone("Neck");
        Head = Bone("Head");
        Arm ArmOf(string side) => new(
            Bone($"{side} Clavicle"), Bone($"{side} UpperArm"), Bone($"{side} Forearm"), Bone($"{side} Hand"),
            [.. Enumerable.Range(0, 5).Select(i => (Bone($"{side} Finger{i}"), Bone($"{side} Finger{i}1")))]);
        Leg LegOf(string side) => new(Bone($"{side} Thigh"), Bone($"{side} Calf"), Bone($"{side} Foot"), Bone($"{side} Toe0"));
        (LeftArm, RightArm, LeftLeg, RightLeg) = (ArmOf("L"), ArmOf("R"), LegOf("L"), LegOf("R"));
        float Length(int a, int b) => Vector3.Distance(s.Rest[a], s.Rest[b]);
        LegLength = Length(LeftLeg.Thigh, LeftLeg.Calf) + Length(LeftLeg.Calf, LeftLeg.Foot);
        Scale = s.Rest[Hips].Y / 0.735f;
        Upper = Length(LeftArm.Upper, LeftArm.Fore);
        Fore = Length(LeftArm.Fore, LeftArm.Hand);
        Hand = Vector3.Dot(s.Rest[LeftArm.Fingers[2].First] - s.Rest[LeftArm.Hand], Skeleton.ArmDirection(1)) / 0.57f * 1.02f;
        HeadCentre = (s.Rest[s["Hair L"]] + s.Rest[s["Hair R"]]) / 2 + new Vector3(0, 0.04f * Scale, 0);
        HeadScale = (HeadCentre.Y - s.Rest[Head].Y) / 0.1414f;
        var half = MathF.Abs(s.Rest[LeftLeg.Foot].X) / 0.076f * 0.100f;
        var shoulder = s.Rest[LeftArm.Upper].X;
        var trunk = s.Rest[Neck].Y - s.Rest[Hips].Y;
        Solids =
        [
            (Hips, s.Rest[Hips], new(half * 1.06f, 0.28f * trunk, 0.092f * Scale)),
            (Spine1, s.Rest[Hips] + new Vector3(0, 0.40f * trunk, 0), new(half * 0.96f, 0.34f * trunk, 0.082f * Scale)),
            (Chest, s.Rest[Hips] + new Vector3(0, 0.72f * trunk, 0), new(shoulder * 0.98f, 0.30f * trunk, 0.080f * Scale)),
            (Head, HeadCentre, new Vector3(0.132f, 0.148f, 0.134f) * HeadScale),
        ];
    }
}
