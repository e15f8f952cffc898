/*
 * Measures how long a picture takes when each of sixty labels has a new text. Each style gets a
 * game of its own, in which Write lays out the labels and Count changes, steps and draws them.
 * Count first runs uncounted to warm up, then its times are sorted for the median.
 */
using System.Diagnostics;
using SnowTown.Look;
using SnowTown.Playing;

namespace SnowTown.Benchmarks;

/// <summary>What it costs when many texts change at once, like points that are counted up. Goal: below 2 ms for sixty.</summary>
static class TextBenchmark
{
    const int Texts = 60, WarmUp = 200, Pictures = 100;

    static readonly (string Name, TextStyle Style)[] Styles =
        [("plain", Ui.Body), ("edged", Ui.OnColor(Palette.Blue)), ("title", Ui.Title)];

    public static void Run()
    {
        foreach (var (name, style) in Styles)
        {
            using var game = Player.Start(new() { Scene = "Workbench", Width = 1280, Height = 720 });
            game.Until(() => Scenes.Current == "Workbench", seconds: 30);
            var labels = Write(style);
            for (var i = 0; i < WarmUp; i++)
                Count(game, labels);
            // Processor time covers the whole of Count on all threads, with the step, while the
            // median is of drawing alone.
            var used = Environment.CpuUsage.TotalTime;
            // Order runs all the counts here and now, before the processor time is read again.
            double[] times = [.. Enumerable.Range(0, Pictures).Select(_ => Count(game, labels)).Order()];
            var processor = (Environment.CpuUsage.TotalTime - used).TotalMilliseconds / Pictures;
            Console.WriteLine($"draw {Texts} changed texts, {name}: median {times[Pictures / 2]:0.0} ms, {processor:0.0} ms on all cores together");
        }
    }

    static double Count(Player game, Label[] labels)
    {
        // Needs whole numbers as texts: 1000 becomes 1007, then 1014.
        foreach (var label in labels)
            label.Text = $"{int.Parse(label.Text) + 7}";
        game.Step();
        var start = Stopwatch.GetTimestamp();
        Graphics.Draw();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// Six columns and ten rows around the origin, from (-500, -315) to (500, 315). Labels of 190
    /// by 60 at distances of 200 and 70 don't overlap.
    /// </summary>
    static Label[] Write(TextStyle style)
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>().Object;
        return [.. Enumerable.Range(0, Texts).Select(i =>
        {
            var label = canvas.Child("Label");
            label.Area.Position = new((i % 6 - 2.5f) * 200, (i / 6 - 4.5f) * 70, 0);
            label.Area.SetSize(190, 60);
            return label.Add<Label>(l => (l.Text, l.Style) = ($"{i * 1234 + 1000}", style));
        })];
    }
}
