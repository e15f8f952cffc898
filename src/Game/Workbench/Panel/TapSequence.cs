namespace SnowTown.Workbench.Panel;

/// <summary>A part of the screen: one of three columns, one of three rows, or where they cross.</summary>
[Flags]
public enum LumoVCSAnchor
{
    None = 0,
    Left = 1,
    Center = 2,
    Right = 4,
    Upper = 16,
    Middle = 32,
    Lower = 64,
    UpperLeft = Upper | Left,
    UpperCenter = Upper | Center,
    UpperRight = Upper | Right,
    MiddleLeft = Middle | Left,
    MiddleCenter = Middle | Center,
    MiddleRight = Middle | Right,
    LowerLeft = Lower | Left,
    LowerCenter = Lower | Center,
    LowerRight = Lower | Right,
}

/// <summary>
/// Hears taps in a secret order, each soon after the one before. After a wrong one the last taps may be a new beginning.
/// </summary>
public sealed class TapSequence(params LumoVCSAnchor[] sequence)
{
    const float _detectTimeout = 2;   // seconds

    readonly List<LumoVCSAnchor> _heard = [];
    float _lastTime;

    /// <summary>True for the tap that completes it.</summary>
    public bool Hear(LumoVCSAnchor tap, float now)
    {
        if (now - _lastTime > _detectTimeout)
            _heard.Clear();
        _lastTime = now;
        _heard.Add(tap);
        while (!sequence.AsSpan().StartsWith(_heard.ToArray()))
            _heard.RemoveAt(0);
        if (_heard.Count < sequence.Length)
            return false;
        _heard.Clear();
        return true;
    }
}
