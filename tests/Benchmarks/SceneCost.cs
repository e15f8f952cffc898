using System.Diagnostics;
using System.IO;

namespace SnowTown.Benchmarks;

/// <summary>What a scene costs while it is played. Draw = handing the picture to the graphics card. Picture = from one finished
/// picture to the next, with the step between them: at most 16.7 for a smooth game. First = the first one, with all preparations.
/// Processor = what a picture costs on all cores together, which stays the same on a busy computer.</summary>
sealed record SceneCost(string Scene, double LoadMs, double FirstMs, double StepMs, double SlowStepMs, double DrawMs,
    double SlowDrawMs, double PictureMs, double SlowPictureMs,
    double ProcessorMs, long BytesPerStep, long BytesPerDraw, int Calls, int Triangles, double Megabytes)
{
    const int WarmUp = 120, Steps = 300, FirstPictures = 120, Draws = 40, Pictures = 100;

    public static SceneCost Measure(string scene, BenchmarkOptions options)
    {
        var clock = Stopwatch.StartNew();
        var (game, play) = BenchmarkScenes.Open(scene, options.InWindow);
        using var _ = game;
        if (!options.InWindow)
            Screen.Quality = options.Quality;
        var load = clock.Elapsed.TotalMilliseconds;

        Meter.Run(game, play, WarmUp);
        var steps = Meter.Run(game, play, Steps);
        var first = Meter.Run(game, play, 2, Show).Slowest;
        Meter.Run(game, play, FirstPictures, Show);
        var draws = Meter.Run(game, play, Draws, Graphics.Draw, onlyMeanwhile: true);
        var (calls, triangles) = (Graphics.Calls, Graphics.Triangles);
        var used = Environment.CpuUsage.TotalTime;
        var pictures = Meter.Run(game, play, Pictures, Show);
        var processor = (Environment.CpuUsage.TotalTime - used).TotalMilliseconds / Pictures;
        if (options.Pictures is { } folder)
            game.Picture(Path.Combine(folder, scene + ".png"));
        return new(scene, load, first, steps.Median, steps.Slow, draws.Median, draws.Slow, pictures.Mean, pictures.Slow,
            processor, steps.Bytes, draws.Bytes, calls, triangles,
            GC.GetTotalMemory(true) / 1e6);
    }

    /// <summary>A window waits by itself until its picture is finished.</summary>
    static void Show()
    {
        Graphics.Draw();
        if (!Window.IsOpen)
            Graphics.Finish();
    }
}
