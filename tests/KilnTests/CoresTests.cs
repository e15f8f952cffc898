/*
 * Checks that Cores.Share runs each part exactly once and passes a part's exception to the caller.
 */
using System.Threading;

public class CoresTests
{
    [Fact]
    public void EveryPartIsDoneOnceAndAFaultIsTold()
    {
        var done = new int[1000];
        Cores.Share(done.Length, i => Interlocked.Increment(ref done[i]));
        Assert.All(done, times => Assert.Equal(1, times));

        var fault = Assert.Throws<InvalidOperationException>(() => Cores.Share(done.Length, i =>
        {
            done[i]++;
            if (i == 7)
                throw new InvalidOperationException("the seventh");
        }));
        Assert.Equal("the seventh", fault.Message);
        // The fault in part 7 kept no other part from running: every count went from 1 to 2.
        Assert.All(done, times => Assert.Equal(2, times));
    }
}
