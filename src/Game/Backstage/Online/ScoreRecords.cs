namespace SnowTown.Backstage.Online;

/// <summary>Somebody's place in an event.</summary>
public sealed record LeaderboardPlayerData
{
    public long playerId;
    public int score, rank;
    public string? playerName;

    public override string ToString() =>
        $"[LeaderboardPlayerData: playerId={playerId}, score={score}, rank={rank}, playerName={playerName}]";
}

/// <summary>A friend's score in a level.</summary>
public sealed record ScoreData
{
    public string? playerId;
    public int score;

    public ScoreData()
    {
    }

    public ScoreData(string playerId, int score) => (this.playerId, this.score) = (playerId, score);

    public override string ToString() => $"[ScoreData: playerId={playerId}, score={score}]";
}

/// <summary>Who leads among players and teams.</summary>
public sealed record TopData
{
    public List<string>? topPlayers, topTeams;
}
