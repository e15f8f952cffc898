namespace SnowTown.Look.Parts;

/// <summary>How far a wheel still has to turn. It goes quickly at first, and then softly to its rest.</summary>
public struct Roller
{
    const float AtRest = 0.05f;   // units

    public float Remaining { get; set; }

    public readonly bool Turns => Remaining != 0;

    /// <summary>By how much the wheel turns now.</summary>
    /// <param name="speed">Share of the rest, a second.</param>
    /// <param name="seconds">Since the last time.</param>
    public float Turn(float speed, float seconds)
    {
        var before = Remaining;
        Remaining *= 1 - Math.Clamp(seconds * speed, 0, 1);
        if (MathF.Abs(Remaining) < AtRest)
            Remaining = 0;
        return Remaining - before;
    }
}

/// <summary>What the mouse wheel says, in whole notches: the small steps of a touchpad add up.</summary>
public struct Notches
{
    float _part;

    public int Take(float scroll)
    {
        _part += scroll;
        var whole = (int)_part;
        _part -= whole;
        return whole;
    }
}
