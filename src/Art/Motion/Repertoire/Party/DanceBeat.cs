namespace SnowTown.Art.Motion.Repertoire.Party;

/// <summary>Which hands of a couple are joined: none, those between them, or both.</summary>
enum Hold
{
    None,
    Inner,
    Both,
}

/// <summary>
/// One beat of a couple, written once for both: she at the left of the picture, he at the right. Degrees, and lengths as in
/// poses.
/// </summary>
sealed record DanceBeat
{
    // ---- where they are
    /// <summary>The middle between them, to the viewer's right and towards the viewer.</summary>
    public float X { get; init; }
    public float Z { get; init; }

    /// <summary>How far the couple has turned as one.</summary>
    public float Around { get; init; }

    /// <summary>From the middle to each of them.</summary>
    public float Apart { get; init; } = 0.29f;

    /// <summary>0: both look at the viewer; 90: at each other.</summary>
    public float Face { get; init; } = 16;
    public float HerSpin { get; init; }
    public float HisSpin { get; init; }

    // ---- the joined hands
    public Hold Hold { get; init; }
    public float High { get; init; } = 0.68f;

    /// <summary>Towards the viewer, and towards him.</summary>
    public float Swing { get; init; } = 0.10f;
    public float Slide { get; init; }

    // ---- what the bodies do
    /// <summary>Two steps lead to this beat instead of one.</summary>
    public bool Quick { get; init; }

    /// <summary>Hands that had let go find each other.</summary>
    public bool Meets { get; init; }

    /// <summary>The foot whose turn it is kicks.</summary>
    public bool Kick { get; init; }
    public float Deep { get; init; }

    /// <summary>How far both lean away from each other.</summary>
    public float Away { get; init; }

    /// <summary>1: hips meet; below 0 they swing away.</summary>
    public float Bump { get; init; }

    /// <summary>1: heads turn to each other; 0: to the viewer.</summary>
    public float Look { get; init; } = 1;
    public float Smile { get; init; } = 0.7f;

    // ---- hands that aren't joined; null: they swing along
    public HandGoal? HerFree { get; init; }
    public HandGoal? HerInner { get; init; }
    public HandGoal? HisFree { get; init; }
    public HandGoal? HisInner { get; init; }

    public bool Joins(bool inner) => Hold == Hold.Both || (Hold == Hold.Inner && inner);

    /// <summary>A moment between two beats.</summary>
    public static DanceBeat Mix(DanceBeat a, DanceBeat b, float t) => b with
    {
        X = float.Lerp(a.X, b.X, t),
        Z = float.Lerp(a.Z, b.Z, t),
        Around = float.Lerp(a.Around, b.Around, t),
        Apart = float.Lerp(a.Apart, b.Apart, t),
        Face = float.Lerp(a.Face, b.Face, t),
        High = float.Lerp(a.High, b.High, t),
        Swing = float.Lerp(a.Swing, b.Swing, t),
        Slide = float.Lerp(a.Slide, b.Slide, t),
        Deep = float.Lerp(a.Deep, b.Deep, t),
        Away = float.Lerp(a.Away, b.Away, t),
        Bump = float.Lerp(a.Bump, b.Bump, t),
    };
}
