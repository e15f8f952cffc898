namespace SnowTown.Art.Sounds.Synthesis;

/// <summary>Repeatable random numbers, so that every rendering gives the same samples.</summary>
public sealed class Noise(uint seed)
{
    uint _state = seed * 2654435761u | 1u;

    /// <summary>From -1 to 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state / 2147483648f;
    }

    public double Between(double low, double high) => low + (high - low) * (Next() * 0.5 + 0.5);
}
