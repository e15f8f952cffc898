using SnowTown.Data;

namespace SnowTown.Backstage.Online.Teams;

public sealed class TeamScoreUpdatedSignal : Signal<int>;   // the team's score
public sealed class TeamStateUpdatedSignal : Signal;        // she belongs to another team, or the server knows more of hers

/// <summary>Somebody's place in a team.</summary>
public sealed class TeamStateData : IStateData
{
    public TeamInfo teamInfo = new();
    public long id;
    public int score;
    public int fansCount;
    public string? playerName;
    public string? playerImage;

    public string GetStateName() => "teamState";
}

/// <summary>The team that the player belongs to.</summary>
public sealed class TeamStateModel : StateModel<TeamStateData>
{
    [Inject] public TeamStateUpdatedSignal teamStateUpdatedSignal { get; set; } = null!;

    public bool PlayerHasATeam() => !string.IsNullOrEmpty(GetTeamId());
    public string? GetTeamId() => _data.teamInfo.id;
    public string? GetTeamName() => _data.teamInfo.name;
    public string? GetTeamCountry() => _data.teamInfo.countryId;
    public string? GetPlayerName() => _data.playerName;
    public int GetScore() => _data.score;

    /// <summary>The record itself.</summary>
    public new TeamStateData GetState() => _data;

    public void SetPlayerName(string name)
    {
        _data.playerName = name;
        Save();
    }

    /// <summary>It never falls.</summary>
    public void SetScore(int score)
    {
        if (score <= _data.score)
            return;
        _data.score = score;
        Save();
    }

    public void SetState(TeamStateData teamStateData)
    {
        _data = teamStateData;
        Save();
        teamStateUpdatedSignal.Dispatch();
    }

    protected override void PerformAfterSync() => teamStateUpdatedSignal.Dispatch();
}
