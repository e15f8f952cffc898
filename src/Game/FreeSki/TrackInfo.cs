namespace SnowTown.FreeSki;

/// <summary>The landscape of a stretch of the course.</summary>
public enum TrackType
{
    None = 0,
    Rocky = 1,
    Village = 2,
    Forest = 3,
}

/// <summary>One stretch of a landscape, counted from 1.</summary>
public sealed record TrackInfo(TrackType type, int typeIndex);
