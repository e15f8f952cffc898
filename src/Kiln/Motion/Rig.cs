namespace Kiln;

/// <summary>The bones below an animated object, parents first, and room for one pose of them.</summary>
sealed class Rig
{
    readonly Dictionary<string, int> _byName = [];
    readonly Dictionary<AnimationClip, BoundClip> _clips = [];

    public Rig(Transform root)
    {
        var bones = new List<Transform>();
        var parents = new List<int>();
        Collect(root, -1, bones, parents);
        (Bones, Parents) = ([.. bones], [.. parents]);
        Rest = new(Bones.Length);
        for (var i = 0; i < Bones.Length; i++)
        {
            (Rest.Turns[i], Rest.Places[i]) = (Bones[i].LocalRotation, Bones[i].LocalPosition);
            _byName.TryAdd(Bones[i].Object.Name, i);
        }
        Pose = new(Bones.Length);
        Pose.CopyFrom(Rest);
        IsMoved = new bool[Bones.Length];
    }

    public Transform[] Bones { get; }

    /// <summary>-1: it hangs on the animated object itself.</summary>
    public int[] Parents { get; }
    public BonePose Rest { get; }
    public BonePose Pose { get; }

    /// <summary>Bones that a clip has ever moved; all others belong to the game.</summary>
    public bool[] IsMoved { get; }

    /// <summary>The bones that clips move were destroyed.</summary>
    public bool IsLost => Array.IndexOf(IsMoved, true) is >= 0 and var bone && Bones[bone].Object.IsDestroyed;

    public int Find(string bone) => _byName.GetValueOrDefault(bone, -1);

    public BoundClip Bind(AnimationClip clip)
    {
        if (_clips.TryGetValue(clip, out var bound))
            return bound;
        bound = new BoundClip(this, clip);
        foreach (var bone in bound.Slots)
            if (bone >= 0)
                IsMoved[bone] = true;
        return _clips[clip] = bound;
    }

    public void Write()
    {
        for (var i = 0; i < Bones.Length; i++)
            if (IsMoved[i])
                (Bones[i].LocalPosition, Bones[i].LocalRotation) = (Pose.Places[i], Pose.Turns[i]);
    }

    static void Collect(Transform parent, int above, List<Transform> bones, List<int> parents)
    {
        foreach (var child in parent.Children)
        {
            bones.Add(child);
            parents.Add(above);
            Collect(child, bones.Count - 1, bones, parents);
        }
    }
}

/// <summary>Turns and places of all bones of a rig, relative to their parents.</summary>
sealed class BonePose(int count)
{
    public Quaternion[] Turns { get; } = new Quaternion[count];
    public Vector3[] Places { get; } = new Vector3[count];

    public void CopyFrom(BonePose other)
    {
        other.Turns.CopyTo(Turns, 0);
        other.Places.CopyTo(Places, 0);
    }

    /// <summary>Goes a share of the way to another pose.</summary>
    public void Mix(BonePose to, float share)
    {
        for (var i = 0; i < Turns.Length; i++)
        {
            Turns[i] = Quaternion.Lerp(Turns[i], to.Turns[i], share);
            Places[i] = Vector3.Lerp(Places[i], to.Places[i], share);
        }
    }
}
