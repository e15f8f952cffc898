using System.IO;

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
            using var elsewhere = OnlyGame.Begin(Directory.CreateDirectory(Path.Combine(Files.Saved, "other")).FullName, () => { });
            Assert.NotNull(elsewhere);
        }
        using var next = OnlyGame.Begin(Files.Saved, () => { });
        Assert.NotNull(next);
    }

    [Fact]
    public void AGameThatHangsNeverAnswersAndTheNextOneBeginsAtItsEnd()
    {
        using var end = new System.Threading.ManualResetEventSlim();
        var first = OnlyGame.Begin(Files.Saved, end.Wait)!;
        var next = System.Threading.Tasks.Task.Run(() => OnlyGame.Begin(Files.Saved, () => { }));
        Assert.False(next.Wait(TimeSpan.FromSeconds(0.5)));
        first.Dispose();
        Assert.True(next.Wait(TimeSpan.FromSeconds(5)));
        Assert.NotNull(next.Result);
        next.Result.Dispose();
        end.Set();
    }
}
