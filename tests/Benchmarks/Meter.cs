using System.Diagnostics;
using SnowTown.Playing;

namespace SnowTown.Benchmarks;

/// <summary>Times and memory of steps that a game takes one after the other; milliseconds.</summary>
readonly record struct Meter(double Mean, double Median, double Slow, double Slowest, long Bytes)
{
    /// <param name="game">Is played meanwhile.</param>
    /// <param name="play">Takes a step or a few.</param>
    /// <param name="count">Of steps.</param>
    /// <param name="meanwhile">Happens before each step.</param>
    /// <param name="onlyMeanwhile">Measures this alone, without the steps.</param>
    public static Meter Run(Player game, Action play, int count, Action? meanwhile = null, bool onlyMeanwhile = false)
    {
        var times = new List<double>(count + 1);
        var (last, bytesBefore, bytes) = (Stopwatch.GetTimestamp(), 0L, 0L);
        game.Stepping += Take;
        while (times.Count <= count)
            play();
        game.Stepping -= Take;
        times.RemoveAt(0);   // the way to the first step
        var mean = times.Average();
        times.Sort();
        return new(mean, times[times.Count / 2], times[times.Count * 99 / 100], times[^1], bytes / times.Count);

        void Take()
        {
            if (times.Count > count)
                return;
            if (onlyMeanwhile)
                (last, bytesBefore) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            meanwhile?.Invoke();
            var now = Stopwatch.GetTimestamp();
            times.Add(Stopwatch.GetElapsedTime(last, now).TotalMilliseconds);
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            bytes += times.Count == 1 ? 0 : allocated - bytesBefore;
            (last, bytesBefore) = (now, allocated);
        }
    }
}
