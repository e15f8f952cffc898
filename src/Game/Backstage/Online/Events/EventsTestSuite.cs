/*
 * Offers the event features as test cases that can be run by hand against the real service. Init
 * registers each case with the preconditions it needs, such as a network or an open event. A case
 * calls EventSystemService and passes the outcome to its report callback, for server questions
 * once the promise settles. The cases change real state: they can rename the player, join an event
 * and store a score.
 */
using SnowTown.Backstage.Online.Social;
using SnowTown.Foundation.Extensions;
using SnowTown.Presentation.TestSuites;
using SnowTown.Publishing.Device;

namespace SnowTown.Backstage.Online.Events;

public sealed class EventsTestSuite : TestSuite
{
    /// <summary>
    /// Passed on as the whole new score, not added to the old one: 4 becomes 10, but a saved 25
    /// stays.
    /// </summary>
    const int ScoreToAdd = 10;

    [Inject] public EventSystemService eventSystemService { get; set; } = null!;
    [Inject] public SocialStateModel socialStateModel { get; set; } = null!;
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;

    /// <summary>
    /// Looked up anew at each use, so the case gets the event that is open when it runs. An empty
    /// list would throw here, which is why its users carry the matching precondition.
    /// </summary>
    string FirstAvailable => eventSystemService.GetAvailableEvents()[0].id;
    string FirstCurrent => eventSystemService.GetCurrentEvents()[0].id;

    [AfterInjection]
    public void Init()
    {
        // The checks are handed over as methods, not as results, so they can be asked again later.
        var network = TestPrecondition.Create(networkCheck.HasInternetConnection, "No Network Connection");
        var available = TestPrecondition.Create(eventSystemService.HaveAvailableEvents, "No Available Events");
        var current = TestPrecondition.Create(eventSystemService.HaveCurrentEvents, "No Current Events");
        var named = TestPrecondition.Create(HasName, "Cannot register to an event without a defined player name");

        if (HasName())
            AddTest(SetPlayerName, "Set Player Name", "");
        AddTest(RegisterToEvent, "Register to Event", "", [network, available, named]);
        AddTest(report => Show(eventSystemService.GetTopLeaderboard(FirstCurrent), "Got Top leaderboard:", report),
            "Get top leaderboard", "", [network, current]);
        AddTest(report => Show(eventSystemService.GetRankAndNeighbours(FirstCurrent), "Got Neighbors leaderboard:", report),
            "Get neighbors leaderboard", "", [network, current]);
        AddTest(_ => eventSystemService.UpdateEventScore(FirstCurrent, ScoreToAdd), "Update Event Score", "", [network, current]);
    }

    bool HasName() => !string.IsNullOrEmpty(socialStateModel.GetPlayerName());

    void SetPlayerName(Action<TestCaseResult> report)
    {
        // The upper bound is left out, so the number has three digits, from 100 to 999.
        var name = $"TestUser{Chance.Shared.Next(100, 1000)}";
        socialStateModel.SetPlayerName(name);
        report(new(TestCaseResultCode.Success, $"Set player name: {name}"));
    }

    void RegisterToEvent(Action<TestCaseResult> report) => eventSystemService.RegisterToEvent(FirstAvailable)
        .Then(joined => report(new(TestCaseResultCode.Success, joined.ToLogString())))
        .OnError(error => report(new(TestCaseResultCode.Failure, error.Message)));

    /// <summary>
    /// The two rankings fail differently: a server error reaches OnError for GetRankAndNeighbours,
    /// but for GetTopLeaderboard it arrives in Then, with rank -1.
    /// </summary>
    static void Show(Promise<EventLeaderboardData> ranking, string title, Action<TestCaseResult> report) => ranking
        .Then(found => report(new(TestCaseResultCode.Success,
            $"{title}\nPlayer Rank::{found.rank}\nLeaderboard data::{found.leaderboardData.ArrayString()}")))
        .OnError(error => report(new(TestCaseResultCode.Failure, error.Message)));
}
