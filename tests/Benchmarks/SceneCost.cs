using System.Diagnostics;
using System.IO;

namespace SnowTown.Benchmarks;

/// <summary>What a scene costs in its steady state. Draw = handing the picture to the graphics card; picture = until it is finished,
/// first = the same for the first one, with all preparations. Processor = what a picture costs on all cores together: without a
/// graphics card that counts, and it stays the same on a busy computer.</summary>
sealed record SceneCost(string Scene, double LoadMs, double FirstMs, double StepMs, double SlowStepMs, double DrawMs, double SlowDrawMs, double PictureMs, double ProcessorMs,
    long BytesPerStep, long BytesPerDraw, int Calls, int Triangles, double Megabytes)
{
    const int WarmUp = 120, Steps = 600, Pictures = 40;

    public static SceneCost Measure(string scene, BenchmarkOptions options)
    {
        var clock = Stopwatch.StartNew();
        using var game = BenchmarkScenes.Open(scene);
        Screen.Quality = options.Quality;
        var load = clock.Elapsed.TotalMilliseconds;

        for (var i = 0; i < WarmUp; i++)
            game.Step();
        var (step, slowStep, stepBytes) = Time(Steps, () => game.Step());
        var first = Time(1, DrawAll).Median;
        for (var i = 0; i < 3; i++)
            Graphics.Draw();
        var (draw, slowDraw, drawBytes) = Time(Pictures, Graphics.Draw);
        var (calls, triangles) = (Graphics.Calls, Graphics.Triangles);
        var used = Environment.CpuUsage.TotalTime;
        var (picture, _, _) = Time(Pictures / 4, DrawAll);
        var processor = (Environment.CpuUsage.TotalTime - used).TotalMilliseconds / (Pictures / 4);
        if (options.Pictures is { } pictures)
            game.Picture(Path.Combine(pictures, scene + ".png"));
        return new(scene, load, first, step, slowStep, draw, slowDraw, picture, processor, stepBytes, drawBytes, calls, triangles, GC.GetTotalMemory(true) / 1e6);
    }

    static void DrawAll()
    {
        Graphics.Draw();
        Graphics.Finish();
    }

    static (double Median, double Slow, long Bytes) Time(int count, Action action)
    {
        var times = new double[count];
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < count; i++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);
        return (times[count / 2], times[count * 99 / 100], bytes / count);
    }
}
