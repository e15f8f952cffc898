/// <summary>
/// Corrects the clock by eight hours and checks that the date jumps, RealNow stays, and a
/// difference of 0.3 seconds is ignored.
/// </summary>
public class ClockTests : EngineTest
{
    [Fact]
    public void AfterTheComputerSleptTheDateIsRightAndNoGameTimeHasPassed()
    {
        var (date, seconds) = (Clock.Date, Clock.RealNow);
        Clock.Correct(date.AddHours(8));
        Assert.Equal(date.AddHours(8), Clock.Date);
        Assert.Equal(seconds, Clock.RealNow);

        Clock.Correct(date.AddHours(8).AddSeconds(0.3));
        Assert.Equal(date.AddHours(8), Clock.Date);   // it doesn't tremble
    }
}
