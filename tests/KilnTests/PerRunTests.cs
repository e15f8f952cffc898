using System.Threading;

public class PerRunTests : EngineTest
{
    /// <summary>Milliseconds; enough for a second thread to come away with something that isn't there yet.</summary>
    const int Patience = 100;

    [Fact]
    public void ThreadsThatAskAtOnceGetTheSameValue()
    {
        PerRun<object>? state = null;
        object? seen = null;
        var other = new Thread(() => seen = state!.Value);
        state = new(() =>
        {
            other.Start();
            other.Join(Patience);
            return new object();
        });

        var mine = state.Value;
        other.Join();

        Assert.NotNull(seen);
        Assert.Same(mine, seen);
    }
}
