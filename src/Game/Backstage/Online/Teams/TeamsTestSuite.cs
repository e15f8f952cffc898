/*
 * Lets a developer try the country and team questions by hand. Init registers two tests with the
 * suite; the public methods need an argument and are called directly. They use the injected
 * services, so joining a team here also sets the player's team state, and what comes back goes to
 * the log.
 */
using SnowTown.Backstage.Online.Countries;
using SnowTown.Foundation.Tasks;
using SnowTown.Presentation.TestSuites;

namespace SnowTown.Backstage.Online.Teams;

public sealed class TeamsTestSuite : TestSuite
{
    [Inject] public RegionalService regionalService { get; set; } = null!;
    [Inject] public ITeamSyncService teamSyncService { get; set; } = null!;
    [Inject] public TeamSyncConnectionHandler connectionHandler { get; set; } = null!;
    [Inject] public IRoutineRunner routineRunner { get; set; } = null!;

    [AfterInjection]
    public void Init()
    {
        AddTest(report => regionalService.GetCountryName(limitedLength: true)
            .Then(name => report(new(TestCaseResultCode.Success, $"Country name:{name}")))
            .OnError(error => report(new(TestCaseResultCode.Failure, error.ToString()))), "Get Country", "");
        AddTest(_ => teamSyncService.GetTeamsByName("I").Then(teams => teams.ForEach(Show)), "Get Teams by name", "");
    }

    // These need a team's id or name, so they have no button.
    public void TestJoinTeam(string teamId) => teamSyncService.JoinTeam(teamId).Then(Show);
    /// <summary>
    /// More than a look: the service also saves and announces the score that arrives.
    /// </summary>
    public void TestGetTeam(string teamId) => teamSyncService.GetTeamData(teamId).Then(Show);

    /// <summary>
    /// Goes to the handler itself, since ITeamSyncService has no method that adds a team. The
    /// response is logged whatever the result.
    /// </summary>
    public void TestAddTeam(string name) => routineRunner.StartCoroutine(connectionHandler.SendRequest(
        TeamSyncConnectionHandler.TeamRequestType.AddTeam, (_, response) =>
            Log.Info(response), teamData: new() { teamInfo = { name = name } }));

    static void Show(object record) => Log.Info(Data.SavedJson.Write(record));
}
