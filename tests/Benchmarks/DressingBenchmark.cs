using System.Diagnostics;
using SnowTown.DressUp;
using SnowTown.Playing;

namespace SnowTown.Benchmarks;

/// <summary>
/// From the tap on a piece of clothes to the picture that shows it on her. Goal: below 100 ms, also the first time. The picture
/// is tiny, so that the time of a computer without a graphics card hardly counts.
/// </summary>
static class DressingBenchmark
{
    static readonly string[] Kinds = ["top", "bottom", "shoes", "hat", "accessories"];

    public static void Run()
    {
        using var game = Player.Start(new() { Scene = "DressUp", Width = 128, Height = 72 });
        Screen.Quality = Quality.Low;
        Graphics.Draw();
        var (first, later) = (new List<(double Ms, string Id)>(), new List<(double Ms, string Id)>());
        foreach (var kind in Kinds)
        {
            if (SceneObject.Find(kind)!.Get<LumoDressupCategoryButton>()!.IsTouchEnabled)
                game.Tap(kind);
            game.Wait(1.5f);
            var items = SceneObject.FindAll<LumoDressupItemButton>().ToList();
            first.AddRange(PutOn(game, items));
            later.AddRange(PutOn(game, items));
        }
        Print("first", first);
        Print("next", later);
    }

    static IEnumerable<(double Ms, string Id)> PutOn(Player game, List<LumoDressupItemButton> items)
    {
        foreach (var item in items.Where(item => !item.m_Select.Object.ActiveSelf))
        {
            var start = Stopwatch.GetTimestamp();
            item.OnButtonClick();
            game.Step();
            Graphics.Draw();
            Graphics.Finish();
            yield return (Stopwatch.GetElapsedTime(start).TotalMilliseconds, item.m_DressItemData.id);
        }
    }

    static void Print(string time, List<(double Ms, string Id)> taps)
    {
        taps.Sort();
        Console.WriteLine($"put on {taps.Count} things, the {time} time: median {taps[taps.Count / 2].Ms:0.0} ms, longest {taps[^1].Ms:0.0} ms ({taps[^1].Id})");
    }
}
