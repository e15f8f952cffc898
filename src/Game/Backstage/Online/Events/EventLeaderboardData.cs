namespace SnowTown.Backstage.Online.Events;

/// <summary>Part of an event's ranking.</summary>
public sealed class EventLeaderboardData
{
    public const int Unranked = -1;

    /// <summary>The player's own.</summary>
    public int rank = Unranked;
    public List<LeaderboardPlayerData>? leaderboardData;
}

/// <summary>For whoever asks for scores in another way than by ranking: nothing yet.</summary>
public sealed class EventScores;

public enum EventScoresRequestType
{
    TopScores,
    Me,
}

/// <summary>What a screen can show about events now.</summary>
public enum EventDispatch
{
    noInternet,
    showCurrent,
    showAvailable,
    noEvents,
    requestFailed,
}
