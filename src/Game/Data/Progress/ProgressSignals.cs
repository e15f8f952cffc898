namespace SnowTown.Data.Progress;

public sealed class RankUpSignal : Signal<int>;               // the new rank's index
public sealed class FirstWinInLevelSignal : Signal<int>;      // the new highest level
public sealed class TopScoreSignal : Signal<int>;
public sealed class SocialProgressUpdatedSignal : Signal;     // the server replaced the progress
public sealed class RankChangedSignal : Signal<RankChange>;

/// <summary>A change in the online ranking of teams and their players.</summary>
public sealed class RankChange
{
    public int teamRank;
    public int previousTeamRank;
    public int playerRank;
    public int previousPlayerRank;

    public RankChange()
    {
    }

    public RankChange(int playerRank, int previousPlayerRank, int teamRank, int previousTeamRank)
    {
        this.playerRank = playerRank;
        this.previousPlayerRank = previousPlayerRank;
        this.teamRank = teamRank;
        this.previousTeamRank = previousTeamRank;
    }

    public bool IsPlayerRankChanged => playerRank != previousPlayerRank;
    public bool IsTeamRankChanged => teamRank != previousTeamRank;

    public override string ToString() => SavedJson.Write(this);
}
