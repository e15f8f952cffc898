/*
 * Puts questions about teams to the game's server through the transport it inherits. SendRequest
 * hands Repeat a delegate that picks a Send method by type; that method joins its address from
 * _url and passes it to Get or Post, and the base keeps the outcome for the callback. A question
 * reads just the arguments it needs, so the others may keep their defaults. Address and outcome
 * lie in fields of the base that the next question overwrites, so one must end before another
 * begins.
 */
using System.Globalization;
using SnowTown.Backstage.Online.Transport;

namespace SnowTown.Backstage.Online.Teams;

/// <summary>Asks the game's server about teams, one question at a time.</summary>
public sealed class TeamSyncConnectionHandler : ConnectionHandler
{
    public enum TeamRequestType
    {
        AddTeam = 1,
        JoinTeam = 2,
        GetTeamsByName = 3,
        GetTeamLeaderboard = 4,
        GetPlayersLeaderboard = 5,
        GetTop = 6,
        GetTeam = 7,
        UpdateScore = 8,
    }

    [Inject] public TeamStateModel teamStateModel { get; set; } = null!;

    /// <summary>For a routine. Calls back once.</summary>
    public IEnumerator SendRequest(TeamRequestType type, Action<RequestResult, string> callback, int score = 0,
        TeamData? teamData = null,
        string name = "", bool flag = false) =>
            Repeat(type.ToString(), () => Attempt(type, score, teamData ?? new(), name, flag), callback);

    /// <summary>
    /// Called through a delegate, since an enumerator that has run to its end can't be run again.
    /// The address is thus built anew for each attempt.
    /// </summary>
    IEnumerator Attempt(TeamRequestType type, int score, TeamData teamData, string name, bool flag) => type switch
    {
        TeamRequestType.AddTeam => SendAddTeamRequest(teamData),
        TeamRequestType.JoinTeam => SendJoinTeamRequest(teamData),
        TeamRequestType.GetTeamsByName => SendGetTeamsByNameRequest(name),
        TeamRequestType.GetTeamLeaderboard => SendGetTopTeamsRequest(flag),
        TeamRequestType.GetPlayersLeaderboard => SendGetTopPlayersRequest(teamData),
        TeamRequestType.GetTop => SendGetTopRequest(teamData),
        TeamRequestType.GetTeam => SendGetTeamRequest(teamData),
        TeamRequestType.UpdateScore => SendUpdateScoreRequest(score),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "There is no such question"),
    };

    /// <summary>
    /// The empty log text keeps the team's data out of the log; as it isn't null, the entry still
    /// counts as a POST.
    /// </summary>
    public IEnumerator SendAddTeamRequest(TeamData teamInfo) =>
        Post("AddTeamRequest", BuildAddTeamRequest(), teamInfo.ToString(), logged: "");
    string BuildAddTeamRequest() => $"{_url}teams?{Player}";

    public IEnumerator SendJoinTeamRequest(TeamData teamData) => Post("JoinTeamRequest", BuildJoinTeamRequest(teamData));
    string BuildJoinTeamRequest(TeamData teamData) => $"{Team(teamData.id)}/players?{Player}";

    public IEnumerator SendGetTeamsByNameRequest(string namePrefix) =>
        Get("GetTeamsByNameRequest", BuildGetTeamsByNameRequest(namePrefix));
    string BuildGetTeamsByNameRequest(string namePrefix) => $"{_url}teams?query={Escaped(namePrefix)}";

    public IEnumerator SendGetTopTeamsRequest(bool calcRankChanges) =>
        Get("GetTopTeamsRequest", BuildGetTopTeamsRequest(calcRankChanges));
    string BuildGetTopTeamsRequest(bool calcRankChanges) => $"{_url}teams/leaderboard?rankChange={calcRankChanges}";

    public IEnumerator SendGetTopPlayersRequest(TeamData teamData) =>
        Get("GetTopPlayersRequest", BuildGetTopPlayersRequest(teamData));
    string BuildGetTopPlayersRequest(TeamData teamData) => $"{Team(teamData.id)}/leaderboard";

    public IEnumerator SendGetTopRequest(TeamData teamData) => Get("GetTopRequest", BuildGetTopRequest(teamData));
    string BuildGetTopRequest(TeamData teamData) => $"{Team(teamData.id)}/top?country={Safe(teamData.teamInfo.countryId ?? "")}";

    public IEnumerator SendGetTeamRequest(TeamData teamData) => Get("GetTeamRequest", BuildGetTeamRequest(teamData));
    string BuildGetTeamRequest(TeamData teamInfo) => Team(teamInfo.id);

    public IEnumerator SendUpdateScoreRequest(int score) => Post("UpdateScoreRequest", BuildUpdateScoreRequest(score));

    /// <summary>
    /// The team comes from the model, not from the caller: 250 points for team 12 give
    /// teams/12/score?score=250.
    /// </summary>
    string BuildUpdateScoreRequest(int score) =>
        $"{Team(teamStateModel.GetTeamId())}/score?score={score.ToString(CultureInfo.InvariantCulture)}";

    /// <summary>
    /// Safe keeps an id within its own segment of the path: a/b becomes a%2Fb.
    /// </summary>
    string Team(string? id) => $"{_url}teams/{Safe(id ?? "")}";

    /// <summary>
    /// Without a social model both values are empty, but the two parameters still go along.
    /// </summary>
    string Player => $"playerName={Escaped(socialStateModel?.GetPlayerName())}&playerImage={Escaped(socialStateModel?.GetProfileImage().value)}";
}
