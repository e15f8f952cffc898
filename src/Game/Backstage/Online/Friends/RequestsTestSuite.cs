/*
 * Registers two tests with fixed outcomes, one success and one failure, which send no request.
 */
using SnowTown.Presentation.TestSuites;

namespace SnowTown.Backstage.Online.Friends;

/// <summary>Shows what a result looks like.</summary>
public sealed class RequestsTestSuite : TestSuite
{
    [AfterInjection]
    public void Init()
    {
        AddTest(TestSendRequest, "", "", isPreconditionMet: true, "");
        AddTest(TestFailingRequest, "", "", isPreconditionMet: true, "");
    }

    static void TestSendRequest(Action<TestCaseResult> report)
    {
        Log.Info("Dummy test");
        report(new(TestCaseResultCode.Success, "Success!"));
    }

    static void TestFailingRequest(Action<TestCaseResult> report)
    {
        Log.Info("Dummy failing test");
        // Reports failure at every run, so a failed result here says nothing about the state of
        // requests.
        report(new(TestCaseResultCode.Failure, "Failed"));
    }
}
