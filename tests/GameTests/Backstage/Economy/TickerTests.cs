/*
 * Drives countdown timers through a started game, which hands out both the timer service and the
 * signal of ended timers. The constructor hooks a list to that signal; the game is already running
 * by then, as field initialisers go before the constructor's body. Dispose ends the game after
 * each case.
 */
using SnowTown.Backstage.Economy.Timers;
using SnowTown.Kernel.Contexts;
using SnowTown.Playing;

namespace GameTests.Backstage.Economy;

public sealed class TickerTests : IDisposable
{
    readonly Player _game = Player.Start(new() { Scene = "CoverPage" });
    readonly List<string> _ended = [];

    public TickerTests() => LumoRoot.GetInstance<TimerLoopCompleteSignal>()!.Add(_ended.Add);

    static TickerService Ticker => LumoRoot.GetInstance<TickerService>()!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ACountdownEndsOnceAndALoopAgainAndAgain()
    {
        Ticker.StartTimer(65, "cocoa", looping: false);
        Ticker.StartTimer(3, "bell", looping: true);
        Assert.Equal("1:05", Ticker.TimerCounter("cocoa"));
        _game.Wait(10.5f);
        // 54.5 of the 65 seconds remain, and both texts say 55: a begun second counts as a whole
        // one.
        Assert.Equal(("0:55", "55"), (Ticker.TimerCounter("cocoa"), Ticker.TimerCounterInSeconds("cocoa")));
        Assert.Equal(["bell", "bell", "bell"], _ended);
        Ticker.StopTimer("bell");
        _game.Wait(60);
        Assert.Equal("cocoa", _ended[^1]);
        // Three bells and one cocoa: the stopped loop adds nothing in the last minute.
        Assert.Equal(4, _ended.Count);
        Assert.False(Ticker.IsTimerRunning("any"));
    }

    [Theory]
    [InlineData("rewardTimer", " ", " ")]
    [InlineData("energyTimer", "Full", "Full")]
    [InlineData("cocoa", "00:00", "0")]
    public void WhatDoesntRunHasATextToo(string id, string counter, string seconds) =>
        Assert.Equal((counter, seconds), (Ticker.TimerCounter(id), Ticker.TimerCounterInSeconds(id)));

    [Theory]
    [InlineData(90, "90:00")]
    [InlineData(25 * 60, "1D left")]
    [InlineData(48 * 60, "2D left")]
    public void LongTimesCountInDays(int minutes, string text)
    {
        Ticker.StartTimer(minutes * 60, "winter", looping: false);
        // 25 hours are cut down to 1 day; 90 minutes stay minutes and seconds.
        Assert.Equal(text, Ticker.TimeInDays("winter"));
    }
}
