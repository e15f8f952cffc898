namespace SnowTown.Art.Motion;

[Flags]
enum Parts
{
    Hips = 1,
    Chest = 2,
    Head = 4,
    Face = 8,
    Feet = 16,
    LeftHand = 32,
    RightHand = 64,
    Hands = LeftHand | RightHand,
    Upper = Chest | Head | Face | Hands,
    Lower = Hips | Feet,
    All = Upper | Lower,
}

/// <summary>A key pose at a time in seconds.</summary>
/// <param name="Parts">Only these parts take part in the key; the others glide past it.</param>
/// <param name="Beyond">Lets chest, head and arms shoot over the pose by this share of the way and settle back.</param>
sealed record Key(float Time, Pose Pose, Parts Parts = Parts.All, float Beyond = 0);

/// <summary>
/// An animation made of key poses. Each part runs through its own keys on a curve that slows down at extremes and keeps
/// its speed in between; chest, head and arms follow the hips a moment later.
/// </summary>
sealed record Clip
{
    /// <summary>How much later than the hips a part moves (seconds).</summary>
    public static float Lag(Parts part) =>
        part switch
        {
            Parts.Chest => 0.030f,
            Parts.Head => 0.060f,
            Parts.LeftHand => 0.065f,
            Parts.RightHand => 0.050f,
            _ => 0,
        };

    static readonly Parts[] Single =
    [Parts.Hips, Parts.Chest, Parts.Head, Parts.Face, Parts.Feet, Parts.LeftHand, Parts.RightHand];

    public string Name { get; private init; }
    public bool Loops { get; }
    public float Length { get; }
    public IReadOnlyList<Key> Keys { get; private init; }

    /// <summary>Speed over the ground (metres a second for the finished girl) at which the feet of a walk do not slide.</summary>
    public float Travel { get; init; }

    /// <summary>The clip that follows by itself; null = the last pose is held.</summary>
    public string? Next { get; init; }

    /// <summary>1 = natural, 0 = all parts move as one.</summary>
    public float Overlap { get; init; } = 1;

    /// <summary>Strength of breathing and swaying on top.</summary>
    public float Life { get; init; } = 1;

    /// <summary>Feet glide from key to key (skis, walking on the spot); otherwise a foot that has to move takes a step.</summary>
    public bool Glides { get; init; }

    /// <summary>What it tells the game, and when.</summary>
    public IReadOnlyList<(float Second, string Call)> Calls { get; init; } = [];

    (Clip Other, Parts Parts)? _layer;
    Dictionary<Parts, Track>? _tracks;
    Dictionary<Parts, Track> Tracks =>
        _tracks ??= Single.ToDictionary(
            p => p,
            p => _layer is { } l && l.Parts.HasFlag(p) ? l.Other.Tracks[p] : new Track(p, Loops ? Length : 0, Keys, !Glides));

    Clip(string name, bool loops, float length, IReadOnlyList<Key> keys) =>
        (Name, Loops, Length, Keys) = (name, loops, length, keys);

    Clip(Clip from) // used by "with": the curves are made anew
    {
        (Name, Loops, Length, Keys, _layer) = (from.Name, from.Loops, from.Length, from.Keys, from._layer);
        (Travel, Next, Overlap, Life, Glides, Calls) = (from.Travel, from.Next, from.Overlap, from.Life, from.Glides, from.Calls);
    }

    public static Clip Once(string name, params Key[] keys) => new(name, false, keys.Max(k => k.Time) + 0.12f, keys);

    public static Clip Loop(string name, float length, params Key[] keys) => new(name, true, length, keys);

    /// <summary>The same clip under another name.</summary>
    public Clip As(string name) => this with { Name = name };

    public Clip Mirror(string name) =>
        this with { Name = name, Keys = [.. Keys.Select(k => k with { Pose = k.Pose.Mirror(), Parts = Swap(k.Parts) })] };

    static Parts Swap(Parts p) =>
        (p & ~Parts.Hands)
        | (p.HasFlag(Parts.LeftHand) ? Parts.RightHand : 0)
        | (p.HasFlag(Parts.RightHand) ? Parts.LeftHand : 0);

    /// <summary>This clip with some parts taken from another one, for example a wave while walking.</summary>
    public Clip Layer(string name, Clip other, Parts parts) => new(this) { Name = name, _layer = (other, parts) };

    /// <summary>The authored pose at a time, without breathing and blinking.</summary>
    public Pose PoseAt(float time)
    {
        var t = Loops ? time : Math.Clamp(time, 0, Length);
        float[] Row(Parts part) => Tracks[part].At(t - Lag(part) * Overlap, null, 0);
        HandGoal Hand(Parts part) => new JoinedHand(Tracks[part], t - Lag(part) * Overlap);
        return Rows.Build(
            Row(Parts.Hips), Row(Parts.Chest), Row(Parts.Head), Row(Parts.Face), Row(Parts.Feet), Hand(Parts.LeftHand),
            Hand(Parts.RightHand));
    }

    public override string ToString() => Name;
}
