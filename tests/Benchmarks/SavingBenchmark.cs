/*
 * Times in one process what the saved game costs: preparing, opening twice, many saves in a row
 * and one write-back. The order matters, as the first opening also pays for what happens once in a
 * process. The second one stays open for the saves. One clock is restarted for each part and read
 * before its line is printed.
 */
using System.Diagnostics;
using SnowTown.Data;
using SnowTown.DataCrash;

namespace SnowTown.Benchmarks;

/// <summary>What saving costs while somebody plays. Goals: open below 50 ms, a save below 1 ms and never a frame long.</summary>
static class SavingBenchmark
{
    const int Saves = 20_000;

    public static void Run()
    {
        using var place = new Place();
        var clock = Stopwatch.StartNew();
        SavedJson.Prepare([]);
        Console.WriteLine($"prepare records on another thread while the window opens: {clock.Elapsed.TotalMilliseconds:0.0} ms");
        clock.Restart();
        // Closed at once, so that the next opening starts afresh on the same files.
        place.Open().Dispose();
        Console.WriteLine($"open the database and load its models, first time in this process: {clock.Elapsed.TotalMilliseconds:0.0} ms");
        clock.Restart();
        using var game = place.Open();
        Console.WriteLine($"open the database and load its models, later: {clock.Elapsed.TotalMilliseconds:0.0} ms");

        var record = new string('*', 2000);
        var times = new double[Saves];
        for (var i = 0; i < Saves; i++)
        {
            clock.Restart();
            game.Settings.SetLanguage(record);
            times[i] = clock.Elapsed.TotalMilliseconds;
        }
        // Sorted, the 99 % mark is index 19,800, with 199 longer saves after it.
        Array.Sort(times);
        Console.WriteLine($"save a record of 2 KB: median {times[Saves / 2]:0.000} ms, 99 % below {times[Saves * 99 / 100]:0.00} ms, longest {times[^1]:0.0} ms");

        clock.Restart();
        game.WriteBack();
        Console.WriteLine($"write back at a scene switch: {clock.Elapsed.TotalMilliseconds:0.0} ms");
    }
}
