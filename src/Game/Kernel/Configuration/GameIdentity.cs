namespace SnowTown.Kernel.Configuration;

/// <summary>What stores and leaderboards call a game. For designers' tables; the game itself doesn't ask.</summary>
public sealed class GameIdentity
{
    public string title = "";
}

public sealed class GameProperties
{
    public string leaderboardId = "";
}
