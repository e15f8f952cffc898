/*
 * Draws once, then steps the player 60 times and measures each step, so taking measures moves the
 * game on by 60 frames.
 */
using System.Diagnostics;

namespace SnowTown.Playing;

/// <summary>What the game costs now, taken over a second of game time.</summary>
public readonly record struct Measures(int Calls, int Triangles, long BytesPerStep, double MedianStep, double LongestStep)
{
    const int Steps = 60;

    public static Measures Take(Player player)
    {
        Graphics.Draw();
        var times = new double[Steps];
        // Read after the array of times is made and again before the sort, so neither counts as
        // the game's bytes.
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Steps; i++)
        {
            var start = Stopwatch.GetTimestamp();
            player.Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);
        // In the sorted 60 times, index 30 is the upper of the two middle ones and the last is the
        // longest.
        return new(Graphics.Calls, Graphics.Triangles, bytes / Steps, times[Steps / 2], times[^1]);
    }

    public override string ToString() =>
        $"{Calls} draw calls, {Triangles:N0} triangles, {BytesPerStep:N0} bytes a step, step {MedianStep:0.000} ms (longest {LongestStep:0.000})";
}
