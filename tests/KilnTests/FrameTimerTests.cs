/// <summary>
/// Checks how many game steps FrameTimer.Take gives for the time since the last picture, when that
/// time is steady, trembles or stalls.
/// </summary>
public class FrameTimerTests
{
    [Theory]
    [InlineData(60)]
    [InlineData(59.94)]
    [InlineData(61.5)]
    public void ATremblingMeasureStillGivesOneStepAPicture(double refreshes)
    {
        var timer = new FrameTimer { Refreshes = refreshes };
        var chance = new Chance(3);
        for (var i = 0; i < 600; i++)
            Assert.Equal(1, timer.Take(1 / refreshes + (i % 2 == 0 ? 0.0005 : -0.0005) * chance.Next(0f, 1f)));
    }

    [Theory]
    [InlineData(75)]
    [InlineData(144)]
    [InlineData(30)]
    public void OnOtherScreensTheGameKeepsItsPace(double refreshes)
    {
        var timer = new FrameTimer { Refreshes = refreshes };
        var steps = 0;
        // Ten seconds of pictures must give about 600 steps, 60 a second, at 30 refreshes as at
        // 144.
        for (var i = 0; i < refreshes * 10; i++)
            steps += timer.Take(1 / refreshes);
        Assert.InRange(steps, 599, 601);
    }

    [Fact]
    public void AfterAStallTheGameDoesNotRunAfterItself()
    {
        var timer = new FrameTimer();
        // Three seconds would be 180 steps; only 20 are made and the rest is dropped, as the next
        // call shows.
        Assert.Equal(20, timer.Take(3));
        Assert.Equal(1, timer.Take(1 / 60.0));
    }
}
