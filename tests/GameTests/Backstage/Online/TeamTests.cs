/*
 * Drives the team service of a running game against a GameServer and compares its answers, its
 * errors and the exact requests that reached the server. The server has to start first, since the
 * player is started against it, and they are taken down the other way round. Tests fetch services
 * through Get and fetch them again after a restart instead of keeping the old ones. One test needs
 * no server answer and only reads medals from a hand-made team.
 */
using System.Threading.Tasks;
using SnowTown.Backstage.Online;
using SnowTown.Backstage.Online.Social;
using SnowTown.Backstage.Online.Teams;
using SnowTown.Data.Elements;
using SnowTown.Playing;
using SnowTown.Serving;
using static GameTests.Backstage.Online.OnlineGame;

namespace GameTests.Backstage.Online;

public sealed class TeamTests : IAsyncLifetime
{
    GameServer _server = null!;
    Player _game = null!;

    public async Task InitializeAsync()
    {
        _server = await GameServer.Start();
        _game = Play(_server);
    }

    public async Task DisposeAsync()
    {
        _game.Dispose();
        await _server.DisposeAsync();
    }

    /// <summary>
    /// Computed anew at every read, so it shows what has arrived up to that moment. Requests
    /// outside /teams are filtered out, otherwise the exact comparisons would depend on whatever
    /// else the game asks for.
    /// </summary>
    string[] Asked => [.. _server.Requests.Where(request => request.Path.StartsWith("/teams"))
        .Select(request => $"{request.Method} {request.Path}{request.Query}")];

    [Fact]
    public void SheJoinsATeamAndPlaysForIt()
    {
        var (teams, own) = (Get<ITeamSyncService>(), Get<TeamStateModel>());
        // Without a team both calls fail before anything is sent, which is why Asked is still
        // empty afterwards.
        Assert.StartsWith("Error : Attempted", _game.Await(teams.UpdateTeamScore(5)).Error);
        Assert.StartsWith("Error : Attempted", _game.Await(teams.RefreshTopIds()).Error);
        Assert.Empty(Asked);

        // The ë and the space are there to test escaping: the request below carries them as %C3%AB
        // and +.
        Get<SocialStateModel>().SetPlayerName("Zoë S");
        Assert.Equal(["Ice Bears", "Igloo Penguins"],
            _game.Await(teams.GetTeamsByName("I")).Value!.Select(team => team.teamInfo.name));
        Assert.Equal("Zoë S", _game.Await(teams.JoinTeam("2")).Value!.playerName);
        // The answers add up, 5 and then 5 + 7 = 12, while each request carries only the newly won
        // points.
        Assert.Equal(5, _game.Await(teams.UpdateTeamScore(5)).Value);
        Assert.Equal(12, _game.Await(teams.UpdateTeamScore(7)).Value);
        Assert.Equal(["2", "1", "3"], _game.Await(teams.GetTopTeams(calcRankChanges: true)).Value!.Select(team => team.id));
        Assert.Equal(12, Assert.Single(_game.Await(teams.GetTeamTopPlayers()).Value!).score);
        Assert.Equal(["2", "1"], _game.Await(teams.RefreshTopIds()).Value!.topTeams);
        Assert.Equal(2, _game.Await(teams.GetTeamData("2")).Value!.GetMedals(TeamMedalType.gold));
        Assert.Equal("12", _game.Await(teams.GetTeamData("99")).Error);   // the last score that was known
        // Failed joins are sent too and so appear in the list below, the empty id as team 0.
        Assert.NotNull(_game.Await(teams.JoinTeam("")).Error);
        _server.Make(Trouble.Empty);
        Assert.NotNull(_game.Await(teams.JoinTeam("1")).Error);
        Assert.Equal(
        [
            "GET /teams?query=I", "POST /teams/2/players?playerName=Zo%C3%AB+S&playerImage=", "POST /teams/2/score?score=5",
            "POST /teams/2/score?score=7", "GET /teams/leaderboard?rankChange=True", "GET /teams/2/leaderboard",
            "GET /teams/2/top?country=DE", "GET /teams/2", "GET /teams/99",
            "POST /teams/0/players?playerName=Zo%C3%AB+S&playerImage=",
            "POST /teams/1/players?playerName=Zo%C3%AB+S&playerImage=",
        ], Asked);

        var suite = new TeamsTestSuite();
        Get<Injector>().Inject(suite);
        suite.TestAddTeam("Inuit Foxes");
        // Nothing is awaited from the suite, so request number 12, after the eleven listed above,
        // tells that the new team has arrived.
        _game.Until(() => Asked.Length == 12);
        Assert.Contains("Inuit Foxes", _game.Await(teams.GetTeamsByName("I")).Value!.Select(team => team.teamInfo.name));

        _game.Restart();
        _game.Until("scene CoverPage", seconds: 20);
        // Team 2 is still hers after the restart, so the two failed joins didn't replace it.
        Assert.Equal("Igloo Penguins", Get<TeamStateModel>().GetTeamName());
        Assert.Empty(_game.Journal.Errors);
    }

    /// <summary>
    /// With a reset at 6:00, 5:00 leaves 1 hour, 7:00 leaves 23 and 6:00 leaves 0. A time that
    /// can't be read counts as midnight: 6 + 18 = 24.
    /// </summary>
    [Theory]
    [InlineData("06:00:00", 5, 1)]
    [InlineData("06:00:00", 7, 23)]
    [InlineData("06:00:00", 6, 0)]
    [InlineData("nonsense", 6, 18)]
    public void AllTeamsBeginAnewAtOneMoment(string resetTime, int hour, int hoursLeft)
    {
        _server.Design("general_parameter_config", $$"""{"id":"TeamsResetTime","type":"string","value":"{{resetTime}}"}""");
        _game.Restart();
        _game.Until("scene CoverPage", seconds: 20);
        var (teams, time) = (Get<ITeamSyncService>(), Get<ServerTime>());
        // Shifts the clock by the gap between the wanted hour and the present UTC time of day. At
        // 14:30 UTC, hour 5 adds -9.5 hours.
        time.SkipTimeForDebug += TimeSpan.FromHours(hour) - time.GetLocalTime().ToUniversalTime().TimeOfDay;
        Assert.Equal(hoursLeft, teams.TimeUntilNextTeamScoreReset().TotalHours, 0.01);
    }

    [Fact]
    public void MedalsThatAreNoNumbersAreNone()
    {
        // Gold has a value that can't be parsed and silver has no property at all; both count as
        // 0.
        var team = new TeamData("1", new(), 0, 0, 0, [new() { id = "gold", type = PropertyType.String, value = "many" }]);
        Assert.Equal((0, 0), (team.GetMedals(TeamMedalType.gold), team.GetMedals(TeamMedalType.silver)));
    }
}
