/*
 * Logs events in a running game and reads the log file back from the folder of saved files, to
 * check the form of its lines and its size.
 */
using System.IO;
using SnowTown.Playing;
using SnowTown.Publishing.Analytics;
using SnowTown.Publishing.Local;

namespace GameTests.Publishing;

public class EventLogTests
{
    static string[] Lines() => File.ReadAllLines(Path.Combine(Files.Saved, EventLog.FileName));

    [Fact]
    public void EventsAndMarksBecomeLines()
    {
        using var game = Player.Start();
        game.Until("scene CoverPage");
        game.Expect("no event Hat_Chosen");
        LumoFlurry.LogEvent("Hat_Chosen", "id", "blue \"one\"");
        game.Expect("event Hat_Chosen");
        Assert.Contains(Lines(), line => line.Contains("\"mark\"") && line.Contains("CoverPage"));
        Assert.Contains("\"event\",\"name\":\"Hat_Chosen\"", Lines()[^1]);
        Assert.Contains("""{"id":"blue \"one\""}""", Lines()[^1]);
        // The line also counts where the event went: 1 target for LogEvent, 4 for
        // LogEventDeltaDNA.
        Assert.Contains("\"targets\":1", Lines()[^1]);
        LumoFlurry.LogEventDeltaDNA("Hat_Lost");
        Assert.Contains("\"targets\":4", Lines()[^1]);
    }

    [Fact]
    public void TheFileNeverGrowsWithoutLimit()
    {
        using var game = Player.Start();
        game.Until("scene CoverPage");
        // This writes at least 5,000,000 bytes, more than the limit of 3 << 20 = 3,145,728, so old
        // lines must be dropped. The pattern counts all files whose names begin with "events".
        for (var i = 0; i < 5000; i++)
            LumoFlurry.LogEvent("Long", "text", new string('x', 1000));
        Assert.True(Directory.GetFiles(Files.Saved, "events*").Sum(file => new FileInfo(file).Length) < 3 << 20);
    }
}
