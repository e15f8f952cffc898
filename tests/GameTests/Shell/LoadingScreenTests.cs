/*
 * Drives the loading bar with the More button of a test scene, and checks its filling and how
 * often its end is announced.
 */
using SnowTown.Kit;
using SnowTown.Playing;

namespace GameTests.Shell;

public class LoadingScreenTests
{
    /// <summary>Full until somebody reports progress; then it follows, and says once that it has arrived.</summary>
    [Fact]
    public void TheBarFollowsWhatIsReported()
    {
        using var game = Player.Start(new() { Scene = "WaitingSheet" });
        game.Until("object More");
        var bar = SceneObject.Find("Bar")!.Transform.Find("Filling")!.Object.Get<Picture>()!;
        var finished = 0;
        LumoSignals.SceneLoadProgressFinish.Add(_ => finished++);
        Assert.Equal(1, bar.FillAmount);

        game.Tap("More");
        // The full bar drops at the first report, then climbs to 0.25 instead of jumping.
        Assert.InRange(bar.FillAmount, 0, 0.2f);
        game.Wait(2);
        Assert.Equal(0.25f, bar.FillAmount, 0.01f);
        // More reports than one, yet a single announcement.
        for (var i = 0; i < 5; i++)
            game.Tap("More");
        game.Wait(2);
        Assert.Equal(1, finished);
    }
}
