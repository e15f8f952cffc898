/*
 * Checks that a promise, with or without a value, tells its listeners how it was settled and
 * settles only once.
 */
namespace InjectionTests;

public class PromiseTests
{
    [Fact]
    public void APromiseSettlesOnceAndAnswersLateListenersAtOnce()
    {
        var heard = new List<string>();
        var promise = new Promise<int>();
        promise.Then(value => heard.Add($"early {value}")).OnError(error => heard.Add(error.Message));

        promise.Resolve(3);
        // Already settled with 3, the promise ignores the 4 and the late error, and a listener
        // added afterwards hears 3 straight away.
        promise.Resolve(4);
        promise.Reject(new InvalidOperationException("late"));
        promise.Then(value => heard.Add($"late {value}"));

        Assert.Equal(["early 3", "late 3"], heard);
    }

    [Fact]
    public void AFailureReachesItsHandlers()
    {
        var heard = new List<string>();
        var promise = new Promise();
        promise.Then(() => heard.Add("done")).OnError(error => heard.Add(error.Message));

        promise.Reject(new InvalidOperationException("no answer"));

        Assert.Equal(["no answer"], heard);
    }
}
