namespace Kiln;

/// <summary>
/// A figure's pose as seen from the figure itself: place and turn of every bone. All bones rest without rotation;
/// she looks along +z and her left side is -x.
/// </summary>
sealed class LivingBody
{
    readonly Rig _rig;
    readonly int[] _ends;   // the bones from one to its end are the bone and all below it
    readonly Quaternion[] _added;

    public LivingBody(Rig rig)
    {
        _rig = rig;
        var count = rig.Bones.Length;
        (Turns, Places, Rest, _added, _ends) =
            (new Quaternion[count], new Vector3[count], new Vector3[count], new Quaternion[count], new int[count]);
        for (var i = 0; i < count; i++)
        {
            var parent = rig.Parents[i];
            Rest[i] = rig.Rest.Places[i] + (parent < 0 ? Vector3.Zero : Rest[parent]);
            for (var above = i; above >= 0; above = rig.Parents[above])
                _ends[above] = i + 1;
        }
        Array.Fill(_added, Quaternion.Identity);
        (Root, Pelvis, Chest, Neck, Head) =
            (Bone("Bip001"), Bone("Bip001 Pelvis"), Bone("Bip001 Spine2"), Bone("Bip001 Neck"), Bone("Bip001 Head"));
        (Spine, Spine1) = (Bone("Bip001 Spine"), Bone("Bip001 Spine1"));
        (Left, Right) = (new(this, "L"), new(this, "R"));
        Scale = Rest[Pelvis].Y / 0.735f;
    }

    /// <summary>The limbs of one side.</summary>
    public sealed class Limbs(LivingBody body, string side)
    {
        public readonly int Clavicle = body.Bone($"Bip001 {side} Clavicle"), UpperArm = body.Bone($"Bip001 {side} UpperArm");
        public readonly int Hand = body.Bone($"Bip001 {side} Hand"), Knuckle = body.Bone($"Bip001 {side} Finger2");
        public readonly int Thigh = body.Bone($"Bip001 {side} Thigh"), Calf = body.Bone($"Bip001 {side} Calf"),
            Foot = body.Bone($"Bip001 {side} Foot");
    }

    public int Root { get; }
    public int Pelvis { get; }
    public int Spine { get; }
    public int Spine1 { get; }
    public int Chest { get; }
    public int Neck { get; }
    public int Head { get; }
    public Limbs Left { get; }
    public Limbs Right { get; }

    /// <summary>Size against the one for which lengths are written.</summary>
    public float Scale { get; }
    public Quaternion[] Turns { get; }
    public Vector3[] Places { get; }

    /// <summary>Where the joints are while nobody moves.</summary>
    public Vector3[] Rest { get; }
    public int Count => Turns.Length;

    public string Name(int bone) => _rig.Bones[bone].Object.Name;
    public int Parent(int bone) => _rig.Parents[bone];

    public int Bone(string name) => _rig.Find(name) is >= 0 and var bone
        ? bone
        : throw new InvalidOperationException($"The figure has no bone '{name}'");

    /// <summary>The bone and what hangs on it turn by so much more, seen from the figure.</summary>
    public void Add(int bone, Quaternion turn) => _added[bone] = turn;

    /// <summary>From here on the body moves this bone in every frame.</summary>
    public void Claim(int bone) => _rig.IsMoved[bone] = true;

    public void Take(BonePose pose)
    {
        for (var i = 0; i < Count; i++)
        {
            var parent = _rig.Parents[i];
            if (parent < 0)
                (Turns[i], Places[i]) = (_added[i] * pose.Turns[i], pose.Places[i]);
            else
                (Turns[i], Places[i]) = (_added[i] * Turns[parent] * pose.Turns[i],
                    Places[parent] + Vector3.Transform(pose.Places[i], Turns[parent]));
        }
    }

    /// <summary>Moves the whole figure.</summary>
    public void Shift(Vector3 by)
    {
        for (var i = Root; i < _ends[Root]; i++)
            Places[i] += by;
    }

    /// <summary>Turns a bone and everything that hangs on it.</summary>
    public void Swing(int bone, Quaternion by)
    {
        var joint = Places[bone];
        for (var i = bone; i < _ends[bone]; i++)
        {
            Turns[i] = by * Turns[i];
            Places[i] = joint + Vector3.Transform(Places[i] - joint, by);
        }
    }

    /// <summary>Bends a leg until its ankle is there; the knee goes on looking where it looked, the foot gets its turn.</summary>
    public void Plant(Limbs side, Vector3 ankle, Quaternion foot)
    {
        var hip = Places[side.Thigh];
        Swing(side.Thigh, Bend.Arc(Places[side.Foot] - hip, ankle - hip));
        var (knee, line) = (Places[side.Calf] - hip, Vector3.Normalize(ankle - hip));
        float thigh = knee.Length(), calf = Vector3.Distance(Places[side.Foot], Places[side.Calf]);
        var length = Math.Clamp(Vector3.Distance(ankle, hip), MathF.Abs(thigh - calf) + 0.01f, (thigh + calf) * 0.9995f);
        var pole = knee + Vector3.Transform(Vector3.UnitZ, Turns[side.Thigh]) * 0.02f;   // a straight leg bends forwards
        pole = Vector3.Normalize(pole - line * Vector3.Dot(pole, line));
        var along = (thigh * thigh + length * length - calf * calf) / (2 * length);
        Swing(side.Thigh, Bend.Arc(knee, line * along + pole * MathF.Sqrt(MathF.Max(thigh * thigh - along * along, 0))));
        Swing(side.Calf, Bend.Arc(Places[side.Foot] - Places[side.Calf], hip + line * length - Places[side.Calf]));
        Swing(side.Foot, foot * Quaternion.Inverse(Turns[side.Foot]));
    }

    /// <summary>Brings a leg as it stands now back into the pose, so that the next fade can set out from it.</summary>
    public void Keep(Limbs side, BonePose pose)
    {
        foreach (var bone in (ReadOnlySpan<int>)[side.Thigh, side.Calf, side.Foot])
            pose.Turns[bone] = Quaternion.Inverse(Turns[Parent(bone)]) * Turns[bone];
    }

    public void Write()
    {
        for (var i = 0; i < Count; i++)
        {
            if (!_rig.IsMoved[i])
                continue;
            var parent = _rig.Parents[i];
            var bone = _rig.Bones[i];
            bone.LocalPosition = parent < 0 ? Places[i] : _rig.Pose.Places[i];
            bone.LocalRotation = Quaternion.Normalize(parent < 0 ? Turns[i] : Quaternion.Inverse(Turns[parent]) * Turns[i]);
        }
    }
}
