/*
 * Offers three cases to the test screens, each of which calls the social service and leaves the
 * verdict to whoever is watching. SetUp adds them once injection has filled in the service and the
 * network check.
 */
using SnowTown.Presentation.TestSuites;
using SnowTown.Publishing.Device;
using SnowTown.Publishing.Services;

namespace SnowTown.Backstage.Online.Social;

/// <summary>Sign-in, scores and achievements: somebody has to look whether they show.</summary>
public sealed class SocialTestSuite : TestSuite
{
    [Inject] public ISocialService socialService { get; set; } = null!;
    [Inject] public NetworkCheck networkCheck { get; set; } = null!;

    [AfterInjection]
    public void SetUp()
    {
        Add("Connect to Game Center", socialService.Init, "Expecting user to see native UI notifying of connection");
        Add("Show Leaderboard", socialService.ShowLeaderboard, "Expecting user to see native UI popup");
        Add("Show Achievements", socialService.ShowAchievements, "Expecting user to see native UI popup");
    }

    /// <summary>
    /// The connection is checked when the case is added, not when it is run.
    /// </summary>
    void Add(string description, Action deed, string expected) => AddTest(report =>
    {
        deed();
        // Native windows can't be seen from here, so the result is inconclusive and tells what to
        // look for.
        report(new(TestCaseResultCode.Inconclusive, expected));
    }, description, "", networkCheck.HasInternetConnection(), "No network connection");
}
