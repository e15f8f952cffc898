/*
 * Evaluates one part of the body at a given time. The constructor picks out the keys that hold the
 * part, sorts them, adds settling keys after overshoots and, except for hands, turns the poses
 * into rows once. At finds the keys around the time and hands four neighbours to Curve.At,
 * wrapping round in a loop and holding the end keys otherwise. Nothing changes after construction.
 */
namespace SnowTown.Art.Motion;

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
        // A part without keys holds the pose of the first key given, so keys must not be empty.
        if (own.Length == 0)
            own = [keys[0] with { Time = 0 }];
        var list = new List<Entry>();
        for (var i = 0; i < own.Length; i++)
        {
            var k = own[i];
            // The pose an overshoot comes from. The first key of a loop follows the last;
            // elsewhere it follows itself, which leaves nothing to overshoot.
            var before = own[i > 0 ? i - 1 : loop > 0 ? own.Length - 1 : 0].Pose;
            var shoots = k.Beyond > 0 && (part & (Parts.Chest | Parts.Head | Parts.Hands)) != 0;
            list.Add(new(k.Time, k.Pose, before, shoots ? k.Beyond : 0));
            const float settle = 0.20f;
            // The overshoot sits at the key's own time and the true pose follows 0.20 later, if
            // the next key is more than 0.30 away. A key at 1.52 with the next at 2.05 settles at
            // 1.72.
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
        var n = _keys.Length;
        if (_loop > 0)
            time -= MathF.Floor(time / _loop) * _loop;
        // Ends at -1 when the time lies before the first key.
        var i = n - 1;
        while (i >= 0 && _keys[i].Time > time)
            i--;
        (float Time, float[] Row)? Get(int at)
        {
            // With four keys in a loop, -1 becomes key 3 one lap earlier and 5 becomes key 1 one
            // lap later, with times shifted to match. Outside a loop there is no such neighbour.
            var wrapped = (at % n + n) % n;
            if (_loop <= 0 && wrapped != at)
                return null;
            var laps = (at - wrapped) / n;
            return (_keys[wrapped].Time + laps * _loop,
                _rows is null ? Row(_keys[wrapped], body, side) : GoingOn(_rows[wrapped], laps));
        }
        var (b, c) = (Get(i), Get(i + 1));
        if (b is null || c is null || n == 1)
            return (b ?? c)!.Value.Row;
        return Curve.At(Get(i - 1), b.Value, c.Value, Get(i + 2), time, _steps);
    }

    static readonly Dictionary<Parts, int[]> Turns = new()
    {
        [Parts.Hips] = [3, 4, 5],
        [Parts.Chest] = [0, 1, 2],
        [Parts.Head] = [0, 1, 2],
        [Parts.Feet] = [3, 4, 10, 11],
    };

    /// <summary>Where a loop begins again, a full turn counts as none: she can roll or circle on and on.</summary>
    float[] GoingOn(float[] row, int laps)
    {
        if (laps == 0 || !Turns.TryGetValue(_part, out var turns))
            return row;
        var next = row.ToArray();
        // A loop whose turn runs from 0 to 360 adds 360 per lap, so the curve goes on instead of
        // spinning back. Smaller differences round to 0 and change nothing. The row is copied
        // first because the stored ones are reused.
        foreach (var i in turns)
            next[i] += laps * 360 * MathF.Round((_rows![^1][i] - _rows[0][i]) / 360);
        return next;
    }
}
