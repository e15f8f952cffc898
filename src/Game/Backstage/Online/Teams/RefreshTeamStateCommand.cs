/*
 * Reports the match score to the team service, provided there is a team to credit.
 */
using SnowTown.Backstage.Online.Matches;
using SnowTown.Kernel.Application;

namespace SnowTown.Backstage.Online.Teams;

/// <summary>What she has won in a match counts for her team too.</summary>
public sealed class RefreshTeamStateCommand : GameCommand
{
    [Inject] public ITeamSyncService teamSyncService { get; set; } = null!;
    [Inject] public TeamStateModel teamStateModel { get; set; } = null!;
    [Inject] public MatchStateModel matchStateModel { get; set; } = null!;

    public override void Execute()
    {
        Note("RefreshTeamScoreCommand.Execute");
        var score = matchStateModel.GetScore(null);
        // A score of 0 or less ends here, without a request.
        if (!teamStateModel.PlayerHasATeam() || score <= 0)
            return;
        // The outcome only reaches the log: after a failure nothing here tries again, and the
        // total isn't stored here.
        teamSyncService.UpdateTeamScore(score)
            .Then(total => Note($"Team state score updated successfully :{total}"))
            .OnError(_ => Note("Team state score update failed"));
    }
}
