/*
 * Checks how the game tells the time: from the computer's clock, corrected by what a server last
 * said, and when a new day begins. Each test starts the engine at a fixed date through Start, and
 * a second Start on the same data folder stands for the next launch.
 */
using SnowTown.Backstage.Online;
using SnowTown.Kernel.Application;

namespace GameTests.Backstage.Online;

public sealed class ServerTimeTests : IDisposable
{
    static readonly DateTime Morning = new(2026, 3, 10, 8, 0, 0);

    /// <summary>
    /// Shared by the starts within one test, so a correction can outlive the first of them.
    /// </summary>
    readonly string _data = System.IO.Directory.CreateTempSubdirectory("snow-town-").FullName;

    public void Dispose()
    {
        // The engine has to stop before its data folder is deleted.
        Engine.Stop();
        System.IO.Directory.Delete(_data, recursive: true);
    }

    ServerTime Start(DateTime date)
    {
        Engine.Start(new() { IsScripted = true, Date = date, Data = _data });
        var time = new ServerTime { gamePausedSignal = new GamePausedSignal(), gameQuitSignal = new GameQuitSignal() };
        // Init comes after the signals are set.
        time.Init();
        return time;
    }

    [Fact]
    public void WithoutAServerItIsTheComputersClock()
    {
        Assert.Equal(Morning, Start(Morning).GetLocalTime());
        Assert.Equal(Morning.AddHours(1), Start(Morning.AddHours(1)).GetLocalTime());
    }

    [Fact]
    public void AServerSetsItRightAlsoForTheNextStart()
    {
        // The later message wins: 20 minutes behind gives 7:40. The difference is kept, so the
        // next start at 9:00 shows 8:40.
        var time = Start(Morning);
        time.Set(ServerTime.ToServerString(Morning.AddMinutes(-30)));
        time.Set(ServerTime.ToServerString(Morning.AddMinutes(-20)));
        Assert.Equal(Morning.AddMinutes(-20), time.GetLocalTime());
        Assert.Equal(Morning.AddMinutes(40), Start(Morning.AddHours(1)).GetLocalTime());
    }

    /// <summary>
    /// Counted from 6:00 on 10 March: 30 hours back is midnight on the 9th, not yet a new day at
    /// 6:00 but one at 7:00. 50 hours back is 4:00 on the 8th, new already at 6:00. 20 hours back
    /// is 10:00 on the 9th, and 9:00 the next morning is still the same day.
    /// </summary>
    [Theory]
    [InlineData(30, 6, false)]
    [InlineData(30, 7, true)]
    [InlineData(50, 6, true)]
    [InlineData(20, 9, false)]
    public void ANewDayBeginsInTheMorning(int hoursBeforeSix, int hourNow, bool isNew)
    {
        var time = Start(Morning.Date.AddHours(hourNow));
        Assert.Equal(isNew, time.IsNewDay(ServerTime.ToServerString(Morning.Date.AddHours(6 - hoursBeforeSix))));
    }
}
