/*
 * Turns questions about teams into promises. A question goes through Ask, which starts the
 * handler's routine; the callback passes result and text to Settle, which resolves the promise
 * with the object read or rejects it. WithCountry puts a request for the country code before that,
 * and WithoutTeam refuses at once where a team is needed. Scores that arrive pass through
 * NotifyTeamScoreIsUpdated, which saves and announces them. Init reads the reset time that
 * TimeUntilNextTeamScoreReset counts towards.
 */
using System.Globalization;
using System.IO;
using System.Text.Json;
using SnowTown.Backstage.Online.Countries;
using SnowTown.Backstage.Online.Transport;
using SnowTown.Data;
using SnowTown.Data.Parameters;
using SnowTown.Data.Progress;
using SnowTown.Foundation.Logging;
using SnowTown.Foundation.Tasks;
using static SnowTown.Backstage.Online.Teams.TeamSyncConnectionHandler;

namespace SnowTown.Backstage.Online.Teams;

/// <summary>Teams as the server keeps them. What it refuses, or can't be reached for, ends as an error.</summary>
public interface ITeamSyncService
{
    Promise<List<TeamData>> GetTeamsByName(string namePrefix);
    Promise<List<TeamData>> GetTopTeams(bool calcRankChanges);
    Promise<List<TeamStateData>> GetTeamTopPlayers();
    Promise<RankChange> CheckRankChanges();
    Promise<TopData> RefreshTopIds();
    Promise<TeamStateData> JoinTeam(string? teamId);
    Promise<TeamData> GetTeamData(string teamId);
    Promise<int> UpdateTeamScore(int scoreToAdd);
    TimeSpan TimeUntilNextTeamScoreReset();
}

public sealed class TeamSyncService : ITeamSyncService
{
    /// <summary>
    /// Holds the score that arrived last; GetTeamData falls back on it when its question fails.
    /// </summary>
    const string ScoreKey = "TeamScore";

    string _resetTime = "";

    [Inject] public TeamStateModel teamStateModel { get; set; } = null!;

    // A handler knows one question at a time, so what may be asked meanwhile has one of its own.
    [Inject] public TeamSyncConnectionHandler connectionHandler { get; set; } = null!;
    [Inject] public TeamSyncConnectionHandler notificationConnectionHandler { get; set; } = null!;
    [Inject] public TeamSyncConnectionHandler topTeamsConnectionHandler { get; set; } = null!;
    [Inject] public IRoutineRunner routineRunner { get; set; } = null!;
    [Inject] public RegionalService regionalService { get; set; } = null!;
    [Inject] public ServerTime serverTime { get; set; } = null!;
    [Inject] public GeneralParameterConfigModel generalParameters { get; set; } = null!;
    [Inject] public ILogger logger { get; set; } = null!;
    [Inject] public TeamScoreUpdatedSignal teamScoreUpdatedSignal { get; set; } = null!;

    public static string Tag { get; } = nameof(TeamSyncService).Colored(Colors.teal).Bold();

    /// <summary>
    /// Read once, so a later change of the parameter shows only when Init runs again. The default
    /// means midnight UTC.
    /// </summary>
    [AfterInjection] public void Init() => _resetTime = generalParameters.GetString("TeamsResetTime", "00:00:00");

    public Promise<List<TeamData>> GetTeamsByName(string namePrefix) =>
        Ask<List<TeamData>>("GetTeamsByName", connectionHandler, TeamRequestType.GetTeamsByName, name: namePrefix);

    public Promise<List<TeamData>> GetTopTeams(bool calcRankChanges) => WithCountry(country =>
        Ask<List<TeamData>>("GetTopTeams", topTeamsConnectionHandler, TeamRequestType.GetTeamLeaderboard, CreateTeamData(country),
            flag: calcRankChanges));

    public Promise<List<TeamStateData>> GetTeamTopPlayers() => Ask<List<TeamStateData>>(
        "GetTopPlayers", connectionHandler, TeamRequestType.GetPlayersLeaderboard, new() { id = teamStateModel.GetTeamId() });

    /// <summary>Nobody compares ranks yet: this promise never settles.</summary>
    public Promise<RankChange> CheckRankChanges() => new();

    /// <summary>
    /// The team is checked first, so that without one not even the country is asked for.
    /// </summary>
    public Promise<TopData> RefreshTopIds() => teamStateModel.PlayerHasATeam()
        ? WithCountry(country => Ask<TopData>("RefreshTopIds", connectionHandler, TeamRequestType.GetTop,
        CreateTeamData(country)))
        : WithoutTeam<TopData>();

    public Promise<TeamStateData> JoinTeam(string? teamId)
    {
        var team = new TeamData { id = string.IsNullOrEmpty(teamId) ? "0" : teamId };
        // SetState hangs on the resolved promise, so a refusal leaves the state as it was.
        return Ask<TeamStateData>("JoinTeam", connectionHandler, TeamRequestType.JoinTeam, team).Then(teamStateModel.SetState);
    }

    /// <summary>The error's message is the last score that was known.</summary>
    public Promise<TeamData> GetTeamData(string teamId)
    {
        // A promise of its own, because a failure must carry another message than the one from
        // Ask: with 120 saved, the caller gets an IOException that says 120, or 0 when no score is
        // saved.
        var answer = new Promise<TeamData>();
        Ask<TeamData>("GetTeamData", notificationConnectionHandler, TeamRequestType.GetTeam, new() { id = teamId })
            .Then(team => NotifyTeamScoreIsUpdated(team.score))
            .Then(answer.Resolve)
            .OnError(_ => answer.Reject(new IOException(NVPlayerPrefs.GetValue(ScoreKey, 0)
            .ToString(CultureInfo.InvariantCulture))));
        return answer;
    }

    public Promise<int> UpdateTeamScore(int scoreToAdd)
    {
        if (!teamStateModel.PlayerHasATeam())
            return WithoutTeam<int>();
        var answer = new Promise<int>();
        // The answer holds the team's score, and that, not scoreToAdd, is saved, announced and
        // returned.
        Ask<TeamScore>("UpdateTeamScore", topTeamsConnectionHandler, TeamRequestType.UpdateScore, score: scoreToAdd)
            .Then(team => NotifyTeamScoreIsUpdated(team.score))
            .Then(team => answer.Resolve(team.score))
            .OnError(answer.Reject);
        return answer;
    }

    /// <summary>All teams begin anew once a day, everywhere at the same moment.</summary>
    public TimeSpan TimeUntilNextTeamScoreReset()
    {
        // In UTC, so the device's zone doesn't matter. With a reset at 00:00:00 and 18:30 gone, 0
        // - 18:30 + 24 h leaves 5:30; with a reset at 06:00:00 and 04:00 gone, no day is added and
        // 2 h are left. At the very moment of the reset the result is zero, not a day.
        var gone = serverTime.GetLocalTime().ToUniversalTime().TimeOfDay;
        // A setting that can't be read counts as midnight. It needs its colons, for a bare 6
        // parses as six days.
        var reset = TimeSpan.TryParse(_resetTime, CultureInfo.InvariantCulture, out var time) ? time : TimeSpan.Zero;
        return reset - gone + TimeSpan.FromDays(gone > reset ? 1 : 0);
    }

    /// <summary>Her team, in its own country.</summary>
    public TeamData CreateTeamData(string countryCode)
    {
        var team = new TeamData { id = teamStateModel.GetTeamId() };
        if (teamStateModel.GetTeamCountry() is { Length: > 0 } country)
            team.teamInfo.countryId = country;
        return team;
    }

    public void NotifyTeamScoreIsUpdated(int teamScore)
    {
        // Saved before the signal, so a listener that reads the stored score finds the new one.
        NVPlayerPrefs.SetValue(ScoreKey, teamScore);
        teamScoreUpdatedSignal.Dispatch(teamScore);
    }

    Promise<T> WithCountry<T>(Func<string, Promise<T>> ask)
    {
        // One promise stands for both steps: ask starts only when the country code is there, and a
        // failure of either step rejects it.
        var answer = new Promise<T>();
        regionalService.GetCountryCode().OnError(answer.Reject).Then(code =>
        {
            logger.Log(LogKind.Info, Tag, $"CountryCode :{code}");
            ask(code).Then(answer.Resolve).OnError(answer.Reject);
        });
        return answer;
    }

    static Promise<T> WithoutTeam<T>()
    {
        // Rejected rather than thrown, so the caller handles a missing team in the same place as a
        // refusal by the server.
        var refused = new Promise<T>();
        refused.Reject(new InvalidOperationException("Error : Attempted to update team score before a team was joined"));
        return refused;
    }

    Promise<T> Ask<T>(string what, TeamSyncConnectionHandler handler, TeamRequestType type, TeamData? teamData = null,
        int score = 0,
        string name = "", bool flag = false) where T : class
    {
        // Stays open for good if the game goes over to another player meanwhile, since SendRequest
        // then doesn't call back.
        var answer = new Promise<T>();
        routineRunner.StartCoroutine(handler.SendRequest(type, (result, response) =>
        {
            logger.Log(LogKind.Info, Tag, $"Handle{what}Response (result={result})\nresponse={response}");
            Settle(answer, result, response);
        }, score, teamData, name, flag));
        return answer;
    }

    static void Settle<T>(Promise<T> answer, RequestResult result, string response) where T : class
    {
        T read;
        try
        {
            // OkWithErrorInside fails here, too. The throw lets a refusal share the catch with
            // text that can't be read, and the response becomes the message.
            if (result != RequestResult.Ok)
                throw new IOException(response);
            read = (T)SavedJson.ReadForeign(response, typeof(T));
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            answer.Reject(error);
            return;
        }
        // Outside the try, so that an exception from someone who listens isn't taken for a failed
        // read and doesn't reject a promise already resolved.
        answer.Resolve(read);
    }

    /// <summary>
    /// Ask takes only classes, so the score needs this record around it.
    /// </summary>
    public sealed class TeamScore
    {
        public int score;
    }
}
