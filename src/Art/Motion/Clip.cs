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
    [
        Parts.Hips,
        Parts.Chest,
        Parts.Head,
        Parts.Face,
        Parts.Feet,
        Parts.LeftHand,
        Parts.RightHand,
    ];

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

    (Clip Other, Parts Parts)? _layer;
    Dictionary<Parts, Track>? _tracks;
    Dictionary<Parts, Track> Tracks =>
        _tracks ??= Single.ToDictionary(
            p => p,
            p => _layer is { } l && l.Parts.HasFlag(p) ? l.Other.Tracks[p] : new Track(p, Loops ? Length : 0, Keys, !Glides)
        );

    Clip(string name, bool loops, float length, IReadOnlyList<Key> keys) =>
        (Name, Loops, Length, Keys) = (name, loops, length, keys);

    Clip(Clip from) // used by "with": the curves are made anew
    {
        (Name, Loops, Length, Keys, _layer) = (from.Name, from.Loops, from.Length, from.Keys, from._layer);
        (Travel, Next, Overlap, Life, Glides) = (from.Travel, from.Next, from.Overlap, from.Life, from.Glides);
    }

    public static Clip Once(string name, params Key[] keys) => new(name, false, keys.Max(k => k.Time) + 0.12f, keys);

    public static Clip Loop(string name, float length, params Key[] keys) => new(name, true, length, keys);

    /// <summary>The same clip under another name.</summary>
    public Clip As(string name) => this with { Name = name };

    public Clip Mirror(string name) =>
        this with
        {
            Name = name,
            Keys = [.. Keys.Select(k => k with { Pose = k.Pose.Mirror(), Parts = Swap(k.Parts) })],
        };

    static Parts Swap(Parts p) =>
        (p & ~Parts.Hands)
        | (p.HasFlag(Parts.LeftHand) ? Parts.RightHand : 0)
        | (p.HasFlag(Parts.RightHand) ? Parts.LeftHand : 0);

    /// <summary>This clip with some parts taken from another one, for example a wave while walking.</summary>
    public Clip Layer(string name, Clip other, Parts parts) => new(this) { Name = name, _layer = (other, parts) };

    /// <summary>The authored pose at a time, without breathing and blinking.</summary>
    public Pose PoseAt(float time)
    {
        float t = Loops ? time : Math.Clamp(time, 0, Length);
        float[] Row(Parts part) => Tracks[part].At(t - Lag(part) * Overlap, null, 0);
        HandGoal Hand(Parts part) => new JoinedHand(Tracks[part], t - Lag(part) * Overlap);
        return Rows.Build(
            Row(Parts.Hips),
            Row(Parts.Chest),
            Row(Parts.Head),
            Row(Parts.Face),
            Row(Parts.Feet),
            Hand(Parts.LeftHand),
            Hand(Parts.RightHand)
        );
    }

    public override string ToString() => Name;
}

/// <summary>The curve of one part through its keys.</summary>
sealed class Track
{
    readonly record struct Entry(float Time, Pose Pose, Pose From, float Beyond);

    readonly Entry[] _keys;
    readonly float[][]? _rows;
    readonly float _loop;
    readonly Parts _part;
    readonly bool _steps;

    public Track(Parts part, float loop, IReadOnlyList<Key> keys, bool steps)
    {
        (_part, _loop, _steps) = (part, loop, steps && part == Parts.Feet);
        var own = keys.Where(k => k.Parts.HasFlag(part)).OrderBy(k => k.Time).ToArray();
        if (own.Length == 0)
            own = [keys[0] with { Time = 0 }];
        var list = new List<Entry>();
        for (int i = 0; i < own.Length; i++)
        {
            var k = own[i];
            var before = own[
                i > 0 ? i - 1
                : loop > 0 ? own.Length - 1
                : 0
            ].Pose;
            bool shoots = k.Beyond > 0 && (part & (Parts.Chest | Parts.Head | Parts.Hands)) != 0;
            list.Add(new(k.Time, k.Pose, before, shoots ? k.Beyond : 0));
            const float settle = 0.20f;
            if (shoots && (i + 1 == own.Length || own[i + 1].Time > k.Time + settle * 1.5f))
                list.Add(new(k.Time + settle, k.Pose, before, 0));
        }
        _keys = [.. list];
        if ((part & Parts.Hands) == 0)
            _rows = [.. _keys.Select(k => Row(k, null, 0))];
    }

    float[] Row(Entry k, Body? body, float side)
    {
        float[] Read(Pose p) =>
            body is null ? Rows.Of(p, _part) : (_part == Parts.LeftHand ? p.LeftHand : p.RightHand).Row(body, side);
        var row = Read(k.Pose);
        return k.Beyond == 0 ? row : Rows.Mix(Read(k.From), row, 1 + k.Beyond);
    }

    /// <summary>Hands need the body, because their goals may lie on it.</summary>
    public float[] At(float time, Body? body, float side)
    {
        int n = _keys.Length;
        if (_loop > 0)
            time -= MathF.Floor(time / _loop) * _loop;
        int i = n - 1;
        while (i >= 0 && _keys[i].Time > time)
            i--;
        (float Time, float[] Row)? Get(int at)
        {
            int wrapped = (at % n + n) % n;
            if (_loop <= 0 && wrapped != at)
                return null;
            float turns = (at - wrapped) / n;
            return (_keys[wrapped].Time + turns * _loop, _rows?[wrapped] ?? Row(_keys[wrapped], body, side));
        }
        var b = Get(i);
        var c = Near(Get(i + 1), b);
        if (b is null || c is null || n == 1)
            return (b ?? c)!.Value.Row;
        return Curve.At(Near(Get(i - 1), b), b.Value, c.Value, Near(Get(i + 2), c), time, _steps);
    }

    static readonly Dictionary<Parts, int[]> Turns = new()
    {
        [Parts.Hips] = [3, 4, 5],
        [Parts.Chest] = [0, 1, 2],
        [Parts.Head] = [0, 1, 2],
        [Parts.Feet] = [3, 4, 10, 11],
    };

    /// <summary>Where a loop begins again, a full turn counts as none: she can roll or circle on and on.</summary>
    (float Time, float[] Row)? Near((float Time, float[] Row)? key, (float Time, float[] Row)? to)
    {
        if (
            _loop <= 0
            || key is not { } k
            || to is not { } t
            || !Turns.TryGetValue(_part, out int[]? turns)
            || !turns.Any(i => MathF.Abs(k.Row[i] - t.Row[i]) > 180)
        )
            return key;
        var row = k.Row.ToArray();
        foreach (int i in turns)
            row[i] += 360 * MathF.Round((t.Row[i] - row[i]) / 360);
        return (k.Time, row);
    }
}

static class Curve
{
    /// <summary>
    /// A smooth curve through four keys. It never shoots over a key: where a number turns back it comes to rest, where it
    /// goes on it keeps its speed.
    /// </summary>
    public static float[] At(
        (float Time, float[] Row)? a,
        (float Time, float[] Row) b,
        (float Time, float[] Row) c,
        (float Time, float[] Row)? d,
        float time,
        bool feet
    )
    {
        float h = c.Time - b.Time,
            x = h < 1e-5f ? 1 : Math.Clamp((time - b.Time) / h, 0, 1),
            x2 = x * x,
            x3 = x2 * x;
        var row = new float[b.Row.Length];
        for (int i = 0; i < row.Length; i++)
        {
            float slope = (c.Row[i] - b.Row[i]) / MathF.Max(h, 1e-5f);
            float start = a is { } p ? Slope((b.Row[i] - p.Row[i]) / (b.Time - p.Time), b.Time - p.Time, slope, h) : 0;
            float end = d is { } q ? Slope(slope, h, (q.Row[i] - c.Row[i]) / (q.Time - c.Time), q.Time - c.Time) : 0;
            if (feet && i % 7 < 2 && Stands(b.Row, i))
                start = 0; // a standing foot rests
            if (feet && i % 7 < 2 && Stands(c.Row, i))
                end = 0;
            row[i] =
                b.Row[i] * (2 * x3 - 3 * x2 + 1)
                + c.Row[i] * (3 * x2 - 2 * x3)
                + h * (start * (x3 - 2 * x2 + x) + end * (x3 - x2));
        }
        if (feet)
            Step(b.Row, c.Row, x, row);
        return row;
    }

    /// <summary>A foot that stands here now and there next takes a step, heel first up; two feet go one after the other.</summary>
    static void Step(float[] from, float[] to, float x, float[] row)
    {
        float Way(int i) =>
            Stands(from, i) && Stands(to, i)
                ? MathF.Sqrt((to[i] - from[i]) * (to[i] - from[i]) + (to[i + 1] - from[i + 1]) * (to[i + 1] - from[i + 1]))
                : 0;
        float left = Way(0),
            right = Way(7);
        bool both = left > 0.006f && right > 0.006f;
        foreach (var (i, way, first) in new[] { (0, left, left >= right), (7, right, left < right) })
        {
            if (way < 0.006f)
                continue;
            float own = Math.Clamp(both ? (x - (first ? 0 : 0.46f)) / 0.54f : x, 0, 1),
                gone = Bend.Smooth(own),
                lifted = 4 * gone * (1 - gone);
            for (int k = i; k < i + 7; k++)
                row[k] = from[k] + (to[k] - from[k]) * gone;
            row[i + 2] += lifted * MathF.Min(0.018f + way * 0.22f, 0.075f);
            row[i + 4] += lifted * 24 * (1 - gone);
        }
    }

    /// <summary>Rows of feet hold seven numbers each; the third is the height.</summary>
    static bool Stands(float[] row, int i) => row[i / 7 * 7 + 2] < 0.004f;

    static float Slope(float before, float h0, float after, float h1)
    {
        if (before * after <= 0)
            return 0;
        float w0 = 2 * h1 + h0,
            w1 = h1 + 2 * h0;
        return (w0 + w1) / (w0 / before + w1 / after);
    }
}

/// <summary>A hand on its way between keys. Also knows how fast it moves, so that a loose wrist can trail behind.</summary>
sealed record JoinedHand(Track Track, float Time) : HandGoal
{
    public override float[] Row(Body body, float side)
    {
        var now = Track.At(Time, body, side).ToArray();
        var before = Track.At(Time - 0.05f, body, side);
        var moved =
            ArmChart.ToDirection(new(now[Chart], now[Chart + 1])) * now[Distance]
            - ArmChart.ToDirection(new(before[Chart], before[Chart + 1])) * before[Distance];
        (now[DragAt], now[DragAt + 1], now[DragAt + 2]) = (moved.X, moved.Y, moved.Z);
        return now;
    }
}

/// <summary>A hand kept where it was, seen from the chest.</summary>
sealed record HeldHand(float[] Numbers) : HandGoal
{
    public override float[] Row(Body body, float side) => Numbers;
}

/// <summary>A hand between two goals, for cross-fades.</summary>
sealed record MixedHand(HandGoal A, HandGoal B, float Share) : HandGoal
{
    public override float[] Row(Body body, float side) => Rows.Mix(A.Row(body, side), B.Row(body, side), Share);
}
