/*
 * Checks what the game keeps from one start to the next: the general record, the player's own
 * game, the minutes played and timers that are saved as text. The tests write through the models,
 * then restart the game or start another at a chosen date, and read again. Models are fetched anew
 * at each use, so after a restart they aren't those from before.
 */
using System.Globalization;
using SnowTown.Data;
using SnowTown.Kernel.Contexts;
using SnowTown.Kit;
using SnowTown.Kit.Records;
using SnowTown.Playing;
using SnowTown.Records;

namespace GameTests.Kit;

public class RecordTests
{
    static LumoGlobalRecordModel Record => LumoRoot.GetInstance<LumoGlobalRecordModel>()!;

    [Fact]
    public void WhatTheGameNotesAboutAPlayerIsThereNextTime()
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        Assert.Equal(1, Record.SessionNumber);
        Record.SetData("hats", 3);
        // The quotes have to survive the saving too.
        Record.SetData("name", "Mia \"the fast\"");
        Record.SetData("speed", 0.5f);
        // Replaces the 3 from before, so 4 is expected after the restart.
        Record.SetData("hats", 4);
        Record.FirstTimeFlowOver = true;

        game.Restart();
        game.Until("scene CoverPage");
        Assert.Equal(2, Record.SessionNumber);
        Assert.Equal((4, "Mia \"the fast\"", 0.5f), (Record.GetInt("hats"), Record.GetString("name"), Record.GetFloat("speed")));
        // A key that was never set reads as 0 or as empty text, and only HasKey tells that it is
        // missing.
        Assert.Equal((0, "", false), (Record.GetInt("shoes"), Record.GetString("shoes"), Record.HasKey("shoes")));
        Assert.True(Record.FirstTimeFlowOver);
    }

    [Fact]
    public void HerGameRemembersWhenItBeganAndWhatSheHasSeen()
    {
        static GameRecordStateModel Game() => LumoRoot.GetInstance<GameRecordStateModel>()!;
        // The fixed start makes the expected day known; after the restart the same moment must
        // come back, not a new one.
        using var game = Player.Start(new() { Scene = "CoverPage", Date = new(2026, 1, 5, 12, 0, 0) });
        var began = Game().nextDailyTime;
        Assert.Equal(new(2026, 1, 5), began.Date);
        Game().HomeGiftOpened = 2;
        Game().SetFinishedPhotoGestureTips("wave");
        Game().SetFinishedPhotoGestureTips("jump");

        game.Restart();
        game.Until("scene CoverPage");
        // Each tip is added with a semicolon before it, so the text begins with one.
        Assert.Equal((began, 2, ";wave;jump"),
            (Game().nextDailyTime, Game().HomeGiftOpened, Game().GetFinishedPhotoGestureTips()));
    }

    [Fact]
    public void OnlyPlayedMinutesCount()
    {
        using var game = Player.Start(new() { Scene = "CoverPage" });
        LumoMainController.Instance!.PauseGame();
        // Seventy seconds on pause add nothing, and seventy seconds of play make one whole minute.
        game.Wait(70);
        Assert.Equal(0, Record.GameDuration);
        LumoMainController.Instance!.ResumeGame();
        game.Wait(70);
        Assert.Equal(1, Record.GameDuration);
    }

    [Fact]
    public void ATimerRunsOnWhileTheGameIsClosed()
    {
        using var game = Player.Start(new() { Date = new(2026, 1, 5, 12, 0, 0) });
        var timer = new LumoTimerData(TimeSpan.FromSeconds(10), "A present!");
        Assert.True(timer.IsTargetReached);   // nothing to wait for
        timer.StartTimer();
        // Written once and read twice. The text can't change in between, so only the clock makes
        // the difference: after 5 of the 10 seconds the timer isn't due, after 10 it is.
        var saved = SavedJson.Write(timer);
        game.Wait(5);
        Assert.False(SavedJson.Read<LumoTimerData>(saved).IsTargetReached);
        game.Wait(5);
        timer = SavedJson.Read<LumoTimerData>(saved);
        Assert.True(timer.IsTargetReached);
        timer.ChangeInterval(TimeSpan.FromSeconds(20), true);
        // No more than 10 of the new 20 seconds have gone by, so the timer waits again.
        Assert.False(timer.IsTargetReached);
    }

    /// <summary>
    /// The timer starts on 2026-12-31 at noon and runs for a day. Opened a year earlier it counts
    /// as reached; ten hours earlier it goes on waiting; 36 hours later it is simply due.
    /// </summary>
    [Theory]
    [InlineData("2025-12-31", true)]          // the computer's year was wrong, and was set right
    [InlineData("2026-12-31 02:00", false)]   // a journey, or the end of summer time
    [InlineData("2027-01-02", true)]
    public void AClockSetBackNeverMakesATimerWaitForMonths(string opened, bool reached)
    {
        string saved;
        // The first game has to be closed before the second one starts with another date.
        using (Player.Start(new() { Date = new(2026, 12, 31, 12, 0, 0) }))
        {
            var timer = new LumoTimerData(TimeSpan.FromDays(1), "A present!");
            timer.StartTimer();
            saved = SavedJson.Write(timer);
        }
        using var game = Player.Start(new() { Date = DateTime.Parse(opened, CultureInfo.InvariantCulture) });
        Assert.Equal(reached, SavedJson.Read<LumoTimerData>(saved).IsTargetReached);
    }
}
