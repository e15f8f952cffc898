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
}
