/*
 * Checks that one game at a time holds a folder: a second Begin calls the holder's callback and
 * gets null, another folder is free, and disposing the holder makes room for the next.
 */
using System.IO;
using System.Threading.Tasks;

public class OnlyGameTests : EngineTest
{
    [Fact]
    public void ASecondGameCallsTheFirstAndAThirdMayFollowIt()
    {
        using var called = new System.Threading.ManualResetEventSlim();
        using (var first = OnlyGame.Begin(Files.Saved, called.Set))
        {
            Assert.NotNull(first);
            Assert.Null(OnlyGame.Begin(Files.Saved, () => { }));
            Assert.True(called.IsSet);
            using var elsewhere = OnlyGame.Begin(Directory.CreateDirectory(Path.Combine(Files.Saved, "other")).FullName,
                () => { });
            Assert.NotNull(elsewhere);
        }
        using var next = OnlyGame.Begin(Files.Saved, () => { });
        Assert.NotNull(next);
    }

    [Fact]
    public async Task AGameThatHangsNeverAnswersAndTheNextOneBeginsAtItsEnd()
    {
        using var end = new System.Threading.ManualResetEventSlim();
        // The callback blocks on the event, so this holder never answers. The second Begin must
        // keep waiting, here beyond 500 ms, and succeed once the holder is disposed.
        var first = OnlyGame.Begin(Files.Saved, end.Wait)!;
        var next = Task.Run(() => OnlyGame.Begin(Files.Saved, () => { }));
        Assert.NotSame(next, await Task.WhenAny(next, Task.Delay(500)));
        first.Dispose();
        using var second = await next.WaitAsync(TimeSpan.FromSeconds(10));
        Assert.NotNull(second);
        // Frees the callback, which may still be waiting on its thread.
        end.Set();
    }
}
